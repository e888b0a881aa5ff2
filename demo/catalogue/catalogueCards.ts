/*
 * Answers the catalogue's requests for project cards: list, counts, detail, creation, change and
 * removal. The list and the counts go through the same filter, `asked`, so they agree for the same
 * query. New and changed cards both pass through `save`, which writes onto the row in the shared
 * table, and the places that sell cards therefore see the change at once.
 */
import {
  addCard,
  delCard,
  editCard,
  getCardPage,
  getCardStatistics,
  getProjectCardDetailYm,
} from '@/common/net/generalApi'
import type { CardListQuery, TreatmentCardBody } from '@/common/net/records/catalogue'
import type { TreatmentCardService } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, paged } from '../kit/server'
import { amounts, countsOf } from './catalogueServices'
import { cards, create, current, finder, found, isAsked, onSale, services } from './items'

/** The project cards as their catalogue shows them; `items.ts` has the table, and sells them. */

type Card = (typeof cards.rows)[number]

export const findCard = finder(cards, '项目卡')

const asked = (query: Partial<CardListQuery>) =>
  found(current(cards.rows), query).filter(
    ({ isSale, type, isMiniAppShow }) =>
      isAsked(query.isSale, isSale) && isAsked(query.type, type) && isAsked(query.isMiniAppShow, isMiniAppShow),
  )

answer(getCardPage, query => {
  // only who sells says where from
  if ('source' in query) return paged(found(onSale(cards.rows), query), query)
  // Without `source` the query comes from the catalogue itself, which may also ask for cards that
  // are off sale.
  return paged(asked(query), query)
})
answer(getCardStatistics, query => {
  // Counts every card that passes the filter, whatever page the list shows, and renames the
  // numbers for cards.
  const { itemAllCount, onSaleItemCount, downSaleItemCount } = countsOf(asked(query))
  return {
    treatmentCardCount: itemAllCount,
    onSaleTreatmentCardCount: onSaleItemCount,
    downSaleTreatmentCardCount: downSaleItemCount,
  }
})

const serviceOf = (id: unknown) => services.rows.find(({ goodsId }) => same(goodsId, id))

answer(getProjectCardDetailYm, id => {
  const card = findCard(id)
  return {
    ...card,
    treatmentCardServices: listOf(card.treatmentCardServices).map(one => {
      // Picture and price come from the service as it is now, but the card's own entry is spread
      // after them and wins where it has a value of the same name. A service that is not found
      // leaves these fields undefined.
      const { mainUrl: goodsImg, price: goodsPrice, isMiniAppShow } = serviceOf(one.goodsId) ?? {}
      return { goodsImg, goodsPrice, isMiniAppShow, ...one }
    }),
  }
})

/** A service that the card had before stays the same one: orders name it by its id. */
function serviceIn(
  { type, treatmentCardServices: had }: Partial<Card>,
  sent: NonNullable<TreatmentCardBody['treatmentCardServices']>[number],
): TreatmentCardService {
  const { isShow, ...one } = sent as typeof sent & { isShow?: boolean }
  // Looks for the id in three steps: the one sent, the one the card already had for the same
  // service, then a new one. If the card held 7001 and 7001 is sent without an id, the old id
  // stays.
  const id = one.id ?? had?.find(({ goodsId }) => same(goodsId, one.goodsId))?.id ?? newId()
  // a course card sells each service at a price of its own, which nobody else knows
  return { ...(type !== 'course' && { salePrice: serviceOf(one.goodsId)?.price }), ...one, id }
}

function save(card: Card, body: TreatmentCardBody) {
  // The fields named before `sent` are held back from the plain copy, so the body cannot overwrite
  // the card's id or creation time. The services are rebuilt separately.
  const { id, isAllStore, treatmentCardStoreList, treatmentCardServices, companyCode, createTime, ...sent } = body
  const { isMore, ...fields } = sent as typeof sent & { isMore?: boolean }
  const { salePrice, originalPrice, newCustomerPrice, newCustomerBuyCount, saleFee, saleRate } = fields
  const { useCount, periodOfValidity, useFrequency } = fields
  const cases = fields.treatmentCardMediaRecordImg
  // Later entries win, so the results of `amounts` replace the values as sent. `useType` is
  // cleared unless the body brings one. A new customer price of "9.9" sets `isNewCustomer` to 1,
  // while "0" or none gives 0. The services are worked out before anything is assigned, so
  // `serviceIn` still sees the card's old ones, together with the new type.
  Object.assign(card, {
    useType: undefined,
    ...fields,
    ...amounts({ salePrice, originalPrice, newCustomerPrice, newCustomerBuyCount, saleFee, saleRate }),
    ...amounts({ useCount, periodOfValidity, useFrequency }),
    isNewCustomer: Number(newCustomerPrice) ? 1 : 0,
    ...(cases && { mediaRecordList: cases.map(url => ({ url })) }),
    treatmentCardServices: listOf(treatmentCardServices).map(one => serviceIn({ ...card, type: body.type }, one)),
  })
}

// The row is created first with the little it needs, then filled by the same `save` that edits
// use.
answer(addCard, body => save(create(cards.rows, { name: body.name, type: body.type, saleNum: 0 }), body))
answer(editCard, body => save(findCard(body.id), body))
// The row stays in the table and is only marked, and an unknown id is left to `findCard`.
answer(delCard, id => {
  findCard(id).isDeleted = 1
})

export const visits: Visits = {
  'pages/singStore-staging/projectCardManage/projectCardManage': {},
  'pages/singStore-staging/projectCardManage/projectCardDetails/projectCardDetails': { query: { cardId: 501 } },
  'pages/singStore-staging/projectCardManage/projectCardCreate/projectCardCreate': { query: { cardId: 506 } },
}
