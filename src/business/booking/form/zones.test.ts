import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { isScheduled, rangeOf, rangeText, stretch } from './zones'

beforeEach(() => vi.useFakeTimers({ now: new Date('2026-12-22T14:30:08') }))
afterEach(() => vi.useRealTimers())

const zonesOf = (text: string, seat = 1) => text.split(' ').map(time => ({ time, seat }))
const halfHours = zonesOf('10:00 10:30 11:00 23:00 23:30 24:00')
const hours = zonesOf('10:00 11:00 23:00 24:00')

test.each([
  [halfHours, ['10:00'], '10:00~10:30', '2026-12-23 10:30'],
  [halfHours, ['11:00', '10:00'], '10:00~11:00', '2026-12-23 11:00'],
  [halfHours, ['23:30'], '23:30~00:00', '2026-12-24 00:00'],
  [halfHours, ['23:00', '24:00'], '23:00~24:00', '2026-12-24 00:00'],
  [hours, ['10:00'], '10:00~11:00', '2026-12-23 11:00'],
  [zonesOf('10:00'), ['10:00'], '10:00~10:30', '2026-12-23 10:30'],
])('of %j, %j reads %s and ends at %s', (zones, ends, text, end) => {
  const chosen = stretch(zones, ends)
  expect(rangeText('2026-12-23', chosen, zones, '30')).toBe(`（${text}）`)
  expect(rangeOf('2026-12-23', chosen, zones, '30')).toEqual([`2026-12-23 ${text.slice(0, 5)}`, end])
})

test.each([
  ['2026-12-22', [], false],
  ['2026-12-22', zonesOf('09:00 18:00'), true],
  ['2026-12-22', zonesOf('09:00 18:00', 0), false],
  // the zones of a day that is long over show, though nobody can be booked any more
  ['2026-12-21', zonesOf('09:00 14:30', 0), true],
  ['2026-12-21', zonesOf('09:00 15:00', 0), false],
])('whether %s with %j has shifts: %s', (date, zones, scheduled) => expect(isScheduled(date, zones)).toBe(scheduled))
