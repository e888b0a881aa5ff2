/*
 * Answers how an operator's figures spread over the stores, and which orders lie behind them.
 * `ranked` builds the handlers for stores: it keeps those whose name has the search word, calls
 * `amountOf` with the query narrowed to one store at a time, and merges the result into that
 * store's row. Rows keep the order of `stores.rows`.
 */
import { getOrderStatus, holdsMoney } from '@/business/order/states'
import {
  getOrderBillRevenue,
  homeOrderSourceStatisticsStore,
  payModeStatisticsStore,
  verifyAllStorePage,
} from '@/common/net/generalApi'
import type { RankedOwner, RankingQuery } from '@/common/net/records/operatorRankings'
import { rounded } from '@/common/utils/money'
import { isOn, same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { orders } from '../order/orders'
import { stores } from '../store/stores'
import { revenueBy } from './companyFigures'

/** The stores and orders behind an operator's figures. */

const ranked = (amountOf: (query: RankingQuery) => Partial<RankedOwner>) => (query: RankingQuery) =>
  paged(
    stores.rows
      .filter(({ name }) => name?.includes(query.keyword ?? ''))
      .map(({ id: storeId, name: storeName, storeLogo }) => ({
        storeId,
        storeName,
        storeLogo,
        ...amountOf({ ...query, storeId }),
      })),
    query,
  )

/**
 * The query has to carry the `storeId` that `ranked` puts in; the share is then taken of that
 * store's revenue alone.
 */
const part = (query: RankingQuery, share: number) => rounded(revenueBy('', query) * share)
answer(
  verifyAllStorePage,
  ranked(query => ({ amount: part(query, query.itemType ? 0.2 : 0.7) })),
)
answer(
  homeOrderSourceStatisticsStore,
  ranked(query => ({ orderSourceAmount: part(query, 0.4) })),
)
answer(
  payModeStatisticsStore,
  ranked(query => ({ totalPrice: part(query, 0.6) })),
)

// An order must pass all the filters. Refunded orders show up only when asked for; otherwise
// `holdsMoney` decides. The type `store` goes by how the order was handled, any other by its
// `orderType`. `keyWords` wins over `keyword` even when it is empty, and an order without a code
// is dropped. `getOrderStatus` gets the order without its `id` and `items`.
answer(getOrderBillRevenue, query =>
  paged(
    orders.rows
      .filter(order => !query.storeId || same(order.storeId, query.storeId))
      .filter(order => (query.refundStatus === 'finished' ? order.refundStatus === 'finished' : holdsMoney(order)))
      .filter(
        order => !query.type || (query.type === 'store' ? isOn(order.handleMethod) : order.orderType === query.type),
      )
      .filter(order => order.orderCode?.includes(query.keyWords ?? query.keyword ?? ''))
      .map(({ id, items, ...order }) => ({
        ...order,
        orderId: id,
        orderItemList: items,
        multiStatus: getOrderStatus(order),
        orderCode: order.orderCode ?? '',
      })),
    query,
  ),
)

const page = 'pages/operator-home/operator-business-data'
export const visits: Visits = {
  [`${page}/index`]: { query: { type: 0 } },
  [`${page}/details`]: {
    query: {
      storeDate: { storeId: 34, storeName: '花间美肤西湖店' },
      activeTab: 0,
      statisticsIndex: '总营收',
    },
  },
  [`${page}/more-statistics`]: { query: { activeTab: 0, statisticsIndex: '客单价', storeMemberIndex: 1 } },
}
