import type { Flag, Id } from './common'
import type { FiguresQuery } from './companyFigures'
import type { StoreRowsQuery } from './storeFigures'

/** Whom and what a company has: how many, and which. */

/** How many technicians have a grade. Those without one have no `gradeId`. */
export interface GradeCount {
  gradeId?: Id | null
  gradeName?: string | null
  gradeValue?: number
}

export interface TechniciansQuery {
  storeId: Id
  /** Empty for all; "null" for those without a grade. */
  techGradeId: Id
  techKeyWord: string
  techStatus?: 'valid' | 'locked'
  current: number
}

export interface ListedTechnician {
  techAvatar?: string
  techName?: string
  techPhone?: string
  /** When they signed in last. */
  loginTime?: string
  gradeName?: string | null
  skill?: string[] | null
}

export interface StoreCounts {
  totalStore?: number
  selfNumber?: number
  joinNumber?: number
  inBusinessNumber?: number
  softOpeningNumber?: number
  toBeOpenedNumber?: number
  outOfBusinessNumber?: number
}

export interface StoresQuery {
  /** 0 closed down, 1 open, 2 yet to open, 3 open on trial; empty for all. */
  status: Id
  /** 0 the company's own, 1 franchised. */
  managementType?: Id
  /** At most one of the three: that of the innermost place. */
  provinceCodes?: string
  cityCodes?: string
  districtCodes?: string
  name: string
  pageNum: number
}

export interface ListedStore {
  status?: Flag
  storeLogo?: string
  name?: string | null
  /** Its business hours. */
  openingTime?: string | null
  managementTypeName?: string | null
  mobilePhone?: string | null
  province?: string | null
  city?: string | null
  district?: string | null
}

export interface DeviceCounts {
  totalAmount?: number
  onlineAmount?: number
  offlineAmount?: number
  useTotalCount?: number
  faultTotalCount?: number
  /** Hours. */
  useTotalTime?: number
}

/** How many devices there are of a product, or in a store. */
export interface DeviceCount {
  productName?: string | null
  storeName?: string | null
  deviceNum?: number
}

export interface DevicesQuery {
  /** 1 online, 0 offline. */
  status?: Id
  /** 0 idle, 1 busy. */
  runStatus?: Id
  keyWord: string
  pageNum: number
}

export interface ListedDevice {
  isOnline?: Flag
  runStatus?: Flag
  deviceAlias?: string | null
  deviceCode?: string
  lastestOnlineTime?: string | null
}

export interface StockCounts {
  remainStock?: number
  /** Of how many consumables little is left. */
  warnAmount?: number
  inStockAmount?: number
  outStockAmount?: number
}

export interface StockQuery {
  storeId: Id
  /** 1: only those of which little is left. */
  isWarn: 1 | ''
  consumableName: string
  pageNo: number
}

export interface StockedConsumable {
  id: Id
  isWarn?: Flag
  url?: string
  name?: string
  remainStock?: number
  outStockNum?: number
  inStockNum?: number
  unit?: string | null
}

export interface CustomersQuery extends StoreRowsQuery {
  dateType: FiguresQuery['dateType']
  /** 1: those who did what is counted, 0: those who didn't, 2: all. */
  status: '0' | '1' | '2'
}

/** A visitor or customer who may have become a member or come to the store. */
export interface CountedCustomer {
  customerId: Id
  customerAvatar?: string
  customerName?: string
  customerPhone?: string | null
  source?: string | null
  storeName?: string | null
  /** 1: did. */
  flag?: Flag
  /** When the visitor became a member, and was last seen. */
  conversionTime?: string | null
  loginTime?: string | null
  arrivedTime?: string | null
  /** What was booked, and for when. */
  serviceName?: string | null
  bookingTime?: string | null
}
