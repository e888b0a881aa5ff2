import { expect, test } from 'vitest'
import type { ExchangedCard, Order, OrderSeller } from '@/common/net/records/order'
import { write } from '@/shell'
import type { Rights } from '../examination/rules'
import { actionsOf, cardKindOf, paidText, restOf, shareText } from './rules'

test.each<[kind: Rights, wx: string, wallet: string, card: string]>([
  ['Goods', '修改提成 拒绝 同意', '拒绝 同意', '拒绝 同意'],
  ['ProjectCard', '修改提成 拒绝 同意', '拒绝 同意', '修改提成 拒绝 同意'],
  ['Recharge', '修改提成 拒绝 同意', '修改提成 拒绝 同意', '修改提成 拒绝 同意'],
  ['PrivateCard', '修改提成', '', '修改提成'],
  ['Exchange', '', '', ''],
])('%s, by pay mode: "%s", "%s", "%s"', (kind, ...offered) => {
  const shown = (examineStatus: string | number) =>
    ['wx', 'wallet', 'card'].map(payMode => actionsOf({ examineStatus, payMode }, kind).join(' '))
  write('user_type_key', 'storeAdmin')
  expect(shown('0')).toEqual(offered)
  expect(shown(0)).toEqual(offered)
  expect([...shown('1'), ...shown(2)].join('')).toBe('')
  for (const type of ['companyAdmin', 'technician']) {
    write('user_type_key', type)
    expect(shown('0').join('')).toBe('')
  }
})

test.each<[Partial<Order>, string]>([
  [{ payMode: 'wxAndWallet', walletPayPrice: 50, payPrice: 30 }, '余额 50元 + 微信 30 元'],
  [{ payMode: 'aliAndWallet', walletPayPrice: '100.50', payPrice: 20 }, '余额 100.50元 + 支付宝 20 元'],
  [{ payMode: 'wallet', walletPayPrice: 50, payPrice: 30.5 }, '¥30.5'],
  [{}, '¥0.00'],
])('%o was paid as %s', (order, text) => expect(paidText(order)).toBe(text))

test.each<[Partial<OrderSeller>, string]>([
  [{ percent: 0.57, amount: 120 }, '57% - 120元'],
  [{ percent: 0.29, amount: '16.00' }, '29% - 16.00元'],
  [{ percent: 0.33333 }, '33.333% - 0元'],
  [{}, '0% - 0元'],
])('%o shares %s', (seller, text) => expect(shareText(seller)).toBe(text))

const serviceList = [
  { itemCount: 5, sendCount: 1 },
  { itemCount: 3, sendCount: null },
]

test.each<[ExchangedCard['cardDetail'], kind: string, rest: string]>([
  [{ cardId: 1, type: 'common', source: 'order', serviceList }, '套卡', '购买次数 8 ｜赠送次数 1 ｜有效期 30 天'],
  [{ type: 'common', source: 'convert', serviceList: [{ itemCount: 2 }] }, '', '购买次数 2 ｜有效期 30 天'],
  [{ type: 'common', source: 'share', serviceList }, '', '赠送次数 9 ｜有效期 30 天'],
  [{ type: 'common', source: 'system' }, '', '赠送次数 0 ｜有效期 30 天'],
  [{ cardId: 1, type: 'degree', availableTimes: 10, serviceList }, '次卡', '总次数：10 ｜有效期 30 天'],
  [{ cardId: 1, type: 'time', serviceList }, '时卡', '有效期 30 天'],
  [{ cardId: 1, type: 'course', serviceList }, '套卡', '有效期 30 天'],
  [undefined, '', '有效期 30 天'],
])('a card given up, %o, is called "%s" and was good for %s', (cardDetail, kind, rest) =>
  expect([cardKindOf(cardDetail), restOf({ cardDetail, cardResidueDay: 30 })]).toEqual([kind, rest]),
)
