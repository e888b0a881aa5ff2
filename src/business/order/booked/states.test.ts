import { expect, test } from 'vitest'
import type { Order } from '@/common/net/records/order'
import { bookedActions, filterStatus, mainOf } from './states'

/** Paid, approved, given to nobody yet. */
const paid: Partial<Order> = {
  orderStatus: 'payed',
  examineStatus: 1,
  refundStatus: 'un_apply',
  serviceStatus: 'not_served',
  receivingStatus: 0,
  techAppriseStatus: 0,
  handleMethod: 1,
  payMode: 'wx',
  tradeType: 'OFFLINE',
}
const refused: Partial<Order> = { refundStatus: 'refused' }
const served: Partial<Order> = { orderStatus: 'finished', serviceStatus: 'served' }
const everything = () => true

// each row holds against those below it
test.each<[Partial<Order>, text: string, actions: string]>([
  [{ orderStatus: 'un_pay', examineStatus: 2, refundStatus: 'applying' }, '未支付', '消耗'],
  [{ orderStatus: 'un_pay', examineStatus: 0, tradeType: 'ONLINE' }, '未支付', ''],
  [{ examineStatus: '2', refundStatus: 'applying' }, '已拒绝', ''],
  [{ refundStatus: 'applying', serviceStatus: 'in_service' }, '退款申请', '同意退款 拒绝退款'],
  [{ refundStatus: 'finished', ...served }, '已退款', ''],
  [{ orderStatus: 'cancel', refundStatus: 'applying' }, '退款申请', '同意退款 拒绝退款'],
  [{ orderStatus: 'cancel', receivingStatus: 1 }, '已取消', ''],
  [{ examineStatus: '0', handleMethod: '1' }, '待审核', '修改提成 同意 拒绝'],
  [{ examineStatus: 0, payMode: 'card' }, '待审核', '同意 拒绝'],
  [{ examineStatus: 0, payMode: 'wallet' }, '待审核', '同意 拒绝'],
  [{ examineStatus: 0, payMode: 'wxAndWallet' }, '待审核', '修改提成 同意 拒绝'],
  // one from outside isn't examined, and may be given away before it was approved
  [{ examineStatus: 0, handleMethod: 0 }, '待派单', '退款 派单'],
  [{ receivingStatus: '0' }, '待派单', '退款 派单'],
  [{ receivingStatus: '1' }, '已派单', '退款 派单 服务'],
  [{ receivingStatus: 2 }, '已接单', '退款 派单 服务'],
  [{ receivingStatus: 1, examineStatus: 0, handleMethod: 0 }, '已完成', ''],
  [{ serviceStatus: 'in_service', ...refused }, '服务中', '完成'],
  [{ ...served, ...refused }, '未评价', '评价'],
  [{ ...served, techAppriseStatus: '1', ...refused }, '已评价', ''],
  [{ ...refused, receivingStatus: '1' }, '已拒绝退款', '派单 服务'],
  [{ ...refused, receivingStatus: 2 }, '已拒绝退款', '派单'],
  [{ receivingStatus: 3 }, '已完成', ''],
  [{ orderStatus: undefined, receivingStatus: undefined }, '已完成', ''],
])('%j is "%s" and offers "%s"', (states, text, actions) => {
  const order = Object.freeze({ ...paid, ...states })
  expect([filterStatus(order).text, bookedActions(order, everything, true).join(' ')]).toEqual([text, actions])
})

test('elsewhere than in the store’s list nothing is charged off, and each button needs its right', () => {
  expect(bookedActions({ ...paid, orderStatus: 'un_pay' }, everything)).toEqual([])
  const allowed = (right: string, states: Partial<Order>) =>
    bookedActions({ ...paid, ...states }, code => code === `appAdminOprOrdersBooking${right}`, true).join()
  const rights: [string, Partial<Order>, string][] = [
    ['Verify', { orderStatus: 'un_pay' }, '消耗'],
    ['RefundCheck', { refundStatus: 'applying' }, '同意退款,拒绝退款'],
    ['Edit', { examineStatus: 0 }, '修改提成'],
    ['Check', { examineStatus: 0 }, '同意,拒绝'],
    ['Refund', { receivingStatus: 1 }, '退款'],
    ['Dispatch', { receivingStatus: 1 }, '派单'],
    ['ServiceTo', { receivingStatus: 1 }, '服务'],
    ['Finish', { serviceStatus: 'in_service' }, '完成'],
    ['Evaluate', served, '评价'],
  ]
  expect(rights.map(([right, states]) => allowed(right, states))).toEqual(rights.map(([, , actions]) => actions))
})

test.each([
  ['退款 派单', '派单'],
  ['退款 派单 服务', '服务'],
  ['修改提成 同意 拒绝', '同意'],
  ['退款', undefined],
])('of "%s" %s stands out', (actions, main) => expect(mainOf(actions.split(' ') as never)).toBe(main))
