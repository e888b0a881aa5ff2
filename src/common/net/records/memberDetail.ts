import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { PromoCoupon } from './gift'
import type { TreatmentCardDetail } from './item'
import type { Member } from './member'

/** A member with all that the editor asks about her. */
export interface MemberRecord extends Member {
  email?: string
  /** 1: the account is enabled. */
  status?: Flag
  hobbiesList?: MemberHobby[] | null
  /** 0 is none. */
  familyStatus?: Id | null
  maritalStatus?: Id | null
  fertilityStatus?: Id | null
  remark?: string | null
  /** A six-digit code. */
  district?: Id | null
  provinceName?: string | null
  cityName?: string | null
  districtName?: string | null
  address?: string | null
  creatorName?: string
  modifierName?: string
  modifyTime?: string
}

/** One without an id was typed by hand. */
export interface MemberHobby {
  id?: Id | null
  hobbiesName: string
}

export interface MemberSettingCmd {
  id: Id
  nickname: string
  name: string
  mobilePhone: string
  email: string
  gender: Id | null
  birthday: string
  origin: Id | null
  memberGradeId?: Id | null
  belongingTechnician?: Id | null
  hobbiesList: { hobbiesId: Id | null; hobbiesName: string }[]
  familyStatus: Id
  maritalStatus: Id
  fertilityStatus: Id
  remark: string
  address: string
  province: string | null
  city: string | null
  district: string | null
  provinceName: string | null
  cityName: string | null
  districtName: string | null
}

export interface MemberTagCount {
  tagName: string
  tagCount?: number
}

export type MemberFileKind = 'image' | 'excel' | 'pdf' | 'video'

/** A file in a member's archive. */
export interface MemberFile {
  id: Id
  name?: string
  resourceLink: string
  /** As a text, such as "2KB". */
  size?: string
  type?: MemberFileKind
}

export interface MemberFileCmd extends Omit<MemberFile, 'id'> {
  userId: Id
}

export interface ConsumeRecordQuery {
  memberId: Id
  keyWord: string
  startDate?: string
  endDate?: string
  orderSourceList: string[]
  payModelList: string[]
  orderTypeList: string[]
  /** None for all stores. */
  storeId?: Id
}

export interface ConsumeTotals {
  totalPrice?: Money
  presentPrice?: Money
  payPrice?: Money
}

/** A hint of the server's about a member, such as that she might come again. */
export interface TargetMessage {
  id: Id
  content?: string
  createTime?: string
  targetMessageHandleRecordList?: TargetMessageHandling[] | null
}

export interface TargetMessageHandling {
  targetMessageId: Id
  companyId: Id
  handlerId: Id
  handlerName: string
  /** What was done, in words. */
  handlerWay: string
  createTime?: string
}

/** A coupon that a member holds. */
export interface CouponItem extends Omit<PromoCoupon, 'goodsName'> {
  /** 2 and 3 have a stamp each. */
  status?: Flag
  /** "goods": only those of `goodsName`, "all": everything. */
  useScope?: string
  goodsName?: string
}

/** A card that a member holds, with where and for what it is good. */
export interface MemberCardDetail extends TreatmentCardDetail {
  cardType?: string
  statusName?: string
  createTime?: string
  /** In days. */
  periodOfValidity?: number
  storeVoList?: { storeName?: string }[] | null
}

export interface CardUseRecord {
  createTime?: string
  storeName?: string
  goodsName?: string
  /** 1: it was taken back. */
  recordType?: Flag
}

/** Uses of a service that a member has left. */
export interface MemberServiceItem {
  serviceImage?: string
  serviceName?: string
  residueCount?: number
}

export interface MemberCardQuery {
  memberId: Id
  pageNum: number
  pageSize?: number
  keyword?: string
  /** Activated ones. */
  status?: '1'
  /** Those that can pay for this service. */
  goodsId?: Id
}
