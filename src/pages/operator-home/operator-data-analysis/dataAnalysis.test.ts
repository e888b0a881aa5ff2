import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import {
  getBookingRate,
  getBookingStoreRate,
  getGoodsCount,
  getGoodsItemRecord,
  getGoodsStoreRecord,
  getHomeArrivedRate,
  getHomeArrivedStoreRate,
  getMemberStatisticsArrivedList,
  homeBookingPage,
  serviceCountOrPrice,
  serviceRevenueList,
  storeRevenueList,
} from '@/common/net/generalApi'

const folder = 'pages/operator-home/operator-data-analysis'
const index = `${folder}/index`
const today = { dateType: 'month', beginDate: '2026-12-22', endDate: '' }
const month = { beginDate: '2026-12-01', endDate: '2026-12-31' }
const firstSix = { current: '1', size: '6' }

async function search(page: Screen, hint: string, text: string) {
  await page.type(hint, text)
  page.field(hint).form!.requestSubmit()
  await page.settle()
}

test('a chosen figure goes along to a tab that has it, too, and its rows are asked for as there', async () => {
  const page = await open(index, { type: 3 })
  expect(page.text).toContain('· 比上月上升了 21300元')
  await page.tapAll('销售提成', '商品统计')
  expect([page.has('收起销售提成明细'), page.has('比上')]).toEqual([true, false])
  await page.tapAll('到店率', '未到店数', '预约到店率', '到店率', '客户总数', '预约到店率')
  expect(page.has('收起预约客户总数明细')).toBe(true)

  expect(bodiesOf(serviceCountOrPrice)).toEqual([today])
  expect(bodiesOf(getGoodsCount)).toEqual([{ dateType: '', ...month }])
  const asked = { ...month, ...firstSix }
  expect(bodiesOf(storeRevenueList)).toEqual(['listPayPrice', 'listSaleFree'].map(listType => ({ ...asked, listType })))
  expect(bodiesOf(getGoodsItemRecord)).toEqual([{ ...asked, type: 'saleFee' }])
  expect(bodiesOf(getBookingStoreRate)).toEqual(['0', '2'].map(status => ({ ...asked, status })))
})

test('days of one’s own: no comparison, and figures and rows are about the same days', async () => {
  const page = await open(index)
  expect(page.text).toContain('· 比上月下降了 -8人')
  await page.tapAll('自定义', '月', '4月', '确认筛选')
  const april = { beginDate: '2026-04-01', endDate: '2026-04-30' }
  expect([page.has('2026年04月'), page.has('比上')]).toEqual([true, false])
  expect(bodiesOf(getHomeArrivedRate)).toEqual([today, { dateType: 'month', ...april }])
  expect(bodiesOf(getHomeArrivedStoreRate)).toEqual([month, april].map(days => ({ ...days, ...firstSix, status: '2' })))
})

test('orders are told by where they came from or how they were paid, hand fees by neither', async () => {
  const page = await open(index, { type: 4 })
  expect(page.text).toContain('总订单424线上订单318线下订单106')
  await page.tap('按支付类型查看')
  expect([page.has('微信21605.12(109单)'), page.has('总订单')]).toEqual([true, false])
  expect(sent(getGoodsCount)).toHaveLength(1)
  await page.tap('服务项目统计')
  expect([page.has('总订单'), page.has('微信')]).toEqual([false, false])
  await page.tap('按订单数量查看')
  expect(page.has('总订单3842')).toBe(true)
  await page.tap('手工费')
  expect([page.has('按订单数量查看'), page.has('总订单')]).toEqual([true, false])
})

const ofStore = { storeId: '34' }
const paged = { current: '1', size: '10', keyWord: '' }
test.each([
  [
    1,
    '花间美肤西湖店',
    getHomeArrivedRate,
    { ...today, ...ofStore },
    getMemberStatisticsArrivedList,
    { ...paged, ...ofStore, status: '2' },
  ],
  [
    2,
    '花间美肤西湖店',
    getBookingRate,
    { ...today, ...ofStore },
    homeBookingPage,
    { ...paged, ...ofStore, status: '2' },
  ],
  [
    3,
    '花间美肤西湖店',
    serviceCountOrPrice,
    { ...today, ...ofStore },
    serviceRevenueList,
    { ...ofStore, pageNum: '1', serviceName: '', listType: 'listPayPrice' },
  ],
  [
    4,
    '植萃氨基酸洁面乳',
    getGoodsCount,
    { dateType: '', ...month },
    getGoodsStoreRecord,
    { ...paged, goodsId: '701', type: 'revenue' },
  ],
] as const)('tab %i leads by 「%s」 to what is behind it', async (type, name, figures, asked, rows, listed) => {
  const page = await open(index, { type })
  await page.tap(name)
  expect([page.route, page.has(name)]).toEqual([`${folder}/details`, true])
  expect(bodiesOf(figures).at(-1)).toEqual(asked)
  expect(bodiesOf(rows)).toEqual([{ dateType: 'month', ...month, ...listed }])
})

test('a store’s customers: another period begins with all of them', async () => {
  answer(getMemberStatisticsArrivedList, () => ({ records: [{ customerId: 1, customerName: '沈青' }], total: 1 }))
  const page = await open(`${folder}/details`, { activeTab: 1, itemData: { storeId: 34, storeName: '西湖 & 店' } })
  expect(page.text).toContain('沈青访客到店时间：--')
  await page.tapAll('本月 客户总数：32', '已到店客户', '本年', '关闭')
  expect(page.has('本年 客户总数：')).toBe(true)
  await search(page, '输入会员名称搜索', '沈')
  expect(bodiesOf(getMemberStatisticsArrivedList).map(({ status, keyWord }) => [status, keyWord])).toEqual([
    ['2', ''],
    ['1', ''],
    ['2', ''],
    ['2', '沈'],
  ])
})

test('the whole ranking keeps the figure that it was opened for, but goods begin with their revenue', async () => {
  const page = await open(index)
  await page.tapAll('已到店客户', '查看更多 >')
  await search(page, '输入门店名称搜索', '西湖')
  expect(page.has('本月已到店客户：117')).toBe(true)
  const asked = { ...month, current: '1', size: '15', status: '1', type: '1' }
  expect(bodiesOf(getHomeArrivedStoreRate).slice(2)).toEqual(['', '西湖'].map(keyWord => ({ ...asked, keyWord })))
  await page.tap('花间美肤西湖店')
  expect([page.route, page.query?.activeTab]).toEqual([`${folder}/details`, '1'])

  const goods = await open(`${folder}/more-statistics`, { activeTab: 4, statisticsIndex: '销售提成' })
  expect(goods.has('本月营收金额：86420.5')).toBe(true)
  expect(bodiesOf(getGoodsItemRecord)).toMatchObject([{ type: 'revenue' }])
})

test('a refused period leaves neither figures nor rows of the one before', async () => {
  const page = await open(index)
  fail(getHomeArrivedRate, { msg: '系统繁忙' })
  await page.tap('本年')
  expect([page.toast, page.has('客户总数130'), page.has('花间美肤西湖店')]).toEqual(['系统繁忙', false, false])
  expect(sent(getHomeArrivedStoreRate)).toHaveLength(1)
})
