/** What tells rows apart: a field, or what is made of several. */
export type RowKey<Row> = (keyof Row & string) | ((row: Row) => unknown)

/** What each row is known by: several may share it, and '' is none. */
export const idsOf = <Row>(rows: Row[], by = 'id' as RowKey<Row>) =>
  rows.map(row => `${(typeof by === 'function' ? by(row) : row?.[by]) ?? ''}`)

/** A key for each row, its own also where rows share an id or have none. */
export function keysOf<Row>(rows: Row[], by?: RowKey<Row>): string[] {
  const times = new Map<string, number>()
  return idsOf(rows, by).map(id => {
    const nth = (times.get(id) ?? 0) + 1
    times.set(id, nth)
    return nth === 1 ? id : `${id} ${nth}`
  })
}

function isSame(one: unknown, other: unknown): boolean {
  if (one === other) return true
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false
  const keys = Object.keys(one) as never[]
  return keys.length === Object.keys(other).length && keys.every(key => isSame(one[key], other[key]))
}

/** The new rows, but what hasn't changed stays the very row that it was: it isn't drawn again. */
export function renewed<Row>(rows: Row[], old: Row[], by?: RowKey<Row>): Row[] {
  const keys = keysOf(old, by)
  const had = new Map(old.map((row, at) => [keys[at], row]))
  return keysOf(rows, by).map((key, at) => {
    const row = had.get(key)
    return row !== undefined && isSame(row, rows[at]) ? row : rows[at]!
  })
}

/** Some rows that are drawn together. */
export interface Stretch<Row> {
  id: number
  /** How many rows the list has before them. */
  from: number
  rows: Row[]
  keys: string[]
}

/**
 * Cuts a list into stretches. A row stays in the stretch that it was in, with all that is unfolded or typed there, and
 * a stretch that hasn't changed is the same as before.
 */
export function stretchesOf<Row>(rows: Row[], keys: string[], before: Stretch<Row>[], size: number): Stretch<Row>[] {
  const home = new Map(before.flatMap(({ id, keys }) => keys.map(key => [key, id])))
  const used = new Set<number>()
  const stretches: Stretch<Row>[] = []
  let next = Math.max(0, ...before.map(({ id }) => id)) + 1

  function begin(from: number, id = next++) {
    used.add(id)
    stretches.push({ id, from, rows: [], keys: [] })
  }
  // what is new at the top joins the first stretch
  const first = keys.find(key => home.has(key))
  if (rows.length) begin(0, first === undefined ? undefined : home.get(first))

  for (const [at, key] of keys.entries()) {
    const { id, rows: mates } = stretches.at(-1)!
    const own = home.get(key)
    if (own !== undefined && !used.has(own)) begin(at, own)
    else if (mates.length >= (own === id ? 2 * size : size)) begin(at)
    stretches.at(-1)!.rows.push(rows[at]!)
    stretches.at(-1)!.keys.push(key)
  }
  const old = new Map(before.map(stretch => [stretch.id, stretch]))
  const isUnchanged = (one: Stretch<Row>, other: Stretch<Row>) =>
    one.from === other.from &&
    one.rows.length === other.rows.length &&
    one.rows.every((row, at) => row === other.rows[at])
  return stretches.map(stretch => {
    const was = old.get(stretch.id)
    return was && isUnchanged(stretch, was) ? was : stretch
  })
}
