import { getMemberCouponsList, getProjectCardOperatorOrStore } from '@/common/net/generalApi'
import { coupons } from './coupons'
import { cards, onSale } from './items'
import { answer, paged } from './kit/server'

/** What can be given on top of an order, beside the service items and goods of the catalogue. */

const named = <Row extends { name?: string }>(rows: Row[], word = '') => rows.filter(({ name }) => name!.includes(word))

answer(getProjectCardOperatorOrStore, query =>
  paged(
    named(onSale(cards.rows), query.name).filter(({ type }) => !query.excludeCardTypeList?.includes(type)),
    query,
  ),
)
answer(getMemberCouponsList, query =>
  paged(named<Omit<(typeof coupons.rows)[0], 'goodsName'>>(coupons.rows, query.name), query),
)
