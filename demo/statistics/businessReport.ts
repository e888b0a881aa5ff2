/*
 * Builds the business report of a store for a month or a year and keeps the fixed costs entered
 * for it. A report is laid together from fixed sample figures, sums shared with the other
 * statistics modules, counts of the store's customers and the costs held in `fixedCosts`. Adding a
 * cost changes that shared list, so the next report and the next cost listing include it.
 */
import { addFixedCosty, findFixedCostCategory, getBusinessReport, getFixedCost } from '@/common/net/generalApi'
import type { BusinessReport, FixedCostCmd, IndicatorCount } from '@/common/net/records/businessReport'
import type { Id } from '@/common/net/records/common'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, sample } from '../kit/server'
import { isActive } from '../member/memberLists'
import { consumedIn, revenueBy, type SomeFigures } from './companyFigures'
import { strategyOf } from './strategies'
import { customersOf } from './visitors'

/** What the server makes of a store's month or year, and the costs that it has to be told. */

/** Each customer lies in one of the groups, which have these shares. */
const groups = (names: string[], ...shares: number[]) => {
  // Share of customers up to and including the first `at` groups; 0 for none and 1 for all of
  // them.
  const upTo = (at: number) => sum(shares.slice(0, at)) / sum(shares)
  // Rounding the running totals and taking their differences makes the groups add up to
  // `customers`. With 14 customers, the grades 180, 84, 42 and 12 give running totals of 8, 12, 13
  // and 14, thus 8, 4, 1 and 1. Rounding each group alone would give 8, 4, 2 and 1, which is 15.
  return (customers: number): IndicatorCount[] =>
    names.map((indicatorName, at) => ({
      indicatorName,
      indicatorCount: Math.round(customers * upTo(at + 1)) - Math.round(customers * upTo(at)),
    }))
}
/**
 * The keys are the report's own field names, as `customersFor` copies them into its answer after
 * calling each function with the number of customers.
 */
const grouped = {
  ageList: groups(['18岁以下', '18-25岁', '26-35岁', '36-45岁', '46-55岁', '55岁以上'], 4, 61, 148, 72, 25, 8),
  saleAmountList: groups(['0-1000', '1000-5000', '5000-1万', '1万-5万', '5万以上'], 96, 121, 64, 31, 6),
  gradeList: groups(['普通会员', '银卡会员', '金卡会员', '钻石会员'], 180, 84, 42, 12),
  customerPreferenceList: groups(['面部护理', '身体护理', '手足护理', '头皮养护', '美甲'], 142, 88, 36, 29, 23),
}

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
  passengerFlowVolume: 318,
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
}

/**
 * Only the id and the gross margin with its change differ from the month; the remaining sample
 * figures are the same in both reports.
 */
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
  // Amounts become strings here, like the other amounts of the report. The empty type in
  // `revenueBy` matches no kind of order and so yields the whole revenue.
  const consumed = `${consumedIn(query).totalVerifyAmount}`
  const totalBusinessAmount = `${revenueBy('', query)}`
  return { totalBusinessAmount, totalConsumptionAmount: consumed, consumptionPerformance: consumed }
}

/** Those of the members' tab. */
function customersFor(storeId: Id, date: string) {
  // `date` is a prefix of the creation time: a year and month count that month's newcomers, a year
  // alone those of the whole year. The total and the active customers do not depend on it.
  const all = customersOf(storeId)
  return {
    customerNum: all.length,
    activeCustomerNum: all.filter(member => isActive(member)).length,
    newCustomerNum: all.filter(({ createTime }) => createTime?.startsWith(date)).length,
    ...Object.fromEntries(Object.entries(grouped).map(([key, groupsOf]) => [key, groupsOf(all.length)])),
  }
}

// Any `dateType` other than `month` gets the year's figures. Later spreads win over earlier ones,
// so a computed field must stay below the samples to replace one of the same name. `date` itself
// reaches only the new customers and the fixed costs; the sums go by the kind of period.
answer(getBusinessReport, ({ date, dateType, storeId }) => ({
  ...(dateType === 'month' ? month : year),
  ...sumsOf({ dateType, storeId }),
  ...customersFor(storeId, date),
  strategy: dateType === 'month' ? strategyOf(5101) : null,
  fixedCost: sum(entered(storeId, date).map(({ amount }) => amount)),
}))
answer(getFixedCost, ({ storeId, month }) => entered(storeId, month))
// Ids and codes count up together, 81 with `fixed_1`, 82 with `fixed_2`, so the first category is
// the one that the sample cost refers to.
answer(findFixedCostCategory, () =>
  ['房租', '水电费', '员工社保及公积金'].map((categoryName, at) => ({
    id: 81 + at,
    code: `fixed_${at + 1}`,
    categoryName,
  })),
)
answer(addFixedCosty, costs => {
  // Entries are appended, not merged: two for the same store and month are both listed and both
  // add to `fixedCost`.
  fixedCosts.value.push(costs)
})

export const visits: Visits = {
  'pages/businessReport/businessReport': { as: 'companyAdmin' },
  'pages/businessReport/addFixedCost/addFixedCost': {
    as: 'companyAdmin',
    query: { storeId: 35, month: $day().subtract(1, 'month').format('YYYY-MM') },
  },
  'pages/businessReport/explain/explain': { as: 'companyAdmin', query: { type: 1 } },
}
