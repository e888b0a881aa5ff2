import type { Money } from '../../utils/money'
import type { Id } from './common'

/** How many customers lie in a group. */
export interface IndicatorCount {
  indicatorName?: string | null
  indicatorCount?: number | null
}

/** What the report says of an indicator: "0" is to be raised, "3" is good. */
export interface ReportRemark {
  type?: number | string
  currentCount?: Money
  totalCount?: Money
}

export interface BusinessReportQuery {
  /** "2026-11", or "2026" */
  date: string
  dateType: 'month' | 'year'
  storeId: Id
}

/** What the server makes of a store's month or year. What begins with `compare` is a change in percent. */
export interface BusinessReport {
  id?: Id
  /** The scheme that it recommends. */
  strategy?: { id?: Id; useProjectId?: Id | null } | null

  grossMargin?: Money
  compareGrossMargin?: Money
  monthHrEfficiency?: Money
  compareMonthHrEfficiency?: Money
  repurchaseRate?: Money
  compareRepurchaseRate?: Money

  effectRemark?: ReportRemark | null
  passengerFlowVolumeRemark?: ReportRemark | null
  serviceQualityRemark?: ReportRemark | null
  customerNumRemark?: ReportRemark | null
  serviceAttitudeRemark?: ReportRemark | null
  costPerformanceRemark?: ReportRemark | null

  activeCustomerNum?: number
  passengerFlowVolume?: number
  newCustomerNum?: number
  dailyPassengerFlowVolume?: number
  totalBusinessAmount?: Money
  totalConsumptionAmount?: Money
  averagePerCustomerTransaction?: Money
  consumptionPerformance?: Money
  salesPerformance?: Money
  practicalOperationPerformance?: Money

  productCost?: Money
  fixedCost?: Money
  costRate?: Money
  costPerformanceScore?: Money
  serviceAttitudeScore?: Money
  effectScore?: Money

  roomNum?: number
  bedNum?: number
  customerNum?: number

  ageList?: IndicatorCount[] | null
  saleAmountList?: IndicatorCount[] | null
  gradeList?: IndicatorCount[] | null
  customerCompactnessList?: IndicatorCount[] | null
  customerPreferenceList?: IndicatorCount[] | null
}

/** A cost that the system doesn't record itself, such as the rent. */
export interface FixedCostCategory {
  id: Id
  code: string
  categoryName: string
}

export interface FixedCostCmd {
  /** "2026-11" */
  month: string
  storeId: Id
  itemList: { amount: string; subjectCode: string; subjectId: Id }[]
}
