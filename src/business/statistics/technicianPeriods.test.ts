import { afterEach, expect, test, vi } from 'vitest'
import { beginDateFn, endDateFn, rangeText, startText, type TechnicianPeriod } from './technicianPeriods'
import { currentWeek, weeksOf, yearOfWeeks } from './weeks'

afterEach(() => vi.useRealTimers())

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
