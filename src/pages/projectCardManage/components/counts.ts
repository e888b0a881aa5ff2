import { getTreatmentCardSurplus, getTreatmentCardTotal, getTreatmentCardUse } from '@/common/net/generalApi'
import type { CardServiceCount, HeldCard } from '@/common/net/records/heldCard'

const given = ({ sendCount }: CardServiceCount) => (Number(sendCount) ? ` - 赠送${sendCount}次` : '')

const used = {
  title: '使用次数',
  load: getTreatmentCardUse,
  lineOf: (one: CardServiceCount) => `${one.goodName ?? ''} - 使用${one.itemCount ?? 0}次`,
}
const kinds = [
  {
    title: '总次数',
    load: getTreatmentCardTotal,
    lineOf: (one: CardServiceCount) => `${one.goodName ?? ''}*${one.itemCount ?? 0}次${given(one)}`,
  },
  used,
  {
    title: '剩余次数',
    load: getTreatmentCardSurplus,
    lineOf: (one: CardServiceCount) => `${one.goodName ?? ''} - 剩余${one.itemCount ?? 0}次${given(one)}`,
  },
]

export type CardCount = ReturnType<typeof countsOf>[number]

/** How often a card can be used, was used and can still be used; a "time" card as often as one likes. */
export function countsOf(card: HeldCard) {
  const { type, useTotalCount, useCount, residueCount, originAvailableTimes, availableTimes } = card
  const isCommon = type === 'common'
  const counts = isCommon
    ? [useTotalCount, useCount, residueCount]
    : [originAvailableTimes, Number(originAvailableTimes) - Number(availableTimes), availableTimes]
  return kinds
    .map((kind, at) => ({
      ...kind,
      count: Number(counts[at]) || 0,
      /** The server tells it service by service. */
      opens: isCommon || kind === used,
    }))
    .filter(({ title }) => type !== 'time' || title === used.title)
}

/** What is left of a card that was given away is nobody's money. */
export const isGiven = ({ source }: HeldCard) => source === 'share' || source === 'system'
