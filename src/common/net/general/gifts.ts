import { del, endpoint, get, type Id, once, post, put, strict } from '../endpoint'
import type { Promotion, PromotionQuery, RewardActivity, RewardActivityQuery } from '../records/activity'
import type { Page } from '../records/common'
import type { CouponBody, GiftQuery, PromoCoupon } from '../records/gift'
import type { CouponItem } from '../records/memberDetail'
import { port_9100, port_9400 } from '../Service'

export const couponDisable = put<Id>(port_9400, '/promoCoupon/disable?id={id}')
export const couponOpen = put<Id>(port_9400, '/promoCoupon/open?id={id}')
export const createCoupon = once(post<CouponBody>(port_9400, '/promoCoupon'))
export const delCupons = del<Id>(port_9400, '/promoCoupon/delete/{id}')
export const delRewardActivity = del<Id>(port_9400, '/rewardActivity/{id}')
export const deleteCoupon = del<Id>(port_9400, '/promoCoupon/delete/{id}', strict)
export const editCoupon = put<CouponBody>(port_9400, '/promoCoupon', strict)
export const getCouponList = get<{ pageNum: number; pageSize: number; status: 2 }, Page<PromoCoupon> | null>(
  port_9400,
  '/promoCoupon/list',
)
export const getCouponMobileList = get<
  { pageNum?: number; pageSize: number; useRule?: Id; name?: string; couponIds?: string },
  Page<PromoCoupon>
>(port_9400, '/promoCoupon/mobilelist')
export const getMemberCouponList = get<{ customerId: Id; pageNum: number }, Page<CouponItem> | null>(
  port_9400,
  '/couponItem/list',
)
export const getMemberCouponsList = get<GiftQuery | { useRule: string; pageNum: number }, Page<PromoCoupon>>(
  port_9400,
  '/promoCoupon/list',
)
export const getRewardActivityDetail = get<Id, RewardActivity | null>(port_9400, '/rewardActivity/{id}')
export const getRewardActivityPage = post<RewardActivityQuery, Page<RewardActivity> | null>(
  port_9100,
  '/rewardActivity/page',
)
export const promotionsMaster = get<PromotionQuery, { rows: Promotion[]; total?: number } | null>(
  port_9400,
  '/promotionsMaster/list',
)
export const promotionsinfo = get<Id, Promotion | null>(port_9400, '/promotionsMaster/detail/{id}')
export const promotionsstatus = endpoint<[id: Id, status: Id]>(
  { method: 'PUT', service: port_9400, path: '/promotionsMaster/status?status={status}&id={id}' },
  (id, status) => ({ values: [status, id] }),
)
export const sendInStoreReward = once(post(port_9100, '/app/rewardActivityJoinRecord/sendInStoreReward'))
/** Turns it on or off, whichever it isn't. */
export const toChangeRewardActivityStatus = once(post<Id>(port_9400, '/rewardActivity/{id}'))
