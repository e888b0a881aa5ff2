/*
 * Answers the requests for skin checks and for spending analysis. Check details combine the score
 * of the stored check with fixed indicator lists, which are shared between the devices' answers
 * and exported for others. The spending figures are constants for member 501, except for the
 * repurchase cycle, whose periods are counted back from today. Other members get null or an empty
 * list there.
 */
import {
  getAllCheckRecordList,
  getCheckRecordDetail,
  getCheckRecordDetailListMeiCe,
  getCheckRecordDetailMeiCe,
  getCheckRecordDetailYiYuan,
  getCheckRecordDetailYiYuanInfo,
  getUserRepurchaseCycle,
  getUserRuleMatching,
  getUserStatistics,
} from '@/common/net/generalApi'
import type { CheckRecord, IndicatorDetail } from '@/common/net/records/check'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import type { Visits } from '../kit'
import { answer, refuse, table } from '../kit/server'
import leaf from '../pictures/leaf.svg?inline'
import water from '../pictures/water.svg?inline'

/** What the stores' devices found out about member 501, and how she spends. */

export const checks = table<CheckRecord & { id: number; skinScore: number }>(() =>
  Array.from({ length: 22 }, (_, at) => ({
    id: 6100 + at,
    memberId: at < 9 ? 501 : 493 + at,
    product: ['mc', 'yy', 'other'][at % 3],
    checkType: `${at === 5 ? 1 : at === 7 ? 2 : 0}`,
    createTime: $day()
      .subtract(4 + at * 47, 'day')
      .format('YYYY-MM-DD HH:mm:ss'),
    skinScore: [82, 76, 80, 59.5, 91, 60, 48, 73, 66][at % 9]!,
  })),
)
/**
 * Checks 6100 to 6108 belong to member 501, and the thirteen after them to members 502 to 514, one
 * each. An unknown id is refused, so the detail answers can read the check without testing it.
 */
export const checkOf = (id: unknown) => checks.find(id) ?? refuse('检测记录不存在')
const about = (id: unknown) => ({ skinScore: checkOf(id).skinScore, skinAge: 26 })

export const indices = ['水分', '油脂', '皱纹', '黑头', '毛孔', '色斑', '敏感', '黑眼圈']
/**
 * Runs parallel to `indices`: 72 belongs to 水分, 64.5 to 油脂. Both lists must keep the same length
 * and order.
 */
export const rates = [72, 64.5, 88, 46, 58, 81.5, 90, 52]
export const advice = [
  '角质层含水量略低于同龄均值，建议每周两次补水护理，早晚使用保湿乳液。',
  'T区出油偏多，白天以清爽的乳液代替面霜。',
  '眼角有细小的干纹。',
  'T区黑头较多。两周一次深层清洁，之后收敛毛孔；平时避免用力挤压。',
]
/**
 * The undefined entry leaves every third indicator without a picture.
 */
export const pictures = [water, leaf, undefined]

// Only the stored id is turned into text, so the request has to bring `memberId` as a string.
answer(getAllCheckRecordList, ({ memberId }) => checks.rows.filter(check => `${check.memberId}` === memberId))
// The shorter lists are repeated by remainder. 毛孔 at position 4 gets rate 58, the leaf picture (4
// % 3 is 1), the first advice and level 0.
answer(getCheckRecordDetail, id => ({
  ...about(id),
  checkResultList: indices.map((typeName, at) => ({
    typeName,
    rate: rates[at],
    imgUrl: pictures[at % 3],
    suggest: advice[at % 4],
    level: at % 4,
    fxsj: checkOf(id).createTime,
    rksj: checkOf(id).createTime,
    gxsj: checkOf(id).createTime,
  })),
}))
// This chart takes fractions, so 72 becomes 0.72; the YiYuan chart below gets the same rates
// undivided.
answer(getCheckRecordDetailMeiCe, ({ checkId }) => ({
  ...about(checkId),
  chartData: { categories: indices, series: [{ data: rates.map(rate => rate / 100) }] },
}))
// Goes by the four advice texts, so only the first four indices appear, whichever check is asked
// for.
answer(getCheckRecordDetailListMeiCe, () => ({
  indicatorList: advice.map((question, at) => ({ quotaTypeName: indices[at], question, fileUrl: pictures[at % 3] })),
}))
answer(getCheckRecordDetailYiYuan, ({ checkId }) => ({
  ...about(checkId),
  chartData: { categories: indices, series: [{ data: rates }] },
}))

/**
 * The empty last entry gives every fourth indicator neither a level nor a level name.
 */
const levels = [
  { level: 'lightly', levelName: '轻度' },
  { level: 'moderately', levelName: '中度' },
  { level: 'severe', levelName: '重度' },
  {},
]
/**
 * The entries differ in which details they carry: counts, shares, scores with a level, or none at
 * all.
 */
const found: [quotaTypeName: string, detailList: IndicatorDetail[]][] = [
  [
    '皱纹',
    [
      { categoryName: '抬头纹', count: 3 },
      { categoryName: '鱼尾纹', count: 5 },
    ],
  ],
  ['痘痘', [{ categoryName: '粉刺', count: 4 }]],
  ['黑头', [{ count: 36, result: 0.07 }]],
  [
    '含水量',
    [
      { categoryName: '偏干区域', result: 0.285 },
      { categoryName: '水润区域', result: 0.715 },
    ],
  ],
  ['黑眼圈', [{ categoryName: '血管型', score: 52, levelName: '中度' }]],
  ['毛孔', [{ categoryName: '鼻翼', score: 58, levelName: '中度' }]],
  ['色斑', []],
]
// Scores fall by 6 from 90 to 54 over the seven entries. 色斑 has no details and therefore gets no
// picture, though it still has a level and a score.
answer(getCheckRecordDetailYiYuanInfo, () => ({
  indicatorList: found.map(([quotaTypeName, detailList], at) => ({
    quotaTypeName,
    detailList,
    ...levels[at % 4],
    score: 90 - at * 6,
    fileUrl: detailList.length ? pictures[at % 3] : undefined,
  })),
}))

/**
 * These add up to 13260, the `totalSaleAmount` below. Likewise 7340.50 for cards and 5119.50 for
 * services make the `totalConsumeAmount` of 12460.00, so change the figures together.
 */
const spent = { 购买服务项目: 6480, 购买项目卡: 4200, 购买商品: 980, 充值订单: 1600 }
answer(getUserStatistics, ({ userId }) =>
  userId === '501'
    ? {
        totalConsumeAmount: '12460.00',
        cardConsumeAmount: '7340.50',
        serviceConsumeAmount: '5119.50',
        totalSaleAmount: '13260.00',
        consumeAverage: '442.00',
        ranking: 6,
        maxRanking: 318,
        onceBuyMaxAmount: '2680.00',
        distanceLastBuyDay: 2,
        consumeCount: 42,
        consumeFrequency: 3.5,
        reviewCount: 6,
        communicateCount: 11,
      }
    : null,
)
answer(getUserRuleMatching, ({ userId }) =>
  userId === '501'
    ? {
        timeToLive: 428,
        brandAccept: 86,
        consumeContinuity: 72,
        contributionRate: 4.8,
        series: Object.entries(spent).map(([itemName, amount]) => ({ itemName, amount })),
      }
    : null,
)

/**
 * Oldest first; the last amount belongs to the current month or quarter.
 */
const amounts = [860, 1480, 640, 2260, 1180, 1990, 0, 1320]
answer(getUserRepurchaseCycle, ({ userId, dateType }) => ({
  valueList: (userId === '501' ? amounts : []).map((amount, at) => {
    // With eight amounts the first lies 7 months back, or 21 when asked by quarter, and the last
    // 0.
    const months = (amounts.length - 1 - at) * (dateType === 'quarter' ? 3 : 1)
    const day = $day().subtract(months, 'month')
    // A half, a tenth and two fifths make the whole, so the sum below gives the amount again: 860
    // splits into 430, 86 and 344.
    const parts = {
      serviceConsumeAmount: amount / 2,
      goodsConsumeAmount: amount / 10,
      cardConsumeAmount: (amount * 2) / 5,
      rechargeAmount: 0,
    }
    // `month()` counts from 0, hence the added 1. August is 7, and 8 / 3 rounded up makes it the
    // third quarter.
    const period = dateType === 'quarter' ? `第${Math.ceil((day.month() + 1) / 3)}季度` : `${day.month() + 1}月`
    return { payTime: `${day.year()}年-${period}`, consumeTotalAmount: sum(Object.values(parts)), ...parts }
  }),
}))

const ofMember = { query: { memberId: 501 } }
/**
 * `as const` keeps 'companyAdmin' a literal type instead of widening it to string.
 */
const inCompany = { as: 'companyAdmin', ...ofMember } as const

export const visits: Visits = {
  'pages/singStore-member/memberCheckReport/memberCheckReport': ofMember,
  'pages/member/memberCheckReport/memberCheckReport': inCompany,
  'pages/member/memberCheckReport/checkReportDetail/checkReportDetail': {
    query: { memberId: 501, checkId: 6100, checkDeviceType: 'mc' },
  },
  'pages/singStore-member/consumptionAnalysis/consumptionAnalysis': ofMember,
  'pages/member/consumptionAnalysis/consumptionAnalysis': inCompany,
  'pages/InspectionReport/InspectionReport': { as: 'companyAdmin' },
}
