import { expect, test } from 'vitest'
import { chosenDay, dayRecord, inSameWeek, monthRows, monthsAway, noRange, type Rules, withDay } from './days'

const ends = (days: { fullDate: string }[]) => `${days[0]?.fullDate} to ${days.at(-1)?.fullDate}`

test.each<[month: string, rules: Rules, grid: string, open: string]>([
  ['2026-12-22', {}, '2026-11-29 to 2027-01-09', '2026-12-01 to 2026-12-31'],
  ['2026-12-22', { startFromMonday: true }, '2026-11-30 to 2027-01-10', '2026-12-01 to 2026-12-31'],
  ['2026-02-10', {}, '2026-02-01 to 2026-03-14', '2026-02-01 to 2026-02-28'],
  ['2026-02-10', { startFromMonday: true }, '2026-01-26 to 2026-03-08', '2026-02-01 to 2026-02-28'],
  [
    '2026-12-22',
    { startDate: '2026-12-05', endDate: '2026-12-22' },
    '2026-11-29 to 2027-01-09',
    '2026-12-05 to 2026-12-22',
  ],
])('the month of %s with %j runs from %s, and %s can be chosen', (month, rules, grid, open) => {
  const days = monthRows(month, rules).flat()
  expect(ends(days)).toBe(grid)
  expect(ends(days.filter(day => !day.disable))).toBe(open)
})

test.each([
  ['2024-12-29', '2025-01-04', true, false],
  ['2024-12-30', '2025-01-05', false, true],
  ['2025-01-05', '2025-01-06', true, false],
  ['2025-01-06', '2025-01-12', false, true],
  ['2025-01-06', '2026-01-06', false, false],
])('%s and %s are in one week from Sunday: %s, from Monday: %s', (one, other, fromSunday, fromMonday) => {
  expect(inSameWeek(one, other)).toBe(fromSunday)
  expect(inSameWeek(other, one, true)).toBe(fromMonday)
})

test.each([
  ['2026-01-31', 1, '2026-02-28'],
  ['2026-01-05', -1, '2025-12-05'],
  ['2024-02-29', 24, '2026-02-28'],
])('%s and %i months are %s', (date, months, day) => expect(monthsAway(date, months)).toBe(day))

test('a chosen day is handed over with its row and its mark', () => {
  const rules = { selected: [{ date: '2026-12-22', info: '休' }] }
  expect(chosenDay(dayRecord('2026-12-22', rules), noRange())).toMatchObject({
    ...{ weeksIndex: 3, fulldate: '2026-12-22', year: 2026, month: 12, date: 22, extraInfo: { info: '休' } },
  })
  expect(chosenDay(dayRecord('2026-12-23', rules), noRange()).extraInfo).toEqual({})
})

test('a range takes two days in either order, and a third begins another', () => {
  const open = withDay(noRange(), '2027-01-01')
  const closed = withDay(open, '2026-12-30')
  expect(closed).toEqual({
    before: '2026-12-30',
    after: '2027-01-01',
    data: ['2026-12-30', '2026-12-31', '2027-01-01'],
  })
  expect(withDay(closed, '2027-02-01')).toEqual({ before: '2027-02-01', after: '', data: [] })
})

test.each([
  ['2026-02-17', '正月'],
  ['2026-02-26', '初十'],
  ['2026-03-08', '二十'],
  ['2026-03-09', '廿一'],
  ['2026-03-18', '三十'],
])('%s is %s in the old calendar', (date, text) => expect(dayRecord(date).lunar.text).toBe(text))
