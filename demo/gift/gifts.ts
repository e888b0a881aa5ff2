import { getMemberCouponsList, getProjectCardOperatorOrStore } from '@/common/net/generalApi'
import type { GiftQuery } from '@/common/net/records/gift'
import { same } from '@/common/utils/same'
import { cards, onSale } from '../catalogue/items'
import { answer, paged } from '../kit/server'
import { typeTexts } from '../member/holdings'
import { coupons } from './coupons'

/** What can be given on top of an order, beside the service items and goods of the catalogue. */

const named = <Row extends { name?: string }>(rows: Row[], word = '') => rows.filter(({ name }) => name!.includes(word))

answer(getProjectCardOperatorOrStore, (query: Partial<GiftQuery>) =>
  paged(
    named(onSale(cards.rows), query.name ?? query.keyword)
      .filter(
        ({ id, type }) =>
          !query.excludeCardTypeList?.includes(type) &&
          (!query.type || type === query.type) &&
          (!query.cardIds || query.cardIds.some(one => same(one, id))),
      )
      .map(card => ({ ...card, cardType: typeTexts[card.type] })),
    query,
  ),
)
/** The newest first; who manages them asks for a kind, who gives them for those that are issued. */
answer(getMemberCouponsList, (query: Partial<GiftQuery & { useRule: string }>) =>
  paged(
    named(coupons.rows, query.name)
      .filter(
        ({ useRule, status }) =>
          (!query.useRule || same(useRule, query.useRule)) && (!query.status || same(status, query.status)),
      )
      .sort((one, other) => other.createTime!.localeCompare(one.createTime!)),
    query,
  ),
)
