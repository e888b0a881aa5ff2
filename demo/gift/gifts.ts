import { getMemberCouponsList, getProjectCardOperatorOrStore } from '@/common/net/generalApi'
import type { GiftQuery } from '@/common/net/records/gift'
import { cards, onSale } from '../catalogue/items'
import { answer, paged } from '../kit/server'
import { typeTexts } from '../member/holdings'
import { coupons } from './coupons'

/** What can be given on top of an order, beside the service items and goods of the catalogue. */

const named = <Row extends { name?: string }>(rows: Row[], word = '') => rows.filter(({ name }) => name!.includes(word))

answer(getProjectCardOperatorOrStore, (query: Partial<GiftQuery>) =>
  paged(
    named(onSale(cards.rows), query.name ?? query.keyword)
      .filter(({ type }) => !query.excludeCardTypeList?.includes(type) && (!query.type || type === query.type))
      .map(card => ({ ...card, cardType: typeTexts[card.type] })),
    query,
  ),
)
answer(getMemberCouponsList, query =>
  paged(named<Omit<(typeof coupons.rows)[0], 'goodsName'>>(coupons.rows, query.name), query),
)
