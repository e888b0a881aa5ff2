/** Dates on wheels: two digits, local time, never a day that its month doesn't have. */

export const units = ['year', 'month', 'day', 'hour', 'minute', 'second'] as const
export type Unit = (typeof units)[number]

const separators = ['', '-', '-', ' ', ':', ':']
const least = [0, 1, 1, 0, 0, 0]
const most = [9999, 12, 31, 23, 59, 59]

export const twoDigits = (number: number) => `${number}`.padStart(2, '0')

/** The numbers of a date, whatever stands between them. */
const numbersOf = (date: string) => (date.match(/\d+/g) ?? []).map(Number)
export const written = (numbers: number[]) => numbers.map((number, at) => separators[at] + twoDigits(number)).join('')

const questions: Partial<Record<Unit, string>> = { year: '请选择年份', month: '请选择月份', day: '请选择日期' }
export const questionFor = (unit: Unit) => questions[unit] ?? '请选择时间'

interface WheelRange {
  /** The finest wheel. */
  unit: Unit
  /** First and last date, as fine as they need to be: a year alone takes in the whole of it. */
  first: string
  last: string
}

/** What each wheel offers while those before it stand as they do, and where it stands: as near to `date` as it can. */
export function dateWheels(date: string, { unit, first, last }: WheelRange) {
  const [wanted, from, to] = [numbersOf(date), numbersOf(first), numbersOf(last)]
  const stands: number[] = []
  const offered = units.slice(0, units.indexOf(unit) + 1).map((name, at) => {
    const atLimit = (limit: number[]) => stands.every((number, before) => number === limit[before])
    const longest = name === 'day' ? new Date(stands[0]!, stands[1]!, 0).getDate() : most[at]!
    const lowest = (atLimit(from) && from[at]) || least[at]!
    const highest = Math.min(longest, (atLimit(to) ? to[at] : undefined) ?? longest)
    stands.push(Math.min(Math.max(wanted[at] ?? lowest, lowest), highest))
    return Array.from({ length: highest - lowest + 1 }, (_, number) => lowest + number)
  })
  return { stands, offered }
}

export const nearest = (date: string, range: WheelRange) => written(dateWheels(date, range).stands)
