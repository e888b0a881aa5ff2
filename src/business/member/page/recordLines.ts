import { type OrderLine, pictureOf } from '@/business/order/orderLines'
import type { MemberConsumeRecord } from '@/common/net/records/order'
import type { MemberVerifyRecord } from '@/common/net/records/verify'
import { listOf } from '@/common/utils/listOf'
import { type Money, sum, twoDecimals } from '@/common/utils/money'
import recharge from '@/static/recharge.svg'

/** What a member's records say: the lines of each, and what it came to. */

const kinds: Record<string, string> = {
  share: '共享订单',
  booking: '预约订单',
  goods: '商品订单',
  course: '课程订单',
  card: '诊疗卡订单',
  sale: '销售订单',
  recharge: '充值订单',
  year: '年卡订单',
  service: '服务订单',
  converter: '转卡订单',
  checkRecharge: '检测次数',
}

export function rechargeLine(paid?: Money, given?: Money): OrderLine {
  const gift = Number(given ?? 0) ? `｜ 赠送¥${twoDecimals(given)}` : ''
  return { picture: recharge, tag: '充值', name: '余额充值', note: `充值¥${paid || '0.00'}${gift}` }
}

export function linesOfOrder(order: MemberConsumeRecord): OrderLine[] {
  if (order.orderType === 'recharge') return [rechargeLine(order.orderPrice, order.sendPrice)]
  return listOf(order.orderItemList).map(item => ({
    picture: pictureOf(order, item),
    tag: kinds[order.orderType],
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
