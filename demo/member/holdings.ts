import type { Id } from '@/common/net/records/common'
import type { CustomerService, PayingCard, VerifyItem } from '@/common/net/records/verify'
import { now } from '@/common/utils/day'
import { exact, type Money, rounded, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { cards, services, suits } from '../catalogue/items'
import { newId, refuse } from '../kit/server'
import type { SampleOrder } from '../order/orders'
import { stores } from '../store/stores'
import { held, heldCards, ownServices, type SampleCard, uses, validCards } from './memberCards'

/** What members can consume: an order brings it, a consumption uses it up, and whoever takes that back returns it. */

export const serviceOf = (goodsId: unknown) => services.rows.find(one => same(one.goodsId, goodsId))

export const typeTexts = { common: '套卡', time: '时卡', degree: '次卡', course: '疗程卡' }

/** A card as it stands beside one of its services. */
function payingCard(
  { memberId, bought = {}, serviceGoods = [], orderId, usePrice, ...card }: SampleCard,
  goodsId: Id,
): PayingCard {
  const { itemCount = 0, sendCount = 0 } = serviceGoods.find(one => same(one.goodsId, goodsId)) ?? {}
  const counts = card.type !== 'degree' && {
    residueCount: itemCount,
    sendCount,
    itemCount: itemCount + sendCount,
    originalItemCount: bought[goodsId],
  }
  return { averageAmount: 0, ...card, cardType: typeTexts[card.type ?? 'common'], ...counts }
}

export function worthOf({ type, source, usePrice, averageAmount, salePrice, bought = {} }: SampleCard, goodsId: Id) {
  if (type === 'time' || !['order', 'convert'].includes(source ?? '')) return 0
  return Number(usePrice || averageAmount) || rounded(exact(salePrice).div(bought[goodsId] || 1))
}

function told(goodsId: Id) {
  const { goodsName: serviceName, mainUrl: itemImage, typeName: serviceType, price, serviceFee } = serviceOf(goodsId)!
  return { serviceId: goodsId, goodsId, serviceName, itemImage, serviceType, servicePrice: price ?? 0, serviceFee }
}

const own = (memberId: unknown, storeId: unknown) =>
  ownServices.rows.filter(one => same(one.memberId, memberId) && same(one.storeId, storeId) && one.count)

export function ownServicesOf(memberId: unknown, storeId: unknown): CustomerService[] {
  const rows = own(memberId, storeId)
  return [...new Set(rows.map(({ goodsId }) => goodsId))].map(goodsId => {
    const all = rows.filter(one => same(one.goodsId, goodsId))
    const service = told(goodsId)
    const prices = all.find(one => one.prices)?.prices ?? [service.servicePrice]
    return {
      ...service,
      residueCount: sum(all.map(({ count }) => count)),
      serviceItemList: prices.map(costAmount => ({ costAmount })),
    }
  })
}

/** Uses left of a service on a card; a time card has as many as one likes. */
const usesLeft = (card: PayingCard) =>
  card.type === 'time' ? 99 : ((card.type === 'degree' ? card.availableTimes : card.itemCount) ?? 0)

export function cardServicesOf(memberId: unknown, storeId: unknown): CustomerService[] {
  if (!same(storeId, 34)) return []
  const held = validCards(memberId)
  const goodsIds = new Set(held.flatMap(({ serviceGoods = [] }) => serviceGoods.map(({ goodsId }) => goodsId)))
  return [...goodsIds].flatMap(goodsId => {
    const supportCardList = held
      .filter(({ serviceGoods = [] }) => serviceGoods.some(one => same(one.goodsId, goodsId)))
      .map(card => payingCard(card, goodsId))
      .filter(usesLeft)
    if (!supportCardList.length) return []
    const cardNoPriceList = held.flatMap(({ cardNo, usePrice }) => (usePrice ? [{ cardNo, salePrice: usePrice }] : []))
    return [{ ...told(goodsId), residueCount: sum(supportCardList.map(usesLeft)), supportCardList, cardNoPriceList }]
  })
}

/** Takes services that were bought by themselves, and answers the orders that had brought them. */
export function takeOwn(memberId: unknown, storeId: unknown, goodsId: unknown, num: number) {
  let open = num
  const orderIds: Id[] = []
  for (const row of own(memberId, storeId).filter(one => same(one.goodsId, goodsId))) {
    const taken = Math.min(open, row.count)
    if (taken && row.orderId) orderIds.push(row.orderId)
    row.count -= taken
    open -= taken
  }
  if (open) refuse('剩余次数不足')
  return orderIds
}

function bookUse(card: SampleCard, amount: Money) {
  card.verifyPrice = sum([card.verifyPrice, amount])
  card.remainingBalance = sum([card.remainingBalance, -amount])
}

/** Takes uses of a card, the bought ones first, and answers what the record tells of it. */
export function takeUses(verifyId: Id, memberId: unknown, cardNo: string, goodsId: Id, num: number, amount: Money) {
  const card = validCards(memberId).find(one => one.cardNo === cardNo) ?? refuse('项目卡不存在或已失效')
  const service = card.serviceGoods?.find(one => same(one.goodsId, goodsId)) ?? refuse('该项目卡不含此服务项目')
  if (usesLeft(payingCard(card, goodsId)) < num) refuse('剩余次数不足')
  let origin = num
  if (card.type === 'degree') card.availableTimes = (card.availableTimes ?? 0) - num
  else if (card.type !== 'time') {
    origin = Math.min(num, service.itemCount ?? 0)
    service.itemCount = (service.itemCount ?? 0) - origin
    service.sendCount = (service.sendCount ?? 0) - (num - origin)
  }
  bookUse(card, amount)
  uses.add({
    verifyId,
    cardNo,
    goodName: service.goodName,
    goodsUrl: serviceOf(goodsId)?.mainUrl,
    verifyPrice: amount,
    storeName: stores.find(34)?.name ?? '',
    createTime: now(),
    verifyStatus: '0',
  })
  return { orderId: card.orderId, ...onCard(card, goodsId, origin, num - origin) }
}

/** A line's card after the line: `itemCount` are the bought uses alone. */
export function onCard(card: SampleCard, goodsId: Id, origin: number, sent = 0) {
  const cardVo = payingCard(card, goodsId)
  const kinds = [...Array<'origin'>(origin).fill('origin'), ...Array<'send'>(sent).fill('send')]
  return {
    verifyCode: card.cardNo,
    cardType: card.type,
    cardName: card.name,
    cardVo: { ...cardVo, itemCount: cardVo.residueCount },
    serviceItemList: kinds.map(cardUseType => ({ cardUseType })),
  } satisfies Partial<VerifyItem>
}

/** Gives back what a line has used up. */
export function giveBack(verifyId: Id, memberId: unknown, storeId: unknown, line: VerifyItem) {
  const { serviceId, num = 1, verifyCode, serviceItemList, servicePrice } = line
  const card = verifyCode && heldCards.rows.find(one => one.cardNo === verifyCode)
  if (!card) {
    const row = ownServices.rows.find(
      one => same(one.memberId, memberId) && same(one.storeId, storeId) && same(one.goodsId, serviceId),
    )
    if (row) row.count += num
    else if (serviceId)
      ownServices.add({ memberId: Number(memberId), storeId: Number(storeId), goodsId: serviceId, count: num })
    return
  }
  const sent = (serviceItemList ?? []).filter(({ cardUseType }) => cardUseType === 'send').length
  const service = card.serviceGoods?.find(one => same(one.goodsId, serviceId))
  if (card.type === 'degree') card.availableTimes = (card.availableTimes ?? 0) + num
  else if (service && card.type !== 'time') {
    service.itemCount = (service.itemCount ?? 0) + num - sent
    service.sendCount = (service.sendCount ?? 0) + sent
  }
  bookUse(card, -(servicePrice ?? 0))
  const use = uses.rows.find(one => same(one.verifyId, verifyId) && one.cardNo === verifyCode)
  if (use) uses.remove(use.id)
}

/** Either all that a write takes, or nothing. */
export function allOrNothing<Value>(others: { rows: object[] }[], run: () => Value): Value {
  const tables: { rows: object[] }[] = [ownServices, heldCards, uses, ...others]
  const before = tables.map(({ rows }) => structuredClone(rows))
  try {
    return run()
  } catch (error) {
    for (const [at, { rows }] of tables.entries()) rows.splice(0, rows.length, ...before[at]!)
    throw error
  }
}

const isFrom = (order: SampleOrder) => (row: { orderId?: Id }) => same(row.orderId, order.id)

/** An approved order: the member has what it sold. */
export function handOver(order: SampleOrder) {
  const { customerId, storeId, id: orderId, items, orderType, suitFlag, cardNo, isPersonal } = order
  if (!customerId || [...ownServices.rows, ...heldCards.rows].some(isFrom(order))) return
  const memberId = Number(customerId)
  if (orderType === 'service')
    for (const { goodsId, goodsNum = 1 } of items) {
      const rules = (suitFlag && suits.find(goodsId)?.suitRuleList) || []
      const chosen = rules.flatMap(rule => rule.suitRuleItemList.slice(0, rule.selectVal))
      const sold = chosen.length ? chosen.map(one => one.itemId) : [goodsId]
      for (const one of sold)
        if (one && serviceOf(one)) ownServices.add({ memberId, storeId, goodsId: one, count: goodsNum, orderId })
    }
  if (orderType === 'card')
    for (const [at, { itemId, goodsName, goodsPayPrice, goodsPrice, ...item }] of items.entries()) {
      const personal = isPersonal ? (item.treatmentCarMemberGoodsServiceList ?? []) : []
      const card = cards.find(itemId)
      heldCards.rows.push(
        held(newId(), memberId, card?.id ?? goodsName, {
          orderId,
          cardNo: (!at && cardNo) || `XK${Date.now() + at}`,
          salePrice: goodsPayPrice ?? goodsPrice,
          remainingBalance: goodsPayPrice ?? goodsPrice,
          ...(card?.type === 'degree' && {
            availableTimes: card.useCount,
            averageAmount: rounded(exact(goodsPayPrice ?? goodsPrice).div(card.useCount || 1)),
          }),
          ...(personal.length && {
            serviceGoods: personal.map(one => ({ ...one, goodsId: one.goodsId! })),
            bought: Object.fromEntries(personal.map(one => [one.goodsId, one.itemCount ?? 0])),
          }),
        }),
      )
    }
}

/** A refused or refunded order, or one that is written anew. */
export function takeAway(order: SampleOrder) {
  for (const { id } of ownServices.rows.filter(isFrom(order))) ownServices.remove(id)
  for (const { id } of heldCards.rows.filter(isFrom(order))) heldCards.remove(id)
}
