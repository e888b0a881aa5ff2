import {
  getConsumableAll,
  outputAndInputRecordChartsBar,
  outputAndInputRecordChartsBarList,
  outputAndInputRecordChartsLine,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { $day } from '@/common/utils/day'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { me } from '../staff/people'
import { bookedOn, stockOf } from './stock'

/** What the store takes out of its stock each day, and puts in on Mondays. */

const own = () => stockOf(me().companyId)

/** How many on a day, counted from today into the past. */
function moved(id: Id, type: unknown, ago: number) {
  const day = $day().subtract(ago, 'day')
  if (ago < 0) return 0
  const wanted = (Number(id) * 7 + day.date() * 3) % 9 || 9
  const booked = bookedOn(day, me().companyId, id, Number(type) ? 'in' : 'out')
  if (Number(type)) return booked + (day.day() === 1 ? wanted * 6 : 0)
  return booked + wanted
}

const periods = ['day', 'week', 'month', 'year'] as const
function movedWithin(id: Id, type: 0 | 1, period: number) {
  const days = $day().diff($day().startOf(periods[period]!), 'day') + 1
  return Array.from({ length: days }, (_, ago) => moved(id, type, ago)).reduce((all, one) => all + one, 0)
}

answer(getConsumableAll, () => own().map(({ id, name }) => ({ id, name: name ?? '' })))
answer(outputAndInputRecordChartsBar, ({ type: period }) => {
  const all = (type: 0 | 1) => own().reduce((sum, { id }) => sum + movedWithin(id!, type, period), 0)
  return { output: all(0), input: all(1) }
})
answer(outputAndInputRecordChartsBarList, ({ type: period, recordType }) =>
  own()
    .map(({ id, name, url }) => ({ consumablesName: name, url, count: movedWithin(id!, recordType, period) }))
    .filter(({ count }) => count),
)
answer(outputAndInputRecordChartsLine, ({ date, ids, type }) => ({
  data: ids.split(',').map(consumableId => ({
    consumableId,
    data: Array.from({ length: $day(date).daysInMonth() }, (_, at) =>
      moved(
        consumableId,
        type,
        $day()
          .startOf('day')
          .diff($day(date).date(at + 1), 'day'),
      ),
    ),
  })),
}))

export const visits: Visits = {
  'pages/storeInOutStockStatistics/storeInOutStockStatistics': { taps: ['周'] },
  'pages/storeInOutStockStatistics/detailed/detailed': {
    taps: ['请选择对比耗材', '薰衣草精油（500ml 家庭装，附木质滴管）', '确定'],
  },
}
