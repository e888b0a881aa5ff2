import { paidAsSent } from '@/business/order/examination/faces'
import { cardTypeOf, type OrderLine, pictureOf } from '@/business/order/orderLines'
import type { Id } from '@/common/net/records/common'
import type { Order } from '@/common/net/records/order'
import { listOf } from '@/common/utils/listOf'
import { type Money, twoDecimals } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import recharge from '@/static/recharge.svg'

/** Orders and consumptions as they read behind somebody's salary: amounts as the server has them. */

export const kinds: Partial<Record<string, string>> = {
  card: '项目卡',
  service: '服务项目',
  booking: '服务项目',
  goods: '化妆品',
}

export function soldLines(order: Order): OrderLine[] {
  const { orderType, totalPrice, sendPrice } = order
  if (orderType === 'recharge') {
    const note = `充值¥${totalPrice ?? '0.00'} ｜ 赠送¥${twoDecimals(sendPrice)}`
    return [{ picture: recharge, name: '余额充值', note }]
  }
  return listOf(order.items).map(item => ({
    picture: pictureOf(order, item),
    tag: kinds[orderType],
    name: item.goodsName,
    note: orderType === 'card' ? cardTypeOf(order.cardType ?? item.cardType) : item.typeName,
    price: `¥${item.goodsPrice ?? '0.00'}`,
    count: item.goodsNum == null ? undefined : `x${item.goodsNum}`,
  }))
}

export function paidFor(order: Order): Money {
  const paid = paidAsSent(order)
  return Number(paid) ? paid! : '0.00'
}

/** What an order brought somebody: nothing is known where they aren't among its sellers. */
export function shareOf({ sellers }: Order, techId?: Id): { commission?: Money; performance?: Money } {
  if (!sellers) return { commission: '0.00', performance: '0.00' }
  const own = sellers.find(({ saleId }) => same(saleId, techId))
  return { commission: own?.amount, performance: own?.salePercentPrice }
}
