import { expect, test } from 'vitest'
import type { BillingLineItem } from '@/common/net/records/item'
import type { Money } from '@/common/utils/money'
import type { BillingKind } from './form'
import { editablePrice, seviceTotal } from './money'
import { keepPrice, priceAsSold, type SoldLine } from './soldPrices'

const goods = (goodsPrice: number): BillingLineItem => ({
  spec: { name: ['50ml'], data: { id: 1, goodsSpec: '{"容量":"50ml"}', goodsPrice } },
})

type Known = Omit<SoldLine, 'line'>
const atPlatform: Known = { listed: 168, offered: { terracePrice: 138 } }
const dearer = { terracePrice: 170 }
const since = { terracePrice: 380 }
const course: BillingLineItem = { type: 'course', price: 268 }

test.each<[what: string, kind: BillingKind, line: BillingLineItem, known: Known, paid: Money, total: string, Money]>([
  ['at the platform’s price', '服务项目', {}, { ...atPlatform, sent: '168.00' }, 276, '276.00', 168],
  ['the same, with a discount', '服务项目', {}, { ...atPlatform, sent: 168 }, 250, '336.00', 168],
  ['the order tells no price that was sent', '服务项目', {}, { ...atPlatform, sent: null }, 276, '276.00', 168],
  ['changed', '服务项目', {}, { ...atPlatform, sent: 100 }, 200, '200.00', 100],
  ['changed, with a discount', '服务项目', {}, { ...atPlatform, sent: 100 }, 150, '200.00', 100],
  ['changed to the platform’s price', '服务项目', {}, { ...atPlatform, sent: 138 }, 276, '276.00', 138],
  ['changed to the list’s price', '服务项目', {}, { ...atPlatform, sent: 168 }, 336, '336.00', 168],
  ['given away', '服务项目', {}, { ...atPlatform, sent: 0 }, 0, '0.00', 0],
  ['never on the platform', '服务项目', {}, { listed: 398, offered: {} }, 796, '796.00', 398],
  ['the same, with a discount', '服务项目', {}, { listed: 398, offered: {} }, 700, '796.00', 398],
  ['dearer on the platform by now', '服务项目', {}, { listed: 168, offered: dearer }, 276, '336.00', 168],
  ['changed, dearer by now', '服务项目', {}, { listed: 200, sent: 168, offered: dearer }, 276, '336.00', 168],
  ['on the platform only since', '服务项目', {}, { listed: 398, offered: since }, 796, '796.00', 398],
  ['the same, with a discount', '服务项目', {}, { listed: 398, offered: since }, 700, '796.00', 398],
  ['gone, with a discount', '私人项目卡', {}, { listed: 168, sent: 168, offered: null }, 276, '336.00', 168],
  ['gone, its price was changed', '私人项目卡', {}, { listed: 168, sent: 100, offered: null }, 150, '200.00', 100],
  ['gone, for more than it costs', '私人项目卡', {}, { listed: 168, offered: null }, 500, '336.00', 168],
  ['a card', '项目卡', { type: 'common' }, { listed: 1980, sent: '66.6' }, 133.2, '133.20', '66.6'],
  ['a course card, sent as a whole', '项目卡', course, { listed: 3980, sent: 3980 }, 536, '536.00', 3980],
  ['the same, dearer by now', '项目卡', course, { listed: 4500, sent: 3980 }, 536, '536.00', 3980],
  ['the same, with a discount', '项目卡', course, { listed: 4500, sent: 3980 }, 500, '536.00', 3980],
  ['a course card, sent as its service', '项目卡', course, { listed: 3980, sent: 268 }, 536, '536.00', 268],
  ['a course card, changed', '项目卡', course, { listed: 3980, sent: 134 }, 268, '268.00', 134],
  ['the same where only the new price is known', '项目卡', course, { listed: 134, sent: 134 }, 268, '268.00', 134],
  ['a course card whose service tells no price', '项目卡', { type: 'course' }, { listed: 3980 }, 7000, '7960.00', NaN],
  ['a suit', '套装', { salePrice: 99 }, { listed: 99, sent: null }, 0, '198.00', 99],
  ['goods', '商品', goods(30), { sent: 25.5 }, 51, '51.00', 25.5],
])('two that were sold keep their price: %s, %s', (_, billingType, before, known, paid, counts, sent) => {
  const line = { ...before, buyNum: 2 }
  priceAsSold(billingType, [{ line, ...known }], paid)
  expect([seviceTotal({ billingType, service: [line] }), Number(editablePrice(billingType, line))]).toEqual([
    counts,
    Number(sent),
  ])
})

test.each([
  [674, undefined, [138, undefined]],
  [650, undefined, [undefined, undefined]],
  [650, 674, [138, undefined]],
  [650, 734, [undefined, undefined]],
])(
  'the platform’s prices count where all lines together come to what was paid, %d, or to the total, %s',
  (paid, whole, prices) => {
    const lines: BillingLineItem[] = [{ buyNum: 2 }, { buyNum: 1 }]
    const known: Known[] = [atPlatform, { listed: 398, offered: {} }]
    priceAsSold(
      '服务项目',
      lines.map((line, at) => ({ line, ...known[at] })),
      paid,
      whole,
    )
    expect(lines.map(({ terracePrice }) => terracePrice)).toEqual(prices)
  },
)

test.each([
  ['paid in full', 508],
  ['with a discount', 450],
])('a course card sent as a whole hides no changed price beside it, %s', (_, paid) => {
  const service: BillingLineItem[] = [
    { ...course, buyNum: 1 },
    { type: 'course', price: 300, buyNum: 1 },
  ]
  const known: Known[] = [
    { listed: 3980, sent: 3980 },
    { listed: 4500, sent: 240 },
  ]
  priceAsSold(
    '项目卡',
    service.map((line, at) => ({ line, ...known[at] })),
    paid,
  )
  expect(seviceTotal({ billingType: '项目卡', service })).toBe('508.00')
})

test.each<[BillingKind, row: BillingLineItem, line: BillingLineItem, counts: string, sent: Money]>([
  ['服务项目', { price: 450, terracePrice: 400 }, { price: 398 }, '398.00', 398],
  ['服务项目', { price: 200, terracePrice: 170 }, { price: 168, terracePrice: 138 }, '138.00', 168],
  ['服务项目', { price: 168, terracePrice: 138 }, { price: 168, oldPrice: 168 }, '168.00', 168],
  ['服务项目', { price: 450 }, { goodsPrice: 398 }, '398.00', 398],
  ['服务项目', { price: 450 }, {}, '450.00', 450],
  ['项目卡', { salePrice: 2200 }, { salePrice: 1980 }, '1980.00', 1980],
  ['项目卡', { type: 'course', salePrice: 4500, price: 300 }, { ...course, salePrice: 3980 }, '268.00', 268],
])('%s: a row of today %o keeps the price of %o', (billingType, row, line, counts, sent) => {
  const renewed = { ...row, buyNum: 1 }
  keepPrice(billingType, renewed, line)
  expect([seviceTotal({ billingType, service: [renewed] }), editablePrice(billingType, renewed)]).toEqual([
    counts,
    sent,
  ])
})
