/*
 * Answers what the home pages ask: figures, bookings and counts. The figures are fixed samples
 * picked by period, whereas the bookings are laid out around the current day, so there are some
 * for today whenever it runs. The remaining counts are read on each call, one from a small shared
 * sample and one from the orders table.
 */
import {
  getBookingDashboard,
  getHomeBookStatistics,
  getHomeStatistics,
  mobileMessageGetCount,
  sendInStoreReward,
} from '@/common/net/generalApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import type { Booking } from '@/common/net/records/booking'
import type { HomeStatistics, Period } from '@/common/net/records/statistics'
import { $day } from '@/common/utils/day'
import type { Visits } from './kit'
import { answer, paged, refuse, sample, table } from './kit/server'
import { members } from './members'
import { orders } from './orders'
import p1 from './pictures/p1.svg?inline'
import p2 from './pictures/p2.svg?inline'
import p3 from './pictures/p3.svg?inline'

/** What the home tabs tell at a glance. */

const today: HomeStatistics = {
  storeTodayRevenue: 8460,
  storeCompareYesterdayRevenue: -1260,
  todayVerifyConsumeRevenue: 5230.5,
  compareYesterdayVerifyConsumeRevenue: 0,
  todayOrderAmount: 12,
  compareYesterdayOrderAmount: 3,
  todayArrivalAmount: 18,
  compareYesterdayArrivalAmount: -2,
  todayAverageRevenue: 470,
  compareYesterdayAverageRevenue: 12.5,
  todayNewCustomerTotal: 0,
  compareYesterdayNewCustomerTotal: -1,
}

/**
 * Each period starts from the same figures for today and adds its own totals. Some comparisons are
 * negative, some zero and some left out, so a reader must cope with undefined: the year, for one,
 * has no compareAverageRevenue.
 */
export const figures = sample<Record<Period['dateType'], HomeStatistics>>(() => ({
  month: {
    ...today,
    storeRevenue: 186420.5,
    storeCompareRevenue: 12480,
    verifyConsumeRevenue: 97315,
    compareVerifyConsumeRevenue: -4380.75,
    orderAmount: 264,
    arrivalAmount: 412,
    compareArrivalAmount: 36,
    averageRevenue: 452.48,
    compareAverageRevenue: -8.2,
    newCustomerTotal: 41,
    compareNewCustomerTotal: 0,
  },
  year: {
    ...today,
    storeRevenue: 2140660.8,
    storeCompareRevenue: 0,
    verifyConsumeRevenue: 1536208.25,
    orderAmount: 3108,
    arrivalAmount: 4870,
    compareArrivalAmount: 0,
    averageRevenue: 439.56,
    newCustomerTotal: 506,
    compareNewCustomerTotal: 88,
  },
  '': {
    ...today,
    storeRevenue: 42318,
    storeCompareRevenue: 2210,
    verifyConsumeRevenue: 0,
    arrivalAmount: 96,
    compareArrivalAmount: 5,
    averageRevenue: 440.81,
    compareAverageRevenue: 3.1,
    newCustomerTotal: 9,
  },
}))

/**
 * The first number is the distance from today in days; the optional fourth is a position in
 * members.rows, not a member id. Rows run from the latest to the earliest, and nothing here sorts
 * them afterwards.
 */
const booked: [day: number, time: string, status: string, member?: number, techName?: string, goodsName?: string][] = [
  [2, '11:00', '0', 4, '周敏', '热石背部放松 90分钟'],
  [1, '15:30', '0', 2, '阿依古丽·买买提江', '肌底焕活精华导入护理（加强）'],
  [0, '16:30', '0', 0, '周敏', '深层补水护理'],
  [0, '15:00', '0', undefined, undefined, '肩颈舒缓 60分钟'],
  [0, '14:00', '1', 2, '陈思雨', '肌底焕活精华导入护理（加强）'],
  [0, '13:30', '4', 5, '刘洋', '经络疏通'],
  [0, '10:30', '1', 3, '周敏', '眼周护理'],
  [0, '10:00', '2', 1, '王璐'],
  [-1, '17:00', '1', 0, '周敏', '舒敏修护'],
  [-1, '11:30', '1', 4, '陈思雨', '头皮养护舒缓 45分钟'],
  [-2, '16:00', '2', undefined, '王璐', '足部舒压'],
  [-2, '09:30', '1', 1, '周敏', '清洁焕亮护理'],
]
/**
 * Matched by the same position as the member. The second has no picture, and positions 4 and 5 lie
 * past the end and give undefined as well.
 */
const faces = [p1, undefined, p3, p2]

/**
 * Compares with undefined because 0 is a real position, the first member. Without a member, false
 * is spread, which adds nothing, so the booking has no customer fields. The first row becomes
 * 6601, two days ahead at 11:00:00.
 */
export const bookings = table<Booking & { id: number }>(() =>
  booked.map(([day, time, status, member, techName, goodsName], at) => ({
    id: 6601 + at,
    status,
    ...(member !== undefined && {
      customerId: members.rows[member]!.id,
      customerName: members.rows[member]!.nickname,
      customerAvatar: faces[member],
    }),
    bookingDateTime: `${$day().add(day, 'day').format('YYYY-MM-DD')} ${time}:00`,
    techName,
    goodsName,
  })),
)

/**
 * The number sits in an object, so a change to count shows in the next answer.
 */
export const todos = sample(() => ({ count: 5 }))

// The period is the key itself, so figures needs an entry for any dateType that is asked for.
answer(getHomeStatistics, ({ dateType }) => figures.value[dateType])
// Today's bookings are counted by calendar day, six in the samples. The total adds the rows to a
// fixed base: 1848 + 12 = 1860.
answer(getHomeBookStatistics, () => ({
  todayTotal: bookings.rows.filter(({ bookingDateTime }) => $day(bookingDateTime).isSame($day(), 'day')).length,
  totalCount: 1848 + bookings.rows.length,
}))
answer(getBookingDashboard, query => ({ pageValues: paged(bookings.rows, query) }))
answer(mobileMessageGetCount, () => todos.value.count)
answer(examineStatusOrderCount, () => orders.rows.filter(({ examineStatus }) => examineStatus === '0').length)
// The parameter is cast because its type doesn't offer activityId. A missing or zero id is
// refused; otherwise the answer is empty.
answer(sendInStoreReward, reward =>
  (reward as { activityId?: number }).activityId ? undefined : refuse('二维码无效，请重新扫描'),
)

export const visits: Visits = {
  'pages/singStore-home/index': {},
  'pages/singStore-home/functionSetLocation': {},
  'pages/singStore-home/bannerList/bannerList': {},
  'pages/singStore-staging/index': {},
}
