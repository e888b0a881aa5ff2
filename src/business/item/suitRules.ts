import type { Id } from '@/common/net/records/common'
import type { SuitRule, SuitRuleItem } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** Under each of its rules a suit lets exactly `selectVal` services be chosen. */

export const chosenOf = (rule: SuitRule) => listOf(rule.suitRuleItemList).filter(({ checked }) => checked)

/** How many services are still to be chosen. */
export const missingIn = (rule: SuitRule) => Number(rule.selectVal) - chosenOf(rule).length

/** Ticks a service, or takes its tick back. Answers false where the rule is full already. */
export function tickService(rule: SuitRule, service: SuitRuleItem) {
  if (!service.checked && missingIn(rule) <= 0) return false
  service.checked = !service.checked
  return true
}

/**
 * The rules of a saved suit with the services that it was sold with. The order doesn't say under which rule: a service
 * that several offer goes where the others leave room, and is left to the user where that is still open.
 */
export function withSold(rules: SuitRule[] | null | undefined, sold: Id[]): SuitRule[] {
  const suit = listOf(rules).map(rule => ({
    ...rule,
    suitRuleItemList: listOf(rule.suitRuleItemList).map(service => ({ ...service, checked: false })),
  }))
  const left = sold.map(String)
  const offers = (rule: SuitRule, id: string) =>
    rule.suitRuleItemList.filter(({ itemId, checked }) => !checked && same(itemId, id))
  const placesOf = (id: string) => suit.filter(rule => missingIn(rule) > 0).flatMap(rule => offers(rule, id))
  const hasNoOther = (id: string) =>
    placesOf(id).length > 0 && placesOf(id).length <= left.filter(one => one === id).length

  for (let id = left.find(hasNoOther); id !== undefined; id = left.find(hasNoOther)) {
    placesOf(id)[0]!.checked = true
    left.splice(left.indexOf(id), 1)
  }
  // a rule that takes fewer than it was sold with
  for (const id of left)
    if (!placesOf(id).length)
      for (const rule of suit)
        if (offers(rule, id).length) for (const service of rule.suitRuleItemList) service.checked = false
  return suit
}
