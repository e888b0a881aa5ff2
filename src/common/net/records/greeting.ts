import type { Flag, Id } from './common'
import type { PromoCoupon } from './gift'
import type { Member } from './member'

export interface UserCareClassify {
  id: Id
  classifyName?: string
}

/** A greeting to start from. */
export interface GreetingMaster {
  id: Id
  title?: string
  content?: string
  /** Its picture. */
  url?: string
  linkUrl?: string
  /** Its category. */
  typeId?: Id
}

export type Recipient = Pick<Member, 'id' | 'nickname' | 'avatar' | 'mobilePhone' | 'gradeName'>

/** Members chosen together: by a dictionary's entry, a grade or a group. */
export interface RecipientGroup {
  id: Id
  dictCode?: string
  dictName?: string
  name?: string
  groupName?: string
  statisticsType: 'birthday' | 'active' | 'sleep'
  /** Its members, once they were asked for. */
  childrenList?: Recipient[]
}

/** The same as a greeting keeps them, each kind with fields of its own. */
export interface GreetingGroup {
  dimensionType?: RecipientGroup['statisticsType']
  /** The dictionary's code, its entry's id and name. */
  dimensionValue?: string
  codeId?: Id
  dimensionName?: string
  memberGradeId?: Id
  gradeName?: string
  memberGroupId?: Id
  groupName?: string
}

export interface GreetingMember {
  /** Only in replies, as the name beside it and the mark. */
  id?: Id
  nickname?: string
  readFlag?: Flag
  customerId: Id
  customerNickname?: string
  avatar?: string
  gradeName?: string
  mobilePhone?: string
}

/** How long it is valid stands only in replies. */
export interface GreetingCoupon
  extends Partial<Pick<PromoCoupon, 'validateType' | 'validateDays' | 'startDate' | 'expireDate'>> {
  couponId: Id
  couponName: string
  /** How many each member gets. */
  sendCount: number
}

export interface GreetingCard {
  cardId: Id
  cardName: string
  sendCount: number
  cardImageUrl?: string
  cardType?: string
}

/** A greeting as its form sends it. */
export interface GreetingCmd {
  templateId?: Id
  title: string
  imageUrl: string
  content: string
  typeId: Id
  link: string
  memberList: GreetingMember[]
  dimensionList: RecipientGroup[]
  gradeList: RecipientGroup[]
  groupList: RecipientGroup[]
  isTimingSend: Flag
  sendTime: string
  isGiveCoupon: Flag
  couponList: GreetingCoupon[]
  isGiveCard: Flag
  cardList: GreetingCard[]
  isSystemMsg: Flag
  isShortMsg: Flag
}

/** Whom a custom greeting goes to: one of the lists is filled. */
export interface GreetingRecipients {
  memberList: GreetingMember[]
  dimensionList: GreetingGroup[]
  gradeList: GreetingGroup[]
  groupList: GreetingGroup[]
}

export type CustomGreeting = Omit<GreetingCmd, keyof GreetingRecipients | 'sendTime'> &
  GreetingRecipients & {
    /** Only of one that is edited. */
    id?: Id
    /** Only of one that waits for it. */
    sendTime?: string
  }

/** Somebody whom a sent greeting has reached. */
export interface GreetingReader {
  id: Id
  avatar?: string
  nickname?: string
  mobilePhone?: string
  readFlag?: Flag
}

export interface GreetingDetail extends Partial<CustomGreeting> {
  id: Id
  /** "0" not sent, "1" sent. */
  sendStatus?: Flag
  creatorName?: string
  createTime?: string
  recipientVoList?: GreetingReader[] | null
}

export interface GreetingQuery {
  current: number
  size: number
  /** Left out for all. */
  sendStatus?: '0' | '1'
}

/** The members of a grade or a group. */
export interface GroupMembersQuery {
  id: Id
  current: number
  size: number
  keyword?: string
}

export interface MemberGroup {
  id: Id
  groupName?: string
}

export interface ReviewMemberQuery {
  pageNo: number
  pageSize: number
  keyword?: string
  /** A dictionary's entry. */
  dateKey?: string
  statisticsType?: RecipientGroup['statisticsType']
}
