import { reactive } from 'vue'
import {
  agreeOrderRefund,
  cancelOrder,
  changeOrderService,
  getOrderDetail,
  orderExamineAgree,
  orderExamineRefuse,
  refuseOrderRefund,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order, OrderStates } from '@/common/net/records/order'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import { useSubmit } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell/feedback'
import { openPage } from '@/shell/pages'
import { LOST, unlessLost } from '@/shell/work'
import type { BookedAction } from './states'

type Acted = Pick<Order, 'id' | 'orderCode'>

interface Step {
  send: (orderId: Id, reason: string) => Promise<ApiReply>
  /** Said once it has worked. */
  done: string
  /** What has become of the order then. */
  now: OrderStates
  /** Said where it hasn't, and the server gives no reason. */
  refused?: string
  /** A decision on a refund. */
  decides?: true
}

const confirmed: Partial<Record<BookedAction, Step & { question: string }>> = {
  同意: {
    question: '确定审核通过?',
    send: id => orderExamineAgree(id),
    done: '审核成功',
    now: { examineStatus: '1' },
  },
  同意退款: {
    question: '确定退款?',
    send: id => agreeOrderRefund(id),
    done: '同意成功',
    now: { refundStatus: 'finished' },
    decides: true,
  },
  服务: {
    question: '确定要开始服务吗?',
    send: id => changeOrderService(id),
    done: '该订单已变更为服务中',
    now: { serviceStatus: 'in_service' },
  },
}

export type ReasonedAction = '拒绝' | '拒绝退款' | '退款'

export const reasoned: Record<ReasonedAction, Step & { placeholder: string }> = {
  拒绝: {
    placeholder: '请输入拒绝原因',
    send: (orderId, refuseReason) => orderExamineRefuse({ orderId, refuseReason }),
    done: '拒绝成功',
    now: { examineStatus: '2' },
    refused: '拒绝失败',
  },
  拒绝退款: {
    placeholder: '请输入拒绝退款原因',
    send: (orderId, refundReason) => refuseOrderRefund({ orderId, refundReason }),
    done: '拒绝退款成功',
    now: { refundStatus: 'refused' },
    decides: true,
  },
  退款: {
    placeholder: '请输入申请退款原因',
    send: (orderId, customerRemark) => cancelOrder({ orderId, customerRemark }),
    done: '申请成功',
    now: { refundStatus: 'applying' },
  },
}

const resetSeller = ({ id }: Acted) => openPage('pages/storeSelectSalesperson/storeSelectSalesperson', { id })
const toOrderDispatch = ({ id: orderId }: Acted) =>
  openPage('pages/order_store/chooseTechnician/chooseTechnician', { isOrderDispatch: true, orderId })
const toFinish = ({ orderCode }: Acted) => openPage('pages/tech_order/memberSign/memberSign', { orderCode })
const toEvaluate = ({ id }: Acted) => openPage('pages/tech_order/toEvaluate/toEvaluate', { id })

const opened: Partial<Record<BookedAction, (order: Acted) => unknown>> = {
  修改提成: resetSeller,
  派单: toOrderDispatch,
  完成: toFinish,
  评价: toEvaluate,
}

interface Settings {
  /** It has worked, and the order stands like this now. As long as it takes, nothing else is sent. */
  done: (order: Acted, now: OrderStates) => unknown
  /** How the server's no to a decision on a refund is told. */
  refusals?: 'dialog' | 'toast'
  /** Of the toasts, in ms. */
  duration?: number
}

/** What staff do with a booking order, but for charging it off. `<BookedReasons :of="actions" />` asks for the reasons. */
export function useBookedActions({ done, refusals = 'dialog', duration }: Settings) {
  const say = (content: string) => ask({ title: '提示', content, showCancel: false })

  /** Steps of which nobody knows whether they have arrived. */
  const unsure = new Map<Id, Step>()

  /** After a lost answer: whether the order is as free as before. It isn't where the step has worked or nobody knows. */
  async function learn(order: Acted, step: Step) {
    unsure.set(order.id, step)
    const reply = await unlessLost(() => getOrderDetail(order.id))
    const now = reply !== LOST && reply?.data?.order
    if (!now) return false
    unsure.delete(order.id)
    if (!Object.entries(step.now).every(([state, value]) => same(now[state as keyof OrderStates], value))) return true
    await done(order, step.now)
    return false
  }

  /** Answers false where nothing came of it. */
  async function send({ id, orderCode }: Acted, step: Step, reason = '') {
    const before = unsure.get(id)
    if (before && !(await learn({ id, orderCode }, before))) return !unsure.has(id)
    const reply = await unlessLost(() => step.send(id, reason))
    if (reply === LOST) return !(await learn({ id, orderCode }, step)) && !unsure.has(id)
    if (!succeeded(reply)) {
      const why = reasonOf(reply) || step.refused || '操作失败'
      if (step.decides && refusals === 'toast') toast(why)
      else await say(why)
      return false
    }
    // an application that is taken, but can't be granted like that
    if (step === reasoned.退款 && reply.msg) {
      await say(reply.msg)
      return
    }
    toast(step.done, duration)
    await done({ id, orderCode }, step.now)
  }

  const { submit: confirm } = useSubmit(
    async (order: Acted, { question, ...step }: Step & { question: string }) =>
      (await ask({ title: '提示', content: question })) && send(order, step),
    { waiting: '加载中', masks: true },
  )

  const open = reactive<Record<ReasonedAction, boolean>>({ 拒绝: false, 拒绝退款: false, 退款: false })
  let nowData: Acted
  /** Whose reason is on its way: nothing else is decided about it before the answer. */
  let deciding: Id | undefined

  async function decide(action: ReasonedAction, reason: string) {
    deciding = nowData.id
    try {
      return await send(nowData, reasoned[action], reason)
    } finally {
      deciding = undefined
    }
  }

  return {
    act(action: BookedAction, order: Acted) {
      if (order.id === deciding) return
      const step = confirmed[action]
      if (step) return confirm(order, step)
      if (!(action in reasoned)) return opened[action]?.(order)
      // another reason would have to wait for this one
      if (deciding !== undefined) return
      nowData = order
      open[action as ReasonedAction] = true
    },
    /** The popups that ask for a reason. */
    open,
    decide,
  }
}

export type BookedActions = ReturnType<typeof useBookedActions>
