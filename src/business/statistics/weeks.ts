import { $day } from '@/common/utils/day'

/** Weeks that figures are about, from Sunday to Saturday, by their numbers. */

export interface NumberedWeek {
  /** "YYYY-MM-DD", a Sunday, and the Saturday after it. */
  beginDate: string
  endDate: string
  name: string
  value: number
}

/** By the calendar's own numbers, though that counts from Monday to Sunday: each begins a day before. */
export function weeksOf(year: number): NumberedWeek[] {
  // the 4th of January is always in the first week, the 28th of December in the last
  const fourth = $day(`${year}-01-04`)
  const monday = fourth.subtract((fourth.day() + 6) % 7, 'day')
  const count = Math.floor($day(`${year}-12-28`).diff(monday, 'day') / 7) + 1
  return Array.from({ length: count }, (_, at) => {
    const sunday = monday.add(at * 7 - 1, 'day')
    const beginDate = sunday.format('YYYY-MM-DD')
    const endDate = sunday.add(6, 'day').format('YYYY-MM-DD')
    return { beginDate, endDate, name: `${beginDate}~${endDate}(第${at + 1}周)`, value: at + 1 }
  })
}

/** The year among whose weeks today is: around New Year it may be the one before or after. */
export const yearOfWeeks = () => $day().day(4).year()

/** Where a list of weeks opens: at today's, else at its beginning. */
export function currentWeek(weeks: NumberedWeek[]) {
  const today = $day().format('YYYY-MM-DD')
  return Math.max(
    weeks.findIndex(({ beginDate, endDate }) => beginDate <= today && today <= endDate),
    0,
  )
}

/** A week is counted to the year that its Thursday lies in. */
export function weekNumber(beginDate: string) {
  const thursday = $day(beginDate).day(4)
  return Math.floor(thursday.diff(thursday.startOf('year'), 'day') / 7) + 1
}
