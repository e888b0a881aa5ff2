/*
 * Answers the requests that staff pages make about technicians: the list, one technician's
 * earnings, examination records and the orders she takes part in. Accounts, orders and commission
 * rules come from neighbouring modules and are read again on each request. The examinations live
 * here in the `assessments` table, which the list handler reads and the add handler extends, so a
 * new record shows up on the next listing. `visits` then names pages with the role and query they
 * are opened with.
 */
import {
  addAssessRecord,
  getAssessRecordList,
  getTechnicianList,
  getTechnicianStatistics,
  getUserOrderPageList,
} from '@/common/net/generalApi'
import type { AssessRecord } from '@/common/net/records/assessment'
import type { SummaryPeriod } from '@/common/net/records/summary'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, bare, listed, paged, table } from '../kit/server'
import { isWithin } from '../order/orderActions'
import { orders } from '../order/orders'
import { commissionOf, feeOf, servedBy, soldBy } from '../statistics/technicianFigures'
import { accountOf, below, gradeOf, sharesOf } from './staff'

/** Technicians as their company sees them: work, figures, examinations, orders. */

answer(getTechnicianList, ({ companyCode, keyword = '', status, ...query }) =>
  listed(
    below(companyCode)
      .filter(
        ({ type, realName, mobilePhone, workState }) =>
          type === 'technician' &&
          `${realName} ${mobilePhone}`.includes(keyword) &&
          (status === undefined || same(workState ?? 0, status)),
      )
      .map(one => ({
        id: one.id,
        name: one.realName,
        avatar: one.avatar,
        phone: one.mobilePhone,
        gradeName: gradeOf(one),
        status: one.workState ?? 0,
        scoreInt: Math.round(one.score ?? 0),
        accountStatus: one.isLocked ? 'locked' : 'valid',
        workStatus: one.jobStatus ?? 0,
      })),
    query,
  ),
)

/** A day, a week, a month or a year; without any of them all that there is. Read off what she has sold and served. */
answer(getTechnicianStatistics, ({ techId, date }) => {
  // The period arrives in `date` and is converted with `Number` before `isWithin` judges the
  // creation time. Sales and services pass through this same test, so both commissions cover the
  // same span.
  const isThen = ({ createTime }: { createTime?: string }) =>
    date === undefined || isWithin(createTime, Number(date) as SummaryPeriod)
  // An order can count on both sides: what she sold earns `commissionOf`, what she served earns
  // `feeOf`. `commissionPrice` adds the two, and `reception` counts distinct customers, so three
  // services for one customer make one reception.
  const [sold, served] = [soldBy(techId).filter(isThen), servedBy(techId).filter(isThen)]
  const salesCommission = sum(sold.map(order => commissionOf(order, techId)))
  const manualCommission = sum(served.map(one => feeOf(one, techId)))
  return {
    saleIncome: sum(sold.map(({ payPrice }) => payPrice)),
    salesCommission,
    manualCommission,
    commissionPrice: sum([salesCommission, manualCommission]),
    reception: new Set(served.map(({ customerId }) => customerId)).size,
    serviceOrder: served.length,
    serveClients: served.length,
  }
})

const examined = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD 15:30:00')
/**
 * The first technician gets twelve records, the other two get two each. Ids leave room for twenty
 * per person: 5200 to 5211, then 5220 and 5221, then 5240 and 5241; more than twenty for one
 * person would collide with the next. The second of every four records is failed, so each
 * technician has at least one failure.
 */
export const assessments = table<AssessRecord & { id: number }>(() =>
  [3002, 3102, 3103].flatMap((techId, person) =>
    Array.from({ length: person ? 2 : 12 }, (_, at) => ({
      id: 5200 + person * 20 + at,
      techId,
      assessName: `${$day()
        .subtract(at + 1, 'month')
        .format('M月')}技能考核`,
      checkItemName: ['深层补水护理', '肩颈舒缓手法', '客户接待礼仪'][at % 3]!,
      checkStyle: at % 3,
      checkDate: examined(at * 30 + 4),
      result: at % 4 === 1 ? ('un_pass' as const) : ('pass' as const),
      assessContent: '手法连贯，力度均匀；产品用量需再控制。',
    })),
  ),
)
/**
 * Labels by which a keyword can find a result. They are compared whole, because 通过 is also part of
 * 不通过 and a partial match would mix passed with failed.
 */
const results: Record<string, string> = { pass: '通过', un_pass: '不通过' }
/** A technician's own, or what one word finds among all. */
answer(getAssessRecordList, ({ techId, ...query }) => {
  const { keyword = '' } = query as { keyword?: string }
  const told = assessments.rows.map(one => {
    // Name and avatar are joined in on each request, as the record itself keeps only `techId`. The
    // empty default lets the name search run when an account gives no name.
    const { realName: techName = '', avatar } = accountOf(one.techId)
    return { ...one, techName, avatar }
  })
  const found = told.filter(({ techName, result }) => techName.includes(keyword) || results[result] === keyword)
  // With a `techId` the keyword has no effect, since that branch filters `told` and not `found`.
  return paged(techId === undefined ? found : told.filter(one => same(one.techId, techId)), query)
})
answer(addAssessRecord, record => {
  assessments.add(record)
  return bare({ statusCode: 200 })
})

// Named sellers decide alone: an order whose `sellers` is an empty list belongs to nobody here.
// Only when the field is missing does a share in the order count, and a share of 0 counts as none.
answer(getUserOrderPageList, ({ userId, ...query }) =>
  paged(
    orders.rows.filter(({ id, sellers }) =>
      sellers ? sellers.some(({ saleId }) => same(saleId, userId)) : sharesOf(id)[userId],
    ),
    query,
  ),
)

const her = { as: 'companyAdmin', query: { id: 3002 } } as const

export const visits: Visits = {
  'pages/assessManage/assessManage': { as: 'companyAdmin' },
  'pages/techExamine/techExamineList': { as: 'technician' },
  'pages/techExamine/techExamineDetail': {
    as: 'technician',
    query: {
      selectItem: assessments.rows[0],
    },
  },
  'pages/technician/technicianList': { as: 'companyAdmin' },
  'pages/technician/technicianListDetail/technicianListDetail': {
    as: 'companyAdmin',
    query: { id: 3002, statusName: '上班中', scoreInt: 4 },
  },
  'pages/technician/technicianListDetail/worksheet/worksheet': her,
  'pages/technician/technicianListDetail/checkRecord/checkRecord': her,
  'pages/technician/technicianListDetail/dailyReport/dailyReport': her,
  'pages/technician/technicianListDetail/memberAppraise/memberAppraise': her,
  'pages/mine/worksheet/worksheet': { as: 'technician' },
  'pages/technician/addAppraisalRecord/addAppraisalRecord': { as: 'companyAdmin', query: { techId: 3102 } },
  'pages/technician/Schedue/Schedue': { as: 'companyAdmin' },
  'pages/technician/Schedue/schedueDetail/schedueDetail': { as: 'companyAdmin' },
}
