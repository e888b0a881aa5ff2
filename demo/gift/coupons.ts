import { getCouponMobileList, getMemberCouponList, sendCoupon } from '@/common/net/generalApi'
import type { PromoCoupon } from '@/common/net/records/gift'
import type { CouponItem } from '@/common/net/records/memberDetail'
import { $day } from '@/common/utils/day'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { members } from '../member/members'

/** The company's coupons: of each kind, valid for some days or in a period, for everything or for some items. */

const day = (ahead: number) => $day().add(ahead, 'day').format('YYYY-MM-DD')
const period = { startDate: day(-21), startHour: '00:00:00', expireDate: day(40), expireHour: '23:59:59' }

export const coupons = table<PromoCoupon>(() => [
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
    ...period,
    weekDays: '6,0',
    goodsName: ['深层补水护理', '肌底焕活精华导入护理（加强）'],
  },
  ...Array.from({ length: 11 }, (_, index) => ({
    id: 905 + index,
    name: `老客感谢券 ${index + 1}`,
    useRule: 1,
    reductionPrice: 10 * (index + 1),
    validateDays: 15,
  })),
])

answer(getCouponMobileList, query => {
  const { useRule = '', name = '' } = query
  const found = coupons.rows.filter(
    coupon => coupon.name.includes(name) && `${coupon.useRule}`.startsWith(`${useRule}`),
  )
  return paged(found, query)
})

/** A coupon in a member's hands. */
function heldFrom(id: unknown): Omit<CouponItem, 'id'> {
  const { goodsName, validateDays, ...coupon } = coupons.find(id) ?? refuse('优惠券不存在')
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
const held = table<CouponItem & { id: number; customerId: number }>(() =>
  coupons.rows.slice(0, 13).map((coupon, at) => ({
    ...heldFrom(coupon.id),
    id: 9701 + at,
    customerId: 501,
    // one ends today, one tomorrow
    ...(at < 2 && { startDate: day(-20), expireDate: day(at) }),
    status: [1, 1, 2, 3][at % 4],
  })),
)
answer(getMemberCouponList, query =>
  paged(
    held.rows.filter(({ customerId }) => `${customerId}` === `${query.customerId}`),
    query,
  ),
)
answer(sendCoupon, ({ memberIds, couponIds, couponCountVos }) => {
  for (const id of memberIds) if (!members.find(id)) refuse('会员不存在')
  for (const customerId of memberIds.map(Number))
    for (const couponId of couponIds) {
      const count = couponCountVos?.find(one => `${one.couponId}` === `${couponId}`)?.count ?? 1
      for (let nth = 0; nth < count; nth++) held.add({ ...heldFrom(couponId), customerId })
    }
})

export const visits: Visits = {
  'pages/member/memberCouponList/memberCouponList': { as: 'companyAdmin', query: { memberId: 501 } },
}
