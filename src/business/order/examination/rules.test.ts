import { expect, test } from 'vitest'
import type { Order } from '@/common/net/records/order'
import { paidFor } from './faces'
import { actionsFor, type Rights } from './rules'

test.each<[Partial<Order>, string]>([
  [{ payMode: 'wx', payPrice: 99.5, groupPrice: 300 }, '99.50'],
  [{ payMode: 'wxAndWallet', payPrice: 99.5, groupPrice: 300 }, '300.00'],
  [{ payMode: 'aliAndWallet', payPrice: 99.5 }, '0.00'],
  [{}, '0.00'],
])('%o was paid with %s', (order, text) => expect(paidFor(order)).toBe(text))

test.each<[Rights, Partial<Order>, allowed: string, actions: string]>([
  ['ProjectCard', { examineStatus: '0', payMode: 'wx' }, 'Edit Check', '修改提成 拒绝 同意'],
  ['ProjectCard', { examineStatus: 0, payMode: 'wallet' }, 'Edit Check', '拒绝 同意'],
  ['ProjectCard', { examineStatus: 0, payMode: 'wxAndWallet' }, 'Edit', '修改提成'],
  ['ProjectCard', { examineStatus: 0, payMode: 'card' }, 'Edit', '修改提成'],
  ['ProjectCard', { examineStatus: 0 }, '', ''],
  ['ProjectCard', { examineStatus: '1', handleMethod: 1 }, 'Edit Check Delete', ''],
  ['ProjectCard', {}, 'Edit Check', ''],
  ['PrivateCard', { examineStatus: 0, payMode: 'wallet' }, 'Edit Check', '拒绝 同意'],
  ['Goods', { examineStatus: 0, payMode: 'card' }, 'Edit', ''],
  ['Goods', { examineStatus: 0, payMode: 'wallet' }, 'Edit', ''],
  ['Goods', { examineStatus: 0, payMode: 'ali' }, 'Edit', '修改提成'],
  ['Recharge', { examineStatus: 0, orderStatus: 'payed', payMode: 'wallet' }, 'Edit Check', '修改提成 拒绝 同意'],
  ['Recharge', { examineStatus: 0, orderStatus: 'un_pay' }, 'Edit Check', ''],
  ['Exchange', { examineStatus: '0', handleMethod: 0, payMode: 'wx' }, 'Edit Check Delete', '拒绝 同意'],
  ['Exchange', { examineStatus: '1', handleMethod: 1 }, 'Check Delete', '删除'],
  ['Exchange', { examineStatus: 1, handleMethod: '1' }, 'Delete', '删除'],
  ['Exchange', { examineStatus: '1', handleMethod: 1 }, 'Check', ''],
  ['Exchange', { examineStatus: '2', handleMethod: 0 }, 'Delete', '删除'],
  ['Exchange', { examineStatus: 2, handleMethod: '0' }, 'Delete', '删除'],
  ['Exchange', { examineStatus: '1', handleMethod: 0, orderStatus: 'payed' }, 'Delete', ''],
  ['Exchange', { handleMethod: 0, orderStatus: 'un_pay' }, 'Delete', '删除'],
])('%s: %o with "%s" offers "%s"', (rights, order, allowed, actions) =>
  expect(actionsFor(order as Order, rights, what => allowed.includes(what)).join(' ')).toBe(actions),
)
