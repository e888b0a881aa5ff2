import type { RewardActivity } from '@/common/net/records/activity'
import { same } from '@/common/utils/same'

export const kinds = [
  { code: 'in_store', name: '进店' },
  { code: 'discuss', name: '好评' },
  { code: 'new_customer', name: '新客' },
  { code: 'group', name: '拼单' },
]
export const kindOf = ({ type }: RewardActivity) => kinds.find(({ code }) => code === type)?.name

export const states = [
  { code: '0', name: '未开始' },
  { code: '1', name: '进行中', look: 'live' },
  { code: '2', name: '已结束' },
]
export const stateOf = ({ status }: RewardActivity) => states.find(({ code }) => same(code, status)) ?? states[2]!

const words = { coupon: '优惠券', card: '项目卡', goods: '商品', service: '服务项目' }
export const rewardsOf = ({ itemString }: RewardActivity) =>
  Object.entries(words).reduce((text, [word, name]) => text.replaceAll(word, name), itemString ?? '')

/** Without the time of day. */
export const dayOf = (time: string | null | undefined) => (time ?? '').slice(0, 10)
export const periodOf = ({ startTime, endTime }: RewardActivity) =>
  `${dayOf(startTime)}~${dayOf(endTime)}`.replaceAll('-', '/')
