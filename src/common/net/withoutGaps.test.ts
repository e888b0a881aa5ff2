import { expect, test } from 'vitest'
import { answer, fail } from '#demo/kit'
import { get, strict } from './endpoint'
import { succeeded } from './Service'
import { withoutGaps } from './withoutGaps'

test.each([
  ['a row that is missing is none', { list: [null, { id: 1, tags: [null] }, null] }, { list: [{ id: 1, tags: [] }] }],
  [
    'figures and texts keep their places',
    { days: [3, null, 0], names: ['a', null] },
    { days: [3, null, 0], names: ['a', null] },
  ],
  ['fields stay as they came', [{ a: null, b: '', c: 0, d: false }], [{ a: null, b: '', c: 0, d: false }]],
])('%s', (_, sent, arrives) => {
  expect(withoutGaps<unknown>(sent)).toEqual(arrives)
})

test.each([undefined, strict])(
  'a caller can look into every reply, also one without a body (strict: %s)',
  async isStrict => {
    const endpoint = get<void, { rows: ({ id: number } | null)[] }>('ym', `/test/gaps/${isStrict}`, isStrict)
    answer(endpoint, () => ({ rows: [null, { id: 1 }] }))
    expect((await endpoint()).data).toEqual({ rows: [{ id: 1 }] })
    fail(endpoint, 'empty')
    const { data, ...reply } = await endpoint()
    expect([data, succeeded(reply)]).toEqual([undefined, false])
  },
)
