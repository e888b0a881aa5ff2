import type { CustomerService, PayingCard } from '@/common/net/records/verify'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, rounded } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { VerifyLine } from '../lines'

/** What a use of a card is worth, and how many uses it has. */

const MOST = 1000

/** Other cards were given. */
export const isBought = ({ source }: PayingCard) => source === 'order' || source === 'convert'

/** As the card itself says it. On a time card nobody knows: the user types it. */
function amountOn(card: PayingCard): Money {
  if (!isBought(card)) return 0
  return card.type === 'time' ? '' : (card.averageAmount ?? 0)
}

const share = (price: Money | undefined, uses: unknown) =>
  Number(uses) > 0 ? rounded(exact(price).div(Number(uses))) : 0

/** For a service that is consumed anew: the first card pays, at its own price for this service where there is one. */
export function firstAmount({ supportCardList, cardNoPriceList }: CustomerService): Money {
  const card = listOf(supportCardList)[0]
  if (!card || !isBought(card) || card.type === 'time') return card ? amountOn(card) : 0
  const { type, salePrice, averageAmount, itemCount, originalItemCount, availableTimes, residueCount } = card
  if (type === 'common' && Number(residueCount) <= 0) return 0
  const own = listOf(cardNoPriceList).find(({ cardNo }) => same(cardNo, card.cardNo))
  if (own && (type === 'common' || type === 'degree')) return own.salePrice
  if (Number(averageAmount)) return averageAmount!
  if (type === 'common') return Number(itemCount) > 0 ? share(salePrice, originalItemCount) : 0
  return type === 'degree' ? share(salePrice, availableTimes) : 0
}

/** How often the card that pays for a line can be used for it. */
export function getServiceMaxCount({ supportCardList, verifyCode }: VerifyLine) {
  const card = listOf(supportCardList).find(({ cardNo }) => same(cardNo, verifyCode))
  if (!card || card.type === 'time') return MOST
  return Math.min(MOST, (card.type === 'degree' ? card.availableTimes : card.itemCount) ?? MOST)
}

/** Answers whether the line had counted more uses than this card has. */
export function payWith(line: VerifyLine, card: PayingCard) {
  line.servicePrice = amountOn(card)
  line.verifyCode = card.cardNo
  const most = getServiceMaxCount(line)
  const isTooMuch = (line.num ?? 1) > most
  // what is consumed is consumed once at least, also where the server will refuse it
  if (isTooMuch) line.num = Math.max(1, most)
  return isTooMuch
}

/** The uses that are left on a card: "(购买次数：5次-赠1次)". */
export function usesText({ type, availableTimes, residueCount, sendCount }: PayingCard) {
  if (type === 'degree') return `(次数：${availableTimes ?? 0}次)`
  if (type !== 'common') return ''
  const bought = Number(residueCount) > 0 ? [`购买次数：${residueCount}次`] : []
  const given = Number(sendCount) > 0 ? [`赠${sendCount}次`] : []
  return bought.length || given.length ? `(${[...bought, ...given].join('-')})` : ''
}
