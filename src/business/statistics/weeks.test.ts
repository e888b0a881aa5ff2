import { expect, test } from 'vitest'
import { weekNumber, weeksOf } from './weeks'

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

test.each([
  ['2023-12-31', 1],
  ['2024-12-22', 52],
  ['2024-12-29', 1],
  ['2026-12-27', 53],
])('the week from %s on has the number %i', (beginDate, number) => {
  expect(weekNumber(beginDate)).toBe(number)
})
