import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { same } from '@/common/utils/same'

/** What the lists don't share, beside how their orders read. */
interface Kind {
  /** Sold online, too: a tag tells it, and the filter asks for it. */
  isOnline?: true
  /** Paid so, 修改提成 isn't offered. Without a list it never is. */
  unsplit?: string[]
  /** Examined only once they are paid. */
  isPaidFirst?: true
  /** The filter asks for the days on which they were made. */
  hasDays?: true
  reasonLength?: number
  /** Technicians see the list, too: their own orders, and nothing to do with them. */
  isForTechnicians?: true
  resetText?: string
}

/** The orders that are examined. Their permission codes are `appAdminOprOrders`, one of these names, and what they allow. */
export type Rights = 'ProjectCard' | 'PrivateCard' | 'Exchange' | 'Goods' | 'Recharge'

export const kinds: Record<Rights, Kind> = {
  ProjectCard: { isOnline: true, unsplit: ['wallet'] },
  PrivateCard: { unsplit: ['wallet'], isForTechnicians: true, resetText: '清空' },
  Exchange: { hasDays: true, reasonLength: 32 },
  Goods: { isOnline: true, unsplit: ['wallet', 'card'] },
  Recharge: { isOnline: true, unsplit: [], isPaidFirst: true },
}

/** What a list is narrowed by; empty where nothing is chosen. */
export interface OrderMarks {
  store: { companyId: Id; companyName: string }
  handleMethod: Id
  payMode: string
  sellerId: Id
  /** The first and the last day. */
  dateRange: string[]
}

export const unmarkedOrders = (): OrderMarks => ({
  store: { companyId: '', companyName: '' },
  handleMethod: '',
  payMode: '',
  sellerId: '',
  dateRange: [],
})

export const queryOf = ({ store, sellerId, dateRange: [first, last], ...marked }: OrderMarks) => ({
  ...marked,
  storeId: store.companyId ?? '',
  ...(sellerId !== '' && { sellerId }),
  ...(first && { orderStartTime: `${first} 00:00:00`, orderEndTime: `${last} 23:59:59` }),
})

export type Action = '删除' | '修改提成' | '拒绝' | '同意'

/** Offline, refused, or never paid. */
const hasDelPermission = ({ handleMethod, examineStatus, orderStatus }: Order) =>
  same(handleMethod, 1) || same(examineStatus, 2) || (same(handleMethod, 0) && orderStatus === 'un_pay')

/** What may be done with an order out of its list. */
export function actionsFor(order: Order, rights: Rights, may: (what: 'Edit' | 'Check' | 'Delete') => boolean) {
  const { unsplit, isPaidFirst } = kinds[rights]
  const waits = same(order.examineStatus, 0) && (!isPaidFirst || order.orderStatus === 'payed')
  const isSplit = unsplit && !unsplit.includes(order.payMode ?? '')
  const offered: [action: Action, isOffered: boolean | undefined][] = [
    ['删除', rights === 'Exchange' && hasDelPermission(order) && may('Delete')],
    ['修改提成', waits && isSplit && may('Edit')],
    ['拒绝', waits && may('Check')],
    ['同意', waits && may('Check')],
  ]
  return offered.filter(([, isOffered]) => isOffered).map(([action]) => action)
}
