import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import selectBookingTime from './selectBookingTime.vue'

test('an hour is chosen among those ahead and kept from one later day to the next', async () => {
  const told: string[][] = []
  const { page, popup } = await openPopup(selectBookingTime, { onGetBookingTime: (...choice) => told.push(choice) })
  popup.toChangeBookingTime()
  await page.settle()
  await page.tap('14:00')
  await page.tap('确定')
  expect(told).toEqual([])
  await page.tap('后一天')
  await page.tap('9:00')
  await page.tap('后一天')
  await page.tap('确定')
  expect(told).toEqual([['2026-12-24', '9:00']])
})
