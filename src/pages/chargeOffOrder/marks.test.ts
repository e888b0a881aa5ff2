import { expect, test } from 'vitest'
import type { PayingCard } from '@/common/net/records/verify'
import { isCardLeft, isServiceLeft, linesOf, type Marks } from './marks'

const lines = [
  { serviceId: 7001, residueCount: 2 },
  { serviceId: 7002, residueCount: 1 },
  { serviceId: '7001', residueCount: 2 },
]
const marks = (services: number[], cards: Marks['cards'] = {}) => ({ services, cards })
const card = (about: Partial<PayingCard>) => ({ cardNo: 'A', ...about }) as PayingCard

test.each<[at: number, all: Marks[], left: boolean]>([
  [0, [marks([]), marks([0])], true],
  [0, [marks([0]), marks([2])], false],
  [1, [marks([0])], true],
  [1, [marks([1])], false],
])('line %i with %j: one is left %s', (at, all, left) => expect(isServiceLeft(lines[at]!, lines, all)).toBe(left))

test.each<[about: Partial<PayingCard>, left: boolean]>([
  [{ type: 'common', itemCount: 2, availableTimes: 9 }, false],
  [{ type: 'common', itemCount: 3 }, true],
  [{ type: 'degree', itemCount: 9, availableTimes: 2 }, false],
  [{ type: 'time', itemCount: 0, availableTimes: 0 }, true],
  [{ type: 'course' }, true],
  [{ type: 'common', cardNo: 'B', itemCount: 1 }, true],
])('a card that pays twice already, asked for %j: %s', (about, left) => {
  expect(isCardLeft(card(about), [marks([], { 0: card({}) }), marks([], { 1: card({}) })])).toBe(left)
})

test('lines go technician by technician, in their own order', () => {
  const all = [
    { id: 1, ...marks([1, 0], { 1: card({}) }) },
    { id: 2, ...marks([0]) },
  ]
  expect(linesOf('service', lines, all)).toEqual([
    { serviceId: 7001, verifyCode: null, verifyTechId: 1 },
    { serviceId: 7002, verifyCode: null, verifyTechId: 1 },
    { serviceId: 7001, verifyCode: null, verifyTechId: 2 },
  ])
  expect(linesOf('card', lines, all)).toEqual([{ serviceId: 7002, verifyCode: 'A', verifyTechId: 1 }])
  expect(linesOf('service', lines, [marks([1])])).toEqual([{ serviceId: 7002, verifyCode: null }])
})
