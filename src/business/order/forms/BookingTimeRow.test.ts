import '#demo/kit/namedDays'
import { expect, test, vi } from 'vitest'
import { open } from '#demo/kit/testing'

test('the wheels start at the earliest half hour of the tap, not of when the form was opened', async () => {
  const page = await open('pages/order_store/bookTimeOrder/createBookTimeOrder')
  // it was opened at 14:26
  await page.wait(20 * 60_000)
  await page.tapAll('预约时间：', '确定')
  expect(page.has('2026-12-22 15:00')).toBe(true)
})

test('the wheels reach whatever year it is', async () => {
  const page = await open('pages/order_store/bookTimeOrder/createBookTimeOrder')
  vi.setSystemTime('2031-06-15T14:26')
  await page.tapAll('预约时间：', '确定')
  expect(page.has('2031-06-15 14:30')).toBe(true)
})
