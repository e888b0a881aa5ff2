import { specText } from '@/business/item/specText'
import type { Order, OrderItem } from '@/common/net/records/order'

export type OrderKind = 'goods' | 'recharge' | 'booking'

type Fact = [label: string, text?: string | number]

/** The kinds of orders that have a page of records, and what is told of each item. */
export const orderKinds: Record<OrderKind, { title: string; factsOf: (item: OrderItem, order: Order) => Fact[] }> = {
  goods: {
    title: '销售记录',
    factsOf: ({ goodsName, goodsSpec, goodsNum, goodsPrice }) => [
      ['产品名称：', goodsName],
      ['规格：', specText(goodsSpec)],
      ['数量：', goodsNum],
      ['出售价格：¥', goodsPrice],
    ],
  },
  recharge: { title: '充值记录', factsOf: () => [] },
  booking: {
    title: '服务记录',
    factsOf: ({ goodsName }, { techName, storeName }) => [
      ['项目名称：', goodsName],
      ['服务技师：', techName],
      ['门店：', storeName],
    ],
  },
}

export const rechargeModes: Record<string, string> = {
  ali: '支付宝支付',
  wx: '微信支付',
  card: '项目卡支付支付',
  wallet: '余额支付',
}
