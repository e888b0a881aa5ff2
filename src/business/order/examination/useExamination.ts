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
  /** After a lost answer, as it may be decided all the same. Undefined where that can't be learned either. */
  stillWaits: (id: Id) => Promise<boolean | undefined>
  refuse?: (orderId: Id, refuseReason: string) => ReturnType<typeof orderExamineRefuse>
}

/** Approves and refuses orders, one after the other. */
export function useExamination({
  decided,
  stillWaits,
  refuse = (orderId, refuseReason) => orderExamineRefuse({ orderId, refuseReason }),
}: Examination) {
  /** Nobody decides on it again before the server has answered, and another refusal would have to wait for this one. */
  let refusing: Id | undefined
  /** Nobody knows whether the last decision on them has arrived. */
  const unsure = new Set<Id>()

  async function learn(id: Id) {
    unsure.add(id)
    const waits = await stillWaits(id)
    if (waits !== undefined) unsure.delete(id)
    return waits
  }
  const mayDecide = async (id: Id) => !unsure.has(id) || learn(id)

  const { submit: examineAgreeBtn } = useSubmit(
    async ({ id }: Pick<Order, 'id'>) => {
      if (id === refusing) return
      if (!(await ask({ title: '提示', content: '确定审核通过?' })) || !(await mayDecide(id))) return
      if ((await unlessLost(() => orderExamineAgree(id))) === LOST) return learn(id)
      toast('审核通过成功')
      decided(id, '1')
    },
    { waiting: '加载中', masks: true },
  )

  const asksReason = ref(false)
  let nowData: Pick<Order, 'id'>
  function examineRefuseBtn(order: Pick<Order, 'id'>) {
    if (refusing !== undefined) return
    nowData = order
    asksReason.value = true
  }

  async function confirmRefuse(refuseReason: string) {
    const { id } = nowData
    if (!(await mayDecide(id))) return !unsure.has(id)
    refusing = id
    const reply = await unlessLost(() => refuse(id, refuseReason)).finally(() => {
      refusing = undefined
    })
    if (reply === LOST) return (await learn(id)) === false
    if (!succeeded(reply)) {
      await ask({ title: '提示', content: reasonOf(reply) || '拒绝失败', showCancel: false })
      return false
    }
    toast('拒绝成功')
    decided(id, '2')
  }

  return { examineAgreeBtn, examineRefuseBtn, asksReason, confirmRefuse }
}
