import type { OrderQuery, OrderStates } from '@/common/net/records/order'
import { same } from '@/common/utils/same'

/** How far a booked service has come, as technicians and their store follow it. */

export const steps = ['', '未接单', '未服务', '服务中', '未评价', '已拒单'] as const
export type Step = 0 | 1 | 2 | 3 | 4 | 5

/** The first that holds. */
const rules: [Step, OrderStates][] = [
  [4, { orderStatus: 'finished' }],
  [1, { receivingStatus: 1 }],
  [2, { orderStatus: 'payed', serviceStatus: 'not_served', receivingStatus: 2 }],
  [3, { orderStatus: 'payed', serviceStatus: 'in_service' }],
  [5, { receivingStatus: 3 }],
]

export const stepOf = (order: OrderStates): Step =>
  rules.find(([, when]) =>
    Object.entries(when).every(([state, value]) => same(order[state as keyof OrderStates], value)),
  )?.[0] ?? 0

const elsewhere: Partial<Record<string, string>> = { apprised: '已评价', un_pay: '未支付' }
/** What the order is marked with; most orders that have no step have no mark. */
export const markOf = (step: Step, { orderStatus }: OrderStates) => steps[step] || (elsewhere[`${orderStatus}`] ?? '')

const paying: Partial<Record<string, string>> = { un_pay: '未支付', paying: '支付中' }
export const paidText = ({ orderStatus }: OrderStates) => paying[`${orderStatus}`] ?? '已支付'

/** What the server is asked for under each tab; its numbers are others than ours. */
export const asked: Record<Step, Pick<OrderQuery, 'receivingStatus' | 'status'>> = {
  0: {},
  1: { receivingStatus: '1', status: 0 },
  2: { receivingStatus: '2', status: 1 },
  3: { status: 2 },
  4: { status: 3 },
  5: { receivingStatus: '3', status: 4 },
}
