import type { Money } from '../../utils/money'
import type { Id } from './common'

/** From the month's first second to its last. */
export interface MonthBounds {
  beginDate: string
  endDate: string
}

/** What the services or project cards of one label have come to in a month. */
export interface AnalysisLabel {
  labelCode: string
  labelName: string
  orderAmount?: Money | null
  verifyAmount?: Money | null
  unconsumedAmount?: Money | null
  unconsumedNum?: number | null
}

export interface LabelItemQuery extends MonthBounds {
  /** "1" to "4": the figure that is made of them. */
  topDataItemViewType?: string
  serviceTagCode?: string
  cardTagCode?: string
  keyword: string
  verifyConsumeType?: Id
  serviceId?: Id
}

/** A sale, a consumption, or what a customer hasn't used yet. */
export interface LabelItem {
  createTime?: string
  customerAvatar?: string
  customerName?: string
  customerMobilePhone?: string
  orderCode?: string
  orderStatus?: string
  totalPrice?: Money
  payPrice?: Money
  presentPrice?: Money
  verifyCode?: string
  verifyConsumeType?: string
  /** Of a consumption; of a card, what one time is worth. */
  servicePrice?: Money
  serviceName?: string
  remainingNum?: number
  serviceAvgAmount?: Money
  serviceWaitConsumeAmount?: Money
  /** The same of a card. */
  unconsumedNum?: number
  unconsumedAmount?: Money
}

export interface SelfCheckQuery extends MonthBounds {
  serviceTagCode?: string
  keyword: string
  fiveSquareAttitudeList?: Id[]
  brandCodeList?: Id[]
  serviceTypeIdList?: Id[]
  typeList?: Id[]
  sortColumnList?: { sortColumn: string; sortType: 'asc' | 'desc' }[]
}

/** A service or a project card, and how it does in a month. */
export interface SelfCheckItem {
  id: Id
  /** A service's name; a card has a `name`. */
  goodsName?: string
  name?: string
  fiveSquareAttitude?: string | null
  saleAmount?: Money | null
  salesRatio?: Money | null
  consumedRatio?: Money | null
  consumedCardRatio?: Money | null
  /** How many times it was bought again, and by how many percent. */
  repeatPurchasesRatioList?: { fieldOne?: Money | null; fieldTwo?: Money | null }[] | null
  penetrationRatio?: Money | null
  customerBuyNum?: number | null
  grossMarginAmount?: Money | null
  grossMarginRatio?: Money | null
}

export interface GoodsBrand {
  code: string
  name: string
}
