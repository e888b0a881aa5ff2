/*
 * Moves a booked order along: dispatch names a technician and sets `receivingStatus` to '1', the
 * technician takes it ('2') or refuses it ('3'), and then the service can start. Payment, a new
 * time and cancelling are separate steps. Each handler checks the present state before it writes,
 * and all writes go through `change`.
 */
import { cancleOrder, getExamineRefundReason, toChangeBookingTime } from '@/common/net/generalApi'
import { changeOrderService, orderChargeOff, orderDispatch, receivingOrder, refuseOrder } from '@/common/net/orderApi'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, refuse } from '../kit/server'
import { takeUses } from '../member/holdings'
import { accounts, me } from '../staff/people'
import { pay } from './billing'
import { change, find } from './orderActions'

/** How a service that was booked gets from the store to the technician, and is paid. */

answer(orderDispatch, (orderId, technicianId) => {
  const { id: techId, realName: techName } = accounts.find(technicianId) ?? refuse('技师不存在')
  if (find(orderId).serviceStatus !== 'not_served') refuse('该订单已开始服务，不能派单')
  // Dispatching again is possible until the service starts. It sets '1' anew, so an order that was
  // refused waits for the next technician.
  change(orderId, { techId, techName, receivingStatus: '1' })
})

/** Only whom it was given to takes it or not. */
function given(id: unknown) {
  // Returns the id so that the check can stand inside the call to `change`. Once taken or refused,
  // the order is no longer at '1' and a second answer is turned down.
  const order = find(id)
  if (!same(order.techId, me().id) || !same(order.receivingStatus, 1)) refuse('该订单不在待接单状态')
  return order.id
}
answer(receivingOrder, id => change(given(id), { receivingStatus: '2' }))
answer(refuseOrder, ({ orderId, refuseReason: remark }) => change(given(orderId), { receivingStatus: '3', remark }))

answer(changeOrderService, id => {
  const { orderType, receivingStatus, serviceStatus } = find(id)
  if (serviceStatus !== 'not_served') refuse('该订单已在服务中')
  // Applies to bookings alone: '0' and '3' have nobody to do the work. '1' is enough, so the
  // service may start before the technician has taken the order.
  if (orderType === 'booking' && !['1', '2'].includes(`${receivingStatus}`)) refuse('该订单还没有派单')
  change(id, { serviceStatus: 'in_service', serviceTime: now() })
})

answer(orderChargeOff, ({ orderId, payMode, treatmentCardNo, orderSource, remark }) => {
  const { orderStatus, customerId = '', items, payPrice = 0 } = find(orderId)
  if (orderStatus !== 'un_pay') refuse('该订单已支付')
  // Uses up one use of the first item's service. `pay` then takes nothing from the wallet, as
  // 'card' is not a wallet mode.
  if (payMode === 'card') takeUses(newId(), customerId, treatmentCardNo, items[0]!.goodsId!, 1, payPrice)
  // `pay` runs while the new fields are being put together, so a refusal for lack of balance
  // leaves the order unpaid.
  change(orderId, {
    ...pay(customerId, payMode, payPrice),
    payMode,
    orderSource,
    remark,
    orderStatus: 'payed',
    payTime: now(),
  })
})

answer(getExamineRefundReason, id => ({ changeReason: find(id).rejectReason }))
answer(toChangeBookingTime, ({ orderId, bookDate, bookTime }) => change(orderId, { bookDate, bookTime }))
answer(cancleOrder, id => {
  if (find(id).serviceStatus !== 'not_served') refuse('该订单已开始服务，不能取消')
  change(id, { orderStatus: 'cancel' })
})

export const visits: Visits = {
  'pages/order_store/bookTimeOrder/bookTimeOrder': { as: 'companyAdmin' },
}
