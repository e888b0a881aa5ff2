import type { Money } from '../../utils/money'

/** Today, this week, this month or this year: the server reckons the days. */
export type SummaryPeriod = 0 | 1 | 2 | 3

/** A kind of what is summed up, or a day of one kind. Each summary fills the figures that it is about. */
export interface SummaryEntry {
  itemName?: string
  itemType?: string
  amount?: Money
  backOrderAmount?: Money
  count?: number
  payCount?: number
  backCount?: number
}

export interface SummaryEntries {
  list?: SummaryEntry[] | null
}

/** One kind, day by day through a month, "YYYY-MM". */
export interface SummaryMonthQuery {
  dateType: 2
  itemType: string
  date: string
}
