/*
 * Holds the call-back tasks and their entries, one per customer to be called, which planning and
 * statistics share. Whether a call is done is not stored but read from its remark: finishing
 * writes the remark, and states and counts follow on the next answer. callsOf limits a task to
 * what the signed-in person may see, and toldTask sums that up for the lists.
 */
import {
  getReviewDetailList,
  getReviewList,
  getReviewTemplateList,
  getSpeechTemplateList,
  reviewFinish,
  speechArtFindSpeech,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { SpeechArt, SpeechTemplate } from '@/common/net/records/visitTask'
import { $day, now, today } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { faces, members } from '../member/members'
import { me } from '../staff/people'

/** Customers whom technicians are to call back. */

interface SampleTask {
  id: number
  title: string
  /**
   * Instructions for the technician; what came of a call stands in the remark of the entry.
   */
  remark: string
  /**
   * Written as YYYY-MM-DD, so comparing it as text with today gives the order of the dates.
   */
  endDate: string
  tplId?: Id
}

interface SampleEntry {
  id: number
  taskId: number
  /** Nobody, where the customer belongs to nobody. */
  techId?: Id
  customerId: number
  /**
   * Empty as long as the call is to be made; any text makes it done.
   */
  remark: string
  /**
   * Set by reviewFinish. Sample calls with a remark have none, and the statistics then go by the
   * due date.
   */
  finishTime?: string
}

const day = (ahead: number) => $day().add(ahead, 'day').format('YYYY-MM-DD')

/**
 * Fifteen tasks, 9501 to 9515. The generated ones fall due at 1, -1, -3 and so on to -19 days, so
 * just the first of them is not past its date.
 */
export const tasks = table<SampleTask>(() => [
  {
    id: 9501,
    title: '冬日焕新护理回访',
    remark:
      '了解顾客做完深层补水护理后皮肤是否还紧绷，提醒家用面霜的用量；三个月没有来过的顾客，请一并告诉她们圣诞活动的时间，并问清楚方便到店的日子。',
    endDate: day(3),
    tplId: 1,
  },
  { id: 9502, title: '生日问候', remark: '', endDate: day(-4) },
  { id: 9503, title: '新客首次体验回访', remark: '问问对环境和手法的感受', endDate: day(-2), tplId: 2 },
  { id: 9504, title: '疗程中段回访', remark: '', endDate: day(5) },
  ...Array.from({ length: 11 }, (_, at) => ({
    id: 9505 + at,
    title: `沉睡顾客回访，第${at + 1}组`,
    remark: '三个月没有来过，问候一声',
    endDate: day(1 - at * 2),
  })),
])

/**
 * Twenty calls whose ids follow from their position, 9551 for the first. Add new ones at the end,
 * or ids used elsewhere, such as 9569, point to another call. In the generated ones the even
 * positions have a remark and so are done.
 */
const seeds: [taskId: number, techId: number, customerId: number, remark?: string][] = [
  [9501, 3002, 501],
  [9501, 3002, 502, '皮肤不紧绷了，想约周六下午的肩颈舒缓。'],
  [9501, 3002, 504],
  [9502, 3002, 503, '很开心收到祝福。'],
  [9503, 3002, 505, '觉得房间有点凉。'],
  [9503, 3002, 506],
  [9504, 3102, 501],
  ...Array.from({ length: 11 }, (_, at): (typeof seeds)[number] => [
    9505 + at,
    3103,
    507 + at,
    at % 2 ? '' : '没有接电话',
  ]),
  [9504, 3103, 502, '会带朋友一起来'],
  [9504, 3103, 503],
]

export const entries = table<SampleEntry>(() =>
  seeds.map(([taskId, techId, customerId, remark = ''], at) => ({ id: 9551 + at, taskId, techId, customerId, remark })),
)

/**
 * Done wins over late, so a finished call stays '1' after its due date. An open one turns '2' the
 * day after; on the due date itself it is still '0'.
 */
export const statusOf = (isDone: boolean, endDate: string) => (isDone ? '1' : endDate < today() ? '2' : '0')

/** A technician has her own, the others follow what all of them do. */
const callsOf = (task: unknown) =>
  entries.rows.filter(
    ({ taskId, techId }) => same(taskId, task) && (me().type !== 'technician' || same(techId, me().id)),
  )

/**
 * A task is done when all the calls seen here are: for technician 3002 task 9501 has 1 of 3 and is
 * due in three days, so it is '0'. With no calls at all, 0 equals 0 and the status is '1';
 * getReviewList filters such tasks out beforehand.
 */
export function toldTask(task: SampleTask) {
  const own = callsOf(task.id)
  const done = own.filter(({ remark }) => remark).length
  return {
    ...task,
    status: statusOf(done === own.length, task.endDate),
    customerNames: own.map(({ customerId }) => members.find(customerId)?.nickname ?? ''),
    doneTaskCount: done,
    allTaskCount: own.length,
  }
}

// A technician thus sees the tasks in which she has a call of her own.
answer(getReviewList, query => paged(tasks.rows.filter(({ id }) => callsOf(id).length).map(toldTask), query))
// Here reviewId is the id of a task, and the rows carry the entry ids that reviewFinish expects.
answer(getReviewDetailList, ({ reviewId, ...query }) => {
  const { endDate } = tasks.find(reviewId) ?? refuse('任务不存在')
  return paged(
    callsOf(reviewId).map(({ id, customerId, remark }) => ({
      id,
      remark,
      endDate,
      avatar: faces[customerId],
      nickName: members.find(customerId)?.nickname,
      status: statusOf(Boolean(remark), endDate),
    })),
    query,
  )
})
// Writes into the entry itself, found by its own id. An empty remark would set the time and still
// leave the call open.
answer(reviewFinish, ({ reviewInfoId, remark }) => {
  Object.assign(entries.find(reviewInfoId) ?? refuse('回访记录不存在'), { remark, finishTime: now() })
})

export const speechTemplates: SpeechTemplate[] = [
  { id: 1, tplName: '护理后回访' },
  { id: 2, tplName: '新客首次体验' },
]
/**
 * tplId ties a speech to one of the templates above.
 */
export const speeches: (SpeechArt & { tplId: number })[] = [
  {
    id: 1,
    tplId: 1,
    title: '皮肤还是有点干',
    ask: '做完护理两天，脸上还是有点干，正常吗？',
    answer:
      '<p><b>先安抚，再给建议。</b></p><p>“冬天室内暖气足，护理后头三天皮肤在吸收，偶尔觉得干是正常的。今晚洗完脸三分钟内先拍精华水，再厚敷一层面霜，明早您会觉得软很多。”</p><ul><li>确认她没有自己去角质</li><li>提醒每天喝够水</li><li>三天后仍不舒服，请她到店免费检测</li></ul>',
  },
  {
    id: 2,
    tplId: 2,
    title: '价格有点高',
    ask: '别家的体验价更便宜。',
    answer: '<p>“您关心价格很正常，我们的体验包含检测和两次回访。”</p>',
  },
  { id: 3, tplId: 2, title: '最近没时间', ask: '最近太忙了，过阵子再说吧。', answer: '' },
]

// The field is renamed to said so that it doesn't hide the answer function inside the callback.
answer(getReviewTemplateList, id =>
  speeches.filter(({ tplId }) => same(tplId, id)).map(({ ask, answer: said }) => ({ ask, answer: said })),
)
answer(getSpeechTemplateList, () => speechTemplates)
answer(speechArtFindSpeech, () => speeches)

const as = 'technician'
export const visits: Visits = {
  'pages/returnVisit/returnVisit': { as: 'companyAdmin' },
  'pages/returnVisit/returnVisitDetail/returnVisitDetail': { as: 'companyAdmin', query: { selectId: 9501 } },
  'pages/returnVisit/returnVisitTemplate/returnVisitTemplate': { as: 'companyAdmin', query: { tplId: 1 } },
  'pages/beautician-workbench/customer-interview/index': { as },
  'pages/beautician-workbench/customer-interview/task-detail': { as, query: { id: 9501 } },
  'pages/beautician-workbench/customer-interview/speech-templates': { as },
}
