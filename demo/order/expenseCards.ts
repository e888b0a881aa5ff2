/*
 * Answers the sample server's requests for booking services from a member's card: the list of
 * booking groups, the orders of one group, the services a card offers, and the making of a new
 * group. A group row doesn't hold its orders. They are looked up by `groupId` in the shared
 * `orders` table at each request, so what happens to an order elsewhere shows here too. When
 * booking, the group has to be added first, because each of its orders carries the new group's id.
 */
import {
  cerateConsumeOrder,
  getMemberTreatmentCardService,
  getOrderexpensecardgroup,
  getOrderexpensecardgroupView,
} from '@/common/net/orderApi'
import type { ExpenseCardGroup } from '@/common/net/records/expenseCard'
import { now } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import { cards } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { serviceOf } from '../member/holdings'
import { heldCards } from '../member/memberCards'
import { members } from '../member/members'
import { accounts, me } from '../staff/people'
import { entriesOf } from '../store/dictionaries'
import { orders, type SampleOrder } from './orders'

/** Services of members' project cards, booked several at a time. */

const groups = table<Omit<ExpenseCardGroup, 'orderList'> & { id: number }>(() =>
  [
    { of: cards.rows[0]!, memberId: 602, handleMethod: 1 },
    { of: cards.rows[4]!, memberId: 603, handleMethod: 0 },
    // its orders are gone
    { of: cards.rows[2]!, memberId: 607, handleMethod: 1 },
  ].map(({ of, memberId, handleMethod }, at) => ({
    id: 5701 + at,
    groupCode: `HK2026122${2 - at}0930${at}1`,
    imgUrl: of.url,
    cardName: of.name,
    customerName: members.find(memberId)?.nickname,
    handleMethod,
  })),
)

/**
 * Gives an empty list, not a refusal, for a group that no order refers to.
 */
const ordersOf = (id: unknown) => orders.rows.filter(({ groupId }) => same(groupId, id))

// A group whose member wasn't found has no name, and the optional call then drops it even when no
// keyword is asked for. Paging comes last, so it works on the groups that matched.
answer(getOrderexpensecardgroup, query =>
  paged(
    groups.rows
      .filter(({ customerName }) => customerName?.includes(query.keyword ?? ''))
      .map(group => ({ ...group, orderList: ordersOf(group.id) })),
    query,
  ),
)
answer(getOrderexpensecardgroupView, ordersOf)

const cardOf = (cardNo: unknown) => heldCards.rows.find(card => card.cardNo === cardNo) ?? refuse('项目卡不存在')

/** A time card can be used as often as one likes; the uses of others may belong to all of their services together. */
answer(getMemberTreatmentCardService, cardNo => {
  const { type, availableTimes, serviceGoods = [] } = cardOf(cardNo)
  // Any other type finds nothing here and keeps the counts of its own services. With 10 uses left,
  // a `degree` card shows 10 and 0 for each service; a card of another type whose service has 8
  // and 2 shows just those.
  const shared = { time: 99, degree: availableTimes }[type as string]
  return serviceGoods.map(({ goodsId, goodName, itemCount, sendCount }) => ({
    id: goodsId,
    goodsName: goodName,
    mainUrl: serviceOf(goodsId)?.mainUrl,
    itemCount: shared ?? itemCount,
    sendCount: shared === undefined ? sendCount : 0,
  }))
})

answer(cerateConsumeOrder, command => {
  const { userId, treatmentCardNo: cardNo, cardName, imgUrl, customerName, bookingOrderList, ...common } = command
  // Called only for its refusal: an unknown card stops the booking before a group is written.
  cardOf(cardNo)
  const { avatar, storeId } = members.find(userId) ?? refuse('会员不存在')
  // A company admin's `companyId` isn't used as a store, so the orders then go to the member's own
  // store; for other accounts it is the store.
  const { companyId, type } = me()
  // Read once, so that the group's code, the orders' codes and their times agree.
  const createTime = now()
  const groupId = groups.add({
    groupCode: `HK${createTime.replace(/\D/g, '')}`,
    imgUrl,
    cardName,
    customerName,
    handleMethod: 1,
  }).id
  // the latest order stands first
  const made = [...bookingOrderList.entries()].reverse().map(([at, { goodsId, techId }]) => {
    const { id, goodsName, mainUrl: goodsImg, typeName, price } = serviceOf(goodsId) ?? refuse('服务项目不存在')
    // `common` is spread first so that the fields below win, as `orderSource` does when its code
    // becomes a name. `at` was numbered before the reversal: of two services the second is added
    // first, with a code ending in 1, then the first with 0. The price stays visible while the
    // paid amounts are 0, since the card covers them.
    return orders.add({
      ...common,
      orderSource: entriesOf('member_origin').find(({ dictCode }) => dictCode === common.orderSource)?.dictName ?? '',
      groupId,
      storeId: type === 'companyAdmin' ? storeId : companyId,
      orderCode: `YY${createTime.replace(/\D/g, '')}${at}`,
      orderType: 'booking',
      orderStatus: 'payed',
      examineStatus: '0',
      refundStatus: 'un_apply',
      serviceStatus: 'not_served',
      receivingStatus: techId ? 1 : 0,
      techAppriseStatus: 0,
      handleMethod: 1,
      tradeType: 'OFFLINE',
      payMode: 'card',
      cardNo,
      customerId: userId,
      customerNickname: customerName,
      customerMobilePhone: common.customerPhone,
      avatar,
      techId,
      techName: accounts.find(techId)?.realName,
      items: [{ id, goodsId, goodsName, goodsImg, typeName, goodsNum: 1, goodsPrice: price, goodsPayPrice: 0 }],
      totalPrice: price,
      presentPrice: price,
      payPrice: 0,
      createTime,
      payTime: createTime,
    } as Omit<SampleOrder, 'id'>)
  })
  // Reversed once more, so the answer follows the order of the request.
  return made.map(order => ({ ...order, newTime: createTime })).reverse()
})

/**
 * `cardOf` looks this number up while the module loads, so without such a held card the import
 * itself would be refused.
 */
const cardNo = 'XK20260105910'
const service = { id: 7001, goodsName: '深层补水护理', techId: 3307, techName: '白薇' }
const route = 'pages/order_store/consumeOrder'
export const visits: Visits = {
  [`${route}/consumeOrder`]: { as: 'companyAdmin', query: { storeId: 34 } },
  [`${route}/consumeOrderView`]: { as: 'companyAdmin', query: { id: 5701 } },
  [`${route}/consumeOrderAdd`]: {
    picked: {
      selectMember: [members.find(505)!],
      selectCard: [cardOf(cardNo)],
      selectServe: [[service, { id: 7003, goodsName: '眼周护理', techId: 3002, techName: '周敏' }]],
    },
  },
  [`${route}/chooseServerProject`]: { query: { memberId: 501, selectId: 'XK20260105904' } },
  [`${route}/schooseServe`]: { query: { cardNo, data: [service] } },
  'pages/order_store/projectCardOrder/chooseProjectCard/chooseProjectCard': {
    query: { memberId: 502, goodsId: 7001, cardId: 'XK20260801001' },
  },
}
