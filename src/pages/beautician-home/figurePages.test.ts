import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getConsumePageStore, getConsumeStatistics, getOSTargetStatistics } from '@/common/net/dashboardApi'
import { getOrderList } from '@/common/net/orderApi'
import { goBack } from '@/shell'

const TARGET = 'pages/beautician-home/target-revenue/index'
const CONSUMED = 'pages/beautician-home/consumption-statistics/index'
const as = 'technician'

test('figures and orders follow the period; without days the figures stay and all orders are listed', async () => {
  const page = await open(TARGET, {}, { as })
  const figures = () => bodiesOf(getOSTargetStatistics).map(({ dateType, beginDate }) => `${dateType} ${beginDate}`)
  expect(bodiesOf(getOSTargetStatistics)).toEqual([
    { storeId: '34', techId: '3002', beginDate: '2026-12-01', endDate: '2026-12-31', dateType: 'month' },
  ])
  await page.tap('周')
  expect(bodiesOf(getOrderList).at(-1)).toEqual({
    keyword: '',
    pageNum: '1',
    companyId: '34',
    orderType: '',
    sellerId: '3002',
    commissionBeginDate: '2026-12-20',
    commissionEndDate: '2026-12-26',
    commissionDateType: 'week',
  })
  await page.tapAll('月', '自定义')
  const reached = page.find('完成度').textContent
  expect(bodiesOf(getOrderList).at(-1)).toMatchObject({ commissionBeginDate: '', commissionEndDate: '' })
  expect(bodiesOf(getOrderList).at(-1)).not.toHaveProperty('commissionDateType')
  // coming back asks for nothing either
  await page.tap('实付')
  goBack()
  await page.settle()
  expect([page.find('完成度').textContent, figures()]).toEqual([
    reached,
    ['month 2026-12-01', 'week 2026-12-20', 'month 2026-12-01'],
  ])
  await page.tapAll('请选择时间', '确定')
  expect(page.has('2026年12月22日~2026年12月22日')).toBe(true)
  // the month that is chosen already is asked for anew
  await page.tapAll('月', '月')
  expect(figures().slice(3)).toEqual(['customize 2026-12-22', 'month 2026-12-01', 'month 2026-12-01'])
})

test('a week is chosen from any year, and the last one from a year that has fewer', async () => {
  const page = await open(TARGET, {}, { as })
  await page.tapAll('周', '2026-12-20~2026-12-26(第52周)', '2026-12-27~2027-01-02(第53周)', '取消')
  expect(page.has('2026-12-20~2026-12-26(第52周)')).toBe(true)
  await page.tapAll('2026-12-20~2026-12-26(第52周)', '下一年', '确定')
  expect(bodiesOf(getOSTargetStatistics).at(-1)).toMatchObject({ beginDate: '2027-12-26', endDate: '2028-01-01' })
})

test('figures of another period never stand under this one', async () => {
  const page = await open(TARGET, {}, { as })
  fail(getOSTargetStatistics, { msg: '系统繁忙' })
  await page.tap('年')
  expect([page.has('完成度'), page.has('重新加载')]).toEqual([false, true])
})

test('a folded list is still about the same orders when it opens again', async () => {
  const page = await open(TARGET, {}, { as })
  await page.type('输入订单号/会员名称搜索', '林晓燕')
  await page.tapAll('搜索', '商品订单', '收起明细')
  expect(page.has('商品订单')).toBe(false)
  await page.tap('展开明细')
  expect(page.field('输入订单号/会员名称搜索').value).toBe('')
  expect(bodiesOf(getOrderList).at(-1)).toMatchObject({ keyword: '林晓燕', orderType: 'goods', pageNum: '1' })
})

test.each([
  [{ dateType: 'year', beginDate: '', endDate: '', index: 5 }, '优惠券消耗', 'coupon', '2026-01-01', '2026-12-31'],
  [
    { dateType: '', beginDate: '2026-02-01', endDate: '2026-02-20', index: 0 },
    '总消耗消耗',
    '',
    '2026-02-01',
    '2026-02-20',
  ],
])('consumptions open where the home page was: %j', async (query, title, itemType, beginDate, endDate) => {
  const page = await open(CONSUMED, query, { as })
  expect(page.has(`业绩情况-${title}`)).toBe(true)
  const asked = { storeId: '34', techId: '3002', beginDate, endDate }
  expect(bodiesOf(getConsumeStatistics)).toEqual([asked])
  expect(bodiesOf(getConsumePageStore)).toEqual([{ ...asked, customerKeyWord: '', current: '1', itemType }])
})

test('another kind is listed, and its records lead where they belong', async () => {
  const customer = { customerId: 501, customerName: '林晓燕', customerPhone: '13857126604' }
  answer(getConsumePageStore, () => ({
    records: [
      { ...customer, id: 71, verifyCode: 'XH71', orderCode: 'DD71' },
      { id: 72, customerName: '散客', verifyCode: 'XH72', orderCode: 'DD72' },
    ],
    total: 2,
  }))
  const page = await open(CONSUMED, { dateType: 'month', index: 1 }, { as })
  const verify = 'pages/singStore-verify/detail'
  const member = 'pages/beautician-member/details/details'
  for (const [kind, text, route, query] of [
    ['服务项目消耗', '支付时间', verify, { id: '71' }],
    ['服务项目消耗', '林晓燕', member, { memberId: '501' }],
    ['服务项目消耗', '散客', CONSUMED],
    ['服务项目消耗', '消耗编号：XH71', CONSUMED],
    ['余额消耗', '支付时间', 'pages/singStore-home/billing/detail', { id: '71' }],
    ['优惠券消耗', '使用时间', CONSUMED],
  ] as const) {
    if (!page.has(`业绩情况-${kind}`)) await page.tap(kind)
    await page.tap(text)
    expect([kind, text, page.route]).toEqual([kind, text, route])
    if (!query) continue
    expect(page.query).toEqual(query)
    goBack()
    await page.settle()
  }
  expect(page.has('消耗编号：XH71')).toBe(false)
  // each return, but no choice of a kind
  expect(sent(getConsumeStatistics)).toHaveLength(4)
})

test('an order tells who sold it, one of goods what kind they are', async () => {
  const order = { id: 81, orderCode: 'DD81', customerNickname: '林晓燕', orderSource: '门店', orderType: 'service' }
  const spec = '{"颜色":"白","容量":"50ml"}'
  const sellers = ['周敏', '陈思雨'].map((saleName, saleId) => ({ saleId, saleName }))
  const records = [
    { ...order, orderType: 'goods', sellers, items: [{ goodsName: '面霜', goodsSpec: spec }], totalPrice: 90 },
    { ...order, orderType: 'goods', items: [{ goodsName: '精华', goodsSpec: '标准装' }], presentPrice: 0 },
    {
      ...order,
      sellers,
      items: [{ goodsName: '补水', goodsNum: 2, goodsPrice: 398 }],
      presentPrice: 60,
      payPrice: 338,
    },
    { ...order, items: [{ goodsName: '舒缓' }] },
  ]
  answer(getOrderList, () => ({ records, total: 4 }))
  await open(TARGET, {}, { as })
  const cards = [...document.querySelectorAll('article')].map(({ textContent }) =>
    textContent!.split('复制')[1]!.trim(),
  )
  expect(cards).toEqual([
    '面霜规格：白 、50ml￥-×1总价：￥90 实付：￥0.00',
    '精华规格：￥-×1总价：￥0.00 实付：￥0.00',
    '补水销售人：周敏、陈思雨￥398×2总价：￥0.00 优惠：￥60 实付：￥338',
    '舒缓-￥-×1总价：￥0.00 实付：￥0.00',
  ])
})
