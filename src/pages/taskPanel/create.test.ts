import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { addTask, editTask, getTaskDetails } from '@/common/net/generalApi'

const create = 'pages/taskPanel/create'

test('a new task: what is missing is told in order, and its subtasks go along with it', async () => {
  const page = await open(create)
  const told = async () => {
    await page.tap('确定')
    return page.toast
  }
  expect(await told()).toBe('请输入任务名称')
  await page.type('输入任务名称', '十二月客流')
  expect(await told()).toBe('请选择任务类型')
  await page.tapAll('选择类型', '客流量', '确认选择')
  expect(await told()).toBe('请填写客流量目标对应值')
  await page.type('输入数值', '0')
  expect(await told()).toBe('请选择周期')
  await page.tapAll('月度', '选择月份', '确认筛选')
  expect(await told()).toBe('请选择责任人')
  await page.tapAll('选择责任人', '陈思雨', '确认选择')

  await page.tapAll('添加子任务', '确定')
  expect(page.toast).toBe('请输入任务名称')
  await page.tap('取消')
  expect(page.text).toContain('当前的子任务数：0')
  await page.tapAll('确定', '确定')
  expect([page.toast, bodiesOf(addTask)]).toEqual([
    '创建任务成功！',
    [
      {
        name: '十二月客流',
        taskType: 1,
        taskBizDataList: [{ dataType: 1, dataValue: '0', index: 0, name: '客流量' }],
        cycle: 2,
        startTime: '2026-12-01 00:00:00',
        endTime: '2026-12-31 23:59:59',
        status: 0,
        responsibleId: 3102,
        responsibleName: '陈思雨',
        remark: '',
        subtasks: [],
      },
    ],
  ])
  await page.wait(1000)
  expect(page.route).toBe('pages/opener')
})

test('a subtask that is given up stays as it was; one that is confirmed keeps its place', async () => {
  const page = await open(create, { taskId: 9701 })
  await page.tap('分配到人')
  await page.type('输入任务名称', '分给技师')
  await page.tap('取消')
  expect(page.text).toContain('分配到人')
  await page.tap('分配到人')
  await page.type('输入任务名称', '分给技师')
  await page.tapAll('确定', '删除拉出会员名单')
  await page.tap('确定')
  const [body] = bodiesOf(editTask)
  expect(body).toMatchObject({ id: 9701, priority: 2, taskType: 16 })
  expect(body!.subtasks.map(({ name }) => name)).toEqual(['准备话术', '分给技师', expect.stringContaining('整理结果')])
})

test('grades come and go with their figures, and another type keeps what was typed', async () => {
  const page = await open(create, { taskId: 9703 })
  await page.tapAll('添加等级', '确定')
  expect(page.toast).toBe('请填写顾客等级目标对应值')
  await page.tapAll(['移除等级', 2], ['移除等级', 0])
  expect([page.has('普通会员'), page.has('银卡会员'), page.has('移除等级')]).toEqual([false, true, false])
  await page.tapAll('顾客等级', '客流量', '确认选择', '客流量', '顾客等级', '确认选择', '确定')
  const [body] = bodiesOf(editTask)
  expect(body!.taskBizDataList.map(({ dataType, dataValue, index }) => [dataType, dataValue, index])).toEqual([
    [2, '22', 0],
    [1, '80', 0],
  ])
})

test('activities can’t be chosen any more: the task needs another type', async () => {
  const page = await open(create, { taskId: 9714 })
  await page.tap('确定')
  expect([page.toast, sent(editTask)]).toEqual(['请选择任务类型', []])
})

test('a task that didn’t load can’t be saved', async () => {
  fail(getTaskDetails, { msg: '系统繁忙' })
  const page = await open(create, { taskId: 9701 })
  expect([page.has('重新加载'), page.has('确定'), sent(editTask)]).toEqual([true, false, []])
})
