import type { Money } from '../../utils/money'
import type { Flag, Id, Page } from './common'

/** The terms on which an outside partner works with the company's stores. Typed numbers travel as texts. */
export interface PartnerConfig {
  id?: Id
  /** 0 ordinary, 1 institution, any other self-media. */
  type: number
  /** In months. */
  cycle: Money
  /** 1: all products of the platform, 0: those of the list. */
  allProductFlag: Flag
  partnerProductList: PartnerProductTerm[]
  needCostFlag: Flag
  cost: Money
  costWay: number
  /** The poster of its rights. */
  dutyImg: string
  partnerDutyList: PartnerDuty[]
  partnerRightsList: PartnerRights[]
}

export interface StoredPartner extends PartnerConfig {
  id: Id
}

export interface PartnerProductTerm {
  /** Of a stored one. */
  id?: Id
  type: string
  itemId: Id
  /** The lowest discount that the partner may grant. */
  minDiscount?: string
}

/** A stored one has ids, a new one none. */
interface Stored {
  id?: Id
  configId?: Id
}

export interface PartnerDuty extends Stored {
  type: string
  value: string
}

/** It is in force through the values of its items. */
export interface PartnerRights extends Stored {
  type: string
  partnerRightsItemList: PartnerRightsItem[]
}

/** A band, a single value or a product. */
export interface PartnerRightsItem {
  id?: Id
  /** A band: "0" the lowest, "1" one between, "2" the top. */
  dataType?: Flag
  minData?: string
  maxData?: string
  /** A single value: 1 an amount, 0 a percentage or discount. */
  orderCommissionType?: Flag
  /** A product. */
  itemType?: string
  itmeId?: Id
  incomeData: string
}

export interface PartnerProduct {
  id: Id
  /** "service", "card", "suit" or goods. */
  type: string
  name: string
  url?: string
  salePrice: Money
  /** A service's category, a card's type. */
  itemType?: string
  incomeData?: string
}

/** A product as its picker hands it on. */
export interface PartnerProductChoice extends PartnerProduct {
  minDiscount?: string
  /** Of the item that the right holds for it already. */
  ids?: Id
}

export interface OfPartner {
  /** The configuration. */
  id: Id
  pageNum: number
  pageSize: number
}

interface Paging {
  page: { size: number; current: number }
}

export interface ProductsOfPartner extends Paging {
  configId: Id
}

export interface PartnerProductQuery extends Paging {
  itemIds: Id[]
  type: string
  content: string
}

export interface RightsChange {
  partnerRightsList: PartnerRights[]
  imageUrl: string
}

export type PartnerPage<Row> = Page<Row> | null
