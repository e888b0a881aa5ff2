import type { Id } from '@/common/net/records/common'
import type { ComputeType, CustomerService, PayingCard } from '@/common/net/records/verify'
import { exact, type Money, rounded, twoDecimals } from '@/common/utils/money'

/** What the verification form consumes, line by line. */

/** Somebody who served, with the hand fee. */
export interface VerifyTechnician {
  id: Id
  name?: string
  realName?: string
  avatar?: string
  /** Empty until it is typed or split. */
  amount: Money
}

/** What could be consumed, filled in. */
export interface VerifyLine extends Omit<CustomerService, 'serviceItemList'> {
  id?: Id
  /** The item's price; `servicePrice` is what is consumed. Empty on a time card. */
  price?: Money
  servicePrice: Money
  /** The price tiers. */
  servicePriceList?: { costAmount: Money }[] | null
  /** The number of the card that pays. */
  verifyCode?: string | null
  num?: number
  computeType?: ComputeType
  sellers: VerifyTechnician[]
  /** Of a record that is changed: the card that paid, as it was before. */
  cardVo?: PayingCard | null
  /** Of a voucher. */
  receiptCode?: string
  dealPrice?: string
  isAverageMode?: '0'
}

/** The chosen lines by `serviceId`. One that stands twice in a record has a key of its own there. */
export type VerifyLines = Record<string, VerifyLine>

/** The line's hand fee, evenly to the cent; the last one takes the rest. */
export function calcSellersAmount<Person extends object>(
  sellers: Person[],
  serviceFee: Money | undefined,
): (Person & { amount: string })[] {
  const share = sellers.length ? rounded(exact(serviceFee).div(sellers.length)) : 0
  const last = exact(serviceFee).minus(exact(share).times(sellers.length - 1))
  return sellers.map((one, at) => ({ ...one, amount: twoDecimals(at < sellers.length - 1 ? share : last) }))
}
