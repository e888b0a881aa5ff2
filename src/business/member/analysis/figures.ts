import type { MemberAnalysis } from '@/common/net/records/customer'

type Figures = [label: string, key: keyof MemberAnalysis][]

/** How often each thing happened; pages have their own word for talking with a member. */
export const countsOf = (talks: string): Figures => [
  ['充值次数', 'rechargeCount'],
  ['服务次数', 'serviceCount'],
  ['商品次数', 'goodsCount'],
  ['购卡次数', 'cardCount'],
  ['耗卡数量', 'consumeCardCount'],
  ['赠送次数', 'sendCouponCount'],
  ['回访次数', 'reviewCount'],
  [talks, 'communicateCount'],
]
