/*
 * Works out which services and cards a member can trade in, and checks the ones chosen for an
 * exchange order. `heldBy` turns the member's rows into assets, which the asset request shows as
 * they are. When the order is created, `exchangeOf` builds them afresh, matches the choice against
 * them and returns two things: the rows to give up and the lists that the order shows. It changes
 * nothing itself; billing gives up the rows after saving.
 */
import { getCustomerAsset } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { AssetEntry, CustomerAsset } from '@/common/net/records/member'
import type { ConvertOrderParams, ExchangedCard, OfflineOrderCreateCmd } from '@/common/net/records/order'
import { $day } from '@/common/utils/day'
import { exact, type Money, sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { cards } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, refuse } from '../kit/server'
import { ownOf, serviceOf } from '../member/holdings'
import { type ownServices, priceOf, type SampleCard, validCards } from '../member/memberCards'
import { members } from '../member/members'
import type { SampleOrder } from './orders'

/** What members hold and can give up for a card. An exchange order takes it away, and brings it back when it goes. */

const isAlike = (row: Own, { itemId, price }: Pick<AssetEntry, 'itemId' | 'price'>) =>
  same(row.goodsId, itemId) && priceOf(row) === price
type Own = (typeof ownServices.rows)[number]

/** Uses that were bought at one price are one asset. */
function servicesOf(customerId: Id, storeId: Id) {
  const assets: AssetEntry[] = []
  for (const row of ownOf(customerId, storeId)) {
    // Rows of 3 and 2 uses bought at the same price become one asset of 5. A different price
    // starts an asset of its own, because the price decides what a use is worth.
    const known = assets.find(asset => isAlike(row, asset))
    if (known) known.itemCount += row.count
    else {
      const {
        goodsId: itemId,
        goodsName: itemName,
        mainUrl: itemImage,
        typeName: categoryName,
        mostUsedFlag,
      } = serviceOf(row.goodsId)!
      const shown = { itemName, itemImage, categoryName, mostUsedFlag }
      assets.push({ itemId, itemType: 'customer_service', ...shown, price: priceOf(row), itemCount: row.count })
    }
  }
  return assets
}

/** A time card and one that was given are worth nothing here. */
function assetOf(card: SampleCard): AssetEntry {
  const { cardNo, name, url, type, source = '', serviceGoods = [], isPersonal } = card
  // The catalogue card is found by name. A card that is not in the catalogue keeps its own id as
  // `itemId`.
  const { id: itemId = card.id, mostUsedFlag } = cards.rows.find(one => one.name === name) ?? {}
  // A degree card has one count for the whole card; for others the bought uses of its services are
  // added up. Given uses are left out here and go to `sendCount`.
  const bought = type === 'degree' ? card.availableTimes : sum(serviceGoods.map(one => one.itemCount))
  // a private card is given up as a whole
  const itemCount = type === 'time' || isPersonal ? 1 : (bought ?? 0)
  // Only cards that came from an order or an earlier exchange have a value.
  const isWorthless = type === 'time' || !['order', 'convert'].includes(source)
  // The remaining balance goes first, even if it is 0; without one, the average amount per use is
  // multiplied by the count.
  const worth = isWorthless ? 0 : (card.remainingBalance ?? times(card.averageAmount, itemCount))
  // The price is per use: 1000 remaining over 8 uses makes 125. Dividing by at least 1 covers a
  // card whose bought uses are gone. The validity is given in whole days from now, or left out if
  // the card has no end.
  return {
    itemId,
    itemType: isPersonal ? 'customer_personal_card' : 'customer_card',
    itemName: name,
    itemImage: url,
    price: exact(worth)
      .div(itemCount || 1)
      .toNumber(),
    itemCount,
    sendCount: type === 'degree' || type === 'time' ? 0 : sum(serviceGoods.map(one => one.sendCount)),
    effectiveTime: card.effectiveTime ? $day(card.effectiveTime).diff($day(), 'day') : undefined,
    cardNo,
    cardType: type,
    source,
    serviceGoods,
    mostUsedFlag,
  }
}

/** Cards are good in the store that the member belongs to. */
function heldBy(customerId: Id, storeId: Id): Required<CustomerAsset> {
  // In another store than the member's own there are no cards to show, while services are still
  // looked up for the store asked for.
  const held = same(members.find(customerId)?.storeId, storeId) ? validCards(customerId) : []
  // `usesOf` serves as the filter: a sum of 0 is falsy, so used-up cards drop out. A card with
  // nothing but given uses stays.
  const assets = held.map(assetOf).filter(usesOf)
  const isPersonal = ({ itemType }: AssetEntry) => itemType === 'customer_personal_card'
  return {
    serviceItemList: servicesOf(customerId, storeId),
    cardItemList: assets.filter(asset => !isPersonal(asset)),
    personalCardItemList: assets.filter(isPersonal),
  }
}

/** With the given ones. */
const usesOf = ({ itemCount, sendCount = 0 }: AssetEntry) => itemCount + sendCount

type Given = ConvertOrderParams['selectAssetList'][number]

/**
 * The price is part of the identity, as services at different prices are different assets. It is
 * compared strictly, so `averageAmount` must come back as the same number that was shown as
 * `price`.
 */
const isSame = (asset: AssetEntry, given: Given) =>
  asset.cardNo === given.cardNo && same(asset.itemId, given.itemId) && asset.price === given.averageAmount

/** What goes of the member's own rows. */
function rowsOf({ cardNo, itemId, averageAmount: price, num }: Given, customerId: Id, storeId: Id) {
  if (cardNo)
    return validCards(customerId).flatMap(card => (card.cardNo === cardNo ? { id: card.id, num, isCard: true } : []))
  // One asset may stand for several rows, so the number is spread over them in order: giving up 4
  // of rows with 3 and 2 takes 3 and 1. Rows from which nothing is taken are dropped.
  let open = num
  return ownOf(customerId, storeId).flatMap(row => {
    const taken = isAlike(row, { itemId, price }) ? Math.min(open, row.count) : 0
    open -= taken
    return taken ? { id: row.id, num: taken, isCard: false } : []
  })
}

answer(getCustomerAsset, ({ customerId, storeId }) => heldBy(customerId, storeId))

const commandOf = (body: OfflineOrderCreateCmd) =>
  body.treatmentCardOrderSaveCmd ?? body.personalTreatmentCardOrderSaveCmd

/** What is paid on top of the assets. */
export const supplementOf = (body: OfflineOrderCreateCmd) => commandOf(body)?.convertOrderParams?.supplementAmount || 0

/** What an order has beyond others when it was made from assets; those must still be there. */
export function exchangeOf(body: OfflineOrderCreateCmd): Partial<SampleOrder> {
  const command = commandOf(body)
  // An ordinary order gets an empty object, so billing adds nothing to it and has no rows to give
  // up.
  if (!command?.convertOrderParams) return {}
  const { selectAssetList: given } = command.convertOrderParams
  const { userId, storeId } = command
  const held = heldBy(userId, storeId)
  // Finds the held asset for each chosen one. A card goes as one piece, so its number may be at
  // most 1; a service is limited by its uses. A choice that is gone, has another price or asks for
  // too much finds nothing and is missing in the result.
  const taken = (assets: AssetEntry[]) =>
    given.flatMap(one =>
      assets
        .filter(asset => isSame(asset, one) && one.num <= (asset.cardNo ? 1 : usesOf(asset)))
        .map(asset => ({ ...asset, num: one.num })),
    )
  // A card's amount is its price per use times its bought uses, so 125 and 8 give the 1000 again.
  // A private card counts as one piece, and its price is already the whole amount.
  const lists = {
    serviceList: taken(held.serviceItemList).map(({ itemName, itemImage: mainUrl, price, categoryName, num }) => ({
      itemName,
      residueAmount: times(price, num),
      serviceGoods: { goodsName: itemName, mainUrl, price, typeName: categoryName },
      serviceNum: num,
    })),
    cardList: taken(held.cardItemList).map(card => exchangedCard(card, times(card.price, card.itemCount))),
    personalList: taken(held.personalCardItemList).map(card => exchangedCard(card, card.price)),
  }
  // Fewer matches than choices means that at least one is no longer held as it was shown. The
  // whole exchange is refused then, not just that part.
  if (Object.values(lists).flat().length < given.length) refuse('资产已被兑换，请重新选择')
  return { given: given.flatMap(one => rowsOf(one, userId, storeId)), convertLinkRecordDataVo: lists }
}

/**
 * Puts an asset into the form in which orders show an exchanged card. `availableTimes` includes
 * the given uses, while `itemCount` holds the bought ones alone.
 */
function exchangedCard(asset: AssetEntry, salePrice: Money): ExchangedCard {
  const { itemId: cardId, itemName, itemImage: url, cardType: type, effectiveTime, itemCount, sendCount } = asset
  return {
    itemName,
    residueAmount: salePrice,
    cardResidueDay: Number(effectiveTime),
    cardDetail: {
      name: itemName,
      url,
      salePrice,
      effectiveTime: `${effectiveTime}天`,
      itemCount,
      cardId,
      type,
      source: 'order',
      availableTimes: usesOf(asset),
      serviceList: [{ itemCount, sendCount }],
    },
  }
}

export const visits: Visits = {
  'pages/singStore-staging/changeCard/create': {
    taps: [
      ...['选择客户', '林晓燕', '选择资产', '眼周护理', '十次卡', '确认'],
      ...['选择项目', '补水护理套卡', '确认', '销售人', '周敏', '确认'],
    ],
  },
  'pages/singStore-staging/changeCard/changeCard': {},
}
