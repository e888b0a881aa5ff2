import { expect, test } from 'vitest'
import type { GiftEntry, Reward } from '@/common/net/records/gift'
import { asNewGifts, giftRow, giftsOf, lostGiftsOf, rewardOf } from './gift'

const spec = { id: 31, goodsSpec: '{"颜色":"白","容量":"50ml"}', goodsPrice: 45 }
const goods: GiftEntry = {
  key: 'goods',
  id: 3,
  name: '面霜',
  buyNum: 2,
  price: 1,
  spec: { name: ['白', '50ml'], data: spec },
}
const coupon = { key: 'coupon', id: 4, name: '券', goodsName: '护理', spendingPrice: 100, validateDays: 30 } as const

test.each<[GiftEntry, object]>([
  [
    {
      key: 'service',
      id: 1,
      goodsName: '护理',
      name: '别名',
      terracePrice: 0,
      price: 98,
      mainUrl: 'a',
      typeName: '面部',
    },
    { picture: 'a', text: '护理-￥98x1', kind: '面部', more: '' },
  ],
  [
    { ...goods, price: undefined, categoryName: '护肤' },
    { text: '面霜-￥45x2', kind: '护肤', more: '规格：白/50ml' },
  ],
  [
    { ...coupon, useRule: 1, reductionPrice: 20, url: 'a' },
    { text: '券-20x1', kind: '直降-现金券', more: '有效期：30天' },
  ],
  [
    { ...coupon, useRule: 2, reductionRate: 8 },
    { text: '券-满100打8折x1', kind: '折扣券', more: '有效期：30天' },
  ],
  [
    { ...coupon, useRule: 3, reductionPrice: 20 },
    { text: '券-满100打20元x1', kind: '满减券', more: '有效期：30天' },
  ],
  // one that ends on a date; the server may write its rule as a text
  [
    { ...coupon, useRule: '3' as never, reductionPrice: 20, validateDays: undefined },
    { text: '券-满100打20元x1', kind: '满减券', more: '' },
  ],
  [{ key: 'score', isInput: true, placeholder: '积分', count: '20' }, { text: '积分：20' }],
])('%o is shown', (gift, row) => expect(giftRow(gift)).toEqual(row))

test.each<[GiftEntry, object]>([
  [
    { key: 'service', id: 1, buyNum: 3, price: 0, salePrice: 5 },
    { itemType: 'service', itemCount: 3, originalItemId: 1, itemPrice: 0 },
  ],
  [
    { key: 'card', id: 2, buyNum: 1, salePrice: 300 },
    { itemType: 'card', itemCount: 1, originalItemId: 2, itemPrice: 300 },
  ],
  [
    { ...goods, giveId: 99 },
    {
      itemType: 'goods',
      id: 99,
      itemCount: 2,
      originalItemId: 3,
      itemPrice: 45,
      goodsSpecPriceId: 31,
      itemSpec: spec.goodsSpec,
    },
  ],
  [
    { key: 'score', id: 'score', count: '20' },
    { itemType: 'score', itemCount: '20' },
  ],
])('%o is sent', (gift, sent) => expect(JSON.parse(JSON.stringify(rewardOf(gift)))).toEqual(sent))

test('the gifts of a saved order go back as they came, and without their ids to another order', () => {
  const rewards: Reward[] = [
    { id: 91, itemType: 'goods', itemCount: 2, item: { id: 3, name: '面霜', goodsSpecPrices: [spec] } },
    { id: 92, itemType: 'card', item: { id: 2, name: '卡', salePrice: 300, goodsSpecPrices: null } },
    { id: 93, itemType: 'check', itemCount: 5, item: null },
    { id: 94, itemType: 'service', itemCount: 1, item: null },
  ]
  const gifts = giftsOf(rewards)
  expect(gifts.map(gift => giftRow(gift).text)).toEqual(['面霜-￥45x2', '卡-￥300x1', '检测次数：5'])
  expect(gifts.map(rewardOf).map(sent => [sent.id, sent.originalItemId, sent.itemCount])).toEqual([
    [91, 3, 2],
    [92, 2, 1],
    [93, undefined, 5],
  ])
  expect(
    asNewGifts(gifts)
      .map(rewardOf)
      .some(sent => sent.id),
  ).toBe(false)
  expect(giftsOf(null)).toEqual([])

  const lost = lostGiftsOf(rewards)
  expect(lost.map(gift => giftRow(gift).text)).toEqual(['已下架的礼品：1'])
  expect(JSON.parse(JSON.stringify(lost.map(rewardOf)))).toEqual([{ id: 94, itemType: 'service', itemCount: 1 }])
  expect(asNewGifts(lost)).toEqual([])
})

test('a spec text that cannot be read leaves the gift without values', () => {
  const [gift] = giftsOf([
    { id: 1, itemType: 'goods', item: { id: 3, name: '面霜', goodsSpecPrices: [{ ...spec, goodsSpec: '白' }] } },
  ])
  expect(giftRow(gift!)).toMatchObject({ text: '面霜-￥45x1', more: '规格：' })
})
