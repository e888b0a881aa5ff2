import { $day } from '@/common/utils/day'

/** Offered to use a device from now on, by the months that they last. */
export const periods = [
  { code: 1, name: '一个月' },
  { code: 6, name: '半年' },
  { code: 12, name: '一年' },
]

/** Where the month is too short for the day, the days left run on into the next one, as the platform counts. */
export function monthsFromNow(months: number) {
  const now = new Date()
  const end = new Date(now)
  end.setMonth(end.getMonth() + months)
  const [useStartTime, useEndTime] = [now, end].map(time => $day(time).format('YYYY-MM-DD HH:mm')) as [string, string]
  return { useStartTime, useEndTime }
}
