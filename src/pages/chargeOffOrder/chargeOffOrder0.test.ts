import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, refuse, sent } from '#demo/kit/testing'
import { orderTuangou } from '@/common/net/generalApi'
import { bookingDashboardCustomerBookingList } from '@/common/net/orderApi'
import { pageAt } from '@/shell'

const route = 'pages/chargeOffOrder/chargeOffOrder0'
const booking = { id: 6604, orderId: 88, customerId: 501, customerName: '林晓燕', goodsName: '深层补水护理' }

test('a voucher that the server asks about is settled after a yes, for the booking', async () => {
  const page = await open(route, { bookingTimeItem: booking }, { as: 'technician' })
  await page.type('请输入消耗码', '10002')
  await page.tapAll('验码', '券码：', '确定', '确定')
  expect(page.has('是否继续消耗？')).toBe(true)
  await page.tap('取消')
  expect([page.route, page.ticked.length, sent(orderTuangou).length]).toEqual([route, 2, 1])
  await page.tapAll('确定', '确定', '确定')
  const body = { orderId: 88, receiptCode: '10002', customerId: 501, techId: 3002, bookingId: 6604 }
  expect(bodiesOf(orderTuangou).slice(1)).toEqual([
    { ...body, checkCustomer: true },
    { ...body, checkCustomer: false },
  ])
  expect([page.toast, page.route, page.handedBack]).toEqual(['消耗成功！', 'pages/opener', [['renewed']]])
})

test('refused, all stays; once settled, the page is ready for the next', async () => {
  const page = await open(route)
  const choose = async (member: object) => {
    pageAt(0)!.offers.selectMember!(...([member] as never[]))
    await page.settle()
  }
  await page.tap('确定')
  expect(page.toast).toBe('请选择会员')
  await choose({ id: 501, nickname: '林晓燕' })
  expect(bodiesOf(bookingDashboardCustomerBookingList)).toEqual([
    { customerId: '501', source: 'meituan', sourceStatus: '3' },
  ])
  await page.tap('预约时间')
  await page.type('请输入消耗码', '10001')
  await page.tapAll('验码', '券码：')
  fail(orderTuangou, { msg: '该券暂不可用' })
  await page.tapAll('确定', '确定')
  expect([page.toast, page.ticked.length]).toEqual(['该券暂不可用', 2])
  fail(orderTuangou, null)
  await page.tapAll('确定', '确定')
  expect(bodiesOf(orderTuangou).at(-1)).toMatchObject({ bookingId: 6604, techId: '' })
  expect([page.toast, page.route, page.ticked, page.field('请输入消耗码').value]).toEqual(['消耗成功！', route, [], ''])
  expect([page.has('请选择会员'), page.has('预约时间')]).toEqual([true, false])
})

test('another member takes no booking of the one before', async () => {
  const page = await open(route)
  pageAt(0)!.offers.selectMember!(...([{ id: 501, nickname: '林晓燕' }] as never[]))
  await page.settle()
  await page.tap('预约时间')
  fail(bookingDashboardCustomerBookingList, { msg: '系统繁忙' })
  pageAt(0)!.offers.selectMember!(...([{ id: 502, nickname: '何丽华' }] as never[]))
  await page.settle()
  expect([page.has('预约时间'), page.has('重新加载')]).toEqual([false, true])
})

test.each([1, 500, -1])('%i is no success, neither at first nor after a yes', async code => {
  answer(orderTuangou, ({ checkCustomer }) => refuse('请确认', checkCustomer ? -2 : code))
  const page = await open(route, { bookingTimeItem: booking })
  await page.type('请输入消耗码', '10001')
  await page.tapAll('验码', '券码：', '确定', '确定', '确定')
  expect([page.toast, page.route, page.ticked.length]).toEqual(['请确认', route, 2])
  answer(orderTuangou, () => refuse('系统繁忙', code))
  await page.tapAll('确定', '确定')
  expect([page.toast, page.route, page.ticked.length]).toEqual(['系统繁忙', route, 2])
})
