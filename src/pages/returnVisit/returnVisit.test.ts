import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getReviewDetailList, getReviewTemplateList, reviewFinish } from '@/common/net/generalApi'

test('an open call gets its result, which stays typed while it is refused', async () => {
  const page = await open(
    'pages/returnVisit/returnVisitDetail/returnVisitDetail',
    { selectId: 9501 },
    { as: 'companyAdmin' },
  )
  await page.tap('回访')
  fail(reviewFinish, { msg: '系统繁忙' })
  await page.type('请输入回访结果', '下周再来')
  await page.tap('我知道了')
  expect([page.toast, page.field('请输入回访结果').value]).toEqual(['系统繁忙', '下周再来'])
  fail(reviewFinish, null)
  await page.tap('我知道了')
  expect([page.toast, page.has('提交回访结果')]).toEqual(['提交成功', false])
  // another one begins empty, and may stay so
  await page.tap('回访')
  expect(page.field('请输入回访结果').value).toBe('')
  await page.tap('我知道了')
  expect(bodiesOf(reviewFinish).at(-1)!.remark).toBe(null)
})

test('who may not see the calls reads the task and its template all the same', async () => {
  const page = await open('pages/returnVisit/returnVisit', {}, { as: 'storeAdmin' })
  await page.tap('任务描述')
  await page.tap('我知道了')
  answer(getReviewTemplateList, () => [])
  await page.tap('回访模版')
  expect([page.route, page.has('暂无数据～')]).toEqual([
    'pages/returnVisit/returnVisitTemplate/returnVisitTemplate',
    true,
  ])
})

test.each([
  [0, '未完成回访'],
  ['1', '已完成查看回访结果'],
  [2, '超时'],
  [3, ''],
])('a call in state %j says and offers "%s"', async (status, said) => {
  answer(getReviewDetailList, () => ({
    records: [{ id: 1, nickName: '赵倩', endDate: '', status: status as 0 }],
    total: 1,
  }))
  const page = await open(
    'pages/returnVisit/returnVisitDetail/returnVisitDetail',
    { selectId: 1 },
    { as: 'companyAdmin' },
  )
  expect(page.text.replace(/被回访人：赵倩|回访结束时间：|回访明细/g, '').replaceAll(' ', '')).toBe(said)
})
