import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'

/** Marketing that reached a member, and what came of it. */
export interface MarketingRecord {
  id: Id
  title?: string
  marketingMode?: string
  content?: string
  marketingStartTime?: string | null
  marketingEndTime?: string | null
  isParticipated?: Flag
  participatedTime?: string | null
  browserCount?: number | null
  /** What the member spent through it. */
  cost?: Money | null
  /** What it offered, and what it gave. */
  saleItemList?: MarketingRecordItem[] | null
  giveItemList?: MarketingRecordItem[] | null
}

export interface MarketingRecordItem {
  itemType: string
  itemName?: string
  itemCount?: number
}

export interface MarketingRecordQuery {
  memberId: Id
  keyWord: string
  current: number
  size: number
  marketingStartTime: string
  marketingEndTime: string
  participatedStartTime: string
  participatedEndTime: string
  /** A service item's, or that of goods. */
  goodsId?: Id
  couponId?: Id
  cardId?: Id
}

/** Something of the whole catalogue, to filter by. */
export interface CatalogueItem {
  id: Id
  name?: string
  isSelect?: boolean
}
