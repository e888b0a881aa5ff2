import { type OrderLine, pictureOf } from '@/business/order/orderLines'
import type { MemberConsumeRecord } from '@/common/net/records/order'
import type { MemberVerifyRecord } from '@/common/net/records/verify'
import { listOf } from '@/common/utils/listOf'
import { type Money, sum, twoDecimals } from '@/common/utils/money'
import recharge from '@/static/recharge.svg'

/** What a member's records say: the lines of each, and what it came to. */

/** The kinds of orders that can be told apart in a filter. */
export const orderTypes = [
  { code: 'share', name: '共享订单' },
  { code: 'booking', name: '预约订单' },
  { code: 'goods', name: '商品订单' },
  { code: 'course', name: '课程订单' },
  { code: 'sale', name: '销售订单' },
  { code: 'recharge', name: '充值订单' },
  { code: 'year', name: '年卡订单' },
  { code: 'converter', name: '转卡订单' },
  { code: 'service', name: '服务订单' },
  { code: 'card', name: '诊疗卡订单' },
]
const kinds = [...orderTypes, { code: 'checkRecharge', name: '检测次数' }]

export function rechargeLine(paid?: Money, given?: Money): OrderLine {
  const gift = Number(given ?? 0) ? `｜ 赠送¥${twoDecimals(given)}` : ''
  return { picture: recharge, tag: '充值', name: '余额充值', note: `充值¥${paid || '0.00'}${gift}` }
}

export function linesOfOrder(order: MemberConsumeRecord): OrderLine[] {
  if (order.orderType === 'recharge') return [rechargeLine(order.orderPrice, order.sendPrice)]
  return listOf(order.orderItemList).map(item => ({
    picture: pictureOf(order, item),
    tag: kinds.find(({ code }) => code === order.orderType)?.name,
    name: item.goodsName,
    price: `￥${item.goodsPrice || '0.00'}`,
    count: item.goodsNum ? `x${item.goodsNum}` : undefined,
  }))
}

export function totalOfOrder({ payPrice, walletPayPrice, allPresentPrice }: MemberConsumeRecord) {
  const total = sum([payPrice, walletPayPrice, allPresentPrice])
  return `总价：¥${twoDecimals(total)}，实付款：￥${twoDecimals(payPrice)}`
}

export const linesOfConsumption = ({ itemList }: MemberVerifyRecord): OrderLine[] =>
  listOf(itemList).map(item => ({
    picture: item.itemImage,
    name: item.serviceName ?? '',
    note: item.itemType,
    price: `消耗金额：￥${item.servicePrice || '0.00'}`,
    count: `x${item.num ?? 1}`,
  }))

export const totalOfConsumption = ({ itemList, totalPrice }: MemberVerifyRecord) =>
  `共${listOf(itemList).length}项，合计消耗总金额：¥${twoDecimals(totalPrice)}`
