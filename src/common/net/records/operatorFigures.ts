import type { Money } from '../../utils/money'
import type { PayModeFigure, RevenueFigures, SourceFigure, VerifyFigures } from './companyFigures'
import type { PaidOrders } from './itemRankings'

/** A card of the operator's home: what its rows come to in the period, and what today's do. */
export interface Integrated<Row> {
  monthList?: Row[] | null
  dayList?: Row[] | null
}

export type RevenueRow = Pick<RevenueFigures, 'allRevenue' | 'compareAllRevenue'>
export type VerifyRow = Pick<VerifyFigures, 'totalVerifyAmount' | 'compareTotalVerifyAmount'>
export type SourceRow = Pick<SourceFigure, 'orderSourceAmount' | 'compareAmount'>
export type PayModeRow = Pick<PayModeFigure, 'totalPrice' | 'compareAmount'>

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
