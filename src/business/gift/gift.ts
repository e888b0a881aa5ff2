import { specValues } from '@/business/item/specText'
import type { GiftEntry, GiftKind, Reward, SendReward } from '@/common/net/records/gift'
import type { GoodsSpecChoice, GoodsSpecPrice } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'
import { couponStatus, couponText } from './coupon'

/** Gifts that are given as a number. */
const countedGifts: Partial<Record<GiftKind, string>> = { score: '积分', check: '检测次数' }

/** What one of a gift costs otherwise; a coupon has no price. */
export const giftPrice = ({ terracePrice, price, salePrice, spec }: Partial<GiftEntry>) =>
  [terracePrice, price, salePrice, spec ? spec.data.goodsPrice : undefined].find(Number)

/** The `goodsName` of a coupon is what it can be used on. */
export const giftName = ({ useRule, goodsName, name }: Partial<GiftEntry>) => (!useRule && goodsName) || name || ''

interface GiftRow {
  text: string
  picture?: string
  kind?: string
  more?: string
}

/** A gift as its row shows it: "洁面乳-￥98x2" with its kind and its spec or validity, or "积分：20" alone. */
export function giftRow(gift: GiftEntry, off?: '打' | '减'): GiftRow {
  if (gift.isInput) return { text: `${gift.placeholder}：${gift.count}` }
  const isCoupon = gift.key === 'coupon'
  const worth = isCoupon ? couponText(gift, off) : `￥${giftPrice(gift) ?? 0}`
  // a coupon may end on a date instead
  const validity = gift.validateDays ? `有效期：${gift.validateDays}天` : ''
  const more = isCoupon ? validity : gift.key === 'goods' && gift.spec ? `规格：${gift.spec.name.join('/')}` : ''
  return {
    picture: isCoupon ? undefined : gift.mainUrl || gift.url || gift.imageUrl,
    text: `${giftName(gift)}-${worth}x${gift.buyNum ?? 1}`,
    kind: gift.typeName || gift.cardType || gift.categoryName || couponStatus[gift.useRule ?? 0],
    more,
  }
}

/** A gift as an order or a consumption is sent with it. */
export function rewardOf(gift: GiftEntry): SendReward {
  const { key: itemType, giveId: id } = gift
  if (itemType in countedGifts) return { itemType, id, itemCount: gift.count ?? '' }
  const spec = itemType === 'goods' && gift.spec ? gift.spec.data : undefined
  return {
    itemType,
    id,
    itemCount: gift.buyNum ?? 1,
    originalItemId: gift.id,
    itemPrice: spec ? spec.goodsPrice : (gift.price ?? gift.salePrice),
    goodsSpecPriceId: spec?.id,
    itemSpec: spec?.goodsSpec,
  }
}

const choiceOf = (price: GoodsSpecPrice): GoodsSpecChoice => ({ name: specValues(price.goodsSpec), data: price })

/** The gifts of a saved order, as the gift popups know them. One whose item the catalogue has lost is left out. */
export function giftsOf(rewards?: Reward[] | null): GiftEntry[] {
  return listOf(rewards).flatMap(({ id: giveId, itemType: key, itemCount, item }): GiftEntry[] => {
    const placeholder = countedGifts[key]
    if (placeholder) return [{ key, id: key, giveId, isInput: true, placeholder, count: itemCount }]
    if (!item?.id) return []
    const { goodsSpecPrices, ...shown } = item
    const spec = goodsSpecPrices?.[0]
    return [{ ...shown, key, giveId, isInput: false, buyNum: itemCount ?? 1, spec: spec && choiceOf(spec) }]
  })
}

/** Those whose item the catalogue has lost: they stay in their order as they are, or are taken out. */
export const lostGiftsOf = (rewards?: Reward[] | null): GiftEntry[] =>
  listOf(rewards)
    .filter(({ itemType, item }) => !(itemType in countedGifts || item?.id))
    .map(({ id: giveId, itemType: key, itemCount }) => {
      const count = itemCount ?? 1
      return { key, giveId, isInput: true, placeholder: '已下架的礼品', count, buyNum: count }
    })

/** The same gifts for another order, which has no records of them yet. */
export const asNewGifts = (gifts: GiftEntry[]): GiftEntry[] =>
  gifts.filter(({ id }) => id !== undefined).map(gift => ({ ...gift, giveId: undefined }))
