import { $day, today } from '@/common/utils/day'
import { periodOf, type StatisticsPeriod } from '../periods'

/** What an operator's figures are about: what a calendar gave, or the current month or year, which has no end. */

export const current = (type: 'month' | 'year'): StatisticsPeriod => ({ type, beginDate: today(), endDate: '' })

/** How business figures are asked for: by a day that lies in the period; only a week has both of its ends. */
export const shortFields = ({ type, beginDate, endDate }: StatisticsPeriod) =>
  type === 'week' ? { beginDate, endDate } : { dateType: type, beginDate }

/** As the page holds it. */
export const fullFields = ({ type, ...days }: StatisticsPeriod) => ({ dateType: type, ...days })

/** The first and the last day, also of the current month or year. */
export function dateRange(period: StatisticsPeriod) {
  const { beginDate, endDate } = period.endDate ? period : periodOf(period.type || 'day', period.beginDate)
  return { beginDate, endDate }
}

const formats = { month: 'YYYY年MM月', year: 'YYYY年', other: 'YYYY年MM月DD日' }

/** "本月", "2026年12月", or the first and the last day. */
export function periodText({ type, beginDate, endDate }: StatisticsPeriod) {
  if (!endDate) return type === 'month' ? '本月' : '本年'
  if (type === 'month' || type === 'year') return $day(beginDate).format(formats[type])
  return [...new Set([beginDate, endDate])].map(day => $day(day).format(formats.other)).join('~')
}
