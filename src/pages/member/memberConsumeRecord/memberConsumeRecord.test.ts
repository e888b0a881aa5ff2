import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getConsumeRecord, getConsumeStatisticalData } from '@/common/net/memberRecordApi'

const route = 'pages/member/memberConsumeRecord/memberConsumeRecord'
const unmarked = { memberId: 501, keyWord: '', orderSourceList: [], payModelList: [], orderTypeList: [] }

test('a company asks for all stores until it chooses one, and list and totals ask alike', async () => {
  const page = await open(route, { memberId: 501 }, { as: 'companyAdmin' })
  expect(bodiesOf(getConsumeStatisticalData)).toEqual([unmarked])
  await page.tapAll('筛选', '选择门店', '花间美肤西湖店', '确定')
  await page.tapAll('微信', '支付宝', '商品订单', '确定')
  const asked = { ...unmarked, storeId: 34, payModelList: ['ali', 'wx'], orderTypeList: ['goods'] }
  expect(bodiesOf(getConsumeStatisticalData).at(-1)).toEqual(asked)
  expect(bodiesOf(getConsumeRecord).at(-1)).toEqual({ ...asked, pageNum: 1, pageSize: 10 })
  await page.tapAll('筛选', '清空')
  expect(bodiesOf(getConsumeStatisticalData).at(-1)).toEqual(unmarked)
})

test('a store’s staff see their own store', async () => {
  const page = await open(route, { memberId: 501 })
  await page.tap('筛选')
  expect([page.has('选择门店'), bodiesOf(getConsumeRecord)]).toMatchObject([false, [{ storeId: 34 }]])
})

test('a record tells what is known of it', async () => {
  const records = [
    { orderId: 1, orderType: 'converter', payType: 'zero', orderSource: 'meituan', status: 'finished', payPrice: 1.5 },
    { orderId: 2, orderType: '', payType: 'cash', status: '' },
  ]
  answer(getConsumeRecord, () => ({ records, total: 2 }))
  const page = await open(route, { memberId: 501 })
  for (const text of ['退款', '转卡订单', '0元支付', '实付：￥1.5', '来源：美团', '正常'])
    expect(page.has(text)).toBe(true)
})
