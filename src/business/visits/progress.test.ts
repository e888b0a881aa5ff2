import { expect, test } from 'vitest'
import { percentOf } from './progress'

test.each([
  [1, 3, undefined, 33.33],
  [2, 3, undefined, 66.67],
  [0, 0, undefined, 0],
  [2, 3, 0, 67],
  [29, 100, 0, 29],
  [29, 200, 0, 15],
])('%i of %i, with %s decimals, are %d percent', (doneTaskCount, allTaskCount, decimals, percent) =>
  expect(percentOf({ id: 1, doneTaskCount, allTaskCount }, decimals)).toBe(percent),
)
