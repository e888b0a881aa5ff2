import type { RowsOf } from '@/business/statistics/operator/figures'
import { dateRange } from '@/business/statistics/operator/period'
import {
  getGoodsStoreRecord,
  getMemberStatisticsArrivedList,
  homeBookingPage,
  serviceRevenueList,
} from '@/common/net/generalApi'
import type { CountedCustomer } from '@/common/net/records/companyLists'
import type { RankedService, RankedServicesQuery } from '@/common/net/records/itemRankings'
import type { AnalysedOwner } from '@/common/net/records/operatorAnalysis'
import type { AnalysisFigure } from './analysis'

/** What is behind a store's or an item's place in the ranking. */

/** A customer or a booking; a service that the store sold; a store that sold the goods. */
export type Behind = Partial<Omit<CountedCustomer, 'customerName'> & RankedService>

/** Each ranking has its stores' ids under another name. */
export const storeOf = (tab: number, { storeId, shopId, companyId }: AnalysedOwner) =>
  ({ 1: storeId, 2: shopId, 3: companyId })[tab]

export const behind =
  (owner: AnalysedOwner): RowsOf<Behind, AnalysisFigure, undefined> =>
  ({ tab, period, figure: { code } }, { page: current, size, keyword: keyWord = '' }) => {
    const query = { ...dateRange(period), dateType: period.type }
    const storeId = storeOf(tab, owner)!
    if (tab === 3) {
      const listType = code as RankedServicesQuery['listType']
      return serviceRevenueList({ ...query, storeId, listType, pageNum: current, serviceName: keyWord })
    }
    const found = { ...query, current, size, keyWord }
    if (tab === 4) return getGoodsStoreRecord({ ...found, goodsId: owner.objectId!, type: `${code}` })
    const arrived = { ...found, storeId, status: code }
    return tab === 2 ? homeBookingPage(arrived) : getMemberStatisticsArrivedList(arrived)
  }

const amounts: Record<string, 'listPayPrice' | 'listSaleFree' | 'listServiceFree'> = {
  listPayPrice: 'listPayPrice',
  listSaleFree: 'listSaleFree',
  listServicePrice: 'listServiceFree',
}
/** What was sold, by the figure that it was asked for. */
export const amountOf = (item: Behind, { code }: AnalysisFigure) => item[amounts[`${code}`] ?? 'amount'] ?? 0
