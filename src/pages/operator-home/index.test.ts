import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import {
  getOSPlatformStatisticsIntegrate,
  getOSRevenueStatisticsIntegrate,
  getOSTargetStatistics,
} from '@/common/net/dashboardApi'
import { getGoodsCount, getHomeArrivedRate, mobileMessageGetCount, serviceCountOrPrice } from '@/common/net/generalApi'
import { read, write } from '@/shell'

function home(codes?: string[]) {
  write('homeFirstHint', 1)
  if (codes) accounts.find(3001)!.permissions = codes
  return open('pages/operator-home/index')
}

const blocks = {
  operatorHomeBanner: '视频教程',
  operatorHomeTargetData: '目标营收',
  operatorHomeBusinessData: '经营数据',
  operatorHomeDataAnalysis: '数据分析',
}
test.each(Object.entries(blocks))('%s shows its own block only', async (code, text) => {
  const page = await home([code])
  expect(Object.values(blocks).filter(page.has)).toEqual([text])
  expect(sent(mobileMessageGetCount)).toEqual([])
})

test('the guide has a mark of its own', async () => {
  write('homeFirst', 1)
  const page = await open('pages/operator-home/index')
  await page.tap('跳过指引')
  expect([page.has('跳过指引'), read('homeFirstHint')]).toEqual([false, 1])
})

test('the target of the month, the week and the day', async () => {
  answer(getOSTargetStatistics, () => ({ targetPrice: 100, completedPrice: 125 }))
  const page = await home()
  const texts = ['数据日期：2026年12月0%完成率目标金额¥100.00已完成金额¥125.0012月份剩余目标金额：-25.00']
  expect(page.text).toContain(texts[0])
  await page.tapAll('本周', '本周')
  const week = '2026年12月20日 - 2026年12月26日'
  for (const text of [`数据日期：${week}`, `${week}剩余目标金额：`]) expect(page.text).toContain(text)
  await page.tap('本日')
  for (const text of ['数据日期：2026年12月22日', '22日剩余目标金额：']) expect(page.text).toContain(text)
  expect(bodiesOf(getOSTargetStatistics)).toEqual([
    { dateType: 'month', beginDate: '2026-12-01' },
    { dateType: 'week', beginDate: '2026-12-20' },
    { dateType: 'day', beginDate: '2026-12-22' },
  ])
  await page.tap('完成率')
  expect(page.route).toBe('pages/operator-home/targetRevenue')
})

test('business figures by tab and period', async () => {
  const page = await home(['operatorHomeBusinessData'])
  expect(page.text).toContain('营收金额(元) ¥822,360.50较上月+48,210.00 今日27960.26｜较昨日+1639.14')
  await page.tapAll('本年', '自定义', '确定')
  expect(page.has('数据日期：2026年12月22日-2026年12月22日')).toBe(true)
  expect([page.has('较昨日'), page.has('较上')]).toEqual([true, false])
  expect(bodiesOf(getOSRevenueStatisticsIntegrate)).toEqual([
    { dateType: 'month', beginDate: '2026-12-01', endDate: '' },
    { dateType: 'year', beginDate: '2026-01-01', endDate: '' },
    { dateType: '', beginDate: '2026-12-22', endDate: '2026-12-22' },
  ])
  await page.tap('平台营收')
  expect(sent(getOSPlatformStatisticsIntegrate)).toHaveLength(1)
  await page.tap('总平台营收金额（元）')
  expect([page.route, page.query]).toEqual(['pages/operator-home/operator-business-data/index', { type: '2' }])
})

test('the analysis by tab and period', async () => {
  const page = await home(['operatorHomeDataAnalysis'])
  expect(page.text).toContain('90%到店率客户总数130较上月↓8')
  await page.tap('本年')
  await page.tap('服务项目统计')
  expect(page.has('手工费(元)')).toBe(true)
  await page.tap('商品统计')
  expect(page.has('手工费(元)')).toBe(false)
  expect([getHomeArrivedRate, serviceCountOrPrice, getGoodsCount].flatMap(asked => bodiesOf(asked))).toEqual([
    { dateType: 'month', beginDate: '2026-12-01', endDate: '' },
    { dateType: 'year', beginDate: '2026-01-01', endDate: '' },
    { dateType: 'year', beginDate: '2026-01-01', endDate: '' },
    { beginDate: '2026-01-01', endDate: '2026-12-31' },
  ])
  await page.tap('总订单数')
  expect([page.route, page.query]).toEqual(['pages/operator-home/operator-data-analysis/index', { type: '4' }])
})

test('a strict refusal is told once, and the others stay', async () => {
  fail(getHomeArrivedRate, { msg: '系统繁忙' })
  const page = await home()
  expect([page.toast, page.has('较昨日'), page.has('完成率')]).toEqual(['系统繁忙', true, true])
})
