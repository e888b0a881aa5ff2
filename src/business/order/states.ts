import type { Order, OrderStates } from '@/common/net/records/order'
import { isOn, same } from '@/common/utils/same'
import { kindOf } from './billing/form'

/** The first that holds. A refused refund leaves an order as paid as it was. */
const statuses: [text: string, holds: (order: OrderStates, asked: string) => boolean][] = [
  ['已取消', order => order.orderStatus === 'cancel'],
  ['未支付', order => order.orderStatus === 'un_pay'],
  ['待审核', order => same(order.examineStatus, 0)],
  ['已拒绝', order => same(order.examineStatus, 2)],
  ['申请退款', (order, asked) => order.refundStatus === asked],
  ['已退款', order => order.refundStatus === 'finished'],
  ['已支付', order => order.orderStatus === 'payed'],
  ['已评价', order => order.orderStatus === 'apprised'],
  ['已完成', order => order.orderStatus === 'finished'],
  ['支付中', order => order.orderStatus === 'paying'],
]

/** The short status text. A row's own `multiStatus` goes before it. `asked`: the state of a refund that was asked for. */
export const getOrderStatus = (order: OrderStates, asked = 'applying') =>
  statuses.find(([, holds]) => holds(order, asked))?.[0] ?? ''

/** Whether what was paid for an order is still with the store: not before it was paid, nor once the money went back. */
export const holdsMoney = ({ orderStatus, examineStatus, refundStatus }: OrderStates) =>
  !['un_pay', 'paying', 'cancel'].includes(`${orderStatus}`) && !same(examineStatus, 2) && refundStatus !== 'finished'

const tones: Record<string, string> = {
  未支付: 'wait',
  待审核: 'wait',
  已支付待审核: 'wait',
  申请退款: 'wait',
  退款申请: 'wait',
  已申请退款: 'wait',
  待派单: 'wait',
  未接单: 'wait',
  未服务: 'wait',
  服务中: 'live',
  已拒绝: 'bad',
  审核已拒绝: 'bad',
  已拒单: 'bad',
}
/** Whether somebody must act, it is on now, or was refused: the class of a `state`. */
export const toneOf = (status: string) => tones[status]

export const refundTexts: Record<string, string> = {
  un_apply: '未申请退款',
  applying: '已申请退款',
  finished: '已完成退款',
  refused: '已拒绝退款',
}

/** Of exchange orders, by `examineStatus`. */
export const examineTexts: Record<string, string> = { 0: '待审核', 1: '审核通过', 2: '已拒绝' }

const isOffline = (order: OrderStates) => same(order.handleMethod, 1)
const isOnline = (order: OrderStates) => same(order.handleMethod, 0)

/** Whether the order's state allows its deletion. */
export const isDelPermission = (order: OrderStates) =>
  same(order.examineStatus, 2) ||
  (isOnline(order) && (order.orderStatus === 'un_pay' || order.refundStatus === 'finished')) ||
  (isOffline(order) && order.refundStatus !== 'applying')

type Actionable = OrderStates & Pick<Order, 'orderType' | 'convertFlag'>

/** The billing page knows nothing of the assets that went for a card: it would charge the card's whole price. */
const isEditable = (order: Actionable) => isOffline(order) && !isOn(order.convertFlag) && kindOf(order) !== undefined
const awaitsExamination = (order: Actionable) =>
  isOffline(order) && order.orderStatus !== 'un_pay' && same(order.examineStatus, 0)
const wantsRefund = (order: Actionable) => order.orderType === 'service' && order.refundStatus === 'applying'
const isOpen = (order: Actionable) => !same(order.statementStatus, 1)
const isRefundable = (order: Actionable) =>
  order.orderType === 'service' &&
  order.orderStatus === 'payed' &&
  order.refundStatus === 'un_apply' &&
  order.serviceStatus === 'not_served' &&
  same(order.examineStatus, 1) &&
  !same(order.verifyStatus, 1) &&
  isOpen(order)

export type OrderAction = '修改' | '删除' | '审核不通过' | '审核通过' | '退款' | '拒绝退款' | '同意退款'

interface ActionRule {
  action: OrderAction
  /** The permission code that it takes. */
  code: string
  when: (order: Actionable) => boolean
  /** Where the detail is less strict than the list. */
  inDetail?: (order: Actionable) => boolean
}

/** These two stand in the menu "更多操作", the others are buttons. */
const menu: ActionRule[] = [
  { action: '修改', code: 'beauticianStagingBillingEdit', when: isEditable },
  { action: '删除', code: 'beauticianStagingBillingDelete', when: isDelPermission },
]

const buttons: ActionRule[] = [
  { action: '审核不通过', code: 'beauticianStagingBillingAuditNot', when: awaitsExamination },
  { action: '审核通过', code: 'beauticianStagingBillingAudit', when: awaitsExamination },
  { action: '退款', code: 'beauticianStagingBillingRefund', when: isRefundable },
  {
    action: '拒绝退款',
    code: 'beauticianStagingBillingRefundNot',
    when: order => wantsRefund(order) && isOpen(order),
    inDetail: wantsRefund,
  },
  {
    action: '同意退款',
    code: 'beauticianStagingBillingRefundSure',
    when: order => wantsRefund(order) && isOpen(order),
  },
]

/** What the user may do with an order: `orderActions(order, validPermissions)` in the list. */
export function orderActions(order: Actionable, holds: (code: string) => boolean, place: 'list' | 'detail' = 'list') {
  const allowed = (rules: ActionRule[]) =>
    rules
      .filter(({ code, when, inDetail }) => holds(code) && ((place === 'detail' && inDetail) || when)(order))
      .map(({ action }) => action)
  return { menu: allowed(menu), buttons: allowed(buttons) }
}
