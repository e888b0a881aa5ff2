/*
 * Checks that figures given in several places agree with one another. Each test signs in first,
 * since some calls name no store and go by who is signed in, then asks the calls behind different
 * pages and compares their answers, at times with the rows in `orders` as well. `month` and `days`
 * describe the same period in two ways: by its kind with an open end, and by its first and last
 * day.
 */
import { expect, test } from 'vitest'
import { open, type Role } from '#demo/kit/testing'
import {
  getArrivedList,
  getBookingArrivedList,
  getConversionList,
  getGivePage,
  getOSArrivedStatistics,
  getOSBookingStatistics,
  getOSConversionStatistics,
  getOSRevenueStatistics,
  getOSSendStatistics,
  getRevenuePageStore,
} from '@/common/net/dashboardApi'
import {
  bookingDashboardTechView,
  getBusinessReport,
  getHomeBookStatistics,
  getHomeStatistics,
  getMemberDetailCardStatData,
  getMemberPageStatisticsData,
  getProjectAnalysisStatus,
  getProjectCardAnalysisStatus,
  getTechMyIncomeDetail,
  getTechnicianWalletStatistics,
  getTodayData,
} from '@/common/net/generalApi'
import { createOrder } from '@/common/net/offlineOrderApi'
import { getOrderList } from '@/common/net/orderApi'
import { $day, now, today } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { orders } from '../order/orders'
import { ago } from '../store/openingHours'
import { stores } from '../store/stores'

/** What one page tells another one tells, too. */

const days = {
  beginDate: $day().startOf('month').format('YYYY-MM-DD'),
  endDate: $day().endOf('month').format('YYYY-MM-DD'),
}
/**
 * The end stays empty here; where `days` is spread after it, the real last day takes its place.
 */
const month = { dateType: 'month', beginDate: days.beginDate, endDate: '' } as const
const signIn = (as: Role) => open('pages/singStore-home/change-account', {}, { as })

test('the store’s home says what the figures behind it say', async () => {
  await signIn('storeAdmin')
  const [home, behind] = [await getHomeStatistics(month), await getOSRevenueStatistics(month as never)]
  expect(home.data!.storeRevenue).toBe(behind.data!.allRevenue)
  // This call names no store while the board below asks for 34, so the test rests on the signed-in
  // admin belonging to that store.
  const booked = await getHomeBookStatistics({})
  const board = await bookingDashboardTechView({
    ...{ bookingDate: today(), storeId: 34, timeType: 30 },
    statusList: [0, 1, 2],
  })
  const { 0: coming, 1: came, 2: stayedAway } = board.data!.statusMap!
  expect(booked.data!.todayTotal).toBe(coming! + came! + stayedAway!)
})

test('a manager’s daily report tells what the home says of today', async () => {
  await signIn('storeAdmin')
  const [{ data: report }, { data: home }] = [await getTodayData(), await getHomeStatistics(month)]
  expect([report!.allIncome, report!.verifyAmount, report!.serviceCustomer]).toEqual([
    home!.storeTodayRevenue,
    home!.todayVerifyConsumeRevenue,
    home!.todayArrivalAmount,
  ])
})

test('a technician’s income is the sum of its entries and the basic pay', async () => {
  await signIn('technician')
  // Hides the outer `month`, as these calls take a plain year and month.
  const month = $day().format('YYYY-MM')
  const { data: income } = await getTechnicianWalletStatistics(month)
  // The page is made large enough for all entries; any left on a second page would be missing from
  // the sum.
  const { data: list } = await getTechMyIncomeDetail({ month, date: 2, pageNum: 1, pageSize: 999 } as never)
  // Entries of type 6 are taken off: 100 and a 30 of that type come to 70.
  const amounts = list!.records!.map(({ transactionType, amount }) => Number(amount) * (transactionType === 6 ? -1 : 1))
  expect(amounts).not.toContain(0)
  expect(sum([income!.allCommission, income!.commissionPrice])).toBe(sum([...amounts, income!.basePay]))
})

// Without a store the whole company is meant, which each call is told in its own way: by an empty
// string, by 12 or by undefined.
test.each([undefined, 34, 35])('store %s has as many customers wherever they are counted', async storeId => {
  await signIn('companyAdmin')
  const { data: tab } = await getMemberPageStatisticsData({ storeId: storeId ?? '' } as never)
  const date = $day().format('YYYY-MM')
  const { data: report } = await getBusinessReport({ date, dateType: 'month', storeId: storeId ?? 12 })
  const { data: home } = await getOSArrivedStatistics({ ...month, storeId })
  // The grades have to add up to all customers, so nobody may be missing from them or stand in
  // two.
  const groups = sum(report!.gradeList!.map(({ indicatorCount }) => indicatorCount!))
  expect([report!.customerNum, home!.count, groups]).toEqual(Array(3).fill(tab!.totalMember))
  expect(report!.activeCustomerNum).toBe(tab!.activeMember)
})

test.each([
  [getOSConversionStatistics, getConversionList],
  [getOSArrivedStatistics, getArrivedList],
  [getOSBookingStatistics, getBookingArrivedList],
])('behind a rate are as many customers as it says', async (rate, list) => {
  await signIn('companyAdmin')
  const { data } = await rate({ ...month, storeId: 34 })
  const asked = { ...month, ...days, storeId: 34, current: 1, keyWord: '' }
  // Status 2 asks for all, 1 for the finished and 0 for the rest, in the order of the counts
  // compared below; `Promise.all` keeps that order. Only `total` is read, so the length of a page
  // doesn't matter.
  const rows = await Promise.all((['2', '1', '0'] as const).map(status => list({ ...asked, status })))
  expect(rows.map(one => one.data!.total)).toEqual([data!.count, data!.finishedCount, data!.notFinishedCount])
})

test('behind a store’s revenue lie its own orders', async () => {
  await signIn('companyAdmin')
  for (const { id: storeId } of stores.rows) {
    const asked = { ...month, ...days, storeId, type: '', current: 1, size: 9999, keyWord: '' }
    const { data: whole } = await getOSRevenueStatistics({ ...month, storeId })
    const { data } = await getRevenuePageStore(asked as never)
    const billed = data!.records!
    // Every order billed must belong to the store asked for. A store that billed nothing gives an
    // empty set, hence the case without an id.
    expect(new Set(billed.map(({ orderId }) => orders.find(orderId)!.storeId))).toEqual(
      new Set(billed.length ? [storeId] : []),
    )
    expect(sum(billed.flatMap(({ itemList }) => itemList!.map(one => one.practicalAmount)))).toBe(whole!.allRevenue)
  }
})

test('an order that a wallet paid in part is listed with all that was paid', async () => {
  await signIn('storeAdmin')
  const { data } = await getOrderList({ orderType: '', payMode: 'wxAndWallet', pageSize: 99 } as never)
  // Without this an empty list would pass, as the loop would have nothing to check.
  expect(data!.records!.length).toBeGreaterThan(0)
  for (const { groupPrice, payPrice, walletPayPrice } of data!.records!)
    expect(groupPrice).toBe(sum([payPrice, walletPayPrice]))
})

test('an order stands in the list at what it was billed at, also where the platform sells for less', async () => {
  await signIn('storeAdmin')
  // The two prices come to 436 while 406 is billed below, so the 30 taken off must also show in
  // what the items were paid with, not just in the order's total.
  const serviceList = [7003, 7004].map((serviceId, at) => ({ serviceId, num: 1, changePrice: [168, 268][at] }))
  const sale = { userId: 501, storeId: 34, payMode: 'wx', customPayPrice: '406.00', createTime: now() }
  const serviceOrderSaveCmd = { ...sale, serviceList, sellers: [], certificate: [] }
  const { data } = await createOrder({ createType: 'service', serviceOrderSaveCmd } as never)
  const { totalPrice, items } = orders.find(data!.id)!
  expect([totalPrice, sum(items.map(({ goodsPayPrice }) => goodsPayPrice))]).toEqual([406, 406])
})

test('the stores’ gifts come to what the company’s home says', async () => {
  await signIn('companyAdmin')
  const whole = await getOSSendStatistics(month as never)
  // Hides the imported `stores`. One page has to hold all stores, or the sum falls short of the
  // company's.
  const stores = await getGivePage({ ...days, pageNum: 1, size: 50 } as never)
  expect(sum(stores.data!.records!.map(({ giveAllAmount }) => giveAllAmount))).toBe(whole.data!.allSendAmount)
})

test('services that were bought by themselves are worth something until they are used; labels differ by what has them', async () => {
  await signIn('storeAdmin')
  const { data } = await getMemberDetailCardStatData({ userId: 505, storeId: 34 } as never)
  expect(Number(data!.cardResidueAmount)).toBeGreaterThan(0)
  const [services, cards] = [
    await getProjectAnalysisStatus(days as never),
    await getProjectCardAnalysisStatus(days as never),
  ]
  expect(services.data).not.toEqual(cards.data)
})

test('nobody buys at night, and what came later stays later', async () => {
  await signIn('storeAdmin')
  // Compared with an empty list rather than by its length, so a failure shows the orders in
  // question.
  expect(orders.rows.filter(({ createTime }) => $day(createTime).hour() < 10)).toEqual([])
  const times = Array.from({ length: 60 }, (_, hours) => ago(hours))
  // Later hours back may give the same time but never a later one. The copy is needed because
  // `sort` works in place: sorting `times` itself would compare the list with itself. Sorting as
  // text works if the times are written from year down to second.
  expect(times).toEqual([...times].sort().reverse())
  expect(times[0]! <= $day().format('YYYY-MM-DD HH:mm:ss')).toBe(true)
})
