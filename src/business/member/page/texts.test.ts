import { expect, test } from 'vitest'
import type { OrderLine } from '@/business/order/orderLines'
import type { MemberConsumeRecord } from '@/common/net/records/order'
import { bodySections } from '../form/bodyFields'
import { amountOf, computedBalance, countOf } from './figures'
import { bodyText } from './profileTexts'
import { linesOfConsumption, linesOfOrder, totalOfConsumption, totalOfOrder } from './recordLines'

test.each([
  [8.7, 0.7, '8'],
  [100, 20, '80'],
  ['100.50', 20, '80.50'],
  [4.35, 0.35, '4'],
  [20, 20, '0.00'],
  [undefined, undefined, '0.00'],
])('of a balance of %s with %s given, %s can be spent', (balance, presentAmount, left) => {
  expect(computedBalance({ balance, presentAmount })).toBe(left)
})

test('a figure stands as it was sent, and none of it as nothing', () => {
  expect([amountOf('80.00'), amountOf('0'), amountOf(null), countOf(3), countOf(undefined)]).toEqual([
    '80.00',
    '0.00',
    '0.00',
    3,
    '0',
  ])
})

test.each([
  ['height', { height: 165 }, '165cm'],
  ['height', { height: 0 }, '— —'],
  ['workLoad', { workLoad: null }, '— —'],
  ['eatingHabits', { eatingHabits: '水果', otherEatingHabits: '不吃香菜' }, '水果,不吃香菜'],
  ['anamnesis', { otherAnamnesis: '做过手术' }, '— —，详细：做过手术'],
  ['allergyHistory', { otherAllergyHistory: '酒精' }, '、酒精'],
  ['allergyHistory', {}, '— —'],
])('the profile reads %s of %o as "%s"', (name, body, text) => {
  const field = bodySections.flatMap(({ fields }) => fields).find(one => one.field === name)!
  expect(bodyText(body, field)).toBe(text)
})

const item = { goodsName: '水光护理卡', goodsNum: 2, goodsPrice: 50 }

test.each<[Omit<MemberConsumeRecord, 'orderId'>, Partial<Record<keyof OrderLine, unknown>>]>([
  [
    { orderType: 'recharge', orderPrice: 100, sendPrice: 20 },
    { tag: '充值', note: '充值¥100｜ 赠送¥20.00' },
  ],
  [{ orderType: 'recharge', sendPrice: '0' }, { note: '充值¥0.00' }],
  [
    { orderType: 'card', orderItemList: [item] },
    { tag: '诊疗卡订单', price: '￥50', count: 'x2', picture: /svg/ },
  ],
  [
    { orderType: 'goods', orderItemList: [{ ...item, goodsPrice: undefined }] },
    { price: '￥0.00', picture: undefined },
  ],
  [{ orderType: 'unheard of', orderItemList: [item] }, { tag: undefined }],
])('an order %o reads %o', (order, line) => {
  expect(linesOfOrder({ orderId: 1, ...order })).toMatchObject([line])
})

test('an order comes to all that was paid for it, also out of the wallet', () => {
  const paid = { payPrice: 50, walletPayPrice: '30.10', allPresentPrice: 20.2 }
  expect(totalOfOrder({ orderId: 1, orderType: 'goods', ...paid })).toBe('总价：¥100.30，实付款：￥50.00')
})

test('a consumption of one item without a count', () => {
  const record = { id: 1, itemList: [{ serviceName: '补水护理' }], totalPrice: 128.5 }
  expect(linesOfConsumption(record)).toMatchObject([{ count: 'x1', price: '消耗金额：￥0.00' }])
  expect(totalOfConsumption(record)).toBe('共1项，合计消耗总金额：¥128.50')
})
