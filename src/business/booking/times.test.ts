import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { $day } from '@/common/utils/day'
import { clock, dayTimes, distance, earliestOrder, endOf, fromTo, isAhead, nextStart, slotCells } from './times'
import { wholePercent } from './wholePercent'

beforeEach(() => vi.useFakeTimers({ now: new Date('2026-12-22T14:30:08') }))
afterEach(() => vi.useRealTimers())

test.each([
  ['2026-12-22', '14:30', false],
  ['2026-12-22', '14:31', true],
  ['2026-12-22', '9:30', false],
  ['2026-12-22', '24:00', true],
  ['2026-12-21', '24:00', false],
  ['2026-12-21', '23:30', false],
  ['2026-12-23', '00:00', true],
])('at 14:30, %s %s lies ahead: %s', (date, time, ahead) => expect(isAhead(date, time)).toBe(ahead))

test('a slot can be booked while it lies ahead and has a seat, and names who has the last one', () => {
  const schedulingList = [
    { techName: '周敏', seat: 1 },
    { techName: '王璐', seat: 1 },
    { techName: '刘洋', seat: 0 },
  ]
  const slot = (timeName: string, timeValue: number) => ({
    timeName,
    timeZone: '',
    timeValue,
    timeAllCount: 1,
    schedulingList,
  })
  const slots = [slot('14:30', 3), slot('15:00', 0), slot('15:30', 1), slot('16:00', 2), slot('16:30', '1' as never)]
  expect(
    slotCells('2026-12-22', slots).map(one => [one.timeName, one.canSelect, one.isFree, one.onlyOneTechName]),
  ).toEqual([
    ['14:30', false, false, undefined],
    ['15:00', true, false, undefined],
    ['15:30', true, true, '王璐'],
    ['16:00', true, true, undefined],
    ['16:30', true, true, '王璐'],
  ])
})

test.each([
  ['2026-12-22 10:30:00', '10:30'],
  ['10:30:00', '10:30'],
  ['9:00', '9:00'],
  [undefined, ''],
])('the clock of %s is %s', (text, time) => expect(clock(text)).toBe(time))

test.each([
  ['14:00', '14:30', '15:00', '14:30'],
  ['14:29', '14:30', '15:00', '14:30'],
  ['14:30', '14:30', '15:00', '15:00'],
  ['14:31', '15:00', '15:30', '15:00'],
  ['09:40', '10:00', '10:30', '10:00'],
  ['23:10', '23:30', '00:00', '23:30'],
  ['23:31', '23:30', '00:00', '00:00'],
])('at %s a new booking runs from %s to %s, and an order can start at %s', (time, start, end, order) => {
  const now = $day(`2026-12-22 ${time}:08`)
  expect([nextStart(now), endOf(nextStart(now)), earliestOrder(now).format('HH:mm:ss')]).toEqual([
    start,
    end,
    `${order}:00`,
  ])
})

test.each([
  [0.29, 29],
  [0.335, 33],
  ['0.57', 57],
  [1, 100],
  [undefined, 0],
])('a share of %s reads %i percent', (share, percent) => expect(wholePercent(share)).toBe(percent))

test.each([
  ['2026-12-22 16:30:00', '2026-12-22 17:30:00', '2026-12-22 16:30 ~ 17:30', '2026-12-22 16:30:00~17:30:00'],
  ['2026-12-22 23:30:00', '2026-12-23 00:30:00', '2026-12-22 23:30 ~ 2026-12-23 00:30', '2026-12-22 23:30:00~00:30:00'],
  ['2026-12-22 16:30:00', undefined, '2026-12-22 16:30 ~ ', '2026-12-22 16:30:00~'],
  ['2026-12-22 16:30:00', '17:30', '2026-12-22 16:30 ~ 17:30', '2026-12-22 16:30:00~17:30'],
])('from %s to %s reads "%s", or in full "%s"', (start, end, short, full) => {
  expect([fromTo(start, end), dayTimes(start, end)]).toEqual([short, full])
})

test.each([
  ['2026-12-22 16:36:00', '2时5分'],
  ['2026-12-22 14:00:00', '0时30分'],
  ['2026-12-23 14:30:00', '23时59分'],
  ['2026-12-25 15:00:00', '3天0时29分'],
  ['2026-12-20 13:00:00', '2天1时30分'],
])('at 14:30:08 it is %s away by %s', (time, text) => expect(distance(time)).toBe(text))
