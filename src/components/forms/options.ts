import type { Id } from '@/common/net/records/common'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** Something to choose from: `code` is what the choice keeps, `name` what is read. */
export interface Option {
  code: Id
  name: string
  /** It is there to be seen, but can't be chosen. */
  disabled?: boolean
}

/** As people's records have them: as texts. */
export const genders = [
  { code: '0', name: '女' },
  { code: '1', name: '男' },
]

type Entries<Entry> = (Entry | null)[] | null | undefined
const entriesOf = <Entry>(list: Entries<Entry>) => listOf(list).filter(entry => entry !== null)

/** Entries of the server's dictionaries. One without a name goes by its code; one without a code can't be chosen. */
export const byDictCode = <Code extends Id>(items: Entries<{ dictCode: Code; dictName?: string | null }>) =>
  entriesOf(items)
    .filter(({ dictCode }) => (dictCode ?? undefined) !== undefined)
    .map(({ dictCode: code, dictName }) => ({ code, name: `${dictName || code}` }))

/** With what was chosen before: it can be read before the others are there, and if they never are. */
export const including = (options: Option[], code: Id | undefined, name?: string): Option[] =>
  !code || options.some(option => same(option.code, code)) ? options : [{ code, name: name || `${code}` }, ...options]

/** Texts, each told by its place. */
export const byPlace = (names: string[]) => names.map((name, code) => ({ code, name }))

/** People, grades, types and other records. */
export const byId = (rows: Entries<{ id: Id; name?: string | null }>): Option[] =>
  entriesOf(rows).map(({ id: code, name }) => ({ code, name: `${name ?? ''}` }))
