import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { CardType, GoodsSpecCategory, GoodsSpecChoice, GoodsSpecPrice, TreatmentCardService } from './item'

/** "score" and "check" are given as a number, the others as items of the catalogue. */
export type GiftKind = 'service' | 'card' | 'goods' | 'coupon' | 'score' | 'check'

export interface Coupon {
  /** 1 cash, 2 discount, 3 spend threshold. */
  useRule?: Id
  reductionPrice?: Money
  /** In tenths. */
  reductionRate?: Money
  spendingPrice?: Money
  /** From the day on which a member gets it. */
  validateDays?: Money
}

/** What a coupon can be used on, where that isn't everything. */
export type CouponScope = 'service' | 'goods' | 'card' | 'suit'

export interface CouponScopeItem {
  goodsId: Id
  goodsName?: string
  mainUrl?: string
  isSelect?: boolean
}

/** A coupon of the company's marketing, to be given to members. */
export interface PromoCoupon extends Coupon {
  id: Id
  name: string
  /** 1 not issued, 2 issued. The older page switches the same: 0 is off, 1 on. */
  status?: Flag
  publishNum?: Money
  /** Whether it has to be activated, and within how many days. */
  limitation?: Flag
  activateDay?: Money
  /** "all", or "not_all" for some items of a kind. */
  useScope?: string
  useTypeScope?: CouponScope
  couponGoodList?: CouponScopeItem[] | null
  createTime?: string
  /** 1: `validateDays` count, and no fixed period. */
  validateType?: Flag
  /** Days and times of a fixed period, for one that has no `validateDays`. */
  startDate?: string
  startHour?: string
  expireDate?: string
  expireHour?: string
  /** Codes from "0", Sunday, to "6", joined by commas; none is every day. */
  weekDays?: string
  /** What it can be used on; none is everything. */
  goodsName?: string[] | string | null
}

/** As its form sends it: what it can be used on comes in a list of its kind. */
export type CouponBody = Omit<PromoCoupon, 'id'> & { id?: Id } & Partial<
    Record<'serviceGoodsList' | 'goodsList' | 'projectCardList' | 'suitList', CouponScopeItem[]>
  >

export interface CouponsToSend {
  couponIds: Id[]
  memberIds: Id[]
  /** How many of each; none listed is one of each. */
  couponCountVos: { couponId: Id; count: number }[]
}

/** What the catalogue tells of a gift. */
export interface GiftItem extends Coupon {
  id: Id
  goodsName?: string
  name?: string
  mainUrl?: string
  url?: string
  imageUrl?: string
  terracePrice?: Money
  price?: Money
  salePrice?: Money
  typeName?: string
  cardType?: string
  categoryName?: string
  /** Of a project card, as the next three. */
  type?: CardType
  useCount?: number
  /** In days. */
  periodOfValidity?: number
  treatmentCardServices?: TreatmentCardService[]
  /** 常用 */
  mostUsedFlag?: Flag
  /** 拥有 */
  existFlag?: Flag
}

/** How the catalogue is asked for what can be given; each kind knows some of these. */
export interface GiftQuery {
  pageNum?: number
  pageSize: number
  isSale?: 1
  isDeleted?: 0
  isFilterNoStoreService?: 1
  /** Coupons: 2 is issued. */
  status?: 2
  excludeCardTypeList?: string[]
  goodsName?: string
  name?: string
  keywords?: string
  /** Project cards: these, or the company's of one kind or all. */
  cardIds?: Id[]
  source?: 1
  type?: string
  keyword?: string
}

export interface GiftEntry extends Omit<GiftItem, 'id'> {
  key: GiftKind
  /** The catalogue item's; a number's is its kind. */
  id?: Id
  /** The gift's own id on an order that is edited. */
  giveId?: Id
  buyNum?: number
  goodsId?: Id
  spec?: GoodsSpecChoice | ''
  categories?: GoodsSpecCategory[]
  /** Given as a number: `count` is what was typed, `placeholder` says of what. */
  isInput?: boolean
  count?: Money
  placeholder?: string
}

/** Where a gift came from. */
export type GiveRecordOrigin = 'send_coupon' | 'care' | 'recharge' | 'share'

/** What a member was given. */
export interface GiveRecord {
  itemImg?: string | null
  itemName?: string
  itemCount?: number
  giveType?: string
  source?: GiveRecordOrigin
  price?: Money | null
  /** 0 or an empty text: the system. */
  giverName?: Id | null
  createTime?: string
}

export interface GiveRecordQuery {
  memberId: Id
  keyWord: string
  startTime: string
  endTime: string
  source: GiveRecordOrigin[]
  giveType: string[]
  storeId: Id | null
}

/** A gift as orders and consumptions keep it. */
export interface Reward {
  id: Id
  itemType: GiftKind
  itemCount?: number
  item?: (GiftItem & { goodsSpecPrices?: GoodsSpecPrice[] | null }) | null
}

/** A gift as it is sent. */
export interface SendReward {
  itemType: GiftKind
  /** Only for a gift that the order had already. */
  id?: Id
  itemCount: Money
  originalItemId?: Id
  itemPrice?: Money
  goodsSpecPriceId?: Id
  itemSpec?: string
}
