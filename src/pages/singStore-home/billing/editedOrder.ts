import { specValues } from '@/business/item/specText'
import { type BillingForm, type BillingKind, billingKinds } from '@/business/order/form'
import { changePrice } from '@/business/order/money'
import { getOrderEditParams } from '@/common/net/offlineOrderApi'
import { getOrderDetail, getSuitPage } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { BillingLineItem } from '@/common/net/records/item'
import type { BillingCustomer } from '@/common/net/records/member'
import type { Order, OrderDetail, OrderEditItem, OrderEditView } from '@/common/net/records/order'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { pictureAt } from '@/common/net/upload'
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
  if (kind === '套装') {
    const suitIds = (edit.data.selectItem ?? []).flatMap(({ suit }) => (suit ? [suit.id] : []))
    const suits = await getSuitPage({
      current: 1,
      size: 20,
      suitIds,
      storeId: detail.data.store?.id ?? storeId,
      customerId: customerOf(detail.data).id,
    })
    if (!succeeded(suits) || !suits.data) return failed(suits)
    order.suits = suits.data.records
  }
  order.lines = linesOf[kind](order)
  return { code: 0, data: order }
}

type Lines = (order: Omit<SavedOrder, 'lines'>) => BillingLineItem[]

const linesOf: Record<BillingKind, Lines> = {
  服务项目: ({ detail }) => detail.items.map(item => ({ ...item, buyNum: item.goodsNum })),

  项目卡: ({ detail }) =>
    detail.items.map(({ cardType, ...item }) => ({ ...item, type: cardType, id: item.itemId, buyNum: item.goodsNum })),

  私人项目卡: ({ detail }) =>
    (detail.items[0]?.treatmentCarMemberGoodsServiceList ?? []).map(service => ({
      ...service,
      goodsName: service.goodName,
      buyNum: service.itemCount,
      presentNum: service.sendCount,
    })),

  套装: ({ edit, suits }) =>
    suits.flatMap(suit => {
      const entries = (edit.selectItem ?? []).filter(entry => same(entry.suit?.id, suit.id))
      if (!entries.length) return []
      const chosen = entries.flatMap(entry => entry.suitSelectList ?? [])
      return {
        ...suit,
        checked: true,
        buyNum: entries[0]?.goodsCount ?? 1,
        suitRuleList: suit.suitRuleList?.map(rule => ({
          ...rule,
          suitRuleItemList: rule.suitRuleItemList.map(item => ({
            ...item,
            checked: chosen.some(({ goodsId }) => same(goodsId, item.itemId)),
          })),
        })),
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

/** Prices that were changed for this order alone; a company that doesn't change them one by one has none. */
function restorePrice(kind: BillingKind, line: BillingLineItem, edit: OrderEditView) {
  const ownCard = edit.selectItem?.[0]?.serviceGoods ?? []
  const entry = kind === '私人项目卡' ? ownCard.find(one => same(one.goodsId, line.goodsId)) : entryOf(kind, line, edit)
  const changed = entry?.changePrice
  if (changed !== undefined && changed !== null) changePrice(kind, line, changed || 0)
}

/** A course card with the one service that was chosen for it. */
function restoreCourse(line: BillingLineItem, edit: OrderEditView) {
  const entry = entryOf('项目卡', line, edit)
  if (!entry) return
  const [chosen] = entry.serviceGoods ?? []
  if (entry.type === 'course') line.oldPrice = entry.orderItemGoodsPrice
  line.treatmentCardServices = entry.treatmentCardServices?.map(service => ({
    ...service,
    isSelect:
      entry.type === 'course' && chosen
        ? same(service.goodsId, chosen.goodsId) && same(service.itemCount, chosen.originalItemCount)
        : service.isSelect,
  }))
}

/** Of a payment in two parts the order names the wallet's apart; the form holds both in one. */
const receivedOf = ({ payMode, payPrice, walletPayPrice }: Order): Money =>
  ['wxAndWallet', 'aliAndWallet'].includes(payMode ?? '') ? sum([payPrice, walletPayPrice]) : (payPrice ?? 0)

/** What the order took from a member's wallet. */
export function fromWallet({ customerId, payMode, payPrice, walletPayPrice }: Order, memberId: Id) {
  if (!same(customerId, memberId)) return 0
  return payMode === 'wallet' ? payPrice : walletPayPrice
}

export function formOf(order: SavedOrder, changesPrices: boolean): Partial<BillingForm> {
  const { detail, edit, lines: service } = order
  const { order: saved, member } = detail
  // a recharge has none
  const item = detail.items?.[0]
  const kind = kindOf(saved)
  for (const line of service) {
    if (changesPrices) restorePrice(kind, line, edit)
    if (kind === '项目卡') restoreCourse(line, edit)
  }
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
