import { expect, test } from 'vitest'
import { $day } from '@/common/utils/day'
import { checkDate } from './halfHours'

test.each([
  ['14:10', '2026-12-22 14:29', '14:30'],
  ['14:10', '2026-12-22 14:30', false],
  ['14:40:59', '2026-12-22 15:00', false],
  ['14:30', '2026-12-22 14:59', '15:00'],
  ['23:45', '2026-12-22 23:50', '00:00'],
  ['23:45', '2026-12-23 0:0', false],
  ['9:40', '2026-12-22 9:5', '10:00'],
  ['9:40', '2027-1-5 9:5', false],
])('at %s, %s is too soon: before %s', (clock, time, earliest) =>
  expect(checkDate(time, $day(`2026-12-22 ${clock}`))).toBe(earliest && `预约时间不能小于${earliest}`),
)
