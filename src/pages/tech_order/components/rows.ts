import type { BookedAction } from '@/business/order/booked/states'
import type { PermissionCode } from '@/common/handler/permissions'
import type { Id } from '@/common/net/records/common'
import type { Order, OrderQuery, OrderStates } from '@/common/net/records/order'
import { isOn, same } from '@/common/utils/same'

/** Booking orders as a technician's list tells them; other lists and the detail have rules of their own. */

type Text = '待审核' | '已拒绝' | '未服务' | '服务中' | '未评价' | '已评价' | '已拒单'
const standing = ['refused', 'un_apply'] as const

/** The first that holds; of several values any. */
const rules: [Text, { [State in keyof OrderStates]?: OrderStates[State] | readonly OrderStates[State][] }][] = [
  ['待审核', { examineStatus: 0, handleMethod: 1, refundStatus: 'un_apply' }],
  ['已拒绝', { examineStatus: 2, handleMethod: 1 }],
  ['未服务', { orderStatus: 'payed', serviceStatus: 'not_served', refundStatus: standing }],
  ['服务中', { orderStatus: 'payed', serviceStatus: 'in_service', refundStatus: standing }],
  [
    '未评价',
    {
      orderStatus: ['finished', 'apprised'],
      serviceStatus: 'served',
      refundStatus: standing,
      techAppriseStatus: 0,
    },
  ],
  ['已评价', { techAppriseStatus: 1 }],
  ['已拒单', { receivingStatus: 3 }],
]

const stageOf = (order: OrderStates) =>
  rules.find(([, when]) =>
    Object.entries(when).every(([state, values]) =>
      [values].flat().some(value => same(order[state as keyof OrderStates], value as Id)),
    ),
  )?.[0]

const refunds: Partial<Record<string, string>> = { applying: '申请退款', finished: '已退款', refused: '退款已拒' }

export const textOf = (order: OrderStates) =>
  order.orderStatus === 'un_pay' ? '未支付' : (stageOf(order) ?? refunds[`${order.refundStatus}`] ?? '')

/** Only who serves it goes on with it; an unpaid one is charged off by anybody. */
export function actionsOf(order: Order, userId: Id | undefined, holds: (code: PermissionCode) => boolean) {
  const stage = stageOf(order)
  const isTaken = stage === '未服务' && !same(order.receivingStatus, 0)
  const isServed = stage === '服务中'
  const own = same(order.techId, userId)
  const all: [BookedAction, boolean, PermissionCode][] = [
    ['服务', own && isTaken, 'appAdminOprOrdersBookingServiceTo'],
    ['扫码', own && (isTaken || isServed) && isOn(order.controlFlag), 'appAdminOprOrdersBookingScanCode'],
    ['完成', own && isServed, 'appAdminOprOrdersBookingFinish'],
    ['评价', own && stage === '未评价', 'appAdminOprOrdersBookingEvaluate'],
    ['消耗', order.orderStatus === 'un_pay' && order.tradeType === 'OFFLINE', 'appAdminOprOrdersBookingVerify'],
  ]
  return all.filter(([, when, code]) => when && holds(code)).map(([action]) => action)
}

/** By its place, with what tells the server which orders stand there; its numbers are others than ours. */
export const TypeList: { code: number; name: string; query: Partial<OrderQuery> }[] = [
  { name: '全部', query: {} },
  { name: '未服务', query: { status: 1, examineStatus: 1 } },
  { name: '服务中', query: { status: 2 } },
  { name: '未评价', query: { status: 3, techAppriseStatus: 0 } },
  { name: '已评价', query: { techAppriseStatus: 1 } },
].map((tab, code) => ({ code, ...tab }))
