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

export interface GoodsStore extends StoreProfile {
  id: Id
  companyId?: Id
  companyCode?: string
  name?: string | null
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
