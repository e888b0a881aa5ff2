import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'

/** The permission codes of an order list: `appAdminOprOrders`, one of these, and what they allow. */
export type Rights = 'ProjectCard' | 'PrivateCard' | 'Goods' | 'Recharge'

/** What a list is narrowed by; empty where nothing is chosen. */
export interface OrderMarks {
  store: { companyId: Id; companyName: string }
  handleMethod: Id
  payMode: string
  sellerId: Id
}

export type Action = '修改提成' | '拒绝' | '同意'

const parts = ['aliAndWallet', 'wxAndWallet']

/** What the customer has paid, of a payment in two parts both together. */
export const paidFor = ({ payMode = '', groupPrice, payPrice }: Pick<Order, 'payMode' | 'groupPrice' | 'payPrice'>) =>
  twoDecimals(parts.includes(payMode) ? groupPrice : payPrice)

/** What may be done with an order that awaits its examination. */
export function actionsFor(
  { examineStatus, payMode }: Pick<Order, 'examineStatus' | 'payMode'>,
  may: (what: 'Edit' | 'Check') => boolean,
): Action[] {
  if (!same(examineStatus, 0)) return []
  return [
    ...(payMode !== 'wallet' && may('Edit') ? (['修改提成'] as const) : []),
    ...(may('Check') ? (['拒绝', '同意'] as const) : []),
  ]
}
