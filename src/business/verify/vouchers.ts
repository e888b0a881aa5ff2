import type { Receipt, VoucherReply } from '@/common/net/records/verify'
import { type ApiReply, NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { VerifyLine } from './lines'

/** A group-buy voucher that was looked up: what it can be used for. */

/** One deal, to be settled by its first receipt. */
export interface VoucherDeal extends Omit<Receipt, 'receiptCode'> {
  receiptCode: string
  /** How often. */
  count?: number
  dealPrice: string
}

const hasSeveral = ({ bizType }: VoucherReply) => same(bizType, 205)

function dealsOf(found: VoucherReply): VoucherDeal[] {
  const receipts = hasSeveral(found)
    ? Object.values(found.receiptInfoMap ?? {}).map(list => ({ ...listOf(list)[0], count: listOf(list).length }))
    : [found]
  return receipts.flatMap(({ productItemId, dealTitle, receiptCode, count }) =>
    receiptCode ? [{ productItemId, dealTitle, receiptCode, count, dealPrice: twoDecimals(found.dealPrice) }] : [],
  )
}

/**
 * A voucher that was recognised may be used whatever the server says beside it, but for -1. Without `deals` the screen
 * keeps those that it has.
 */
export function vouchersIn(reply: ApiReply<VoucherReply | null>): { refusal?: string; deals?: VoucherDeal[] } {
  const isRefused = same(reply.code, -1)
  const deals = !isRefused && reply.data ? dealsOf(reply.data) : undefined
  if (isRefused || (!deals?.length && !succeeded(reply))) return { refusal: reasonOf(reply) || NO_NETWORK }
  return { deals }
}

/** The form's lines once a voucher was looked up. Several deals take the place of all, one comes below. */
export function withVoucher(lines: VerifyLine[], found: VoucherReply, deals: VoucherDeal[]): VerifyLine[] {
  const { dealImage, platformGoodsName, dealPrice, dealServiceFee } = found
  const added = deals.map(
    ({ productItemId, dealTitle, receiptCode, count, dealPrice: text }): VerifyLine => ({
      id: productItemId,
      serviceId: receiptCode,
      serviceName: dealTitle,
      receiptCode,
      residueCount: count,
      itemImages: dealImage,
      serviceType: platformGoodsName,
      servicePrice: dealPrice ?? 0,
      dealPrice: text,
      serviceFee: dealServiceFee ?? 0,
      sellers: [],
      isAverageMode: '0',
    }),
  )
  // looked up once more, a line keeps what was typed on it
  const known = (one: VerifyLine) => lines.find(({ serviceId }) => same(serviceId, one.serviceId))
  return hasSeveral(found) ? added.map(one => known(one) ?? one) : [...lines, ...added.filter(one => !known(one))]
}
