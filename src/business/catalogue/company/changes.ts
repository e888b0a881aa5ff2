import type { Id } from '@/common/net/records/common'
import { type Refused, tellRefusal, useSubmit } from '@/components/forms/useSubmit'
import { useChangedRows } from '@/components/lists/useChangedRows'
import { ask, toast } from '@/shell'

/** What staff do with an item of a list: asked first, sent, and told. */
export interface Change<Row> {
  /** Above the question. */
  title?: string
  question?: string
  /** By `send`. */
  save: () => Promise<unknown>
  done: string
  /** As for `useSubmit`. */
  refused?: Refused
  /** What it makes of the item, or that the list is asked anew. Without it the item leaves the list. */
  now?: Partial<Row> | 'reload'
}

/** Carries changes out on the rows of a `PagedList`, in place. */
export function useChanges<Row extends { id: Id }>(list: () => { rows: Row[]; reload(): unknown } | null) {
  const { change, asked, loaded } = useChangedRows<Row & { gone?: true }>(list, ({ gone }) => !gone)
  const { submit } = useSubmit(
    async ({ id }: Row, { title = '提示', question, save, done, refused, now }: Change<Row>) => {
      if (question && !(await ask({ title, content: question }))) return
      try {
        await save()
      } catch (error) {
        if (!tellRefusal(error, refused)) throw error
        return
      }
      toast(done)
      if (now === 'reload') void list()?.reload()
      else change(id, (now ?? { gone: true }) as Partial<Row>)
    },
  )
  return {
    /** Asks, sends and tells, and then the row is as it should be. */
    run: (row: Row, how: Change<Row>) => void submit(row, how),
    /** For what another page or a switch has changed. */
    change: (id: Id, now: Partial<Row>) => change(id, now as Partial<Row & { gone?: true }>),
    /** The list's `load` calls it before it asks for the first page. */
    asked,
    /** `@loaded` of the list. */
    loaded,
  }
}
