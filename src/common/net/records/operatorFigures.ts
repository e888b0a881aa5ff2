import type { Money } from '../../utils/money'
import type { PaidOrders } from './itemRankings'

/** A card of the operator's home: what its rows come to in the period, and what today's do. */
export interface Integrated<Row> {
  monthList?: Row[] | null
  dayList?: Row[] | null
}

/** Goes without `dateType` for some days; a month or year without `endDate`. */
export interface IntegratedQuery {
  dateType: 'month' | 'year' | ''
  beginDate: string
  endDate: string
}

export interface RevenueRow {
  allRevenue?: Money
  compareAllRevenue?: Money
}

export interface VerifyRow {
  totalVerifyAmount?: Money
  compareTotalVerifyAmount?: Money
}

export interface SourceRow {
  orderSourceAmount?: Money
  compareAmount?: Money
}

export interface PayModeRow {
  totalPrice?: Money
  compareAmount?: Money
}

/** Customers of whom some have arrived. */
export interface ArrivalRate {
  /** In percent. */
  finishedRate?: Money
  count?: number
  compareCount?: number
  finishedCount?: number
  compareFinishedCount?: number
  notFinishedCount?: number
  compareNotFinishedCount?: number
}

export interface ServiceOrderFigures {
  revenueAmount?: Money
  compareRevenueAmount?: Money
  totalOrderNumber?: number
  onlineOrderNumber?: number
  compareOnlineOrderNumber?: number
  offlineOrderNumber?: number
  compareOfflineOrderNumber?: number
  salesCommission?: Money
  compareSalesCommission?: Money
  /** Hand fees. */
  handworkCost?: Money
  compareHandworkCost?: Money
}

export interface GoodsOrderFigures {
  revenueAmount?: Money
  payModeStatisticsVoList?: PaidOrders[] | null
  orderTotalCount?: number
  payTotalCount?: number
  onlineCount?: number
  compareOnlineCount?: number
  offlineCount?: number
  compareOfflineCount?: number
  saleFee?: Money
  compareSaleFee?: Money
}
