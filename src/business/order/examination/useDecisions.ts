import { nextTick, ref } from 'vue'
import { orderExamineAgree, orderExamineRefuse } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { reasonOf, succeeded } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import { useSubmit } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell/feedback'
import { uncovered } from '@/shell/taps'
import { LOST, unlessLost } from '@/shell/work'
import { holdThumb } from './holdThumb'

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

  const { submit: examineAgreeBtn } = useSubmit(
    async ({ id }: Order) => {
      if (!(await ask({ title: '提示', content: '确定审核通过?' }))) return
      // without an answer it may be approved all the same
      if ((await unlessLost(() => orderExamineAgree(id))) === LOST) return list()?.reload()
      toast('审核通过成功')
      decide(id, '1')
    },
    { waiting: '加载中', masks: true },
  )

  const asksReason = ref(false)
  let nowData: Pick<Order, 'id'>
  function examineRefuseBtn(order: Order) {
    nowData = order
    asksReason.value = true
  }

  async function confirmRefuse(refuseReason: string) {
    const { id } = nowData
    const reply = await orderExamineRefuse({ orderId: id, refuseReason })
    if (!succeeded(reply)) {
      await ask({ title: '提示', content: reasonOf(reply) || '拒绝失败', showCancel: false })
      return false
    }
    toast('拒绝成功')
    decide(id, '2')
  }

  return {
    examineAgreeBtn,
    examineRefuseBtn,
    asksReason,
    confirmRefuse,
    /** For a decision made elsewhere: the row stays until the next load. */
    setExamineStatus,
    /** The rows are being asked for anew. */
    asked() {
      decided = []
    },
    loaded: () => decided.forEach(update),
  }
}
