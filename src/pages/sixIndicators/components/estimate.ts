import type { IndicatorEstimate, IndicatorEstimateQuery } from '@/common/net/records/indicators'
import { exact, type Money } from '@/common/utils/money'

/** As it was typed. */
export type Estimated = Record<keyof IndicatorEstimateQuery, Money>

/** What an estimate is made of. Amounts are typed in units of 10,000 yuan. */
export const fields: { key: keyof Estimated; label: string; times: number }[] = [
  { key: 'annualRent', label: '年房租(万元)', times: 10_000 },
  { key: 'generalDecoration', label: '总装修(万元)', times: 10_000 },
  { key: 'bedNumber', label: '床位数', times: 1 },
  { key: 'nowActiveCustomerNum', label: '现有有效客户数', times: 1 },
]

export const queryOf = (form: Estimated) =>
  Object.fromEntries(
    fields.map(({ key, times }) => [key, exact(form[key]).times(times).toNumber()]),
  ) as unknown as IndicatorEstimateQuery

/** Only one point, and nothing else but digits. */
export const decimal = (text: string) => /\d*\.?\d*/.exec(text.replace(/[^\d.]/g, ''))![0]

export const estimates: { title: string; lines: [name: string, key: keyof IndicatorEstimate, unit?: string][] }[] = [
  {
    title: '指标测算结果',
    lines: [
      ['固定成本', 'fixedCost', '¥ '],
      ['消耗指标', 'consumePerformance', '¥ '],
      ['实操指标', 'practicalOperationPerformance', '¥ '],
      ['现金指标', 'cashPerformance', '¥ '],
    ],
  },
  {
    title: '客户测算结果',
    lines: [
      ['现有有效客户', 'nowActiveCustomerNum'],
      ['应有有效客户', 'dueActiveCustomerNum'],
      ['有效客户差额', 'activeCustomerDifNum'],
      ['新客开发数', 'newCustomerDevNum'],
    ],
  },
]
