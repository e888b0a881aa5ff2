import { nextTick } from 'vue'
import type { Id } from '@/common/net/records/common'
import { same } from '@/common/utils/same'
import { uncovered } from '@/shell'
import { holdThumb } from './holdThumb'

/**
 * What actions change in the rows of a list, without a reload. Where the list doesn't show what has been changed, the row
 * leaves it, and the next one has its buttons where that one had them.
 */
export function useChangedRows<Row extends { id: Id }>(
  list: () => { rows: Row[] } | null,
  shows: (now: Partial<Row>) => boolean = () => true,
) {
  /** Since the rows were asked for: the answer may still have them as they stood before. */
  let changes: [id: Id, now: Partial<Row>][] = []

  function update([id, now]: [Id, Partial<Row>]) {
    const rows = list()?.rows ?? []
    const at = rows.findIndex(row => same(row.id, id))
    if (at < 0) return
    if (shows(now)) Object.assign(rows[at]!, now)
    else rows.splice(at, 1)
  }

  return {
    change(id: Id, now: Partial<Row>) {
      changes.push([id, now])
      const hold = holdThumb(id)
      update([id, now])
      uncovered()
      void nextTick(hold)
    },
    /** The rows are being asked for anew. */
    asked() {
      changes = []
    },
    loaded: () => changes.forEach(update),
  }
}
