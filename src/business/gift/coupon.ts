import type { Coupon, PromoCoupon } from '@/common/net/records/gift'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** Coupons by their `useRule`, in the order of the tabs. */
export const couponKinds = [
  { code: 1, name: '现金券' },
  { code: 2, name: '折扣券' },
  { code: 3, name: '满减券' },
] as const

/** The tabs of those who manage them. */
export const managedKinds = [
  { code: '1', name: '现金券' },
  { code: '3', name: '满减券' },
  { code: '2', name: '折扣券' },
]

/** The same as gifts and orders call them. */
export const couponStatus: Record<string, string> = { 1: '直降-现金券', 2: '折扣券', 3: '满减券' }

/** What a coupon is worth, in a line of text. Orders and consumptions have a word of their own for what it takes off. */
export function couponText({ useRule, spendingPrice, reductionRate, reductionPrice }: Coupon, off: '打' | '减' = '打') {
  if (same(useRule, 2)) return `满${spendingPrice ?? 0}打${reductionRate ?? 10}折`
  if (same(useRule, 3)) return `满${spendingPrice ?? 0}${off}${reductionPrice ?? 0}元`
  return `${reductionPrice ?? ''}`
}

const kindWords: Record<string, string> = { 1: '直降', 2: '折扣券' }
/** In a word, as greetings name them. */
export const kindWord = ({ useRule }: Coupon) => kindWords[`${useRule}`] ?? '满减券'

/** Beside a greeting's coupon, with its unit. */
export const amountOf = (coupon: Coupon) => `${couponText(coupon, '减')}${same(coupon.useRule, 1) ? '元' : ''}`

interface Words {
  sign?: string
  unit?: string
  /** Said of one that needs no spending. */
  free?: string
}
/** How pages say an amount: those that give coupons away, the one that manages them, and its older twin. */
export const couponWords = {
  given: { sign: '￥' },
  managed: { sign: '¥', free: '无门槛可用' },
  older: { unit: '元' },
} as const satisfies Record<string, Words>

/** The same in large figures, with what one has to spend below. */
export function worthOf(
  { useRule, spendingPrice, reductionRate, reductionPrice: figure }: Coupon,
  { free, ...amount }: Words = couponWords.given,
) {
  const from = `满${spendingPrice ?? 0}可用`
  if (same(useRule, 1)) return { ...amount, figure, from: free }
  if (same(useRule, 2)) return { figure: reductionRate, unit: '折', from }
  if (same(useRule, 3)) return { ...amount, figure, from }
}

/** Days that were typed before a period was chosen are still there. */
export const lastsDays = ({ validateType, validateDays }: Partial<PromoCoupon>) =>
  Boolean(validateDays) && !same(validateType, 2)

/** Until when it can be used, line by line. */
export function validityOf(coupon: Partial<PromoCoupon>) {
  const { validateDays, startDate, startHour, expireDate, expireHour } = coupon
  if (lastsDays(coupon)) return [`有效期：${validateDays}天`]
  const at = (name: string, date?: string | null, hour?: string | null) =>
    `${name}${date ?? ''} ${hour?.slice(0, 5) ?? ''}`.trim()
  return expireDate ? [at('开始：', startDate, startHour), at('结束：', expireDate, expireHour)] : []
}

/** On which days of the week, and for what. */
export function rulesOf({ weekDays, goodsName }: Pick<PromoCoupon, 'weekDays' | 'goodsName'>) {
  const days = (weekDays || '').replace(/\d/g, code => '日一二三四五六'[Number(code)]!).replaceAll(',', '、')
  // a list, or its names with commas between them
  const items = typeof goodsName === 'string' ? goodsName.split(',').filter(Boolean) : listOf(goodsName)
  return [...(days ? [`使用日期：星期${days}`] : []), `可使用项目：${items.join('、') || '全部项目'}`]
}
