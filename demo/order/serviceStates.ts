/*
 * Translates an order's state into a number and a name for service lists, and filters orders by
 * such numbers.
 */
import { getOrderStatus } from '@/business/order/states'
import type { OrderQuery } from '@/common/net/records/order'
import { isOn, same } from '@/common/utils/same'
import type { SampleOrder } from './orderSeeds'

/** How the server numbers and names the states of service orders. */
const names = ['未支付', '支付中', '已支付待审核', '已退款', '申请退款', '已审核', '已评价', '已审核已消耗', '已支付']
/**
 * Values are positions in `names`. 已支付 is absent because `numberOf` splits it further: 8
 * unapproved, 5 approved, 7 approved and used.
 */
const numbers: Record<string, number> = { 未支付: 0, 支付中: 1, 待审核: 2, 已退款: 3, 申请退款: 4, 已评价: 6 }

function numberOf(order: SampleOrder) {
  const status = getOrderStatus(order)
  if (status !== '已支付') return numbers[status]
  if (!same(order.examineStatus, 1)) return 8
  return same(order.verifyStatus, 1) ? 7 : 5
}

/**
 * States without a number, such as 已取消, keep their own name unless approval was refused.
 */
function multiStatusOf(order: SampleOrder) {
  const number = numberOf(order)
  if (number !== undefined) return names[number]
  return same(order.examineStatus, 2) ? '审核已拒绝' : getOrderStatus(order)
}

/** Lists ask for several values at once. */
export function isAmong(order: SampleOrder, query: OrderQuery) {
  // An empty filter lets everything through; '0,2' matches 0 or 2 as text, never an order without
  // a number.
  const has = (asked: unknown, value: unknown) => !`${asked ?? ''}` || `${asked}`.split(',').includes(`${value}`)
  return (
    has(query.handleMethodMulti, order.handleMethod ?? 0) &&
    has(query.payModeMulti, order.payMode) &&
    has(query.multiStatusList, numberOf(order))
  )
}

/** The stores' list of services gets more than the others. */
export const asServiceRow = <Row extends SampleOrder>(order: Row) => ({
  verifyStatus: '0',
  ...order,
  suitId: order.suitId ?? (isOn(order.suitFlag) ? order.items[0]?.goodsId : undefined),
  companyId: order.storeId,
  multiStatus: multiStatusOf(order),
})
