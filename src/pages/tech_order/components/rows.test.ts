import { expect, test } from 'vitest'
import type { Order } from '@/common/net/records/order'
import { actionsOf, textOf } from './rows'

const paid: Partial<Order> = {
  orderStatus: 'payed',
  examineStatus: '1',
  refundStatus: 'un_apply',
  serviceStatus: 'not_served',
  receivingStatus: '2',
  techAppriseStatus: '0',
  handleMethod: 1,
  tradeType: 'OFFLINE',
  techId: '55',
  controlFlag: 1,
}
const served: Partial<Order> = { orderStatus: 'finished', serviceStatus: 'served' }

test.each<[Partial<Order>, text: string, actions: string]>([
  [{ orderStatus: 'un_pay', examineStatus: 0 }, '未支付', '消耗'],
  [{ orderStatus: 'un_pay', tradeType: 'ONLINE' }, '未支付', ''],
  [{ orderStatus: 'un_pay', techId: 56 }, '未支付', '消耗'],
  [{ ...served, examineStatus: 0, techAppriseStatus: 1 }, '待审核', ''],
  [{ examineStatus: '2' }, '已拒绝', ''],
  [{}, '未服务', '服务 扫码'],
  [{ controlFlag: 0 }, '未服务', '服务'],
  [{ receivingStatus: '0' }, '未服务', ''],
  [{ receivingStatus: undefined, controlFlag: undefined }, '未服务', '服务'],
  [{ techId: 56 }, '未服务', ''],
  [{ serviceStatus: 'in_service', refundStatus: 'refused' }, '服务中', '扫码 完成'],
  [{ ...served, refundStatus: 'refused' }, '未评价', '评价'],
  [{ ...served, techAppriseStatus: 1 }, '已评价', ''],
  [{ refundStatus: 'applying', receivingStatus: 3 }, '已拒单', ''],
  [{ refundStatus: 'applying' }, '申请退款', ''],
  [{ refundStatus: 'finished' }, '已退款', ''],
  [{ ...served, refundStatus: 'refused', techAppriseStatus: undefined }, '退款已拒', ''],
  [{ ...served, techAppriseStatus: undefined }, '', ''],
])('%j reads "%s" and offers "%s"', (states, text, actions) => {
  const order = { ...paid, ...states } as Order
  expect([textOf(order), actionsOf(order, 55, () => true).join(' ')]).toEqual([text, actions])
})
