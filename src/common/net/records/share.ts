import type { Money } from '../../utils/money'
import type { Id } from './common'
import type { CouponItem } from './memberDetail'

/** What staff and members gain by what they pass on to others. */

/** Of a store, or with an empty id of all of them. */
export interface SharersQuery {
  current: number
  size: number
  companyId: Id
}

/** A technician, with the commission for what was bought through their shares in one store. */
export interface TechShareLog {
  shareTechId: Id
  companyId: Id
  techName?: string
  avatar?: string
  commissionAmount?: Money
}

export interface ShareGains {
  /** Coupons. */
  couponCount?: number
  /** Project cards. */
  treatmentCount?: number
}

export interface CustomerShareLog {
  shareCustomerId: Id
  shareCustomerName?: string
  shareCustomerAvatar?: string
  customerShareGetLogStatisticVo?: ShareGains | null
}

export interface CustomerShareStatistic extends ShareGains {
  shareCustomerAvatar?: string
  shareCustomerName?: string
  shareCustomerMobilePhone?: string
  inviteTotalNum?: number
}

/** 1: a member, no technician. */
export interface CustomerShareQuery {
  customerId: Id
  personType: 1
}

/** Somebody whom a member's shares brought in. */
export interface CustomerShareInvitee {
  id?: Id
  toShareCustomerAvatar?: string
  toShareCustomerName?: string
  createTime?: string
}

export interface SharedCoupon extends CouponItem {
  /** From when on it can be used. */
  startTime?: string
}
