import { afterEach, expect, test, vi } from 'vitest'
import * as dateHelpers from './dateHelpers'
import { dateConversion, getDate, getWeekInYear, requestgettime } from './timeHelpers'

afterEach(() => vi.useRealTimers())
const at = (time: string) => vi.useFakeTimers({ now: new Date(time) })

test.each([
  ['2024-01-06T10:00', 1, 1],
  ['2024-01-07T10:00', 2, 1],
  ['2024-12-31T10:00', 53, 53],
  ['2025-01-01T10:00', 1, 1],
  ['2025-01-02T10:00', 2, 1],
  ['2025-01-06T10:00', 2, 2],
  ['2025-01-09T10:00', 3, 2],
  ['2026-01-01T10:00', 2, 1],
  ['2026-12-31T10:00', 54, 53],
  ['2012-01-02T10:00', 2, 2],
  ['2012-12-31T00:00', 54, 54],
])('%s is in the shift week %i and in the calendar week %i', (time, shiftWeek, calendarWeek) => {
  at(time)
  expect(getWeekInYear()).toBe(shiftWeek)
  expect(dateHelpers.getWeekInYear()).toBe(calendarWeek)
})

test('dates are local and padded', () => {
  at('2024-02-29T00:30')
  expect(dateConversion('2024/9/9')).toBe('2024-09-09')
  expect([getDate(), getDate('end'), getDate('start')]).toEqual(['2024-02-29', '2024-02-29', '1964-02-29'])
})

test('a time in ms is written in the known formats only', () => {
  const time = new Date(2024, 8, 5, 7, 8, 9).getTime()
  expect(requestgettime('yy/mm/dd hh:mm', `${time}`)).toBe('2024/09/05 07:08')
  expect(requestgettime('mm月dd日 hh:mm', time)).toBe('09月05日 07:08')
  expect(requestgettime('hh:mm:ss', time)).toBe('07:08:09')
  expect(requestgettime('dd.mm.yy', time)).toBeUndefined()
})
