import { afterEach, expect, test, vi } from 'vitest'
import { arrivalTimes, stepped } from './arrivalTimes'

afterEach(() => vi.useRealTimers())

test.each([
  ['09:15', '2024-03-15', '10:00 to 23:00'],
  ['00:00', '2024-03-15', '1:00 to 23:00'],
  ['23:30', '2024-03-15', 'none'],
  ['23:30', '2024-03-16', '0:00 to 23:00'],
  ['09:15', '2024-03-14', 'none'],
])('at %s the free hours of %s are %s', (time, date, free) => {
  vi.useFakeTimers({ now: new Date(`2024-03-15T${time}`) })
  const times = arrivalTimes(date).filter(one => one.isFree)
  expect(times.length ? `${times[0]!.time} to ${times.at(-1)!.time}` : 'none').toBe(free)
})

test.each([
  ['2024-03-17', ['20:00']],
  ['2024-03-15', []],
  ['2024-03-14', []],
])('an hour chosen before is on %s still chosen: %j', (date, chosen) => {
  vi.useFakeTimers({ now: new Date('2024-03-15T09:15') })
  const times = arrivalTimes(date, '20:00').filter(one => one.select)
  expect(times.map(one => one.time)).toEqual(chosen)
})

test.each([
  ['2024-01-31', 'month', 1, '2024-03-02'],
  ['2024-03-15', 'month', -1, '2024-02-13'],
  ['2024-12-31', 'day', 1, '2025-01-01'],
  ['2024-03-01', 'day', -1, '2024-02-29'],
] as const)('from %s a %s of %i leads to %s', (from, unit, step, to) => expect(stepped(from, unit, step)).toBe(to))
