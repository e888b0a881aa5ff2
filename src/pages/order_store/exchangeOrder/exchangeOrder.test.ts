import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { deleteOrder, getOrderIsVerify, getOrderList, orderExamineRefuse } from '@/common/net/orderApi'
import { isOn, same } from '@/common/utils/same'

const route = 'pages/order_store/exchangeOrder/exchangeOrder'
const start = (query = {}) => open(route, query, { as: 'companyAdmin' })
const asked = () => bodiesOf(getOrderList) as unknown as Record<string, string>[]
const exchanged = () => orders.rows.filter(order => isOn(order.convertFlag) && !isOn(order.isPersonal))
const used = () => exchanged().find(order => order.consumed?.length)!

test('private cards have a list of their own, and orders of some days can be asked for', async () => {
  const page = await start({ type: 'personal' })
  expect([page.has('私人项目卡兑换订单'), asked()[0]!.isPersonal]).toEqual([true, '1'])
  await page.tapAll('筛选', '起始时间 - 终止时间', '确定', '确定')
  const today = '2026-12-22'
  expect(asked().at(-1)).toMatchObject({ orderStartTime: `${today} 00:00:00`, orderEndTime: `${today} 23:59:59` })
  await page.tapAll('筛选', '重置', '确定')
  expect(Object.keys(asked().at(-1)!)).toEqual(Object.keys(asked()[0]!))
  await page.tap('新增订单')
  expect(page.query).toEqual({ type: 'personal' })
})

test('a deletion says first what was used already, and each order only its own', async () => {
  const page = await start()
  const { id } = used()
  await page.tapAll('审核通过', '删除')
  expect(page.text).toContain('服务项目状态深层补水护理已消耗眼周护理已消耗已经有2项服务项目被消耗过了')
  await page.tapAll('取消', '待审核', '删除')
  expect([page.has('请确认是否删除当前订单'), page.has('已消耗')]).toEqual([true, false])
  await page.tapAll('取消', '审核通过', '删除')
  expect(sent(deleteOrder)).toEqual([])
  const before = asked().length
  await page.tap('确定')
  expect([sent(deleteOrder)[0]![0], page.toast, asked().length]).toEqual([`${id}`, '删除订单成功', before])
  await page.wait(666)
  expect(asked().at(-1)).toMatchObject({ examineStatus: '1' })
  expect(document.querySelector(`[data-order="${id}"]`)).toBeNull()
})

test('nothing is deleted where the check fails; a refusal leaves the list alone, and a lost answer has it asked', async () => {
  const page = await start()
  fail(getOrderIsVerify, { msg: '' })
  await page.tap('删除')
  expect([page.toast, page.has('请确认是否删除当前订单')]).toEqual(['网络开小差啦，请稍后再试', false])
  fail(getOrderIsVerify, null)
  fail(deleteOrder, { msg: '订单已结算' })
  await page.tapAll('删除', '确定')
  await page.wait(1000)
  expect([page.toast, page.has('请确认是否删除当前订单'), asked().length]).toEqual(['订单已结算', true, 1])
  // it may have gone all the same
  fail(deleteOrder, 'silent')
  await page.tap('确定')
  expect([asked().length, sent(deleteOrder).length]).toEqual([2, 2])
})

test('a refused order can be deleted at once; the reason is a short one', async () => {
  const page = await start()
  const online = exchanged().find(order => same(order.handleMethod, 0) && same(order.examineStatus, 0))!
  const card = () => document.querySelector(`[data-order="${online.id}"]`)!
  expect(card().textContent).not.toContain('删除')
  ;[...card().querySelectorAll('button')].find(button => button.textContent === '拒绝')!.click()
  await page.settle()
  expect((page.field('请输入拒绝原因') as HTMLInputElement).maxLength).toBe(32)
  await page.type('请输入拒绝原因', '资产不符')
  await page.tap('确定')
  expect(bodiesOf(orderExamineRefuse)).toEqual([{ orderId: online.id, refuseReason: '资产不符' }])
  expect(card().textContent).toMatch(/已拒绝.*删除$/)
})
