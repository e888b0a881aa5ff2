import {
  getAverageStorePage,
  getGivePage,
  getGiveStatistics,
  getRevenuePage,
  getRevenuePageStore,
} from '@/common/net/dashboardApi'
import type { BilledOrder, StoreRowsQuery } from '@/common/net/records/storeFigures'
import { today } from '@/common/utils/day'
import { exact, rounded, sum } from '@/common/utils/money'
import { monthBounds } from '@/common/utils/months'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { orders, type SampleOrder } from '../order/orders'
import { stores } from '../store/stores'
import { givenIn, revenueBy, type SomeFigures } from './companyFigures'

/** What the figures of the company's stores are made of: store by store, then order by order. */

const named = ({ keyWord }: Partial<StoreRowsQuery>) => stores.rows.filter(({ name }) => name?.includes(keyWord ?? ''))
const typeOf = ({ type, refundStatus }: { type?: string; refundStatus?: string }) =>
  refundStatus === 'finished' ? refundStatus : (type ?? '')

answer(getRevenuePage, query => {
  const rows = named(query).map(({ id: storeId, name: storeName, storeLogo }) => {
    const amount = revenueBy(typeOf(query), { ...(query as SomeFigures), storeId })
    // the operator's pages know the store by other names
    return { storeId, storeName, storeLogo, amount, objectId: storeId, objectName: storeName }
  })
  // what belongs to no store
  return paged(query.keyWord ? rows : [...rows, { storeId: 0, storeName: '', amount: 0 }], query)
})

const kinds: Record<string, string[]> = { booking: ['service', 'booking'] }
const isPaid = ({ orderStatus }: SampleOrder) => !['un_pay', 'paying', 'cancel'].includes(`${orderStatus}`)

/** So many orders that they come to what the figures say: the store's own, one after the other. */
function ordersFor(type: string, query: SomeFigures): BilledOrder[] {
  const sold = orders.rows.filter(
    order =>
      same(order.storeId, query.storeId) &&
      isPaid(order) &&
      exact(order.payPrice).toNumber() > 0 &&
      (type === 'finished' || (kinds[type] ?? [type]).includes(`${order.orderType}`)),
  )
  const billed: BilledOrder[] = []
  for (let left = revenueBy(type, query); left > 0; ) {
    const order = sold[billed.length % sold.length]!
    const paid = Math.min(left, exact(order.payPrice).toNumber())
    billed.push(billedAs(order, paid, billed.length))
    left = rounded(left - paid)
  }
  return billed.map(order => ({ ...order, storeName: stores.find(query.storeId)?.name }))
}

function billedAs(order: SampleOrder, paid: number, at: number): BilledOrder {
  const items = order.items.length ? order.items : [{ goodsName: '会员充值', goodsPrice: order.payPrice }]
  const share = rounded(paid / items.length)
  return {
    orderId: order.id,
    orderCode: `${order.orderCode}${at < 100 ? '' : at}`,
    businessType: order.orderType,
    itemList: items.map(({ goodsName, goodsImg, goodsNum, goodsPrice, typeName }, nth) => ({
      itemName: goodsName,
      itemImage: goodsImg,
      itemCount: goodsNum,
      itemType: order.orderType,
      remark: typeName,
      totalAmount: goodsPrice,
      practicalAmount: nth ? share : rounded(paid - share * (items.length - 1)),
    })),
    discountsAmount: order.presentPrice,
    customerName: order.customerNickname,
    customerPhone: order.customerMobilePhone,
  }
}

answer(getRevenuePageStore, query => {
  const type = typeOf(query)
  if (!stores.find(query.storeId)) return paged([], query)
  const all = type ? [type] : ['booking', 'card', 'goods', 'recharge']
  const found = all
    .flatMap(one => ordersFor(one, query))
    .filter(({ orderCode, customerName, customerPhone }) =>
      `${orderCode}${customerName}${customerPhone}`.includes(query.keyWord ?? ''),
    )
  return paged(found, query)
})

answer(getAverageStorePage, query => {
  const rows = named(query)
    .filter(({ id }) => !query.storeId || `${id}` === `${query.storeId}`)
    .map(({ id: objectId, name: objectName, storeLogo: objectAvatar }, at) => {
      const amount = revenueBy('', { ...(query as SomeFigures), storeId: objectId })
      const orderCount = Math.ceil(amount / (486.2 - at * 12))
      return {
        objectId,
        objectName,
        objectAvatar,
        orderCount,
        amount,
        averageAmount: rounded(amount / (orderCount || 1)),
      }
    })
  return paged(
    rows.sort((one, other) => other.averageAmount - one.averageAmount),
    query,
  )
})

const giftsOf = (query: SomeFigures) =>
  stores.rows
    .filter(({ id }) => !query.storeId || `${id}` === `${query.storeId}`)
    .map(({ id: storeId, name: storeName, storeLogo }) => {
      const { allSendAmount: giveAllAmount, ...given } = givenIn({ ...query, storeId })
      const parts = {
        giveCardAmount: given.sendTreatmentCardAmount,
        giveCouponAmount: given.sendCouponAmount,
        giveRechargeAmount: given.sendRechargeAmount,
      }
      return { storeId, storeName, storeLogo, giveAllAmount, ...parts }
    })

answer(getGivePage, query => paged(giftsOf(query as SomeFigures), query))
answer(getGiveStatistics, query => {
  const rows = giftsOf(query)
  return {
    totalAmount: sum(rows.map(({ giveAllAmount }) => giveAllAmount)),
    cardAmount: sum(rows.map(({ giveCardAmount }) => giveCardAmount)),
    couponAmount: sum(rows.map(({ giveCouponAmount }) => giveCouponAmount)),
    rechargeAmount: sum(rows.map(({ giveRechargeAmount }) => giveRechargeAmount)),
  }
})

const ofStore = {
  storeId: 34,
  beginDate: monthBounds(today()).beginDate.slice(0, 10),
  endDate: monthBounds(today()).endDate.slice(0, 10),
}

export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/revenueStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/revenueStatisticsOther': {
    as: 'companyAdmin',
    query: { storeName: '花间美肤西湖店', searchData: { type: '', ...ofStore } },
  },
  'pages/home/operatorAndStoreHomeStatistics/giveStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/guestList': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/guestListMember': {
    as: 'companyAdmin',
    query: { storeName: '花间美肤西湖店', searchData: { ...ofStore, order: 'averageAmount', sort: 'desc' } },
  },
}
