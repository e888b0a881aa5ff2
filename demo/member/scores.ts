/*
 * Keeps the records of members' points, lists them by customer, date and kind, and adds up what a
 * member has. Values are stored without a sign; whether a record gives or takes is told by its
 * `incomeType` alone, and `scoreOf` applies that when it sums. No balance is stored, so a saved
 * record counts from the next call on.
 */
import { customerScoreRecordPage, customerScoreRecordSave } from '@/common/net/memberRecordApi'
import type { Id } from '@/common/net/records/common'
import type { CustomerScoreRecord } from '@/common/net/records/member'
import { $day, now } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { answer, paged, table } from '../kit/server'

interface SampleScore extends CustomerScoreRecord {
  id: number
  customerId: number
  /**
   * Positive for points taken away, too.
   */
  scoreValue: number
  incomeType: number
  createTime: string
  /** The order that brought it. */
  orderId?: Id
}

/**
 * Repeated every five rows. Only the entry with 3 takes points away: 20 of them, with a
 * `deductionAmount` of 2, while the others bring 80.
 */
const scoreKinds: [type: string, incomeType: number, remark?: string][] = [
  ['service', 1],
  ['goods', 3, '抵扣护肤品'],
  ['recharge', 1],
  ['adjust', 5, '生日补赠'],
  ['smart_customer_emotion', 1],
]

/** How members' points came and went. */
export const scores = table<SampleScore>(() =>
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
/**
 * Eighteen of the 23 sample records add 80 and five take 20, so member 501 starts with 1440 - 100
 * = 1340 points.
 */
export const scoreOf = (customerId: unknown) =>
  sum(scoresOf(customerId).map(one => (takesAway.includes(one.incomeType) ? -one.scoreValue : one.scoreValue)))

answer(customerScoreRecordPage, query => {
  // `date` is a beginning of the time, so '2026-05' finds a whole month and a full date one day.
  // New records must therefore be written in the same year-first form.
  const found = scoresOf(query.customerId).filter(
    ({ createTime, incomeType }) =>
      createTime.startsWith(query.date) && (!query.incomeType || `${incomeType}` === `${query.incomeType}`),
  )
  return paged(found, query)
})
answer(customerScoreRecordSave, ({ customerId, incomeType, score, remark }) => {
  // Whatever is saved by hand gets the type 'adjust'; `incomeType` comes from the request and
  // decides the sign later.
  const change = { incomeType, remark, type: 'adjust', scoreValue: Number(score), createTime: now() }
  scores.add({ ...change, customerId: Number(customerId) })
})
