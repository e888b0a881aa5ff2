import { expect, test } from 'vitest'
import type { BillingCustomer } from '@/common/net/records/member'
import type { Order } from '@/common/net/records/order'
import type { BillingKind } from './billing/form'
import {
  choosePayMode,
  chosenPayMode,
  companyPayModes,
  exceedsBalance,
  getOrderPayModeOne,
  paidParts,
  payModesFor,
} from './payModes'

const company = () =>
  companyPayModes([
    { dictCode: 'wx', dictName: '微信', checked: true },
    { dictCode: 'wallet', dictName: '余额' },
    { dictCode: 'cash', dictName: '现金' },
    { dictCode: 'aliAndWallet', dictName: '余额支付宝组合' },
  ])
const member = (actualBalance?: number): BillingCustomer => ({ id: 7, customerName: '李女士', actualBalance })
const walkIn: BillingCustomer = { id: '', freeFlag: 1, customerName: '散客' }
const form = (customer: BillingCustomer | '', price: number, billingType: BillingKind = '服务项目') => ({
  customer,
  billingType,
  service: price ? [{ price, buyNum: 1 }] : [],
  received: price,
  payArrayType: '',
})

test.each<[what: string, form: ReturnType<typeof form>, wallet: string[]]>([
  ['part of the total', form(member(50), 80), ['余额(¥50.00) + 微信(¥30.00)', '余额(¥50.00) + 支付宝(¥30.00)']],
  ['cents', form(member(0.1), 0.3), ['余额(¥0.10) + 微信(¥0.20)', '余额(¥0.10) + 支付宝(¥0.20)']],
  ['all of the total', form(member(80), 80), ['余额(¥80.00)']],
  ['nothing', form(member(0), 80), ['余额(¥0.00)']],
  ['an unknown balance', form(member(), 0), ['余额(¥0.00)']],
  ['a walk-in customer', form(walkIn, 80), []],
  ['a named customer who walks in', form({ ...member(50), freeFlag: 1 }, 80), []],
  ['no customer', form('', 80), []],
  ['a recharge', form(member(50), 0, '充值'), []],
])('the wallet offers %s', (_, order, wallet) => {
  expect(getOrderPayModeOne(company(), order).map(mode => mode.dictName)).toEqual(['微信', '现金', ...wallet])
})

test('a supplement counts as the amount of an exchange', () => {
  const names = (amount: string) => payModesFor([], member(50), amount).map(mode => mode.dictName)
  expect(names('120.5')).toEqual(['余额(¥50.00) + 微信(¥70.50)', '余额(¥50.00) + 支付宝(¥70.50)'])
  expect(names('')).toEqual(['余额(¥50.00)'])
})

test('a chosen mode of the company outlives a new list, one of the wallet is chosen again', () => {
  const modes = company()
  const order = form(member(100), 80)
  const first = getOrderPayModeOne(modes, order)
  expect(chosenPayMode(first)).toBe('')
  choosePayMode(first, 'cash')
  const second = getOrderPayModeOne(modes, order)
  expect(chosenPayMode(second)).toBe('cash')
  choosePayMode(second, 'wallet')
  expect(chosenPayMode(second)).toBe('wallet')
  expect(chosenPayMode(getOrderPayModeOne(modes, order))).toBe('')
})

test('the pay mode of an edited order stays chosen only until the user takes another', () => {
  const modes = company()
  const order = { ...form(member(100), 80), payArrayType: 'wx' }
  const list = getOrderPayModeOne(modes, order)
  expect(chosenPayMode(list)).toBe('wx')
  choosePayMode(list, 'cash', order)
  expect(chosenPayMode(getOrderPayModeOne(modes, order))).toBe('cash')
})

test.each([
  [form(member(0), 80), 'wallet', true],
  [form(member(80), 80), 'wallet', false],
  [form(member(0), 80), 'wx', false],
])('%o paid by %s exceeds the balance: %s', (order, dictCode, exceeds) =>
  expect(exceedsBalance([{ dictCode, dictName: '', checked: true }], order)).toBe(exceeds),
)

const paid = { id: 1, orderCode: '', orderType: 'service', orderStatus: 'payed', customerId: 7 } as const
const byWallet = { ...paid, payMode: 'wallet', payPrice: 80 }
const byBoth = { ...paid, payMode: 'wxAndWallet', walletPayPrice: 30, payPrice: 50 }

test.each<[what: string, order: Order, balance: number, received: number, chosen: string, exceeds: boolean]>([
  ['the wallet is empty', byWallet, 0, 80, 'wallet', false],
  ['it holds some of the total', byWallet, 60, 80, 'wallet', false],
  ['more is to be paid', byWallet, 60, 81, '', false],
  ['more is to be paid, and nothing is there', byWallet, 0, 81, 'wallet', true],
  ['the money went back', { ...byWallet, refundStatus: 'finished' }, 0, 80, 'wallet', true],
  ['it is another member’s', { ...byWallet, customerId: 8 }, 0, 80, 'wallet', true],
  ['the wallet could pay for all by now', byBoth, 200, 80, 'wxAndWallet', false],
])('an edited order is paid as before: %s', (_, order, balance, received, chosen, exceeds) => {
  const edited = { ...form(member(balance), 100), received, payArrayType: order.payMode! }
  const modes = getOrderPayModeOne([], edited, order)
  expect([chosenPayMode(modes), exceedsBalance(modes, edited, order)]).toEqual([chosen, exceeds])
})

test('an order that costs less by now leaves less beside the wallet', () => {
  const edited = { ...form(member(200), 100), received: 45, payArrayType: 'wxAndWallet' }
  const texts = getOrderPayModeOne([], edited, byBoth).map(mode => mode.dictName)
  expect(texts).toEqual(['余额(¥200.00)', '余额(¥30.00) + 微信(¥15.00)'])
})

test.each([
  [{ payMode: 'wxAndWallet', walletPayPrice: 30, payPrice: 70 }, '余额¥30.00+微信¥70.00'],
  [{ payMode: 'aliAndWallet', payPrice: 70 }, '余额¥0.00+支付宝¥70.00'],
  [{ payMode: 'wallet', payPrice: 70.5 }, '￥70.50'],
  [{}, '￥0.00'],
])('%o reads %s', (order, text) =>
  expect(
    paidParts(order)
      .map(part => part.join(''))
      .join('+'),
  ).toBe(text),
)
