import { describe, expect, test } from 'vitest'
import type { BillingLineItem, ConsumptionLine } from '@/common/net/records/item'
import type { OfflineOrderCreateCmd } from '@/common/net/records/order'
import { type Billing, orderBody } from './body'
import type { BillingForm } from './form'
import { changePrice } from './money'

const member = { id: 7, customerName: '李女士' }
const walkIn = { id: '', freeFlag: 1, customerName: '散客' }
const form: BillingForm = {
  type: '',
  orderId: '',
  customer: member,
  billingTime: '2025-03-01 10:00:00',
  billingType: '服务项目',
  service: [],
  recharge: '',
  present: '',
  received: '88.00',
  payArrayType: '',
  salesman: [
    { id: 21, name: '王', amount: 8 },
    { id: 22, name: '张' },
  ],
  performance: '',
  orderType: 'shop',
  cardName: '',
  validity: '',
  privateImg: [],
  credentials: [{ resType: 'img', url: 'voucher' }],
  remark: '',
  sendRewardList: [],
}
const billing: Billing = { storeId: 3, payMode: 'wx', inRevenue: true, needsVoucher: false }

/** What travels: fields without a value are left out. */
const sent = (change: Partial<BillingForm>, more: Partial<Billing> = {}): OfflineOrderCreateCmd =>
  JSON.parse(JSON.stringify(orderBody({ ...form, ...change }, { ...billing, ...more })))

const top = {
  isExamineAgree: false,
  orderId: '',
  counselor: '',
  isFreeMan: '',
  rollbackFlag: 1,
  revenueFlag: 1,
  sendRewardList: [],
  verifyConsumeOperationParam: null,
}
const command = {
  storeId: 3,
  revenueFlag: 1,
  certificate: [],
  sellers: [
    { amount: 8, saleId: 21, type: 1 },
    { amount: '', saleId: 22, type: 1 },
  ],
  remark: '',
  createTime: '2025-03-01 10:00:00',
  payMode: 'wx',
}

const courseCard: BillingLineItem = {
  id: 41,
  type: 'course',
  salePrice: 300,
  buyNum: 2,
  treatmentCardServices: [
    { id: 1, goodName: '面部', goodsId: 11, itemCount: 5, goodsPrice: 60 },
    { id: 2, goodName: '颈部', goodsId: 12, itemCount: 3, goodsPrice: 80, isSelect: true },
  ],
}
const item = (id: number, ruleId: number, checked: boolean) => ({ id, itemId: id * 10, ruleId, goodsName: '', checked })
const suit: BillingLineItem = {
  id: 51,
  salePrice: 500,
  suitRuleList: [
    { id: 1, name: '', suitId: 51, maxVal: 2, selectVal: 1, suitRuleItemList: [item(1, 1, false), item(2, 1, true)] },
    { id: 2, name: '', suitId: 51, maxVal: 1, selectVal: 1, suitRuleItemList: [item(3, 2, true)] },
  ],
}
const goods: BillingLineItem = {
  goodsId: 61,
  buyNum: 2,
  spec: { name: ['50ml'], data: { id: 611, goodsSpec: '{}', goodsPrice: 45 } },
}

describe('a new order', () => {
  test('of services', () => {
    expect(
      sent({
        service: [
          { goodsId: 31, price: 98, buyNum: 2 },
          { goodsId: 32, goodsPrice: 50, buyNum: 1 },
        ],
      }),
    ).toEqual({
      ...top,
      createType: 'service',
      serviceOrderSaveCmd: {
        ...command,
        userId: 7,
        isFreeMan: '',
        certificate: ['voucher'],
        techIdList: [],
        serviceList: [
          { num: 2, serviceId: 31, changePrice: 98, storeId: 3 },
          { num: 1, serviceId: 32, changePrice: 50, storeId: 3 },
        ],
        customPayPrice: '88.00',
      },
    })
  })

  test('of project cards', () => {
    expect(sent({ billingType: '项目卡', service: [courseCard, { id: 42, type: 'common', salePrice: 100 }] })).toEqual({
      ...top,
      createType: 'card',
      treatmentCardOrderSaveCmd: {
        ...command,
        userId: 7,
        orderSource: 'shop',
        customPayPrice: '88.00',
        cards: [
          {
            cardId: 41,
            changePrice: 300,
            storeId: 3,
            num: 2,
            cardServiceList: [{ cardServiceId: 2, cardServiceNum: 3, cardServicePrice: 80 }],
          },
          { cardId: 42, changePrice: 100, storeId: 3, num: 1 },
        ],
      },
    })
  })

  test('of suits names each rule with what was chosen under it', () => {
    const rule = { goodsId: 51, goodsType: 'suit', storeId: 3, goodsCount: 1, changePrice: 500 }
    expect(sent({ billingType: '套装', service: [suit] })).toEqual({
      ...top,
      createType: 'suit',
      createOrderBySuitParams: {
        ...command,
        customerId: 7,
        customPayPrice: '88.00',
        orderSource: 'shop',
        paramsList: [
          { ...rule, suitSelectList: [{ goodsId: 20, suitRuleId: 1 }] },
          { ...rule, suitSelectList: [{ goodsId: 30, suitRuleId: 2 }] },
        ],
      },
    })
  })

  const ownCard: Partial<BillingForm> = {
    billingType: '私人项目卡',
    service: [{ goodsId: 31, goodsName: '面部', price: 98, buyNum: 10, presentNum: 2 }],
    cardName: '面部10次卡',
    validity: 365,
    privateImg: [{ resType: 'img', url: 'card' }],
  }
  test('of a private project card', () => {
    expect(sent(ownCard)).toEqual({
      ...top,
      createType: 'personal_card',
      personalTreatmentCardOrderSaveCmd: {
        ...command,
        cardCombo: '1',
        userId: 7,
        cardName: '面部10次卡',
        effectiveDay: 365,
        salePrice: '88.00',
        customPayPrice: '88.00',
        treatmentCardServiceList: [{ goodName: '面部', goodsId: 31, itemCount: 10, sendCount: 2, changePrice: 98 }],
        url: 'card',
      },
    })
  })

  test('of goods', () => {
    expect(sent({ billingType: '商品', service: [goods] })).toEqual({
      ...top,
      createType: 'goods',
      goodsOrderSaveCmd: {
        ...command,
        userId: 7,
        orderType: 'goods',
        customPayPrice: '88.00',
        orderSource: 'shop',
        goodsList: [{ goodsId: 61, goodsNum: 2, goodsSpecId: 611, changePrice: 45 }],
      },
    })
  })

  test('of a recharge', () => {
    expect(sent({ billingType: '充值', recharge: 1000 })).toEqual({
      ...top,
      createType: 'recharge',
      topOrderSaveCmd: {
        ...command,
        userId: 7,
        orderType: 'recharge',
        orderSource: 'shop',
        payPrice: 1000,
        sendPrice: '',
        topAmount: 1000,
      },
    })
  })

  test('carries what stands beside its lines', () => {
    const performance = { id: 23, name: '陈' }
    const sendRewardList = [{ itemType: 'score' as const, itemCount: '20' }]
    const order = sent({ bookingId: 5, performance, sendRewardList }, { inRevenue: false, approve: true })
    expect(order).toMatchObject({ bookingId: 5, counselor: 23, sendRewardList, revenueFlag: 0, isExamineAgree: true })
    expect(order.serviceOrderSaveCmd?.revenueFlag).toBe(0)
  })

  test.each([
    [true, ['voucher']],
    [undefined, ['voucher']],
    [false, []],
  ])('keeps its vouchers unless the company asks for none: %s', (needsVoucher, certificate) => {
    expect(sent({ billingType: '充值' }, { needsVoucher }).topOrderSaveCmd?.certificate).toEqual(certificate)
  })

  test('sends a changed price', () => {
    for (const [billingType, line] of [
      ['项目卡', courseCard],
      ['商品', goods],
    ] as const) {
      const changed = structuredClone(line)
      changePrice(billingType, changed, 9.9)
      expect(JSON.stringify(sent({ billingType, service: [changed] }))).toContain('"changePrice":9.9')
    }
  })
})

test('a walk-in customer consumes with the order', () => {
  const lines: ConsumptionLine[] = [
    { goodsId: 31, price: '98.00', buyNum: 2, charge: true, techListData: [{ id: 24, amount: '33.33' }] },
    { goodsId: 32, price: 50, buyNum: 1, charge: false, techListData: [{ id: 25, amount: '' }] },
  ]
  const order = sent({ customer: walkIn, service: lines }, { consumption: lines })
  expect(order).toMatchObject({ isFreeMan: '1', serviceOrderSaveCmd: { userId: '', isFreeMan: '1' } })
  expect(order.verifyConsumeOperationParam).toEqual({
    isAverageMode: '0',
    isFreeMan: 1,
    customerId: '',
    storeId: 3,
    techIdList: [],
    verifyType: 'service',
    serviceList: [
      {
        serviceId: 31,
        computeType: '0',
        servicePrice: '98.00',
        num: 2,
        changePrice: '98.00',
        techList: [{ techId: 24, serviceFee: '33.33' }],
        verifyCode: null,
      },
      {
        serviceId: 32,
        computeType: '1',
        servicePrice: 50,
        num: 1,
        changePrice: 50,
        techList: [{ techId: 25, serviceFee: 0 }],
        verifyCode: null,
      },
    ],
  })
})

test('an edited order names itself and says nothing of approval', () => {
  const edit = { type: 'edit', orderId: 77 } as const
  const order = sent({ ...edit, billingType: '商品', service: [goods] }, { approve: true })
  expect(order.orderId).toBe(77)
  expect(order).not.toHaveProperty('isExamineAgree')
  expect(order.goodsOrderSaveCmd).toMatchObject({ originCustomerId: 7, walletPayAmount: 0 })
  expect(sent({ ...edit, billingType: '私人项目卡' }).personalTreatmentCardOrderSaveCmd?.originCustomerId).toBe(7)
  expect(sent({ ...edit, type: 'add' }).orderId).toBe('')
})
