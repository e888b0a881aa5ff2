import { expect, test } from 'vitest'
import type { Order, OrderItem } from '@/common/net/records/order'
import { paidText, soldLines, stateOf } from './orders'

const order = { id: 1, orderCode: 'XK1', orderType: 'goods', orderStatus: 'payed', examineStatus: '1' } as const

test.each<[order: object, state: string]>([
  [{ multiStatus: '已支付待审核', orderStatus: 'cancel' }, '已支付待审核'],
  [{ refundStatus: 'apply' }, '申请退款'],
  [{ refundStatus: 'applying' }, '已支付'],
  [{ orderType: 'booking', refundStatus: 'applying', multiStatus: '已支付' }, '退款申请'],
  [{ orderType: 'booking', refundStatus: 'apply' }, '已完成'],
])('%o reads %s', (change, state) => expect(stateOf({ ...order, ...change } as Order)).toBe(state))

test.each<[orderType: string, item: Partial<OrderItem>, note: string]>([
  ['goods', { goodsSpec: '{"容量":"50ml","香型":"无香"}' }, '50ml/无香'],
  ['goods', { goodsSpec: '{容量=50ml}' }, '50ml'],
  ['goods', { goodsSpec: '标准装' }, ''],
  ['goods', { typeName: '护肤品' }, ''],
  ['card', { cardType: 'course' }, '套卡'],
  ['card', { cardType: 'degree' }, '次卡'],
  ['year', { typeName: '年卡' }, '年卡'],
])('an item of a %s order, %o, is of the kind "%s"', (orderType, item, note) => {
  const [line] = soldLines({ ...order, orderType, items: [{ goodsName: '精华', goodsPrice: 128, ...item }] })
  expect(line).toMatchObject({ name: '精华', note: `规格：${note}`, price: '¥128' })
  expect(Boolean(line!.picture)).toBe(orderType === 'card')
})

test.each([
  [undefined, '充值¥300'],
  ['0.00', '充值¥300'],
  [20, '充值¥300｜赠送¥20.00'],
])('a recharge with the gift %s comes before its items', (sendPrice, note) => {
  const lines = soldLines({
    ...order,
    orderType: 'recharge',
    totalPrice: 300,
    sendPrice,
    items: [{ goodsName: '精华' }],
  })
  expect(lines.map(({ name }) => name)).toEqual(['余额充值', '精华'])
  expect(lines[0]!.note).toBe(note)
})

test.each([
  ['un_pay', '需付款：¥0'],
  ['paying', '需付款：¥0'],
  ['finished', '实付款：¥0'],
] as const)('%s: %s', (orderStatus, text) => expect(paidText({ ...order, orderStatus })).toBe(text))
