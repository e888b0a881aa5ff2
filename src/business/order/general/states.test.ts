import { expect, test } from 'vitest'
import type { OrderStates } from '@/common/net/records/order'
import { cardOrderStatus, filterOrderStatus, filterStoreOrderStatus, refundActions, serviceActions } from './states'

const order = (orderStatus: string, refundStatus: string, serviceStatus: string) =>
  ({ orderStatus, refundStatus, serviceStatus }) as OrderStates

test.each([
  ['un_pay', 'un_apply', 'not_served', '未支付 未支付 未支付'],
  ['un_pay', 'applying', 'in_service', '待审核 未支付 未支付'],
  ['un_pay', 'finished', 'served', '已退款 未支付 未支付'],
  ['paying', 'un_apply', 'not_served', '支付中 未服务 已支付'],
  ['payed', 'un_apply', 'not_served', '已支付 未服务 已支付'],
  ['payed', 'un_apply', 'in_service', '已支付 服务中 已支付'],
  ['payed', 'un_apply', 'served', '已支付 已服务 已支付'],
  ['payed', 'refused', 'not_served', '已支付 已拒绝退款 已拒绝退款'],
  ['payed', 'applying', 'in_service', '待审核 已申请退款 已申请退款'],
  ['payed', 'finished', 'served', '已退款 已完成退款 已完成退款'],
  ['payed', 'applying', 'other', '待审核  已申请退款'],
  ['apprised', 'un_apply', 'served', '已评价 已服务 已支付'],
  ['timeout', 'un_apply', 'not_served', '已超时 未服务 已支付'],
  ['finished', 'finished', 'not_served', '已完成 已完成 已完成'],
  ['finished', 'applying', 'in_service', '已完成 已完成 已完成'],
  ['cancel', 'un_apply', 'not_served', '已取消 已取消 已取消'],
  ['cancel', 'finished', 'not_served', '已退款 已取消 已取消'],
  ['cancel', 'finished', 'in_service', '已退款 已完成退款 已取消'],
  ['cancel', 'un_apply', 'served', '已取消 已服务 已取消'],
  ['other', 'un_apply', 'served', ' 已服务 已支付'],
])('%s, refund %s, %s: a company, a store and a list of cards read "%s"', (paid, refund, served, texts) => {
  const rules = [filterOrderStatus, filterStoreOrderStatus, cardOrderStatus]
  expect(rules.map(rule => rule(order(paid, refund, served))).join(' ')).toBe(texts)
})

test.each([
  ['un_pay', 'un_apply', 'not_served', '|'],
  ['un_pay', 'applying', 'not_served', '拒绝退款 同意退款|'],
  ['payed', 'un_apply', 'not_served', '取消订单|完成 开始服务'],
  ['payed', 'un_apply', 'served', '取消订单|完成'],
  ['payed', 'un_apply', 'in_service', '|完成'],
  ['payed', 'refused', 'not_served', '|完成 开始服务'],
  ['payed', 'applying', 'not_served', '拒绝退款 同意退款|'],
  ['payed', 'applying', 'in_service', '|完成'],
  ['payed', 'finished', 'not_served', '|完成'],
  ['cancel', 'applying', 'not_served', '|'],
  ['finished', 'applying', 'served', '|'],
  ['finished', 'finished', 'in_service', '|完成'],
])('%s, refund %s, %s offers "%s"', (paid, refund, served, actions) => {
  const one = order(paid, refund, served)
  expect(`${refundActions(one).join(' ')}|${serviceActions(one).join(' ')}`).toBe(actions)
})
