import '#demo/kit/namedDays'
import { expect, test, vi } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import {
  getOperatorStatisticsRevenueBarchart,
  getOperatorStatisticsRevenueOrderTypeLineChart,
  getOperatorStatisticsRevenueStoreChart,
} from '@/common/net/generalApi'
import { weeksSoFar } from './revenue'

test.each([
  [2024, 52, '2024-01-01~2024-01-07(第1周)', '2024-12-23~2024-12-29(第52周)'],
  [2020, 53, '2019-12-30~2020-01-05(第1周)', '2020-12-28~2021-01-03(第53周)'],
  [2015, 53, '2014-12-29~2015-01-04(第1周)', '2015-12-28~2016-01-03(第53周)'],
  [2021, 52, '2021-01-04~2021-01-10(第1周)', '2021-12-27~2022-01-02(第52周)'],
  [2023, 52, '2023-01-02~2023-01-08(第1周)', '2023-12-25~2023-12-31(第52周)'],
  // it lists none that is still to come
  [2026, 52, '2025-12-29~2026-01-04(第1周)', '2026-12-21~2026-12-27(第52周)'],
  [2027, 0, undefined, undefined],
])('the weeks of %d', (year, count, first, last) => {
  vi.setSystemTime('2026-12-27T23:00:00+08:00')
  const names = weeksSoFar(year).map(({ name }) => name)
  expect([names.length, names[0], names.at(-1)]).toEqual([count, first, last])
})

const page = 'pages/operatorStatistics/revenueStatistics/revenueStatistics'

test('each choice of a period, kind or store asks only for what hangs on it; another date begins at the first kind', async () => {
  const { tapAll, text } = await open(page, {}, { as: 'companyAdmin' })
  expect(text).toMatch(/服务订单明细统计.*0点.*门店营收占比.*花间美肤西湖店订单明细统计/)
  await tapAll('化妆品', '化妆品', '花间美肤滨江店', '周', '周', '请选择周', '确定')
  expect(
    bodiesOf(getOperatorStatisticsRevenueOrderTypeLineChart).map(one => [one.dateType, one.orderType, one.dateTime]),
  ).toEqual([
    ['0', 'service', ''],
    ['0', 'goods', ''],
    ['1', 'service', ''],
    ['1', 'service', '2026-12-21'],
  ])
  const days = bodiesOf(getOperatorStatisticsRevenueStoreChart).map(({ dateTime }) => dateTime)
  expect(days).toEqual(['', '', '2026-12-21'])
  const stores = bodiesOf(getOperatorStatisticsRevenueBarchart).map(({ storeId }) => storeId)
  expect(stores.filter(Boolean)).toEqual(['34', '35', '34', '34'])
})

test('a refusal takes the revenue of another day away, and what it was made of', async () => {
  const shown = await open(page, {}, { as: 'storeAdmin' })
  expect(bodiesOf(getOperatorStatisticsRevenueBarchart)[0]).toMatchObject({ storeId: '34' })
  fail(getOperatorStatisticsRevenueBarchart, { msg: '系统繁忙' })
  await shown.tapAll('月', '请选择月', '确定')
  expect(bodiesOf(getOperatorStatisticsRevenueStoreChart).at(-1)).toMatchObject({ dateTime: '2026-12-01' })
  expect([shown.has('2026-12'), shown.has('系统繁忙'), shown.has('服务订单明细统计')]).toEqual([true, true, false])
})
