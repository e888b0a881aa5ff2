import type { PermissionCode } from '@/common/handler/permissions'
import type { Id } from '@/common/net/records/common'
import type { Order, OrderStates } from '@/common/net/records/order'
import { same } from '@/common/utils/same'

/** The server's own numbers for the states that it tells in words. */
export const orderStateArray = [
  '未支付',
  '支付中',
  '已支付待审核',
  '已退款',
  '申请退款',
  '已审核',
  '已评价',
  '已审核已消耗',
  '已支付',
]

export type ServiceMarks = Record<'payModeMulti' | 'handleMethodMulti' | 'orderSourceMulti' | 'multiStatusList', Id[]>

export type ServiceAction = '消耗' | '同意退款' | '拒绝退款' | '修改' | '通过' | '拒绝' | '退款'
type Actionable = OrderStates & Pick<Order, 'suitId'>

const isRefundable = ({ refundStatus }: Actionable) => refundStatus === 'un_apply'
const wantsRefund = ({ refundStatus }: Actionable) => refundStatus === 'applying'
const isApproved = ({ examineStatus }: Actionable) => same(examineStatus, 1)
const waits = ({ handleMethod, examineStatus }: Actionable) => same(handleMethod, 1) && same(examineStatus, 0)
const isPaidAndWaits = (order: Actionable) => waits(order) && order.orderStatus !== 'un_pay'

const rules: [action: ServiceAction, code: PermissionCode, when: (order: Actionable) => boolean][] = [
  [
    '消耗',
    'appAdminOprOrdersServiceVerify',
    order => isApproved(order) && same(order.verifyStatus, 0) && !order.suitId && isRefundable(order),
  ],
  ['同意退款', 'appAdminOprOrdersServiceRefundCheck', wantsRefund],
  ['拒绝退款', 'appAdminOprOrdersServiceRefundCheck', wantsRefund],
  ['修改', 'appAdminOprOrdersServiceEdit', waits],
  ['通过', 'appAdminOprOrdersServiceCheck', isPaidAndWaits],
  ['拒绝', 'appAdminOprOrdersServiceCheck', isPaidAndWaits],
  [
    '退款',
    'appAdminOprOrdersServiceRefund',
    order =>
      order.orderStatus === 'payed' &&
      isRefundable(order) &&
      order.serviceStatus === 'not_served' &&
      isApproved(order) &&
      !same(order.verifyStatus, 1),
  ],
]
/** Technicians decide nothing, whatever their rights say. */
const forTechnicians: ServiceAction[] = ['消耗', '退款']

export const serviceActions = (
  order: Actionable,
  holds: (code: PermissionCode) => boolean,
  isTechnician = false,
): ServiceAction[] =>
  rules
    .filter(([action, code, when]) => when(order) && holds(code) && (!isTechnician || forTechnicians.includes(action)))
    .map(([action]) => action)

const refunds: Record<string, string> = { applying: '申请退款', finished: '已退款', refused: '已审核' }
/** What the server will call an order's state once this has become of it. */
export const statusAfter = ({ refundStatus, examineStatus }: OrderStates) =>
  refunds[refundStatus ?? ''] ?? (same(examineStatus, 2) ? '审核已拒绝' : '已审核')
