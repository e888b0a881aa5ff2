import type { BillingLineItem } from '@/common/net/records/item'
import { exact, type Money, rounded, total } from '@/common/utils/money'
import { type BillingKind, billingKinds } from './form'
import { changePrice, countOf, editablePrice, isChanged, isThere, unitPrice } from './money'

/** What a line costs that was sold before, whatever the list says by now. */

export interface SoldLine {
  line: BillingLineItem
  /** The list's price at that time. */
  listed?: Money | null
  /** What it was sent with. Any other price than the list's was changed for the order. */
  sent?: Money | null
  /** Of a service: what it costs by now; null where the catalogue has lost it. */
  offered?: Pick<BillingLineItem, 'price' | 'terracePrice'> | null
}

const isEqual = (one: Money | null | undefined, other: Money | null | undefined) =>
  isThere(one) && isThere(other) && exact(one).eq(exact(other))

/**
 * Gives the lines of a saved order the prices that their rows had then. An order doesn't tell what the platform sold a
 * service for, which counts in place of the list's price: that is what the platform takes for it as long as the list is
 * the same, else what is left of the amount that was paid. A member pays just what changed prices come to; who walks in
 * may have paid another amount.
 */
export function priceAsSold(kind: BillingKind, sold: SoldLine[], paid: Money | undefined, isMember = false) {
  const field = billingKinds[kind].priceField
  const lines = sold.map(({ line }) => line)
  const sumOf = (some: BillingLineItem[], price: typeof unitPrice) =>
    total(some.map(line => exact(price(kind, line)).times(countOf(kind, line))))

  // a course card costs what its service costs, but may have been sent with the price of the whole card: where the list
  // has another one by now, only what was paid tells that from a changed price
  const missed = (ofCourse: (one: SoldLine) => Money | null | undefined) => {
    const costs = (one: SoldLine) => (one.line.type === 'course' ? ofCourse(one) : (one.sent ?? one.listed))
    const all = total(sold.map(one => exact(costs(one)).times(countOf(kind, one.line))))
    return all.minus(exact(paid)).abs()
  }
  const isWhole = missed(({ line }) => line.price).lt(missed(({ sent }) => sent))

  for (const { line, listed: known, sent, offered } of sold) {
    const listed = line.type === 'course' && isWhole ? (sent ?? known) : known
    const isAsService = line.type === 'course' && isThere(sent) && !isEqual(sent, listed)
    if (field && field !== 'spec') line[field] = (isAsService ? line.price : listed) ?? sent ?? undefined
    if (isThere(sent) && !isEqual(sent, editablePrice(kind, line))) changePrice(kind, line, sent || 0)
    line.terracePrice = isEqual(offered?.price, listed) ? offered?.terracePrice : undefined
  }

  const asSent = sumOf(lines, editablePrice)
  if (asSent.eq(exact(paid))) {
    // a price may have been changed to the very one of the list
    if (!sumOf(lines, unitPrice).eq(asSent))
      for (const line of lines) changePrice(kind, line, editablePrice(kind, line) ?? 0)
    return
  }
  const onPlatform = sold.filter(({ offered }) => offered === null || isThere(offered?.terracePrice))
  let untold = onPlatform
    .filter(({ line, listed, offered }) => !isChanged(line) && !isEqual(offered?.price, listed))
    .map(({ line }) => line)
  // an order that was edited may name the list of that day: then nobody has changed what went out as before
  if (isMember && !untold.length && sumOf(lines, unitPrice).gt(exact(paid))) {
    untold = onPlatform.map(({ line }) => line).filter(isChanged)
    for (const line of untold) Object.assign(line, { oldPrice: undefined, terracePrice: undefined })
  }
  const all = sumOf(untold, unitPrice)
  const left = exact(paid).minus(sumOf(lines, unitPrice)).plus(all)
  if (left.gt(0) && left.lt(all))
    for (const line of untold) line.terracePrice = rounded(exact(line.price).times(left).div(all))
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
