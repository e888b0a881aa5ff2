import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bare, bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { delAllTask, getTaskList, putTaskPriority, putTaskStatus } from '@/common/net/generalApi'

const lanes = () => [...document.querySelectorAll('.lane')]
const lane = (name: string) => lanes().find(one => one.textContent?.includes(name))!
const counts = () => lanes().map(one => one.querySelector('.row > .grow')!.textContent)
const card = (name: string) =>
  [...document.querySelectorAll('.lane article')].find(one => one.textContent?.includes(name))!

function touch(type: string, on: Element, [clientX, clientY]: [number, number]) {
  const finger = { identifier: 3, clientX, clientY }
  const event = new Event(type, { bubbles: true, cancelable: true })
  on.dispatchEvent(Object.assign(event, { touches: [finger], changedTouches: [finger] }))
  return event
}

/** Holds a card for so long, moves it over lanes or beside them, and lets it go. Answers whether that is no tap. */
async function carry(page: Screen, name: string, ms: number, ...over: string[]) {
  const held = card(name)
  touch('touchstart', held, [100, 400])
  await page.wait(ms)
  for (const place of over) {
    document.elementFromPoint = () => lane(place) ?? document.body
    touch('touchmove', held, [100, 500])
  }
  const end = touch('touchend', held, [100, 500])
  await page.settle()
  return end.defaultPrevented
}

test('a card that is carried to another lane gets its priority; refused, it stays where it was', async () => {
  const page = await open('pages/taskPanel/taskPanel')
  expect(counts()).toEqual(['优先级-高 | 13', '优先级-中 | 8', '优先级-低 | 5'])

  fail(putTaskPriority, { msg: '任务已锁定' })
  await carry(page, '圣诞老客回访', 300, '优先级-中')
  expect([page.toast, counts()[0], document.querySelector('.held, .left, .aim')]).toEqual([
    '任务已锁定',
    '优先级-高 | 13',
    null,
  ])

  fail(putTaskPriority, null)
  await carry(page, '圣诞老客回访', 300, '优先级-低', 'beside all of them')
  expect(sent(putTaskPriority).at(-1)!.slice(0, 2)).toEqual(['9701', '0'])
  expect(counts()).toEqual(['优先级-高 | 12', '优先级-中 | 8', '优先级-低 | 6'])
})

test('what comes back to its lane, or was touched too shortly, is sent nowhere', async () => {
  const page = await open('pages/taskPanel/taskPanel')
  expect(await carry(page, '圣诞老客回访', 300, '优先级-中', '优先级-高')).toBe(true)
  expect(await carry(page, '圣诞老客回访', 250, '优先级-中')).toBe(false)
  expect(sent(putTaskPriority)).toEqual([])
})

test('while a card is carried other fingers move nothing; one that got lost lets go at the next touch', async () => {
  const page = await open('pages/taskPanel/taskPanel')
  const movesNothing = () => touch('touchmove', document.body, [200, 100]).defaultPrevented
  touch('touchstart', card('圣诞老客回访'), [100, 400])
  await page.wait(300)
  expect(movesNothing()).toBe(true)
  touch('touchstart', document.body, [100, 400])
  expect([movesNothing(), document.querySelector('.held, .left')]).toEqual([false, null])
})

test('states narrow all lanes; a lane deletes its priority once that is confirmed', async () => {
  const page = await open('pages/taskPanel/taskPanel')
  await page.tapAll('已完成(3)', '已取消(2)')
  const asked = bodiesOf(getTaskList).slice(-3)
  expect(asked.map(({ priority }) => priority)).toEqual(['2', '1', '0'])
  expect(asked[0]).toMatchObject({ statusList: '1,0,3', pageNum: '1', name: '', type: 'card' })
  expect(asked[0]).not.toHaveProperty('storeId')

  fail(delAllTask, { msg: '没有权限' })
  await page.tapAll('优先级-中更多', '删除')
  expect(page.text).toContain('是否确认删除优先级-中的所有数据')
  await page.tap('确定')
  expect([page.toast, counts()[1]]).toEqual(['没有权限', '优先级-中 | 6'])
  fail(delAllTask, null)
  await page.tapAll('删除', '确定')
  expect(page.toast).toBe('删除成功')
  await page.wait(1000)
  expect([sent(delAllTask).at(-1)![0], counts()[1], page.has('暂无数据')]).toEqual(['1', '优先级-中 | 0', true])

  fail(getTaskList, { msg: '系统繁忙' })
  await page.tap('已完成(0)')
  expect(counts()).toEqual(['优先级-高 | ', '优先级-中 | ', '优先级-低 | '])
})

test('what is searched and chosen holds for board and list; a cleared range is asked for no more', async () => {
  const page = await open('pages/taskPanel/taskPanel', { storeId: 34, taskType: 7 })
  await page.tap('筛选')
  expect(page.ticked).toEqual(['拓客'])
  await page.tapAll('拓客', '选择日期', '确认筛选', '确认')
  const range = { startTime: '2026-12-22 00:00:00', endTime: '2026-12-22 23:59:59' }
  expect(bodiesOf(getTaskList).at(-1)).toMatchObject({ ...range, storeId: '34', priority: '0' })

  await page.type('输入任务名称搜索', '十二月')
  await page.tap('搜索')
  expect(bodiesOf(getTaskList).at(-1)).toMatchObject({ name: '十二月', priority: '0' })
  await page.tap('列表')
  expect(bodiesOf(getTaskList).at(-1)).toEqual({
    ...range,
    storeId: '34',
    name: '十二月',
    pageNum: '1',
    pageSize: '10',
  })
  await page.tapAll('筛选', '清除日期', '确认')
  expect(bodiesOf(getTaskList).at(-1)).toEqual({ storeId: '34', name: '十二月', pageNum: '1', pageSize: '10' })
})

test('the list of a priority counts what it has loaded, and loses what gets another one', async () => {
  const page = await open('pages/taskPanel/list', { priority: 2, storeId: '' })
  expect([page.has('优先级-高 | 10'), page.has('进行中(7)')]).toEqual([true, true])
  await page.scrollDown()
  expect([page.has('优先级-高 | 13'), page.has('进行中(8)')]).toEqual([true, true])
  await page.tapAll(['优先级-高', 1], '优先级-低', '确定')
  expect([page.toast, page.has('优先级-高 | 12'), page.has('圣诞老客回访')]).toEqual(['更改成功', true, false])
  expect(bodiesOf(getTaskList).at(-1)).not.toHaveProperty('storeId')
})

test.each([
  ['pages/taskPanel/taskPanel', '提示还有未完成的子任务确定'],
  ['pages/taskPanel/list', '还有未完成的子任务'],
])('%s tells what the server remarks on another state, and loads nothing anew', async (route, told) => {
  answer(putTaskStatus, () => bare({ code: 0, msg: '还有未完成的子任务' }))
  const page = await open(route, { priority: 2 })
  const asked = sent(getTaskList).length
  await page.tapAll('圣诞老客回访', '已完成', '确定')
  expect([page.text.includes(told), sent(getTaskList).length]).toEqual([true, asked])
})
