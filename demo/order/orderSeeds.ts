import type { Id } from '@/common/net/records/common'
import type { Order, OrderDetail, OrderItem, OrderStates } from '@/common/net/records/order'
import type { VerifyConsume } from '@/common/net/records/verify'
import { $day } from '@/common/utils/day'
import { goods, pricesOf } from '../catalogue/goods'
import { cards, services } from '../catalogue/items'
import { ago } from '../store/openingHours'

/** What the sample orders of all kinds are written with. */

export { ago }

/** No seed that counts back within the month is older, in hours. */
const OLDEST = 200

/** The same, but never before this month: in its first days they lie closer together. */
export const thisMonth = (hours: number) =>
  ago(hours * Math.min(1, $day().diff($day().startOf('month'), 'hour', true) / OLDEST))

export interface SampleOrder extends Order, Pick<OrderDetail, 'statusList' | 'backOrder' | 'rewards' | 'evaluateList'> {
  storeId: Id
  items: OrderItem[]
  /** Whose segmented performance it counts toward. */
  counselor?: Id
  counselorName?: string
  /** What of it was served already. */
  consumed?: VerifyConsume[]
  serviceTime?: string
  /** Booked together with others, from one card. */
  groupId?: Id
  /** The member has what it sold. */
  isHandedOver?: boolean
  /** Of a recharge. */
  isInWallet?: boolean
  /** What the member gave up for it: cards, and uses of services that were bought by themselves. */
  given?: { id: number; num: number; isCard: boolean }[]
  /** What of the wallet's part came from given money. */
  presentPaid?: number
  /** The customer's signature. */
  autograph?: string
}

export const states = {
  未支付: { orderStatus: 'un_pay', examineStatus: undefined },
  支付中: { orderStatus: 'paying', examineStatus: undefined },
  待审核: { orderStatus: 'payed', examineStatus: '0' },
  已拒绝: { orderStatus: 'payed', examineStatus: '2' },
  已支付: { orderStatus: 'payed' },
  申请退款: { orderStatus: 'payed', refundStatus: 'applying' },
  已退款: { orderStatus: 'payed', refundStatus: 'finished' },
  已评价: { orderStatus: 'apprised', serviceStatus: 'served', verifyStatus: '1' },
  已完成: { orderStatus: 'finished', serviceStatus: 'served', verifyStatus: '1' },
  已取消: { orderStatus: 'cancel' },
} satisfies Record<string, OrderStates>

export const prefixes = { service: 'FW', card: 'XK', goods: 'SP', recharge: 'CZ', booking: 'YY', year: 'NK' }

export type Sold = [
  kind: keyof typeof prefixes,
  state: keyof typeof states,
  memberId: number | undefined,
  items: OrderItem[],
  more?: Partial<SampleOrder>,
]

export const sold = (item: Partial<OrderItem>, price: OrderItem['goodsPrice']) => ({
  goodsName: '',
  goodsNum: 1,
  ...item,
  goodsPrice: price,
  goodsPayPrice: price,
})

export function service(at: number, more?: Partial<OrderItem>) {
  const { id, goodsId, goodsName, mainUrl: goodsImg, typeName, price } = services.rows[at]!
  return sold({ id, goodsId, goodsName, goodsImg, typeName, ...more }, price)
}

export function card(at: number) {
  const {
    id,
    name: goodsName,
    url: goodsImg,
    type: cardType,
    useCount,
    treatmentCardServices,
    ...card
  } = cards.rows[at]!
  return sold(
    {
      id,
      itemId: id,
      goodsName,
      goodsImg,
      cardType,
      originAvailableTimes: useCount,
      effectiveTime: `${card.periodOfValidity}天`,
      treatmentCarMemberGoodsServiceList: treatmentCardServices?.map(one => ({
        ...one,
        originalItemCount: one.itemCount,
      })),
    },
    card.salePrice,
  )
}

export function article(at: number, goodsNum = 1) {
  const { id, name: goodsName, imageUrl: goodsImg, prices } = goods.rows[at]!
  const { goodsSpec } = pricesOf(goods.rows[at]!)[0]!
  return sold({ id, goodsId: id, goodsName, goodsImg, goodsNum, goodsSpec, typeName: '护肤品' }, prices[0])
}

export const sellers = [
  { saleId: 3002, saleName: '周敏', percent: 0.57, amount: '24.00' },
  { saleId: 3102, saleName: '陈思雨', percent: 0.43, amount: '16.00' },
]
