import { type PermissionCode, validPermissions } from '@/common/handler/permissions'
import { read, write } from '@/shell'
import type { EntryName } from './entryIcons'

/** Arrangements of home tabs. The phone keeps them for everybody who uses it. */

export interface HomeFunctionEntry {
  /** The picture of an entry that `entryIcons` has none for. */
  src: string
  name: string
  /** Who lacks this code sees no such entry, yet it keeps its place. Without one everybody does. */
  validPermissions?: string
}

export const maySee = ({ validPermissions: code }: HomeFunctionEntry) => !code || validPermissions(code)

export interface Layout {
  /** What stands on the home tab, in this order. */
  shown: HomeFunctionEntry[]
  /** What can be added. */
  pool: HomeFunctionEntry[]
}

type BuiltIn = [name: EntryName, validPermissions: PermissionCode]
const entry = ([name, validPermissions]: BuiltIn): HomeFunctionEntry => ({ src: '', name, validPermissions })

/** A grid before anybody has arranged it. */
export const gridOf = (shown: BuiltIn[], pool: BuiltIn[]): Layout => ({
  shown: shown.map(entry),
  pool: pool.map(entry),
})

/** The grids of store administrators, technicians and operators, each with another number of entries. */
export const GRID = 'home_function_Store_list'

const without = (entries: HomeFunctionEntry[], { name }: HomeFunctionEntry) => entries.filter(one => one.name !== name)

/** With an entry of the pool at the end of the home tab, or one of that back in the pool. */
export const withAdded = ({ shown, pool }: Layout, entry: HomeFunctionEntry): Layout => ({
  shown: [...shown, entry],
  pool: without(pool, entry),
})
export const withRemoved = ({ shown, pool }: Layout, entry: HomeFunctionEntry): Layout => ({
  shown: without(shown, entry),
  pool: [...pool, entry],
})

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
