import { expect, test } from 'vitest'
import { endsAfter, missingOf, rests, startsBefore, toggled, works } from './shifts'

test.each([
  ['', '', '00:00 23:30', '00:30 24:00'],
  ['23:30', '00:30', '00:00 00:00', '24:00 24:00'],
  ['09:00', '18:00', '00:00 17:30', '09:30 24:00'],
])('from "%s" to "%s": a start from %s, an end from %s', (start, end, starts, ends) => {
  const range = (times: string[]) => `${times[0]} ${times.at(-1)}`
  expect([range(startsBefore(end)), range(endsAfter(start))]).toEqual([starts, ends])
})

const shift = { name: '早班', startTimePoint: '09:00', endTimePoint: '18:00', color: '#B6D5FF' }
test.each([
  [{}, undefined],
  [{ color: '' }, '请选择班次色块'],
  [{ endTimePoint: '', color: '' }, '请填写下班时间'],
  [{ startTimePoint: '', endTimePoint: '' }, '请填写上班时间'],
  [{ name: '', startTimePoint: '' }, '请填写班次名称'],
])('a shift with %j: %s', (change, missing) => {
  expect(missingOf({ ...shift, ...change })).toBe(missing)
})

test.each([
  [null, false, false, 0],
  [undefined, false, false, 0],
  [0, true, false, null],
  ['0', true, false, null],
  ['1', false, true, 0],
])('status %j: works %s, rests %s, after a tap %j', (status, isAtWork, isOff, after) => {
  expect([works(status), rests(status), toggled(status)]).toEqual([isAtWork, isOff, after])
})
