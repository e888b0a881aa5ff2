import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, refuse, sent } from '#demo/kit/testing'
import { agreeOrderRefund, cancelOrder, getOrderList, refuseOrderRefund } from '@/common/net/orderApi'
import type { Order } from '@/common/net/records/order'
import { backKey } from '@/shell'

const route = 'pages/order/treatmentCardOeder'
const start = (query = {}) => open(route, query, { as: 'companyAdmin' })
const lists = () => bodiesOf(getOrderList) as unknown as Record<string, string>[]
const cards = () => [...document.querySelectorAll('.frame:not(.covered) [data-order]')]
const standing = () => [...cards()[0]!.querySelectorAll('.state, .btn')].map(one => one.textContent).join(' ')

const order: Order = {
  id: 1,
  orderCode: 'XK1',
  orderType: 'card',
  orderStatus: 'payed',
  refundStatus: 'un_apply',
  serviceStatus: 'not_served',
  totalPrice: 1888,
  payPrice: 1788,
  presentPrice: 100,
  newTime: '2026-12-22 14:26:08',
  customerNickname: '林晓燕',
  treatmentCardName: '十次卡',
  yearCardName: '悦享年卡',
}
function sells(more: Partial<Order>) {
  answer(getOrderList, () => ({ records: [{ ...order, ...more }], total: 1 }))
  for (const action of [agreeOrderRefund, refuseOrderRefund]) answer(action, () => null)
  answer(cancelOrder, () => null)
}

test('asks for its kind, and narrows it by the word and what is chosen', async () => {
  const page = await start({ orderType: 'year', storeId: 35 })
  const query = {
    company: '35',
    pageNum: '1',
    keyword: '',
    orderType: 'year',
    payFromTime: '',
    payToTime: '',
    minAmount: '',
    maxAmount: '',
    payMode: '',
    isPersonal: '0',
  }
  expect(lists()).toEqual([query])
  await page.type('请输入会员名称/订单编号', '沈')
  await page.tapAll('搜索', '筛选', '今天', '1-100', '项目卡', '确定')
  const marked = {
    payFromTime: '2026-12-22',
    payToTime: '2026-12-22',
    minAmount: '1',
    maxAmount: '100',
    payMode: 'card',
  }
  expect(lists().slice(1)).toEqual([
    { ...query, keyword: '沈' },
    { ...query, keyword: '沈', ...marked },
  ])
})

const person = '客户名称：林晓燕'
const rest = `${person}联系电话：订单金额：￥1788.00下单时间：2026-12-2214:26:08`
test.each([
  ['year', '年卡订单', '微信 支付宝 项目卡 余额', `商品名称：悦享年卡${rest}`],
  ['card', '项目卡订单', '微信 支付宝 余额', `项目卡名称：十次卡${rest}`],
  ['recharge', '充值订单', '微信 支付宝', `${person}充值金额：￥1888.00联系电话：`],
  [undefined, '充值订单', '微信 支付宝', `${person}充值金额：￥1888.00联系电话：`],
  ['goods', '充值订单', '微信 支付宝', `${person}充值金额：￥1888.00联系电话：`],
])('%s: %s', async (orderType, title, ways, lines) => {
  sells({})
  const page = await start({ orderType })
  expect(document.querySelector('.frame:not(.covered) h1')!.textContent).toBe(title)
  expect(lists()[0]).toMatchObject({ orderType: orderType ?? '' })
  expect(cards()[0]!.textContent!.replace(/\s+/g, '')).toBe(
    `订单编号：XK1已支付${lines}总价:￥1888.00优惠:￥100.00实付:￥1788.00取消订单`,
  )
  await page.tap('筛选')
  expect([...document.querySelectorAll('.ways > *')].map(way => way.textContent!.trim()).join(' ')).toBe(ways)
  await page.tapAll('关闭', '客户名称：')
  expect([page.route, page.query]).toEqual(['pages/order/treatmentCardOederDetail', { id: '1', storeId: '' }])
})

test('an application for a refund can be refused or granted, and that without a question', async () => {
  sells({})
  const page = await start()
  await page.tapAll('取消订单', '提交')
  expect([page.toast, standing()]).toEqual(['取消成功', '已申请退款 拒绝退款 同意退款'])
  await page.tap('拒绝退款')
  await page.type('请输入您拒绝退款的原因', '已使用')
  await page.tap('提交')
  expect([page.toast, standing()]).toEqual(['已拒绝退款', '已拒绝退款'])
  expect(bodiesOf(refuseOrderRefund)).toEqual([{ orderId: 1, refundReason: '已使用' }])
  sells({ refundStatus: 'applying' })
  await start()
  await page.tap('同意退款')
  expect([page.toast, standing(), sent(agreeOrderRefund).length]).toEqual(['已同意退款', '已完成退款', 1])
})

test('a refusal of the server is a toast; the row stays, and so does the reason', async () => {
  sells({ refundStatus: 'applying' })
  fail(agreeOrderRefund, { msg: '余额不足' })
  fail(refuseOrderRefund, { msg: '订单已被处理' })
  const page = await start()
  await page.tap('同意退款')
  expect([page.toast, standing()]).toEqual(['余额不足', '已申请退款 拒绝退款 同意退款'])
  await page.tap('拒绝退款')
  await page.type('请输入您拒绝退款的原因', '已使用')
  await page.tap('提交')
  expect([page.toast, page.field('请输入您拒绝退款的原因').value]).toEqual(['订单已被处理', '已使用'])
})

test('a refund that is just being refused is not granted: the reason stands over it until the answer', async () => {
  sells({ refundStatus: 'applying' })
  fail(refuseOrderRefund, { delay: 500 })
  const page = await start()
  await page.tapAll('拒绝退款', '提交')
  backKey()
  await page.settle()
  expect([page.has('拒绝退款的原因'), page.has('同意退款')]).toEqual([true, false])
  await page.wait(500)
  expect([page.toast, standing()]).toEqual(['已拒绝退款', '已拒绝退款'])
})

test('a reason that comes back is still for its own order, and the next one for the next', async () => {
  const both = [1, 2].map(id => ({ ...order, id, refundStatus: 'applying' as const }))
  answer(getOrderList, () => ({ records: structuredClone(both), total: 2 }))
  answer(refuseOrderRefund, () => refuse('订单已被处理'))
  const page = await start()
  await page.tapAll('拒绝退款', '提交', '提交', '取消', ['拒绝退款', 1], '提交')
  expect(bodiesOf(refuseOrderRefund).map(({ orderId }) => orderId)).toEqual([1, 1, 2])
})
