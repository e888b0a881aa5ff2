import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Role } from '#demo/kit/testing'
import * as api from '@/common/net/generalApi'
import type { HeldCard } from '@/common/net/records/heldCard'
import { openPage, write } from '@/shell'
import { countsOf } from './components/counts'

const list = 'pages/projectCardManage/projectCardManage'
const details = 'pages/projectCardManage/projectCardDetails'

const ofServices = { useTotalCount: 13, useCount: 4, residueCount: 9 }
test.each<[of: Partial<HeldCard>, counts: string]>([
  [{ type: 'common', ...ofServices, availableTimes: 2 }, '总次数 13 opens, 使用次数 4 opens, 剩余次数 9 opens'],
  [
    { type: 'degree', originAvailableTimes: 10, availableTimes: 7, ...ofServices },
    '总次数 10, 使用次数 3 opens, 剩余次数 7',
  ],
  [{ type: 'course', availableTimes: 7 }, '总次数 0, 使用次数 0 opens, 剩余次数 7'],
  [{ type: 'time', originAvailableTimes: 5, availableTimes: 2 }, '使用次数 3 opens'],
])('%j counts %s', (card, counts) => {
  const told = countsOf(card as HeldCard).map(({ title, count, opens }) => `${title} ${count}${opens ? ' opens' : ''}`)
  expect(told.join(', ')).toBe(counts)
})

test('the list asks for all holders or one, finds by a word, and opens a card', async () => {
  const page = await open(list, { storeId: 34 }, { as: 'companyAdmin' })
  await page.type('请输入卡名称/会员名称/联系电话', '何丽华')
  await page.tap('搜索')
  await page.tap('补水护理套卡')
  expect([page.route, page.query]).toEqual([details, { cardNo: 'XK20260801001', cardCombo: '1', id: '5901' }])
  await open(list, { memberId: 501 }, { as: 'companyAdmin' })
  expect(bodiesOf(api.getTreatmentCardPageList)).toEqual([
    { pageNum: '1', status: '1' },
    { pageNum: '1', status: '1', keyword: '何丽华' },
    { pageNum: '1', status: '1', memberId: '501' },
  ])
})

test('a folded member shows names only, and of the last card where it comes from; a new search unfolds her', async () => {
  const page = await open(list, { memberId: 501 }, { as: 'companyAdmin' })
  const times = (text: string) => page.text.split(text).length - 1
  // the first is a time card, the last one was shared
  expect([times('总次数'), times('剩余金额'), times('来源：')]).toEqual([5, 4, 6])
  await page.tap('收起')
  expect([times('次数'), times('来源：'), page.has('来源：分享赠送'), page.has('十次卡')]).toEqual([0, 1, true, true])
  await page.tap('搜索')
  expect([times('来源：'), page.has('收起')]).toEqual([6, true])
})

test('a count opens service by service, and a refusal is told', async () => {
  const page = await open(list, { memberId: 501 }, { as: 'companyAdmin' })
  await page.tap('13 次')
  expect(page.text).toBe('总次数深层补水护理*7次 - 赠送1次眼周护理*5次取消确定')
  await page.tapAll('确定', '9 次')
  expect(page.text).toContain('深层补水护理 - 剩余5次 - 赠送1次')
  await page.tapAll('取消', ['4 次', 0])
  expect(page.text).toContain('深层补水护理 - 使用2次')
  // this card’s services share their uses
  await page.tapAll('取消', '7 次')
  expect(page.route).toBe(list)
  fail(api.getTreatmentCardTotal, { msg: '' })
  await page.tap('13 次')
  expect(page.text).toContain('提示获取失败')
})

test.each<[role: Role, query: object]>([
  ['companyAdmin', { type: 'card' }],
  ['storeAdmin', { type: 'card', customerId: '608', nickname: '蒋雨桐 & 100% #1', defaultCardNo: 'XK1' }],
])('a card is exchanged by a %s with %j; without the rights nobody does, or opens it', async (as, query) => {
  const holder = { id: 608, nickname: '蒋雨桐 & 100% #1', treatmentCardList: [{ cardNo: 'XK1', name: '十次卡' }] }
  answer(api.getTreatmentCardPageList, () => ({ records: [holder], total: 1 }))
  const page = await open('pages/opener', {}, { as })
  write('Permissions', [])
  await openPage(list)
  await page.settle()
  await page.tap('十次卡')
  expect([page.route, page.has('转卡')]).toEqual([list, false])
  write('Permissions', ['appAdminOprStoreDataMemberProjectCardChangeCard'])
  await openPage(list)
  await page.settle()
  await page.tap('转卡')
  expect([page.route, page.query]).toEqual(['pages/order_store/exchangeOrder/createExchangeOrder', query])
})

test.each<[card: Partial<HeldCard>, seen: string[]]>([
  [{ type: 'common', source: 'order', status: '1' }, ['激活', '剩余金额：', '总次数：', '*2次 - 赠1次', '复制']],
  [{ type: 'common', source: 'share', status: '4', order: null }, ['已用完', '总次数：', '*2次 - 赠1次']],
  [{ type: 'time', source: 'order', status: '9', order: {} }, []],
  [{ type: 'time', source: 'order', status: null!, order: {} }, []],
])('the details of %j show %j', async (card, seen) => {
  answer(api.gettreatmentCardDetailInfo, () => ({
    cardNo: 'XK1',
    name: '卡',
    order: { orderCode: 'DD1' },
    serviceGoods: [{ goodsId: 1, goodName: '补水', itemCount: 2, sendCount: 1 }],
    ...card,
  }))
  answer(api.getTreatmentCardUseRecord, () => [{ storeName: '西湖店' }])
  const page = await open(details, { cardNo: 'XK1' })
  const parts = ['生成', '激活', '已用完', '剩余金额：', '总次数：', '*2次 - 赠1次', '复制', '回撤状态']
  expect(parts.filter(page.has)).toEqual(seen)
  expect(page.text).toMatch(/订单编号：.*使用门店西湖店$/)
})

test('services of a card are booked for now, each with its technician; a refusal keeps the choice', async () => {
  const cardItem = {
    cardNo: 'XK20260105904',
    name: '补水护理套卡',
    memberId: 501,
    customerNickname: '林晓燕 & 女儿',
    customerMobilePhone: '13857126604',
    serviceGoods: [
      { goodsId: 7001, goodName: '深层补水护理' },
      { goodsId: 7003, goodName: '眼周护理' },
    ],
  }
  const page = await open('pages/projectCardManage/selectServiceItems/selectServiceItems', { cardItem })
  await page.tap('确定')
  expect(page.toast).toBe('请选择服务项目')
  await page.tapAll('深层补水护理', '选择服务技师', '周敏', '周敏')
  // taken back in sight, not behind a closed popup
  await page.tapAll('周敏', '周敏')
  // whoever was chosen stays while it isn’t ticked
  await page.tapAll('深层补水护理', '眼周护理', '深层补水护理')
  fail(api.addExpenseCard, { msg: '该卡已过期' })
  await page.tap('确定')
  expect([page.toast, page.has('周敏')]).toEqual(['该卡已过期', true])
  fail(api.addExpenseCard, null)
  await page.tap('确定')
  expect(bodiesOf(api.addExpenseCard)[1]).toEqual({
    bookingOrderList: [
      { goodsId: 7001, techId: 3002 },
      { goodsId: 7003, techId: '' },
    ],
    cardName: '补水护理套卡',
    customerName: '林晓燕 & 女儿',
    customerPhone: '13857126604',
    imgUrl: '',
    treatmentCardNo: 'XK20260105904',
    userId: 501,
    bookDate: '2026-12-22',
    bookTime: '14:26:08',
  })
  expect(page.text).toMatch(/深层补水护理-周敏服务项目：眼周护理预约时间：2026-12-22 14:26:08订单编号：YY/)
  await page.tap('返回订单列表')
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('a confirmed booking without its order says so', async () => {
  const page = await open('pages/projectCardManage/selectServiceItems/successfullyAdded/successfullyAdded')
  expect(page.text).toMatch(/创建时间：返回订单列表预约时间：无订单编号：$/)
})
