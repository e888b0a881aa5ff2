/*
 * Answers the revenue charts and the item rankings, with `revenueBy` as the source of every
 * amount. The charts reach it through `amountOf`, which turns the index in `dateType` into the
 * name of a period; the rankings go through `ranked` with a start and an end instead. Weights or
 * falling shares then spread an amount over points in time or items.
 */
import {
  getOperatorStatisticsCardItem,
  getOperatorStatisticsOrderItem,
  getOperatorStatisticsRevenueBarchart,
  getOperatorStatisticsRevenueBarchartNoPersonCard,
  getOperatorStatisticsRevenueOrderTypeLineChart,
  getOperatorStatisticsRevenueStoreChart,
  getStoreStatisticsItemNoPersonCard,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { ItemRankingQuery } from '@/common/net/records/ranking'
import type { SummaryPeriod } from '@/common/net/records/summary'
import { $day } from '@/common/utils/day'
import { rounded } from '@/common/utils/money'
import { goods } from '../catalogue/goods'
import { cards, services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { me } from '../staff/people'
import { stores } from '../store/stores'
import { revenueBy } from './companyFigures'

/** What came in, by kind, store, time and item. */

const kinds = { service: '服务', recharge: '充值', goods: '化妆品', card: '项目卡' }
const periods = ['day', 'week', 'month', 'year']
/**
 * Services go by the name `booking` in the company's figures; the other kinds are passed on as
 * they are.
 */
const amountOf = (kind: string, dateType: unknown, storeId?: Id) =>
  revenueBy(kind === 'service' ? 'booking' : kind, { dateType: periods[Number(dateType)], storeId })

const byKind = (dateType: unknown, storeId?: Id) => ({
  list: Object.entries(kinds).map(([itemType, itemName]) => ({
    itemType,
    itemName,
    amount: amountOf(itemType, dateType, storeId),
  })),
})
answer(getOperatorStatisticsRevenueBarchart, ({ dateType, storeId }) => byKind(dateType, storeId))
answer(getOperatorStatisticsRevenueBarchartNoPersonCard, ({ dateType }) => byKind(dateType))
// This call hands over the bare `dateType`, not an object. The store is read at each call, so it
// follows whoever is signed in.
answer(getStoreStatisticsItemNoPersonCard, dateType => byKind(dateType, me().companyId))

/** Most comes in towards the end. */
answer(getOperatorStatisticsRevenueOrderTypeLineChart, ({ dateType, orderType, dateTime }) => {
  // An empty `dateTime` turns into undefined, which stands for the current month.
  const days = $day(dateTime || undefined).daysInMonth()
  const count = { 0: 24, 1: 7, 2: days, 3: 12 }[dateType as SummaryPeriod]
  // The remainder makes the line go up and down, and the added fraction lifts it slowly. For a
  // week the weights are 0, 2.14, 4.29 and so on, 15 in all, so of 1500 the third day gets 428.57.
  // The first point is 0.
  const weights = Array.from({ length: count }, (_, at) => ((at * 7) % 5) + at / count)
  const all = weights.reduce((sum, one) => sum + one, 0)
  const whole = amountOf(orderType, dateType)
  // Hours count from 0, while days and months count from 1.
  return weights.map((weight, at) => ({
    time: Number(dateType) ? at + 1 : at,
    number: rounded((whole * weight) / all),
  }))
})

answer(getOperatorStatisticsRevenueStoreChart, ({ dateType }) =>
  stores.rows.map(({ id, name }) => ({ storeId: id, storeName: name ?? '', amount: amountOf('', dateType, id) })),
)

/** Each takes a little less than the one before it. */
function ranked(
  names: (string | undefined)[],
  kind: string,
  { startTime, endTime, current, storeId }: ItemRankingQuery,
) {
  const whole = revenueBy(kind, { beginDate: startTime, endDate: endTime, storeId })
  // Of 1000 the first gets 200, then 160 and 128. However many items there are, such shares stay
  // below the whole.
  const list = names.map((itemName = '', at) => ({ itemName, amount: rounded(whole * 0.2 * 0.8 ** at) }))
  // Pages count from 1 and hold ten. Amounts are set before the cut, so the second page goes on
  // falling from the first. Past the end there is still one record, with an empty list.
  return { records: [{ list: list.slice(10 * (current - 1), 10 * current) }] }
}
answer(getOperatorStatisticsCardItem, query =>
  ranked(
    cards.rows.map(({ name }) => name),
    'card',
    query,
  ),
)
// Anything but goods is answered with the first 24 services.
answer(getOperatorStatisticsOrderItem, ({ orderType, ...query }) =>
  orderType === 'goods'
    ? ranked(
        goods.rows.map(({ name }) => name),
        'goods',
        query,
      )
    : ranked(
        services.rows.slice(0, 24).map(({ goodsName }) => goodsName),
        'booking',
        query,
      ),
)

export const visits: Visits = {
  'pages/storeTotalRevenueRanking/storeTotalRevenueRanking': { as: 'companyAdmin' },
  'pages/operatorStatistics/revenueStatistics/revenueStatistics': { as: 'companyAdmin' },
}
