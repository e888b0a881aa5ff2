import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type {
  CardType,
  Origin,
  SaleCommission,
  StoreGoods,
  SuitRule,
  SuitRuleItem,
  TreatmentCard,
  TreatmentCardService,
} from './item'

/** A store's catalogue: what is read of its items beyond what billing sells, and what its editors send. */

export interface ItemCounts {
  itemAllCount?: number
  onSaleItemCount?: number
  downSaleItemCount?: number
}

/**
 * What the code on a poster leads to. `shareType`: 1 a project card, 2 the company's cosmetics, 0 any other item.
 */
export interface ShareQuery {
  shareType: 0 | 1 | 2
  shareId: Id
  shareStoreId: Id
  /** Only a technician's. */
  techId: Id
}

export interface ShareData {
  /** The picture of the code. */
  image?: string
  /** A service item's prices. A store's catalogue has its own page add what the poster shows. */
  serviceGoods?: {
    mainUrl?: string | null
    goodsName?: string | null
    price?: Money | null
    originalPrice?: Money | null
  } | null
  /** Those of cosmetics. */
  goodsVo?: { lowestPrice?: Money | null; originalHighestPrice?: Money | null } | null
}

/** A service item of the catalogue. Lists tell the first fields, details all. */
export interface ServiceGoods extends SaleCommission, Origin {
  id: Id
  goodsName: string
  mainUrl?: string
  /** Names joined by commas; sent, they are joined by "|". */
  typeName?: string
  price?: Money
  terracePrice?: Money
  isSale?: Flag
  isMiniAppShow?: Flag
  saleCount?: number
  originalPrice?: Money | null
  serviceFee?: Money
  manHour?: Money | null
  serviceNum?: Money | null
  customerNum?: Money | null
  /** 1 easy, 2 medium, 3 hard; 0 is none of them. */
  easeOfOperation?: Id | null
  /** Its description. */
  remark?: string | null
  saleTime?: string | null
  isNewCustomer?: Flag
  newCustomerPrice?: Money | null
  newCustomerBuyCount?: Money | null
  tagName?: string
  brandName?: string
}

/** `isSale`: "" is both. */
export interface ServiceGoodsQuery {
  pageNum: number
  pageSize: number
  goodsName?: string
  isSale?: Flag
  /** A type's id. */
  goodsType?: Id
  storeId?: Id
  sortColumn?: 'is_sale'
  sortType?: 'desc'
}

/** The company's own list asks in other words. */
export interface CompanyServiceQuery {
  pageNum: number
  keywords: string
  typeIds?: Id
  isSale?: Flag
  sortColumn?: 'price'
  sortType?: 'asc' | 'desc'
}

/** A store's entry of a service item. */
export interface StoreServiceGoods extends StoreGoods {
  originalPrice?: Money | null
  /** "0" off the shelf, "2" on it. */
  status?: string
  /** Where there is one, it tells that instead. */
  isSale?: Flag
  commentNumber?: number
  allOrderNumber?: number
  saleTime?: string | null
  remark?: string | null
}

export interface StoreServiceDetail extends StoreServiceGoods {
  steps?: ServiceStep[] | null
  previews?: ServiceMedia[] | null
}

export interface StoreServiceQuery {
  pageNo: number
  pageSize: number
  storeId: Id
  keyword: string
  /** 5 by rising, 6 by falling price; 1 and 2 so by orders, 3 and 4 by comments. */
  sort: Id
  status?: Id
  /** A type's id. */
  goodsType?: Id
}

export type ServiceGoodsCountQuery = Omit<ServiceGoodsQuery, 'pageNum' | 'pageSize'>

/** A part of a device. */
export interface Parts {
  id: Id
  name: string
  productKey?: string
}

export interface Consumables {
  id: Id
  name: string
  /** Its picture. */
  url?: string | null
  /** Its units, each behind a slash: "1/瓶-10/ml". */
  unit?: string | null
  /** How much of each unit a step uses. */
  useCountUnitList?: UnitCount[]
}

export interface UnitCount {
  unit: string
  value: Money
}

/** What a technician does in a treatment, step by step. */
export interface ServiceStep {
  step: number
  name?: string
  /** In minutes. */
  useTime: Money
  remark?: string
  partsId?: Id
  partsName?: string
  productKey?: string
  consList?: Consumables[]
  consId?: Id
  consumablesName?: string
  useCountUnitList?: UnitCount[]
  /** The same for reading: "1瓶-10ml". */
  useCount?: string
}

export interface ServiceMedia {
  url: string
  resType?: 'image' | 'media'
  /** A still of a video. */
  viewUrl?: string
}

export interface ServiceGoodsDetail {
  goods: ServiceGoods & { goodsId?: Id | null }
  /** In the order of the names in `typeName`. */
  serviceTypeIds?: Id[]
  steps?: ServiceStep[]
  previews?: ServiceMedia[]
  previewMedia?: ServiceMedia[]
  detail?: {
    /** Addresses joined by commas: for the editor each text may hold several, the item's page reads `appDetail`. */
    details?: string[]
    appDetail?: string
    serviceItemNote?: string
    suitableCrowd?: string
    webDetail?: string
  } | null
}

/** A service item as its editor sends it. */
export interface ServiceGoodsBody {
  commissionMode: string
  goods: Omit<
    ServiceGoods,
    'id' | 'remark' | 'saleTime' | 'saleCount' | 'terracePrice' | 'tagName' | 'brandName' | keyof Origin
  > & {
    id?: Id
    goodsIdentify: ''
    uomTime: 0
  }
  serviceTypeIds: Id[]
  steps: ServiceStep[]
  detail: { appDetail: string; serviceItemNote: string }
  previews: ServiceMedia[]
}

export interface ServiceItemType {
  id: Id
  typeName: string
  /** None at the top. */
  parentId?: Id | null
  child?: ServiceItemType[] | null
}

/** Without a `parentId` it stands at the top. */
export interface ServiceItemTypeBody {
  id?: Id
  typeName: string
  parentId?: Id
}

export interface CardListQuery {
  pageNum?: number
  pageSize: number
  keyword: string
  isSale: Flag
  type: CardType | ''
  isMiniAppShow: Flag
  storeId?: Id
}

export interface CardCounts {
  treatmentCardCount?: number
  onSaleTreatmentCardCount?: number
  downSaleTreatmentCardCount?: number
}

/** A project card as its editor sends it. A change of the shelf sends the whole card as it came. */
export interface TreatmentCardBody
  extends Omit<TreatmentCard, 'id' | 'useCount' | 'periodOfValidity' | 'treatmentCardServices'> {
  id?: Id
  useCount?: Money
  periodOfValidity?: Money
  treatmentCardServices?: (Omit<TreatmentCardService, 'id'> & { id?: Id })[]
  isAllStore?: 0
  treatmentCardStoreList?: SellingStore[]
}

export interface SellingStore {
  storeId: Id
  storeName: string
}

export interface Suit extends SaleCommission, Origin {
  id: Id
  name: string
  mainUrl?: string
  salePrice?: Money
  /** What a fixed commission brings. */
  saleCommissionPrice?: Money
  /**
   * "1" a new price and "2" the shelf wait for approval, "3" on sale, "4" off. The list is asked for "4" to get those on
   * sale, and for "3" to get the others.
   */
  status?: string
  /** The price that waits for approval. */
  adjustPrice?: Money
  srcPrice?: Money
  newCustomerPrice?: Money
  newCustomerBuyCount?: number
  isNewCustomer?: Flag
  isMiniAppShow?: Flag
  isSale?: Flag
  saleCount?: number
  /** Addresses joined by commas. */
  detailImg?: string
  content?: string
  suitRuleList?: SuitRule[]
  storeList?: { storeName?: string | null }[] | null
}

/** A `status` of "" is any. */
export interface SuitListQuery {
  current: number
  size: number
  keyWord: string
  status: string
  isMiniAppShow?: 0 | 1
  isNewCustomer?: 0 | 1
  storeId: Id
}

export type SuitCountQuery = Omit<SuitListQuery, 'current'>

export interface SuitRuleBody extends Pick<SuitRule, 'name' | 'maxVal'> {
  itemType: 'service'
  selectVal: Money
  suitRuleItemList: (Pick<SuitRuleItem, 'itemId' | 'goodsName' | 'goodsPrice' | 'itemCount' | 'typeName'> & {
    itemType: 'service'
  })[]
}

export interface SuitBody
  extends Omit<Suit, 'id' | 'commissionMode' | 'status' | 'adjustPrice' | 'saleCount' | 'suitRuleList' | keyof Origin> {
  id?: Id
  commissionMode: Id
  isAllStore: '1'
  storeList: SellingStore[]
  suitRuleList: SuitRuleBody[]
  $commissionMode: string
  $isSale?: Flag
  $isMiniAppShow?: Flag
  $isNewCustomer?: Flag
}

/** Lists narrow by the name of a category; a missing `isSale` is both. */
export interface GoodsListQuery {
  pageNo: number
  pageSize: number
  keyword?: string
  isSale?: Flag
  categoryName?: string
  storeId: Id
}

export type GoodsCountQuery = Omit<GoodsListQuery, 'pageNo'>

export interface GoodsCategory {
  id: Id
  name: string
  /** None or 0 at the top. */
  parentId?: Id | null
}

/** A change sends the whole record back, without what the page added to it. */
export type GoodsCategoryBody = Omit<GoodsCategory, 'id'> & { id?: Id }

/** Specs are numbered from 0 as "fileld_0", and so is each value that a combination has of them. */
type SpecField = `fileld_${number}`
type SpecValues = Record<SpecField, string>

export interface GoodsSpecBody {
  /** From 1, as everywhere here. */
  index: number
  specCode: SpecField
  specVal: SpecField
  specName: string
  specItemName: ''
  specItemList: { index: number; specCode: SpecField; specVal: SpecField; specName: string; specItemName: string }[]
}

/** One way in which the specs combine. */
export type GoodsInfoBody = SpecValues & {
  index: number
  key: SpecValues
  price: Money
  picture?: string
  commissionMode: string
  saleFee: Money
  saleRate: Money
  modelProperty: never[]
  LAY_CHECKED: false
  LAY_TABLE_INDEX: 0
}

export interface GoodsBody {
  id?: Id
  name: string
  imageUrl: string
  categoryId: Id
  originalPrice?: Money
  description: string
  isSale: Flag
  commissionMode: string
  shippingCost: Money
  specList: GoodsSpecBody[]
  goodsInfoList: GoodsInfoBody[]
  goodsImagesObj: string[]
  goodsVideo?: { videoUrl: string; firstImgUrl: string }
  goodsDetailObj: { webDetail: string; appDetail: string }
  creator?: string
  createTime?: string
  specification: '0'
  isChangeImages: false
  isChangeSpec: true
  isChangeVideo: false
}
