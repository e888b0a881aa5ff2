import {
  addTask,
  delAllTask,
  deleteTask,
  editTask,
  getCompanyUserByDepartment,
  getTaskDetails,
  getTaskList,
  putTaskPriority,
  putTaskStatus,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { Task, TaskCmd, TaskTarget } from '@/common/net/records/task'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { aPair, emptyTargets, namedTargets, periodOf, typeOf } from '@/pages/taskPanel/tasks'
import type { Visits } from '../kit'
import { answer, bare, newId, paged, refuse, table } from '../kit/server'
import { grades } from '../member/members'
import { accounts } from '../staff/people'

/** What the staff of the stores are to reach. A subtask is a task that names the one above it. */

interface SampleTask extends Omit<Task, 'subtasks'> {
  storeId: Id
  parentId?: Id
}

const HIGH = 2
const MIDDLE = 1
const LOW = 0

type Seed = [
  name: string,
  taskType: number,
  owner: number,
  status: number,
  progress: number,
  remark?: string,
  result?: string,
]
const seeds: [priority: number, seeds: Seed[]][] = [
  [
    HIGH,
    [
      ['圣诞老客回访', 16, 3002, 1, 45, '回访近三个月未到店的金卡会员，邀约圣诞护理体验', '已回访 46 人'],
      ['新仪器操作培训', 19, 3102, 3, 80, '全体美容师完成补水导入仪操作考核'],
      ['银卡升金卡，普通会员升银卡', 14, 3107, 1, 12.5, '按会员等级逐一跟进'],
      ['十二月客流量', 1, 3104, 1, 79, '老客每月至少到店两次'],
      ['年终现金业绩冲刺', 5, 3201, 1, 93, '', '储值活动带来 12 万'],
      ['水光项目推广', 18, 3106, 1, 38],
      ['双旦拓客', 7, 3109, 1, 32, '商圈地推，每天两小时'],
      ['沉睡顾客激活', 11, 3110, 0, 0],
      ['十二月消耗业绩', 2, 3301, 2, 100, '', '月中已超出目标'],
      ['邀约二十位老客体验新项目', 12, 3303, 1, 55],
      ['新客留存', 9, 3105, 3, 60, '新客七天内二次到店'],
      ['十二月实操业绩', 3, 3202, 2, 100],
      ['客单价提升', 6, 3104, 1, 88],
    ],
  ],
  [
    MIDDLE,
    [
      ['元旦橱窗布置与节日陈列物料验收', 17, 3103, 0, 0],
      ['库存盘点', 4, 3104, 2, 100, '年底盘点院装产品', '差异 2 件，已登记'],
      ['护理后三天跟进', 16, 3106, 1, 70, '到店顾客护理后三天内回访一次，记录皮肤状态'],
      ['有效客户登记', 15, 3109, 1, 64],
      ['套餐到期顾客锁客', 8, 3110, 0, 0],
      ['老师下店支持', 19, 3201, 4, 0, '', '改期到下月'],
      ['客户升单方案', 10, 3107, 1, 20],
    ],
  ],
  [
    LOW,
    [
      ['老客流失预警', 13, 3109, 4, 0],
      ['门店朋友圈素材', 17, 3105, 1, 50, '每周三条'],
      ['下月客流量', 1, 3002, 0, 0],
      ['家居产品陈列', 4, 3102, 2, 100],
      ['会员生日祝福', 16, 3301, 1, 90],
    ],
  ],
]

/** The measure of a month that had become a task before. */
export const ADOPTED = '每位到店顾客推荐一款家居护理产品'

function targetsOf(taskType: number): TaskTarget[] {
  const type = typeOf(taskType)
  if (!type) return []
  const empty = type.pairs ? [...aPair(), ...aPair()] : emptyTargets(type)
  const filled = empty.map(({ dataType, ...target }, at) => ({
    ...target,
    dataType,
    dataValue: same(dataType, 2)
      ? `${grades[at / 2]?.id}`
      : `${(at + 1) * (type.targets[at]?.unit === '元' ? 8000 : 20)}`,
  }))
  return namedTargets(type, filled)
}
const ownerOf = (id: Id) => {
  const { realName = '', avatar } = accounts.find(id) ?? {}
  return { responsibleId: id, responsibleName: realName, responsibleAvatar: avatar }
}
const thisMonth = () => ({ cycle: 2, ...periodOf('month', $day().format('YYYY/MM/DD')) })
const fromTo = (first: number, last: number) => {
  const [start, end] = [first, last].map(days => $day().add(days, 'day').format('YYYY/MM/DD'))
  return { cycle: 3, ...periodOf('custom', start!, end) }
}

export const tasks = table<SampleTask & { id: Id }>(() => {
  const made = seeds
    .flatMap(([priority, seeds]) => seeds.map((seed): [number, Seed] => [priority, seed]))
    .map(
      ([priority, [name, taskType, owner, status, progress, remark = '', resultRemark = '']], at): SampleTask => ({
        ...{ id: 9701 + at, name, taskType, status, priority, progress, remark, resultRemark },
        ...ownerOf(owner),
        ...(at % 3 ? thisMonth() : fromTo(-7, 9 + at)),
        taskBizDataList: targetsOf(taskType),
        storeId: at % 9 === 8 ? 35 : 34,
      }),
    )
  type Below = [name: string, priority: number, status: number, taskType?: number]
  const below = (parentId: number, names: Below[]) =>
    names.map(([name, priority, status, taskType = 16], at): SampleTask => {
      const parent = made.find(({ id }) => id === parentId)!
      const id = 9800 + (parentId - 9700) * 10 + at
      const about = { taskType, taskBizDataList: targetsOf(taskType), remark: at ? '' : parent.remark }
      const stands = { status, progress: status === 2 ? 100 : at * 15, resultRemark: status === 2 ? '已交店长' : '' }
      return { ...parent, ...about, ...stands, id, name, priority, parentId }
    })
  const [first, , graded] = made
  const adopted = { ...first!, ...thisMonth(), ...ownerOf(3001), id: 9799, name: ADOPTED, taskType: 4, status: 1 }
  return [
    ...made,
    { ...adopted, priority: MIDDLE, progress: 92, remark: '', resultRemark: '', taskBizDataList: targetsOf(4) },
    ...below(Number(first!.id), [
      ['拉出会员名单', HIGH, 2],
      ['准备话术', HIGH, 2],
      ['分配到人', HIGH, 1],
      ['整理结果并在周会上向全体同事说明', MIDDLE, 0, 17],
    ]),
    ...below(Number(graded!.id), [['核对会员等级', LOW, 1]]),
  ]
})

const below = (id: Id) => tasks.rows.filter(({ parentId }) => same(parentId, id))
const told = (task: SampleTask): Task => ({ ...task, subtasks: [], subtaskNum: below(task.id).length })
const taskOf = (id: unknown) => tasks.find(id) ?? refuse('任务不存在')

answer(getTaskList, query => {
  const { name = '', taskType, startTime, endTime, storeId, priority, statusList } = query
  const found = tasks.rows.filter(
    task =>
      !task.parentId &&
      task.name.includes(name) &&
      (!taskType || same(task.taskType, taskType)) &&
      (!startTime || task.endTime >= startTime) &&
      (!endTime || task.startTime <= endTime) &&
      (!storeId || same(task.storeId, storeId)) &&
      (priority === undefined || same(task.priority, priority)) &&
      (statusList === undefined || `${statusList}`.split(',').includes(`${task.status}`)),
  )
  return paged(found.map(told), query)
})

answer(getTaskDetails, id => {
  const subtasks = below(id).map(told)
  const of = (priority: number) => subtasks.filter(task => same(task.priority, priority))
  return { ...told(taskOf(id)), subtasks, highSubtasks: of(HIGH), middleSubtasks: of(MIDDLE), lowSubtasks: of(LOW) }
})

type Saved = TaskCmd & Partial<Omit<SampleTask, keyof TaskCmd>>

/** A task comes with all its subtasks: those that are missing are gone. */
function save({ subtasks, ...sent }: Saved) {
  const task = tasks.find(sent.id)
  const id = task?.id ?? newId()
  const known = { ...sent, ...ownerOf(sent.responsibleId) }
  if (task) Object.assign(task, known)
  else tasks.rows.unshift({ priority: LOW, progress: 0, storeId: 34, ...known, id })
  const kept: Saved[] = listOf(subtasks)
  for (const { id: gone } of below(id)) if (!kept.some(one => same(one.id, gone))) tasks.remove(gone)
  for (const subtask of kept) save({ ...subtask, parentId: id })
}
answer(addTask, save)
answer(editTask, save)

answer(putTaskPriority, (id, priority) => {
  taskOf(id).priority = priority
})
// a remark would say that the state stays as it was
answer(putTaskStatus, (id, status) => {
  taskOf(id).status = status
  return bare({ code: 0, msg: '' })
})
answer(deleteTask, id => tasks.remove(taskOf(id).id))
answer(delAllTask, priority => {
  for (const { id } of tasks.rows.filter(task => !task.parentId && same(task.priority, priority))) tasks.remove(id)
})

interface Measure {
  fillContent: string
  storeId?: Id
  /** A day of its month. */
  date: string
}
/** A measure is a task of its store and month, as long as that is there. */
export const isAdopted = ({ fillContent, storeId = 34, date }: Measure) =>
  tasks.rows.some(
    task => task.name === fillContent && same(task.storeId, storeId) && task.startTime.startsWith(date.slice(0, 7)),
  )
export const adopt = ({ fillContent, storeId = 34, date, taskType }: Measure & { taskType: Id }) =>
  tasks.rows.unshift({
    ...{ id: newId(), name: fillContent, taskType, storeId, status: 0, priority: MIDDLE, progress: 0, remark: '' },
    ...ownerOf(3001),
    ...{ cycle: 2, ...periodOf('month', date) },
    taskBizDataList: targetsOf(Number(taskType)),
  })

answer(getCompanyUserByDepartment, query =>
  paged(
    accounts.rows
      .filter(({ realName, isDeleted, jobStatus }) => !isDeleted && !jobStatus && realName.includes(query.keyword))
      .map(({ id, realName: name, avatar, mobilePhone, type }) => ({ id, name, avatar, mobilePhone, type })),
    query,
  ),
)

export const visits: Visits = {
  'pages/taskPanel/create': { query: { taskId: 9703 } },
  'pages/taskPanel/details': { query: { taskId: 9701, tableType: '2 ' } },
}
