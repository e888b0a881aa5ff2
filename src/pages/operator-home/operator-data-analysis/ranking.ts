import type { RowsOf } from '@/business/statistics/operator/figures'
import { dateRange } from '@/business/statistics/operator/period'
import {
  getBookingStoreRate,
  getGoodsItemRecord,
  getHomeArrivedStoreRate,
  storeRevenueList,
} from '@/common/net/generalApi'
import type { AnalysedOwner, SellingStoresQuery } from '@/common/net/records/operatorAnalysis'
import type { AnalysisFigure } from './analysis'

/** The stores or goods behind a figure. Only a list with a search has a word to send. */
export const ranking: RowsOf<AnalysedOwner, AnalysisFigure, undefined> = (about, { page, size, keyword: keyWord }) => {
  const { code } = about.figure
  const query = { ...dateRange(about.period), current: page, size }
  if (about.tab === 3) {
    const found = keyWord === undefined ? {} : { pageNum: page, storeName: keyWord }
    return storeRevenueList({ ...query, ...found, listType: code as SellingStoresQuery['listType'] })
  }
  if (about.tab === 4) return getGoodsItemRecord({ ...query, keyWord, type: code })
  const arrived = { ...query, keyWord, status: code, type: keyWord === undefined ? undefined : code }
  return about.tab === 2 ? getBookingStoreRate(arrived) : getHomeArrivedStoreRate(arrived)
}
