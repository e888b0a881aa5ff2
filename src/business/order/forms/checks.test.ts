import { expect, test } from 'vitest'
import { isAmount, isBelowFloor } from './checks'

test.each([
  ['700', true],
  ['0', true],
  ['.5', true],
  [0, false],
  ['', false],
  ['.', false],
  ['1.2.3', false],
  ['1e3', false],
  [undefined, false],
])('%j is an amount: %s', (paid, counts) => expect(isAmount(paid)).toBe(counts))

test.each([
  [1000, 7, '700', false],
  [1000, 7, '699.99', true],
  [1000, '8', '799', true],
  // in binary the exact floor would lie above itself
  [106.9, 8, '85.52', false],
  [130.3, 7, '91.21', false],
])('of %d the floor %s refuses %s: %s', (price, tenths, paid, refused) =>
  expect(isBelowFloor(price, tenths, paid)).toBe(refused),
)
