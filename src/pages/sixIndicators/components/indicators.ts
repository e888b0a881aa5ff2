import type { Indicator, SixIndicatorRealtime } from '@/common/net/records/indicators'
import { exact, twoDecimals } from '@/common/utils/money'

interface Behind {
  name: string
  key: Indicator
  /** The list of what makes it up, and what that is told. */
  opens?: string
  type?: 1 | 2
}

/** In the order in which the server numbers them, from 1. */
export const indicators: Behind[] = [
  { name: '客流量', key: 'passengerFlowVolume', opens: 'pages/sixIndicators/passengerFlow' },
  { name: '客单价', key: 'averageAmount' },
  {
    name: '实操业绩',
    key: 'practicalOperationPerformance',
    opens: 'pages/sixIndicators/consumptionPerformance',
    type: 2,
  },
  { name: '产品业绩', key: 'productPerformance', opens: 'pages/sixIndicators/consumptionPerformance', type: 1 },
  { name: '消耗业绩', key: 'consumePerformance', opens: 'pages/sixIndicators/consumptionPerformance' },
  { name: '现金业绩', key: 'cashPerformance', opens: 'pages/sixIndicators/cashPerformance' },
  { name: '年度产能', key: 'annualCapacity', opens: 'pages/sixIndicators/cashPerformance', type: 1 },
]

/** How far an indicator has come. The server tells by how much it lies above its target. */
export function standingOf(figures: SixIndicatorRealtime, key: Indicator) {
  const volume = exact(figures[key])
  const gap = exact(figures[`${key}Goal`])
  const target = volume.minus(gap)
  const isReached = gap.gt(0)
  // without a target nothing has come any way towards it
  const share = target.gt(0) ? volume.div(target).times(100).toNumber() : 0
  return {
    volume: twoDecimals(volume),
    gap: `${isReached ? '+' : ''}${twoDecimals(gap)}`,
    isReached,
    progress: isReached ? 100 : Math.min(Math.max(share, 0), 100),
    yearly: figures[`${key}CompareWithLastYearCycle`] || 0,
    monthly: figures[`${key}CompareWithLastCycle`] || 0,
  }
}
