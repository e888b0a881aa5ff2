import { expect, test } from 'vitest'
import { coloured } from './relations'

test('relations stand in the order of their ids, and those of a kind share a colour', () => {
  const relations = coloured([
    { id: 10, type: 'friend' },
    { id: '3', type: 'sister' },
    { id: 9, type: 'friend' },
    { id: 4, type: 'sister' },
  ])
  expect(relations.map(({ id, colour }) => [id, colour])).toEqual([
    ['3', '#8663FC'],
    [4, '#8663FC'],
    [9, '#FA6D0E'],
    [10, '#FA6D0E'],
  ])
})

test('the twenty-first kind begins with the first colour again', () => {
  const found = coloured(Array.from({ length: 21 }, (_, at) => ({ id: at, type: at }))).map(({ colour }) => colour)
  expect(new Set(found).size).toBe(20)
  expect(found.at(-1)).toBe(found[0])
})
