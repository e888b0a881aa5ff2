import { changeOrderService, receivingOrder } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { OrderStates } from '@/common/net/records/order'
import { NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { useSubmit } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell/feedback'
import { LOST, unlessLost } from '@/shell/work'

/** What a technician takes upon themselves, and how the order stands then. */
const own = {
  接单: { question: '确定接单吗?', send: receivingOrder, done: '已接单', now: { receivingStatus: '2' } },
  服务: {
    question: '确定要开始服务吗?',
    send: changeOrderService,
    done: '该订单已变更为服务中',
    now: { serviceStatus: 'in_service' },
  },
} as const

export function useOwnSteps({
  done,
  reload,
}: {
  done: (id: Id, now: OrderStates) => unknown
  /** An answer was lost: only the server knows how the order stands. */
  reload: () => unknown
}) {
  const { submit } = useSubmit(
    async (step: keyof typeof own, id: Id) => {
      const { question: content, send, ...worked } = own[step]
      if (!(await ask({ title: '提示', content }))) return
      const reply = await unlessLost(() => send(id))
      if (reply === LOST) return reload()
      if (!succeeded(reply)) return toast(reasonOf(reply) || NO_NETWORK)
      toast(worked.done)
      done(id, worked.now)
    },
    { waiting: '加载中', masks: true },
  )
  return submit
}
