import { afterEach, expect, test, vi } from 'vitest'
import { noticeTime } from './noticeTime'

afterEach(() => void vi.useRealTimers())

test.each([
  ['2026-12-22', '2026-12-22', '09:05'],
  ['2026-12-22', '2026-12-21', '昨天 09:05'],
  ['2026-12-22', '2026-12-20', '12-20 09:05'],
  ['2026-12-22', '2025-12-22', '2025-12-22 09:05'],
  ['2026-03-01', '2026-02-28', '昨天 09:05'],
  ['2027-01-01', '2026-12-31', '昨天 09:05'],
  ['2027-01-01', '2026-12-30', '2026-12-30 09:05'],
])('on %s a message of %s reads %s', (now, date, text) => {
  vi.useFakeTimers({ now: new Date(`${now}T00:10:00`) })
  expect(noticeTime(`${date} 09:05:33`)).toBe(text)
})
