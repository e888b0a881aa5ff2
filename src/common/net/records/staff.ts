import type { Money } from '../../utils/money'
import type { Id } from './common'

/** Of all people who work in a company, or of those of some kinds. */
export interface StaffQuery {
  companyId: Id
  pageNum?: number
  pageSize?: number
  keyword?: string
  status?: 'valid'
  /** A `UserType`. */
  type?: string
  isMentorAndTechnician?: boolean
  isFindConsultant?: boolean
  /** Asks for each one's share in this order. */
  orderId?: Id
}

export interface CompanyUser {
  id: Id
  name: string
  realName?: string
  avatar?: string
  mobilePhone?: string
  companyId?: Id
  type?: string
  jobStatus?: string
  status?: string
  /** The share in the order that the list was asked for, as a fraction of 1. */
  ratio?: number
}

/** A service item that somebody is good at. */
export interface Skill {
  id: Id
  goodsName: string
  typeName?: string
}

/** What the server tells of a staff member's own account. */
export interface StaffDetail {
  name?: string
  phone?: string
  /** "0" female, "1" male. */
  sex?: string
  avatar?: string
  skill?: Skill[] | null
}

export interface StaffProfile {
  id: Id
  companyId: Id
  name: string
  realName: string
  sex?: string
  avatar: string
  mobilePhone: string
  /** "YYYY-MM-DD", or empty. */
  birthday: string
  /** Ids of service items, joined by commas. */
  skillIds: string
}

/** A seller of a new order. */
export interface SellerShare extends Pick<CompanyUser, 'id' | 'name' | 'avatar' | 'mobilePhone'> {
  isSelect?: boolean
  /** In whole percent. */
  divide: number
}

export interface BillingSeller {
  id: Id
  name: string
  avatar?: string
  checked?: boolean
  showAmount?: boolean
  /** The commission. */
  amount?: Money
}

/** Whose segmented performance an order counts toward. */
export interface BillingCounselor {
  id: Id
  name: string
  avatar?: string
  mobilePhone?: string
  checked?: boolean
}

export interface ConsumptionTechnician {
  id: Id
  name?: string
  realName?: string
  avatar?: string
  checked?: boolean
  showAmount?: boolean
  /** The hand fee. */
  amount?: Money
}
