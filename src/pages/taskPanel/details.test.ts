import { expect, test } from 'vitest'
import { answer, fail, open, refuse, sent } from '#demo/kit/testing'
import { tasks } from '#demo/task/tasks'
import { delAllTask, deleteTask, getTaskDetails, putTaskPriority, putTaskStatus } from '@/common/net/generalApi'
import { same } from '@/common/utils/same'

const details = 'pages/taskPanel/details'
const TASK = 9701

test('in groups: one card each until it is unfolded; a change is told, and folds them again', async () => {
  // with a blank behind it, as the board writes it
  const page = await open(details, { taskId: TASK, tableType: '2 ' })
  expect(page.text).toContain('子任务数：4')
  expect([page.has('拉出会员名单'), page.has('准备话术')]).toEqual([true, false])
  await page.tapAll('展开', '准备话术')
  expect([page.text.includes('请选择状态：'), page.ticked]).toEqual([true, ['已完成']])
  await page.tapAll('已延期', '确定')
  expect([sent(putTaskStatus).map(([, state]) => state), page.toast, page.has('准备话术')]).toEqual([
    ['3'],
    '更改成功',
    false,
  ])
  await page.tapAll(['优先级-高', 1], '优先级-低', '确定')
  expect(sent(putTaskPriority)).toHaveLength(1)
  expect(page.has('优先级-低')).toBe(true)
})

test('a group’s 删除 takes this task’s subtasks only', async () => {
  const page = await open(details, { taskId: TASK, tableType: 2 })
  await page.tapAll('优先级-高更多', '删除')
  expect(page.text).toContain('是否确认删除优先级-高的所有数据')
  await page.tap('确定')
  await page.wait(1000)
  expect([sent(deleteTask).length, sent(delAllTask).length]).toEqual([3, 0])
  expect(page.text).toContain('子任务数：1')
})

test('one below the other: menus stay open side by side, and a tap in one saves without a word', async () => {
  const page = await open(details, { taskId: TASK })
  await page.tapAll('状态已完成', '状态进行中', '已取消')
  expect([sent(putTaskStatus).map(([id, state]) => [id, state]), page.toast]).toEqual([[['9810', '4']], ''])
  await page.tapAll('删除', '确定')
  expect(page.toast).toBe('删除成功')
  await page.wait(1000)
  expect(page.text).toContain('子任务数：3')
  await page.tap('编辑')
  expect([page.route, page.query]).toEqual(['pages/taskPanel/create', { taskId: '9811' }])
})

test('a refused change leaves the task as it is', async () => {
  const page = await open(details, { taskId: TASK })
  fail(putTaskPriority, { msg: '无权修改' })
  const loads = sent(getTaskDetails).length
  await page.tapAll('优先级-高', '优先级-低')
  expect([page.toast, sent(getTaskDetails).length - loads]).toEqual(['无权修改', 0])
})

test('after a change that can’t be loaded no subtask shows as it was before', async () => {
  const page = await open(details, { taskId: TASK })
  fail(getTaskDetails, { msg: '系统繁忙' })
  await page.tapAll('状态进行中', '已取消')
  expect([page.has('圣诞老客回访'), page.has('分配到人')]).toEqual([true, false])
  fail(getTaskDetails, null)
  await page.tap('重新加载')
  expect(page.has('分配到人')).toBe(true)
})

test('a task without subtasks', async () => {
  const flat = await open(details, { taskId: 9702 })
  expect(flat.has('子任务数')).toBe(false)
  const grouped = await open(details, { taskId: 9702, tableType: 2 })
  expect(grouped.text).toContain('子任务数：0')
})

test('where the deletion of a group stops halfway, what is left shows', async () => {
  const page = await open(details, { taskId: TASK, tableType: 2 })
  answer(deleteTask, id => (same(id, 9810) ? tasks.remove(id) : refuse('任务已锁定')))
  await page.tapAll('优先级-高更多', '删除', '确定')
  expect([page.toast, page.has('拉出会员名单'), page.has('准备话术')]).toEqual(['任务已锁定', false, true])
})
