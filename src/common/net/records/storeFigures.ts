import type { Money } from '../../utils/money'
import type { Id } from './common'

/** What the figures of a company's stores are made of: store by store, or order by order. */

export interface StoreRowsQuery {
  storeId: Id
  beginDate: string
  endDate: string
  current: number
  keyWord: string
}

export interface RevenueRowsQuery extends StoreRowsQuery {
  /** Empty for all kinds; left out for refunds. */
  type?: string
  refundStatus: 'un_apply' | 'finished'
}

/** What came in at one store. */
export interface StoreRevenue {
  storeId: Id
  storeName?: string | null
  storeLogo?: string
  amount?: Money
}

export interface BilledOrder {
  orderId: Id
  orderCode?: string
  businessType?: string
  itemList?: BilledItem[] | null
  discountsAmount?: Money
  customerName?: string
  customerPhone?: string
  storeName?: string | null
}

export interface BilledItem {
  itemName?: string
  itemImage?: string
  itemType?: string
  remark?: string
  /** How many times, of a service. */
  itemCount?: number
  totalAmount?: Money
  /** What came in for it. */
  practicalAmount?: Money
}

export interface AverageQuery extends StoreRowsQuery {
  order: 'averageAmount'
  sort: 'desc'
}

/** What a store's or a member's orders come to, one by one. */
export interface AverageSpend {
  objectId: Id
  objectName?: string | null
  objectAvatar?: string
  averageAmount?: Money
  orderCount?: number
  amount?: Money
}

/** What was given away. */
export interface GiftTotals {
  totalAmount?: Money
  cardAmount?: Money
  couponAmount?: Money
  rechargeAmount?: Money
}

export interface StoreGifts extends Omit<StoreRevenue, 'amount'> {
  giveAllAmount?: Money
  giveCardAmount?: Money
  giveCouponAmount?: Money
  giveRechargeAmount?: Money
}
