import type { Money } from '../../utils/money'
import type { Id } from './common'

/** What a store tells about itself. A saved region carries six-digit codes. */
export interface StoreProfile {
  storeLogo?: string
  address?: string
  /** Addresses of pictures, joined by commas. */
  businessLicense?: string
  province?: string
  provinceCode?: string
  city?: string
  cityCode?: string
  district?: string
  districtCode?: string
}

export interface GoodsStore extends StoreProfile, StoreFacts {
  id: Id
  companyId?: Id
  companyCode?: string
  name?: string | null
  /** Its number, for people. */
  storeCode?: string
  shopTypeName?: string
  /** Addresses of its pictures. */
  advers?: string[] | null
  resourceMap?: { detailResources?: { url: string }[] | null } | null
  latitude?: number | string | null
  longitude?: number | string | null
  /** What parking costs, in words. */
  parking?: string
  tags?: { labelName?: string }[] | null
}

/** What the company keeps of each of its stores. */
export interface StoreFacts {
  /** 1 self-run, 2 franchised. */
  storeClassify?: Id
  /** 0 closed down, 1 open, 2 yet to open, 3 open on trial. */
  status?: Id
  openingTime?: string
  /** The id of a `StoreType`. */
  shopType?: Id
  roleId?: Id
  roleName?: string
  mobilephone?: string
  linkman?: string
  belongUserId?: Id
  belongUserName?: string
  mainBusiness?: string
  customerPhone?: string
  email?: string
  storeInfo?: string
  /** The store's own record may be behind: `StoreBaseData` has the numbers that count. */
  roomNum?: Id | null
  bedNum?: Id | null
}

export interface StoreType {
  id: Id
  name: string
}

export interface StoreBaseData {
  id?: Id
  roomNum?: Id | null
  bedNum?: Id | null
  /** Years. */
  depreciableLife?: Id | null
  yearlyRental?: Id | null
  fitmentFee?: Id | null
}

/** With an `id` that store is changed, else a new one made. */
export interface GoodsStoreSaveCmd {
  baseData: Pick<StoreBaseData, 'id' | 'roomNum' | 'bedNum'>
  baseInformation: Partial<GoodsStore> & {
    detailUrl: { mediaType: 'image'; url: string }[]
    /** Codes of province, city and district. */
    region?: string[]
  }
}

export interface GoodsStoresQuery {
  pageNo: number
  name: string
  status?: string
  shopType?: Id
}

/** What a store has sold, whom it has won and what it owns. */
export interface StoreStatistics {
  allCustomerCount?: number
  todayNewCustomerCount?: number
  todayNewVisitCustomerCount?: number
  goodsOrderCount?: number
  rechargeOrderCount?: number
  serviceOrderCount?: number
  treatmentOrderCount?: number
  allIncome?: Money
  goodsIncome?: Money
  rechargeIncome?: Money
  serviceIncome?: Money
  treatmentIncome?: Money
  devicesTotal?: number
}

/** The company that an account belongs to, as it presents itself. */
export interface CompanyProfile {
  logo?: string
  name?: string
  mobilePhone?: string
  address?: string
}

/** The query of the stores near the phone; a chosen region takes the place of the coordinates. */
export interface NearlyStoreQuery {
  keyword: string
  isAll: 1
  latitude?: number | ''
  longitude?: number | ''
  provinceId?: string
  cityId?: string
  districtId?: string
}

export type NearlyStore = Pick<GoodsStore, 'id' | 'name' | 'address'>

export interface NearlyStores {
  /** The user's most used store. */
  mostStore?: NearlyStore | null
  companyVoList?: NearlyStore[] | null
}

/** A service item as its store offers it. */
export interface StoreService {
  goodsId: Id
  goodsName: string
  typeName?: string
  mainUrl?: string
}
