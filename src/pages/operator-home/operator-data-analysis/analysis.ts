import { figuresOf, type OperatorFigure, type Subjects } from '@/business/statistics/operator/figures'
import { dateRange, fullFields } from '@/business/statistics/operator/period'
import { getBookingRate, getGoodsCount, getHomeArrivedRate, serviceCountOrPrice } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { ArrivalRate, GoodsOrderFigures, ServiceOrderFigures } from '@/common/net/records/operatorFigures'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'

/** Who came to an operator's stores, and what was sold there. */

export interface SoldLine {
  name: string
  num1: Money
  /** In how many orders. */
  num2?: number
}

export interface AnalysisFigure extends OperatorFigure {
  /** How the orders came in, and how they were paid. Hand fees have neither. */
  sold?: [byOrder: SoldLine[], byPayMode: SoldLine[]]
}

type Line<Data> = [label: string, code: Id, value: keyof Data, compare?: keyof Data]

const drawn = <Data>(data: Data | null | undefined, lines: Line<Data>[]): AnalysisFigure[] =>
  lines.map(([label, code, value, compare]) => ({
    label,
    code,
    value: (data?.[value] || 0) as Money,
    compare: ((compare && data?.[compare]) || 0) as Money,
  }))

const arrivals = (all: string) => (data?: ArrivalRate | null) =>
  drawn(data, [
    [all, 2, 'count', 'compareCount'],
    ['已到店客户', 1, 'finishedCount', 'compareFinishedCount'],
    ['未到店数', 0, 'notFinishedCount', 'compareNotFinishedCount'],
  ])

const orders = (...counts: (number | null | undefined)[]): SoldLine[] =>
  ['总订单', '线上订单', '线下订单'].map((name, at) => ({ name, num1: counts[at] ?? 0 }))

function services(data?: ServiceOrderFigures | null) {
  const byOrder = orders(data?.totalOrderNumber, data?.onlineOrderNumber, data?.offlineOrderNumber)
  const figures = drawn(data, [
    ['营收金额', 'listPayPrice', 'revenueAmount', 'compareRevenueAmount'],
    ['销售提成', 'listSaleFree', 'salesCommission', 'compareSalesCommission'],
    ['手工费', 'listServicePrice', 'handworkCost', 'compareHandworkCost'],
  ])
  return figures.map(
    figure => ({ ...figure, sold: figure.label === '手工费' ? [[], []] : [byOrder, []] }) as AnalysisFigure,
  )
}

function goods(data?: GoodsOrderFigures | null) {
  const byOrder = orders(data?.payTotalCount, data?.onlineCount, data?.offlineCount)
  const byPayMode = listOf(data?.payModeStatisticsVoList).map(({ payModeName, totalPrice, totalCount }) => ({
    name: payModeName ?? '',
    num1: totalPrice ?? 0,
    num2: totalCount ?? 0,
  }))
  const figures = drawn(data, [
    ['营收金额', 'revenue', 'revenueAmount'],
    ['销售提成', 'saleFee', 'saleFee'],
  ])
  return figures.map((figure): AnalysisFigure => ({ ...figure, sold: [byOrder, byPayMode] }))
}

/** Of all stores together, or of one; goods are always those of all. */
export const analysisOf = ({
  fromFirst,
  ...of
}: {
  storeId?: Id
  fromFirst?: boolean
} = {}): Subjects<AnalysisFigure> => ({
  1: {
    name: '到店率',
    unit: '人',
    fromFirst,
    load: period => figuresOf(getHomeArrivedRate({ ...fullFields(period), ...of }), arrivals('客户总数')),
  },
  2: {
    name: '预约到店率',
    unit: '人',
    fromFirst,
    load: period => figuresOf(getBookingRate({ ...fullFields(period), ...of }), arrivals('预约客户总数')),
  },
  3: {
    name: '服务项目统计',
    unit: '元',
    fromFirst,
    load: period => figuresOf(serviceCountOrPrice({ ...fullFields(period), ...of }), services),
  },
  4: {
    name: '商品统计',
    fromFirst,
    load: period => figuresOf(getGoodsCount({ dateType: '', ...dateRange(period) }), goods),
  },
})
