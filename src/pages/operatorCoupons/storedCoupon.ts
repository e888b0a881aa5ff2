import { getMemberCouponsList } from '@/common/net/generalApi'
import type { PromoCoupon } from '@/common/net/records/gift'
import { succeeded } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import { rowsOf } from '@/components/lists/rowsOf'

/**
 * A coupon as the server has it by now, or none: what a page shows may be older than the last edit, and a save sends the
 * whole record. Only the list tells it.
 */
export async function storedCoupon({ id, useRule = '' }: PromoCoupon) {
  let before = ''
  for (let pageNum = 1; ; pageNum++) {
    const reply = await getMemberCouponsList({ useRule: `${useRule}`, pageNum })
    if (!succeeded(reply)) throw reply ?? { code: '' }
    const rows = rowsOf(reply)
    const coupon = rows.find(row => same(row.id, id))
    // a server that knows no pages sends the same rows for ever
    const latest = JSON.stringify(rows)
    if (coupon || !rows.length || latest === before) return coupon
    before = latest
  }
}
