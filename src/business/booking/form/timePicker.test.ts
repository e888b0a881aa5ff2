import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { openPopup } from '#demo/kit/holder'
import { bodiesOf, fail, type Screen } from '#demo/kit/testing'
import { bookingDashboard } from '@/common/net/bookingBoardApi'
import timePicker from './timePicker.vue'

let told: string[][]
let page: Screen
let popup: InstanceType<typeof timePicker>

async function open(start?: string, end?: string) {
  told = []
  const onClick = (...range: string[]) => void told.push(range)
  ;({ page, popup } = await openPopup(timePicker, { timeType: '30', onClick }))
  popup.open(start, end)
  await page.settle()
}

const times = () => page.ticked.map(text => text!.trim().slice(0, 5))

test('a stretch has no gaps: a tap beside it extends it, one at its end shortens it', async () => {
  await open()
  await page.tapAll('明天', '11:00', '13:30')
  // nobody works at noon
  expect(times()).toEqual(['11:00', '11:30', '12:00', '12:30', '13:00', '13:30'])
  expect(page.has('上午（11:00~12:00）') && page.has('下午（12:30~13:30）')).toBe(true)
  await page.tapAll('11:30', '12:00无余位')
  expect(times()).toHaveLength(6)
  await page.tapAll('13:30余位', '11:00余位', '10:30')
  expect(times()).toEqual(['10:30', '11:00', '11:30', '12:00', '12:30', '13:00'])
  await page.tap('确认')
  expect(told).toEqual([['2026-12-23 10:30', '2026-12-23 13:00']])
})

test.each([
  ['2026-12-23 10:00', '2026-12-23 11:00', ['10:00', '10:30', '11:00']],
  ['2026-12-23 23:00', '2026-12-24 00:00', ['23:00', '23:30', '24:00']],
])('%s to %s is confirmed as it was', async (start, end, marked) => {
  await open(start, end)
  expect(times()).toEqual(marked)
  await page.tap('确认')
  expect(told).toEqual([[start, end]])
})

test('a stretch belongs to its day; without one there is nothing to confirm', async () => {
  await open('2026-12-23 10:00', '2026-12-23 11:00')
  await page.tap('今天')
  expect(times()).toEqual([])
  // it is 14:26
  expect(page.has('14:30') && !page.has('14:00')).toBe(true)
  await page.tapAll('18:00', '清空', '确认')
  expect(told).toEqual([])
  await page.tap('关闭')
  popup.open()
  await page.settle()
  expect(bodiesOf(bookingDashboard).map(({ bookingDate }) => bookingDate)).toEqual([
    '2026-12-23',
    '2026-12-22',
    '2026-12-22',
  ])
})

test('a day without shifts leads to the schedule', async () => {
  await open()
  await page.tap('12-27')
  expect(page.has('暂无排班，不可预约') && !page.has('今天暂无') && !page.has('确认')).toBe(true)
  await page.tap('添加排班')
  expect(page.route).toBe('pages/singStore-scheduling/singStore-scheduling')
})

test('nobody books by the places of another day', async () => {
  await open()
  fail(bookingDashboard, { delay: 1000 })
  await page.tap('明天')
  fail(bookingDashboard, null)
  await page.tap('12-27')
  await page.wait(1000)
  expect(page.has('暂无排班，不可预约')).toBe(true)
  fail(bookingDashboard, { msg: '系统繁忙' })
  await page.tap('明天')
  expect(page.has('余位')).toBe(false)
  fail(bookingDashboard, null)
  await page.tapAll('重新加载', '10:00', '确认')
  expect(told).toEqual([['2026-12-23 10:00', '2026-12-23 10:30']])
})
