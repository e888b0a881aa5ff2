import {
  deleteOrder,
  examineAgree,
  examineRefuse,
  orderApplyRefund,
  refundExamineAgree,
  refundExamineRefuse,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { ApiReply } from '@/common/net/Service'
import type { Toast } from '@/shell/feedback'
import type { OrderAction } from './states'

interface OrderRequest {
  send: (orderId: Id, reason: string) => Promise<ApiReply>
  /** Said once it has worked. */
  done: Toast
}

const duration = 1000

/** What the server is asked for each action; an edit goes through the billing page. */
export const requests: Record<Exclude<OrderAction, '修改'>, OrderRequest> = {
  删除: { send: orderId => deleteOrder(orderId), done: { text: '删除成功', duration, mask: true } },
  审核通过: { send: orderId => examineAgree(orderId), done: { text: '通过成功', duration, mask: true } },
  审核不通过: {
    send: (orderId, refuseReason) => examineRefuse({ orderId, refuseReason }),
    done: { text: '拒绝成功', duration },
  },
  退款: {
    send: (orderId, customerRemark) =>
      orderApplyRefund({ orderId, customerRemark, refundStatus: { orderId, refundStatus: 'applying' } }),
    done: { text: '申请成功', duration, mask: true },
  },
  拒绝退款: {
    send: (orderId, refundReason) => refundExamineRefuse({ orderId, refundReason, refundStatus: 'applying' }),
    done: { text: '拒绝成功', duration },
  },
  同意退款: { send: orderId => refundExamineAgree(orderId), done: { text: '同意成功', duration } },
}
