/*
 * Handles the form that sells a single treatment card, and lists the staff who can be named in it.
 * The card is looked up first, then add() finds the member, takes the payment and puts the order
 * into the shared table. An unknown card or member is thus refused before any money moves.
 */
import { getBelonger } from '@/common/net/generalApi'
import { addProjectCardOrder } from '@/common/net/orderApi'
import type { StoreOrderCmd } from '@/common/net/records/order'
import { now } from '@/common/utils/day'
import type { Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { pay } from './billing'
import { cards } from './items'
import type { Visits } from './kit'
import { answer, refuse } from './kit/server'
import { members } from './members'
import { orders, type SampleOrder } from './orders'
import { accounts } from './people'

/** Orders from the forms for each kind; they stand in the same lists as those that were billed. */

function add(command: StoreOrderCmd, price: Money, order: Partial<SampleOrder>) {
  const { userId, payMode, remark, sellers, revenueFlag, storeId } = command
  const { nickname, mobilePhone, avatar } = members.find(userId) ?? refuse('会员不存在')
  // The order's own fields are spread last, so they override the payment's fields and the
  // defaults. The code keeps just the digits of the time: 2026-12-22 14:00:00 gives
  // DD20261222140000. The order starts as paid but unexamined.
  const { id } = orders.add({
    ...pay(userId, payMode, price),
    orderCode: `DD${now().replace(/\D/g, '')}`,
    orderStatus: 'payed',
    examineStatus: '0',
    refundStatus: 'un_apply',
    serviceStatus: 'not_served',
    handleMethod: 1,
    customerId: userId,
    customerNickname: nickname,
    customerMobilePhone: mobilePhone,
    avatar,
    storeId,
    payMode,
    remark,
    revenueFlag,
    createTime: now(),
    payTime: now(),
    sellers: sellers.map(one => ({ ...one, saleName: accounts.find(one.saleId)?.realName })),
    ...order,
  } as Omit<SampleOrder, 'id'>)
  return { id }
}

answer(addProjectCardOrder, ({ treatmentCardId, customPayPrice, ...command }) => {
  const { id: itemId, name, url, salePrice, type: cardType } = cards.find(treatmentCardId) ?? refuse('项目卡不存在')
  const item = { itemId, goodsName: name, goodsImg: url, cardType, goodsNum: 1, goodsPrice: salePrice }
  // The member pays customPayPrice, while the total stays at the card's list price.
  return add(command, customPayPrice, {
    orderType: 'card',
    totalPrice: salePrice,
    items: [item],
  } as Partial<SampleOrder>)
})

// Technicians who were not deleted; without a companyId those of every company are listed.
answer(getBelonger, ({ companyId }) =>
  accounts.rows
    .filter(one => one.type === 'technician' && !one.isDeleted && (!companyId || same(one.companyId, companyId)))
    .map(({ id, realName: name }) => ({ id, name })),
)

export const visits: Visits = {
  'pages/order_store/projectCardOrder/createProjectOrder/createProjectOrder': { as: 'companyAdmin' },
}
