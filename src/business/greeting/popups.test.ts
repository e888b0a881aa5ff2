import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { answer, bodiesOf, fail, type Screen } from '#demo/kit/testing'
import {
  getCouponMobileList,
  getGradeMember,
  getGreetingTemplate,
  getGroupMemberById,
  getMemberGroup,
  getProjectCardOperatorOrStore,
  getUserCareClassify,
} from '@/common/net/generalApi'
import type { GreetingMaster, Recipient, RecipientGroup } from '@/common/net/records/greeting'
import selectCard from './selectCard.vue'
import selectCoupon from './selectCoupon.vue'
import selectRecipient from './selectRecipient.vue'
import selectTemplate from './selectTemplate.vue'

const search = async (page: Screen, word: string) => {
  await page.type('搜索名称/手机号码', word)
  await page.tap('搜索')
}

async function openRecipients(...held: Parameters<InstanceType<typeof selectRecipient>['open']>) {
  const confirmed: unknown[][] = []
  const { page, popup } = await openPopup(selectRecipient, { onConfirm: (...given) => confirmed.push(given) })
  const open = async (...held: Parameters<typeof popup.open>) => {
    popup.open(...held)
    await page.settle()
  }
  await open(...held)
  return { page, open, confirmed }
}

test('members stay chosen on other pages and outside a search; another kind forgets them', async () => {
  const far: Recipient = { id: 530, nickname: '远方' }
  const { page, open, confirmed } = await openRecipients([far])
  await page.tap('林晓燕（13857126604）')
  await search(page, '何丽华')
  await page.tapAll('全选', '确定')
  expect(confirmed).toEqual([[[far, ...[501, 502].map(id => expect.objectContaining({ id }))], '']])
  await open([far])
  // the word is still there, and so is its list
  expect([page.has('何丽华'), page.has('林晓燕'), page.has('已选：1个')]).toEqual([true, false, true])
  await page.tapAll('会员等级', '确定')
  expect(confirmed[1]).toEqual([[], 2])
})

test('a chosen group brings its members along, those whom the keyword fits', async () => {
  const { page, confirmed } = await openRecipients([], 2)
  await search(page, '林晓燕')
  await page.tapAll('金卡会员', '已选：1个')
  expect(page.has('林晓燕（13857126604）')).toBe(true)
  await page.tapAll('关闭', '确定')
  const gold = { id: 23, name: '金卡会员', statisticsType: 'sleep' }
  expect(confirmed).toEqual([[[{ ...gold, childrenList: [expect.objectContaining({ nickname: '林晓燕' })] }], 2]])
})

test('looking at a chosen group takes nobody out of it; another one shows whom the keyword fits', async () => {
  const { page, confirmed } = await openRecipients([], 2)
  await page.tapAll('金卡会员', '展开银卡会员')
  const silver = page.text.slice(page.text.indexOf('银卡会员'), page.text.indexOf('金卡会员'))
  await search(page, '林晓燕')
  expect([silver.includes('（'), page.has('收起银卡会员')]).toEqual([true, false])
  await page.tapAll('展开金卡会员', '确定')
  const [[[gold]]] = confirmed as [[[RecipientGroup]]]
  expect(gold.childrenList!.length).toBeGreaterThan(1)
})

test('a group whose members do not come is chosen all the same, but does not unfold', async () => {
  const { page, confirmed } = await openRecipients([], 2)
  fail(getGradeMember, { msg: '系统繁忙' })
  await page.tapAll('展开金卡会员', '金卡会员')
  expect([page.has('林晓燕'), page.toast]).toEqual([false, ''])
  fail(getGradeMember, 'silent')
  await page.tapAll('银卡会员', '确定')
  expect(confirmed).toEqual([[[23, 22].map(id => expect.objectContaining({ id })), 2]])
})

test('birthdays come first, then activity, then sleep', async () => {
  const { page } = await openRecipients([], 1)
  const places = ['7天内生日', '30天内生日', '7天内活跃', '30天未到店'].map(name => page.text.indexOf(name))
  expect(places).toEqual(places.toSorted((one, other) => one - other))
})

test('what still shows of another category can no longer be confirmed', async () => {
  const confirmed: unknown[] = []
  const { page, popup } = await openPopup(selectTemplate, { onConfirm: list => confirmed.push(list) })
  popup.open({ id: 9404, typeId: 2 })
  await page.settle()
  fail(getGreetingTemplate, { delay: 800 })
  await page.tapAll('护理提醒', '确定')
  expect([page.ticked, page.toast, confirmed]).toEqual([[expect.any(String)], '请选择模板', []])
})

test('coupons keep their counts over tabs and openings; what a technician sees is one kind at a time', async () => {
  const confirmed: unknown[] = []
  const { page, popup } = await openPopup(selectCoupon, { onConfirm: list => confirmed.push(list) })
  popup.open()
  await page.settle()
  await page.tapAll('增加', '新客立减券', '增加', '折扣券', '护理八折券', '减少', '确定')
  const coupons = [
    { id: 901, name: '新客立减券', sendCount: 3 },
    { id: 902, name: '护理八折券', sendCount: 1 },
  ]
  expect(confirmed).toEqual([coupons])
  popup.open()
  await page.settle()
  await page.tapAll('使用规则说明')
  expect(page.has('使用日期：星期一、三、五')).toBe(true)
  await page.tapAll('当前选择', '确定')
  expect(confirmed[1]).toEqual(coupons.slice(0, 1))
  expect(bodiesOf(getCouponMobileList).map(({ useRule }) => useRule)).toEqual(['1', '2', '2'])
})

test('the company sees all kinds together', async () => {
  const confirmed: unknown[] = []
  const coupons = await openPopup(selectCoupon, { company: true })
  coupons.popup.open()
  await coupons.page.settle()
  for (const text of ['新客立减券-50元', '护理八折券-满100打8折', '周年庆满减券-满300减20元', '有效期：90天'])
    expect(coupons.page.has(text)).toBe(true)
  expect(bodiesOf(getCouponMobileList)).toEqual([{ pageNum: '1', pageSize: '10', name: '' }])

  const { page, popup } = await openPopup(selectCard, { company: true, onConfirm: list => confirmed.push(list) })
  popup.open()
  await page.settle()
  await page.tapAll('十次卡', '已选：1个')
  expect(page.has('x1')).toBe(true)
  await page.tapAll('关闭', '确定')
  expect(confirmed).toEqual([[expect.objectContaining({ name: '十次卡', sendCount: 1, cardType: '次卡' })]])
  expect(bodiesOf(getProjectCardOperatorOrStore)).toEqual([
    { pageNum: 1, pageSize: 10, keyword: '', source: 1, isSale: 1 },
  ])
})

test('a template is looked for in its category; only one that is to be seen can be confirmed', async () => {
  const confirmed: GreetingMaster[][] = []
  const { page, popup } = await openPopup(selectTemplate, { onConfirm: list => confirmed.push(list) })
  const open = async (...held: Parameters<typeof popup.open>) => {
    popup.open(...held)
    await page.settle()
  }
  await open({ id: 9404, typeId: '2' })
  expect(page.ticked).toEqual([expect.stringContaining('节日问候 2')])
  await page.tapAll('节日问候 3', '清空', '确定')
  expect(page.toast).toBe('请选择模板')
  await page.tapAll('节日问候 3', '护理提醒', '确定')
  expect([confirmed, page.ticked]).toEqual([[], []])
  await page.tapAll('距离上次护理已经四周', '确定')
  expect(confirmed).toEqual([[expect.objectContaining({ id: 9430 })]])
  await open({})
  expect(page.has('提前祝你生日快乐')).toBe(true)
  expect(bodiesOf(getGreetingTemplate).map(({ typeId }) => typeId)).toEqual(['2', '3', '1'])
  fail(getUserCareClassify, { msg: '系统繁忙' })
  await open()
  expect(bodiesOf(getGreetingTemplate)).toHaveLength(3)
})

test('late members of a grade are not taken for those of a group with its id', async () => {
  answer(getMemberGroup, () => [{ id: 23, groupName: '周三老客' }])
  answer(getGroupMemberById, () => ({ records: [{ id: 502, nickname: '何丽华' }], total: 1 }))
  const { page, confirmed } = await openRecipients([], 2)
  fail(getGradeMember, { delay: 800 })
  await page.tapAll('金卡会员', '会员组', '周三老客', '确定')
  await page.wait(800)
  expect(confirmed).toMatchObject([[[{ id: 23, childrenList: [{ nickname: '何丽华' }] }], 3]])
})
