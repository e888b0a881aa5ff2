/*
 * Turns the separate forms for cards, personal cards, goods and recharges into orders. Each answer
 * works out its own items and list price and passes them to `add`, which charges the member,
 * writes the row and fills the wallet. The orders start out paid but not yet examined, so they
 * wait for the same approval as the others in the shared table. The lists at the end hold what the
 * forms have picked when they are shown.
 */
import { getBelonger } from '@/common/net/generalApi'
import {
  addProjectCardOrder,
  addRechargeOrder,
  addSlaeGoodsOrder,
  ceratePersonalCardOrder,
} from '@/common/net/orderApi'
import type { OfflineOrderCreateCmd, StoreOrderCmd } from '@/common/net/records/order'
import { now } from '@/common/utils/day'
import { type Money, sum, times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { chosenGoods } from '../catalogue/goods'
import { cards } from '../catalogue/items'
import type { Visit, Visits } from '../kit'
import { answer, refuse } from '../kit/server'
import { fillWallet } from '../member/holdings'
import { members } from '../member/members'
import { accounts, me } from '../staff/people'
import { sellers } from '../staff/staff'
import { pay } from './billing'
import { orders, type SampleOrder } from './orders'
import { sold } from './soldItems'

/** Orders from the forms for each kind; they stand in the same lists as those that were billed. */

export function add(command: StoreOrderCmd, price: Money, order: Partial<SampleOrder>) {
  // A form that names no store books for the store of whoever is signed in.
  const { userId, payMode, remark, sellers, revenueFlag, storeId = me().companyId, certificate } = command
  // Looked up before `pay` runs, so an unknown member is refused before anything is charged.
  const { nickname, mobilePhone, avatar } = members.find(userId) ?? refuse('会员不存在')
  // What `pay` returns is spread first and the fields of the kind last, so a form can replace any
  // default here, while the fixed states replace what `pay` gave under the same name.
  const added = orders.add({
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
    certificate: certificate?.join(),
    createTime: now(),
    payTime: now(),
    sellers: sellers.map(one => ({ ...one, saleName: accounts.find(one.saleId)?.realName })),
    ...order,
  } as Omit<SampleOrder, 'id'>)
  // Needs the finished row, so it follows `orders.add`; it gets the stored order and not the
  // command.
  fillWallet(added)
  return { id: added.id }
}

answer(addProjectCardOrder, ({ treatmentCardId, customPayPrice, ...command }) => {
  // The list price becomes the total, while `customPayPrice` is what the member is charged; the
  // two may differ.
  const { id: itemId, name, url, salePrice, type: cardType } = cards.find(treatmentCardId) ?? refuse('项目卡不存在')
  const item = { itemId, goodsName: name, goodsImg: url, cardType, goodsNum: 1, goodsPrice: salePrice }
  return add(command, customPayPrice, {
    orderType: 'card',
    totalPrice: salePrice,
    items: [item],
  } as Partial<SampleOrder>)
})

answer(ceratePersonalCardOrder, command => {
  const { salePrice } = command
  // `sold` reads a whole billing command, so the form's command is wrapped in the one field that
  // this kind uses.
  const body = { personalTreatmentCardOrderSaveCmd: command } as unknown as OfflineOrderCreateCmd
  return add(command, salePrice, { totalPrice: salePrice, ...sold.personal_card(body) })
})

answer(addSlaeGoodsOrder, ({ goodsList, customPayPrice, ...command }) => {
  const order = sold.goods({ goodsOrderSaveCmd: { goodsList } } as unknown as OfflineOrderCreateCmd)
  // Worked out from the list prices: two at 30 and one at 40 make 100, whatever was agreed as
  // `customPayPrice`.
  const totalPrice = sum(order.items.map(({ goodsPrice, goodsNum }) => times(goodsPrice, goodsNum)))
  return add(command, customPayPrice, { totalPrice, ...order })
})

// Nothing is sold, so `items` is empty and the amount paid is also the total. `sendPrice` is kept
// apart and isn't charged.
answer(addRechargeOrder, ({ topAmount, sendPrice, ...command }) =>
  add(command, topAmount, { orderType: 'recharge', totalPrice: topAmount, sendPrice, items: [] }),
)

// Without a `companyId` the technicians of all stores are given; deleted accounts are left out
// either way.
answer(getBelonger, ({ companyId }) =>
  accounts.rows
    .filter(one => one.type === 'technician' && !one.isDeleted && (!companyId || same(one.companyId, companyId)))
    .map(({ id, realName: name }) => ({ id, name })),
)

/** What a form of a store's own people knows once it is filled in, and one of the company. */
export const inStore = {
  selectMember: [members.find(505)!],
  selectSaleList: [sellers],
} satisfies Visit['picked']
/**
 * A company admin has to pick the store as well, which the forms within a store take from the
 * account.
 */
export const inCompany = {
  bindPickerChange: [{ companyId: 34, companyName: '花间美肤西湖店' }],
  ...inStore,
} satisfies Visit['picked']

const card = { selectProjectCard: [cards.find(504)!] } satisfies Visit['picked']
const goods = {
  selectGoods: [[...chosenGoods, { id: 715, name: '线香（旧款）红色 27cm', number: 12, price: 576, goodsList: [] }]],
} satisfies Visit['picked']
/**
 * Shared by the form and the page that chooses services, so both show the same choice.
 */
const selectService = [
  { goodName: '眼周护理', goodsId: 7003, price: 168, itemCount: 8, sendCount: 2 },
  { goodName: '肌底焕活精华导入护理（加强）', goodsId: 7002, price: 199, itemCount: 12, sendCount: 0 },
]

/**
 * The company's forms run as `companyAdmin` with a picked store, the technicians' own forms with
 * `inStore` alone.
 */
export const visits: Visits = {
  'pages/order_store/projectCardOrder/createProjectOrder/createProjectOrder': {
    as: 'companyAdmin',
    picked: { ...inCompany, ...card },
  },
  'pages/order_store/privateProjectCardOrder/createPrivateProjectCardOrder': {
    as: 'companyAdmin',
    picked: { ...inCompany, selectService: [selectService] },
  },
  'pages/order_store/privateProjectCardOrder/chooseServer': {
    query: { selectService, storeId: 34 },
  },
  'pages/order_store/saleOrder/createSalesOrder/createSalesOrder': {
    as: 'companyAdmin',
    picked: { ...inCompany, ...goods },
  },
  'pages/order_store/rechargeOrder/createRechargeOrder/createRechargeOrder': { as: 'companyAdmin', picked: inCompany },
  'pages/techProjectOrder/createProjectOrder/createProjectOrder': { as: 'technician', picked: { ...inStore, ...card } },
  'pages/techSalesOrder/createTechSalesOrder/createTechSalesOrder': {
    as: 'technician',
    picked: { ...inStore, ...goods },
  },
  'pages/rechargeOrder/createRechargeOrder/createRechargeOrder': { as: 'technician', picked: inStore },
}
