import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { Reward, SendReward } from './gift'
import type { TreatmentCardDetail } from './item'

/** Services of the customer's own or of the store, uses of a card, or a group-buy voucher. */
export type VerifyType = 'service' | 'card' | 'meituan'

/** "0": the line's hand fee is split evenly, "1": each technician's is as typed. */
export type ComputeType = '0' | '1'

/** A card that can pay for a service, or did. */
export interface PayingCard extends TreatmentCardDetail {
  /** The type in words. */
  cardType?: string
  /** What one use is worth; often 0 where it was never worked out. */
  averageAmount?: Money
  /** Uses left of all, of those bought and of those given, and how many were bought. */
  itemCount?: number
  residueCount?: number
  sendCount?: number
  originalItemCount?: number
}

/** What a store has served: items that a customer had bought, uses of a card, a voucher, or items without an order. */
export interface VerifyConsume {
  id: Id
  verifyType?: VerifyType
  /** "has_service": the customer had bought it. */
  verifyConsumeType?: string
  /** The consumption's own number. */
  verifyCode?: string
  /** "1" taken back, if somebody agrees, "2" taken back, "3" refused: it stands, as with "0". */
  verifyStatus?: Id
  storeId?: Id
  storeName?: string
  /** Empty for a walk-in customer. */
  customerId?: Id | null
  customerName?: string
  customerPhone?: string
  customerAvatar?: string
  /** Walk-in. */
  freeFlag?: Flag
  itemList?: VerifyItem[] | null
  /** Everybody who served, with the fee for all lines. */
  techList?: { id: Id; techName: string; serviceFee?: Money }[] | null
  /** The hand fee of all lines. */
  serviceFee?: Money
  /** When it was consumed. */
  createTime?: string
  modifyTime?: string
  creatorName?: string
  serviceLogs?: string | null
  serviceLogsResList?: { url: string }[] | null
  logsCreateName?: string
  logsCreateTime?: string
  /** The picture of the customer's signature; empty until there is one. */
  autograph?: string
  /** "0": the customer is to evaluate it, "1": has done so. */
  appriseStatus?: Id
  rewards?: Reward[] | null
  order?: { createTime?: string } | null
}

export interface VerifyItem {
  id: Id
  serviceId?: Id
  serviceName?: string
  itemImage?: string
  /** The kind in words. */
  itemType?: string
  num?: number
  /** The amount as it was typed, and as the server counts it. */
  onceServicePrice?: Money
  servicePrice?: Money
  /** The line's hand fee, for the form and for the company's records. */
  onceServiceFee?: Money
  serviceFee?: Money
  /** The card's number, or the voucher's. */
  verifyCode?: string | null
  receiptCode?: string
  cardType?: TreatmentCardDetail['type']
  cardName?: string
  /** With its counts after this consumption: `itemCount` are the bought uses alone. */
  cardVo?: PayingCard | null
  /** Each single use, and whether a bought or a given one was taken. */
  serviceItemList?: { cardUseType: 'origin' | 'send' }[] | null
  /** Its price tiers. */
  servicePriceList?: { costAmount: Money }[] | null
  techItemList?: VerifyItemTechnician[] | null
}

export interface VerifyItemTechnician {
  techId: Id
  verifyTechName?: string
  techName?: string
  onceServiceFee?: Money
  serviceFee?: Money
}

/** A service that a customer has bought and not had yet, by itself or on cards. */
export interface CustomerService {
  serviceId: Id
  goodsId?: Id
  serviceName?: string
  itemImage?: string
  itemImages?: string
  serviceType?: string
  servicePrice?: Money
  serviceFee?: Money
  residueCount?: number
  /** Its price tiers. */
  serviceItemList?: { costAmount: Money }[] | null
  supportCardList?: PayingCard[] | null
  /** What a use costs on one card. */
  cardNoPriceList?: { cardNo: string; salePrice: Money }[] | null
}

/** A consumption as it is written. */
export interface VerifyConsumeCmd {
  /** Only of a record that is changed. */
  verifyId?: Id
  verifyType: VerifyType
  storeId: Id
  /** Empty for a walk-in customer. */
  customerId: Id
  /** The booking or order that it settles; empty for those that follow it. */
  bookingId?: Id
  verifyTime: string
  serviceLogs: string
  serviceLogsResList: LogPicture[]
  sendRewardList: SendReward[]
  isAverageMode: '0'
  serviceList: VerifyLineCmd[]
}

export interface VerifyLineCmd {
  computeType?: ComputeType
  num?: number
  /** Null on a voucher that is new. */
  serviceId: Id | null
  servicePrice: Money
  /** The card's number, or the voucher's. */
  verifyCode: string | null
  techList: { techId: Id; serviceFee: Money }[]
}

/** A consumption as the company's page writes it: without amounts and fees. */
export interface ConsumptionCmd {
  /** Empty where no booking brought it. */
  bookingId: Id
  customerId: Id
  meituanCode: string
  serviceList: { serviceId: Id; verifyCode: string | null; verifyTechId?: Id }[]
  storeId: Id
  verifyType: VerifyType
  /** Of the orders' sources. */
  source: string
  isAverageMode: '0' | '1'
  techIdList?: Id[]
}

/** How the store's list is asked for. */
export interface VerifyPageQuery {
  current: number
  size: number
  /** 0 all, 1 to be signed, 2 signed, 3 taken back or about to be. */
  padStatus: Id
  padKeyWord: string
  techId?: Id
}

/** How the company's records are asked for. */
export interface VerifyRecordQuery {
  current: number
  size: number
  /** A member's name or a consumption's number. */
  customerKeyWord?: string
  padKeyWord?: string
  statusList: string[]
  typeList: VerifyType[]
  storeId?: Id
  techId?: Id
  memberId?: Id
}

export interface LogPicture {
  type: 1
  url: string
}

export interface ServiceLogCmd {
  verifyId: Id
  serviceLogs: string
  serviceLogsResList: LogPicture[]
}

/** A consumption among the service logs. */
export type ServiceLogRow = Pick<
  VerifyConsume,
  'id' | 'customerId' | 'customerAvatar' | 'customerName' | 'customerPhone' | 'serviceLogs' | 'createTime'
>

/** A consumption that still lacks its log. */
export interface HandleMessage {
  id?: Id
  /** The consumption's. */
  itemId: Id
  customerAvatar?: string
  customerName?: string
  customerPhone?: string
  /** Who is to write it. */
  name?: string
  verifyTime?: string
}

/** An order that a signature is for. */
export interface SignatureTarget {
  id: Id
  /** Its `orderType`. */
  type: string
}

export interface VoucherCheck {
  checkGodsBinding: true
  receiptCode: string
  storeId?: Id
}

export interface Receipt {
  productItemId?: Id
  dealTitle?: string
  receiptCode?: string
}

/** What a group-buy voucher is good for. */
export interface VoucherReply extends Receipt {
  /** 205: several deals, each with receipts of its own. */
  bizType?: Id
  receiptInfoMap?: Record<string, Receipt[] | null> | null
  count?: number
  dealImage?: string
  platformGoodsName?: string
  dealPrice?: Money
  dealServiceFee?: Money
}

/** A voucher settled for one member. */
export interface TuangouCmd {
  orderId: Id
  receiptCode: string
  customerId: Id
  /** False once the user has agreed to what the server asked about. */
  checkCustomer: boolean
  techId: Id
  bookingId: Id
}

/** A consumption among those of its member. */
export interface MemberVerifyRecord {
  id: Id
  verifyCode?: string
  totalPrice?: Money
  itemList?:
    | { itemImage?: string; serviceName?: string; num?: number; itemType?: string; servicePrice?: Money }[]
    | null
}
