import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { periodOf } from '../periods'
import { current, dateRange, fullFields, periodText, shortFields } from './period'

beforeEach(() => vi.useFakeTimers({ now: new Date('2025-06-15T10:00') }))
afterEach(() => vi.useRealTimers())

test.each([
  ['本月', () => current('month'), 'month 2025-06-15', '2025-06-01 2025-06-30', 'month 2025-06-15 '],
  ['本年', () => current('year'), 'year 2025-06-15', '2025-01-01 2025-12-31', 'year 2025-06-15 '],
  [
    '2024年12月29日~2025年01月04日',
    () => periodOf('week', '2025-01-01'),
    '2024-12-29 2025-01-04',
    '2024-12-29 2025-01-04',
    'week 2024-12-29 2025-01-04',
  ],
  [
    '2024年02月',
    () => periodOf('month', '2024-02'),
    'month 2024-02-01',
    '2024-02-01 2024-02-29',
    'month 2024-02-01 2024-02-29',
  ],
  ['2024年', () => periodOf('year', '2024'), 'year 2024-01-01', '2024-01-01 2024-12-31', 'year 2024-01-01 2024-12-31'],
  [
    '2024年03月05日',
    () => periodOf('day', '2024-03-05'),
    'day 2024-03-05',
    '2024-03-05 2024-03-05',
    'day 2024-03-05 2024-03-05',
  ],
])('%s is asked for in three ways', (text, period, short, range, full) => {
  const fields = [shortFields, dateRange, fullFields].map(form => Object.values(form(period())).join(' '))
  expect([periodText(period()), ...fields]).toEqual([text, short, range, full])
})
