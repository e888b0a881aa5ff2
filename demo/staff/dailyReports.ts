import { addReport, getReportList, getTodayData } from '@/common/net/generalApi'
import type { DailyFigures, DailyReport } from '@/common/net/records/dailyReport'
import { $day, now, today } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import { entries } from '../greeting/visitTasks'
import { servedBy, soldBy } from '../home/technicianFigures'
import type { Visits } from '../kit'
import { answer, paged, table } from '../kit/server'
import { accounts, me } from './people'

/** What staff report at the end of a day. */

interface SampleReport extends DailyReport {
  id: number
  techId: number
}

const at = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD 20:45:10')
const figures: DailyFigures = {
  allIncome: 2680,
  reception: 6,
  serviceCustomer: 5,
  bookingNum: 4,
  verifyAmount: 1320.5,
  salesNum: 3,
  reviewNum: 2,
}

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
])

answer(getTodayData, () => {
  const { id } = me()
  const isToday = (time = '') => time.startsWith(today())
  const sold = soldBy(id).filter(({ createTime }) => isToday(createTime))
  const served = servedBy(id).filter(({ createTime }) => isToday(createTime))
  const booked = bookings.rows.filter(one => same(one.techId, id) && isToday(one.bookingDateTime))
  const customers = new Set(served.map(({ customerId }) => customerId))
  return {
    allIncome: sum(sold.map(({ payPrice }) => payPrice)),
    reception: booked.filter(({ status }) => status !== '0').length,
    serviceCustomer: customers.size,
    bookingNum: booked.length,
    verifyAmount: sum(served.flatMap(({ itemList }) => (itemList ?? []).map(({ servicePrice }) => servicePrice))),
    salesNum: sold.length,
    reviewNum: entries.rows.filter(one => same(one.techId, id) && isToday(one.finishTime)).length,
  }
})
answer(addReport, report => {
  reports.add({ ...report, techId: me().id, createTime: now() })
})
answer(getReportList, query =>
  paged(
    reports.rows
      .filter(({ techId }) => same(techId, query.techId ?? me().id))
      .map(report => {
        const { realName, avatar } = accounts.find(report.techId)!
        return { ...report, creatorName: realName, creatorAvatar: avatar }
      }),
    query,
  ),
)

export const visits: Visits = {
  'pages/beautician-workbench/daily-report/index': { as: 'technician', taps: ['展开'] },
  'pages/beautician-workbench/daily-report/history-daily-report': { as: 'technician' },
}
