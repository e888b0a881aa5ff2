import { specValues } from '@/business/item/specText'
import { withSold } from '@/business/item/suitRules'
import { type BillingForm, type BillingKind, kindOf } from '@/business/order/billing/form'
import { receivedOf } from '@/business/order/billing/money'
import { priceAsSold, type SoldLine } from '@/business/order/billing/soldPrices'
import { getOrderEditParams } from '@/common/net/offlineOrderApi'
import { getOrderDetail, getServicePage, getSuitPage } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { BillingLineItem } from '@/common/net/records/item'
import type { BillingCustomer } from '@/common/net/records/member'
import type { OrderDetail, OrderEditItem, OrderEditView } from '@/common/net/records/order'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { pictureAt } from '@/common/net/upload'
import { listOf } from '@/common/utils/listOf'
import { isOn, same } from '@/common/utils/same'

/** An order as it was saved, turned back into the form that it was made with. */

export interface SavedOrder {
  kind: BillingKind
  detail: OrderDetail
  edit: OrderEditView
  suits: BillingLineItem[]
  lines: BillingLineItem[]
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
  const { data } = detail
  const kind = data?.order && kindOf(data.order)
  if (!succeeded(detail) || !data || !kind || !edit.data) return failed(detail)
  const order: SavedOrder = { kind, detail: data, edit: edit.data, suits: [], lines: [] }
  const where = { storeId: data.store?.id ?? storeId, customerId: customerOf(data).id }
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
  const sold = linesOf[kind](order)
  if (kind === '私人项目卡') {
    const found = await Promise.all(sold.map(({ line }) => findService(line, where)))
    const refused = found.find(reply => !succeeded(reply))
    if (refused) return failed(refused)
    for (const [at, one] of sold.entries()) one.offered = found[at]!.data
  }
  priceAsSold(kind, sold, formOf(order).received, data.order.totalPrice)
  order.lines = sold.map(({ line }) => line)
  return { code: 0, data: order }
}

/** The order of a private card tells nothing of what its services cost on the platform. */
async function findService(
  { goodsName: keyword = '', goodsId }: BillingLineItem,
  where: { storeId: Id; customerId: Id },
) {
  const reply = await getServicePage({ ...where, keyword, pageNo: 1, pageSize: 20, orderSource: '' })
  return { ...reply, data: listOf(reply.data?.records).find(one => same(one.goodsId, goodsId)) ?? null }
}

type Lines = (order: Omit<SavedOrder, 'lines'>) => SoldLine[]

const linesOf: Record<BillingKind, Lines> = {
  服务项目: ({ detail, edit }) =>
    detail.items.map(item => {
      const entry = entryOf(item, edit)
      const line = { ...item, buyNum: item.goodsNum }
      return { line, listed: item.goodsPrice, sent: entry?.changePrice, offered: entry?.service ?? null }
    }),

  项目卡: ({ detail, edit }) =>
    detail.items.map(({ cardType: type, goodsNum: buyNum, itemId: id, ...item }) => {
      const entry = listOf(edit.selectItem).find(one => same(one.id, id))
      const chosen = type === 'course' ? courseOf(entry) : { treatmentCardServices: entry?.treatmentCardServices }
      const line = { ...item, type, id, buyNum, ...chosen }
      return { line, listed: entry?.orderItemGoodsPrice ?? item.goodsPrice, sent: entry?.changePrice }
    }),

  私人项目卡: ({ detail, edit }) =>
    listOf(detail.items[0]?.treatmentCarMemberGoodsServiceList).map(service => {
      const { goodName: goodsName, itemCount: buyNum, sendCount: presentNum, price: listed } = service
      const entry = listOf(edit.selectItem?.[0]?.serviceGoods).find(({ goodsId }) => same(goodsId, service.goodsId))
      return { line: { ...service, goodsName, buyNum, presentNum }, listed, sent: entry?.changePrice }
    }),

  套装: order =>
    suitIdsOf(order.edit).map(id => {
      const entries = listOf(order.edit.selectItem).filter(entry => same(entry.suit?.id, id))
      const suit = order.suits.find(one => same(one.id, id))
      const own = ownItem(id, order)
      const line: BillingLineItem = {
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
      const sent = entries[0]?.changePrice
      return { line, listed: own?.goodsPrice ?? sent ?? suit?.salePrice, sent }
    }),

  商品: ({ detail: { items }, edit }) =>
    items.map((item, at) => {
      const { goodsId, goodsSpec = '{}', goodsPrice = 0, goodsNum: buyNum } = item
      // the same goods may have been sold in several specs
      const before = items.slice(0, at).filter(one => same(one.goodsId, goodsId)).length
      const entry = listOf(edit.selectItem).filter(one => same(one.goodsId, goodsId))[before]
      const data = { id: entry?.specPriceId ?? '', goodsSpec, goodsPrice }
      return { line: { ...item, buyNum, spec: { name: specValues(goodsSpec), data } }, sent: entry?.changePrice }
    }),

  充值: () => [],
}

/** Each once: a suit may have an entry for each of its rules. */
const suitIdsOf = ({ selectItem }: OrderEditView) => [
  ...new Set(listOf(selectItem).flatMap(({ suit }) => (suit ? [`${suit.id}`] : []))),
]

type SuitOrder = Pick<SavedOrder, 'detail' | 'suits'>

/** The items of the order may be the services of its suits instead. */
const ownItem = (id: Id, { detail }: SuitOrder) =>
  detail.items.find(({ goodsId, suitName }) => !suitName && same(goodsId, id))

/** All that the order itself tells of a suit. */
function goneSuit(id: Id, order: SuitOrder): BillingLineItem {
  const names = order.detail.items.flatMap(({ suitName }) => suitName ?? [])
  const goodsName = names.find(suitName => !order.suits.some(({ name }) => name === suitName))
  return { ...(ownItem(id, order) ?? { goodsName }), id, isGone: true }
}

/** A course card was sold for one of its services, with the uses and at the price that this had then. */
function courseOf(entry?: OrderEditItem): BillingLineItem {
  const [sold] = listOf(entry?.serviceGoods)
  const services = listOf(entry?.treatmentCardServices)
  const alike = services.filter(({ goodsId }) => same(goodsId, sold?.goodsId))
  const chosen =
    alike.find(({ itemCount }) => same(itemCount, sold?.originalItemCount)) ??
    (alike.length === 1 ? alike[0] : undefined)
  const itemCount = sold?.originalItemCount ?? chosen?.itemCount
  const price = sold?.changePrice ?? chosen?.salePrice
  return {
    price,
    treatmentCardServices: services.map(one =>
      one === chosen ? { ...one, itemCount, salePrice: price, isSelect: true } : { ...one, isSelect: false },
    ),
  }
}

/** What the order was made of, for one of its services. */
export const entryOf = ({ goodsId }: BillingLineItem, { selectItem }: OrderEditView) =>
  listOf(selectItem).find(({ serviceId }) => same(serviceId, goodsId))

export function formOf(order: SavedOrder): Partial<BillingForm> {
  const { kind, detail, edit, lines: service } = order
  const { order: saved, member } = detail
  // a recharge has none
  const item = detail.items?.[0]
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
