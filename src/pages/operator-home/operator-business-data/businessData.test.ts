import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import {
  averageCustomerPage,
  averageStorePage,
  billVerifyPage,
  getOrderBillRevenue,
  getOrderPayModeDistribution,
  orderSourcePage,
  payModeItemPageList,
  payModeStatisticsStore,
  revenueStatistics,
  verifyAllStorePage,
  verifyPage,
  verifyStatistics,
} from '@/common/net/generalApi'
import { goBack } from '@/shell'

const folder = 'pages/operator-home/operator-business-data'
const index = `${folder}/index`
const today = { dateType: 'month', beginDate: '2026-12-22' }

async function search(page: Screen, hint: string, text: string) {
  await page.type(hint, text)
  page.field(hint).form!.requestSubmit()
  await page.settle()
}

test('a chosen figure survives another period, and its rows are asked for by it', async () => {
  const page = await open(index)
  expect(page.has('比上月上升了 8634.63元')).toBe(true)
  await page.tap('购买项目卡')
  await page.tapAll('自定义', '周', '15', '确认筛选')
  expect([page.has('2026年12月13日~2026年12月19日'), page.has('比上')]).toEqual([true, false])
  const week = { beginDate: '2026-12-13', endDate: '2026-12-19' }
  expect(bodiesOf(revenueStatistics)).toEqual([today, week])
  expect(bodiesOf(billVerifyPage).slice(1)).toEqual(
    [today, week].map(days => ({ ...days, pageNum: '1', size: '6', type: 'card' })),
  )
  await page.tap('消耗')
  expect(bodiesOf(verifyAllStorePage)).toEqual([{ ...week, current: '1', size: '6' }])
  await page.tapAll('本年', '服务项目消耗')
  expect([page.has('比上年下降了 -'), page.has('共消耗')]).toEqual([true, true])
})

test('a tap on what is chosen already loads it anew: the period with its rows, a figure only its own', async () => {
  const page = await open(index)
  const asked = () => [sent(revenueStatistics).length, sent(billVerifyPage).length]
  await page.tap('本月')
  expect(asked()).toEqual([2, 2])
  await page.tap('总营收147288.49')
  expect(asked()).toEqual([2, 3])
})

test('members are ranked by what they spend, and lead nowhere; the next figure is the stores’ again', async () => {
  const page = await open(index)
  await page.tapAll('客单价', '按会员查看', '林晓燕')
  expect([page.route, sent(averageStorePage).length, sent(averageCustomerPage).length]).toEqual([index, 1, 1])
  await page.tap('查看更多 >')
  expect([page.route, page.query]).toEqual([
    `${folder}/more-statistics`,
    { statisticsIndex: '客单价', activeTab: '0', storeMemberIndex: '1' },
  ])
  goBack()
  await page.settle()
  await page.tapAll('总营收', '客单价')
  expect(sent(averageStorePage)).toHaveLength(2)
})

test('members stay members until the stores have come', async () => {
  const page = await open(index)
  await page.tapAll('客单价', '按会员查看')
  fail(billVerifyPage, { delay: 500 })
  await page.tapAll('总营收', '林晓燕')
  expect([page.route, page.has('林晓燕')]).toEqual([index, true])
  await page.wait(500)
  await page.tap('花间美肤西湖店')
  expect(page.query).toMatchObject({ storeDate: { storeName: '花间美肤西湖店' }, statisticsIndex: '总营收' })
})

test('recharges are listed to the last, with a search', async () => {
  const page = await open(index)
  await page.tap('会员充值')
  await search(page, '搜索客户/手机号/订单编号', 'CZ')
  const query = { ...today, current: '1', size: '10', type: 'recharge', refundStatus: 'un_apply' }
  expect(bodiesOf(getOrderBillRevenue)).toEqual([
    { ...query, keyWords: '' },
    { ...query, keyWords: 'CZ' },
  ])
  await page.tap('复制')
  expect([page.toast, page.route]).toEqual(['复制成功', index])
  await page.tap('余额充值')
  expect(page.route).toBe('pages/singStore-home/billing/detail')
})

test('figures of a tab that was left don’t come back under another', async () => {
  const page = await open(index)
  fail(verifyStatistics, { delay: 500 })
  await page.tapAll('消耗', '营收')
  await page.wait(500)
  expect([page.has('总消耗'), page.has('总营收')]).toEqual([false, true])
})

test('a refused period leaves neither figures nor rows of the one before', async () => {
  const page = await open(index)
  fail(revenueStatistics, { msg: '系统繁忙' })
  await page.tap('本年')
  expect([page.toast, page.has('147288.49'), page.has('花间美肤西湖店')]).toEqual(['系统繁忙', false, false])
  fail(revenueStatistics, null)
  await page.tap('重新加载')
  expect(page.has('花间美肤西湖店')).toBe(true)
})

test('a store’s refused period is named without a figure: 0 would be read as one', async () => {
  const page = await open(`${folder}/details`, { storeDate: { storeId: 34 }, activeTab: 0, statisticsIndex: '已退款' })
  fail(revenueStatistics, { msg: '系统繁忙' })
  await page.tapAll('本月已退款：', '本年', '关闭')
  expect(page.text).toMatch(/本年已退款：(?!\d)/)
})

test.each([
  [0, '客单价', getOrderBillRevenue, { otherScenes: '1', keyword: 'FW', pageNum: '1' }],
  [0, '已退款', getOrderBillRevenue, { refundStatus: 'finished', keyword: 'FW', pageNum: '1' }],
  [1, '余额消耗', verifyPage, { itemType: 'balance', padKeyWord: 'FW', pageNum: '1' }],
  [
    2,
    '',
    orderSourcePage,
    {
      orderSource: 'shop',
      beginDate: '2026-12-01',
      endDate: '2026-12-31',
      keyword: 'FW',
      keyWord: 'FW',
      ...{ pageNum: '1', current: '1' },
    },
  ],
  [
    3,
    '',
    payModeItemPageList,
    { payMode: 'wx', endDate: '', keyword: 'FW', keyWord: 'FW', ...{ pageNum: '1', current: '1' } },
  ],
] as const)('a store’s orders of tab %i, 「%s」', async (activeTab, statisticsIndex, endpoint, asked) => {
  const storeDate = { objectId: 34, objectName: '花间&美肤 100%' }
  const page = await open(`${folder}/details`, { storeDate, activeTab, statisticsIndex })
  expect(page.has('花间&美肤 100%')).toBe(true)
  await search(page, '输入订单编号/客户名称/客户联系方式搜索', 'FW')
  expect(bodiesOf(endpoint).at(-1)).toEqual({ ...today, storeId: '34', size: '15', ...asked })
})

test('the whole ranking keeps the figure that it was opened for, and its search over another', async () => {
  const page = await open(`${folder}/more-statistics`, {
    activeTab: 0,
    statisticsIndex: '客单价',
    storeMemberIndex: 1,
  })
  await search(page, '输入客户名称搜索', '花间')
  await page.tapAll('本月客单价：452.48', '购买项目卡')
  expect(bodiesOf(averageCustomerPage).map(({ keyword, size }) => [keyword, size])).toEqual([
    ['', '15'],
    ['花间', '15'],
  ])
  expect(bodiesOf(billVerifyPage)).toEqual([{ ...today, pageNum: '1', size: '15', keyword: '花间', type: 'card' }])
  await page.tapAll('本年', '关闭', '花间美肤西湖店')
  expect([page.route, page.has('花间美肤西湖店')]).toEqual([`${folder}/details`, true])
})

test('without pay modes there are no rows either', async () => {
  const page = await open(index, { type: 3 })
  expect(bodiesOf(payModeStatisticsStore)).toHaveLength(1)
  answer(getOrderPayModeDistribution, () => [])
  await page.tap('本年')
  expect([page.has('暂无数据'), page.has('¥')]).toEqual([true, false])
})
