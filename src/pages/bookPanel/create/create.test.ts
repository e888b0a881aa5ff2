import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Screen } from '#demo/kit/testing'
import { bookingDashboardChange, bookingDashboardCreate, getInWorkTech, getOrderSource } from '@/common/net/generalApi'
import { getMemberListNew } from '@/common/net/orderApi'

const form = 'pages/bookPanel/create/create'
const tomorrow = '2026-12-23'
const zhoumin = { id: 3002, name: '周敏' }
const booking = {
  id: 6604,
  status: '0',
  bookingDate: '2026-12-22',
  bookingTime: '16:30',
  bookingOverTime: '17:30',
  customerId: 501,
  customerName: '林晓燕',
  customerPhone: '13857126604',
  techId: 3002,
  techName: '周敏',
  goodsId: 7001,
  goodsName: '深层补水护理',
  remark: '对香味过敏 & 怕冷',
  source: 'meituan',
  sourceName: '美团',
  supportStaffNo: 'KF02',
}
/** As it is sent when nothing was changed. */
const unchanged = {
  id: 6604,
  bookDate: '2026-12-22',
  bookTime: '16:30',
  bookOverTime: '2026-12-22 17:30',
  supportStaffNo: 'KF02',
  goodsId: 7001,
  remark: '对香味过敏 & 怕冷',
  source: 'meituan',
  storeId: '34',
  techId: 3002,
  customerId: 501,
}

const choose = async (page: Screen, ...names: string[]) => {
  await page.tapAll('客户', ...names, '确定')
}
/** By what stands in the field so far. */
const setTime = (page: Screen, from: string, ...wheels: string[]) => page.tapAll(from, ...wheels, '确定')

test('a free cell fills the form, which is sent once and goes back to a new panel', async () => {
  const page = await open(form, { storeId: 34, bookDate: tomorrow, bookTime: '10:00', tech: zhoumin })
  expect(page.text).toContain('2026-12-23 星期三')
  expect(bodiesOf(getInWorkTech)).toEqual([{ storeId: '34', bookDate: tomorrow, bookTime: '10:00' }])
  await choose(page, '林晓燕(13857126604)')
  await page.tapAll('抖音', ['展开', 1], '深层补水护理')
  await page.type('备注', '第一次来')
  page.find('确定预约').click()
  await page.tap('确定预约')
  expect(bodiesOf(bookingDashboardCreate)).toEqual([
    {
      id: '',
      bookDate: tomorrow,
      bookTime: '10:00',
      bookOverTime: '2026-12-23 10:30',
      supportStaffNo: '',
      goodsId: 7001,
      remark: '第一次来',
      source: 'douyin',
      storeId: '34',
      techId: 3002,
      customerIds: [501],
    },
  ])
  expect([page.toast, page.handedBack, page.route]).toEqual(['创建成功！', [['renewed']], 'pages/opener'])
})

test('without a time it is the next half hour, and who comes too late keeps the form', async () => {
  const page = await open(form, { storeId: 34, bookDate: '2026-12-22', bookTime: '', tech: '' })
  await page.type('备注', '带朋友')
  fail(bookingDashboardCreate, { msg: '该时段余位不足，请选择其他时间' })
  await page.tap('确定预约')
  expect(bodiesOf(bookingDashboardCreate)).toMatchObject([{ bookTime: '14:30', bookOverTime: '2026-12-22 15:00' }])
  expect([page.toast, page.route, page.field('备注').value]).toEqual(['该时段余位不足，请选择其他时间', form, '带朋友'])
})

test.each([
  ['two customers', ['林晓燕(13857126604)', '赵倩'], [], { customerIds: [501, 504] }],
  ['one who brings somebody', ['林晓燕(13857126604)'], ['2人'], { customerIds: [501], customerCount: 2 }],
  ['several whom nobody knows', [], ['8人'], { customerIds: [], customerCount: 8 }],
])('for %s the server finds the technicians', async (_, names, taps, people) => {
  const page = await open(form, { storeId: 34, bookDate: tomorrow, bookTime: '10:00', tech: zhoumin })
  if (names.length) await choose(page, ...names)
  await page.tapAll(...taps)
  expect(page.has('选择多个客户时技师将自动分配')).toBe(true)
  await page.tap('确定预约')
  const [body] = bodiesOf(bookingDashboardCreate)
  expect(body).toMatchObject(people)
  expect(body).not.toHaveProperty('techId')
})

test('of two technicians of one name the tapped one is booked, also at another time', async () => {
  const page = await open(form, { storeId: 35, bookDate: tomorrow, bookTime: '10:00' })
  await page.tapAll('展开', ['白薇', 1])
  await setTime(page, '10:00', '11')
  await setTime(page, '10:30', '12')
  await page.tap('展开')
  expect(page.text.match(/白薇余位/g)).toHaveLength(2)
  await page.tap('确定预约')
  expect(bodiesOf(bookingDashboardCreate)).toMatchObject([{ bookTime: '11:00', techId: 3309 }])
})

test('a typed technician is the first of that name, and nobody once the name is gone', async () => {
  const page = await open(form, {
    storeId: 35,
    bookDate: tomorrow,
    bookTime: '10:00',
    tech: { id: 3309, name: '白薇' },
  })
  fail(bookingDashboardCreate, { msg: '系统繁忙' })
  for (const text of ['白', '白薇']) {
    await page.type('服务技师', text)
    await page.tap('确定预约')
  }
  expect(bodiesOf(bookingDashboardCreate).map(({ techId }) => techId)).toEqual(['', 3307])
})

test('the times are asked for one after the other, and 重置 leaves only the day and the number of persons', async () => {
  const page = await open(form, { storeId: 34, bookDate: tomorrow, bookTime: '11:30', tech: zhoumin })
  const said: string[] = []
  const submit = async () => {
    await page.tap('确定预约')
    said.push(page.toast)
  }
  await choose(page, '赵倩')
  await page.tapAll('1人', '门店')
  await setTime(page, '12:00', '11', '00')
  await submit()
  await page.tap('重置')
  await submit()
  await page.tap('服务技师')
  said.push(page.toast)
  await setTime(page, '开始时间', '16')
  await submit()
  await setTime(page, '结束时间', '16', '30')
  await submit()
  expect(said).toEqual([
    '开始时间不能大于结束时间',
    '请选择预约时间',
    '请选择预约时间',
    '请选择预约结束时间',
    '创建成功！',
  ])
  expect(bodiesOf(bookingDashboardCreate)).toMatchObject([
    { bookDate: tomorrow, techId: '', customerIds: [], customerCount: 1, source: '', bookOverTime: '2026-12-23 16:30' },
  ])
})

test('another day asks who is on duty then', async () => {
  const page = await open(form, { storeId: 34, bookDate: tomorrow, bookTime: '10:00' })
  await page.tapAll('2026-12-23 星期三', '25', '确认筛选')
  expect([page.has('2026-12-25 星期五'), bodiesOf(getInWorkTech).at(-1)]).toMatchObject([
    true,
    { bookDate: '2026-12-25', bookTime: '10:00' },
  ])
})

test.each([{ msg: '系统繁忙' }, { sends: 'data null' as const }])(
  'an edit loses nothing where the lists answer %j, and leaves once',
  async how => {
    for (const list of [getMemberListNew, getInWorkTech, getOrderSource]) fail(list, how)
    const page = await open(form, { storeId: 34, bookingTimeItem: booking })
    expect([page.has('编辑预约'), page.has('预约人数'), page.ticked]).toEqual([true, false, ['美团']])
    page.find('确定预约').click()
    await page.tap('确定预约')
    expect([page.toast, page.route, page.handedBack]).toEqual(['修改成功！', 'pages/opener', [['renewed']]])
    expect(bodiesOf(bookingDashboardChange)).toEqual([unchanged])
  },
)

test('an edited booking has one customer: a new one takes the place of the old one', async () => {
  const page = await open(form, { storeId: 34, bookingTimeItem: booking })
  await choose(page, '赵倩')
  expect(page.has('林晓燕')).toBe(false)
  await page.tap('新增客户')
  await page.type('客户姓名', '沈知夏')
  await page.type('联系方式', '13757188206')
  await page.tap('确定')
  expect(['沈知夏(13757188206)', '赵倩'].map(page.has)).toEqual([true, false])
  await page.tap('确定预约')
  const [body] = bodiesOf(bookingDashboardChange)
  expect([501, 504, '']).not.toContain(body!.customerId)
})

test('a customer whom the store doesn’t know any more is left out', async () => {
  const page = await open(form, { storeId: 34, bookingTimeItem: { ...booking, customerId: 999 } })
  await page.tap('确定预约')
  expect(bodiesOf(bookingDashboardChange)).toEqual([{ ...unchanged, customerId: '' }])
})

test('the last half hour of a day ends at midnight', async () => {
  await (await open(form, { storeId: 34, bookDate: tomorrow, bookTime: '23:30' })).tap('确定预约')
  expect(bodiesOf(bookingDashboardCreate)).toMatchObject([{ bookTime: '23:30', bookOverTime: '2026-12-24 00:00' }])
})

test('a booking past midnight can be edited, until its times say something else', async () => {
  const late = { ...booking, bookingTime: '23:30', bookingOverTime: '00:30' }
  const page = await open(form, { storeId: 34, bookingTimeItem: late })
  fail(bookingDashboardChange, { msg: '系统繁忙' })
  await page.tap('确定预约')
  await setTime(page, '23:30', '22')
  await page.tap('确定预约')
  expect(page.toast).toBe('开始时间不能大于结束时间')
  expect(bodiesOf(bookingDashboardChange)).toMatchObject([{ bookTime: '23:30', bookOverTime: '2026-12-23 00:30' }])
})
