/*
 * Carries out what staff do with an order and answers the order lists and the detail page. Actions
 * change the row in the shared `orders` table through `change`, which also writes the order's
 * history, so lists and details read the new state with no further step. Lists run through
 * `found`: `matches` filters, `paged` cuts out the page, and `asRow` adds what only a row shows.
 * Payment and goods are moved by `unpay` and `handOver`, which the actions call beside `change`;
 * `change` itself touches neither.
 */
import { specText } from '@/business/item/specText'
import { stepOf } from '@/business/order/serving/steps'
import { getOrderStatus } from '@/business/order/states'
import {
  deleteOrder,
  examineAgree,
  examineRefuse,
  getAllTypePage,
  getOrderDetail,
  getOrderList,
  getOrderVerifyConsume,
  getTechOrderList,
  getVerifyOrderDelete,
  orderApplyRefund,
  refundExamineAgree,
  refundExamineRefuse,
  updateOrderStatus,
} from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order, OrderQuery, OrderStates } from '@/common/net/records/order'
import type { SummaryPeriod } from '@/common/net/records/summary'
import { $day, now } from '@/common/utils/day'
import { sum, times } from '@/common/utils/money'
import { isOn, same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, bare, paged, refuse } from '../kit/server'
import { handOver } from '../member/holdings'
import { members } from '../member/members'
import { accounts, me } from '../staff/people'
import { payModes } from '../store/settings'
import { stores } from '../store/stores'
import { unpay } from './billing'
import { isAskedFor, stepsOf } from './generalOrders'
import { orders, type SampleOrder } from './orders'
import { asServiceRow, isAmong } from './serviceStates'

/** What staff do with an order; it shows in every list and detail. */

export const find = (id: unknown) => orders.find(id) ?? refuse('订单不存在')

export function change(id: Id, next: Partial<SampleOrder>) {
  // Alters the stored row itself, so `find` must hand out that row and not a copy. The new state
  // has to be in place before the next line, because the remark in the history is worked out from
  // it.
  const order = Object.assign(find(id), next)
  order.statusList = [...(order.statusList ?? []), { remark: getOrderStatus(order), modifyTime: now() }]
}

answer(deleteOrder, id => {
  // The payment is undone while the row still exists; once removed, `find` would refuse the id.
  unpay(find(id))
  orders.remove(find(id).id)
})
answer(examineAgree, id => {
  change(id, { examineStatus: '1' })
  // Comes after the change, so the order handed over is already marked as examined.
  handOver(find(id))
})
answer(examineRefuse, ({ orderId, refuseReason }) => {
  // Undone first, with the order as it stood before the refusal. An unknown id is refused here,
  // before anything changes.
  unpay(find(orderId))
  change(orderId, { examineStatus: '2', rejectReason: refuseReason })
})
answer(orderApplyRefund, ({ orderId, customerRemark }) => {
  // `backOrder` is begun here with the price and the reason; agreeing or refusing later adds to
  // it.
  change(orderId, {
    refundStatus: 'applying',
    customerRemark,
    refundInfo: { customerRemark },
    backOrder: { customerRemark, backPrice: find(orderId).payPrice, backTime: now() },
  })
  // with words of its own it would say that nothing came of it
  return bare({ code: 0, msg: '' })
})
answer(refundExamineAgree, id => {
  unpay(find(id))
  // Spreading the old `backOrder` keeps the member's reason and the price, which a bare new object
  // would lose. `consumed` is emptied, so the requests for served uses find none afterwards.
  change(id, { refundStatus: 'finished', consumed: [], backOrder: { ...find(id).backOrder, modifyTime: now() } })
})
answer(refundExamineRefuse, ({ orderId, refundReason: backReasons }) =>
  change(orderId, {
    refundStatus: 'refused',
    backOrder: { ...find(orderId).backOrder, backReasons, modifyTime: now() },
  }),
)

answer(updateOrderStatus, orderCode => {
  // This request names the order by its code, while `change` needs the id.
  const { id } = orders.rows.find(order => order.orderCode === orderCode) ?? refuse('订单不存在')
  change(id, { orderStatus: 'finished', serviceStatus: 'served' })
})

answer(getVerifyOrderDelete, id => find(id).consumed ?? [])
answer(getOrderVerifyConsume, ({ orderId }) => find(orderId).consumed ?? [])
function techOf({ techId }: Pick<SampleOrder, 'techId'>) {
  // Without a technician this stays undefined, and the detail has no `tech`.
  const tech = accounts.find(techId)
  return tech && { name: tech.realName, mobilePhone: tech.mobilePhone }
}

answer(getOrderDetail, id => {
  // Takes out what the answer places beside the order or in its `member` part, so that `order`
  // below doesn't repeat it. `storeId` is replaced by the store's whole record.
  const { storeId, counselor, counselorName, consumed, items, statusList, backOrder, rewards, ...more } = find(id)
  const { evaluateList, ...order } = more
  const { customerId, avatar, customerNickname, customerMobilePhone, payMode, sellers } = order
  // In `sellers` and `statusList` the added field stands before the spread, so a value that the
  // entry already has wins. An order without a customer gets `freeFlag` 1.
  return {
    order: {
      ...order,
      payModeName: payModes.find(mode => mode.dictCode === payMode)?.dictName,
      sellers: sellers?.map(seller => ({ avatar: accounts.find(seller.saleId)?.avatar, ...seller })),
    },
    items,
    member: {
      freeFlag: customerId ? 0 : 1,
      avatar,
      customerNickname,
      customerMobilePhone,
      counselor,
      counselorName,
      techName: members.find(customerId)?.technicianName,
    },
    store: stores.find(storeId),
    tech: techOf(order),
    steps: stepsOf(order),
    statusList: statusList?.map(step => ({ createTime: step.modifyTime, ...step })),
    backOrder,
    rewards,
    evaluateList,
  }
})

/** Whether it was in the current day, week, month or year, as summaries ask. */
export const isWithin = (time: string | undefined, period: SummaryPeriod) =>
  $day(time).isSame($day(), (['day', 'week', 'month', 'year'] as const)[Number(period) as SummaryPeriod])

/** The same for each day of a month. */
export const byDays = <Figures>(month: string, figuresOf: (isThen: (time?: string) => boolean) => Figures) => ({
  list: Array.from({ length: $day(month).daysInMonth() }, (_, at) => ({
    itemName: `${at + 1}日`,
    ...figuresOf(time => $day(time).isSame($day(month).date(at + 1), 'day')),
  })),
})

/** The server's numbers for how far a booked service has come. */
const stages: OrderStates[] = [
  { receivingStatus: 1 },
  { serviceStatus: 'not_served' },
  { serviceStatus: 'in_service' },
  { serviceStatus: 'served' },
  { receivingStatus: 3 },
]

/** What only booking orders are asked for; an empty value asks for all. */
function isBookedAs(order: SampleOrder, { status, serviceDate, serviceTime, ...query }: OrderQuery) {
  const fields = ['serviceStatus', 'refundStatus', 'receivingStatus', 'techAppriseStatus', 'bookDate'] as const
  // The stage is spread last and so overrules the same field asked for by name: status 3 asks for
  // `served`, whatever `serviceStatus` says. A missing status becomes -1, which lies outside
  // `stages` and adds nothing.
  const asked = { ...Object.fromEntries(fields.map(field => [field, query[field]])), ...stages[Number(status ?? -1)] }
  // The service time is compared by its beginning, so a date alone finds each time of that day. An
  // order without a service time passes only if no date or time is asked for.
  return (
    Object.entries(asked).every(([field, value]) => !`${value ?? ''}` || same(order[field as keyof Order], value)) &&
    (order.serviceTime ?? '').startsWith(serviceDate || serviceTime || '') &&
    (!query.techId || same(order.techId, query.techId))
  )
}

function matches(order: SampleOrder, query: OrderQuery) {
  // Compares as text, so 1 and '1' are equal, and a missing value counts as 0: an order without
  // `suitFlag` is found by asking for 0. Only undefined asks for all, which is why several calls
  // below turn an empty value into it.
  const is = (value: unknown, asked: unknown) => asked === undefined || `${value ?? 0}` === `${asked}`
  const isBooked = order.orderType === 'booking'
  // a list that calls it `keyword` finds what was sold, too
  const sold = query.keyword ? order.items.map(({ goodsName }) => goodsName).join(' ') : ''
  const words = `${order.customerNickname} ${order.customerMobilePhone} ${order.orderCode} ${sold}`
  const sells = (id?: Id) => !id || order.sellers?.some(({ saleId }) => `${saleId}` === `${id}`)
  // Days are compared as text, which works because the year comes first. '9' as the missing upper
  // bound sorts after any year that begins with 2.
  const day = order.createTime!.slice(0, 10)
  // Every condition must hold. `dateTime` narrows to a month by its first seven characters and
  // switches off `date`. `techId` means the serving technician for a booking, but one of the
  // sellers for other kinds.
  return (
    (query.orderType === '' || is(order.orderType, query.orderType)) &&
    is(order.convertFlag, query.convertFlag) &&
    is(order.orderStatus, query.orderStatus || undefined) &&
    isAskedFor(order, query) &&
    // what isn't paid yet awaits no examination
    (query.examineStatus === undefined || same(order.examineStatus, query.examineStatus)) &&
    is(order.suitFlag, query.padIsSuit) &&
    is(order.isPersonal, query.isPersonal) &&
    isAmong(order, query) &&
    is(order.handleMethod, query.handleMethod || undefined) &&
    is(order.payMode, query.payMode || undefined) &&
    is(order.storeId, query.storeId || undefined) &&
    is(order.customerId, query.memberId) &&
    !(query.isPay && ['un_pay', 'paying', 'cancel'].includes(order.orderStatus!)) &&
    day.startsWith((query.dateTime ?? query.commissionDate)?.slice(0, 7) ?? '') &&
    (query.date === undefined || query.dateTime !== undefined || isWithin(order.createTime, query.date)) &&
    !(isOn(query.isRefundIgnore) && order.refundStatus === 'finished') &&
    words.includes(query.padKeyWord ?? query.keyword ?? query.orderCode ?? '') &&
    sells(query.sellerId) &&
    (isBooked ? isBookedAs(order, query) : sells(query.techId)) &&
    day >= (query.orderStartTime ?? '') &&
    day <= (query.orderEndTime ?? '9') &&
    day >= (query.commissionBeginDate ?? '') &&
    day <= (query.commissionEndDate || '9')
  )
}

function asRow({ items, ...order }: SampleOrder) {
  const storeName = stores.find(order.storeId)?.name ?? ''
  // Fields before the spread are defaults that the order's own fields replace; `sellers` and
  // `items` come after it because they must replace the stored ones. A seller's share is the paid
  // price times `percent`: 100 at 0.57 gives 57.
  return {
    storeName,
    newTime: order.createTime,
    treatmentCardName: order.orderType === 'card' ? items[0]?.goodsName : undefined,
    status: stepOf(order),
    groupPrice: sum([order.payPrice, order.walletPayPrice]),
    treatmentCardCombo: order.orderType === 'card' ? Number(order.id) % 2 : undefined,
    ...order,
    sellers: order.sellers?.map(seller => ({ ...seller, salePercentPrice: times(order.payPrice, seller.percent) })),
    items: items.map(item => ({ storeName, specString: specText(item.goodsSpec, ' '), ...item })),
  }
}

function found(query: OrderQuery, within = (_: SampleOrder) => true) {
  // `filter` makes a new array, so the sorting below leaves the shared table in its own order.
  const all = orders.rows.filter(order => within(order) && matches(order, query))
  // bookings are written down in several places
  if (query.orderType === 'booking') all.sort((one, other) => (one.createTime! < other.createTime! ? 1 : -1))
  // Paged before the rows are built, so `asRow` runs only for the records of this page, while
  // `total` comes from the whole list.
  const { records, total } = paged(all, query)
  const isOfServices = query.orderType === 'service' && query.companyId
  return { records: records.map(order => asRow(isOfServices ? asServiceRow(order) : order)), total }
}

answer(getOrderList, query => found(query))
answer(getAllTypePage, query => found(query))
/** Of whoever asks: what they serve, what they have sold, and what their store is still to be paid for. */
function isOwn({ techId, sellers, storeId, orderStatus, tradeType }: SampleOrder) {
  // Asked anew for each order, so the result follows whoever is signed in at the time of the
  // request.
  const { id, companyId } = me()
  return (
    same(techId, id) ||
    Boolean(sellers?.some(({ saleId }) => same(saleId, id))) ||
    (same(storeId, companyId) && orderStatus === 'un_pay' && tradeType === 'OFFLINE')
  )
}
answer(getTechOrderList, query => found(query, isOwn))
/** What summaries count: a technician's own orders, else those that the lists have. */
export const isCounted = (order: SampleOrder) => me().type !== 'technician' || isOwn(order)

export const visits: Visits = {
  'pages/singStore-home/billing/list': { query: { type: 'service' } },
  'pages/singStore-home/billing/detail': { query: { id: 88010 } },
}
