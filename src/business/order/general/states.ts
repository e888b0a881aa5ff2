import { refundTexts } from '@/business/order/states'
import type { OrderStates } from '@/common/net/records/order'

/** How the older lists call an order's state: each in words and in an order of its own. */

/** Of all kinds together, as a company sees them. */
export function filterOrderStatus({ orderStatus, refundStatus }: OrderStates) {
  if (orderStatus === 'finished') return '已完成'
  if (refundStatus === 'finished') return '已退款'
  if (refundStatus === 'applying') return '待审核'
  return companyTexts[`${orderStatus}`] ?? ''
}
const companyTexts: Record<string, string> = {
  un_pay: '未支付',
  payed: '已支付',
  paying: '支付中',
  apprised: '已评价',
  timeout: '已超时',
  cancel: '已取消',
}

const refundText = ({ refundStatus }: OrderStates) =>
  refundStatus === 'un_apply' ? undefined : refundTexts[`${refundStatus}`]

const serviceTexts: Record<string, string> = { not_served: '未服务', in_service: '服务中', served: '已服务' }

/** Of a store's bookings. */
export function filterStoreOrderStatus(order: OrderStates) {
  const { orderStatus, serviceStatus = '' } = order
  if (orderStatus === 'un_pay') return '未支付'
  if (!serviceTexts[serviceStatus]) return ''
  if (orderStatus === 'cancel' && serviceStatus === 'not_served') return '已取消'
  if (orderStatus === 'finished') return '已完成'
  return refundText(order) ?? serviceTexts[serviceStatus]
}

const cardTexts: Record<string, string> = { un_pay: '未支付', cancel: '已取消', finished: '已完成' }
/** Of cards and recharges. */
export const cardOrderStatus = (order: OrderStates) =>
  cardTexts[`${order.orderStatus}`] ?? refundText(order) ?? '已支付'

export type GeneralAction = '取消订单' | '完成' | '开始服务' | '拒绝退款' | '同意退款'

/** What may be done about the money. */
export function refundActions({ orderStatus, refundStatus, serviceStatus }: OrderStates): GeneralAction[] {
  if (serviceStatus === 'in_service') return []
  if (orderStatus === 'payed' && refundStatus === 'un_apply') return ['取消订单']
  return refundStatus === 'applying' && !['cancel', 'finished'].includes(`${orderStatus}`)
    ? ['拒绝退款', '同意退款']
    : []
}

const ifStartService = ({ orderStatus, refundStatus, serviceStatus }: OrderStates) =>
  orderStatus === 'payed' && ['un_apply', 'refused'].includes(`${refundStatus}`) && serviceStatus === 'not_served'

/** And about the service. */
export function serviceActions(order: OrderStates): GeneralAction[] {
  const { orderStatus, refundStatus, serviceStatus } = order
  const isCompletable = (orderStatus === 'payed' && refundStatus !== 'applying') || serviceStatus === 'in_service'
  return [...(isCompletable ? (['完成'] as const) : []), ...(ifStartService(order) ? (['开始服务'] as const) : [])]
}
