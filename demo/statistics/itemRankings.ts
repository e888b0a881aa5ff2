/*
 * Answers the dashboard's calls about goods, services and project cards with sample figures. Each
 * handler scales fixed base numbers to the query through `figures`; the lists then cut them into
 * one share per item with `split` and `divide`. The rows of a list add up to the matching summary
 * only because both start from the same base numbers, so a change to one has to be made in the
 * other. Shares are dealt out before the search word filters the rows, and paging comes last.
 */
import {
  getCardStatisticsList,
  getGoodsStatisticsList,
  getOSGoodsStatisticsDetail,
  getOSProjectCardStatistics,
  getServerStatisticsData,
  getServerStatisticsList,
} from '@/common/net/dashboardApi'
import { rounded, sum } from '@/common/utils/money'
import { goods } from '../catalogue/goods'
import { cards, services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { payModes } from '../store/settings'
import { figures, type SomeFigures } from './companyFigures'

/** What goods, services and project cards have brought, item by item: together it comes to what the company's figures say. */

/** Shares of an amount, the largest first. */
function split(amount: number, among: number) {
  // The weights run from `among` down to 1, and `all` is their sum: 60 among 3 has the weights 3,
  // 2 and 1 out of 6 and gives 30, 20 and 10. The first share is what the others leave over, so it
  // takes up their rounding.
  const all = (among * (among + 1)) / 2
  const others = Array.from({ length: among - 1 }, (_, at) => rounded((amount * (among - 1 - at)) / all))
  return [rounded(amount - sum(others)), ...others]
}
/** The same in whole numbers. */
function divide(count: number, among: number) {
  // Rounding down never hands out too much, and the first takes the rest: for 9 among 3 the others
  // get 3 and 1.5, cut to 3 and 1, and the first gets 5.
  const others = split(count, among).slice(1).map(Math.floor)
  return [count - sum(others), ...others]
}

function paidIn(amount: number, orders: number) {
  const modes = payModes.slice(0, 7)
  const [prices, counts] = [split(amount, modes.length), divide(orders, modes.length)]
  return modes.map(({ dictName }, at) => ({ payModeName: dictName, totalPrice: prices[at], totalCount: counts[at] }))
}

answer(getOSGoodsStatisticsDetail, query => {
  const { yuan, people } = figures(query)
  // Scaled one by one and then added, just as the goods list does it; scaling 424 in one go could
  // round to another total.
  const [onlineCount, offlineCount] = [people(318), people(106)]
  const orderTotalCount = onlineCount + offlineCount
  return {
    revenueAmount: yuan(86420.5),
    orderTotalCount,
    payTotalCount: orderTotalCount,
    onlineCount,
    compareOnlineCount: people(24),
    offlineCount,
    compareOfflineCount: people(-3),
    saleFee: yuan(8642),
    compareSaleFee: yuan(-420),
    payModeStatisticsVoList: paidIn(yuan(86420.5), orderTotalCount),
  }
})
answer(getGoodsStatisticsList, query => {
  const { yuan, people } = figures(query as SomeFigures)
  const all = goods.rows
  // Split over all goods, not over those found, so an item keeps its amount whatever is searched
  // for.
  const amounts = split(yuan(query.type === 'saleFee' ? 8642 : 86420.5), all.length)
  const counts = divide(people(318) + people(106), all.length)
  const rows = all.map(({ id, name, imageUrl }, at) => ({
    id,
    objectId: id,
    objectName: name,
    objectAvatar: imageUrl,
    orderCount: counts[at],
    amount: amounts[at],
  }))
  return paged(
    rows.filter(({ objectName }) => objectName?.includes(query.keyWord ?? '')),
    query,
  )
})

answer(getServerStatisticsData, query => {
  const { yuan, people } = figures(query)
  return paidIn(yuan(312480), people(1422) + people(2420))
})
answer(getServerStatisticsList, query => {
  const { yuan, people } = figures(query as SomeFigures)
  const all = services.rows.slice(0, 24)
  // All three amounts go over the same services. With 24 of them the weights add up to 300, so the
  // first takes 24/300, or 8 %, of each amount.
  const [paid, sold, worked] = [312480, 128640, 64200.5].map(amount => split(yuan(amount), all.length))
  const counts = divide(people(1422) + people(2420), all.length)
  const rows = all.map(({ goodsId, goodsName, mainUrl }, at) => ({
    itemId: goodsId,
    itemName: goodsName,
    serviceUrl: mainUrl,
    orderAmount: counts[at],
    listPayPrice: paid![at],
    listSaleFree: sold![at],
    listServiceFree: worked![at],
  }))
  return paged(
    rows.filter(({ itemName }) => itemName.includes(query.serviceName ?? '')),
    query,
  )
})

/** Since the beginning: what was sold and given is used up, or left. */
const ofCards = (query: SomeFigures) => {
  // The base prices balance: 3064320 sold and 306432 given make 3370752, as do 2468200 left and
  // 902552 used. Whoever changes one must change another with it.
  const { yuan, people } = figures(query)
  return {
    totalPrice: yuan(3064320),
    givePrice: yuan(306432),
    remainderPrice: yuan(2468200),
    consumePrice: yuan(902552),
    remainderCount: people(12640),
    consumptionCardCount: people(4620),
  }
}
// Only the store is handed on, so a period in the query has no effect here or in the list below.
answer(getOSProjectCardStatistics, ({ storeId }) => ofCards({ storeId }))
answer(getCardStatisticsList, ({ storeId, ...query }) => {
  const all = ofCards({ storeId })
  const among = cards.rows.length
  const [sold, given, left, used] = [all.totalPrice, all.givePrice, all.remainderPrice, all.consumePrice].map(amount =>
    split(amount, among),
  )
  // The summary has no count of times given, so it is taken as an eighth of those left: 12640
  // gives 1580. It must be whole, as `divide` would leave any fraction with the first card.
  const [givenTimes, leftTimes, usedTimes] = [
    Math.round(all.remainderCount / 8),
    all.remainderCount,
    all.consumptionCardCount,
  ].map(times => divide(times, among))
  const rows = cards.rows.map(({ id, name, url }, at) => ({
    cardId: id,
    cardNo: `XK${id}`,
    cardName: name,
    cardUrl: url,
    listAmount: sold![at],
    listGivePrice: given![at],
    listGiveCount: givenTimes![at],
    listRemainderPrice: left![at],
    listRemainderCount: leftTimes![at],
    listConsumePrice: used![at],
    listConsumeCount: usedTimes![at],
  }))
  return paged(
    rows.filter(({ cardName }) => cardName?.includes(query.cardName ?? '')),
    query,
  )
})

export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/goodsStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/serverStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/projectCardStatistics': { as: 'companyAdmin' },
}
