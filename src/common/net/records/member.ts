import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { CardType, TreatmentCardService } from './item'
import type { SummaryPeriod } from './summary'

export interface Member {
  id: Id
  name?: string
  nickname: string
  avatar?: string
  /** "0" female, "1" male. */
  gender?: string
  mobilePhone?: string
  birthday?: string
  /** A `dictCode` of "member_origin". */
  origin?: string
  originName?: string
  createTime?: string
  /** The last activity. */
  payTime?: string
  gradeName?: string
  typeName?: string
  belongingTechnician?: Id
  technicianName?: string
  technicianAvatar?: string
  tagName?: string[]
  /** "0" not converted, "1" converted, "2" needs no conversion. */
  convertorFlag?: string
  /** 0 or 1: which of two marks the row has. */
  flag?: Flag
  customerGradeRecord?: { customerId: Id }
}

/** What a member has in the wallet. */
export interface MemberConsumeStatistics {
  /** With the gift part. */
  balance?: Money
  presentAmount?: Money
  /** Points. */
  score?: number
}

/** What is left and what was used of a member's cards and services. */
export interface UserProperty {
  cardResidueAmount?: Money
  residueItemCount?: number
  cardCount?: number
  consumeTotalAmount?: Money
  consumeTotalCount?: number
  residueSendCount?: number
  sendTotalAmount?: Money
}

/** Points that came or went. */
export interface CustomerScoreRecord {
  id?: Id
  remark?: string
  scoreValue?: number
  /** What the points paid for. */
  deductionAmount?: Money
  /** What they came from: an item's or a campaign's kind. */
  type?: string
  incomeType?: number
  createTime?: string
}

/** Who belongs to a member's circle. */
export interface ArchivalRelation {
  id: Id
  targetUserId?: Id
  targetUserName?: string
  targetUserAvatar?: string
  targetUserPhone?: string
  /** The kind's id. */
  type?: Id
  /** The kind's name. */
  typeName?: string
}

/** What staff noted down about a contact with a member. */
export interface CommunicateRecord {
  createTime: string
  creatorName?: string
  /** Mentions stand in it as "@{kind=id}". */
  content?: string
  memberCommunicateRecordItemList?: Mention[]
}

export interface Mention {
  itemType: string
  itemId: Id
  /** None once the item is gone. */
  itemName?: string | null
}

/** Something that members do, such as looking at an item. */
export interface MemberActionWeight {
  code: string
  name: string
}

/** How often a member has done it with an item. */
export interface UserBehaviorItem {
  itemName: string
  number: number
  type: 'server' | 'card' | 'goods'
}

export interface ReturnVisit {
  endDate?: string
  returnVisitorName?: string
  status?: string
  title?: string
  remark?: string
}

/** What somebody says of a member, a colleague, a store or an item. */
export interface AppriseRecord {
  id?: Id
  /** Of staff; members come with the other. */
  head?: string
  evaluatorAvatar?: string
  evaluatorName?: string
  /** 0 a member, else one of the staff. */
  evaluatorType?: Flag
  /** What it is about: "member", "staff", "store" or "goods", and its name. */
  appriseItemCode?: string
  appriseName?: string
  createTime?: string
  content?: string
  /** Under either name. */
  objServiceTagList?: { tagName: string }[]
  appriseTagRecordList?: { tagName: string }[] | null
  score?: number
  /** What was evaluated, as `tech_apprise`. */
  serviceCode?: string
  /** "0" a picture, "1" a film. */
  appriseResList?: { url: string; mediaType: Id }[] | null
}

/** A tag that may be said of members, under `appriseCode`. */
export interface AppriseTagLink {
  id: Id
  tagId: Id
  tagName: string
  appriseCode: string
}

/** What the staff say of a member whom they have served. */
export interface AppriseCmd {
  /** The order. */
  appriseSrcId: Id
  appriseSrcType: '0'
  managements: {
    evaluator: Id
    evaluatorType: '1'
    appriseId?: Id
    appriseItemCode: 'member'
    serviceCode: string
    score: number
    content: string
    objServiceTagList: { serviceCode: string; tagId: Id }[]
  }[]
}

/** The uses of a service that a member has left. */
export interface UserResidueCard {
  serviceName: string
  serviceImage?: string
  /** Bought by themselves, on project cards, and given with those. */
  residueCount?: number
  cardResidueCount?: number
  cardSendResidueCount?: number
}

export interface CustomerGrade {
  id: Id
  name: string
}

/** What the member lists ask by. Search texts go under two names. */
export interface MemberListQuery {
  pageNo: number
  pageSize: number
  keyword: string
  keyWords?: string
  /** Empty for all stores. */
  storeId: Id
  /** 1 new, 2 active, 3 dormant. */
  customerStatusType?: 1 | 2 | 3
  statisticsType?: 'newCustomer' | 'active' | 'sleep' | 'birthday' | 'group'
  /** Within which time: a `dictCode` of the dictionary that belongs to `statisticsType`. */
  dateKey?: string
  gradeId?: Id
  groupId?: Id
  /** When the member was registered. */
  beginDate?: string
  endDate?: string
}

/** The members whom a summary counts, and as what. */
export interface CountedMembersQuery extends Partial<Omit<MemberListQuery, 'statisticsType'>> {
  dateType: SummaryPeriod
  statisticsType?: 'new' | 'active' | 'visitor' | 'service' | 'reception'
}

export interface MemberCounts {
  totalMember?: number
  newMember?: number
  activeMember?: number
  sleepMember?: number
}

/** A group that customers were put into. */
export interface IndexGroup {
  id: Id
  name: string
  remark?: string | null
  customerCount?: number
}

/** By the fields of `archiveFields`. */
export type CustomerArchivalInformation = Record<string, ArchiveEntry[] | Id | null | undefined>

export interface ArchiveEntry {
  itemType: string
  linkId: Id
  value?: string
}

/** By the fields of `bodySections`: what was typed, and the ids of what was chosen, or its names where it is only shown. */
export type CustomerBody = Record<string, Id | null | undefined>

/** Something to choose for a member's archive or body data. Each list has another name for its name. */
export interface ProfileOption {
  id: Id
  typeCode?: string
  name?: string | null
  dictName?: string | null
  typeName?: string | null
}

/** An empty id adds a member. */
export interface MemberSaveCmd {
  detailDto: Pick<Member, 'id' | 'name' | 'nickname' | 'mobilePhone' | 'gender' | 'origin' | 'birthday'> & {
    belongingTechnician?: Id
  }
  customerArchivalInformation: CustomerArchivalInformation
  customerBody: CustomerBody
}

/** A member's basic data alone, for the store that she is a customer of. Without an id it adds one. */
export interface MemberCmd extends Partial<Omit<Member, 'gender'>> {
  gender?: number | string
  email?: string
  companyCode: string
  companyId: Id
  storeId: Id
  memberGradeId?: Id
}

/** Another customer; one who is in the circle already has a `type`. */
export type RelationCandidate = Omit<ArchivalRelation, 'id' | 'typeName'>

export interface RelationKind {
  id: Id
  dictName?: string
}

/** A label that a member carries. Only one that is saved has an id of its own. */
export interface MemberTag {
  id?: Id
  memberId: Id
  /** The label's in the library; none for one that has just been typed. */
  tagId?: Id | null
  tagName: string
}

/** A label of the library. */
export interface MemberLabel {
  id?: Id | null
  name: string
}

export interface MemberTags {
  memberTagList?: MemberTag[] | null
  memberLabelList?: MemberLabel[] | null
}

export interface CustomerWallet {
  nickname?: string
  actualBalance?: Money
}

export interface BillingCustomer {
  /** Empty for a walk-in customer. */
  id: Id
  /** Walk-in. */
  freeFlag?: Flag
  customerAvatar?: string
  customerName: string
  customerPhone?: string
  actualBalance?: Money
  checked?: boolean
}

/** What a member holds in a store and can give up for another card. */
export interface CustomerAsset {
  serviceItemList?: AssetEntry[]
  cardItemList?: AssetEntry[]
  personalCardItemList?: AssetEntry[]
}

export interface AssetEntry {
  itemId: Id
  itemType: string
  itemName?: string | null
  itemImage?: string
  /** Of one use; a private project card's is that of the whole card. */
  price: Money
  /** A service's remaining uses, a card's bought ones. */
  itemCount: number
  sendCount?: number
  /** In days. */
  effectiveTime?: number
  cardNo?: string
  cardType?: CardType
  /** Where a card comes from: "order" and "convert" were paid for. */
  source?: string
  /** What a card can be used for. */
  serviceGoods?: Pick<TreatmentCardService, 'goodsId' | 'goodName' | 'itemCount' | 'sendCount'>[] | null
  categoryName?: string
  mostUsedFlag?: Flag
  isSelect?: boolean
  /** How many uses of a service are given up. */
  buyNum?: number
}

export interface SelectedAssets {
  selectCardList: AssetEntry[]
  selectPersonalCardList: AssetEntry[]
  selectServiceList: AssetEntry[]
}
