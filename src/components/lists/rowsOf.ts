import type { ApiReply } from '@/common/net/Service'

interface AnyPage<Row> {
  records?: Row[] | null
  list?: Row[] | null
  items?: Row[] | null
  pageValues?: { records?: Row[] | null }
  total?: number
}

/** What an endpoint of a list answers, whatever it calls its rows. */
export type ListReply<Row> = ApiReply<AnyPage<Row> | Row[] | null>

export function rowsOf<Row>(reply: ListReply<Row> | undefined): Row[] {
  const data = reply?.data
  if (Array.isArray(data)) return data
  const lists = [data?.records, data?.list, data?.items, data?.pageValues?.records]
  return lists.find(list => Array.isArray(list)) ?? []
}
