import type { Money } from '../../utils/money'
import type { Id } from './common'

/** A day's figures of whoever reports. */
export interface DailyFigures {
  allIncome?: Money
  /** Customers received, and served. */
  reception?: number
  serviceCustomer?: number
  bookingNum?: number
  verifyAmount?: Money
  salesNum?: number
  /** Return visits. */
  reviewNum?: number
  expenseCardNum?: number
}

/** A picture, by which name depends on the form that it came from. */
export interface DailyPicture {
  fileUrl?: string
  fileType?: string
  accessory?: string
  resType?: string
}

export interface DailyReport extends DailyFigures {
  id: Id
  type?: string
  creatorAvatar?: string
  creatorName?: string
  createTime?: string
  completeJob?: string
  unfinishedJob?: string
  remark?: string
  dailyResVoList?: DailyPicture[] | null
}

/** What is sent: the day's figures as they came, with what was typed. */
export type DailyReportCmd = Omit<DailyReport, 'id'>

/** Those of one kind among whoever the user leads, or all of one store. */
export interface StoreDailyQuery {
  pageNum: number
  pageSize?: number
  type?: '' | 'technician'
  storeId?: Id
  /** These are empty for all. */
  beginDate?: string
  endDate?: string
  keyword?: string
}

/** How many technicians have written today's report, and how many haven't. */
export interface DailyWriteCounts {
  hasWrite: number
  notWrite: number
}
