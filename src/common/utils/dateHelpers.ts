import { $day } from './day'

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

export interface Week {
  /** "YYYY/MM/DD", as `endDate`. */
  startDate: string
  endDate: string
}

/** A year's weeks from Monday to Sunday; the first and the last are as short as the year makes them. */
export function naturalWeek(year: number | string): Week[] {
  const weeks: Week[] = []
  const last = $day(`${year}/12/31`)
  for (let start = $day(`${year}/01/01`); !start.isAfter(last); ) {
    const sunday = start.add((7 - start.day()) % 7, 'day')
    const end = sunday.isAfter(last) ? last : sunday
    weeks.push({ startDate: start.format('YYYY/MM/DD'), endDate: end.format('YYYY/MM/DD') })
    start = end.add(1, 'day')
  }
  return weeks
}

/** Which of this year's weeks today is in, from 1. Shifts are filed under the number of `timeHelpers`. */
export function getWeekInYear() {
  const today = $day()
  const date = today.format('YYYY/MM/DD')
  return naturalWeek(today.year()).findIndex(week => date <= week.endDate) + 1
}
