import '#demo/kit/namedDays'
import { expect, test, vi } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getOSRevenueStatistics,
  getRevenuePage,
  getRevenuePageStore,
  getStoreStatistics,
  getStoreStatisticsList,
} from '@/common/net/dashboardApi'
import { openPage, topPage } from '@/shell'

const route = 'pages/home/operatorAndStoreHomeStatistics/revenueStatistics'
const openRevenue = (query = {}) => open(route, query, { as: 'companyAdmin' })
const daysAsked = () =>
  bodiesOf(getOSRevenueStatistics).map(({ beginDate, endDate, dateType }) => `${beginDate} ${endDate} ${dateType}`)

test("a day, a week, a month, a year and days of one's own", async () => {
  const page = await openRevenue({ dateType: 'week' })
  await page.tapAll('第52周', '下一年', '上一年', '确定')
  await page.tapAll('周', '自定义')
  expect(sent(getOSRevenueStatistics)).toHaveLength(2)
  await page.tapAll(
    '请选择时间',
    '确定',
    '自定义',
    '日',
    '日',
    '自定义',
    '请选择时间',
    '确定',
    '自定义',
    '月',
    '月',
    '年',
  )
  const [day, week] = ['2026-12-22 2026-12-22', '2026-12-20 2026-12-26 week']
  expect(daysAsked()).toEqual([
    ...[week, week, `${day} `, `${day} day`, `${day} `],
    ...['2026-12-01 2026-12-31 month', '2026-01-01 2026-12-31 year'],
  ])
})

test('the first days of a year may lie in the last week of the one before', async () => {
  const page = await openRevenue()
  vi.setSystemTime(new Date('2027-01-01T10:00'))
  await openPage(route, { dateType: 'week' })
  await page.settle()
  expect(page.has('第53周')).toBe(true)
  await page.tapAll('第53周', '下一年', '确定')
  await page.tapAll('周', '周', '周', '年')
  expect(daysAsked().slice(1)).toEqual([
    '2026-12-27 2027-01-02 week',
    '2027-12-26 2028-01-01 week',
    '2027-12-26 2028-01-01 week',
    '2028-01-01 2028-12-31 year',
  ])
})

test('another store, refused: neither figures nor rows stand under the new name', async () => {
  const page = await openRevenue()
  fail(getOSRevenueStatistics, { msg: '系统繁忙' })
  fail(getRevenuePageStore, { msg: '系统繁忙' })
  topPage()!.offers.bindPickerChange!({ companyId: 35, companyName: '花间美肤滨江店' })
  await page.settle()
  expect([page.has('花间美肤滨江店'), page.has('822,360'), page.has('¥')]).toEqual([true, false, false])
  expect(page.has('重新加载')).toBe(true)
})

test('refused figures leave their lists to choose from, by tabs that go when the figures come', async () => {
  fail(getOSRevenueStatistics, { msg: '系统繁忙' })
  const page = await openRevenue()
  const types = () => bodiesOf(getRevenuePage).map(({ type }) => type)
  const before = types().length
  await page.tap('购买项目卡')
  expect(types().slice(before)).toEqual(['card'])
  fail(getOSRevenueStatistics, null)
  await page.tap('重新加载')
  expect([page.has('营收总额（元）'), document.querySelectorAll('[role=tab]').length]).toEqual([true, 0])
})

test('stores that were narrowed before their figures were refused are widened again', async () => {
  const page = await open('pages/home/operatorAndStoreHomeStatistics/storeStatistics', {}, { as: 'companyAdmin' })
  fail(getStoreStatistics, { msg: '系统繁忙' })
  await page.tap('加盟(家)')
  await page.tapAll('停业', '自营和加盟')
  const asked = bodiesOf(getStoreStatisticsList).slice(-3)
  expect(asked.map(({ status, managementType }) => [status, managementType])).toEqual([
    ['', '1'],
    ['0', '1'],
    ['0', undefined],
  ])
})
