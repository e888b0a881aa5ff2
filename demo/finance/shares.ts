/*
 * Works out who bought what technicians and members passed on, and answers the share requests from
 * that. Shares are not stored: sharedBy and gainedBy build them again for each request from the
 * member, catalogue and coupon tables, and a sharer's place in the list decides how much they get.
 * Lists, totals and details go through the same two functions, so their numbers agree. The visits
 * at the end open the pages that show them.
 */
import {
  getCustomersharegetlogStatistic,
  getCustomersharegetlogStatistics,
  getCustomersharelog,
  getCustomersharelogCard,
  getCustomersharelogCoupon,
  getCustomersharelogPage,
  getTechsharelog,
  getTechsharelogItem,
  getTechsharelogItemRecord,
  getTechsharelogItemRecordStatistic,
  getTechsharelogStatistic,
} from '@/common/net/generalApi'
import type { SharedCoupon } from '@/common/net/records/share'
import type { SharedItem, SharerQuery } from '@/common/net/records/technicianFigures'
import { $day } from '@/common/utils/day'
import { exact, rounded, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { cards, services } from '../catalogue/items'
import { coupons } from '../gift/coupons'
import type { Visits } from '../kit'
import { answer, paged, refuse } from '../kit/server'
import { typeTexts } from '../member/holdings'
import { held, heldCards } from '../member/memberCards'
import { faces, members } from '../member/members'
import { accounts } from '../staff/people'
import { ago } from '../store/openingHours'

/** What staff and members pass on to others: who bought it, and what that brought the one who shared it. */

const isOf = (companyId: unknown) => (one: { companyId: unknown }) => !companyId || same(one.companyId, companyId)

/**
 * The order counts: sharedBy takes a technician's place in this list and gives later ones fewer
 * buyers.
 */
const technicians = () =>
  accounts.rows.filter(({ type, companyId }) => type === 'technician' && [34, 35].includes(companyId))

/** The first item of the first technician has gone round most; some were shared and never bought. */
function buyersOf(companyId: number, count: number, price: number) {
  // Math.max keeps a negative count away from slice, where -1 would mean all but the last member
  // instead of none. A store with fewer members than count gives fewer buyers.
  return members.rows
    .filter(({ storeId }) => storeId === companyId)
    .slice(0, Math.max(count, 0))
    .map(({ id, nickname }, at) => ({
      id: 9860 + at,
      avatar: faces[id],
      customerName: nickname,
      createTime: ago(at * 31),
      // one had a coupon for all of it
      payPrice: at === 4 ? 0 : price,
    }))
}

interface Shared extends SharedItem {
  shareType: 'project' | 'card'
  companyId: number
  buyers: ReturnType<typeof buyersOf>
}

/**
 * A share loses one buyer for each step down the item list and for each place down the technician
 * list. The first technician's first service has up to 12 buyers, the second technician's third
 * service 12 - 2 - 1 = 9, and the first technician's thirteenth service 12 - 12 = 0.
 */
function sharedBy({ id, companyId }: { id: number; companyId: number }): Shared[] {
  const place = technicians().findIndex(one => one.id === id)
  const share = (shareType: Shared['shareType'], at: number, item: Partial<SharedItem>, price: unknown) => {
    const buyers = buyersOf(companyId, (shareType === 'card' ? 4 : 12) - at - place, Number(price))
    // The sharer gets 5% of what was really paid. As the fifth buyer paid 0, 12 buyers at a price
    // of 100 make 1100 and a commission of 55.
    const commissionAmount = rounded(exact(sum(buyers.map(({ payPrice }) => payPrice))).times(0.05))
    const of = { shareTechId: id, companyId, shareType, buyers, commissionAmount }
    return { ...item, ...of, id: 9801 + at, itemId: item.itemId! }
  }
  // The position starts from 0 again for the cards, so their buyers count down from 4, not from
  // where the services stopped.
  return [
    ...services.rows
      .slice(0, 13)
      .map(({ goodsId: itemId, goodsName: itemName, mainUrl: itemMainUrl, price }, at) =>
        share('project', at, { itemId, itemName, itemMainUrl }, price),
      ),
    ...cards.rows
      .slice(0, 3)
      .map(({ id: itemId, name: itemName, url: itemMainUrl, salePrice }, at) =>
        share('card', at, { itemId, itemName, itemMainUrl }, salePrice),
      ),
  ]
}

/**
 * Adds amounts that sharedBy has already rounded, so a total equals the sum of the rows on show.
 */
const commission = (items: Shared[]) => sum(items.map(({ commissionAmount }) => commissionAmount))
/**
 * A missing companyId or techId does not narrow the result; with neither, the shares of all the
 * technicians above come back.
 */
const sharedIn = ({ companyId, techId }: Partial<SharerQuery>) =>
  technicians()
    .filter(one => isOf(companyId)(one) && (!techId || same(one.id, techId)))
    .flatMap(sharedBy)

// The amount beside a technician covers services and cards together, whatever store the query
// names.
answer(getTechsharelog, query =>
  paged(
    technicians()
      .filter(one => isOf(query.companyId)(one) && one.realName.includes(query.techName))
      .map(one => ({
        shareTechId: one.id,
        companyId: one.companyId,
        techName: one.realName,
        avatar: one.avatar,
        commissionAmount: commission(sharedBy(one)),
      })),
    query,
  ),
)
answer(getTechsharelogStatistic, query => {
  // Both kinds are cut from the same sharedIn result, so serviceAmount and cardAmount add up to
  // totalAmount.
  const of = (type: Shared['shareType']) => commission(sharedIn(query).filter(({ shareType }) => shareType === type))
  return { totalAmount: sum([of('project'), of('card')]), serviceAmount: of('project'), cardAmount: of('card') }
})
// The buyers are taken out of each row here; getTechsharelogItemRecord hands them out page by
// page.
answer(getTechsharelogItem, query =>
  paged(
    sharedIn(query)
      .filter(({ shareType, itemName }) => shareType === query.shareType && itemName!.includes(query.itemName))
      .map(({ buyers, ...item }) => item),
    query,
  ),
)

/**
 * Takes the first match, so a query without techId gets the share of the first technician who has
 * the item.
 */
const itemOf = (query: SharerQuery & { itemId: unknown }) =>
  sharedIn(query).find(({ itemId }) => same(itemId, query.itemId)) ?? refuse('分享记录不存在')
answer(getTechsharelogItemRecordStatistic, query => {
  const { commissionAmount, buyers } = itemOf(query)
  // Counts everyone who bought, also the one who paid 0 and so added nothing to the commission.
  return { totalAmount: commissionAmount, inviteNum: buyers.length }
})
answer(getTechsharelogItemRecord, query => paged(itemOf(query).buyers, query))

/** Those who share, of three stores, the first one most. */
const sharers = () =>
  [34, 35, 41].flatMap(store => members.rows.filter(({ storeId }) => storeId === store).slice(0, store === 34 ? 12 : 2))

const day = (ahead: number) => $day().add(ahead, 'day').format('YYYY-MM-DD')
/**
 * Each entry overrides the defaults in gainedBy for one coupon: ending today, ending tomorrow,
 * unchanged, starting in 30 days, status 2, and status 3 with an end 3 days ago. These dates are
 * fixed when the module loads.
 */
const lives: Partial<SharedCoupon>[] = [
  { expireDate: day(0) },
  { expireDate: day(1) },
  {},
  { startDate: day(30), startTime: `${day(30)} 00:00:00`, expireDate: day(60) },
  { status: 2 },
  { status: 3, expireDate: day(-3) },
]

/**
 * Builds all that one member got by sharing: coupons, cards and the people brought in. The place
 * among sharers() sets the amounts, so changing that order changes every count.
 */
function gainedBy(customerId: unknown) {
  const place = sharers().findIndex(({ id }) => same(id, customerId))
  // The first sharer gets all six coupons, the second five, the seventh and later none. Ids join
  // coupon and place: coupon 901 gives 90100 to the first sharer and 90101 to the second.
  const gainedCoupons = lives.slice(0, Math.max(lives.length - place, 0)).map((life, at): SharedCoupon => {
    // Pairs each life with the coupon at the same position, so the coupon table needs at least as
    // many rows as there are lives.
    const { id, name, useRule, reductionPrice, reductionRate, spendingPrice, goodsName } = coupons.rows[at]!
    // The life is spread last so that its dates and status win. goodsName may be missing, one name
    // or an array; the flat and join turn each of these into one string.
    return {
      ...{ name, useRule, reductionPrice, reductionRate, spendingPrice, status: 1 },
      id: Number(id) * 100 + place,
      startDate: day(-20),
      startTime: `${day(-20)} 00:00:00`,
      startHour: '09:00',
      expireDate: day(40),
      expireHour: '21:00',
      useScope: goodsName ? 'goods' : 'all',
      goodsName: [goodsName ?? []].flat().join('、'),
      ...life,
    }
  })
  const own = heldCards.rows.filter(({ memberId }) => same(memberId, customerId))
  const isFirst = place === 0
  // Only the first sharer gets this extra card, with status '0', placed before the cards the
  // member already holds.
  const asleep = isFirst ? [held(5999, Number(customerId), 501, { status: '0', cardCombo: '1', source: 'share' })] : []
  // The people brought in start after the store's first 12 members, who in store 34 are the
  // sharers themselves. The first sharer has members 12 to 24, so 13 of them, the second 11, the
  // eighth none. Math.max stops the end from going negative at later places, where slice would
  // count from the back.
  return {
    coupons: gainedCoupons,
    cards: [...asleep, ...own].map(({ memberId, bought, usePrice, ...card }) => ({
      ...card,
      cardType: typeTexts[card.type ?? 'common'],
    })),
    brought: members.rows
      .filter(({ storeId }) => storeId === members.find(customerId)?.storeId)
      .slice(12, Math.max(25 - place * 2, 12))
      .map(({ id, avatar, nickname }, at) => ({
        id,
        toShareCustomerAvatar: avatar,
        toShareCustomerName: nickname,
        createTime: ago(at * 29 + 3),
      })),
  }
}
/**
 * Counts the very lists that the coupon and card requests return, so a number and the list behind
 * it cannot differ.
 */
const countOf = (customerId: unknown) => {
  const { coupons, cards } = gainedBy(customerId)
  return { couponCount: coupons.length, treatmentCount: cards.length }
}

/**
 * Filters after sharers() has picked its people, so a store outside those three has none.
 */
const inStore = (companyId: unknown) => sharers().filter(({ storeId }) => !companyId || same(storeId, companyId))
answer(getCustomersharelog, query =>
  paged(
    inStore(query.companyId)
      .filter(({ nickname }) => nickname.includes(query.customerName))
      .map(({ id, nickname, avatar }) => ({
        shareCustomerId: id,
        shareCustomerName: nickname,
        shareCustomerAvatar: avatar,
        customerShareGetLogStatisticVo: countOf(id),
      })),
    query,
  ),
)
// Sums over all sharers of the store; a name searched for in the list above does not change these
// totals.
answer(getCustomersharegetlogStatistic, ({ companyId }) => {
  const counts = inStore(companyId).map(({ id }) => countOf(id))
  return {
    couponCount: sum(counts.map(({ couponCount }) => couponCount)),
    treatmentCount: sum(counts.map(({ treatmentCount }) => treatmentCount)),
  }
})
// The member is looked up first, so an unknown customerId is refused before anything is counted.
answer(getCustomersharegetlogStatistics, ({ customerId }) => {
  const { nickname, mobilePhone, avatar } = members.find(customerId) ?? refuse('会员不存在')
  return {
    shareCustomerName: nickname,
    shareCustomerMobilePhone: mobilePhone,
    shareCustomerAvatar: avatar,
    inviteTotalNum: gainedBy(customerId).brought.length,
    ...countOf(customerId),
  }
})
// The three requests below each return one part of gainedBy; only the people brought in are paged.
answer(getCustomersharelogPage, query => paged(gainedBy(query.customerId).brought, query))
answer(getCustomersharelogCoupon, ({ customerId }) => gainedBy(customerId).coupons)
answer(getCustomersharelogCard, ({ customerId }) => gainedBy(customerId).cards)

const at = 'pages/shareCommission'
const tech = { techId: 3002, companyId: 34 }
/**
 * The queries must name rows that the answers above can find: a technician from technicians(), an
 * item that is shared, and an existing member.
 */
export const visits: Visits = {
  'pages/beautician-mine/shareDetails/index': { as: 'technician' },
  'pages/beautician-mine/shareDetails/details': { as: 'technician', query: { itemId: 7001 } },
  [`${at}/shareCommission`]: { as: 'companyAdmin' },
  [`${at}/beauticianShare/beauticianShare`]: { as: 'companyAdmin', query: tech },
  [`${at}/beauticianShare/shareDetails/shareDetails`]: { as: 'companyAdmin', query: { ...tech, itemId: 7001 } },
  [`${at}/memberShare/memberShare`]: { as: 'companyAdmin', query: { tranData: { shareCustomerId: 501 } } },
  [`${at}/memberShare/shareDetails/shareDetails`]: {
    as: 'companyAdmin',
    query: { type: 0, customerId: 501 },
    taps: ['使用规则'],
  },
}
