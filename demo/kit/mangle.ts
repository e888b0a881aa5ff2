/** What a server may send in place of sound data. */

type Row = Record<string, unknown>
const isRow = (value: unknown): value is Row => typeof value === 'object' && value !== null && !Array.isArray(value)

/** Writes each text and number anew, however deep it lies. */
function each(value: unknown, write: (leaf: unknown, key: string) => unknown, key = ''): unknown {
  if (Array.isArray(value)) return value.map(one => each(one, write, key))
  if (isRow(value))
    return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, each(one, write, name)]))
  return write(value, key)
}

/** Writes each row of each list anew; a record without any list is a row itself. */
function eachRow(value: unknown, write: (row: Row) => unknown): unknown {
  const lists = (of: unknown): boolean => Array.isArray(of) || (isRow(of) && Object.values(of).some(lists))
  if (!lists(value)) return isRow(value) ? write(value) : value
  if (Array.isArray(value)) return value.map(row => (isRow(row) ? write(row) : row))
  return Object.fromEntries(
    Object.entries(value as Row).map(([key, one]) => [key, lists(one) ? eachRow(one, write) : one]),
  )
}

const MANY = 200
const isAddress = (text: unknown, key: string) =>
  typeof text === 'string' && (/^(https?:|data:|\/static)/.test(text) || /(url|link|logo|avatar|image|img)$/i.test(key))

/** Each field has three of six marks, no two the same: whatever is null, any other stands beside it once. */
const marks = Array.from({ length: 64 }, (_, bits) => [0, 1, 2, 3, 4, 5].filter(mark => (bits >> mark) & 1)).filter(
  ({ length }) => length === 3,
)
const PAGING = ['id', 'records', 'list', 'total', 'rows']

function someNulls(value: unknown, mark: number): unknown {
  if (Array.isArray(value)) return value.map(one => someNulls(one, mark))
  if (!isRow(value)) return value
  const isNull = (key: string, at: number) => marks[at % marks.length]!.includes(mark) && !PAGING.includes(key)
  return Object.fromEntries(
    Object.entries(value).map(([key, one], at) => [key, isNull(key, at) ? null : someNulls(one, mark)]),
  )
}

export const manglings = {
  'data null': () => null,
  'data {}': () => ({}),
  'rows without fields': data => eachRow(data, () => ({})),
  'rows with nulls': data => eachRow(data, row => each(row, (leaf, key) => (key === 'id' ? leaf : null))),
  'some nulls': data => someNulls(data, 0),
  'other nulls': data => someNulls(data, 1),
  'third nulls': data => someNulls(data, 2),
  'fourth nulls': data => someNulls(data, 3),
  'fifth nulls': data => someNulls(data, 4),
  'sixth nulls': data => someNulls(data, 5),
  'numbers as texts': data => each(data, leaf => (typeof leaf === 'number' ? `${leaf}` : leaf)),
  '200 rows': function many(data: unknown): unknown {
    if (Array.isArray(data) && data.some(isRow)) {
      return Array.from({ length: MANY }, (_, at) => {
        const row = data[at % data.length] as Row
        return at < data.length || !('id' in row) ? row : { ...row, id: 1_000_000 + at }
      })
    }
    return isRow(data) ? Object.fromEntries(Object.entries(data).map(([key, one]) => [key, many(one)])) : data
  },
  // words are Chinese here; what isn't is a code that the app goes by
  'markup in texts': data =>
    each(data, leaf =>
      typeof leaf === 'string' && /[^\0-\x7f]/.test(leaf)
        ? `${leaf}<s class="markup">x</s><img src="x:" onerror="x()">`
        : leaf,
    ),
  'javascript: addresses': data => each(data, (leaf, key) => (isAddress(leaf, key) ? 'javascript:alert(1)' : leaf)),
} satisfies Record<string, (data: unknown) => unknown>

export type Mangling = keyof typeof manglings
