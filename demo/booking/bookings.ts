/*
 * Builds a table of sample bookings around the current day and answers the requests that list,
 * count, show, cancel or settle them. Seeds become rows when the table is built; `told` gives the
 * part that answers share, `inList` and `withDay` widen it for lists, and `detailOf` adds the
 * order and the consumption for a single booking. Cancelling and settling change the very rows
 * that later answers and the seat count in `bookingSeats` read, so their effect shows without
 * further steps.
 */
import { OCCUPIED } from '@/business/booking/states'
import {
  bookingDashboardCancel,
  bookingDashboardDetail,
  getBookingDashboard,
  getHomeBookStatistics,
} from '@/common/net/generalApi'
import {
  bookingDashboardCustomerBookingList,
  bookingDashboardSetArrived,
  bookingDashboardSetNotArrived,
  getCustomerServiceListPage,
} from '@/common/net/orderApi'
import type { Booking, BookingDetail } from '@/common/net/records/booking'
import type { Id } from '@/common/net/records/common'
import { $day, today } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { faces, members } from '../member/members'
import { orders, type SampleOrder } from '../order/orders'
import { accounts, me } from '../staff/people'
import { dictionaries } from '../store/dictionaries'
import { payModes } from '../store/settings'
import { stores } from '../store/stores'
import { consumptions } from '../verify/consumptions'

/** Who comes when, to whom and for what: the bookings behind all lists, boards and slots. */

export interface SampleBooking
  extends Pick<Booking, 'status' | 'remark' | 'source' | 'supportStaffNo' | 'orderId' | 'verifyId'> {
  id: number
  storeId: Id
  /**
   * Absent for walk-in guests without a record and for time that is blocked, such as maintenance.
   */
  customerId?: Id
  /**
   * When absent, a guest's booking takes a seat from the store's total instead of from a certain
   * technician.
   */
  techId?: Id
  goodsId?: Id
  /**
   * Kept as "YYYY-MM-DD HH:mm:00". Filters cut the day and the time out by position and sorting
   * compares the text, so the width of each part must not change.
   */
  bookingDateTime: string
  bookingOverTime: string
  createTime: string
}

/**
 * `day` counts from today, so -1 is yesterday, and `minutes` is the length of the booking. `more`
 * adds or replaces fields of the finished row.
 */
type Seed = [
  day: number,
  time: string,
  minutes: number,
  status: string,
  customerId?: number,
  techId?: number,
  goodsId?: number,
  more?: Partial<SampleBooking>,
]

/**
 * Takes the first order of the customer that passes `fits`, with its first consumption. If none
 * passes, both ids are undefined and the booking stands without an order.
 */
const orderOf = (customerId: number, fits: (order: SampleOrder) => unknown) => {
  const order = orders.rows.find(one => one.customerId === customerId && fits(one))
  return { orderId: order?.id, verifyId: order?.consumed?.[0]?.id }
}

/** The latest first, as lists show them. */
const seeds = (): Seed[] => [
  [2, '11:00', 90, '0', 505, 3002, 7012],
  [1, '15:30', 60, '0', 503, 3104, 7002],
  [0, '23:30', 60, '0', 504, 3105, 7015, { remark: '航班晚到，从机场直接过来' }],
  [0, '16:30', 60, '0', 501, 3002, 7001, { source: 'meituan', remark: '对香味过敏 & 怕冷，空调调到 26°#2 号房' }],
  [0, '15:00', 60, '0', undefined, undefined, 7011],
  [0, '14:00', 60, '1', 503, 3102, 7002, { supportStaffNo: 'KF02' }],
  [0, '13:30', 60, '4', 506, 3105, 7013],
  [0, '12:30', 60, '7', undefined, 3102, undefined, { remark: '设备保养' }],
  [0, '10:30', 30, '1', 504, 3002, 7003],
  [0, '10:00', 30, '2', 502, 3103],
  [0, '09:30', 60, '5', 507, 3106, 7011],
  [0, '09:30', 60, '5', 508, 3106, 7011],
  [0, '09:30', 90, '5', 501, 3106, 7012, orderOf(501, ({ orderType, sellers }) => orderType === 'card' && sellers)],
  [0, '09:00', 540, '7', undefined, 3108, undefined, { remark: '外出培训' }],
  [-1, '17:00', 60, '1', 501, 3002, 7004, orderOf(501, ({ orderType, sellers }) => orderType === 'service' && sellers)],
  [-1, '14:00', 60, '3', 509, 3107, 7005, { supportStaffNo: 'KF01' }],
  [-1, '11:30', 60, '5', 505, 3102, 7014, orderOf(505, ({ consumed }) => consumed)],
  [-2, '16:00', 60, '2', undefined, 3103, 7015],
  [-2, '09:30', 60, '5', 502, 3002, 7005, { ...orderOf(502, ({ consumed }) => consumed), supportStaffNo: 'KF01' }],
  [0, '15:00', 60, '0', 510, 3309, 7001, { storeId: 35 }],
  [0, '11:00', 60, '1', 511, 3307, 7003, { storeId: 35 }],
]

/**
 * Seconds are fixed at 00, so that starts and ends compare evenly as text.
 */
const atMinute = (day: ReturnType<typeof $day>) => day.format('YYYY-MM-DD HH:mm:00')

export const bookings = table<SampleBooking>(() =>
  seeds().map(([day, time, minutes, status, customerId, techId, goodsId, more], at) => {
    // Joins the shifted day with the seed's time: day -1 and "17:00" give yesterday at 17:00.
    // Adding minutes to this value carries over midnight, so 23:30 plus 60 minutes ends at 00:30
    // on the next day.
    const start = $day(`${$day().add(day, 'day').format('YYYY-MM-DD')} ${time}`)
    // Ids follow the position in the seeds: the first is 6601 and the fourth 6604. Sample pages
    // name bookings by these numbers, so a seed put in the middle shifts the ids after it. `more`
    // is spread last, which lets a seed move its row from store 34 to 35.
    return {
      id: 6601 + at,
      storeId: 34,
      // whoever is still to come waits
      status: start.isAfter($day()) && status !== OCCUPIED ? '0' : status,
      customerId,
      techId,
      goodsId,
      bookingDateTime: atMinute(start),
      bookingOverTime: atMinute(start.add(minutes, 'minute')),
      createTime: start.subtract(26, 'hour').format('YYYY-MM-DD HH:mm:ss'),
      ...more,
    }
  }),
)

/**
 * Keyed by the `supportStaffNo` of a booking; the customer service list also searches these names.
 */
export const supportStaff: Record<string, string> = { KF01: '客服小夏', KF02: '客服小秋' }
const serviceOf = (goodsId?: Id) => services.rows.find(one => same(one.goodsId, goodsId))
/**
 * The first ten characters are the day, as in "2026-12-22".
 */
const dayOf = ({ bookingDateTime }: SampleBooking) => bookingDateTime.slice(0, 10)

/** What every answer tells of a booking. */
export function told(booking: SampleBooking) {
  const { id, status, customerId, techId, goodsId, remark, bookingDateTime, bookingOverTime } = booking
  const customer = members.find(customerId)
  const technician = accounts.find(techId)
  // Missing ids are told as null, while names and pictures that cannot be found stay undefined.
  return {
    id,
    status,
    customerId: customerId ?? null,
    customerName: customer?.nickname,
    customerPhone: customer?.mobilePhone,
    customerAvatar: faces[customerId ?? 0],
    techId: techId ?? null,
    techName: technician?.realName,
    techAvatar: technician?.avatar,
    goodsId: goodsId ?? null,
    goodsName: serviceOf(goodsId)?.goodsName,
    remark,
    bookingDateTime,
    bookingOverTime,
  }
}

const sourceOf = ({ source }: SampleBooking) => ({ source, sourceName: dictionaries.orderSource![source ?? ''] })

/**
 * A booking without support staff looks up the empty key and gets no name.
 */
const supportOf = ({ supportStaffNo }: SampleBooking) => ({
  supportStaffNo,
  supportStaffName: supportStaff[supportStaffNo ?? ''],
})

function inList(booking: SampleBooking): Booking {
  // The fallback to an empty object lets a booking without a known service pass with undefined
  // picture, name and price instead of failing here.
  const { mainUrl, goodsName, price } = serviceOf(booking.goodsId) ?? {}
  const { orderId, verifyId, goodsId, techId } = booking
  return {
    ...told(booking),
    orderId,
    verifyId,
    techType: accounts.find(techId)?.type,
    goodsImage: mainUrl,
    goodsPrice: price,
    serviceGoodsList: goodsId ? [{ id: goodsId, mainUrl, goodsName }] : [],
  }
}

/** Rows that tell the day and the time apart. */
export const withDay = (booking: SampleBooking): Booking => ({
  ...inList(booking),
  ...sourceOf(booking),
  supportStaffNo: booking.supportStaffNo,
  goodsType: 'service',
  bookingDate: dayOf(booking),
  bookingTime: booking.bookingDateTime.slice(11),
  timeZone: `${booking.bookingDateTime.slice(11, 16)}-${booking.bookingOverTime.slice(11, 16)}`,
})

/**
 * An empty word fits every booking. With a word, a booking without a known customer never fits,
 * because its name and phone count as empty text.
 */
export const isAbout = ({ customerId }: SampleBooking, word = '') => {
  const { nickname = '', mobilePhone = '' } = members.find(customerId) ?? {}
  return !word || nickname.includes(word) || mobilePhone.includes(word)
}

answer(getBookingDashboard, query => {
  // An empty value in the query sets no limit.
  const isAsked = (value: Id | undefined, of: Id | undefined) => !value || same(value, of)
  // The status may come under either name. Making text of it matters: a numeric 0 becomes "0",
  // which still counts as asked for, and with neither name given the text is empty and lets every
  // status pass.
  const state = `${query.padStatus ?? ''}${query.status ?? ''}`
  const found = bookings.rows
    .filter(
      one =>
        same(one.storeId, query.storeId) &&
        (!state || one.status === state) &&
        isAbout(one, query.padKeyWord || query.keyWord) &&
        isAsked(query.bookingDate, dayOf(one)) &&
        isAsked(query.bookingTime?.slice(0, 5), one.bookingDateTime.slice(11, 16)) &&
        isAsked(query.customerId, one.customerId) &&
        isAsked(query.techId, one.techId) &&
        isAsked(query.source, one.source),
    )
    .sort((one, other) => other.bookingDateTime.localeCompare(one.bookingDateTime))
  // A query with `current` gets one page of plain rows, and one without it gets all rows with day
  // and time apart. The sort before this works on the filtered copy, so the table keeps its own
  // order.
  return query.current ? { pageValues: paged(found.map(inList), query) } : { values: found.map(withDay) }
})
answer(getHomeBookStatistics, ({ techId }) => {
  // Blocked time is no visit and is left out. Without a technician the whole store of the
  // signed-in account counts.
  const own = bookings.rows.filter(
    one => same(one.storeId, me().companyId) && one.status !== OCCUPIED && (!techId || same(one.techId, techId)),
  )
  // The total adds the rows found to a fixed base, so ten bookings of one technician give 322.
  // Today's number comes from the rows alone.
  return {
    todayTotal: own.filter(one => dayOf(one) === today()).length,
    totalCount: (techId ? 312 : 1848) + own.length,
  }
})

/** Two sellers share an order, the first with a share that is no whole percent in one order of two. */
function soldIn(order: SampleOrder) {
  // An odd order id gives shares of 0.335 and 0.665, an even one 0.29 and 0.71. Rounding to three
  // places keeps floating-point remainders out of the second share, and a sole seller gets 1.
  const first = Number(order.id) % 2 ? 0.335 : 0.29
  const sellers = order.sellers ?? []
  return {
    orderCode: order.orderCode,
    payPrice: order.payPrice,
    payMode: payModes.find(({ dictCode }) => dictCode === order.payMode)?.dictName ?? '',
    itemList: order.items.map(item => ({
      itemImage: item.goodsImg,
      itemName: item.goodsName,
      itemType: [item.typeName ?? '项目卡'],
      itemPrice: item.goodsPrice,
      itemNum: item.goodsNum,
    })),
    saleList: sellers.map(({ saleName, amount }, at) => ({
      saleName,
      amount,
      percent: sellers.length < 2 ? 1 : at ? Number((1 - first).toFixed(3)) : first,
    })),
  }
}

/**
 * Tells one consumption twice, as a list of one and as a single record with totals, since the
 * detail carries both. An unknown id gives undefined, which adds nothing when `detailOf` spreads
 * it.
 */
function consumedIn(verifyId: Id) {
  const found = consumptions.find(verifyId)
  if (!found) return
  const itemList = listOf(found.itemList)
  const techList = listOf(found.techList)
  // The fees of all technicians added up; the record and each of its items carry this same total.
  const serviceFee = sum(techList.map(one => one.serviceFee))
  const verifyTechName = techList.map(({ techName }) => techName).join()
  return {
    verifyList: [{ ...found, techList, itemList: itemList.map(item => ({ ...item, verifyType: found.verifyType })) }],
    verify: {
      ...found,
      serviceFee,
      creatorPhone: '13800138000',
      techList: techList.map(one => ({ ...one, verifyTechType: 1, rate: 100 })),
      itemList: itemList.map(item => ({
        ...item,
        verifyCode: item.verifyCode ?? undefined,
        verifyTechName,
        serviceFee,
      })),
    },
  }
}

function detailOf(booking: SampleBooking): BookingDetail {
  // Start and end are taken out of the shared part because the detail gives them under other
  // names.
  const { bookingDateTime, bookingOverTime, ...common } = told(booking)
  const { storeId, orderId, verifyId, createTime } = booking
  const { mainUrl, price, terracePrice } = serviceOf(booking.goodsId) ?? {}
  const store = stores.find(storeId)
  // Bookings keep no creator, so the first account of the store stands in for one.
  const creator = accounts.rows.find(one => same(one.companyId, storeId))
  const order = orders.find(orderId)
  // Stays undefined without an order, and the whole block of sale fields below then falls away.
  const sold = order && soldIn(order)
  return {
    ...common,
    ...sourceOf(booking),
    ...supportOf(booking),
    storeId,
    storeName: store?.name ?? '',
    storeLogo: store?.storeLogo,
    techType: accounts.find(booking.techId)?.type,
    bookingBeginTime: bookingDateTime,
    bookingEndTime: bookingOverTime,
    bookingCreateTime: createTime,
    creatorName: creator?.realName,
    creatorAvatar: creator?.avatar,
    itemImage: mainUrl,
    itemPrice: terracePrice ?? price,
    storeItemPrice: price,
    itemType: 'service',
    orderId,
    verifyId,
    ...(sold && {
      ...sold,
      saleFee: sum(sold.saleList.map(({ amount }) => amount)),
      orderItemList: [
        {
          ...sold,
          orderId: order.id,
          totalPrice: order.totalPrice,
          presentPrice: order.presentPrice,
          createTime: order.createTime,
        },
      ],
    }),
    ...(verifyId && consumedIn(verifyId)),
  }
}

/**
 * `refuse` must not return: callers use the result at once as a booking, without a check of their
 * own.
 */
const find = (id: unknown) => bookings.find(id) ?? refuse('预约不存在或已取消')

answer(bookingDashboardDetail, ({ bookingId }) => detailOf(find(bookingId)))

// Lists just the bookings that have support staff. The word may fit the customer's name or phone,
// or the name of the support staff.
answer(getCustomerServiceListPage, query =>
  paged(
    bookings.rows
      .filter(
        one =>
          one.supportStaffNo &&
          (!query.status || one.status === query.status) &&
          (!query.storeId || same(one.storeId, query.storeId)) &&
          (!query.bookingDate || dayOf(one) === query.bookingDate) &&
          (isAbout(one, query.keyWord) || supportStaff[one.supportStaffNo]?.includes(query.keyWord)),
      )
      .map(one => ({ ...told(one), ...supportOf(one), storeName: stores.find(one.storeId)?.name ?? '' })),
    query,
  ),
)
// The source has to match exactly here; unlike in the dashboard, leaving it out does not mean
// every source.
answer(bookingDashboardCustomerBookingList, query =>
  bookings.rows.filter(one => same(one.customerId, query.customerId) && one.source === query.source).map(withDay),
)

// The checks come before the removal, so an unknown or consumed booking leaves the table as it
// was. Once the row is gone, `seatsAt` no longer counts it and the seat is free.
answer(bookingDashboardCancel, id => {
  if (find(id).verifyId) refuse('已消耗的预约不能取消')
  bookings.remove(id)
})

/**
 * A booking can be settled once, from "0"; a second call finds another status and is refused. The
 * row is changed in place. With "2", for a guest who did not come, `seatsAt` skips the row and its
 * seat opens again.
 */
function settle(id: unknown, status: string) {
  const booking = find(id)
  if (booking.status !== '0') refuse('预约状态已变更，请刷新后重试')
  booking.status = status
}
answer(bookingDashboardSetArrived, id => settle(id, '1'))
answer(bookingDashboardSetNotArrived, id => settle(id, '2'))

/**
 * Picked for what their seeds hold: 6617 looks for an order with a consumption, and 6619 has
 * support staff as well.
 */
export const visits: Visits = {
  'pages/subscribe/subscribe': {},
  'pages/subscribe/details/details': { query: { id: 6617 } },
  'pages/CustomerServiceBooking/CustomerServiceBooking': { as: 'companyAdmin' },
  'pages/CustomerServiceBooking/detail/detail': { as: 'companyAdmin', query: { bookingId: 6619 } },
}
