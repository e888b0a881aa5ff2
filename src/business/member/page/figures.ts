import type { MemberConsumeStatistics } from '@/common/net/records/member'
import { exact, type Money, rounded, twoDecimals } from '@/common/utils/money'

/** What of a member's wallet was paid in and can be spent. */
export function computedBalance({ balance, presentAmount }: MemberConsumeStatistics) {
  const left = rounded(exact(balance).minus(exact(presentAmount)))
  return Number.isInteger(left) && left ? `${left}` : twoDecimals(left)
}

/** As the server sends it; none reads "0.00", or "0" where it isn't money. */
export const amountOf = (amount?: Money | null) => (Number(amount) ? amount : '0.00')
export const countOf = (count?: Money | null) => (Number(count) ? count : '0')
