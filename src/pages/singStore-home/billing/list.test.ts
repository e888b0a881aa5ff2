import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { getPayModeList } from '@/common/net/generalApi'
import { getAllTypePage, getOrderList } from '@/common/net/orderApi'
import { openPage, read, stack, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/singStore-home/billing/list'
const lists = () => [...sent(getOrderList), ...sent(getAllTypePage)].map(([query]) => query as Record<string, string>)
const everyOrder = { pageNum: '1', pageSize: '20', padKeyWord: '', convertFlag: '0' }

test.each([
  [{}, { orderType: 'service' }],
  [{ multiStatusList: 2 }, { orderType: 'service', multiStatusList: '2' }],
  [{ type: 'recharge', multiStatusList: 1 }, { orderType: 'recharge' }],
])('opened with %o it asks for %o', async (query, asked) => {
  await open(route, query)
  expect(lists()).toEqual([{ ...everyOrder, ...asked }])
})

test.each([
  ['service', '未支付', { multiStatusList: '0,1' }],
  ['service', '已支付', { multiStatusList: '5,7' }],
  ['service', '已评价', { multiStatusList: '6' }],
  ['service', '退款/售后', { multiStatusList: '3,4' }],
  ['card', '待审核', { orderStatus: 'payed', examineStatus: '0' }],
  ['card', '已支付', { orderStatus: 'payed', examineStatus: '1' }],
  ['card', '已评价', { orderStatus: 'apprised' }],
  ['goods', '未支付', { orderStatus: 'un_pay' }],
  ['goods', '已完成', { examineStatus: '1' }],
  ['recharge', '未支付', { orderStatus: 'paying' }],
  ['recharge', '充值成功', { examineStatus: '1' }],
])('among %s orders, %s asks for %o', async (orderType, tab, asked) => {
  const page = await open(route, { type: orderType })
  await page.tap(tab)
  expect(lists().at(-1)).toEqual({ ...everyOrder, orderType, ...asked })
})

test('several taps on kinds load once, for the last of them', async () => {
  const page = await open(route, { multiStatusList: 2 })
  await page.tap('充值订单')
  await page.wait(400)
  await page.tap('项目卡订单')
  await page.wait(499)
  expect([lists(), page.has('服务项目')]).toMatchObject([{ length: 1 }, false])
  await page.wait(1)
  expect(sent(getAllTypePage)).toEqual([
    [{ ...everyOrder, orderType: 'card', orderStatus: 'payed', examineStatus: '0' }],
  ])
})

test('sends what is marked in the filter', async () => {
  const page = await open(route)
  await page.tap('筛选')
  for (const name of ['微信', '余额', '门店', '抖音', '套装', '线下订单', '周敏'])
    await page.tap(name, name === '抖音' ? 1 : 0)
  await page.tap('终止时间')
  await page.tap('确定')
  await page.tap('确认筛选')
  const marked = {
    payModeMulti: 'wx,wallet',
    orderSourceMulti: 'douyin',
    padIsSuit: '1',
    handleMethodMulti: '1',
    sellerId: '3002',
    orderEndTime: '2026-12-22',
  }
  expect(lists().at(-1)).toEqual({ ...everyOrder, orderType: 'service', ...marked })

  // another kind is paid in other ways and has other types
  await page.tap('项目卡订单')
  await page.wait(500)
  const { payModeMulti, padIsSuit, ...kept } = marked
  expect(lists().at(-1)).toEqual({ ...everyOrder, orderType: 'card', ...kept })

  await page.tap('筛选')
  await page.tap('重置')
  await page.tap('确认筛选')
  expect(lists().at(-1)).toEqual({ ...everyOrder, orderType: 'card' })
})

test('marks that are left unconfirmed wait for the next first page', async () => {
  const page = await open(route)
  await page.tap('筛选')
  await page.tap('线上订单')
  await page.tap('关闭')
  await page.scrollDown()
  await page.tap('待审核')
  expect(lists().map(({ pageNum, handleMethodMulti }) => [pageNum, handleMethodMulti])).toEqual([
    ['1', undefined],
    ['2', undefined],
    ['1', '0'],
  ])
})

test('recharges are never paid from the wallet, and a filter that did not load offers nothing', async () => {
  const page = await open(route, { type: 'recharge' })
  await page.tap('筛选')
  expect([page.has('微信'), page.has('余额'), page.has('订单类型')]).toEqual([true, false, false])
  fail(getPayModeList, { msg: '' })
  const other = await open(route)
  await other.tap('筛选')
  expect([other.has('收款方式'), other.has('微信'), other.has('余额')]).toEqual([true, false, false])
})

test('a technician sees their own orders', async () => {
  const page = await open(route, {}, { as: 'technician' })
  expect(lists()).toEqual([{ ...everyOrder, orderType: 'service', techId: '3002' }])
  await page.tap('筛选')
  expect(page.has('分段业绩')).toBe(false)
})

test('goods orders need their permission', async () => {
  const page = await open(route)
  expect(page.has('商品订单')).toBe(true)
  write('Permissions', [])
  await openPage(route)
  await page.settle()
  expect([page.has('商品订单'), page.has('更多操作'), page.has('审核通过')]).toEqual([false, false, false])
})

test('searches, says when nothing is there, and keeps no old rows when it is refused', async () => {
  const page = await open(route)
  await page.type('搜索客户/手机号/订单编号', '何丽华')
  await page.tap('搜索')
  expect([page.has('何丽华'), page.has('林晓燕')]).toEqual([true, false])
  await page.type('搜索客户/手机号/订单编号', '无名')
  await page.tap('搜索')
  expect(page.has('没有更多订单了～')).toBe(true)
  fail(getOrderList, { msg: '' })
  await page.tap('清除')
  expect([page.toast, page.loading, page.has('重新加载')]).toEqual(['系统错误', '', true])
})

test('a row leads to its order, its customer and the clipboard', async () => {
  const page = await open(route)
  await page.tap('复制')
  expect(phone.copyText).toHaveBeenCalledWith('FW20261222142608')
  expect([page.toast, page.route]).toEqual(['复制成功', route])
  await page.tap('林晓燕')
  expect([page.route, page.query]).toEqual(['pages/singStore-member/memberDetails/memberDetails', { memberId: '501' }])
  await page.tap('返回')
  // whoever has no finger on the screen needs something to open it by
  expect(page.find('订单号:FW20261222142608').tagName).toBe('BUTTON')
  await page.tap('深层补水护理')
  expect([page.route, page.query]).toEqual(['pages/singStore-home/billing/detail', { id: '88010' }])
  // what was done there shows at once
  orders.find(88010)!.multiStatus = '待服务'
  await page.tap('返回')
  expect(page.has('待服务')).toBe(true)
  // a walk-in customer has no page
  await page.tap('散客')
  expect(page.route).toBe('pages/singStore-home/billing/detail')
})

test('a new order starts with the kind of the list', async () => {
  const page = await open(route, { type: 'card' })
  expect(page.has('点击去新增订单')).toBe(true)
  await page.tap('新增订单')
  expect([page.route, page.query]).toEqual([
    'pages/singStore-home/billing/billing',
    { form: { billingType: '项目卡' } },
  ])
})

test('going back skips the list that billing was opened from', async () => {
  const page = await open(route)
  await openPage(route, { type: 'card' })
  await page.settle()
  await page.tap('返回')
  expect(stack.map(one => one.route)).toEqual(['pages/opener'])
  expect(read('billingFirst')).toBe(1)
})
