import type { Id } from '@/common/net/records/common'
import type { TechnicianWalletItem } from '@/common/net/records/technicianFigures'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { accounts, me } from '../staff/people'
import { commissionOf, feeOf, servedBy, soldBy } from '../statistics/technicianFigures'

/** What staff earn by selling and serving. An order counts once it is approved. */

const kinds: Record<string, number> = { recharge: 0, service: 1, goods: 2, card: 5 }
const FEE = 4
/** 韩雪 has begun only now. */
export const NEW = 3110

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
    createTime: $day()
      .subtract(Math.floor(at / 8), 'month')
      .startOf('month')
      .format(`YYYY-MM-DD 1${at % 8}:30:00`),
  }))

export function earnedBy(techId: number): TechnicianWalletItem[] {
  const sold = approvedOf(techId)
    .filter(({ orderType }) => orderType! in kinds)
    .map(order => ({
      id: `o${order.id}_${techId}`,
      transactionNo: `${order.orderCode}_${techId}`,
      transactionType: kinds[order.orderType!]!,
      amount: commissionOf(order, techId),
      createTime: order.createTime!,
    }))
  const served = servedBy(techId).map(one => ({
    id: `v${one.id}_${techId}`,
    transactionNo: `${one.verifyCode}_${techId}`,
    transactionType: FEE,
    amount: feeOf(one, techId),
    createTime: one.createTime!,
  }))
  return [...(sold.length || techId === NEW ? sold : elsewhere(techId)), ...served]
}

export const isIn = (month: string) => (time?: string) => $day(time).format('YYYYMM') === month

/** A month's commissions by their kinds. */
export function earnedIn(month: string, techId: number) {
  const earned = earnedBy(techId).filter(({ createTime }) => isIn(month)(createTime))
  const of = (kind: number) => sum(earned.map(({ transactionType, amount }) => (transactionType === kind ? amount : 0)))
  return {
    manualCommission: of(FEE),
    serviceCommission: of(1),
    itemCardCommission: of(5),
    saleCommission: of(2),
    rechargeCommission: of(0),
  }
}

/** Whose figures the caller may see: the company's, those of the own store, or only their own. Who sells most comes first. */
export function seenStaff() {
  const { id, type, companyId } = me()
  return accounts.rows
    .filter(one => one.type !== 'companyAdmin' && (type === 'companyAdmin' || same(one.companyId, companyId)))
    .filter(one => type !== 'technician' || one.id === id)
    .sort((one, other) => approvedOf(other.id).length - approvedOf(one.id).length)
}
