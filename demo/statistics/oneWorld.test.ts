import { expect, test } from 'vitest'
import { open, type Role } from '#demo/kit/testing'
import { getGivePage, getOSRevenueStatistics, getOSSendStatistics } from '@/common/net/dashboardApi'
import {
  bookingDashboardTechView,
  getHomeBookStatistics,
  getHomeStatistics,
  getMemberDetailCardStatData,
  getProjectAnalysisStatus,
  getProjectCardAnalysisStatus,
} from '@/common/net/generalApi'
import { createOrder } from '@/common/net/offlineOrderApi'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { orders } from '../order/orders'
import { ago } from '../store/openingHours'

/** What one page tells another one tells, too. */

const month = { dateType: 'month', beginDate: '2026-12-01', endDate: '' } as const
const days = { beginDate: '2026-12-01', endDate: '2026-12-31' }
const signIn = (as: Role) => open('pages/singStore-home/change-account', {}, { as })

test('the store’s home says what the figures behind it say', async () => {
  await signIn('storeAdmin')
  const [home, behind] = [await getHomeStatistics(month), await getOSRevenueStatistics(month as never)]
  expect(home.data!.storeRevenue).toBe(behind.data!.allRevenue)
  const booked = await getHomeBookStatistics({})
  const board = await bookingDashboardTechView({
    ...{ bookingDate: '2026-12-22', storeId: 34, timeType: 30 },
    statusList: [0, 1, 2],
  })
  const { 0: coming, 1: came, 2: stayedAway } = board.data!.statusMap!
  expect(booked.data!.todayTotal).toBe(coming! + came! + stayedAway!)
})

test('an order stands in the list at what it was billed at, also where the platform sells for less', async () => {
  await signIn('storeAdmin')
  const serviceList = [7003, 7004].map((serviceId, at) => ({ serviceId, num: 1, changePrice: [168, 268][at] }))
  const sale = { userId: 501, storeId: 34, payMode: 'wx', customPayPrice: '406.00', createTime: '2026-12-22 14:00:00' }
  const serviceOrderSaveCmd = { ...sale, serviceList, sellers: [], certificate: [] }
  const { data } = await createOrder({ createType: 'service', serviceOrderSaveCmd } as never)
  const { totalPrice, items } = orders.find(data!.id)!
  expect([totalPrice, sum(items.map(({ goodsPayPrice }) => goodsPayPrice))]).toEqual([406, 406])
})

test('the stores’ gifts come to what the company’s home says', async () => {
  await signIn('companyAdmin')
  const whole = await getOSSendStatistics(month as never)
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
  expect(orders.rows.filter(({ createTime }) => $day(createTime).hour() < 10)).toEqual([])
  const times = Array.from({ length: 60 }, (_, hours) => ago(hours))
  expect(times).toEqual([...times].sort().reverse())
  expect(times[0]! <= $day().format('YYYY-MM-DD HH:mm:ss')).toBe(true)
})
