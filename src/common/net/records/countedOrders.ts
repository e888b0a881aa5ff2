import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { StoreRowsQuery } from './storeFigures'
import type { TargetQuery, TargetStatistics } from './technicianFigures'

/** What the figures of a company's stores are made of. */

export interface CountedOrdersQuery {
  current: number
  size: number
  /** A store's own; left out for all stores. */
  storeId?: Id
}

/** An order among those that came by one source. */
export interface SourceOrder {
  orderCode?: string | null
  customerName?: string | null
  orderItemList?: { goodsImg?: string; goodsName?: string }[] | null
  /** Who sold it. */
  techList?: { techName?: string }[] | null
  totalPrice?: Money | null
  /** What was taken off. */
  presentPrice?: Money | null
  payPrice?: Money | null
}

/** Something that was paid in one way. */
export interface PaidItem {
  orderCode?: string | null
  /** Addresses, joined by commas. */
  itemImages?: string | null
  itemName?: string | null
  customerName?: string | null
  payMode?: string
  /** What it took from the member's wallet. */
  consumePrice?: Money | null
  payPrice?: Money | null
}

/** Who sold, or bought, an item, and what came of it. Which fields it has depends on the kind of item. */
export interface ItemSales extends Partial<Record<ItemAmount, Money | null>> {
  objectId?: Id
  /** The store, of services and cards. */
  companyId?: Id
  objectName?: string | null
  storeName?: string | null
  customerName?: string | null
  memberName?: string | null
  objectAvatar?: string | null
  storeLogo?: string | null
  customerUrl?: string | null
  memberAvatar?: string | null
  /** How many orders; services have them as `orderAmount`. */
  orderCount?: number | null
  orderAmount?: number | null
  listGiveCount?: number | null
  listRemainderCount?: number | null
  listConsumeCount?: number | null
}

export type ItemAmount =
  | 'amount'
  | 'listPayPrice'
  | 'listSaleFree'
  | 'listServiceFree'
  | 'listAmount'
  | 'listGivePrice'
  | 'listRemainderPrice'
  | 'listConsumePrice'

export interface GoodsSalesQuery {
  goodsId: Id
  /** "revenue" or "saleFee" */
  type: string
  beginDate: string
  endDate: string
  current: number
  keyWord: string
}

export interface ServiceSalesQuery {
  serviceId: Id
  priceType: string
  beginDate: string
  endDate: string
  pageNum: number
}

export interface CardSalesQuery {
  cardId: Id
  listType: string
  pageNum: number
}

/** Only what the members of one store have bought. */
export interface OfOneStore {
  storeId: Id
}

export interface TargetRowsQuery extends StoreRowsQuery, Pick<TargetQuery, 'dateType'> {}

/** How far a store has come, or one of its technicians. */
export interface StoreTarget extends TargetStatistics {
  storeId: Id
  storeName?: string | null
  storeLogo?: string | null
  techId?: Id
  techName?: string | null
  techAvatar?: string | null
}
