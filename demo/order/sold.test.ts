/*
 * Bills orders for one customer through the same API calls the pages use and checks what the
 * member holds after approval, refusal, refund, editing or exchange. The tests share two probes:
 * look() lists services, cards, coupons, points and total worth, while wallet() gives balance,
 * given money and points. Goods reach the member on approval, but wallet money moves as soon as
 * the order is billed, so the two are checked at different moments. Expected lists are absolute,
 * which works because this customer starts with nothing, [0, 0] in look().
 */
import { beforeEach, expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { bodyOf, newEntry } from '@/business/verify/form'
import {
  getCustomerAsset,
  getCustomerCardList,
  getCustomerServiceList,
  getMemberConsumptionStatistics,
  getMemberCouponList,
  getMemberDetailCardStatData,
  verifyConsumeOperation,
} from '@/common/net/generalApi'
import { getMemberCard } from '@/common/net/memberRecordApi'
import { createOrder, editOrder } from '@/common/net/offlineOrderApi'
import {
  addProjectCardOrder,
  examineAgree,
  examineRefuse,
  getOrderDetail,
  refundExamineAgree,
} from '@/common/net/orderApi'
import type { OfflineOrderCreateCmd } from '@/common/net/records/order'
import { same } from '@/common/utils/same'
import { members } from '../member/members'
import { orders } from './orders'

/** What is sold to a member is there once the order was approved, and gone once its money went back. */

beforeEach(() => open('pages/singStore-home/change-account'))

/**
 * The expected lists count on this member owning no services, cards, coupons or points at the
 * start of a test.
 */
const customer = 504
/**
 * Paid by wx, so an order leaves the wallet alone unless a test overrides payMode. The 100 paid
 * has no bearing on what goods are worth: that comes from the prices of the items, as in 796 for
 * two services at 398.
 */
const shared = {
  storeId: 34,
  userId: customer,
  sellers: [],
  certificate: [],
  remark: '',
  createTime: '2026-12-22 14:00:00',
  payMode: 'wx',
  customPayPrice: 100,
  revenueFlag: 1 as const,
}
const order = { counselor: '', revenueFlag: 1 } as const

/**
 * The overrides in more are spread last, so they can replace payment fields as well as the whole
 * serviceList.
 */
const ofServices = (more: object = {}) =>
  ({
    ...order,
    createType: 'service',
    serviceOrderSaveCmd: {
      ...shared,
      serviceList: [{ serviceId: 7001, num: 2, changePrice: 398, storeId: 34 }],
      ...more,
    },
  }) as unknown as OfflineOrderCreateCmd
const recharge = (payPrice: number, sendPrice: number) =>
  ({
    ...order,
    createType: 'recharge',
    topOrderSaveCmd: { ...shared, payPrice, sendPrice },
  }) as unknown as OfflineOrderCreateCmd

const bill = async (body: OfflineOrderCreateCmd) => (await createOrder(body)).data!.id

/**
 * The balance already includes the given money: a recharge of 3000 with 300 on top reads [3300,
 * 300, 0].
 */
async function wallet(id = customer) {
  const { balance, presentAmount, score } = (await getMemberConsumptionStatistics(id)).data!
  return [balance, presentAmount, score]
}

/** Services with the uses left, cards with what they are worth, until when and for what, coupons, points, and all it is worth. */
async function look() {
  const services = await getCustomerServiceList({ storeId: 34, customerId: customer })
  const cards = await getMemberCard({ memberId: customer, status: '1', keyword: '' })
  const coupons = await getMemberCouponList({ customerId: customer, pageNum: 1, pageSize: 20 } as never)
  // The order of the parts is fixed, and the last two entries are always points and worth. A
  // member without anything therefore reads [0, 0], not an empty list.
  return [
    ...services.data!.map(one => `${one.serviceName} ${one.residueCount}`),
    ...cards.data!.map(({ name, remainingBalance, effectiveTime, serviceGoods }) =>
      [
        name,
        remainingBalance,
        effectiveTime!.slice(0, 10),
        ...serviceGoods!.map(one => `${one.goodName} ${one.itemCount}`),
      ].join(),
    ),
    ...coupons.data!.records.map(({ name }) => name),
    (await wallet())[2],
    (await getMemberDetailCardStatData({ userId: customer, storeId: 34 })).data!.cardResidueAmount,
  ]
}

/**
 * One entry for one rule of suit 601. Calls for two rules repeat the goodsId, count and price, and
 * the order must still count as 2 suits at 888, not 4.
 */
const suit = (suitRuleId: number, ...goodsIds: number[]) => ({
  goodsId: 601,
  goodsType: 'suit',
  storeId: 34,
  goodsCount: 2,
  changePrice: 888,
  suitSelectList: goodsIds.map(goodsId => ({ goodsId, suitRuleId })),
})
const cardLine = { storeId: 34, num: 1 }
/**
 * The points come as the string '20' and must still arrive as the number 20. The two coupons show
 * up as two separate entries.
 */
const gifts = [
  { itemType: 'service', itemCount: 1, originalItemId: 7003, itemPrice: 168 },
  { itemType: 'card', itemCount: 1, originalItemId: 505, itemPrice: 880.5 },
  { itemType: 'coupon', itemCount: 2, originalItemId: 902 },
  { itemType: 'score', itemCount: '20' },
]

const setCard = '补水护理套卡,1980,2027-12-22,深层补水护理 5,眼周护理 3'
// The last number of each list is the worth. Suits: 2 × 888 = 1776. Cards: 2 × 1980 + 268 + 5000 =
// 9228, where the course card counts with the 268 of its chosen service instead of 3980. Gifts add
// nothing to it: 2 × 398 = 796. The private card lasts 30 days, from 2026-12-22 to 2027-01-21.
test.each<[what: string, body: object, brought: unknown[]]>([
  [
    'two suits: what was chosen, each with its own count',
    {
      createType: 'suit',
      createOrderBySuitParams: {
        ...shared,
        customerId: customer,
        paramsList: [suit(6011, 7001, 7002), suit(6012, 7012)],
      },
    },
    ['热石背部放松 90分钟 4', '肌底焕活精华导入护理（加强） 4', '深层补水护理 2', 0, 1776],
  ],
  [
    'cards: as many as were sold, and of a course card the chosen service at its price',
    {
      createType: 'card',
      treatmentCardOrderSaveCmd: {
        ...shared,
        cards: [
          { ...cardLine, cardId: 501, num: 2, changePrice: 1980 },
          { ...cardLine, cardId: 504, changePrice: 3980, cardServiceList: [{ cardServiceId: 5042 }] },
          { ...cardLine, cardId: 507, changePrice: 5000 },
        ],
      },
    },
    [
      setCard,
      setCard,
      '肌底焕活疗程卡（含精华导入与舒敏修护，二选一）,268,2027-12-22,舒敏修护 10',
      '全年畅享时卡,5000,,热石背部放松 90分钟 1',
      0,
      9228,
    ],
  ],
  [
    'a private card with its own validity',
    {
      createType: 'personal_card',
      personalTreatmentCardOrderSaveCmd: {
        ...shared,
        cardName: '生日礼',
        effectiveDay: '30',
        salePrice: 500,
        treatmentCardServiceList: [{ goodName: '眼周护理', goodsId: 7003, itemCount: 4, sendCount: 1 }],
      },
    },
    ['生日礼,500,2027-01-21,眼周护理 4', 0, 500],
  ],
  [
    'the gifts',
    { ...ofServices(), sendRewardList: gifts },
    [
      '眼周护理 1',
      '深层补水护理 2',
      '肩颈舒缓套卡,0,2027-06-20,肩颈舒缓 60分钟 4',
      '护理八折券',
      '护理八折券',
      20,
      796,
    ],
  ],
])('%s', async (_, body, brought) => {
  const before = await look()
  const id = await bill({ ...order, ...body } as OfflineOrderCreateCmd)
  // Billing alone must hand nothing over; the goods wait for the approval.
  expect(await look()).toEqual(before)
  await examineAgree(id)
  expect(await look()).toEqual(brought)
  // Approving twice must not double the goods.
  await examineAgree(id)
  expect(await look()).toEqual(brought)
  await refundExamineAgree(id)
  expect(await look()).toEqual(before)
})

test('a course card is worth what it was sold for, the whole one, too, and each use its share', async () => {
  const cards = [{ ...cardLine, cardId: 504, changePrice: 3980, cardServiceList: [{ cardServiceId: 5042 }] }]
  const body = { ...order, createType: 'card', treatmentCardOrderSaveCmd: { ...shared, cards } }
  const chosen = await bill(body as unknown as OfflineOrderCreateCmd)
  // The command said 3980, the price of the whole card, but with one service chosen the order
  // costs what that service does.
  expect(orders.find(chosen)!.totalPrice).toBe(268)
  await addProjectCardOrder({ ...shared, treatmentCardId: 504, customPayPrice: 3980 } as never)
  // The form's answer isn't read here; the new order is taken from the top of the table, so this
  // has to run before anything else is billed.
  const whole = orders.rows[0]!.id
  for (const id of [chosen, whole]) await examineAgree(id)
  const { data } = await getCustomerCardList({ storeId: 34, customerId: customer })
  // The average is the price sold for divided by the uses: 268 over the 10 uses of the chosen
  // service is 26.8, and 3980 over 12 uses is 331.67.
  const told = data!.flatMap(one => one.supportCardList!.map(card => [card.salePrice, card.averageAmount]))
  expect(told).toEqual([
    [268, 26.8],
    [3980, 331.67],
  ])
  for (const id of [chosen, whole]) await refundExamineAgree(id)
})

test('a gift keeps its name and picture in the order', async () => {
  const id = await bill({ ...ofServices(), sendRewardList: gifts } as OfflineOrderCreateCmd)
  const { rewards } = (await getOrderDetail(id)).data!
  // A coupon has a name but no picture, and points have no item at all, hence undefined and false.
  expect(rewards!.map(({ item }) => [item?.goodsName ?? item?.name, Boolean(item?.mainUrl ?? item?.url)])).toEqual([
    ['眼周护理', true],
    ['肩颈舒缓套卡', true],
    ['护理八折券', false],
    [undefined, false],
  ])
})

test('an order that is saved anew gives no use back, unless it sells something else', async () => {
  const body = ofServices()
  const orderId = await bill(body)
  await examineAgree(orderId)
  // Uses up one of the two services, so that a later save which handed them over again would show
  // 2 instead of 1.
  const line = { serviceId: 7001, num: 1, servicePrice: 398, verifyCode: null, techList: [] }
  await verifyConsumeOperation({
    ...bodyOf(newEntry()),
    storeId: 34,
    customerId: customer,
    verifyType: 'service',
    serviceList: [line],
  })
  // Only the remark differs, so the used service stays used: one is left, worth 398.
  await editOrder({ ...ofServices({ remark: '周末到店' }), orderId })
  expect(await look()).toEqual(['深层补水护理 1', 0, 398])
  const serviceList = [{ serviceId: 7003, num: 3, changePrice: 168, storeId: 34 }]
  await editOrder({ ...ofServices({ serviceList }), orderId })
  // The new service replaces the old one and starts with its full 3 uses. Its 168 equals the list
  // price, so the platform's price counts instead: 414 / 3 = 138.
  expect(await look()).toEqual(['眼周护理 3', 0, 414])
})

test('given money is spent last, and comes back with what it had paid for', async () => {
  const first = await bill(recharge(3000, 300))
  expect(await wallet()).toEqual([3300, 300, 0])
  await examineAgree(first)
  expect(await wallet()).toEqual([3300, 300, 0])
  // Of 3300 the member's own 3000 goes first: after 2900 there are 100 of it left and the 300
  // given are untouched.
  const paid = await bill(ofServices({ payMode: 'wallet', customPayPrice: 2900 }))
  expect(await wallet()).toEqual([400, 300, 0])
  // The wallet covers what it can, 400 of the 500, and the rest is paid by wx.
  const split = await bill(ofServices({ payMode: 'wxAndWallet', customPayPrice: 500 }))
  expect(await wallet()).toEqual([0, 0, 0])
  // paid otherwise, the wallet has its part back, and only once
  await editOrder({ ...ofServices({ customPayPrice: 500 }), orderId: split })
  // The edit above already returned the 400, so this refusal must add nothing.
  await examineRefuse({ orderId: split, refuseReason: '金额有误' })
  expect(await wallet()).toEqual([400, 300, 0])
  await examineRefuse({ orderId: paid, refuseReason: '金额有误' })
  // Refusing the 2900 order brought the wallet back to 3300. The edited recharge takes its 3300
  // away and brings 2100, of which 100 are given.
  await editOrder({ ...recharge(2000, 100), orderId: first })
  expect(await wallet()).toEqual([2100, 100, 0])
  await refundExamineAgree(first)
  expect(await wallet()).toEqual([0, 0, 0])
  // Given money is a part of the balance, so it can't exceed it as long as nobody is in debt.
  expect(members.rows.filter(one => one.presentAmount > one.balance)).toEqual([])
})

test('a refused recharge takes along just what it had brought', async () => {
  const billed = await bill(recharge(1000, 100))
  await examineRefuse({ orderId: billed, refuseReason: '金额有误' })
  expect(await wallet()).toEqual([0, 0, 0])
  // A recharge from the sample data, not billed here; the one refused above no longer has status
  // 0. Its amount was never added to the wallet by a payment, so refusing it must not take
  // anything out.
  const waiting = orders.rows.find(one => one.orderType === 'recharge' && same(one.examineStatus, 0))!
  const before = await wallet(Number(waiting.customerId))
  await examineRefuse({ orderId: waiting.id, refuseReason: '金额有误' })
  expect(await wallet(Number(waiting.customerId))).toEqual(before)
})

test('a recharge that is refused after it was spent leaves a debt, which no later order takes for given money', async () => {
  const billed = await bill(recharge(1000, 100))
  const spent = await bill(ofServices({ payMode: 'wallet', customPayPrice: 1050 }))
  await examineRefuse({ orderId: billed, refuseReason: '金额有误' })
  // The wallet held 1100 and paid 1050. Taking the full 1100 back leaves 50 - 1100 = -1050, and no
  // given money remains.
  expect(await wallet()).toEqual([-1050, 0, 0])
  const other = await bill(ofServices())
  expect(await wallet()).toEqual([-1050, 0, 0])
  await examineRefuse({ orderId: spent, refuseReason: '金额有误' })
  await bill(recharge(500, 0))
  await examineRefuse({ orderId: other, refuseReason: '金额有误' })
  // The refused wallet order returns 1050 and clears the debt, then the recharge adds 500. The
  // other order was paid by wx, so its refusal changes nothing here.
  expect(await wallet()).toEqual([500, 0, 0])
})

test('what was bought can go for a card, and comes back when that is refused', async () => {
  await examineAgree(await bill(ofServices()))
  const assets = async () => (await getCustomerAsset({ customerId: customer, storeId: 34 })).data!.serviceItemList!
  const [asset] = await assets()
  expect(asset).toMatchObject({ itemName: '深层补水护理', itemCount: 2, price: 398 })
  // The supplement fills the gap to the card's price: 2 × 398 = 796, and 796 + 1184 = 1980.
  const selectAssetList = [{ ...asset!, averageAmount: asset!.price, num: 2 }]
  const exchange = {
    ...order,
    createType: 'card',
    convertFlag: 1,
    treatmentCardOrderSaveCmd: {
      ...shared,
      treatmentCardId: 501,
      convertOrderParams: { isSupplementAmount: true, supplementAmount: 1184, selectAssetList },
    },
  } as unknown as OfflineOrderCreateCmd
  const orderId = await bill(exchange)
  // Unlike bought goods, assets given in exchange leave the member on billing, before the
  // approval. That is what makes the second identical order fail below.
  expect([await assets(), await look()]).toEqual([[], [0, 0]])
  await expect(createOrder(exchange)).rejects.toMatchObject({ msg: '资产已被兑换，请重新选择' })
  await examineAgree(orderId)
  expect(await look()).toEqual([setCard, 0, 1980])
  await refundExamineAgree(orderId)
  // The refund takes the card away and returns both uses with their former worth.
  expect(await look()).toEqual(['深层补水护理 2', 0, 796])
})
