/*
 * Scales fixed monthly figures of the whole company down to one store and one span of time. The
 * answers take their factor from figures(), which multiplies the store's share by that of the
 * span, so pages asking for the same store and span agree with each other. revenue() is the common
 * base: the revenue answer, the target, the splits by platform and pay mode and the operation
 * counts all start from it. Totals are added from parts that are already rounded, which keeps them
 * equal to the parts on show.
 */
import {
  getNotConsumeStatistics,
  getOSArrivedStatistics,
  getOSBookingStatistics,
  getOSConsumeStatistics,
  getOSConversionStatistics,
  getOSGoodsStatistics,
  getOSPlatformStatistics,
  getOSRevenueStatistics,
  getOSSendStatistics,
  getOSServerStatistics,
  getPayModeStatistics,
} from '@/common/net/dashboardApi'
import { getOperationRevenueCount } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { FiguresQuery } from '@/common/net/records/companyFigures'
import { rounded, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { dictionaries } from '../store/dictionaries'
import { payModes } from '../store/settings'
import { stores } from '../store/stores'

/** How the company's stores do: the first one takes most, the fifth hasn't opened yet. */

const weightAt = (at: number) => (at === 4 ? 0 : 12 - at)

/**
 * A store's weight divided by the weights of all, found by its position in the rows: adding or
 * reordering stores shifts the shares of the others too. With five stores the weights are 12, 11,
 * 10, 9 and 0, so the first gets 12 / 42, about 0.29.
 */
function shareOf(storeId?: Id) {
  const weights = stores.rows.map((_, at) => weightAt(at))
  const at = stores.rows.findIndex(({ id }) => same(id, storeId))
  // An id that matches no store stands for the whole company, not for nothing.
  return at < 0 ? 1 : weights[at]! / weights.reduce((all, one) => all + one, 0)
}

/**
 * Factors on a monthly figure. A span without a key here would make every figure NaN, which is why
 * targetOf replaces 'customize' before it asks.
 */
const shareOfMonth = { day: 0.034, week: 0.24, month: 1, year: 11.4, '': 0.6 }

/** What a figure of the whole company and month comes to in one of its stores, or in a shorter time. */
function figures({ storeId, dateType }: Partial<Pick<FiguresQuery, 'storeId'>> & { dateType?: string }) {
  // Without a dateType it is a month. For the whole company on one day the factor is 1 * 0.034,
  // which turns 312480 into 10624.32.
  const share = shareOf(storeId) * shareOfMonth[(dateType ?? 'month') as FiguresQuery['dateType']]
  // Both closures keep the same share; money may have a fraction, while people are whole numbers.
  return { yuan: (ofAll: number) => rounded(ofAll * share), people: (ofAll: number) => Math.round(ofAll * share) }
}

const revenue = ({ yuan }: ReturnType<typeof figures>) => {
  // Only what belongs in the total may stand in parts, because the sum takes all its values. For
  // the whole company and a month they come to 822360.5.
  const parts = {
    serviceRevenue: yuan(312480),
    treatmentCardRevenue: yuan(268800),
    goodsRevenue: yuan(86420.5),
    rechargeRevenue: yuan(154660),
  }
  return { ...parts, allRevenue: sum(Object.values(parts)) }
}

answer(getOSRevenueStatistics, query => {
  const { yuan } = figures(query)
  // An average doesn't grow with the share, so yuan(1) is a mere switch in the two average fields:
  // a store with no share gets 0, others the fixed number.
  return {
    ...revenue(figures(query)),
    compareAllRevenue: yuan(48210),
    averageRevenue: yuan(1) && 452.48,
    compareAverageRevenue: yuan(1) && -8.2,
    compareServiceRevenue: yuan(21300),
    compareTreatmentCardRevenue: yuan(-12640),
    compareGoodsRevenue: 0,
    compareRechargeRevenue: yuan(39550),
    refundAmount: yuan(9860),
    compareRefundAmount: yuan(-1240),
  }
})

/** Of all stores, or of one. */
export function targetOf({ storeId, dateType }: { storeId?: Id; dateType: string }) {
  // The target and the revenue are scaled by the same figures, so the percentage stays near 68.5
  // for any store with a share and any span: 822360.5 of 1200000.
  const all = figures({ storeId, dateType: dateType === 'customize' ? '' : dateType })
  const targetPrice = all.yuan(1200000)
  const completedPrice = revenue(all).allRevenue
  // A store that hasn't opened has a target of 0, and dividing by it would give NaN.
  const completedPercentage = targetPrice ? rounded((completedPrice / targetPrice) * 100) : 0
  return { targetPrice, completedPrice, completedPercentage }
}

answer(getOSConsumeStatistics, query => {
  const { yuan } = figures(query)
  const parts = {
    cardVerifyAmount: yuan(246300),
    serviceVerifyAmount: yuan(182640),
    thirdVerifyAmount: yuan(38420.5),
    walletVerifyAmount: yuan(64180),
    couponVerifyAmount: yuan(12600),
    giveVerifyAmount: yuan(8240),
  }
  // The comparisons are added after the sum over parts, otherwise they would count towards the
  // total.
  return {
    ...parts,
    totalVerifyAmount: sum(Object.values(parts)),
    compareTotalVerifyAmount: yuan(-18420),
    compareCardVerifyAmount: yuan(6420),
    compareServiceVerifyAmount: yuan(-22480),
    compareThirdVerifyAmount: yuan(3210),
    compareWalletVerifyAmount: 0,
    compareCouponVerifyAmount: yuan(-5570),
    compareGiveVerifyAmount: yuan(860),
  }
})

/** Every yuan came in by some way and was paid in some way. */
const splitOf = (query: FiguresQuery, shares: number[]) => {
  const { allRevenue } = revenue(figures(query))
  const parts = shares.map(share => rounded(allRevenue * share))
  // The first part is whatever the others leave, so rounding can't make the parts miss the total.
  // With shares of 0.31 and 0.12 it is about 57% of the revenue, and the result has one entry more
  // than shares.
  return [rounded(allRevenue - sum(parts)), ...parts]
}

answer(getOSPlatformStatistics, query =>
  splitOf(query, [0.31, 0.12]).map((orderSourceAmount, at) => {
    // Takes the sources by position, so the dictionary needs at least three of them.
    const [orderSourceCode, orderSourceName] = Object.entries(dictionaries.orderSource!)[at]!
    // The change is a part of the amount itself: 8% up for the first, 5% down for the second, none
    // for the third.
    const compareAmount = rounded(orderSourceAmount * [0.08, -0.05, 0][at]!)
    return { orderSourceCode, orderSourceName, orderSourceAmount, compareAmount }
  }),
)

answer(getPayModeStatistics, query =>
  splitOf(query, [0.28, 0.09]).map((totalPrice, at) => {
    // Picks the modes at 0, 3 and 6, which needs at least seven pay modes in the settings.
    const { dictCode: payModeCode, dictName } = payModes[at * 3]!
    // The third keeps the code of its mode but shows a combined name, with an ampersand and spaces
    // in it.
    const payModeName = at === 2 ? '余额 & 微信组合' : dictName!
    return { payModeCode, payModeName, totalPrice, compareAmount: rounded(totalPrice * [0.08, -0.05, 0][at]!) }
  }),
)

answer(getOSSendStatistics, query => {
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
})

/** Some people of all, with the change in their number. */
const rate = (count: number, finished: number, compareCount: number) => (query: Parameters<typeof figures>[0]) => {
  // rate() is called once for each answer with its monthly numbers and returns the handler; the
  // scaling happens here, at each request.
  const { people } = figures(query)
  const all = people(count)
  // Rounded on its own, while the unfinished ones are the difference, so both add up to all. For
  // 1286 with 874 finished, 412 are left and the rate is 68.
  const finishedCount = people(finished)
  return {
    count: all,
    compareCount: people(compareCount),
    finishedCount,
    notFinishedCount: all - finishedCount,
    finishedRate: all ? Math.round((finishedCount / all) * 100) : 0,
  }
}

answer(getOSConversionStatistics, rate(1286, 874, 86))
answer(getOSArrivedStatistics, rate(21408, 1498, -1204))
answer(getOSBookingStatistics, rate(962, 885, 0))

answer(getOSServerStatistics, query => {
  const { yuan, people } = figures(query)
  // Online and offline are rounded before they are added, so the total matches them: 1422 + 2420 =
  // 3842 for the whole company and a month.
  const onlineOrderNumber = people(1422)
  const offlineOrderNumber = people(2420)
  return {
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
})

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

answer(getNotConsumeStatistics, query => {
  const { yuan, people } = figures(query)
  return {
    serviceNotConsumeAmount: yuan(1284600),
    serviceNotConsumeCount: people(4820),
    cardNotConsumeAmount: yuan(2468200),
    walletNotConsumeAmount: yuan(862400.5),
    sendNotConsumeAmount: yuan(64800),
    couponNotConsumeCount: people(1260),
  }
})

answer(getOperationRevenueCount, ({ companyCode }) => {
  // The code is a list parted by commas and its last piece is taken as the store's id. When that
  // matches no store, the sums are those of the whole company.
  const storeId = companyCode?.split(',').at(-1)
  const taken = (dateType: string) => revenue(figures({ storeId, dateType })).allRevenue
  // The sum of all time has no span of its own: it is 2.3 times a year's revenue.
  return { sumAmount: rounded(taken('year') * 2.3), monthAmount: taken('month'), todayAmount: taken('day') }
})

export const visits: Visits = {
  'pages/home/home': { as: 'companyAdmin' },
  'pages/home/functionSetLocation/functionSetLocation': { as: 'companyAdmin' },
  'pages/operate/operate': { as: 'companyAdmin' },
  'pages/statistics/statistics': { as: 'companyAdmin' },
}
