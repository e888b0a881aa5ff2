import {
  getGoodsFindPage,
  getMemberCouponsList,
  getProjectCardOperatorOrStore,
  getServiceGoodsList,
} from '@/common/net/generalApi'
import type { GiftItem } from '@/common/net/records/gift'
import { goods } from './goods'
import { cards, services } from './items'
import { answer, listed, paged, table } from './kit/server'

/** What can be given on top of an order: the company's whole catalogue, and its coupons. */

const coupons = table<GiftItem>(() => [
  { id: 901, name: '新客立减券', useRule: 1, reductionPrice: 50, validateDays: 30 },
  { id: 902, name: '护理八折券', useRule: 2, spendingPrice: 100, reductionRate: 8, validateDays: 60 },
  { id: 903, name: '周年庆满减券', useRule: 3, spendingPrice: 300, reductionPrice: 20, validateDays: 90 },
])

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
answer(getMemberCouponsList, query => paged(named(coupons.rows, query.name), query))
