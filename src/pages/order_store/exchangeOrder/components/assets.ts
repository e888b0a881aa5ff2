import type { AssetEntry, CustomerAsset } from '@/common/net/records/member'
import { listOf } from '@/common/utils/listOf'
import { type Money, rounded, times } from '@/common/utils/money'

/** What a member can give up in an exchange, by the lists in which it comes. */
export const assetLists = [
  { code: 'serviceItemList', name: '服务项目' },
  { code: 'cardItemList', name: '项目卡' },
  { code: 'personalCardItemList', name: '私人项目卡' },
] as const
type AssetList = (typeof assetLists)[number]['code']

export interface ExchangedAsset extends AssetEntry {
  type: AssetList
  /** The price of one use. */
  averageAmount: Money
  /** Of a card as a whole, of one use of a service. */
  price: Money
  /** How many uses of a service go. */
  count: number
}

/** A service that was bought at two prices is two assets. */
export const assetKey = ({ itemType, itemId, price, cardNo }: AssetEntry) =>
  itemType === 'customer_service' ? `${itemId}$${price}` : `${cardNo}`

/** The member's assets; what is chosen already keeps its count. */
export function assetsOf(held: CustomerAsset | null | undefined, chosen: ExchangedAsset[] = []) {
  const assetOf = (type: AssetList, entry: AssetEntry): ExchangedAsset => {
    const price = type === 'serviceItemList' ? rounded(entry.price) : times(entry.price, entry.itemCount)
    const asset = { ...entry, type, averageAmount: entry.price, price }
    return { ...asset, count: chosen.find(one => assetKey(one) === assetKey(asset))?.count ?? 1 }
  }
  const lists = assetLists.map(({ code }) => [code, listOf(held?.[code]).map(entry => assetOf(code, entry))])
  return Object.fromEntries(lists) as Record<AssetList, ExchangedAsset[]>
}

/** Uses of a service that are left, given ones included. */
export const usesOf = ({ itemCount, sendCount }: AssetEntry) => Number(itemCount ?? 0) + Number(sendCount ?? 0)

const kinds: Record<string, string> = { common: '套卡', degree: '次卡' }
export const kindOfCard = (type?: string) => kinds[type ?? ''] ?? '时卡'

export function kindOf({ type, cardType }: ExchangedAsset) {
  return type === 'cardItemList' ? kindOfCard(cardType) : assetLists.find(({ code }) => code === type)!.name
}

export function detailOf(asset: ExchangedAsset) {
  if (asset.type === 'serviceItemList') return `剩余总次数 ${usesOf(asset)}`
  const { cardType, itemCount, sendCount, effectiveTime } = asset
  const uses = [`购买次数 ${itemCount ?? 0}`, ...(Number(sendCount) > 0 ? [`赠送次数 ${sendCount}`] : [])]
  return [...(cardType === 'time' ? [] : uses), `有效期 ${effectiveTime ?? 0}天`].join('｜')
}

/** What a card can be used for. Uses that were paid for are told apart from given ones. */
export const servicesOf = ({ serviceGoods, cardType, source = '' }: AssetEntry) =>
  listOf(serviceGoods).map(({ goodName, itemCount = 0, sendCount = 0 }) => {
    if (cardType !== 'common') return goodName
    if (!['order', 'convert'].includes(source)) return `${goodName} - 赠送${itemCount + sendCount}次`
    const uses = { 购买: itemCount, 赠送: sendCount }
    return [
      goodName,
      ...Object.entries(uses).flatMap(([kind, count]) => (count > 0 ? `- ${kind}${count}次` : [])),
    ].join(' ')
  })
