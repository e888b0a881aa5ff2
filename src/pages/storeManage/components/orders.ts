import { specValues } from '@/business/item/specText'
import { filterStatus } from '@/business/order/booked/states'
import { cardTypeOf, linesOf, type OrderLine, pictureOf } from '@/business/order/orderLines'
import { getOrderStatus } from '@/business/order/states'
import type { Order, OrderItem } from '@/common/net/records/order'
import { listOf } from '@/common/utils/listOf'

/** A store's orders of one kind, as the company reads them. */

const titles: Partial<Record<string, string>> = {
  booking: '预约订单',
  goods: '销售订单',
  year: '年卡订单',
  card: '项目卡订单',
  recharge: '充值订单',
}
export const titleOf = (type = '') => titles[type] ?? '订单列表'

export const isBooked = ({ orderType }: Order) => orderType === 'booking'

/** Here a refund that was asked for is called "apply". */
export const stateOf = (order: Order) =>
  isBooked(order) ? filterStatus(order).text : order.multiStatus || getOrderStatus(order, 'apply')

const kindOf: Partial<Record<string, (item: OrderItem) => string>> = {
  goods: ({ goodsSpec }) => specValues(goodsSpec).join('/'),
  card: ({ cardType }) => cardTypeOf(cardType),
}

export function soldLines(order: Order): OrderLine[] {
  const { orderType } = order
  const specOf = kindOf[orderType] ?? (({ typeName }) => typeName ?? '')
  const items = listOf(order.items).map(item => ({
    picture: pictureOf(order, item),
    name: item.goodsName,
    note: `规格：${specOf(item)}`,
    price: `¥${item.goodsPrice ?? ''}`,
  }))
  return orderType === 'recharge' ? [...linesOf(order, orderType), ...items] : items
}

const waits = ({ orderStatus }: Order) => orderStatus === 'un_pay' || orderStatus === 'paying'
export const paidText = (order: Order) => `${waits(order) ? '需' : '实'}付款：¥${order.payPrice || 0}`
