import {
  getCompanyConsumablesInOutStatis,
  getCompanyConsumablesInOutStatisMonth,
  getCompanyConsumablesInOutStatisToday,
  getCompanyConsumablesInOutStatisWeek,
  getCompanyConsumablesInOutStatisYear,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { mondayOf } from '@/common/utils/weeks'
import type { Visits } from '../kit'
import { answer, paged, table } from '../kit/server'
import { COMPANY, stores } from '../store/stores'
import { consumables } from './consumables'

/** How much the company and its stores have of each consumable, and how it came and went. */

interface Move {
  id: number
  consumableId: Id
  /** The company or one of its stores. */
  companyId: Id
  in?: number
  out?: number
  time: string
}
const moves = table<Move>(() => [])

/** Books some in or out: every list and figure of the stock counts it from then on. */
export const move = (about: Pick<Move, 'consumableId' | 'companyId' | 'in' | 'out'>) =>
  void moves.add({ ...about, time: now() })

const sumOf = (rows: Move[], way: 'in' | 'out') => rows.reduce((sum, row) => sum + (row[way] ?? 0), 0)
const movesOf = (companyId: Id) => moves.rows.filter(row => same(row.companyId, companyId))
/** What was booked beside what is usual. */
export const bookedOn = (day: ReturnType<typeof $day>, companyId: Id, consumableId: Id, way: 'in' | 'out') =>
  sumOf(
    movesOf(companyId).filter(row => same(row.consumableId, consumableId) && day.isSame(row.time, 'day')),
    way,
  )

/** Of the company, or of one of its stores. */
export function stockOf(companyId: Id) {
  const isWhole = !companyId || same(companyId, COMPANY.id)
  const moved = movesOf(companyId || COMPANY.id)
  return consumables.rows.map(({ id, name, unit, url }, at) => {
    // a new one has come nowhere yet
    const share = (many: number) => (id > 90_000 ? 0 : isWhole ? many : Math.round(many / stores.rows.length))
    const own = moved.filter(row => same(row.consumableId, id))
    const gone = share(at === 9 ? 0 : 840 - (at % 12) * 52)
    const left = share(at === 3 ? 0 : 60 + (at % 12) * 130)
    const [inStockNum, outStockNum] = [gone + left + sumOf(own, 'in'), gone + sumOf(own, 'out')]
    return { id, name, unit, url, inStockNum, outStockNum, remainStock: inStockNum - outStockNum }
  })
}

answer(getCompanyConsumablesInOutStatis, ({ companyCode, ...query }) =>
  paged(
    stockOf(companyCode.split(',').at(-1)!).map(({ name, url, remainStock, ...row }) => ({
      consumablesName: name,
      consumablesUrl: url,
      outStockNum: row.outStockNum,
      inStockNum: row.inStockNum,
      useNumber: Math.round(row.outStockNum * 0.8),
      theLastNumber: remainStock,
    })),
    query,
  ),
)

/** What goes out and comes in on a usual day: deliveries come every fifth day at ten. */
const usual = (day: number, hour: number) => ({
  out: hour < 9 || hour > 20 ? 0 : ((hour * 7 + day * 3) % 9) * ((day % 4) + 1),
  in: hour === 10 && day % 5 === 2 ? 240 : 0,
})

/** One point for each hour, day or month until now. */
function points(unit: 'hour' | 'day' | 'month', start: ReturnType<typeof $day>) {
  const [end, booked] = [$day(), movesOf(COMPANY.id)]
  return Array.from({ length: end.startOf(unit).diff(start, unit) + 1 }, (_, at) => {
    const [first, next] = [start.add(at, unit), start.add(at + 1, unit)]
    const within = booked.filter(({ time }) => !$day(time).isBefore(first) && $day(time).isBefore(next))
    let [outStockNum, inStockNum] = [sumOf(within, 'out'), sumOf(within, 'in')]
    const hours = Math.min(next.diff(first, 'hour'), end.diff(first, 'hour') + 1)
    for (let hour = 0; hour < hours; hour++) {
      const { out, in: came } = usual(first.date() + Math.floor(hour / 24), (first.hour() + hour) % 24)
      outStockNum += out
      inStockNum += came
    }
    return { outStockNum, inStockNum, date: first.date() }
  })
}
answer(getCompanyConsumablesInOutStatisToday, () => points('hour', $day().startOf('day')))
answer(getCompanyConsumablesInOutStatisWeek, () => points('day', mondayOf($day())))
answer(getCompanyConsumablesInOutStatisMonth, () => points('day', $day().startOf('month')))
answer(getCompanyConsumablesInOutStatisYear, () => points('month', $day().startOf('year')))

export const visits: Visits = {
  'pages/stockManage/stockManage': { as: 'companyAdmin', taps: ['日', '月'] },
  'pages/stockManage/inOutStockManage/inOutStockManage': { as: 'companyAdmin' },
}
