/*
 * Derives spending figures for each member from the member's id and answers the analysis list with
 * them. Nothing is stored, so a member shows the same figures in each request, and orders do not
 * change them; among the amounts only the balance is the member's own. The figures are worked out
 * first because the query's bounds are tested against them.
 */
import { getMemberData } from '@/common/net/generalApi'
import type { MemberAnalysis, MemberAnalysisBound } from '@/common/net/records/customer'
import { sum } from '@/common/utils/money'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members, type SampleMember } from './members'

/** All members with what they spend, on what, and how often. */

function told({ id, avatar, nickname, mobilePhone, balance }: SampleMember): MemberAnalysis {
  // Member 501 gets 4 × 398 = 1592 here, then 168.5 and 99, which makes 1859.5 consumed.
  const cardAmount = (id % 7) * 398
  const serviceAmount = (id % 5) * 168.5
  const goodsAmount = (id % 4) * 99
  const rechargeAmount = (id % 3) * 1000
  const consumeAmount = sum([cardAmount, serviceAmount, goodsAmount])
  // Runs from 1 to 9, so the average never divides by 0; for member 501 it is 7.
  const count = (id % 9) + 1
  const amounts = { cardAmount, serviceAmount, goodsAmount, rechargeAmount, consumeAmount, balance }
  return {
    ...{ avatar, nickname, mobilePhone, ...amounts },
    remainScore: (id % 11) * 40,
    averageAmount: consumeAmount / count,
    consumeCardAmount: cardAmount / 2,
    rechargeCount: id % 3,
    serviceCount: id % 5,
    goodsCount: id % 4,
    cardCount: id % 7,
    consumeCardCount: id % 6,
    sendCouponCount: id % 4,
    reviewCount: id % 12,
    communicateCount: id % 8,
  }
}

type Figure = 'consumeAmount' | 'cardCount' | 'goodsAmount' | 'rechargeAmount' | 'reviewCount'
/**
 * Ties each figure to the two query fields that limit it; a new filter needs an entry here and in
 * `Figure`.
 */
const bounds: Record<Figure, [min: MemberAnalysisBound, max: MemberAnalysisBound]> = {
  consumeAmount: ['minConsumeAmount', 'maxConsumeAmount'],
  cardCount: ['minCardCount', 'maxCardCount'],
  goodsAmount: ['minGoodsAmount', 'maxGoodsAmount'],
  rechargeAmount: ['minRechargeAmount', 'maxRechargeAmount'],
  reviewCount: ['minReviewCount', 'maxReviewCount'],
}

answer(getMemberData, query => {
  const { keyWord = '' } = query
  const found = members.rows
    .filter(({ nickname, mobilePhone }) => `${nickname} ${mobilePhone}`.includes(keyWord))
    .map(told)
    .filter(record =>
      Object.entries(bounds).every(([figure, [min, max]]) => {
        // Both bounds are inclusive, and an empty maximum sets no limit. An empty minimum counts
        // as 0, but a missing one becomes NaN and matches nobody, so all five minimums must be
        // sent.
        const value = Number(record[figure as Figure])
        return value >= Number(query[min]) && (!query[max] || value <= Number(query[max]))
      }),
    )
  return paged(found, query)
})

export const visits: Visits = {
  'pages/memberdata/memberdata': { as: 'companyAdmin' },
  'pages/memberDataMgt/memberDataMgt': {},
}
