import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'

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
  belongingTechnician?: Id
  technicianName?: string
  technicianAvatar?: string
  tagName?: string[]
  /** "0" not converted, "1" converted, "2" needs no conversion. */
  convertorFlag?: string
  customerGradeRecord?: { customerId: Id }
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
