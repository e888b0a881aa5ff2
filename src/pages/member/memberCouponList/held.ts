import { worthOf } from '@/business/gift/coupon'
import type { CouponItem } from '@/common/net/records/memberDetail'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'

/** A coupon as its holder sees it: what it is worth to her, how long she has, and for what. */

export const stamps: Record<string, string> = { 2: '已使用', 3: '已过期' }

export const worth = (coupon: CouponItem) =>
  // no discount names what one has to spend
  same(coupon.useRule, 2) ? { figure: coupon.reductionRate, unit: '折', from: '' } : worthOf(coupon)

export function validity({ startDate, expireDate }: CouponItem, today: string) {
  if (expireDate === today) return { text: '今日到期', soon: true }
  if (expireDate === $day(today).add(1, 'day').format('YYYY-MM-DD')) return { text: '明日到期', soon: true }
  return { text: `有效日期：${startDate ?? ''}~${expireDate ?? ''}`, soon: false }
}

export function rules({ startHour, expireHour, useScope, goodsName }: CouponItem) {
  const hours = `·${startHour ?? ''}~${expireHour ?? ''}可用`
  if (useScope === 'goods') return [hours, `·限${goodsName ?? ''}可用`]
  return useScope === 'all' ? [hours, '·全部商品可用'] : [hours]
}
