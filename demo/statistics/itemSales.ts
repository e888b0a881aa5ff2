/*
 * Answers who bought an item, first by store and then by the members of one store. `inStores` and
 * `toMembers` give each row the sales that `salesAt` derives from its position, and the handlers
 * only rename the fields to what each call returns. The figures depend neither on the item nor on
 * the period, except where services are asked for without a `serviceId`.
 */
import {
  getCardToStoreStatisticsList,
  getCardToStoreToMenberStatisticsList,
  getGoodsToStoreStatisticsList,
  getGoodsToStoreToMenberStatisticsList,
  getServerToStoreStatisticsList,
  getServeToStoreToMenberStatisticsList,
} from '@/common/net/dashboardApi'
import type { Id } from '@/common/net/records/common'
import type { ItemSales } from '@/common/net/records/countedOrders'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members } from '../member/members'
import { stores } from '../store/stores'
import { servicesIn } from './companyFigures'

/** Where an item of the catalogue was sold, and to whom. The first ones bought most. */

function salesAt(at: number): ItemSales {
  // Falls by 3 with each position: the first has 36 orders and 4626 in money, the second 33. From
  // the thirteenth on it is 0, as the maximum keeps it from going negative, and such rows are
  // still listed.
  const count = Math.max(0, 36 - 3 * at)
  const amount = count * 128.5
  return {
    amount,
    orderCount: count,
    orderAmount: count,
    listPayPrice: amount,
    listSaleFree: amount / 10,
    listServiceFree: amount / 5,
    listAmount: amount,
    listGivePrice: amount / 4,
    listGiveCount: Math.ceil(count / 4),
    listRemainderPrice: amount / 2,
    listRemainderCount: Math.ceil(count / 2),
    listConsumePrice: amount / 2,
    listConsumeCount: Math.floor(count / 2),
  }
}

/**
 * Sales are given out before the filter, so a store found by name keeps the figures it has in the
 * full list.
 */
const inStores = (word = '') =>
  stores.rows
    .map(({ id, name, storeLogo }, at) => ({ id, name: name ?? '', storeLogo, sales: salesAt(at) }))
    .filter(({ name }) => name.includes(word))

/**
 * The store's members are picked first, so positions start anew in each store and its first member
 * has the full 36 orders. The search by name comes after that and moves nobody up.
 */
const toMembers = (storeId: Id, word = '') =>
  members.rows
    .filter(member => same(member.storeId, storeId))
    .map(({ nickname, avatar }, at) => ({ name: nickname ?? '', avatar, sales: salesAt(at) }))
    .filter(({ name }) => name.includes(word))

answer(getGoodsToStoreStatisticsList, query =>
  paged(
    inStores(query.keyWord).map(({ id, name, storeLogo, sales }) => ({
      ...sales,
      objectId: id,
      objectName: name,
      objectAvatar: storeLogo,
    })),
    query,
  ),
)
answer(getGoodsToStoreToMenberStatisticsList, query =>
  paged(
    toMembers(query.storeId, query.keyWord).map(({ name, avatar, sales }) => ({
      ...sales,
      objectName: name,
      objectAvatar: avatar,
    })),
    query,
  ),
)

const storeRows = (query: { storeName: string }) =>
  paged(
    inStores(query.storeName).map(({ id, name, storeLogo, sales }) => ({
      ...sales,
      companyId: id,
      storeName: name,
      storeLogo,
    })),
    query,
  )
/** By all services together, where none is named. */
answer(getServerToStoreStatisticsList, ({ serviceId, beginDate, endDate, ...query }) => {
  // A named service gets the sales by position. Without one, the number of orders is counted for
  // each store and period by `servicesIn`, and the rows carry no other sales fields.
  if (serviceId) return storeRows(query)
  const ofAll = (storeId: number) => ({ orderAmount: servicesIn({ beginDate, endDate, storeId }).totalOrderNumber })
  const rows = inStores(query.storeName).map(({ id, name, storeLogo }) => ({
    ...{ id, companyId: id, storeName: name, storeLogo },
    ...ofAll(id),
  }))
  return paged(rows, query)
})
answer(getCardToStoreStatisticsList, storeRows)

const memberRows = (query: { storeId: Id; customerName: string }) =>
  paged(
    toMembers(query.storeId, query.customerName).map(({ name, avatar, sales }) => ({
      ...sales,
      customerName: name,
      customerUrl: avatar,
    })),
    query,
  )
answer(getServeToStoreToMenberStatisticsList, memberRows)
answer(getCardToStoreToMenberStatisticsList, memberRows)

/**
 * The card number has the form that the card list in `itemRankings` builds, `XK` followed by the
 * id.
 */
export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/statisticsDetailList': {
    as: 'companyAdmin',
    query: {
      pageType: 'cardStore',
      type: 'listConsumePrice',
      apiId: 501,
      title: '十次卡',
      cardNo: 'XK501',
    },
  },
}
