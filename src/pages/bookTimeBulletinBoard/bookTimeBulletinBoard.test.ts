import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { loadAnew } from '@/common/changes'
import { getAppointmentTime, goodsStoreFindList } from '@/common/net/generalApi'

const route = 'pages/bookTimeBulletinBoard/bookTimeBulletinBoard'
const form = 'pages/bookTimeBulletinBoard/addBookTime/addBookTime'
const management = 'pages/bookingManagement/bookingManagement'
const half = (time: string, until: string) => ({
  bookingDate: '2026-12-22',
  bookingTime: time,
  timeZone: `${time}-${until}`,
})

test('a free time offers a new booking or those that there are', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(page.has('花间美肤西湖店') && page.has('21:30预约数:0余位:1刘洋')).toBe(true)
  await page.tap('21:30')
  expect(page.has('2026-12-22 21:30-22:00')).toBe(true)
  await page.tap('新增')
  expect([page.route, page.query]).toEqual([form, { ...half('21:30', '22:00'), fromType: '1', storeId: '34' }])
  await page.tap('返回')
  expect(page.ticked).toEqual([expect.stringContaining('21:30')])
  await page.tapAll('21:30', '详情')
  expect([page.route, page.query]).toEqual([
    management,
    { ...half('21:30', '22:00'), store: expect.objectContaining({ id: 34, name: '花间美肤西湖店' }) },
  ])
})

test.each([
  ['is full', '23:30预约数:1余位:0', '23:30', '24:00'],
  ['has begun', '14:00预约数:2', '14:00', '14:30'],
])('a time that %s only shows its bookings', async (_, cell, time, until) => {
  const page = await open(route)
  expect(page.find(time).textContent!.trim().replace(/\s+/g, '')).toBe(cell)
  await page.tap(time)
  expect([page.route, page.query]).toEqual([management, { ...half(time, until), store: '' }])
})

test('another store has other times, and no old ones stand under its name', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tapAll('21:30', '取消')
  fail(getAppointmentTime, { msg: '该门店未排班' })
  await page.tapAll('花间美肤西湖店', '花间美肤滨江店')
  expect([page.toast, page.has('预约数')]).toEqual(['该门店未排班', false])
  fail(getAppointmentTime, null)
  await page.tap('重新加载')
  expect(page.has('预约数') && page.ticked.length === 0).toBe(true)
  expect(bodiesOf(getAppointmentTime).map(({ storeId }) => storeId)).toEqual(['34', '35', '35'])
})

test('an answer without data takes no times away, but those of another store go', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  fail(getAppointmentTime, { sends: 'data null' })
  loadAnew()
  await page.settle()
  expect([page.has('21:30'), bodiesOf(getAppointmentTime).length]).toEqual([true, 2])
  await page.tapAll('花间美肤西湖店', '花间美肤滨江店')
  expect(page.has('21:30')).toBe(false)
})

test('a company without stores shows its own times', async () => {
  answer(goodsStoreFindList, () => [])
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect(bodiesOf(getAppointmentTime)).toEqual([{ bookDate: '2026-12-22', storeId: '12' }])
  await page.tap('09:00')
  expect(page.query).toMatchObject({ store: '' })
})
