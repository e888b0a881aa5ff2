/*
 * Answers the strategy requests of generalApi from two tables built out of fixed sample data.
 * Plans point to their strategy by strategyId, and a strategy points to the plan in use by
 * useProjectId. Taking a plan into use changes the strategy's row in place, so the page, detail
 * and plan list show it the next time they are asked. Progress isn't stored in the rows: stateOf
 * lays it over a strategy as it is read. The strategies have to stand before the plans, whose rows
 * are derived from theirs.
 */
import {
  deleteStrategy,
  getBusinessReportTarget,
  getProjectList,
  getSchemeIndicators,
  getStrategyDetail,
  getStrategySchemePage,
  saveCustomerGroup,
  useSchemeAPI,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { BusinessProject, Condition, StrategyScheme } from '@/common/net/records/strategy'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'

/** A company's strategies, and the plans that are recommended for them. */

const condition = (name: string, operator: Id, value: number, unit: string): Condition => ({
  name,
  operator,
  value,
  unit,
})
/**
 * Strategies take these from the front, so the order decides who has what: a strategy with two
 * conditions has 客流量 and 客单价, and 月人效 comes with those that have four.
 */
const conditions = [
  condition('客流量', 4, 400, '人'),
  condition('客单价', '2', 452.48, '元'),
  condition('复购率', 2, 46, '%'),
  condition('月人效', 4, 18360, '元'),
]
/**
 * The place in this list sets a strategy's id, month, number of conditions and special cases. A
 * name put in the middle would shift them for those after it, and ids such as 71, 73 and 731 are
 * written out elsewhere.
 */
const names = [
  '十二月冲刺策略',
  '老客回流策略',
  '西湖店与滨江店冬季高端抗衰护理联合推广策略',
  '新客转化策略',
  '项目卡续卡策略',
  '年货节商品策略',
  '美团引流策略',
  '会员升级策略',
  '闲时护理策略',
  '双店联动策略',
  '春季焕肤策略',
  '生日月策略',
]

/**
 * Ids run from 71 to 82, and each strategy covers one whole calendar month, going back from the
 * current one. The first belongs to report 5101. The third, 73, starts with plan 731 in use, which
 * is the first plan of 73 by the rule strategyId * 10 + at + 1.
 */
const strategies = table<StrategyScheme & { id: number }>(() =>
  names.map((name, at) => ({
    id: 71 + at,
    name,
    startTime: $day().subtract(at, 'month').startOf('month').format('YYYY-MM-DD HH:mm:ss'),
    endTime: $day().subtract(at, 'month').endOf('month').format('YYYY-MM-DD HH:mm:ss'),
    ...(at === 0 && { reportId: 5101, reportName: `${$day().subtract(1, 'month').format('M')}月营业报告` }),
    creatorName: '高远',
    companyCode: at === 3 ? '0,13' : '0,12',
    indicatorList: conditions.slice(0, [4, 3, 4, 2][at % 4]),
    useProjectId: at === 2 ? 731 : null,
    totalCost: 68420.5,
    serviceFee: 21400,
    saleFee: 9620.5,
    productCost: 37400,
  })),
)

/** Three for each but the last strategy, told apart by their last digit. */
const projects = table<BusinessProject & { id: number; strategyId: number }>(() =>
  strategies.rows.slice(0, -1).flatMap(({ id: strategyId, startTime }) =>
    ['方案一', '方案二', '肌底焕活精华导入年卡推广方案'].map((projectName, at) => ({
      id: strategyId * 10 + at + 1,
      strategyId,
      projectName,
      targetRevenue: [50000, 123456, 1860000][at],
      startTime,
      indexGroupId: at === 1 ? 91 : null,
      recommend: {
        card: [
          { id: 1, itemName: '十次补水卡', count: 12, rate: 42.5 },
          { id: 2, itemName: '肌底焕活精华导入护理年卡（西湖店周年限定）', count: 3, rate: 18 },
        ],
        service: [{ id: 3, itemName: '肩颈舒缓 60分钟', count: 40, rate: 39.5 }],
      },
      sourceAndWay: {
        source: [
          { id: 4, itemName: '美团', rate: 35 },
          { id: 5, itemName: '到店', rate: 65 },
        ],
      },
      crowd: {
        grade: [
          { id: 6, typeName: '会员等级', itemName: '金卡会员', count: 26, rate: 60 },
          { id: 7, typeName: '会员等级', itemName: '银卡会员', count: 17, rate: 40 },
        ],
        age: [{ id: 8, typeName: '年龄', itemName: '26-35岁', count: 30, rate: 70 }],
      },
    })),
  ),
)

/** With how far it has come, once a plan is in use. */
function stateOf(strategy: StrategyScheme): StrategyScheme {
  // A strategy whose useProjectId matches no plan gets an empty object here, so both names come
  // out undefined instead of the destructuring failing.
  const { projectName, targetRevenue } = projects.find(strategy.useProjectId) ?? {}
  // Without a plan the strategy goes out as it is, with no progress fields. With one, the progress
  // figures are the same whichever plan it is; the plan's name and target are what differ.
  if (!projectName) return strategy
  return {
    ...strategy,
    projectName,
    targetRevenue,
    totalRevenueAmount: 23100,
    finishedRate: 46.2,
    cardFinishCondition: 58,
    cardDetail: [
      { itemId: 1, itemName: '十次补水卡', finishOrderCount: 7, finishRate: 58.3 },
      { itemId: 2, itemName: '肌底焕活精华导入护理年卡（西湖店周年限定）', finishOrderCount: 1, finishRate: 33.3 },
      { itemName: '其他项目卡', finishOrderCount: 4 },
    ],
    goodsFinishCondition: 0,
    serviceFinishCondition: 150,
    serviceDetail: [{ itemId: 3, itemName: '肩颈舒缓 60分钟', finishOrderCount: 60, finishRate: 150 }],
    suitFinishCondition: 12.5,
    suitDetail: [{ itemId: 4, itemName: '冬日暖养套装', finishOrderCount: 1, finishRate: 12.5 }],
    source: [
      { itemId: 4, itemName: '美团', finishOrderCount: 21, finishRate: 60 },
      { itemId: 5, itemName: '到店', finishOrderCount: 43, finishRate: 66.2 },
      { itemName: '其他', finishOrderCount: 3 },
    ],
  }
}

/** What a business report says of the strategy that was made from it. */
export function strategyOf(reportId: Id) {
  // Gives null if no strategy belongs to the report. useProjectId can still be null in a result,
  // when no plan has been taken into use yet.
  const { id, useProjectId } = strategies.rows.find(one => same(one.reportId, reportId)) ?? {}
  return id ? { id, useProjectId } : null
}

// Name and indicators must both match. A strategy needs every indicator asked for, so asking for
// 月人效 leaves those with four conditions, the first, third, fifth and so on. An empty indicatorList
// lets all through, as does a missing name.
answer(getStrategySchemePage, query => {
  const asked = query.indicatorList.map(({ name }) => name)
  const found = strategies.rows.filter(
    ({ name, indicatorList }) =>
      name!.includes(query.name ?? '') && asked.every(one => indicatorList!.some(({ name }) => name === one)),
  )
  // Filtering works on the stored rows, and progress is added afterwards, so it has no say in what
  // is found.
  return paged(found.map(stateOf), query)
})
answer(getStrategyDetail, ({ strategyId }) => stateOf(strategies.find(strategyId) ?? refuse('策略不存在')))
answer(deleteStrategy, id => strategies.remove(id))
// The page request compares indicators by name, so these names have to be spelled as in the
// conditions above. 新客数 is in none of them, and choosing it finds nothing.
answer(getSchemeIndicators, () => [
  {
    indicatorType: 'flow',
    indicatorName: '客流',
    indicatorEnums: [
      { code: 'passengerFlow', name: '客流量' },
      { code: 'newCustomer', name: '新客数' },
      { code: 'repurchaseRate', name: '复购率' },
    ],
  },
  {
    indicatorType: 'revenue',
    indicatorName: '营收',
    indicatorEnums: [
      { code: 'customerPrice', name: '客单价' },
      { code: 'efficiency', name: '月人效' },
    ],
  },
])

// A reportId decides if there is one; strategyId counts otherwise. isOpen is worked out here from
// the strategy's useProjectId, so at most one plan is open and no flag has to be reset when
// another is chosen. For strategy 73 at the start, 731 gets '1' while 732 and 733 get '0'. The
// last strategy has no plans and gives an empty list, as does an id that isn't found.
answer(getProjectList, asked => {
  const { strategyId, reportId } = asked as { strategyId?: Id; reportId?: Id }
  const strategy = strategies.rows.find(one => (reportId ? same(one.reportId, reportId) : same(one.id, strategyId)))
  return projects.rows
    .filter(one => one.strategyId === strategy?.id)
    .map(one => ({ ...one, isOpen: same(one.id, strategy?.useProjectId) ? '1' : '0' }))
})
// Writes into the row itself, which is how stateOf and the plan list learn of the choice. The id
// is made a number, as the plans' own ids are.
answer(useSchemeAPI, ({ strategyId, projectId }) => {
  Object.assign(strategies.find(strategyId) ?? refuse('策略不存在'), { useProjectId: Number(projectId) })
})
// targetId is looked up among the plans, not the strategies, and the same value is kept as the
// plan's indexGroupId.
answer(saveCustomerGroup, ({ targetId }) => {
  Object.assign(projects.find(targetId) ?? refuse('方案不存在'), { indexGroupId: targetId })
})
// Covers the current month, like strategy 71, and has the same four conditions with their units
// left out.
answer(getBusinessReportTarget, () => ({
  targetName: '十二月冲刺目标',
  startTime: $day().startOf('month').format('YYYY-MM-DD HH:mm:ss'),
  endTime: $day().endOf('month').format('YYYY-MM-DD HH:mm:ss'),
  itemList: conditions.map(({ unit, ...rest }) => rest),
}))

/**
 * Strategy 73 is opened for the detail since it has a plan in use from the start, so its progress
 * is there to see.
 */
export const visits: Visits = {
  'pages/businessReport/recommendation/recommendation': {
    as: 'companyAdmin',
    query: { reportId: 5101, strategy: { id: 71 } },
    taps: ['完整方案'],
  },
  'pages/strategyScheme/strategyScheme': { as: 'companyAdmin' },
  'pages/strategyScheme/strategySchemeDetail/index': { as: 'companyAdmin', query: { id: 73 } },
}
