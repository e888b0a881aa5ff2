import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { changed } from '@/common/changes'
import { bookingDashboardCancel, bookingDashboardChange, bookingDashboardDetail } from '@/common/net/generalApi'
import type { BookedConsumption, BookingDetail } from '@/common/net/records/booking'
import { goBack, openPage } from '@/shell'

const route = 'pages/bookPanel/details/details'
/** As the board hands it over: without day, start and source. */
const details = (id: number, more = {}) =>
  open(route, { storeId: 34, bookingItem: { id, status: '0', ...more } }, { as: 'companyAdmin' })
const close = (text: string) => text.replaceAll(' ', '')
const missing = (page: Screen, texts: string[]) => texts.filter(text => !close(page.text).includes(close(text)))

test('shows the booking with what can be done', async () => {
  const page = await details(6604)
  const texts = [
    '花间美肤西湖店',
    '技师：周敏 2026-12-22 16:30~17:30',
    '深层补水护理美团--林晓燕（13857126604）-未到店',
    '备注：对香味过敏 & 怕冷，空调调到 26°#2 号房 取消预约编辑转单消耗',
  ]
  expect(missing(page, texts)).toEqual([])
})

/** A colleague has changed all of this since the board was drawn. */
const old = {
  customerId: 502,
  techId: 3102,
  techName: '陈思雨',
  goodsId: 7003,
  goodsPrice: 138,
  remark: '靠窗',
  bookingDateTime: '2026-12-22 18:00:00',
  bookingOverTime: '2026-12-22 20:00:00',
}

test('what goes on from here is the booking as it is by now', async () => {
  const page = await details(6604, old)
  const now = { id: 6604, customerId: 501, techId: 3002, techName: '周敏', goodsId: 7001, goodsPrice: 398 }
  for (const action of ['转单', '消耗']) {
    await page.tap(action)
    expect(page.query).toMatchObject({ storeId: '34', bookingTimeItem: { ...now, source: 'meituan' } })
    await page.tap('返回')
  }
})

test('an edit changes nothing by itself, however old the board is, and closes both pages', async () => {
  const page = await details(6604, old)
  // moved while the detail was read
  await bookingDashboardChange({
    id: 6604,
    bookDate: '2026-12-22',
    bookTime: '15:30',
    bookOverTime: '2026-12-22 16:00',
    customerId: 501,
    goodsId: 7001,
    storeId: 34,
    techId: 3002,
    source: 'meituan',
    remark: '怕冷',
  })
  await page.tapAll('编辑', '确定预约')
  const [moved, saved] = bodiesOf(bookingDashboardChange)
  expect(saved).toEqual({ ...moved, storeId: '34', supportStaffNo: '' })
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('a cancelled booking is gone from the panel; one that is refused stays', async () => {
  const page = await details(6604)
  fail(bookingDashboardCancel, { msg: '已消耗的预约不能取消' })
  await page.tapAll('取消预约', '确定')
  expect([page.toast, page.route, page.handedBack]).toEqual(['已消耗的预约不能取消', route, []])
  fail(bookingDashboardCancel, null)
  await page.tapAll('取消预约', '确定')
  expect([page.toast, page.route, page.handedBack]).toEqual(['取消成功！', 'pages/opener', [['renewed']]])
})

test('after a consumption the booking is read anew, and so is the panel', async () => {
  const page = await details(6604)
  await page.tap('消耗')
  expect(page.query).toMatchObject({ storeId: '34', bookingTimeItem: { id: 6604, source: 'meituan', goodsPrice: 398 } })
  changed()
  goBack()
  await page.settle()
  expect([page.handedBack, sent(bookingDashboardDetail).length]).toEqual([[], 2])
  await page.tap('返回')
  expect(page.handedBack).toEqual([['renewed']])
})

test('opened without a booking it asks for none', async () => {
  const page = await open(route, { storeId: 34 }, { as: 'companyAdmin' })
  expect([page.has('备注：--'), page.has('取消预约'), sent(bookingDashboardDetail)]).toEqual([true, false, []])
})

// from here on the server tells of bookings that no sample has
const told: { detail: Partial<BookingDetail> | null } = { detail: null }
const tell = (detail: Partial<BookingDetail> | null) => {
  told.detail = detail
  answer(bookingDashboardDetail, () => told.detail as BookingDetail)
}

test('an order stands with exact sums and whole shares', async () => {
  tell({
    id: 1,
    status: '0',
    orderCode: 'FW1',
    payMode: '微信',
    itemList: [{ itemName: '眼周护理', itemType: ['面部', '常用'], itemPrice: 19.9, itemNum: 3 }, {}],
    saleList: [
      { saleName: '周敏', percent: 0.29, amount: 24 },
      { saleName: '陈思雨', percent: 0.335, amount: '16.5' },
    ],
  })
  const page = await details(1)
  const texts = [
    '订单编号：FW1',
    '眼周护理面部常用¥19.9 x3小计：¥59.7',
    '收款方式：微信单点业绩：周敏 占比 29% 提成：24元陈思雨 占比 33% 提成：16.5元提成金额：0.00元',
  ]
  expect(missing(page, texts)).toEqual([])
  // billed, it can only be cancelled
  expect(missing(page, ['备注：--取消预约订单内容'])).toEqual([])

  // what stands there stays when a later answer has nothing
  tell(null)
  await openPage('pages/singStore-home/change-account')
  changed()
  goBack()
  await page.settle()
  expect([sent(bookingDashboardDetail).length, page.has('FW1')]).toEqual([2, true])
})

const people = (verifyTechType: number) => [{ techName: '周敏', verifyTechType }, { techName: '陈思雨' }]
const line = { serviceName: '眼周护理', verifyCode: 'K7', verifyTechName: '刘洋', serviceFee: 20 }

test.each<[verify: BookedConsumption, way: string, card: boolean, technician: string]>([
  [{ verifyType: 'card', techList: people(1) }, '项目卡', true, '周敏,陈思雨'],
  [{ verifyType: 'service', techList: people(2) }, '自购服务（眼周护理）', false, '刘洋'],
  [{ verifyType: 'meituan' }, '消耗券码（K7）', false, '刘洋'],
])('a consumption %j reads %s', async (verify, way, card, technician) => {
  tell({
    id: 1,
    status: '5',
    verifyId: 6,
    verify: { creatorName: '林夕', ...verify, itemList: [line, { verifyCode: 'K8' }] },
  })
  const page = await details(1)
  const texts = [
    `消耗方式：${way}消耗编号：`,
    '消耗人：林夕消耗时间：',
    `服务技师：${technician}手工费：20.00元`,
    '手工费：0.00元',
  ]
  expect([missing(page, texts), page.has('卡号：K8'), page.has('取消预约')]).toEqual([[], card, false])
})
