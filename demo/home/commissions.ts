/*
 * Sums commissions by kind, once for a period and once day by day. Both answers go through
 * amountOf to commissions(), which finds the caller by me() itself, so nothing here passes on
 * whose commissions are meant.
 */
import { getStoreTechStatisticsCommission, getStoreTechStatisticsCommissionDetail } from '@/common/net/generalApi'
import { sum } from '@/common/utils/money'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { byDays, isWithin } from '../order/orderActions'
import { commissions } from './income'

/** Commissions by their kinds: a technician's own, or those of all technicians of the store. */

const kinds: [itemType: string, itemName: string][] = [
  ['0', '充值'],
  ['2', '销售'],
  ['7', '医美'],
  ['5', '会员卡'],
  ['1', '服务'],
  ['4', '手工费'],
]

const amountOf = (...about: Parameters<typeof commissions>) => sum(commissions(...about).map(({ amount }) => amount))

// A listed kind gets its row even when it has no entries in the period. Entries of the kinds 3 and
// 6 exist in the income as well, but have no row here.
answer(getStoreTechStatisticsCommission, period => ({
  list: kinds.map(([itemType, itemName]) => ({
    itemName,
    itemType,
    amount: amountOf(itemType, time => isWithin(time, period)),
  })),
}))
answer(getStoreTechStatisticsCommissionDetail, ({ itemType, date }) =>
  byDays(date, isThen => ({ amount: amountOf(itemType, isThen) })),
)

export const visits: Visits = {
  'pages/techStatistics/commissionStatistics/commissionStatistics': { as: 'technician', taps: ['月', '手工费'] },
  'pages/techStatistics/commissionStatistics/history/history': { as: 'technician' },
  'pages/storeManageStatistics/technicianCommissionStatistics/technicianCommissionStatistics': { taps: ['月'] },
  'pages/storeManageStatistics/technicianCommissionStatistics/detailed/detailed': {},
}
