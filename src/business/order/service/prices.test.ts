import { expect, test } from 'vitest'
import { totalOf } from './prices'

test.each([
  [[{ price: 19.9, num: 3 }], 59.7],
  [[{ price: 50, terracePrice: 0, num: 2 }], 0],
  [
    [
      { price: '168', terracePrice: '138', num: 1 },
      { price: 0.1, num: 2 },
    ],
    138.2,
  ],
  [[{ num: 4 }, { price: 88, terracePrice: '', num: 1 }], 88],
  [[], 0],
])('%j costs %d', (services, price) => expect(totalOf(services)).toBe(price))
