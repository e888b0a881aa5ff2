import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { OrderItem, OrderStates } from './order'

/** What an operator's figures are made of, the highest first. */

/** The month, year or day that holds `beginDate`; a week has both of its ends and no type. */
export interface OperatorFiguresQuery {
  dateType?: string
  beginDate: string
  endDate?: string
  storeId?: Id
  keyWords?: string
}

/** Each list has page and search word under names of its own. */
export interface RankingQuery extends OperatorFiguresQuery {
  pageNum?: number
  current?: number
  size: number
  keyword?: string
  type?: string
  itemType?: string
  refundStatus?: string
  orderSource?: string
  payModeCode?: string
}

/** Whose an amount is: a store, or a member. Each list names the fields in its own way. */
export interface RankedOwner {
  storeId?: Id
  objectId?: Id
  storeName?: string | null
  objectName?: string
  storeImg?: string
  storeLogo?: string
  objectAvatar?: string
  averageAmount?: Money
  amount?: Money
  orderSourceAmount?: Money
  totalPrice?: Money
  /** Of a member. */
  orderCount?: number
}

/** What is asked by a search word, in each list's own way. */
export interface StoreBillsQuery extends RankingQuery {
  keyWord?: string
  padKeyWord?: string
  payMode?: string
  /** 1: the orders that an average is drawn from. */
  otherScenes?: 1
}

/** A store's order, or what it charged off. Some lists have the items, others one item in the row itself. */
export interface StoreBill extends OrderStates {
  orderId: Id
  orderCode: string
  /** A status text of the server's own. */
  multiStatus?: string
  orderType?: string
  businessType?: string
  orderItemList?: Pick<OrderItem, 'goodsImg' | 'goodsName' | 'goodsNum' | 'goodsSpec' | 'goodsPrice'>[] | null
  /** Addresses, joined by commas. */
  itemImages?: string | null
  itemName?: string | null
  goodsCount?: number
  totalPrice?: Money | null
  discountsPrice?: Money
  presentPrice?: Money | null
  payPrice?: Money | null
  sendPrice?: Money
}
