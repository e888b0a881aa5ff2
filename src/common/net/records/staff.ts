import type { Money } from '@/common/utils/money'
import type { Id } from './common'

export interface CompanyUser {
  id: Id
  name: string
  realName?: string
  avatar?: string
  mobilePhone?: string
  companyId?: Id
  type?: string
  jobStatus?: string
  status?: string
  /** The share in the order that the list was asked for, as a fraction of 1. */
  ratio?: number
}

export interface BillingSeller {
  id: Id
  name: string
  avatar?: string
  checked?: boolean
  showAmount?: boolean
  /** The commission. */
  amount?: Money
}

/** Whose segmented performance an order counts toward. */
export interface BillingCounselor {
  id: Id
  name: string
  avatar?: string
  mobilePhone?: string
  checked?: boolean
}

export interface ConsumptionTechnician {
  id: Id
  name?: string
  realName?: string
  avatar?: string
  checked?: boolean
  showAmount?: boolean
  /** The hand fee. */
  amount?: Money
}
