import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getAverageCustomerPage,
  getAverageStorePage,
  getGivePage,
  getGiveStatistics,
  getOSRevenueStatistics,
  getRevenuePage,
  getRevenuePageStore,
} from '@/common/net/dashboardApi'

const at = (name: string) => `pages/home/operatorAndStoreHomeStatistics/${name}`
const openAs =
  (as: 'companyAdmin' | 'storeAdmin') =>
  (name: string, query = {}) =>
    open(at(name), query, { as })
const openAsCompany = openAs('companyAdmin')
const december = { beginDate: '2026-12-01', endDate: '2026-12-31' }

test('revenue store by store, then order by order; the figures are asked for once for all of their rows', async () => {
  const page = await openAsCompany('revenueStatistics', { type: 'finished', dateType: 'month' })
  await page.tap('购买项目卡（元）')
  await page.type('请输入门店名称', '西湖')
  await page.tap('搜索')
  expect(bodiesOf(getRevenuePage)).toEqual([
    { storeId: '', ...december, current: '1', keyWord: '', refundStatus: 'finished' },
    { storeId: '', ...december, current: '1', keyWord: '', type: 'card', refundStatus: 'un_apply' },
    { storeId: '', ...december, current: '1', keyWord: '西湖', type: 'card', refundStatus: 'un_apply' },
  ])
  expect(sent(getOSRevenueStatistics)).toHaveLength(1)
  await page.tap('购买项目卡总额')
  expect([page.route, page.has('花间美肤西湖店')]).toEqual([at('revenueStatisticsOther'), true])
  expect(bodiesOf(getRevenuePageStore)).toEqual([
    { storeId: '34', ...december, current: '1', keyWord: '', type: 'card', refundStatus: 'un_apply' },
  ])
  await page.tap('订单编号：')
  expect([page.route, page.query]).toMatchObject([
    'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail',
    { index: '0' },
  ])
})

test('rows keep what they are called until others take their place, and go when those are refused', async () => {
  const page = await openAsCompany('revenueStatistics')
  fail(getRevenuePage, { delay: 500 })
  await page.tap('购买商品（元）')
  expect([page.has('总金额'), page.has('购买商品总额')]).toEqual([true, false])
  await page.wait(500)
  expect([page.has('总金额'), page.has('购买商品总额')]).toEqual([false, true])
  fail(getRevenuePage, { msg: '系统繁忙' })
  await page.tap('营收总额（元）')
  expect([page.has('购买商品总额'), page.has('重新加载')]).toEqual([false, true])
  fail(getRevenuePage, null)
})

test('gifts are ordered by the amount that is chosen, and only the total is broken down', async () => {
  const page = await openAsCompany('giveStatistics', { type: '' })
  expect([page.has('合计'), page.has('￥')]).toEqual([true, true])
  await page.tap('充值赠送（元）')
  expect([page.has('合计'), page.has('￥')]).toEqual([false, false])
  const asked = { storeId: '', ...december, current: '1', keyWord: '' }
  expect(bodiesOf(getGivePage)).toEqual([
    { ...asked, order: 'giveAllAmount' },
    { ...asked, order: 'giveRechargeAmount', type: 'recharge' },
  ])
  expect(bodiesOf(getGiveStatistics)).toEqual([{ storeId: '', ...december }])
})

test('the average spend of stores, of members, and of the members of one store', async () => {
  const page = await openAsCompany('guestList', { dateType: 'week' })
  await page.type('请输入门店名称', '滨江')
  await page.tapAll('搜索', '会员')
  const asked = { beginDate: '2026-12-20', endDate: '2026-12-26', current: '1', order: 'averageAmount', sort: 'desc' }
  expect(bodiesOf(getAverageCustomerPage)).toEqual([{ ...asked, storeId: '', keyWord: '滨江' }])
  await page.tapAll('门店', '花间美肤滨江店')
  expect(bodiesOf(getAverageStorePage).at(-1)).toEqual({ ...asked, storeId: '', keyWord: '滨江' })
  expect([page.route, page.has('花间美肤滨江店')]).toEqual([at('guestListMember'), true])
  expect(bodiesOf(getAverageCustomerPage).at(-1)).toEqual({ ...asked, storeId: '35', keyWord: '' })
})

test.each([
  ['booking', 'pages/tech_order/techOrderListDetail/techOrderListDetail', 'pages/service_order/detail/detail'],
  ['service', 'pages/service_order/detail/detail', 'pages/service_order/detail/detail'],
  ['other', at('revenueStatistics'), at('revenueStatisticsOther')],
])('an order of kind %s opens %s, and %s from the list of one store', async (businessType, route, ofOther) => {
  const item = { itemName: '护理', itemCount: 2, totalAmount: 60 }
  const itemList = [
    { ...item, practicalAmount: 30 },
    { ...item, practicalAmount: '50' },
  ]
  const order = { orderId: 88001, orderCode: 'FW1', businessType, discountsAmount: 0, itemList }
  answer(getRevenuePageStore, () => ({ records: [order], total: 1 }))
  const page = await openAs('storeAdmin')('revenueStatistics')
  expect([page.has('2次'), page.has('¥60.00')]).toEqual([businessType === 'service', businessType !== 'service'])
  expect([page.has('实际营收：¥80.00'), page.has('优惠：'), page.has('全部门店')]).toEqual([true, false, false])
  await page.tap('订单编号：')
  expect(page.route).toBe(route)
  const other = await openAsCompany('revenueStatisticsOther', { storeName: '西湖 & 滨江#1%', searchData: { type: '' } })
  expect([other.has('西湖 & 滨江#1%'), other.has('实际支付：¥80.00')]).toEqual([true, true])
  await other.tap('订单编号：')
  expect(other.route).toBe(ofOther)
})
