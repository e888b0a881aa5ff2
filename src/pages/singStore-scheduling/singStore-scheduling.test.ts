import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { shiftTypes } from '#demo/staff/shifts'
import {
  batchScheduling,
  editSchedulingBoard,
  editSchedulingList,
  getSchedulingBoard,
  getSchedulingList,
} from '@/common/net/generalApi'
import { feedback, goBack, remove } from '@/shell'

const openBoard = (query = {}) => open('pages/singStore-scheduling/singStore-scheduling', query)
const cell = (page: Awaited<ReturnType<typeof open>>, name: string) => page.find(name).textContent

test('one day of a technician is changed, and the whole board goes back with it', async () => {
  const page = await openBoard()
  expect(bodiesOf(getSchedulingBoard).map(({ date }) => date)).toEqual(['2026/12/22', '2026/12/21'])
  await page.tap('陈思雨 12-24')
  expect(page.ticked).toEqual(['中班 10:00-20:00'])
  await page.tapAll('中班', '早班', '晚班', '确认排班')
  const [{ techList, typeList, weekList, storeId }] = bodiesOf(editSchedulingBoard) as [
    Parameters<typeof editSchedulingBoard>[0],
  ]
  expect([techList!.length, typeList![2]!.color, weekList!.length, storeId]).toEqual([10, '#FFB6D4', 7, 34])
  const days = techList!.find(({ id }) => id === 3102)!.weekList!
  expect(days.map(day => day.schedulingList!.filter(({ status }) => status === 0).length)).toEqual([
    0, 1, 1, 2, 1, 1, 0,
  ])
  expect([page.toast, cell(page, '陈思雨 12-24')]).toEqual(['排班成功', '早班晚班'])
})

test('taking the last shift away asks first; refused, the choice is still there', async () => {
  const page = await openBoard()
  fail(editSchedulingBoard, { msg: '系统繁忙' })
  await page.tapAll('周敏 12-24', '全天通班', '确认排班')
  expect(page.has('如果你不选择班次并保存，美容师原本的排班安排就会被移除。')).toBe(true)
  await page.tapAll('取消', '确认排班', '确定')
  expect([sent(editSchedulingBoard).length, page.toast, page.ticked]).toEqual([1, '系统繁忙', []])
  fail(editSchedulingBoard, null)
  await page.tapAll('确认排班', '确定')
  expect(cell(page, '周敏 12-24')).toBe('')
})

test('by shift, somebody who rests is put to work, and nobody may be left', async () => {
  const page = await openBoard()
  await page.tap('按班次')
  expect(cell(page, '早班 12-24')).toContain('(休息)王璐')
  await page.tapAll('早班 12-24', '王璐', '确认排班')
  expect(cell(page, '早班 12-24')).not.toContain('(休息)')
  expect(page.toast).toBe('排班成功')
  await page.tapAll('中班 12-24', '陈思雨', '沈嘉禾', '确认排班')
  expect([sent(editSchedulingList).length, cell(page, '中班 12-24')]).toEqual([2, ''])
})

test.each([
  ['按美容师', '陈思雨 12-24', '早班', '早班培训'],
  ['按班次', '培训 12-24', '刘洋', '培训'],
])('%s: what a colleague has planned meanwhile stays, on the same day, too', async (view, day, entry, planned) => {
  const page = await openBoard()
  await page.tapAll(view, day, entry)
  await batchScheduling({ techs: [3002], type: 25, beginDate: '2026-12-27', endDate: '2026-12-27' })
  await batchScheduling({ techs: [3102], type: 25, beginDate: '2026-12-24', endDate: '2026-12-24', cover: true })
  await page.tapAll('确认排班', '按美容师')
  expect([page.toast, cell(page, '周敏 12-27'), cell(page, '陈思雨 12-24')]).toEqual(['排班成功', '培训', planned])
})

test.each([
  ['按美容师', '陈思雨 12-24', '早班', () => accounts.remove(3102), '该美容师已不在排班表中'],
  ['按班次', '早班 12-24', '刘洋', () => shiftTypes.remove(21), '该班次已被删除'],
])('%s: what has gone meanwhile is not saved, and that is told', async (view, day, entry, leave, said) => {
  const page = await openBoard()
  await page.tapAll(view, day, entry)
  leave()
  await page.tap('确认排班')
  expect([page.toast, page.has('确认排班')]).toEqual([said, false])
  expect([...sent(editSchedulingBoard), ...sent(editSchedulingList)]).toEqual([])
})

test('while a day is sent no other week comes under it, and refused it is open again', async () => {
  const page = await openBoard()
  fail(editSchedulingList, { delay: 800 })
  await page.tapAll('按班次', '中班 12-24', '周敏', '确认排班')
  await page.wait(1)
  expect(feedback.loading?.mask).toBe(true)
  await page.wait(800)
  expect([page.loading, page.toast]).toEqual(['', '排班成功'])
  fail(editSchedulingList, { msg: '系统繁忙' })
  await page.tapAll('中班 12-24', '刘洋', '确认排班')
  expect(page.ticked).toContain('刘洋')
  fail(editSchedulingList, null)
  await page.tapAll('刘洋', '方婷', '确认排班')
  expect([cell(page, '中班 12-24')?.includes('刘洋'), cell(page, '中班 12-24')?.includes('方婷')]).toEqual([
    false,
    true,
  ])
})

test('a week that can’t be had leaves nothing of another one to be changed', async () => {
  const page = await openBoard()
  fail(getSchedulingList, { msg: '系统繁忙' })
  await page.tap('下一周')
  expect(page.find('周敏 12-28')).toBeTruthy()
  await page.tap('按班次')
  expect([page.has('重新加载'), page.has('12-21')]).toEqual([true, false])
})

test('a shift that is added from the picker is on offer when the user comes back, and what was ticked stays', async () => {
  const page = await openBoard()
  await page.tapAll('陈思雨 12-24', '早班', '中班', '设置班次')
  expect([page.route, page.query]).toEqual(['pages/singStore-scheduling/settingPopup', { startDate: '2026/12/21' }])
  await page.type('例如：早班', '夜班')
  await page.tapAll('上班时间', '确定', '下班时间', '确定', '色块8', '确认设置')
  await page.wait(1100)
  await page.tap('夜班 00:00-00:30')
  expect(page.ticked).toEqual(['早班 09:00-18:00', '夜班 00:00-00:30'])
})

test('the board of a store that is named can only be read', async () => {
  const page = await openBoard({ storeId: 35 })
  expect(bodiesOf(getSchedulingList).every(({ storeId }) => `${storeId}` === '35')).toBe(true)
  expect([page.has('白薇'), page.has('批量排班')]).toEqual([true, false])
  expect(() => page.find('白薇 12-24')).toThrow()
})

test('a newcomer is led through once', async () => {
  const guided = async () => {
    remove('scheduling-tips-1')
    const page = await openBoard()
    await page.wait(100)
    return page
  }
  let page = await guided()
  for (const [text, next] of [
    ['点击设置，设置班次', '我知道了'],
    ['点击空白处，选择班次', '第一步1/3'],
    ['选择需要安排的班次', '下一步2/3'],
    ['点击确认排班，完成', '下一步3/3'],
  ] as const) {
    expect(page.has(text)).toBe(true)
    await page.tap(next)
  }
  expect(page.has('点击')).toBe(false)
  goBack()
  page = await openBoard()
  await page.wait(100)
  expect(page.has('点击')).toBe(false)
})

const technician = { id: 1, name: '周敏' }
const type = { id: 1, name: '早班', startTimePoint: '09:00', endTimePoint: '18:00' }
test.each([
  ['班次', { typeList: [], techList: [technician] }, '目前没有可排班的班次，请前往右上角--设置添加班次吧'],
  ['美容师', { typeList: [type] }, '目前没有可排班的美容师，请前往工作台--员工管理添加美容师后再来排班吧'],
])('without %s the board says where to add them', async (_, data, text) => {
  answer(getSchedulingBoard, () => data)
  const page = await openBoard()
  expect(page.toast).toBe('')
  await page.wait(500)
  expect(page.toast).toBe(text)
})
