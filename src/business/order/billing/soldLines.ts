import { missingIn } from '@/business/item/suitRules'
import type { BillingKind } from '@/business/order/billing/form'
import { isChanged } from '@/business/order/billing/money'
import { keepPrice } from '@/business/order/billing/soldPrices'
import type { BillingLineItem, TreatmentCardService } from '@/common/net/records/item'
import { same } from '@/common/utils/same'

/** Rows of the store's lists as lines of an order. */

export function lineOf(kind: BillingKind, row: BillingLineItem): BillingLineItem {
  const line: BillingLineItem = { ...row, checked: false, buyNum: 1 }
  if (kind === '私人项目卡') line.presentNum = 0
  if (kind === '商品') Object.assign(line, { goodsId: row.id, spec: '' })
  return line
}

/** Where prices can be changed line by line, a course card's is changed from that of its service, not of the whole card. */
const termsOf = (
  { salePrice: price, commissionMode, saleRate, saleFee }: TreatmentCardService,
  changesPrices: boolean,
) => ({ price, commissionMode, saleRate, saleFee, ...(changesPrices && { salePrice: price }) })

/** A course card is sold for one of its services, at that service's price. */
export function chooseService(line: BillingLineItem, service: TreatmentCardService, changesPrices: boolean) {
  if (service.isSelect) return
  line.treatmentCardServices = line.treatmentCardServices?.map(one => ({ ...one, isSelect: same(one.id, service.id) }))
  // a price that was changed was another service's
  Object.assign(line, termsOf(service, changesPrices || isChanged(line)), { oldPrice: undefined })
}

/** What keeps a line from being sold: the catalogue may have changed since the order that is edited was made. */
export function faultOf(line: BillingLineItem) {
  const name = `“${line.goodsName || line.name}”`
  if (line.isGone) return `暂未找到${name}，请重新选择或删除`
  if (line.suitRuleList?.some(rule => missingIn(rule) > 0)) return `请选择${name}的套装规则`
  if (line.spec && line.spec.data.id === '') return `请选择${name}的规格`
  if (line.type === 'course' && !chosenService(line)) return `请选择${name}的项目`
}

export const chosenService = ({ type, treatmentCardServices }: BillingLineItem) =>
  type === 'course' ? treatmentCardServices?.find(({ isSelect }) => isSelect) : undefined

const kept = ['buyNum', 'presentNum', 'spec', 'categories', 'suitRuleList', 'treatmentCardServices'] as const

/** What the order holds of an item, with what the catalogue now says of it. */
export function renewed(kind: BillingKind, held: BillingLineItem, fresh: BillingLineItem, changesPrices: boolean) {
  const line = { ...fresh }
  for (const field of kept) Object.assign(line, { [field]: held[field] ?? line[field] })
  const keepsPrice = changesPrices || isChanged(held)
  if (!keepsPrice)
    line.treatmentCardServices = line.treatmentCardServices?.map(one => ({ ...one, ...priceIn(fresh, one) }))
  const service = chosenService(line)
  if (service) Object.assign(line, termsOf(service, changesPrices))
  if (keepsPrice) keepPrice(kind, line, held)
  return line
}

function priceIn({ treatmentCardServices }: BillingLineItem, service: TreatmentCardService) {
  const today = treatmentCardServices?.find(({ id }) => same(id, service.id))
  return today && { salePrice: today.salePrice }
}
