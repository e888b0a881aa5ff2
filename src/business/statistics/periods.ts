import { $day } from '@/common/utils/day'

/** By the numbers of their tabs. */
export const units = ['day', 'week', 'month', 'year'] as const

/** Some days that figures are about. */
export interface StatisticsPeriod {
  /** Empty for days that were picked one by one. */
  type: 'day' | 'week' | 'month' | 'year' | ''
  /** "YYYY-MM-DD" */
  beginDate: string
  endDate: string
}

/** The day, week, month or year that a date lies in; today's, if there is none. A week runs from Sunday to Saturday. */
export const periodOf = (type: Exclude<StatisticsPeriod['type'], ''>, date?: string): StatisticsPeriod => ({
  type,
  beginDate: $day(date).startOf(type).format('YYYY-MM-DD'),
  endDate: $day(date).endOf(type).format('YYYY-MM-DD'),
})
