import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { SummaryPeriod } from './summary'

/** Technicians by what they took, or by the customers that they served. */
export interface TechRankingQuery {
  dateType: SummaryPeriod
  itemType: string
  /** A month that was chosen: its first day, or "YYYY-MM" for customers. */
  date?: string
}

export interface RankedTech {
  techName?: string
  amount?: Money
  count?: number
}

export interface RankedStore {
  storeName?: string
  amount?: Money
}

export interface StockRankingQuery {
  /** The first of a month, "YYYY-01" for a year, or empty. */
  dateTime: string
  /** What went out, or what came in. */
  recordType: 0 | 1
  dateType: SummaryPeriod
}

export interface RankedStock {
  consumablesName?: string
  count?: number
}

export interface ItemRankingQuery {
  /** Empty for all stores. */
  storeId: Id
  startTime: string
  endTime: string
  current: number
}

export interface RankedItem {
  itemName?: string
  amount?: Money
}

/** A page of items lies in its only record. */
export interface ItemRanking {
  records?: { list?: RankedItem[] | null }[] | null
}
