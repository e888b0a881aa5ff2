/*
 * Builds the table of orders that the other modules query and change. Rows are short tuples of
 * kind, state name, customer id, items and overrides; `seeds` gathers them in blocks, each with a
 * first id, and `seeded` expands a tuple into a full order. Position matters: it gives a row its
 * id and, unless the row names one, its creation time. Times are counted back in hours from now
 * through `ago`.
 */
import { getOrderStatus } from '@/business/order/states'
import type { Order, OrderDetail } from '@/common/net/records/order'
import type { VerifyConsume } from '@/common/net/records/verify'
import { sum, times } from '@/common/utils/money'
import { services } from '../catalogue/items'
import { table } from '../kit/server'
import { faces, members } from '../member/members'
import signature from '../pictures/signature.svg?inline'
import {
  ago,
  article,
  card,
  prefixes,
  type SampleOrder,
  type Sold,
  sellers,
  service,
  states,
  thisMonth,
} from './orderSeeds'
import { bookingOrders } from './ordersBooked'
import { olderOrders } from './ordersOfOldKinds'
import { serviceOrders } from './ordersOfServices'
import { ordersOfStores } from './ordersOfStores'
import { ordersToExamine } from './ordersToExamine'

export type { SampleOrder } from './orderSeeds'

/** What the stores have sold. */

function gifts(): OrderDetail['rewards'] {
  // Takes the third service of the catalogue, so with fewer than three rows the destructuring
  // throws. The three rewards differ in shape: a score has a count but no `item`.
  const { goodsId, goodsName, mainUrl, price, typeName } = services.rows[2]!
  const coupon = { id: 41, name: '冬日护理券', useRule: 2, spendingPrice: 100, reductionRate: 8, validateDays: 30 }
  return [
    { id: 6801, itemType: 'service', itemCount: 1, item: { id: goodsId, goodsName, mainUrl, price, typeName } },
    { id: 6802, itemType: 'coupon', itemCount: 2, item: coupon },
    { id: 6803, itemType: 'score', itemCount: 20 },
  ]
}

/**
 * One use of an order, done two hours ago. The code doubles as the id, so it must differ between
 * the uses.
 */
const served = (verifyCode: string, verifyType: VerifyConsume['verifyType'], itemList: VerifyConsume['itemList']) => ({
  id: verifyCode,
  verifyCode,
  verifyType,
  itemList,
  techList: [{ id: 3002, techName: '周敏', serviceFee: 20 }],
  createTime: ago(2),
  creatorName: '林夕',
})

/** The assets that a member gave up for a card. */
const exchanged: Order['convertLinkRecordDataVo'] = {
  serviceList: [
    {
      itemName: '眼周护理',
      residueAmount: 200.2,
      serviceGoods: { goodsName: '眼周护理', price: 100.1, typeName: '面部护理' },
      serviceNum: 2,
    },
  ],
  cardList: [
    {
      itemName: '十次卡',
      residueAmount: 300.2,
      cardResidueDay: 96,
      cardDetail: {
        name: '十次卡',
        salePrice: 300.2,
        effectiveTime: '180天',
        itemCount: 10,
        cardId: 602,
        type: 'degree',
        availableTimes: 7,
      },
    },
  ],
}

/**
 * A row put in the middle moves the id, and the default time, of the rows behind it in this block;
 * the state name has to be a key of `states`. Recharges have no items and must therefore bring
 * their own `totalPrice`. The helpers spread in at the end are constants declared further down,
 * which works because nothing calls this function before `orders` is set up below them.
 */
const ordersOfAllKinds = (): Sold[] => [
  [
    'service',
    '待审核',
    501,
    [service(0), service(1, { goodsNum: 2 })],
    {
      presentPrice: 60,
      paymentPointsPrice: 40,
      vipDiscountPrice: 0,
      payMode: 'wxAndWallet',
      walletPayPrice: 160,
      payPrice: 536,
      sellers,
      counselorName: '周敏',
      rewards: gifts(),
    },
  ],
  [
    'service',
    '申请退款',
    502,
    [service(10, { suitName: '冬日焕新套装' })],
    {
      suitFlag: 1,
      handleMethod: 0,
      refundInfo: { customerRemark: '时间安排不过来' },
      customerRemark: '时间安排不过来',
      backOrder: { customerRemark: '时间安排不过来', backPrice: 1280.5, backTime: ago(4) },
    },
  ],
  ['service', '未支付', 503, [service(5)]],
  ['service', '已支付', 504, [service(0)], { handleMethod: 0 }],
  [
    'service',
    '已支付',
    505,
    [service(6, { goodsName: '热石背部放松与肩颈深层舒缓联合护理（含草本精油导入，周末专场）' }), service(7)],
    {
      verifyStatus: '1',
      remark: '客人对薰衣草过敏，护理前请先试用',
      consumed: [
        {
          ...served('XH20261222001', 'service', [{ id: 1, serviceName: '经络疏通', servicePrice: 188 }]),
          autograph: signature,
        },
      ],
    },
  ],
  ['service', '已支付', undefined, [service(4)], { customerNickname: '散客' }],
  ['service', '已拒绝', 506, [service(3)], { rejectReason: '金额有误' }],
  [
    'service',
    '已退款',
    507,
    [service(9)],
    {
      handleMethod: 0,
      backOrder: { customerRemark: '不想做了', backPrice: 99.9, backTime: ago(30), modifyTime: ago(29) },
    },
  ],
  ['service', '已评价', 508, [service(8)]],
  ['service', '已完成', 509, [service(11)]],
  ['service', '已取消', 510, [service(12)], { handleMethod: 0 }],
  ...Array.from(
    { length: 14 },
    (_, at): Sold => [
      'service',
      '已完成',
      511 + at,
      [service(at)],
      at < 8 ? { sellers, createTime: thisMonth(55 + at * 5) } : {},
    ],
  ),

  ['card', '待审核', 501, [card(0)], { sellers, cardNo: 'XK20261222009' }],
  [
    'card',
    '已支付',
    502,
    [card(2)],
    {
      cardNo: 'XK20261011007',
      createTime: thisMonth(130),
      consumed: [
        served('XH20261222002', 'card', [
          { id: 1, serviceName: '经络疏通', servicePrice: 128.88, verifyCode: 'XK20261011007' },
          { id: 2, serviceName: '草本净肤护理', servicePrice: 128.88, verifyCode: 'XK20261011007' },
        ]),
      ],
    },
  ],
  ['card', '未支付', 503, [card(1)]],
  ['card', '已评价', 505, [card(3)]],
  [
    'card',
    '已支付',
    506,
    [{ ...card(0), goodsName: '周先生的私人卡' }],
    { isPersonal: '1', treatmentCardName: '周先生的私人卡', payPrice: 1680 },
  ],
  ['card', '待审核', 501, [card(3)], { convertFlag: 1, payPrice: 3579.7, convertLinkRecordDataVo: exchanged }],

  ['goods', '待审核', 504, [article(1, 2), article(2)]],
  ['goods', '未支付', 501, [article(0)], { handleMethod: 0 }],
  ['goods', '已完成', 502, [article(3)], { handleMethod: 0 }],

  ['recharge', '待审核', 502, [], { totalPrice: 1000, sendPrice: 100, sellers }],
  ['recharge', '支付中', 503, [], { totalPrice: 500 }],
  ['recharge', '已支付', 501, [], { totalPrice: 300, sendPrice: 20.5, sellers, createTime: thisMonth(180) }],

  [
    'card',
    '已拒绝',
    502,
    [card(0)],
    { convertFlag: 1, payPrice: 0, rejectReason: '金额有误', convertLinkRecordDataVo: exchanged },
  ],
  [
    'card',
    '已支付',
    505,
    [{ ...card(0), goodsName: '肩颈与面部护理组合卡' }],
    {
      convertFlag: 1,
      isPersonal: '1',
      payPrice: 120.5,
      cardNo: 'SR20261222003',
      sellers,
      counselor: 3301,
      counselorName: '叶知秋',
      convertLinkRecordDataVo: {
        ...exchanged,
        personalList: [
          {
            itemName: '生日礼遇私享卡',
            residueAmount: 800,
            cardResidueDay: 30,
            cardDetail: {
              type: 'common',
              source: 'order',
              serviceList: [{ itemCount: 5, sendCount: 1 }, { itemCount: 3 }],
            },
          },
        ],
      },
    },
  ],
  ...ofEarlierMonths(),
  ...beingServed(),
  ...soldElsewhere(),
]

/** Project cards of the other stores, most of which somebody has to examine. */
const soldElsewhere = () =>
  Array.from({ length: 32 }, (_, at): Sold => {
    // Members 601 to 632 have to exist, since the lookup is asserted and its store and id are read
    // right away.
    const member = members.find(601 + at)!
    const items = at === 2 ? [card(0), card(1)] : [card(at % 4)]
    // Only feeds `payPrice`: the row doesn't pass this total on, and `seeded` works it out again
    // from the lines.
    const totalPrice = sum(items.map(({ goodsPrice }) => goodsPrice))
    // The 100 taken off here must match the `presentPrice` of 100 given below, or the amounts of
    // the order no longer add up.
    const payPrice = sum([totalPrice, -100])
    // Rows 4, 13, 22 and 31 are paid in two parts, where `groupPrice` keeps the whole and
    // `payPrice` only what the wallet didn't cover. For a total of 1000 that makes `groupPrice`
    // 900, `walletPayPrice` 50 and `payPrice` 850. Rows 3, 12, 21 and 30 are paid from the wallet
    // alone.
    const paid =
      at % 9 === 4
        ? { payMode: 'wxAndWallet', groupPrice: payPrice, walletPayPrice: 50, payPrice: sum([payPrice, -50]) }
        : { payMode: at % 9 === 3 ? 'wallet' : 'wx', payPrice }
    // Rows 0 to 25 wait for approval, 26 to 28 are paid and 29 to 31 refused. `storeId` has to be
    // given, because `seeded` would otherwise put the order in store 34.
    return [
      'card',
      at < 26 ? '待审核' : at < 29 ? '已支付' : '已拒绝',
      member.id,
      items,
      {
        ...paid,
        storeId: member.storeId,
        handleMethod: at % 5 === 1 ? 0 : 1,
        createTime: ago(2 + at * 3),
        presentPrice: 100,
        vipDiscountPrice: 0,
        paymentPointsPrice: 0,
        sellers,
      },
    ]
  })

/** Booking orders, which customers sign for once they are served. */
const beingServed = () =>
  [
    [503, 1, 'in_service'],
    [503, 5, 'in_service'],
    [503, 2, 'not_served'],
    [503, 0, 'served'],
    [504, 6, 'in_service'],
  ].map(
    ([memberId, at, serviceStatus], hours): Sold => [
      'booking',
      '已支付',
      Number(memberId),
      [service(Number(at))],
      {
        serviceStatus: `${serviceStatus}`,
        techId: 3002,
        techName: '周敏',
        serviceTime: ago(hours),
        createTime: ago(hours + 20),
      },
    ],
  )

/** What member 501 has bought over the last year. */
const ofEarlierMonths = () =>
  Array.from({ length: 12 }, (_, at): Sold[] => {
    // Steps of 30 days, starting 200 hours back: the last round, `at` 11, lies 8120 hours or about
    // 338 days ago.
    const createTime = ago(at * 24 * 30 + 200)
    // Hides the outer function `served` within this callback. `handleMethod` runs through 0, 1 and
    // 2 in turn.
    const served = {
      createTime,
      handleMethod: at % 3,
      techAppriseStatus: '1',
      techName: '周敏',
      storeName: '花间美肤西湖店',
    }
    // Only the recharge takes this; the goods and the booking fall back to 'wx' in `seeded`.
    const payMode = ['wx', 'ali', 'wallet', 'card', 'cash'][at % 5]!
    // Each round gives three orders, 36 in all. In rounds 0, 4 and 8, where `at % 4` is 0, the
    // goods get a second line and the booking a second service.
    return [
      [
        'goods',
        '已完成',
        501,
        [article(at, 1 + (at % 2)), ...(at % 4 ? [] : [article(1)])],
        { createTime, presentPrice: 0, sellers: sellers.slice(0, 1) },
      ],
      ['recharge', '已完成', 501, [], { createTime, totalPrice: 500 + at * 100, presentPrice: 0, payMode }],
      ['booking', '已完成', 501, at % 4 ? [service(at)] : [service(at), service(at + 1)], served],
    ]
  }).flat()

/** Each kind has ids of its own: one more among them moves no other. */
const seeds = (): [firstId: number, rows: Sold[]][] => [
  [88010, ordersOfAllKinds()],
  [88300, bookingOrders()],
  [88400, ordersToExamine()],
  [88500, serviceOrders()],
  [88600, olderOrders()],
  [88700, ordersOfStores()],
]

/**
 * Ids run on from the first id of the block, so a block must stay shorter than the gap to the next
 * one: from 88300 to 88400 there is room for 100 rows, and a longer block would repeat ids of its
 * neighbour.
 */
export const orders = table<SampleOrder>(() =>
  seeds().flatMap(([firstId, rows]) => rows.map((row, at) => seeded(row, at, firstId + at))),
)

/**
 * Merges from general to special: defaults, then booking fields, then the fields of the named
 * state, then the row's own `more`. A later source wins, even with a key that it holds as
 * undefined.
 */
function seeded([orderType, state, customerId, items, more]: Sold, at: number, id: number): SampleOrder {
  // Settled before the rest, because the order code, the payment time and the booking's date and
  // time are all cut from it.
  const createTime = more?.createTime ?? ago(at * 5)
  // A row without a known customer leaves name and phone undefined; such a row can bring its own
  // name in `more`, as the one for 散客 does.
  const { nickname, mobilePhone } = members.find(customerId) ?? {}
  // Without a total of its own, an order costs the sum of price times quantity: lines of 100 × 2
  // and 50 × 1 make 250. `payPrice` starts from the same value, so a recharge of 500 is also paid
  // with 500 unless the row says otherwise.
  const totalPrice = more?.totalPrice ?? sum(items.map(item => times(item.goodsPrice, item.goodsNum)))
  // The code is the prefix of the kind plus the digits of the time: 2026-12-22 10:05:00 gives
  // 20261222100500. A booking under way or done must have been accepted, hence `receivingStatus`
  // '2' for both and '1' for the rest, until a state or row overrides it.
  const order: SampleOrder = {
    id,
    storeId: 34,
    orderCode: prefixes[orderType] + createTime.replace(/\D/g, ''),
    orderType,
    orderSource: '门店',
    customerId,
    customerNickname: nickname,
    customerMobilePhone: mobilePhone,
    avatar: faces[customerId ?? 0],
    createTime,
    payTime: createTime,
    items,
    totalPrice,
    payPrice: totalPrice,
    payMode: 'wx',
    handleMethod: 1,
    examineStatus: '1',
    certificate: '/static-html/care.png,/static-html/room.png',
    refundStatus: 'un_apply',
    serviceStatus: 'not_served',
    ...(orderType === 'booking' && {
      receivingStatus: more?.serviceStatus === 'in_service' || more?.serviceStatus === 'served' ? '2' : '1',
      techAppriseStatus: '0',
      tradeType: 'OFFLINE',
      bookDate: createTime.slice(0, 10),
      bookTime: createTime.slice(11, 16),
    }),
    ...states[state],
    ...more,
  }
  // Added last because `getOrderStatus` has to see the merged order; called earlier, it would
  // judge the defaults. It also replaces a `statusList` that the row may have brought.
  return { ...order, statusList: [{ remark: getOrderStatus(order), modifyTime: createTime }] }
}
