/*
 * Gives rows for year cards, plus a card and a recharge that bring refund details with them. The
 * first year card shows how amounts fit: 1888 less 100 makes the 1788 paid.
 */
import { ago, card, type Sold, sold } from './orderSeeds'

const reason = { customerRemark: '搬家了，到店不方便' }
const asked = { ...reason, refundInfo: reason, backOrder: { ...reason, backPrice: 1888, backTime: ago(20) } }
/**
 * `backOrder` is spread again because a nested object is replaced whole; without that, the remark,
 * price and time from `asked` would be lost.
 */
const refused = {
  ...asked,
  refundStatus: 'refused',
  backOrder: { ...asked.backOrder, backReasons: '已使用过三次' },
} as const

const yearCard = (yearCardName: string, price: number) => [sold({ goodsName: yearCardName, typeName: '年卡' }, price)]

/** Orders of the kinds that older lists show. */
export const olderOrders = (): Sold[] => [
  [
    'year',
    '已支付',
    654,
    yearCard('悦享年卡', 1888),
    { storeId: 36, yearCardName: '悦享年卡', presentPrice: 100, payPrice: 1788 },
  ],
  [
    'year',
    '申请退款',
    657,
    yearCard('悦享年卡', 1888),
    { storeId: 35, yearCardName: '悦享年卡', presentPrice: 0, ...asked },
  ],
  ['year', '未支付', 658, yearCard('臻享年卡', 3680.5), { storeId: 36, yearCardName: '臻享年卡', presentPrice: 0 }],
  ['year', '已完成', 661, yearCard('臻享年卡', 3680.5), { storeId: 35, yearCardName: '臻享年卡', presentPrice: 0 }],
  ['card', '已支付', 662, [card(1)], { storeId: 36, presentPrice: 0, ...refused }],
  ['recharge', '申请退款', 665, [], { storeId: 35, totalPrice: 800, presentPrice: 0, ...asked }],
]
