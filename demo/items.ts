/*
 * Registers sample answers for the goods, service, card, suit and order source endpoints as soon
 * as the module loads. Cards and suit rules point at services by row position, not by id, so
 * building them reads `services.rows` first. Searches go through `found` before `paged`, which
 * makes `total` count the matches and not the whole table.
 */
import { getOrderSourceList } from '@/common/net/offlineOrderApi'
import {
  getProjecCardOperatorOrStoreList,
  getProjectCardPage,
  getServicePage,
  getStoreAllGoods,
  getSuitPage,
} from '@/common/net/orderApi'
import type {
  BillingLineItem,
  StoreGoods,
  SuitRule,
  TreatmentCard,
  TreatmentCardService,
} from '@/common/net/records/item'
import type { Visits } from './kit'
import { answer, paged, table } from './kit/server'
import leaf from './pictures/leaf.svg?inline'
import stone from './pictures/stone.svg?inline'
import water from './pictures/water.svg?inline'
import { storeServices } from './stores'

/** What store 34 serves: service items, project cards and suits. Orders are made of them, and of `goods`. */

type Service = StoreGoods &
  Pick<
    BillingLineItem,
    'terracePrice' | 'commissionMode' | 'saleFee' | 'saleRate' | 'serviceFee' | 'mostUsedFlag' | 'existFlag'
  >

/** What sellers get. */
export const fixed = { commissionMode: '0', saleFee: 12 }
export const percent = { commissionMode: '1', saleRate: 8 }
/**
 * Matched to services by position; a service past the fifteenth costs 98.
 */
const prices = [398, 199, 168, 268, 128, 268, 458, 188, 218, 99.9, 1280.5, 128, 88, 78, 68]

/**
 * What is written after `...service` replaces the service's own values. The third row (`at` 2)
 * gets id 8003, price 168, 60 minutes and the fixed commission, and it alone has a `terracePrice`.
 * The fifth has no `uomTime`, so pages also meet a service without a duration.
 */
export const services = table<Service>(() =>
  storeServices.value.map((service, at) => ({
    ...service,
    id: 8001 + at,
    price: prices[at] ?? 98,
    uomTime: at === 4 ? undefined : 30 + (at % 4) * 15,
    serviceFee: 20 + at,
    mostUsedFlag: at % 5 === 0 ? 1 : 0,
    existFlag: at % 5 === 1 ? 1 : 0,
    ...(at % 2 ? percent : fixed),
    // sold on the platform for less
    ...(at === 2 && { terracePrice: 138 }),
  })),
)

/**
 * `at` is a position in `services`; one beyond its end throws as the row is taken apart.
 * `inCard(5011, 0, 5, 1)` takes the first service at 398, with 5 as `itemCount` and 1 as
 * `sendCount`.
 */
function inCard(id: number, at: number, itemCount: number, sendCount = 0): TreatmentCardService {
  const { goodsId, goodsName, price } = services.rows[at]!
  return { id, goodsId, goodName: goodsName, salePrice: price, itemCount, sendCount, ...percent }
}

/**
 * A card's own `saleFee` has to follow `...fixed`, or the spread would set it back to 12.
 */
export const cards = table<TreatmentCard>(() => [
  {
    id: 501,
    name: '补水护理套卡',
    type: 'common',
    url: water,
    salePrice: 1980,
    periodOfValidity: 365,
    ...fixed,
    saleFee: 60,
    mostUsedFlag: 1,
    treatmentCardServices: [inCard(5011, 0, 5, 1), inCard(5012, 2, 3)],
  },
  {
    id: 502,
    name: '肩颈畅享时卡',
    type: 'time',
    url: stone,
    salePrice: 2680,
    periodOfValidity: 90,
    ...percent,
    treatmentCardServices: [inCard(5021, 5, 1)],
  },
  {
    id: 503,
    name: '十次卡',
    type: 'degree',
    salePrice: 1288.8,
    useCount: 10,
    periodOfValidity: 180,
    ...percent,
    existFlag: 1,
    treatmentCardServices: [inCard(5031, 7, 1), inCard(5032, 10, 1)],
  },
  {
    id: 504,
    name: '肌底焕活疗程卡（含精华导入与舒敏修护，二选一）',
    type: 'course',
    url: leaf,
    salePrice: 3980,
    periodOfValidity: 365,
    ...fixed,
    saleFee: 120,
    treatmentCardServices: [inCard(5041, 1, 12, 2), inCard(5042, 3, 10)],
  },
  {
    id: 505,
    name: '肩颈舒缓套卡',
    type: 'common',
    url: stone,
    salePrice: 880.5,
    periodOfValidity: 180,
    ...percent,
    treatmentCardServices: [inCard(5051, 5, 4)],
  },
])

/**
 * `maxVal` follows from the number of choices: rule 6011 has `selectVal` 2 and `maxVal` 4. Item
 * ids are the rule's id times ten plus the place, 60110 to 60113 here, so an eleventh item would
 * run into the ids of rule 6012.
 */
const rule = (id: number, suitId: number, name: string, selectVal: number, of: number[]): SuitRule => ({
  id,
  suitId,
  name,
  selectVal,
  maxVal: of.length,
  suitRuleItemList: of.map((at, place) => {
    const { goodsId, goodsName } = services.rows[at]!
    return { id: id * 10 + place, itemId: goodsId, ruleId: id, goodsName, itemCount: 1 + (place % 2) }
  }),
})

/**
 * The highest position used is 13, so `storeServices` needs at least fourteen entries.
 */
export const suits = table<BillingLineItem & { id: number; name: string }>(() => [
  {
    id: 601,
    name: '焕新双选套装',
    mainUrl: water,
    salePrice: 888,
    commissionMode: '0',
    saleCommissionPrice: 40,
    mostUsedFlag: 1,
    suitRuleList: [rule(6011, 601, '面部', 2, [0, 1, 2, 3]), rule(6012, 601, '身体', 1, [5, 6])],
  },
  { id: 602, name: '初次体验套装', salePrice: 99, ...percent, suitRuleList: [rule(6021, 602, '任选', 1, [2, 11, 13])] },
])

/** Endpoints spell the word that is searched for in two ways. */
export function found<Row extends { name?: string; goodsName?: string }>(rows: Row[], query: unknown) {
  // An empty `keyword` still wins over `keyWord`, as `??` passes over only null and undefined; an
  // empty word matches every row.
  const { keyword, keyWord } = query as Record<string, string | undefined>
  return rows.filter(row => (row.goodsName ?? row.name)!.includes(keyword ?? keyWord ?? ''))
}

answer(getStoreAllGoods, query => paged(found(services.rows, query), query))
answer(getServicePage, query => paged(found(services.rows, query), query))
answer(getProjecCardOperatorOrStoreList, query => paged(found(cards.rows, query), query))
answer(getProjectCardPage, query => {
  const ofType = cards.rows.filter(({ type }) => !query.type || type === query.type)
  return paged(found(ofType, query), query)
})
answer(getSuitPage, query => {
  // Ids are compared as texts: '601,602' becomes two of them, while a missing or empty `suitIds`
  // keeps all suits.
  const ids = query.suitIds && `${query.suitIds}`.split(',')
  return paged(
    found(suits.rows, query).filter(({ id }) => !ids || ids.includes(`${id}`)),
    query,
  )
})
answer(getOrderSourceList, () =>
  ['门店', '美团', '抖音', '老客介绍', '线上商城'].map((dictName, at) => ({ dictCode: `${at + 1}`, dictName })),
)

/**
 * These ids must match the rows above: 8001 is the first service, `projectCardId` 502 the time
 * card.
 */
export const visits: Visits = {
  'pages/serverOrder/chooseServerProject/chooseServerProject': { query: { projectId: 8001, storeId: 34 } },
  'pages/serverOrder/chooseProjectCard/chooseProjectCard': {
    query: { memberId: 502, projectId: 7001, cardCardNo: 'XK20260801001' },
  },
  'pages/techProjectOrder/chooseProjectCard/chooseProjectCard': { query: { projectCardId: 502, storeId: 34 } },
}
