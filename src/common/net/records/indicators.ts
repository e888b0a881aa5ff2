import type { Money } from '../../utils/money'
import type { Id } from './common'

/** How a store does in a month, in seven figures. */
export type Indicator =
  | 'passengerFlowVolume'
  | 'averageAmount'
  | 'practicalOperationPerformance'
  | 'productPerformance'
  | 'consumePerformance'
  | 'cashPerformance'
  | 'annualCapacity'

export interface IndicatorsQuery {
  storeId?: Id
  /** A day of the month, "YYYY-MM-DD". */
  date: string
  dateType: 'month'
}

export interface IndicatorStore {
  id: Id
  name: string
}

export type SixIndicatorFigures = Partial<Record<Indicator, Money | null>>

export interface IndicatorSets {
  /** The back office holds the store's costs: its indicators can be estimated. */
  costAllocationIsExist?: boolean
  spatialIndicator?: SixIndicatorFigures | null
  mustIndicator?: SixIndicatorFigures | null
}

/** Beside each figure its changes in percent, and by how much it lies above the target. */
type Told = `${Indicator}${'' | 'CompareWithLastCycle' | 'CompareWithLastYearCycle' | 'Goal'}`

export interface SixIndicatorRealtime extends Partial<Record<Told, Money | null>> {
  resultAnalysisAndSuggestedConfVo?: IndicatorAnalysis | null
}

export interface IndicatorAnalysis {
  resultAnalysisList?: string[] | null
  suggestedConfTaskList?: SuggestedConfTask[] | null
}

/** A measure that the server suggests. It goes back whole when it becomes a task. */
export interface SuggestedConfTask {
  fillContent: string
  existTask: boolean
  /** As the task board counts them. */
  taskType: Id
}

/** Rent and decoration in yuan. */
export interface IndicatorEstimateQuery {
  annualRent: number
  generalDecoration: number
  bedNumber: number
  nowActiveCustomerNum: number
}

export interface IndicatorEstimate {
  fixedCost?: Money
  consumePerformance?: Money
  practicalOperationPerformance?: Money
  cashPerformance?: Money
  nowActiveCustomerNum?: Money
  dueActiveCustomerNum?: Money
  activeCustomerDifNum?: Money
  newCustomerDevNum?: Money
}

/** What makes up an indicator, a page at a time. */
export interface IndicatorPageQuery extends IndicatorsQuery {
  companyCode: string
  pageNum: number
  pageSize: number
  indicatorRealTimeValue?: Money | null
  keyword: string
}

export interface IndicatorOrdersQuery extends IndicatorPageQuery {
  type?: 'goods'
  refundStatus: 'un_apply'
  /** Those of the whole year. */
  annual?: 1
}

export interface RevenueIndicatorRecord {
  orderId: Id
  orderCode?: string
  customerPhone?: string
  totalPrice?: Money
  payPrice?: Money
  discountsPrice?: Money
  /** Of the indicator, in percent. */
  proportion?: Money
  payTime?: string
}

export interface VerifyConsumeIndicatorRecord {
  id: Id
  verifyCode?: string
  customerPhone?: string
  verifyType?: string
  verifyConsumeAmount?: Money
  /** Of the indicator, in percent. */
  proportion?: Money
  createTime?: string
}

export interface PassengerFlowRecord {
  customerId: Id
  customerName?: string
  customerAvatar?: string
  customerPhone?: string
  customerTags?: string[] | null
  arrivedTime?: string
}
