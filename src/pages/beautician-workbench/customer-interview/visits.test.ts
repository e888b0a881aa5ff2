import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getReviewList, reviewFinish, speechArtFindSpeech } from '@/common/net/generalApi'
import { backKey, goBack } from '@/shell'

const FOLDER = 'pages/beautician-workbench/customer-interview'
const openPage = (name: string, query = {}) => open(`${FOLDER}/${name}`, query, { as: 'technician' })
const RESULT = '请在此处输入回访结果…'

test('with a result written the task is further on', async () => {
  const page = await openPage('index')
  expect(page.text).toMatch(/冬日焕新护理回访 ?未完成.*生日问候 ?已完成.*新客首次体验回访 ?已超时/)
  await page.tap('任务进度：1/3')
  await page.tap('填写回访结果', 0)
  await page.type(RESULT, '打给了别人')
  await page.tapAll('关闭', ['填写回访结果', 1], '提交')
  expect([page.toast, page.field(RESULT).value]).toEqual(['请填写回访结果！', ''])
  await page.type(RESULT, '想约周六')
  fail(reviewFinish, { msg: '系统繁忙' })
  await page.tap('提交')
  expect([page.toast, page.field(RESULT).value]).toEqual(['系统繁忙', '想约周六'])
  fail(reviewFinish, null)
  await page.tapAll('提交', '提交')
  await page.wait(1200)
  expect(bodiesOf(reviewFinish)).toEqual([1, 2].map(() => ({ reviewInfoId: 9553, remark: '想约周六' })))
  expect(page.has('回访结果：想约周六')).toBe(true)
  goBack()
  await page.settle()
  expect([page.has('任务进度：2/3'), sent(getReviewList)]).toEqual([true, [expect.anything(), expect.anything()]])
})

test('what is being sent stays open under the back key', async () => {
  const page = await openPage('task-detail', { id: 9503 })
  await page.tap('填写回访结果', 0)
  await page.type(RESULT, '想约周六')
  fail(reviewFinish, { delay: 800 })
  await page.tap('提交')
  await page.wait(1)
  backKey()
  await page.settle()
  expect(page.field(RESULT).value).toBe('想约周六')
  await page.wait(2000)
  expect(page.has('回访结果：想约周六')).toBe(true)
})

test('an overdue call can still be written up', async () => {
  const page = await openPage('task-detail', { id: 9503 })
  expect(page.text).toMatch(/周建国 ?已超时 ?填写回访结果/)
})

test('what to say is there to be read, as text with nothing that runs', async () => {
  const page = await openPage('speech-templates')
  expect([page.has('护理后回访'), page.has('先安抚，再给建议。')]).toEqual([true, true])
  await page.tap('展开', 0)
  expect(page.has('收起')).toBe(true)
  fail(speechArtFindSpeech, { msg: '系统繁忙' })
  expect((await openPage('speech-templates')).toast).toBe('系统繁忙')
})
