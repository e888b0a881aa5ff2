import { expect, test } from 'vitest'
import { fillIn } from '#demo/kit/billing'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { switches } from '#demo/store/settings'
import type { BillingKind } from '@/business/order/billing/form'
import { pageBelow } from '@/common/handBack'
import { getOneByCode } from '@/common/net/generalApi'
import { createOrder, editOrder, getOrderEditParams } from '@/common/net/offlineOrderApi'
import { getOrderDetail, getSuitPage } from '@/common/net/orderApi'
import { backKey, goBack, openPage } from '@/shell'

const route = 'pages/singStore-home/billing/billing'

test('a price that is changed line by line rules the received amount', async () => {
  switches.value.isOpenAloneAdjustPrice = '1'
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '眼周护理'])
  await page.tap('改价')
  await page.type('请输入价格', '300')
  await page.tap('确定')
  await page.wait(500)
  await page.tapAll('确认', '微信')
  expect(page.has('订单合计：¥438.00')).toBe(true)
  await page.tap('删除', 1)
  await page.tap('提交')
  const [body] = bodiesOf(createOrder)
  expect(body!.serviceOrderSaveCmd).toMatchObject({
    customPayPrice: '300.00',
    serviceList: [{ serviceId: 7001, changePrice: 300 }],
  })
  await page.wait(1100)

  const edit = await open(route, { orderId: orders.rows[0]!.id })
  expect(edit.has('¥300.00')).toBe(true)
  await edit.tap('增加')
  await edit.tap('提交')
  expect(bodiesOf(editOrder)[0]!.serviceOrderSaveCmd).toMatchObject({
    customPayPrice: '600.00',
    serviceList: [{ num: 2, changePrice: 300 }],
  })
})

test('an amount that can’t be typed follows the lines, also those of a walk-in customer', async () => {
  switches.value.isOpenAloneAdjustPrice = '1'
  fail(getOneByCode, { delay: 500 })
  const page = await open(route)
  await fillIn(page, '服务项目', ['舒敏修护', '确认'], {}, '散客')
  await page.tapAll('销售人', '周敏', '确认')
  await page.type('实收金额', '100')
  const amounts = () => ['实收金额', '¥'].map(name => page.field(name).value)
  expect(amounts()).toEqual(['100', '8'])
  await page.wait(500)
  expect(amounts()).toEqual(['268.00', '21.44'])
  await page.tapAll('微信', '确认开单并消耗')
  await page.type('消耗金额', '100')
  await page.tap('确定消耗')
  expect(bodiesOf(createOrder)[0]!.serviceOrderSaveCmd).toMatchObject({
    customPayPrice: '100.00',
    serviceList: [{ changePrice: 100 }],
  })
})

test('an edited order costs what was paid for it until its lines change, also where that can’t be typed', async () => {
  switches.value.isOpenAloneAdjustPrice = '1'
  const page = await open(route, { orderId: 88010 })
  const received = () => page.field('实收金额').value
  expect([page.has('订单合计：¥796.00'), received()]).toEqual([true, '696'])
  await page.tap('删除', 1)
  expect(received()).toBe(page.find('订单合计').textContent!.split('¥')[1])
})

test.each<[BillingKind, taps: string[], row: number]>([
  ['项目卡', ['补水护理套卡'], 0],
  ['私人项目卡', ['深层补水护理'], 0],
  ['套装', ['初次体验套装', '眼周护理*1', '确定'], 1],
  ['商品', ['植萃氨基酸洁面乳', '100ml', '确定'], 0],
])('%s: a changed price comes back with the order, whether or not the switch can be read', async (kind, taps, row) => {
  switches.value.isOpenAloneAdjustPrice = '1'
  const page = await open(route)
  await fillIn(page, kind, taps)
  await page.tap('改价', row)
  await page.type('请输入价格', '66.6')
  await page.tap('确定')
  await page.wait(500)
  await page.tap('确认')
  if (kind === '私人项目卡') await page.type('有效期天数', '30')
  await page.tapAll('微信', '提交')
  await page.wait(1100)
  for (const how of [null, { msg: '系统繁忙' }]) {
    fail(getOneByCode, how)
    const edit = await open(route, { orderId: orders.rows[0]!.id })
    expect(edit.has('订单合计：¥66.60')).toBe(true)
    await edit.tap('提交')
    expect(JSON.stringify(bodiesOf(editOrder).at(-1))).toContain('"changePrice":66.6')
  }
})

test('the same goods in two specs stay two', async () => {
  const page = await open(route)
  await fillIn(page, '商品', ['植萃氨基酸洁面乳', '50ml', '确定', '确认'])
  await page.tapAll('微信', '提交')
  const [body] = bodiesOf(createOrder)
  const goodsList = [70100, 70101].map(goodsSpecId => ({ goodsId: 701, goodsNum: 1, goodsSpecId }))
  await createOrder({ ...body!, goodsOrderSaveCmd: { ...body!.goodsOrderSaveCmd!, goodsList } })
  const edit = await open(route, { orderId: orders.rows[0]!.id })
  await edit.tap('提交')
  expect(bodiesOf(editOrder)[0]!.goodsOrderSaveCmd).toMatchObject({ goodsList })
})

test('an order that is edited goes back whole, gifts and all; the next one starts afresh', async () => {
  const page = await open(route, { orderId: 88010 })
  expect(page.has('余额')).toBe(true)
  await page.tap('商品')
  expect(page.toast).toBe('编辑时无法切换项目类型')
  await page.tapAll('微信', '确认开单并继续')
  const gifts = [
    { id: 6801, itemType: 'service' },
    { id: 6802, itemType: 'coupon', itemCount: 2 },
    { id: 6803, itemType: 'score', itemCount: 20 },
  ]
  expect(bodiesOf(editOrder)).toMatchObject([
    {
      orderId: '88010',
      sendRewardList: gifts,
      serviceOrderSaveCmd: {
        userId: 501,
        // what the wallet paid and what was paid beside it
        customPayPrice: 696,
        sellers: [
          { saleId: 3002, amount: '24.00' },
          { saleId: 3102, amount: '16.00' },
        ],
        serviceList: [
          { serviceId: 7001, num: 1 },
          { serviceId: 7002, num: 2 },
        ],
      },
    },
  ])

  expect([page.has('新增订单'), page.has('林晓燕'), page.has('深层补水护理')]).toEqual([true, true, false])
  await page.tapAll('选择项目', '深层补水护理', '确认', '微信', '提交')
  const [next] = bodiesOf(createOrder)
  expect(next!.orderId).toBe('')
  expect(next!.sendRewardList).toMatchObject(gifts.map(({ id, ...gift }) => gift))
  expect(next!.sendRewardList!.filter(({ id }) => id)).toEqual([])
})

test.each([getOrderDetail, getOrderEditParams, getSuitPage])(
  'nothing can be saved of a suit order that came in part: %#',
  async part => {
    fail(part, { msg: '系统繁忙' })
    const page = await open(route, { orderId: 88011 })
    expect([page.text.includes('系统繁忙'), page.has('提交')]).toEqual([true, false])
    fail(part, null)
    await page.tap('重新加载')
    expect([page.has('套装'), page.has('提交')]).toEqual([true, true])
  },
)

test('a draft comes back once, to the store that left it, in place of what the opener brought', async () => {
  const back = async () => {
    await page.tap('返回')
    return page.has('您填写的内容还未保存，是否保留此次填写的内容？')
  }
  let page = await open(route, { form: { billingType: '服务项目' } })
  expect([await back(), page.route]).toEqual([false, 'pages/opener'])

  page = await open(route)
  await fillIn(page, '私人项目卡', ['深层补水护理', '确认'], { 项目卡名称: '生日礼', 有效期天数: '30' })
  await page.tap('余额(¥500.00)')
  expect(await back()).toBe(true)
  await page.tap('保留')

  page = await open(route, {}, { as: 'companyAdmin' })
  expect(page.has('林晓燕')).toBe(false)
  page = await open(route, {
    form: { customer: { id: 502, customerName: '何丽华' }, bookingId: 5 },
    typeContent: '转单',
  })
  expect([page.has('何丽华'), await back()]).toEqual([true, false])

  page = await open(route, { form: { customer: { id: 502, customerName: '何丽华' } } })
  await page.tapAll('销售人', '周敏', '确认', '提交')
  const command = { userId: 501, cardName: '生日礼', effectiveDay: 30, payMode: 'wallet' }
  expect(bodiesOf(createOrder)).toMatchObject([
    { personalTreatmentCardOrderSaveCmd: { ...command, sellers: [{ saleId: 3002, amount: 12 }] } },
  ])
  page = await open(route)
  expect(await back()).toBe(false)
})

test.each([
  ['untouched, it is empty', [], false],
  ['with another way to pay it stays, and goes out only after a question', ['微信'], true],
])('an order that is confirmed once its form was left and opened again: %s', async (_, taps, stays) => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['眼周护理', '确认'])
  await page.tap('余额(¥500.00)')
  fail(createOrder, { delay: 12_000 })
  await page.tap('提交')
  await page.wait(10_000)
  backKey()
  await page.settle()
  await page.tap('保留')
  await openPage(route)
  await page.settle()
  expect(page.has('眼周护理')).toBe(true)
  await page.tapAll(...taps)
  fail(createOrder, null)
  await page.wait(5000)
  expect(page.has('眼周护理')).toBe(stays)
  await page.tap('提交')
  expect([page.has('没有收到回应'), sent(createOrder).length]).toEqual([stays, 1])
})

test('a booking that is billed closes the page towards it', async () => {
  const service = [{ goodsId: 7001, goodsName: '深层补水护理', buyNum: 1, price: 398, goodsPrice: 398 }]
  const form = { customer: { id: 501, customerName: '林晓燕' }, bookingId: 5, service, remark: '靠窗' }
  const page = await open(route, { form, typeContent: '转单' })
  await page.tapAll('微信', '提交')
  // the page has filled in its own form, not the record that it was opened with
  expect(page.query).toEqual({ form, typeContent: '转单' })
  expect(bodiesOf(createOrder)).toMatchObject([
    { bookingId: 5, serviceOrderSaveCmd: { customPayPrice: '398.00', remark: '靠窗' } },
  ])
  await page.wait(1100)
  expect(page.route).toBe('pages/opener')
})

test('a booking of a walk-in customer may tell no more than the service and its price', async () => {
  const service = [{ goodsId: 7001, goodsName: '深层补水护理', buyNum: 1, goodsPrice: 398 }]
  const customer = { id: '', freeFlag: 1, customerName: '散客' }
  const page = await open(route, { form: { customer, bookingId: 5, service, remark: null }, typeContent: '转单' })
  await page.tapAll('微信', '确认开单并消耗', '确定消耗')
  expect(bodiesOf(createOrder)).toMatchObject([
    {
      serviceOrderSaveCmd: { customPayPrice: '398.00', remark: '', serviceList: [{ changePrice: 398 }] },
      verifyConsumeOperationParam: { bookingId: 5, serviceList: [{ servicePrice: 398 }] },
    },
  ])
})

test('a commission that was typed stays through the choice of a customer', async () => {
  const page = await open(route)
  await page.tapAll('销售人', '周敏', '确认')
  await page.type('¥', '50')
  await page.tapAll('选择客户', '林晓燕')
  expect(page.field('¥').value).toBe('50')
})

test('what belongs to a customer or a store goes with them', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tapAll('选择门店', '花间美肤西湖店')
  await fillIn(page, '服务项目', ['深层补水护理', '确认'])
  await page.tapAll('销售人', '周敏', '确认')
  expect(page.has('余额(¥500.00)')).toBe(true)
  await page.tap('删除', 1)
  expect([page.has('余额'), page.has('深层补水护理')]).toEqual([false, true])

  await page.tap('添加')
  expect(page.route).toBe('pages/singStore-member/save-member/save-member')
  pageBelow().handleSelectMember?.({ id: 502, nickname: '何丽华', mobilePhone: '13606518827' })
  goBack()
  await page.settle()
  await page.tapAll('选择门店', '花间美肤西湖店')
  expect(['何丽华（13606518827）', '余额(¥50.00)', '深层补水护理', '周敏'].filter(page.has)).toHaveLength(4)

  await page.tapAll('选择门店', '花间美肤滨江店')
  expect(['何丽华', '深层补水护理', '周敏', '余额'].filter(page.has)).toEqual([])
  expect(page.has('花间美肤滨江店')).toBe(true)
})

test.each([
  ['', false],
  ['靠窗', true],
])('after an order was sent, only what is typed then is asked for: %j', async (remark, asks) => {
  const page = await open(route)
  await fillIn(page, '服务项目', ['深层补水护理', '确认'])
  await page.tapAll('微信', '确认开单并继续')
  await page.type('添加备注', remark)
  await page.tap('返回')
  expect(page.has('是否保留此次填写的内容')).toBe(asks)
})
