import { describe, expect, test } from 'vitest'
import type { BillingLineItem, GoodsSpecPrice } from '@/common/net/records/item'
import type { Order } from '@/common/net/records/order'
import type { BillingSeller } from '@/common/net/records/staff'
import type { Money } from '@/common/utils/money'
import type { BillingKind } from './form'
import {
  arrivingText,
  changePrice,
  changeReceived,
  consumedPrice,
  editablePrice,
  giveRechargeCommission,
  heldOfWallet,
  linePrice,
  rechargeFn,
  rowPrice,
  seviceTotal,
  unitPrice,
  updateTotalSaleFee,
} from './money'

const goods = (price: Partial<GoodsSpecPrice>, buyNum?: number): BillingLineItem => ({
  goodsPrice: 1,
  buyNum,
  spec: { name: ['50ml'], data: { id: 1, goodsSpec: '{"容量":"50ml"}', goodsPrice: 0, ...price } },
})
const sellers = (...amounts: BillingSeller['amount'][]): BillingSeller[] =>
  amounts.map((amount, id) => ({ id, name: `${id}`, amount }))
const amountsOf = (people: BillingSeller[]) => people.map(seller => seller.amount)

describe('order total', () => {
  test.each<[what: string, kind: BillingKind, lines: BillingLineItem[], total: string]>([
    ['no lines', '服务项目', [], '0.00'],
    [
      'cents add up',
      '服务项目',
      [
        { price: 0.1, buyNum: 1 },
        { price: '0.2', buyNum: 1 },
      ],
      '0.30',
    ],
    ['a platform price leads, even a free one', '服务项目', [{ terracePrice: 0, price: 9, buyNum: 2 }], '0.00'],
    ['null is no price', '项目卡', [{ terracePrice: null!, salePrice: 69.9, goodsPrice: 1, buyNum: 3 }], '209.70'],
    ['a line without a count', '套装', [{ salePrice: 10 }], '0.00'],
    ['goods count by their spec', '商品', [goods({ goodsPrice: 30 }, 2), goods({ goodsPrice: 45 })], '105.00'],
    ['goods without a spec', '商品', [{ goodsPrice: 30, buyNum: 2, spec: '' }], '0.00'],
  ])('%s', (_, billingType, service, total) => expect(seviceTotal({ billingType, service })).toBe(total))
})

test('each place reads the prices of a line in its own order', () => {
  const line = { terracePrice: 0, price: 1, salePrice: 2, goodsPrice: 3 }
  const prices = [unitPrice, linePrice, rowPrice, editablePrice].map(read => read('项目卡', line))
  expect(prices).toEqual([0, 1, 3, 2])
  expect(linePrice('服务项目', { salePrice: 2, goodsPrice: 3 })).toBe(3)
  expect(linePrice('服务项目', { price: 0 })).toBeUndefined()
})

test.each<[BillingKind, BillingLineItem]>([
  ['服务项目', { terracePrice: 80, price: 100 }],
  ['私人项目卡', { terracePrice: 80, price: 100 }],
  ['项目卡', { price: 30, salePrice: 100, goodsPrice: 100 }],
  ['套装', { salePrice: 100 }],
  ['商品', goods({ goodsPrice: 100 })],
  ['服务项目', { goodsPrice: 100 }],
])('a changed price of %s counts everywhere', (billingType, line) => {
  line.buyNum = 1
  changePrice(billingType, line, 90)
  changePrice(billingType, line, 0)
  changePrice(billingType, line, 69.9)
  expect(line.oldPrice).toBe(100)
  for (const read of [unitPrice, linePrice, rowPrice, editablePrice]) expect(read(billingType, line)).toBe(69.9)
  expect(seviceTotal({ billingType, service: [line] })).toBe('69.90')
})

const byWallet: Partial<Order> = { payMode: 'wallet', payPrice: 796 }
test.each<[Partial<Order>, Money]>([
  [byWallet, 796],
  [{ payMode: 'wxAndWallet', payPrice: 536, walletPayPrice: 160 }, 160],
  [{ payMode: 'wx', payPrice: 796 }, 0],
  [{ ...byWallet, customerId: 8 }, 0],
  [{ ...byWallet, examineStatus: 0 }, 796],
  [{ ...byWallet, examineStatus: 2 }, 0],
  [{ ...byWallet, refundStatus: 'applying' }, 796],
  [{ ...byWallet, refundStatus: 'refused' }, 796],
  [{ ...byWallet, refundStatus: 'finished' }, 0],
  [{ ...byWallet, orderStatus: 'cancel' }, 0],
  [{ ...byWallet, orderStatus: 'un_pay' }, 0],
])('an order of %o holds %s of the wallet', (order, held) => {
  const payed = { id: 1, orderCode: '', orderType: 'service', orderStatus: 'payed', customerId: '7' } as const
  expect(heldOfWallet({ ...payed, ...order }, 7)).toBe(held)
})

test.each<[BillingLineItem, unknown]>([
  [{ terracePrice: 80, price: 100 }, 80],
  [{ terracePrice: 80, price: 60, oldPrice: 100 }, 60],
  [{ price: 100 }, 100],
  [{ goodsPrice: 100 }, 100],
  [{}, ''],
])('%o is consumed with %j', (line, amount) => expect(consumedPrice(line)).toBe(amount))

describe('commission', () => {
  const fixed = { commissionMode: '0', saleFee: 50, buyNum: 2 }
  const rate = { commissionMode: '1', saleRate: 10, price: 69.9, buyNum: 1 }

  test.each<[what: string, kind: BillingKind, lines: BillingLineItem[], total: number, shares: unknown[]]>([
    ['a fixed fee for each unit', '服务项目', [fixed], 100, [33.33, 33.33, 33.33]],
    ['a percentage, exact until it is shared', '服务项目', [rate], 6.99, [2.33, 2.33, 2.33]],
    ['half a cent', '服务项目', [{ ...rate, price: 100.05 }], 10.005, [3.34, 3.34, 3.34]],
    ['a suit', '套装', [{ commissionMode: '0', saleCommissionPrice: 9, buyNum: 1 }], 9, [3, 3, 3]],
    ['goods', '商品', [goods({ ...rate, goodsPrice: 60 }, 2), { ...fixed, spec: '' }], 12, [4, 4, 4]],
    ['a line that does not say', '服务项目', [fixed, { price: 5, buyNum: 1 }], 100, ['7', 8, undefined]],
    ['no lines', '项目卡', [], 0, [0, 0, 0]],
    ['a recharge keeps its own', '充值', [], 0, ['7', 8, undefined]],
  ])('%s', (_, billingType, service, total, shares) => {
    const salesman = sellers('7', 8, undefined)
    expect(updateTotalSaleFee({ billingType, service, salesman })).toBe(total)
    expect(amountsOf(salesman)).toEqual(shares)
  })

  test('follows the received amount while that is typed', () => {
    const salesman = sellers('')
    const service = [goods({ commissionMode: '1', saleRate: 10, goodsPrice: 30 }, 2), goods({}, 1)]
    expect(changeReceived({ billingType: '商品', service, salesman, received: '100' })).toBe(20)
    expect(amountsOf(salesman)).toEqual([20])
    expect(changeReceived({ billingType: '商品', service, salesman: [], received: '' })).toBe(0)
  })

  test('stays where the lines of a saved order say nothing of it', () => {
    const salesman = sellers('24.00')
    changeReceived({ billingType: '服务项目', service: [{ goodsPrice: 398, buyNum: 1 }], salesman, received: '300' })
    expect(amountsOf(salesman)).toEqual(['24.00'])
  })
})

describe('recharge', () => {
  const tiers = [
    { maxAmount: 999, commissionRate: 5 },
    { minAmount: 1000, commissionRate: 8 },
  ]
  const between = [{ minAmount: 500, maxAmount: 1000, commissionRate: 10 }]

  test.each([
    [1000, tiers, 80],
    ['999', tiers, 49.95],
    [999.5, tiers, 0],
    ['', tiers, 0],
    [500, between, 0],
    [500.01, between, 50],
    [1000, between, 0],
    [700, [...between, { minAmount: '0', maxAmount: '800', commissionRate: 1 }], 7],
    [700, [{ minAmount: '', maxAmount: '', commissionRate: 1 }], 0],
    [700, [], 0],
  ])('of %s under %j brings %d', (amount, steps, commission) => expect(rechargeFn(amount, steps)).toBe(commission))

  test('gives each seller the whole commission, or only those who have none', () => {
    const salesman = sellers('12', '', 0)
    giveRechargeCommission({ recharge: 1000, salesman }, tiers, true)
    expect(amountsOf(salesman)).toEqual(['12', 80, 80])
    giveRechargeCommission({ recharge: 100, salesman }, tiers)
    expect(amountsOf(salesman)).toEqual([5, 5, 5])
  })

  test('says what arrives', () => {
    expect(arrivingText({ recharge: '100.1', present: 20.2 })).toBe('120.3元（100.1+20.2赠送）')
    expect(arrivingText({ recharge: '', present: '' })).toBe('0元（0+0赠送）')
  })
})
