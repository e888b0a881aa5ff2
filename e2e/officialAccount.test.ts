/*
 * Publishes a draft without a mass send, then sends another to the followers with one tag, and
 * checks the state each ends in.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a draft is published, another sent to the fans of one tag', async () => {
  const company = await start({ as: 'companyAdmin', route: 'pages/operate/operate' })
  const { page, tap, see } = company
  const cards = (text: string) => page.locator('.frame:not(.covered) section', { hasText: text })

  await tap('公众号', '发布内容')
  await see('发布消息类型')
  await page.locator('.frame:not(.covered) .card').first().tap()
  await tap('确定')
  await see('发布不占用群发次数')
  await tap('确定')
  await see('发布成功')
  await see('未发布')
  await tap('已发布')
  await cards('冬季补水护理指南').first().getByText('已发布').waitFor()

  await tap('草稿箱')
  await cards('圣诞活动').first().getByText('群发').tap()
  await tap('标签粉丝', '老客户（326）', '确定', '确定')
  await see('发布成功')
  await see('发送中')
  const sent = cards('圣诞活动').first()
  // `\s+` lets the state and the recipient stand on separate lines, while still requiring them
  // next to each other in one card.
  expect(await sent.innerText()).toMatch(/发送中\s+接收人：老客户/)
  expect(company.faults).toEqual([])
})
