import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  getOperatorStatisticsCardItem,
  getOperatorStatisticsOrderItem,
  getOperatorStoreSaleRank,
  getOutPutRanking,
  getStoreStatisticsItemNoPersonCard,
  getTechRanking,
} from '@/common/net/generalApi'

const inOrder = (query: object) => Object.values(query).join()

test('each choice asks for the technicians anew, also one that changes nothing; so does a month of the history', async () => {
  const page = await open('pages/techStatistics/TechRanking/TechRanking', {}, { as: 'technician' })
  await page.tapAll('日榜', '月榜', '预约类型', '项目卡')
  expect(bodiesOf(getTechRanking).map(inOrder)).toEqual(['0,booking', '0,booking', '2,booking', '2,card'])
  expect(page.text).toMatch(/项目卡1周敏¥15456/)
  await page.tapAll('历史排行', '2026-12', '确定', '2026-12', '11月', '确定', '预约类型', '销售')
  expect(bodiesOf(getTechRanking).slice(4).map(inOrder)).toEqual([
    '2026-12-01,2,booking',
    '2026-12-01,2,booking',
    '2026-11-01,2,booking',
    '2026-11-01,2,sale',
  ])
  const customers = await open('pages/techStatistics/ServerCustomerRanking/ServerCustomerHistoryRanking')
  expect(bodiesOf(getTechRanking).at(-1)).toEqual({ date: '2026-12', dateType: 2, itemType: 'service' })
  expect(customers.text).toMatch(/^服务客户数历史排行榜2026-12服务客户数量排行榜1周敏86人/)
})

test('a tab forgets the month or year that was picked for another board', async () => {
  const page = await open('pages/storeManageStatistics/outPutRanking/outPutRanking')
  await page.tapAll('选择时间', '确定', '年榜', '选择时间', '确定', '入库榜', '入库榜')
  const asked = [',0,2', '2026-12-01,0,2', ',0,3', '2026-01,0,3', ',1,3', ',1,3']
  expect(bodiesOf(getOutPutRanking).map(inOrder)).toEqual(asked)
})

test('a refusal leaves the ranking, but never under another name', async () => {
  const page = await open('pages/operateRevenueRanking/operateRevenueRanking', {}, { as: 'companyAdmin' })
  fail(getOperatorStoreSaleRank, { msg: '系统繁忙' })
  await page.tap('日榜')
  expect(page.text).toMatch(/排名门店名称营收金额\(元\)1花间美肤西湖店\d+/)
  await page.tap('年榜')
  expect([page.has('花间美肤西湖店'), page.has('系统繁忙'), page.has('重新加载')]).toEqual([false, true, true])
})

test('items of a kind are ranked on from page to page; charged money is no kind, and a week begins on Sunday', async () => {
  const page = await open('pages/storeTotalRevenueRanking/storeTotalRevenueRanking', {}, { as: 'companyAdmin' })
  expect(page.has('充值')).toBe(false)
  await page.tapAll('项目卡', '本周')
  await page.scrollDown()
  expect(page.text).toMatch(/服务营收排行榜单位：元排名服务营收金额1深层补水护理\d+\.\d\d2.*11/)
  expect(bodiesOf(getOperatorStatisticsCardItem).map(inOrder)).toEqual([',2026-12-22,2026-12-22,1'])
  expect(bodiesOf(getOperatorStatisticsOrderItem).slice(1, 3).map(inOrder)).toEqual([
    ',2026-12-20,2026-12-26,1,service',
    ',2026-12-20,2026-12-26,2,service',
  ])
  await open('pages/storeTotalRevenueRanking/storeTotalRevenueRanking', {}, { as: 'storeAdmin' })
  expect(sent(getStoreStatisticsItemNoPersonCard)).toHaveLength(1)
  expect(bodiesOf(getOperatorStatisticsOrderItem).at(-1)).toMatchObject({ storeId: '34', orderType: 'service' })
})

test('items of different stores share a name, and each keeps its place', async () => {
  const pages = [[900, 800], [700], []]
  answer(getOperatorStatisticsOrderItem, ({ current }) => ({
    records: [{ list: pages[current - 1]!.map(amount => ({ itemName: '补水', amount })) }],
  }))
  const page = await open('pages/storeTotalRevenueRanking/storeTotalRevenueRanking', {}, { as: 'companyAdmin' })
  await page.scrollDown()
  expect(page.text).toMatch(/1补水900.002补水800.003补水700.00$/)
})
