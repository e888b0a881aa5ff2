import type { PartnerRights, PartnerRightsItem } from '@/common/net/records/partner'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import { type Amount, rights, type Terms, wayOf } from '../../components/terms'

type Tier = Extract<Terms, { name: string }>

function bandText({ name, unit }: Tier, { dataType, minData, maxData, incomeData }: PartnerRightsItem) {
  const share = `分成比例为 ${incomeData || '--'}%`
  if (same(dataType, 0)) return minData && `${name}${minData}${unit}以内，${share}`
  if (same(dataType, 2)) return maxData && `${name}${maxData}${unit}以上，${share}`
  return (minData || maxData) && `${name}${minData ?? ''} - ${maxData ?? ''}${unit}，${share}`
}

function amountText(ways: Amount[], item: PartnerRightsItem) {
  const { incomeData } = item
  const way = wayOf(ways, item)
  return incomeData && `${way.reads ?? way.says}${incomeData}${way.unit.replace(/。$/, '')}${way.note ?? ''}`
}

/** What a right grants, a line for each of its bands or its single value. */
export function linesOf({ type, partnerRightsItemList }: PartnerRights) {
  const terms = rights[type]
  if (!terms || 'txt' in terms) return []
  return listOf(partnerRightsItemList)
    .map(item => ('name' in terms ? bandText(terms, item) : amountText(terms.amounts, item)))
    .filter(Boolean)
}
