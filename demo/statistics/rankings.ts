/*
 * Answers the rankings of stores, technicians and consumables. Stores are sorted by their revenue,
 * while the other two get figures that fall by 18 % with each position through `fallen`. In all
 * three `dateType` is an index, so `kinds` and `shares` must keep the same order.
 */
import { getOperatorStoreSaleRank, getOutPutRanking, getTechRanking } from '@/common/net/generalApi'
import { rounded } from '@/common/utils/money'
import { consumables } from '../catalogue/catalogueServices'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { accounts } from '../staff/people'
import { stores } from '../store/stores'
import { revenueBy } from './companyFigures'

/** Who and what comes first. */

const kinds = ['day', 'week', 'month', 'year']
/** The first has most; each that follows a little less. */
const fallen = (most: number, at: number) => rounded(most * 0.82 ** at)

// The sort runs on the new array that `map` made, so `stores.rows` keeps its order.
answer(getOperatorStoreSaleRank, ({ dateType }) =>
  stores.rows
    .map(({ id, name }) => ({
      storeName: name ?? '',
      amount: revenueBy('', { storeId: id, dateType: kinds[dateType] }),
    }))
    .sort((one, other) => other.amount - one.amount),
)

const shares = [0.034, 0.24, 1, 11.4]
// Positions count technicians only, as the filter comes first. For a week of bookings the first
// has 9273.6 and a count of 21, the second a count of 17. Only the amount depends on `itemType`.
answer(getTechRanking, ({ dateType, itemType }) =>
  accounts.rows
    .filter(({ type, companyId }) => type === 'technician' && companyId === 34)
    .map(({ realName }, at) => ({
      techName: realName,
      amount: fallen(38640 * shares[dateType]! * (itemType === 'booking' ? 1 : 0.4), at),
      count: Math.round(fallen(86 * shares[dateType]!, at)),
    })),
)

// Names are cut off before the counts are given, so the first one left has the most: 240, 197 and
// 161 for a month.
answer(getOutPutRanking, ({ recordType, dateType }) =>
  [...consumables.map(({ name }) => name), '一次性床单', '棉柔巾', '薰衣草精油（500ml 家庭装，附木质滴管）']
    .slice(Number(recordType))
    .map((consumablesName, at) => ({
      consumablesName,
      count: Math.round(fallen(240 * shares[dateType]!, at)),
    })),
)

export const visits: Visits = {
  'pages/operateRevenueRanking/operateRevenueRanking': { as: 'companyAdmin' },
  'pages/techStatistics/TechRanking/TechRanking': { as: 'technician' },
  'pages/techStatistics/TechRanking/TechHistoryRanking': { as: 'technician' },
  'pages/techStatistics/ServerCustomerRanking/ServerCustomerRanking': { as: 'technician' },
  'pages/techStatistics/ServerCustomerRanking/ServerCustomerHistoryRanking': { as: 'technician' },
  'pages/storeManageStatistics/outPutRanking/outPutRanking': {},
}
