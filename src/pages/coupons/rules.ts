import { lastsDays } from '@/business/gift/coupon'
import type { PromoCoupon } from '@/common/net/records/gift'

export function validityLine(coupon: PromoCoupon) {
  const { validateDays, expireDate, expireHour } = coupon
  if (lastsDays(coupon)) return `有效期:${validateDays}天`
  return expireDate ? `有效期:${expireDate} ${expireHour ?? ''}`.trim() : ''
}

const dayOf = (code: string) => '日一二三四五六'[Number(code)] ?? ''

/** What its use depends on. */
export function conditionsOf({ spendingPrice, weekDays, goodsName }: Partial<PromoCoupon>) {
  const days = (weekDays || '').split(',').filter(Boolean).sort().map(dayOf).join(',')
  return [
    `使用规则：${spendingPrice ? `满${spendingPrice}可用` : '无使用门槛'}`,
    ...(days ? [`使用日期：星期${days}`] : []),
    `使用范围：${goodsName ?? '全平台'}`,
  ]
}
