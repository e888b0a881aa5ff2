import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { ConsumptionTechnician } from './staff'
import type { SummaryPeriod } from './summary'

/** What is sold, as it lies in the store's lists and on an order's form. */

export type CardType = 'common' | 'time' | 'degree' | 'course'

/** What a sale brings its sellers. */
export interface SaleCommission {
  /** "0": `saleFee` for each unit, "1": `saleRate` percent of the price. */
  commissionMode?: string
  saleFee?: Money
  saleRate?: Money
}

/** A service item as a store lists it. */
export interface StoreGoods {
  /** The listing's. */
  id: Id
  /** The service item's. */
  goodsId: Id
  goodsName: string
  mainUrl?: string
  /** In minutes. */
  uomTime?: number
  typeName?: string
  price?: Money
  /** What it is sold for on the platform: goes before `price`. */
  terracePrice?: Money
}

/** When an item came into the catalogue, and through whom: only they change it. */
export interface Origin {
  companyCode?: string
  createTime?: string
}

export interface Goods extends Origin {
  id: Id
  name: string
  imageUrl?: string
  isSale?: Flag
  categoryId?: Id
  categoryName?: string
  originalPrice?: Money | null
  shippingCost?: Money
  description?: string
  creator?: string
  goodsImages?: { originalImageUrl: string; type?: string }[]
  goodsVideo?: { videoUrl: string; firstImgUrl?: string } | null
  /** `appDetail` is marked up. */
  goodsDetail?: { appDetail?: string | null; webDetail?: string | null } | null
  /** One for each way in which the specs combine. */
  goodsSpecPrices?: GoodsSpecPrice[]
}

/** Goods on an order's form, with how many of each spec. */
export interface GoodsChoice {
  id: Id
  name: string
  /** Of all specs. */
  number: number
  price: Money
  goodsList: { goodsId: Id; goodsSpecId: Id; goodsNum: number; name: string; price: Money }[]
}

export interface GoodsSpecPrice extends SaleCommission {
  id: Id
  /** JSON text of a map from spec names to the chosen values. */
  goodsSpec: string
  goodsPrice: Money
  goodsImage?: string
}

export interface GoodsSpecChoice {
  /** The values, in the order of the spec text. */
  name: string[]
  data: GoodsSpecPrice
}

/** One spec of some goods, with its values. */
export interface GoodsSpecCategory {
  id: Id
  name: string
  goodsId?: Id
  specCode?: string
  goodsSpecItems: { name: string; checked?: boolean }[]
}

export interface SuitRuleItem {
  id: Id
  itemId: Id
  ruleId: Id
  goodsName: string
  itemCount?: number
  checked?: boolean
  goodsPrice?: Money
  goodsImg?: string
  typeName?: string
}

export interface SuitRule {
  id: Id
  name: string
  suitId: Id
  /** How many services the rule offers, and how many of them are to be chosen. */
  maxVal: number
  selectVal: number
  suitRuleItemList: SuitRuleItem[]
}

export interface TreatmentCardService extends SaleCommission {
  id: Id
  goodName: string
  goodsId: Id
  itemCount?: number
  /** Uses given on top. */
  sendCount?: number
  salePrice?: Money
  goodsPrice?: Money
  isSelect?: boolean
  goodsImg?: string
  isMiniAppShow?: Flag
  newCustomerPrice?: Money
  /** What one use is worth where the card says so itself. */
  consumedAmount?: Money | null
}

export interface TreatmentCard extends SaleCommission, Origin {
  id: Id
  url?: string
  name: string
  type: CardType
  salePrice?: Money
  /** All uses of a card of type "degree". */
  useCount?: number
  /** In days. */
  periodOfValidity?: number
  treatmentCardServices?: TreatmentCardService[]
  mostUsedFlag?: Flag
  existFlag?: Flag
  isSale?: Flag
  isMiniAppShow?: Flag
  originalPrice?: Money | null
  isNewCustomer?: Flag
  newCustomerPrice?: Money
  newCustomerBuyCount?: Money
  /** How many may be given out. */
  sendCount?: number
  saleNum?: number
  /** Valid 0 for days after the purchase, 1 for ever, 2 until a date, 3 for days after the first use. */
  periodType?: Id
  periodOfValidityDate?: string
  /** `useFrequency` times 0 a week, 1 a month, 2 a quarter; none is as often as one likes. */
  useType?: Id | null
  useFrequency?: Money | null
  /** What a use is worth: 1 a share by the services' prices, 2 their `consumedAmount`. */
  consumptionComputeType?: Id
  /** Addresses of pictures and videos, joined by commas. */
  detailImg?: string
  /** Marked up. */
  text?: string
  otherDetail?: { nursingPrinciples?: string; suitable?: string; homeCareSuggestions?: string } | null
  /** Pictures of cases: as the editor holds them, and as the card shows them. */
  treatmentCardMediaRecordImg?: string[]
  mediaRecordList?: { url: string }[]
  /** "cooperation", "retention", "upgrade" or "other". */
  tagCode?: string
  brandName?: string
  cardLinkCategoryVo?: { typeName?: string } | null
}

/** As the company's catalogue shows it, with the server's own texts for its kind and state. */
export interface CompanyCard extends TreatmentCard {
  /** "0" a single card, "1" a set. */
  cardCombo?: Id
  cardType?: string
  statusName?: string
  treatmentCardStoreList?: { storeName?: string | null }[] | null
}

export interface CompanyCardQuery {
  pageNum: number
  keyword: string
  isSale: 1
  type?: string
}

/** How a member came by a project card. */
export type TreatmentCardSource = 'order' | 'share' | 'system' | 'convert'

/** A project card that a member holds. */
export interface TreatmentCardDetail {
  id?: Id
  cardNo: string
  name: string
  url?: string
  /** "0" a single card, "1" a set. */
  cardCombo?: number | string
  type?: CardType
  /** "0" made, "1" activated, "2" voided, "3" expired, "4" used up. */
  status?: string
  source?: TreatmentCardSource
  salePrice?: Money
  /** What of its value is left, and what has been consumed. */
  remainingBalance?: Money
  verifyPrice?: Money
  effectiveTime?: string
  /** The uses left of a card of type "degree" or "course". */
  availableTimes?: number
  /** On a voided card the reason. */
  remark?: string
  /** With the uses left of each, and in a set the card that each belongs to. */
  serviceGoods?: (Pick<TreatmentCardService, 'goodsId' | 'goodName' | 'itemCount' | 'sendCount'> & {
    cardNo?: string
  })[]
}

/** A member's card that a summary counts. */
export interface CountedCard {
  id?: Id
  name?: string
  customerNickname?: string
  customerMobilePhone?: string
  /** The uses left. */
  residueCount?: number
  salePrice?: Money
}

export interface CountedCardsQuery {
  pageNum: number
  dateType: SummaryPeriod
  /** 0 those that were sold, 1 those that were consumed. */
  type: number
}

export interface TreatmentCardUseRecord {
  id: Id
  cardNo: string
  goodsUrl?: string
  goodName?: string
  /** What this use consumed of the card's value. */
  verifyPrice?: Money
  storeName?: string
  createTime?: string
  /** Only a use that was verified has one. */
  verifyStatus?: string
}

/** An item of an offline order: the row that was chosen in a list, or the item of an order that is edited. */
export interface BillingLineItem extends SaleCommission {
  id?: Id
  goodsId?: Id
  checked?: boolean
  /** Sold once, but nowhere in the catalogue any more. */
  isGone?: boolean
  buyNum?: number
  /** Given on top, on a private project card. */
  presentNum?: number
  /** The price before it was changed for this order; only a changed line has it. */
  oldPrice?: Money
  goodsName?: string
  name?: string
  mainUrl?: string
  url?: string
  imageUrl?: string
  goodsImg?: string
  /** 常用 */
  mostUsedFlag?: Flag
  /** 拥有 */
  existFlag?: Flag
  terracePrice?: Money
  price?: Money
  salePrice?: Money
  goodsPrice?: Money
  /** A suit's `saleFee`. */
  saleCommissionPrice?: Money
  /** What the technician gets for one service. */
  serviceFee?: Money
  type?: CardType
  useCount?: number
  periodOfValidity?: number
  treatmentCardServices?: TreatmentCardService[]
  suitRuleList?: SuitRule[]
  /** Empty until one is chosen. */
  spec?: GoodsSpecChoice | ''
  categories?: GoodsSpecCategory[]
}

/** A service that a walk-in customer consumes with the order. */
export interface ConsumptionLine extends BillingLineItem {
  /** The hand fee is split evenly. */
  charge: boolean
  techListData: ConsumptionTechnician[]
}
