import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Role, type Screen, sent } from '#demo/kit/testing'
import { orders, type SampleOrder } from '#demo/order/orders'
import { cancleOrder, toChangeBookingTime } from '@/common/net/generalApi'
import {
  agreeOrderRefund,
  changeOrderService,
  getOrderDetail,
  orderExamineAgree,
  receivingOrder,
  refuseOrderRefund,
} from '@/common/net/orderApi'
import { same } from '@/common/utils/same'
import { backKey } from '@/shell'

const detail = 'pages/tech_order/techOrderListDetail/techOrderListDetail'
const storeDetail = 'pages/service_order/detail/detail'
const cardDetail = 'pages/order_store/consumeOrder/consumeOrderDetail'

const booked = (fits: (order: SampleOrder) => unknown) =>
  orders.rows.find(order => order.orderType === 'booking' && order.bookDate && fits(order))!
const show = (route: string, { id }: SampleOrder, as?: Role) => open(route, { id }, { as })
const buttons = () => [...document.querySelectorAll('.frame:not(.covered) .foot button')].map(one => one.textContent)

const waiting = () => booked(({ examineStatus, orderStatus }) => same(examineStatus, 0) && orderStatus === 'payed')

test.each([
  ['a second after it was said', detail, 1000],
  ['at once', storeDetail, 0],
  ['at once', cardDetail, 0],
])('an approved order is loaded again %s', async (_, route, pause) => {
  const order = waiting()
  const page = await show(route, order)
  await page.tapAll('同意', '确定')
  expect([page.toast, sent(orderExamineAgree).length, page.has('待派单')]).toEqual(['审核成功', 1, true])
  expect(sent(getOrderDetail)).toHaveLength(pause ? 1 : 2)
  await page.wait(pause)
  expect(sent(getOrderDetail)).toHaveLength(2)
})

test.each([
  [(one: SampleOrder) => one === waiting(), ['拒绝', '同意']],
  [(one: SampleOrder) => one.refundStatus === 'applying', ['拒绝退款', '同意退款']],
])('a yes stands at the right of its no', async (fits, decisions) => {
  await show(detail, booked(fits))
  expect(buttons().filter(text => decisions.includes(text!))).toEqual(decisions)
})

test('a technician takes an order and serves it, with each action offered once', async () => {
  const order = booked(({ techId, receivingStatus }) => same(techId, 3002) && same(receivingStatus, 1))
  const page = await show(detail, order, 'technician')
  await page.tapAll('接单', '确定')
  expect([page.toast, bodiesOf(receivingOrder)]).toEqual(['已接单', [`${order.id}`]])
  expect(buttons().filter(text => ['接单', '服务'].includes(text!))).toEqual(['服务'])
  await page.tapAll('服务', '确定')
  expect([page.toast, sent(changeOrderService).length, buttons()]).toEqual(['该订单已变更为服务中', 1, ['完成']])
  await page.tap('完成')
  expect(page.query).toEqual({ orderCode: order.orderCode })
})

test.each([
  ['in a toast', detail, (page: Screen) => page.toast],
  ['in a dialog', cardDetail, (page: Screen) => page.has('已超过退款期限') && page.text],
])('a refund that can’t be granted is told %s', async (_, route, told) => {
  const page = await show(
    route,
    booked(one => one.refundStatus === 'applying'),
  )
  fail(agreeOrderRefund, { msg: '已超过退款期限' })
  await page.tapAll('同意退款', '确定')
  expect(told(page)).toContain('已超过退款期限')
})

test('while a refusal is on its way the refund can’t be granted', async () => {
  const page = await show(
    detail,
    booked(one => one.refundStatus === 'applying'),
  )
  fail(refuseOrderRefund, { delay: 1000 })
  await page.tapAll('拒绝退款', '确定')
  backKey()
  await page.settle()
  expect([page.field('请输入拒绝退款原因').value, page.has('同意退款')]).toEqual(['', false])
  await page.wait(1000)
  expect([page.toast, buttons().includes('同意退款')]).toEqual(['拒绝退款成功', false])
})

test('the time moves and the order is cancelled, until somebody has begun', async () => {
  const order = booked(({ orderStatus, serviceStatus }) => orderStatus === 'un_pay' && serviceStatus === 'not_served')
  const page = await show(detail, order)
  await page.tapAll('修改', '后一天', '14:00', '确定')
  expect(page.toast).toBe('修改成功')
  expect(bodiesOf(toChangeBookingTime)).toEqual([
    { orderId: `${order.id}`, bookDate: expect.stringMatching(/^\d{4}-\d\d-\d\d$/), bookTime: '14:00' },
  ])
  await page.wait(1000)
  await page.tapAll('取消订单', '取消')
  expect(sent(cancleOrder)).toEqual([])
  await page.tapAll('取消订单', '确定')
  expect([page.toast, sent(cancleOrder).length]).toEqual(['取消成功', 1])
  await page.wait(1000)
  expect([page.has('已取消'), buttons()]).toEqual([true, []])
})

test('after a lost answer the order shows what has become of it', async () => {
  const order = booked(({ orderStatus, serviceStatus }) => orderStatus === 'un_pay' && serviceStatus === 'not_served')
  const page = await show(detail, order)
  fail(cancleOrder, 'silent')
  await page.tap('取消订单')
  order.orderStatus = 'cancel'
  await page.tap('确定')
  expect([sent(cancleOrder).length, page.has('取消订单')]).toEqual([1, false])
})

test('what member and staff said of each other stands below', async () => {
  const page = await show(
    storeDetail,
    booked(({ evaluateList }) => evaluateList),
  )
  for (const text of ['技师服务态度：一般', '描述相符：非常好', '讲解细致', '评价内容：做完皮肤很透亮', '综合评价：好'])
    expect(page.has(text)).toBe(true)
})
