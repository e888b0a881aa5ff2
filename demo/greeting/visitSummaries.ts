/*
 * Counts and lists call-backs by state and period. A technician's figures come from calls, one row
 * per customer, and the store's from told, one row per task; both are built anew from the shared
 * tables for each answer, so a call just finished counts at once. A row is given a time first, and
 * the period is tested against that time.
 */
import {
  getReviewStatistics,
  getReviewStatisticsList,
  getRreviewPage,
  getStoreReviewStatisticsItemDetail,
  storeReviewStatistics,
  storeReviewStatisticsItemDetail,
} from '@/common/net/generalApi'
import { now, today } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members } from '../member/members'
import { byDays, isWithin } from '../order/orderActions'
import { me } from '../staff/people'
import { entries, statusOf, tasks, toldTask } from './visitTasks'

/** How the calls stand: a technician's own one by one, the store's by their tasks. */

/** What still waits is of today. */
const dayOf = (endDate: string) => (endDate > today() ? now() : `${endDate} 18:00:00`)

/**
 * Joins the entries of whoever is signed in with their task and customer. A customer who is not
 * found leaves name and phone undefined, but the row still counts.
 */
const calls = () =>
  entries.rows
    .filter(({ techId }) => same(techId, me().id))
    .map(({ taskId, customerId, remark, finishTime }) => {
      const { title, endDate } = tasks.find(taskId)!
      const { nickname: customerName, mobilePhone } = members.find(customerId) ?? {}
      const status = statusOf(Boolean(remark), endDate)
      // The time a call was finished goes first. Without one the due date decides: a task due in
      // three days counts as now, one due four days ago as that day at 18:00.
      return { customerName, mobilePhone, title, remark, status, updateTime: finishTime ?? dayOf(endDate) }
    })
/**
 * toldTask counts just the calls that the signed-in person may see, so these rows differ between a
 * technician and the others.
 */
const told = () => tasks.rows.map(toldTask)

// With technician 3002 signed in and a period covering all the sample calls, this gives 3 done, 2
// not yet and 1 timed out.
answer(getReviewStatistics, ({ date }) => {
  const found = calls().filter(({ updateTime }) => isWithin(updateTime, date))
  const count = (status: string) => found.filter(one => one.status === status).length
  return { done: count('1'), notYet: count('0'), timeOut: count('2') }
})
answer(getReviewStatisticsList, ({ date, status, ...query }) =>
  paged(
    calls().filter(one => one.status === status && isWithin(one.updateTime, date)),
    query,
  ),
)
// The position in the list is the state itself, 0, 1 and 2 as statusOf gives them, so the names
// can't be reordered. itemType goes out as text because the daily detail compares it strictly with
// a status.
answer(storeReviewStatistics, period => ({
  list: ['未回访', '已回访', '已超时'].map((itemName, itemType) => ({
    itemName,
    itemType: `${itemType}`,
    count: told().filter(({ status, endDate }) => same(status, itemType) && isWithin(dayOf(endDate), period)).length,
  })),
}))
// 回访管理 names no period, and for all tasks no state either
answer(getRreviewPage, ({ date, status, ...query }) =>
  paged(
    told().filter(
      one =>
        (status === undefined || one.status === status) && (date === undefined || isWithin(dayOf(one.endDate), date)),
    ),
    query,
  ),
)

// isThen tells whether a time falls on the day being counted. This call answers with the bare
// list, the next one with all that byDays returns.
answer(
  getStoreReviewStatisticsItemDetail,
  ({ status, month }) =>
    byDays(month, isThen => ({
      num: calls().filter(one => one.status === status && isThen(one.updateTime)).length,
    })).list,
)
answer(storeReviewStatisticsItemDetail, ({ itemType, date }) =>
  byDays(date, isThen => ({
    count: told().filter(({ status, endDate }) => status === itemType && isThen(dayOf(endDate))).length,
  })),
)

export const visits: Visits = {
  'pages/techStatistics/visitStatistics/visitStatistics': { as: 'technician' },
  'pages/techStatistics/visitStatistics/history/history': { as: 'technician' },
  'pages/storeVisitStatistics/storeVisitStatistics': { taps: ['月', '已超时'] },
  'pages/storeVisitStatistics/detailed/detailed': {},
}
