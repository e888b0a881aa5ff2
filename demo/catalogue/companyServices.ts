/*
 * Serves a store's view of the service items from the same `services` rows as the catalogue, so a
 * change on either side shows on both. Requests here name an item by its listing id, such as 8001,
 * and `one.goodsId` leads over to what `catalogueServices.ts` keeps. Lists are filtered and sorted
 * as rows first, and `entry` then turns them into the store's form. Sharing is answered here as
 * well, with a code picture and prices.
 */
import {
  deletelServiceGoods,
  editServiceGoods,
  getAppQrCode,
  getStoreGoods,
  getStoreGoodsDetails,
} from '@/common/net/generalApi'
import type { ShareData, StoreServiceGoods, StoreServiceQuery } from '@/common/net/records/catalogue'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import code from '../pictures/code.svg?inline'
import { isOfType, serviceDetail } from './catalogueServices'
import { goods } from './goods'
import { current, finder, found, onSale, services } from './items'

/** A store's entries of the service items: what the company changes, its stores have, and the other way round. */

type Service = (typeof services.rows)[number]

/**
 * Sale state 0 becomes status '0' and anything else '2'. The types are dropped here, so a filter
 * by type has to see the row before this step. A `saleCount` of 320 gives 45 comments.
 */
const entry = ({ isSale, typeIds, isDeleted, ...row }: Service): StoreServiceGoods => ({
  ...row,
  status: same(isSale, 0) ? '0' : '2',
  commentNumber: Math.floor(Number(row.saleCount) / 7),
  allOrderNumber: row.saleCount,
})

/** Odd ones are rising orders. There are about as many comments as orders. */
function sorted(rows: Service[], sort: number) {
  // Below 5 the number sorts by sales, from 5 on by price: 2 puts the most sold first, 5 the
  // cheapest. The rows are reordered in place, so the caller has to hand over an array of its own,
  // as `found` returns.
  const measure = (row: Service) => Number(sort < 5 ? row.saleCount : row.price)
  return rows.sort((a, b) => (sort % 2 ? 1 : -1) * (measure(a) - measure(b)))
}

/** Whoever names the order's source sells, and gets what is sold. */
answer(getStoreGoods, query => {
  const { sort, status, goodsType } = query as unknown as Partial<StoreServiceQuery>
  if ('orderSource' in query) return paged(found(onSale(services.rows), query), query)
  // The asked status is compared with the one `entry` would give, so '2' finds the rows on sale.
  const rows = found(current(services.rows), query).filter(
    row => (status === undefined || same(entry(row).status, status)) && (!goodsType || isOfType(row, goodsType)),
  )
  // A missing or zero `sort` is falsy after `Number` and keeps the newest first.
  return paged((Number(sort) ? sorted(rows, Number(sort)) : rows).map(entry), query)
})

const find = finder(services, '服务项目')
answer(getStoreGoodsDetails, id => {
  const one = find(id)
  const { steps, previews } = serviceDetail(one.goodsId)
  return { ...entry(one), steps, previews }
})
answer(editServiceGoods, ({ id, price, status }) => {
  const one = find(id)
  // Each field changes only when it was sent, so a price of 0 is taken as a price.
  if (price !== undefined) one.price = Number(price)
  if (status !== undefined) one.isSale = same(status, 0) ? 0 : 1
})
answer(deletelServiceGoods, id => {
  find(id).isDeleted = 1
})

/**
 * Keyed by share type. A type without an entry adds nothing, and the reply then holds the picture
 * alone.
 */
const pricesOf: Record<string, (id: unknown) => ShareData> = {
  0(id) {
    // Takes the goods id and reads the rows directly, so an item deleted since is still found.
    const item = services.rows.find(({ goodsId }) => same(goodsId, id))
    return { serviceGoods: item && { price: item.price, originalPrice: item.originalPrice } }
  },
  2(id) {
    const prices = (goods.find(id)?.prices ?? []).map(Number)
    // Goods 702 cost from 128 to 238, which gives 128 as the lowest and 258 as the original
    // highest.
    return { goodsVo: { lowestPrice: Math.min(...prices), originalHighestPrice: Math.max(...prices) + 20 } }
  },
}
answer(getAppQrCode, ({ shareType, shareId }) => ({ image: code, ...pricesOf[shareType]?.(shareId) }))

const company = { as: 'companyAdmin' } as const
export const visits: Visits = {
  'pages/storeManage/serviceList': { ...company, query: { storeId: 34 } },
  'pages/storeGoods/storeGoods': company,
  'pages/storeGoods/companyGoodsDetail': { ...company, query: { id: 7001 } },
  'pages/storeGoods/storeGoodsDetail': { query: { id: 8001 } },
  'pages/goods/goods': { ...company, query: { manageType: 'store', storeId: 34 } },
  'pages/goods/goodsDetails/goodsDetails': { ...company, query: { goods: { id: 8001 }, manageType: 'store' } },
}
