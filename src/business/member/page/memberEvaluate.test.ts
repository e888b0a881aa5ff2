import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import { getCommentList } from '@/common/net/generalApi'

test('an evaluation shows what it has, and a full page is followed by the next', async () => {
  const page = await open('pages/singStore-member/memberEvaluate', { memberId: 501 })
  expect(page.text).toContain(
    '评价内容：沟通顺畅，准时到店，对手法力度有要求，喜欢安静的房间。准时有礼貌喜欢安静综合评价：5分',
  )
  await page.scrollDown()
  await page.scrollDown()
  expect(bodiesOf(getCommentList)).toEqual(
    ['1', '2'].map(pageNum => ({ pageNum, pageSize: '10', appriseId: '501', appriseItemCode: 'member' })),
  )
})

test('one without words or tags shows who and how many stars', async () => {
  answer(getCommentList, () => ({ total: 1, records: [{ score: 3, content: '', createTime: '昨天' }] }))
  const page = await open('pages/member/memberEvaluate', { memberId: 501 })
  expect(page.text).toBe('会员评价评价人：昨天综合评价：3分')
  expect(document.querySelectorAll('.stars .on')).toHaveLength(3)
})
