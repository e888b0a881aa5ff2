import { expect, test } from 'vitest'
import { answer, fail, open } from '#demo/kit/testing'
import { getCustomerServiceList } from '@/common/net/generalApi'
import type { Booking, BookingDetail } from '@/common/net/records/booking'
import { asRow, asSheetRow, billFromDetail, billFromList, consume, openCustomer, openTechnician } from './handOff'

const remark = '对香味过敏 & 怕冷，26°#2 号房 50%'
const customer = { customerId: 501, customerName: '林晓燕', customerPhone: '13857126604', customerAvatar: 'a.png' }
const booking: Booking = { id: 6604, status: '0', ...customer, goodsId: 7001, goodsName: '深层补水护理', remark }

async function opened(go: () => unknown) {
  const page = await open('pages/singStore-home/change-account')
  await go()
  await page.settle()
  return { route: page.route, ...page.query }
}

const billed = {
  customer: {
    id: 501,
    customerName: '林晓燕',
    customerPhone: '13857126604',
    customerAvatar: 'a.png',
    freeFlag: 0,
  },
  billingType: '服务项目',
  remark,
  bookingId: 6604,
}
const line = { goodsName: '深层补水护理', goodsId: 7001, buyNum: 1 }
const walkIn = { id: '', customerName: '散客', customerPhone: '', customerAvatar: '', freeFlag: 1 }

test.each<[string, () => unknown, object]>([
  [
    'the list',
    () => billFromList({ ...booking, goodsImage: 'list.png', goodsPrice: 398 }),
    { ...billed, service: [{ ...line, mainUrl: 'list.png', goodsPrice: 398 }] },
  ],
  [
    'the detail, at the store’s price',
    () => billFromDetail({ ...booking, itemImage: 'detail.png', itemPrice: 398, storeItemPrice: 368 }),
    { ...billed, service: [{ ...line, mainUrl: 'detail.png', goodsPrice: 368, price: 368 }] },
  ],
  [
    'the detail, where the store has none',
    () => billFromDetail({ ...booking, itemPrice: 398, storeItemPrice: '' }),
    { ...billed, service: [{ ...line, goodsPrice: 398, price: 398 }] },
  ],
  [
    'the detail, where the store gives it away',
    () => billFromDetail({ ...booking, itemPrice: 398, storeItemPrice: 0 }),
    { ...billed, service: [{ ...line, goodsPrice: 0, price: 0 }] },
  ],
  [
    'a walk-in without an item',
    () => billFromList({ id: 6605, status: '0', customerId: '', customerName: '', remark: '' }),
    { customer: walkIn, billingType: '服务项目', remark: '', bookingId: 6605 },
  ],
])('billing from %s', async (_, go, form) => {
  expect(await opened(go)).toEqual({ route: 'pages/singStore-home/billing/billing', typeContent: '转单', form })
})

test('a consumption brings the service that the customer has bought, at its first price', async () => {
  answer(getCustomerServiceList, () => [
    { serviceId: 7002, servicePrice: 199 },
    { serviceId: '7001', servicePrice: 398, serviceItemList: [{ costAmount: 320 }, { costAmount: 398 }] },
  ])
  expect(await opened(() => consume(booking))).toEqual({
    route: 'pages/singStore-verify/add-verify',
    handleType: 'add',
    form: {
      verifyType: 'service',
      customer: { id: 501, customerName: '林晓燕', customerPhone: '13857126604', customerAvatar: 'a.png' },
      bookingId: 6604,
      serviceList: {
        7001: {
          serviceId: '7001',
          computeType: '1',
          num: 1,
          sellers: [],
          supportCardList: '',
          verifyCode: '',
          price: 398,
          servicePrice: 320,
          servicePriceList: [{ costAmount: 320 }, { costAmount: 398 }],
          serviceItemList: [{ costAmount: 320 }, { costAmount: 398 }],
        },
      },
    },
  })
})

test('a consumption opens all the same where nothing was bought, is refused, or nobody is known', async () => {
  answer(getCustomerServiceList, () => [{ serviceId: 7002 }])
  const nothing = { form: { serviceList: {} } }
  expect(await opened(() => consume(booking))).toMatchObject(nothing)
  expect(await opened(() => consume({ ...booking, customerId: null }))).toMatchObject({ form: { customer: {} } })
  fail(getCustomerServiceList, { msg: '系统繁忙' })
  expect(await opened(() => consume(booking))).toMatchObject(nothing)
})

test('customer and technician open their pages, where there are any', async () => {
  const own = 'pages/singStore-home/change-account'
  expect(await opened(() => openCustomer(booking))).toEqual({
    route: 'pages/singStore-member/memberDetails/memberDetails',
    memberId: '501',
  })
  expect(await opened(() => openTechnician({ ...booking, techId: 3002, techType: 'technician' }))).toEqual({
    route: 'pages/staffManage/staff-detail',
    propData: { userType: 'technician', id: 3002 },
  })
  expect(await opened(() => openCustomer({ ...booking, customerId: '' }))).toEqual({ route: own })
  expect(await opened(() => openTechnician({ ...booking, techId: null }))).toEqual({ route: own })
})

test('a detail goes on under the names of a row, its empty fields included', () => {
  const detail: BookingDetail = {
    ...booking,
    techId: null,
    bookingBeginTime: '2026-12-23 09:00:00',
    bookingEndTime: '2026-12-23 10:30:00',
    itemPrice: 398,
    storeItemPrice: 0,
    itemImage: 'a.png',
    itemType: 'service',
  }
  expect(asRow(6604, detail)).toMatchObject({
    ...booking,
    techId: null,
    bookingDateTime: '2026-12-23 09:00:00',
    bookingOverTime: '2026-12-23 10:30:00',
    bookingDate: '2026-12-23',
    bookingTime: '09:00:00',
    timeZone: '09:00-10:30',
    goodsPrice: 0,
    goodsImage: 'a.png',
    goodsType: 'service',
  })
  expect(asRow(6604, { bookingBeginTime: null as never })).toMatchObject({ bookingDate: '', bookingTime: '' })
})

test('a row of a technician’s list goes on without seconds', () => {
  const row = { ...booking, bookingTime: '16:30:00', bookingOverTime: '2026-12-22 17:30:00' }
  expect(asSheetRow(row)).toEqual({ ...row, bookingTime: '16:30', bookingOverTime: '17:30' })
})
