import { expect, test } from 'vitest'
import type { OrderStates } from '@/common/net/records/order'
import { markOf, paidText, stepOf } from './steps'

const paid: OrderStates = { orderStatus: 'payed', serviceStatus: 'not_served', receivingStatus: '2' }

test.each<[OrderStates, step: number, mark: string, paid: string]>([
  [{ ...paid, orderStatus: 'finished', receivingStatus: 1 }, 4, '未评价', '已支付'],
  [{ ...paid, orderStatus: 'un_pay', receivingStatus: '1' }, 1, '未接单', '未支付'],
  [{ ...paid, receivingStatus: 2 }, 2, '未服务', '已支付'],
  [{ ...paid, serviceStatus: 'in_service' }, 3, '服务中', '已支付'],
  [{ ...paid, receivingStatus: '3' }, 5, '已拒单', '已支付'],
  [{ ...paid, orderStatus: 'apprised' }, 0, '已评价', '已支付'],
  [{ ...paid, orderStatus: 'un_pay' }, 0, '未支付', '未支付'],
  [{ ...paid, orderStatus: 'paying' }, 0, '', '支付中'],
  [{ ...paid, receivingStatus: '0' }, 0, '', '已支付'],
])('%j', (order, step, mark, payment) =>
  expect([stepOf(order), markOf(stepOf(order), order), paidText(order)]).toEqual([step, mark, payment]),
)
