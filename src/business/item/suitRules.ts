import type { SuitRule, SuitRuleItem } from '@/common/net/records/item'

/** Under each of its rules a suit lets exactly `selectVal` services be chosen. */

export const chosenOf = (rule: SuitRule) => rule.suitRuleItemList.filter(({ checked }) => checked)

/** How many services are still to be chosen. */
export const missingIn = (rule: SuitRule) => Number(rule.selectVal) - chosenOf(rule).length

/** Ticks a service, or takes its tick back. Answers false where the rule is full already. */
export function tickService(rule: SuitRule, service: SuitRuleItem) {
  if (!service.checked && missingIn(rule) <= 0) return false
  service.checked = !service.checked
  return true
}
