import type { Id } from '@/common/net/records/common'

/** Something to choose from: `code` is what the choice keeps, `name` what is read. */
export interface Option {
  code: Id
  name: string
}

/** Entries of the server's dictionaries. */
export const byDictCode = <Code extends Id>(items: { dictCode: Code; dictName: string }[]) =>
  items.map(({ dictCode: code, dictName: name }) => ({ code, name }))

/** Texts, each told by its place. */
export const byPlace = (names: string[]) => names.map((name, code) => ({ code, name }))

/** People, grades, types and other records. */
export const byId = (rows: { id: Id; name?: string | null }[]): Option[] =>
  rows.map(({ id: code, name }) => ({ code, name: name ?? '' }))
