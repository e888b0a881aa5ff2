import {
  getGoodsFindPage,
  getMemberCouponsList,
  getProjectCardOperatorOrStore,
  getServiceGoodsList,
} from '@/common/net/generalApi'
import { coupons } from './coupons'
import { goods } from './goods'
import { cards, services } from './items'
import { answer, listed, paged } from './kit/server'

/** What can be given on top of an order: the company's whole catalogue, and its coupons. */

const named = <Row extends { name?: string }>(rows: Row[], word = '') => rows.filter(({ name }) => name!.includes(word))

answer(getServiceGoodsList, query =>
  paged(
    services.rows
      .filter(({ goodsName }) => goodsName.includes(query.goodsName ?? ''))
      .map(({ goodsId: id, goodsName, mainUrl, price, terracePrice, typeName }) => ({
        id,
        goodsName,
        mainUrl,
        price,
        terracePrice,
        typeName,
      })),
    query,
  ),
)
answer(getProjectCardOperatorOrStore, query =>
  paged(
    named(cards.rows, query.name).filter(({ type }) => !query.excludeCardTypeList?.includes(type)),
    query,
  ),
)
answer(getGoodsFindPage, query =>
  listed(
    named(goods.rows, query.keywords).map(({ id, name, imageUrl }) => ({ id, name, imageUrl, categoryName: '护肤' })),
    query,
  ),
)
answer(getMemberCouponsList, query =>
  paged(named<Omit<(typeof coupons.rows)[0], 'goodsName'>>(coupons.rows, query.name), query),
)
