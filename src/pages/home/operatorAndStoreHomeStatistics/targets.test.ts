import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import {
  getOSTargetStatistics,
  getOSTargetStatisticsStoreList,
  getOSTargetStatisticsTechList,
} from '@/common/net/dashboardApi'
import { getOrderList } from '@/common/net/orderApi'
import { topPage } from '@/shell'

const folder = 'pages/home/operatorAndStoreHomeStatistics'
const month = { beginDate: '2026-12-01', endDate: '2026-12-31', dateType: 'month' }

test('from all stores by one store and technician to the orders that count', async () => {
  const page = await open(`${folder}/targetRevenueStatistics`, { type: '', dateType: 'month' }, { as: 'companyAdmin' })
  expect([page.has('全部门店'), page.has('68.53%已完成进度'), page.has('目标金额￥1,200,000.00')]).toEqual([
    true,
    true,
    true,
  ])
  await page.type('请输入门店名称', '西湖')
  await page.tapAll('搜索', '月', '日')
  expect(bodiesOf(getOSTargetStatisticsStoreList).at(-1)).toEqual({
    storeId: '',
    current: '1',
    keyWord: '西湖',
    dateType: 'day',
    beginDate: '2026-12-22',
    endDate: '2026-12-22',
  })
  expect(bodiesOf(getOSTargetStatistics)).toHaveLength(2)

  await page.tap('花间美肤西湖店')
  expect(page.query).toEqual({ storeId: '34', companyName: '花间美肤西湖店', dateType: 'month' })
  expect(bodiesOf(getOSTargetStatisticsTechList)).toEqual([{ storeId: '34', current: '1', keyWord: '', ...month }])
  await page.tap('周敏')
  expect(page.query).toEqual({ storeId: '34', techId: '3002', commissionDate: '2026-12-01' })
  await page.tap('化妆品订单')
  const asked = { pageNum: '1', companyId: '34', sellerId: '3002', commissionDate: '2026-12-01' }
  expect(bodiesOf(getOrderList)).toEqual(['', 'goods'].map(orderType => ({ ...asked, orderType })))
})

test('rows of stores stay what they are until those of the chosen store have come', async () => {
  const page = await open(`${folder}/targetRevenueStatistics`, {}, { as: 'companyAdmin' })
  fail(getOSTargetStatisticsTechList, { delay: 500 })
  topPage()!.offers.bindPickerChange!({ companyId: 34, companyName: '花间美肤西湖店' })
  await page.settle()
  expect([page.has('花间美肤滨江店'), page.has('周敏')]).toEqual([true, false])
  expect(page.field('请输入美容师名称')).toBeTruthy()
  await page.wait(500)
  expect([page.has('花间美肤滨江店'), page.has('周敏')]).toEqual([false, true])
})

test("a store without a name isn't taken for all stores", async () => {
  answer(getOSTargetStatisticsStoreList, () => ({ records: [{ storeId: 34, storeName: null }], total: 1 }))
  const page = await open(`${folder}/targetRevenueStatistics`, {}, { as: 'companyAdmin' })
  await page.tap('-')
  expect([page.has('周敏'), page.has('全部门店'), page.has('null')]).toEqual([true, false, false])
})

test('a store sees its own technicians, and what is unknown is nothing', async () => {
  answer(getOSTargetStatistics, () => null)
  answer(getOSTargetStatisticsTechList, () => ({ records: [{ storeId: 34, techId: 1 }], total: 1 }))
  const page = await open(`${folder}/targetRevenueStatistics`, { storeId: 35, companyName: '滨江店' })
  expect([page.has('滨江店'), bodiesOf(getOSTargetStatistics)[0]!.storeId]).toEqual([false, '34'])
  expect(page.text).toContain('0%已完成进度目标金额￥0.00已完成金额￥0.00')
  expect(page.text).toContain('-目标金额 ￥0.00')
})

const sold = { customerNickname: '林晓燕', techName: '周敏', orderSource: 'shop' }
const orders = [
  { ...sold, id: 1, orderType: 'card', orderCode: 'XK1', items: [{ goodsName: '十次卡', goodsPrice: 980 }] },
  {
    ...sold,
    id: 2,
    orderType: 'booking',
    sellers: [
      { saleId: 1, saleName: '周敏' },
      { saleId: 2, saleName: '赵倩' },
    ],
    items: [{ goodsName: '眼周护理' }],
    payPrice: 1980.5,
  },
  {
    ...sold,
    id: 3,
    orderType: 'goods',
    items: ['{"颜色":"红","容量":"50ml"}', '大瓶', null].map(goodsSpec => ({
      goodsName: '精华',
      goodsSpec,
      goodsPrice: 30,
    })),
  },
]

test.each([
  [`${folder}/targetRevenueStatisticsList`, '', '服务技师：周敏'],
  ['pages/home/techHomeStatistics/targetRevenueStatisticsList', '销售人：-', '销售人：周敏,赵倩'],
])('%s tells of each kind of order what belongs to it', async (route, ofCard, ofService) => {
  answer(getOrderList, () => ({ records: orders as never, total: 3 }))
  const { text } = await open(route, { storeId: 34, techId: 3002 }, { as: 'technician' })
  expect(text).toContain(`订单编号：XK1shop卡名称：十次卡会员名称：林晓燕${ofCard}价格：￥980总价：￥0.00`)
  expect(text).toContain(`订单编号：-shop项目名称：眼周护理会员名称：林晓燕${ofService}价格：￥-`)
  expect(text).toContain('优惠：￥0.00实付：￥1980.5')
  const ofGoods = (spec: string) => `商品名称：精华会员名称：林晓燕规格：${spec}商品价格：￥30`
  expect(text).toContain(['红50ml', '大瓶', '-'].map(ofGoods).join(''))
})

test("a technician's own target and orders, by period, kind and word", async () => {
  const query = { storeId: 34, techId: 3002, commissionDate: '2026-11-01' }
  const page = await open('pages/home/techHomeStatistics/targetRevenueStatisticsList', query, { as: 'technician' })
  await page.tap('项目卡订单')
  await page.type('请输入订单号，会员名称', '林')
  await page.tapAll('搜索', '月', '年')
  const year = { beginDate: '2026-01-01', endDate: '2026-12-31', dateType: 'year' }
  expect(bodiesOf(getOSTargetStatistics)).toEqual([month, year].map(period => ({ ...period, techId: '3002' })))
  const asked = bodiesOf(getOrderList).map(one => [
    one.orderType,
    one.keyword,
    one.commissionBeginDate,
    one.commissionDateType,
  ])
  expect(asked).toEqual([
    ['', '', '2026-12-01', 'month'],
    ['card', '', '2026-12-01', 'month'],
    ['card', '林', '2026-12-01', 'month'],
    ['card', '林', '2026-01-01', 'year'],
  ])
  expect(bodiesOf(getOrderList)[0]).toMatchObject({
    companyId: '34',
    sellerId: '3002',
    commissionEndDate: '2026-12-31',
  })
})
