/*
 * Lists bookings by member, store, service and a named state, and turns them into rows for the
 * order table. Each row starts as 已支付; the fields of `state` are laid over that, and the row's own
 * extras over both, as with member 604, whose extras set `examineStatus` back to '1'. The position
 * spreads the times: row 5 was created 16 hours ago and is booked for tomorrow at 15:30, since 5 %
 * 4 is 1 and 10 + 5 is 15. Served and evaluated ones are dated two days back instead, so that they
 * don't lie ahead.
 */
import { $day, today } from '@/common/utils/day'
import autograph from '../pictures/signature.svg?inline'
import { ago, type SampleOrder, type Sold, sellers, service } from './orderSeeds'

/**
 * The keys double as the type of `how`, which `satisfies` makes possible: it checks the fields
 * without widening the keys to string. `unpaid` has to set `orderStatus` itself, as its row starts
 * out as paid. The service times are worked out once, when the module loads.
 */
const state = {
  unpaid: { orderStatus: 'un_pay', examineStatus: '0', receivingStatus: '0' },
  waits: { examineStatus: '0', receivingStatus: '0' },
  refused: { examineStatus: '2', receivingStatus: '0', rejectReason: '预约时间已满' },
  open: { receivingStatus: '0' },
  given: { receivingStatus: '1' },
  taken: { receivingStatus: '2' },
  declined: { receivingStatus: '3' },
  serving: { receivingStatus: '2', serviceStatus: 'in_service', serviceTime: ago(1) },
  served: { receivingStatus: '2', serviceStatus: 'served', orderStatus: 'finished', serviceTime: ago(20) },
  evaluated: {
    receivingStatus: '2',
    serviceStatus: 'served',
    orderStatus: 'finished',
    techAppriseStatus: '1',
    serviceTime: ago(70),
    evaluateList: [
      { serviceCode: 'member_apprise', score: 4, content: '手法要轻', appriseTagRecordList: [{ tagName: '准时' }] },
      { serviceCode: 'store_apprise', score: 5 },
      { serviceCode: 'tech_apprise', score: 3 },
      {
        serviceCode: 'service_item_desc',
        score: 5,
        content: '做完皮肤很透亮',
        appriseTagRecordList: [{ tagName: '环境好' }, { tagName: '讲解细致' }],
        appriseResList: [
          { url: '/static-html/care.png', mediaType: '0' },
          { url: '/static-html/film.mp4', mediaType: '1' },
          { url: '/static-html/room.png', mediaType: 0 },
        ],
      },
    ],
  },
} satisfies Record<string, Partial<SampleOrder>>

/**
 * Replaces the 1 and 'OFFLINE' that `seeded` gives a booking by default.
 */
const online = { handleMethod: 0, tradeType: 'ONLINE' }
const zhou = { techId: 3002, techName: '周敏' }
/**
 * Unlike the technician above, she takes orders of two stores, 35 and 36.
 */
const bai = { techId: 3307, techName: '白薇' }
/**
 * Fixes date and time, which win over those worked out from the position because extras are merged
 * last. Rows with the same `groupId` belong together; the row of member 603 names its own group,
 * and must do so after spreading this.
 */
const fromCard = { payMode: 'card', groupId: 5701, bookDate: today(), bookTime: '13:00' }
const reason = { customerRemark: '临时有事，来不了' }

/** Those of store 34 are its own technician's, the others have one in their store. */
const seeds = (): [
  memberId: number,
  storeId: number,
  at: number,
  how: keyof typeof state,
  more?: Partial<SampleOrder>,
][] => [
  // who holds a card for it, and too little in the wallet
  [602, 36, 0, 'unpaid'],
  [604, 41, 2, 'unpaid', { ...online, examineStatus: '1' }],
  [605, 35, 1, 'unpaid'],
  [609, 35, 3, 'waits', { payMode: 'wallet' }],
  [613, 35, 4, 'waits', { sellers }],
  [606, 36, 5, 'waits'],
  [610, 36, 6, 'waits', { payMode: 'wxAndWallet', sellers }],
  [617, 35, 7, 'refused'],
  [621, 35, 8, 'open', online],
  [614, 36, 9, 'open'],
  [618, 36, 10, 'open', { refundStatus: 'applying', ...reason }],
  [625, 35, 11, 'given', { ...bai, refundStatus: 'applying', ...reason }],
  [629, 35, 0, 'given', { ...bai, ...online }],
  [633, 35, 1, 'given', { ...bai, refundStatus: 'refused', ...reason }],
  [622, 36, 2, 'open', { refundStatus: 'refused', ...reason }],
  [637, 35, 3, 'taken', bai],
  [641, 35, 4, 'serving', bai],
  [645, 35, 5, 'served', bai],
  [649, 35, 6, 'evaluated', bai],
  [626, 36, 7, 'open', { ...online, refundStatus: 'finished', ...reason }],
  [521, 34, 8, 'unpaid'],
  [522, 34, 9, 'given', zhou],
  [523, 34, 10, 'taken', { ...zhou, controlFlag: 1, productKey: 'a1Hx7Pq2' }],
  [524, 34, 11, 'serving', { ...zhou, controlFlag: 1, productKey: 'a1Hx7Pq2' }],
  [525, 34, 0, 'declined', zhou],
  [526, 34, 1, 'served', zhou],
  [527, 34, 2, 'evaluated', zhou],
  // sold by her, served by a colleague
  [528, 34, 3, 'taken', { techId: 3102, techName: '陈思雨', sellers }],
  // two cards' services, booked together
  [602, 36, 0, 'waits', fromCard],
  [602, 36, 2, 'serving', { ...fromCard, ...bai }],
  [602, 36, 5, 'served', { ...fromCard, ...bai, autograph }],
  [603, 39, 5, 'open', { ...fromCard, ...online, groupId: 5702 }],
]

/** Booking orders in every state. */
export const bookingOrders = (): Sold[] =>
  seeds().map(([memberId, storeId, at, how, more], nth) => [
    'booking',
    '已支付',
    memberId,
    [service(at)],
    {
      storeId,
      createTime: ago(1 + nth * 3),
      bookDate: $day()
        .add(how === 'evaluated' || how === 'served' ? -2 : nth % 4, 'day')
        .format('YYYY-MM-DD'),
      bookTime: `${10 + (nth % 9)}:${nth % 2 ? '30' : '00'}`,
      presentPrice: 0,
      ...state[how],
      ...more,
    },
  ])
