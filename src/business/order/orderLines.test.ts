import { expect, test } from 'vitest'
import type { Order, OrderItem } from '@/common/net/records/order'
import { linesOf } from './orderLines'

const facial: OrderItem = { goodsName: '深层补水护理', goodsImg: 'water.png', goodsNum: 1, goodsPrice: 398 }

test.each<[kind: string, order: Partial<Order>, item: Partial<OrderItem>, line: object]>([
  ['service', {}, { goodsPayPrice: 0 }, { picture: 'water.png', tag: '服务项目', price: '¥0.00', count: 'x1' }],
  [
    'service',
    { suitFlag: 1 },
    { typeName: '面部护理', suitName: '焕新套装' },
    { tag: '套装', note: '面部护理　套装：焕新套装' },
  ],
  ['service', { suitFlag: '0' }, {}, { tag: '服务项目' }],
  ['service', { suitFlag: '1' }, {}, { tag: '套装' }],
  ['service', { orderType: 'suit' }, { suitName: '焕新套装' }, { tag: '套装', note: undefined }],
  ['service', { orderType: 'card' }, { typeName: '面部护理' }, { tag: '项目卡', note: '面部护理' }],
  [
    'goods',
    { orderType: 'goods' },
    { goodsImg: '', goodsNum: 0 },
    { picture: undefined, tag: undefined, count: undefined },
  ],
  [
    'card',
    { orderType: 'card', payPrice: 90 },
    { cardType: 'degree' },
    { tag: undefined, note: '次 卡', price: '¥398.00' },
  ],
  ['card', { orderType: 'card', isPersonal: '1', payPrice: 90 }, { goodsPayPrice: 5 }, { price: '¥90.00' }],
])('%s list, %o with %o', (kind, order, item, line) => {
  const [shown] = linesOf({ orderType: 'service', ...order, items: [{ ...facial, ...item }] }, kind)
  expect(shown).toMatchObject({ name: '深层补水护理', ...line })
})

test('a project card without a picture has that of all cards', () => {
  const [card] = linesOf({ orderType: 'card', items: [{ ...facial, goodsImg: undefined }] }, 'card')
  expect(card!.picture).toContain('svg')
})

test.each([
  [{ totalPrice: 100, sendPrice: 20 }, '充值¥100｜赠送¥20.00'],
  [{ totalPrice: 100, sendPrice: '0.00' }, '充值¥100'],
  [{}, '充值¥0.00'],
])('a recharge of %o reads %s', (order, note) => {
  expect(linesOf({ orderType: 'recharge', ...order }, 'recharge')).toMatchObject([{ name: '余额充值', note }])
})
