import { exact, type Money } from '@/common/utils/money'

/** What every form for a store's order asks of its amount. */

/** A typed amount that is no plain decimal number counts as none, and so does the 0 taken over from a free item. */
export const isAmount = (paid: Money | undefined) =>
  typeof paid === 'number' ? paid !== 0 : /^(\d+\.?\d*|\.\d+)$/.test(paid ?? '')

/** The least that may be paid, in tenths of the price: not rounded, or the exact share would be refused. */
export const isBelowFloor = (price: Money | undefined, tenths: Money, paid: Money) =>
  exact(price).times(exact(tenths)).div(10).gt(exact(paid))

/** Says what is missing or wrong, if anything is. */
export type Check = () => string | false | undefined

export const firstOf = (checks: Check[]) => {
  for (const check of checks) {
    const wrong = check()
    if (wrong) return wrong
  }
}
