import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { bookingCancel, bookings } from '@/common/net/bookingBoardApi'
import { bookingDashboardTechView, goodsStoreFindList } from '@/common/net/generalApi'
import { createOrder } from '@/common/net/offlineOrderApi'
import { backKey, goBack, pageAt, read, write } from '@/shell'

const route = 'pages/subscribe/subscribe'
const form = 'pages/subscribe/addSub/addSub'
const detail = 'pages/subscribe/details/details'

const openBookings = (as: 'storeAdmin' | 'companyAdmin' = 'storeAdmin', query = {}) => {
  write('subscribeFirst', 1)
  return open(route, query, { as })
}
async function openList(as?: 'companyAdmin') {
  const page = await openBookings(as)
  await page.tap('预约列表')
  await page.wait(300)
  return page
}
const cards = () => [...document.querySelectorAll('.frame:not(.covered) article')]
const cardOf = (text: string) => cards().find(card => card.textContent!.includes(text))!
/** Of the card that has this text, what has that one. */
async function press(page: Screen, text: string, name: string) {
  const found = [...cardOf(text).querySelectorAll('button')].find(one => one.textContent!.includes(name))!
  found.click()
  await page.settle()
}
const last = () => bodiesOf(bookings).at(-1)!

test('a newcomer is shown the way to a booking, once', async () => {
  let page = await open(route)
  expect(page.has('点击去新增预约')).toBe(true)
  await page.wait(1)
  await page.tap('去新增')
  expect([page.route, page.query, read('subscribeFirst')]).toEqual([form, { timeType: '30' }, 1])
  page = await open(route)
  expect(page.has('点击去新增预约')).toBe(false)
})

test('asked to add, it opens the form over itself', async () => {
  const page = await open(route, { openAdd: 1 })
  expect([page.route, page.query, read('subscribeFirst')]).toEqual([form, { timeType: '30' }, 1])
  await page.tap('返回')
  expect([page.route, page.has('点击去新增预约')]).toEqual([route, false])
})

test('the board is read anew when the user is back, and takes what the settings page hands over', async () => {
  const page = await openBookings()
  expect(bodiesOf(bookingDashboardTechView)).toMatchObject([{ storeId: 34 }])
  await page.tap('新增预约')
  const { updateBoard, updateRange } = pageAt(1)!.offers as Record<string, (...given: unknown[]) => void>
  updateBoard!('60', [{ scheduleStaff: 3002, techName: '周敏', isSelect: true }])
  updateRange!([{ name: '上午', start: '00:00', end: '12:00', isSelect: true }])
  goBack()
  await page.settle()
  expect(bodiesOf(bookingDashboardTechView).at(-1)).toMatchObject({ timeType: '60', techIds: [3002] })
  expect([page.has('10:00'), page.has('14:00余位')]).toEqual([true, false])
})

test('a technician’s bookings are read anew with the board below them', async () => {
  const page = await openBookings()
  await page.tapAll('周敏', '深层补水护理')
  await bookingCancel(6604)
  goBack()
  await page.settle()
  expect(page.has('当前查看：周敏(1)')).toBe(true)
})

test('a company administrator’s store goes along from view to view', async () => {
  const page = await openBookings('companyAdmin')
  await page.tapAll('花间美肤西湖店', '花间美肤滨江店')
  expect(bodiesOf(bookingDashboardTechView).map(({ storeId }) => storeId)).toEqual([34, 35])
  await page.tap('预约列表')
  expect(page.has('花间美肤滨江店')).toBe(false)
  await page.wait(300)
  expect([last().storeId, page.has('花间美肤滨江店'), cards().length]).toEqual(['35', true, 2])
  await page.tapAll('花间美肤滨江店', '花间美肤西湖店')
  expect(last().storeId).toBe('34')
  await page.tap('预约看板')
  await page.wait(300)
  expect(bodiesOf(bookingDashboardTechView).at(-1)).toMatchObject({ storeId: 34 })
})

test('a board whose store is still to come doesn’t say that it is empty', async () => {
  fail(goodsStoreFindList, { delay: 1000 })
  const page = await openBookings('companyAdmin')
  expect([page.has('--'), page.has('暂无数据～')]).toEqual([true, false])
  await page.wait(1000)
  expect([page.has('花间美肤西湖店'), page.has('周敏')]).toEqual([true, true])
  fail(goodsStoreFindList, null)
})

test('where the stores are refused, one can still be chosen', async () => {
  fail(goodsStoreFindList, { msg: '系统繁忙' })
  const page = await openBookings('companyAdmin')
  expect([page.toast, sent(bookingDashboardTechView)]).toEqual(['系统繁忙', []])
  fail(goodsStoreFindList, null)
  await page.tapAll('--', '花间美肤滨江店')
  expect(bodiesOf(bookingDashboardTechView)).toMatchObject([{ storeId: 35 }])
})

test('the list asks for a state and a customer from the first page on', async () => {
  const page = await openList()
  const all = { sortDesc: 'booking_date_time', padKeyWord: '', padStatus: '', current: '1', size: '20', storeId: '34' }
  expect(bodiesOf(bookings)).toEqual([{ ...all, timeType: '30' }])
  expect(cardOf('刘洋').textContent).toContain('2026-12-22 23:30 ~ 2026-12-23 00:30')
  await page.tap('已爽约')
  expect(cards().every(card => card.textContent!.includes('已爽约'))).toBe(true)
  await page.type('客户名称/手机号', '何丽华')
  await page.tap('搜索')
  expect([last(), cards().length]).toMatchObject([{ padStatus: '2', padKeyWord: '何丽华', current: '1' }, 1])
  fail(bookings, { msg: '系统繁忙' })
  await page.tap('未到店')
  expect([page.toast, cards()]).toEqual(['系统繁忙', []])
})

test('each part of a row leads to its own page, a walk-in’s name nowhere', async () => {
  const page = await openList()
  for (const [text, name, to] of [
    ['空调调到', '林晓燕', 'pages/singStore-member/memberDetails/memberDetails'],
    ['空调调到', '周敏', 'pages/staffManage/staff-detail'],
    ['空调调到', '转单', 'pages/singStore-home/billing/billing'],
    ['空调调到', '消耗', 'pages/singStore-verify/add-verify'],
    ['散客', '散客', route],
  ] as const) {
    await press(page, text, name)
    expect([name, page.route]).toEqual([name, to])
    if (to !== route) goBack()
    await page.settle()
  }
  await press(page, '空调调到', '更多操作')
  await page.tap('修改')
  expect([page.route, page.query]).toEqual([form, { id: '6604', timeType: '30' }])
  goBack()
  await page.settle()
  await page.tap('深层补水护理')
  expect([page.route, page.query]).toEqual([detail, { id: '6604' }])
})

test.each(['转单', '开单'])('who goes back while %s is sent finds the booking billed', async button => {
  const page = await openList()
  if (button === '开单') await page.tap('对香味过敏')
  await (button === '开单' ? page.tap(button) : press(page, '空调调到', button))
  await page.tap('微信')
  fail(createOrder, { delay: 12_000 })
  await page.tap('提交')
  await page.wait(10_000)
  backKey()
  await page.settle()
  await page.wait(3500)
  const frame = document.querySelector('.frame:not(.covered)')!
  const acts = button === '开单' ? frame.querySelector('.acts') : cardOf('空调调到').querySelector('.acts')
  expect([page.route, acts!.textContent!.trim()]).toEqual([button === '开单' ? detail : route, '更多操作'])
})

test('a cancelled booking leaves the list; a refused one stays and says why', async () => {
  const page = await openList()
  const cancel = async () => {
    await press(page, '空调调到', '更多操作')
    await page.tapAll('取消预约', '确定')
  }
  fail(bookingCancel, { msg: '已消耗的预约不能取消' })
  await cancel()
  expect([page.toast, sent(bookings).length]).toEqual(['已消耗的预约不能取消', 1])
  fail(bookingCancel, null)
  await cancel()
  expect([page.toast, cardOf('空调调到')]).toEqual(['取消预约成功', undefined])
})
