import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getOSPlatformStatisticsOrderList, getPayModeItemPageList } from '@/common/net/dashboardApi'

const folder = 'pages/home/operatorAndStoreHomeStatistics'
const sources = [
  [
    { orderSourceCode: 'shop', orderSourceName: '门店' },
    { orderSourceCode: 'meituan', orderSourceName: '美团 & 点评' },
  ],
  [{ orderSourceCode: 'douyin', orderSourceName: '抖音' }],
]
const chosen = () => document.querySelector('[aria-selected=true]')?.textContent

test('orders of one source or of all; a row keeps the mark of the tab that it came with', async () => {
  answer(getOSPlatformStatisticsOrderList, ({ orderSource }) => ({
    records: [
      {
        orderCode: `FW-${orderSource}`,
        orderItemList: [{ goodsName: '肩颈舒缓' }, { goodsName: '眼周护理' }],
        customerName: '林晓燕',
        techList: orderSource === 'shop' ? [{ techName: '周敏' }, { techName: '陈思雨' }, { techName: '赵倩' }] : [],
        totalPrice: 1296.5,
        payPrice: 0,
      },
    ],
    total: 1,
  }))
  const page = await open(
    `${folder}/platformRevenueOrderList`,
    { orderCode: 'shop', typeList: sources },
    { as: 'companyAdmin' },
  )
  expect(chosen()).toBe('门店')
  expect(page.text).toContain(
    '订单编号：FW-shop门店项目名称：肩颈舒缓会员名称：林晓燕销售人：周敏,陈思雨,赵倩项目名称：眼周护理',
  )
  expect(page.text).toContain('总价：￥1296.5优惠：￥0.00实付：￥0')
  fail(getOSPlatformStatisticsOrderList, { delay: 500 })
  await page.tap('美团 & 点评')
  expect(page.has('FW-shop门店')).toBe(true)
  await page.wait(500)
  expect(page.has('FW-meituan美团 & 点评')).toBe(true)
  expect(page.has('销售人：-')).toBe(true)
  fail(getOSPlatformStatisticsOrderList, { msg: '系统繁忙' })
  await page.tap('全部')
  expect([page.toast, page.has('FW-')]).toEqual(['系统繁忙', false])
  expect(bodiesOf(getOSPlatformStatisticsOrderList)).toEqual(
    ['shop', 'meituan', ''].map(orderSource => ({ current: '1', size: '10', orderSource })),
  )
})

test('the heading of a panel opens all; a store sees its own', async () => {
  const query = { orderCode: '', typeList: JSON.stringify(sources) }
  const page = await open(`${folder}/platformRevenueOrderList`, query)
  expect([chosen(), page.has('抖音')]).toEqual(['全部', true])
  expect(bodiesOf(getOSPlatformStatisticsOrderList)).toMatchObject([{ orderSource: '', storeId: '34' }])
})

test('what was paid in one way, within the days of the panel', async () => {
  answer(getPayModeItemPageList, ({ payMode }) => ({
    records: [
      { orderCode: 'FW1', itemName: '肩颈舒缓', customerName: '林晓燕', payMode, consumePrice: 60, payPrice: 20 },
      { itemName: '眼周护理', payMode },
    ],
    total: 2,
  }))
  const typeList = [
    [
      { payModeCode: 'wx', payModeName: '微信', totalPrice: 1200.5 },
      { payModeCode: 'wallet', payModeName: '余额' },
    ],
  ]
  const days = { beginDate: '2026-12-01', endDate: '2026-12-31' }
  const page = await open(
    `${folder}/payModeStatisticsOrderList`,
    { payMode: 'wx', typeList, ...days },
    { as: 'companyAdmin' },
  )
  expect([chosen(), page.has('林晓燕实付金额：20元')]).toEqual(['微信:￥1200.5', true])
  await page.tap('余额')
  expect([page.has('实付金额：60元'), page.has('订单编号：-'), page.has('实付金额：0.00元')]).toEqual([
    true,
    true,
    true,
  ])
  expect(bodiesOf(getPayModeItemPageList)).toEqual(
    ['wx', 'wallet'].map(payMode => ({ current: '1', size: '10', payMode, ...days })),
  )
})
