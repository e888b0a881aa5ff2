import { worthOf } from '@/business/gift/coupon'
import type { CouponItem } from '@/common/net/records/memberDetail'
import { same } from '@/common/utils/same'

/** What a coupon is worth to its holder, and how long she has. */

export const worth = (coupon: CouponItem) =>
  // no discount names what one has to spend
  same(coupon.useRule, 2) ? { figure: coupon.reductionRate, unit: '折', from: '' } : worthOf(coupon)

export const until = ({ startDate, expireDate }: CouponItem) => `有效日期：${startDate ?? ''}~${expireDate ?? ''}`
