import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, open, sent } from '#demo/kit/testing'
import {
  getOrderReviewStatisticsItemDetail,
  getOrderTechPage,
  getStoreOrderStatisticsItem,
  getStoreStatisticsItem,
  getStoreStatisticsItemDetail,
} from '@/common/net/generalApi'
import { getOrderList } from '@/common/net/orderApi'
import type { Order } from '@/common/net/records/order'

const own = 'pages/techStatistics/orderStatistics/orderStatistics'
const ofStore = 'pages/orderStatistics/orderStatistics'
const revenue = 'pages/storeRevenueStatistics/storeRevenueStatistics2'

test.each([
  [own, 'technician', getOrderTechPage, ''],
  [ofStore, 'storeAdmin', getOrderList, ' 1'],
] as const)(
  '%s: the names above the columns filter the rows until the period changes',
  async (route, as, list, paid) => {
    const page = await open(route, {}, { as })
    await page.tapAll('产品', '有效订单', '退款订单', '年', '退款订单', '年')
    expect(sent(getStoreOrderStatisticsItem).map(([period]) => period)).toEqual(['0', '3', '3'])
    const queries = bodiesOf(list).map(({ orderType, date, refundStatus, isRefundIgnore, ...query }) => {
      const rest = [query.pageNum, query.isPay].filter(Boolean).join(' ')
      return `${orderType} ${date} ${refundStatus}|${isRefundIgnore} ${rest}`
    })
    expect(queries).toEqual(
      [
        'booking 0 |',
        'goods 0 |',
        'goods 0 finished|',
        'goods 0 finished|1',
        'goods 3 |',
        'goods 3 |1',
        'goods 3 |',
      ].map(query => `${query} 1${paid}`),
    )
    expect(page.text).toMatch(/产品订单共有\d+条订单/)
  },
)

test('revenue counts paid, approved orders whose money stayed', async () => {
  const page = await open(revenue)
  await page.tapAll('充值', '充值', '月')
  expect(sent(getStoreStatisticsItem).map(([period]) => period)).toEqual(['0', '2'])
  const settled = { isPay: '1', pageNum: '1', isRefundIgnore: '1', examineStatus: '1' }
  expect(bodiesOf(getOrderList)).toEqual([
    { orderType: 'booking', date: '0', ...settled },
    { orderType: 'recharge', date: '0', ...settled },
    { orderType: 'recharge', date: '2', ...settled },
  ])
  expect(page.has('充值收入')).toBe(true)
})

test.each([
  ['pages/techStatistics/orderStatistics/history/history', 'technician', getOrderReviewStatisticsItemDetail],
  ['pages/orderStatistics/detailed/detailed', 'storeAdmin', getOrderReviewStatisticsItemDetail],
  ['pages/storeRevenueStatistics/detailed/detailed', 'storeAdmin', getStoreStatisticsItemDetail],
] as const)('%s: a month is asked for kind by kind, also when it is chosen again', async (route, as, detail) => {
  const page = await open(route, {}, { as })
  await page.tapAll('2026-12', '确定', '2026-12', '11月', '确定')
  const asked = bodiesOf(detail).map(({ dateType, itemType, date }) => `${dateType} ${itemType} ${date}`)
  const kinds = ['booking', 'goods', 'recharge', 'card']
  expect(asked).toEqual(['2026-12', '2026-12', '2026-11'].flatMap(month => kinds.map(kind => `2 ${kind} ${month}`)))
  // the own ones have 31 days in November, too
  expect(page.has('31日')).toBe(as === 'technician')
})

test('stores to compare: one to three, and the marks stay also when the user gives up', async () => {
  const page = await open('pages/orderStatistics/history/history')
  await page.tap('请选择对比门店')
  expect(page.ticked).toEqual(['武林店', '钱江新城店'])
  await page.tapAll('武林店', '钱江新城店', '确定')
  expect(page.toast).toBe('最少选择1个门店')
  await page.tapAll('城西银泰店', '滨江宝龙店', '湖滨店', '武林店', '确定')
  expect(page.toast).toBe('最多选择3个门店')
  await page.tapAll('取消', '请选择对比门店')
  expect(page.ticked).toHaveLength(4)
  await page.tapAll('湖滨店', '确定', '月')
  expect([page.has('取消'), page.has('11月')]).toEqual([false, true])
})

const order = {
  id: 1,
  orderCode: 'A1',
  cardNo: 'K1',
  createTime: '2026-12-22 09:00:00',
  storeName: '西湖店',
  customerNickname: '林晓燕',
  customerMobilePhone: '13857126604',
  handleMethod: 0,
  treatmentCardCombo: '1',
  orderStatus: 'paying',
  status: 2,
  examineStatus: '1',
  totalPrice: 300,
  presentPrice: 20.5,
  payPrice: 279.5,
  items: [
    { goodsName: '甲', goodsPrice: 200, goodsNum: 2, specString: '50ml' },
    { goodsName: '乙', goodsPrice: 100, goodsNum: 1 },
  ],
} satisfies Partial<Order>
const sums = '总价：￥300优惠：￥20.5实付：￥279.5'
const ofCards = (number: string, phone: string) =>
  [
    ['甲', 200],
    ['乙', 100],
  ]
    .map(
      ([name, price]) =>
        `套卡${name}2026-12-22 09:00:00项目卡号：${number}卡金额：¥${price}会员名称：林晓燕${phone}处理方式：线上${sums}`,
    )
    .join('')

test.each<[route: string, texts: Record<string, string>]>([
  [
    own,
    {
      booking: `预约项目：甲未服务订单金额：¥200支付状态：支付中预约项目：乙未服务订单金额：¥100支付状态：支付中下单时间：2026-12-22 09:00:00${sums}`,
      goods: `订单编号：A1产品名称：甲规格：50ml数量：2出售价格：¥200产品名称：乙规格：数量：1出售价格：¥100${sums}`,
      recharge: `订单编号：A1审核通过客户名称：林晓燕充值金额：￥279.5联系方式：13857126604${sums}`,
      card: ofCards('A1', '(13857126604)'),
      other: '',
    },
  ],
  [
    ofStore,
    {
      booking: `订单编号：A1项目名称：甲所属门店：西湖店订单金额：￥300${sums}`,
      goods: `订单编号：A1产品名称：甲出售金额：￥200数量：2产品名称：乙出售金额：￥100数量：1${sums}`,
      recharge: `订单编号：A1客户名称：林晓燕充值金额：￥300联系方式：13857126604${sums}`,
      card: ofCards('K1', ''),
      other: '',
    },
  ],
  [revenue, { card: ofCards('K1', '(13857126604)') }],
])('%s: how orders read', async (route, texts) => {
  const rows = () => ({ records: Object.keys(texts).map((orderType, id) => ({ ...order, id, orderType })), total: 5 })
  answer(getOrderTechPage, rows)
  answer(getOrderList, rows)
  const page = await open(route, {}, { as: route === own ? 'technician' : 'storeAdmin' })
  const cards = [...document.querySelectorAll('.stretch > .group')].map(card => card.textContent)
  expect(cards).toEqual(Object.values(texts))
  if (route === own) return
  await page.tap('套卡')
  expect([page.route, page.query]).toEqual([
    'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail',
    { id: `${Object.keys(texts).indexOf('card')}` },
  ])
})
