import { expect, test } from 'vitest'
import { formatPrice, revenueOf, symbolOf } from './schemes'

test.each([
  [50000, '5', '5.00'],
  ['12345', '1.23', '1.23'],
  [null, '0', '0.00'],
  [undefined, '-', '-'],
  ['-', '-', '-'],
])('a revenue of %s is %s on the card and %s below the plans', (revenue, card, popup) =>
  expect([formatPrice(revenue), revenueOf(revenue)]).toEqual([card, popup]),
)

test('conditions are told by codes, as numbers or texts; others have no sign', () =>
  expect([0, '1', 2, '3', 4, 5, null].map(symbolOf)).toEqual(['<', '=', '>', '<=', '>=', '', '']))
