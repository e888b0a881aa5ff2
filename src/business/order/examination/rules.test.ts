import { expect, test } from 'vitest'
import type { Order } from '@/common/net/records/order'
import { actionsFor, paidFor } from './rules'

test.each<[Partial<Order>, string]>([
  [{ payMode: 'wx', payPrice: 99.5, groupPrice: 300 }, '99.50'],
  [{ payMode: 'wxAndWallet', payPrice: 99.5, groupPrice: 300 }, '300.00'],
  [{ payMode: 'aliAndWallet', payPrice: 99.5 }, '0.00'],
  [{}, '0.00'],
])('%o was paid with %s', (order, text) => expect(paidFor(order)).toBe(text))

test.each<[Partial<Order>, allowed: string, actions: string]>([
  [{ examineStatus: '0', payMode: 'wx' }, 'Edit Check', '修改提成 拒绝 同意'],
  [{ examineStatus: 0, payMode: 'wallet' }, 'Edit Check', '拒绝 同意'],
  [{ examineStatus: 0, payMode: 'wxAndWallet' }, 'Edit', '修改提成'],
  [{ examineStatus: 0 }, '', ''],
  [{ examineStatus: '1' }, 'Edit Check', ''],
  [{}, 'Edit Check', ''],
])('%o with "%s" offers "%s"', (order, allowed, actions) =>
  expect(actionsFor(order, what => allowed.includes(what)).join(' ')).toBe(actions),
)
