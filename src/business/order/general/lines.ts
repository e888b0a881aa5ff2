import type { Order } from '@/common/net/records/order'
import { type Money, twoDecimals } from '@/common/utils/money'

export const yuan = (amount?: Money) => `￥${twoDecimals(amount)}`

/** What a row says of its order, besides how it stands. */
type Lines = (order: Order) => [label: string, value?: string][]

const goodsName = ({ items }: Order) => items?.[0]?.goodsName
const paid = ({ payPrice, presentPrice }: Order) => `${yuan(payPrice)}(含优惠${yuan(presentPrice)})`

export const storeLines: Lines = order => [
  ['服务项目名称：', goodsName(order)],
  ['订单编号：', order.orderCode],
  ['会员电话：', order.customerMobilePhone],
  ['会员名称：', order.customerNickname],
  ['订单金额：', yuan(order.totalPrice)],
  ['支付金额：', paid(order)],
]

export const companyLines: Lines = order => [
  ['订单编号：', order.orderCode],
  ['服务名称：', goodsName(order)],
  ['服务类型：', order.items?.[0]?.typeName],
  ['订单金额：', yuan(order.totalPrice)],
  ['支付金额：', paid(order)],
  ['下单时间：', order.newTime],
]

const customer: Lines = ({ customerNickname, customerMobilePhone }) => [
  ['客户名称：', customerNickname],
  ['联系电话：', customerMobilePhone],
]
const bought: Lines = order => [...customer(order), ['订单金额：', yuan(order.payPrice)], ['下单时间：', order.newTime]]

export const cardLines: Lines = order => [['项目卡名称：', order.treatmentCardName], ...bought(order)]
export const yearLines: Lines = order => [['商品名称：', order.yearCardName], ...bought(order)]
export const rechargeLines: Lines = order => {
  const [name, phone] = customer(order)
  return [name!, ['充值金额：', yuan(order.totalPrice)], phone!]
}
