import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { AverageSpend } from './storeFigures'

/** How a store does in a day, week, month or year. What has `compare` in its name is the change against the one before. */

export interface DashboardQuery {
  /** Left out for days that are named one by one. */
  dateType?: 'day' | 'week' | 'month' | 'year' | ''
  beginDate: string
  endDate?: string
}

export interface OrderTypeFigures {
  orderCurrentTotal?: number
  orderCurrentCompareOrderLast?: number
  cardCurrentTotal?: number
  cardCurrentCompareCardLast?: number
  serviceCurrentTotal?: number
  serviceCurrentCompareServiceLast?: number
  goodsCurrentTotal?: number
  goodsCurrentCompareGoodsLast?: number
  rechargeCurrentTotal?: number
  rechargeCurrentCompareRechargeLast?: number
  refundCurrentTotal?: number
  refundCurrentCompareRefundLast?: number
}

export interface CustomerFigures {
  currentNewCustomerTotal?: number
  compareNewCustomerTotal?: number
  currentStoreArrivalCustomerTotal?: number
  compareStoreArrivalCustomerTotal?: number
  /** What a customer spends at a time. */
  currentAverageRevenue?: Money
  compareAverageRevenue?: Money
}

/** A part of a whole, such as the orders that came in by one source. */
export interface PartFigure {
  label?: string | null
  currentTotal?: Money
  currentCompareLast?: Money
}

/** Each list has its own keys for the page, its size, the days and what is searched for. */
export interface DashboardListQuery {
  dateType?: DashboardQuery['dateType']
  beginDate?: string
  endDate?: string
  beginTime?: string
  endTime?: string
  date?: string
  /** Which figure they are behind. */
  viewType?: string
  type?: string
  /** 1 arrived, 0 not arrived, 2 both. */
  status?: Id
  storeId?: Id
  keyWords?: string
  keyWord?: string
  keyword?: string
  current?: number
  size?: number
  pageNum?: number
  pageSize?: number
}

/** Who paid. */
export interface PayingMember {
  customerId: Id
  memberAvatar?: string
  nickname?: string
  mobilePhone?: string
  currentTotal?: Money
}

/** Whose services were charged off. */
export interface ServedMember extends Omit<PayingMember, 'currentTotal'> {
  verifyRevenue?: Money
}

/** Who ordered, and how often. */
export interface OrderingMember {
  customerId: Id
  customerAvatar?: string
  customerNickname?: string
  currentTotal?: number
}

export interface ListedMember {
  id: Id
  avatar?: string
  nickname?: string
  mobilePhone?: string
}

export interface AverageMember extends AverageSpend {
  objectPhone?: string
}
