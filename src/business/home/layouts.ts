import { read, write } from '@/shell/store'

/** Arrangements of home tabs. The phone keeps them for everybody who uses it. */

export interface HomeFunctionEntry {
  /** The picture of an entry that `entryIcons` has none for. */
  src: string
  name: string
  /** Who lacks this code sees no such entry, yet it keeps its place. */
  validPermissions: string
}

export interface Layout {
  /** What stands on the home tab, in this order. */
  shown: HomeFunctionEntry[]
  /** What can be added. */
  pool: HomeFunctionEntry[]
}

/** The grids of store administrators, technicians and operators, each with another number of entries. */
export const GRID = 'home_function_Store_list'

const poolOf = (key: string) => `${key}_back_up`
const count = ({ shown, pool }: Layout) => shown.length + pool.length

export const readLayout = (key: string): Layout => ({ shown: read(key) || [], pool: read(poolOf(key)) || [] })

export function writeLayout(key: string, { shown, pool }: Layout) {
  write(key, shown)
  write(poolOf(key), pool)
}

/** Another number of entries than is built in tells those of another role or an earlier version: they start anew. */
export function layoutOf(key: string, builtIn: Layout): Layout {
  const kept = readLayout(key)
  if (count(kept) === count(builtIn)) return kept
  writeLayout(key, builtIn)
  return builtIn
}
