import type { Order, OrderItem } from '@/common/net/records/order'
import { getProjectCardType } from '@/common/utils/commonUtils'
import { listOf } from '@/common/utils/listOf'
import { twoDecimals } from '@/common/utils/money'
import { isOn } from '@/common/utils/same'
import projectCard from '@/static/projectCard.svg'
import recharge from '@/static/recharge.svg'

/** What was sold, as a card in a list shows it. */
export interface OrderLine {
  picture?: string
  /** What kind of thing it is. */
  tag?: string
  /** Marks the tag. */
  colour?: string
  name: string
  note?: string
  price?: string
  count?: string
}

const cardTypes: Partial<Record<string, string>> = { degree: '次卡', time: '时卡' }
/** Where every other card is a 套卡, too. */
export const cardTypeOf = (type?: string | null) => cardTypes[type ?? ''] ?? '套卡'

type Sale = Pick<Order, 'orderType' | 'suitFlag' | 'isPersonal' | 'payPrice' | 'totalPrice' | 'sendPrice' | 'items'>

const isCard = ({ orderType }: Sale) => orderType === 'card'

/** A project card has a picture of its own where the order brings none. */
export const pictureOf = (order: Sale, item: OrderItem) => item.goodsImg || (isCard(order) ? projectCard : undefined)

/** A private project card is sold at a price of its own, whatever its services cost. */
export const isPrivateCard = (order: Sale) => isCard(order) && isOn(order.isPersonal)

function tagOf({ orderType, suitFlag }: Sale) {
  if (orderType === 'suit' || (orderType === 'service' && isOn(suitFlag))) return '套装'
  return { service: '服务项目', card: '项目卡' }[orderType]
}

function noteOf(order: Sale, { typeName, suitName, cardType }: OrderItem, kind: string) {
  if (kind === 'card') return isCard(order) ? getProjectCardType(cardType) : undefined
  return typeName && suitName ? `${typeName}　套装：${suitName}` : typeName
}

/** `kind` is the list's: among services there may be orders of other kinds. */
export function linesOf(order: Sale, kind: string): OrderLine[] {
  if (kind === 'recharge') {
    const gift = Number(order.sendPrice ?? 0) ? `｜赠送¥${twoDecimals(order.sendPrice)}` : ''
    return [{ picture: recharge, name: '余额充值', note: `充值¥${order.totalPrice || '0.00'}${gift}` }]
  }
  return listOf(order.items).map(item => ({
    picture: pictureOf(order, item),
    tag: kind === 'service' ? tagOf(order) : undefined,
    name: item.goodsName,
    note: noteOf(order, item, kind),
    price: `¥${twoDecimals(isPrivateCard(order) ? order.payPrice : (item.goodsPayPrice ?? item.goodsPrice))}`,
    count: item.goodsNum ? `x${item.goodsNum}` : undefined,
  }))
}
