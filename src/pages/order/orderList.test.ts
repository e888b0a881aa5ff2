import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import {
  agreeOrderRefund,
  cancelOrder,
  changeOrderService,
  getOrderList,
  getServiceType,
  refuseOrderRefund,
  updateOrderStatus,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'

const route = 'pages/order/orderList'
const lists = () => bodiesOf(getOrderList) as unknown as Record<string, string>[]
const cards = () => [...document.querySelectorAll('.frame:not(.covered) [data-order]')]
const ids = () => cards().map(card => Number(card.getAttribute('data-order')))
const textOf = (id: Id) => document.querySelector(`[data-order="${id}"]`)!.textContent!.replace(/\s+/g, '')

/** Everything that is asked for in each list, in the order in which it is sent. */
const query = {
  pageNum: '1',
  keyword: '',
  payFromTime: '',
  payToTime: '',
  minAmount: '',
  maxAmount: '',
  goodsTypeId: '',
  payMode: '',
}

const order = (id: Id, more: Partial<Order> = {}): Order => ({
  id,
  orderCode: `YY${id}`,
  orderType: 'booking',
  orderStatus: 'payed',
  refundStatus: 'un_apply',
  serviceStatus: 'not_served',
  totalPrice: 398,
  payPrice: 299.5,
  presentPrice: 98.5,
  newTime: '2026-12-22 14:26:08',
  customerNickname: '林晓燕',
  customerMobilePhone: '13857126604',
  items: [{ goodsName: '深层补水护理', typeName: '面部护理', storeName: '花间美肤滨江店' }],
  ...more,
})

/** A server with these orders, in which nothing happens. */
function sells(...all: Order[]) {
  answer(getOrderList, () => ({ records: structuredClone(all), total: all.length }))
  for (const action of [agreeOrderRefund, refuseOrderRefund, updateOrderStatus, changeOrderService])
    answer(action, () => null)
  answer(cancelOrder, () => null)
}
const waiting = { refundStatus: 'applying' } as const
const openCompany = () => open(route, {}, { as: 'companyAdmin' })

test('a store has its bookings by how far they are, the company all orders by what was paid', async () => {
  let page = await open(route, { storeId: 35 }, { as: 'companyAdmin' })
  await page.tapAll('未支付', '未服务', '服务中', '已服务')
  const statuses = [
    { orderStatus: '' },
    { orderStatus: 'un_pay' },
    { serviceStatus: 'not_served' },
    { serviceStatus: 'in_service' },
    { serviceStatus: 'served' },
  ]
  expect(lists()).toEqual(statuses.map(status => ({ ...status, companyId: '35', orderType: 'booking', ...query })))
  page = await openCompany()
  const before = lists().length
  await page.tapAll('已支付', '已退款', '待审核', '已完成')
  expect(lists().slice(before - 1)).toEqual(
    [
      { orderStatus: '' },
      { orderStatus: 'payed' },
      { refundStatus: 'finished' },
      { refundStatus: 'applying' },
      { orderStatus: 'finished' },
    ].map(status => ({ ...status, companyId: '', orderType: '', ...query })),
  )
})

test('what is typed counts from the next load on, and the word that is taken out loads', async () => {
  const page = await openCompany()
  await page.type('请输入订单号', 'YY2026')
  expect(lists()).toHaveLength(1)
  await page.tap('已支付')
  expect(lists().at(-1)).toMatchObject({ orderStatus: 'payed', keyword: 'YY2026' })
  await page.tap('清除')
  expect(lists().map(({ keyword }) => keyword)).toEqual(['', 'YY2026', ''])
})

test('narrows by what is chosen once that is confirmed; a second tap on a chip takes it back', async () => {
  const page = await openCompany()
  await page.tapAll('筛选', '上月', '101-999', '展开')
  expect(page.field('最小值').value).toBe('101')
  await page.tapAll('久坐人群', '隐藏')
  // folded, the chosen one is still there to be seen
  expect(page.ticked).toEqual(['上月', '101-999', '久坐人群'])
  await page.type('最大值', '500')
  await page.tap('支付宝')
  expect(lists()).toHaveLength(1)
  await page.tap('确定')
  const marked = { payFromTime: '2026-11-01', payToTime: '2026-11-30', minAmount: '101', maxAmount: '500' }
  expect(lists().at(-1)).toMatchObject({ ...marked, goodsTypeId: '81211', payMode: 'ali' })
  await page.tapAll('筛选', '上月', '支付宝', '确定')
  expect(lists().at(-1)).toMatchObject({ payFromTime: '', payToTime: '', minAmount: '101', payMode: '' })
  await page.tapAll('筛选', '清空', '确定')
  expect(lists().at(-1)).toMatchObject(query)
  // marked but not confirmed: further rows are still those of the first page's question
  await page.tapAll('筛选', '微信', '关闭')
  await page.scrollDown()
  expect(lists().at(-1)).toMatchObject({ ...query, pageNum: '2' })
})

test('without types of service there is nothing to choose from, and the rest works', async () => {
  fail(getServiceType, 'silent')
  const page = await openCompany()
  await page.tapAll('筛选', '微信', '确定')
  expect(lists().at(-1)).toMatchObject({ payMode: 'wx' })
})

test('a row tells its order and opens it', async () => {
  sells(order(1), order(2, { items: [], orderStatus: 'finished' }))
  const money = '订单金额：￥398.00支付金额：￥299.50(含优惠￥98.50)'
  await openCompany()
  expect(ids().map(textOf)).toEqual([
    `花间美肤滨江店已支付订单编号：YY1｜复制服务名称：深层补水护理服务类型：面部护理${money}下单时间：2026-12-2214:26:08取消订单完成开始服务`,
    `已完成订单编号：YY2｜复制服务名称：服务类型：${money}下单时间：2026-12-2214:26:08`,
  ])
  const page = await open(route, { storeId: 35 }, { as: 'companyAdmin' })
  expect(textOf(1)).toBe(
    `花间美肤滨江店未服务服务项目名称：深层补水护理订单编号：YY1｜复制会员电话：13857126604会员名称：林晓燕${money}取消订单完成开始服务`,
  )
  await page.tap('会员名称：')
  expect([page.route, page.query]).toEqual(['pages/order/orderDetail', { id: '1', storeId: '35' }])
})

/** How an order stands, and what may be done with it. */
function standing(id: Id) {
  const card = document.querySelector(`[data-order="${id}"]`)
  return card && [...card.querySelectorAll('.state, .btn')].map(one => one.textContent).join(' ')
}

test.each([
  ['全部', '取消订单', '提交', '待审核 拒绝退款 同意退款'],
  ['全部', '开始服务', '确定', '已支付 完成'],
  ['全部', '完成', '确定', '已完成'],
  ['已支付', '完成', '确定', null],
])('on %s, %s with %s has it read "%s"', async (tab, action, yes, after) => {
  sells(order(1), order(2))
  const page = await openCompany()
  await page.tapAll(tab, action, yes)
  expect([standing(1), standing(2)]).toEqual([after, '已支付 取消订单 完成 开始服务'])
})

test.each([
  ['待审核', '同意退款', '确定', null],
  ['待审核', '拒绝退款', '提交', null],
  ['全部', '同意退款', '确定', '已退款 完成'],
  ['全部', '拒绝退款', '提交', '已支付 完成 开始服务'],
])('on %s, %s concerns that order alone', async (tab, action, yes, after) => {
  sells(order(1, waiting), order(2, waiting), order(3, waiting))
  const page = await openCompany()
  await page.tapAll(tab, [action, 1], yes)
  const others = '待审核 拒绝退款 同意退款'
  expect([1, 2, 3].map(standing)).toEqual([others, after, others])
})

test('nothing is sent without a yes, or twice', async () => {
  sells(order(1), order(2, waiting))
  const page = await openCompany()
  await page.tapAll('完成', '取消', '开始服务', '取消', '同意退款', '取消', '取消订单', '取消')
  expect([updateOrderStatus, changeOrderService, agreeOrderRefund, cancelOrder].flatMap(sent)).toEqual([])
  fail(agreeOrderRefund, { delay: 500 })
  await page.tapAll('同意退款', '确定', '同意退款')
  await page.wait(500)
  expect([sent(agreeOrderRefund).length, page.has('确认退款'), page.toast]).toEqual([1, false, '已同意退款'])
})

async function give(page: Screen, reason: string) {
  const field = page.has('取消订单的原因') ? '请输入您取消订单的原因' : '请输入您拒绝退款的原因'
  if (reason) await page.type(field, reason)
  await page.tap('提交')
  return () => page.field(field).value
}

test('a refused refusal is told, and the reason is still there to be sent again', async () => {
  sells(order(1, waiting))
  fail(refuseOrderRefund, { msg: '订单已被处理' })
  const page = await openCompany()
  await page.tap('拒绝退款')
  const typed = await give(page, '已使用过三次')
  expect(page.text).toContain('提示订单已被处理')
  fail(refuseOrderRefund, null)
  await page.tap('确定')
  expect(typed()).toBe('已使用过三次')
  await page.tap('提交')
  expect(bodiesOf(refuseOrderRefund)).toEqual(Array(2).fill({ orderId: 1, refundReason: '已使用过三次' }))
  expect(page.toast).toBe('已拒绝退款')
})

test('an order is given up with or without a reason; refused or unanswered it stands as the server has it', async () => {
  sells(order(1), order(2))
  fail(cancelOrder, { msg: '订单已结算' })
  const page = await openCompany()
  await page.tap('取消订单')
  const typed = await give(page, '改天再来')
  expect([page.toast, typed(), standing(1)]).toEqual(['订单已结算', '改天再来', '已支付 取消订单 完成 开始服务'])
  fail(cancelOrder, 'silent')
  await page.tap('提交')
  expect([typed(), lists().length]).toEqual(['改天再来', 2])
  fail(cancelOrder, null)
  await page.tapAll('提交', '继续', '取消订单')
  await give(page, '')
  expect(bodiesOf(cancelOrder).slice(2)).toEqual([
    { orderId: 1, customerRemark: '改天再来' },
    { orderId: 2, customerRemark: '' },
  ])
})

test('why a service can’t start is what the server has as data', async () => {
  sells(order(1))
  const page = await openCompany()
  fail(changeOrderService, { msg: '操作失败', data: '技师正在服务中' } as { msg: string })
  await page.tapAll('开始服务', '确定')
  expect(page.text).toContain('提示技师正在服务中')
  await page.tap('确定')
  expect(standing(1)).toContain('开始服务')
})
