import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  bookingDashboardChange,
  bookingDashboardCreate,
  bookingVerify,
  getAppointmentTime,
  getOrderSource,
} from '@/common/net/generalApi'

const route = 'pages/bookTimeBulletinBoard/addBookTime/addBookTime'
const slot = { bookingDate: '2026-12-22', bookingTime: '21:30', timeZone: '21:30-22:00' }
const booking = {
  id: 6604,
  bookingDate: '2026-12-22',
  bookingTime: '16:30:00',
  timeZone: '16:30-17:30',
  customerId: 501,
  customerName: '林晓燕',
  customerPhone: '13857126604',
  goodsId: 7001,
  goodsName: '深层补水护理',
  goodsPrice: 398,
  techId: 3002,
  techName: '周敏',
  source: 'meituan',
  sourceName: '美团',
  remark: '对香味过敏 & 怕冷，空调调到 26°#2 号房',
}
const unchanged = {
  id: 6604,
  bookDate: '2026-12-22',
  bookTime: '16:30:00',
  customerId: 501,
  goodsId: 7001,
  remark: booking.remark,
  source: 'meituan',
  storeId: 34,
  techId: 3002,
}

test('a booking out of the bulletin board ends among the bookings', async () => {
  const page = await open(route, { ...slot, fromType: 1, storeId: '' })
  expect(page.has('预约新增') && page.has('2026-12-22 21:30-22:00')).toBe(true)
  await page.tapAll('会员名称：', '林晓燕', '确定', '服务项目：', '深层补水护理', '确定')
  await page.tapAll('技师名称：', '刘洋(空闲)', '确定', '抖音')
  await page.type('请输入备注内容', '第一次来')
  expect(page.has('深层补水护理 （￥398）') && page.has('林晓燕 (13857126604)') && page.has('刘洋')).toBe(true)
  await page.tap('确定')
  const asked = { bookDate: '2026-12-22', bookTime: '21:30', goodsId: 7001, storeId: 34, techId: 3105 }
  expect(sent(bookingVerify)).toMatchObject([[{ bookTime: '21:30', goodsId: '7001', techId: '3105' }]])
  expect(bodiesOf(bookingDashboardCreate)).toEqual([
    { ...asked, customerId: 501, remark: '第一次来', source: 'douyin' },
  ])
  expect([page.toast, page.route]).toEqual(['创建成功！', 'pages/bookingManagement/bookingManagement'])
  await page.tap('返回')
  expect(page.handedBack).toEqual([['renewed']])
})

test('two people are after the last place: the second keeps the form', async () => {
  const page = await open(route, { ...slot, fromType: 1 })
  await page.type('请输入备注内容', '两位')
  await bookingDashboardCreate({ ...unchanged, id: undefined, bookTime: '21:30', techId: 3105 })
  await page.tap('确定')
  expect([page.toast, page.route, page.field('请输入备注内容').value]).toEqual(['该预约时间内余位不足', route, '两位'])
  expect(sent(bookingDashboardCreate)).toHaveLength(1)

  // or the place goes between the question and the booking
  await page.tapAll('预约时间：', '22:00', '确定')
  fail(bookingDashboardCreate, { msg: '该时段余位不足，请选择其他时间' })
  await page.tap('确定')
  expect([page.toast, page.loading, page.route]).toEqual(['该时段余位不足，请选择其他时间', '', route])
})

test('a new booking needs a time, and a technician is chosen for that time', async () => {
  const page = await open(route, { fromType: 2, storeId: 35 }, { as: 'companyAdmin' })
  await page.tap('技师名称：')
  expect([page.toast, page.route]).toEqual(['请选择预约时间', route])
  await page.tap('确定')
  expect([page.toast, sent(bookingVerify)]).toEqual(['请选择预约时间！', []])

  await page.tapAll('预约时间：', '12-23', '09:30')
  await page.tap('12-24')
  await page.tap('确定')
  expect(page.has('请选择预约时间')).toBe(true)
  // the day stays from one opening to the next
  await page.tapAll('预约时间：', '09:30', '确定')
  expect(page.has('2026-12-24 09:30-10:00')).toBe(true)
  await page.tapAll('技师名称：', ['白薇', 0], '确定')
  await page.tapAll('预约时间：', '12-23', '确定')
  expect(page.has('2026-12-24 09:30-10:00') && page.has('白薇')).toBe(true)
  await page.tapAll('预约时间：', '10:00', '确定')
  expect([page.toast, page.has('白薇')]).toEqual(['预约时间已更改，重新请选择技师', false])

  await page.tap('确定')
  expect(bodiesOf(bookingDashboardCreate)).toEqual([
    {
      bookDate: '2026-12-23',
      bookTime: '10:00',
      goodsId: '',
      storeId: '35',
      techId: '',
      customerId: '',
      remark: '',
      source: '',
    },
  ])
  expect([page.route, page.handedBack]).toEqual(['pages/opener', [['renewed']]])
})

test('only times ahead with a free place can be chosen', async () => {
  const page = await open(route, { fromType: 2 })
  await page.tap('预约时间：')
  const free = [...document.querySelectorAll<HTMLButtonElement>('.chips.tall button:not(:disabled)')]
  expect(free.map(one => one.textContent!.trim().slice(0, 5))).toEqual(
    '14:30 15:00 15:30 16:00 16:30 17:00 17:30 18:00 18:30 19:00 19:30 20:00 20:30 21:00 21:30 22:00 22:30 23:00'.split(
      ' ',
    ),
  )
})

test('a booking saved unchanged goes out as it came, also where no source could be listed', async () => {
  fail(getOrderSource, { msg: '系统繁忙' })
  const page = await open(route, { bookingTimeItem: booking, storeId: '' })
  expect(page.has('预约编辑') && page.ticked.includes('美团')).toBe(true)
  await page.tap('会员名称：')
  expect([page.toast, page.route]).toEqual(['不可更改会员', route])
  // the same time once more is no other time
  await page.tapAll('预约时间：', '16:30', '确定')
  await page.tapAll('服务项目：', '确定')
  page.find('确定').click()
  await page.tap('确定')
  expect([bodiesOf(bookingDashboardChange), page.toast]).toEqual([[unchanged], '修改成功！'])
  expect([page.route, page.handedBack, sent(bookingVerify)]).toEqual(['pages/opener', [['renewed']], []])
})

test('what the server leaves empty stays empty', async () => {
  const empty = {
    customerName: null,
    customerPhone: null,
    goodsPrice: null,
    source: null,
    sourceName: null,
    remark: null,
  }
  const page = await open(route, { bookingTimeItem: { ...booking, ...empty }, storeId: '' })
  expect(page.text).not.toMatch(/null|￥/)
  await page.tap('确定')
  expect(bodiesOf(bookingDashboardChange)).toEqual([{ ...unchanged, source: '', remark: '' }])
})

test('a booking without a customer can get one', async () => {
  const page = await open(route, { bookingTimeItem: { ...booking, customerId: null }, storeId: '' })
  await page.tapAll('会员名称：', '何丽华', '确定')
  fail(bookingDashboardChange, { msg: '该预约已取消' })
  await page.tap('确定')
  expect([page.toast, page.route, page.has('何丽华')]).toEqual(['该预约已取消', route, true])
  expect(bodiesOf(bookingDashboardChange)).toMatchObject([{ customerId: 502 }])
})

test('a technician books for herself', async () => {
  const page = await open(route, { bookingTimeItem: { ...booking, techId: 3105 } }, { as: 'technician' })
  expect(page.has('技师名称')).toBe(false)
  expect(bodiesOf(getAppointmentTime)).toMatchObject([{ techId: '3002' }])
  await page.tapAll('预约时间：', '12-23', '09:30', '确定')
  expect(page.toast).toBe('')
  await page.tap('确定')
  expect(bodiesOf(bookingDashboardChange)).toMatchObject([{ bookDate: '2026-12-23', bookTime: '09:30', techId: 3002 }])
})
