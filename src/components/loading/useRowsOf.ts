import { watch } from 'vue'
import type { ApiReply } from '@/common/net/Service'
import { useRecord } from './useRecord'

/** What belongs to a store or a customer: the former one's rows are gone at once. Without `owner` there are none. */
export function useRowsOf<Owner extends object, Row>(
  owner: () => Owner | undefined,
  ask: (owner: Owner) => Promise<ApiReply<Row[] | null>>,
  refused?: string,
) {
  const rows = useRecord<Row[]>(
    async () => {
      const of = owner()
      return of ? ask(of) : { code: 0, data: [] }
    },
    { manual: true, fallback: [], refused },
  )
  watch(
    () => JSON.stringify(owner()),
    () => {
      rows.record.value = undefined
      void rows.load()
    },
    { flush: 'sync', immediate: true },
  )
  return rows
}
