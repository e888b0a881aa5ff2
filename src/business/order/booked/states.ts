import type { PermissionCode } from '@/common/handler/permissions'
import type { Order, OrderStates } from '@/common/net/records/order'
import { same } from '@/common/utils/same'

/** How far a booked service has come, and so what may be done with it: -1 to 6. */
type BtnType = -1 | 0 | 1 | 2 | 3 | 4 | 5 | 6

/** The first that holds. */
const states: [text: string, btnType: BtnType, when: OrderStates][] = [
  ['未支付', -1, { orderStatus: 'un_pay' }],
  ['已拒绝', 0, { examineStatus: 2 }],
  ['退款申请', 1, { refundStatus: 'applying' }],
  ['已退款', 0, { refundStatus: 'finished' }],
  ['已取消', 0, { orderStatus: 'cancel' }],
  ['待审核', 2, { examineStatus: 0, handleMethod: 1, refundStatus: 'un_apply' }],
  ['待派单', 3, { receivingStatus: 0, serviceStatus: 'not_served', orderStatus: 'payed', refundStatus: 'un_apply' }],
  ['已派单', 4, { receivingStatus: 1, serviceStatus: 'not_served', refundStatus: 'un_apply', examineStatus: 1 }],
  ['已接单', 4, { receivingStatus: 2, serviceStatus: 'not_served', refundStatus: 'un_apply', examineStatus: 1 }],
  ['服务中', 5, { orderStatus: 'payed', serviceStatus: 'in_service' }],
  ['未评价', 6, { serviceStatus: 'served', techAppriseStatus: 0 }],
  ['已评价', 0, { serviceStatus: 'served', techAppriseStatus: 1 }],
  ['已拒绝退款', 4, { refundStatus: 'refused', receivingStatus: 1 }],
  ['已拒绝退款', 3, { refundStatus: 'refused' }],
]

/** The state of a booking order. Other kinds have rules of their own. */
export function filterStatus(order: OrderStates): { text: string; btnType: BtnType } {
  const [text, btnType] = states.find(([, , when]) =>
    Object.entries(when).every(([field, value]) => same(order[field as keyof OrderStates], value)),
  ) ?? ['已完成', 0]
  return { text, btnType }
}

export type BookedAction =
  | '消耗'
  | '同意退款'
  | '拒绝退款'
  | '修改提成'
  | '同意'
  | '拒绝'
  | '退款'
  | '取消订单'
  | '派单'
  | '服务'
  | '扫码'
  | '完成'
  | '评价'

type Actionable = OrderStates & Pick<Order, 'payMode' | 'tradeType'>

interface Rule {
  action: BookedAction
  code: PermissionCode
  at: BtnType[]
  when?: (order: Actionable) => boolean
}

const rules: Rule[] = [
  {
    action: '消耗',
    code: 'appAdminOprOrdersBookingVerify',
    at: [-1],
    when: ({ tradeType }) => tradeType === 'OFFLINE',
  },
  { action: '同意退款', code: 'appAdminOprOrdersBookingRefundCheck', at: [1] },
  { action: '拒绝退款', code: 'appAdminOprOrdersBookingRefundCheck', at: [1] },
  {
    action: '修改提成',
    code: 'appAdminOprOrdersBookingEdit',
    at: [2],
    when: ({ payMode = '' }) => !['card', 'wallet'].includes(payMode),
  },
  { action: '同意', code: 'appAdminOprOrdersBookingCheck', at: [2] },
  { action: '拒绝', code: 'appAdminOprOrdersBookingCheck', at: [2] },
  {
    action: '退款',
    code: 'appAdminOprOrdersBookingRefund',
    at: [3, 4],
    // refused once, it isn't asked for again
    when: ({ refundStatus }) => refundStatus !== 'refused',
  },
  { action: '派单', code: 'appAdminOprOrdersBookingDispatch', at: [3, 4] },
  { action: '服务', code: 'appAdminOprOrdersBookingServiceTo', at: [4] },
  { action: '完成', code: 'appAdminOprOrdersBookingFinish', at: [5] },
  { action: '评价', code: 'appAdminOprOrdersBookingEvaluate', at: [6] },
]

/** What the user may do with a booking order: `bookedActions(order, validPermissions)`. Only the store's list charges off. */
export function bookedActions(order: Actionable, holds: (code: PermissionCode) => boolean, chargesOff = false) {
  const { btnType } = filterStatus(order)
  return rules
    .filter(
      ({ action, code, at, when }) =>
        at.includes(btnType) && (when?.(order) ?? true) && (chargesOff || action !== '消耗') && holds(code),
    )
    .map(({ action }) => action)
}

/** What takes an order on its way: the last of them stands out among its buttons. */
const forward: BookedAction[] = ['消耗', '同意退款', '同意', '派单', '服务', '完成', '评价']
export const mainOf = (actions: string[]) => forward.filter(action => actions.includes(action)).at(-1)
