import type { OrderSeller } from '@/common/net/records/order'
import type { SellerShare } from '@/common/net/records/staff'
import { exact, total } from '@/common/utils/money'

/** How sellers share the commission of an order. The amounts of the billing page are something else. */

/** What is wrong with shares in percent; nothing where they add up to 100. */
export function faultOfShares(shares: number[]): string {
  const all = total(shares).toNumber()
  if (all > 100) return '提成总和不能大于100'
  return all < 100 ? '提成总和不能小于100' : ''
}

/** The sellers of a new order, as it is sent. */
export const sellersOf = (sellers: SellerShare[]): OrderSeller[] =>
  sellers.map(({ divide, id }) => ({ percent: divide, saleId: id }))

/** A line of the form. Some forms put other words between the name and the share. */
export const sellerText = ({ name, divide }: SellerShare, between = '，占') => `${name}${between}${divide}%`

/** The share that a saved order tells as a fraction of 1. */
export const percentOf = (ratio?: number | null) => exact(ratio).times(100).round().toNumber()
