/*
 * Keeps the tags with which staff describe members, and stores such evaluations on the order
 * served. Tags live in a table of their own; the evaluation handler copies the chosen ones into
 * the order's `evaluateList`. On loading, it also searches the orders for fitting examples to open
 * the pages with.
 */
import { addEvaluateTag, deleteValuateTag } from '@/common/net/generalApi'
import { addAppriseRecord, getAppriseTagList } from '@/common/net/orderApi'
import type { AppriseTagLink } from '@/common/net/records/member'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, bare, refuse, table } from '../kit/server'
import { orders } from './orders'

/** Booked services on their way, and what staff say of the members whom they have served. */

const tags = table<AppriseTagLink>(() =>
  ['准时', '有礼貌', '喜欢安静', '对力度有要求', '愿意尝试新项目'].map((tagName, at) => ({
    id: 7901 + at,
    tagId: 7951 + at,
    tagName,
    appriseCode: 'member_apprise',
  })),
)

answer(getAppriseTagList, ({ appriseCode }) => tags.rows.filter(tag => tag.appriseCode === appriseCode))
answer(addEvaluateTag, ({ tagName, appriseCode }) => {
  // Names must be unique across all codes, not just within the one asked for.
  if (tags.rows.some(tag => tag.tagName === tagName)) refuse('标签已存在')
  tags.add({ tagId: `${tagName}`, tagName, appriseCode })
})
answer(deleteValuateTag, id => tags.remove(id))
answer(addAppriseRecord, ({ appriseSrcId, managements }) => {
  const order = orders.find(appriseSrcId) ?? refuse('订单不存在')
  // Only the first evaluation is read, and it must be about the order's own customer.
  const [evaluation] = managements
  if (!evaluation || !same(evaluation.appriseId, order.customerId)) refuse('会员不存在')
  const { objServiceTagList, ...said } = evaluation!
  // Matches by `tagId`, not by the `id` used for deleting; a tag that no longer exists drops out
  // silently.
  const appriseTagRecordList = objServiceTagList.flatMap(({ tagId }) => tags.rows.filter(tag => same(tag.tagId, tagId)))
  // Earlier evaluations, such as the customer's own, stay in front of the new one.
  Object.assign(order, {
    techAppriseStatus: '1',
    evaluateList: [...(order.evaluateList ?? []), { ...said, appriseTagRecordList }],
  })
  return bare({ ok: true })
})

const served = orders.rows.find(
  ({ bookDate, techId, serviceStatus }) => bookDate && techId && serviceStatus === 'served',
)

const taken = orders.rows.find(({ storeId, receivingStatus }) => same(storeId, 34) && receivingStatus === '2')
const evaluated = orders.rows.find(order => order.evaluateList)
/**
 * Found among the bookings of `ordersBooked`, with the row of member 613: the first that waits for
 * approval and has sellers.
 */
const sharedOut = orders.rows.find(
  ({ orderType, examineStatus, sellers }) => orderType === 'booking' && same(examineStatus, 0) && sellers,
)

/**
 * The ids are read at once, so changing the seeds until one of these searches finds nothing makes
 * loading fail.
 */
export const visits: Visits = {
  'pages/tech_order/techOrderListDetail/techOrderListDetail': { as: 'technician', query: { id: taken!.id } },
  'pages/service_order/detail/detail': { query: { id: evaluated!.id } },
  'pages/order_store/consumeOrder/consumeOrderDetail': { as: 'companyAdmin', query: { id: sharedOut!.id } },
  'pages/tech_order/tech_order': { as: 'technician' },
  'pages/serverOrder/serverOrder': { as: 'technician' },
  'pages/order_store/serviceOrder/serviceOrder': {},
  'pages/tech_order/toEvaluate/toEvaluate': { as: 'technician', query: { id: served!.id } },
  'pages/serverOrder/serverOrderDetail/serverOrderDetail': { as: 'technician', query: { id: served!.id } },
}
