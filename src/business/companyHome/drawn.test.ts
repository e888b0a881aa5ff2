import { expect, test } from 'vitest'
import { commonToThousandsCount } from '@/common/utils/commonUtils'
import { changeOf, completed, inPairs, online } from './drawn'

test.each([
  [12.5, {}, '较上月新增+12.50', 'up'],
  ['1234', {}, '较上月新增+1,234.00', 'up'],
  [0, {}, '较上月+0', undefined],
  [-3, { as: commonToThousandsCount }, '较上月减少-3', 'down'],
  [0, { twoWay: true }, '较上月+0.00', 'up'],
  [-3, { twoWay: true }, '较上月-3.00', 'down'],
])('a change of %s with %o reads %s', (change, how, text, arrow) => {
  expect(changeOf(change, { against: '较上月', ...how })).toEqual({ text, arrow })
})

test('nothing is said of a change that nobody knows', () => {
  expect([undefined, null, ''].map(change => changeOf(change, { against: '较上月' }))).toEqual([
    undefined,
    undefined,
    undefined,
  ])
})

test.each([
  [5, 8, 63],
  [0, 0, 0],
  [undefined, 4, 0],
  [3, undefined, 0],
])('%s of %s is %i percent', (finishedCount, count, rate) => expect(completed({ finishedCount, count })).toBe(rate))

test.each([
  [3, 1, 75],
  [5, 0, 0],
  [undefined, 4, 0],
])('%s orders online and %s in stores are %i percent online', (net, store, rate) =>
  expect(online(net, store)).toBe(rate),
)

test('the last row of an odd number has one entry', () => expect(inPairs([1, 2, 3])).toEqual([[1, 2], [3]]))
