import { $day } from './day'

export const thisMonth = () => $day().format('YYYY-MM')

/** Of any day in it, or of "YYYY-MM". */
export const monthName = (day: string) => $day(day).format('YYYY年MM月')

/** From the month's first second to its last. */
export const monthBounds = (day: string) => ({
  beginDate: $day(day).startOf('month').format('YYYY-MM-DD HH:mm:ss'),
  endDate: $day(day).endOf('month').format('YYYY-MM-DD HH:mm:ss'),
})

/** The months that a picker offers as a rule. */
export const monthsToChoose = () => ({
  first: $day().subtract(60, 'year').format('YYYY-MM'),
  last: $day().add(2, 'year').format('YYYY-MM'),
})
