import type { BusinessReport, IndicatorCount, ReportRemark } from '@/common/net/records/businessReport'
import type { GoodsStore } from '@/common/net/records/store'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { exact } from '@/common/utils/money'

/** What a report is about. */
export interface ReportAsked {
  /** All of them have an empty id. */
  store: Pick<GoodsStore, 'id' | 'name'>
  /** "2026.11", or "2026" for the whole year. */
  curDate: string
}

export const isMonth = (curDate = '') => curDate.includes('.')
/** As the server wants it. */
export const dashed = (curDate: string) => curDate.replace('.', '-')

/** The last month whose books are closed. */
export const settledMonth = (settleDay: unknown) =>
  $day()
    .startOf('month')
    .subtract($day().date() < Number(settleDay) ? 2 : 1, 'month')
    .format('YYYY.MM')

const remarks = {
  effectRemark: '效果',
  passengerFlowVolumeRemark: '客流量',
  serviceQualityRemark: '服务质量',
  customerNumRemark: '客户基数',
  serviceAttitudeRemark: '服务态度',
  costPerformanceRemark: '性价比评分',
} as const

const grades: Record<string, string> = { 0: '不达标', 1: '一般', 2: '较好', 3: '好' }

/** In percent, cut. */
function progressOf({ currentCount, totalCount }: ReportRemark) {
  const total = exact(totalCount)
  return total.gt(0) ? exact(currentCount).times(100).div(total).round(0, 0).toNumber() : 0
}

/** How each indicator does. */
export const targetsOf = (report: BusinessReport) =>
  Object.entries(remarks).flatMap(([key, name]) => {
    const remark = report[key as keyof typeof remarks]
    if (!remark) return []
    const type = `${remark.type ?? ''}`
    return [{ name, progress: progressOf(remark), grade: grades[type] ?? '', isLow: type === '0' }]
  })

type Figure = [key: keyof BusinessReport, name: string, unit?: string]

/** The headline figures, each with its change against the period before. */
export const headlines = (span: '月' | '年'): [...Figure, compare: keyof BusinessReport, missing: string][] => [
  ['grossMargin', `本${span}毛利润（元)`, '', 'compareGrossMargin', '0.00'],
  ['monthHrEfficiency', `本${span}月人效（元)`, '', 'compareMonthHrEfficiency', '0.00'],
  ['repurchaseRate', `本${span}复购率`, '%', 'compareRepurchaseRate', '0'],
]

export const overview: Figure[][] = [
  [
    ['activeCustomerNum', '活跃客户'],
    ['passengerFlowVolume', '客流量'],
    ['newCustomerNum', '新客'],
    ['dailyPassengerFlowVolume', '日均客流量'],
  ],
  [
    ['totalBusinessAmount', '总营业额(元)'],
    ['totalConsumptionAmount', '消耗总金额(元)'],
    ['averagePerCustomerTransaction', '平均客单价'],
  ],
  [
    ['consumptionPerformance', '消耗业绩(元)'],
    ['salesPerformance', '销售业绩(元)'],
    ['practicalOperationPerformance', '实操业绩(元)'],
  ],
]

export const costs: Figure[][] = [
  [
    ['productCost', '产品成本(元)'],
    ['fixedCost', '固定成本(元)'],
    ['costRate', '成本比', '%'],
    ['grossMargin', '毛利(元)'],
    ['monthHrEfficiency', '月人效'],
    ['repurchaseRate', '复购率'],
    ['costPerformanceScore', '性价比评分'],
    ['serviceAttitudeScore', '服务态度'],
    ['effectScore', '效果评分'],
  ],
]

export const rooms: Figure[][] = [
  [
    ['roomNum', '房间数量'],
    ['bedNum', '床位数量'],
    ['customerNum', '客户总数'],
  ],
]

/** The lists that the trend chart can show. */
export const typeList = [
  { code: 'ageList', name: '不同年龄' },
  { code: 'saleAmountList', name: '不同消费能力范围' },
  { code: 'gradeList', name: '不同等级' },
  { code: 'customerCompactnessList', name: '不同客情关系' },
] as const

/** A chart of one series. */
export const chartOf = (list: IndicatorCount[] | null | undefined, name: string) => ({
  categories: listOf(list).map(({ indicatorName }) => indicatorName ?? ''),
  series: [{ name, data: listOf(list).map(({ indicatorCount }) => indicatorCount) }],
})
