import type { Option } from '@/components/forms/options'

/**
 * A part of the filter sheet, and the mark or marks that it sets: a list holds several, a text one. `dates` and `days` ask
 * in other words, `amounts` for the lowest and the highest as `fieldOne` and `fieldTwo`. `more` comes from `useMoreOptions`.
 */
export type FilterSection<Marks> = { title: string } & (
  | { key: keyof Marks & string; options: Option[]; fixed?: boolean; more?: { next: () => void; loading: boolean } }
  | { dates: [from: keyof Marks & string, to: keyof Marks & string] }
  | { days: [from: keyof Marks & string, to: keyof Marks & string] }
  | { day: keyof Marks & string; placeholder: string }
  | { range: keyof Marks & string; placeholder?: string }
  | { amounts: keyof Marks & string }
)

/** The same record with nothing marked. */
export function unmarked<Mark>(mark: Mark): Mark {
  if (Array.isArray(mark)) return [] as Mark
  if (mark === null || typeof mark !== 'object') return '' as Mark
  return Object.fromEntries(Object.entries(mark).map(([key, value]) => [key, unmarked(value)])) as Mark
}

/** For a query that names only what is marked. */
export function marked<Marks extends object>(marks: Marks): Partial<Marks> {
  const set = (mark: unknown) => (Array.isArray(mark) ? mark.length > 0 : mark !== '' && mark !== undefined)
  return Object.fromEntries(Object.entries(marks).filter(([, mark]) => set(mark))) as Partial<Marks>
}
