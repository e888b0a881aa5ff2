import type { BillingLineItem } from '@/common/net/records/item'
import { total } from '@/common/utils/money'

type Card = Pick<BillingLineItem, 'type' | 'useCount' | 'periodOfValidity' | 'treatmentCardServices'>

/**
 * How often a project card can be used, given uses included, and for how long. A course card lists its services below
 * itself, except among the chosen ones.
 */
export function cardText({ type, useCount, periodOfValidity, treatmentCardServices }: Card, final = false) {
  const ofServices = (treatmentCardServices ?? []).flatMap(({ itemCount, sendCount }) => [itemCount, sendCount])
  const uses = type === 'degree' ? (useCount ?? 0) : total(ofServices)
  const isCounted = type !== 'time' && (final || type !== 'course')
  return `${isCounted ? `总次数${uses} ｜` : ''}有效期${periodOfValidity ?? 0}天`
}
