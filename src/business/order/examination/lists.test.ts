import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getOrderList } from '@/common/net/orderApi'
import type { Order } from '@/common/net/records/order'

/** What the stores' lists don't share; how orders are examined is tried on the one of project cards. */

const asked = () => bodiesOf(getOrderList) as unknown as Record<string, string>[]
const cards = () => [...document.querySelectorAll('.frame:not(.covered) [data-order]')]

const privates = 'pages/order_store/privateProjectCardOrder/privateProjectCardOrder'
const exchanges = 'pages/order_store/exchangeOrder/exchangeOrder'
const goods = 'pages/order_store/saleOrder/saleOrder'
const recharges = 'pages/order_store/rechargeOrder/rechargeOrder'

const everyOrder = { pageNum: '1', pageSize: '10', keyword: '', handleMethod: '', payMode: '', storeId: '' }
const wallets = ['余额', '余额支付宝组合', '余额微信组合']

test.each([
  {
    route: privates,
    title: '私人项目卡订单',
    kind: { orderType: 'card', isPersonal: '1' },
    narrowed: ['收款方式', ...wallets, '单点业绩', '归属门店', '清空'],
    not: ['处理方式', '创建时间'],
    create: 'pages/order_store/privateProjectCardOrder/createPrivateProjectCardOrder',
    detail: 'pages/order_store/privateProjectCardOrder/privateProjectCardOrderDetail',
  },
  {
    route: exchanges,
    title: '项目卡兑换订单',
    kind: { orderType: 'card', isPersonal: '0', convertFlag: '1' },
    narrowed: ['收款方式', ...wallets, '单点业绩', '归属门店', '创建时间', '重置'],
    not: ['处理方式'],
    create: 'pages/order_store/exchangeOrder/createExchangeOrder',
    detail: 'pages/order_store/exchangeOrder/exchangeOrderDetail',
  },
  {
    route: goods,
    title: '化妆品订单',
    kind: { orderType: 'goods' },
    narrowed: ['处理方式', '收款方式', ...wallets, '单点业绩', '归属门店', '重置'],
    not: ['创建时间'],
    create: 'pages/order_store/saleOrder/createSalesOrder/createSalesOrder',
    detail: 'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail',
  },
  {
    route: recharges,
    title: '充值订单',
    kind: { orderType: 'recharge' },
    narrowed: ['处理方式', '收款方式', '微信', '单点业绩', '归属门店', '重置'],
    not: ['创建时间', '余额'],
    create: 'pages/order_store/rechargeOrder/createRechargeOrder/createRechargeOrder',
    detail: 'pages/rechargeOrder/rechargeOrderDetail/rechargeOrderDetail',
  },
])('$title: what it asks, what narrows it, where it leads', async ({ route, title, kind, narrowed, not, ...ways }) => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(page.has(title)).toBe(true)
  expect(asked()).toEqual([{ ...everyOrder, ...kind }])
  await page.tap('筛选')
  expect([...narrowed, ...not].filter(text => page.has(text))).toEqual(narrowed)
  await page.tapAll('关闭', '待审核')
  expect(asked().at(-1)).toEqual({ ...everyOrder, ...kind, examineStatus: '0' })
  const id = cards()[1]!.getAttribute('data-order')
  await page.tap('订单编号：', 1)
  expect([page.route, page.query]).toEqual([ways.detail, { id }])
  await page.tapAll('返回', '新增订单')
  expect(page.route).toBe(ways.create)
})

const sold: Order = {
  id: 1,
  orderCode: 'A1',
  orderType: '',
  examineStatus: '0',
  orderStatus: 'payed',
  handleMethod: 1,
  customerNickname: '林晓燕',
  customerMobilePhone: '13857126604',
  storeName: '西湖店',
  totalPrice: 99.5,
  payPrice: 40,
  groupPrice: 90,
  payMode: 'wxAndWallet',
  vipDiscountPrice: 9.5,
  presentPrice: 0,
  paymentPointsPrice: 0,
  items: [
    { goodsName: '甲', goodsPrice: 99.5 },
    { goodsName: '乙', goodsPrice: 0 },
  ],
}
const card = '会员名称：林晓燕卡金额：'
const cardSums = '归属门店：西湖店总价：￥99.50优惠：￥9.50'
const customer = '会员名称：林晓燕(13857126604)商品金额：'

test.each([
  [privates, 'card', `卡名称：甲${card}¥99.50${cardSums}实付：￥90.00卡名称：乙${card}${cardSums}实付：￥90.00`, ''],
  [
    exchanges,
    'card',
    `卡名称：甲${card}¥99.50${cardSums}补充差额：￥90.00卡名称：乙${card}${cardSums}补充差额：￥90.00`,
    '',
  ],
  [
    goods,
    'goods',
    `商品名称：甲${customer}¥99.5商品名称：乙${customer}总价：￥99.5优惠：￥9.50实付：￥90.00`,
    '线下订单',
  ],
  [
    recharges,
    'recharge',
    '客户名称：林晓燕充值金额：￥99.5联系方式：13857126604总价：￥99.5优惠：￥9.50实付：￥40',
    '线下订单',
  ],
])('%s: how an order reads', async (route, orderType, text, channel) => {
  const isWhole = orderType === 'recharge'
  answer(getOrderList, () => ({
    records: [
      { ...sold, orderType },
      { ...sold, orderType, id: 2, items: undefined, totalPrice: undefined, payPrice: undefined },
    ],
    total: 2,
  }))
  const page = await open(route, {}, { as: 'companyAdmin' })
  const texts = cards().map(one => one.textContent!.replace(/\s+/g, ''))
  expect(texts).toHaveLength(isWhole ? 2 : 1)
  expect(texts[0]).toContain(`订单编号：A1待审核${text}${channel}`)
  if (isWhole) expect(texts[1]).toContain('充值金额：￥0.00联系方式：13857126604总价：￥0.00优惠：￥9.50实付：￥0.00')
  expect(page.has('同意')).toBe(true)
})
