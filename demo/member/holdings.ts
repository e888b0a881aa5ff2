/*
 * Moves what members own between orders, consumptions and refunds, writing straight into the
 * shared tables of services, cards, uses, scores and coupons. An approved order comes in through
 * `handOver`; `takeOwn` and `takeUses` consume, `giveBack` undoes one line of a consumption, and
 * `takeAway` removes whatever still bears the order's id. The flags `isHandedOver` and
 * `isInWallet` on the order keep goods and money from being moved twice. `allOrNothing` restores
 * the tables when a run throws, which matters where a function writes before it refuses.
 */
import { holdsMoney } from '@/business/order/states'
import type { Id } from '@/common/net/records/common'
import type { PromoCoupon } from '@/common/net/records/gift'
import type { TreatmentCard } from '@/common/net/records/item'
import type { HeldCardService, OrderItem } from '@/common/net/records/order'
import type { CustomerService, PayingCard, VerifyItem } from '@/common/net/records/verify'
import { $day, now } from '@/common/utils/day'
import { exact, type Money, rounded, sum, times } from '@/common/utils/money'
import { isOn, same } from '@/common/utils/same'
import { cards, services } from '../catalogue/items'
import { heldCoupons, heldFrom } from '../gift/coupons'
import { newId, refuse } from '../kit/server'
import type { SampleOrder } from '../order/orders'
import { stores } from '../store/stores'
import { held, heldCards, ownServices, type SampleCard, uses, validCards } from './memberCards'
import { members } from './members'
import { scores } from './scores'

/** What members can consume: an order brings it, a consumption uses it up, and whoever takes that back returns it. */

export const serviceOf = (goodsId: unknown) => services.rows.find(one => same(one.goodsId, goodsId))

export const typeTexts = { common: '套卡', time: '时卡', degree: '次卡', course: '疗程卡' }

/** A card as it stands beside one of its services. */
function payingCard(
  { memberId, bought = {}, serviceGoods = [], orderId, usePrice, ...card }: SampleCard,
  goodsId: Id,
): PayingCard {
  // A service that the card does not carry counts as 0 bought and 0 given uses.
  const { itemCount = 0, sendCount = 0 } = serviceGoods.find(one => same(one.goodsId, goodsId)) ?? {}
  // A `degree` card has one counter for all its services, so it gets no counts per service. For
  // the others `itemCount` includes the given uses here: 2 bought and 1 given make `residueCount`
  // 2 and `itemCount` 3.
  const counts = card.type !== 'degree' && {
    residueCount: itemCount,
    sendCount,
    itemCount: itemCount + sendCount,
    originalItemCount: bought[goodsId],
  }
  // The 0 stands before the card's own fields, so it is only a default for cards without an
  // average.
  return { averageAmount: 0, ...card, cardType: typeTexts[card.type ?? 'common'], ...counts }
}

/**
 * What one use is worth in money: nothing on a time card or on one that was not paid for, else the
 * card's own price per use, else its average, else the sale price spread over the bought uses. A
 * card sold for 800 with 8 uses of the service gives 100. The `|| 1` keeps a service without a
 * bought count from dividing by 0.
 */
export function worthOf({ type, source, usePrice, averageAmount, salePrice, bought = {} }: SampleCard, goodsId: Id) {
  if (type === 'time' || !['order', 'convert'].includes(source ?? '')) return 0
  return Number(usePrice || averageAmount) || rounded(exact(salePrice).div(bought[goodsId] || 1))
}

/**
 * The service must be in the catalogue, or taking its fields throws.
 */
function told(goodsId: Id) {
  const { goodsName: serviceName, mainUrl: itemImage, typeName: serviceType, price, serviceFee } = serviceOf(goodsId)!
  return { serviceId: goodsId, goodsId, serviceName, itemImage, serviceType, servicePrice: price ?? 0, serviceFee }
}

/**
 * Rows that are used up stay in the table but are left out here. The rows answered are the table's
 * own objects, which `takeOwn` relies on when it lowers their counts.
 */
export const ownOf = (memberId: unknown, storeId: unknown) =>
  ownServices.rows.filter(one => same(one.memberId, memberId) && same(one.storeId, storeId) && one.count)

/**
 * Several purchases of a service become one entry. Member 501 has two rows of service 7003 in
 * store 34, with counts 3 and 1 at 99.9 and 168: that makes 4 uses and two prices to choose from.
 * A row without prices counts at the catalogue price.
 */
export function ownServicesOf(memberId: unknown, storeId: unknown): CustomerService[] {
  const rows = ownOf(memberId, storeId)
  return [...new Set(rows.map(({ goodsId }) => goodsId))].map(goodsId => {
    const all = rows.filter(one => same(one.goodsId, goodsId))
    const service = told(goodsId)
    const prices = new Set(all.flatMap(one => one.prices ?? [service.servicePrice]))
    return {
      ...service,
      residueCount: sum(all.map(({ count }) => count)),
      serviceItemList: [...prices].map(costAmount => ({ costAmount })),
    }
  })
}

/** Uses left of a service on a card; a time card has as many as one likes. */
const usesLeft = (card: PayingCard) =>
  card.type === 'time' ? 99 : ((card.type === 'degree' ? card.availableTimes : card.itemCount) ?? 0)

export function cardServicesOf(memberId: unknown, storeId: unknown): CustomerService[] {
  // Cards are good in store 34 alone.
  if (!same(storeId, 34)) return []
  const held = validCards(memberId)
  const goodsIds = new Set(held.flatMap(({ serviceGoods = [] }) => serviceGoods.map(({ goodsId }) => goodsId)))
  return [...goodsIds].flatMap(goodsId => {
    // Cards with nothing left for the service drop out, and a service that no card can pay for is
    // not listed at all.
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
  // Goes through the rows in table order until enough is taken: 4 uses from rows of 3 and 1 empty
  // both.
  for (const row of ownOf(memberId, storeId).filter(one => same(one.goodsId, goodsId))) {
    const taken = Math.min(open, row.count)
    // Rows that give nothing are not reported, and neither are those that no order brought. An
    // order that brought two of the rows is named twice.
    if (taken && row.orderId) orderIds.push(row.orderId)
    row.count -= taken
    open -= taken
  }
  // The counts are already lowered at this point, so a caller that goes on after the refusal needs
  // `allOrNothing` around the call.
  if (open) refuse('剩余次数不足')
  return orderIds
}

/**
 * Shifts an amount from the card's balance to what was spent: 100 turns 1205.5 and 774.5 into
 * 1105.5 and 874.5. A negative amount shifts it back, as `giveBack` does.
 */
function bookUse(card: SampleCard, amount: Money) {
  card.verifyPrice = sum([card.verifyPrice, amount])
  card.remainingBalance = sum([card.remainingBalance, -amount])
}

/** Takes uses of a card, the bought ones first, and answers what the record tells of it. */
export function takeUses(verifyId: Id, memberId: unknown, cardNo: string, goodsId: Id, num: number, amount: Money) {
  // All three refusals come before the first write, so a refused call leaves the card as it was.
  const card = validCards(memberId).find(one => one.cardNo === cardNo) ?? refuse('项目卡不存在或已失效')
  const service = card.serviceGoods?.find(one => same(one.goodsId, goodsId)) ?? refuse('该项目卡不含此服务项目')
  if (usesLeft(payingCard(card, goodsId)) < num) refuse('剩余次数不足')
  // Stays at `num` for time cards and for those with one counter: all their uses count as bought.
  let origin = num
  if (card.type === 'degree') card.availableTimes = (card.availableTimes ?? 0) - num
  else if (card.type !== 'time') {
    // With 2 bought and 1 given use left, taking 3 sets `origin` to 2 and takes the third from the
    // given ones. The check above ensures that both together suffice.
    origin = Math.min(num, service.itemCount ?? 0)
    service.itemCount = (service.itemCount ?? 0) - origin
    service.sendCount = (service.sendCount ?? 0) - (num - origin)
  }
  // `amount` is for all uses of the call together; each row below gets its share, so 200 for 2
  // uses is 100 apiece.
  bookUse(card, amount)
  // One row for each use, because other code counts the rows to know how often a card was used.
  // The `verifyId` lets `giveBack` find them again.
  for (let nth = 0; nth < num; nth++)
    uses.add({
      verifyId,
      cardNo,
      goodName: service.goodName,
      goodsUrl: serviceOf(goodsId)?.mainUrl,
      verifyPrice: rounded(exact(amount).div(num)),
      storeName: stores.find(34)?.name ?? '',
      createTime: now(),
      verifyStatus: '0',
    })
  return { orderId: card.orderId, ...onCard(card, goodsId, origin, num - origin) }
}

/** A line's card after the line: `itemCount` are the bought uses alone. */
export function onCard(card: SampleCard, goodsId: Id, origin: number, sent = 0) {
  // Reads the card as it stands now, so it has to be called after the uses were taken.
  const cardVo = payingCard(card, goodsId)
  // One entry for each use: 2 bought and 1 given make origin, origin, send. `giveBack` counts the
  // `send` entries to know which counter each use returns to.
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
  // A line without a card number, or whose card is gone, is returned as a service of its own.
  const card = verifyCode && heldCards.rows.find(one => one.cardNo === verifyCode)
  if (!card) {
    // Searches the table itself and not `ownOf`, so that a row that was used up is found and
    // filled again. A new row is made only if there is none.
    const row = ownServices.rows.find(
      one => same(one.memberId, memberId) && same(one.storeId, storeId) && same(one.goodsId, serviceId),
    )
    if (row) row.count += num
    else if (serviceId)
      ownServices.add({ memberId: Number(memberId), storeId: Number(storeId), goodsId: serviceId, count: num })
    return
  }
  // Of 3 uses with one marked `send`, 2 go back to the bought ones and 1 to the given ones.
  const sent = (serviceItemList ?? []).filter(({ cardUseType }) => cardUseType === 'send').length
  const service = card.serviceGoods?.find(one => same(one.goodsId, serviceId))
  if (card.type === 'degree') card.availableTimes = (card.availableTimes ?? 0) + num
  else if (service && card.type !== 'time') {
    service.itemCount = (service.itemCount ?? 0) + num - sent
    service.sendCount = (service.sendCount ?? 0) + sent
  }
  // `servicePrice` is taken as the amount of the whole line; it is not multiplied by `num`.
  bookUse(card, -(servicePrice ?? 0))
  for (const use of uses.rows.filter(one => same(one.verifyId, verifyId) && one.cardNo === verifyCode))
    uses.remove(use.id)
}

/** Either all that a write takes, or nothing. */
export function allOrNothing<Value>(others: { rows: object[] }[], run: () => Value): Value {
  // Only these three tables and those in `others` are restored. A run that also changes members,
  // scores or coupons has to pass their tables in.
  const tables: { rows: object[] }[] = [ownServices, heldCards, uses, ...others]
  // The copies must be deep, since the functions above change rows in place.
  const before = tables.map(({ rows }) => structuredClone(rows))
  try {
    // `run` has to do its work synchronously: a promise that fails later is not caught here.
    return run()
  } catch (error) {
    // Refills the same array, so whoever holds `rows` sees the old state. The rows in it are
    // copies, so a row object fetched earlier no longer belongs to the table.
    for (const [at, { rows }] of tables.entries()) rows.splice(0, rows.length, ...before[at]!)
    throw error
  }
}

/** Of the balance a part was given. A recharge that is taken back after it was spent leaves a debt, but no given one. */
export function moveBalance(memberId: unknown, amount: Money, given: Money) {
  const member = members.find(memberId)
  if (!member) return
  // The balance has to be set first, as the next line caps the given part by it. From 100 with 20
  // given, taking back 150 with 20 given leaves a balance of -50 and a given part of 0.
  member.balance = sum([member.balance, amount])
  member.presentAmount = Math.max(Math.min(sum([member.presentAmount, given]), member.balance), 0)
}

/**
 * A recharge of 1000 with 200 on top moves 1200, of which 200 are given; a `way` of -1 takes the
 * same amounts back.
 */
const moveRecharge = ({ customerId, payPrice = 0, sendPrice = 0 }: SampleOrder, way: 1 | -1) =>
  moveBalance(customerId, times(sum([payPrice, sendPrice]), way), times(sendPrice, way))

/** What was billed can be spent at once; of the sample recharges, those are in the wallet that were approved. */
export function fillWallet(order: SampleOrder) {
  // The flag makes a second call do nothing, so billing and approval may both come through here.
  if (order.orderType !== 'recharge' || order.isInWallet) return
  order.isInWallet = true
  moveRecharge(order, 1)
}

/** Assets that go for a card, or come back. */
export function giveUp(given: SampleOrder['given'] = [], isBack = false) {
  // The ids are those of the held rows, not of the goods. A card goes or returns as a whole by its
  // status, and `num` matters for services alone.
  for (const { id, num, isCard } of given) {
    const card = isCard && heldCards.find(id)
    const service = !isCard && ownServices.find(id)
    if (card) card.status = isBack ? '1' : '2'
    if (service) service.count += isBack ? num : -num
  }
}

/** A card as it was sold, or given. */
function soldCard(item: OrderItem, payTime?: string): Partial<SampleCard> {
  // The price paid comes first, the listed one is the fallback; it becomes both the sale price and
  // the opening balance of the card.
  const { itemId, goodsName: name, goodsImg: url, goodsPrice, goodsPayPrice: salePrice = goodsPrice } = item
  const { type, useCount, ...card }: Partial<TreatmentCard> = cards.find(itemId) ?? {}
  // A validity on the order line wins over that of the catalogue. 30 days from a payment on 1
  // January last to the end of 31 January; without days the catalogue's fixed date holds, and
  // without either the time stays empty.
  const days = item.periodOfValidity ?? card.periodOfValidity
  const lastDay = days ? $day(payTime).add(days, 'day').format('YYYY-MM-DD') : card.periodOfValidityDate
  const all: HeldCardService[] = item.treatmentCarMemberGoodsServiceList ?? card.treatmentCardServices ?? []
  // A course card keeps its first service only, and its average below is reckoned from that one's
  // count.
  const services = type === 'course' ? all.slice(0, 1) : all
  const count = type === 'degree' ? useCount : type === 'course' && services[0]?.itemCount
  return {
    name,
    url,
    salePrice,
    remainingBalance: salePrice,
    effectiveTime: lastDay ? `${lastDay} 23:59:59` : '',
    serviceGoods: services.map(one => ({ ...one, goodsId: one.goodsId! })),
    bought: Object.fromEntries(services.map(one => [one.goodsId, one.itemCount ?? 0])),
    ...(type === 'degree' && { availableTimes: useCount }),
    // of other kinds the app works it out by itself
    ...(count && { averageAmount: rounded(exact(salePrice).div(count)) }),
  }
}

/** An approved order: the member has what it sold, and its gifts. */
export function handOver(order: SampleOrder) {
  const { customerId, storeId, id: orderId, items, orderType, cardNo, isPersonal, rewards = [], payTime } = order
  // The flag is set before anything is brought, so approving an order again adds nothing until
  // `takeAway` clears it.
  if (!customerId || order.isHandedOver) return
  order.isHandedOver = true
  const memberId = Number(customerId)
  // A price of 0 is kept as a price, which makes gifts worth nothing; with no price at all the row
  // would count at the catalogue price.
  const bring = (goodsId: Id, count: number, price?: Money) =>
    ownServices.add({ memberId, storeId, goodsId, count, orderId, ...(price !== undefined && { prices: [price] }) })
  // `more` is spread last, so a card number or source given by the caller wins over what the sale
  // says.
  const bringCards = (item: OrderItem, more: Partial<SampleCard>) => {
    for (let nth = 0; nth < (item.goodsNum ?? 1); nth++)
      heldCards.rows.push(
        held(newId(), memberId, item.itemId ?? item.goodsName, { orderId, ...soldCard(item, payTime), ...more }),
      )
  }

  fillWallet(order)
  for (const [at, item] of items.entries()) {
    const { goodsId, goodsNum = 1, goodsPrice, goodsPayPrice = goodsPrice } = item
    // The order's own card number goes to the first line alone; other lines keep the number made
    // from the new id.
    if (orderType === 'card') bringCards(item, { isPersonal: isOn(isPersonal), ...(!at && cardNo && { cardNo }) })
    if (orderType !== 'service') continue
    // a suit brings what was chosen in it, each with a share in its price
    const chosen = item.treatmentCarMemberGoodsServiceList
    // The list price of everything chosen is the base for the shares. Two uses at 100 and one at
    // 200 list at 400; if 300 was paid, they count 75, 75 and 150.
    const listed = sum((chosen ?? []).map(one => times(one.price, one.itemCount)))
    for (const { goodsId: id, itemCount = 1, price } of chosen ?? [])
      bring(
        id!,
        itemCount * goodsNum,
        rounded(
          exact(price)
            .times(exact(goodsPayPrice))
            .div(listed || 1),
        ),
      )
    if (!chosen && goodsId) bring(goodsId, goodsNum, goodsPayPrice)
  }
  for (const { itemType, itemCount = 1, item } of rewards) {
    // Scores come before the check for an `item`, since they need none.
    if (itemType === 'score') {
      const score = { type: orderType, incomeType: 1, scoreValue: itemCount, createTime: now() }
      scores.add({ ...score, customerId: memberId, orderId })
    }
    if (!item) continue
    if (itemType === 'service') bring(item.id, itemCount, 0)
    if (itemType === 'card')
      bringCards(
        { itemId: item.id, goodsName: item.name ?? '', goodsNum: itemCount, goodsPrice: 0 },
        { source: 'system' },
      )
    if (itemType === 'coupon')
      for (let nth = 0; nth < itemCount; nth++)
        heldCoupons.add({ ...heldFrom(item as PromoCoupon), customerId: memberId, orderId })
  }
}

/** A refused or refunded order, or one that sells something else by now. */
export function takeAway(order: SampleOrder) {
  // An order without the flag counts as in the wallet if it was approved and holds money. A flag
  // of false, as set below, is not replaced by this default.
  const { isInWallet = same(order.examineStatus, 1) && holdsMoney(order) } = order
  if (order.orderType === 'recharge' && isInWallet) moveRecharge(order, -1)
  for (const table of [ownServices, heldCards, scores, heldCoupons])
    for (const { id } of table.rows.filter((row: { orderId?: Id }) => same(row.orderId, order.id))) table.remove(id)
  // Has to run before `given` is cleared in the next line, or the assets given up for the order
  // would not come back.
  giveUp(order.given, true)
  // With the flags down the order can be approved and handed over afresh.
  Object.assign(order, { isHandedOver: false, isInWallet: false, given: undefined })
}
