import type { Id } from '@/common/net/records/common'
import type { Task, TaskCmd, TaskTarget } from '@/common/net/records/task'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'

/** What a task is about, how it stands and how urgent it is. */

export interface TaskState {
  code: number
  name: string
  color: string
  /** Of the part of the progress bar that is still to be filled. */
  track: string
}

export const states: TaskState[] = [
  { code: 0, name: '未开始', color: '#4AC8EE', track: '#EBFAFF' },
  { code: 1, name: '进行中', color: '#FF9F60', track: '#FFEEE3' },
  { code: 2, name: '已完成', color: '#47E547', track: '#F3FFF3' },
  { code: 3, name: '已延期', color: '#F24C67', track: '#FFEDF0' },
  { code: 4, name: '已取消', color: '#999999', track: '#F5F5F5' },
]
export const stateOf = ({ status }: Pick<Task, 'status'>) => states.find(({ code }) => same(code, status))

/** The states that lists are narrowed by, in the order in which they stand and are asked for. */
export const tickable: Id[] = [1, 2, 0, 3, 4]

export const priorities = [
  { code: 2, name: '优先级-高' },
  { code: 1, name: '优先级-中' },
  { code: 0, name: '优先级-低' },
]
/** Whatever isn't high or middle is low. */
export const priorityOf = (priority?: Id) => priorities.find(({ code }) => same(code, priority)) ?? priorities[2]!

export interface Target {
  name: string
  /** Between the name and the field. */
  text: string
  unit: string
}
export interface TaskType {
  code: number
  name: string
  targets: Target[]
  /** A grade of members before each figure, and as many pairs as the user likes. */
  pairs?: true
}

const one = (text: string, unit: string): Target[] => [{ name: '', text, unit }]
const sums = (text: string, ...names: string[]) => names.map((name): Target => ({ name, text, unit: '元' }))
const people = (...names: string[]) => names.map((name): Target => ({ name, text: '达', unit: '人' }))
const won = [...one('', '人'), ...sums('要达', '目标销售金额')]

/** What a new task can be about. */
export const taskTypeList: TaskType[] = [
  { code: 1, name: '客流量', targets: one('目标达', '人') },
  { code: 2, name: '消耗业绩', targets: one('目标达', '元') },
  { code: 3, name: '实操业绩', targets: one('目标达', '元') },
  { code: 4, name: '产品业绩', targets: one('目标达', '元') },
  { code: 5, name: '现金业绩', targets: one('目标达', '元') },
  { code: 6, name: '客单价', targets: one('目标达', '元') },
  { code: 7, name: '拓客', targets: won },
  { code: 8, name: '锁客', targets: won },
  { code: 9, name: '留客', targets: won },
  { code: 10, name: '升客', targets: won },
  { code: 11, name: '激活', targets: won },
  { code: 12, name: '邀约', targets: [...won, ...sums('要达', '产品业绩', '实操业绩')] },
  { code: 13, name: '老客流失', targets: one('不超过', '人') },
  { code: 14, name: '顾客等级', targets: one('', '人'), pairs: true },
  { code: 15, name: '有效客户', targets: one('', '人') },
  { code: 16, name: '跟进', targets: one('客户', '人') },
  { code: 18, name: '项目', targets: sums('要达', '目标销售金额', '消耗业绩', '产品业绩', '实操业绩') },
  {
    code: 19,
    name: '老师下店',
    targets: [...people('目标新客', '复购客户'), ...sums('达', '新客销售额', '复购客户销售额', '产品消耗', '实操业绩')],
  },
]
export const typeOf = (taskType?: Id) => taskTypeList.find(({ code }) => same(code, taskType))
/** Cards know activities, too, and take whatever else there is for the last type. */
export const typeOnCard = (taskType?: Id) => (same(taskType, 17) ? '活动' : (typeOf(taskType)?.name ?? '老师下店'))

export const newTask = (): TaskCmd => ({
  name: '',
  taskType: '',
  taskBizDataList: [],
  cycle: 1,
  startTime: '',
  endTime: '',
  status: 0,
  responsibleId: '',
  responsibleName: '',
  remark: '',
  subtasks: [],
})

export const aPair = (): TaskTarget[] => [
  { dataType: 2, dataValue: '', index: 0, name: '' },
  { dataType: 1, dataValue: '', index: 0, name: '' },
]
export const emptyTargets = ({ targets, pairs }: TaskType) =>
  pairs ? aPair() : targets.map(({ name }): TaskTarget => ({ dataType: 1, dataValue: '', index: 0, name }))

/** As they are saved. */
export const namedTargets = ({ name, pairs }: TaskType, targets: TaskTarget[]) =>
  targets.map((target, at) => ({
    ...target,
    name: target.name || name,
    index: pairs ? Math.floor(at / 2) : target.index,
  }))

export const cycles = [
  { code: 1, name: '年度', unit: 'year', ask: '选择年份' },
  { code: 2, name: '月度', unit: 'month', ask: '选择月份' },
  { code: 3, name: '自定义', unit: 'custom', ask: '选择周期' },
] as const
export type Cycle = (typeof cycles)[number]

const written = { year: 'YYYY', month: 'YYYY-MM', custom: 'YYYY-MM-DD' }
export function periodText({ unit }: Cycle, { startTime, endTime }: Pick<Task, 'startTime' | 'endTime'>) {
  if (!startTime) return ''
  const [start, end] = [startTime, endTime].map(time => $day(time).format(written[unit]))
  return unit === 'custom' ? `${start}~${end}` : start!
}

const from = (day: string) => $day(day).format('YYYY-MM-DD 00:00:00')
const until = (day: string) => $day(day).format('YYYY-MM-DD 23:59:59')

/** All of the year or month that a day lies in, or from one day to another. */
export function periodOf(unit: Cycle['unit'], start: string, end = start) {
  if (unit === 'custom') return { startTime: from(start), endTime: until(end) }
  const day = $day(start)
  return { startTime: from(day.startOf(unit).format()), endTime: until(day.endOf(unit).format()) }
}

/** What the lists of tasks are narrowed by. Days are "YYYY/MM/DD"; without the first the last one doesn't count. */
export interface TaskMarks {
  keyword: string
  taskType: Id
  startTime: string
  endTime: string
}
export const questionOf = ({ keyword, taskType, startTime, endTime }: TaskMarks, storeId?: string) => ({
  name: keyword,
  taskType: taskType || undefined,
  ...(startTime && { startTime: from(startTime), endTime: until(endTime) }),
  storeId: storeId || undefined,
})

export const daysOf = ({ startTime, endTime }: Pick<Task, 'startTime' | 'endTime'>) =>
  [startTime, endTime].map(time => (time ? $day(time).format('YYYY/MM/DD') : '')).join(' ~ ')
