import { expect, test } from 'vitest'
import type { ExchangedAsset } from './assets'
import { bodyOf, differenceOf, type ExchangeOrder, faultOf, payModesFor, worthOf } from './exchangeOrder'

test.each([
  [[{ price: 19.9, count: 3 }, { price: 30.1 }], 89.8],
  // only given uses of a service are wanted
  [[{ price: 168, count: 0 }], 168],
  [[], 0],
])('%j is worth %d', (items, worth) => expect(worthOf(items)).toBe(worth))

test.each([
  [1000, 199.9, 800.1],
  [500, 500, 0],
  [500, 900, 0],
])('of %d that assets of %d go for, %d is left to pay', (order, assets, rest) =>
  expect(differenceOf(order, assets)).toBe(rest),
)

test.each<[balance: number | undefined, supplement: number | string, offered: string[]]>([
  [undefined, 100, []],
  [100, 100, ['wallet 余额( ¥100)']],
  [0, '', ['wallet 余额( ¥0)']],
  [0, 0.01, ['wallet 余额不足( ¥0) disabled']],
  [50.1, '100.30', ['wxAndWallet 余额( ¥50.1) + 微信( ¥50.2)', 'aliAndWallet 余额( ¥50.1) + 支付宝( ¥50.2)']],
])('a wallet of %s offers for %s: %j', (balance, supplement, offered) => {
  const modes = payModesFor([{ dictCode: 'cash' }], supplement, balance).slice(1)
  expect(modes.map(mode => `${mode.dictCode} ${mode.dictName}${mode.disabled ? ' disabled' : ''}`)).toEqual(offered)
})

const asset = { price: 500, count: 1, itemId: 5, itemType: 'customer_card', averageAmount: 50, cardNo: '9' }
const form: ExchangeOrder = {
  type: 'card',
  step: 2,
  store: { companyId: 34, companyName: '' },
  customer: { id: 501, nickname: '林晓燕' },
  replacedGoods: [asset as ExchangedAsset],
  goodsInfo: [{ id: 501, price: 1000 }],
  revenueFlag: 1,
  isSupplementAmount: true,
  supplementAmount: 200,
  payMode: 'wx',
  sellers: [],
  counselor: [],
  createTime: '2026-01-01 08:00:00',
  certificate: [{ resType: 'img', url: 'a.png' }],
  remark: '',
  cardName: '',
  effectiveDay: '',
  url: [],
}
const config = { isShowUploadVoucher: '1', customOrderMaxDiscounts: '7' }

const belowFloor = '已选资产价格 + 差额不应低于原价7折 700.00元'
test.each<[Partial<ExchangeOrder>, fault: string | undefined]>([
  [{}, undefined],
  [{ goodsInfo: [], payMode: '' }, '请选择兑换商品'],
  [{ type: 'personal', payMode: '' }, '请输入项目卡名称'],
  [{ type: 'personal', cardName: '生日礼', effectiveDay: 0 }, '请输入有效期天数并大于0'],
  [{ payMode: '', createTime: '2999-01-01 00:00:00' }, '请选择收款方式'],
  [{ createTime: '2999-01-01 00:00:00', certificate: [] }, '转卡时间不应超过当前时间！'],
  [{ certificate: [], supplementAmount: 0 }, '请上传支付凭证'],
  [{ certificate: [], payMode: 'wallet' }, undefined],
  // what was chosen before the supplement was switched off still decides
  [{ certificate: [], payMode: 'wallet', isSupplementAmount: false }, undefined],
  [{ certificate: [], payMode: '', isSupplementAmount: false }, '请上传支付凭证'],
  [{ supplementAmount: '199.99' }, belowFloor],
  [{ supplementAmount: '' }, belowFloor],
  [{ supplementAmount: 0, isSupplementAmount: false }, undefined],
])('with %j: %s', (other, fault) => expect(faultOf({ ...form, ...other }, config)).toBe(fault))

test('an exact floor is no fault, and nothing is asked for while the settings are unknown', () => {
  const atFloor = { ...form, goodsInfo: [{ id: 501, price: 706.9 }], supplementAmount: '65.52' }
  expect(faultOf(atFloor, { ...config, customOrderMaxDiscounts: 8 })).toBeUndefined()
  const unknown = { isShowUploadVoucher: '', customOrderMaxDiscounts: 0 }
  expect(faultOf({ ...form, certificate: [], supplementAmount: 0 }, unknown)).toBeUndefined()
})

test('assets go out in the order in which they were chosen, services by the id of their item', () => {
  const other = { ...asset, itemType: 'customer_service', cardNo: undefined, averageAmount: 20, count: 4 }
  const order = bodyOf({
    ...form,
    type: 'personal',
    isSupplementAmount: false,
    replacedGoods: [{ ...asset, cardNo: '2' }, other, { ...asset, cardNo: '1' }] as ExchangedAsset[],
    goodsInfo: [{ id: '34-7001-2', goodsId: '34-7001-2', goodsName: '眼周护理', price: 168, count: 0, sendCount: 3 }],
  })
  expect(order).toMatchObject({
    createType: 'personal_card',
    personalTreatmentCardOrderSaveCmd: {
      payMode: '',
      salePrice: 168,
      treatmentCardServiceList: [{ goodName: '眼周护理', goodsId: '7001', itemCount: 0, sendCount: 3 }],
      convertOrderParams: {
        isSupplementAmount: 0,
        supplementAmount: '',
        selectAssetList: [
          { cardNo: '2', num: 1 },
          { cardNo: undefined, num: 4, averageAmount: 20 },
          { cardNo: '1', num: 1 },
        ],
      },
    },
  })
})
