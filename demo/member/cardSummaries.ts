import {
  getStoreItemCardStatisticsItem,
  getStoreItemCardStatisticsItemDetail,
  getTreatmentCardDetailStatistics,
} from '@/common/net/generalApi'
import type { CountedCard } from '@/common/net/records/item'
import { sum } from '@/common/utils/money'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { byDays, isWithin } from '../order/orderActions'
import { orders } from '../order/orders'
import { heldCards, uses } from './memberCards'
import { members } from './members'

/** Project cards that were sold, and those that were consumed: read off orders and uses, so a new one counts at once. */

type Then = CountedCard & { createTime?: string }

const sold = (): Then[] =>
  orders.rows
    .filter(
      ({ orderType, orderStatus, refundStatus }) =>
        orderType === 'card' &&
        !['un_pay', 'paying', 'cancel'].includes(`${orderStatus}`) &&
        refundStatus !== 'finished',
    )
    .flatMap(({ id, items, customerNickname, customerMobilePhone, createTime }) =>
      items.map(({ goodsName, goodsPrice }, at) => ({
        id: `${id}-${at}`,
        name: goodsName,
        customerNickname,
        customerMobilePhone,
        salePrice: goodsPrice,
        createTime,
      })),
    )
const consumed = (): Then[] =>
  uses.rows.flatMap(({ id, cardNo, createTime }) => {
    const card = heldCards.rows.find(one => one.cardNo === cardNo)
    if (!card) return []
    const { name, salePrice, availableTimes, serviceGoods = [], memberId } = card
    const { nickname, mobilePhone } = members.find(memberId) ?? {}
    const residueCount = availableTimes ?? Number(sum(serviceGoods.map(({ itemCount }) => itemCount)))
    return {
      id,
      name,
      salePrice,
      residueCount,
      customerNickname: nickname,
      customerMobilePhone: mobilePhone,
      createTime,
    }
  })
const kinds = [
  { itemName: '已售', itemType: 'sale', cards: sold },
  { itemName: '已消费', itemType: 'consume', cards: consumed },
]

answer(getStoreItemCardStatisticsItem, period => ({
  list: kinds.map(({ cards, ...kind }) => ({
    ...kind,
    count: cards().filter(({ createTime }) => isWithin(createTime, period)).length,
  })),
}))
answer(getTreatmentCardDetailStatistics, ({ type, dateType, ...query }) =>
  paged(
    kinds[type]!.cards().filter(({ createTime }) => isWithin(createTime, dateType)),
    query,
  ),
)
answer(getStoreItemCardStatisticsItemDetail, ({ itemType, date }) => {
  const cards = kinds.find(kind => kind.itemType === itemType)!.cards()
  return byDays(date, isThen => ({ count: cards.filter(({ createTime }) => isThen(createTime)).length }))
})

export const visits: Visits = {
  'pages/projectCardStatistics/projectCardStatistics': { taps: ['年', '已消费'] },
  'pages/projectCardStatistics/history/history': {},
  'pages/projectCardStatistics/cardDetailed/cardDetailed': {},
}
