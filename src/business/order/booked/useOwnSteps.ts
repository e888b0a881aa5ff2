import { changeOrderService, receivingOrder } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { OrderStates } from '@/common/net/records/order'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell'

/** What a technician takes upon themselves, and how the order stands then. */
const own = {
  接单: { question: '确定接单吗?', endpoint: receivingOrder, done: '已接单', now: { receivingStatus: '2' } },
  服务: {
    question: '确定要开始服务吗?',
    endpoint: changeOrderService,
    done: '该订单已变更为服务中',
    now: { serviceStatus: 'in_service' },
  },
} as const

export function useOwnSteps(done: (id: Id, now: OrderStates) => unknown) {
  const { submit } = useSubmit(async (step: keyof typeof own, id: Id) => {
    const { question: content, endpoint, ...worked } = own[step]
    if (!(await ask({ title: '提示', content }))) return
    await send(endpoint, id)
    toast(worked.done)
    done(id, worked.now)
  })
  return submit
}
