/*
 * Lists a member's held cards, shows one, prices and makes the change into another catalogue card,
 * and uses up a service on a card. It works on the same `heldCards` table as the other member
 * data, so a change shows up there too. Cards are looked up by card number in any state; whether
 * one can still be used is left to `takeUses`.
 */
import {
  getMemberProjectCardDetail,
  getMemberTreatmentCard,
  memberTreatmentCardChanage,
  memberTreatmentCardServiceConsume,
  swivelClamp,
} from '@/common/net/generalApi'
import type { MemberCardDetail } from '@/common/net/records/memberDetail'
import { exact, rounded } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { cards } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, bare, newId, paged, refuse } from '../kit/server'
import { stores } from '../store/stores'
import { takeUses, worthOf } from './holdings'
import { held, heldCards, type SampleCard } from './memberCards'
import { members } from './members'

/** Members' project cards one by one: what each is good for, changed into another, or used up. */

const kinds: Record<string, string> = { common: '套卡', time: '时卡', degree: '次卡', course: '疗程卡' }
/**
 * The position is the status code, so the order must stay: '1' reads 已激活 and '2' reads 已作废.
 */
const states = ['未激活', '已激活', '已作废', '已过期', '已用完']

/**
 * Each service is copied with the card's number added, so the table's own rows stay unchanged.
 */
const told = ({ memberId, bought, usePrice, ...card }: SampleCard): MemberCardDetail => ({
  ...card,
  cardType: kinds[card.type ?? ''],
  statusName: states[Number(card.status)],
  createTime: '2026-05-19',
  periodOfValidity: card.effectiveTime ? 365 : undefined,
  storeVoList: stores.rows.slice(0, 3).map(({ name }) => ({ storeName: name ?? '' })),
  serviceGoods: card.serviceGoods?.map(service => ({ ...service, cardNo: card.cardNo })),
})

// the answer is the page itself
answer(getMemberTreatmentCard, query => {
  // Without a status only active cards are listed.
  const { memberId, status = '1', keyword = '', goodsId } = query
  const { nickname, mobilePhone } = members.find(memberId) ?? {}
  const found = heldCards.rows.filter(
    card =>
      same(card.memberId, memberId) &&
      card.status === status &&
      (!goodsId || card.serviceGoods?.some(one => same(one.goodsId, goodsId))) &&
      `${card.name} ${nickname} ${mobilePhone}`.includes(keyword),
  )
  return bare(paged(found.map(told), query))
})

const cardOf = (cardNo: unknown) => heldCards.rows.find(card => card.cardNo === cardNo) ?? refuse('项目卡不存在')
answer(getMemberProjectCardDetail, cardNo => told(cardOf(cardNo)))

const catalogueCard = (id: unknown) => cards.find(id) ?? refuse('新项目卡不存在')
/** What is to pay on top; below 0 the old card was worth more. */
answer(swivelClamp, ({ cardNo, cardId }) =>
  bare(rounded(exact(catalogueCard(cardId).salePrice).minus(exact(cardOf(cardNo).remainingBalance)))),
)
answer(memberTreatmentCardChanage, ({ cardNo, newCardId }) => {
  const old = cardOf(cardNo)
  // Both lookups come before the first write: an unknown new card is refused while the old one is
  // still valid.
  const { id } = catalogueCard(newCardId)
  old.status = '2'
  // The source `convert` makes `worthOf` treat the new card as paid for. It is put in front, so it
  // heads the member's list.
  heldCards.rows.unshift(held(newId(), old.memberId, id, { source: 'convert' }))
  return id
})
answer(memberTreatmentCardServiceConsume, ({ cardNo, goodsId }) => {
  const card = cardOf(cardNo)
  // Takes one use at the card's own worth, under a new id so that the use stands as a consumption
  // of its own. A card that is not active is refused in there.
  takeUses(newId(), card.memberId, cardNo, goodsId, 1, worthOf(card, goodsId))
  return '耗卡成功'
})

const cardPages = 'pages/member/memberProjectCardList'
export const visits: Visits = {
  [`${cardPages}/memberProjectCardList`]: { as: 'companyAdmin', query: { memberId: 501 } },
  [`${cardPages}/memberProjectCardDetail/memberProjectCardDetail`]: {
    as: 'companyAdmin',
    query: { id: 'XK20260105904' },
  },
}
