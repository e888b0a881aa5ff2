import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import {
  getCompanyIncomeStatistics,
  postCompanyIncomeHistoryStatistics,
  postCompanyIncomeStatistics,
} from '@/common/net/generalApi'

test('a column chooses whose shares are listed, also while the totals are missing; a period only moves the mark', async () => {
  fail(postCompanyIncomeStatistics, { msg: '系统繁忙' })
  const page = await open('pages/profitStatistics/profitStatistics', {}, { as: 'companyAdmin' })
  expect(page.text).toMatch(/系统繁忙 重新加载预约分润总金额分润金额/)
  fail(postCompanyIncomeStatistics, null)
  await page.tapAll('重新加载', '充值', '年')
  expect(page.text).toMatch(/统计0.*充值分润$/)
  await page.tap('产品')
  expect(page.text).toMatch(/产品分润总金额分润金额/)
  expect(bodiesOf(getCompanyIncomeStatistics).map(({ orderType }) => orderType)).toEqual([
    'booking',
    'goods',
    'recharge',
  ])
})

test('what was shared through a day, a week and a year is asked for once', async () => {
  const page = await open('pages/profitStatistics/history/history', {}, { as: 'companyAdmin' })
  await page.tapAll('月', '12月')
  expect(page.text).toMatch(/预约1020产品288充值--12月/)
  expect(bodiesOf(postCompanyIncomeHistoryStatistics).map(({ date }) => date)).toEqual([1, 2, 3])
})
