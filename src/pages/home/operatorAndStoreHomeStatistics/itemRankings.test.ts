import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import * as api from '@/common/net/dashboardApi'
import { goodsStoreFindList } from '@/common/net/generalApi'
import { topPage } from '@/shell'

const at = (name: string) => `pages/home/operatorAndStoreHomeStatistics/${name}`
const days = { beginDate: '2026-12-01', endDate: '2026-12-31' }
const ofMonth = { ...days, dateType: 'month' }

test.each([
  {
    page: 'goodsStatistics',
    type: 1,
    heading: '商品销售提成PROJECT SALES COMMISSION',
    row: '植萃氨基酸洁面乳订单量：57单￥1,016.71销售提成',
    rows: [api.getGoodsStatisticsList, { storeId: '', ...days, type: 'saleFee', current: '1', keyWord: '' }],
    other: ['营收金额（元）', { type: 'revenue' }],
    item: { apiId: '701', title: '植萃氨基酸洁面乳', type: 'revenue', ...days },
    kind: 'goods',
  },
  {
    page: 'serverStatistics',
    type: 2,
    heading: '手工费HANDWORK COST',
    row: '深层补水护理订单量：319单￥5,136.02手工费',
    rows: [
      api.getServerStatisticsList,
      { storeId: '', ...ofMonth, listType: 'listServicePrice', pageNum: '1', serviceName: '' },
    ],
    other: ['销售提成（元）', { listType: 'listSaleFree' }],
    item: { apiId: '7001', title: '深层补水护理', type: 'listSaleFree', ...days },
    kind: 'server',
  },
  {
    page: 'projectCardStatistics',
    type: 0,
    heading: '全部项目卡营收REVENUE OF ALL PROJECT CARDS',
    row: '补水护理套卡￥612,864.00营收金额',
    rows: [api.getCardStatisticsList, { storeId: '', listType: 'listAmount', pageNum: '1', cardName: '' }],
    other: ['赠送金额（元）', { listType: 'listGivePrice' }],
    item: { apiId: '501', title: '补水护理套卡', type: 'listGivePrice', cardNo: 'XK501' },
    kind: 'card',
  },
] as const)(
  '$page ranks by the chosen figure, and an item opens its stores, or the members of the chosen one',
  async of => {
    const { heading, row, rows, other, item, kind } = of
    const page = await open(at(of.page), { type: of.type }, { as: 'companyAdmin' })
    expect(page.text).toContain(heading + row)
    await page.tap(other[0])
    expect(bodiesOf(rows[0])).toEqual([rows[1], { ...rows[1], ...other[1] }])
    await page.tap(item.title)
    expect([page.route, page.query]).toEqual([at('statisticsDetailList'), { ...item, pageType: `${kind}Store` }])

    const ofStore = await open(at(of.page), {}, { as: 'storeAdmin' })
    expect(ofStore.has('全部门店')).toBe(false)
    await ofStore.tapAll(other[0], item.title)
    expect(ofStore.query).toEqual({ ...item, pageType: `${kind}Menber`, storeId: '34' })
  },
)

test('until others come, an item opens the list of what stands beside it', async () => {
  const page = await open(at('goodsStatistics'), {}, { as: 'companyAdmin' })
  fail(api.getGoodsStatisticsList, { delay: 500 })
  await page.tapAll('销售提成（元）', '植萃氨基酸洁面乳')
  expect(page.query?.type).toBe('revenue')
})

test('services: each tap on a tab asks for the figures again, but not for the ways to pay', async () => {
  const page = await open(at('serverStatistics'), {}, { as: 'companyAdmin' })
  fail(api.getOSServerStatistics, { delay: 500 })
  await page.tap('支付类型金额/数量')
  expect(page.loading).toBe('加载中...')
  await page.wait(500)
  expect([page.loading, page.has('微信¥78,120.00（963单）')]).toEqual(['', true])
  fail(api.getOSServerStatistics, { msg: '系统繁忙' })
  await page.tapAll('订单数量', '订单数量')
  expect([page.loading, page.has('总订单(单)3,842')]).toEqual(['', true])
  expect(bodiesOf(api.getOSServerStatistics).map(({ countOrPrice }) => countOrPrice)).toEqual(['0', '1', '0', '0'])
  expect(bodiesOf(api.getServerStatisticsData)).toEqual([{ storeId: '', ...ofMonth }])

  fail(api.getOSServerStatistics, null)
  fail(api.getServerStatisticsData, { msg: '系统繁忙' })
  topPage()!.offers.bindPickerChange!({ companyId: 35, companyName: '花间美肤滨江店' })
  await page.settle()
  expect([page.has('微信'), page.has('重新加载')]).toEqual([false, true])
})

test('cards: the store is chosen from a list on the page, and no days are asked for', async () => {
  const page = await open(at('projectCardStatistics'), {}, { as: 'companyAdmin' })
  await page.tapAll('全部门店', '花间美肤滨江店')
  expect(page.text).toContain('花间美肤滨江店营收金额（元）503,097.31')
  await page.tapAll('花间美肤滨江店', '全部门店')
  const stores = [{ storeId: '' }, { storeId: '35' }, { storeId: '' }]
  expect(bodiesOf(api.getOSProjectCardStatistics)).toEqual(stores)
  expect(bodiesOf(api.getCardStatisticsList)).toMatchObject(stores)

  fail(goodsStoreFindList, { msg: '系统繁忙' })
  const refused = await open(at('projectCardStatistics'), {}, { as: 'companyAdmin' })
  fail(goodsStoreFindList, null)
  await refused.tap('全部门店')
  expect([sent(goodsStoreFindList).length, refused.has('花间美肤滨江店')]).toEqual([3, true])
})

test('goods: ways to pay come three to a slide, and only those of the new period', async () => {
  const page = await open(at('goodsStatistics'), {}, { as: 'companyAdmin' })
  expect(page.text).toContain('总订单(单)424线上订单(单)318线下订单(单)106')
  const slides = () => [...document.querySelectorAll('.slides .sums')].map(slide => slide.children.length)
  await page.tap('支付类型金额/数量')
  expect([slides(), page.has('微信¥21,605.12（109单）')]).toEqual([[3, 3, 1], true])
  expect(bodiesOf(api.getOSGoodsStatisticsDetail)).toEqual([{ storeId: '', ...ofMonth }])
  answer(api.getOSGoodsStatisticsDetail, () => ({ payModeStatisticsVoList: [{ payModeName: '现金' }] }))
  await page.tapAll('月', '日')
  expect([slides(), page.has('现金¥0.00（0单）')]).toEqual([[1], true])
})
