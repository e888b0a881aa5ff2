import type { Money } from '../../utils/money'
import type { Flag, Id } from './common'
import type { BilledItem } from './storeFigures'
import type { SummaryPeriod } from './summary'

/** How a technician does. What begins with `day` is today's. */

/** Of the signed-in technician, or of a store. */
export interface TargetQuery {
  /** Of days picked one by one, stores have none. */
  dateType: 'day' | 'week' | 'month' | 'year' | 'customize' | ''
  beginDate: string
  endDate?: string
  storeId?: Id
  techId?: Id
}

export interface TargetStatistics {
  /** In percent. */
  completedPercentage?: Money
  completedPrice?: Money
  targetPrice?: Money
}

/** Goes without dates for the current month or year, and without `dateType` for some days. */
export interface TechnicianPeriodQuery {
  technicianId: Id
  storeId: Id
  dateType: 'month' | 'year' | ''
  beginDate?: string
  endDate?: string
}

export interface TechCommissionStatistics {
  monthSaleFree?: Money
  daySaleFree?: Money
  /** Hand fees. */
  monthServiceFree?: Money
  dayServiceFree?: Money
}

export interface TechSaleStatistics {
  monthServiceAmount?: Money
  dayServiceAmount?: Money
  monthCardAmount?: Money
  dayCardAmount?: Money
  monthGoodsAmount?: Money
  dayGoodsAmount?: Money
  monthRechargeAmount?: Money
  dayRechargeAmount?: Money
}

export interface ConsumeStatisticsQuery {
  storeId: Id
  /** Whose work it was; all that a store's technicians did without it. */
  techId?: Id
  beginDate: string
  endDate: string
  dateType?: string
}

/** What was charged off. */
export interface ConsumeStatistics {
  totalVerifyAmount?: Money
  serviceVerifyAmount?: Money
  serviceVerifyCount?: number
  /** The same of a store. */
  serviceCount?: number
  cardVerifyAmount?: Money
  cardVerifyCount?: number
  thirdVerifyAmount?: Money
  walletVerifyAmount?: Money
  couponVerifyAmount?: Money
  couponVerifyCount?: number
  giveVerifyAmount?: Money
  noOrderVerifyAmount?: Money
}

export type ConsumeKind = '' | 'service' | 'card' | 'third' | 'balance' | 'coupon' | 'give' | 'noOrder'

export interface ConsumePageQuery extends ConsumeStatisticsQuery {
  customerKeyWord?: string
  /** Finds orders by their number, too. */
  keyWord?: string
  refundStatus?: 'un_apply'
  current: number
  itemType: ConsumeKind
}

export interface ConsumedItem extends BilledItem {
  serviceName?: string
  num?: number
  servicePrice?: Money
  createTime?: string
  /** Where it came from, in words. */
  verifyItemTypeName?: string
}

/** Something charged off; what it tells depends on the kind that was asked for. */
export interface ConsumeRecord {
  id: Id
  customerId?: Id | null
  customerAvatar?: string
  customerName?: string
  customerPhone?: string
  storeName?: string
  orderId?: Id
  discountsAmount?: Money

  verifyCode?: string
  /** A key of its kinds' names. */
  verifyType?: string
  createTime?: string
  itemList?: ConsumedItem[] | null

  /** Paid from the balance. */
  orderCode?: string
  orderType?: string
  goodsName?: string
  walletUrl?: string
  walletPrice?: Money
  payTime?: string

  /** A coupon that was used. */
  couponName?: string
  useRule?: Flag
  reductionPrice?: Money
  reductionRate?: Money
  spendingPrice?: Money
  expireTime?: string
  startDate?: string
  expireDate?: string
  startHour?: string
  expireHour?: string
  couponStoreList?: { storeName: string }[] | null
  couponGoodsList?: { goodsName: string }[] | null
  presentPrice?: Money
}

/** A month's income. Its total is `allCommission` and `commissionPrice`. */
export interface TechnicianWalletStatistics {
  allCommission?: Money
  commissionPrice?: Money
  manualCommission?: Money
  serviceCommission?: Money
  basePay?: Money
  beautyCommission?: Money
  deductAmount?: Money
  itemCardCommission?: Money
  saleCommission?: Money
  rechargeCommission?: Money
}

export interface TechnicianWalletItem {
  id?: Id
  transactionNo?: string
  /** 0 to 6; 6 is taken off for a refund. */
  transactionType: Id
  amount: Money
  createTime: string
  /** 2 once it has come. */
  transactionStatus?: Id
}

export interface TechnicianWalletQuery {
  pageNum: number
  /** "YYYY-MM", else the current one. */
  month?: string
  date: SummaryPeriod
  transactionType?: string
}

/** Who shared, and for which company. */
export interface SharerQuery {
  companyId: Id
  techId: Id
}

/** What a technician earned by sharing items. */
export interface ShareStatistics {
  totalAmount?: Money
  serviceAmount?: Money
  cardAmount?: Money
}

export interface SharedItemQuery extends SharerQuery {
  current: number
  size: number
  shareType: 'project' | 'card'
  itemName: string
}

export interface SharedItem {
  id: Id
  itemId: Id
  /** Who shared it, and in which store. */
  shareTechId?: Id
  companyId?: Id
  itemMainUrl?: string
  itemName?: string
  commissionAmount?: Money
}

export interface SharedItemStatistics {
  totalAmount?: Money
  inviteNum?: number
}

/** An order that came through a shared item. */
export interface SharedItemOrder {
  id: Id
  avatar?: string
  customerName?: string
  createTime?: string
  payPrice?: Money
}
