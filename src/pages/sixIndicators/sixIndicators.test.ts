import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import {
  analysisSuggestedConfTestCompute,
  getMustAndSpatialIndicator,
  getSixIndicatorRealtimeStatistics,
  getSixIndicatorStoreList,
  passengerFlowVolumePage,
  sixIndicatorRevenuePage,
  sixIndicatorVerifyConsumePage,
  taskAnalysis,
} from '@/common/net/generalApi'
import { decimal, queryOf } from './components/estimate'
import { standingOf } from './components/indicators'

test.each([
  [80, -20, { volume: '80.00', gap: '-20.00', isReached: false, progress: 80 }],
  [120, 20, { volume: '120.00', gap: '+20.00', isReached: true, progress: 100 }],
  [50, 50, { gap: '+50.00', isReached: true, progress: 100 }],
  [50, 0, { gap: '0.00', isReached: false, progress: 100 }],
  [0, 0, { gap: '0.00', isReached: false, progress: 0 }],
  [undefined, undefined, { volume: '0.00', gap: '0.00', isReached: false, progress: 0, yearly: 0 }],
])('%s with a gap of %s', (cashPerformance, cashPerformanceGoal, standing) =>
  expect(standingOf({ cashPerformance, cashPerformanceGoal }, 'cashPerformance')).toMatchObject(standing),
)

test('what is estimated is reckoned exactly', () => {
  const form = { annualRent: '8.12', generalDecoration: '.', bedNumber: '12', nowActiveCustomerNum: '' }
  expect(queryOf(form)).toEqual({ annualRent: 81200, generalDecoration: 0, bedNumber: 12, nowActiveCustomerNum: 0 })
  expect(['12.50', '1,200', '1.2.3', '约 8'].map(decimal)).toEqual(['12.50', '1200', '1.2', '8'])
})

const today = '2026-12-22'
const hub = 'pages/sixIndicators/sixIndicators'

test('behind an indicator lies what it is made of', async () => {
  const page = await open(hub)
  expect(page.text).toContain('318.00距离目标 -82.00')
  await page.tap('客单价')
  expect([page.has('超过目标 +52.48'), page.has('客单价超额完成'), page.has('年12月查看')]).toEqual([true, true, false])
  await page.tapAll('实操业绩', '查看')
  expect([page.route, page.query]).toEqual([
    'pages/sixIndicators/consumptionPerformance',
    { type: '2', parameter: { storeId: 34, date: today, indicatorRealTimeValue: 64200 } },
  ])
})

test('a measure becomes a task of the month that is shown, and once', async () => {
  const page = await open(hub)
  await page.tapAll('2026年12月', '11月', '确认筛选')
  fail(taskAnalysis, { msg: '系统繁忙' })
  await page.tapAll('【采取建议】', '确定')
  expect([page.toast, page.has('采用建议')]).toEqual(['系统繁忙', true])
  fail(taskAnalysis, null)
  await page.tap('确定')
  expect(bodiesOf(taskAnalysis).at(-1)).toEqual({
    fillContent: '本周内给 20 位沉睡顾客打电话回访，邀请到店体验新项目',
    existTask: false,
    taskType: 1,
    storeId: 34,
    date: '2026-11-01',
  })
  expect(page.has('采用建议')).toBe(false)
  await page.tap('【查看任务】')
  expect([page.route, page.query]).toEqual(['pages/taskPanel/taskPanel', { storeId: '34', taskType: '1' }])
})

test('another store has nothing of the former one, also while its figures are on their way', async () => {
  const page = await open(hub, {}, { as: 'companyAdmin' })
  const change = (from: string, to: string) => page.tapAll(from, to, '确认选择')
  expect([page.has('花间美肤西湖店'), page.has('【采取建议】')]).toEqual([true, true])

  fail(getSixIndicatorRealtimeStatistics, 'hangs')
  await change('花间美肤西湖店', '花间美肤滨江店')
  expect([page.has('花间美肤滨江店'), page.has('【采取建议】')]).toEqual([true, false])

  fail(getSixIndicatorRealtimeStatistics, { msg: '系统繁忙' })
  await change('花间美肤滨江店', '花间美肤滨江店')
  expect([page.has('318.00'), page.has('【采取建议】')]).toEqual([false, false])
  fail(getSixIndicatorRealtimeStatistics, null)
  await page.tap('重新加载')
  expect(page.has('191.00')).toBe(true)
  expect(bodiesOf(getSixIndicatorRealtimeStatistics).map(({ storeId }) => storeId)).toEqual(['34', '35', '35', '35'])
})

test('an estimate needs what the back office holds', async () => {
  const page = await open(hub)
  await page.tap('测算')
  await page.type('年房租(万元)', '12')
  await page.tap('立即测算')
  expect(page.has('固定成本¥ 10000')).toBe(true)
  await page.tapAll('关闭', '测算')
  expect(page.has('固定成本¥ 0')).toBe(true)

  const other = await open(hub, {}, { as: 'companyAdmin' })
  await other.tapAll('花间美肤西湖店', '花间美肤滨江店', '确认选择', '测算')
  expect([other.has('测算结果'), other.field('床位数').readOnly]).toEqual([false, true])
  await other.tap('立即测算')
  expect(bodiesOf(analysisSuggestedConfTestCompute)).toHaveLength(1)
})

test('nobody is sent to the back office only because an answer has failed', async () => {
  fail(getMustAndSpatialIndicator, { msg: '系统繁忙' })
  const page = await open(hub)
  await page.tap('测算')
  expect(page.has('请在PC后台完成成本配置')).toBe(false)
  fail(getMustAndSpatialIndicator, null)
  await page.tap('重新加载')
  expect(page.has('测算结果')).toBe(true)
})

const parameter = { storeId: 34, date: '2026-05-01', indicatorRealTimeValue: 100 }
test.each([
  ['passengerFlow', '', '客流量', passengerFlowVolumePage, {}],
  ['cashPerformance', '', '现金业绩', sixIndicatorRevenuePage, { refundStatus: 'un_apply' }],
  ['cashPerformance', '1', '年度产能', sixIndicatorRevenuePage, { refundStatus: 'un_apply', annual: '1' }],
  ['consumptionPerformance', '', '消耗业绩', sixIndicatorRevenuePage, { refundStatus: 'un_apply', type: 'goods' }],
  ['consumptionPerformance', '1', '产品业绩', sixIndicatorRevenuePage, { refundStatus: 'un_apply', type: 'goods' }],
  ['consumptionPerformance', '2', '实操业绩', sixIndicatorVerifyConsumePage, {}],
  ['productPerformance', '', '产品业绩', sixIndicatorRevenuePage, { refundStatus: 'un_apply', type: 'goods' }],
  ['practicalPerformance', '', '实操业绩', sixIndicatorVerifyConsumePage, {}],
])('%s with type "%s" is %s', async (name, type, title, endpoint, own) => {
  const page = await open(`pages/sixIndicators/${name}`, { type, parameter })
  expect(page.text).toContain(title)
  expect(page.text).toContain('日期：2026年05月')
  expect(bodiesOf(endpoint)[0]).toEqual({
    ...{ companyCode: '0,12,34', pageNum: '1', pageSize: '10', dateType: 'month', keyword: '' },
    ...{ storeId: '34', date: '2026-05-01', indicatorRealTimeValue: '100' },
    ...own,
  })
})

test('a mark that was left by 取消 holds from the next load on', async () => {
  const page = await open('pages/sixIndicators/consumptionPerformance', { parameter })
  const types = () => bodiesOf(sixIndicatorVerifyConsumePage).map(({ type }) => type)
  await page.tapAll('实操业绩', '筛选', '项目卡', '取消')
  expect(types()).toEqual([undefined])
  await page.tap('搜索')
  expect(types()).toEqual([undefined, 'card'])
  await page.tapAll('筛选', '项目卡', '确认')
  expect(types().at(-1)).toBeUndefined()
})

test('stores that had not come are asked for again, and searched where they are', async () => {
  answer(getSixIndicatorStoreList, () => [])
  const page = await open(hub, {}, { as: 'companyAdmin' })
  expect(page.has('查询门店')).toBe(true)
  answer(getSixIndicatorStoreList, () => [
    { id: 34, name: '西湖店' },
    { id: 35, name: '滨江店' },
  ])
  await page.tap('查询门店')
  await page.type('输入关键字', '滨')
  await page.tap('搜索')
  expect([page.has('滨江店'), page.has('西湖店')]).toEqual([true, false])
  expect(bodiesOf(getSixIndicatorStoreList)).toHaveLength(2)
})
