import { type BillingKind, billingKinds } from '@/business/order/form'
import { editablePrice, unitPrice } from '@/business/order/money'
import type { BillingLineItem, TreatmentCardService } from '@/common/net/records/item'
import { same } from '@/common/utils/same'

/** Rows of the store's lists as lines of an order. */

/**
 * Where prices can be changed line by line, the field that 改价 edits holds the price in force from the start. So one
 * price is shown, counted, sent and found again when the order is edited.
 */
function settlePrice(kind: BillingKind, line: BillingLineItem) {
  const field = billingKinds[kind].priceField
  if (field && field !== 'spec') line[field] = unitPrice(kind, line)
}

export function lineOf(kind: BillingKind, row: BillingLineItem, changesPrices: boolean): BillingLineItem {
  const line: BillingLineItem = { ...row, checked: false, buyNum: 1 }
  if (kind === '私人项目卡') line.presentNum = 0
  if (kind === '商品') Object.assign(line, { goodsId: row.id, spec: '' })
  if (changesPrices) settlePrice(kind, line)
  return line
}

const termsOf = ({ salePrice: price, commissionMode, saleRate, saleFee }: TreatmentCardService) => ({
  price,
  commissionMode,
  saleRate,
  saleFee,
})

/** A course card is sold for one of its services, at that service's price. */
export function chooseService(line: BillingLineItem, service: TreatmentCardService, changesPrices: boolean) {
  if (service.isSelect) return
  line.treatmentCardServices = line.treatmentCardServices?.map(one => ({ ...one, isSelect: same(one.id, service.id) }))
  // a price that was changed was another service's
  Object.assign(line, termsOf(service), { oldPrice: undefined })
  if (changesPrices) settlePrice('项目卡', line)
}

export const chosenService = ({ type, treatmentCardServices }: BillingLineItem) =>
  type === 'course' ? treatmentCardServices?.find(({ isSelect }) => isSelect) : undefined

const kept = ['buyNum', 'presentNum', 'spec', 'categories', 'suitRuleList', 'treatmentCardServices'] as const

/** What the order holds of an item, with what the catalogue now says of it. A price that was changed stays changed. */
export function renewed(kind: BillingKind, held: BillingLineItem, fresh: BillingLineItem, changesPrices: boolean) {
  const line = { ...fresh }
  for (const field of kept) Object.assign(line, { [field]: held[field] ?? line[field] })
  const service = chosenService(line)
  if (service) Object.assign(line, termsOf(service))
  if (!changesPrices) return line
  settlePrice(kind, line)
  const field = billingKinds[kind].priceField
  if (field && (held.oldPrice ?? '') !== '') {
    line.oldPrice = held.oldPrice
    if (field !== 'spec') line[field] = editablePrice(kind, held)
  }
  return line
}
