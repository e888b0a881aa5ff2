import { expect, test } from 'vitest'
import { ALL, coloured, dotsOf, MINE, monthCells, technicianOf } from './duty'

test.each([
  ['2024-02', 4, 29],
  ['2100-02', 1, 28],
  ['2026-02', 0, 28],
  ['2026-08', 6, 31],
])('%s begins behind %i blanks and has %i days', (month, blanks, days) => {
  const cells = monthCells(month)
  expect([cells.indexOf(`${month}-01`), cells.length - blanks]).toEqual([blanks, days])
})

test('ten shifts have colours of their own, the next gets any, and leave is grey', () => {
  const types = coloured(Array.from({ length: 11 }, (_, id) => ({ id, name: `${id}` })))
  expect([types[0]!.color, types[9]!.color, types[11]]).toEqual([
    '#C0A2FF',
    '#55aaff',
    { id: -1, name: '休假', color: '#888888' },
  ])
  expect(types[10]!.color).toMatch(/^#[0-9a-f]{6}$/)
  expect(dotsOf({ scheduleTypeList: { 9: '0', 3: 1, 77: 0 } }, types)).toEqual(['#888888', '#55aaff', undefined])
})

test.each([
  [MINE, { technicianId: 3002 }],
  [ALL, {}],
  [3102, { technicianId: 3102 }],
])('the role %s asks for %j', (role, asked) => expect(technicianOf(role, 3002)).toEqual(asked))
