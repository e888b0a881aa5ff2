import type { Money } from '../../utils/money'
import type { UploadItem } from '../upload'
import type { Id } from './common'

/** "0" came in, "1" went out. */
export type IncomeType = '0' | '1'

/** A line of a store's ledgers. */
export interface FinanceEntry {
  id?: Id
  amount?: Money
  /** The category's name. */
  dictType?: string
  remark?: string
}

export interface FinanceQuery {
  /** Six digits, as in "202612". */
  date: string
  incomeType: IncomeType
  current: number
  size: number
  storeId: Id
  /** A category, or empty for all. */
  subjectId: Id
}

export interface FinanceCmd {
  /** As it was typed. */
  amount: string
  /** The month that it belongs to, six digits. */
  createTime: string
  incomeType: IncomeType
  subjectId: Id
  remark: string
  companyCode: string
  companyId: Id
  /** The voucher, where there is one. */
  resList?: UploadItem[]
}

export interface AccountOverview {
  allProperty?: Money
  currentMonthRevenue?: Money
}
