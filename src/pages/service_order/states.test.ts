import { expect, test } from 'vitest'
import type { Order } from '@/common/net/records/order'
import { serviceActions } from './states'

/** Paid, approved and not served yet. */
const order: Partial<Order> = {
  orderStatus: 'payed',
  examineStatus: '1',
  refundStatus: 'un_apply',
  serviceStatus: 'not_served',
  verifyStatus: '0',
  handleMethod: '1',
}

test.each<[Partial<Order>, actions: string, forTechnicians: string]>([
  [{}, '消耗 退款', '消耗 退款'],
  [{ examineStatus: 1, verifyStatus: 0 }, '消耗 退款', '消耗 退款'],
  [{ suitId: 601 }, '退款', '退款'],
  [{ verifyStatus: '1' }, '', ''],
  [{ serviceStatus: 'served' }, '消耗', '消耗'],
  [{ refundStatus: 'applying' }, '同意退款 拒绝退款', ''],
  [{ refundStatus: 'refused' }, '', ''],
  [{ examineStatus: '0' }, '修改 通过 拒绝', ''],
  [{ examineStatus: '0', handleMethod: 0 }, '', ''],
  [{ examineStatus: 0, orderStatus: 'un_pay' }, '修改', ''],
  [{ examineStatus: '2' }, '', ''],
])('%j offers "%s", technicians "%s"', (states, actions, own) => {
  const offered = (isTechnician: boolean) => serviceActions({ ...order, ...states }, () => true, isTechnician).join(' ')
  expect([offered(false), offered(true)]).toEqual([actions, own])
})

test.each([
  ['Verify', {}, '消耗'],
  ['Refund', {}, '退款'],
  ['RefundCheck', { refundStatus: 'applying' }, '同意退款,拒绝退款'],
  ['Edit', { examineStatus: 0 }, '修改'],
  ['Check', { examineStatus: 0 }, '通过,拒绝'],
] as const)('the right to %s allows no more', (right, states, actions) =>
  expect(`${serviceActions({ ...order, ...states }, code => code === `appAdminOprOrdersService${right}`)}`).toBe(
    actions,
  ),
)
