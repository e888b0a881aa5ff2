import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getCommentDetail, getCommentList } from '@/common/net/generalApi'

const as = { as: 'companyAdmin' } as const

test('each kind is asked for and searched by itself, and late answers of another one are dropped', async () => {
  const page = await open('pages/storeComment/storeComment', {}, as)
  expect(page.text).toMatch(/会员：林晓燕.*评价人：\S+\(员工\)评价内容：沟通顺畅.*综合评分：5分/)
  fail(getCommentList, { delay: 800 })
  await page.tap('技师')
  fail(getCommentList, null)
  await page.tap('门店')
  await page.wait(1000)
  expect(page.text).toMatch(/门店：花间美肤西湖店.*\(会员\).*门店满意度：5分/)
  expect(page.has('技师：')).toBe(false)

  await page.type('请输入会员/技师/门店/项目', '滨江')
  await page.tap('搜索')
  expect(page.has('花间美肤西湖店')).toBe(false)
  expect(bodiesOf(getCommentList).at(-1)).toEqual({
    appriseItemCode: 'store',
    pageNum: '1',
    pageSize: '10',
    keyWord: '滨江',
  })
})

test.each([
  ['member', 0, '评价人：小雅(会员)昨天描述相符：4分'],
  ['staff', 1, '评价人：小雅(员工)昨天综合评分：4分'],
  ['goods', 1, '评价人：小雅(员工)昨天服务态度：4分'],
])('in full, one about %s reads by its own score', async (appriseItemCode, evaluatorType, text) => {
  answer(getCommentDetail, () => ({
    appriseItemCode,
    evaluatorType,
    evaluatorName: '小雅',
    createTime: '昨天',
    content: '',
    objServiceTagList: [],
    score: 4,
  }))
  const page = await open('pages/storeComment/storeCommentDetail', { id: 7800 }, as)
  expect(page.text).toBe(`评价详情${text}`)
})
