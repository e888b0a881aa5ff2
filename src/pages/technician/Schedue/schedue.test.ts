import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { addScheduleList, deleteScheduleMan, getAllTechnicianList, getScheduleWeek } from '@/common/net/generalApi'
import { feedback } from '@/shell'

const openWeek = () => open('pages/technician/Schedue/Schedue', {}, { as: 'companyAdmin' })

test('technicians are put on a shift in the order in which they were chosen, and taken off it again', async () => {
  const page = await openWeek()
  expect(page.has('——·2026-12-22·——')).toBe(true)
  await page.tap('添加中班')
  await page.tap('确定')
  expect([page.toast, page.has('请选择值班人员')]).toEqual(['人数不能为空', true])
  // who works it already isn't on offer
  expect(page.has('陈思雨周')).toBe(false)
  for (const name of ['方婷', '王璐', '刘洋', '王璐']) await page.tap(name)
  await page.tap('确定')
  expect(bodiesOf(addScheduleList)).toEqual([
    { scheduleDate: '2026-12-22', scheduleTypeId: 22, scheduleStaffs: [3109, 3105] },
  ])
  expect(page.toast).toBe('添加成功')

  await page.tap('删除方婷')
  await page.tap('确定')
  expect([sent(deleteScheduleMan).length, page.toast]).toEqual([1, '删除成功'])
})

test('who is on offer may come after the chooser has opened', async () => {
  fail(getAllTechnicianList, { delay: 800 })
  const page = await openWeek()
  await page.tap('添加中班')
  await page.wait(800)
  await page.tap('方婷')
  await page.tap('确定')
  expect(bodiesOf(addScheduleList)).toMatchObject([{ scheduleStaffs: [3109] }])
})

test('a refused addition leaves the shifts as they are, and who was chosen', async () => {
  const page = await openWeek()
  fail(addScheduleList, { msg: '已经排班' })
  await page.tap('添加中班')
  await page.tap('方婷')
  await page.tap('确定')
  expect([page.has('请选择值班人员'), page.toast, sent(getScheduleWeek).length]).toEqual([true, '已经排班', 1])
  expect(page.ticked).toEqual([expect.stringContaining('方婷')])
})

test('a week that can’t be had doesn’t look like one in which nobody works', async () => {
  const page = await openWeek()
  fail(getScheduleWeek, { msg: '系统繁忙' })
  await page.tapAll('添加培训', '方婷', '确定')
  expect([page.toast, page.has('陈思雨')]).toEqual(['添加成功', true])
  await page.tapAll('本周', '下周')
  expect([page.has('陈思雨'), page.has('重新加载')]).toEqual([false, true])
})

test('next week opens on its Monday', async () => {
  const page = await openWeek()
  await page.tap('本周')
  await page.tap('下周')
  expect(page.has('——·2026-12-28·——')).toBe(true)
  expect(bodiesOf(getScheduleWeek)).toEqual([
    { year: '2026', week: '52' },
    { year: '2027', week: '1' },
  ])
})

test('nobody is taken off a shift of the week before while the next one is on its way', async () => {
  const page = await openWeek()
  fail(getScheduleWeek, { delay: 800 })
  await page.tap('本周')
  await page.tap('下周')
  expect([page.loading, feedback.loading?.mask]).toEqual(['加载中', true])
  await page.wait(800)
  expect(page.loading).toBe('')
})

test('the table steps through the weeks', async () => {
  const page = await open('pages/technician/Schedue/schedueDetail/schedueDetail', {}, { as: 'companyAdmin' })
  expect(page.has('2026/12/21～2026/12/27')).toBe(true)
  await page.tap('下一周')
  expect(page.has('2026/12/28～2027/01/03')).toBe(true)
  expect(bodiesOf(getScheduleWeek).at(-1)).toMatchObject({ status: '0' })
})

test('nobody is on a shift, or off it, until the server says so in its own word', async () => {
  answer(addScheduleList, () => 'conflict')
  answer(deleteScheduleMan, () => 'locked')
  const page = await openWeek()
  await page.tapAll('删除陈思雨', '确定')
  expect([page.toast, page.has('陈思雨')]).toEqual(['删除失败', true])
  // a refusal: the next try needs no question
  await page.tapAll('添加中班', '方婷', '确定', '确定')
  expect([page.toast, page.ticked.length, sent(addScheduleList).length]).toEqual(['添加失败', 1, 2])
})
