import { getOrderReviewStatisticsItemDetail, getStoreOrderStatisticsItem } from '@/common/net/generalApi'
import type { Order } from '@/common/net/records/order'
import type { DayChart } from './days'
import { type Asked, type Figure, refunds, type Summary } from './summary'

/** Orders by their kinds, a technician's own or those of the store: what came in, and what went back. */

export const orderColumns = {
  title: '订单汇总',
  unit: '金额/元',
  figures: [
    ['有效订单', 'amount'],
    ['退款订单', 'backOrderAmount', refunds],
  ],
  entries: getStoreOrderStatisticsItem,
  head: entry => `${entry?.itemName ?? ''}订单`,
  counted: ['共有', '条订单'],
} satisfies Partial<Summary<Order>>

/** Without the sound ones those that were refunded are left, and the other way round. */
export const ordersAsked = ({ pageNum, date, entry, hidden }: Asked) => ({
  orderType: `${entry?.itemType}`,
  date,
  pageNum,
  isRefundIgnore: hidden.includes(1) ? 1 : '',
  refundStatus: hidden.includes(0) ? ('finished' as const) : ('' as const),
})

const kinds = { booking: '预约订单', goods: '销售订单', recharge: '充值订单', card: '项目卡订单' }

/** By what the server calls both figures. */
export const orderDays = (sound: Figure[1], back: Figure[1], full?: boolean) =>
  Object.entries(kinds).map(
    ([itemType, name]): DayChart => ({
      name,
      unit: '数量/单',
      figures: [
        ['有效订单', sound],
        ['退款订单', back, refunds],
      ],
      entries: date => getOrderReviewStatisticsItemDetail({ dateType: 2, itemType, date }),
      full,
    }),
  )
