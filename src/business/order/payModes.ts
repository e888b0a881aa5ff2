import type { BillingCustomer } from '@/common/net/records/member'
import type { Order, PayMode } from '@/common/net/records/order'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { type BillingForm, isMember } from './form'
import { seviceTotal } from './money'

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

/**
 * The company's modes, which keep their marks, and what the member's wallet offers for an amount: the wallet, or the
 * wallet and another way for the rest.
 */
export function payModesFor(companyModes: PayMode[], customer: BillingCustomer | '', amount: Money): PayMode[] {
  if (!customer || !isMember(customer)) return [...companyModes]
  const balance = exact(customer.actualBalance)
  const wallet = `余额(¥${balance.toFixed(2)})`
  if (balance.lte(0) || balance.gte(exact(amount))) return [...companyModes, { dictCode: 'wallet', dictName: wallet }]
  const rest = `(¥${exact(amount).minus(balance).toFixed(2)})`
  return [
    ...companyModes,
    { dictCode: 'wxAndWallet', dictName: `${wallet} + 微信${rest}` },
    { dictCode: 'aliAndWallet', dictName: `${wallet} + 支付宝${rest}` },
  ]
}

/** The billing page's list. An order that is edited has its pay mode chosen until the user chooses another. */
export function getOrderPayModeOne(
  companyModes: PayMode[],
  form: Pick<BillingForm, 'billingType' | 'service' | 'customer' | 'payArrayType'>,
): PayMode[] {
  const modes = payModesFor(companyModes, form.billingType === '充值' ? '' : form.customer, seviceTotal(form))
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
export const exceedsBalance = (modes: PayMode[], form: Pick<BillingForm, 'billingType' | 'service' | 'customer'>) =>
  chosenPayMode(modes) === 'wallet' && exact(seviceTotal(form)).gt(exact((form.customer || undefined)?.actualBalance))

/** How the part beside the wallet was paid. */
export const otherWay: Record<string, string> = { aliAndWallet: '支付宝', wxAndWallet: '微信' }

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
