import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { bookingCancel, getVerifyOrderDetail, order, setNotArrivedBooking } from '@/common/net/bookingBoardApi'
import { bookingDashboardDetail } from '@/common/net/generalApi'
import type { BookedVerify, BookingDetail } from '@/common/net/records/booking'
import { goBack } from '@/shell'

const route = 'pages/subscribe/details/details'
const close = (text: string) => text.replaceAll(' ', '')
const missing = (page: Screen, texts: string[]) => texts.filter(text => !close(page.text).includes(close(text)))
const shown = () => document.querySelector('[aria-selected=true]')!.textContent

test('shows a booking, and leads on to each page that belongs to it', async () => {
  const page = await open(route, { id: 6604 }, { as: 'companyAdmin' })
  const texts = [
    '未到店距离预约到店时间还剩下：2时3分林晓燕(13857126604)门店名称花间美肤西湖店',
    '预约时间2026-12-22 16:30预约人数1位服务项目深层补水护理美容师周敏来源方式美团创建人',
    '创建时间2026-12-21 14:30:00备注对香味过敏 & 怕冷，空调调到 26°#2 号房开单信息消耗信息暂无数据更多操作消耗开单',
  ]
  expect(missing(page, texts)).toEqual([])
  for (const [name, to] of [
    ['林晓燕', 'pages/singStore-member/memberDetails/memberDetails'],
    ['周敏', 'pages/staffManage/staff-detail'],
    ['开单', 'pages/singStore-home/billing/billing'],
    ['消耗', 'pages/singStore-verify/add-verify'],
  ] as const) {
    await page.tap(name)
    expect([name, page.route]).toEqual([name, to])
    goBack()
    await page.settle()
  }
  await page.tapAll('更多操作', '修改')
  expect([page.route, page.query]).toEqual(['pages/subscribe/addSub/addSub', { id: '6604' }])
})

test('who doesn’t come is marked, and the booking read anew; a refusal changes nothing', async () => {
  const page = await open(route, { id: 6604 })
  fail(setNotArrivedBooking, { msg: '预约状态已变更' })
  await page.tapAll('更多操作', '爽约')
  expect(page.has('爽约确认要爽约吗?')).toBe(true)
  await page.tap('确定')
  expect([page.toast, page.has('未到店')]).toEqual(['预约状态已变更', true])
  fail(setNotArrivedBooking, null)
  await page.tapAll('更多操作', '爽约', '确定')
  expect(page.toast).toBe('爽约成功')
  expect([page.has('已爽约'), page.has('距离预约到店时间'), sent(bookingDashboardDetail).length]).toEqual([
    true,
    false,
    2,
  ])
  await page.wait(2000)
  await page.tap('更多操作')
  expect(page.text.endsWith('消耗开单修改取消预约')).toBe(true)
})

test.each([
  ['at once', 0],
  ['as soon as it is said', 1100],
])('a cancelled booking closes its page once, also for who goes back %s', async (_, waits) => {
  const page = await open(route, { id: 6604 })
  await page.tapAll('更多操作', '取消预约')
  expect(page.has('此操作将取消该预约, 是否继续?')).toBe(true)
  await page.tap('确定')
  expect([page.toast, page.route]).toEqual(['取消预约成功', route])
  if (!waits) goBack()
  await page.wait(1100)
  expect([page.route, sent(bookingCancel).length]).toEqual(['pages/opener', 1])
})

// from here on the server tells of bookings that no sample has
test('an answer without a booking leaves only the way to cancel it', async () => {
  answer(bookingDashboardDetail, () => null)
  const page = await open(route, { id: 6604 })
  expect(missing(page, ['预约时间--预约人数1位服务项目--美容师--来源方式--'])).toEqual([])
  await page.tap('更多操作')
  expect(page.text.endsWith('更多操作取消预约')).toBe(true)
  await page.tapAll('取消预约', '确定')
  expect(bodiesOf(bookingCancel)).toEqual(['6604'])
})

const tell = (detail: Partial<BookingDetail>) =>
  answer(bookingDashboardDetail, () => ({ id: 1, status: '5', ...detail }))
const came = () => ({}) as never
const refused = { msg: '系统繁忙' }

test.each([
  ['开单信息', { orderId: 5, verifyId: 6 }, undefined, undefined],
  ['消耗信息', { verifyId: 6 }, undefined, undefined],
  ['消耗信息', { orderId: 5, verifyId: 6 }, refused, undefined],
  ['开单信息', { verifyId: 6 }, undefined, refused],
  ['开单信息', {}, undefined, undefined],
])('opens on %s for %j', async (section, ids, orderFails, verifyFails) => {
  tell(ids)
  answer(order, came)
  answer(getVerifyOrderDetail, came)
  if (orderFails) fail(order, orderFails)
  if (verifyFails) fail(getVerifyOrderDetail, verifyFails)
  const page = await open(route, { id: 1 })
  expect(shown()).toBe(section)
  await page.tap(section === '开单信息' ? '消耗信息' : '开单信息')
  expect(shown()).not.toBe(section)
})

test('a late answer doesn’t turn the section that the user has chosen', async () => {
  tell({ orderId: 5, verifyId: 6 })
  fail(order, refused)
  answer(getVerifyOrderDetail, came)
  fail(getVerifyOrderDetail, { delay: 800 })
  const page = await open(route, { id: 1 })
  await page.tapAll('消耗信息', '开单信息')
  await page.wait(800)
  expect(shown()).toBe('开单信息')
})

test('orders stand one below the other, with what is missing in them', async () => {
  tell({
    orderItemList: [
      {
        orderId: 1,
        itemList: [{ itemName: '眼周护理', itemType: ['面部', '常用'], itemPrice: 19.9, itemNum: 3 }, {}],
        totalPrice: 59.7,
        presentPrice: 9.7,
        payPrice: 50,
        orderCode: 'FW1',
        saleList: [{ saleName: '周敏', amount: 24 }, { saleName: '陈思雨' }],
        payMode: '微信',
        createTime: '2026-12-22 10:00:00',
      },
      { orderId: 2 },
    ],
  })
  const page = await open(route, { id: 1 })
  const texts = [
    '眼周护理面部,常用¥19.9x3¥0x0总价¥59.7优惠金额¥9.7合计实付款￥50',
    '订单编号FW1｜复制销售人周敏（24元）陈思雨支付方式微信支付时间2026-12-22 10:00:00',
    '总价¥0优惠金额¥0合计实付款￥0.00订单编号--销售人--支付方式无支付时间--',
  ]
  expect(missing(page, texts)).toEqual([])
  await page.tap('复制')
  expect(page.toast).toBe('复制成功')
})

const items = [
  {
    serviceName: '眼周护理',
    itemType: '面部',
    onceServicePrice: 19.9,
    num: 1,
    servicePrice: 0.1,
    verifyType: 'meituan',
  },
  { serviceName: '补水', onceServicePrice: 30, num: 1, servicePrice: '0.2' },
]
test.each<[verify: Partial<BookedVerify>, ...texts: string[]]>([
  [{ verifyType: 'service' }, '消耗方式自购项目服务美容师--'],
  [{ verifyType: 'card' }, '消耗方式项目卡服务美容师--'],
  [
    { verifyType: 'other', itemList: items },
    '眼周护理面部¥19.9x1补水¥30x1共2项，合计消耗金额：¥0.30',
    '消耗方式消耗券码服务美容师',
  ],
  [{ verifyType: 'other' }, '共0项，合计消耗金额：¥0.00客户签名--消耗编号--消耗方式服务美容师--'],
  [
    { verifyCode: 'XH1', techList: [{ techName: '周敏', serviceFee: 20 }, { techName: '刘洋' }], creatorName: '林夕' },
    '消耗编号XH1｜复制消耗方式--服务美容师周敏 (¥ 20 ),刘洋消耗时间--消耗人林夕',
  ],
])('a consumption %j reads %s', async (verify, ...texts) => {
  tell({ verifyList: [{ id: 1, ...verify }] })
  const page = await open(route, { id: 1 })
  await page.tap('消耗信息')
  expect(missing(page, texts)).toEqual([])
})
