import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { orders } from '#demo/order/orders'
import { getOrderList, orderExamineAgree, orderExamineRefuse } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { isOn, same } from '@/common/utils/same'
import { write } from '@/shell'

const route = 'pages/order_store/projectCardOrder/projectCardOrder'
const start = () => open(route, {}, { as: 'companyAdmin' })
const lists = () => bodiesOf(getOrderList) as unknown as Record<string, string>[]
const everyOrder = {
  pageNum: '1',
  pageSize: '10',
  keyword: '',
  orderType: 'card',
  isPersonal: '0',
  handleMethod: '',
  payMode: '',
  storeId: '',
}
const codes = () => [...document.querySelectorAll('[data-order]')].map(card => Number(card.getAttribute('data-order')))
const toTab = (page: Screen, name: string) => page.tap(name)
const agree = (page: Screen) => page.tapAll('同意', '确定')

test('a morning of approvals: each waiting order once, none left out', async () => {
  const page = await start()
  const waiting = orders.rows.filter(
    one => one.orderType === 'card' && same(one.examineStatus, 0) && !isOn(one.isPersonal),
  )
  expect(waiting.length).toBeGreaterThan(25)
  await toTab(page, '待审核')
  for (let left = waiting.length; left; left--) {
    // the end of the list comes into view now and then
    if (left % 4 === 0 || codes().length < 3) await page.scrollDown()
    await agree(page)
  }
  const approved = sent(orderExamineAgree).map(([id]) => Number(id))
  expect(approved.toSorted()).toEqual(waiting.map(({ id }) => id).toSorted())
  expect([page.has('同意'), page.toast]).toEqual([false, '审核通过成功'])
})

test('on 全部 an approved order stays where it is, without its buttons', async () => {
  const page = await start()
  const before = codes()
  const card = document.querySelector('[data-order]')!
  expect(card.textContent).toMatch(/待审核.*修改提成拒绝同意/)
  await agree(page)
  expect(codes()).toEqual(before)
  expect(card.textContent).toMatch(/审核通过.*线下订单$/)
})

test('no tap goes out twice, and none without a yes', async () => {
  const page = await start()
  await page.tapAll('同意', '取消')
  expect(sent(orderExamineAgree)).toEqual([])
  fail(orderExamineAgree, { delay: 500 })
  await agree(page)
  await page.tap('同意')
  await page.wait(500)
  expect([sent(orderExamineAgree).length, page.has('确定审核通过?')]).toEqual([1, false])
})

test('an approval that is refused changes nothing; one without an answer has the rows asked', async () => {
  const page = await start()
  fail(orderExamineAgree, { msg: '订单已被处理' })
  await agree(page)
  expect([page.toast, lists().length, page.has('审核通过成功')]).toEqual(['订单已被处理', 1, false])
  fail(orderExamineAgree, 'silent')
  await agree(page)
  expect(lists()).toHaveLength(2)
})

test.each([
  ['同意', orderExamineAgree],
  ['拒绝', orderExamineRefuse],
])('%s: after a lost answer the rows come anew, and the next try asks first', async (action, endpoint) => {
  const page = await start()
  await toTab(page, '待审核')
  const [, second] = codes()
  const before = lists().length
  fail(endpoint, 'silent')
  await page.tapAll(action, '确定')
  expect(lists()).toHaveLength(before + 1)
  fail(endpoint, null)
  if (action === '同意') await page.tap('同意')
  await page.tap('确定')
  expect([page.has('上次提交没有收到回应'), sent(endpoint).length]).toEqual([true, 1])
  await page.tap('继续')
  expect([sent(endpoint).length, codes()[0]]).toEqual([2, second])
})

test.each([
  ['同意', orderExamineAgree, '拒绝', orderExamineRefuse],
  ['拒绝', orderExamineRefuse, '同意', orderExamineAgree],
])(
  'after a lost %s the order’s other decision asks first, too; the next order’s goes out',
  async (action, endpoint, other, otherEndpoint) => {
    const page = await start()
    await toTab(page, '待审核')
    const [, second] = codes()
    fail(endpoint, 'silent')
    // and nobody learns how it stands
    fail(getOrderList, 'silent')
    await page.tapAll(action, '确定')
    fail(endpoint, null)
    if (action === '拒绝') await page.tap('取消')
    await page.tapAll(other, '确定')
    expect([page.has('上次提交没有收到回应'), sent(otherEndpoint)]).toEqual([true, []])
    await page.tap('取消')
    if (other === '拒绝') await page.tap('取消')
    await page.tapAll(['同意', 1], '确定')
    expect(sent(orderExamineAgree).at(-1)![0]).toBe(`${second}`)
  },
)

test('refuses with a reason, which a refusal of the server gives back', async () => {
  const page = await start()
  await toTab(page, '待审核')
  const [first, second] = codes()
  await page.tap('拒绝')
  await page.type('请输入拒绝原因', '金额有误')
  fail(orderExamineRefuse, { msg: '' })
  await page.tap('确定')
  expect(page.has('拒绝失败')).toBe(true)
  fail(orderExamineRefuse, null)
  await page.tap('确定')
  expect((page.field('请输入拒绝原因') as HTMLInputElement).value).toBe('金额有误')
  await page.tap('确定')
  expect([page.toast, codes()[0]]).toEqual(['拒绝成功', second])
  // none is needed, and the next order starts without the last one's
  await page.tapAll('拒绝', '确定')
  expect(bodiesOf(orderExamineRefuse).slice(1)).toEqual([
    { orderId: first, refuseReason: '金额有误' },
    { orderId: second, refuseReason: '' },
  ])
})

test('asks for what is chosen once that is confirmed', async () => {
  const page = await start()
  expect(lists()).toEqual([everyOrder])
  await page.tapAll('筛选', '线下订单', '微信', '周敏', '选择归属门店', '花间美肤滨江店', '确定选择')
  expect(lists()).toHaveLength(1)
  await page.tap('确定')
  const marked = { handleMethod: '1', payMode: 'wx', storeId: '35', sellerId: '3002' }
  expect(lists().at(-1)).toEqual({ ...everyOrder, ...marked })
  await page.tapAll('筛选', '重置', '关闭', '已拒绝')
  expect(lists().at(-1)).toEqual({ ...everyOrder, examineStatus: '2' })
})

test.each([
  ['New', ['新增订单']],
  ['Filter', ['筛选']],
  ['Edit', ['修改提成']],
  ['Check', ['同意', '拒绝']],
])('the right …%s alone shows %s', async (right, shown) => {
  await start()
  write('Permissions', [`appAdminOprOrdersProjectCard${right}`])
  const page = await open(route, {}, { as: 'nobody' })
  const names = ['新增订单', '筛选', '修改提成', '同意', '拒绝']
  const buttons = [...document.querySelectorAll('.frame:not(.covered) button')].map(
    one => one.getAttribute('aria-label') ?? one.textContent!.trim(),
  )
  expect([...new Set(buttons.filter(name => names.includes(name)))].toSorted()).toEqual(shown.toSorted())
  // without the right to its detail an order opens nothing
  await page.tap('卡名称：')
  expect(page.route).toBe(route)
})

test('leads to an order, its split and a new one', async () => {
  const page = await start()
  const [first, second] = codes()
  await page.tap('修改提成')
  expect([page.route, page.query]).toEqual(['pages/storeSelectSalesperson/storeSelectSalesperson', { id: `${first}` }])
  await page.tap('返回')
  await page.tap('卡名称：', 1)
  expect([page.route, page.query]).toEqual([
    'pages/techProjectOrder/techProjectOrderDetail/techProjectOrderDetail',
    { id: `${second}` },
  ])
  await page.tapAll('返回', '新增订单')
  expect(page.route).toBe('pages/order_store/projectCardOrder/createProjectOrder/createProjectOrder')
})

const item = { goodsName: '十次卡', goodsPrice: 99.5 }
const order = (id: Id, more: Partial<Order>): Order => ({
  id,
  orderCode: `XK${id}`,
  orderType: 'card',
  customerNickname: '林晓燕',
  storeName: '花间美肤西湖店',
  items: [item],
  ...more,
})

test('a row tells its order; one without items has none', async () => {
  answer(getOrderList, () => ({
    records: [
      order(1, { items: undefined }),
      order(2, { examineStatus: 1, handleMethod: 0, totalPrice: 99.5, payPrice: 90, presentPrice: 9.5 }),
      order(3, { examineStatus: '7', items: [{ ...item, goodsPrice: 0 }, item] }),
    ],
    total: 3,
  }))
  const page = await start()
  const texts = [...document.querySelectorAll('[data-order]')].map(card => card.textContent!.replace(/\s+/g, ''))
  const member = '会员名称：林晓燕'
  const store = '归属门店：花间美肤西湖店'
  const nothing = '总价：￥0.00优惠：￥0.00实付：￥0.00'
  expect(texts).toEqual([
    `订单编号：XK2审核通过卡名称：十次卡${member}卡金额：¥99.50${store}总价：￥99.50优惠：￥0.00实付：￥90.00线上订单`,
    `订单编号：XK3卡名称：十次卡${member}卡金额：${store}${nothing}卡名称：十次卡${member}卡金额：¥99.50${store}${nothing}线下订单`,
  ])
  await page.tap('XK2')
  expect(page.query).toEqual({ id: '2' })
})

test('an answer from before an approval brings no order back', async () => {
  const waiting = [order(1, { examineStatus: '0' }), order(2, { examineStatus: '0' })]
  answer(getOrderList, () => ({ records: structuredClone(waiting), total: 2 }))
  answer(orderExamineAgree, () => null as never)
  const page = await start()
  await toTab(page, '待审核')
  fail(getOrderList, { delay: 300 })
  const list = document.querySelector('.pull')!
  for (const [type, clientY] of Object.entries({ touchstart: 0, touchmove: 200, touchend: 200 })) {
    const touches = [{ clientX: 0, clientY }]
    list.dispatchEvent(Object.assign(new Event(type), { touches, changedTouches: touches }))
  }
  await page.wait(1000)
  await agree(page)
  await page.wait(300)
  expect(codes()).toEqual([2])
})
