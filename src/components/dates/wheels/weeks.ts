import { naturalWeek, type Week } from '@/common/utils/dateHelpers'

/** A week by its year and its place in that year's list, from 0. */
export type WeekAt = [year: number, at: number]

export const weekText = (week: Week, at: number) => `第${at + 1}周（${week.startDate}~${week.endDate})`

/** The same weeks with dates written as "2026/1/5". */
export const plainWeeks = (year: number): Week[] =>
  naturalWeek(year).map(({ startDate, endDate }) => ({ startDate: plain(startDate), endDate: plain(endDate) }))
const plain = (date: string) => date.replaceAll('/0', '/')

/** One week on or back, across a year's end as long as the year is among those offered. */
export function weekBeside([year, at]: WeekAt, step: 1 | -1, years: number[]): WeekAt | undefined {
  if (naturalWeek(year)[at + step]) return [year, at + step]
  if (!years.includes(year + step)) return
  return [year + step, step > 0 ? 0 : naturalWeek(year + step).length - 1]
}
