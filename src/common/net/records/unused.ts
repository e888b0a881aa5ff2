import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { Coupon } from './gift'

/** What members have bought or been given, and not used yet. */

export interface UnusedQuery {
  storeId: Id
  customerKeyWord: string
}

export type UnusedKind = '' | 'service' | 'card' | 'give' | 'coupon'

export interface UnusedPageQuery extends UnusedQuery {
  itemType: UnusedKind
  giveItemType: 'give' | ''
  requestPage: { pageNum: number; pageSize: number }
}

export interface UnusedRecord extends Coupon {
  /** "service", "card", "goods" or "meituan"; a coupon may have none. */
  itemType?: string
  orderId?: Id | null
  orderCode?: string | null
  itemName?: string
  itemUrl?: string
  customerName?: string
  customerPhone?: string
  storeName?: string
  payTime?: string
  /** When it was given. */
  createTime?: string

  /** What is left of a service, one that was bought or given, and of everything else. */
  avgAmount?: Money
  costAmount?: Money
  cardNotConsumeAmount?: Money

  couponName?: string
  expireTime?: string
  /** When the member got it. */
  getTime?: string
  /** "all" for every service. */
  useScope?: Flag
  couponGoodsList?: { id?: Id; goodsName: string }[] | null
}
