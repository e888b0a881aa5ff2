import type { Money } from '../../utils/money'
import type { Id } from './common'

/** Balances that the server keeps for staff accounts. */
export interface CompanyUserWallet {
  /** Whose it is. */
  userId: Id
  userName?: string
  totalBalance?: Money
  availableBalance?: Money
  freezeBalance?: Money
}

export interface CompanyUserWalletItem {
  id?: Id
  /** Only the part before the first "_" means anything to people. */
  transactionNo?: string
  /** 0 to 6; 6 is taken off again for a refund. */
  transactionType?: Id
  amount?: Money
  discountAmount?: Money
  /** The balance before, and after. */
  currentBalance?: Money
  afterBalance?: Money
  userName?: string
  mobilePhone?: string
  remark?: string
}
