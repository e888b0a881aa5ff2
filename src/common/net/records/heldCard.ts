import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { MemberCardDetail } from './memberDetail'

/** A member's project card as the company's lists tell of it: with its counts, its holder and its order. */
export interface HeldCard extends MemberCardDetail {
  memberId?: Id
  customerNickname?: string
  customerMobilePhone?: string
  avatar?: string
  /** Of a card of type "common": all uses, those that are gone, and those that are left. */
  useTotalCount?: number
  useCount?: number
  residueCount?: number
  /** All uses of any other card; `availableTimes` are left. */
  originAvailableTimes?: number
  orderSaleCommissionVoList?: { saleName?: string }[] | null
  order?: { orderCode?: string; orderSource?: 'online' | 'offline' } | null
}

/** A member with the cards that she can use. */
export interface CardHolder {
  id: Id
  avatar?: string
  nickname?: string
  mobilePhone?: string
  treatmentCardList?: HeldCard[] | null
}

export interface CardHolderQuery {
  pageNum: number
  /** Activated cards. */
  status: '1'
  keyword?: string
  memberId?: Id
}

/** How often a service of a card can be used, was used, or can still be used. */
export interface CardServiceCount {
  goodName?: string
  itemCount?: number
  /** Uses that were given on top. */
  sendCount?: number
}

/** A member's card that was bought as one of the catalogue's. */
export interface CardOpeningRecord {
  cardNo: string
  /** "0" a single card, "1" a set. */
  cardType?: Flag
  cardName?: string
  customerName?: string
  phone?: string
  payPrice?: Money
  /** For how many days it is good. */
  residueDay?: number
  storeName?: string
}

export interface CardOpeningQuery {
  pageNum: number
  pageSize: number
  /** The catalogue's. */
  cardId: Id
  keyword: string
}
