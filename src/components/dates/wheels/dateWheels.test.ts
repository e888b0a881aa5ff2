import { expect, test } from 'vitest'
import { dateWheels, nearest, type Unit } from './dateWheels'

const always = { first: '1900', last: '2099' }

test.each<[date: string, unit: Unit, on: string]>([
  ['2026-02-31', 'day', '2026-02-28'],
  ['2024/2/31', 'day', '2024-02-29'],
  ['2026.4.31 8:05:09', 'second', '2026-04-30 08:05:09'],
  ['2026-12-22 14:26:08', 'minute', '2026-12-22 14:26'],
  ['2026-12-22', 'month', '2026-12'],
  ['2026-12-22', 'year', '2026'],
  ['2026', 'minute', '2026-01-01 00:00'],
])('%s by the %s stands on %s', (date, unit, on) => expect(nearest(date, { unit, ...always })).toBe(on))

test.each([
  ['2026-12-22 14:27', '2026-12-22 14:26'],
  ['2026-12-23 09:59', '2026-12-22 09:59'],
  ['2027-01-05 20:00', '2026-01-05 20:00'],
  ['2026-11-30 23:59', '2026-11-30 23:59'],
  ['2020-03-04 05:06', '2022-03-04 05:06'],
  ['2022-01-01 00:00', '2022-01-01 00:00'],
])('between 2022 and now %s becomes %s', (date, on) =>
  expect(nearest(date, { unit: 'minute', first: '2022', last: '2026-12-22 14:26:08' })).toBe(on),
)

test('a wheel ends at the limits only where those before it stand on them', () => {
  const ends = (date: string) =>
    dateWheels(date, { unit: 'hour', first: '2026-02-10 08:00', last: '2026-02-27 18:00' }).offered.map(
      numbers => `${numbers[0]} to ${numbers.at(-1)}`,
    )
  expect(ends('2026-02-10')).toEqual(['2026 to 2026', '2 to 2', '10 to 27', '8 to 23'])
  expect(ends('2026-02-11')).toEqual(['2026 to 2026', '2 to 2', '10 to 27', '0 to 23'])
  expect(ends('2026-02-27')).toEqual(['2026 to 2026', '2 to 2', '10 to 27', '0 to 18'])
})
