import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { shiftTypes } from '#demo/staff/shifts'
import { batchScheduling, getSchedulingBoard } from '@/common/net/generalApi'
import { goBack, write } from '@/shell'

const openBatch = () => open('pages/singStore-scheduling/batchScheduling', { startDate: '2026/12/21' })

test('technicians are put on a shift in the order chosen; what is in the way is replaced only after a question', async () => {
  const page = await openBatch()
  await page.tap('提交')
  expect(bodiesOf(batchScheduling)).toEqual([])
  await page.tapAll('中班', '选择美容师', '方婷', '周敏', '陈思雨', '确认', '删除')
  expect([page.has('方婷'), page.has('已选2项')]).toEqual([false, true])
  // what is ticked counts only once it is confirmed
  await page.tapAll('请选择', '方婷', '关闭')
  expect(page.has('方婷')).toBe(false)

  await page.tapAll('请选择排班日期', '下一步', '确定')
  expect(page.has('2026/12/22 - 2026/12/22')).toBe(true)
  const body = { techs: [3002, 3102], type: 22, beginDate: '2026-12-22', endDate: '2026-12-22' }
  await page.tap('提交')
  expect(page.has('选择的排班时间段有冲突，请问是否进行覆盖？')).toBe(true)
  await page.tapAll('取消', '提交', '确定')
  expect(bodiesOf(batchScheduling)).toEqual([body, body, { ...body, cover: true }])
  expect(page.toast).toBe('批量排班成功！')
  await page.wait(1500)
  expect(page.route).toBe('pages/opener')
})

test('a kept choice is there again and ticked; an emptied one is left without a question', async () => {
  let page = await openBatch()
  await page.tapAll('选择美容师', '刘洋', '确认')
  goBack()
  await page.settle()
  await page.tap('保留')
  page = await openBatch()
  expect(page.has('已选1项')).toBe(true)
  await page.tap('请选择')
  expect(page.ticked).toEqual(['刘洋'])
  await page.tapAll('确认', '清空')
  goBack()
  await page.settle()
  expect(page.route).toBe('pages/opener')
})

test('whoever is quicker than the server waits for the technicians in the popup', async () => {
  fail(getSchedulingBoard, { delay: 800 })
  const page = await openBatch()
  await page.tap('选择美容师')
  expect([page.has('周敏'), page.has('暂无列表数据~')]).toEqual([false, false])
  await page.wait(800)
  await page.tapAll('周敏', '确认')
  expect(page.has('已选1项')).toBe(true)
})

test('a draft comes back without its days once the first has gone', async () => {
  write('batchSchedulingData', {
    companyId: 34,
    form: { typeId: 22, member: [{ id: 3105, name: '刘洋' }], beginDate: '2026-12-21', endDate: '2026-12-25' },
  })
  const page = await openBatch()
  expect([page.has('已选1项'), page.ticked[0], page.has('请选择排班日期')]).toEqual([true, '中班10:00~20:00', true])
  await page.tap('提交')
  expect(bodiesOf(batchScheduling)).toEqual([])
})

test('nobody is put on a shift that was deleted while the draft lay there', async () => {
  let page = await openBatch()
  await page.tapAll('培训', '选择美容师', '刘洋', '确认', '请选择排班日期', '下一步', '确定')
  goBack()
  await page.settle()
  await page.tap('保留')
  shiftTypes.remove(25)
  page = await openBatch()
  await page.tap('提交')
  expect(bodiesOf(batchScheduling)).toEqual([])
  await page.tapAll('中班', '提交')
  expect(bodiesOf(batchScheduling)).toMatchObject([{ type: 22, techs: [3105] }])
})
