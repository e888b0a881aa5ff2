import { specsOf } from '@/business/item/specText'
import type { BillingLineItem } from '@/common/net/records/item'

/** What was chosen within a line: the specs of goods, the services of a suit or of a course card. */
export function chosenWithin({ type, spec, suitRuleList, treatmentCardServices }: BillingLineItem) {
  if (suitRuleList?.length) {
    const rules = suitRuleList.map(({ name, suitRuleItemList }) => {
      const items = suitRuleItemList.filter(({ checked }) => checked)
      return `${name}-${items.map(({ goodsName, itemCount }) => `${goodsName}*${itemCount ?? 1} `).join('')}`
    })
    return `已选规格：${rules.join('')}`
  }
  if (spec) {
    const specs = Object.entries(specsOf(spec.data.goodsSpec)).map(([name, value]) => `${name} *${value}`)
    return `已选规格：${specs.join('，')}`
  }
  const services = type === 'course' ? (treatmentCardServices ?? []).filter(({ isSelect }) => isSelect) : []
  const texts = services.map(
    ({ goodName, itemCount, salePrice }) => `${goodName} - ${itemCount}次 - ￥${salePrice ?? 0}`,
  )
  return texts.length ? `已选项目：${texts.join('，')}` : ''
}
