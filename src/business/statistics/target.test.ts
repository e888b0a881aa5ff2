import { expect, test } from 'vitest'
import { remainderOf, ringOf } from './target'

test.each([
  [{}, 0, 50, '0.00'],
  [{ completedPercentage: '0', targetPrice: 100 }, 0, 50, '100.00'],
  [{ completedPercentage: '62.5', targetPrice: 10000.1, completedPrice: 6250 }, 62.5, 62.5, '3,750.10'],
  [{ completedPercentage: 125, targetPrice: 100, completedPrice: 125 }, 100, 100, '-25.00'],
])('%j fills the ring to %i, or to %i where an empty one is half full, and leaves %s', (target, share, half, rest) => {
  expect([ringOf(target), ringOf(target, 50), remainderOf(target)]).toEqual([share, half, rest])
})
