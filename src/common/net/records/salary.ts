import type { Money } from '../../utils/money'
import type { Id } from './common'

interface CommissionsByKind {
  itemCardCommission?: Money | null
  saleCommission?: Money | null
  serviceCommission?: Money | null
  rechargeCommission?: Money | null
}

/** What a technician's wallet was given in a month. */
export interface WalletStatistics extends CommissionsByKind {
  userName?: string
}

export interface WalletItemQuery {
  transactionType: number
  pageNum: number
  pageSize: number
}

/** What somebody earns in a month. */
export interface SalaryBill extends CommissionsByKind {
  techId: Id
  techName?: string
  techAvatar?: string
  storeId?: Id
  storeName?: string
  createTime?: string
  baseSalary?: Money | null
  deduction?: Money | null
  /** For medical aesthetics. */
  commission?: Money | null
  /** Of single items, and the commission for them. */
  salesAmount?: Money | null
  commissionPrice?: Money | null
  /** For what they served. */
  manualCommission?: Money | null
  /** Of orders that count towards them as the consultant. */
  counselorSaleAmount?: Money | null
  counselorSaleCommission?: Money | null
  /** The bill's total. */
  allCommission?: Money | null
  /** Unfolded by the user, until it comes anew. */
  showMore?: boolean
}

export interface BillQuery {
  /** Six digits, the year first. */
  date: string
  current: number
  size: number
}

export interface SalaryQuery extends BillQuery {
  /** A part of the name. */
  keyWord: string
  storeId?: Id
  /** A kind of staff. */
  type?: string
}
