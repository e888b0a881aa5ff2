import type { MemberAnalysisBound } from '@/common/net/records/customer'

/** Which members' figures are listed: each bound a typed text, or the number of a quick choice. */
export type Bounds = Record<MemberAnalysisBound, string | number>
type Of<Name extends string> = [min: `min${Name}`, max: `max${Name}`]

const orderPriceNum = [
  [100, 500],
  [500, 1000],
  [1000, 5000],
] as const
const orderCount = [
  [0, 10],
  [10, 50],
  [50, 100],
] as const

export const ranges = [
  { title: '消费金额', keys: ['minConsumeAmount', 'maxConsumeAmount'] as Of<'ConsumeAmount'>, choices: orderPriceNum },
  { title: '购卡次数', keys: ['minCardCount', 'maxCardCount'] as Of<'CardCount'>, choices: orderCount },
  { title: '商品金额', keys: ['minGoodsAmount', 'maxGoodsAmount'] as Of<'GoodsAmount'>, choices: orderPriceNum },
  {
    title: '充值金额',
    keys: ['minRechargeAmount', 'maxRechargeAmount'] as Of<'RechargeAmount'>,
    choices: orderPriceNum,
  },
  { title: '回访次数', keys: ['minReviewCount', 'maxReviewCount'] as Of<'ReviewCount'>, choices: orderCount },
]

export const noBounds = () => Object.fromEntries(ranges.flatMap(({ keys }) => keys.map(key => [key, '']))) as Bounds

/** What is wrong first. Without a highest value anything goes. */
export function faultOf(bounds: Bounds) {
  const wrong = ranges.find(({ keys: [min, max] }) => bounds[max] !== '' && Number(bounds[min]) > Number(bounds[max]))
  return wrong && `${wrong.title}最高数值应大于最低数值`
}
