import type { ConsumeRecord } from '@/common/net/records/technicianFigures'
import { listOf } from '@/common/utils/listOf'
import { twoDecimals } from '@/common/utils/money'

/** When a coupon that was used holds, and where and for what. */
export function limitsOf(record: ConsumeRecord) {
  const { startDate, expireDate, startHour, expireHour, couponStoreList, couponGoodsList } = record
  const stores = listOf(couponStoreList).map(({ storeName }) => storeName)
  const items = listOf(couponGoodsList).map(({ goodsName }) => goodsName)
  const days = startDate && expireDate && `使用日期为${startDate}~${expireDate}`
  const hours = startHour && expireHour && `${startHour}~${expireHour}可用`
  return {
    when: [days, hours].flatMap(limit => limit || []),
    where: [`${stores.join('、') || '全部'}门店可用`, `${items.join('、') || '全部'}服务可用`],
  }
}

/** What it brought the customer, as the server has it where that is nothing. */
export const broughtBy = ({ presentPrice }: ConsumeRecord) =>
  Number(presentPrice) ? `￥${twoDecimals(presentPrice)}` : `${presentPrice ?? ''}`
