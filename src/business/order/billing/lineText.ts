import { specsOf } from '@/business/item/specText'
import type { BillingLineItem } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'

/** What was chosen within a line: the specs of goods, the services of a suit or of a course card. */
export function chosenWithin({ type, spec, suitRuleList, treatmentCardServices }: BillingLineItem) {
  const suitRules = listOf(suitRuleList)
  if (suitRules.length) {
    const rules = suitRules.map(({ name, suitRuleItemList }) => {
      const items = listOf(suitRuleItemList).filter(({ checked }) => checked)
      return `${name}-${items.map(({ goodsName, itemCount }) => `${goodsName}*${itemCount ?? 1} `).join('')}`
    })
    return `已选规格：${rules.join('')}`
  }
  if (spec) {
    const specs = Object.entries(specsOf(spec.data.goodsSpec)).map(([name, value]) => `${name} *${value}`)
    return `已选规格：${specs.join('，')}`
  }
  const services = type === 'course' ? listOf(treatmentCardServices).filter(({ isSelect }) => isSelect) : []
  const texts = services.map(
    ({ goodName, itemCount, salePrice }) => `${goodName} - ${itemCount}次 - ￥${salePrice ?? 0}`,
  )
  return texts.length ? `已选项目：${texts.join('，')}` : ''
}
