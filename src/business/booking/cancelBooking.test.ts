import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { bookingDashboardCancel } from '@/common/net/generalApi'
import { useSubmit } from '@/components/forms/useSubmit'
import { cancelBooking } from './cancelBooking'

test.each([
  ['取消', false, '', 0],
  ['确定', true, '取消成功！', 1],
  ['确定', false, '已消耗的预约不能取消', 1],
])('asked and answered %s, a booking is cancelled: %s', async (answer, isGone, toast, requests) => {
  const page = await open('pages/singStore-home/change-account')
  if (requests && !isGone) fail(bookingDashboardCancel, { msg: toast })
  let gone = false
  const { submit } = useSubmit(async () => {
    gone = await cancelBooking(6604)
  })
  void submit()
  await page.settle()
  expect(page.has('确定取消该预约？')).toBe(true)
  await page.tap(answer)
  expect([gone, page.toast, sent(bookingDashboardCancel).length]).toEqual([isGone, toast, requests])
})
