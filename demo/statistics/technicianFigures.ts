/*
 * Works out a technician's commissions, sales, target and consumption records from the shared
 * order and consumption tables at the time of each request. soldBy and servedBy pick the
 * technician's rows, isWithin narrows them to a span of days, and the handlers sum or page what is
 * left. recordsOf brings orders, consumptions, coupons and gifts into one record shape, so that
 * the statistics and the list rest on the same records. Requests that name no technician go on to
 * the figures of the stores. Coupons and gifts are fixed samples, the same for each technician.
 */
import {
  getConsumePageStore,
  getConsumeStatistics,
  getOSTargetStatistics,
  getTechCommissionStatistics,
  getTechSaleStatistics,
} from '@/common/net/dashboardApi'
import type { Id } from '@/common/net/records/common'
import type { StoreBill, StoreBillsQuery } from '@/common/net/records/operatorRankings'
import type { ConsumeKind, ConsumeRecord, TargetQuery } from '@/common/net/records/technicianFigures'
import type { VerifyConsume } from '@/common/net/records/verify'
import { $day, today } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, rounded, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { coupons } from '../gift/coupons'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members } from '../member/members'
import { orders, type SampleOrder } from '../order/orders'
import water from '../pictures/water.svg?inline'
import { me } from '../staff/people'
import { ago as hoursAgo } from '../store/openingHours'
import { consumptions } from '../verify/consumptions'
import { targetOf } from './companyFigures'
import { consumedBy, storesConsumed } from './storesConsumed'

/** What each technician has sold and served: read off the orders and consumptions, so a new one counts at once. */

interface Span {
  /**
   * Both days belong to the span, and a missing one leaves its side open.
   */
  beginDate?: string
  endDate?: string
}

/**
 * Compares text, which works because YYYY-MM-DD sorts by date. An open end becomes '9', which
 * sorts after any date that begins with 2, and an open beginning is '', which sorts before
 * everything. A record without a time passes only if the span has no beginning.
 */
const isWithin = (time = '', { beginDate = '', endDate = '' }: Span) =>
  time.slice(0, 10) >= beginDate && time.slice(0, 10) <= (endDate || '9')

/**
 * For month and year the current calendar month or year replaces whatever days were sent. With any
 * other dateType the given days stand.
 */
const spanOf = ({ dateType, ...days }: Span & { dateType?: string }): Span => {
  if (dateType !== 'month' && dateType !== 'year') return days
  return {
    beginDate: $day().startOf(dateType).format('YYYY-MM-DD'),
    endDate: $day().endOf(dateType).format('YYYY-MM-DD'),
  }
}
/**
 * A function and not a constant, so the day is right even if the program runs past midnight.
 */
const ofToday = (): Span => ({ beginDate: today(), endDate: today() })

/**
 * Rules out certain statuses instead of listing the good ones: an order with an unfinished refund
 * still counts, and so does a status that isn't named here.
 */
const isPaid = ({ orderStatus, refundStatus }: SampleOrder) =>
  !['un_pay', 'paying', 'cancel'].includes(`${orderStatus}`) && refundStatus !== 'finished'
/**
 * An order with several sellers is found for each of them. Orders without sellers belong to nobody
 * here.
 */
export const soldBy = (techId: unknown) =>
  orders.rows.filter(order => isPaid(order) && order.sellers?.some(({ saleId }) => same(saleId, techId)))
/**
 * The seller's own amount in this order, not the order's price; 0 for someone who isn't among the
 * sellers.
 */
export const commissionOf = (order: SampleOrder, techId: unknown) =>
  order.sellers?.find(({ saleId }) => same(saleId, techId))?.amount ?? 0

/** Those that were taken back don't count. */
export const servedBy = (techId: unknown) =>
  consumptions.rows.filter(
    ({ techList, verifyStatus }) => !same(verifyStatus, 2) && listOf(techList).some(({ id }) => same(id, techId)),
  )
/**
 * Finds the technician's own fee among those who took part, and 0 if they didn't, so it can be
 * summed without a check.
 */
export const feeOf = ({ techList }: VerifyConsume, techId: unknown) =>
  listOf(techList).find(({ id }) => same(id, techId))?.serviceFee ?? 0

// The fields that begin with "month" follow the span asked for: with dateType year they hold the
// year, and with given days they hold those days. The fields that begin with "day" are about today
// whatever is asked.
answer(getTechCommissionStatistics, query => {
  const { technicianId } = query
  // Gives sales first and services second; the two destructurings below rely on that order.
  const told = (span: Span) => [
    sum(soldBy(technicianId).map(order => (isWithin(order.createTime, span) ? commissionOf(order, technicianId) : 0))),
    sum(servedBy(technicianId).map(one => (isWithin(one.createTime, span) ? feeOf(one, technicianId) : 0))),
  ]
  const [monthSaleFree, monthServiceFree] = told(spanOf(query))
  const [daySaleFree, dayServiceFree] = told(ofToday())
  return { monthSaleFree, daySaleFree, monthServiceFree, dayServiceFree }
})

/**
 * Without an orderType all types count. The whole payPrice goes in, so an order of 300 with two
 * sellers adds 300 to the revenue of both, unlike the commission, which is per seller.
 */
const revenue = (sold: SampleOrder[], span: Span, orderType?: string): Money =>
  sum(
    sold
      .filter(order => isWithin(order.createTime, span) && (!orderType || order.orderType === orderType))
      .map(({ payPrice }) => payPrice),
  )

answer(getTechSaleStatistics, query => {
  // Picked once and shared by the eight sums below, which differ only in span and type.
  const sold = soldBy(query.technicianId)
  const span = spanOf(query)
  return {
    monthServiceAmount: revenue(sold, span, 'service'),
    dayServiceAmount: revenue(sold, ofToday(), 'service'),
    monthCardAmount: revenue(sold, span, 'card'),
    dayCardAmount: revenue(sold, ofToday(), 'card'),
    monthGoodsAmount: revenue(sold, span, 'goods'),
    dayGoodsAmount: revenue(sold, ofToday(), 'goods'),
    monthRechargeAmount: revenue(sold, span, 'recharge'),
    dayRechargeAmount: revenue(sold, ofToday(), 'recharge'),
  }
})

/**
 * A month's target is for 30 days and a year's for 365, whatever the calendar says.
 */
const daysOfTarget = { day: 1, week: 7, month: 30, year: 365 }

/** Of a technician, or of all together. */
export function targetWithin({ dateType, beginDate, endDate, techId }: TargetQuery) {
  // No dateType is treated like days picked by hand.
  const isPicked = dateType === 'customize' || !dateType
  // Without an endDate the span runs to the end of the day, week, month or year that beginDate is
  // in; for picked days that is beginDate itself.
  const last =
    endDate ||
    $day(beginDate)
      .endOf(isPicked ? 'day' : dateType)
      .format('YYYY-MM-DD')
  // Both ends count, hence the + 1: from the 1st to the 10th is a difference of 9 but 10 days, so
  // the target is 40000 for one technician and 160000 for all together.
  const days = isPicked ? $day(last).diff(beginDate, 'day') + 1 : daysOfTarget[dateType]
  const sold = techId ? soldBy(techId) : orders.rows.filter(isPaid)
  // Both ends are given here, so orders after the period don't count towards it. A technician with
  // 30000 in a month has a target of 30 * 4000 = 120000 and has reached 25 percent.
  const completedPrice = revenue(sold, { beginDate, endDate: last })
  const targetPrice = days * (techId ? 4000 : 16000)
  return {
    targetPrice,
    completedPrice,
    completedPercentage: rounded(exact(completedPrice).times(100).div(targetPrice)),
  }
}
// Who is signed in is asked at each request, so changing the user changes the source of the
// figures.
answer(getOSTargetStatistics, query => (me().type === 'technician' ? targetWithin(query) : targetOf(query)))

/**
 * verifyType is looked at first, so a card consumption stays 'card' even if its verifyConsumeType
 * is 'no_service'.
 */
const kindOf = ({ verifyType, verifyConsumeType }: VerifyConsume): ConsumeKind => {
  if (verifyType === 'card') return 'card'
  if (verifyType === 'meituan') return 'third'
  return verifyConsumeType === 'no_service' ? 'noOrder' : 'service'
}

/**
 * An id that no member has keeps its customerId, with name and phone undefined.
 */
const customerOf = (id: Id) => {
  const { nickname, mobilePhone } = members.find(id) ?? {}
  return { customerId: id, customerName: nickname, customerPhone: mobilePhone, storeName: '花间美肤西湖店' }
}

/** Coupons that customers used with this technician, and what they were given. */
const usedCoupons = (): ConsumeRecord[] =>
  coupons.rows.slice(0, 4).map(({ id, name, goodsName, ...coupon }, at) => ({
    ...coupon,
    ...customerOf(501 + at),
    id: 9950 + at,
    couponName: name,
    expireTime: $day().add(30, 'day').format('YYYY-MM-DD'),
    payTime: hoursAgo(at * 30 + 1),
    presentPrice: at % 2 ? 0 : 50,
    couponStoreList: at % 2 ? [{ storeName: '花间美肤西湖店' }, { storeName: '花间美肤滨江店' }] : null,
    couponGoodsList: listOf(goodsName as string[]).map(one => ({ goodsName: one })),
  }))
/**
 * Carries verifyType 'give' and an item with a price, so worthOf counts it like a treatment, 68
 * each.
 */
const given = (): ConsumeRecord[] =>
  [502, 504].map((customerId, at) => ({
    ...customerOf(customerId),
    id: 9960 + at,
    verifyCode: `ZS2026${at}`,
    verifyType: 'give',
    createTime: hoursAgo(at * 40 + 2),
    itemList: [{ serviceName: '肩颈舒缓', itemImage: water, num: 1, servicePrice: 68 }],
  }))

/**
 * An order counts if its payMode has "wallet" anywhere in it, in upper or lower case. If the part
 * paid from the wallet is recorded, that is the price; otherwise it is the whole payPrice. An
 * order without items is shown as 充值.
 */
const fromWallet = (techId: unknown): ConsumeRecord[] =>
  soldBy(techId)
    .filter(({ payMode }) => `${payMode}`.toLowerCase().includes('wallet'))
    .map(({ id, orderCode, orderType, customerId, items, payPrice, walletPayPrice, payTime }) => ({
      ...customerOf(customerId!),
      id,
      orderCode,
      orderType,
      goodsName: items.map(({ goodsName }) => goodsName).join('、') || '充值',
      walletUrl: items[0]?.goodsImg,
      walletPrice: walletPayPrice ?? payPrice,
      payTime,
    }))

/**
 * The empty kind stands for the total: what the technician served plus the gifts. Wallet payments
 * and coupons aren't in it, so the separate amounts can add up to more than the total.
 */
function recordsOf(kind: ConsumeKind, techId: unknown): ConsumeRecord[] {
  if (kind === 'balance') return fromWallet(techId)
  if (kind === 'coupon') return usedCoupons()
  if (kind === 'give') return given()
  // Balance, coupon and give have returned by now; what is left is told apart by kindOf, or taken
  // whole for the empty kind.
  const served = servedBy(techId).filter(one => !kind || kindOf(one) === kind) as ConsumeRecord[]
  return kind ? served : [...served, ...given()]
}

/**
 * Wallet records have no createTime, so they are dated by when they were paid.
 */
const timeOf = ({ createTime, payTime }: ConsumeRecord) => createTime ?? payTime
/**
 * A wallet record has its walletPrice and a gift its item prices, so one sum serves the different
 * kinds.
 */
const worthOf = ({ itemList, walletPrice, presentPrice }: ConsumeRecord) =>
  sum([walletPrice, presentPrice, ...listOf(itemList).map(({ servicePrice }) => servicePrice)])

answer(getConsumeStatistics, query => {
  if (!query.techId) return storesConsumed(query)
  // Amounts and counts both come through here, so they are about the same records and the same
  // days.
  const of = (kind: ConsumeKind) => recordsOf(kind, query.techId).filter(one => isWithin(timeOf(one), query))
  const amount = (kind: ConsumeKind) => sum(of(kind).map(worthOf))
  return {
    totalVerifyAmount: amount(''),
    serviceVerifyAmount: amount('service'),
    serviceVerifyCount: of('service').length,
    cardVerifyAmount: amount('card'),
    cardVerifyCount: of('card').length,
    thirdVerifyAmount: amount('third'),
    walletVerifyAmount: amount('balance'),
    couponVerifyAmount: amount('coupon'),
    couponVerifyCount: of('coupon').length,
    giveVerifyAmount: amount('give'),
    noOrderVerifyAmount: amount('noOrder'),
  }
})

/** As the operator's list of one store has it. */
const billOf = (one: ConsumeRecord): ConsumeRecord & StoreBill => ({
  ...one,
  orderId: one.id,
  orderCode: one.orderCode ?? one.verifyCode ?? '',
  businessType: one.orderType ?? (one.itemList ? 'service' : undefined),
  itemName: one.itemList?.[0]?.serviceName ?? one.goodsName ?? one.couponName,
  itemImages: one.itemList && '/static-html/care.png,/static-html/room.png',
  goodsCount: one.itemList?.[0]?.num ?? 1,
  totalPrice: worthOf(one),
  payPrice: worthOf(one),
})

// Three lists share this request, and the order of the checks tells them apart. padKeyWord marks
// the operator's list even when it is an empty string, which is why it is compared with undefined.
answer(getConsumePageStore, query => {
  const { padKeyWord: keyWord } = query as Partial<StoreBillsQuery>
  // The span is spread after the query so that its days win over those sent; for month and year
  // they are the current ones.
  if (keyWord !== undefined) return paged(consumedBy({ ...query, ...spanOf(query), keyWord }).map(billOf), query)
  if (!query.techId) return paged(consumedBy(query), query)
  const found = recordsOf(query.itemType, query.techId).filter(one => {
    // The code, name and phone are joined into one text, so a key word may match any of them.
    // Wallet records have no verifyCode and are found by their orderCode.
    const words = `${one.verifyCode ?? one.orderCode ?? ''} ${one.customerName} ${one.customerPhone}`
    return isWithin(timeOf(one), query) && words.includes(query.customerKeyWord ?? '')
  })
  return paged(found, query)
})

export const visits: Visits = {
  'pages/beautician-home/target-revenue/index': { as: 'technician' },
  'pages/beautician-home/consumption-statistics/index': { as: 'technician', query: { dateType: 'month', index: 0 } },
}
