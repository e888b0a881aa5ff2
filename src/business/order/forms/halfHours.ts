import { earliestOrder } from '@/business/booking/times'
import { $day } from '@/common/utils/day'

/** What is wrong with a time to be booked, as "2026-12-22 14:30", its numbers padded or plain. */
export function checkDate(time: string, now = $day()) {
  const earliest = earliestOrder(now)
  return $day(time).isBefore(earliest, 'second') && `预约时间不能小于${earliest.format('HH:mm')}`
}
