import { type NumberedWeek, weeksOf } from '@/business/statistics/weeks'
import type { RevenueMoment } from '@/common/net/records/revenue'
import type { SummaryPeriod } from '@/common/net/records/summary'
import { $day, today } from '@/common/utils/day'

/** A year's weeks from Monday to Sunday, but for those to come. */
export function weeksSoFar(year: number): NumberedWeek[] {
  const dayAfter = (date: string) => $day(date).add(1, 'day').format('YYYY-MM-DD')
  return weeksOf(year)
    .map(({ value, ...sundays }) => {
      const [beginDate, endDate] = [dayAfter(sundays.beginDate), dayAfter(sundays.endDate)]
      return { beginDate, endDate, value, name: `${beginDate}~${endDate}(第${value}周)` }
    })
    .filter(({ beginDate }) => beginDate <= today())
}

/** What the moments of a period are called; days of a week have names whatever the server sends. */
export const momentName = (period: SummaryPeriod, { time }: RevenueMoment, at: number) =>
  period === 1 ? `周${'一二三四五六日'[at]}` : `${time ?? ''}${{ 0: '点', 2: '日', 3: '月' }[period]}`
