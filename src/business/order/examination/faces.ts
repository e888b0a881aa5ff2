import { isCompanyAdmin } from '@/common/handler/userDataHandler'
import type { Order, OrderItem } from '@/common/net/records/order'
import { getOrderDiscount } from '@/common/utils/commonUtils'
import { type Money, twoDecimals } from '@/common/utils/money'
import type { Rights } from './rules'

/** Without a name it goes on with the line above. The mark stands at its end. */
type Facts = [name: string, text: Money | undefined, mark?: string][]

/** What stands over what was sold. */
interface Head {
  name: string
  tag?: { tag: string; tone: string }
  mark?: string
  note?: string
}

/** How an order reads in a list. */
export interface Face {
  /** In place of the order's number and how its examination stands; there may be none. */
  head?(order: Order, item: OrderItem): Head | undefined
  /** Beside the picture of each thing sold. */
  facts(order: Order, item: OrderItem): Facts
  /** What it costs, what was taken off, what was paid. */
  sums(order: Order): [total?: Money, discount?: Money, paid?: Money]
  paidName?: string
  /** Stands before the sums. */
  time?(order: Order): string
  /** An order of several things has its sums under each, or reads anew for each. */
  repeats?: 'sums' | 'all'
  /** An order stands there also where the server sends nothing of what was sold. */
  isWhole?: true
  /** Of what was sold only the first thing stands there, and the rest also without one. */
  first?: true
  /** Nothing was sold: its customer stands there, with or without a face. */
  ofCustomer?: true | 'faceless'
}

const parts = ['aliAndWallet', 'wxAndWallet']

type Payment = Pick<Order, 'payMode' | 'groupPrice' | 'payPrice'>

/** What the customer has paid, of a payment in two parts both together: as the server has it, and to be read. */
export const paidAsSent = ({ payMode, groupPrice, payPrice }: Payment) =>
  parts.includes(`${payMode}`) ? groupPrice : payPrice
export const paidFor = (payment: Payment) => twoDecimals(paidAsSent(payment))

const isMore = (amount?: Money) => Number(amount ?? 0) !== 0
const orNothing = (amount?: Money) => (isMore(amount) ? amount : '0.00')

const card: Face = {
  facts: ({ customerNickname, storeName }, { goodsName, goodsPrice }) => [
    ['卡名称', goodsName],
    ['会员名称', customerNickname],
    ['卡金额', isMore(goodsPrice) ? `¥${twoDecimals(goodsPrice)}` : ''],
    ...(isCompanyAdmin() ? ([['归属门店', storeName]] as Facts) : []),
  ],
  sums: order => [twoDecimals(order.totalPrice), getOrderDiscount(order), paidFor(order)],
  repeats: 'sums',
}

const customer: Face['facts'] = ({ customerNickname, totalPrice, customerMobilePhone }) => [
  ['客户名称', customerNickname],
  ['充值金额', `￥${orNothing(totalPrice)}`],
  ['联系方式', customerMobilePhone],
]

/** In the stores' lists. */
export const faces: Record<Rights, Face> = {
  ProjectCard: card,
  PrivateCard: card,
  Exchange: { ...card, paidName: '补充差额' },
  Goods: {
    facts: ({ customerNickname, customerMobilePhone }, { goodsName, goodsPrice }) => [
      ['商品名称', goodsName],
      ['会员名称', `${customerNickname ?? ''}${customerMobilePhone ? `(${customerMobilePhone})` : ''}`],
      ['商品金额', isMore(goodsPrice) ? `¥${goodsPrice}` : ''],
    ],
    sums: order => [orNothing(order.totalPrice), getOrderDiscount(order), paidFor(order)],
  },
  Recharge: {
    facts: customer,
    sums: order => [orNothing(order.totalPrice), getOrderDiscount(order), orNothing(order.payPrice)],
    isWhole: true,
    ofCustomer: true,
  },
}

/** As the server sends them. */
const sums: Face['sums'] = order => [order.totalPrice ?? 0, order.presentPrice ?? 0, order.payPrice ?? 0]

/** In a technician's lists. */
export const ownFaces = {
  ProjectCard: {
    facts: ({ customerNickname }, { goodsName, goodsPrice }) => [
      ['卡 名 称 ', goodsName],
      ['会员名称', customerNickname],
      ['卡金额', `¥${goodsPrice ?? 0}`],
    ],
    sums,
    repeats: 'all',
  },
  Goods: {
    facts: (_, { goodsName, goodsPrice, goodsNum }) => [
      ['产品名称', goodsName],
      ['出售金额', `¥${goodsPrice ?? 0}`],
      ['数量', goodsNum],
    ],
    sums,
    isWhole: true,
  },
  Recharge: { facts: customer, sums, isWhole: true, ofCustomer: true },
} satisfies Partial<Record<Rights, Face>>
