import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getOrderList, getTechOrderList } from '@/common/net/orderApi'
import type { Order } from '@/common/net/records/order'
import { write } from '@/shell'
import type { Rights } from './rules'

const asked = () => bodiesOf(getTechOrderList) as unknown as Record<string, string>[]
const texts = () =>
  [...document.querySelectorAll('.frame:not(.covered) [data-order]')].map(card => card.textContent!.replace(/\s+/g, ''))

async function openWith(route: string, rights: Rights, ...may: string[]) {
  await open(route, {}, { as: 'technician' })
  write(
    'Permissions',
    may.map(what => `appAdminOprOrders${rights}${what}`),
  )
  return open(route, {}, { as: 'nobody' })
}

const lists = [
  {
    route: 'pages/techSalesOrder/techSalesOrder',
    rights: 'Goods' as const,
    kind: { orderType: 'goods' },
    waiting: '待审核',
    payMode: ['余额微信组合', 'wxAndWallet'] as const,
    create: 'pages/techSalesOrder/createTechSalesOrder/createTechSalesOrder',
    detail: 'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail',
  },
  {
    route: 'pages/techProjectOrder/techProjectOrder',
    rights: 'ProjectCard' as const,
    kind: { orderType: 'card', isPersonal: '0' },
    waiting: '待审核',
    payMode: ['余额', 'wallet'] as const,
    create: 'pages/techProjectOrder/createProjectOrder/createProjectOrder',
    detail: 'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail',
  },
  {
    route: 'pages/rechargeOrder/rechargeOrder',
    rights: 'Recharge' as const,
    kind: { orderType: 'recharge' },
    waiting: '审核中',
    payMode: ['支付宝', 'ali'] as const,
    create: 'pages/rechargeOrder/createRechargeOrder/createRechargeOrder',
    detail: 'pages/rechargeOrder/rechargeOrderDetail/rechargeOrderDetail',
  },
]

test.each(lists)('$route: asks by tab, channel and pay mode', async ({ route, rights, kind, waiting, payMode }) => {
  const page = await openWith(route, rights, 'Filter')
  const every = { pageNum: '1', pageSize: '10', keyword: '', handleMethod: '', payMode: '', ...kind }
  expect([asked().at(-1), sent(getOrderList)]).toEqual([every, []])
  await page.tap(waiting)
  expect(asked().at(-1)).toEqual({ ...every, examineStatus: '0' })
  const before = asked().length
  await page.tapAll('筛选', '线上订单', payMode[0])
  expect(asked()).toHaveLength(before)
  await page.tap('确定')
  expect(asked().at(-1)).toEqual({ ...every, examineStatus: '0', handleMethod: '0', payMode: payMode[1] })
  // 全部 among the channels is as good as none
  await page.tapAll('筛选', ['全部', 0], '确定')
  expect(asked().at(-1)).toMatchObject({ handleMethod: '', payMode: payMode[1] })
  await page.tapAll('筛选', '重置')
  expect([asked().at(-1), page.has('筛选条件')]).toEqual([{ ...every, examineStatus: '0' }, false])
})

test.each(lists)('$route: nothing is done here, and each way takes its right', async list => {
  const page = await openWith(list.route, list.rights, 'New', 'Details', 'Edit', 'Check')
  expect(['筛选', '同意', '修改提成'].filter(text => page.has(text))).toEqual([])
  await page.tap('订单编号：')
  expect([page.route, Object.keys(page.query!)]).toEqual([list.detail, ['id']])
  await page.tapAll('返回', '新增订单')
  expect(page.route).toBe(list.create)

  const other = await openWith(list.route, list.rights, 'Filter')
  await other.tap('订单编号：')
  expect([other.route, other.has('新增订单')]).toEqual([list.route, false])
})

test('the end of the list asks on until nothing comes, and a lost page comes again', async () => {
  const page = await openWith(lists[1]!.route, 'ProjectCard', 'Filter')
  const count = texts().length
  expect(count).toBe(10)
  fail(getTechOrderList, 'silent')
  await page.scrollDown()
  fail(getTechOrderList, null)
  await page.tap('重新加载')
  expect(
    asked()
      .slice(-2)
      .map(({ pageNum }) => pageNum),
  ).toEqual(['2', '2'])
  for (let pages = 0; pages < 6; pages++) await page.scrollDown()
  const asks = asked().length
  await page.scrollDown()
  expect([texts().length > 20, asked().length]).toEqual([true, asks])
  await page.tapAll('筛选', '确定')
  expect([texts().length, asked().at(-1)!.pageNum]).toEqual([10, '1'])
})

const item = { goodsNum: 2 }
const order: Order = {
  id: 1,
  orderCode: 'A1',
  orderType: '',
  examineStatus: 2,
  customerNickname: '林晓燕',
  totalPrice: 1099.5,
  presentPrice: 9.5,
  payPrice: 1090,
  groupPrice: 7,
  payMode: 'wxAndWallet',
  items: [
    { ...item, goodsName: '甲', goodsPrice: 1000 },
    { ...item, goodsName: '乙', goodsPrice: 99.5 },
  ],
}
const head = '订单编号：A1已拒绝'
const sums = '总价：￥1099.5优惠：￥9.5实付：￥1090'
const foot = '线下订单'

const cards: [name: string, price: number][] = [
  ['甲', 1000],
  ['乙', 99.5],
]
const recharge = `${head}客户名称：林晓燕充值金额：￥1099.5联系方式：${sums}${foot}`

test.each<[route: string, orderType: string, texts: string[]]>([
  [
    lists[0]!.route,
    'goods',
    [
      `${head}产品名称：甲出售金额：¥1000数量：2产品名称：乙出售金额：¥99.5数量：2${sums}${foot}`,
      `${head}${sums}${foot}`,
    ],
  ],
  [
    lists[1]!.route,
    'card',
    [cards.map(([name, price]) => `${head}卡名称：${name}会员名称：林晓燕卡金额：¥${price}${sums}${foot}`).join('')],
  ],
  [lists[2]!.route, 'recharge', [recharge, recharge]],
])('%s: how an order reads, with what was sold and without', async (route, orderType, read) => {
  answer(getTechOrderList, () => ({
    records: [
      { ...order, orderType },
      { ...order, orderType, id: 2, items: undefined },
    ],
    total: 2,
  }))
  await open(route, {}, { as: 'technician' })
  expect(texts()).toEqual(read)
})
