import { totalOf } from '@/business/verify/states'
import { getMemberConsumptionStatistics, getMemberDetailCardStatData } from '@/common/net/generalApi'
import {
  customerScoreRecordPage,
  customerScoreRecordSave,
  getConsumeRecord,
  getConsumeStatisticalData,
  getVerifyRecord,
} from '@/common/net/memberRecordApi'
import type { CustomerScoreRecord } from '@/common/net/records/member'
import type { ConsumeRecordQuery } from '@/common/net/records/memberDetail'
import { $day, now } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, table } from '../kit/server'
import { orders } from '../order/orders'
import { consumptions } from '../verify/consumptions'
import { heldCards, left, unusedWorth } from './memberCards'
import { members } from './members'

/** What a member has with the store, and how it came and went. */

interface SampleScore extends CustomerScoreRecord {
  id: number
  customerId: number
  scoreValue: number
  incomeType: number
  createTime: string
}

const scoreKinds: [type: string, incomeType: number, remark?: string][] = [
  ['service', 1],
  ['goods', 3, '抵扣护肤品'],
  ['recharge', 1],
  ['adjust', 5, '生日补赠'],
  ['smart_customer_emotion', 1],
]

const scores = table<SampleScore>(() =>
  Array.from({ length: 23 }, (_, at) => {
    const [type, incomeType, remark = ''] = scoreKinds[at % scoreKinds.length]!
    return {
      id: 8600 + at,
      customerId: 501,
      type,
      incomeType,
      remark,
      scoreValue: incomeType === 3 ? 20 : 80,
      deductionAmount: incomeType === 3 ? 2 : undefined,
      createTime: $day()
        .subtract(at * 9 + 1, 'day')
        .format('YYYY-MM-DD HH:mm:ss'),
    }
  }),
)
const scoresOf = (customerId: unknown) => scores.rows.filter(score => `${score.customerId}` === `${customerId}`)
const takesAway = [2, 3, 6]

answer(customerScoreRecordPage, query => {
  const found = scoresOf(query.customerId).filter(
    ({ createTime, incomeType }) =>
      createTime.startsWith(query.date) && (!query.incomeType || `${incomeType}` === `${query.incomeType}`),
  )
  return paged(found, query)
})
answer(customerScoreRecordSave, ({ customerId, incomeType, score, remark }) => {
  const change = { incomeType, remark, type: 'adjust', scoreValue: Number(score), createTime: now() }
  scores.add({ ...change, customerId: Number(customerId) })
})

answer(getMemberConsumptionStatistics, id => {
  const { balance, presentAmount } = members.find(id) ?? {}
  const score = sum(
    scoresOf(id).map(({ scoreValue, incomeType }) => (takesAway.includes(incomeType) ? -scoreValue : scoreValue)),
  )
  return { balance, presentAmount, score }
})

answer(getMemberDetailCardStatData, ({ userId, storeId }) => {
  const cards = heldCards.rows.filter(({ memberId }) => `${memberId}` === `${userId}`)
  const current = cards.filter(({ status }) => status === '1')
  const services = left.value.filter(
    one => `${one.userId}` === `${userId}` && (!storeId || `${one.storeId}` === `${storeId}`),
  )
  const sent = sum(services.map(one => one.cardSendResidueCount))
  // cards tell their own uses
  const served = consumptions.rows.filter(
    one => `${one.customerId}` === `${userId}` && one.verifyType !== 'card' && !same(one.verifyStatus, 2),
  )
  return {
    cardResidueAmount: unusedWorth(userId, storeId),
    residueItemCount: sum(services.flatMap(one => [one.residueCount, one.cardResidueCount])) + sent,
    cardCount: current.length,
    consumeTotalAmount: sum([...cards.map(card => card.verifyPrice), ...served.map(totalOf)]),
    consumeTotalCount: cards.filter(card => Number(card.verifyPrice)).length * 4 + served.length,
    residueSendCount: sent,
    sendTotalAmount: sent * 160,
  }
})

const ordersOf = (memberId: unknown) => orders.rows.filter(({ customerId }) => `${customerId}` === `${memberId}`)

const payTypes = ['wx', 'ali', 'card', 'wallet', 'year', 'zero', 'wxAndWallet', 'aliAndWallet']
const isAmong = (wanted: string[] | undefined, one: string) => !wanted?.length || wanted.includes(one)

function consumed(query: Partial<ConsumeRecordQuery>) {
  const { keyWord = '', startDate = '', endDate = '9', storeId } = query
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
