import { expect, test } from 'vitest'
import { periodOf } from './periods'

test.each([
  ['day', '2024-05-15', '2024-05-15', '2024-05-15'],
  ['week', '2024-05-15', '2024-05-12', '2024-05-18'],
  ['week', '2024-12-31', '2024-12-29', '2025-01-04'],
  ['month', '2024-02', '2024-02-01', '2024-02-29'],
  ['year', '2023', '2023-01-01', '2023-12-31'],
] as const)('the %s of %s lasts from %s to %s', (type, date, beginDate, endDate) => {
  expect(periodOf(type, date)).toEqual({ type, beginDate, endDate })
})
