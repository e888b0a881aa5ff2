import { ref } from 'vue'
import { orderExamineAgree, orderExamineRefuse } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { type ApiReply, reasonOf } from '@/common/net/Service'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell'

/** Approves and refuses orders. */
export function useExamination(
  decided: (id: Id, examineStatus: string) => unknown,
  refuse = (orderId: Id, refuseReason: string) => send(orderExamineRefuse, { orderId, refuseReason }),
) {
  const { submit: examineAgreeBtn } = useSubmit(async ({ id }: Pick<Order, 'id'>) => {
    if (!(await ask({ title: '提示', content: '确定审核通过?' }))) return
    await send(orderExamineAgree, id)
    toast('审核通过成功')
    decided(id, '1')
  })

  const asksReason = ref(false)
  let refused: Id
  function examineRefuseBtn({ id }: Pick<Order, 'id'>) {
    refused = id
    asksReason.value = true
  }
  async function confirmRefuse(reason: string) {
    await refuse(refused, reason)
    toast('拒绝成功')
    decided(refused, '2')
  }
  const tellRefused = (reply: ApiReply) =>
    ask({ title: '提示', content: reasonOf(reply) || '拒绝失败', showCancel: false })

  return { examineAgreeBtn, examineRefuseBtn, asksReason, confirmRefuse, tellRefused }
}
