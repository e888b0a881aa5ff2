/*
 * Lists suits, edits them and moves them between their states, all on the shared `suits` rows.
 * Lists and statistics go through `asked`; insert and update both end in `save`, which rebuilds
 * the suit's rules with `ruleOf`. The state is a text code in `status`: '3' is on sale, '4' is
 * off, and '1' waits for a decision on a new price, which `companySuits.ts` asks for and the two
 * examine requests here settle.
 */
import {
  delSuit,
  getServiceSuitDetail,
  suitExamineApproved,
  suitExamineRefuse,
  suitInsert,
  suitLower,
  suitStatistics,
  suitUpdateSuit,
  suitUpper,
} from '@/common/net/generalApi'
import { getSuitPage } from '@/common/net/orderApi'
import type { SuitBody, SuitListQuery, SuitRuleBody } from '@/common/net/records/catalogue'
import type { Id } from '@/common/net/records/common'
import type { SuitRule } from '@/common/net/records/item'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, paged } from '../kit/server'
import { stores } from '../store/stores'
import { amounts, countsOf } from './catalogueServices'
import { create, current, finder, found, isAsked, services, suits } from './items'

/** The suits as their catalogue shows them; `items.ts` has the table. */

type SampleSuit = (typeof suits.rows)[number]

/**
 * Stored as text and compared with `===`, so a number written to `status` would match neither.
 */
const ON = '3'
const OFF = '4'
/** For the shelf the list is asked with the other one's number. */
const asks: Record<string, string> = { [ON]: OFF, [OFF]: ON }

export const findSuit = finder(suits, '套装')

/**
 * The stored state is translated before it is compared: a query for '4' finds suits stored as '3',
 * and the other way round. Further states such as '1' and '2' are compared as they stand.
 */
const asked = (query: Partial<Omit<SuitListQuery, 'status'>> & { status?: Id }) =>
  found(current(suits.rows), query).filter(
    ({ status, isMiniAppShow, isNewCustomer }) =>
      isAsked(query.status, asks[status] ?? status) &&
      isAsked(query.isMiniAppShow, isMiniAppShow) &&
      isAsked(query.isNewCustomer, isNewCustomer),
  )

answer(getSuitPage, query => {
  // It is the key that counts, so a query that carries `status` without a value still gets suits
  // in every state.
  if ('status' in query) return paged(asked(query), query)
  // who sells asks for no state, or for those of an order
  const ids = 'suitIds' in query && query.suitIds && `${query.suitIds}`.split(',')
  // `asks[ON]` is '4', which `asked` turns back into suits stored as '3'. The ids are compared as
  // text because `suitIds` is split from a string such as `601,602`.
  return paged(
    asked({ keyWord: query.keyWord, status: asks[ON] }).filter(({ id }) => !ids || ids.includes(`${id}`)),
    query,
  )
})
// `countsOf` reads `isSale`, so the state is mapped to it first. The five seeded suits give two on
// sale and three off.
answer(suitStatistics, query => countsOf(asked(query).map(({ status }) => ({ isSale: status === ON ? 1 : 0 }))))
answer(getServiceSuitDetail, ({ suitId }) => ({
  ...findSuit(suitId),
  storeList: stores.rows.slice(0, 3).map(({ name }) => ({ storeName: name })),
}))

function ruleOf(suitId: number, { name, maxVal, selectVal, suitRuleItemList }: SuitRuleBody): SuitRule {
  // Drawn before the items are built, since each of them carries it as `ruleId`. In an item the
  // looked-up picture comes before the spread, so a posted one wins, while `id` and `ruleId` come
  // after it and replace posted ones.
  const id = newId()
  return {
    id,
    suitId,
    name,
    maxVal,
    selectVal: Number(selectVal),
    suitRuleItemList: suitRuleItemList.map(({ itemType, ...item }) => ({
      goodsImg: services.rows.find(({ goodsId }) => same(goodsId, item.itemId))?.mainUrl,
      ...item,
      itemCount: item.itemCount ?? 1,
      id: newId(),
      ruleId: id,
    })),
  }
}

/**
 * Overwrites the editable fields as a whole: one that was not sent ends up undefined, and the
 * rules get new ids with each save. The state follows `isSale` alone, so a suit that was waiting
 * comes out as '3' or '4'.
 */
function save(suit: SampleSuit, body: SuitBody) {
  const { name, mainUrl, content, detailImg, isMiniAppShow, isNewCustomer, isSale } = body
  const { salePrice, srcPrice, newCustomerPrice, saleCommissionPrice, saleRate } = body
  Object.assign(suit, {
    name,
    mainUrl,
    content,
    detailImg,
    isMiniAppShow,
    isNewCustomer,
    commissionMode: `${body.commissionMode}`,
    ...amounts({ salePrice, srcPrice, newCustomerPrice, saleCommissionPrice, saleRate }),
    status: same(isSale, 1) ? ON : OFF,
    suitRuleList: body.suitRuleList.map(rule => ruleOf(suit.id, rule)),
  })
}

// The row has to exist before `save`, which needs its id for the rules; the name and state given
// here are then overwritten.
answer(suitInsert, body => save(create(suits.rows, { name: body.name, status: OFF, saleCount: 0 }), body))
answer(suitUpdateSuit, body => save(findSuit(body.id), body))
answer(suitUpper, id => {
  findSuit(id).status = ON
})
answer(suitLower, id => {
  findSuit(id).status = OFF
})
answer(suitExamineApproved, id => {
  // `suit` is a copy without `adjustPrice`, so the row itself is found again for writing. Suit 605
  // goes from 328 to 298; without an adjusted price the old one stays.
  const { adjustPrice, ...suit } = findSuit(id)
  Object.assign(findSuit(id), { status: ON, salePrice: adjustPrice ?? suit.salePrice, adjustPrice: undefined })
})
answer(suitExamineRefuse, id => {
  const suit = findSuit(id)
  // A refused price change puts the suit back on sale at its old price, 328 for suit 605. A suit
  // in another state, such as 604 with '2', goes off sale.
  Object.assign(suit, { status: suit.status === '1' ? ON : OFF, adjustPrice: undefined })
})
answer(delSuit, id => {
  findSuit(id).isDeleted = 1
})

export const visits: Visits = {
  'pages/singStore-staging/projectSuitManage/createProjectSuit/createProjectSuit': {
    query: { id: 601 },
    taps: ['展开'],
  },
  'pages/singStore-staging/projectSuitManage/projectSuitDetails/projectSuitDetails': { query: { id: 601 } },
  'pages/singStore-staging/projectSuitManage/projectSuitManage': {},
}
