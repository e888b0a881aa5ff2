import {
  agreeOrderRefund,
  cancelOrder,
  changeOrderService,
  refuseOrderRefund,
  updateOrderStatus,
} from '@/common/net/orderApi'
import type { Order, OrderStates } from '@/common/net/records/order'
import type { ApiReply } from '@/common/net/Service'
import { send } from '@/components/forms/useSubmit'
import type { GeneralAction } from './states'

export interface Action {
  /** What is asked before: a yes, or a reason in a popup. */
  question?: string
  reason?: { title: string; placeholder: string }
  run: (order: Order, reason: string) => Promise<ApiReply>
  done: string
  /** Why it can't be done comes as data. */
  refusedInData?: true
  /** How the order stands once it is done. */
  now: OrderStates
}

/** What staff do with an order of the older lists. */
export const actions: Record<GeneralAction, Action> = {
  取消订单: {
    reason: { title: '取消订单的原因', placeholder: '请输入您取消订单的原因' },
    run: ({ id: orderId }, customerRemark) => send(cancelOrder, { orderId, customerRemark }),
    done: '取消成功',
    now: { refundStatus: 'applying' },
  },
  拒绝退款: {
    reason: { title: '拒绝退款的原因', placeholder: '请输入您拒绝退款的原因' },
    run: ({ id: orderId }, refundReason) => send(refuseOrderRefund, { orderId, refundReason }),
    done: '已拒绝退款',
    now: { refundStatus: 'refused' },
  },
  同意退款: {
    question: '确认退款',
    run: ({ id }) => send(agreeOrderRefund, id),
    done: '已同意退款',
    now: { refundStatus: 'finished' },
  },
  完成: {
    question: '请确定将此订单的状态修改至完成',
    run: ({ orderCode }) => send(updateOrderStatus, orderCode),
    done: '订单已完成',
    now: { serviceStatus: 'served', orderStatus: 'finished' },
  },
  开始服务: {
    question: '是否确定开始服务',
    run: ({ id }) => send(changeOrderService, id),
    done: '已变更为服务中',
    refusedInData: true,
    now: { serviceStatus: 'in_service' },
  },
}
