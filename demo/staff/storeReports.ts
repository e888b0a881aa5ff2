/*
 * Answers the managers' requests for daily reports and for how many technicians have written
 * today. What they may see is picked by ours: reports whose writer is below the signed-in user's
 * company, newest first. The lists then add the writer's details through signed and are cut into
 * pages.
 */
import { getStoreDailyList, getStoreDailyWriteNum } from '@/common/net/generalApi'
import { today } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { reports, signed } from './dailyReports'
import { accounts, me } from './people'
import { below } from './staff'

/** The reports of a store's staff, as its managers read them. */

const ours = (type?: string) => {
  const staff = below(me().companyCode)
  // Times are compared as text, and reports without one come last. The sort works on the filtered
  // copy, so the table keeps its order.
  return reports.rows
    .filter(report => (!type || report.type === type) && staff.some(({ id }) => same(id, report.techId)))
    .sort((one, other) => (other.createTime ?? '').localeCompare(one.createTime ?? ''))
}

answer(getStoreDailyList, ({ type, storeId, beginDate = '', endDate, keyword = '', ...query }) => {
  if (!storeId) return paged(ours(type || 'manager').map(signed), query)
  // A begin date of ten characters sorts before any time on that day, so the first day counts. The
  // end compares only the date part, which takes in the whole last day; without an end, '9' sorts
  // after every year that starts with 2.
  const found = ours()
    .filter(({ techId }) => same(accounts.find(techId)?.companyId, storeId))
    .map(signed)
    .filter(
      ({ creatorName, createTime = '' }) =>
        creatorName?.includes(keyword) && createTime >= beginDate && createTime.slice(0, 10) <= (endDate || '9'),
    )
  return paged(found, query)
})
answer(getStoreDailyWriteNum, () => {
  const technicians = below(me().companyCode).filter(({ type, jobStatus }) => type === 'technician' && !jobStatus)
  // A set, so two reports by one person count once. With 5 technicians on the job and 3 of them in
  // it, the answer is 3 and 2.
  const writers = new Set(
    ours('technician')
      .filter(({ createTime }) => createTime?.startsWith(today()))
      .map(({ techId }) => techId),
  )
  const hasWrite = technicians.filter(({ id }) => writers.has(id)).length
  return { hasWrite, notWrite: technicians.length - hasWrite }
})

export const visits: Visits = {
  'pages/storeManage/daily': { as: 'companyAdmin', query: { storeId: 34 } },
  'pages/storeManage/dailyDetails': { as: 'companyAdmin', query: { item: signed(reports.rows[0]!) } },
  'pages/dailyReportManagement/dailyReportManagement': { as: 'companyAdmin' },
  'pages/dailyReportManagement/historyDailyReport/historyDailyReport': { as: 'technician' },
  'pages/storeDailyReportManagement/storeDailyReportManagement': { as: 'companyAdmin', taps: ['技师日报'] },
  'pages/storeDailyReportManagement/writeDailyReport/writeDailyReport': { as: 'companyAdmin' },
  'pages/unreadDaily/unreadDaily': { as: 'companyAdmin' },
}
