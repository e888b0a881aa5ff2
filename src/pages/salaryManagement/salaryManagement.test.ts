import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getCompanyUserTypeList, getSalaryManagementList } from '@/common/net/generalApi'
import { getOrderList, verifyConsumeList } from '@/common/net/orderApi'
import type { Order } from '@/common/net/records/order'
import { phone } from '@/shell/phone/doubles'

const folder = 'pages/salaryManagement'
const BILLS = `${folder}/salaryManagement`
const ORDERS = `${folder}/orderList`
const SERVED = `${folder}/chargeOffOrderRecord`

const asked = { date: '202612', current: '1', size: '10', keyWord: '' }
const person = { techId: '3002', companyId: '34', companyName: '花间美肤西湖店' }

test('amounts lead to the orders of their kind, and the bill stays unfolded', async () => {
  const page = await open(BILLS, {}, { as: 'companyAdmin' })
  await page.tap('查看更多')
  for (const [line, tabIndex] of [
    ['单点业绩', '0'],
    ['单点提成', '0'],
    ['项目卡提成', '1'],
    ['项目提成', '2'],
    ['化妆品提成', '3'],
    ['充值提成', '4'],
  ] as const) {
    await page.tap(line)
    const query = { ...person, tabIndex, commissionDate: '2026-12', uesrName: '周敏' }
    expect([page.route, page.query]).toEqual([ORDERS, query])
    await page.tap('返回')
  }
  expect(page.has('分段业绩')).toBe(true)
})

test('the hand fee leads to what was served, of every month; a line without a way folds the bill, and so does a search', async () => {
  const page = await open(BILLS, {}, { as: 'companyAdmin' })
  await page.tapAll('查看更多', '手工费')
  expect([page.route, page.query]).toEqual([SERVED, person])
  await page.tapAll('返回', '分段业绩')
  expect([page.has('分段业绩'), page.has('底薪')]).toEqual([false, true])
  await page.tap('底薪')
  expect(page.has('分段业绩')).toBe(true)
  await page.type('请输入用户名称', '周')
  await page.tap('搜索')
  expect([page.has('分段业绩'), page.has('周敏'), page.has('陈思雨')]).toEqual([false, true, false])
})

test('a store and a kind of staff narrow the bills from the next load on', async () => {
  const page = await open(BILLS, {}, { as: 'companyAdmin' })
  await page.tapAll('筛选', '美容师', '美容师', '选择归属门店', '花间美肤滨江店', '确定')
  await page.tapAll('筛选', '重置', '关闭')
  expect([page.has('白薇'), page.has('周敏')]).toEqual([true, false])
  await page.tapAll('2026-12', '11月', '确定')
  expect(bodiesOf(getSalaryManagementList)).toEqual([
    asked,
    { ...asked, storeId: '35', type: 'technician' },
    { ...asked, date: '202611' },
  ])
})

test('who isn’t of the company sees the own store alone', async () => {
  const page = await open(BILLS)
  expect([bodiesOf(getSalaryManagementList), page.has('筛选')]).toEqual([[{ ...asked, storeId: '34' }], false])
})

test('kinds of staff can be chosen also where the server tells none', async () => {
  fail(getCompanyUserTypeList, { msg: '系统繁忙' })
  const page = await open(BILLS, {}, { as: 'companyAdmin' })
  expect(page.toast).toBe('系统繁忙')
  await page.tap('筛选')
  expect(page.has('店长美容师导师客服')).toBe(true)
})

test('orders are asked for by person, store, month and kind, then by number and source', async () => {
  const page = await open(ORDERS, { ...person, tabIndex: 2, commissionDate: '2026-12' })
  await page.tapAll('筛选', '门店', '确定')
  await page.type('搜索订单编号', 'FW')
  await page.tap('搜索')
  const first = {
    companyId: '34',
    orderType: 'service',
    examineStatus: '1',
    sellerId: '3002',
    commissionDate: '2026-12-01',
    pageNum: '1',
    orderCode: '',
  }
  expect(bodiesOf(getOrderList)).toEqual([
    first,
    { ...first, orderSourceMulti: 'shop' },
    { ...first, orderSourceMulti: 'shop', orderCode: 'FW' },
  ])
  await open(ORDERS)
  expect(bodiesOf(getOrderList).at(-1)).toEqual({
    companyId: '34',
    orderType: '',
    examineStatus: '1',
    pageNum: '1',
    orderCode: '',
  })
})

const consumptions = [
  {
    id: 1,
    verifyCode: 'XH1',
    verifyType: 'meituan',
    customerId: 501,
    customerName: '林晓燕',
    itemList: [
      { id: 1, serviceName: '眼周护理', servicePrice: 0.1, num: 1 },
      { id: 2, cardName: '十次卡', serviceName: '补水', servicePrice: '1235.2', num: 2 },
      { id: 3, serviceName: '试做', num: 1 },
    ],
    serviceFee: 20,
  },
  { id: 2, verifyCode: 'XH2', verifyType: 'card', itemList: null },
] as const

test('consumptions are narrowed by several marks at once and tell what they come to', async () => {
  const page = await open(SERVED, person)
  await page.tapAll('筛选', '已拒绝', '待审核', '项目卡', '确定')
  const all = { padKeyWord: '', current: 1, size: 10, storeId: '34', techId: '3002', statusList: [], typeList: [] }
  expect(bodiesOf(verifyConsumeList)).toEqual([all, { ...all, statusList: ['1', '3'], typeList: ['card'] }])

  fail(verifyConsumeList, { msg: '系统繁忙' })
  await page.tapAll('筛选', '重置', '确定')
  expect([page.toast, page.has('重新加载'), page.has('消耗编号')]).toEqual(['', false, false])
  fail(verifyConsumeList, null)

  answer(verifyConsumeList, () => ({ records: consumptions as never, total: 2 }))
  const { text } = await open(SERVED, { ...person, memberId: 501 })
  expect(bodiesOf(verifyConsumeList).at(-1)).toEqual({ ...all, memberId: 501 })
  expect(text).toContain('眼周护理消耗金额：¥0.10 x1 十次卡消耗金额：¥1,235.20 x2 试做消耗金额：¥0.00 x1')
  expect(text).toContain('共3项，合计消耗总金额：¥1235.3手工费｜20元')
  expect(text).toContain('共0项，合计消耗总金额：¥0.00手工费｜-元')
})

test('a consumption opens for whom it may; its number is copied and its customer opened without it', async () => {
  const page = await open(SERVED, person)
  await page.tap('复制')
  expect([page.toast, page.route]).toEqual(['复制成功', SERVED])
  expect(phone.copyText).toHaveBeenCalledWith(expect.stringMatching(/^XH/))
  await page.tap('林晓燕')
  expect(page.route).toBe('pages/singStore-member/memberDetails/memberDetails')
  await page.tapAll('返回', '消耗编号:')
  expect(page.route).toBe(SERVED)
  const office = await open(SERVED, person, { as: 'companyAdmin' })
  await office.tap('消耗编号:')
  expect(office.route).toBe('pages/singStore-verify/detail')
})

const items = [{ goodsName: '十次卡', goodsPrice: 980, goodsNum: 1, typeName: '面部护理' }]
const orders: Partial<Order>[] = [
  { orderType: 'card', items, payMode: 'wxAndWallet', groupPrice: 980, payPrice: 800, totalPrice: 980 },
  { orderType: 'card', cardType: 'time', items, sellers: [], payMode: 'wx', groupPrice: 1, payPrice: '800.5' },
  { orderType: 'booking', items, sellers: [{ saleId: 3002, amount: 24, salePercentPrice: '796.5' }] },
  { orderType: 'recharge', totalPrice: 500, sendPrice: 20.5 },
]

test('an order tells what was sold, what was paid and what the person has of it', async () => {
  const records = orders.map((order, id) => ({ id, orderCode: `D${id}`, ...order }))
  answer(getOrderList, () => ({ records: records as Order[], total: 4 }))
  const { text } = await open(ORDERS, person)
  for (const told of [
    '项目卡 十次卡套卡¥980x1总价格：¥980，实付：¥980提成｜0.00元个人业绩｜0.00元',
    '项目卡 十次卡时卡¥980x1总价格：¥0.00，实付：¥800.5提成｜元个人业绩｜元',
    '服务项目 十次卡面部护理¥980x1总价格：¥0.00，实付：¥0.00提成｜24元个人业绩｜796.5元',
    '余额充值充值¥500 ｜ 赠送¥20.50总价格：¥500，',
  ])
    expect(text).toContain(told)
})
