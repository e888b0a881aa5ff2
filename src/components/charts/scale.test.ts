import { expect, test } from 'vitest'
import { linesFor, namedOf, short } from './scale'

test.each([
  [[], [0, 1]],
  [[0], [0, 1]],
  [
    [2, 1],
    [0, 1, 2],
  ],
  [
    [8, 20],
    [0, 10, 20],
  ],
  [
    [0.4, 1.2],
    [0, 0.5, 1, 1.5],
  ],
  [
    [61248, 43860],
    [0, 25000, 50000, 75000],
  ],
  [
    [61248, -800],
    [0, 25000, 50000, 75000],
  ],
  [
    [61248, -30000],
    [-50000, 0, 50000, 100000],
  ],
  [[-800], [-1000, -500, 0, 500]],
])('%j lie on %j', (values, lines) => {
  expect(linesFor(values)).toEqual(lines)
})

test.each([
  [0, '0'],
  [9999.5, '9999.5'],
  [25000, '2.5万'],
  [-1200000, '-120万'],
])('%d is written %s', (value, text) => {
  expect(short(value)).toBe(text)
})

test('of names that don’t all fit, those stay that tell the year', () => {
  const quarters = ['2025-2季', '3季', '4季', '2026-1季', '2季', '3季', '4季', '2027-1季']
  expect(quarters.filter((_, at) => namedOf(quarters, 2)[at])).toEqual(['2025-2季', '2026-1季', '3季', '2027-1季'])
})
