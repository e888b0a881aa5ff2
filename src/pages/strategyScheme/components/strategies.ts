import { symbolOf } from '@/business/strategy/schemes'
import type { IndicatorCondition, SchemeIndicator, StrategyScheme } from '@/common/net/records/strategy'
import { listOf } from '@/common/utils/listOf'

/** How far each kind of items has come. */
export const projectCompleteStautsList = (scheme: Partial<StrategyScheme>) =>
  (
    [
      ['card', '项目卡', '#59D89E'],
      ['goods', '商品', '#FF8321'],
      ['service', '服务项目', '#3A9BF8'],
      ['suit', '套装', '#E854DE'],
    ] as const
  ).map(([key, label, color]) => ({
    key,
    label,
    color,
    list: scheme[`${key}Detail`],
    percentage: scheme[`${key}FinishCondition`],
  }))

export const periodOf = ({ startTime, endTime }: Partial<StrategyScheme>) =>
  `${startTime?.slice(0, 10) || '-'}至${endTime?.slice(0, 10) || '-'}`

/** What is chosen of a group of indicators, and which of its parts are folded away. */
export const unchosen = () => ({
  indicatorActiveType: '',
  activeOperator: '0',
  indicatorValue: '',
  operatorShow: false,
  valueShow: false,
})
export type ChosenIndicator = SchemeIndicator & ReturnType<typeof unchosen>

/** Those that have an indicator and a bound. */
export const conditionsOf = (groups: ChosenIndicator[]): IndicatorCondition[] =>
  groups
    .filter(({ indicatorActiveType, indicatorValue }) => indicatorActiveType && indicatorValue)
    .map(({ indicatorActiveType: indicatorCode, activeOperator: operator, indicatorValue, indicatorEnums }) => ({
      indicatorCode,
      indicatorValue,
      operator,
      symbol: symbolOf(operator),
      name: listOf(indicatorEnums).find(({ code }) => code === indicatorCode)?.name || '-',
    }))
