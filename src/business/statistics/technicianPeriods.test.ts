import { afterEach, expect, test, vi } from 'vitest'
import {
  beginDateFn,
  currentWeek,
  endDateFn,
  rangeText,
  startText,
  type TechnicianPeriod,
  weeksOf,
  yearOfWeeks,
} from './technicianPeriods'

afterEach(() => vi.useRealTimers())

test.each([
  [2026, 1, '2025-12-28~2026-01-03(第1周)'],
  [2026, 53, '2026-12-27~2027-01-02(第53周)'],
  [2027, 1, '2027-01-03~2027-01-09(第1周)'],
  [2027, 52, '2027-12-26~2028-01-01(第52周)'],
  [2024, 1, '2023-12-31~2024-01-06(第1周)'],
  [2024, 14, '2024-03-31~2024-04-06(第14周)'],
  [2024, 35, '2024-08-25~2024-08-31(第35周)'],
  [2025, 1, '2024-12-29~2025-01-04(第1周)'],
])('%i has as its week %i: %s', (year, value, name) => {
  expect(weeksOf(year)[value - 1]).toMatchObject({ value, name })
})

test.each([
  [2020, 53],
  [2021, 52],
  [2024, 52],
  [2026, 53],
  [2027, 52],
  [2032, 53],
])('%i has %i weeks', (year, count) => expect(weeksOf(year)).toHaveLength(count))

test.each<[TechnicianPeriod, text: string, first: string, last: string]>([
  ['day', '2026年02月20日', '2026-02-20', '2026-02-20'],
  ['week', '2025-12-28~2026-01-03(第1周)', '2025-12-28', '2026-01-03'],
  ['month', '2024年02月', '2024-02-01', '2024-02-29'],
  ['year', '2026年', '2026-01-01', '2026-12-31'],
  ['customize', rangeText(['2026-02-01', '2026-02-20']), '2026-02-01', '2026-02-20'],
  ['customize', '', '', ''],
])('%s "%s" is from "%s" to "%s"', (type, text, first, last) => {
  expect([beginDateFn(type, text), endDateFn(type, text)]).toEqual([first, last])
})

test('a tab begins with what is now; a week of another year with its first', () => {
  vi.useFakeTimers({ now: new Date('2026-12-27T10:00') })
  const weeks = weeksOf(2026)
  const texts = (['day', 'week', 'month', 'year', 'customize'] as const).map(type => startText(type, weeks))
  expect(texts).toEqual(['2026年12月27日', '2026-12-27~2027-01-02(第53周)', '2026年12月', '2026年', ''])
  expect(currentWeek(weeksOf(2025))).toBe(0)
})

test.each([
  ['2025-12-27', '2025-12-21~2025-12-27(第52周)'],
  ['2025-12-28', '2025-12-28~2026-01-03(第1周)'],
  ['2027-01-02', '2026-12-27~2027-01-02(第53周)'],
  ['2027-01-03', '2027-01-03~2027-01-09(第1周)'],
])('the week of %s is %s', (date, week) => {
  vi.useFakeTimers({ now: new Date(`${date}T10:00`) })
  expect(startText('week', weeksOf(yearOfWeeks()))).toBe(week)
})
