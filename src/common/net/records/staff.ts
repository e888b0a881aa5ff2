import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'

/** Of all people who work in a company, or of those of some kinds. */
export interface StaffQuery {
  /** Without it, everybody below the user's own company. */
  companyId?: Id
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
  /** 0 female, 1 male. */
  sex?: Flag
  avatar?: string
  mobilePhone?: string
  birthday?: string
  email?: string
  companyId?: Id
  companyName?: string
  companyVo?: { name?: string } | null
  /** A `UserType`; details name it `userType`. */
  type?: string
  userType?: string
  userTypeName?: string
  /** Joined by commas, as `roleNames`. */
  roleIds?: string
  roleNames?: string
  /** 0 employed, 1 left. */
  jobStatus?: Flag
  /** "locked" or "valid" among staff; among technicians the work state. */
  status?: string
  accountStatus?: string
  /** "YYYY-MM-DD HH:mm:ss" */
  loginTime?: string
  gradeId?: Id
  /** The share in the order that the list was asked for, as a fraction of 1. */
  ratio?: number
}

/** A service item that somebody is good at. */
export interface Skill {
  id: Id
  goodsName: string
  typeName?: string
}

/** One account, as the server tells it in full. */
export interface StaffDetail extends Partial<CompanyUser> {
  phone?: string
  gradeName?: string
  skill?: Skill[] | null
  /** Of 5. */
  score?: number
  remark?: string
}

/** What is saved of an account; a new one has no id yet. */
export interface StaffProfile {
  id?: Id
  companyId: Id
  name: string
  realName: string
  sex?: Flag
  avatar?: string
  mobilePhone: string
  /** "YYYY-MM-DD", or empty. */
  birthday?: string
  /** Ids of service items, joined by commas. */
  skillIds?: string
  email?: string
  roleIds?: string
  jobStatus?: Flag
  type?: string
  /** Of technicians. */
  accountStatus?: 'valid'
  gradeId?: Id
  /** Of the type "staff". */
  status?: 'valid'
}

/** Of the staff list. */
export interface StaffRowQuery {
  pageNum: number
  pageSize: number
  keyword?: string
  name?: string
  jobStatus: '' | '0' | '1'
}

export interface StaffCounts {
  total?: number
  onJobUserNum?: number
  downJobUserNum?: number
}

export interface UserTypeOption {
  code: string
  name: string
}

export interface TechGrade {
  id: Id
  gradeName: string
}

export interface Company {
  id: Id
  name: string
}

/** A technician among those of the whole company. */
export interface Technician {
  id: Id
  name: string
  avatar?: string
  phone?: string
  gradeName?: string
  /** 0 at work, 1 on leave, 3 gone home. */
  status?: Flag
  scoreInt?: number
  /** "locked" or "valid". */
  accountStatus?: string
  /** 0 employed, 1 left. */
  workStatus?: Flag
}

export interface TechnicianQuery {
  companyCode: string
  pageNum: number
  keyword: string
  status?: '0' | '1' | '3'
}

/** What somebody has brought in; without a period, up to now. */
export interface StaffFigures {
  saleIncome?: Money
  salesCommission?: Money
  manualCommission?: Money
  commissionPrice?: Money
  /** Customers received. */
  reception?: number
  /** Customers served, by two names. */
  serviceOrder?: number
  serveClients?: number
}

/** A seller of a new order. */
export interface SellerShare extends Pick<CompanyUser, 'id' | 'name' | 'avatar' | 'mobilePhone'> {
  isSelect?: boolean
  /** In whole percent. */
  divide: number
}

/** Who has a part in an exchange order. */
export interface ExchangeSeller extends Pick<CompanyUser, 'id' | 'name' | 'avatar' | 'mobilePhone'> {
  isSelect?: boolean
  /** The commission in yuan. */
  divide: Money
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

/** The signed-in account with its company. */
export interface AccountWithCompany {
  avatar?: string
  companyVo?: {
    name?: string
    mobilePhone?: string
    provinceName?: string
    cityName?: string
    districtName?: string
    address?: string
  } | null
}
