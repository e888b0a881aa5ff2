/*
 * Lets a store plan call-backs and follow how far its technicians have come. Planning writes one
 * task and an entry per customer into the tables that the visit tasks hold, so the technicians'
 * lists show them as well. The progress call groups the entries of a task by technician and names
 * each group by its first entry; the detail call takes that entry's id and finds the whole group
 * again.
 */
import {
  addreview,
  getReviewCustomers,
  getReviewInfo,
  getRreviewDetail,
  getSpeechTemplate,
  getSspeechArt,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import type { Visits } from '../kit'
import { answer, paged, refuse } from '../kit/server'
import { members } from '../member/members'
import { accounts } from '../staff/people'
import { entries, speeches, speechTemplates, statusOf, tasks } from './visitTasks'

/** Return visits as the store plans them, and what its technicians have made of them. */

answer(addreview, ({ customers, ...task }) => {
  // The task goes in first because its entries need the new id.
  const { id: taskId } = tasks.add(task)
  // toReversed walks a copy, so the customers sent stay in their order. A customer without a
  // technician gives an entry with techId undefined, and the empty remark marks the call as not
  // yet made.
  for (const { id, belongingTechnician: techId } of customers.toReversed())
    entries.add({ taskId, techId, customerId: Number(id), remark: '' })
})

const nameOf = (techId?: Id) => accounts.find(techId)?.realName

answer(getReviewInfo, id => {
  const { remark, endDate } = tasks.find(id) ?? refuse('任务不存在')
  const calls = entries.rows.filter(({ taskId }) => same(taskId, id))
  // A Set keeps the order of first appearance, and entries without a technician form a group of
  // their own. For task 9504 this gives 3102 with one call and 3103 with two, of which one is
  // done.
  return [...new Set(calls.map(({ techId }) => techId))].map(techId => {
    // Never empty, since techId was taken from these same calls; that is why own[0] can be read
    // without a test.
    const own = calls.filter(call => call.techId === techId)
    return {
      id: own[0]!.id,
      techId,
      nickName: nameOf(techId),
      customerNames: own.map(({ customerId }) => members.find(customerId)?.nickname ?? ''),
      endDate,
      remark,
      doneTaskCount: own.filter(call => call.remark).length,
      allTaskCount: own.length,
    }
  })
})
// reviewId is the id of an entry here, not of a task. Task and technician are read from that
// entry, and all entries sharing both are listed.
answer(getRreviewDetail, ({ reviewId, ...query }) => {
  const { taskId, techId } = entries.find(reviewId) ?? refuse('任务不存在')
  const { endDate } = tasks.find(taskId)!
  return paged(
    entries.rows
      .filter(call => call.taskId === taskId && call.techId === techId)
      .map(({ customerId, remark }) => ({
        techName: nameOf(techId),
        customerName: members.find(customerId)?.nickname,
        endDate,
        status: statusOf(Boolean(remark), endDate),
        remark,
      })),
    query,
  )
})

/** Without a service all who have booked. */
answer(getReviewCustomers, service =>
  members.rows.filter(({ id }) =>
    bookings.rows.some(({ customerId, goodsId }) => same(customerId, id) && (!service || same(goodsId, service))),
  ),
)

answer(getSpeechTemplate, () => speechTemplates)
// Without a title the search text is empty and matches any speech that has one. Type 2 with 时间
// leaves just the speech 最近没时间.
answer(getSspeechArt, ({ type, title = '', ...query }) =>
  paged(
    speeches.filter(one => same(one.tplId, type) && one.title?.includes(title)),
    query,
  ),
)

const as = 'companyAdmin'
/**
 * The reviewId 9569 is the nineteenth entry of the visit tasks (9551 + 18), the first of
 * technician 3103 for task 9504. Their order there decides whether it still fits.
 */
export const visits: Visits = {
  'pages/reviewManagement/reviewManagement': { as },
  'pages/reviewManagement/addReview': {
    as,
    picked: {
      selectCustomer: [
        [
          { id: '501', belongingTechnician: 3002, nickname: '林晓燕' },
          { id: '505', nickname: '阿依古丽·买买提江·欧阳若曦' },
        ],
      ],
    },
    taps: ['请选择回访截止时间', '确定', '护理后回访'],
  },
  'pages/reviewManagement/returnVisitor': { as, taps: ['林晓燕', '何丽华'] },
  'pages/reviewManagement/returnServeVisitor': { as, taps: ['全部', '重置', '林晓燕'] },
  'pages/reviewManagement/reviewVisitTemplate': { as, taps: ['皮肤还是有点干'] },
  'pages/reviewManagement/reviewDetail': { as, query: { id: 9504, title: '疗程中段回访', tplId: 1 } },
  'pages/reviewManagement/reviewDetailInfo': { as, query: { reviewId: 9569, techId: 3103 } },
  'pages/reviewManagement/reviewVisitTemplateDetail': { as, query: { tplId: 1 } },
}
