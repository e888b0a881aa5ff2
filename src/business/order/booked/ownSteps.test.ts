import { expect, test } from 'vitest'
import type { OrderStates } from '@/common/net/records/order'
import { ownActions, techOrderStatus } from './ownSteps'

const paid: OrderStates = {
  orderStatus: 'payed',
  examineStatus: '1',
  refundStatus: 'un_apply',
  serviceStatus: 'not_served',
  receivingStatus: '2',
  techAppriseStatus: '0',
  handleMethod: 1,
}
const served: OrderStates = { serviceStatus: 'served' }

test.each<[OrderStates, status: number, actions: string]>([
  [{ orderStatus: 'finished', examineStatus: 0 }, 4, '评价'],
  [{ examineStatus: '0' }, 0, ''],
  [{ examineStatus: 0, handleMethod: 0 }, 2, '服务'],
  [{ examineStatus: 2 }, 6, ''],
  [{ receivingStatus: 1 }, 2, '接单 服务'],
  [{ refundStatus: 'refused' }, 2, '服务'],
  [{ refundStatus: 'refused', receivingStatus: 0 }, 2, ''],
  [{ refundStatus: 'applying' }, 7, ''],
  [{ serviceStatus: 'in_service' }, 3, '完成'],
  [{ ...served, orderStatus: 'apprised' }, 4, '评价'],
  [{ ...served, orderStatus: 'apprised', techAppriseStatus: 1 }, 8, ''],
  [{ orderStatus: 'un_pay', receivingStatus: '3' }, 5, ''],
])('for its technician %j is %d and offers "%s"', (states, status, actions) => {
  const order = { ...paid, ...states }
  expect([techOrderStatus(order), ownActions(order, () => true).join(' ')]).toEqual([status, actions])
})
