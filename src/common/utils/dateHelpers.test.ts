import { expect, test } from 'vitest'
import { getDate, naturalWeek } from './dateHelpers'

test.each([
  [2012, 54, '2012/01/01 2012/01/01', '2012/12/31 2012/12/31'],
  [2023, 53, '2023/01/01 2023/01/01', '2023/12/25 2023/12/31'],
  [2024, 53, '2024/01/01 2024/01/07', '2024/12/30 2024/12/31'],
  ['2025', 53, '2025/01/01 2025/01/05', '2025/12/29 2025/12/31'],
])('%s has %i weeks, from %s to %s', (year, count, first, last) => {
  const weeks = naturalWeek(year).map(week => `${week.startDate} ${week.endDate}`)
  expect(weeks).toHaveLength(count)
  expect([weeks[0], weeks.at(-1)]).toEqual([first, last])
})

test.each([
  [0, 'day', '2024年09月05日'],
  [0, 'month', '2024年09月'],
  [0, 'year', '2024年'],
  [1, 'day', '2024-09-05'],
  [2, 'month', '2024/09'],
  [2, 'year', 2024],
  [3, 'day', undefined],
  [0, 'week', undefined],
])('in style %i a %s is %s', (style, unit, text) => expect(getDate('2024-9-5', style, unit)).toBe(text))
