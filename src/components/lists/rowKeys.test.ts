import { expect, test } from 'vitest'
import { keysOf, renewed, stretchesOf } from './rowKeys'

interface Row {
  id?: number | string | null
  state?: string
}

test('every row has a key of its own, also twins and rows without an id', () => {
  const rows: Row[] = [{ id: 1 }, { id: '1' }, {}, { id: null }, { id: 2 }]
  expect(new Set(keysOf(rows, 'id')).size).toBe(5)
  expect(keysOf([{ id: 1, state: 'a' }], ({ id, state }) => `${state}${id}`)).toEqual(['a1'])
})

test('what hasn’t changed stays the very row that it was', () => {
  const [one, two] = [
    { id: 1, state: 'new' },
    { id: 2, state: 'new' },
  ] as const
  const rows = renewed<Row>([{ id: 3 }, { ...two, state: 'paid' }, { ...one }], [one, two], 'id')
  expect(rows).toEqual([{ id: 3 }, { id: 2, state: 'paid' }, one])
  expect(rows[2]).toBe(one)
})

test('rows stay in their stretch when others come or go', () => {
  const list = (ids: number[]) => ids.map(id => rowsById[id]!)
  const rowsById = Array.from({ length: 30 }, (_, id): Row => ({ id }))
  const cut = (ids: number[], was: ReturnType<typeof stretchesOf<Row>>) =>
    stretchesOf(list(ids), keysOf(list(ids), 'id'), was, 3)
  const ids = (stretches: { rows: Row[] }[]) => stretches.map(({ rows }) => rows.map(({ id }) => id))

  const first = cut([1, 2, 3, 4, 5, 6, 7], [])
  expect(ids(first)).toEqual([[1, 2, 3], [4, 5, 6], [7]])
  const then = cut([9, 1, 3, 4, 5, 6, 7, 8, 10, 11], first)
  expect(ids(then)).toEqual([[9, 1, 3], [4, 5, 6], [7, 8, 10], [11]])
  expect(then[1]).toBe(first[1])
  // the head of a list grows day by day: no stretch grows with it for ever
  const longest = Math.max(...cut([20, 21, 22, 23, 24, 25, 26, 27, ...[1, 2, 3]], first).map(({ rows }) => rows.length))
  expect(longest).toBeLessThanOrEqual(6)
  expect(cut([], then)).toEqual([])
})
