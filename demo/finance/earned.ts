import type { Id } from '@/common/net/records/common'
import type { TechnicianWalletItem } from '@/common/net/records/technicianFigures'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { accounts, me } from '../staff/people'
import { commissionOf, feeOf, servedBy, soldBy } from '../statistics/technicianFigures'
import { whileOpen } from '../store/openingHours'

/** What staff earn by selling and serving. An order counts once it is approved. */

const kinds: Record<string, number> = { recharge: 0, service: 1, goods: 2, card: 5 }
const FEE = 4
/** 韩雪 has begun only now. */
export const NEW = 3110

/** What an order brings one of those who have sold it. */
export const commissionFor = (order: ReturnType<typeof soldBy>[number], techId: number): TechnicianWalletItem => ({
  id: `o${order.id}_${techId}`,
  transactionNo: `${order.orderCode}_${techId}`,
  transactionType: kinds[order.orderType!] ?? 1,
  amount: commissionOf(order, techId),
  createTime: order.createTime!,
})
export const feesOf = (techId: number): TechnicianWalletItem[] =>
  servedBy(techId).map(one => ({
    id: `v${one.id}_${techId}`,
    transactionNo: `${one.verifyCode}_${techId}`,
    transactionType: FEE,
    amount: feeOf(one, techId),
    createTime: one.createTime!,
  }))

/** Those that their own store has sold. */
export const approvedOf = (techId: Id) =>
  soldBy(techId).filter(
    ({ storeId, examineStatus }) => same(examineStatus, 1) && same(storeId, accounts.find(techId)?.companyId),
  )

/** Of those whose orders aren't among the samples. */
const elsewhere = (techId: number): TechnicianWalletItem[] =>
  Array.from({ length: 12 }, (_, at) => ({
    id: `e${techId}${at}`,
    transactionNo: `TX${techId}${at}_${at}_${techId}`,
    transactionType: [0, 1, 2, 5][at % 4]!,
    amount: [128, '45.50', 300, 88.8, 1260][(at + techId) % 5]!,
    createTime: whileOpen(
      $day()
        .subtract(Math.floor(at / 8), 'month')
        .startOf('month')
        .add(at % 8, 'hour'),
    ).format('YYYY-MM-DD HH:mm:ss'),
  }))

export function earnedBy(techId: number): TechnicianWalletItem[] {
  const sold = approvedOf(techId)
    .filter(({ orderType }) => orderType! in kinds)
    .map(order => commissionFor(order, techId))
  return [...(sold.length || techId === NEW ? sold : elsewhere(techId)), ...feesOf(techId)]
}

export const isIn = (month: string) => (time?: string) => $day(time).format('YYYYMM') === month

export const sumOf = (earned: TechnicianWalletItem[], kind: number) =>
  sum(earned.map(({ transactionType, amount }) => (transactionType === kind ? amount : 0)))
export const byKind = (earned: TechnicianWalletItem[]) => ({
  manualCommission: sumOf(earned, FEE),
  serviceCommission: sumOf(earned, 1),
  itemCardCommission: sumOf(earned, 5),
  saleCommission: sumOf(earned, 2),
  rechargeCommission: sumOf(earned, 0),
})
export const earnedIn = (month: string, techId: number) =>
  byKind(earnedBy(techId).filter(({ createTime }) => isIn(month)(createTime)))

/** Whose figures the caller may see: the company's, those of the own store, or only their own. Who sells most comes first. */
export function seenStaff() {
  const { id, type, companyId } = me()
  return accounts.rows
    .filter(one => one.type !== 'companyAdmin' && (type === 'companyAdmin' || same(one.companyId, companyId)))
    .filter(one => type !== 'technician' || one.id === id)
    .sort((one, other) => approvedOf(other.id).length - approvedOf(one.id).length)
}
