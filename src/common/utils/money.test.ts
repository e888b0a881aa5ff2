import { expect, test } from 'vitest'
import { evenShare, exact, rounded, sum, times, twoDecimals } from './money'

test('money is counted exactly to the cent', () => {
  expect(times(69.9, 0.7)).toBe(48.93)
  expect(times('1.005', 1)).toBe(1.01)
  expect(sum([0.1, 0.2])).toBe(0.3)
  expect(sum([100, '50.5', 300])).toBe(450.5)
  expect(rounded(exact(100).div(3))).toBe(33.33)
})

test('what is no number counts as nothing', () => {
  expect(sum([1, '', null, undefined, '1.2.3', Number.NaN])).toBe(1)
})

test('an even share leaves a cent out', () => expect([evenShare(100, 3), evenShare(100, 0)]).toEqual([33.33, 0]))

test.each([
  [12.5, '12.50'],
  ['7', '7.00'],
  [1.005, '1.01'],
  [undefined, '0.00'],
])('%s with two decimals is %s', (amount, text) => expect(twoDecimals(amount)).toBe(text))
