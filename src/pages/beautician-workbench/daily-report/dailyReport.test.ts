import { expect, test } from 'vitest'
import { paged } from '#demo/kit/server'
import { answer, bodiesOf, fail, open, picture, sent } from '#demo/kit/testing'
import { addReport, getReportList, getTodayData } from '@/common/net/generalApi'
import { goBack } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const FOLDER = 'pages/beautician-workbench/daily-report'
const openForm = () => open(`${FOLDER}/index`, {}, { as: 'technician' })
const DONE = '请输入今日完成的工作内容'

test('a report carries the figures as they came, and gives way to the history', async () => {
  const page = await openForm()
  await page.type(DONE, '  ')
  await page.tap('提交')
  expect([page.toast, sent(addReport)]).toEqual([DONE, []])
  await page.type(DONE, '盘点 ')
  fail(addReport, { msg: '系统繁忙' })
  await page.tap('提交')
  expect([page.toast, page.field(DONE).value]).toEqual(['系统繁忙', '盘点 '])
  fail(addReport, null)
  await page.tapAll('提交', '提交')
  await page.wait(1100)
  await page.tap('提交')
  const { data: figures } = await getTodayData()
  const written = { type: 'technician', completeJob: '盘点 ', unfinishedJob: '', remark: '', dailyResVoList: [] }
  const body = { ...figures, ...written }
  expect(bodiesOf(addReport)).toEqual([body, body])
  await page.wait(100)
  expect([page.route, page.has('盘点')]).toEqual([`${FOLDER}/history-daily-report`, true])
  goBack()
  await page.settle()
  expect(page.route).toBe('pages/opener')
})

test('a picture alone is worth keeping, once', async () => {
  phone.choosePictures.mockResolvedValue([picture('a.png')])
  let page = await openForm()
  await page.tap('上传图片')
  goBack()
  await page.settle()
  await page.tap('保留')
  page = await openForm()
  expect(page.has('（1/6）')).toBe(true)
  await page.type(DONE, '盘点')
  await page.tap('提交')
  expect(bodiesOf(addReport)[0]!.dailyResVoList).toEqual([{ fileUrl: expect.any(String), fileType: 'img' }])
  page = await openForm()
  expect(page.has('（0/6）')).toBe(true)
})

test('a report that is sent at once waits for its figures, and none goes out twice unasked', async () => {
  let page = await openForm()
  await page.type(DONE, '盘点')
  goBack()
  await page.settle()
  await page.tap('保留')
  fail(getTodayData, { delay: 800 })
  fail(addReport, 'silent')
  page = await openForm()
  await page.tap('提交')
  await page.wait(800)
  expect(bodiesOf(addReport)).toEqual([expect.objectContaining({ allIncome: expect.any(Number) })])
  await page.wait(800)
  await page.tap('提交')
  expect([page.has('可能已经成功'), sent(addReport)]).toMatchObject([true, { length: 1 }])
})

test('without figures the texts are sent alone', async () => {
  fail(getTodayData, { msg: '系统繁忙' })
  const page = await openForm()
  expect(page.toast).toBe('系统繁忙')
  await page.type(DONE, '盘点')
  await page.tap('提交')
  expect(Object.keys(bodiesOf(addReport)[0]!)).not.toContain('allIncome')
})

test('the history tells figures in one line, and what is empty by a dash', async () => {
  const report = { id: 1, creatorName: '周敏', allIncome: 12.5, dailyResVoList: null }
  answer(getReportList, query => paged([report], query))
  const page = await open(`${FOLDER}/history-daily-report`, {}, { as: 'technician' })
  expect(page.text).toContain(
    '业绩统计：「总营收 12.5元」、「接待客户 0」、「服务客户数 0」、「预约数量 0」、「消耗金额 0元」、「销售数量 0」、「回访数量 0」。',
  )
  expect(page.text).toContain('今日完成的工作：-未完成的工作：-备注：-')
  await page.tap('展开')
  expect([page.has('展开'), page.has('图片')]).toEqual([false, false])
})
