import { getCustomerAsset } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { AssetEntry, CustomerAsset } from '@/common/net/records/member'
import type { ConvertOrderParams, ExchangedCard, OfflineOrderCreateCmd } from '@/common/net/records/order'
import { type Money, times } from '@/common/utils/money'
import { cards, services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, refuse, sample } from '../kit/server'
import { orders, type SampleOrder } from './orders'

/** What members hold and can give up for a card. An exchange order takes it away, and brings it back when it goes. */

type Held = Required<CustomerAsset>

function service(at: number, price: number, itemCount: number): AssetEntry {
  const {
    goodsId: itemId,
    goodsName: itemName,
    mainUrl: itemImage,
    typeName: categoryName,
    mostUsedFlag,
  } = services.rows[at]!
  return { itemId, itemType: 'customer_service', itemName, itemImage, price, itemCount, categoryName, mostUsedFlag }
}

function card(
  at: number,
  cardNo: string,
  more: Pick<AssetEntry, 'price' | 'itemCount'> & Partial<AssetEntry>,
): AssetEntry {
  const {
    id: itemId,
    name: itemName,
    url: itemImage,
    type: cardType,
    periodOfValidity: effectiveTime,
    treatmentCardServices: serviceGoods,
  } = cards.rows[at]!
  const shown = { itemName, itemImage, cardType, effectiveTime, serviceGoods, source: 'order' }
  return { itemId, itemType: 'customer_card', ...shown, cardNo, ...more }
}

const own = { itemType: 'customer_personal_card', itemId: 7801, itemName: '生日礼遇私享卡' }

const bought = sample<Record<Id, Held>>(() => ({
  501: {
    serviceItemList: [service(0, 298, 5), service(2, 99.9, 3), service(2, 168, 1)],
    cardItemList: [
      card(2, 'XK20260105905', { price: 128.88, itemCount: 10, sendCount: 2, mostUsedFlag: 1 }),
      card(2, 'XK20261011007', { price: 128.88, itemCount: 6 }),
    ],
    personalCardItemList: [card(0, 'SR20260519003', { ...own, price: 800, itemCount: 8, sendCount: 1 })],
  },
  502: {
    serviceItemList: [service(5, 268, 4)],
    cardItemList: [card(0, 'XK20260801001', { price: 247.5, itemCount: 8 })],
    personalCardItemList: [],
  },
  506: {
    serviceItemList: [{ ...service(8, 20, 3), sendCount: 2 }],
    cardItemList: [
      card(0, 'XK20260902004', { price: 30, itemCount: 10, sendCount: 2 }),
      card(1, 'XK20261103002', { price: 0, itemCount: 1 }),
    ],
    personalCardItemList: [card(4, 'SR20260902001', { ...own, price: 660, itemCount: 1, source: 'gift' })],
  },
}))

type Given = ConvertOrderParams['selectAssetList'][number]
interface ExchangeOrder extends SampleOrder {
  given?: Given[]
}

/** With the given ones, which go first. */
const usesOf = ({ itemCount, sendCount = 0 }: AssetEntry) => itemCount + sendCount

const isSame = (asset: AssetEntry, given: Given) =>
  asset.cardNo === given.cardNo && `${asset.itemId}` === `${given.itemId}` && asset.price === given.averageAmount

function heldBy(customerId: Id): Held {
  const gone = orders.rows.flatMap((order: ExchangeOrder) =>
    `${order.customerId}` === `${customerId}` ? (order.given ?? []) : [],
  )
  const left = (assets: AssetEntry[] = []) =>
    assets.flatMap(asset => {
      const taken = gone.filter(given => isSame(asset, given))
      if (asset.cardNo) return taken.length ? [] : [asset]
      const uses = taken.reduce((count, { num }) => count - num, usesOf(asset))
      const itemCount = Math.min(asset.itemCount, uses)
      return uses > 0 ? [{ ...asset, itemCount, sendCount: uses - itemCount }] : []
    })
  const { serviceItemList, cardItemList, personalCardItemList } = bought.value[customerId] ?? {}
  return {
    serviceItemList: left(serviceItemList),
    cardItemList: left(cardItemList),
    personalCardItemList: left(personalCardItemList),
  }
}

answer(getCustomerAsset, ({ customerId, storeId }) => (`${storeId}` === '34' ? heldBy(customerId) : {}))

const commandOf = (body: OfflineOrderCreateCmd) =>
  body.treatmentCardOrderSaveCmd ?? body.personalTreatmentCardOrderSaveCmd

/** What is paid on top of the assets. */
export const supplementOf = (body: OfflineOrderCreateCmd) => commandOf(body)?.convertOrderParams?.supplementAmount || 0

/** What an order has beyond others when it was made from assets; those must still be there. */
export function exchangeOf(body: OfflineOrderCreateCmd): Partial<ExchangeOrder> {
  const command = commandOf(body)
  if (!command?.convertOrderParams) return {}
  const { selectAssetList: given } = command.convertOrderParams
  const held = heldBy(command.userId)
  const taken = (assets: AssetEntry[]) =>
    given.flatMap(one =>
      assets
        .filter(asset => isSame(asset, one) && one.num <= (asset.cardNo ? 1 : usesOf(asset)))
        .map(asset => ({ ...asset, num: one.num })),
    )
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
  if (Object.values(lists).flat().length < given.length) refuse('资产已被兑换，请重新选择')
  return { given, convertLinkRecordDataVo: lists }
}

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
