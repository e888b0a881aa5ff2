/*
 * Keeps the treatment steps of booked services and tests orders against the filters of the older
 * lists. Steps are made when an order's details first ask for them and then stay in one shared
 * record, which is what lets a change of consumables last. `isAskedFor` is only one part of the
 * test that order lists apply.
 */
import { getServiceType, updateConsumables } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { Order, OrderQuery, ServiceStepOrder } from '@/common/net/records/order'
import { $day } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { consumables, serviceTypes } from '../catalogue/catalogueServices'
import type { Visits } from '../kit'
import { answer, paged, refuse, sample } from '../kit/server'

/** What the older lists ask for, and the steps that their details tell of. */

answer(getServiceType, query => paged(serviceTypes.rows, query))

const steps = sample<Record<Id, ServiceStepOrder[]>>(() => ({}))

/** A booked service has two, whichever it is. */
export function stepsOf({ id, orderType }: Pick<Order, 'id' | 'orderType'>) {
  if (orderType !== 'booking') return []
  // Made once per order and kept. Order 88311 gets steps 8831101 and 8831102.
  steps.value[id] ??= [
    { id: `${id}01`, useTime: 10, consList: [consumables[1]!], remark: '温水打湿后画圈按摩。' },
    { id: `${id}02`, useTime: 20, partsName: '水光导入手柄', consList: [...consumables] },
  ]
  return steps.value[id]
}

answer(updateConsumables, ({ id, consList }) => {
  // Finds only steps that `stepsOf` has already made, so the order's details must have been asked
  // for before.
  const step = Object.values(steps.value)
    .flat()
    .find(one => same(one.id, id))
  Object.assign(step ?? refuse('步骤不存在'), { consList })
})

/** What only these lists narrow by; an empty value asks for all. */
export function isAskedFor(order: Order & { storeId: Id }, query: OrderQuery) {
  const { companyId, company, payFromTime, payToTime, minAmount, maxAmount, goodsTypeId, refundStatus } = query
  const storeId = companyId || company
  const type = serviceTypes.find(goodsTypeId)
  // An unpaid order has an empty day, which sorts before any date: a lower bound leaves it out, an
  // upper bound alone doesn't.
  const day = order.payTime?.slice(0, 10) ?? ''
  const dayOf = (date: string) => $day(date).format('YYYY-MM-DD')
  return (
    (!storeId || same(order.storeId, storeId)) &&
    (!refundStatus || order.refundStatus === refundStatus) &&
    (!payFromTime || day >= dayOf(payFromTime)) &&
    (!payToTime || day <= dayOf(payToTime)) &&
    Number(order.payPrice) >= Number(minAmount || 0) &&
    Number(order.payPrice) <= Number(maxAmount || Number.POSITIVE_INFINITY) &&
    (!type || Boolean(order.items?.some(({ typeName }) => typeName === type.typeName)))
  )
}

export const visits: Visits = {
  'pages/order/orderList': { as: 'companyAdmin', query: { storeId: 35 } },
  'pages/order/orderDetail': { as: 'companyAdmin', query: { id: 88311, storeId: 35 } },
  'pages/order/treatmentCardOeder': { as: 'companyAdmin', query: { orderType: 'year' } },
  'pages/order/treatmentCardOederDetail': { as: 'companyAdmin', query: { id: 88601 } },
}
