import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bare, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { filterStatus } from '@/business/order/booked/states'
import {
  agreeOrderRefund,
  cancelOrder,
  changeOrderService,
  getOrderList,
  orderChargeOff,
  orderExamineAgree,
  orderExamineRefuse,
  refuseOrderRefund,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { backKey, write } from '@/shell'

const route = 'pages/order_store/bookTimeOrder/bookTimeOrder'
const start = () => open(route, {}, { as: 'companyAdmin' })
const lists = () => bodiesOf(getOrderList) as unknown as Record<string, string>[]
const everyOrder = { orderType: 'booking', pageNum: '1', keyword: '', storeId: '' }
const cards = () => [...document.querySelectorAll('[data-order]')]
const codes = () => cards().map(card => Number(card.getAttribute('data-order')))
const textOf = (id: Id) => document.querySelector(`[data-order="${id}"]`)?.textContent?.replace(/\s+/g, '') ?? ''

/** Paid, approved, given to nobody yet. */
const order = (id: Id, more: Partial<Order> = {}): Order => ({
  id,
  orderCode: `YY${id}`,
  orderType: 'booking',
  customerId: 521,
  customerNickname: '林晓燕',
  items: [{ goodsId: 7001, goodsName: '深层补水护理' }],
  bookDate: '2026-12-24',
  bookTime: '14:30',
  payPrice: 120.5,
  orderStatus: 'payed',
  examineStatus: '1',
  refundStatus: 'un_apply',
  serviceStatus: 'not_served',
  receivingStatus: '0',
  handleMethod: 1,
  ...more,
})

test.each([
  ['待审核', { refundStatus: 'un_apply', examineStatus: '0', serviceStatus: 'not_served', handleMethod: '1' }],
  [
    '待派单',
    {
      receivingStatus: '0',
      serviceStatus: 'not_served',
      orderStatus: 'payed',
      refundStatus: 'un_apply',
      examineStatus: '1',
    },
  ],
  ['已派单', { receivingStatus: '1', examineStatus: '1', serviceStatus: 'not_served', refundStatus: 'un_apply' }],
  ['服务中', { orderStatus: 'payed', serviceStatus: 'in_service' }],
  ['待评价', { examineStatus: '1', techAppriseStatus: '0', orderStatus: 'finished', serviceStatus: 'served' }],
  ['已退款', { refundStatus: 'finished' }],
])('%s asks for its orders', async (name, query) => {
  const page = await start()
  await page.tap(name)
  expect(lists()).toEqual([everyOrder, { ...everyOrder, ...query }])
  expect(codes().length).toBeGreaterThan(0)
})

test('what is marked goes before what the tab says, a chosen store at once', async () => {
  const page = await start()
  await page.tapAll('待审核', '筛选', '线上订单', '项目卡', ['周敏', 0], ['周敏', 1], '选择归属门店')
  await page.tapAll('花间美肤滨江店', '确定选择')
  const marked = { handleMethod: '0', payMode: 'card', techId: '3002', sellerId: '3002', storeId: '35' }
  expect(lists().at(-1)).toMatchObject({ examineStatus: '0', ...marked })
  await page.tapAll('选择预约时间', '确定', '选择服务时间', '确定')
  const asked = lists().length
  await page.tap('确定')
  expect(lists()).toHaveLength(asked + 1)
  expect(lists().at(-1)).toMatchObject({ ...marked, bookDate: '2026-12-22', serviceDate: '2026-12-22' })
  await page.tapAll('筛选', '重置', '关闭', '全部')
  expect(lists().at(-1)).toEqual(everyOrder)
})

test('another store is another list: it begins at the first page, and nobody else’s orders stand there', async () => {
  const page = await start()
  await page.scrollDown()
  expect(codes()).toHaveLength(20)
  const choose = (store: string) => page.tapAll(['归属门店', 0], store, '确定选择')
  await page.tap('筛选')
  await choose('花间美肤滨江店')
  expect(lists().slice(2)).toEqual([{ ...everyOrder, storeId: '35' }])
  fail(getOrderList, { msg: '系统繁忙' })
  await choose('花间美肤西湖店')
  expect([page.toast, codes()]).toEqual(['系统繁忙', []])
})

test('a booking goes from its examination to the signature, each step once', async () => {
  const page = await start()
  const waits = orders.rows.find(one => one.orderType === 'booking' && filterStatus(one).text === '待审核')!
  await page.type('项目名称/订单编号/会员名称/电话', waits.orderCode)
  await page.tap('搜索')
  expect(codes()).toEqual([waits.id])
  await page.tapAll('同意', '取消')
  expect(sent(orderExamineAgree)).toEqual([])
  fail(orderExamineAgree, { delay: 500 })
  await page.tapAll('同意', '确定')
  await page.tap('同意')
  await page.wait(500)
  expect([sent(orderExamineAgree).length, page.toast]).toEqual([1, '审核成功'])
  await page.tap('派单')
  expect(page.query).toEqual({ isOrderDispatch: 'true', orderId: `${waits.id}` })
  await page.tapAll('冯晓', '确定', '确定')
  expect(textOf(waits.id)).toContain('已派单')
  await page.tapAll('服务', '确定')
  expect([page.toast, textOf(waits.id).slice(-2)]).toEqual(['该订单已变更为服务中', '完成'])
  await page.tap('完成')
  expect([page.route, page.query]).toEqual(['pages/tech_order/memberSign/memberSign', { orderCode: waits.orderCode }])
})

test('charged off with a card, which is chosen over the list as it stands', async () => {
  const page = await start()
  const { id } = orders.rows.find(one => one.customerId === 602 && one.orderStatus === 'un_pay')!
  await page.tapAll('消耗', '请选择项目卡')
  const asked = lists().length
  await page.tapAll('补水护理套卡', '确定')
  expect([page.has('补水护理套卡'), lists().length]).toEqual([true, asked])
  await page.tap('确定')
  expect([page.toast, lists().length, textOf(id).includes('待审核')]).toEqual(['消耗成功！', asked + 1, true])
  expect(bodiesOf(orderChargeOff)).toEqual([expect.objectContaining({ orderId: id, payMode: 'card' })])
})

const steps: [action: string, states: Partial<Order>, endpoint: Parameters<typeof sent>[0], status: string][] = [
  ['同意', { examineStatus: '0' }, orderExamineAgree, '待派单'],
  ['服务', { receivingStatus: '1' }, changeOrderService, '服务中'],
  ['同意退款', { refundStatus: 'applying' }, agreeOrderRefund, '已退款'],
  ['拒绝', { examineStatus: '0' }, orderExamineRefuse, '已拒绝'],
  ['拒绝退款', { refundStatus: 'applying' }, refuseOrderRefund, '已拒绝退款'],
  ['退款', {}, cancelOrder, '退款申请'],
]

async function startWith(rows: Order[]) {
  answer(getOrderList, () => ({ records: structuredClone(rows), total: rows.length }))
  return start()
}

test.each(steps)('%s changes its order on 全部, and takes it out of any other list', async (...step) => {
  const [action, states, endpoint, status] = step
  answer(endpoint as typeof agreeOrderRefund, () => bare({ code: 0, msg: '' }))
  const page = await startWith([order(1, states), order(2, states)])
  await page.tapAll(action, '确定')
  expect([codes(), textOf(1).includes(`YY1${status}`), sent(endpoint).length]).toEqual([[1, 2], true, 1])
  await page.tap('待评价')
  await page.tapAll([action, 1], '确定')
  expect([codes(), lists().length, sent(endpoint).length]).toEqual([[1], 2, 2])
})

test('what the server refuses stays as it was, and the reason typed', async () => {
  const page = await startWith([order(1, { refundStatus: 'applying' })])
  fail(agreeOrderRefund, { msg: '账户余额不足' })
  await page.tapAll('同意退款', '确定')
  expect(page.has('账户余额不足')).toBe(true)
  await page.tapAll('确定', '拒绝退款')
  await page.type('请输入拒绝退款原因', '已过期限')
  fail(refuseOrderRefund, { msg: '' })
  await page.tapAll('确定')
  expect(page.has('操作失败')).toBe(true)
  await page.tap('确定')
  expect((page.field('请输入拒绝退款原因') as HTMLInputElement).value).toBe('已过期限')
  // lost, and nobody knows what has become of it: the list is asked, and the user before it is sent again
  fail(refuseOrderRefund, 'silent')
  await page.tap('确定')
  expect([(page.field('请输入拒绝退款原因') as HTMLInputElement).value, lists().length]).toEqual(['已过期限', 2])
  fail(refuseOrderRefund, null)
  answer(refuseOrderRefund, () => null)
  await page.tapAll('确定', '继续')
  expect(textOf(1)).toContain('已拒绝退款')
  expect(bodiesOf(refuseOrderRefund)).toEqual(Array(3).fill({ orderId: 1, refundReason: '已过期限' }))
})

test('an application that is taken with a word against it changes nothing', async () => {
  answer(cancelOrder, () => bare({ code: 0, msg: '请联系门店退款' }))
  const page = await startWith([order(1)])
  await page.tapAll('退款', '确定')
  expect(page.has('请联系门店退款')).toBe(true)
  backKey()
  await page.settle()
  expect([textOf(1).includes('待派单'), document.querySelector('textarea')]).toEqual([true, null])
  expect(bodiesOf(cancelOrder)).toEqual([{ orderId: 1, customerRemark: '' }])
})

test('an answer from before an action brings nothing back', async () => {
  const page = await startWith([order(1, { examineStatus: '0' }), order(2, { examineStatus: '0' })])
  await page.tap('待审核')
  fail(getOrderList, { delay: 300 })
  await page.tapAll('深层补水护理', '返回', '同意', '确定')
  await page.wait(300)
  expect(codes()).toEqual([2])
})

test('leads to an order and its split, and asks for the orders anew after each way back', async () => {
  const page = await startWith([order(1, { examineStatus: '0' })])
  await page.tap('深层补水护理')
  const detail = 'pages/tech_order/techOrderListDetail/techOrderListDetail'
  expect([page.route, page.query]).toEqual([detail, { id: '1' }])
  await page.tap('返回')
  expect(lists()).toHaveLength(2)
  await page.tap('修改提成')
  expect([page.route, page.query]).toEqual(['pages/storeSelectSalesperson/storeSelectSalesperson', { id: '1' }])
})

test('without rights there are no buttons, and nothing opens; the state reads alike', async () => {
  await startWith([order(1, { receivingStatus: '1' }), order(2, { examineStatus: '0' })])
  const looks = () => [...document.querySelectorAll('[data-order] .state')].map(state => state.className)
  const before = looks()
  write('Permissions', [])
  const page = await open(route, {}, { as: 'nobody' })
  await page.tap('深层补水护理')
  const buttons = ['新增订单', '筛选', '同意', '拒绝', '修改提成']
  expect([page.route, buttons.filter(name => page.has(name)), looks()]).toEqual([route, [], before])
})

test('a card has a block for each item', async () => {
  await startWith([
    order(1, { totalPrice: 130.5, presentPrice: 10, items: [{ goodsName: '眼周护理' }, { goodsName: '足部舒压' }] }),
    order(2, { items: undefined, handleMethod: 0, payPrice: undefined }),
  ])
  const facts = '会员名称：林晓燕预约时间：2026-12-2414:30'
  const sums = '总价：￥130.50优惠：￥10.00实付：￥120.50'
  expect([textOf(1), textOf(2)]).toEqual([
    `${['眼周护理', '足部舒压'].map(name => `订单编号：YY1待派单项目名称：${name}${facts}${sums}`).join('')}线下订单退款派单`,
    `订单编号：YY2待派单项目名称：${facts}总价：￥0.00优惠：￥0.00实付：￥0.00线上订单退款派单`,
  ])
})
