/*
 * Gives orders whose approval is pending, granted or refused, for goods, recharges, private cards
 * and exchanges. The local `sold` wraps each tuple to add the store and zero discounts; the row's
 * extras come after these and can replace them. In the order paid two ways, the wallet's 28 and
 * the remaining 100 make up the `groupPrice` of 128.
 */
import { article, card, type Sold, sellers } from './orderSeeds'

/** An order of the store that the customer belongs to. */
function sold(...[kind, state, memberId = 0, items, more]: Sold): Sold {
  // Reads the store off the member's number: 633 − 601 is 32, which 4 divides, so store 35; 634
  // leaves 1, so store 36. The rows below use only members with remainder 0 or 1, and a new one
  // should keep to that.
  const storeId = (memberId - 601) % 4 ? 36 : 35
  return [
    kind,
    state,
    memberId,
    items,
    { storeId, presentPrice: 0, vipDiscountPrice: 0, paymentPointsPrice: 0, ...more },
  ]
}

/**
 * Borrows price and other fields from the first card but blanks its picture, which would otherwise
 * come along.
 */
const own = (goodsName: string) => [{ ...card(0), goodsName, goodsImg: undefined }]

const consumed = [
  {
    id: 'XH20261221007',
    verifyCode: 'XH20261221007',
    verifyType: 'card' as const,
    itemList: [
      { id: 1, serviceName: '深层补水护理' },
      { id: 2, serviceName: '眼周护理' },
    ],
  },
]

/** Goods, recharges, private cards and exchanges that somebody has to examine. */
export const ordersToExamine = (): Sold[] => [
  sold('goods', '待审核', 633, [article(0), article(1, 2)], { sellers }),
  sold('goods', '待审核', 634, [article(2)], { sellers, payMode: 'wallet' }),
  sold('goods', '待审核', 637, [article(1)], {
    payMode: 'wxAndWallet',
    groupPrice: 128,
    walletPayPrice: 28,
    payPrice: 100,
  }),
  sold('goods', '待审核', 638, [article(1)], { sellers, handleMethod: 0 }),
  sold('goods', '已支付', 641, [article(0)], { sellers }),
  sold('goods', '已拒绝', 642, [article(2)], { rejectReason: '金额有误' }),

  sold('recharge', '待审核', 645, [], { sellers, totalPrice: 500, sendPrice: 50 }),
  sold('recharge', '待审核', 650, [], { sellers, totalPrice: 300.5 }),
  sold('recharge', '待审核', 665, [], { totalPrice: 800, payMode: 'ali' }),
  sold('recharge', '未支付', 633, [], { totalPrice: 1000, examineStatus: '0' }),
  sold('recharge', '已拒绝', 634, [], { sellers, totalPrice: 200, rejectReason: '未到账' }),

  sold('card', '待审核', 637, own('钱女士的护理卡'), { isPersonal: '1', sellers }),
  sold('card', '待审核', 638, own('夏日轻盈卡'), { isPersonal: '1', payMode: 'wallet' }),
  sold('card', '待审核', 641, own('新娘护理卡'), { isPersonal: '1' }),
  sold('card', '已拒绝', 642, own('肩颈调理卡'), { isPersonal: '1', sellers, rejectReason: '金额有误' }),

  sold('card', '待审核', 645, [card(0)], { convertFlag: 1, payPrice: 120.5 }),
  sold('card', '待审核', 646, [card(1)], { convertFlag: 1, payPrice: 0, handleMethod: 0 }),
  sold('card', '待审核', 649, [card(2)], { convertFlag: 1, payPrice: 200 }),
  sold('card', '已支付', 650, [card(3)], { convertFlag: 1, payPrice: 80, consumed }),
  sold('card', '已支付', 653, [card(0)], { convertFlag: 1, payPrice: 99, handleMethod: 0 }),
  sold('card', '待审核', 654, own('转换的私人卡'), { convertFlag: 1, isPersonal: '1', payPrice: 60 }),
]
