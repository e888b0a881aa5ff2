import type { Money } from '../../utils/money'
import type { Id } from './common'

/** A customer with what she has, spends and where she belongs. */
export interface CustomerAgg {
  id: Id
  avatar?: string
  nickname?: string
  name?: string
  mobilePhone?: string
  memberGradeName?: string
  /** JSON text of a list of names. */
  labels?: string | null
  treatmentCardWaitConsumeNum?: number
  serviceProjectWaitConsumeNum?: number
  waitConsumeAmount?: Money
  rechargeAvailableBalanceAmount?: Money
  currentMonthVerifyAmount?: Money
  cumulativeVerifyAmount?: Money
  cumulativeOrderAmount?: Money
  originName?: string
  createTime?: string
  lastInStoreTime?: string
  bundledStoreName?: string
  belongingTechnicianName?: string
  remark?: string | null
}

/** The lowest and the highest, as typed. */
export interface AmountRange {
  fieldOne: string
  fieldTwo: string
}

/** "YYYY-MM-DD 00:00:00" to "YYYY-MM-DD 23:59:59". */
export interface TimeRange {
  beginDate: string
  endDate: string
}

export type CustomerTimes =
  | 'lastConsumeTime'
  | 'lastNotConsumeTime'
  | 'lastNotInStoreTime'
  | 'retainLockRecordOneTime'
  | 'retainLockRecordTwoTime'
  | 'registrationTime'
  | 'birthdayTime'

/** What isn't asked for is left out. */
export interface CustomerAggQuery extends Partial<Record<CustomerTimes, TimeRange>> {
  keyword: string
  customerGradeIdList?: Id[]
  originList?: string[]
  /** 1 lost, 2 dormant, 3 active now, 4 current, 5 new and kept, 6 won over. */
  activeViewType?: Id
  bundledTechUserIdList?: Id[]
  buyTreatmentCardIdList?: Id[]
  buyServiceIdList?: Id[]
  buyGoodsIdList?: Id[]
  averageCustomerPrice?: AmountRange
  cumulativeConsumePrice?: AmountRange
}

/** Sent with the misspelt name. */
export interface TechnicianOfMany {
  cusotmerIdList: Id[]
  technicianId: Id
}

export interface LabelsOfMany {
  memberIdList: Id[]
  memberTagList: { tagId: Id; tagName: string }[]
}

export interface NewCustomerGroup {
  addMethod: '0'
  customerIds: Id[]
  name: string
  remark: string
}

/** A member's figures: amounts in yuan, and how often. */
export interface MemberAnalysis {
  avatar?: string
  nickname?: string
  mobilePhone?: string
  /** Points. */
  remainScore?: number
  balance?: Money
  averageAmount?: Money
  consumeAmount?: Money
  rechargeAmount?: Money
  cardAmount?: Money
  consumeCardAmount?: Money
  serviceAmount?: Money
  goodsAmount?: Money
  rechargeCount?: number
  serviceCount?: number
  goodsCount?: number
  cardCount?: number
  consumeCardCount?: number
  sendCouponCount?: number
  reviewCount?: number
  communicateCount?: number
}

export type MemberAnalysisBound =
  `${'min' | 'max'}${'Consume' | 'Goods' | 'Recharge'}Amount` | `${'min' | 'max'}${'Card' | 'Review'}Count`

/** Bounds that aren't set go as empty texts. */
export interface MemberAnalysisQuery extends Record<MemberAnalysisBound, number | string> {
  current: number
  size: number
  keyWord?: string
}

/** The basic data and the archive of a member in one record. */
export interface CustomerProfile {
  id: Id
  /** What she is called in lists, and her real name. */
  nickname?: string
  name?: string
  mobilePhone?: string
  birthday?: string
  /** 0 female, 1 male. */
  gender?: Id | null
  /** A `dictCode` of "member_origin". */
  origin?: Id | null
  remark?: string | null
  nature?: string | null
  job?: string | null
  followType?: string | null
  /** Places in the tables of `profileTexts`. */
  consumptionCapacity?: Id | null
  consumptionHabits?: Id | null
  familyStatus?: Id | null
  beautyParts?: string | null
}

/** What isn't chosen goes as -1 or an empty text. */
export interface CustomerProfileCmd {
  customer: {
    id: Id
    birthday: string
    gender: '0' | '1' | null
    mobilePhone: string
    name: string
    remark: string
  }
  memberDetail: {
    nature: string
    job: string
    consumptionCapacity: number
    consumptionHabits: number
    familyStatus: number
    beautyParts: string
    followType: string
  }
}

/** A member as the lists by type show her. */
export interface TypedMember {
  id: Id
  avatar?: string
  typeName?: string
  nickname?: string
  gradeName?: string
  tagName?: string[] | null
  origin?: string
}

export interface MemberType {
  id: Id
  categoryName?: string
}

/** How filters and forms ask for what they offer of the catalogue; each kind has other names for the same. */
export interface CatalogueChoice {
  pageNum?: number
  pageNo?: number
  current?: number
  /** The server's own, if not said. */
  pageSize?: number
  keyword?: string
  keywords?: string
  keyWord?: string
  isSale?: 1
  filterPartnerProxy?: true
}
