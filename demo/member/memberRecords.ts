/*
 * Serves what member 501 was given and the marketing that reached her, and the names that the
 * filters offer. Both sets of rows are built by cycling through short lists of different lengths,
 * so that gaps such as a missing price, giver or date turn up in many combinations. Item names are
 * taken from the catalogue and the coupons by position. Lists and totals are computed from the
 * query at each request, and the two date filters share `isAmong`.
 */
import {
  getAllCoupon,
  getAllGoods,
  getAllTreatmentCard,
  getConsumeMarketingRecord,
  getConsumeMarketingRecordDetail,
  getGiveRecord,
  getGiveStatisticalData,
} from '@/common/net/memberRecordApi'
import type { GiveRecord, GiveRecordQuery } from '@/common/net/records/gift'
import type { MarketingRecord } from '@/common/net/records/marketing'
import { sum } from '@/common/utils/money'
import { goods } from '../catalogue/goods'
import { cards, services } from '../catalogue/items'
import { coupons } from '../gift/coupons'
import type { Visits } from '../kit'
import { answer, paged, refuse, sample, table } from '../kit/server'
import { accounts } from '../staff/people'
import { ago as hoursAgo } from '../store/openingHours'

/** What member 501 was given, and the marketing that reached her. Her orders are among all others. */

const ago = (days: number) => hoursAgo(days * 24)

/**
 * Keeps `storeId` beside the record itself, because the store filter needs it. Row 7 shows the
 * cycles: the card (7 % 6 = 1), two of it (1 + 7 % 3), source 'recharge' (7 % 5 = 2), 80 days ago
 * (3 + 77), store 34.
 */
const given = sample<(GiveRecord & { storeId: number })[]>(() => {
  const things = [
    { giveType: 'service', itemName: services.rows[0]!.goodsName, itemImg: services.rows[0]!.mainUrl, price: 398 },
    { giveType: 'card', itemName: cards.rows[1]!.name, price: 2680 },
    { giveType: 'coupon', itemName: coupons.rows[3]!.name, price: 88.5 },
    { giveType: 'good', itemName: goods.rows[2]!.name, price: 0 },
    { giveType: 'recharge', itemName: '充值赠送', price: 20.5 },
    { giveType: 'score', itemName: '积分', price: null },
  ]
  // Five sources against six things: a pair would come again only after 30 rows, so none repeats
  // within the 24.
  const sources: GiveRecord['source'][] = ['send_coupon', 'care', 'recharge', 'share', undefined]
  // Read at the same index as `sources`, so each source has its fixed giver. 0, the empty string
  // and `undefined` are there as givers without a name.
  const givers = [accounts.rows[0]!.realName, 0, accounts.rows[1]!.realName, '', undefined]
  return Array.from({ length: 24 }, (_, at) => ({
    ...things[at % 6]!,
    itemCount: 1 + (at % 3),
    source: sources[at % 5],
    giverName: givers[at % 5],
    createTime: ago(3 + at * 11),
    storeId: at % 4 ? 34 : 35,
  }))
})

/**
 * Compares the first ten characters as text, both ends included. An empty `from` lets everything
 * in and an empty `to` becomes '9', which sorts after any year starting with 2. A missing day,
 * passed as an empty string, stays until a `from` is set.
 */
const isAmong = (day: string, from: string, to: string) => day.slice(0, 10) >= from && day.slice(0, 10) <= (to || '9')

/**
 * An empty `source` or `giveType` sets no limit. Once a source is chosen, the rows without one
 * drop out. `keyWord` and both times must be strings, if only empty ones.
 */
const givenBy = ({ memberId, keyWord, startTime, endTime, source, giveType, storeId }: GiveRecordQuery) =>
  given.value.filter(
    one =>
      `${memberId}` === '501' &&
      one.itemName!.includes(keyWord) &&
      isAmong(one.createTime!, startTime, endTime) &&
      (!source.length || source.includes(one.source!)) &&
      (!giveType.length || giveType.includes(one.giveType!)) &&
      (!storeId || one.storeId === Number(storeId)),
  )
answer(getGiveRecord, query => paged(givenBy(query), query))
// Built on the same filter as the list, so the total covers every matching row and not just the
// page on screen.
answer(getGiveStatisticalData, query => ({ totalGivePrice: sum(givenBy(query).map(({ price }) => price)) }))

/**
 * Within a row the dates fit together: the start is ten days before the end and the participation
 * four days before it. Row 3 has neither start nor end, row 2 no title. Odd rows were taken part
 * in and have a cost, so 7901 has 199, a card and a service on sale, and a coupon as a gift.
 */
const marketing = table<MarketingRecord & { id: number }>(() => {
  // In step with the titles below, as both are read at `at % 6`.
  const modes = ['care', 'share', 'activity', 'auto', 'message', 'sendCoupon']
  const said = [
    '冬天皮肤容易干燥，记得睡前多涂一层保湿霜。下次到店时我们为您准备了补水护理的体验名额，周末和工作日都可以预约，带上一位朋友同行还可以各得一张立减券，名额有限，先到先得。',
    '把喜欢的护理分享给朋友，两个人都有礼物。',
  ]
  // The service, card and coupon are the first rows of their tables. The handler's filter compares
  // the ids asked for with those same first rows, so a change here needs one there.
  const service = { itemType: 'service', itemName: services.rows[0]!.goodsName, itemCount: 1 }
  const card = { itemType: 'card', itemName: cards.rows[0]!.name, itemCount: 1 }
  const coupon = { itemType: 'coupon', itemName: coupons.rows[0]!.name, itemCount: 2 }
  return Array.from({ length: 14 }, (_, at) => ({
    id: 7900 + at,
    title: at === 2 ? '' : ['冬日关怀', '好友同行', '周年庆', '为您推荐', '预约提醒', '感谢有您'][at % 6],
    marketingMode: modes[at % 6],
    content: said[at % 2],
    marketingStartTime: at === 3 ? null : ago(at * 20 + 10),
    marketingEndTime: at === 3 ? null : ago(at * 20),
    isParticipated: at % 2,
    participatedTime: at % 2 ? ago(at * 20 + 4) : null,
    browserCount: at % 5 ? at : null,
    cost: at % 2 ? 199 * at : null,
    saleItemList: at % 3 ? [card, service] : [{ itemType: 'score', itemName: '积分', itemCount: 10 }],
    giveItemList: at % 4 ? [coupon] : null,
  }))
})

answer(getConsumeMarketingRecord, query => {
  const { memberId, keyWord, marketingStartTime, marketingEndTime, participatedStartTime, participatedEndTime } = query
  // Missing times are passed as empty strings, so a row that nobody took part in disappears as
  // soon as a `participatedStartTime` is given. A `saleItemList` longer than one entry is the card
  // with the service; a single entry is the points, which match neither a `goodsId` nor a
  // `cardId`.
  const found = marketing.rows.filter(
    one =>
      memberId === '501' &&
      `${one.title} ${one.content}`.includes(keyWord) &&
      isAmong(one.marketingStartTime ?? '', marketingStartTime, marketingEndTime) &&
      isAmong(one.participatedTime ?? '', participatedStartTime, participatedEndTime) &&
      // of goods none was ever offered
      (!query.goodsId || (Number(query.goodsId) === services.rows[0]!.goodsId && one.saleItemList!.length > 1)) &&
      (!query.cardId || (Number(query.cardId) === cards.rows[0]!.id && one.saleItemList!.length > 1)) &&
      (!query.couponId || (Number(query.couponId) === coupons.rows[0]!.id && one.giveItemList)),
  )
  return paged(found, query)
})
// Looked up by id alone, without asking whose record it is.
answer(getConsumeMarketingRecordDetail, ({ id }) => marketing.find(id) ?? refuse('记录不存在'))

/**
 * Handed straight to `map`, which is fine since it reads only its first argument. The pickers get
 * id and name and nothing else of the row.
 */
const named = ({ id, name }: { id: number | string; name?: string }) => ({ id, name })
answer(getAllCoupon, () => coupons.rows.map(named))
answer(getAllTreatmentCard, () => cards.rows.map(named))
answer(getAllGoods, () => goods.rows.map(named))

const about = { query: { memberId: 501 } }
const inCompany = { as: 'companyAdmin', ...about } as const

export const visits: Visits = {
  'pages/singStore-member/memberSaleRecord/memberSaleRecord': about,
  'pages/member/memberSaleRecord/memberSaleRecord': inCompany,
  'pages/member/memberRechargeRecord/memberRechargeRecord': inCompany,
  'pages/member/memberServerRecord/memberServerRecord': inCompany,
  'pages/singStore-member/memberGiveRecord/memberGiveRecord': about,
  'pages/member/memberGiveRecord/memberGiveRecord': inCompany,
  'pages/member/memberSendRecord/memberSendRecord': inCompany,
  'pages/singStore-member/memberMarketingRecord/memberMarketingRecord': about,
  'pages/member/memberMarketingRecord/memberMarketingRecord': inCompany,
  'pages/member/memberMarketingRecord/memberMarketingRecordDetail/memberMarketingRecordDetail': {
    as: 'companyAdmin',
    query: { id: 7901 },
  },
}
