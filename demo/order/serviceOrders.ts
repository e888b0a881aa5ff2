/*
 * Handles three commands: ordering several services, ordering a suit, and using up a whole order
 * at once. The first two look up the chosen goods in the catalogue, build item lines from it
 * rather than from prices sent along, and leave the storing to `add`. The third goes through
 * `consume`, which books the use and then marks the order. A lookup that finds nothing ends in
 * `refuse`, whose result is used as if it were a row, so it must not return.
 */
import { priceOf, totalOf } from '@/business/order/service/prices'
import { addServiceOrder, addSuitBorder, verifyConsumeOrderVerify2 } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import { times } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import { services, suits } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, newId, refuse } from '../kit/server'
import { handOver, takeOwn } from '../member/holdings'
import { members } from '../member/members'
import { sellers } from '../staff/staff'
import { entriesOf } from '../store/dictionaries'
import { addConsumption, lineOf } from '../verify/consumptions'
import { change, find } from './orderActions'
import { add } from './orderForms'
import type { SampleOrder } from './orders'

/** Orders of several services or of a suit, and what is served of them at once. */

const serviceOf = (id: Id) => services.rows.find(({ goodsId }) => same(goodsId, id)) ?? refuse('服务项目不存在')

/**
 * Orders carry the source's name, not its code; an unknown or absent code gives an empty name.
 */
const sourceOf = (code?: string) => entriesOf('orderSource').find(({ dictCode }) => dictCode === code)?.dictName ?? ''

/**
 * `handOver` runs for the whole order before `takeOwn` takes off line by line. The order is marked
 * last, so a step that throws leaves it unmarked and the command can still be sent again.
 */
function consume(orderId: Id, techIdList: Id[]) {
  const order = find(orderId)
  handOver(order)
  const { customerId, storeId, items } = order
  // The same list, with a fee of 20 for each technician, goes to every line of the order.
  const technicians = techIdList.map(techId => ({ techId, serviceFee: 20 }))
  const itemList = items.map(({ goodsId, goodsPrice = 0, goodsNum = 1 }) => {
    takeOwn(customerId, storeId, goodsId, goodsNum)
    return lineOf(goodsId!, goodsPrice, technicians, goodsNum)
  })
  const consumed = [addConsumption({ customerId, storeId, verifyType: 'service', itemList }, newId())]
  change(orderId, { verifyStatus: '1', serviceStatus: 'served', consumed })
}

answer(addServiceOrder, ({ serviceList, customPayPrice, bookingId, ...command }) => {
  // The quantity is joined to the catalogue row because `priceOf` and `totalOf` get the line as a
  // whole. An unknown service stops the command here, before anything is added.
  const lines = serviceList.map(({ num, serviceId }) => ({ ...serviceOf(serviceId), num }))
  const items = lines.map(line => ({
    id: line.id,
    goodsId: line.goodsId,
    goodsName: line.goodsName,
    goodsImg: line.mainUrl,
    typeName: line.typeName,
    goodsNum: line.num,
    goodsPrice: priceOf(line),
  }))
  // The store of the first service stands for the whole order.
  const storeId = Number(serviceList[0]?.storeId)
  const { id } = add({ ...command, storeId }, customPayPrice, {
    orderType: 'service',
    orderSource: sourceOf(command.orderSource),
    totalPrice: totalOf(lines),
    items,
  } as Partial<SampleOrder>)
  // An order need not come from a booking: when none is found, the id lands in a throwaway object.
  Object.assign(bookings.find(bookingId) ?? {}, { orderId: id })
  return { id }
})

answer(addSuitBorder, ({ params, customPayPrice, customerId: userId, createTime, ...command }) => {
  const {
    id: suitId,
    name: suitName,
    salePrice = 0,
    suitRuleList = [],
  } = suits.find(params.goodsId) ?? refuse('套装不存在')
  // Finds the rule first and then the goods within it, so the same goods under another rule aren't
  // taken by mistake. A missing rule and a missing item both end in the same refusal.
  const items = params.suitSelectList.map(({ goodsId, suitRuleId }) => {
    const { goodsName, goodsImg, goodsPrice, itemCount, typeName } =
      suitRuleList
        .find(({ id }) => same(id, suitRuleId))
        ?.suitRuleItemList.find(({ itemId }) => same(itemId, goodsId)) ?? refuse('套装已变更，请重新选择规格')
    // A rule item counted 3 times, in a suit bought twice, makes 6.
    return {
      goodsId,
      goodsName,
      goodsImg,
      goodsPrice,
      goodsNum: times(itemCount, params.goodsCount),
      typeName,
      suitName,
    }
  })
  // The total comes from the suit's own price times the number of suits, not from the lines.
  // `createTime` is spread in only if given, so that an absent one doesn't overwrite with
  // undefined.
  return add({ ...command, userId, storeId: Number(params.storeId) }, customPayPrice, {
    orderType: 'service',
    orderSource: sourceOf(command.orderSource),
    suitFlag: 1,
    suitId,
    totalPrice: times(salePrice, params.goodsCount),
    items,
    ...(createTime && { createTime }),
  } as Partial<SampleOrder>)
})

answer(verifyConsumeOrderVerify2, ({ orderId, techIdList }) => {
  // Keeps an order from being used up twice: `consume` sets this very status.
  if (same(find(orderId).verifyStatus, 1)) refuse('该订单已消耗')
  consume(orderId, techIdList)
})

/**
 * The suit and member are looked up as the module loads, so suit 601 has to be in the catalogue
 * with its rules, or loading fails. From each rule the first two items are picked.
 */
export const visits: Visits = {
  'pages/service_order/service_order': { as: 'companyAdmin' },
  'pages/service_order/create/create': {
    query: {
      storeId: 34,
      bookingTimeItem: {
        id: 6604,
        customerId: 501,
        customerName: '林晓燕',
        customerPhone: '13857126604',
        goodsId: 7001,
        goodsName: '深层补水护理',
        goodsPrice: 398,
        goodsType: '面部护理',
        source: 'meituan',
        sourceName: '美团',
      },
    },
    picked: { serviceList: [services.rows.slice(0, 2).map(one => ({ ...one, num: 2 }))], selectSaleList: [sellers] },
    taps: ['立即消耗'],
  },
  'pages/service_order/create/createSuitBorder': {
    query: { storeId: 34 },
    picked: {
      upDateMember: [members.find(505)!],
      selectSuitData: [suits.find(601)!],
      selectSuitSpec: [suits.find(601)!.suitRuleList!.flatMap(({ suitRuleItemList }) => suitRuleItemList.slice(0, 2))],
      selectSaleList: [sellers],
    },
    taps: ['是否补单'],
  },
  'pages/service_order/selectServiceItems/selectServiceItems': {
    query: {
      storeId: 34,
      selectList: [{ id: 8002, goodsId: 7002, goodsName: '肌底焕活精华导入护理（加强）', price: 199, num: 2 }],
    },
  },
  'pages/service_order/selectServiceItems/selectSuit': { query: { storeId: 34, selectSuitData: { id: 601 } } },
  'pages/service_order/selectSpec': { query: { suitId: 601, selectSuitSpec: [{ id: 60110 }] } },
}
