import { addFixedCosty, findFixedCostCategory, getBusinessReport, getFixedCost } from '@/common/net/generalApi'
import type { BusinessReport, FixedCostCmd, IndicatorCount } from '@/common/net/records/businessReport'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, sample } from '../kit/server'
import { consumedIn, revenueBy, type SomeFigures } from './companyFigures'
import { strategyOf } from './strategies'

/** What the server makes of a store's month or year, and the costs that it has to be told. */

const counts = (names: string[], ...numbers: number[]): IndicatorCount[] =>
  names.map((indicatorName, at) => ({ indicatorName, indicatorCount: numbers[at] ?? 0 }))

const month: BusinessReport = {
  id: 5101,
  grossMargin: '86420.50',
  compareGrossMargin: 12.4,
  monthHrEfficiency: '18360.00',
  compareMonthHrEfficiency: -3.1,
  repurchaseRate: 46.2,
  effectRemark: { type: '2', currentCount: 3, totalCount: 7 },
  passengerFlowVolumeRemark: { type: '0', currentCount: 318, totalCount: 900 },
  serviceQualityRemark: { type: '3', currentCount: 96, totalCount: 100 },
  customerNumRemark: { type: '0', currentCount: 29, totalCount: 100 },
  serviceAttitudeRemark: { type: '1', currentCount: 41, totalCount: 60 },
  activeCustomerNum: 318,
  passengerFlowVolume: 318,
  newCustomerNum: 41,
  dailyPassengerFlowVolume: 10.6,
  averagePerCustomerTransaction: '452.48',
  salesPerformance: '121800.00',
  practicalOperationPerformance: '64200.00',
  productCost: '21480.00',
  costRate: 31.9,
  costPerformanceScore: 4.6,
  serviceAttitudeScore: 4.8,
  effectScore: 4.5,
  roomNum: 8,
  bedNum: 14,
  customerNum: 2140,
  ageList: counts(['18岁以下', '18-25岁', '26-35岁', '36-45岁', '46-55岁', '55岁以上'], 4, 61, 148, 72, 25, 8),
  saleAmountList: counts(['0-1000', '1000-5000', '5000-1万', '1万-5万', '5万以上'], 96, 121, 64, 31, 6),
  gradeList: counts(['普通会员', '银卡会员', '金卡会员', '钻石会员'], 180, 84, 42, 12),
  customerPreferenceList: counts(['面部护理', '身体护理', '手足护理', '头皮养护', '美甲'], 142, 88, 36, 29, 23),
}

const year: BusinessReport = {
  ...month,
  id: 5100,
  grossMargin: '1186420.50',
  compareGrossMargin: -2.5,
}

/** Each store's, month by month. The one at the river has still to enter last month's. */
const fixedCosts = sample<FixedCostCmd[]>(() => [
  {
    storeId: 34,
    month: $day().startOf('month').subtract(1, 'month').format('YYYY-MM'),
    itemList: [{ amount: '38000', subjectCode: 'fixed_1', subjectId: 81 }],
  },
])
/** In a month or a whole year. */
const entered = (store: unknown, date: string) =>
  fixedCosts.value
    .filter(({ storeId, month }) => same(storeId, store) && month.startsWith(date))
    .flatMap(({ itemList }) => itemList)

/** As all other pages tell them. */
function sumsOf(query: SomeFigures) {
  const consumed = `${consumedIn(query).totalVerifyAmount}`
  const totalBusinessAmount = `${revenueBy('', query)}`
  return { totalBusinessAmount, totalConsumptionAmount: consumed, consumptionPerformance: consumed }
}

answer(getBusinessReport, ({ date, dateType, storeId }) => ({
  ...(dateType === 'month' ? month : year),
  ...sumsOf({ dateType, storeId }),
  strategy: dateType === 'month' ? strategyOf(5101) : null,
  fixedCost: sum(entered(storeId, date).map(({ amount }) => amount)),
}))
answer(getFixedCost, ({ storeId, month }) => entered(storeId, month))
answer(findFixedCostCategory, () =>
  ['房租', '水电费', '员工社保及公积金'].map((categoryName, at) => ({
    id: 81 + at,
    code: `fixed_${at + 1}`,
    categoryName,
  })),
)
answer(addFixedCosty, costs => {
  fixedCosts.value.push(costs)
})

export const visits: Visits = {
  'pages/businessReport/businessReport': { as: 'companyAdmin' },
  'pages/businessReport/addFixedCost/addFixedCost': { as: 'companyAdmin', query: { storeId: 35, month: '2026-11' } },
  'pages/businessReport/explain/explain': { as: 'companyAdmin', query: { type: 1 } },
}
