import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getSchedulingDayList, getSchedulingType, getSchedulingWatch } from '@/common/net/generalApi'

const route = 'pages/watchList/watchList'
const asked = () => bodiesOf(getSchedulingDayList).map(({ date, technicianId }) => [date, technicianId])

test('a store administrator looks at everybody, at one technician and at another month', async () => {
  const page = await open(route)
  expect([page.has('2026年12月'), page.has('12-22 周二'), page.has('休假技师：王璐')]).toEqual([true, true, true])
  await page.tap('2026-12-24')
  await page.tap('全部技师')
  await page.tap('陈思雨')
  expect(page.has('值班技师：陈思雨')).toBe(true)
  await page.tap('陈思雨')
  expect(page.ticked).toContain('陈思雨')
  await page.tap('关闭')
  const calendar = page.find('2026年12月').closest('section')!
  const touch = (type: string, x: number) =>
    calendar.dispatchEvent(
      Object.assign(new Event(type), {
        touches: [{ clientX: x, clientY: 0 }],
        changedTouches: [{ clientX: x, clientY: 0 }],
      }),
    )
  touch('touchstart', 300)
  touch('touchend', 100)
  await page.settle()
  expect([page.has('2027年01月'), bodiesOf(getSchedulingWatch).at(-1)]).toEqual([
    true,
    { date: '2027-01-01', storeId: '34', technicianId: '3102' },
  ])
  expect(asked()).toEqual([
    ['2026-12-22', undefined],
    ['2026-12-24', undefined],
    ['2026-12-24', '3102'],
    ['2027-01-01', '3102'],
  ])
})

test('a technician begins with the own duties; without the shifts they come once something is chosen', async () => {
  fail(getSchedulingType, { msg: '系统繁忙' })
  const page = await open(route, {}, { as: 'technician' })
  expect([page.toast, asked()]).toEqual(['系统繁忙', []])
  await page.tap('2026-12-23')
  await page.tap('个人')
  await page.tap('全部技师')
  expect(asked()).toEqual([
    ['2026-12-23', '3002'],
    ['2026-12-23', undefined],
  ])
})
