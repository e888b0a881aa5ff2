/*
 * Keeps two tables, the company's coupons and the coupons in members' hands, and answers the
 * requests that list, edit and send them. heldFrom links the two: it turns a company coupon into a
 * member's own row, so a later edit of the coupon does not change the dates or status of those
 * already sent. Other samples read coupons by position, so the order of its first rows matters.
 */
import {
  couponDisable,
  couponOpen,
  createCoupon,
  deleteCoupon,
  editCoupon,
  getCouponMobileList,
  getMemberCouponList,
  sendCoupon,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { CouponBody, PromoCoupon } from '@/common/net/records/gift'
import type { CouponItem } from '@/common/net/records/memberDetail'
import { $day, now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { goods } from '../catalogue/goods'
import { cards, services, suits } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { members } from '../member/members'

/** The company's coupons: of each kind, valid for some days or in a period, for everything or for some items. */

const day = (ahead: number) => $day().add(ahead, 'day').format('YYYY-MM-DD')
/**
 * Fixed dates, for coupons whose validity does not depend on when a member gets them.
 */
const period = () => ({ startDate: day(-21), startHour: '00:00:00', expireDate: day(40), expireHour: '23:59:59' })

/**
 * Limits a coupon to some rows of one kind. The places are positions in that table, not ids:
 * items('service', 0, 1) takes the first two services. Each kind is brought to the same three
 * fields, and only the chosen one is read.
 */
const items = (of: 'service' | 'goods' | 'card' | 'suit', ...places: number[]) => {
  const rows = {
    service: () => services.rows.map(({ goodsId, goodsName, mainUrl }) => ({ goodsId, goodsName, mainUrl })),
    goods: () => goods.rows.map(({ id, name, imageUrl }) => ({ goodsId: id, goodsName: name, mainUrl: imageUrl })),
    card: () => cards.rows.map(({ id, name, url }) => ({ goodsId: id, goodsName: name, mainUrl: url })),
    suit: () => suits.rows.map(({ id, name, mainUrl }) => ({ goodsId: id, goodsName: name, mainUrl })),
  }[of]()
  const couponGoodList = places.map(place => rows[place]!)
  const goodsName = couponGoodList.map(item => item.goodsName)
  return { useScope: 'not_all', useTypeScope: of, couponGoodList, goodsName }
}

/**
 * Defaults for a coupon that is issued; whatever a row below says itself wins over them.
 */
const issued = () => ({
  status: 2,
  validateType: 1,
  publishNum: 200,
  createTime: `${day(-21)} 10:12:30`,
  useScope: 'all',
})

/**
 * Rows 901 to 915 take status 2 from issued(). Rows 921 to 927 bring status 1 or 0, so
 * getCouponMobileList leaves them out. By useRule, 1 takes an amount off, 2 carries a rate, and 3
 * takes an amount off from a spending limit on. Rows with validateDays count from the day a member
 * gets them.
 */
export const coupons = table<PromoCoupon>(() =>
  [
    { id: 901, name: '新客立减券', useRule: 1, reductionPrice: 50, validateDays: 30 },
    {
      id: 902,
      name: '护理八折券',
      useRule: 2,
      spendingPrice: 100,
      reductionRate: 8,
      validateDays: 60,
      weekDays: '1,3,5',
    },
    { id: 903, name: '周年庆满减券', useRule: 3, spendingPrice: 300, reductionPrice: 20, validateDays: 90 },
    {
      id: 904,
      name: '圣诞补水护理立减券（全门店通用）',
      useRule: 1,
      reductionPrice: 88.5,
      ...period(),
      validateType: 2,
      weekDays: '6,0',
      publishNum: 500,
      activateDay: 7,
      ...items('service', 0, 1),
    },
    ...Array.from({ length: 11 }, (_, index) => ({
      id: 905 + index,
      name: `老客感谢券 ${index + 1}`,
      useRule: 1,
      reductionPrice: 10 * (index + 1),
      validateDays: 15,
    })),
    // not given to anybody yet
    ...[
      {
        name: '冬日焕新满减券',
        useRule: 3,
        spendingPrice: 300,
        reductionPrice: 50,
        validateDays: 30,
        publishNum: 500,
        ...items('card', 0, 1),
      },
      {
        name: '会员日 9 折 & 周末#100%可用',
        useRule: 2,
        spendingPrice: 200,
        reductionRate: 9,
        ...period(),
        validateType: 2,
        weekDays: '0',
      },
      { name: '新年居家护理立减券', useRule: 1, reductionPrice: 30, validateDays: 14, ...items('goods', 0) },
      {
        name: '套装满减券',
        useRule: 3,
        spendingPrice: 2000,
        reductionPrice: 200,
        validateDays: 60,
        ...items('suit', 0),
      },
      // as the older page leaves them
      { name: '旧版现金券', useRule: 1, reductionPrice: 20, validateDays: 7, status: 0 },
      {
        name: '旧版满减券',
        useRule: 3,
        spendingPrice: 500,
        reductionPrice: 60,
        ...period(),
        weekDays: '2,0',
        status: 0,
      },
      { name: '旧版折扣券', useRule: 2, spendingPrice: 100, reductionRate: 7, validateDays: 7, status: 0 },
    ].map((coupon, at) => ({ status: 1, createTime: `${day(-1 - at)} 16:20:05`, ...coupon, id: 921 + at })),
  ].map(coupon => ({ ...issued(), ...coupon })),
)

answer(getCouponMobileList, query => {
  // An empty useRule or name matches every coupon. couponIds is a comma-separated text and is
  // compared piece by piece, so '90' does not find 901.
  const { useRule = '', name = '', couponIds } = query
  const found = coupons.rows.filter(
    coupon =>
      same(coupon.status, 2) &&
      coupon.name.includes(name) &&
      `${coupon.useRule}`.startsWith(`${useRule}`) &&
      (!couponIds || couponIds.split(',').includes(`${coupon.id}`)),
  )
  return paged(found, query)
})

/**
 * For changes that need an existing coupon; an unknown id is refused before anything is written.
 */
const find = (id: unknown) => coupons.find(id) ?? refuse('优惠券不存在')

/** One that is only issued or withdrawn brings none of the lists, and keeps what it can be used on. */
function kept({ id, serviceGoodsList, goodsList, projectCardList, suitList, ...coupon }: CouponBody) {
  // The id is taken off above, so saving an edit cannot replace the row's own id with the one from
  // the request.
  const listed = { service: serviceGoodsList, goods: goodsList, card: projectCardList, suit: suitList }
  // Without any list, couponGoodList and goodsName stay out of the result, and Object.assign
  // leaves the old ones in place. An empty list still counts as given, so it can clear them.
  if (!Object.values(listed).some(Boolean)) return coupon
  // Only the list of the chosen kind is kept, even if others came along. A coupon for everything
  // gets no items and a null goodsName, which heldFrom reads as 'all'.
  const couponGoodList = coupon.useScope === 'all' ? [] : (listed[coupon.useTypeScope!] ?? [])
  const goodsName = coupon.useScope === 'all' ? null : couponGoodList.map(item => item.goodsName ?? '')
  return { ...coupon, couponGoodList, goodsName }
}
answer(createCoupon, coupon => void coupons.add({ ...kept(coupon), createTime: now() }))
// Merges into the existing row, so fields that the request leaves out keep their values.
answer(editCoupon, coupon => void Object.assign(find(coupon.id), kept(coupon)))
answer(deleteCoupon, id => coupons.remove(id))
// Opening sets 1 and withdrawing 0. Neither sets 2, the status that getCouponMobileList asks for.
answer(couponOpen, id => void Object.assign(find(id), { status: 1 }))
answer(couponDisable, id => void Object.assign(find(id), { status: 0 }))

/** A coupon in a member's hands. */
export function heldFrom({ goodsName, validateDays, ...coupon }: PromoCoupon): Omit<CouponItem, 'id'> {
  // A coupon with a fixed period keeps its own last day; others end validateDays after today, so
  // 30 days from today for coupon 901. The start is today in both cases, and the status starts
  // again at 1 whatever the company's coupon has.
  return {
    ...coupon,
    status: 1,
    startDate: day(0),
    startHour: '00:00:00',
    expireHour: '23:59:59',
    expireDate: coupon.expireDate ?? day(Number(validateDays)),
    useScope: goodsName ? 'goods' : 'all',
    goodsName: [goodsName ?? []].flat().join('、'),
  }
}
/**
 * Member 501 holds the first 13 coupons, as 9701 to 9713. The statuses repeat 1, 1, 2, 3, and each
 * fourth coupon has run out: those at positions 3, 7 and 11 ended 3, 7 and 11 days ago. The dates
 * and status come after heldFrom so that they override it.
 */
export const heldCoupons = table<CouponItem & { id: number; customerId: number; orderId?: Id }>(() =>
  coupons.rows.slice(0, 13).map((coupon, at) => ({
    ...heldFrom(coupon),
    id: 9701 + at,
    customerId: 501,
    // one ends today, one tomorrow
    ...(at < 2 && { startDate: day(-20), expireDate: day(at) }),
    ...(at % 4 === 3 && { startDate: day(-40), expireDate: day(-at) }),
    status: [1, 1, 2, 3][at % 4],
  })),
)
// Compares as text, so a customerId matches whether it comes as a number or a string.
answer(getMemberCouponList, query =>
  paged(
    heldCoupons.rows.filter(({ customerId }) => `${customerId}` === `${query.customerId}`),
    query,
  ),
)
answer(sendCoupon, ({ memberIds, couponIds, couponCountVos }) => {
  // Checks all members before the first coupon is added, so one unknown member means that nobody
  // gets anything.
  for (const id of memberIds) if (!members.find(id)) refuse('会员不存在')
  for (const customerId of memberIds.map(Number))
    for (const couponId of couponIds) {
      // A coupon without a count of its own is sent once. Two members, one coupon with count 3 and
      // one without a count make 2 * (3 + 1) = 8 new rows.
      const count = couponCountVos?.find(one => `${one.couponId}` === `${couponId}`)?.count ?? 1
      for (let nth = 0; nth < count; nth++) heldCoupons.add({ ...heldFrom(find(couponId)), customerId })
    }
})

/**
 * Position 3 is coupon 904, which has a fixed period, weekdays and chosen services, so the details
 * and the form have the most to show.
 */
export const visits: Visits = {
  'pages/coupons/coupons': { as: 'companyAdmin' },
  'pages/operatorCoupons/operatorCoupons': { as: 'companyAdmin' },
  'pages/operatorCoupons/couponDetails': { as: 'companyAdmin', query: { itemData: coupons.rows[3] } },
  'pages/operatorCoupons/createCoupon': { as: 'companyAdmin', query: { itemData: coupons.rows[3] } },
  'pages/member/memberCouponList/memberCouponList': { as: 'companyAdmin', query: { memberId: 501 } },
}
