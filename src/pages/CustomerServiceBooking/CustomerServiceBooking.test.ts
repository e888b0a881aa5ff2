import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { bookingDashboardDetail } from '@/common/net/generalApi'
import { getCustomerServiceListPage } from '@/common/net/orderApi'
import type { BookedConsumption, BookingDetail } from '@/common/net/records/booking'
import { goBack, write } from '@/shell'

const route = 'pages/CustomerServiceBooking/CustomerServiceBooking'
const close = (text: string) => text.replaceAll(' ', '')
const missing = (page: Screen, texts: string[]) => texts.filter(text => !close(page.text).includes(close(text)))
const last = () => bodiesOf(getCustomerServiceListPage).at(-1)
const all = { status: '', current: 1, keyWord: '' }

test('a tab, a word, a day and a store narrow it; what the filter was left with holds from the next load on', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(missing(page, ['欧阳若曦(15268840193)已到店预约时间：2026-12-22 14:00:00~15:00:00项目名称：'])).toEqual([])
  await page.tap('已爽约')
  await page.type('客户名称/手机号/客服', '小夏')
  await page.tap('搜索')
  expect(last()).toEqual({ ...all, status: '2', keyWord: '小夏' })
  await page.type('客户名称/手机号/客服', '')
  expect(last()).toEqual({ ...all, status: '2' })

  await page.tapAll('筛选', '选择预约日期', '确定', '选择归属门店', '花间美肤滨江店', '关闭')
  expect([last(), page.has('花间美肤滨江店')]).toEqual([{ ...all, status: '2' }, false])
  await page.tap('全部')
  expect(last()).toEqual({ ...all, storeId: 35, bookingDate: '2026-12-22' })
  await page.tap('清除花间美肤滨江店')
  expect([last(), page.has('花间美肤滨江店')]).toEqual([{ ...all, bookingDate: '2026-12-22' }, false])
  await page.tapAll('筛选', '清空')
  expect([last(), page.has('2026-12-22 14:00')]).toEqual([all, true])
})

test('only a company administrator chooses the store, and rights decide on filter and details', async () => {
  const codes = ['Filter', 'Details'].map(name => `appAdminOprStoreOpnsCustomerServiceBooking${name}`)
  let page = await open(route)
  expect(page.has('筛选')).toBe(false)
  await page.tap('项目名称')
  expect(page.route).toBe(route)
  await page.tap('欧阳若曦')
  expect(page.route).toBe('pages/singStore-member/memberDetails/memberDetails')
  write('Permissions', codes)
  goBack()
  await page.settle()
  await page.tap('项目名称')
  expect([page.route, page.query]).toEqual(['pages/subscribe/details/details', { id: '6606' }])
  page = await open(route)
  write('Permissions', codes)
  await page.tap('已到店')
  await page.tap('筛选')
  expect([page.has('预约日期'), page.has('归属门店')]).toEqual([true, false])
})

const detail = 'pages/CustomerServiceBooking/detail/detail'
const tell = (about: Partial<BookingDetail>) => answer(bookingDashboardDetail, () => ({ id: 1, status: '3', ...about }))

test('a booking leads to whom and what it names', async () => {
  const page = await open(detail, { bookingId: 6604 }, { as: 'companyAdmin' })
  for (const [name, to, query] of [
    ['客户名称', 'pages/member/memberDetails/memberDetails', { member: { id: 501 } }],
    ['项目名称', 'pages/storeGoods/companyGoodsDetail', { id: '7001' }],
    ['预约技师', 'pages/technician/technicianListDetail/technicianListDetail', { id: '3002' }],
  ] as const) {
    await page.tap(name)
    expect([page.route, page.query]).toEqual([to, query])
    goBack()
    await page.settle()
  }
  expect(sent(bookingDashboardDetail)).toHaveLength(1)
})

test('without a booking nothing is asked, and one that is refused can be asked for again', async () => {
  let page = await open(detail)
  expect([
    missing(page, ['客户名称：--项目名称：--预约技师：--归属门店：--备注：--客服：--订单来源：--']),
    sent(bookingDashboardDetail),
  ]).toEqual([[], []])
  fail(bookingDashboardDetail, { msg: '预约不存在' })
  page = await open(detail, { bookingId: 6604 })
  expect(page.has('预约不存在')).toBe(true)
  fail(bookingDashboardDetail, null)
  await page.tap('重新加载')
  expect(page.has('林晓燕')).toBe(true)
})

test('lists the bookings of customer service, page after page until one is empty', async () => {
  const rows = (page: number) =>
    page > 2 ? [] : [{ id: page, status: page === 1 ? '3' : '5', bookingDateTime: '2026-12-22 14:00:00' }]
  answer(getCustomerServiceListPage, ({ current }) => ({ records: rows(Number(current)), total: 2 }))
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.scrollDown()
  await page.scrollDown()
  await page.scrollDown()
  expect(bodiesOf(getCustomerServiceListPage)).toEqual([1, 2, 3].map(current => ({ ...all, current })))
  expect(missing(page, ['--已到店预约时间：2026-12-22 14:00:00~', '--服务完成预约时间：2026-12-22 14:00:00~'])).toEqual(
    [],
  )
})

const items = [{ serviceName: '眼周护理', serviceFee: 20, cardName: '十次卡', verifyCode: 'XK1' }]
test.each<[verify: Partial<BookedConsumption>, way: string, isCard: boolean]>([
  [{ verifyType: 'service' }, '自购服务', false],
  [{ verifyType: 'meituan' }, '消耗券码', false],
  [{ verifyType: 'card' }, '项目卡', true],
])('an order and a consumption %j read %s', async (verify, way, isCard) => {
  tell({
    orderCode: 'FW1',
    itemList: [{ itemName: '眼周护理', itemPrice: 19.9, itemNum: 3 }],
    payPrice: 59.7,
    payMode: '微信',
    saleList: [{ saleName: '周敏', percent: 0.335, amount: 24 }],
    saleFee: 24,
    verify: {
      ...verify,
      verifyCode: 'XH1',
      itemList: items,
      serviceFee: 20,
      techList: [{ techName: '刘洋', rate: 60, serviceFee: 12 }],
    },
  })
  const page = await open(detail, { bookingId: 1 })
  const texts = [
    '订单编号：FW1服务名称：眼周护理单 价：19.9元数 量：3小计：¥59.7支付方式：微信销售人：周敏 占比 33% 提成：24元总提成金额：24元',
    `服务名称：眼周护理消耗金额：20元数 量：1总共消耗：¥20消耗方式：${way}`,
    '消耗人：刘洋 - 占60% - 12元总手工费：20元',
  ]
  expect([missing(page, texts), page.has('已到店'), page.has('十次卡')]).toEqual([[], false, isCard])
  if (!isCard) return
  await page.tap('十次卡')
  expect([page.route, page.query]).toEqual(['pages/projectCard/treatmentCardDetail', { cardNo: 'XK1' }])
})
