import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { businessExamineAgree, businessExamineRefuse, getExamineList } from '@/common/net/generalApi'

const INBOX = 'pages/examine/examine'
const as = { as: 'companyAdmin' } as const

test('what was decided leaves the list, and nothing that waits is skipped', async () => {
  const page = await open(INBOX, {}, as)
  for (let nth = 0; nth < 10; nth++) await page.tapAll('同意申请', '确定')
  expect(sent(getExamineList)).toHaveLength(1)
  await page.scrollDown()
  for (let nth = 0; nth < 3; nth++) await page.tapAll('拒绝申请', '确定')
  const decided = [businessExamineAgree, businessExamineRefuse].flatMap(one => bodiesOf(one))
  expect(decided.map(({ operationIdList }) => operationIdList)).toEqual(
    Array.from({ length: 13 }, (_, at) => [5201 + at]),
  )
  await page.scrollDown()
  expect(page.text).toContain('暂无数据')
})

test('a refusal leaves the row; after a lost answer neither decision goes out unasked', async () => {
  const page = await open(INBOX, {}, as)
  fail(businessExamineAgree, { msg: '请先补充凭证' })
  await page.tapAll('同意申请', '确定')
  expect([page.toast, page.has('优惠 60 元')]).toEqual(['请先补充凭证', true])

  fail(businessExamineAgree, 'silent')
  await page.tapAll('同意申请', '确定')
  await page.tapAll('拒绝申请', '确定')
  expect(sent(businessExamineRefuse)).toEqual([])
  await page.tap('继续')
  expect(bodiesOf(businessExamineRefuse)).toEqual([{ operationIdList: [5201] }])
})

test('only what is decided tells by whom and when, and has no buttons', async () => {
  const page = await open(INBOX, {}, as)
  expect([page.has('审核人员：'), page.has('同意申请')]).toEqual([false, true])
  await page.tap('审核拒绝')
  expect(bodiesOf(getExamineList).at(-1)).toEqual({ pageNum: '1', status: '2' })
  expect(page.text).toContain('审核状态：审核拒绝')
  expect([page.has('审核人员：高远'), page.has('同意申请')]).toEqual([true, false])
})

test.each([
  ['优惠 60 元', 'pages/order/orderDetail', { id: '88010', storeId: '34' }],
  ['敏感肌修复日记', INBOX, { storeId: '34' }],
  ['冬日焕新套装上架', 'pages/suit/suitDetail', { suitId: '601' }],
  ['热石背部放松', 'pages/goods/goodsDetails/goodsDetails', { goods: { id: 8001 }, manageType: 'store' }],
])('a tap on %s opens %s', async (title, route, query) => {
  const page = await open(INBOX, { storeId: 34 }, as)
  await page.tap(title)
  expect([page.route, page.query]).toEqual([route, query])
})
