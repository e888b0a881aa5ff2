/*
 * Answers four requests for order figures, either one entry per kind over a period or one entry
 * per day for a single kind. Each handler picks orders through `sold`, narrows them by creation
 * time and hands them to `figuresOf`. Both pairs run the same code and differ only in the `counts`
 * test: the revenue pair passes `isApproved`, the order pair keeps the default `isPaid`.
 */
import {
  getOrderReviewStatisticsItemDetail,
  getStoreOrderStatisticsItem,
  getStoreStatisticsItem,
  getStoreStatisticsItemDetail,
} from '@/common/net/generalApi'
import type { SummaryMonthQuery, SummaryPeriod } from '@/common/net/records/summary'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { byDays, isCounted, isWithin } from './orderActions'
import { orders, type SampleOrder } from './orders'

/** What the older summaries of orders are made of: read off the orders, so a new one counts at once. */

const kinds = { booking: '预约', goods: '产品', recharge: '充值', card: '项目卡' }
/**
 * Only a finished refund counts; an order whose refund is applied for or refused still adds to
 * `amount`.
 */
const isRefunded = ({ refundStatus }: SampleOrder) => refundStatus === 'finished'
/**
 * Works by exclusion: an order without any `orderStatus` turns into the text 'undefined' and so
 * passes as paid.
 */
const isPaid = ({ orderStatus }: SampleOrder) => !['un_pay', 'paying', 'cancel'].includes(`${orderStatus}`)
/** Revenue leaves out what still waits to be approved. */
const isApproved = (order: SampleOrder) => isPaid(order) && same(order.examineStatus, 1)
const sold = (kind: string, counts: typeof isPaid) =>
  orders.rows.filter(one => one.orderType === kind && counts(one) && isCounted(one))

/**
 * Splits the orders so that none counts on both sides. With orders of 100 and 50, the latter
 * refunded, `amount` is 100, `backOrderAmount` 50 and both counts are 1.
 */
function figuresOf(all: SampleOrder[]) {
  const [back, sound] = [all.filter(isRefunded), all.filter(one => !isRefunded(one))]
  const worth = (some: SampleOrder[]) => sum(some.map(({ payPrice }) => payPrice))
  return { amount: worth(sound), backOrderAmount: worth(back), payCount: sound.length, backCount: back.length }
}

/**
 * A kind without orders keeps its entry; `service` and `year` orders never show up, as `kinds`
 * doesn't list them.
 */
const byKind = (period: SummaryPeriod, counts = isPaid) => ({
  list: Object.entries(kinds).map(([itemType, itemName]) => ({
    itemName,
    itemType,
    ...figuresOf(sold(itemType, counts).filter(one => isWithin(one.createTime, period))),
  })),
})
const byDay = ({ itemType, date }: Pick<SummaryMonthQuery, 'itemType' | 'date'>, counts = isPaid) =>
  byDays(date, isThen => figuresOf(sold(itemType, counts).filter(one => isThen(one.createTime))))

answer(getStoreOrderStatisticsItem, period => byKind(period))
answer(getStoreStatisticsItem, period => byKind(period, isApproved))
answer(getOrderReviewStatisticsItemDetail, query => byDay(query))
answer(getStoreStatisticsItemDetail, query => byDay(query, isApproved))

export const visits: Visits = {
  'pages/techStatistics/orderStatistics/orderStatistics': { as: 'technician' },
  'pages/techStatistics/orderStatistics/history/history': { as: 'technician' },
  'pages/orderStatistics/orderStatistics': {},
  'pages/orderStatistics/detailed/detailed': {},
  'pages/orderStatistics/history/history': {},
  'pages/storeRevenueStatistics/storeRevenueStatistics2': { taps: ['月'] },
  'pages/storeRevenueStatistics/storeRevenueStatistics': {},
  'pages/storeRevenueStatistics/detailed/detailed': {},
  'pages/storeRevenueStatistics/history/history': {},
}
