import type { Money } from '../../utils/money'

/** A store's figures for a period: what it comes to, how that compares with the period before, today, and yesterday. */
export interface HomeStatistics {
  storeRevenue?: Money
  storeCompareRevenue?: Money
  storeTodayRevenue?: Money
  storeCompareYesterdayRevenue?: Money

  verifyConsumeRevenue?: Money
  compareVerifyConsumeRevenue?: Money
  todayVerifyConsumeRevenue?: Money
  compareYesterdayVerifyConsumeRevenue?: Money

  orderAmount?: number
  todayOrderAmount?: number
  compareYesterdayOrderAmount?: number

  arrivalAmount?: number
  compareArrivalAmount?: number
  todayArrivalAmount?: number
  compareYesterdayArrivalAmount?: number

  averageRevenue?: Money
  compareAverageRevenue?: Money
  todayAverageRevenue?: Money
  compareYesterdayAverageRevenue?: Money

  newCustomerTotal?: number
  compareNewCustomerTotal?: number
  todayNewCustomerTotal?: number
  compareYesterdayNewCustomerTotal?: number
}

/** "month" and "year" are the current ones; the empty text goes with two dates, "YYYY-MM-DD". */
export interface Period {
  dateType: 'month' | 'year' | ''
  beginDate: string
  endDate: string
}
