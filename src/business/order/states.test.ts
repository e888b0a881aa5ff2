import { describe, expect, test } from 'vitest'
import type { Order } from '@/common/net/records/order'
import { getOrderStatus, isDelPermission, orderActions } from './states'

test.each<[Partial<Order>, string]>([
  [{ orderStatus: 'cancel', examineStatus: '0' }, '已取消'],
  [{ orderStatus: 'un_pay', examineStatus: '0' }, '未支付'],
  [{ orderStatus: 'payed', examineStatus: '0', refundStatus: 'applying' }, '待审核'],
  [{ orderStatus: 'payed', examineStatus: 0 }, '待审核'],
  [{ orderStatus: 'payed', examineStatus: 2 }, '已拒绝'],
  [{ orderStatus: 'payed', examineStatus: '1', refundStatus: 'applying' }, '申请退款'],
  [{ orderStatus: 'finished', examineStatus: '1', refundStatus: 'finished' }, '已退款'],
  [{ orderStatus: 'payed', examineStatus: '1', refundStatus: 'refused' }, '已支付'],
  [{ orderStatus: 'apprised' }, '已评价'],
  [{ orderStatus: 'finished' }, '已完成'],
  [{ orderStatus: 'paying' }, '支付中'],
  [{}, ''],
])('%o reads %s', (order, text) => expect(getOrderStatus(order)).toBe(text))

test.each<[Partial<Order>, boolean]>([
  [{ handleMethod: 1, refundStatus: 'applying', examineStatus: '2' }, true],
  [{ handleMethod: 1, refundStatus: 'applying', examineStatus: '1' }, false],
  [{ handleMethod: 1, refundStatus: 'un_apply', examineStatus: '1' }, true],
  [{ handleMethod: 0, orderStatus: 'un_pay' }, true],
  [{ handleMethod: 0, orderStatus: 'payed', refundStatus: 'finished' }, true],
  [{ handleMethod: 0, orderStatus: 'payed', refundStatus: 'un_apply' }, false],
  [{ orderStatus: 'un_pay' }, false],
])('%o can be deleted: %s', (order, can) => expect(isDelPermission(order)).toBe(can))

describe('actions', () => {
  const everything = () => true
  const paid: Pick<Order, 'orderType'> & Partial<Order> = {
    orderType: 'service',
    handleMethod: 0,
    orderStatus: 'payed',
    examineStatus: '1',
    refundStatus: 'un_apply',
    serviceStatus: 'not_served',
    verifyStatus: '0',
    statementStatus: 0,
  }

  test.each<[what: string, change: Partial<Order>, actions: string]>([
    ['a paid service', {}, '退款'],
    ['a consumed one', { verifyStatus: 1 }, ''],
    ['a settled one', { statementStatus: '1' }, ''],
    ['a served one', { serviceStatus: 'served' }, ''],
    ['paid goods', { orderType: 'goods' }, ''],
    ['an offline order', { handleMethod: 1 }, '修改 删除 退款'],
    ['an exchange', { handleMethod: 1, orderType: 'card', convertFlag: 1 }, '删除'],
    ['a booking', { handleMethod: 1, orderType: 'booking' }, '删除'],
    ['a year card', { handleMethod: 1, orderType: 'year' }, '删除'],
    ['one that waits', { handleMethod: 1, examineStatus: 0 }, '修改 删除 审核不通过 审核通过'],
    ['an unpaid one', { handleMethod: 1, examineStatus: '0', orderStatus: 'un_pay' }, '修改 删除'],
    ['a refund that is asked for', { refundStatus: 'applying' }, '拒绝退款 同意退款'],
    ['the same for an offline order', { handleMethod: 1, refundStatus: 'applying' }, '修改 拒绝退款 同意退款'],
    ['the same for a card', { orderType: 'card', refundStatus: 'applying' }, ''],
  ])('%s', (_, change, actions) => {
    const { menu, buttons } = orderActions({ ...paid, ...change }, everything)
    expect([...menu, ...buttons].join(' ')).toBe(actions)
  })

  test('a settled order in refund can be refused on its detail only', () => {
    const order = { ...paid, refundStatus: 'applying', statementStatus: 1 } as const
    expect(orderActions(order, everything).buttons).toEqual([])
    expect(orderActions(order, everything, 'detail').buttons).toEqual(['拒绝退款'])
  })

  test.each([
    ['Edit', '修改'],
    ['Delete', '删除'],
    ['AuditNot', '审核不通过'],
    ['Audit', '审核通过'],
    ['Refund', '退款'],
    ['RefundNot', '拒绝退款'],
    ['RefundSure', '同意退款'],
  ])('the code …%s allows %s alone', (code, action) => {
    const has = (asked: string) => asked === `beauticianStagingBilling${code}`
    const orders = [
      { ...paid, handleMethod: 1 },
      { ...paid, handleMethod: 1, examineStatus: '0' },
      { ...paid, refundStatus: 'applying' as const },
    ]
    const offered = orders.map(order => orderActions(order, has)).flatMap(({ menu, buttons }) => [...menu, ...buttons])
    expect([...new Set(offered)]).toEqual([action])
  })
})
