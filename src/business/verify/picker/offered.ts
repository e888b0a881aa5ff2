import type { StoreGoods } from '@/common/net/records/item'
import type { CustomerService, PayingCard, VerifyType } from '@/common/net/records/verify'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { VerifyForm } from '../form'
import type { VerifyLine, VerifyLines } from '../lines'
import { firstAmount } from './cards'

/**
 * What the picker offers. A line that is chosen already is the very one that the form holds: what is typed on it here
 * counts there.
 */
export interface Offered {
  /** Of the line among the chosen ones. */
  key: string
  line: VerifyLine
}

/** The card of the record that is changed has its uses back, also where the server has left it out as used up. */
function cardsFor({ supportCardList }: CustomerService, own: PayingCard | null | undefined) {
  const cards = listOf(supportCardList)
  if (!own) return cards
  return cards.some(({ cardNo }) => same(cardNo, own.cardNo))
    ? cards.map(card => (same(card.cardNo, own.cardNo) ? { ...card, ...own } : card))
    : [own, ...cards]
}

/** What the customer has bought, and what the record that is changed has used up of it. */
export function boughtLines(
  services: CustomerService[],
  kind: VerifyType,
  chosen: VerifyLines,
  form: VerifyForm,
): Offered[] {
  const isEdited = form.verifyId !== undefined
  const before = isEdited && same(form.customer.id, form.originCustomerId ?? '') ? (form.originServiceList ?? {}) : {}

  const listed = services.map(({ serviceItemList, ...service }): Offered => {
    const key = `${service.serviceId}`
    const supportCardList = kind === 'card' ? cardsFor(service, before[key]?.cardVo) : listOf(service.supportCardList)
    const had = chosen[key]
    if (had) {
      if (supportCardList.length) had.supportCardList = supportCardList
      // a record doesn't tell it
      had.residueCount ??= service.residueCount
      return { key, line: had }
    }
    const price = service.servicePrice ?? ''
    const usual = kind === 'card' ? firstAmount(service) : (listOf(serviceItemList)[0]?.costAmount ?? '')
    const line: VerifyLine = {
      ...service,
      supportCardList,
      servicePriceList: serviceItemList,
      price,
      servicePrice: isEdited ? price : usual,
      verifyCode: supportCardList[0]?.cardNo,
      num: 1,
      computeType: '1',
      sellers: [],
    }
    return { key, line }
  })

  const usedUp = Object.entries(before).filter(([key]) => !listed.some(one => one.key === key))
  const returned = usedUp.map(([key, line]): Offered => {
    const supportCardList = line.cardVo ? [line.cardVo] : []
    return { key, line: chosen[key] ?? { ...line, supportCardList, num: 1, computeType: '1', sellers: [] } }
  })
  return [...returned, ...listed]
}

/** What the store sells, for a customer who has bought nothing. */
export const storeLines = (goods: (StoreGoods & Pick<VerifyLine, 'serviceFee'>)[], chosen: VerifyLines): Offered[] =>
  goods.map(item => {
    const { goodsId: serviceId, goodsName: serviceName, mainUrl: itemImages, typeName: serviceType, price = '' } = item
    const line = { ...item, serviceId, serviceName, itemImages, serviceType, servicePrice: price, sellers: [] }
    return { key: `${serviceId}`, line: chosen[serviceId] ?? line }
  })
