import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getOSTargetStatistics } from '@/common/net/dashboardApi'
import { queryStoreTarget } from '@/common/net/generalApi'
import { goBack, openPage } from '@/shell'

const route = 'pages/operator-home/targetRevenue'
const month = { dateType: 'month', beginDate: '2026-12-01' }
const firstPage = { current: '1', size: '10' }

test('all stores together, and one by one', async () => {
  const page = await open(route)
  expect(page.text).toContain('68.53%完成率目标金额1,200,000.00已完成金额822,360.5012月份剩余目标金额：377,639.50')
  await page.type('输入门店名称搜索', '西湖')
  page.field('输入门店名称搜索').form!.requestSubmit()
  await page.settle()
  await page.tap('本年')
  expect(page.has('2026年剩余目标金额：')).toBe(true)
  const year = { dateType: 'year', beginDate: '2026-01-01' }
  expect(bodiesOf(getOSTargetStatistics)).toEqual([month, year])
  expect(bodiesOf(queryStoreTarget)).toEqual([
    { ...month, endDate: '2026-12-31', ...firstPage },
    { ...month, endDate: '2026-12-31', ...firstPage, keyWord: '西湖' },
    { ...year, endDate: '2026-12-31', ...firstPage, keyWord: '西湖' },
  ])
})

test('until days are picked, everything stays about the period on show', async () => {
  const page = await open(route)
  await page.tapAll('自定义', '关闭')
  expect(page.text).toContain('已完成金额822,360.50 - 剩余目标金额：')
  await openPage('pages/opener')
  goBack()
  await page.settle()
  expect(bodiesOf(getOSTargetStatistics)).toEqual([month, month])
  expect(sent(queryStoreTarget)).toHaveLength(1)

  await page.tapAll('自定义', '确定')
  const day = { dateType: 'customize', beginDate: '2026-12-22', endDate: '2026-12-22' }
  expect(page.has('2026年12月22日 - 2026年12月22日剩余目标金额：')).toBe(true)
  expect([bodiesOf(getOSTargetStatistics).at(-1), bodiesOf(queryStoreTarget).at(-1)]).toEqual([
    day,
    { ...day, ...firstPage },
  ])

  await page.tapAll('自定义', '21日', '确定', '本月', '自定义')
  expect(page.text).toContain('起始日期2026年12月21日')
  await page.tap('关闭')
  expect(page.text).toContain('已完成金额822,360.50 - 剩余目标金额：')
})

test('figures of a period that was left don’t come back under another', async () => {
  const page = await open(route)
  fail(getOSTargetStatistics, { delay: 500 })
  await page.tap('本年')
  fail(getOSTargetStatistics, null)
  await page.tap('本月')
  await page.wait(500)
  expect(page.has('目标金额1,200,000.00')).toBe(true)
})

test.each([
  [{}, '0%完成率目标金额0.00已完成金额0.0012月份剩余目标金额：0.00', '50 200'],
  [
    { completedPercentage: '0.00', targetPrice: 1000 },
    '0.00%完成率目标金额1,000.00已完成金额0.0012月份剩余目标金额：1,000.00',
    undefined,
  ],
  [
    { completedPercentage: 150, targetPrice: 1000, completedPrice: 1500 },
    '150%完成率目标金额1,000.00已完成金额1,500.0012月份剩余目标金额：0.00',
    '100 200',
  ],
])('%j reads 「%s」', async (target, text, drawn) => {
  answer(getOSTargetStatistics, () => target)
  const page = await open(route)
  expect(page.text).toContain(text)
  expect(document.querySelector('.dial')!.querySelector('.bar')?.getAttribute('stroke-dasharray')).toBe(drawn)
})
