import type { PayingCard, VerifyConsume, VerifyItem } from '@/common/net/records/verify'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { VerifyLines } from './lines'

/** The lines of a record as the verification form has them. */

const whole = (count: unknown) => Math.trunc(Number(count)) || 0

/** The card as it was before the record: whoever changes that may use again what it has taken. */
function formatCardVo(card: PayingCard, line: VerifyItem, all: VerifyItem[]): PayingCard {
  if (card.type === 'degree') {
    const taken = all.filter(one => one.cardType === 'degree' && one.cardVo && same(one.cardVo.cardNo, card.cardNo))
    return { ...card, availableTimes: taken.reduce((left, { num }) => left + whole(num), whole(card.availableTimes)) }
  }
  if (card.type !== 'common') return card
  const taken = (kind: 'origin' | 'send') =>
    listOf(line.serviceItemList).filter(({ cardUseType }) => cardUseType === kind).length
  const residueCount = whole(card.itemCount) + taken('origin')
  const sendCount = whole(card.sendCount) + taken('send')
  return { ...card, residueCount, sendCount, itemCount: residueCount + sendCount }
}

/** An item that stands twice keeps both lines. */
export function linesOf({ verifyType, itemList }: Partial<VerifyConsume>): VerifyLines {
  const items = listOf(itemList)
  const lines: VerifyLines = {}
  for (const item of items) {
    const { serviceItemList, techItemList, cardVo: card, servicePriceList, ...shown } = item
    const { serviceId = item.id, onceServicePrice, onceServiceFee } = item
    const cardVo = card && formatCardVo(card, item, items)
    const unknown = { cardNo: `${Date.now()}`, name: '未知' }
    lines[serviceId in lines ? `${serviceId}-${item.id}` : serviceId] = {
      ...shown,
      serviceId,
      cardVo,
      servicePrice: onceServicePrice ?? '',
      serviceFee: onceServiceFee,
      supportCardList: verifyType === 'card' ? [cardVo ?? unknown] : [],
      servicePriceList: verifyType === 'meituan' ? [] : servicePriceList,
      sellers: listOf(techItemList).map(({ techId, verifyTechName, techName, onceServiceFee: amount }) => ({
        id: techId,
        name: verifyTechName || techName,
        amount: amount ?? '',
      })),
    }
  }
  return lines
}
