import { expect, test } from 'vitest'
import { fail, open, sent } from '#demo/kit/testing'
import { getMemberList } from '@/common/net/orderApi'

const route = 'pages/techSalesOrder/chooseMember/chooseMember'

test.each([
  ['the one that the form holds', [], { nickname: '何丽华' }],
  ['another one', ['林晓燕'], { nickname: '林晓燕' }],
  ['the last one tapped', ['林晓燕', '赵倩'], { nickname: '赵倩' }],
  ['nobody, after a second tap', ['何丽华'], null],
  ['nobody, after two taps on another one', ['林晓燕', '林晓燕'], null],
])('hands over %s', async (_, taps, member) => {
  const page = await open(route, { memberId: 502 })
  await page.tapAll(...taps)
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectMember', member ? expect.objectContaining(member) : {}]])
  expect(page.route).toBe('pages/opener')
})

test.each([
  ['comes with a later page', 525, ''],
  ['is not among those that are searched for', 502, '林晓燕'],
  ['is hidden by a search that finds nobody', 502, '查无此人'],
])('without a tap the form keeps its member where that one %s', async (_, memberId, keyword) => {
  const page = await open(route, { memberId })
  if (keyword) {
    await page.type('请输入会员名称/手机号码', keyword)
    await page.tap('搜索')
  }
  await page.tap('确定')
  expect([page.route, page.handedBack]).toEqual(['pages/opener', []])
})

test('a member chosen on the first page stays chosen when the form’s old one comes with the second', async () => {
  const page = await open(route, { memberId: 525 })
  await page.tap('林晓燕')
  await page.scrollDown()
  expect(page.has('吕芳菲')).toBe(true)
  await page.tap('确定')
  expect(page.handedBack[0]?.[1]).toMatchObject({ nickname: '林晓燕' })
})

test.each([
  ['found', null],
  ['not found out', { msg: '系统繁忙' }],
])('a member chosen stays chosen while others are searched for, and %s', async (_, refusal) => {
  const page = await open(route, { memberId: 502 })
  await page.tap('林晓燕')
  fail(getMemberList, refusal)
  await page.type('请输入会员名称/手机号码', '何丽华')
  await page.tap('搜索')
  await page.tap('确定')
  expect(page.handedBack[0]?.[1]).toMatchObject({ nickname: '林晓燕' })
})

test('searches, and shows all again when the text is cleared', async () => {
  const page = await open(route, { typeName: '顾客', storeId: 34 })
  expect(page.has('选择顾客')).toBe(true)
  await page.type('请输入顾客名称/手机号码', '赵倩')
  await page.tap('搜索')
  expect(page.has('林晓燕')).toBe(false)
  await page.tap('清除')
  expect(page.has('林晓燕')).toBe(true)
  expect(sent(getMemberList)).toMatchObject([
    [{ pageNo: '1', pageSize: '20', keyword: '', storeId: '34' }],
    [{ pageNo: '1', keyword: '赵倩' }],
    [{ pageNo: '1', keyword: '' }],
  ])
})

test('a refusal says why, and the form keeps its member while no list has come', async () => {
  fail(getMemberList, { msg: '系统繁忙' })
  const page = await open(route, { memberId: 502 })
  expect([page.toast, page.loading]).toEqual(['系统繁忙', ''])
  await page.tap('确定')
  expect(page.handedBack).toEqual([])
  fail(getMemberList, null)
  await page.tap('重新加载')
  await page.tap('确定')
  expect(page.handedBack[0]?.[1]).toMatchObject({ nickname: '何丽华' })
})

test('a customer who is new is added first', async () => {
  const page = await open(route, { memberId: 502 })
  await page.tap('新增会员')
  expect([page.route, page.query]).toEqual(['pages/singStore-member/save-member/save-member', {}])
})
