import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getOrderList } from '@/common/net/orderApi'

const order = {
  id: 1,
  orderCode: 'A7',
  orderType: '',
  createTime: '2026-12-01 10:00:00',
  totalPrice: 100,
  presentPrice: 8.5,
  payPrice: 91.5,
  techName: '周敏',
  storeName: '西湖店',
}
const money = '总价：￥100优惠：￥8.5实付：￥91.5'
const item = { goodsName: '精华', goodsNum: 2, goodsPrice: 50 }

test.each([
  [
    'pages/singStore-member/memberSaleRecord/memberSaleRecord',
    'goods',
    {
      items: [
        { ...item, goodsSpec: '{"颜色":"红","容量":"50ml"}' },
        { ...item, goodsSpec: '标准装' },
      ],
    },
    [
      `订单编号：A7`,
      '产品名称：精华规格：红50ml数量：2出售价格：¥50',
      '规格：标准装',
      money,
      '下单时间：2026-12-01 10:00:00',
    ],
  ],
  ['pages/member/memberSaleRecord/memberSaleRecord', 'goods', { items: undefined }, ['订单编号：A7', money]],
  [
    'pages/member/memberRechargeRecord/memberRechargeRecord',
    'recharge',
    { payMode: 'card' },
    ['充值方式：项目卡支付支付充值金额：￥100', money],
  ],
  ['pages/member/memberRechargeRecord/memberRechargeRecord', 'recharge', { payMode: 'cash' }, ['充值方式：充值金额：']],
  [
    'pages/member/memberServerRecord/memberServerRecord',
    'booking',
    { items: [item], handleMethod: '0' },
    ['项目名称：精华服务技师：周敏门店：西湖店下单时间：2026-12-01 10:00:00 线上'],
  ],
])('%s tells of %s orders', async (route, orderType, more, texts) => {
  answer(getOrderList, () => ({ records: [{ ...order, ...more }], total: 1 }))
  const page = await open(route, { memberId: 501 })
  expect(bodiesOf(getOrderList)[0]).toEqual({
    orderType,
    pageNum: '1',
    memberId: '501',
    isPay: '1',
    examineStatus: '1',
  })
  for (const text of texts) expect(page.text).toContain(text)
})

test('a month narrows the list until 全部 is chosen again', async () => {
  const page = await open('pages/singStore-member/memberSaleRecord/memberSaleRecord', { memberId: 501 })
  await page.tapAll('全部', '时间筛选', '确定')
  expect(bodiesOf(getOrderList).at(-1)).toMatchObject({ pageNum: '1', date: '2', dateTime: '2026-12-01' })
  expect(page.has('销售记录2026-12')).toBe(true)
  const before = bodiesOf(getOrderList).length
  await page.tap('2026-12')
  await page.tap('2026-12', 1)
  await page.tap('确定')
  expect(bodiesOf(getOrderList).slice(before)).toMatchObject([{ pageNum: '1', dateTime: '2026-12-01' }])

  await page.tapAll('2026-12', '全部')
  expect(bodiesOf(getOrderList).at(-1)).not.toHaveProperty('date')
  expect(page.has('销售记录全部')).toBe(true)
})
