import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { orders, type SampleOrder } from '#demo/order/orders'
import {
  deleteOrder,
  examineAgree,
  examineRefuse,
  getOrderList,
  orderApplyRefund,
  refundExamineAgree,
  refundExamineRefuse,
} from '@/common/net/orderApi'

const route = 'pages/singStore-home/billing/list'

/** The field for a reason is told by its counter. */
const REASON = '0/200'
const refund = { orderId: 88013, refundStatus: 'applying' }

test.each([
  ['审核不通过', '请填写审核拒绝理由', examineRefuse, { orderId: 88010, refuseReason: ' ' }, '拒绝成功', '已拒绝'],
  [
    '退款',
    '请填写退款理由',
    orderApplyRefund,
    { orderId: 88013, customerRemark: ' ', refundStatus: refund },
    '申请成功',
    '申请退款',
  ],
  [
    '拒绝退款',
    '请填写拒绝退款理由',
    refundExamineRefuse,
    { ...refund, orderId: 88011, refundReason: ' ' },
    '拒绝成功',
    '已支付',
  ],
] as const)('%s asks for a reason', async (action, label, endpoint, body, done, status) => {
  const page = await open(route)
  const count = () => page.find('订单列表').closest('.page')!.textContent!.split(status).length
  const before = count()
  await page.tap(action)
  await page.tap('确定')
  expect([page.toast, sent(endpoint)]).toEqual([label, []])

  await page.type(REASON, ' ')
  await page.tap('确定')
  expect(sent(endpoint)).toEqual([[body]])
  expect(count()).toBe(before + 1)
  await page.wait(1000)
  expect(page.toast).toBe(done)
})

test('agreeing to a refund shows why the customer wants it, and asks for a reason where there is none', async () => {
  const page = await open(route)
  await page.tap('同意退款')
  expect(page.find('7/200').closest('label')!.querySelector('textarea')).toMatchObject({
    value: '时间安排不过来',
    readOnly: true,
  })
  await page.tap('取消')
  orders.find(88011)!.refundInfo = { customerRemark: null }
  await page.tap('待审核')
  await page.tap('全部')
  await page.tap('同意退款')
  await page.tap('确定')
  expect([page.toast, sent(refundExamineAgree)]).toEqual(['请填写同意退款理由', []])
  await page.type(REASON, '好')
  await page.tap('确定')
  expect([page.has('已退款'), sent(refundExamineAgree)]).toMatchObject([true, [['88011', {}]]])
})

test('a refusal that the server turns down changes nothing', async () => {
  const page = await open(route)
  fail(refundExamineRefuse, { msg: '订单已结算' })
  await page.tap('拒绝退款')
  await page.type(REASON, '已服务')
  await page.tap('确定')
  await page.wait(1000)
  expect([page.toast, sent(getOrderList).length]).toEqual(['订单已结算', 1])
  // the popup stands there with the reason
  expect(page.field('3/200').value).toBe('已服务')
  await page.tap('取消')
  expect(page.has('申请退款')).toBe(true)
})

test('an order is deleted once that is sure, and its row goes when that has been read', async () => {
  const page = await open(route)
  for (const answer of ['取消', '确定']) {
    await page.tap('更多操作')
    await page.tap('删除')
    expect(page.text).toContain('确认删除订单？删除后，该订单将在订单列表中消失')
    expect(sent(deleteOrder)).toEqual([])
    await page.tap(answer)
  }
  expect([page.toast, page.has('林晓燕'), sent(deleteOrder)]).toMatchObject(['删除成功', true, [['88010', {}]]])
  await page.wait(1000)
  expect(page.has('林晓燕')).toBe(false)
})

test('a deletion that is answered without a word did not happen', async () => {
  const page = await open(route)
  fail(deleteOrder, 'empty')
  await page.tapAll('更多操作', '删除', '确定')
  expect([page.toast, page.has('林晓燕')]).toEqual(['网络开小差啦，请稍后再试', true])
})

test('an approval shows at once and is told later', async () => {
  const page = await open(route)
  await page.tap('审核通过')
  expect(page.text).toContain('是否确认审核通过')
  await page.tap('确定')
  expect([page.toast, page.has('审核通过'), sent(examineAgree).length]).toEqual(['', false, 1])
  await page.wait(1000)
  expect(page.toast).toBe('通过成功')
})

/** 阿依古丽 has been served already. */
const SERVED = 88014
async function actOnServed(action: string, states: Partial<SampleOrder> = {}) {
  const page = await open(route)
  Object.assign(orders.find(SERVED)!, states)
  await page.type('搜索客户/手机号/订单编号', '阿依古丽')
  await page.tap('搜索')
  if (['修改', '删除'].includes(action)) await page.tap('更多操作')
  await page.tap(action)
  return page
}

test('what was served of an order is told before it is deleted', async () => {
  const page = await actOnServed('删除')
  expect(page.text).toContain(
    '已消耗的项目服务项目价格（元）状态经络疏通188已消耗*已经有1项服务项目被消耗过了，点击确认删除后，默认全部回撤',
  )
  await page.tap('确认')
  expect([page.toast, page.has('没有更多订单了～'), sent(deleteOrder).length]).toEqual(['删除成功', true, 1])
})

test('and before it is changed', async () => {
  const page = await actOnServed('修改')
  await page.tap('确认')
  expect([page.route, page.query]).toEqual(['pages/singStore-home/billing/billing', { orderId: `${SERVED}` }])
})

test.each([
  ['退款', { verifyStatus: '0' }, orderApplyRefund, '申请成功'],
  ['拒绝退款', { refundStatus: 'applying' }, refundExamineRefuse, '拒绝成功'],
] as const)('%s of a served order needs more than spaces', async (action, states, endpoint, done) => {
  const page = await actOnServed(action, states)
  await page.type(REASON, '  ')
  await page.tap('确认')
  expect([page.toast, sent(endpoint)]).toEqual([`请填写${action}原因`, []])
  await page.type('2/200', '不满意')
  await page.tap('确认')
  expect([page.toast, sent(endpoint).length, page.has('默认全部回撤')]).toEqual([done, 1, false])
})

test('a reason that was refused comes back for a served order, too', async () => {
  const page = await actOnServed('退款', { verifyStatus: '0' })
  fail(orderApplyRefund, { msg: '订单已结算' })
  await page.type(REASON, '不满意')
  await page.tap('确认')
  expect([page.toast, page.field('3/200').value]).toEqual(['订单已结算', '不满意'])
})

test('agreeing to the refund of a served order shows the reason of the application', async () => {
  const page = await actOnServed('同意退款', { refundStatus: 'applying', backOrder: { customerRemark: '不满意' } })
  expect(page.find('3/200')).toBeTruthy()
  await page.tap('确认')
  expect([page.toast, page.has('已退款')]).toEqual(['同意成功', true])
})

test('an order that awaits examination is examined, whatever was served of it', async () => {
  const page = await actOnServed('审核通过', { examineStatus: '0' })
  await page.tap('确定')
  expect(sent(examineAgree)).toMatchObject([[`${SERVED}`, {}]])
})
