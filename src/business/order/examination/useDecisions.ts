import { nextTick } from 'vue'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { same } from '@/common/utils/same'
import { uncovered } from '@/shell/taps'
import { holdThumb } from './holdThumb'
import { useExamination } from './useExamination'

interface List {
  rows: Order[]
  reload(): unknown
}

/** Approves and refuses orders out of a list. Where it doesn't show the state that they get, they leave it. */
export function useDecisions(list: () => List | null, shows: (examineStatus: string) => boolean) {
  /** Since the rows were asked for: the answer may still have these orders as they stood before. */
  let decided: [id: Id, examineStatus: string][] = []

  function setExamineStatus(id: Id, examineStatus: string) {
    const order = list()?.rows.find(row => same(row.id, id))
    if (order) order.examineStatus = examineStatus
  }

  function update([id, examineStatus]: [Id, string]) {
    if (shows(examineStatus)) return setExamineStatus(id, examineStatus)
    const rows = list()?.rows ?? []
    const at = rows.findIndex(row => same(row.id, id))
    if (at >= 0) rows.splice(at, 1)
  }

  function decide(id: Id, examineStatus: string) {
    decided.push([id, examineStatus])
    const hold = holdThumb(id)
    update([id, examineStatus])
    uncovered()
    void nextTick(hold)
  }

  const examination = useExamination({ decided: decide, unsure: () => list()?.reload() })

  return {
    ...examination,
    /** For a decision made elsewhere: the row stays until the next load. */
    setExamineStatus,
    /** The rows are being asked for anew. */
    asked() {
      decided = []
    },
    loaded: () => decided.forEach(update),
  }
}
