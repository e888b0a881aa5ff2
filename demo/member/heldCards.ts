/*
 * Shows the held cards to the company: grouped by holder, one by one, per service, and by buyer of
 * a catalogue card. What is left is read from the card itself, while what was used is counted from
 * the rows in `uses`; totals are the sum of both, so a consumption has to change both tables.
 * `told` joins a card with its holder for the list, the detail and the buyers. The code here only
 * reads the tables.
 */
import {
  getTreatmentCardOrder,
  getTreatmentCardPageList,
  getTreatmentCardSurplus,
  getTreatmentCardTotal,
  getTreatmentCardUse,
  gettreatmentCardDetailInfo,
} from '@/common/net/generalApi'
import type { HeldCard } from '@/common/net/records/heldCard'
import { $day, now, today } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { cards } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse } from '../kit/server'
import { accounts } from '../staff/people'
import { ago } from '../store/openingHours'
import { stores } from '../store/stores'
import { typeTexts } from './holdings'
import { heldCards, type SampleCard, uses } from './memberCards'
import { members } from './members'

/** Members' cards as the company looks at them: who holds which, how far each is used, and who has bought one. */

const add = (counts: (number | undefined)[]) => counts.reduce<number>((sum, count) => sum + Number(count ?? 0), 0)
/**
 * A use names its service by `goodName`, so that is what is compared, not an id. Without a name
 * the uses of the whole card are counted.
 */
const usesOf = ({ cardNo }: SampleCard, goodName?: string) =>
  uses.rows.filter(use => use.cardNo === cardNo && (!goodName || use.goodName === goodName)).length

function told(card: SampleCard): HeldCard {
  // `bought`, `usePrice` and `orderId` are taken out here so that they do not go out with the rest
  // in `held`.
  const { memberId, bought, usePrice, orderId, serviceGoods = [], ...held } = card
  // The holder must exist: taking fields out of a missing member throws.
  const { nickname, mobilePhone, avatar, storeId, payTime, createTime } = members.find(memberId)!
  const useCount = usesOf(card)
  // Bought and given uses together: services with 2 and 1, 0 and 0, 0 and 1 leave 4. After one use
  // that is 3 left and 1 used, and the total stays 4.
  const left = add(serviceGoods.flatMap(({ itemCount, sendCount }) => [itemCount, sendCount]))
  // A card with a counter of its own goes by that; the others fall back to the sum over their
  // services.
  const availableTimes = card.availableTimes ?? left
  // Cards that were shared or granted get neither sales staff nor an order in the answer.
  const isSold = card.source === 'order' || card.source === 'convert'
  return {
    ...held,
    serviceGoods,
    memberId,
    avatar,
    customerNickname: nickname,
    customerMobilePhone: mobilePhone,
    cardType: typeTexts[card.type ?? 'common'],
    // what was there from the start was bought before its first use
    createTime: orderId ? payTime || createTime : ago(24 * (60 + (card.id % 90))),
    storeVoList: [storeId, 35, 36].map(id => ({ storeName: stores.find(id)?.name ?? '' })),
    ...(card.type === 'common'
      ? { useTotalCount: left + useCount, useCount, residueCount: left }
      : { originAvailableTimes: availableTimes + useCount, availableTimes }),
    ...(isSold && {
      orderSaleCommissionVoList: [3002, 3102].map(id => ({ saleName: accounts.find(id)?.realName })),
      order: { orderCode: `XK${card.id}2026`, orderSource: card.id % 2 ? 'offline' : 'online' },
    }),
  }
}

answer(getTreatmentCardPageList, query => {
  // The status is compared strictly and has no default, so a query has to bring one.
  const { keyword = '', status, memberId } = query
  const holders = members.rows.flatMap(({ id, avatar, nickname, mobilePhone }) => {
    // The keyword is tested for each card together with its holder's name and phone. A hit on the
    // holder keeps all of the holder's cards of that status, a hit on a card's name keeps just
    // that card.
    const held = heldCards.rows.filter(
      card =>
        same(card.memberId, id) &&
        card.status === status &&
        (!memberId || same(id, memberId)) &&
        `${card.name} ${nickname} ${mobilePhone}`.includes(keyword),
    )
    return held.length ? [{ id, avatar, nickname, mobilePhone, treatmentCardList: held.map(told) }] : []
  })
  // What is paged are the holders, not the cards, so one entry can carry several cards.
  return paged(holders, query)
})

const cardOf = (cardNo: unknown) => heldCards.rows.find(card => card.cardNo === cardNo) ?? refuse('项目卡不存在')
answer(gettreatmentCardDetailInfo, cardNo => told(cardOf(cardNo)))

// On a card that counts each service by itself, 3 bought uses left and 2 uses booked make an
// `itemCount` of 5.
answer(getTreatmentCardTotal, ({ cardNo }) => {
  const card = cardOf(cardNo)
  return (card.serviceGoods ?? []).map(({ goodName, itemCount, sendCount }) => ({
    goodName,
    itemCount: add([itemCount, usesOf(card, goodName)]),
    sendCount,
  }))
})
answer(getTreatmentCardUse, ({ cardNo }) => {
  const card = cardOf(cardNo)
  return (card.serviceGoods ?? []).map(({ goodName }) => ({ goodName, itemCount: usesOf(card, goodName) }))
})
answer(getTreatmentCardSurplus, ({ cardNo }) => cardOf(cardNo).serviceGoods ?? [])

answer(getTreatmentCardOrder, query => {
  const { name, periodOfValidity } = cards.find(query.cardId) ?? refuse('项目卡不存在')
  // A held card does not keep the id of its catalogue card, so buyers are found by the card's
  // name. Cards that were converted, shared or granted do not count as bought.
  const bought = heldCards.rows.filter(card => card.name === name && card.source === 'order').map(told)
  return paged(
    bought
      .filter(card => `${card.customerNickname} ${card.customerMobilePhone}`.includes(query.keyword))
      .map(card => ({
        cardNo: card.cardNo,
        cardType: card.cardCombo,
        cardName: card.name,
        customerName: card.customerNickname,
        phone: card.customerMobilePhone,
        payPrice: card.salePrice,
        residueDay: periodOfValidity ?? $day(card.effectiveTime).diff($day(), 'day'),
        storeName: card.storeVoList?.[0]?.storeName,
      })),
    query,
  )
})

/**
 * The number is the one that `held` makes from the id: 20260100000 + 5904. It is looked up while
 * `visits` is built, so the card must be there when the module loads.
 */
const cardItem = () => told(cardOf('XK20260105904'))
const booking = 'pages/projectCardManage/selectServiceItems'
export const visits: Visits = {
  'pages/projectCardManage/projectCardManage': { as: 'companyAdmin' },
  'pages/projectCardManage/projectCardDetails': { as: 'companyAdmin', query: { cardNo: 'XK20260105904' } },
  'pages/projectCard/treatmentCardDetail': { as: 'companyAdmin', query: { cardNo: 'XK20260105904' } },
  'pages/projectCard/operCareRecord': { as: 'companyAdmin', query: { id: 501 } },
  [`${booking}/selectServiceItems`]: { as: 'companyAdmin', query: { cardItem: cardItem() }, taps: ['深层补水护理'] },
  [`${booking}/successfullyAdded/successfullyAdded`]: {
    as: 'companyAdmin',
    query: {
      selectList: [{ goodName: '深层补水护理', technician: { id: 3002, name: '周敏' } }, { goodName: '眼周护理' }],
      orderBean: {
        orderCode: 'YY202612221426080',
        newTime: now(),
        bookDate: today(),
        bookTime: '14:26:08',
      },
    },
  },
}
