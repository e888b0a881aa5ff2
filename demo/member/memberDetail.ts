/*
 * Answers the member detail requests from the shared demo tables: balances, card figures,
 * consumption records and verification records. Each figure is worked out at the moment of asking,
 * so a change another answer makes to those tables shows up here. The consumption list and its
 * totals both go through `consumed`, so the same query gives totals that belong to the same rows.
 * The verification list prices its rows with `totalOf`, as the card figures do.
 */
import { totalOf } from '@/business/verify/states'
import { getMemberConsumptionStatistics, getMemberDetailCardStatData } from '@/common/net/generalApi'
import { getConsumeRecord, getConsumeStatisticalData, getVerifyRecord } from '@/common/net/memberRecordApi'
import type { ConsumeRecordQuery } from '@/common/net/records/memberDetail'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { orders } from '../order/orders'
import { consumptions } from '../verify/consumptions'
import { heldCards, left, unusedWorth, uses } from './memberCards'
import { members } from './members'
import { scoreOf } from './scores'

/** What a member has with the store, and how it came and went. */

answer(getMemberConsumptionStatistics, id => {
  // An unknown id falls back to an empty object, so both amounts come out undefined instead of the
  // destructuring throwing.
  const { balance, presentAmount } = members.find(id) ?? {}
  return { balance, presentAmount, score: scoreOf(id) }
})

answer(getMemberDetailCardStatData, ({ userId, storeId }) => {
  // Both sides are turned into text, so 501 and '501' are the same member.
  const cards = heldCards.rows.filter(({ memberId }) => `${memberId}` === `${userId}`)
  // Only `cardCount` is narrowed to status '1'. Spending and uses below run over the member's
  // cards of whatever status, and `storeId` narrows just the services and the unused worth.
  const current = cards.filter(({ status }) => status === '1')
  const services = left.value.filter(
    one => `${one.userId}` === `${userId}` && (!storeId || `${one.storeId}` === `${storeId}`),
  )
  const sent = sum(services.map(one => one.cardSendResidueCount))
  // but for those that were taken back
  const used = uses.rows.filter(one => one.verifyStatus && cards.some(({ cardNo }) => cardNo === one.cardNo))
  // cards tell their own uses
  const served = consumptions.rows.filter(
    one => `${one.customerId}` === `${userId}` && one.verifyType !== 'card' && !same(one.verifyStatus, 2),
  )
  // `served` leaves out consumptions of type 'card' because those are counted through `uses`;
  // adding both lengths therefore doesn't count a card visit twice. Given services are part of
  // `residueItemCount` and are also shown apart: 3 of them make a `sendTotalAmount` of 480.
  return {
    cardResidueAmount: unusedWorth(userId, storeId),
    residueItemCount: sum(services.flatMap(one => [one.residueCount, one.cardResidueCount])) + sent,
    cardCount: current.length,
    consumeTotalAmount: sum([...cards.map(card => card.verifyPrice), ...served.map(totalOf)]),
    consumeTotalCount: used.length + served.length,
    residueSendCount: sent,
    sendTotalAmount: sent * 160,
  }
})

const ordersOf = (memberId: unknown) => orders.rows.filter(({ customerId }) => `${customerId}` === `${memberId}`)

const payTypes = ['wx', 'ali', 'card', 'wallet', 'year', 'zero', 'wxAndWallet', 'aliAndWallet']
/**
 * A missing or empty list of wanted values restricts nothing.
 */
const isAmong = (wanted: string[] | undefined, one: string) => !wanted?.length || wanted.includes(one)

function consumed(query: Partial<ConsumeRecordQuery>) {
  // Dates are compared as text in the form YYYY-MM-DD. The defaults leave the range open: '' sorts
  // before any date, and '9' after one that begins with '2'.
  const { keyWord = '', startDate = '', endDate = '9', storeId } = query
  // The position is taken before filtering, so an order keeps its pay type, source and status
  // whatever is asked for. The order at 5 gets 'zero', 'meituan' (5 % 3 is 2) and 'finished'.
  // These fields follow the spread and so replace what the order itself holds under the same
  // names.
  return ordersOf(query.memberId)
    .map((order, at) => ({
      ...order,
      orderId: order.id,
      orderPrice: order.totalPrice,
      presentPrice: order.presentPrice ?? 0,
      orderItemList: order.items,
      name: order.items.map(({ goodsName }) => goodsName).join('、') || '余额充值',
      image: order.items[0]?.goodsImg,
      payType: payTypes[at % payTypes.length]!,
      orderSource: ['offline', 'online', 'meituan'][at % 3]!,
      status: at % 11 === 5 ? 'finished' : '',
      consumeTime: order.payTime ?? order.createTime!,
    }))
    .filter(
      one =>
        `${one.orderCode} ${one.name}`.includes(keyWord) &&
        startDate <= one.consumeTime.slice(0, 10) &&
        one.consumeTime.slice(0, 10) <= endDate &&
        isAmong(query.orderSourceList, one.orderSource) &&
        isAmong(query.payModelList, one.payType) &&
        isAmong(query.orderTypeList, one.orderType) &&
        (!storeId || `${one.storeId}` === `${storeId}`),
    )
}
answer(getConsumeRecord, query => paged(consumed(query), query))
answer(getConsumeStatisticalData, query => {
  const all = consumed(query)
  return {
    totalPrice: sum(all.map(one => one.orderPrice)),
    presentPrice: sum(all.map(one => one.presentPrice)),
    payPrice: sum(all.map(one => one.payPrice)),
  }
})

answer(getVerifyRecord, query => {
  const own = consumptions.rows.filter(({ customerId }) => `${customerId}` === `${query.memberId}`)
  return paged(
    own.map(record => ({ ...record, totalPrice: totalOf(record) })),
    query,
  )
})

export const visits: Visits = {
  'pages/singStore-member/memberDetails/memberDetails': { query: { memberId: 501 } },
  'pages/member/memberConsumeRecord/memberConsumeRecord': { as: 'companyAdmin', query: { memberId: 501 } },
  'pages/beautician-member/details/details': { as: 'technician', query: { memberId: 501 } },
}
