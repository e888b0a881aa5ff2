import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Role, sent } from '#demo/kit/testing'
import { orders, type SampleOrder } from '#demo/order/orders'
import { getExamineRefundReason } from '@/common/net/generalApi'
import { getOrderDetail, orderExamineAgree, orderExamineRefuse } from '@/common/net/orderApi'
import { same } from '@/common/utils/same'
import { write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

/** What the pages of all examined orders have in common, on that of a goods order. */
const route = 'pages/techSalesOrder/techSalesOrderDetail/techSalesOrderDetail'
const waiting = () => orders.rows.find(one => one.orderType === 'goods' && same(one.examineStatus, 0) && one.sellers)!

function show(changes: Partial<SampleOrder> = {}, as?: Role) {
  const { id } = Object.assign(waiting(), changes)
  return open(route, { id }, { as })
}
const offered = () => [...document.querySelectorAll('.frame:not(.covered) .page > .foot button')]

test('approves, once that is confirmed; the head tells it', async () => {
  const page = await show()
  await page.tapAll('同意', '取消')
  expect([sent(orderExamineAgree), offered().length]).toEqual([[], 3])
  await page.tapAll('同意', '确定')
  expect([page.toast, offered(), page.has('待审核')]).toEqual(['审核通过成功', [], false])
})

test('head and buttons follow the decision, also where the order doesn’t come anew', async () => {
  const page = await show()
  fail(getOrderDetail, 'silent')
  await page.tapAll('同意', '确定')
  expect([offered(), page.has('待审核'), page.has('审核通过')]).toEqual([[], false, true])
})

test('the list below shows the decision', async () => {
  await show()
  write('Permissions', ['appAdminOprOrdersGoodsDetails'])
  const page = await open('pages/order_store/saleOrder/saleOrder', {}, { as: 'nobody' })
  const row = [...document.querySelectorAll('[data-order]')].find(one => one.textContent!.includes('待审核'))!
  await page.tapAll(`${orders.find(row.getAttribute('data-order'))!.orderCode}`, '同意', '确定', '返回')
  expect(row.textContent).toContain('审核通过')
})

test('refuses with the reason under both keys; a refusal of the server gives it back', async () => {
  const page = await show()
  const { id: orderId } = waiting()
  fail(orderExamineRefuse, { msg: '' })
  await page.tap('拒绝')
  await page.type('请输入拒绝原因', '金额有误')
  await page.tap('确定')
  expect(page.has('拒绝失败')).toBe(true)
  fail(orderExamineRefuse, null)
  await page.tapAll('确定', '确定')
  expect(bodiesOf(orderExamineRefuse)[1]).toEqual({ orderId, refuseReason: '金额有误', refundReason: '金额有误' })
  expect([page.toast, offered(), page.has('已拒绝')]).toEqual(['拒绝成功', [], true])
})

test('a refused approval leaves the order as it is, one without an answer may have worked', async () => {
  const page = await show()
  fail(orderExamineAgree, { msg: '订单已被处理' })
  await page.tapAll('同意', '确定')
  expect([page.toast, offered().length, sent(getOrderDetail).length]).toEqual(['订单已被处理', 3, 1])
  fail(orderExamineAgree, 'silent')
  await page.tap('同意')
  waiting().examineStatus = 1
  await page.tap('确定')
  expect(offered()).toEqual([])
})

test('after a refusal without an answer the reason still stands, and the order tells how it is', async () => {
  const page = await show()
  fail(orderExamineRefuse, 'silent')
  await page.tap('拒绝')
  await page.type('请输入拒绝原因', '金额有误')
  waiting().examineStatus = 2
  await page.tap('确定')
  expect([page.field('请输入拒绝原因').value, offered()]).toEqual(['金额有误', []])
})

test('shows a new split, and keeps what is folded', async () => {
  const page = await show()
  expect(page.text).toContain('销售人：周敏提成比例：57% - 24.00元销售人：陈思雨提成比例：43% - 16.00元')
  await page.tapAll('订单信息', '修改提成')
  expect(page.query).toEqual({ id: `${waiting().id}` })
  await page.type('周敏', '29')
  await page.type('陈思雨', '71')
  await page.tap('确定')
  await page.wait(500)
  expect(page.text).toContain('销售人：周敏提成比例：29% - 11.6元')
  expect(page.find('订单信息').closest('button')!.getAttribute('aria-expanded')).toBe('false')
})

test('shows all vouchers from the one that is tapped, and copies the number', async () => {
  const page = await show({ certificate: 'a.png,b.png' })
  await page.tap('凭证图片2')
  expect(phone.viewPictures).toHaveBeenCalledWith(['a.png', 'b.png'], 'b.png')
  await page.tap('复制')
  expect([phone.copyText.mock.calls, page.toast]).toEqual([[[waiting().orderCode]], '复制成功'])
})

test('unfolds the steps that the order has taken', async () => {
  const steps = ['待支付', '待审核', '审核通过'].map((remark, at) => ({ remark, modifyTime: `${at}` }))
  const page = await show({ statusList: steps })
  expect(page.text).toContain('审核通过2展开状态')
  await page.tap('展开状态')
  expect(page.text).toContain('审核通过2收起状态待支付0待审核1审核通过2')
  await show({ statusList: [] })
  await page.tap('展开状态')
  expect(page.text).toContain('销售订单详情收起状态商品名称')
})

test('says why it was refused, where it was', async () => {
  const page = await show({ rejectReason: '金额有误' })
  expect(page.text).toContain('审核不通过原因收起金额有误')
  fail(getExamineRefundReason, { msg: '系统繁忙' })
  await show()
  expect([page.has('审核不通过原因'), page.toast]).toEqual([false, ''])
})

test('a refused load is told and leaves what stands there', async () => {
  const page = await show()
  await page.tap('修改提成')
  fail(getOrderDetail, { msg: '系统繁忙' })
  await page.tap('返回')
  expect([page.toast, page.has('周敏')]).toEqual(['系统繁忙', true])
})

test('an answer from before the approval brings no buttons back', async () => {
  const page = await show()
  await page.tap('修改提成')
  const order = waiting()
  const states = ['0', '1']
  answer(getOrderDetail, () => ({ order: { ...order, examineStatus: states.shift() }, items: [] }))
  fail(getOrderDetail, { delay: 300 })
  await page.tapAll('返回', '同意', '确定')
  await page.wait(300)
  expect([states, offered()]).toEqual([[], []])
})
