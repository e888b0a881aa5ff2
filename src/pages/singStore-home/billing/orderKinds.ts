import type { BillingKind } from '@/business/order/billing/form'
import type { OrderQuery } from '@/common/net/records/order'

export type OrderKind = 'service' | 'card' | 'goods' | 'recharge'

interface State {
  name: string
  query: Partial<OrderQuery>
}

interface Kind {
  name: string
  /** What a new order of this kind starts as. */
  billingType: BillingKind
  /** The states that the list can be narrowed to, and what the server is asked for then. */
  states: State[]
  /** 订单类型 in the filter: the place of the chosen one is sent. */
  types?: { key: 'padIsSuit' | 'isPersonal'; names: string[] }
}

const all: State = { name: '全部', query: {} }
const toExamine: State = { name: '待审核', query: { orderStatus: 'payed', examineStatus: 0 } }
const unpaid: State = { name: '未支付', query: { orderStatus: 'un_pay' } }

/** In the order of their tabs. */
export const orderKinds: Record<OrderKind, Kind> = {
  service: {
    name: '服务订单',
    billingType: '服务项目',
    states: [
      all,
      { name: '待审核', query: { multiStatusList: 2 } },
      { name: '未支付', query: { multiStatusList: '0,1' } },
      { name: '已支付', query: { multiStatusList: '5,7' } },
      { name: '已评价', query: { multiStatusList: 6 } },
      { name: '退款/售后', query: { multiStatusList: '3,4' } },
    ],
    types: { key: 'padIsSuit', names: ['服务项目', '套装'] },
  },
  card: {
    name: '项目卡订单',
    billingType: '项目卡',
    states: [
      all,
      toExamine,
      unpaid,
      { name: '已支付', query: { orderStatus: 'payed', examineStatus: 1 } },
      { name: '已评价', query: { orderStatus: 'apprised' } },
    ],
    types: { key: 'isPersonal', names: ['项目卡', '私人项目卡'] },
  },
  goods: {
    name: '商品订单',
    billingType: '商品',
    states: [all, toExamine, unpaid, { name: '已完成', query: { examineStatus: 1 } }],
  },
  recharge: {
    name: '充值订单',
    billingType: '充值',
    states: [
      all,
      toExamine,
      { name: '未支付', query: { orderStatus: 'paying' } },
      { name: '充值成功', query: { examineStatus: 1 } },
    ],
  },
}
