import { del, endpoint, get, type Id, once, post, put, strict } from '../endpoint'
import type { Clue, ClueCmd, ClueCounts, ClueDetail, ClueQuery, ClueScope } from '../records/clue'
import type { Page } from '../records/common'
import type {
  CustomGreeting,
  GreetingCmd,
  GreetingDetail,
  GreetingMaster,
  GreetingQuery,
  UserCareClassify,
} from '../records/greeting'
import type { SuggestedConfTask } from '../records/indicators'
import type { Member } from '../records/member'
import type { SummaryPeriod } from '../records/summary'
import type { Task, TaskCmd, TaskDetail, TaskQuery } from '../records/task'
import type {
  CountedReview,
  ReviewCmd,
  ReviewCounts,
  ReviewInfo,
  ReviewResult,
  ReviewTask,
  ReviewTechTask,
  ReviewVisit,
  ReviewVisitQuery,
  SpeechArt,
  SpeechTemplate,
} from '../records/visitTask'
import { port_9100, port_9200 } from '../Service'

export const addGreetingRecord = once(post<GreetingCmd | CustomGreeting>(port_9200, '/greetingDetail/addGreeting'))
export const addTask = once(post<TaskCmd>(port_9100, '/task', strict))
export const addreview = once(post<ReviewCmd>(port_9100, '/app/review/save'))
export const clueCreate = once(post<ClueCmd>(port_9100, '/clue/create'))
export const clueUpdate = post<ClueCmd & { id: Id }>(port_9100, '/clue/update')
export const clueUpdateFollower = get<{ clueId: Id; follower: Id }>(port_9100, '/clue/updateFollower')
export const delAllTask = del<Id>(port_9100, '/task/deleteByPriority/{id}')
export const deleteTask = del<Id>(port_9100, '/task/{id}', strict)
export const editGreetingRecords = once(
  post<CustomGreeting>(port_9200, '/greetingDetail/updateGreetingById'),
  ({ id }) => `greeting ${id}`,
)
export const editTask = put<TaskCmd>(port_9100, '/task', strict)
export const getClueCount = get<ClueScope, ClueCounts | null>(port_9100, '/clue/count')
export const getClueDetail = get<{ clueId: Id }, ClueDetail | null>(port_9100, '/clue/detail')
export const getClueList = get<ClueQuery, Page<Clue> | null>(port_9100, '/clue/list')
export const getGreetingTemplate = get<{ current: number; size: number; typeId?: Id }, Page<GreetingMaster> | null>(
  port_9200,
  '/greetingmaster/page',
)
export const getReviewCustomers = get<Id, Member[] | null>(
  port_9100,
  '/app/review/customers?serviceGoodsId={serviceGoodsId}&type=1',
)
export const getReviewDetailList = get<{ pageNum: number; reviewId: Id }, Page<ReviewInfo> | null>(
  port_9100,
  '/app/review/info/page',
)
export const getReviewInfo = post<Id, ReviewTechTask[] | null>(port_9100, '/app/review/info/list/{id}')
export const getReviewList = get<{ pageNum: number }, Page<ReviewTask> | null>(port_9100, '/app/review/page')
export const getReviewStatistics = get<{ date: SummaryPeriod }, ReviewCounts | null>(
  port_9100,
  '/app/review/statistics',
)
export const getReviewStatisticsList = get<
  { pageNum: number; date: SummaryPeriod; status: string },
  Page<CountedReview> | null
>(port_9100, '/app/review/statistics/list')
export const getReviewTemplateList = endpoint<Id, Pick<SpeechArt, 'ask' | 'answer'>[] | null>(
  { method: 'GET', service: port_9100, path: '/app/review/speech?tplId={tplId}' },
  tplId => ({ values: [tplId === 'null' ? '' : tplId] }),
)
export const getRreviewDetail = get<ReviewVisitQuery, Page<ReviewVisit> | null>(
  port_9100,
  '/app/review/storeAdmin/info/page',
)
export const getRreviewPage = get<
  { pageNum: number; pageSize: number; date?: SummaryPeriod; status?: string },
  Page<ReviewTask> | null
>(port_9100, '/app/review/storeAdmin/page')
export const getSpeechTemplate = post<void, SpeechTemplate[] | null>(port_9100, '/app/review/speechTemplate/list')
export const getSpeechTemplateList = post<void, SpeechTemplate[] | null>(port_9100, '/speechTemplate/list', strict)
export const getSspeechArt = get<{ pageNum: number; type: Id; title?: string }, Page<SpeechArt> | null>(
  port_9100,
  '/app/review/speechArt/page',
)
export const getStoreReviewStatisticsItemDetail = get<{ status: string; month: string }, { num?: number }[] | null>(
  port_9100,
  '/app/review/statistics/chart',
)
export const getTaskDetails = get<Id, TaskDetail | null>(port_9100, '/task/{taskId}', strict)
export const getTaskList = get<TaskQuery, Page<Task> | null>(port_9100, '/task/list', strict)
export const getUserCareClassify = get<void, UserCareClassify[] | null>(port_9200, '/userCareClassify')
export const greetingRecord = get<GreetingQuery, Page<GreetingDetail> | null>(port_9200, '/greetingDetail/page')
export const greetingRecordDetail = get<{ greetingId: Id }, GreetingDetail | null>(
  port_9200,
  '/greetingDetail/queryGreetingById',
)
export const putTaskPriority = put<[taskId: Id, priority: Id]>(port_9100, '/task/priority/{taskId}/{priority}', strict)
export const putTaskStatus = put<[taskId: Id, status: Id]>(port_9100, '/task/status/{taskId}/{status}', strict)
export const releaseClue = get<Id>(port_9100, '/clue/release?clueId={clueId}')
export const reviewFinish = post<ReviewResult>(port_9100, '/app/review/finish')
export const sendGreeting = once(post<Id>(port_9200, '/greetingDetail/sendGreeting/{id}'))
export const taskAnalysis = once(
  post<SuggestedConfTask & { storeId?: Id; date: string }>(port_9100, '/task/analysis', strict),
)
