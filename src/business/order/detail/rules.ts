import { isStoreAdmin } from '@/common/handler/userDataHandler'
import type { ExchangedCard, Order, OrderSeller } from '@/common/net/records/order'
import { listOf } from '@/common/utils/listOf'
import { exact, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { type Action, kinds, type Rights } from '../examination/rules'
import { cardTypeOf } from '../orderLines'
import { otherWay } from '../payModes'

/** The others are approved and refused in their lists alone. */
const decidedHere: Rights[] = ['ProjectCard', 'Goods', 'Recharge']

/** What may be done with an order on its own page, where that is up to the store's administrator. */
export function actionsOf({ examineStatus, payMode = '' }: Pick<Order, 'examineStatus' | 'payMode'>, kind: Rights) {
  const { unsplit } = kinds[kind]
  const actions: Action[] = [
    ...(unsplit && !unsplit.includes(payMode) ? (['修改提成'] as const) : []),
    ...(decidedHere.includes(kind) ? (['拒绝', '同意'] as const) : []),
  ]
  return isStoreAdmin() && same(examineStatus, 0) ? actions : []
}

/** The amounts stand there as the server has them. */
export function paidText({
  payMode,
  walletPayPrice,
  payPrice,
}: Pick<Order, 'payMode' | 'walletPayPrice' | 'payPrice'>) {
  const other = otherWay[payMode ?? '']
  return other ? `余额 ${walletPayPrice ?? ''}元 + ${other} ${payPrice ?? ''} 元` : `¥${payPrice || '0.00'}`
}

export const shareText = ({ percent, amount }: Pick<OrderSeller, 'percent' | 'amount'>) =>
  `${exact(percent).times(100).toFixed()}% - ${amount || 0}元`

export const picturesOf = ({ certificate }: Pick<Order, 'certificate'>) =>
  (certificate || '').split(',').filter(Boolean)

type HeldCard = ExchangedCard['cardDetail']

/** The uses of all services of a card: those bought, those given, or both. */
function getCardTotalCount(card: HeldCard, field?: 'itemCount' | 'sendCount'): number {
  if (!field) return getCardTotalCount(card, 'itemCount') + getCardTotalCount(card, 'sendCount')
  return sum(listOf(card?.serviceList).map(service => service[field]))
}

function usesOf(card: HeldCard) {
  if (card?.type === 'degree') return [`总次数：${card.availableTimes ?? ''}`]
  if (card?.type !== 'common') return []
  if (card.source !== 'order' && card.source !== 'convert') return [`赠送次数 ${getCardTotalCount(card)}`]
  const given = getCardTotalCount(card, 'sendCount')
  return [`购买次数 ${getCardTotalCount(card, 'itemCount')}`, ...(given > 0 ? [`赠送次数 ${given}`] : [])]
}

/** What a card was still good for when it was given up. */
export const restOf = ({ cardDetail, cardResidueDay }: ExchangedCard) =>
  [...usesOf(cardDetail), `有效期 ${cardResidueDay ?? 0} 天`].join(' ｜')

export const cardKindOf = (card: HeldCard) => (card?.cardId ? cardTypeOf(card.type) : '')
