import { afterEach, expect, test, vi } from 'vitest'
import { payDays, payTimes } from './marks'

afterEach(() => void vi.useRealTimers())

test.each([
  ['2026-12-22', '今年', '2026-01-01', '2026-12-22'],
  ['2026-12-22', '本月', '2026-12-01', '2026-12-22'],
  ['2026-12-22', '今天', '2026-12-22', '2026-12-22'],
  ['2027-01-31', '上月', '2026-12-01', '2026-12-31'],
  ['2028-03-31', '上月', '2028-02-01', '2028-02-29'],
  ['2026-03-06', '昨天', '2026-3-5', '2026-3-5'],
  ['2027-01-01', '昨天', '2026-12-31', '2026-12-31'],
  ['2026-12-22', '', '', ''],
])('on %s, %s is from %s to %s', (today, chip, payFromTime, payToTime) => {
  vi.useFakeTimers({ now: new Date(`${today}T14:26:08`) })
  expect(payDays(chip && payTimes.indexOf(chip))).toEqual({ payFromTime, payToTime })
})
