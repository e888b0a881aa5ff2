import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getGiveRecord, getGiveStatisticalData } from '@/common/net/memberRecordApi'
import type { GiveRecord } from '@/common/net/records/gift'

const route = 'pages/singStore-member/memberGiveRecord/memberGiveRecord'
const unmarked = { keyWord: '', startTime: '', endTime: '', source: [], giveType: [], storeId: null }

test.each([
  ['501', 501],
  ['1701234567890123456', '1701234567890123456'],
  ['m-7', 'm-7'],
])('member %s is asked for as %j', async (memberId, sent) => {
  await open(route, { memberId })
  expect(bodiesOf(getGiveStatisticalData)).toEqual([{ ...unmarked, memberId: sent }])
  expect(bodiesOf(getGiveRecord)).toEqual([{ ...unmarked, memberId: sent, pageNum: 1, pageSize: 10 }])
})

test('what is marked holds for list and total from 确定 on; 清空 leaves what was searched for', async () => {
  const page = await open(route, { memberId: 501 })
  await page.type('请输入赠送内容', '护理')
  await page.tapAll('搜索', '筛选', '项目卡', '服务项目', '分享赠送', '开始日期', '确定')
  expect([page.has('门店'), bodiesOf(getGiveRecord)]).toMatchObject([false, { length: 2 }])

  await page.tap('确定')
  const asked = { giveType: ['service', 'card'], source: ['share'], startTime: '2026-12-22', keyWord: '护理' }
  expect(bodiesOf(getGiveRecord).at(-1)).toMatchObject({ ...asked, pageNum: 1 })
  expect(bodiesOf(getGiveStatisticalData).at(-1)).toMatchObject(asked)

  await page.tapAll('筛选', '清空')
  expect(bodiesOf(getGiveRecord).at(-1)).toMatchObject({ ...unmarked, keyWord: '护理' })
  expect(bodiesOf(getGiveStatisticalData).at(-1)).toMatchObject({ ...unmarked, keyWord: '护理' })
})

test('further pages belong to the rows that stand there, whatever was marked since', async () => {
  const page = await open(route, { memberId: 501 })
  await page.tapAll('筛选', '项目卡', '关闭')
  await page.scrollDown()
  expect(bodiesOf(getGiveRecord).at(-1)).toMatchObject({ pageNum: 2, giveType: [] })
  expect(bodiesOf(getGiveStatisticalData)).toHaveLength(1)
})

test('a company chooses the store, too', async () => {
  const page = await open('pages/member/memberGiveRecord/memberGiveRecord', { memberId: 501 }, { as: 'companyAdmin' })
  await page.tapAll('筛选', '选择门店', '花间美肤滨江店', '确定')
  expect(page.has('花间美肤滨江店')).toBe(true)
  await page.tap('确定')
  expect(bodiesOf(getGiveRecord).at(-1)).toMatchObject({ storeId: 35 })
  await page.tapAll('筛选', '清空')
  expect(bodiesOf(getGiveRecord).at(-1)).toMatchObject({ storeId: null })
})

test('no old total stands over other gifts', async () => {
  const page = await open(route, { memberId: 501 })
  expect(page.text).toMatch(/¥\d/)
  fail(getGiveStatisticalData, { msg: '系统繁忙' })
  await page.tapAll('筛选', '项目卡', '确定')
  expect([page.toast, page.has('¥赠送价值金额(元)')]).toEqual(['系统繁忙', true])
})

test.each<[GiveRecord, string]>([
  [{ giveType: 'card', source: 'share', price: 0, giverName: '0' }, '项目卡x2来源：分享赠送价值：￥0赠送人：系统赠送'],
  [{ giveType: 'score', price: null, giverName: null }, 'x2来源：价值：-赠送人：2026'],
  [{ giveType: 'good', source: 'care', price: 9.5, giverName: '周敏' }, '商品x2来源：关怀问候价值：￥9.5赠送人：周敏'],
])('a gift %j reads %s', async (record, text) => {
  answer(getGiveRecord, () => ({ records: [{ itemCount: 2, createTime: '2026', ...record }], total: 1 }))
  const page = await open(route, { memberId: 501 })
  expect(page.text.replaceAll(' ', '')).toContain(text)
})
