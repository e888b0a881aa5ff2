import { expect, test } from 'vitest'
import { begin, signIn } from './app'

test('a technician signs in, charges one booking off and bills another, and the home tab counts both', async () => {
  const phone = await begin()
  await signIn(phone, 'zhoumin')
  const { page, tap, see, faults } = phone
  await tap('跳过指引')
  const top = page.locator('.frame:not(.covered)')
  const booking = (service: string) => top.locator('.row').filter({ hasText: service })
  const today = async (title: string) => {
    const card = await top.getByText(title).locator('..').innerText({ timeout: 1000 })
    return Number(/今日 \+?([\d.]+)/.exec(card)?.[1])
  }

  // just below the name, which leads to the customer
  await booking('深层补水护理')
    .getByText('预约时间')
    .tap({ position: { x: 20, y: 2 } })
  await see('预约详情')
  await tap('返回', '消耗统计')
  await see('无单消耗(元)')
  const served = await today('服务项目消耗(元)')
  await booking('深层补水护理').getByText('消耗', { exact: true }).tap()
  await tap('选择消耗的美容师', '周敏', '确认', '确认消耗')
  await expect.poll(() => today('服务项目消耗(元)'), { timeout: 10_000 }).toBe(served + 320)

  await tap('销售统计')
  await see('充值额(元)')
  const sold = await today('服务项目销售额(元)')
  await booking('热石背部放松').getByText('转单').tap()
  await tap('微信', '销售人', '周敏', '确认', '提交')
  await expect.poll(() => today('服务项目销售额(元)'), { timeout: 10_000 }).toBeGreaterThan(sold)
  expect(await top.getByText('转单').count()).toBe(0)
  expect(faults).toEqual([])
})
