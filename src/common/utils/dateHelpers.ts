import { $day } from './day'
import { calendarNumber, naturalWeek, type Week } from './weeks'

const formats: Record<string, string>[] = [
  { day: 'YYYY年MM月DD日', month: 'YYYY年MM月', year: 'YYYY年' },
  { day: 'YYYY-MM-DD', month: 'YYYY-MM', year: 'YYYY' },
  { day: 'YYYY/MM/DD', month: 'YYYY/MM', year: 'YYYY' },
]

/** Style 0 is in words, 1 has dashes, 2 slashes; there the year alone is a number. */
export function getDate(date?: string | number | Date, style = 0, unit = 'day') {
  const format = formats[style]?.[unit]
  if (!format) return
  return format === 'YYYY' ? $day(date).year() : $day(date).format(format)
}

export { naturalWeek, type Week }

/** Which of this year's weeks today is in, from 1. Shifts are filed under the number of `timeHelpers`. */
export const getWeekInYear = () => calendarNumber($day())
