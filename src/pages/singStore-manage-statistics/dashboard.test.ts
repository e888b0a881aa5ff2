import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import * as net from '@/common/net/generalApi'

const route = 'pages/singStore-manage-statistics/index'

test('a subject, a figure and a way to split it load their own, and a tap on what is chosen loads it anew', async () => {
  const page = await open(route)
  expect(page.text).toMatch(/营收趋势总营收147288.49.*总营收收起营收明细· 比上月上升了8634.63元林晓燕13857126604¥12680/)
  expect(page.text).toMatch(/订单分布情况.*订单来源订单金额较上月门店/)

  await page.tapAll('商品15478.31', '商品15478.31', '按支付方式', '本月', '营收')
  const figures = bodiesOf(net.getRevenueAllMemberV2).map(({ viewType }) => viewType)
  expect(figures).toEqual(['', 'goods', 'goods', 'goods', 'goods'])
  // the subject begins at its first way again, a period keeps it
  expect([sent(net.getOrderSourceDistribution).length, sent(net.getOrderPayModeDistribution).length]).toEqual([2, 2])

  await page.tap('订单')
  expect(page.text).toMatch(/订单趋势总订单数186.*总订单数收起订单明细· 比上月上升了0单林晓燕-12何丽华/)
})

test('customers have two blocks of figures, and their total goes along to either list', async () => {
  const page = await open(route, { type: 'customer' })
  expect(page.text).toMatch(/客户情况\(总客户、活跃、沉睡\).*客户情况\(新客户、到店客户、客单价\).*· 比上月上升了1人/)
  await page.tapAll('到店客户29', '活跃客户', '本年', '客单价452.48')
  expect(bodiesOf(net.getMemberStatisticsArrivedList).map(({ endDate }) => endDate)).toEqual(['', '2026-12-31'])
  // another period begins at the first total, and stays at the other block's figure
  const asked = [
    net.getMemberStatisticsDetailTotal,
    net.getMemberStatisticsDetailActive,
    net.getMemberStatisticsPriceList,
  ]
  expect(asked.map(endpoint => sent(endpoint).length)).toEqual([2, 1, 1])
  expect(page.text).toContain('· 比上年下降了-8.2元')

  await page.tap('查看更多 >', 1)
  expect(JSON.stringify(page.query?.parmData)).toBe(
    '{"activeTab":"customer","dateType":"year","beginDate":"2026-01-01","endDate":"2026-12-31","viewType":"customers_price","viewNum":32}',
  )
  expect(page.text).toMatch(/总客户：32林晓燕13857126604¥1280/)
  await page.tap('总客户：32')
  expect(page.route).toBe(route)
})

test('a folded list stays folded under another subject', async () => {
  const page = await open(route)
  await page.tapAll('收起营收明细', '消耗')
  const isOpen = () => page.find('收起消耗明细').getAttribute('aria-expanded')
  expect(isOpen()).toBe('false')
  await page.tap('收起消耗明细')
  expect(isOpen()).toBe('true')
})

test('a week from the calendar runs from Sunday; a calendar that is closed changes nothing', async () => {
  const page = await open(route, { type: 'order' })
  await page.tapAll('自定义', '关闭', '自定义', '周', '确认筛选')
  const periods = () =>
    bodiesOf(net.getOrderTypeTotalStatistics).map(({ beginDate, dateType }) => `${dateType} ${beginDate}`)
  expect(periods()).toEqual(['month 2026-12-01', 'week 2026-12-20'])
  expect([page.has('· 比上周上升了0单'), page.has('较上周')]).toEqual([true, true])
})

test.each([{ msg: '系统繁忙' }, { sends: 'data null' }] as const)(
  'figures of another period that do not come leave neither the old ones nor their members: %o',
  async failure => {
    const page = await open(route)
    fail(net.getRevenueStatistics, failure)
    await page.tap('本年')
    expect([page.has('147288.49'), page.has('林晓燕'), page.has('较上年')]).toEqual([false, false, true])
    expect(sent(net.getRevenueAllMemberV2).length).toBe(1)
  },
)

const inDays = { dateType: 'month', beginDate: '2026-12-01', endDate: '2026-12-31' }
const inTime = { dateType: 'month', beginTime: '2026-12-01', endTime: '2026-12-31' }
test.each([
  [
    'revenue',
    'card',
    net.getRevenueAllMemberV2,
    { ...inTime, current: '1', pageSize: '10', keyWords: '林', viewType: 'card' },
    '本月总营收：9林晓燕13857126604¥12680',
  ],
  [
    'verify',
    '1',
    net.getPadMemberVerifyStatistics,
    { ...inTime, pageNum: '1', pageSize: '10', keyWords: '林', type: '1' },
    '本月总消耗：9林晓燕13857126604¥8115.2',
  ],
  [
    'order',
    'refund',
    net.getOrderStatisticsAllMember,
    { ...inTime, current: '1', pageSize: '10', keyWords: '林', viewType: 'refund' },
    '本月总订单数：9林晓燕-12',
  ],
  [
    'customer',
    'customers_new',
    net.getMemberStatisticsNewList,
    { ...inDays, pageNum: '1', pageSize: '10', current: '1', size: '10', keyWords: '林' },
    '总客户：9暂无数据～',
  ],
  [
    'customer',
    'customers_arrive',
    net.getMemberStatisticsArrivedList,
    { beginDate: '2026-12-01', endDate: '2026-12-31', current: '1', size: '10', keyWords: '林', status: '1' },
    '总客户：9林晓燕13857126604',
  ],
  [
    'customer',
    'customers_price',
    net.getMemberStatisticsPriceList,
    { dateType: 'month', date: '2026-12-01', current: '1', size: '10', keyWords: '林' },
    '总客户：9林晓燕13857126604¥1280',
  ],
  [
    'customer',
    'customers_sleep',
    net.getMemberStatisticsDetailSleep,
    { ...inDays, pageNum: '1', pageSize: '10', keyWord: '林' },
    '总客户：9暂无数据～',
  ],
] as const)(
  'the whole list of %s %s is searched and says what it is about',
  async (activeTab, viewType, endpoint, query, text) => {
    const parmData = { activeTab, ...inDays, viewType, viewNum: 9 }
    const page = await open('pages/singStore-manage-statistics/more-statistics', { parmData })
    await page.type('输入客户名称/手机号码搜索', '林')
    await page.tap('搜索')
    expect(bodiesOf(endpoint).at(-1)).toEqual(query)
    expect(page.text.replace('查看更多搜索', '')).toBe(text)
  },
)
