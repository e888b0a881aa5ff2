import { CreditCard, type LucideIcon, Package, Sparkles, Ticket, Wallet } from '@lucide/vue'
import type { GiveRecordOrigin } from '@/common/net/records/gift'
import type { MarketingRecordItem } from '@/common/net/records/marketing'
import { listOf } from '@/common/utils/listOf'

/** What a record is about, with its colour and what stands in place of a picture. */
export interface Kind {
  code: string
  name: string
  colour: string
  icon?: LucideIcon
}

export const giftKinds: Kind[] = [
  { code: 'service', name: '服务项目', colour: '#3B9BF9', icon: Sparkles },
  { code: 'card', name: '项目卡', colour: '#F97F3B', icon: CreditCard },
  { code: 'coupon', name: '优惠券', colour: '#F93BE2', icon: Ticket },
  { code: 'good', name: '商品', colour: '#F93B3B', icon: Package },
  { code: 'recharge', name: '赠送金额', colour: '#2AF905', icon: Wallet },
]

export const giftSources: { code: GiveRecordOrigin; name: string }[] = [
  { code: 'send_coupon', name: '发送优惠券' },
  { code: 'care', name: '关怀问候' },
  { code: 'recharge', name: '充值' },
  { code: 'share', name: '分享赠送' },
]

export const marketingKinds: Kind[] = [
  { code: 'care', name: '关怀问候', colour: '#F97F3B' },
  { code: 'share', name: '分享', colour: '#963BF9' },
  { code: 'activity', name: '活动', colour: '#F93BD6' },
  { code: 'auto', name: '自动推荐', colour: '#0F42F9' },
  { code: 'message', name: '短信', colour: '#F9330B' },
  { code: 'sendCoupon', name: '发放优惠券', colour: '#550000' },
]

interface MarketingContentGroup {
  code: string
  title: string
  nameList: MarketingRecordItem[]
}

const itemKinds = { service: '服务项目', goods: '商品', coupon: '优惠券', card: '项目卡' }

/** What marketing offers or gives, by kind. */
export const groupsOf = (items: MarketingRecordItem[] | null | undefined): MarketingContentGroup[] =>
  Object.entries(itemKinds)
    .map(([code, title]) => ({ code, title, nameList: listOf(items).filter(({ itemType }) => itemType === code) }))
    .filter(({ nameList }) => nameList.length)
