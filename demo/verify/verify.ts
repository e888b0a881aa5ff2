/*
 * Registers the demo server's handlers for charging services off: listing, showing, creating,
 * editing, rolling back and deleting consumption records. Creating and editing both run consume,
 * which turns the lines of a body into record items while it draws on vouchers, cards or bought
 * services; undo gives these back before an edit and after an agreed rollback. Orders hold the
 * record objects in consumed and bookings hold a record's id in verifyId. Adding a record and
 * agreeing to its rollback therefore update both, while an edit changes the record in place and
 * leaves those links alone.
 */
import { calcSellersAmount } from '@/business/verify/lines'
import {
  getCustomerCardList,
  getCustomerServiceList,
  getVerifyDetail,
  getVerifyPage,
  verifyConsumeDelete,
  verifyConsumeNoOrderOperation,
  verifyConsumeOperation,
  verifyConsumeRollback,
  verifyConsumeUpdate,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type {
  ConsumptionCmd,
  VerifyConsume,
  VerifyConsumeCmd,
  VerifyItem,
  VerifyPageQuery,
  VerifyRecordQuery,
} from '@/common/net/records/verify'
import { now } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import type { Visits } from '../kit'
import { answer, newId, paged, refuse } from '../kit/server'
import {
  allOrNothing,
  cardServicesOf,
  giveBack,
  ownServicesOf,
  serviceOf,
  takeOwn,
  takeUses,
  worthOf,
} from '../member/holdings'
import { heldCards } from '../member/memberCards'
import { rewardsOf } from '../order/billing'
import { orders } from '../order/orders'
import { me } from '../staff/people'
import { addConsumption, consumptions, type Entered, lineOf, recorded, recordOf } from './consumptions'
import { release, settle, vouchers } from './vouchers'

/** Charging services off: what can be consumed, what was, and how it is taken back. */

answer(getCustomerServiceList, ({ storeId, customerId }) => ownServicesOf(customerId, storeId))
answer(getCustomerCardList, ({ storeId, customerId }) => cardServicesOf(customerId, storeId))

answer(getVerifyDetail, ({ verifyId }) => recorded(verifyId))

/**
 * The status is compared as text, so 1 and '1' count as the same; a record without a status is in
 * none of the states.
 */
const isIn = ({ verifyStatus }: VerifyConsume, states: string[]) => states.includes(`${verifyStatus}`)
/**
 * The tabs overlap: a signed record whose rollback was asked for is in 2 and in 3. One that was
 * refused a rollback ('3') and is unsigned is in 1 as well as in 3. Any other tab number filters
 * nothing.
 */
const inTab: Record<string, (record: VerifyConsume) => boolean> = {
  1: record => !record.autograph && !isIn(record, ['1', '2']),
  2: ({ autograph }) => Boolean(autograph),
  3: record => isIn(record, ['1', '2', '3']),
}

answer(getVerifyPage, (query: Partial<VerifyPageQuery & VerifyRecordQuery>) => {
  const { padStatus, padKeyWord, customerKeyWord, techId, memberId, statusList = [], typeList = [] } = query
  // The store asked for wins. Otherwise staff see the records of their own companyId, and a
  // companyAdmin gets false here, which switches the store filter off.
  const storeId = query.storeId || (me().type !== 'companyAdmin' && me().companyId)
  // Each condition passes when its part of the query is empty, so an empty query keeps all records
  // of the store chosen above. The keyword may lie in the name, the phone or the code, since the
  // three are joined into one text.
  const found = consumptions.rows.filter(
    record =>
      (inTab[`${padStatus}`]?.(record) ?? true) &&
      `${record.customerName} ${record.customerPhone} ${record.verifyCode}`.includes(
        padKeyWord || customerKeyWord || '',
      ) &&
      (!storeId || same(record.storeId, storeId)) &&
      (!memberId || same(record.customerId, memberId)) &&
      (!techId || listOf(record.techList).some(({ id }) => same(id, techId))) &&
      (!statusList.length || isIn(record, statusList)) &&
      (!typeList.length || typeList.includes(record.verifyType!)),
  )
  return paged(found, query)
})

type Body = VerifyConsumeCmd | ConsumptionCmd
type Line = Body['serviceList'][number]

/** Whoever tells no fees gets them from the catalogue. */
function techniciansOf(body: Body, line: Line, serviceFee = 0) {
  // Technicians listed on the line already carry their fees and are taken as they are.
  if ('techList' in line) return line.techList
  // The technician of the line goes before those of the whole body. With neither, the list is
  // empty and the item has no technicians.
  const techIds =
    'verifyTechId' in line && line.verifyTechId ? [line.verifyTechId] : 'techIdList' in body && body.techIdList
  const shares = calcSellersAmount(
    (techIds || []).map(techId => ({ techId })),
    serviceFee,
  )
  return shares.map(({ techId, amount }) => ({ techId, serviceFee: amount }))
}

/** Uses up what a body names. With its lines come the orders that had sold them. */
function consume(verifyId: Id, body: Body, isBought: boolean) {
  // Vouchers and holdings change line by line, and a later line may still refuse. Callers
  // therefore run this inside allOrNothing, so that a refusal on the third line doesn't leave the
  // first two used up.
  const { customerId, storeId, verifyType, serviceList } = body
  const orderIds: (Id | undefined)[] = []
  const itemList = serviceList.map((line): VerifyItem => {
    const { verifyCode } = line
    // The voucher has to be settled first, because it decides which service is meant: its goodsId
    // goes before the serviceId of the line.
    const voucher = verifyType === 'meituan' ? settle(verifyCode) : undefined
    const { goodsId, price = 0, serviceFee } = serviceOf(voucher?.goodsId ?? line.serviceId) ?? refuse('服务项目不存在')
    const card = verifyType === 'card' ? heldCards.rows.find(({ cardNo }) => cardNo === verifyCode) : undefined
    // A missing or zero number counts as one.
    const num = ('num' in line && line.num) || 1
    // Without a price on the line, a voucher counts at its own price, a card at what one use is
    // worth, and anything else at the catalogue price.
    const usual = voucher?.price ?? (card ? worthOf(card, goodsId) : price)
    // It is the presence of servicePrice that counts, not its value: voucher 10001 on a line
    // without the field gives 138, but with the field left empty the amount is 0.
    const amount = 'servicePrice' in line ? line.servicePrice || 0 : usual
    const item = lineOf(goodsId, amount, techniciansOf(body, line, Number(serviceFee)), num)
    if (voucher) return { ...item, verifyCode }
    if (verifyType === 'card') {
      // The last argument is the worth of all uses together: three at 98 make 294. The orderId is
      // split off for the caller, and the rest stays on the item, which giveBack is handed later.
      const { orderId, ...used } = takeUses(verifyId, customerId, `${verifyCode}`, goodsId, num, times(amount, num))
      orderIds.push(orderId)
      return { ...item, ...used }
    }
    // One line may draw on several orders, hence the spread. Services that were not bought
    // beforehand take nothing from what the customer holds.
    if (isBought) orderIds.push(...takeOwn(customerId, storeId, goodsId, num))
    return item
  })
  return { itemList, orderIds }
}

/** Lets the member have again what a record has used up. */
function undo({ id, verifyType, verifyConsumeType, customerId, storeId, itemList }: VerifyConsume) {
  // This works from the items the record holds now, so it must run before they are replaced.
  // Vouchers are freed by the code kept on each item.
  for (const item of listOf(itemList)) {
    if (verifyType === 'meituan') release(item.verifyCode)
    else if (verifyConsumeType === 'has_service') giveBack(id, customerId, storeId, item)
  }
}

/**
 * Makes the head of a record from either kind of body. The empty itemList only fills the type:
 * both callers spread this first and put the real items after it.
 */
function entered(body: Body): Entered {
  const { storeId, customerId, verifyType } = body
  // A missing customer stays missing; Number would turn undefined into NaN.
  const common = { storeId: Number(storeId), customerId: customerId && Number(customerId), verifyType, itemList: [] }
  // Only one of the two kinds of body has a verifyTime. The other is dated now and has no logs or
  // rewards.
  if (!('verifyTime' in body)) return { ...common, createTime: now() }
  const { verifyTime: createTime, serviceLogs, serviceLogsResList, sendRewardList } = body
  // Without service logs this is undefined and spreads to nothing, so no writer is named.
  const writes = serviceLogs && { logsCreateName: me().realName, logsCreateTime: now() }
  return { ...common, createTime, serviceLogs, serviceLogsResList, rewards: rewardsOf(sendRewardList), ...writes }
}

/**
 * Sets both fields together, so that the status cannot drift from the list: '1' while at least one
 * record is left, '0' once it is empty.
 */
function keepConsumed(order: (typeof orders.rows)[number], consumed: VerifyConsume[]) {
  order.consumed = consumed
  order.verifyStatus = consumed.length ? '1' : '0'
}

function add(body: Body, isBought: boolean) {
  if (!body.serviceList.length) refuse('请选择服务项目')
  // A booking can be charged off once. This is checked before anything is used up.
  const booking = bookings.find(body.bookingId)
  if (booking?.verifyId) refuse('该预约已经消耗')
  // The id is needed before the record exists, because uses of a card are booked under it.
  const id = newId()
  const { itemList, orderIds } = allOrNothing([vouchers], () => consume(id, body, isBought))
  const verifyConsumeType = isBought ? 'has_service' : 'no_service'
  const record = addConsumption({ ...entered(body), verifyConsumeType, itemList }, id)
  if (booking) Object.assign(booking, { verifyId: id, status: '5' })
  // The set keeps an order that sold two of the lines from listing the record twice. The bookingId
  // is tried as an order id too, and ids that lead to no order are passed over. The new record
  // goes first.
  for (const orderId of new Set([...orderIds, booking?.orderId, body.bookingId])) {
    const order = orderId && orders.find(orderId)
    if (order) keepConsumed(order, [record, ...(order.consumed ?? [])])
  }
}

// the form and the company's page write to one address
answer(verifyConsumeOperation, (body: Body) => add(body, true))
answer(verifyConsumeNoOrderOperation, body => add(body, false))
answer(verifyConsumeUpdate, body => {
  const record = recorded(body.verifyId)
  if (isIn(record, ['2'])) refuse('该消耗已回撤，不能修改')
  const isBought = record.verifyConsumeType === 'has_service'
  // What the record used must be free again before the new lines are consumed: a voucher that
  // stays on the record would otherwise be refused by settle as already used.
  const { itemList } = allOrNothing([vouchers], () => {
    undo(record)
    return consume(record.id, body, isBought)
  })
  const { verifyConsumeType, verifyStatus, autograph, appriseStatus, rewards } = record
  // Spread after the head, so that these fields of the record win over what the body says, rewards
  // included.
  const kept = { verifyConsumeType, verifyStatus, autograph, appriseStatus, rewards }
  // The record object itself is changed and not swapped, because orders hold it in consumed and a
  // rollback finds it there by identity.
  Object.assign(record, recordOf({ ...entered(body), ...kept, itemList }), { modifyTime: now() })
})

/**
 * The states a step may start from and the one it leads to. A refused request ('3') can be made
 * again, while nothing leads out of '2'.
 */
const steps = {
  apply: { from: ['0', '3'], to: '1' },
  agree: { from: ['1'], to: '2' },
  refuse: { from: ['1'], to: '3' },
}

answer(verifyConsumeRollback, (step, { verifyId }) => {
  const record = recorded(verifyId)
  const { from, to } = steps[step]
  if (!isIn(record, from)) refuse('消耗状态已变更，请刷新后重试')
  Object.assign(record, { verifyStatus: to, modifyTime: now() })
  // Asking and refusing change only the status; what was consumed comes back when the request is
  // agreed to.
  if (step !== 'agree') return
  undo(record)
  // The booking loses its link and can be charged off again, since add refuses only one that has a
  // verifyId.
  for (const booking of bookings.rows)
    if (same(booking.verifyId, verifyId)) Object.assign(booking, { verifyId: undefined, status: '1' })
  for (const order of orders.rows)
    if (order.consumed?.includes(record))
      keepConsumed(
        order,
        order.consumed.filter(one => one !== record),
      )
})
answer(verifyConsumeDelete, ({ verifyId }) => {
  // Everything was given back when the rollback was agreed to, so removing the record needs no
  // undo.
  if (!isIn(recorded(verifyId), ['2'])) refuse('只能删除已回撤的消耗')
  consumptions.remove(verifyId)
})

export const visits: Visits = {
  'pages/singStore-verify/add-verify': {
    query: { form: { customer: { id: 501, customerName: '林晓燕' } } },
    taps: [
      '选择项目',
      '深层补水护理',
      '398',
      '选择消耗的美容师',
      '周敏',
      '阿依古丽·买买提江',
      '确认',
      '肩颈舒缓 60分钟',
      '确认',
    ],
  },
  'pages/singStore-verify/list': {},
  'pages/singStore-verify/detail': { query: { id: 6702 } },
  'pages/chargeOffOrder/chargeOffOrderRecord': { as: 'companyAdmin' },
  'pages/chargeOffOrder/recordDetails/recordDetails': { as: 'companyAdmin', query: { verifyId: 6701 } },
}
