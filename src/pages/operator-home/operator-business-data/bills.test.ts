import { expect, test } from 'vitest'
import type { StoreBill } from '@/common/net/records/operatorRankings'
import { linesOf, sumsOf } from './bills'

const goods = { goodsName: '面霜', goodsNum: 2, goodsSpec: '{"颜色":"红","容量":"50ml"}', goodsPrice: 99.5 }

test.each<[Partial<StoreBill>, text: string]>([
  [{ businessType: 'recharge', totalPrice: 500, payPrice: 300, sendPrice: 20 }, '余额充值 充值¥300｜赠送¥20.00'],
  [{ orderType: 'recharge', orderItemList: [goods] }, '余额充值 充值¥0.00'],
  [{ orderType: 'goods', orderItemList: [goods] }, '商品 面霜 规格：红/50ml ¥99.50 x2'],
  [{ orderType: 'suit', orderItemList: [{ ...goods, goodsPrice: undefined }] }, '套装 面霜 ¥0.00 x2'],
  [{ orderType: 'year', orderItemList: [goods] }, '面霜 ¥99.50 x2'],
  [{ businessType: 'card', orderItemList: [], itemName: '十次卡', goodsCount: 1 }, '项目卡 十次卡 x1'],
])('%j reads %s', (bill, text) => {
  const [line] = linesOf({ orderId: 1, orderCode: '', ...bill })
  const { tag, name, note, price, count } = line!
  expect([tag, name, note, price, count].filter(Boolean).join(' ')).toBe(text)
})

test('pictures: the item’s own, the first of several, a card’s', () => {
  const pictureOf = (bill: Partial<StoreBill>) => linesOf({ orderId: 1, orderCode: '', ...bill })[0]!.picture
  expect(pictureOf({ itemImages: '/a.png,/b.png', businessType: 'card' })).toBe('/a.png')
  expect(pictureOf({ businessType: 'card' })).toBe(pictureOf({ orderType: 'card', orderItemList: [goods] }))
  expect(pictureOf({ businessType: 'service' })).toBeUndefined()
})

test('sums name only what was taken off', () => {
  const bill = { orderId: 1, orderCode: '', totalPrice: 300, payPrice: 250 }
  expect(sumsOf({ ...bill, discountsPrice: 20, presentPrice: '30' })).toBe(
    '总价：¥300，优惠¥：20，优惠¥：30，实付：¥250',
  )
  expect(sumsOf({ ...bill, presentPrice: 0, payPrice: null })).toBe('总价：¥300，实付：¥0')
})
