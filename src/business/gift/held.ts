import type { CouponItem } from '@/common/net/records/memberDetail'
import { $day, today } from '@/common/utils/day'

/** A coupon as its holder sees it: how it stands, how long she has, and for what. */

export const stamps: Record<string, string> = { 2: '已使用', 3: '已过期' }

/** On its last two days nothing else matters. */
export function soonOver({ expireDate }: CouponItem, day = today()) {
  if (expireDate === day) return '今日到期'
  return expireDate === $day(day).add(1, 'day').format('YYYY-MM-DD') ? '明日到期' : undefined
}

/** With its days, where the page has them among the rules. */
export function limitsOf({ startHour, expireHour, useScope, goodsName }: CouponItem, days?: string) {
  const scopes: Record<string, string> = { goods: `限${goodsName ?? ''}可用`, all: '全部商品可用' }
  return [`${startHour ?? ''}~${expireHour ?? ''}可用`, days, scopes[useScope ?? '']]
    .filter(line => line !== undefined)
    .map(line => `·${line}`)
}
