import type { BillingLineItem } from '@/common/net/records/item'
import { exact, type Money, total } from '@/common/utils/money'
import { type BillingKind, billingKinds } from './form'
import { changePrice, countOf, editablePrice, isChanged, isEqual, isThere, seviceTotal } from './money'

/** What a line costs that was sold before, whatever the list says by now. */

export interface SoldLine {
  /** Of a course card with the `price` that its service was sold for. */
  line: BillingLineItem
  /** The list's price when it was sold. */
  listed?: Money | null
  /** What it was sent with. Any other price than the list's was changed for the order. */
  sent?: Money | null
  /** Of a service: what the catalogue says of it by now, if it still has it. */
  offered?: Pick<BillingLineItem, 'terracePrice'> | null
}

/**
 * Gives the lines of a saved order the prices that they were sold for, and those that were changed for it. `undiscounted`
 * is what the order came to before less was paid for it.
 */
export function priceAsSold(kind: BillingKind, sold: SoldLine[], paid: Money | undefined, undiscounted?: Money) {
  const field = billingKinds[kind].priceField
  const isWhole = sentAsWhole(kind, sold, paid)
  for (const one of sold) {
    const { line, listed, sent } = one
    if (isWhole(one)) {
      // where no price was sent, the item's own would go out instead
      Object.assign(line, { price: line.price ?? listed, salePrice: sent ?? undefined, goodsPrice: undefined })
      continue
    }
    const before = line.type === 'course' ? line.price : listed
    if (field && field !== 'spec') line[field] = before ?? sent ?? undefined
    if (isThere(sent) && !isEqual(sent, editablePrice(kind, line))) changePrice(kind, line, sent || 0)
  }
  guessPlatformPrices(kind, sold, [paid, undiscounted])
}

/**
 * What the platform sells for less counts at its price, which an order doesn't tell. Today's is taken where the order
 * then comes to just one of its own sums. Any other amount may as well be a discount, and the list's price counts.
 */
function guessPlatformPrices(kind: BillingKind, sold: SoldLine[], sums: (Money | undefined)[]) {
  const atPlatform = sold.map(({ line, offered }) => ({ ...line, terracePrice: offered?.terracePrice }))
  const atPlatformTotal = seviceTotal({ billingType: kind, service: atPlatform })
  const isSold = sums.some(sum => isEqual(atPlatformTotal, sum))
  // an undefined one is set, too: the catalogue's would fill a gap
  for (const { line, offered } of sold) line.terracePrice = isSold ? offered?.terracePrice : undefined
}

/**
 * Tells the course cards that cost what their service costs, though they were sent with the price of the whole card, or
 * with none: so it is where the company changes no prices. A price that was sent counts where it makes up just what was
 * paid. If it isn't the list's, that may have changed since, and the sum nearer to what was paid decides.
 */
function sentAsWhole(kind: BillingKind, sold: SoldLine[], paid: Money | undefined) {
  type Test = (one: SoldLine) => boolean
  const isCourse: Test = ({ line }) => line.type === 'course'
  const isUnsent: Test = one => isCourse(one) && !isThere(one.sent)
  const isAsListed: Test = one => isUnsent(one) || (isCourse(one) && isEqual(one.sent, one.listed))
  const missed = (isWhole: Test) => {
    const priceOf = (one: SoldLine) => (isWhole(one) ? one.line.price : (one.sent ?? one.listed))
    const sum = total(sold.map(one => exact(priceOf(one)).times(countOf(kind, one.line))))
    return sum.minus(exact(paid)).abs()
  }
  if (missed(isUnsent).eq(0)) return isUnsent
  return missed(isCourse).lt(missed(isAsListed)) ? isCourse : isAsListed
}

/** The same once the list has been asked again: a row of today with the price that its line has in the order. */
export function keepPrice(kind: BillingKind, row: BillingLineItem, line: BillingLineItem) {
  const own = editablePrice(kind, line)
  // a line may have come without one
  if (!isThere(own)) return
  const { terracePrice, price, oldPrice, type } = line
  Object.assign(row, { terracePrice, price, oldPrice })
  const field = billingKinds[kind].priceField
  // of a course card the service's price is the one to change, not that of the whole card
  if (field && field !== 'spec') row[field] = type === 'course' && !isChanged(line) ? price : own
}
