/*
 * Works out the company's revenue, consumption, gifts, services and goods for any store and period
 * from one set of monthly totals. `shareOfTime` turns the period into a multiple of a month,
 * `figures` combines it with the store's weight, and the statistics functions scale their
 * constants with the resulting `yuan` and `people`. Revenue and consumption also add what `since`
 * reports for the same query. Other modules reuse the exported functions, so a changed constant
 * shows in their answers too.
 */
import {
  getNotConsumeStatistics,
  getOSConsumeStatistics,
  getOSGoodsStatistics,
  getOSPlatformStatistics,
  getOSRevenueStatistics,
  getOSSendStatistics,
  getOSServerStatistics,
  getPayModeStatistics,
} from '@/common/net/dashboardApi'
import { getOperationRevenueCount } from '@/common/net/generalApi'
import type { FiguresQuery } from '@/common/net/records/companyFigures'
import { $day } from '@/common/utils/day'
import { rounded, sum } from '@/common/utils/money'
import type { Visits } from '../kit'
import { answer, isMade } from '../kit/server'
import { me } from '../staff/people'
import { dictionaries } from '../store/dictionaries'
import { payModes } from '../store/settings'
import { JUST_SIGNED, type SampleStore, stores } from '../store/stores'
import { since } from './sinceOpening'

/** How the company's stores do: the first one takes most, others haven't opened yet. */

const FIRST = 34
/**
 * Weights fall by one with each id: store 34 has 12, store 35 has 11. The formula stays positive
 * only for ids below 46. A weight of 0 leaves a store without any scaled figures.
 */
const weightOf = (store: SampleStore) => (store.id === JUST_SIGNED || isMade(store) ? 0 : FIRST + 12 - store.id)
/**
 * How many average months each period is worth. The empty key serves queries that name neither a
 * period nor a pair of dates.
 */
const shareOfMonth = { day: 0.034, week: 0.24, month: 1, year: 11.4, '': 0.6 }

export interface SomeFigures extends Partial<Omit<FiguresQuery, 'dateType'>> {
  /**
   * Widened to any string so that other modules can pass their own period names; `shareOfTime`
   * narrows it again by a cast, without checking.
   */
  dateType?: string
}

export function shareOfTime({ dateType, beginDate, endDate }: SomeFigures) {
  // A named period wins over dates. A missing `dateType` means a month, but an empty one stays
  // empty and gives 0.6, because `??` replaces only null and undefined. A name outside the table
  // has no share, so it must be mapped before it gets here, as `targetOf` does with `customize`.
  if (dateType || !beginDate || !endDate) return shareOfMonth[(dateType ?? 'month') as FiguresQuery['dateType']]
  // lists are asked for by their days alone
  const days = $day(endDate).diff(beginDate, 'day') + 1
  // Both end days count, so equal dates make 1 day. Lengths that match a named period take its
  // share, which keeps a list for 7 days in step with the figures for `week` (0.24); 10 days come
  // to 10 / 30.
  const whole = { 1: 'day', 7: 'week', 28: 'month', 29: 'month', 30: 'month', 31: 'month', 365: 'year', 366: 'year' }[
    days
  ]
  return whole ? shareOfMonth[whole as 'day'] : days / 30
}

/** What a figure of the whole company and month comes to in one of its stores, or in another time. */
export function figures(query: SomeFigures) {
  const time = shareOfTime(query)
  const all = sum(stores.rows.map(weightOf))
  const store = stores.find(query.storeId)
  // When no store is found, the figures are those of the whole company.
  const share = store ? (time * weightOf(store)) / all : time
  const yuan = (ofAll: number) => {
    if (store?.id !== FIRST) return rounded(ofAll * share)
    // the first has the cents that are left over, so that all stores come to the whole
    const others = stores.rows.filter(({ id }) => id !== FIRST)
    // The other stores are rounded exactly as they are when asked for themselves, and the first
    // takes the rest. With weights 12, 11 and 10 and 100 yuan for a month, the others get 33.33
    // and 30.30 and the first 36.37; its own rounded share would be 36.36 and leave the total at
    // 99.99.
    return rounded(ofAll * time - sum(others.map(one => rounded((ofAll * time * weightOf(one)) / all))))
  }
  // Heads and orders are rounded for each store alone, without the balancing that `yuan` does, so
  // the stores' counts may differ slightly from the company's.
  return { yuan, people: (ofAll: number) => Math.round(ofAll * share) }
}

const REFUNDED = 9860
const IN_STORES = 612480
const revenue = (query: SomeFigures) => {
  const { yuan } = figures(query)
  const { taken } = since(query)
  const parts = {
    serviceRevenue: sum([yuan(312480), taken('service', 'booking')]),
    treatmentCardRevenue: sum([yuan(268800), taken('card')]),
    goodsRevenue: sum([yuan(86420.5), taken('goods')]),
    rechargeRevenue: sum([yuan(154660), taken('recharge')]),
  }
  // The total is added up from the parts, never stated separately, so the two cannot drift apart.
  // For the whole company and a month the constants alone make 822360.50.
  return { ...parts, allRevenue: sum(Object.values(parts)) }
}

/** Who runs one store sees its figures without naming it; operators see those of all. */
export const asSeen =
  <Figures>(figuresOf: (query: SomeFigures) => Figures) =>
  (query: SomeFigures) => {
    // The account is looked up on each request, so a change of role takes effect at once. A
    // `storeId` in the query is kept; only without one is the store admin's own `companyId` filled
    // in.
    const { type, storeOperatorFlag, companyId } = me()
    const isOwn = type === 'storeAdmin' && !storeOperatorFlag && !query.storeId
    return figuresOf(isOwn ? { ...query, storeId: companyId } : query)
  }

/** What came in, with how it changed. */
export function revenueIn(query: SomeFigures) {
  // `yuan(1)` serves as a test below: a store of weight 0 gets 0, which `&&` passes on in place of
  // the average. The averages themselves are not scaled by store or time.
  const { yuan } = figures(query)
  return {
    ...revenue(query),
    compareAllRevenue: yuan(48210),
    storeRevenue: sum([yuan(IN_STORES), since(query).taken()]),
    compareStoreRevenue: yuan(-3200),
    averageRevenue: yuan(1) && 452.48,
    compareAverageRevenue: yuan(1) && -8.2,
    compareServiceRevenue: yuan(21300),
    compareTreatmentCardRevenue: yuan(-12640),
    compareGoodsRevenue: 0,
    compareRechargeRevenue: yuan(39550),
    refundAmount: yuan(REFUNDED),
    compareRefundAmount: yuan(-1240),
  }
}
answer(getOSRevenueStatistics, asSeen(revenueIn))

/** What came in for one kind of orders, or was paid back. */
export function revenueBy(type: string, query: SomeFigures) {
  const all = revenue(query)
  const { serviceRevenue: booking, treatmentCardRevenue: card, goodsRevenue: goods, rechargeRevenue: recharge } = all
  const { yuan } = figures(query)
  const [finished, store] = [yuan(REFUNDED), sum([yuan(IN_STORES), since(query).taken()])]
  // `finished` stands for refunds and `store` for takings in the stores. An empty or unknown type
  // falls back to the whole revenue, while a known kind that took 0 stays 0 thanks to `??`.
  return { booking, service: booking, card, goods, recharge, finished, store }[type] ?? all.allRevenue
}

/** Of all stores, or of one: those that are open all have the same to reach. */
export function targetOf({ dateType, ...query }: SomeFigures) {
  // Emptying `customize` lets `shareOfTime` count the days between the dates given.
  const asked = { ...query, dateType: dateType === 'customize' ? '' : dateType }
  const completedPrice = revenue(asked).allRevenue
  const ofAll = figures({ ...asked, storeId: undefined }).yuan(1200000)
  const isOne = stores.find(query.storeId) !== undefined
  // The company's target is split evenly, leaving one store out of the count. Where nothing was
  // taken the target becomes 0 as well, and the next line then answers 0 instead of dividing by
  // it.
  const targetPrice = completedPrice && isOne ? rounded(ofAll / (stores.rows.length - 1)) : completedPrice && ofAll
  const completedPercentage = targetPrice ? rounded((completedPrice / targetPrice) * 100) : 0
  return { targetPrice, completedPrice, completedPercentage }
}

/** What stores have charged off. */
export function consumedIn(query: SomeFigures) {
  const { yuan, people } = figures(query)
  const { consumed } = since(query)
  // Only cards and services have later consumption added; the other four are plain shares of the
  // monthly constants.
  const parts = {
    cardVerifyAmount: sum([yuan(246300), consumed('card')]),
    serviceVerifyAmount: sum([yuan(182640), consumed('service')]),
    thirdVerifyAmount: yuan(38420.5),
    walletVerifyAmount: yuan(64180),
    couponVerifyAmount: yuan(12600),
    giveVerifyAmount: yuan(8240),
  }
  return {
    ...parts,
    totalVerifyAmount: sum(Object.values(parts)),
    serviceVerifyCount: people(642),
    couponVerifyCount: people(84),
    compareTotalVerifyAmount: yuan(-18420),
    compareCardVerifyAmount: yuan(6420),
    compareServiceVerifyAmount: yuan(-22480),
    compareThirdVerifyAmount: yuan(3210),
    compareWalletVerifyAmount: 0,
    compareCouponVerifyAmount: yuan(-5570),
    compareGiveVerifyAmount: yuan(860),
  }
}
answer(getOSConsumeStatistics, asSeen(consumedIn))

/** Every yuan came in by some way and was paid in some way. */
const splitOf = (query: SomeFigures, shares: number[]) => {
  const { allRevenue } = revenue(query)
  const parts = shares.map(share => rounded(allRevenue * share))
  // The first part is whatever the others leave, so the parts add up to the revenue despite
  // rounding. Of 1000 yuan, shares of 0.31 and 0.12 give 570, 310 and 120. The result is one
  // longer than `shares`.
  return [rounded(allRevenue - sum(parts)), ...parts]
}

answer(
  getOSPlatformStatistics,
  asSeen(query =>
    splitOf(query, [0.31, 0.12]).map((orderSourceAmount, at) => {
      // Amounts meet sources by position, so the dictionary needs at least three entries, and
      // reordering it moves the amounts to other names.
      const [orderSourceCode, orderSourceName] = Object.entries(dictionaries.orderSource!)[at]!
      const compareAmount = rounded(orderSourceAmount * [0.08, -0.05, 0][at]!)
      return { orderSourceCode, orderSourceName, orderSourceAmount, compareAmount }
    }),
  ),
)

answer(
  getPayModeStatistics,
  asSeen(query =>
    splitOf(query, [0.28, 0.09]).map((totalPrice, at) => {
      // Takes the modes at positions 0, 3 and 6, so `payModes` must hold at least seven. The last
      // keeps its code but is shown as a combined payment.
      const { dictCode: payModeCode, dictName } = payModes[at * 3]!
      const payModeName = at === 2 ? '余额 & 微信组合' : dictName!
      return { payModeCode, payModeName, totalPrice, compareAmount: rounded(totalPrice * [0.08, -0.05, 0][at]!) }
    }),
  ),
)

/** What was given away. */
export function givenIn(query: SomeFigures) {
  const { yuan } = figures(query)
  const parts = {
    sendTreatmentCardAmount: yuan(18600),
    sendCouponAmount: yuan(9240.5),
    sendRechargeAmount: yuan(15466),
  }
  return {
    ...parts,
    allSendAmount: sum(Object.values(parts)),
    compareAllSendAmount: yuan(2480),
    compareSendTreatmentCardAmount: yuan(-1200),
    compareSendCouponAmount: 0,
    compareSendRechargeAmount: yuan(3680),
  }
}
answer(getOSSendStatistics, givenIn)

export function servicesIn(query: SomeFigures) {
  const { yuan, people } = figures(query)
  const onlineOrderNumber = people(1422)
  const offlineOrderNumber = people(2420)
  // The total adds the two rounded counts; rounding a total of its own could miss their sum by
  // one.
  return {
    revenueAmount: revenue(query).serviceRevenue,
    compareRevenueAmount: yuan(21300),
    totalOrderNumber: onlineOrderNumber + offlineOrderNumber,
    onlineOrderNumber,
    compareOnlineOrderNumber: people(64),
    offlineOrderNumber,
    compareOfflineOrderNumber: people(-31),
    salesCommission: yuan(128640),
    compareSalesCommission: yuan(12480),
    handworkCost: yuan(64200.5),
    compareHandworkCost: yuan(-3120),
  }
}
answer(getOSServerStatistics, servicesIn)

answer(getOSGoodsStatistics, query => {
  const { yuan, people } = figures(query)
  const onlineOrderCount = people(318)
  const offlineOrderCount = people(106)
  return {
    count: onlineOrderCount + offlineOrderCount,
    onlineOrderCount,
    offlineOrderCount,
    saleFee: yuan(8642),
    compareSaleFee: yuan(-420),
  }
})

/** What their members haven't used yet. */
export function unusedIn(query: SomeFigures) {
  const { yuan, people } = figures(query)
  return {
    serviceNotConsumeAmount: yuan(1284600),
    serviceNotConsumeCount: people(4820),
    cardNotConsumeAmount: yuan(2468200),
    walletNotConsumeAmount: yuan(862400.5),
    sendNotConsumeAmount: yuan(64800),
    couponNotConsumeCount: people(1260),
  }
}
answer(getNotConsumeStatistics, unusedIn)

/** Since the beginning, this month and today. */
export function takings(companyCode = '') {
  // Of several codes joined by commas the last one names the store.
  const storeId = companyCode.split(',').at(-1)
  const taken = (dateType: string) => revenue({ storeId, dateType }).allRevenue
  const lately = since({ storeId, dateType: 'year' }).taken()
  // Only the constant part of the year is stretched by 2.3 to stand for the time since the
  // beginning; what `since` reports is taken out first and added back once. With 1000 in the year,
  // 100 of it lately, that is 900 × 2.3 + 100 = 2170.
  return {
    sumAmount: sum([rounded((taken('year') - lately) * 2.3), lately]),
    monthAmount: taken('month'),
    todayAmount: taken('day'),
  }
}
answer(getOperationRevenueCount, ({ companyCode }) => takings(companyCode))

export const visits: Visits = {
  'pages/home/home': { as: 'companyAdmin' },
  'pages/operate/operate': { as: 'companyAdmin' },
  'pages/statistics/statistics': { as: 'companyAdmin' },
}
