import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { ItemSales } from './countedOrders'
import type { StoreRowsQuery } from './storeFigures'

/** Items of the catalogue, by what they have brought. */

/** What was paid in one way, in how many orders. */
export interface PaidOrders {
  payModeName?: string | null
  totalPrice?: Money | null
  totalCount?: number | null
}

export interface RankedGoodsQuery extends StoreRowsQuery {
  type: 'revenue' | 'saleFee'
}

export interface RankedGoods extends ItemSales {
  objectId: Id
}

export interface RankedServicesQuery extends Pick<StoreRowsQuery, 'storeId' | 'beginDate' | 'endDate'> {
  listType: 'listPayPrice' | 'listSaleFree' | 'listServicePrice'
  dateType: string
  pageNum: number
  serviceName: string
}

export interface RankedService extends ItemSales {
  itemId: Id
  itemName?: string | null
  serviceUrl?: string | null
}

export interface RankedCardsQuery {
  listType: 'listAmount' | 'listGivePrice' | 'listRemainderPrice' | 'listConsumePrice'
  storeId: Id
  pageNum: number
  cardName: string
}

export interface RankedCard extends ItemSales {
  cardId: Id
  cardNo?: string | null
  cardName?: string | null
  cardUrl?: string | null
}

/** What project cards have brought since the beginning. */
export interface CardFigures {
  totalPrice?: Money
  givePrice?: Money
  remainderPrice?: Money
  consumePrice?: Money
  /** How many uses are left. */
  remainderCount?: number
  consumptionCardCount?: number
}
