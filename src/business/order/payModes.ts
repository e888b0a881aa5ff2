import type { BillingCustomer } from '@/common/net/records/member'
import type { Order, PayMode } from '@/common/net/records/order'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, sum, twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { type BillingForm, isMember } from './billing/form'
import { heldOfWallet, receivedOf, seviceTotal } from './billing/money'

/** The ways to pay from the member's wallet, which no company's own list holds; so named in filters. */
export const walletModes: PayMode[] = [
  { dictCode: 'wallet', dictName: '余额' },
  { dictCode: 'aliAndWallet', dictName: '余额支付宝组合' },
  { dictCode: 'wxAndWallet', dictName: '余额微信组合' },
]

/** The company's own modes out of the server's list, none of them chosen. */
export const companyPayModes = (modes: PayMode[] | null | undefined): PayMode[] =>
  listOf(modes)
    .filter(mode => !walletModes.some(wallet => same(wallet.dictCode, mode.dictCode)))
    .map(mode => ({ ...mode, checked: false }))

/** How the part beside the wallet was paid. */
export const otherWay: Record<string, string> = { aliAndWallet: '支付宝', wxAndWallet: '微信' }

/** A mode of the wallet, alone or with another way for the rest. */
function walletMode(dictCode: string, balance: Money, rest: Money = 0): PayMode {
  const other = otherWay[dictCode]
  const wallet = `余额(¥${twoDecimals(balance)})`
  return { dictCode, dictName: other ? `${wallet} + ${other}(¥${twoDecimals(rest)})` : wallet }
}

/**
 * The company's modes, which keep their marks, and what the member's wallet offers for an amount: the wallet, or the
 * wallet and another way for the rest.
 */
export function payModesFor(companyModes: PayMode[], customer: BillingCustomer | '', amount: Money): PayMode[] {
  if (!customer || !isMember(customer)) return [...companyModes]
  const balance = sum([customer.actualBalance])
  const rest = sum([amount, -balance])
  const ways = balance <= 0 || rest <= 0 ? ['wallet'] : ['wxAndWallet', 'aliAndWallet']
  return [...companyModes, ...ways.map(way => walletMode(way, balance, rest))]
}

type Paid = Pick<BillingForm, 'customer' | 'received'>

/**
 * How the order that is edited took money from the member's wallet. As long as that is there and no more is to be paid,
 * it pays for the order again, whatever the wallet holds by now.
 */
function paidMode(order: Order | undefined, { customer, received }: Paid): PayMode | undefined {
  const held = order && customer ? heldOfWallet(order, customer.id) : 0
  if (!order || !Number(held) || exact(received).gt(exact(receivedOf(order)))) return
  return walletMode(order.payMode!, held, Math.max(0, sum([received, -held])))
}

/** The billing page's list. An order that is edited has its pay mode chosen until the user chooses another. */
export function getOrderPayModeOne(
  companyModes: PayMode[],
  form: Pick<BillingForm, 'billingType' | 'service' | 'payArrayType'> & Paid,
  edited?: Order,
): PayMode[] {
  const modes = payModesFor(companyModes, form.billingType === '充值' ? '' : form.customer, seviceTotal(form))
  const own = paidMode(edited, form)
  if (own && !modes.some(({ dictCode }) => dictCode === own.dictCode)) modes.push(own)
  for (const mode of modes)
    if (form.payArrayType && [mode.dictCode, mode.dictName].some(way => same(way, form.payArrayType)))
      mode.checked = true
  return modes
}

export function choosePayMode(modes: PayMode[], dictCode: string, form?: { payArrayType?: string }) {
  for (const mode of modes) mode.checked = same(mode.dictCode, dictCode)
  if (form?.payArrayType) form.payArrayType = ''
}

/** The code that the order is sent with. */
export const chosenPayMode = (modes: PayMode[]) => modes.find(mode => mode.checked)?.dictCode ?? ''

/** The wallet alone is to pay and doesn't hold the order total. */
export const exceedsBalance = (
  modes: PayMode[],
  form: Pick<BillingForm, 'billingType' | 'service'> & Paid,
  edited?: Order,
) =>
  chosenPayMode(modes) === 'wallet' &&
  paidMode(edited, form)?.dictCode !== 'wallet' &&
  exact(seviceTotal(form)).gt(exact((form.customer || undefined)?.actualBalance))

/** What was paid, or is to be paid, in its parts: each way and its amount. */
export function paidParts({
  payMode = '',
  walletPayPrice,
  payPrice,
}: Pick<Order, 'payMode' | 'walletPayPrice' | 'payPrice'>): [way: string, amount: string][] {
  const other = otherWay[payMode]
  if (!other) return [['', `￥${twoDecimals(payPrice)}`]]
  return [
    ['余额', `¥${twoDecimals(walletPayPrice)}`],
    [other, `¥${twoDecimals(payPrice)}`],
  ]
}
