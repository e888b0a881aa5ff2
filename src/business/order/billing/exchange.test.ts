import { expect, test } from 'vitest'
import type { AssetEntry } from '@/common/net/records/member'
import { type ExchangeForm, exchangeBody, exchangedAssets, updateSupplementAmount } from './exchange'

const asset = (itemId: number, price: number, itemCount: number): AssetEntry => ({
  itemId,
  itemType: 'kind',
  itemName: '',
  price,
  itemCount,
  cardNo: `C${itemId}`,
})
const card = asset(1, 30, 10)
const personal = asset(2, 800, 10)
const service = { ...asset(3, 20, 5), buyNum: 3 }
const nothing = { selectCardList: [], selectPersonalCardList: [], selectServiceList: [] }
const everything = { selectCardList: [card], selectPersonalCardList: [personal], selectServiceList: [service] }

const form: ExchangeForm = {
  billingType: '项目卡',
  customer: { id: 7, customerName: '李女士' },
  selectAssets: everything,
  service: [{ id: 41, salePrice: 1200.5 }],
  cardName: '',
  validity: '',
  privateImg: [],
  cheageCardPrice: 0,
  isSupplementAmount: true,
  supplementAmount: '9',
  salesman: [
    { id: 21, name: '王', amount: '8.50' },
    { id: 22, name: '张', amount: '' },
  ],
  performance: { id: 23, name: '陈' },
  orderType: 'shop',
  credentials: [{ resType: 'img', url: 'voucher' }],
  billingTime: '2025-03-01 10:00:00',
  remark: '',
  isIncludeRevenue: true,
}
const ownCard = {
  billingType: '私人项目卡',
  service: [
    { price: 0.1, buyNum: 3 },
    { price: 5, buyNum: 0, presentNum: 9 },
  ],
} as const

test.each<[what: string, change: object, price: number, supplement: unknown]>([
  ['the rest of the price', {}, 1200.5, '40.50'],
  ['nothing for a cheaper card', { service: [{ id: 41, salePrice: 100 }] }, 100, 0],
  ['no amount without assets', { selectAssets: nothing }, 0, ''],
  ['no amount without a card', { service: [] }, 0, ''],
  [
    'the bought uses of services',
    { ...ownCard, selectAssets: { ...nothing, selectServiceList: [{ ...service, price: 0.1 }] } },
    0.3,
    '0.00',
  ],
])('a member pays %s', (_, change, price, supplement) => {
  const changed = { ...form, ...change }
  updateSupplementAmount(changed)
  expect([changed.cheageCardPrice, changed.supplementAmount]).toEqual([price, supplement])
})

const sent = (change: Partial<ExchangeForm>) =>
  JSON.parse(JSON.stringify(exchangeBody({ ...form, ...change }, 3, 'wx')))

const shared = {
  storeId: 3,
  userId: 7,
  payMode: 'wx',
  couponCode: '',
  sellers: [
    { amount: '8.50', saleId: 21, type: 1 },
    { saleId: 22, type: 1 },
  ],
  certificate: ['voucher'],
  createTime: '2025-03-01 10:00:00',
  remark: '',
  convertOrderParams: {
    isSupplementAmount: true,
    supplementAmount: '9',
    selectAssetList: [
      { itemId: 1, itemType: 'kind', averageAmount: 30, num: 1, cardNo: 'C1' },
      { itemId: 2, itemType: 'kind', averageAmount: 800, num: 1, cardNo: 'C2' },
      { itemId: 3, itemType: 'kind', averageAmount: 20, num: 3 },
    ],
  },
}

test('assets go for a project card', () => {
  expect(sent({})).toEqual({
    createType: 'card',
    counselor: 23,
    revenueFlag: 1,
    convertFlag: 1,
    treatmentCardOrderSaveCmd: { ...shared, counselor: '', orderSource: 'shop', treatmentCardId: 41 },
  })
})

test('assets go for a private project card', () => {
  const service = [{ goodsId: 31, goodsName: '面部', price: 98, buyNum: 10, presentNum: 2 }]
  const change = { ...ownCard, service, cardName: '卡', validity: 365, cheageCardPrice: 980 }
  expect(sent({ ...change, isSupplementAmount: false, isIncludeRevenue: false, performance: '' })).toEqual({
    createType: 'personal_card',
    counselor: '',
    revenueFlag: 0,
    convertFlag: 1,
    personalTreatmentCardOrderSaveCmd: {
      ...shared,
      convertOrderParams: { ...shared.convertOrderParams, isSupplementAmount: false, supplementAmount: '' },
      cardCombo: '1',
      cardName: '卡',
      revenueFlag: 0,
      effectiveDay: 365,
      salePrice: 980,
      counselor: '',
      treatmentCardServiceList: [{ goodName: '面部', goodsId: 31, itemCount: 10, sendCount: 2 }],
      url: '',
    },
  })
})

test('an exchange order tells what it was made from', () => {
  const serviceList = [
    { serviceGoods: { goodsName: '', price: 0.1 } },
    { serviceGoods: { goodsName: '', price: 0.2 } },
    {},
  ]
  const cardList = [{ cardDetail: { name: '', salePrice: 300 } }]
  expect(exchangedAssets({ serviceList, cardList })).toEqual({ count: 4, price: 300.3 })
  expect(exchangedAssets()).toEqual({ count: 0, price: 0 })
})
