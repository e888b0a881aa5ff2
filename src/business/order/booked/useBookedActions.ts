import { reactive } from 'vue'
import { cancleOrder } from '@/common/net/generalApi'
import {
  agreeOrderRefund,
  cancelOrder,
  changeOrderService,
  orderExamineAgree,
  orderExamineRefuse,
  refuseOrderRefund,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order, OrderStates } from '@/common/net/records/order'
import { type ApiReply, reasonOf } from '@/common/net/Service'
import { send, useSubmit } from '@/components/forms/useSubmit'
import { ask, openPage, type Toast, toast } from '@/shell'
import type { BookedAction } from './states'

type Acted = Pick<Order, 'id' | 'orderCode'>

interface Step {
  run: (orderId: Id, reason: string) => Promise<ApiReply>
  /** Said once it has worked. */
  done: string | Toast
  /** What has become of the order then. */
  now: OrderStates
  /** Said where it hasn't, and the server gives no reason. */
  refused?: string
  /** A refusal may be told in a toast. */
  lightly?: true
}

const confirmed: Partial<Record<BookedAction, Step & { question: string }>> = {
  同意: {
    question: '确定审核通过?',
    run: id => send(orderExamineAgree, id),
    done: '审核成功',
    now: { examineStatus: '1' },
  },
  同意退款: {
    question: '确定退款?',
    run: id => send(agreeOrderRefund, id),
    done: '同意成功',
    now: { refundStatus: 'finished' },
    lightly: true,
  },
  服务: {
    question: '确定要开始服务吗?',
    run: id => send(changeOrderService, id),
    done: '该订单已变更为服务中',
    now: { serviceStatus: 'in_service' },
  },
  取消订单: {
    question: '确定取消该订单?',
    run: id => send(cancleOrder, id),
    done: { text: '取消成功', icon: 'success', duration: 1200 },
    now: { orderStatus: 'cancel' },
    lightly: true,
  },
}

export type ReasonedAction = '拒绝' | '拒绝退款' | '退款'

export const reasoned: Record<ReasonedAction, Step & { placeholder: string }> = {
  拒绝: {
    placeholder: '请输入拒绝原因',
    run: (orderId, refuseReason) => send(orderExamineRefuse, { orderId, refuseReason }),
    done: '拒绝成功',
    now: { examineStatus: '2' },
    refused: '拒绝失败',
  },
  拒绝退款: {
    placeholder: '请输入拒绝退款原因',
    run: (orderId, refundReason) => send(refuseOrderRefund, { orderId, refundReason }),
    done: '拒绝退款成功',
    now: { refundStatus: 'refused' },
    lightly: true,
  },
  退款: {
    placeholder: '请输入申请退款原因',
    run: (orderId, customerRemark) => send(cancelOrder, { orderId, customerRemark }),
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
  /** It has worked, and the order stands like this now. */
  done: (order: Acted, now: OrderStates) => unknown
  /** How the server's no to a refund or a cancellation is told. */
  refusals?: 'dialog' | 'toast'
  /** Of the toasts, in ms. */
  duration?: number
}

/** What staff do with a booking order, but for charging it off. `<BookedReasons :of="actions" />` asks for the reasons. */
export function useBookedActions({ done, refusals = 'dialog', duration }: Settings) {
  const say = (content: string) => ask({ title: '提示', content, showCancel: false })

  let step: Step
  async function carryOut(order: Acted, next: Step, reason = '') {
    step = next
    const { msg } = await step.run(order.id, reason)
    // an application that is taken, but can't be granted like that
    if (step === reasoned.退款 && msg) return void say(msg)
    toast(step.done, duration)
    void done(order, step.now)
  }
  function refused(reply: ApiReply) {
    const why = reasonOf(reply) || step.refused || '操作失败'
    return step.lightly && refusals === 'toast' ? toast(why) : say(why)
  }

  const { submit: confirm } = useSubmit(
    async (order: Acted, next: Step & { question: string }) =>
      (await ask({ title: '提示', content: next.question })) && carryOut(order, next),
    { refused },
  )

  const open = reactive<Record<ReasonedAction, boolean>>({ 拒绝: false, 拒绝退款: false, 退款: false })
  let nowData: Acted

  return {
    act(action: BookedAction, order: Acted) {
      const next = confirmed[action]
      if (next) return confirm(order, next)
      if (!(action in reasoned)) return opened[action]?.(order)
      nowData = order
      open[action as ReasonedAction] = true
    },
    /** The popups that ask for a reason. */
    open,
    decide: (action: ReasonedAction, reason: string) => carryOut(nowData, reasoned[action], reason),
    refused,
  }
}

export type BookedActions = ReturnType<typeof useBookedActions>
