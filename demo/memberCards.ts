/*
 * Holds the project cards and single services that members have left, and answers the requests for
 * them. `held` makes a card from its catalogue entry; the record of uses is then derived from the
 * cards on which something was spent. Which services a card pays for is a separate list by card
 * id, and `left` counts remaining uses by store without looking at the cards. Nothing here changes
 * a card when it is used.
 */
import { getMemberCard, getNotUseProjectList, getTreatmentCardUseRecord } from '@/common/net/memberRecordApi'
import { getProjectCardList } from '@/common/net/orderApi'
import type { TreatmentCard, TreatmentCardDetail, TreatmentCardUseRecord } from '@/common/net/records/item'
import type { UserResidueCard } from '@/common/net/records/member'
import { $day } from '@/common/utils/day'
import { cards, services } from './items'
import type { Visits } from './kit'
import { answer, sample, table } from './kit/server'
import { stores } from './stores'

/** What members still have: project cards and single services. */

const inDays = (days: number) => $day().add(days, 'day').format('YYYY-MM-DD 23:59:59')
const daysAgo = (days: number) => $day().subtract(days, 'day').format('YYYY-MM-DD HH:mm:ss')

interface SampleCard extends TreatmentCardDetail {
  id: number
  memberId: number
}

/** A card of the catalogue in a member's hands, or one that is sold no more. */
function held(id: number, memberId: number, of: number | string, more: Partial<SampleCard> = {}): SampleCard {
  // `of` is either a catalogue id or a plain name. A name finds no entry, so it becomes the card's
  // own name, with the type 'common' and no price or services. `more` is spread last and overrides
  // whatever was worked out, like the `cardNo`, which for 5904 would be XK20260105904.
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
    serviceGoods: treatmentCardServices,
    ...more,
  }
}

/** Cards that members hold. */
export const heldCards = table(() => [
  held(5903, 501, 502, { cardNo: 'XK20260519003', effectiveTime: inDays(9) }),
  held(5904, 501, 501, { cardCombo: '1', remainingBalance: 1205.5, verifyPrice: 774.5 }),
  held(5905, 501, 503, { source: 'convert', availableTimes: 7, remainingBalance: 902.16, verifyPrice: 386.64 }),
  held(5906, 501, '店庆体验卡', { source: 'share', effectiveTime: '' }),
  held(5907, 501, 505, { status: '4', remainingBalance: 0, verifyPrice: 880.5, effectiveTime: inDays(-20) }),
  held(5908, 501, 504, { status: '3', source: 'system', remainingBalance: 1990, effectiveTime: inDays(-40) }),
  held(5909, 501, 503, { status: '2', availableTimes: 10, remark: '客户重复购买，已退款至会员余额' }),
  held(5901, 502, 501, { cardNo: 'XK20260801001', cardCombo: '1' }),
  held(5902, 502, '深层补水单次卡', { cardNo: 'XK20261011007' }),
])

/** The services that a card can pay for. */
const paysFor: Record<number, number[]> = { 5901: [7001, 7003], 5902: [7001], 5903: [7011] }

/** The list's own codes, each with the card's state. */
const filters: Record<string, string> = { 1: '1', 5: '4', 3: '3', 4: '2' }

/**
 * Cards with nothing spent have no uses. The others list each of their services twice, the second
 * round further back in time. Ids are the card's id times ten plus the place, 59040 and on for
 * card 5904, so a card may have at most five services before its ids run into those of the next.
 */
const uses = table<TreatmentCardUseRecord & { id: number }>(() =>
  heldCards.rows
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

/** Uses of services that a member has left in a store. */
export const left = sample<(UserResidueCard & { userId: number; storeId: number })[]>(() =>
  [
    { at: 0, storeId: 34, residueCount: 3, cardResidueCount: 5, cardSendResidueCount: 1 },
    { at: 1, storeId: 34, residueCount: 0, cardResidueCount: 12, cardSendResidueCount: 0 },
    { at: 5, storeId: 34, residueCount: 2 },
    { at: 7, storeId: 35, cardResidueCount: 4, cardSendResidueCount: 2 },
  ].map(({ at, ...counts }) => {
    // `at` is a position in the catalogue, not an id, so reordering the services changes what is
    // left. Counts not given above stay missing and do not become 0.
    const { goodsName: serviceName, mainUrl: serviceImage } = services.rows[at]!
    return { userId: 501, serviceName, serviceImage, ...counts }
  }),
)

// The tab's code is translated before it is compared: code 5 lists cards in state '4', code 4
// those in state '2'. A code that is not in `filters` finds nothing. `memberId` must be a string
// to match.
answer(getMemberCard, ({ memberId, status, keyword }) =>
  heldCards.rows.filter(
    card => `${card.memberId}` === memberId && card.status === filters[status] && card.name.includes(keyword),
  ),
)
// Uses are tied to a card by number, not id, so each `cardNo` has to be unique.
answer(getTreatmentCardUseRecord, ({ cardNo }) => uses.rows.filter(use => use.cardNo === cardNo))
// Without a `storeId` the services of all stores are listed; with one it must be a string, like
// `userId`.
answer(getNotUseProjectList, ({ userId, storeId }) =>
  left.value.filter(one => `${one.userId}` === userId && (!storeId || `${one.storeId}` === storeId)),
)
// A card without an entry in `paysFor` pays for nothing. For service 7001 member 502 gets both of
// her cards, 5901 and 5902, while for 7003 only 5901 is left.
answer(getProjectCardList, ({ memberId, goodsId }) =>
  heldCards.rows.filter(
    ({ id, memberId: holder }) => `${holder}` === memberId && paysFor[id]?.includes(Number(goodsId)),
  ),
)

export const visits: Visits = {
  'pages/singStore-member/memberDetails/card-manage': { query: { id: 501, number: 4 } },
  'pages/singStore-member/memberDetails/remaining-times': { query: { id: 501, number: 23 } },
}
