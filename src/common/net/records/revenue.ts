import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { SummaryPeriod } from './summary'

/** A company's revenue of a day, week, month or year. */
export interface RevenueQuery {
  dateType: SummaryPeriod
  /** The period's first day, or empty: the server takes the one that is now. */
  dateTime: string
}

/** An hour of a day, a day of a week or month, or a month of a year. */
export interface RevenueMoment {
  time?: number | string
  number?: Money
}

export interface StoreRevenue {
  storeId: Id
  storeName?: string
  amount?: Money
}
