import type { ApiReply } from '@/common/net/Service'

interface AnyPage<Row> {
  records?: Row[] | null
  list?: Row[] | null
  items?: Row[] | null
  pageValues?: { records?: Row[] | null } | null
  total?: number
  /** The same, of some lists of staff; of others the rows. */
  rows?: Row[] | number | string | null
}

/** What an endpoint of a list answers, whatever it calls its rows. */
export type ListReply<Row> = ApiReply<AnyPage<Row> | Row[] | null>

export function rowsOf<Row>(reply: ListReply<Row> | undefined): Row[] {
  const data = reply?.data
  if (Array.isArray(data)) return data
  const lists = [data?.records, data?.list, data?.items, data?.pageValues?.records, data?.rows]
  return lists.find(list => Array.isArray(list)) ?? []
}

/** The answer of an endpoint whose `code` doesn't tell whether rows have come. */
export async function asItCame<Reply extends ListReply<unknown>>(answer: Promise<Reply>): Promise<Reply> {
  const reply = await answer
  return rowsOf(reply).length ? { ...reply, code: 0 } : reply
}

export function totalOf<Row>({ data }: ListReply<Row>) {
  if (Array.isArray(data)) return
  return data?.total ?? (typeof data?.rows === 'number' ? data.rows : undefined)
}

/** What tells the last page: fewer rows than were asked for, no rows at all, or that there is one page only. */
export type Ends = 'short' | 'empty' | 'single'

export function isLast<Row>(reply: ListReply<Row>, before: number, size: number, ends: Ends) {
  const got = rowsOf(reply).length
  // a server may give less than it is asked for, and leave out rows that it has lost
  const isShort = got < size && !(Number(totalOf(reply)) > before + got)
  return got === 0 || { short: isShort, empty: false, single: true }[ends]
}
