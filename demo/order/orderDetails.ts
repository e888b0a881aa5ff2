/*
 * Opens each detail page with an order picked from the sample rows while the module loads. Each
 * page needs a row that fits its condition, or reading the id fails at import.
 */
import { isOn, same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { orders, type SampleOrder } from './orders'

/** Pages of single orders that are examined. */

const first = (orderType: string, is: (order: SampleOrder) => unknown) => ({
  query: { id: orders.rows.find(order => order.orderType === orderType && order.sellers && is(order))!.id, index: 0 },
})
/**
 * The seeds write this state as the text '0', hence `same` and not `===`.
 */
const waits = ({ examineStatus }: SampleOrder) => same(examineStatus, 0)

/**
 * The exchange page asks for a conversion record instead of a waiting order.
 */
export const visits: Visits = {
  'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail': first('goods', waits),
  'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail': first('card', waits),
  'pages/rechargeOrder/rechargeOrderDetail/rechargeOrderDetail': first('recharge', waits),
  'pages/order_store/privateProjectCardOrder/privateProjectCardOrderDetail': first(
    'card',
    order => isOn(order.isPersonal) && waits(order),
  ),
  'pages/order_store/exchangeOrder/exchangeOrderDetail': first(
    'card',
    order => order.convertLinkRecordDataVo?.personalList,
  ),
}
