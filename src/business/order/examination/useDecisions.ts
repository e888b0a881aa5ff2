import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { same } from '@/common/utils/same'
import { useChangedRows } from '../booked/useChangedRows'
import { useExamination } from './useExamination'

interface List {
  rows: Order[]
  reload(): unknown
}

/** Approves and refuses orders out of a list. Where it doesn't show the state that they get, they leave it. */
export function useDecisions(list: () => List | null, shows: (examineStatus: string) => boolean) {
  const { change, ...rows } = useChangedRows<Order>(list, ({ examineStatus }) => shows(`${examineStatus}`))
  const examination = useExamination({
    decided: (id, examineStatus) => change(id, { examineStatus }),
    unsure: () => list()?.reload(),
  })

  return {
    ...examination,
    ...rows,
    /** For a decision made elsewhere: the row stays until the next load. */
    setExamineStatus(id: Id, examineStatus: string) {
      const order = list()?.rows.find(row => same(row.id, id))
      if (order) order.examineStatus = examineStatus
    },
  }
}
