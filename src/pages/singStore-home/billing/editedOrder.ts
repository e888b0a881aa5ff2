import { specValues } from '@/business/item/specText'
import { withSold } from '@/business/item/suitRules'
import { type BillingForm, type BillingKind, billingKinds } from '@/business/order/form'
import { restorePrices } from '@/business/order/money'
import { getOrderEditParams } from '@/common/net/offlineOrderApi'
import { getOrderDetail, getServicePage, getSuitPage } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { BillingLineItem } from '@/common/net/records/item'
import type { BillingCustomer } from '@/common/net/records/member'
import type { Order, OrderDetail, OrderEditItem, OrderEditView } from '@/common/net/records/order'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { pictureAt } from '@/common/net/upload'
import { listOf } from '@/common/utils/listOf'
import { type Money, sum } from '@/common/utils/money'
import { isOn, same } from '@/common/utils/same'

/** An order as it was saved, turned back into the form that it was made with. */

export interface SavedOrder {
  detail: OrderDetail
  edit: OrderEditView
  suits: BillingLineItem[]
  lines: BillingLineItem[]
}

function kindOf({ orderType, suitFlag, isPersonal }: Order): BillingKind {
  if (orderType === 'service' && isOn(suitFlag)) return '套装'
  if (orderType === 'card' && isOn(isPersonal)) return '私人项目卡'
  return (Object.keys(billingKinds) as BillingKind[]).find(kind => billingKinds[kind].createType === orderType)!
}

function customerOf({ member, order }: OrderDetail): BillingCustomer {
  const isWalkIn = isOn(member?.freeFlag)
  return {
    id: isWalkIn ? '' : (order.customerId ?? ''),
    freeFlag: member?.freeFlag,
    customerAvatar: member?.avatar,
    customerName: member?.customerNickname || (isWalkIn ? '散客' : ''),
    customerPhone: member?.customerMobilePhone,
  }
}

const failed = (reply: ApiReply): ApiReply<never> => ({ code: -1, msg: reasonOf(reply) })

/** The order with all that it was made of. It comes whole or not at all: the next save would lose what is missing. */
export async function orderDetails(orderId: Id, storeId: Id): Promise<ApiReply<SavedOrder>> {
  const [detail, edit] = await Promise.all([getOrderDetail(orderId), getOrderEditParams(orderId)])
  if (!succeeded(detail) || !detail.data?.order || !edit.data) return failed(detail)
  const order: SavedOrder = { detail: detail.data, edit: edit.data, suits: [], lines: [] }
  const kind = kindOf(detail.data.order)
  const where = { storeId: detail.data.store?.id ?? storeId, customerId: customerOf(detail.data).id }
  if (kind === '套装') {
    const suitIds = suitIdsOf(edit.data)
    const suits = await getSuitPage({
      current: 1,
      size: Math.max(20, suitIds.length),
      suitIds,
      ...where,
    })
    if (!succeeded(suits) || !suits.data) return failed(suits)
    order.suits = listOf(suits.data.records)
  }
  order.lines = linesOf[kind](order)
  if (kind === '私人项目卡') order.lines = await Promise.all(order.lines.map(line => asOffered(line, where)))
  const sold = order.lines.map(line => soldFor(kind, line, order.edit))
  restorePrices(kind, order.lines, sold, formOf(order).received)
  return { code: 0, data: order }
}

/** A service with its prices of today: the order of a private card tells of none that the platform has. */
async function asOffered(line: BillingLineItem, where: { storeId: Id; customerId: Id }): Promise<BillingLineItem> {
  const keyword = line.goodsName ?? ''
  const { data } = await getServicePage({ ...where, keyword, pageNo: 1, pageSize: 20, orderSource: '' })
  const offered = listOf(data?.records).find(({ goodsId }) => same(goodsId, line.goodsId))
  return { ...line, price: offered?.price ?? line.price, terracePrice: offered?.terracePrice }
}

type Lines = (order: Omit<SavedOrder, 'lines'>) => BillingLineItem[]

const linesOf: Record<BillingKind, Lines> = {
  服务项目: ({ detail, edit }) =>
    detail.items.map(item => {
      const { price, terracePrice } = entryOf('服务项目', item, edit)?.service ?? {}
      return { ...item, price, terracePrice, buyNum: item.goodsNum }
    }),

  项目卡: ({ detail, edit }) =>
    detail.items.map(({ cardType, ...item }) => {
      const card: BillingLineItem = { ...item, type: cardType, id: item.itemId, buyNum: item.goodsNum }
      const entry = entryOf('项目卡', card, edit)
      return {
        ...card,
        ...(cardType === 'course' ? courseOf(card, entry) : { treatmentCardServices: entry?.treatmentCardServices }),
      }
    }),

  私人项目卡: ({ detail }) =>
    (detail.items[0]?.treatmentCarMemberGoodsServiceList ?? []).map(service => ({
      ...service,
      goodsName: service.goodName,
      buyNum: service.itemCount,
      presentNum: service.sendCount,
    })),

  套装: order =>
    suitIdsOf(order.edit).map(id => {
      const entries = listOf(order.edit.selectItem).filter(entry => same(entry.suit?.id, id))
      const suit = order.suits.find(one => same(one.id, id))
      return {
        ...(suit ?? goneSuit(id, order)),
        checked: true,
        buyNum: entries[0]?.goodsCount ?? 1,
        suitRuleList:
          suit &&
          withSold(
            suit.suitRuleList,
            entries.flatMap(entry => listOf(entry.suitSelectList).map(({ goodsId }) => goodsId)),
          ),
      }
    }),

  商品: ({ detail: { items }, edit }) =>
    items.map((item, at) => {
      const { goodsId, goodsSpec = '{}', goodsPrice = 0 } = item
      // the same goods may have been sold in several specs
      const before = items.slice(0, at).filter(one => same(one.goodsId, goodsId)).length
      const id = (edit.selectItem ?? []).filter(one => same(one.goodsId, goodsId))[before]?.specPriceId ?? ''
      return {
        ...item,
        buyNum: item.goodsNum,
        spec: { name: specValues(goodsSpec), data: { id, goodsSpec, goodsPrice } },
      }
    }),

  充值: () => [],
}

/** Each once: a suit may have an entry for each of its rules. */
const suitIdsOf = ({ selectItem }: OrderEditView) => [
  ...new Set(listOf(selectItem).flatMap(({ suit }) => (suit ? [`${suit.id}`] : []))),
]

/** All that the order itself tells of a suit, whose items may be its services. */
function goneSuit(id: Id, { detail: { items }, suits }: Pick<SavedOrder, 'detail' | 'suits'>): BillingLineItem {
  const names = items.flatMap(({ suitName }) => suitName ?? [])
  const goodsName = names.find(suitName => !suits.some(({ name }) => name === suitName))
  return { ...(items.find(one => same(one.goodsId, id)) ?? { goodsName }), id, isGone: true }
}

/** A course card was sold for one of its services, with as many uses as that had then. */
function courseOf({ goodsPrice }: BillingLineItem, entry?: OrderEditItem): BillingLineItem {
  const [sold] = listOf(entry?.serviceGoods)
  const services = listOf(entry?.treatmentCardServices)
  const alike = services.filter(({ goodsId }) => same(goodsId, sold?.goodsId))
  const chosen =
    alike.find(({ itemCount }) => same(itemCount, sold?.originalItemCount)) ??
    (alike.length === 1 ? alike[0] : undefined)
  const itemCount = sold?.originalItemCount ?? chosen?.itemCount
  return {
    price: chosen?.salePrice,
    goodsPrice: entry?.orderItemGoodsPrice ?? goodsPrice,
    treatmentCardServices: services.map(one =>
      one === chosen ? { ...one, itemCount, isSelect: true } : { ...one, isSelect: false },
    ),
  }
}

/** What the order was made of, for one of its lines. */
export function entryOf(kind: BillingKind, line: BillingLineItem, { selectItem }: OrderEditView) {
  const isIts: Partial<Record<BillingKind, (entry: OrderEditItem) => boolean>> = {
    服务项目: ({ serviceId }) => same(serviceId, line.goodsId),
    项目卡: ({ id }) => same(id, line.id),
    套装: ({ suit }) => same(suit?.id, line.id),
    商品: ({ specPriceId }) => Boolean(line.spec && same(specPriceId, line.spec.data.id)),
  }
  return selectItem?.find(isIts[kind] ?? (() => false))
}

function soldFor(kind: BillingKind, line: BillingLineItem, edit: OrderEditView) {
  const ownCard = listOf(edit.selectItem?.[0]?.serviceGoods)
  const entry = kind === '私人项目卡' ? ownCard.find(one => same(one.goodsId, line.goodsId)) : entryOf(kind, line, edit)
  return entry?.changePrice
}

/** Of a payment in two parts the order names the wallet's apart; the form holds both in one. */
const receivedOf = ({ payMode, payPrice, walletPayPrice }: Order): Money =>
  ['wxAndWallet', 'aliAndWallet'].includes(payMode ?? '') ? sum([payPrice, walletPayPrice]) : (payPrice ?? 0)

export function formOf(order: SavedOrder): Partial<BillingForm> {
  const { detail, edit, lines: service } = order
  const { order: saved, member } = detail
  // a recharge has none
  const item = detail.items?.[0]
  const kind = kindOf(saved)
  const ownCard: Partial<BillingForm> = {
    cardName: saved.treatmentCardName ?? '',
    received: saved.totalPrice ?? '',
    validity: item?.periodOfValidity ?? '',
    privateImg: item?.goodsImg ? [pictureAt(item.goodsImg)] : [],
  }
  return {
    customer: customerOf(detail),
    billingTime: saved.createTime,
    billingType: kind,
    service,
    payArrayType: saved.payMode ?? '',
    salesman: (saved.sellers ?? []).map(({ saleId, saleName = '', amount }) => ({
      id: saleId,
      name: saleName,
      amount,
    })),
    performance: member?.counselor ? { id: member.counselor, name: member.counselorName ?? '' } : '',
    orderType: ['服务项目', '私人项目卡'].includes(kind) ? '' : (edit.orderSource ?? ''),
    credentials: (edit.certificate ?? []).map(pictureAt),
    remark: saved.remark ?? '',
    ...(kind === '私人项目卡' && ownCard),
    ...(kind === '充值' && { recharge: saved.payPrice ?? '', present: saved.sendPrice ?? '' }),
    ...(!['私人项目卡', '充值'].includes(kind) && { received: receivedOf(saved) }),
  }
}
