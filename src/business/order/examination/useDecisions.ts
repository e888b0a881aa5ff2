import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { same } from '@/common/utils/same'
import { useChangedRows } from '../useChangedRows'
import { useExamination } from './useExamination'

interface List {
  rows: Order[]
  reload(): unknown
}

/** Approves and refuses orders out of a list. Where it doesn't show the state that they get, they leave it. */
export function useDecisions(list: () => List | null, shows: (examineStatus: string) => boolean) {
  const { change, asked, loaded } = useChangedRows<Order>(list, ({ examineStatus }) => shows(`${examineStatus}`))
  let hasCome = false
  const examination = useExamination({
    decided: (id, examineStatus) => change(id, { examineStatus }),
    async stillWaits(id) {
      hasCome = false
      await list()?.reload()
      return hasCome ? list()?.rows.some(row => same(row.id, id) && same(row.examineStatus, 0)) : undefined
    },
  })

  return {
    ...examination,
    asked,
    loaded() {
      hasCome = true
      loaded()
    },
    /** For a decision made elsewhere: the row stays until the next load. */
    setExamineStatus(id: Id, examineStatus: string) {
      const order = list()?.rows.find(row => same(row.id, id))
      if (order) order.examineStatus = examineStatus
    },
  }
}
