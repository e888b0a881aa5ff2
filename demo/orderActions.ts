/*
 * Answers the calls staff make on orders: delete, approve, refuse, refund, list and show. The
 * handlers work on the rows of the shared orders table in place, so the next list or detail shows
 * the new state. State changes go through change(), which also extends the order's history. Money
 * and goods are moved by unpay and handOver, called beside it.
 */
import { getOrderStatus } from '@/business/order/states'
import {
  deleteOrder,
  examineAgree,
  examineRefuse,
  getAllTypePage,
  getOrderDetail,
  getOrderList,
  getOrderVerifyConsume,
  getVerifyOrderDelete,
  orderApplyRefund,
  refundExamineAgree,
  refundExamineRefuse,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { OrderQuery } from '@/common/net/records/order'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { unpay } from './billing'
import { handOver } from './holdings'
import type { Visits } from './kit'
import { answer, paged, refuse } from './kit/server'
import { orders, type SampleOrder } from './orders'
import { payModes } from './settings'
import { stores } from './stores'

/** What staff do with an order; it shows in every list and detail. */

const find = (id: unknown) => orders.find(id) ?? refuse('订单不存在')

function change(id: Id, next: Partial<SampleOrder>) {
  // The row is updated before the history entry is made, because getOrderStatus reads the state
  // from the order. The other way round the entry would name the old state.
  const order = Object.assign(find(id), next)
  order.statusList = [...(order.statusList ?? []), { remark: getOrderStatus(order), modifyTime: now() }]
}

answer(deleteOrder, id => orders.remove(find(id).id))
answer(examineAgree, id => {
  change(id, { examineStatus: '1' })
  // Runs on each approval, including a repeated one for the same order, so handOver has to cope
  // with goods already handed over.
  handOver(find(id))
})
answer(examineRefuse, ({ orderId, refuseReason }) => {
  // Money goes back while the order still carries its former state; change() marks it as refused
  // afterwards.
  unpay(find(orderId))
  change(orderId, { examineStatus: '2', rejectReason: refuseReason })
})
// Moves no money yet. The amount to return is noted as the full payPrice, and both later answers
// keep it by spreading backOrder.
answer(orderApplyRefund, ({ orderId, customerRemark }) =>
  change(orderId, {
    refundStatus: 'applying',
    customerRemark,
    refundInfo: { customerRemark },
    backOrder: { customerRemark, backPrice: find(orderId).payPrice, backTime: now() },
  }),
)
answer(refundExamineAgree, id => {
  unpay(find(id))
  // Emptying consumed makes the two consumption lists below come back empty for a refunded order.
  change(id, { refundStatus: 'finished', consumed: [], backOrder: { ...find(id).backOrder, modifyTime: now() } })
})
// The payment and the record of uses stay as they are. The caller's refundReason is stored under
// backReasons.
answer(refundExamineRefuse, ({ orderId, refundReason: backReasons }) =>
  change(orderId, {
    refundStatus: 'refused',
    backOrder: { ...find(orderId).backOrder, backReasons, modifyTime: now() },
  }),
)

answer(getVerifyOrderDelete, id => find(id).consumed ?? [])
answer(getOrderVerifyConsume, ({ orderId }) => find(orderId).consumed ?? [])
answer(getOrderDetail, id => {
  // What is taken out here is returned beside the order or, like consumed, not at all; the rest
  // becomes the order itself.
  const { storeId, counselor, counselorName, consumed, items, statusList, backOrder, rewards, ...order } = find(id)
  const { avatar, customerNickname, customerMobilePhone, payMode } = order
  // An order without a customerId counts as a free one, with freeFlag 1.
  return {
    order: { ...order, payModeName: payModes.find(mode => mode.dictCode === payMode)?.dictName },
    items,
    member: {
      freeFlag: order.customerId ? 0 : 1,
      avatar,
      customerNickname,
      customerMobilePhone,
      counselor,
      counselorName,
    },
    store: stores.find(storeId),
    statusList,
    backOrder,
    rewards,
  }
})

/** The server's numbers for the states of service orders. */
const numbered: Record<string, string[]> = {
  2: ['待审核'],
  '0,1': ['未支付', '支付中'],
  '5,7': ['已支付'],
  6: ['已评价'],
  '3,4': ['申请退款', '已退款'],
}

function matches(order: SampleOrder, query: OrderQuery) {
  // A filter that is undefined lets everything pass, and a missing value counts as 0: asking for
  // suitFlag 0 also finds orders that never had the flag. An empty string is a real filter here,
  // so the fields where it means no choice are passed with || undefined.
  const is = (value: unknown, asked: unknown) => asked === undefined || `${value ?? 0}` === `${asked}`
  const words = `${order.customerNickname} ${order.customerMobilePhone} ${order.orderCode}`
  // Sellers and technicians are both looked up in the order's sellers.
  const sells = (id?: Id) => !id || order.sellers?.some(({ saleId }) => `${saleId}` === `${id}`)
  // Dates are compared as text, which works for year-month-day. Both ends are included, and the
  // default end '9' sorts after any year that starts with 2. For the month, '2026-12-22' is cut to
  // '2026-12' and matched as a prefix.
  const day = order.createTime!.slice(0, 10)
  return (
    (query.orderType === '' || is(order.orderType, query.orderType)) &&
    is(order.convertFlag, query.convertFlag) &&
    is(order.orderStatus, query.orderStatus) &&
    // what isn't paid yet awaits no examination
    (query.examineStatus === undefined || same(order.examineStatus, query.examineStatus)) &&
    is(order.suitFlag, query.padIsSuit) &&
    is(order.isPersonal, query.isPersonal) &&
    is(order.handleMethod, query.handleMethodMulti) &&
    is(order.handleMethod, query.handleMethod || undefined) &&
    is(order.payMode, query.payMode || undefined) &&
    is(order.storeId, query.storeId || undefined) &&
    is(order.customerId, query.memberId) &&
    !(query.isPay && ['un_pay', 'paying', 'cancel'].includes(order.orderStatus!)) &&
    day.startsWith(query.dateTime?.slice(0, 7) ?? '') &&
    words.includes(query.padKeyWord ?? query.keyword ?? '') &&
    (!query.multiStatusList || numbered[query.multiStatusList]!.includes(getOrderStatus(order))) &&
    (!query.payModeMulti || `${query.payModeMulti}`.split(',').includes(order.payMode!)) &&
    sells(query.sellerId) &&
    sells(query.techId) &&
    day >= (query.orderStartTime ?? '') &&
    day <= (query.orderEndTime ?? '9') &&
    day >= (query.commissionBeginDate ?? '') &&
    day <= (query.commissionEndDate || '9')
  )
}

function found(query: OrderQuery) {
  const { records, total } = paged(
    orders.rows.filter(order => matches(order, query)),
    query,
  )
  // The shop's name is added just to the records of this page. A storeName of the order itself
  // wins, as the order is spread last.
  return { records: records.map(order => ({ storeName: stores.find(order.storeId)?.name ?? '', ...order })), total }
}

answer(getOrderList, found)
answer(getAllTypePage, found)

export const visits: Visits = {
  'pages/singStore-home/billing/list': { query: { type: 'service' } },
  'pages/singStore-home/billing/detail': { query: { id: 88010 } },
}
