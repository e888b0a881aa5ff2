import { $day } from './day'

/**
 * One week has several numbers, and each endpoint has its own count. The week from 14 to 20 December 2026 is the 51st of
 * the calendar and of worksheets, the 52nd of one person's shifts, and the 52nd of shift entries from Wednesday on. Only
 * the server knows which one it files a week under, so each is sent as its page counts.
 */

type Day = ReturnType<typeof $day>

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

export function calendarNumber(day: Day) {
  const date = day.format('YYYY/MM/DD')
  return naturalWeek(day.year()).findIndex(week => date <= week.endDate) + 1
}

/** Rises in the middle of a week, by the time of day, and reaches 54. */
export function entryNumber(day: Day) {
  const newYear = day.startOf('year')
  const weekday = newYear.day()
  const startsOnMonday = weekday === 1
  const from = startsOnMonday || weekday === 0 ? newYear : newYear.add(7 - weekday, 'day')
  const days = Math.ceil(day.diff(from, 'day', true))
  return Math.ceil((days + weekday) / 7) + (startsOnMonday ? 0 : 1)
}

/** How many weeks have begun with this day, counted from the Sunday before the year. */
function begun(day: Day) {
  const newYear = day.startOf('year')
  return Math.ceil((day.startOf('day').diff(newYear, 'day') + newYear.day()) / 7)
}

export const worksheetNumber = (day: Day) => begun(day)
export const personNumber = (monday: Day) => begun(monday) + 1

/** A week as a page shows it, and asks for it. */
export interface ShownWeek {
  year: number
  week: number
  /** Monday and Sunday, in the page's own writing. */
  first: string
  last: string
}

export interface Weeks {
  /** The one to open with, or one after it. */
  current(ahead?: number): ShownWeek
  beside(shown: ShownWeek, step: 1 | -1): ShownWeek
}

export const mondayOf = (day: Day) => day.startOf('day').subtract((day.day() + 6) % 7, 'day')

const from = (monday: Day, format: string) => ({
  first: monday.format(format),
  last: monday.add(6, 'day').format(format),
})

/** Today's number counts on by itself, 52 to a year; the dates go along. */
function countedOn(number: (day: Day) => number): Weeks {
  const show = (year: number, week: number, monday: Day) => ({
    ...(week === 53 ? { year: year + 1, week: 1 } : { year, week }),
    ...from(monday, 'YYYY/MM/DD'),
  })
  return {
    current: (ahead = 0) => show($day().year(), number($day()) + ahead, mondayOf($day()).add(ahead, 'week')),
    beside({ year, week, first }, step) {
      const monday = $day(first).add(step, 'week')
      return week + step < 1 ? show(year - 1, 52, monday) : show(year, week + step, monday)
    },
  }
}

/** Of the technicians' week schedule. */
export const entryWeeks = countedOn(entryNumber)
export const worksheetWeeks = countedOn(worksheetNumber)

/** The week that begins on a Monday, with the dates as they were picked. */
export const personWeek = (first: string, last: string): ShownWeek => ({
  year: $day(first).year(),
  week: personNumber($day(first)),
  first,
  last,
})

const personWeekFrom = (monday: Day) => {
  const { first, last } = from(monday, 'YYYY-MM-DD')
  return personWeek(first, last)
}

/** Of one member of staff. On a Sunday they open with the week to come. */
export const personWeeks: Weeks = {
  current: (ahead = 0) => personWeekFrom($day().startOf('week').add(1, 'day').add(ahead, 'week')),
  beside: ({ first }, step) => personWeekFrom($day(first).add(step, 'week').startOf('week').add(1, 'day')),
}
