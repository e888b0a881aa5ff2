import { expect, test } from 'vitest'
import { answer, bare, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { goodsStoreFindList, listByEntity } from '@/common/net/generalApi'
import {
  agreeOrderRefund,
  cancelOrder,
  getOrderList,
  orderExamineAgree,
  orderExamineRefuse,
  verifyConsumeOrderVerify2,
} from '@/common/net/orderApi'
import { pageAt } from '@/shell'

const route = 'pages/service_order/service_order'
const lists = () => bodiesOf(getOrderList)
/** What stands on the card of the first order with this text. */
function card(about: string) {
  const found = [...document.querySelectorAll('article')].find(one => one.textContent!.includes(about))!
  const tap = async (page: Screen, text: string) => {
    ;[...found.querySelectorAll('button')].find(one => one.textContent === text)!.click()
    await page.settle()
  }
  const buttons = () => [...found.querySelectorAll('.btn')].map(one => one.textContent).join(' ')
  return { state: () => found.querySelector('.state')!.textContent, buttons, tap }
}

test('marks go out in the order of the list, each group under its own key, and none where nothing is marked', async () => {
  const page = await open(route)
  expect(lists()).toEqual([{ orderType: 'service', companyId: '34', keyword: '', pageNum: '1' }])
  await page.tapAll('筛选', '已退款', '未支付', ['抖音', 0], '微信', '线上订单', '确定')
  expect(lists().at(-1)).toMatchObject({ multiStatusList: '0,3', payModeMulti: 'wx,douyin', handleMethodMulti: '0' })
  await page.type('订单编号/会员名称/会员电话', '唐雅琴')
  await page.tap('搜索')
  expect([lists().at(-1)!.multiStatusList, page.text.match(/订单编号/g)]).toEqual(['0,3', ['订单编号']])
  await page.tapAll('筛选', '重置', '关闭')
  expect(lists()).toHaveLength(3)
})

test('an order is approved, consumed once by one technician, and the list comes anew', async () => {
  const page = await open(route)
  const order = card('（加强）')
  expect([order.state(), order.buttons()]).toEqual(['已支付待审核', '修改 通过 拒绝'])
  await order.tap(page, '通过')
  fail(orderExamineAgree, { msg: '系统繁忙' })
  await page.tap('确定')
  expect([page.toast, order.state()]).toEqual(['系统繁忙', '已支付待审核'])
  fail(orderExamineAgree, null)
  await order.tap(page, '通过')
  await page.tap('确定')
  expect([page.toast, order.state(), order.buttons(), lists().length]).toEqual(['审核成功', '已审核', '消耗 退款', 1])

  await order.tap(page, '消耗')
  await page.tapAll('服务技师', '周敏', '陈思雨', '关闭')
  fail(verifyConsumeOrderVerify2, { msg: '系统繁忙' })
  await page.tap('确定')
  expect([page.toast, page.has('陈思雨')]).toEqual(['系统繁忙', true])
  fail(verifyConsumeOrderVerify2, null)
  const confirm = page.find('确定')
  confirm.click()
  confirm.click()
  await page.settle()
  expect(bodiesOf(verifyConsumeOrderVerify2).slice(1)).toEqual([{ orderId: 88010, techIdList: [3102] }])
  expect([page.toast, card('（加强）').state(), card('（加强）').buttons()]).toEqual(['消耗成功！', '已审核已消耗', ''])
})

test('after a lost answer the services are consumed again only if the user says so', async () => {
  const page = await open(route)
  fail(verifyConsumeOrderVerify2, 'silent')
  await card('赵倩').tap(page, '消耗')
  await page.tap('确定')
  // they may be consumed already: then the list has to show it
  expect(lists()).toHaveLength(2)
  await page.tap('确定')
  expect([page.has('上次提交没有收到回应'), sent(verifyConsumeOrderVerify2)]).toEqual([true, [expect.anything()]])
})

test('a refund is applied for, refused or granted; what the server has to say leaves the order as it is', async () => {
  const page = await open(route)
  const order = card('赵倩')
  const decide = async (action: string, reason: string) => {
    await order.tap(page, action)
    await page.type(`请输入${reason}原因`, '时间不合')
    await page.tap('确定')
  }
  answer(cancelOrder, () => bare({ code: 0, msg: '该订单已过退款期' }))
  await decide('退款', '申请退款')
  expect([page.has('该订单已过退款期'), order.state()]).toEqual([true, '已审核'])
  await page.tap('确定')
  answer(cancelOrder, () => bare({ code: 0, msg: '' }))
  await decide('退款', '申请退款')
  expect([order.state(), order.buttons()]).toEqual(['申请退款', '同意退款 拒绝退款'])
  await order.tap(page, '同意退款')
  fail(agreeOrderRefund, { msg: '' })
  await page.tap('确定')
  expect([page.has('操作失败'), order.buttons()]).toEqual([true, '同意退款 拒绝退款'])
  await page.tap('确定')
  await decide('拒绝退款', '拒绝退款')
  expect([page.toast, order.state(), order.buttons()]).toEqual(['拒绝退款成功', '已审核', ''])
})

test('an order is refused with a reason, and its shares are changed within its own store', async () => {
  const page = await open(route)
  const order = card('（加强）')
  await order.tap(page, '修改')
  expect(page.query).toMatchObject({ id: '88010', companyId: '34' })
  const back = await open(route)
  await card('（加强）').tap(back, '拒绝')
  await back.type('请输入拒绝原因', '金额有误')
  await back.tap('确定')
  expect(bodiesOf(orderExamineRefuse)).toEqual([{ orderId: 88010, refuseReason: '金额有误' }])
  expect([card('（加强）').state(), card('（加强）').buttons()]).toEqual(['审核已拒绝', ''])
})

test('a technician sees what she has sold, and decides nothing', async () => {
  await open(route, {}, { as: 'technician' })
  expect(lists()[0]).toMatchObject({ companyId: '34', sellerId: '3002' })
  expect([card('（加强）').state(), card('（加强）').buttons()]).toEqual(['已支付待审核', ''])
})

test('a company works in one of its stores; another one has its own orders and technicians', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(page.has('花间美肤西湖店')).toBe(true)
  const technicians = () => bodiesOf(listByEntity).map(({ companyId }) => companyId)
  pageAt(0)!.offers.bindPickerChange!(...([{ companyId: 35, companyName: '花间美肤滨江店' }] as never[]))
  await page.settle()
  expect([lists().map(({ companyId }) => companyId), technicians()]).toEqual([
    ['34', '35'],
    [34, 35],
  ])
  expect([page.has('花间美肤滨江店'), page.text.match(/订单编号：/g)!.length]).toEqual([true, 9])
  await page.tapAll('新增订单', '套装订单')
  expect([page.route, page.query]).toEqual(['pages/service_order/create/createSuitBorder', { storeId: '35' }])
})

test('a company without stores asks for no orders', async () => {
  answer(goodsStoreFindList, () => [])
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect([page.has('暂无'), sent(getOrderList)]).toEqual([true, []])
})
