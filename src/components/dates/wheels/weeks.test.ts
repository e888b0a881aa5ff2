import { expect, test } from 'vitest'
import { plainWeeks, type WeekAt, weekBeside } from './weeks'

const years = [2023, 2024, 2025]

test.each<[from: WeekAt, step: 1 | -1, to: WeekAt | undefined]>([
  [[2024, 10], 1, [2024, 11]],
  [[2024, 10], -1, [2024, 9]],
  [[2024, 52], 1, [2025, 0]],
  [[2025, 0], -1, [2024, 52]],
  [[2023, 0], -1, undefined],
  [[2025, 52], 1, undefined],
])('from week %j a step of %i leads to %j', (from, step, to) => expect(weekBeside(from, step, years)).toEqual(to))

test('dates come without leading zeros', () => {
  expect(plainWeeks(2025)[1]).toEqual({ startDate: '2025/1/6', endDate: '2025/1/12' })
  expect(plainWeeks(2010)[40]).toEqual({ startDate: '2010/10/4', endDate: '2010/10/10' })
})
