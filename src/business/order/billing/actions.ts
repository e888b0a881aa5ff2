import {
  deleteOrder,
  examineAgree,
  examineRefuse,
  orderApplyRefund,
  refundExamineAgree,
  refundExamineRefuse,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import { send } from '@/components/forms/useSubmit'
import type { Toast } from '@/shell'
import type { OrderAction } from '../states'

interface OrderRequest {
  run: (orderId: Id, reason: string) => Promise<unknown>
  /** Said once it has worked. */
  done: Toast
}

const duration = 1000

/** What the server is asked for each action; an edit goes through the billing page. */
export const requests: Record<Exclude<OrderAction, '修改'>, OrderRequest> = {
  删除: { run: orderId => send(deleteOrder, orderId), done: { text: '删除成功', duration, mask: true } },
  审核通过: { run: orderId => send(examineAgree, orderId), done: { text: '通过成功', duration, mask: true } },
  审核不通过: {
    run: (orderId, refuseReason) => send(examineRefuse, { orderId, refuseReason }),
    done: { text: '拒绝成功', duration },
  },
  退款: {
    run: (orderId, customerRemark) =>
      send(orderApplyRefund, { orderId, customerRemark, refundStatus: { orderId, refundStatus: 'applying' } }),
    done: { text: '申请成功', duration, mask: true },
  },
  拒绝退款: {
    run: (orderId, refundReason) => send(refundExamineRefuse, { orderId, refundReason, refundStatus: 'applying' }),
    done: { text: '拒绝成功', duration },
  },
  同意退款: { run: orderId => send(refundExamineAgree, orderId), done: { text: '同意成功', duration } },
}
