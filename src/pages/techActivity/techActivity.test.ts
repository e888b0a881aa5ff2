import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'

test('the samples stay, whatever is chosen or searched, and open the same detail', async () => {
  const page = await open('pages/techActivity/techActivity', {}, { as: 'companyAdmin' })
  await page.type('请输入关键字', '没有')
  await page.tapAll('搜索', '团购活动')
  const cards = document.querySelectorAll('article')
  expect(cards).toHaveLength(4)
  await page.tap('周末限时秒杀')
  expect([page.route, page.query]).toEqual(['pages/techActivity/techActivityDetail/techActivityDetail', {}])
})
