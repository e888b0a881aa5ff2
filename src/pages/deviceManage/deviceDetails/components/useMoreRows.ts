import { succeeded } from '@/common/net/Service'
import { following } from '@/components/lists/rowKeys'
import { type ListReply, rowsOf, totalOf } from '@/components/lists/rowsOf'
import { useRecord } from '@/components/loading/useRecord'

/** Rows within a section, that come a few at a time. Loaded anew, all that stand there come again. */
export function useMoreRows<Row>(ask: (page: number) => Promise<ListReply<Row>>) {
  let pages = 1
  /** What a further page goes on with. */
  let before: Row[] | undefined
  const list = useRecord<{ rows: Row[]; total: number }>(
    async () => {
      const from = before ? pages : 1
      const had = before ?? []
      const replies = await Promise.all(Array.from({ length: pages - from + 1 }, (_, at) => ask(from + at)))
      const refused = replies.find(reply => !succeeded(reply))
      if (refused) return { ...refused, data: null }
      const rows = [...had, ...following(replies.flatMap(rowsOf), had, row => JSON.stringify(row))]
      return { code: 0, data: { rows, total: totalOf(replies.at(-1)!) ?? 0 } }
    },
    { refused: '加载失败' },
  )

  async function next() {
    before = list.record.value?.rows
    pages++
    await list.load()
    before = undefined
    if (list.state.value === 'failed') pages--
  }
  return { list, next }
}
