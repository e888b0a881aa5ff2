import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getCustomerGrade, getReviewMember } from '@/common/net/generalApi'

const openPage = (query = {}) => open('pages/caringGreetings/member', query, { as: 'companyAdmin' })
const none = { memberList: [], dimensionList: [], gradeList: [], groupList: [] }

test('whoever is chosen stays so on other pages and through a search', async () => {
  const far = { customerId: 999, customerNickname: '老会员' }
  const page = await openPage({ memberList: [far] })
  await page.type('请输入接收人名称/电话号码', '林晓燕')
  await page.tapAll('搜索', '林晓燕', '确定')
  const memberList = [far, expect.objectContaining({ customerId: 501, customerNickname: '林晓燕' })]
  expect(page.handedBack).toEqual([['selectRecipients', { ...none, memberList }]])
})

test('the kind that is open is all that counts, and can be looked into', async () => {
  const page = await openPage({ memberList: [{ customerId: 501 }] })
  await page.tapAll('维度会员', '查看7天内生日')
  const inDimension = { pageNo: '1', pageSize: '30', dateKey: '7', statisticsType: 'birthday' }
  expect(bodiesOf(getReviewMember).at(-1)).toEqual(inDimension)
  await page.tapAll('关闭', '7天内生日', '确定')
  const dimension = { dimensionType: 'birthday', dimensionValue: '7', dimensionName: '7天内生日' }
  expect(page.handedBack).toEqual([
    ['selectRecipients', { ...none, dimensionList: [expect.objectContaining(dimension)] }],
  ])
})

test('closed again, a kind counts no more; a ticked group has forgotten the members', async () => {
  const page = await openPage({ gradeList: [{ gradeName: '金卡会员', memberGradeId: 23 }] })
  expect(page.ticked).toEqual(['金卡会员'])
  await page.tapAll('会员等级', '林晓燕', '会员组', '生日关怀', '会员组', '确定')
  expect(page.handedBack).toEqual([['selectRecipients', none]])
})

test('a grade that the form holds is there also where the grades do not come, or no longer have it', async () => {
  const gone = { gradeName: '钻石会员', memberGradeId: 99 }
  const page = await openPage({ gradeList: [gone] })
  expect(page.ticked).toEqual(['钻石会员'])
  fail(getCustomerGrade, { msg: '系统繁忙' })
  await page.tapAll('会员等级', '会员等级')
  expect(page.toast).toBe('系统繁忙')
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectRecipients', { ...none, gradeList: [gone] }]])
})
