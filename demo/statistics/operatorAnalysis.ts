/*
 * Answers which stores stand behind the rates of arrival and booking. `arrivals` takes the
 * function that works out a rate, asks it once per store found by name, and picks the count that
 * the status calls for. The two handlers differ in that function and in the names of the fields
 * they return.
 */
import { getBookingStoreRate, getHomeArrivedStoreRate } from '@/common/net/generalApi'
import type { AnalysedQuery } from '@/common/net/records/operatorAnalysis'
import type { ArrivalRate } from '@/common/net/records/operatorFigures'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { stores } from '../store/stores'
import type { SomeFigures } from './companyFigures'
import { arrivedIn, bookedIn } from './visitors'

/** The stores behind an operator's rates: together they come to what the rates say. */

const arrivals = (rateOf: (query: SomeFigures) => ArrivalRate) => (query: AnalysedQuery) =>
  stores.rows
    .filter(({ name }) => name?.includes(query.keyWord ?? ''))
    .map(({ id, name: storeName, storeLogo }) => {
      const { beginDate, endDate } = query
      // Only the period and the store go into the rate; the search word merely decides which
      // stores are listed.
      const { count, finishedCount, notFinishedCount } = rateOf({ beginDate, endDate, storeId: id })
      // With 12 customers of whom 9 came, status 2 gives 12 and status 1 gives 9; anything else, a
      // missing status too, gives the 3 others.
      const customerCount = same(query.status, 2) ? count : same(query.status, 1) ? finishedCount : notFinishedCount
      return { id, storeName, storeLogo, customerCount }
    })

answer(getHomeArrivedStoreRate, query =>
  paged(
    arrivals(arrivedIn)(query).map(row => ({ ...row, storeId: row.id })),
    query,
  ),
)
answer(getBookingStoreRate, query =>
  paged(
    arrivals(bookedIn)(query).map(({ customerCount: count, ...row }) => ({ ...row, shopId: row.id, count })),
    query,
  ),
)

const folder = 'pages/operator-home/operator-data-analysis'
export const visits: Visits = {
  [`${folder}/index`]: { query: { type: 4 }, taps: ['按支付类型查看'] },
  [`${folder}/details`]: { query: { activeTab: 2, itemData: { shopId: 34, storeName: '花间美肤西湖店' } } },
  [`${folder}/more-statistics`]: { query: { activeTab: 1, statisticsIndex: '已到店客户' } },
  'pages/operator-home/targetRevenue': {},
}
