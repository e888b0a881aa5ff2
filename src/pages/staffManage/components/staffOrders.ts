import { rechargeLine } from '@/business/member/page/recordLines'
import { type OrderLine, pictureOf } from '@/business/order/orderLines'
import type { Order } from '@/common/net/records/order'
import { listOf } from '@/common/utils/listOf'
import { sum, twoDecimals } from '@/common/utils/money'

const kinds: Record<string, { tag: string; colour: string }> = {
  share: { tag: '共享', colour: '#3B9BF9' },
  booking: { tag: '预约', colour: '#3B9BF9' },
  goods: { tag: '商品', colour: '#3B5BF9' },
  course: { tag: '课程', colour: '#3B9BF9' },
  card: { tag: '诊疗卡', colour: '#F9A13B' },
  sale: { tag: '销售', colour: '#3B9BF9' },
  recharge: { tag: '充值', colour: '#3B9BF9' },
  service: { tag: '服务', colour: '#A93BF9' },
  suit: { tag: '套装', colour: '#3B9BF9' },
  year: { tag: '年卡', colour: '#3B9BF9' },
  converter: { tag: '转卡', colour: '#3B9BF9' },
  checkRecharge: { tag: '检测次数', colour: '#3B9BF9' },
}

export function linesOf(order: Order): OrderLine[] {
  const kind = kinds[order.orderType]
  if (order.orderType === 'recharge') return [{ ...rechargeLine(order.totalPrice, order.sendPrice), ...kind }]
  return listOf(order.items).map(item => ({
    ...kind,
    picture: pictureOf(order, item),
    name: item.goodsName,
    note: item.typeName,
    price: `￥${item.goodsPrice || '0.00'}`,
    count: `x${item.goodsNum || 1}`,
  }))
}

export function totalOf({ payPrice, walletPayPrice, allPresentPrice, presentPrice }: Order) {
  const discount = Number(presentPrice ?? 0) ? `优惠：${twoDecimals(presentPrice)}，` : ''
  return `总价：¥${twoDecimals(sum([payPrice, walletPayPrice, allPresentPrice]))}，${discount}实付：¥${twoDecimals(payPrice)}`
}
