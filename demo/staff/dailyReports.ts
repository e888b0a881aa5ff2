/*
 * Keeps the daily reports of staff and works out today's figures for a new one. The figures are
 * gathered from orders, bookings and visit entries of the people the caller answers for, then
 * partly replaced by the store's totals for managers. Adding stamps a report with its writer and
 * time, and listing joins the writer's name and picture to it.
 */
import { addReport, getReportList, getTodayData } from '@/common/net/generalApi'
import type { DailyFigures, DailyReport } from '@/common/net/records/dailyReport'
import { $day, now, today } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import { entries } from '../greeting/visitTasks'
import type { Visits } from '../kit'
import { answer, paged, table } from '../kit/server'
import { consumedIn, revenueIn } from '../statistics/companyFigures'
import { ordersIn } from '../statistics/storeDashboard'
import { servedBy, soldBy } from '../statistics/technicianFigures'
import { customersIn } from '../statistics/visitors'
import { ago } from '../store/openingHours'
import { accounts, me } from './people'
import { below } from './staff'

/** What staff report at the end of a day. */

interface SampleReport extends DailyReport {
  id: number
  /**
   * The account id of the writer; lists filter by it and signed looks it up.
   */
  techId: number
}

/**
 * The time of day is written into the format, where digits and colons stand for themselves: at(1)
 * is yesterday at 20:45:10.
 */
const at = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD 20:45:10')
/**
 * Shared by all samples; what differs has to follow the spread, as allIncome: 0 does in 9702.
 */
const figures: DailyFigures = {
  allIncome: 2680,
  reception: 6,
  serviceCustomer: 5,
  bookingNum: 4,
  verifyAmount: 1320.5,
  salesNum: 3,
  reviewNum: 2,
}

/**
 * The samples differ in shape on purpose of the lists: attachments may be filled, empty, null or
 * absent, and use two sets of field names. The last twelve have ids 9710 to 9721; every third,
 * from the first on, belongs to 3005 and the others to 3001.
 */
export const reports = table<SampleReport>(() => [
  {
    id: 9701,
    techId: 3002,
    type: 'technician',
    createTime: at(1),
    ...figures,
    completeJob:
      '上午完成 3 位顾客的深层补水护理，下午协助新同事熟悉仪器操作；傍晚回访了两位上周体验的顾客，其中一位预约了周六的肩颈舒缓。',
    unfinishedJob: '还有一位顾客没有接电话，明天上午再联系。',
    remark: '护理房 2 的加湿器有异响，请安排检修。',
    dailyResVoList: [
      { fileUrl: '/static-html/care.png', fileType: 'img' },
      { fileUrl: '/static-html/room.png', fileType: 'img' },
    ],
  },
  { id: 9702, techId: 3002, type: 'technician', createTime: at(2), ...figures, allIncome: 0, completeJob: '门店盘点' },
  {
    id: 9703,
    techId: 3102,
    type: 'technician',
    createTime: at(1),
    ...figures,
    completeJob: '接待四位顾客',
    dailyResVoList: null,
  },
  ...[3104, 3106, 3107].map((techId, nth) => ({
    id: 9704 + nth,
    techId,
    type: 'technician',
    createTime: ago(nth),
    ...figures,
    allIncome: 1980.5 + nth * 640,
    completeJob: ['接待两位老顾客，续了一张肩颈卡', '整理护理房，学习新仪器', '回访 5 位顾客'][nth],
  })),
  ...Array.from({ length: 12 }, (_, nth) => ({
    id: 9710 + nth,
    techId: nth % 3 ? 3001 : 3005,
    type: 'manager',
    createTime: at(nth + 1),
    ...figures,
    allIncome: 12860 + nth * 415.5,
    completeJob: ['早会布置本周目标，核对库存', '接待三位投诉顾客，均已安抚', '与技师逐一复盘业绩'][nth % 3],
    unfinishedJob: nth % 2 ? '' : '下周排班还差周日晚班',
    dailyResVoList: nth % 4 ? [] : [{ accessory: '/static-html/room.png', resType: 'img' }],
  })),
])

/** With the name and picture of its writer. */
export function signed(report: SampleReport): DailyReport {
  // Every techId must belong to an account, since the result is taken apart without a check.
  const { realName, avatar } = accounts.find(report.techId)!
  return { ...report, creatorName: realName, creatorAvatar: avatar }
}

answer(getTodayData, () => {
  const { id, type, companyId, companyCode } = me()
  // managers answer for all who work below them, and for what their home says
  const ids = type === 'technician' ? [id] : below(companyCode).map(one => one.id)
  // A record without a time becomes an empty string and so isn't counted as today's.
  const isToday = (time = '') => time.startsWith(today())
  const isOurs = (techId: unknown) => ids.some(one => same(one, techId))
  // Several people may lead to the same order. The Set drops repeats by identity, so it counts
  // once when they yield the same object.
  const sold = [...new Set(ids.flatMap(soldBy))].filter(({ createTime }) => isToday(createTime))
  const served = [...new Set(ids.flatMap(servedBy))].filter(({ createTime }) => isToday(createTime))
  const booked = bookings.rows.filter(one => isOurs(one.techId) && isToday(one.bookingDateTime))
  // Someone served twice today is one customer.
  const customers = new Set(served.map(({ customerId }) => customerId))
  const counted = {
    allIncome: sum(sold.map(({ payPrice }) => payPrice)),
    reception: booked.filter(({ status }) => status !== '0').length,
    serviceCustomer: customers.size,
    bookingNum: booked.length,
    verifyAmount: sum(served.flatMap(({ itemList }) => (itemList ?? []).map(({ servicePrice }) => servicePrice))),
    salesNum: sold.length,
    reviewNum: entries.rows.filter(one => isOurs(one.techId) && isToday(one.finishTime)).length,
  }
  if (type === 'technician') return counted
  const home = { dateType: 'day', storeId: companyId }
  // Managers keep reception, bookingNum and reviewNum from the count above; the other four come
  // from the store's figures.
  return {
    ...counted,
    allIncome: revenueIn(home).allRevenue,
    serviceCustomer: customersIn(home).currentStoreArrivalCustomerTotal,
    verifyAmount: consumedIn(home).totalVerifyAmount,
    salesNum: ordersIn(home).orderCurrentTotal,
  }
})
answer(addReport, report => {
  // The writer and the time come after the spread, so they win over anything sent under those
  // names.
  reports.add({ ...report, techId: me().id, createTime: now() })
})
// Without a techId people see their own reports.
answer(getReportList, query =>
  paged(reports.rows.filter(({ techId }) => same(techId, query.techId ?? me().id)).map(signed), query),
)

export const visits: Visits = {
  'pages/beautician-workbench/daily-report/index': { as: 'technician', taps: ['展开'] },
  'pages/beautician-workbench/daily-report/history-daily-report': { as: 'technician' },
}
