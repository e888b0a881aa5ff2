/*
 * Gives each store after the first 24 orders: six rounds of one service, card, goods and recharge
 * order.
 */
import type { Visits } from '../kit'
import { members } from '../member/members'
import { JUST_SIGNED, stores } from '../store/stores'
import { ago, article, card, type Sold, service } from './orderSeeds'

/** What the stores beside the first one have sold: some of each kind, to their own members where they have any. */
export const ordersOfStores = (): Sold[] =>
  stores.rows.slice(1).flatMap(({ id: storeId }, nth) => {
    // Leaves this store without orders, though it still uses up its `nth`.
    if (storeId === JUST_SIGNED) return []
    const own = members.rows.filter(member => member.storeId === storeId)
    // A store without members borrows customers, starting ten further on per store; at least one
    // must remain.
    const customers = own.length ? own : members.rows.slice(nth * 10)
    return Array.from({ length: 6 }, (_, at): Sold[] => {
      const more = { storeId, createTime: ago(30 + at * 40 + nth * 3) }
      // Wraps round: with 6 customers, round 2 and kind 1 give 9 % 6, index 3.
      const to = (kind: number) => customers[(at * 4 + kind) % customers.length]!.id
      return [
        ['service', '已支付', to(0), [service(at + nth)], more],
        ['card', '已支付', to(1), [card((at + nth) % 4)], more],
        ['goods', '已支付', to(2), [article((at + nth) % 6, 5 + at)], more],
        ['recharge', '已支付', to(3), [], { ...more, totalPrice: 500 + at * 300 }],
      ]
    }).flat()
  })

export const visits: Visits = {
  'pages/storeManage/orderList': { as: 'companyAdmin', query: { storeId: 34, type: 'booking' } },
}
