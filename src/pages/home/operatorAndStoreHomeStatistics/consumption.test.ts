import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, open, sent } from '#demo/kit/testing'
import {
  getConsumePageStore,
  getConsumeStatistics,
  getNotConsumeDetailPage,
  getNotConsumeTabs,
} from '@/common/net/dashboardApi'
import type { ConsumeRecord } from '@/common/net/records/technicianFigures'
import type { UnusedRecord } from '@/common/net/records/unused'
import { topPage } from '@/shell'
import { consumedAs } from './consumed'
import { unusedAs } from './unused'

const at = (name: string) => `pages/home/operatorAndStoreHomeStatistics/${name}`
const december = { beginDate: '2026-12-01', endDate: '2026-12-31' }
const search = '请输入客户名称/联系方式'

test('figures and records of all stores; what is chosen or searched asks for records alone, a store for both', async () => {
  const page = await open(at('consumeStatistics'), {}, { as: 'companyAdmin' })
  expect([page.has('全部门店'), page.has('全部消耗'), page.has('服务项目消耗 (个)642.00')]).toEqual([true, true, true])
  await page.tap('服务项目消耗 (个)')
  expect(page.ticked).toEqual(['服务项目消耗（元）¥182,640.00', '服务项目消耗 (个)642.00'])
  await page.type(search, '林晓燕')
  await page.tap('搜索')
  expect(sent(getConsumeStatistics)).toHaveLength(1)
  topPage()!.offers.bindPickerChange!({ companyId: 35, companyName: '花间美肤滨江店' })
  await page.settle()
  const rows = { storeId: '', ...december, current: '1', customerKeyWord: '' }
  expect(bodiesOf(getConsumePageStore)).toEqual([
    { ...rows, itemType: '' },
    { ...rows, itemType: 'service' },
    { ...rows, itemType: 'service', customerKeyWord: '林晓燕' },
    { ...rows, itemType: 'service', customerKeyWord: '林晓燕', storeId: '35' },
  ])
  expect(bodiesOf(getConsumeStatistics)).toEqual([
    { storeId: '', ...december, dateType: 'month' },
    { storeId: '35', ...december, dateType: 'month' },
  ])
})

test.each([
  ['storeAdmin', undefined],
  ['technician', '3002'],
] as const)('a %s is told of the own store, whatever the page was opened with', async (as, techId) => {
  const page = await open(at('consumeStatistics'), { storeId: 35, companyName: '花间美肤滨江店' }, { as })
  expect([page.has('花间美肤滨江店'), page.has('全部门店')]).toEqual([false, false])
  const asked = [...bodiesOf(getConsumeStatistics), ...bodiesOf(getConsumePageStore)]
  expect(asked.map(({ storeId, techId }) => [storeId, techId])).toEqual([
    ['34', techId],
    ['34', techId],
  ])
})

const couponRules = { startDate: '2026-12-01', expireDate: '2026-12-31', startHour: '09:00' }
test.each<[kind: string, Partial<ConsumeRecord>, name: string, amount: string, told: string]>([
  [
    '',
    { verifyType: 'meituan', itemList: [{ servicePrice: 1030 }, { servicePrice: '20.5' }] },
    '券码',
    '￥1,050.50',
    '来源：-',
  ],
  ['card', { verifyType: 'odd' }, '-', '￥0.00', '消耗编号：-'],
  ['give', { verifyType: 'give', itemList: [{ createTime: '12-20' }] }, '赠送', '￥0.00', '消耗时间,12-20'],
  ['third', { itemList: [{ verifyItemTypeName: '团购' }] }, '-', '￥0.00', '支付时间,-'],
  ['balance', { walletPrice: 1200, orderCode: 'FW1' }, '服务项目', '￥1,200.00', '订单编号：FW1'],
  ['coupon', { useRule: '1', reductionPrice: 50, presentPrice: 12.5 }, '优惠劵', '￥12.50', '直降,折扣/金额,50元'],
  [
    'coupon',
    { useRule: 2, spendingPrice: 100, reductionRate: 8, presentPrice: 0 },
    '优惠劵',
    '0',
    '现金卷,折扣/金额,满100打8折',
  ],
  ['coupon', { useRule: 7, spendingPrice: 300 }, '优惠劵', '', '折扣卷,折扣/金额,满300减0元'],
  ['coupon', couponRules, '优惠劵', '', '· 使用日期为2026-12-01~2026-12-31,全部门店可用,全部服务可用'],
])('a consumption in list "%s", %j, is %s and came to %s', (kind, record, name, amount, told) => {
  const face = consumedAs({ id: 1, ...record }, kind)
  expect([face.kind, face.worth[1]]).toEqual([name, amount])
  expect(`${face.source} ${face.code} ${face.items.map(({ facts }) => facts)} ${face.rules}`).toContain(told)
})

test.each([
  ['booking', 'pages/tech_order/techOrderListDetail/techOrderListDetail'],
  ['card', 'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail'],
  ['recharge', 'pages/rechargeOrder/rechargeOrderDetail/rechargeOrderDetail'],
  ['meituan', at('consumeStatisticsOther')],
])("a store's consumption of type %s opens %s", async (verifyType, route) => {
  const itemList = [
    { itemName: '补水', itemType: 'service', totalAmount: 60, practicalAmount: 10 },
    { itemName: '十次卡', itemType: 'card', totalAmount: 999, practicalAmount: '5.5' },
  ]
  answer(getConsumePageStore, () => ({ records: [{ id: 1, orderId: 88001, verifyType, itemList }], total: 1 }))
  const searchData = { itemType: '', storeId: 34, ...december, refundStatus: 'un_apply' }
  const page = await open(
    at('consumeStatisticsOther'),
    { storeName: '西湖 & 滨江#1%', searchData },
    { as: 'companyAdmin' },
  )
  expect(bodiesOf(getConsumePageStore)).toEqual([{ ...searchData, storeId: '34', current: '1', keyWord: '' }])
  expect(['西湖 & 滨江#1%', '¥60.00', '¥999', '消耗金额：¥15.50'].map(page.has)).toEqual([true, true, false, true])
  await page.tap('订单编号：')
  expect(page.route).toBe(route)
})

test('what is unused has no period; its figures follow the search from the next store on', async () => {
  const page = await open(
    at('notConsumeStatistics'),
    { type: 'give', storeId: 34, companyName: '花间美肤西湖店' },
    { as: 'companyAdmin' },
  )
  expect([page.has('(0 个)'), page.has('赠送时间：'), page.has('2026-12 ')]).toEqual([false, true, false])
  await page.type(search, '林晓燕')
  await page.tap('搜索')
  await page.tap('优惠券未消耗(张)')
  expect([page.has('优惠券未消耗Total coupon consum'), page.has('全部服务可用')]).toEqual([true, false])
  await page.tap('使用规则：')
  expect([page.has('全部服务可用'), page.toast]).toEqual([true, ''])
  await page.tap('优惠券名称：')
  expect(page.toast).toBe('暂无详情')
  topPage()!.offers.bindPickerChange!({ companyId: '', companyName: '' })
  await page.settle()
  expect(page.has('全部门店')).toBe(true)
  const rows = {
    itemType: 'give',
    giveItemType: 'give',
    requestPage: { pageNum: 1, pageSize: 10 },
    storeId: '34',
    customerKeyWord: '',
  }
  const coupons = { ...rows, itemType: 'coupon', giveItemType: '', customerKeyWord: '林晓燕' }
  expect(bodiesOf(getNotConsumeDetailPage)).toEqual([
    rows,
    { ...rows, customerKeyWord: '林晓燕' },
    coupons,
    { ...coupons, storeId: '' },
  ])
  expect(bodiesOf(getNotConsumeTabs)).toEqual([
    { storeId: '34', customerKeyWord: '' },
    { storeId: '', customerKeyWord: '林晓燕' },
  ])
})

test.each<[kind: string, Partial<UnusedRecord>, name: string, amount: string, told: string]>([
  ['service', { itemType: 'service', avgAmount: '1200' }, '服务项目', '￥1200.00', '项目名称'],
  ['service', { itemType: 'goods', avgAmount: 5, cardNotConsumeAmount: 5 }, '商品', '', '项目名称'],
  ['card', { itemType: 'card', avgAmount: 5 }, '项目卡', '￥0.00', '项目卡名称'],
  [
    'give',
    { itemType: 'service', costAmount: 9.5, avgAmount: 5, createTime: '12-20' },
    '服务项目',
    '￥9.50',
    '赠送时间,12-20',
  ],
  ['give', { itemType: 'odd', costAmount: 9.5, cardNotConsumeAmount: 7 }, '项目卡', '￥7.00', '项目卡名称'],
  ['coupon', { useRule: 0, reductionPrice: 5 }, '优惠券', '', '优惠券类型,无,折扣/金额,,'],
  ['coupon', { useRule: '1' }, '优惠券', '0元', '直降-现金券,折扣/金额,0元'],
  ['coupon', { useRule: 2, spendingPrice: 100, reductionRate: 8 }, '优惠券', '8折', '折扣/金额,满100打8折'],
  ['coupon', { useRule: 3, spendingPrice: 300, reductionPrice: 20 }, '优惠券', '20元', '满减券,折扣/金额,满300减20元'],
  ['coupon', { useRule: 4, reductionPrice: 5 }, '优惠券', '', '优惠券类型,,折扣/金额,,'],
  [
    'coupon',
    { useScope: 'goods', couponGoodsList: [{ goodsName: '补水' }, { goodsName: '舒缓' }] },
    '优惠券',
    '',
    '补水、舒缓',
  ],
])('something unused in list "%s", %j, is %s and has %s left', (kind, record, name, amount, told) => {
  const face = unusedAs(record, kind)
  expect([face.kind, face.worth[1]]).toEqual([name, amount])
  expect(`${face.items.map(({ facts }) => facts)} ${face.rules}`).toContain(told)
})

test.each([
  ['service', 'pages/service_order/detail/detail', { id: '88001' }],
  ['card', 'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail', { id: '88001', index: '0' }],
])('an unused %s opens its order in %s; without an order there is nothing to open', async (itemType, route, query) => {
  const rows = [
    { itemType, itemName: '无单' },
    { itemType, itemName: '有单', orderId: 88001, orderCode: 'FW1' },
  ]
  answer(getNotConsumeDetailPage, () => ({ records: rows, total: 2 }))
  const page = await open(at('notConsumeStatistics'), { type: itemType }, { as: 'companyAdmin' })
  await page.tap('无单')
  expect([page.toast, page.route]).toEqual(['暂无详情', at('notConsumeStatistics')])
  await page.tap('有单')
  expect([page.route, page.query]).toEqual([route, query])
})
