import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { deleteScheduleType, getSchedulingBoard, scheduleTypeAddBatch } from '@/common/net/generalApi'
import { goBack } from '@/shell'

const openSettings = () => open('pages/singStore-scheduling/settingPopup', { startDate: '2026/12/21' })
const night = { name: '夜班', startTimePoint: '00:00', endTimePoint: '00:30', color: '#3B9BF9' }

async function fill(page: Awaited<ReturnType<typeof open>>) {
  await page.type('例如：早班', '夜班')
  await page.tapAll('上班时间', '确定', '下班时间', '确定', '色块8')
}

test('a new shift needs a name, its times and a free colour, is saved once and stands in the list', async () => {
  const page = await openSettings()
  expect(bodiesOf(getSchedulingBoard)).toEqual([{ date: '2026/12/21', storeId: '34' }])
  // taken by 早班
  await page.tap('色块2')
  await page.tap('确认设置')
  expect(page.toast).toBe('请填写班次名称')
  await fill(page)
  await page.tap('继续添加')
  await page.tap('继续添加')
  expect(bodiesOf(scheduleTypeAddBatch)).toEqual([{ saveList: [night] }])
  expect([page.toast, page.field('例如：早班').value]).toEqual(['班次设置成功！', ''])
  await page.wait(1100)
  expect([page.has('夜班 00:00-00:30'), page.find('色块8').textContent]).toEqual([true, '已被用'])

  await page.tap('删除夜班')
  expect(page.has('此操作将删除 夜班 班次, 是否继续?')).toBe(true)
  await page.tap('确定')
  expect([page.toast, page.has('夜班')]).toEqual(['删除成功！', false])
})

test.each([
  ['again as it was', '夜班'],
  ['as it has been corrected', '大夜班'],
])('what was refused is sent %s', async (_, name) => {
  const page = await openSettings()
  fail(scheduleTypeAddBatch, { msg: '班次名称重复' })
  await fill(page)
  await page.tap('确认设置')
  expect([page.toast, page.has('夜班 00:00-00:30')]).toEqual(['班次名称重复', true])
  fail(scheduleTypeAddBatch, null)
  await page.type('例如：早班', name)
  await page.tap('确认设置')
  expect(bodiesOf(scheduleTypeAddBatch).at(-1)).toEqual({ saveList: [{ ...night, name }] })
  await page.wait(1100)
  expect(page.route).toBe('pages/opener')
})

test('whoever deletes a shift that somebody works is warned', async () => {
  const page = await openSettings()
  const warning = '早班 09:00-18:00 班次已存在排班，删除该班次后，班次下的排班内容也将一并被删除。'
  await page.tap('删除早班')
  expect(page.has(warning)).toBe(true)
  await page.tap('取消')
  expect(sent(deleteScheduleType)).toEqual([])
  fail(deleteScheduleType, { msg: '系统繁忙' })
  await page.tapAll('删除早班', '确定')
  expect([page.toast, page.has('早班 09:00-18:00')]).toEqual(['系统繁忙', true])
})

test('what was typed is kept for the next time, once', async () => {
  let page = await openSettings()
  await page.tap('色块8')
  goBack()
  await page.settle()
  expect(page.has('您填写的内容还未保存，是否保留此次填写的内容？')).toBe(true)
  await page.tap('保留')
  expect(page.route).toBe('pages/opener')
  page = await openSettings()
  expect(page.ticked).toHaveLength(1)
  page = await openSettings()
  expect(page.ticked).toHaveLength(0)
})
