import { ref } from 'vue'
import { orderExamineAgree, orderExamineRefuse } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { reasonOf, succeeded } from '@/common/net/Service'
import { useSubmit } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell/feedback'
import { LOST, unlessLost } from '@/shell/work'

interface Examination {
  decided: (id: Id, examineStatus: string) => void
  /** No answer came: it may be approved or refused all the same. */
  unsure: () => unknown
  refuse?: (orderId: Id, refuseReason: string) => ReturnType<typeof orderExamineRefuse>
}

/** Approves and refuses orders, one after the other. */
export function useExamination({
  decided,
  unsure,
  refuse = (orderId, refuseReason) => orderExamineRefuse({ orderId, refuseReason }),
}: Examination) {
  /** Nobody decides on it again before the server has answered. */
  let refusing: Id | undefined

  const { submit: examineAgreeBtn } = useSubmit(
    async ({ id }: Pick<Order, 'id'>) => {
      if (id === refusing) return
      if (!(await ask({ title: '提示', content: '确定审核通过?' }))) return
      if ((await unlessLost(() => orderExamineAgree(id))) === LOST) return unsure()
      toast('审核通过成功')
      decided(id, '1')
    },
    { waiting: '加载中', masks: true },
  )

  const asksReason = ref(false)
  let nowData: Pick<Order, 'id'>
  function examineRefuseBtn(order: Pick<Order, 'id'>) {
    if (order.id === refusing) return
    nowData = order
    asksReason.value = true
  }

  async function confirmRefuse(refuseReason: string) {
    const { id } = nowData
    refusing = id
    const reply = await unlessLost(() => refuse(id, refuseReason))
    refusing = undefined
    if (reply === LOST) {
      void unsure()
      return false
    }
    if (!succeeded(reply)) {
      await ask({ title: '提示', content: reasonOf(reply) || '拒绝失败', showCancel: false })
      return false
    }
    toast('拒绝成功')
    decided(id, '2')
  }

  return { examineAgreeBtn, examineRefuseBtn, asksReason, confirmRefuse }
}
