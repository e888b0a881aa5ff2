import '#demo/kit/namedDays'
import { afterEach, expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getBusinessReportTarget, getProjectList, useSchemeAPI } from '@/common/net/generalApi'
import { phone } from '@/shell/phone/doubles'

const route = 'pages/businessReport/recommendation/recommendation'
const openFor = (strategy: unknown, reportId: unknown = 5101) =>
  open(route, { reportId, strategy }, { as: 'companyAdmin' })

afterEach(() => {
  for (const endpoint of [getProjectList, useSchemeAPI]) fail(endpoint, null)
})

test('a plan is put to use once it is confirmed; then none is on offer, and the report below loads anew', async () => {
  const page = await openFor({ id: 71 })
  expect(page.text).toMatch('2026/12/01-2026/12/31十二月冲刺目标客流量>= 400')
  await page.tapAll('启用方案', '取消')
  expect(sent(useSchemeAPI)).toEqual([])
  fail(useSchemeAPI, { msg: '系统繁忙' })
  await page.tapAll('启用方案', '确定')
  expect([page.toast, page.has('启用方案')]).toEqual(['系统繁忙', true])
  fail(useSchemeAPI, null)
  await page.tapAll('启用方案', '确定')
  expect(bodiesOf(useSchemeAPI).at(-1)).toEqual({ strategyId: '71', projectId: '711' })
  expect([page.toast, page.has('已启用'), page.has('启用方案')]).toEqual(['已启用方案方案一', true, false])
  await page.tap('返回')
  expect(page.handedBack).toEqual([['renewed']])
})

test('after a lost answer the plans themselves tell whether one is in use by now', async () => {
  const page = await openFor({ id: 71 })
  answer(useSchemeAPI, () => {
    answer(getProjectList, () => [{ id: 711, projectName: '方案一', isOpen: 1 }])
    throw new TypeError('no reply')
  })
  await page.tapAll('启用方案', '确定')
  expect([page.has('已启用'), page.has('启用方案')]).toEqual([true, false])
})

test.each([
  ['a strategy that uses a plan', { id: 73, useProjectId: 731 }],
  ['no strategy', ''],
])('with %s nothing can be put to use', async (_, strategy) => {
  expect((await openFor(strategy)).has('启用方案')).toBe(false)
})

test('without a report nothing is asked for', async () => {
  const page = await openFor('', '')
  expect([sent(getProjectList), sent(getBusinessReportTarget)]).toEqual([[], []])
  expect(page.text).toMatch(/数据概览 ?推荐方案 ?暂无数据/)
})

test.each([
  [1, ['暂无其他数据'], ['展开全部指标']],
  [3, [], ['暂无其他数据', '展开全部指标']],
  [4, ['展开全部指标'], ['暂无其他数据', '指标4']],
])('of %i conditions it shows three at most', async (count, shown, hidden) => {
  const itemList = Array.from({ length: count }, (_, at) => ({ name: `指标${at + 1}`, operator: 0, value: 0 }))
  answer(getBusinessReportTarget, () => ({ itemList }))
  const page = await openFor({ id: 71 })
  expect([shown.every(page.has), hidden.some(page.has)]).toEqual([true, false])
})

test('a plan goes into the album as a picture', async () => {
  const page = await openFor({ id: 71 })
  await page.tapAll('完整方案', '下载方案')
  expect([page.toast, phone.savePicture.mock.calls.length]).toEqual(['图片保存成功', 1])
  phone.pictureOf.mockRejectedValue(new Error('no picture'))
  await page.tap('下载方案')
  expect([page.toast, page.loading]).toEqual(['图片保存失败', ''])
})
