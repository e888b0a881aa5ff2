import { expect, test } from 'vitest'
import type { AssetEntry } from '@/common/net/records/member'
import { assetKey, assetsOf, detailOf, type ExchangedAsset, kindOf, servicesOf } from './assets'

const service = { itemId: 7, itemType: 'customer_service', price: 19.9, itemCount: 3, sendCount: 2 }
const card = {
  itemId: 5,
  itemType: 'customer_card',
  cardNo: 'XK1',
  cardType: 'common',
  price: 30.1,
  itemCount: 3,
} as const

test('a card is worth all its uses, a service one of them, and what is chosen keeps its count', () => {
  const { serviceItemList, cardItemList, personalCardItemList } = assetsOf(
    { serviceItemList: [service, { ...service, price: 5 }], cardItemList: [card], personalCardItemList: undefined },
    [{ ...service, type: 'serviceItemList', averageAmount: 19.9, count: 4 }],
  )
  expect(serviceItemList.map(({ price, averageAmount, count }) => [price, averageAmount, count])).toEqual([
    [19.9, 19.9, 4],
    [5, 5, 1],
  ])
  expect(cardItemList).toEqual([{ ...card, type: 'cardItemList', price: 90.3, averageAmount: 30.1, count: 1 }])
  expect([...serviceItemList, ...cardItemList].map(assetKey)).toEqual(['7$19.9', '7$5', 'XK1'])
  expect(personalCardItemList).toEqual([])
})

test.each<[Partial<ExchangedAsset>, kind: string, detail: string]>([
  [{ ...service, type: 'serviceItemList' }, '服务项目', '剩余总次数 5'],
  [{ ...card, type: 'cardItemList', effectiveTime: 90 }, '套卡', '购买次数 3｜有效期 90天'],
  [{ ...card, type: 'cardItemList', cardType: 'degree', sendCount: 1 }, '次卡', '购买次数 3｜赠送次数 1｜有效期 0天'],
  [{ ...card, type: 'cardItemList', cardType: 'time' }, '时卡', '有效期 0天'],
  [{ ...card, type: 'personalCardItemList' }, '私人项目卡', '购买次数 3｜有效期 0天'],
])('%j reads %s, %s', (asset, kind, detail) =>
  expect([kindOf(asset as ExchangedAsset), detailOf(asset as ExchangedAsset)]).toEqual([kind, detail]),
)

test.each<[Partial<AssetEntry>, text: string]>([
  [{ cardType: 'common', source: 'order' }, '眼周护理 - 购买2次 - 赠送1次'],
  [{ cardType: 'common', source: 'gift' }, '眼周护理 - 赠送3次'],
  [{ cardType: 'degree', source: 'order' }, '眼周护理'],
])('what %j holds reads %s', (of, text) => {
  const serviceGoods = [{ goodsId: 7, goodName: '眼周护理', itemCount: 2, sendCount: 1 }]
  expect(servicesOf({ ...card, ...of, serviceGoods })).toEqual([text])
})
