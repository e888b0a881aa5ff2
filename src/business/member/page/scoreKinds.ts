import type { Option } from '@/components/forms/options'

/** How points came or went. */
export const incomeKinds = [
  { code: 1, name: '积分获得' },
  { code: 2, name: '积分获得回退' },
  { code: 3, name: '积分抵扣' },
  { code: 4, name: '积分抵扣回退' },
  { code: 5, name: '调整增加' },
  { code: 6, name: '调整减少' },
] satisfies Option[]

/** What they came from. */
export const scoreSources: Record<string, string> = {
  service: '服务项目',
  goods: '商品',
  card: '项目卡',
  suit: '套装',
  group: '团购有礼活动',
  reward: '有奖活动',
  share: '分享有礼',
  smart_customer_emotion: '智能客情',
  big_gift: '大礼包活动赠送',
  recharge: '充值',
  adjust: '后台调整',
  give: '非活动赠送',
}
