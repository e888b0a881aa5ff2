import type { Money } from '../../utils/money'
import type { ServiceStep } from './catalogue'
import type { DictItem, Flag, Id } from './common'
import type { Reward, SendReward } from './gift'
import type { BillingLineItem, CardType, StoreGoods, TreatmentCardService, TreatmentCardSource } from './item'
import type { AppriseRecord } from './member'
import type { SummaryPeriod } from './summary'

export interface PayMode extends DictItem {
  checked?: boolean
}

/** A seller with an `amount` in yuan, or with a `percent` of the order. */
export interface OrderSeller {
  saleId: Id
  saleName?: string
  avatar?: string
  amount?: Money
  percent?: number
  /** What of the order counts as theirs. */
  salePercentPrice?: Money
  type?: number
}

/** What all forms for a store's orders send by the same names. */
export interface StoreOrderCmd {
  /** Addresses of the vouchers. */
  certificate: string[]
  userId: Id
  payMode: string
  remark: string
  sellers: { percent: number; saleId: Id }[]
  /** "1": counts as the store's revenue. */
  revenueFlag?: '0' | '1'
  /** Without one it is the user's own. */
  storeId?: Id
  orderSource?: string
  belonger?: Id
  /** The member's card that pays. */
  treatmentCardNo?: string
  /** Who enters an order of their own. */
  sellerId?: Id
}

export interface BookedService {
  orderType: 'booking'
  bookDate: string
  bookTime: string
  goodsId: Id
  techId?: Id
}

export interface BookingOrderAddCmd extends StoreOrderCmd, BookedService {
  customPayPrice?: Money
}

/** From the older form: its certificate is the first voucher alone. */
export interface OlderBookingOrderAddCmd extends Omit<StoreOrderCmd, 'certificate' | 'sellers'>, BookedService {
  certificate: string
}

export interface TopOrderAddCmd extends StoreOrderCmd {
  orderType: 'recharge'
  topAmount: number
  /** The same amount as it was typed. */
  payPrice: string
  /** Given on top. */
  sendPrice: number
  techId?: Id
}

export interface TreatmentCardOrderAddCmd extends StoreOrderCmd {
  orderType: 'card'
  treatmentCardId: Id
  /** As it was typed. */
  customPayPrice: Money
}

/** A service of a card that is made up for one member. */
export interface PersonalCardService {
  goodName: string
  goodsId: Id
  price?: Money
  /** Uses that are bought. */
  itemCount: number
  /** Uses given on top. */
  sendCount: number
}

export interface PersonalCardOrderAddCmd extends StoreOrderCmd {
  url: string
  cardName: string
  salePrice: Money
  /** The commission, in yuan. */
  saleFee: Money
  treatmentCardServiceList: PersonalCardService[]
  effectiveDay: Money
  cardCombo: '1'
}

export interface GoodsOrderAddCmd extends StoreOrderCmd {
  orderType: 'goods'
  goodsList: { goodsId: Id; goodsNum: number; goodsSpecId: Id }[]
  customPayPrice: Money
}

/** A service item on an order's form. */
export interface ServiceChoice extends Omit<StoreGoods, 'id'> {
  /** The listing's. What a booking brings has none. */
  id?: Id
  num: number
  /** Came with a booking: what is chosen by hand takes its place. */
  fromChange?: true
}

export interface ServiceOrderAddCmd extends Omit<StoreOrderCmd, 'storeId'> {
  orderType: 'service'
  bookingId: Id
  couponCode: ''
  createTime: ''
  serviceList: { num: number; serviceId: Id; storeId: Id }[]
  customPayPrice: Money
  /** The services are consumed at once, by these technicians. */
  isFastVerify: boolean
  techIdList: Id[]
}

export interface SuitOrderAddCmd extends Omit<StoreOrderCmd, 'storeId' | 'userId'> {
  customerId: Id
  techId: Id
  /** Only of an order that is entered later. */
  createTime: string
  customPayPrice: Money
  params: {
    customerId: Id
    goodsCount: 1
    goodsId: Id
    goodsType: 'suit'
    storeId: Id
    suitSelectList: { goodsId: Id; suitRuleId: Id }[]
  }
}

/** Some of the states come as a number here and as a text there. */
export interface OrderStates {
  orderStatus?: 'un_pay' | 'paying' | 'payed' | 'apprised' | 'finished' | 'cancel'
  /** "0" awaits examination, "1" approved, "2" refused. */
  examineStatus?: Id
  refundStatus?: 'un_apply' | 'applying' | 'finished' | 'refused'
  serviceStatus?: string
  /** "1": consumed. */
  verifyStatus?: Id
  /** 1: no refund any more. */
  statementStatus?: Id
  /** 0 online, 1 entered by staff. */
  handleMethod?: Id
  /** Of a booked service: 0 awaits a technician, 1 has one, 2 accepted and 3 refused by the technician. */
  receivingStatus?: Id
  /** 1: the technician has evaluated the member. */
  techAppriseStatus?: Id
}

export interface Order extends OrderStates {
  id: Id
  orderCode: string
  orderType: string
  orderSource?: string
  /** A suit, whose order is one of services. */
  suitFlag?: Flag
  suitId?: Id
  /** Its store's, where the list is one of services. */
  companyId?: Id
  /** A private project card. */
  isPersonal?: Flag
  /** A project card that is good for several services. */
  treatmentCardCombo?: Flag
  /** Made from a member's assets. */
  convertFlag?: Flag
  cardNo?: string
  customerId?: Id
  customerNickname?: string
  customerMobilePhone?: string
  avatar?: string
  createTime?: string
  payTime?: string
  totalPrice?: Money
  /** Paid, or to be paid; of a payment in two parts the one beside the wallet. */
  payPrice?: Money
  walletPayPrice?: Money
  /** Both parts of such a payment together. */
  groupPrice?: Money
  /** Paid from what the wallet was given. */
  allPresentPrice?: Money
  /** Given on top of a recharge. */
  sendPrice?: Money
  /** Counts toward the store's revenue. */
  revenueFlag?: Flag | null
  presentPrice?: Money
  paymentPointsPrice?: Money
  vipDiscountPrice?: Money
  payMode?: string
  payModeName?: string | null
  sellers?: OrderSeller[]
  remark?: string
  /** Why the customer wants the money back. */
  customerRemark?: string | null
  refundInfo?: { customerRemark?: string | null }
  /** Why the order was refused. */
  rejectReason?: string
  /** Addresses of the vouchers, joined by commas. */
  certificate?: string
  /** A ready text that rows of a list may bring. */
  multiStatus?: string
  /** How far a booked service has come: 1 to 5, as `steps` has it. */
  status?: Id
  treatmentCardName?: string
  /** Of an order of a card. */
  cardType?: CardType
  yearCardName?: string
  /** When it was made, as lists have it. */
  newTime?: string
  /** Who serves what was booked. */
  techId?: Id
  techName?: string
  bookDate?: string
  bookTime?: string
  serviceTime?: string
  /** "OFFLINE": paid at the store. */
  tradeType?: string
  /** The customer's signature: the booked service was received. */
  autograph?: string
  /** What was booked runs on a device that can be started from here. */
  controlFlag?: Flag
  productKey?: string
  storeName?: string
  convertLinkRecordDataVo?: ExchangedAssets
  items?: OrderItem[]
}

/** An order among those of its member. */
export interface MemberConsumeRecord {
  orderId: Id
  orderCode?: string
  orderType: string
  /** What was recharged. */
  orderPrice?: Money
  /** Given on top of a recharge. */
  sendPrice?: Money
  payPrice?: Money
  walletPayPrice?: Money
  /** Paid from what the wallet was given. */
  allPresentPrice?: Money
  orderItemList?: OrderItem[] | null
  /** "finished": the money went back. */
  status?: string
  /** What it was about. */
  image?: string
  name?: string
  payType?: string
  presentPrice?: Money
  orderSource?: string
  consumeTime?: string
}

/** Of one kind. Which other keys narrow it is up to the kind. */
export interface OrderQuery {
  orderType: string
  pageNum: number
  pageSize?: number
  padKeyWord?: string
  /** The same, for exchange orders and those to be examined. */
  keyword?: string
  /** 1: orders made from a member's assets, and no others. */
  convertFlag?: 0 | 1
  orderCode?: string
  /** A technician sees their own. */
  techId?: Id
  /** The server's own numbers for the states of a service order, joined by commas. */
  multiStatusList?: Id | Id[]
  orderStatus?: Order['orderStatus'] | ''
  examineStatus?: Id
  refundStatus?: Order['refundStatus'] | ''
  serviceStatus?: string
  receivingStatus?: Id
  techAppriseStatus?: Id
  /** The server's own numbers for how far a booked service has come. */
  status?: Id
  /** Days for which a service was booked, and on which it was served; a technician's list calls the latter by another name. */
  bookDate?: string
  serviceDate?: string
  serviceTime?: string
  payModeMulti?: Id[]
  orderSourceMulti?: string | Id[]
  /** 0 service items, 1 suits. */
  padIsSuit?: Id
  /** 0 project cards, 1 private project cards. */
  isPersonal?: Id
  handleMethodMulti?: Id | Id[]
  /** These three are empty where nothing is chosen. */
  handleMethod?: Id
  payMode?: string
  storeId?: Id
  sellerId?: Id
  orderStartTime?: string
  orderEndTime?: string
  /** Whose seller gets a commission in this day's month, or for these days. */
  commissionDate?: string
  commissionBeginDate?: string
  commissionEndDate?: string
  commissionDateType?: string
  companyId?: Id
  /** The same, for cards and recharges. */
  company?: Id
  /** These are empty where nothing is chosen, too. */
  payFromTime?: string
  payToTime?: string
  minAmount?: Money
  maxAmount?: Money
  goodsTypeId?: Id
  /** Only what this member has paid. */
  memberId?: Id
  isPay?: 1
  /** Of the current day, week, month or year; with `dateTime`, a day, of the month that this lies in. */
  date?: SummaryPeriod
  dateTime?: string
  /** 1: without those whose money went back. */
  isRefundIgnore?: Flag
}

/** How a service that was booked at the store has been paid. */
export interface OrderChargeOffCmd {
  remark: string
  /** Addresses of the vouchers. */
  certificate: string[]
  payMode: string
  orderId: Id
  /** Empty where it wasn't paid with a card. */
  treatmentCardNo: string
  orderSource: string
}

export interface RefundApplication {
  orderId: Id
  customerRemark: string
  refundStatus: { orderId: Id; refundStatus: 'applying' }
}

export interface OrderItem {
  id?: Id
  itemId?: Id
  goodsId?: Id
  goodsImg?: string
  goodsName: string
  goodsNum?: number
  typeName?: string
  storeName?: string
  suitName?: string
  /** JSON text of a map from spec names to values. */
  goodsSpec?: string
  /** The values of the specs, ready to read. */
  specString?: string
  cardType?: CardType
  goodsPayPrice?: Money
  goodsPrice?: Money
  periodOfValidity?: number
  effectiveTime?: string
  /** All uses of a card of type "degree". */
  originAvailableTimes?: number
  treatmentCarMemberGoodsServiceList?: HeldCardService[]
}

export interface HeldCardService {
  id?: Id
  goodsId?: Id
  goodName: string
  price?: Money
  itemCount?: number
  originalItemCount?: number
  sendCount?: number
}

/** A step of the service, with what it took. */
export interface ServiceStepOrder extends Partial<Pick<ServiceStep, 'useTime' | 'partsName' | 'consList' | 'remark'>> {
  id: Id
}

/** The refund of an order. */
export interface BackOrder {
  backPrice?: Money
  backTime?: string
  customerBackRemark?: string
  customerRemark?: string
  /** Why it was refused. */
  backReasons?: string
  modifyTime?: string
}

export interface OrderDetail {
  order: Order
  items: OrderItem[]
  member?: {
    freeFlag?: Flag
    avatar?: string
    customerNickname?: string
    customerMobilePhone?: string
    counselor?: Id
    counselorName?: string
    /** Whom the member belongs to. */
    techName?: string
  }
  store?: { id: Id; name?: string | null; storeLogo?: string }
  /** Who serves. */
  tech?: { name?: string; mobilePhone?: string } | null
  /** What the member and the staff said of each other. */
  evaluateList?: AppriseRecord[] | null
  /** The last one is the state the order is in. */
  statusList?: { remark: string; modifyTime?: string; createTime?: string }[]
  /** What was done, step by step. */
  steps?: ServiceStepOrder[] | null
  backOrder?: BackOrder
  rewards?: Reward[]
}

/** What an order was made of, beside its detail: an order is edited with both. */
export interface OrderEditView {
  selectItem?: OrderEditItem[]
  orderSource?: string
  revenueFlag?: Flag | null
  certificate?: string[]
  rewards?: Reward[]
}

/** Which fields it has depends on the kind of order. */
export interface OrderEditItem {
  serviceId?: Id
  service?: BillingLineItem
  num?: number
  id?: Id
  type?: CardType
  orderItemGoodsPrice?: Money
  serviceGoods?: { goodsId: Id; originalItemCount?: number; changePrice?: Money }[]
  treatmentCardServices?: TreatmentCardService[]
  suit?: { id: Id }
  goodsCount?: number
  suitSelectList?: { goodsId: Id }[]
  goodsId?: Id
  specPriceId?: Id
  changePrice?: Money
}

/** The assets that a card was made from. */
export interface ExchangedAssets {
  serviceList?: {
    itemName?: string | null
    /** What it was still worth. */
    residueAmount?: Money
    serviceGoods?: { mainUrl?: string; goodsName?: string | null; price?: Money; typeName?: string }
    serviceNum?: number | null
  }[]
  cardList?: ExchangedCard[]
  personalList?: ExchangedCard[]
}

export interface ExchangedCard {
  itemName?: string | null
  /** What it was still worth, and for how many days it would have been valid. */
  residueAmount?: Money
  cardResidueDay?: number
  cardDetail?: {
    url?: string
    name?: string | null
    salePrice?: Money
    effectiveTime?: string
    itemCount?: number
    cardId?: Id
    type?: CardType
    source?: TreatmentCardSource
    availableTimes?: number
    serviceList?: { itemCount?: number | null; sendCount?: number | null }[]
  }
}

/** What a recharge brings its sellers. A bound may be empty. */
export interface RechargeCommissionTier {
  minAmount?: Money
  maxAmount?: Money
  /** In percent. */
  commissionRate: Money
}

/** An offline order as it is created or edited: what holds for every kind, and the command of its own kind. */
export interface OfflineOrderCreateCmd {
  createType: 'service' | 'card' | 'personal_card' | 'suit' | 'goods' | 'recharge'
  bookingId?: Id
  /** The new order is approved at once. */
  isExamineAgree?: boolean
  orderId?: Id
  counselor: Id
  isFreeMan?: '1' | ''
  rollbackFlag?: 1
  /** 1: counts toward the store's revenue. */
  revenueFlag: 0 | 1
  /** 1: made from the member's assets. */
  convertFlag?: 1
  sendRewardList?: SendReward[]
  verifyConsumeOperationParam?: ConsumeWithOrder | null
  serviceOrderSaveCmd?: ServiceOrderSaveCmd
  treatmentCardOrderSaveCmd?: TreatmentCardOrderSaveCmd
  createOrderBySuitParams?: CreateOrderBySuitParams
  personalTreatmentCardOrderSaveCmd?: PersonalTreatmentCardOrderSaveCmd
  topOrderSaveCmd?: TopOrderSaveCmd
  goodsOrderSaveCmd?: GoodsOrderSaveCmd
}

interface SaveCmd {
  storeId: Id
  sellers: OrderSeller[]
  certificate: string[]
  remark: string
  createTime: string
  payMode: string
}

export interface ServiceOrderSaveCmd extends SaveCmd {
  userId: Id
  isFreeMan: '1' | ''
  revenueFlag: 0 | 1
  techIdList: Id[]
  serviceList: { num?: number; serviceId?: Id; changePrice?: Money; storeId: Id }[]
  customPayPrice: Money
}

export interface TreatmentCardOrderSaveCmd extends SaveCmd {
  userId: Id
  orderSource?: string
  revenueFlag?: 0 | 1
  customPayPrice?: Money
  cards?: {
    cardId?: Id
    changePrice?: Money
    storeId: Id
    num: number
    cardServiceList?: { cardServiceId: Id; cardServiceNum?: number; cardServicePrice?: Money }[]
  }[]
  /** These belong to an exchange. */
  couponCode?: string
  counselor?: Id
  treatmentCardId?: Id
  convertOrderParams?: ConvertOrderParams
}

export interface CreateOrderBySuitParams extends SaveCmd {
  customerId: Id
  revenueFlag: 0 | 1
  customPayPrice: Money
  orderSource: string
  /** An entry for each rule of each suit. */
  paramsList: {
    goodsId: Id
    goodsType: 'suit'
    storeId: Id
    goodsCount: number
    changePrice?: Money
    suitSelectList: { goodsId: Id; suitRuleId: Id }[]
  }[]
}

export interface PersonalTreatmentCardOrderSaveCmd extends SaveCmd {
  cardCombo?: '1'
  userId: Id
  cardName: string
  revenueFlag: 0 | 1
  effectiveDay: Money
  salePrice: Money
  customPayPrice?: Money
  treatmentCardServiceList: {
    goodName?: string
    goodsId?: Id
    itemCount?: number
    sendCount?: number
    changePrice?: Money
  }[]
  url: string
  originCustomerId?: Id
  /** These belong to an exchange. */
  couponCode?: string
  counselor?: Id
  convertOrderParams?: ConvertOrderParams
}

export interface TopOrderSaveCmd extends SaveCmd {
  userId: Id
  orderSource: string
  orderType: 'recharge'
  revenueFlag: 0 | 1
  payPrice: Money
  sendPrice: Money
  topAmount: Money
}

export interface GoodsOrderSaveCmd extends SaveCmd {
  userId: Id
  orderSource: string
  orderType: 'goods'
  revenueFlag: 0 | 1
  customPayPrice: Money
  goodsList: { goodsId?: Id; goodsNum?: number; goodsSpecId?: Id; changePrice?: Money }[]
  originCustomerId?: Id
  walletPayAmount?: 0
}

/** What a walk-in customer consumes with the order. */
export interface ConsumeWithOrder {
  isAverageMode: '0'
  bookingId?: Id
  isFreeMan: 1
  customerId: ''
  storeId: Id
  techIdList: Id[]
  verifyType: 'service'
  serviceList: {
    serviceId?: Id
    /** "0": the hand fee is split evenly, "1": each technician's is typed. */
    computeType: '0' | '1'
    servicePrice?: Money
    num?: number
    changePrice?: Money
    techList: { techId: Id; serviceFee: Money }[]
    verifyCode: null
  }[]
}

/** The assets that a member gives up for the card, and what is paid on top. */
export interface ConvertOrderParams {
  isSupplementAmount: boolean | 0 | 1
  supplementAmount: Money
  selectAssetList: { itemId: Id; itemType: string; averageAmount: Money; num: number; cardNo?: string }[]
}

/** What a company or store has sold. */
export interface OrderCountSummary {
  todayTurnover?: Money
  allTurnover?: Money
  todayOrderNum?: number
  orderNum?: number
}
