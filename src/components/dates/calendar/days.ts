import { $day } from '@/common/utils/day'

/** Months laid out for the calendars: rows of seven days. */

export interface Range {
  /** "YYYY-MM-DD", empty until it is chosen, as `after`. */
  before: string
  after: string
  /** Every day from one to the other. */
  data: string[]
}

export interface DayRecord {
  /** "YYYY-MM-DD" */
  fullDate: string
  year: number
  month: number
  date: number
  /** Can't be chosen: outside of the month shown, or of the days allowed. */
  disable: boolean
  lunar: Lunar
  /** What `selected` says about the day. */
  extraInfo?: MarkedDay
}

export interface MarkedDay {
  date: string
  info?: string
}

interface Lunar {
  cYear: number
  /** The day, on a month's first day the month. */
  text: string
}

export interface Rules {
  selected?: MarkedDay[]
  /** The first and the last day that may be chosen. */
  startDate?: string
  endDate?: string
  startFromMonday?: boolean
}

const chinese = new Intl.DateTimeFormat('zh-u-ca-chinese', { month: 'long', day: 'numeric' })

function lunarText(day: Date) {
  const parts = chinese.formatToParts(day)
  const number = Number(parts.find(part => part.type === 'day')?.value)
  if (number === 1) return parts.find(part => part.type === 'month')?.value ?? ''
  const ten = number % 10 === 0
  return (
    (ten ? ['初', '二', '三'][number / 10 - 1]! : ['初', '十', '廿'][Math.floor(number / 10)]!) +
    '十一二三四五六七八九'[number % 10]
  )
}

/** The record of a day in the month of `shown`. */
export function dayRecord(date: string, { selected = [], startDate, endDate }: Rules = {}, shown = date): DayRecord {
  const day = $day(date)
  const fullDate = day.format('YYYY-MM-DD')
  return {
    fullDate,
    year: day.year(),
    month: day.month() + 1,
    date: day.date(),
    disable: !day.isSame(shown, 'month') || day.isBefore(startDate || fullDate) || day.isAfter(endDate || fullDate),
    lunar: { cYear: day.year(), text: lunarText(day.toDate()) },
    extraInfo: selected.find(marked => $day(marked.date).isSame(day, 'day')),
  }
}

const firstOfWeek = (date: string, startFromMonday = false) => {
  const day = $day(date)
  return day.subtract((day.day() + (startFromMonday ? 6 : 0)) % 7, 'day')
}

/** The month of a day, in six rows whatever its length. */
export function monthRows(date: string, rules: Rules = {}): DayRecord[][] {
  const first = firstOfWeek($day(date).format('YYYY-MM-01'), rules.startFromMonday)
  const at = (days: number) => dayRecord(first.add(days, 'day').format('YYYY-MM-DD'), rules, date)
  return Array.from({ length: 6 }, (_, row) => Array.from({ length: 7 }, (_, column) => at(row * 7 + column)))
}

/** The day as many months away; a shorter month has its last day for the 31st. */
export const monthsAway = (date: string, months: number) => $day(date).add(months, 'month').format('YYYY-MM-DD')

export const inSameWeek = (one: string, other: string, startFromMonday = false) =>
  firstOfWeek(one, startFromMonday).isSame(firstOfWeek(other, startFromMonday), 'day')

/** A chosen day as the calendars hand it over. */
export interface ChosenDay extends Pick<DayRecord, 'year' | 'month' | 'date' | 'lunar'> {
  /** The row of its month's grid. */
  weeksIndex: number
  range: Range
  fulldate: string
  extraInfo: MarkedDay | Record<string, never>
}

export function chosenDay(day: DayRecord, range: Range, rules: Rules = {}): ChosenDay {
  const { fullDate, year, month, date, lunar, extraInfo = {} } = day
  const weeksIndex = monthRows(fullDate, rules).findIndex(row => row.some(one => one.fullDate === fullDate))
  return { weeksIndex, range, year, month, date, fulldate: fullDate, lunar, extraInfo }
}

export const noRange = (): Range => ({ before: '', after: '', data: [] })

/** A first day opens the range, a second one closes it in either order, a third one begins anew. */
export function withDay({ before, after }: Range, date: string): Range {
  if (!before || after) return { before: date, after: '', data: [] }
  const [first, last] = [before, date].sort() as [string, string]
  const days = $day(last).diff(first, 'day')
  const data = Array.from({ length: days + 1 }, (_, at) => $day(first).add(at, 'day').format('YYYY-MM-DD'))
  return { before: first, after: last, data }
}
