import { comboOf } from '@/business/item/combos'
import { sourceOf } from '@/business/item/projectCard'
import type { MemberCardDetail } from '@/common/net/records/memberDetail'
import type { SharedCoupon } from '@/common/net/records/share'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'

/** How the coupons and cards stand that a member has gained. */

const NOT_STARTED = 4

/** What starts later can't be used yet, whatever the server says of it. */
export const asOfNow = (coupon: SharedCoupon): SharedCoupon =>
  coupon.startTime && $day(coupon.startTime).isAfter($day()) ? { ...coupon, status: NOT_STARTED } : coupon

export const untilOf = ({ status, startDate, expireDate }: SharedCoupon) =>
  same(status, NOT_STARTED) ? `${startDate ?? ''}起可用` : `有效期至${expireDate ?? ''}`

const cardStates: Record<string, string> = { 0: '未激活', 1: '已激活', 2: '已作废', 3: '已过期', 4: '已使用' }

/** As `CardHead` shows it. */
export function cardFace(card: MemberCardDetail) {
  const { name, cardType, status } = card
  const kind = comboOf(card)?.tag ?? ''
  return {
    card: { name, cardType, statusName: cardStates[`${status}`] },
    kind,
    spent: !kind || !['0', '1'].includes(`${status}`),
  }
}

/** Nobody gains a card that was exchanged. */
export const sharedFrom = (card: MemberCardDetail) => (card.source === 'convert' ? '' : sourceOf(card))
