import { getMemberCard, getNotUseProjectList, getTreatmentCardUseRecord } from '@/common/net/memberRecordApi'
import { getProjectCardList } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { TreatmentCard, TreatmentCardDetail, TreatmentCardUseRecord } from '@/common/net/records/item'
import type { UserResidueCard } from '@/common/net/records/member'
import { $day } from '@/common/utils/day'
import { type Money, sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { cards, services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, table } from '../kit/server'
import { ago as hoursAgo } from '../store/openingHours'
import { stores } from '../store/stores'

/** What members still have: project cards and single services. */

const inDays = (days: number) => $day().add(days, 'day').format('YYYY-MM-DD 23:59:59')
const daysAgo = (days: number) => hoursAgo(days * 24)

export interface SampleCard extends TreatmentCardDetail {
  id: number
  memberId: number
  /** What one use is worth, where it was worked out. */
  averageAmount?: Money
  /** What a use costs on this card alone. */
  usePrice?: Money
  /** Of each service, how many uses were bought. */
  bought?: Record<Id, number>
  /** Made for this member alone. */
  isPersonal?: boolean
  /** The order that brought it. */
  orderId?: Id
}

/** A card of the catalogue in a member's hands, or one that is sold no more. */
export function held(id: number, memberId: number, of: number | string, more: Partial<SampleCard> = {}): SampleCard {
  const { name, type, url, salePrice, treatmentCardServices }: Partial<TreatmentCard> = cards.find(of) ?? {}
  return {
    id,
    memberId,
    cardNo: `XK${20260100000 + id}`,
    name: name ?? `${of}`,
    type: type ?? 'common',
    url,
    cardCombo: '0',
    status: '1',
    source: 'order',
    salePrice,
    remainingBalance: salePrice,
    verifyPrice: 0,
    effectiveTime: inDays(120),
    // their uses are used up one by one
    serviceGoods: treatmentCardServices?.map(service => ({ ...service })),
    bought: Object.fromEntries((treatmentCardServices ?? []).map(one => [one.goodsId, one.itemCount ?? 0])),
    ...more,
  }
}

const seeds = (): SampleCard[] => [
  held(5903, 501, 502, { cardNo: 'XK20260519003', effectiveTime: inDays(9) }),
  held(5904, 501, 501, { cardCombo: '1', remainingBalance: 1205.5, verifyPrice: 774.5 }),
  held(5905, 501, 503, {
    source: 'convert',
    averageAmount: 128.88,
    availableTimes: 7,
    remainingBalance: 902.16,
    verifyPrice: 386.64,
  }),
  held(5961, 501, 503, { averageAmount: 128.88, availableTimes: 6, remainingBalance: 773.28, verifyPrice: 515.52 }),
  privateCard(5962, 501, { cardNo: 'SR20260519003', salePrice: 800, remainingBalance: 800 }),
  held(5906, 501, '店庆体验卡', {
    source: 'share',
    effectiveTime: '',
    type: 'degree',
    availableTimes: 2,
    serviceGoods: [{ goodsId: 7001, goodName: '深层补水护理', itemCount: 1 }],
  }),
  held(5907, 501, 505, { status: '4', remainingBalance: 0, verifyPrice: 880.5, effectiveTime: inDays(-20) }),
  held(5908, 501, 504, { status: '3', source: 'system', remainingBalance: 1990, effectiveTime: inDays(-40) }),
  held(5909, 501, 503, { status: '2', availableTimes: 10, remark: '客户重复购买，已退款至会员余额' }),
  held(5901, 502, 501, { cardNo: 'XK20260801001', cardCombo: '1', usePrice: 80 }),
  held(5902, 502, '深层补水单次卡', {
    cardNo: 'XK20261011007',
    type: 'degree',
    averageAmount: 128.88,
    availableTimes: 3,
    serviceGoods: [
      { goodsId: 7001, goodName: '深层补水护理', itemCount: 1 },
      { goodsId: 7013, goodName: '经络疏通', itemCount: 1 },
      { goodsId: 7021, goodName: '草本净肤护理', itemCount: 1 },
    ],
  }),
  held(5910, 602, 501, {
    cardCombo: '1',
    serviceGoods: [
      { goodsId: 7001, goodName: '深层补水护理', itemCount: 2, sendCount: 1 },
      { goodsId: 7003, goodName: '眼周护理', itemCount: 0, sendCount: 0 },
      { goodsId: 7011, goodName: '肩颈舒缓 60分钟', itemCount: 0, sendCount: 1 },
    ],
  }),
  held(5963, 506, 501, { cardNo: 'XK20260902004', cardCombo: '1', remainingBalance: 300, verifyPrice: 1680 }),
  held(5964, 506, 502, { cardNo: 'XK20261103002' }),
  privateCard(5965, 506, { cardNo: 'SR20260902001', source: 'system', remainingBalance: 0 }),
  ...elsewhere(),
]

const privateCard = (id: number, memberId: number, more: Partial<SampleCard>) =>
  held(id, memberId, '生日礼遇私享卡', {
    isPersonal: true,
    serviceGoods: [{ goodsId: 7003, goodName: '眼周护理', itemCount: 8, sendCount: 1 }],
    bought: { 7003: 8 },
    ...more,
  })

const sources = ['order', 'share', 'system', 'convert'] as const
/** Members of other stores, each with up to four cards. */
const elsewhere = () =>
  Array.from({ length: 11 }, (_, at) =>
    Array.from({ length: 1 + (at % 4) }, (_, nth) =>
      held(5911 + at * 4 + nth, 611 + at, 501 + ((at + nth) % 7), {
        source: sources[(at + nth) % 4]!,
        cardCombo: `${nth % 2}`,
        effectiveTime: inDays(30 + at * 9),
      }),
    ),
  ).flat()

/** Cards that members hold. */
export const heldCards = table(seeds)

/** The services that a card can pay for. */
const paysFor: Record<number, number[]> = { 5901: [7001, 7003], 5902: [7001], 5903: [7011], 5910: [7001] }

/** The list's own codes, each with the card's state. */
const filters: Record<string, string> = { 1: '1', 5: '4', 3: '3', 4: '2' }

export const uses = table<TreatmentCardUseRecord & { id: number; verifyId?: Id }>(() =>
  seeds()
    .filter(({ verifyPrice }) => Number(verifyPrice) > 0)
    .flatMap(({ id, cardNo, serviceGoods = [] }) =>
      [...serviceGoods, ...serviceGoods].map(({ goodName }, at) => ({
        id: id * 10 + at,
        cardNo,
        goodName,
        goodsUrl: services.rows.find(({ goodsName }) => goodsName === goodName)?.mainUrl,
        verifyPrice: 193.32,
        storeName: stores.rows[at % 2]!.name ?? '',
        createTime: daysAgo(6 + at * 17),
        // what was taken back before anybody signed
        verifyStatus: at === 1 ? undefined : '1',
      })),
    ),
)

/** Services that members have bought by themselves, with the uses left of each. */
export const ownServices = table<{
  id: number
  memberId: number
  storeId: Id
  goodsId: Id
  count: number
  prices?: Money[]
  /** The order that brought it. */
  orderId?: Id
}>(() => [
  { id: 5951, memberId: 501, storeId: 34, goodsId: 7001, count: 3, prices: [320, 398] },
  { id: 5952, memberId: 501, storeId: 34, goodsId: 7011, count: 2 },
  { id: 5953, memberId: 501, storeId: 35, goodsId: 7013, count: 4 },
  { id: 5954, memberId: 505, storeId: 34, goodsId: 7014, count: 1 },
  { id: 5955, memberId: 501, storeId: 34, goodsId: 7003, count: 3, prices: [99.9] },
  { id: 5956, memberId: 501, storeId: 34, goodsId: 7003, count: 1, prices: [168] },
  { id: 5957, memberId: 502, storeId: 34, goodsId: 7011, count: 4 },
  { id: 5958, memberId: 506, storeId: 34, goodsId: 7014, count: 5, prices: [20] },
])

/** What a use of a service is worth that was bought by itself. */
export const priceOf = ({ goodsId, prices }: (typeof ownServices.rows)[number]) =>
  prices?.[0] ?? services.rows.find(one => same(one.goodsId, goodsId))?.price ?? 0

/** What a member has paid for and not used yet, on cards and by itself; in one store or all. */
export const unusedWorth = (memberId: unknown, storeId?: unknown) =>
  sum([
    ...validCards(memberId).map(card => card.remainingBalance),
    ...ownServices.rows
      .filter(one => same(one.memberId, memberId) && (!storeId || same(one.storeId, storeId)))
      .map(one => times(priceOf(one), one.count)),
  ])

/** The cards that a member can still use. */
export const validCards = (memberId: unknown) =>
  heldCards.rows.filter(card => same(card.memberId, memberId) && card.status === '1')

/** A card that counts its own uses has them for all of its services together: they stand with the first. */
function leftOnCard({ type, availableTimes, serviceGoods = [] }: SampleCard) {
  if (type === 'degree')
    return serviceGoods.slice(0, 1).map(one => ({ ...one, itemCount: availableTimes, sendCount: 0 }))
  return type === 'time' ? [] : serviceGoods
}

interface Left extends UserResidueCard {
  userId: number
  storeId: Id
}

/** Uses of services that members have left in a store; cards are those of store 34. */
export const left = {
  get value(): Left[] {
    const rows: Left[] = []
    const rowOf = (userId: number, storeId: Id, goodsId: Id): Left => {
      const { goodsName: serviceName, mainUrl: serviceImage } = services.rows.find(one => same(one.goodsId, goodsId))!
      const known = rows.find(
        one => one.userId === userId && one.storeId === storeId && one.serviceName === serviceName,
      )
      if (known) return known
      const row = { userId, storeId, serviceName, serviceImage, residueCount: 0 }
      rows.push(row)
      return row
    }
    for (const { memberId, storeId, goodsId, count } of ownServices.rows) {
      const row = rowOf(memberId, storeId, goodsId)
      row.residueCount = (row.residueCount ?? 0) + count
    }
    for (const card of heldCards.rows.filter(({ status }) => status === '1'))
      for (const { goodsId, itemCount = 0, sendCount = 0 } of leftOnCard(card)) {
        const row = rowOf(card.memberId, 34, goodsId)
        row.cardResidueCount = (row.cardResidueCount ?? 0) + itemCount
        row.cardSendResidueCount = (row.cardSendResidueCount ?? 0) + sendCount
      }
    return rows
  },
}

answer(getMemberCard, ({ memberId, status, keyword }) =>
  heldCards.rows.filter(
    card => `${card.memberId}` === memberId && card.status === filters[status] && card.name.includes(keyword),
  ),
)
// the service goes under two names
answer(getTreatmentCardUseRecord, ({ cardNo }) =>
  uses.rows
    .filter(use => use.cardNo === cardNo)
    .map(use => ({
      ...use,
      goodsName: use.goodName,
      recordType: use.verifyStatus ? 0 : 1,
    })),
)
answer(getNotUseProjectList, ({ userId, storeId }) =>
  left.value.filter(one => `${one.userId}` === userId && (!storeId || `${one.storeId}` === storeId)),
)
answer(getProjectCardList, ({ memberId, goodsId }) =>
  heldCards.rows.filter(
    ({ id, memberId: holder }) => `${holder}` === memberId && paysFor[id]?.includes(Number(goodsId)),
  ),
)

export const visits: Visits = {
  'pages/singStore-member/memberDetails/card-manage': { query: { id: 501, number: 6 } },
  'pages/singStore-member/memberDetails/remaining-times': { query: { id: 501, number: 42 } },
}
