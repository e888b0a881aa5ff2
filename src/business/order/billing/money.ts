import type { Id } from '@/common/net/records/common'
import type { BillingLineItem, SaleCommission } from '@/common/net/records/item'
import type { Order, RechargeCommissionTier } from '@/common/net/records/order'
import type { BillingSeller } from '@/common/net/records/staff'
import { evenShare, exact, type Money, rounded, sum, total, twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { holdsMoney } from '../states'
import { type BillingForm, type BillingKind, billingKinds } from './form'

type PriceField = 'terracePrice' | 'price' | 'salePrice' | 'goodsPrice'
type Price = Money | undefined

export const isThere = (price: Money | null | undefined): boolean => price !== undefined && price !== null
export const isEqual = (one: Money | null | undefined, other: Money | null | undefined) =>
  isThere(one) && isThere(other) && exact(one).eq(exact(other))
const isNotZero = (price: Money | null | undefined) => Number(price ?? 0) !== 0

/** The price that 改价 edits. */
export function editablePrice(kind: BillingKind, line: BillingLineItem): Price {
  const field = billingKinds[kind].priceField
  if (field === 'spec') return line.spec ? line.spec.data.goodsPrice : undefined
  return line[field ?? 'price'] ?? line.goodsPrice
}

export const isChanged = ({ oldPrice }: BillingLineItem) => isThere(oldPrice)

/** Gives a line another price for this order and keeps the one it had before its first change. */
export function changePrice(kind: BillingKind, line: BillingLineItem, price: Money) {
  line.oldPrice ??= editablePrice(kind, line)
  const field = billingKinds[kind].priceField
  if (field !== 'spec') line[field ?? 'price'] = price
  else if (line.spec) line.spec = { ...line.spec, data: { ...line.spec.data, goodsPrice: price } }
}

/** Lines bring up to four prices, and which one leads depends on what is counted. A changed price leads everywhere. */
function priceOf(kind: BillingKind, line: BillingLineItem, fields: PriceField[], counts = isThere): Price {
  if (isChanged(line) || line.spec) return editablePrice(kind, line)
  return fields.map(field => line[field]).find(counts)
}

/** What one unit adds to the order total. Goods have a price once their spec is chosen. */
export const unitPrice = (kind: BillingKind, line: BillingLineItem) =>
  kind === '商品'
    ? editablePrice(kind, line)
    : priceOf(kind, line, ['terracePrice', 'price', 'salePrice', 'goodsPrice'])

/** What stands beside a chosen line; nothing for a free one. */
export const linePrice = (kind: BillingKind, line: BillingLineItem) =>
  priceOf(kind, line, ['terracePrice', 'price', 'goodsPrice', 'salePrice'], isNotZero)

/** What a row of the item picker shows where its price can be changed. */
export const rowPrice = (kind: BillingKind, line: BillingLineItem) =>
  priceOf(kind, line, ['goodsPrice', 'terracePrice', 'price', 'salePrice'])

/** Of a payment in two parts an order names the wallet's apart; a form holds both in one. */
export const receivedOf = ({ payMode, payPrice, walletPayPrice }: Order): Money =>
  ['wxAndWallet', 'aliAndWallet'].includes(payMode ?? '') ? sum([payPrice, walletPayPrice]) : (payPrice ?? 0)

/** What an order holds of a member's wallet. */
export function heldOfWallet(order: Order, memberId: Id): Money {
  const { customerId, payMode, payPrice = 0, walletPayPrice = 0 } = order
  if (!holdsMoney(order) || !same(customerId, memberId)) return 0
  return payMode === 'wallet' ? payPrice : walletPayPrice
}

type Lines = Pick<BillingForm, 'billingType' | 'service'>

export const countOf = (kind: BillingKind, line: BillingLineItem) => exact(line.buyNum ?? (kind === '商品' ? 1 : 0))

/** The order total. */
export const seviceTotal = ({ billingType: kind, service }: Lines) =>
  twoDecimals(total(service.map(line => exact(unitPrice(kind, line)).times(countOf(kind, line)))))

function share(amount: Money, sellers: BillingSeller[]) {
  for (const seller of sellers) seller.amount = evenShare(amount, sellers.length)
}

/** Goods say it in their spec. */
const termsOf = (kind: BillingKind, line: BillingLineItem): SaleCommission | undefined =>
  kind === '商品' ? (line.spec || undefined)?.data : line

/** What a line brings the sellers; undefined when the catalogue doesn't say how to count it. */
function saleFeeOf(kind: BillingKind, line: BillingLineItem, price: Price) {
  const terms = termsOf(kind, line)
  if (!terms) return exact(0)
  const count = countOf(kind, line)
  if (same(terms.commissionMode, 0)) return exact(terms.saleFee || line.saleCommissionPrice).times(count)
  if (same(terms.commissionMode, 1)) return exact(price).times(count).times(exact(terms.saleRate)).div(100)
}

function commissionOf({ billingType: kind, service }: Lines, price: (line: BillingLineItem) => Price) {
  const fees = service.map(line => saleFeeOf(kind, line, price(line)))
  return { all: total(fees).toNumber(), isKnown: !fees.includes(undefined) }
}

type Sale = Lines & Pick<BillingForm, 'salesman'>

/**
 * Works out the commission of the lines and shares it among the sellers. Their amounts stay where a line's commission
 * can't be told, and on a recharge, which has a commission of its own. Returns the total for the people picker.
 */
export function updateTotalSaleFee(form: Sale) {
  const { all, isKnown } = commissionOf(form, line => linePrice(form.billingType, line))
  if (isKnown && form.billingType !== '充值') share(all, form.salesman)
  return all
}

/**
 * The same while the received amount is typed: percentages count from that amount. Lines of an order that is edited
 * say nothing of commission: its sellers keep theirs.
 */
export function changeReceived(form: Sale & Pick<BillingForm, 'received'>) {
  const { all } = commissionOf(form, () => form.received)
  if (form.service.some(line => isThere(termsOf(form.billingType, line)?.commissionMode))) share(all, form.salesman)
  return all
}

/** The commission of a recharge. Tiers with two bounds leave both out; of several that match the last one counts. */
export function rechargeFn(recharge: Money, tiers: RechargeCommissionTier[]) {
  const amount = Number(recharge)
  const matching = tiers.filter(tier => {
    const from = Number(tier.minAmount)
    const to = Number(tier.maxAmount)
    if (from && to) return from < amount && amount < to
    return from ? amount >= from : to ? amount <= to : false
  })
  const rate = exact(matching.at(-1)?.commissionRate)
  return rounded(exact(recharge).times(rate).div(100))
}

/** Each seller gets a recharge's whole commission; `onlyMissing` leaves alone what was typed. */
export function giveRechargeCommission(
  { recharge, salesman }: Pick<BillingForm, 'recharge' | 'salesman'>,
  tiers: RechargeCommissionTier[],
  onlyMissing = false,
) {
  for (const seller of salesman) if (!onlyMissing || !Number(seller.amount)) seller.amount = rechargeFn(recharge, tiers)
}

/** What a recharge adds to the wallet: "120元（100+20赠送）". */
export const arrivingText = ({ recharge, present }: Pick<BillingForm, 'recharge' | 'present'>) =>
  `${sum([recharge, present])}元（${recharge || 0}+${present || 0}赠送）`

/** The amount that a service is consumed with, as long as nobody types another one. */
export const consumedPrice = (line: BillingLineItem): Money =>
  priceOf('服务项目', line, ['terracePrice', 'price', 'goodsPrice']) ?? ''
