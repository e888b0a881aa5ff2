import { comboOf } from '@/business/item/combos'
import type { Face } from '@/business/order/examination/faces'
import type { Order } from '@/common/net/records/order'

/** How orders read in the summaries that count them: as the server sends them. */

export const numbered: Face['head'] = ({ orderCode }) => ({ name: `订单编号：${orderCode ?? ''}` })
export const sums: Face['sums'] = ({ totalPrice, presentPrice, payPrice }) => [totalPrice, presentPrice, payPrice]

/** Below their name, so that a long one doesn't hide it. */
export const phoneLine = ({ customerMobilePhone }: Order): [name: string, text: string][] =>
  customerMobilePhone ? [['', `(${customerMobilePhone})`]] : []

/** A project card has its name above it, once for each that was sold. */
export const soldCard: Pick<Face, 'head' | 'sums' | 'repeats'> = {
  head: ({ treatmentCardCombo, createTime }, { goodsName }) => ({
    name: goodsName,
    tag: comboOf({ cardCombo: treatmentCardCombo }),
    note: createTime,
  }),
  sums,
  repeats: 'all',
}
