/*
 * Creates and edits orders, turns bookings into orders, and keeps the members' wallets in step
 * with them. `save` is the centre for new and edited orders: it gives back what an old version
 * held, lets `pay` take the new price, writes the order, then fills the wallet and hands over the
 * goods if the order is approved. Turning a booking into an order calls `pay` too but builds the
 * order itself. `editViews` remembers the selection behind each saved order, so that the edit form
 * can show it again.
 */
import { heldOfWallet } from '@/business/order/billing/money'
import { holdsMoney } from '@/business/order/states'
import { createOrder, editOrder, getMemberBalance, getOrderEditParams } from '@/common/net/offlineOrderApi'
import { bookingTransformOrder } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { GiftItem, Reward, SendReward } from '@/common/net/records/gift'
import type { OfflineOrderCreateCmd as Body, OrderEditItem, OrderEditView, OrderItem } from '@/common/net/records/order'
import { now } from '@/common/utils/day'
import { exact, type Money, sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import { goods, pricesOf } from '../catalogue/goods'
import { cards, services, suits } from '../catalogue/items'
import { coupons } from '../gift/coupons'
import type { Visits } from '../kit'
import { answer, refuse, sample } from '../kit/server'
import { fillWallet, giveUp, handOver, moveBalance, takeAway } from '../member/holdings'
import { members } from '../member/members'
import { staff } from '../staff/staff'
import { exchangeOf, supplementOf } from './exchange'
import { orders, type SampleOrder } from './orders'
import { sold } from './soldItems'

/** Billing: what moves in the members' wallets, and the order that comes of it. */

answer(getMemberBalance, id => {
  const member = members.find(id)
  return member ? { nickname: member.nickname, actualBalance: member.balance } : null
})

/**
 * The body carries its command under one of six names, depending on what is sold. One of them has
 * to be there, as `save` reads the result without a check.
 */
const commandOf = (body: Body) =>
  (body.serviceOrderSaveCmd ??
    body.treatmentCardOrderSaveCmd ??
    body.personalTreatmentCardOrderSaveCmd ??
    body.createOrderBySuitParams ??
    body.goodsOrderSaveCmd ??
    body.topOrderSaveCmd)!

/** Takes from the member's wallet what the pay mode leaves to it: given money goes last. */
export function pay(customerId: Id, payMode: string, price: Money): Partial<SampleOrder> {
  // An unknown customer counts as having nothing, so paying from the wallet is refused unless the
  // price is 0.
  const { balance: left = 0, presentAmount = 0 } = members.find(customerId) ?? {}
  // A wallet below zero counts as empty. Otherwise a split payment would take a negative share and
  // raise what is left to pay.
  const balance = Math.max(left, 0)
  const isSplit = payMode.endsWith('AndWallet')
  if (payMode === 'wallet' && exact(price).gt(balance)) refuse('余额不足')
  // A split takes as much as the wallet has, a pure wallet payment takes the whole price, and
  // other modes, a card among them, take nothing.
  const ofWallet = isSplit ? Math.min(balance, Number(price)) : payMode === 'wallet' ? price : 0
  // `presentAmount` is treated as a part of the balance, not as an addition to it. With a balance
  // of 50, of which 20 were given, a payment of 40 uses the 30 of the member's own and then 10
  // given: 20 + 40 - 50. A payment of 25 would yield -5, hence the lower limit of 0.
  const presentPaid = Math.max(sum([presentAmount, ofWallet, -balance]), 0)
  moveBalance(customerId, -ofWallet, -presentPaid)
  // In a split, `payPrice` is just the part paid outside the wallet: a price of 80 with 50 in the
  // wallet gives `payPrice` 30, `walletPayPrice` 50 and `groupPrice` 80. `presentPaid` is kept so
  // that `payBack` can restore the given part.
  return {
    payPrice: isSplit ? sum([price, -ofWallet]) : price,
    // an order that is saved anew may have been paid otherwise
    walletPayPrice: isSplit ? ofWallet : undefined,
    groupPrice: price,
    presentPaid,
  }
}

/** Gives back what an order holds: it is refused or refunded, or paid anew. */
export function unpay(order: SampleOrder) {
  takeAway(order)
  payBack(order)
}

/**
 * `holdsMoney` judges the order as it stands, so this has to run before the order's fields are
 * overwritten. An order that holds no money gives nothing back.
 */
function payBack(order: SampleOrder) {
  const { customerId = '', presentPaid = 0 } = order
  if (holdsMoney(order)) moveBalance(customerId, heldOfWallet(order, customerId), presentPaid)
}

/**
 * Looks up what a reward consists of. Services are found by `goodsId`, the others by their table
 * id, and goods carry just the spec that was picked. Whatever is no service, card or known goods
 * is looked up among the coupons. The `id` comes after the spread so that it stays the one that
 * was sent.
 */
function itemOf({ itemType, originalItemId: id, itemPrice: price, goodsSpecPriceId }: SendReward): Reward['item'] {
  if (!id) return null
  if (itemType === 'service') return { ...services.rows.find(one => same(one.goodsId, id)), id, price }
  if (itemType === 'card') return { ...cards.find(id), id, price }
  const one = itemType === 'goods' && goods.find(id)
  if (!one) return { ...(coupons.find(id) as GiftItem), id }
  const { name, imageUrl } = one
  return { id, name, imageUrl, goodsSpecPrices: pricesOf(one).filter(spec => spec.id === goodsSpecPriceId) }
}

/** What each order was made of, for whoever edits it. */
const editViews = sample<Record<Id, OrderEditView>>(() => ({}))
/**
 * Counts up for rewards that come without an id; the first gets 6901.
 */
let gifts = 6900

export const rewardsOf = (sendRewardList: SendReward[] = []): Reward[] =>
  sendRewardList.map(sent => ({
    id: sent.id ?? ++gifts,
    itemType: sent.itemType,
    itemCount: Number(sent.itemCount),
    item: itemOf(sent),
  }))

/**
 * Makes two sales comparable as text. Ids are turned into strings, so 34 equals '34', and a
 * missing customer equals an empty one. Reward ids count as well: a reward sent without its id is
 * numbered anew and makes the sale differ.
 */
const soldBy = ({ items, customerId, storeId, rewards }: Partial<SampleOrder>) =>
  JSON.stringify([items, `${customerId || ''}`, `${storeId}`, rewards])

function save(body: Body, old?: SampleOrder): SampleOrder {
  const command = commandOf(body)
  const { selectItem, ...what } = sold[body.createType](body)
  const customerId = 'userId' in command ? command.userId : command.customerId
  // An empty or zero `customPayPrice` falls through to the supplement of an exchange, which is 0
  // for orders that are none.
  const received = 'payPrice' in command ? command.payPrice : command.customPayPrice || supplementOf(body)
  const rewards = rewardsOf(body.sendRewardList)
  if (old) {
    // Has to come before `pay`, which sees the current balance. If an order took all 500 of a
    // wallet and is edited to cost 450, the 500 must be back first, or the new price would be
    // refused.
    payBack(old)
    // what was used of it stays used as long as it sells the same; a recharge has no items
    const sale = { ...what, customerId, storeId: command.storeId, rewards }
    if (!what.items.length || soldBy(old) !== soldBy(sale)) takeAway(old)
  }
  // Orders without a member are shown under the name 散客.
  const { nickname = '散客', mobilePhone, avatar } = members.find(customerId) ?? {}
  const counselor = staff.find(body.counselor)
  // Later fields win over those from `what`. The total is summed from the items, preferring
  // `goodsPayPrice` over the list price: two pieces at 90 instead of 100 make 180. A sale without
  // items totals what was received.
  const order = {
    ...what,
    ...pay(customerId, command.payMode, received),
    customerId: customerId || undefined,
    customerNickname: nickname,
    customerMobilePhone: mobilePhone,
    avatar,
    storeId: command.storeId,
    createTime: command.createTime,
    payTime: command.createTime,
    payMode: command.payMode,
    remark: command.remark,
    certificate: command.certificate.join(),
    convertFlag: body.convertFlag,
    revenueFlag: body.revenueFlag,
    totalPrice: what.items.length
      ? sum(what.items.map(item => times(item.goodsPayPrice ?? item.goodsPrice, item.goodsNum)))
      : received,
    sellers: command.sellers.map(one => ({ ...one, saleName: staff.find(one.saleId)?.name })),
    counselor: counselor?.id,
    counselorName: counselor?.name,
    rewards,
  }
  const fresh = {
    orderStatus: 'payed',
    examineStatus: body.isExamineAgree ? '1' : '0',
    refundStatus: 'un_apply',
    serviceStatus: 'not_served',
  }
  // An edited order that still holds money keeps its statuses, so an approved one stays approved.
  // One that holds none starts again with those in `fresh`. Assigning into `old` keeps its id and
  // code.
  const saved = old
    ? Object.assign(old, holdsMoney(old) ? {} : fresh, order)
    : orders.add({ orderCode: `KD${now().replace(/\D/g, '')}`, handleMethod: 1, ...fresh, ...order } as SampleOrder)
  editViews.value[saved.id] = {
    selectItem,
    rewards,
    certificate: command.certificate,
    orderSource: 'orderSource' in command ? command.orderSource : undefined,
  }
  fillWallet(saved)
  // A new order waits for approval unless the body says it is agreed already. Nothing is handed
  // over before that.
  if (same(saved.examineStatus, 1)) handOver(saved)
  return saved
}

answer(createOrder, body => {
  // Checks the assets before `save` touches wallets or orders, so a refused exchange changes
  // nothing. They are given up after the order exists.
  const exchange = exchangeOf(body)
  const { id } = Object.assign(save(body), exchange)
  giveUp(exchange.given)
  Object.assign(bookings.find(body.bookingId) ?? {}, { orderId: id })
  return { id }
})
answer(editOrder, body => ({ id: save(body, orders.find(body.orderId) ?? refuse('订单不存在')).id }))

answer(bookingTransformOrder, ({ bookingId, goodsId, userId, techId, payMode, remark }) => {
  // All lookups stand before `pay`, so a missing booking, service or member is refused before
  // money moves.
  const booking = bookings.find(bookingId) ?? refuse('预约不存在或已取消')
  if (booking.orderId) refuse('该预约已经转单')
  const service = services.rows.find(one => same(one.goodsId, goodsId)) ?? refuse('服务项目不存在')
  const { nickname, mobilePhone } = members.find(userId) ?? refuse('会员不存在')
  const price = service.price ?? 0
  const { id } = orders.add({
    ...pay(userId, payMode, price),
    orderCode: `YY${now().replace(/\D/g, '')}`,
    orderType: 'booking',
    orderStatus: 'payed',
    examineStatus: '0',
    refundStatus: 'un_apply',
    serviceStatus: 'not_served',
    storeId: booking.storeId,
    customerId: userId,
    customerNickname: nickname,
    customerMobilePhone: mobilePhone,
    techId,
    techName: staff.find(techId)?.name,
    receivingStatus: techId ? '1' : '0',
    techAppriseStatus: '0',
    tradeType: 'OFFLINE',
    handleMethod: 1,
    bookDate: booking.bookingDateTime.slice(0, 10),
    bookTime: booking.bookingDateTime.slice(11, 16),
    createTime: now(),
    payTime: now(),
    payMode,
    remark,
    totalPrice: price,
    items: [
      {
        goodsId,
        goodsName: service.goodsName,
        goodsImg: service.mainUrl,
        typeName: service.typeName,
        goodsNum: 1,
        goodsPrice: price,
      },
    ],
  } as Omit<SampleOrder, 'id'>)
  // Marks the booking as converted, which is what the check above looks at when it is sent again.
  booking.orderId = id
})

/** Of a course card the first service was chosen. */
function cardChosen({ itemId, cardType }: OrderItem): OrderEditItem {
  const { treatmentCardServices = [] } = cards.find(itemId) ?? {}
  const chosen = cardType === 'course' ? treatmentCardServices.slice(0, 1) : []
  const serviceGoods = chosen.map(({ goodsId, itemCount }) => ({ goodsId, originalItemCount: itemCount }))
  return { type: cardType, treatmentCardServices, serviceGoods }
}

/**
 * Orders keep the spec as text while the form needs the id of its price, so the text is looked up
 * again. Goods without a spec yield undefined.
 */
const specOf = ({ goodsId, goodsSpec }: OrderItem) => {
  const one = goodsSpec && goods.find(goodsId)
  return one ? pricesOf(one).find(spec => spec.goodsSpec === goodsSpec)?.id : undefined
}

/** A suit with the first services that each of its rules offers. */
const suitChosen = ({ id, suitRuleList }: (typeof suits.rows)[number]): OrderEditItem => ({
  suit: { id },
  goodsCount: 1,
  suitSelectList: suitRuleList?.flatMap(({ selectVal, suitRuleItemList }) =>
    suitRuleItemList.slice(0, selectVal).map(({ itemId: goodsId }) => ({ goodsId })),
  ),
})

// What `save` remembered comes first. For orders that never went through it, the selection is
// rebuilt from the items; a suit order shows the first suit of the catalogue.
answer(getOrderEditParams, id => {
  const { items, rewards, suitFlag } = orders.find(id) ?? refuse('订单不存在')
  const selectItem = suitFlag
    ? [suitChosen(suits.rows[0]!)]
    : items.map(item => ({
        ...item,
        ...(item.cardType && cardChosen(item)),
        id: item.itemId,
        serviceId: item.goodsId,
        service: services.rows.find(({ goodsId }) => same(goodsId, item.goodsId)),
        num: item.goodsNum,
        specPriceId: specOf(item),
      }))
  return editViews.value[id] ?? { selectItem, rewards }
})

export const visits: Visits = {
  'pages/singStore-home/billing/billing': {
    query: { form: { customer: { id: 501, customerName: '林晓燕' } } },
    taps: [
      '选择项目',
      '肌底焕活精华导入护理（加强）',
      '眼周护理',
      '确认',
      '销售人',
      '周敏',
      '阿依古丽·买买提江',
      '确认',
    ],
  },
}
