import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen, sent } from '#demo/kit/testing'
import { loadAnew } from '@/common/changes'
import {
  bookingDashboardCancel,
  bookingDashboardChange,
  bookingDashboardDetail,
  getBookingDashboard,
  goodsStoreFindList,
  listByEntity,
} from '@/common/net/generalApi'
import { getMemberList } from '@/common/net/orderApi'

const route = 'pages/bookingManagement/bookingManagement'
const form = 'pages/bookTimeBulletinBoard/addBookTime/addBookTime'
const all = { bookingDate: '', bookingTime: '', keyWord: '', storeId: '34', status: '' }

/** The cards, told by whom they are of: the text of each. */
const cards = () => [...document.querySelectorAll('.frame:not(.covered) article')].map(card => card.textContent!)
const cardOf = (name: string) => cards().find(card => card.includes(name))!
const lastQuery = () => bodiesOf(getBookingDashboard).at(-1)
/** Of the card that has this text, a button. */
const press = async (page: Screen, text: string, button: string) => {
  const card = [...document.querySelectorAll('article')].find(one => one.textContent!.includes(text))!
  ;[...card.querySelectorAll('button')].find(one => one.textContent!.includes(button))!.click()
  await page.settle()
}

test.each([
  ['storeAdmin', '预约管理', all, '更多操作 消耗 转单'],
  ['companyAdmin', '预约管理', all, '取消 编辑'],
  ['technician', '我的预约', { ...all, techId: '3002' }, '更多操作 消耗 转单'],
] as const)('a %s sees %s and may do what is theirs', async (as, title, query, buttons) => {
  const page = await open(route, {}, { as })
  expect([page.has(title), bodiesOf(getBookingDashboard)]).toEqual([true, [query]])
  const card = cardOf('空调调到')
  expect(card).toContain('来源：美团')
  expect(card.includes('技师名称：')).toBe(as !== 'technician')
  const found = [...document.querySelectorAll('article')].find(one => one.textContent === card)!
  expect([...found.querySelectorAll('.acts button')].map(one => one.textContent!.trim()).join(' ')).toBe(buttons)
})

test('a booking goes on as the list holds it', async () => {
  const page = await open(route)
  for (const [button, to] of [
    ['转单', 'pages/bookingManagement/changeOrder/changeOrder'],
    ['消耗', 'pages/chargeOffOrder/chargeOffOrder'],
  ] as const) {
    await press(page, '空调调到', button)
    expect([page.route, page.query]).toEqual([
      to,
      {
        storeId: '',
        bookingTimeItem: expect.objectContaining({
          id: 6604,
          bookingTime: '16:30:00',
          remark: '对香味过敏 & 怕冷，空调调到 26°#2 号房',
        }),
      },
    ])
    await page.tap('返回')
  }
  await press(page, '空调调到', '更多操作')
  await page.tap('编辑')
  expect([page.route, page.query]).toMatchObject([form, { storeId: '', bookingTimeItem: { id: 6604 } }])
  await page.type('备', '改为单人间')
  await page.tap('确定')
  expect([page.route, cardOf('改为单人间')]).toEqual([route, expect.stringContaining('林晓燕')])
  await page.tap('新增预约')
  expect([page.route, page.query]).toEqual([form, { fromType: '2', storeId: '' }])
})

test('a form begins with the booking as it is by now, however old its row is', async () => {
  const page = await open(route)
  const moved = { id: 6604, bookDate: '2026-12-22', bookTime: '15:00:00', customerId: 501, goodsId: 7003 }
  const body = { ...moved, storeId: 34, techId: 3002, source: 'douyin', remark: '改到下午' }
  await bookingDashboardChange(body)
  await press(page, '空调调到', '更多操作')
  fail(bookingDashboardDetail, { msg: '系统繁忙' })
  await page.tap('编辑')
  expect([page.toast, page.route]).toEqual(['系统繁忙', route])
  fail(bookingDashboardDetail, null)
  await press(page, '空调调到', '更多操作')
  await page.tap('编辑')
  expect(page.has('2026-12-22 15:00-16:00')).toBe(true)
  await page.tap('确定')
  expect(bodiesOf(bookingDashboardChange).at(-1)).toEqual(body)
})

test('an answer without data takes nothing away, but another tab shows only its own', async () => {
  const page = await open(route)
  fail(getBookingDashboard, { sends: 'data null' })
  loadAnew()
  await page.settle()
  expect([page.has('林晓燕'), sent(getBookingDashboard).length]).toEqual([true, 2])
  await page.tap('已到店')
  expect(page.has('暂无数据')).toBe(true)
})

test('a cancelled booking is gone, one that stays says why', async () => {
  const page = await open(route)
  fail(bookingDashboardCancel, { msg: '已消耗的预约不能取消' })
  await press(page, '空调调到', '更多操作')
  await page.tapAll('取消预约', '确定')
  expect([page.toast, cardOf('空调调到') !== undefined]).toEqual(['已消耗的预约不能取消', true])
  fail(bookingDashboardCancel, null)
  await press(page, '空调调到', '更多操作')
  await page.tapAll('取消预约', '确定')
  expect([page.toast, cardOf('空调调到')]).toEqual(['取消成功！', undefined])
})

test('what is marked holds once it is confirmed, until its chip goes', async () => {
  const page = await open(route, { bookingDate: '2026-12-22', bookingTime: '16:30', timeZone: '16:30-17:00' })
  const slot = { bookingDate: '2026-12-22', bookingTime: '16:30' }
  expect([lastQuery(), cards().length]).toEqual([{ ...all, ...slot }, 1])

  await page.tapAll('筛选', '美团', '周敏', '查看更多', '蒋文文', ['查看更多', 0], '林晓燕', '关闭')
  expect(sent(getBookingDashboard)).toHaveLength(1)
  await page.tap('筛选')
  expect(page.ticked).toEqual(['美团', '蒋文文', '林晓燕'])
  await page.tapAll('林晓燕', '确定')
  expect(lastQuery()).toEqual({ ...all, ...slot, source: 'meituan', techId: '3108' })

  await page.tap('清除2026-12-22 16:30-17:00')
  expect(lastQuery()).toEqual({ ...all, source: 'meituan', techId: '3108' })
  await page.tap('清除蒋文文')
  await page.tap('筛选')
  expect([page.ticked, page.has('选择时段')]).toEqual([['美团'], false])
  await page.tapAll('选择日期', '确定', '选择时段', '17:00-17:30', '确定')
  expect(lastQuery()).toEqual({ ...all, bookingDate: '2026-12-22', bookingTime: '17:00', source: 'meituan' })
  await page.tapAll('筛选', '重置')
  expect([lastQuery(), page.has('筛选：')]).toEqual([all, false])
})

test('another store begins without filters, its people are its own', async () => {
  const page = await open(
    route,
    { store: { id: 35, name: '花间美肤滨江店' }, bookingDate: '2026-12-22' },
    { as: 'companyAdmin' },
  )
  expect(lastQuery()).toEqual({ ...all, storeId: '35', bookingDate: '2026-12-22' })
  await page.tapAll(['花间美肤滨江店', 0], ['花间美肤滨江店', 0])
  expect(sent(getBookingDashboard)).toHaveLength(1)

  await page.tapAll('花间美肤滨江店', '花间美肤西湖店')
  expect(bodiesOf(getBookingDashboard).slice(1)).toEqual([all])
  expect(bodiesOf(listByEntity).map(({ companyId }) => companyId)).toEqual([35, 34])
  expect(bodiesOf(getMemberList).map(({ storeId }) => storeId)).toEqual(['35', '34'])
  await page.tap('新增预约')
  expect(page.query).toEqual({ fromType: '2', storeId: '34' })
})

test('bookings of the state before never stand under the next one', async () => {
  const page = await open(route)
  fail(getBookingDashboard, { msg: '系统繁忙' })
  await page.tap('已爽约')
  expect(cards()).toEqual([])
  fail(getBookingDashboard, null)
  await page.tap('重新加载')
  expect([lastQuery(), cards().every(card => card.includes('已爽约'))]).toEqual([{ ...all, status: '2' }, true])
})

test('without the list of stores nothing is asked for', async () => {
  fail(goodsStoreFindList, { msg: '系统繁忙' })
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(sent(getBookingDashboard)).toEqual([])
  fail(goodsStoreFindList, null)
  await page.tap('重新加载')
  expect(bodiesOf(getBookingDashboard)).toEqual([all])
})
