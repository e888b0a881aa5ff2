import { holdsMoney } from '@/business/order/states'
import {
  analysisSuggestedConfTestCompute,
  getMustAndSpatialIndicator,
  getSixIndicatorRealtimeStatistics,
  getSixIndicatorStoreList,
  passengerFlowVolumePage,
  resultAnalysisAndSuggestedConf,
  sixIndicatorRevenuePage,
  sixIndicatorVerifyConsumePage,
  taskAnalysis,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { Indicator, IndicatorAnalysis, IndicatorPageQuery, IndicatorsQuery } from '@/common/net/records/indicators'
import type { VerifyConsume } from '@/common/net/records/verify'
import { $day, today } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, rounded, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members } from '../member/members'
import { orders } from '../order/orders'
import { whileOpen } from '../store/openingHours'
import { stores } from '../store/stores'
import { ADOPTED, adopt, isAdopted } from '../task/tasks'
import { consumptions } from '../verify/consumptions'
import { consumedIn, revenueBy } from './companyFigures'

/** How each store does, in seven indicators, and what it should do about them. The first one can estimate its own. */

const FIRST = 34

interface Sample {
  key: Indicator
  volume: number
  goal: number
  yearly: number
  monthly: number
  said?: string
  measure?: string
  taskType?: number
}
const month: Sample[] = [
  {
    ...{ key: 'passengerFlowVolume', volume: 318, goal: 400, yearly: 12.5, monthly: -3.1, taskType: 1 },
    said: '本月客流量距离目标还差 82 人次，主要是老客到店次数减少。',
    measure: '本周内给 20 位沉睡顾客打电话回访，邀请到店体验新项目',
  },
  { key: 'averageAmount', volume: 452.48, goal: 400, yearly: 8, monthly: 0, said: '客单价已超过目标。' },
  { key: 'practicalOperationPerformance', volume: 64200, goal: 64200, yearly: -4.2, monthly: 6 },
  {
    ...{ key: 'productPerformance', volume: 18360.5, goal: 20000, yearly: 3, monthly: 1, taskType: 4 },
    measure: ADOPTED,
  },
  { key: 'consumePerformance', volume: 0, goal: 90000, yearly: 15, monthly: 2.4 },
  { key: 'cashPerformance', volume: 0, goal: 160000, yearly: 20, monthly: -8.25 },
  { key: 'annualCapacity', volume: 0, goal: 2200000, yearly: 0, monthly: 0 },
]

/** The other stores are smaller, and so are all their sums. Nobody comes in half. */
function ofStore(storeId: Id | undefined, key: Indicator, volume: number, share = 1) {
  const amount = volume * (same(storeId, FIRST) ? 1 : 0.6) * share
  return key === 'passengerFlowVolume' ? Math.round(amount) : rounded(amount)
}
/** Sums that other pages tell, too, are theirs. */
const counted: Partial<Record<Indicator, (storeId: Id | undefined) => number>> = {
  consumePerformance: storeId => consumedIn({ storeId, dateType: 'month' }).totalVerifyAmount,
  cashPerformance: storeId => revenueBy('', { storeId, dateType: 'month' }),
  annualCapacity: storeId => revenueBy('', { storeId, dateType: 'year' }),
}
const volumeOf = (storeId: Id | undefined, { key, volume }: Sample) =>
  counted[key]?.(storeId) ?? ofStore(storeId, key, volume)
const figuresOf = (storeId: Id | undefined, share: number) =>
  Object.fromEntries(month.map(({ key, goal }) => [key, ofStore(storeId, key, goal, share)]))

const analysisOf = (about: IndicatorsQuery, samples: Sample[]): IndicatorAnalysis => ({
  resultAnalysisList: samples.flatMap(({ said }) => said ?? []),
  suggestedConfTaskList: samples.flatMap(({ measure, taskType = 1 }) =>
    measure ? { fillContent: measure, taskType, existTask: isAdopted({ ...about, fillContent: measure }) } : [],
  ),
})

answer(getSixIndicatorStoreList, () => stores.rows.map(({ id, name }) => ({ id, name: name ?? '' })))
answer(getMustAndSpatialIndicator, ({ storeId }) => ({
  costAllocationIsExist: same(storeId, FIRST),
  spatialIndicator: figuresOf(storeId, 1.4),
  mustIndicator: figuresOf(storeId, 1.1),
}))
answer(getSixIndicatorRealtimeStatistics, about => ({
  ...Object.fromEntries(
    month.flatMap(sample => {
      const { key, goal, yearly, monthly } = sample
      const volume = volumeOf(about.storeId, sample)
      return [
        [key, volume],
        [`${key}Goal`, sum([volume, -ofStore(about.storeId, key, goal)])],
        [`${key}CompareWithLastYearCycle`, yearly],
        [`${key}CompareWithLastCycle`, monthly],
      ]
    }),
  ),
  resultAnalysisAndSuggestedConfVo: analysisOf(about, month),
}))
answer(resultAnalysisAndSuggestedConf, about => analysisOf(about, [month[Number(about.type) - 1]!]))
answer(taskAnalysis, measure => void adopt(measure))
answer(analysisSuggestedConfTestCompute, query => {
  const fixedCost = rounded(exact(query.annualRent).div(12).plus(exact(query.generalDecoration).div(60)))
  const dueActiveCustomerNum = Number(query.bedNumber) * 60
  const activeCustomerDifNum = dueActiveCustomerNum - Number(query.nowActiveCustomerNum)
  return {
    fixedCost,
    consumePerformance: rounded(fixedCost * 3),
    practicalOperationPerformance: rounded(fixedCost * 2),
    cashPerformance: rounded(fixedCost * 3.5),
    nowActiveCustomerNum: query.nowActiveCustomerNum,
    dueActiveCustomerNum,
    activeCustomerDifNum,
    newCustomerDevNum: Math.max(0, Math.ceil(activeCustomerDifNum / 12)),
  }
})

const proportion = (amount: Money | undefined, all?: Money | null) =>
  Number(all) ? rounded(exact(amount).times(100).div(exact(all))) : 0
const worthOf = (items: VerifyConsume['itemList']) => sum(listOf(items).map(({ servicePrice }) => servicePrice))
const phoneOf = (id: unknown) => members.find(id)?.mobilePhone
const isFound = ({ keyword = '' }: IndicatorPageQuery, ...texts: (string | undefined)[]) =>
  texts.some(text => text?.includes(keyword))

answer(passengerFlowVolumePage, query =>
  paged(
    members.rows
      .filter(({ nickname, mobilePhone }) => isFound(query, nickname, mobilePhone))
      .map(({ id, nickname, avatar, mobilePhone, tagName }, at) => ({
        customerId: id,
        customerName: nickname,
        customerAvatar: avatar,
        customerPhone: mobilePhone,
        customerTags: tagName,
        arrivedTime: whileOpen(
          $day(query.date)
            .startOf('day')
            .add(at % 9, 'hour'),
        ).format('YYYY-MM-DD HH:mm:ss'),
      })),
    query,
  ),
)
answer(sixIndicatorRevenuePage, query =>
  paged(
    orders.rows
      .filter(order => holdsMoney(order) && (!query.type || order.orderType === query.type))
      .map(({ id, orderCode, customerId, totalPrice, payPrice, presentPrice, createTime }) => ({
        orderId: id,
        orderCode,
        customerPhone: phoneOf(customerId),
        totalPrice,
        payPrice,
        discountsPrice: presentPrice,
        proportion: proportion(payPrice, query.indicatorRealTimeValue),
        payTime: createTime,
      }))
      .filter(({ orderCode, customerPhone }) => isFound(query, orderCode, customerPhone)),
    query,
  ),
)
answer(sixIndicatorVerifyConsumePage, query =>
  paged(
    consumptions.rows
      .filter(({ verifyType }) => !query.type || verifyType === query.type)
      .map(({ id, verifyCode, customerId, verifyType, itemList, createTime }) => ({
        id,
        verifyCode,
        customerPhone: phoneOf(customerId),
        verifyType,
        verifyConsumeAmount: worthOf(itemList),
        proportion: proportion(worthOf(itemList), query.indicatorRealTimeValue),
        createTime,
      }))
      .filter(({ verifyCode, customerPhone }) => isFound(query, verifyCode, customerPhone)),
    query,
  ),
)

const parameter = { storeId: FIRST, date: today(), indicatorRealTimeValue: 147288.5 }
export const visits: Visits = {
  'pages/sixIndicators/sixIndicators': {},
  'pages/sixIndicators/passengerFlow': { query: { parameter } },
  'pages/sixIndicators/cashPerformance': { query: { parameter } },
  'pages/sixIndicators/consumptionPerformance': { query: { parameter } },
  'pages/sixIndicators/productPerformance': { query: { parameter } },
  'pages/sixIndicators/practicalPerformance': { query: { parameter } },
}
