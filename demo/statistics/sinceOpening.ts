import { holdsMoney } from '@/business/order/states'
import type { Id } from '@/common/net/records/common'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { type Money, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { isMade } from '../kit/server'
import { members } from '../member/members'
import { orders, type SampleOrder } from '../order/orders'
import { stores } from '../store/stores'
import { consumptions } from '../verify/consumptions'

/** What has been billed, charged off and registered in this world: it comes on top of the figures that it began with. */

export interface Span {
  storeId?: Id
  dateType?: string
  beginDate?: string
  endDate?: string
}

/** Of all stores, unless one of them is named. */
function made<Row extends { id: Id; storeId?: Id; createTime?: string }>(rows: Row[], span: Span) {
  const { storeId, dateType, beginDate, endDate } = span
  const store = stores.find(storeId)
  const unit = (dateType || 'month') as 'month'
  const first = beginDate ? $day(beginDate).startOf('day') : $day().startOf(unit)
  const last = endDate ? $day(endDate).endOf('day') : first.endOf(unit)
  return rows.filter(
    row =>
      isMade(row) &&
      (!store || same(row.storeId, store.id)) &&
      !$day(row.createTime).isBefore(first) &&
      !$day(row.createTime).isAfter(last),
  )
}

/** What a wallet pays was taken when it was filled. */
const takenFor = ({ payMode, payPrice }: SampleOrder): Money => (payMode === 'wallet' ? 0 : (payPrice ?? 0))

export function since(span: Span) {
  const billed = made(orders.rows, span).filter(holdsMoney)
  const consumed = made(consumptions.rows, span).filter(({ verifyStatus }) => !same(verifyStatus, 2))
  const sold = (types: string[]) => billed.filter(({ orderType }) => !types.length || types.includes(`${orderType}`))
  return {
    orders: (...types: string[]) => sold(types).length,
    customers: made(members.rows, span).length,
    /** For orders of these types, or for all. */
    taken: (...types: string[]) => sum(sold(types).map(takenFor)),
    /** In these ways, or in all. */
    consumed: (...ways: string[]) =>
      sum(
        consumed
          .filter(({ verifyType }) => !ways.length || ways.includes(`${verifyType}`))
          .flatMap(({ itemList }) => listOf(itemList).map(({ servicePrice }) => servicePrice)),
      ),
  }
}
