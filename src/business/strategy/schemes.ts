import type { Id } from '@/common/net/records/common'
import { exact, type Money, twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'

/** What an indicator is held against its bound by. */
export const operators = [
  { type: '0', name: '小于', symbol: '<' },
  { type: '1', name: '等于', symbol: '=' },
  { type: '2', name: '大于', symbol: '>' },
  { type: '3', name: '小于等于', symbol: '<=' },
  { type: '4', name: '大于等于', symbol: '>=' },
]
/** Nothing for a code that isn't known. */
export const symbolOf = (operator?: Id | null) => operators.find(({ type }) => same(type, operator))?.symbol ?? ''

const kinds: Record<string, string> = { card: '项目卡', goods: '商品', service: '服务项目', suit: '套装' }
export const formatLabel = (kind: string) => kinds[kind] ?? '-'

/** In units of 10,000 yuan, which a null is 0 of; `whole` ones go without decimals. */
function units(value: Money | null | undefined, whole: boolean) {
  if (Number.isNaN(Number(value))) return '-'
  const amount = exact(value).div(10_000)
  return whole && amount.mod(1).eq(0) ? `${amount}` : twoDecimals(amount)
}
export const formatPrice = (value?: Money | null) => units(value, true)
export const revenueOf = (value?: Money | null) => units(value, false)
