import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, refuse } from '#demo/kit/testing'
import { getUserRepurchaseCycle, getUserRuleMatching, getUserStatistics } from '@/common/net/generalApi'
import { periodLabels } from './periods'

const start = () => open('pages/singStore-member/consumptionAnalysis/consumptionAnalysis', { memberId: '501' })

test.each([
  [
    ['2024年-第4季度', '2025年-第1季度', '2025年-第2季度'],
    ['2024-4季', '2025-1季', '2季'],
  ],
  [
    ['2026年-1月', '2026年-2月', '2025年-2月', '2026年-3月'],
    ['2026-1月', '2月', '2025-2月', '2026-3月'],
  ],
])('%j reads %j', (payTimes, labels) => {
  expect(periodLabels(payTimes)).toEqual(labels)
})

test('a tapped period opens what was spent in it, until another one is tapped', async () => {
  answer(getUserRepurchaseCycle, ({ dateType }) => ({
    valueList: [1, 2].map(at => ({
      payTime: dateType === 'month' ? `2026年-${at}月` : `2026年-第${at}季度`,
      consumeTotalAmount: at * 100,
      serviceConsumeAmount: dateType === 'month' ? at * 90 : at * 70,
      rechargeAmount: '10.00',
    })),
  }))
  const page = await start()
  expect(page.has('消费明细')).toBe(false)
  await page.tap('2月')
  expect(page.text).toMatch(/金额2002月.*消费明细2026年-2月.*购买服务项目¥180.*充值订单¥10.00/)
  await page.tap('季度')
  expect(bodiesOf(getUserRepurchaseCycle).map(({ dateType }) => dateType)).toEqual(['month', 'quarter'])
  expect(page.text).toMatch(/2026-1季2季.*购买服务项目¥180/)
  await page.tap('2026-1季')
  expect(page.text).toMatch('购买服务项目¥70')
})

test('what has come stands there, whatever else is refused', async () => {
  fail(getUserStatistics, { msg: '系统繁忙' })
  const page = await start()
  expect([page.has('系统繁忙'), page.has('4.8%贡献率')]).toEqual([true, true])
})

test('months never stand under 季度', async () => {
  answer(getUserRepurchaseCycle, ({ dateType }) =>
    dateType === 'month' ? { valueList: [{ payTime: '2026年-1月', consumeTotalAmount: 100 }] } : refuse('系统繁忙'),
  )
  const page = await start()
  await page.tap('季度')
  expect([page.has('2026-1月'), page.has('系统繁忙'), page.has('总消耗金额')]).toEqual([false, true, true])
})

test('a customer without purchases has neither a rank nor days since the last one', async () => {
  answer(getUserStatistics, () => ({}))
  answer(getUserRuleMatching, () => ({}))
  const page = await start()
  expect(page.text).toContain('--总排名(--)0.00单次购买最高金额(元)--距离上一次购买已过去/天0次消费次数0/月消费频率')
  expect(page.text).toContain('--留存时间--品牌认可度--消费连续性--贡献率')
})
