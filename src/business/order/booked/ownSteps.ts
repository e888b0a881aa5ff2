import type { PermissionCode } from '@/common/handler/permissions'
import type { Order, OrderStates } from '@/common/net/records/order'
import { same } from '@/common/utils/same'
import type { BookedAction } from './states'

/** What the technician of a booking order may do with it, beside what the store lets them do. */

/** How the order stands for its technician; the first that holds. */
type TechOrderStatus = 0 | 2 | 3 | 4 | 5 | 6 | 7 | 8
const statuses: [TechOrderStatus, OrderStates][] = [
  [4, { orderStatus: 'finished' }],
  [0, { examineStatus: 0, handleMethod: 1 }],
  [6, { examineStatus: 2, handleMethod: 1 }],
  [2, { orderStatus: 'payed', serviceStatus: 'not_served', refundStatus: 'un_apply' }],
  [2, { orderStatus: 'payed', serviceStatus: 'not_served', refundStatus: 'refused' }],
  [3, { orderStatus: 'payed', serviceStatus: 'in_service' }],
  [4, { orderStatus: 'apprised', serviceStatus: 'served', refundStatus: 'un_apply', techAppriseStatus: 0 }],
  [8, { techAppriseStatus: 1 }],
  [5, { receivingStatus: 3 }],
]

export const techOrderStatus = (order: OrderStates): TechOrderStatus =>
  statuses.find(([, when]) =>
    Object.entries(when).every(([state, value]) => same(order[state as keyof OrderStates], value)),
  )?.[0] ?? 7

export type OwnAction = '接单' | BookedAction

export function ownActions(order: OrderStates, holds: (code: PermissionCode) => boolean): OwnAction[] {
  const status = techOrderStatus(order)
  const awaits = status === 2 && same(order.receivingStatus, 1)
  const may = (action: OwnAction, code: PermissionCode, when: boolean) => (when && holds(code) ? [action] : [])
  return [
    ...(awaits ? (['接单'] as const) : []),
    ...may('服务', 'appAdminOprOrdersBookingServiceTo', status === 2 && !same(order.receivingStatus, 0)),
    ...may('完成', 'appAdminOprOrdersBookingFinish', status === 3),
    ...may('评价', 'appAdminOprOrdersBookingEvaluate', status === 4),
  ]
}

/** Nobody has begun with it, and it still stands. */
export const canMove = ({ orderStatus, serviceStatus, examineStatus, refundStatus }: Order) =>
  ['un_pay', 'payed'].includes(`${orderStatus}`) &&
  serviceStatus === 'not_served' &&
  !same(examineStatus, 2) &&
  ['un_apply', 'refused'].includes(`${refundStatus}`)
