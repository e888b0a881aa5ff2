import type { AssetEntry, CustomerAsset, SelectedAssets } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { type Money, times, twoDecimals } from '@/common/utils/money'

export interface AssetKind {
  name: string
  isCard: boolean
  /** Where the member's are, and where those that are given up go. */
  held: keyof CustomerAsset
  given: keyof SelectedAssets
  worth: (asset: AssetEntry) => Money
}

/** What a member can give up for a card, in the order in which it is shown. */
export const assetKinds: AssetKind[] = [
  { name: '服务项目', isCard: false, held: 'serviceItemList', given: 'selectServiceList', worth: ({ price }) => price },
  {
    name: '项目卡',
    isCard: true,
    held: 'cardItemList',
    given: 'selectCardList',
    worth: ({ price, itemCount }) => twoDecimals(times(price, itemCount)),
  },
  {
    name: '私人项目卡',
    isCard: true,
    held: 'personalCardItemList',
    given: 'selectPersonalCardList',
    worth: ({ price }) => price,
  },
]

export const noAssets = (): SelectedAssets => ({
  selectCardList: [],
  selectPersonalCardList: [],
  selectServiceList: [],
})

/** Cards of one kind share their `itemId`, and so do services that were bought at different prices. */
const keyOf = ({ cardNo, itemId, price }: AssetEntry) => cardNo || `${itemId}$${price}`

/**
 * The member's assets of one kind, ticked where the form holds them, with as many uses. Of several alike it is the one
 * with the same count; a count may also have changed since.
 */
export function ticked(assets: AssetEntry[] | null | undefined, given: AssetEntry[]): AssetEntry[] {
  const held = listOf(assets)
  const uses = new Map<AssetEntry, number>()
  for (const one of given) {
    const alike = held.filter(asset => keyOf(asset) === keyOf(one) && !uses.has(asset))
    const asset = alike.find(({ itemCount }) => itemCount === one.itemCount) ?? alike[0]
    if (asset) uses.set(asset, one.buyNum ?? 1)
  }
  return held.map(asset => ({
    ...asset,
    isSelect: uses.has(asset),
    buyNum: Math.min(uses.get(asset) ?? 1, asset.itemCount),
  }))
}
