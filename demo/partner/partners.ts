/*
 * Keeps a table of partner identities with their duties and rights, and answers the calls that
 * read and change them. Products are not stored with an identity: it holds pairs of type and id,
 * and these are resolved against the current catalogue when asked for. Whatever is saved as a
 * whole passes through stored(), which gives ids to new duties, rights and items and keeps those
 * that have one.
 */
import {
  deleteById,
  findDetail,
  findExistingProducts,
  findProductList,
  insertOrUpdate,
  partnerConfig,
  partnerDuty,
  partnerFindPageListByType,
  partnerRights,
  partnerUpdate,
  update,
} from '@/common/net/partnerApi'
import type { PartnerConfig, PartnerProduct, PartnerRightsItem } from '@/common/net/records/partner'
import { same } from '@/common/utils/same'
import { dutiesOf } from '@/pages/partnership/components/duties'
import { rightsOf } from '@/pages/partnership/components/rights'
import { goods, pricesOf } from '../catalogue/goods'
import { cards, onSale, services, suits } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, newId, paged, table } from '../kit/server'
import { typeTexts } from '../member/holdings'
import salon from '../pictures/salon.svg?inline'

/** Identities of partners, and the company's catalogue as their terms name it. */

const productsOf = {
  // Services are known by goodsId, not by the row's id, and terms such as ['service', 7001, '10']
  // rely on that.
  service: () =>
    onSale(services.rows).map(({ goodsId, goodsName, mainUrl, price = 0, typeName }) => ({
      id: goodsId,
      name: goodsName,
      url: mainUrl,
      salePrice: price,
      itemType: typeName,
    })),
  card: () =>
    onSale(cards.rows).map(({ id, name, url, salePrice = 0, type }) => ({
      id,
      name,
      url,
      salePrice,
      itemType: typeTexts[type ?? 'common'],
    })),
  // A product has a price for each specification; the first one stands for it, or 0 if there is
  // none.
  goods: () =>
    onSale(goods.rows).map(one => ({
      id: one.id,
      name: one.name,
      url: one.imageUrl,
      salePrice: pricesOf(one)[0]?.goodsPrice ?? 0,
    })),
  suit: () => onSale(suits.rows).map(({ id, name, mainUrl, salePrice = 0 }) => ({ id, name, url: mainUrl, salePrice })),
}
/**
 * Built anew on each call, so changes to the catalogue show at once. The key of productsOf becomes
 * the type, which is needed because ids alone may repeat between kinds.
 */
const products = (): PartnerProduct[] =>
  Object.entries(productsOf).flatMap(([type, rows]) => rows().map(row => ({ ...row, type })))
/**
 * Gives a list, so that flatMap in the callers simply drops a product that is no longer on sale.
 */
const productOf = (type: unknown, id: unknown) => products().filter(one => one.type === type && same(one.id, id))

/**
 * An empty bound is left out of the item: ['0', '10000', '', '5'] has a minData but no maxData.
 * Ids count up from the given one, so five bands from 7001 take 7001 to 7005, and the next group
 * must start beyond them.
 */
const bands = (id: number, ...of: [type: string, from: string, to: string, share: string][]): PartnerRightsItem[] =>
  of.map(([dataType, minData, maxData, incomeData], at) => ({
    id: id + at,
    dataType,
    ...(minData && { minData }),
    ...(maxData && { maxData }),
    incomeData,
  }))
/**
 * The key itmeId is spelled this way in the records, and findProductList reads it under the same
 * name.
 */
const named = (id: number, ...of: [type: string, id: number, value: string][]): PartnerRightsItem[] =>
  of.map(([itemType, itmeId, incomeData], at) => ({ id: id + at, itemType, itmeId, incomeData }))
const single = (id: number, incomeData: string, orderCommissionType: number) => [
  { id, incomeData, orderCommissionType },
]

/** The first identity grants all that there is. */
const granted: Record<string, PartnerRightsItem[]> = {
  每月营业额阶梯分成: bands(
    7001,
    ['0', '10000', '', '5'],
    ['1', '10000', '30000', '8'],
    ['2', '', '80000', '15'],
    ['1', '30000', '50000', '10'],
    ['1', '50000', '80000', '12'],
  ),
  按照产品分成: named(7011, ['service', 7001, '10'], ['card', 504, '12'], ['goods', 703, '8']),
  根据客流量阶梯分成: bands(7021, ['0', '50', '', '2'], ['1', '50', '200', '4'], ['2', '', '200', '6']),
  根据新客数量分成: single(7031, '50', 1),
  根据留存客户数量分成: single(7032, '20', 1),
  根据订单分成: single(7033, '3', 0),
  按照月升单金额阶梯分成: bands(7041, ['0', '5000', '', '3'], ['1', '5000', '20000', '5'], ['2', '', '20000', '8']),
  优惠折扣: single(7034, '8.5', 0),
  指定项目折扣优惠: named(7051, ['service', 7011, '8'], ['suit', 601, '7.5']),
  按照人员阶梯计算: bands(7061, ['0', '10', '', '3'], ['1', '10', '30', '5'], ['2', '', '30', '8']),
}
/**
 * Matched by position with the list from dutiesOf(), so a change in the order or number of duties
 * has to be followed here.
 */
const targets = ['30', '50000', '', '', '5', '', '', '']

/** With ids for all that hangs on it. */
const stored = (config: Omit<PartnerConfig, 'id'>, id: number) => ({
  ...config,
  id,
  partnerDutyList: config.partnerDutyList.map(duty => ({ ...duty, id: duty.id || newId(), configId: id })),
  partnerRightsList: config.partnerRightsList.map(({ partnerRightsItemList, type, id: rightId }) => ({
    type,
    id: rightId || newId(),
    configId: id,
    partnerRightsItemList: partnerRightsItemList.map(item => ({ ...item, id: item.id || newId() })),
  })),
})

/**
 * Twelve identities with ids 301 to 312, varied by remainder. 301 sells a list of up to 14
 * products and has the granted rights; 302 covers all products, so its list is empty, and it has
 * no picture. One cycle is the text '24' among numbers.
 */
export const partners = table(() =>
  Array.from({ length: 12 }, (_, at) =>
    stored(
      {
        type: at % 3,
        cycle: [12, 6, 36, '24'][at % 4]!,
        allProductFlag: at % 2,
        partnerProductList:
          at % 2
            ? []
            : products()
                .slice(0, 14)
                .map(one => ({ type: one.type, itemId: one.id, minDiscount: '8' })),
        needCostFlag: at % 3 === 2 ? 0 : 1,
        cost: 500 + at * 100,
        costWay: at % 3,
        dutyImg: at === 1 ? '' : salon,
        partnerDutyList: dutiesOf().map((duty, place) => ({ ...duty, value: targets[place]! })),
        partnerRightsList: rightsOf().map(({ type, partnerRightsItemList }) => ({
          type,
          partnerRightsItemList: (at === 0 && granted[type]) || partnerRightsItemList,
        })),
      },
      301 + at,
    ),
  ),
)

answer(partnerConfig, query => paged(partners.rows, query))
answer(findDetail, id => partners.find(id) ?? null)
answer(partnerDuty, query => paged(partners.find(query.id)?.partnerDutyList ?? [], query))
answer(partnerRights, query => paged(partners.find(query.id)?.partnerRightsList ?? [], query))
answer(findExistingProducts, ({ configId, page }) => {
  // An unknown identity leaves both undefined or empty, and the answer is an empty page.
  const { allProductFlag, partnerProductList = [] } = partners.find(configId) ?? {}
  return paged(
    allProductFlag ? products() : partnerProductList.flatMap(({ type, itemId }) => productOf(type, itemId)),
    page,
  )
})
// Here type is the name of a right, not a kind of product. For 301 and 按照产品分成 it finds service
// 7001, card 504 and product 703, as far as they are on sale, with the shares 10, 12 and 8.
answer(findProductList, ({ configId, type }) => {
  const right = partners.find(configId)?.partnerRightsList.find(one => one.type === type)
  return (right?.partnerRightsItemList ?? []).flatMap(({ itemType, itmeId, incomeData }) =>
    productOf(itemType, itmeId).map(product => ({ ...product, incomeData })),
  )
})
answer(partnerFindPageListByType, ({ type, content, page, itemIds }) => {
  // asked about an identity, it tells what that one may sell
  const of = partners.find(itemIds[0])
  const all = products().filter(one => (!type || one.type === type) && one.name.includes(content))
  // Without a known identity nothing is held back. With one, either the flag for all products or
  // an entry of the same type and id lets a product through.
  const isCovered = (one: PartnerProduct) =>
    !of ||
    same(of.allProductFlag, 1) ||
    of.partnerProductList.some(({ type, itemId }) => one.type === type && same(one.id, itemId))
  return paged(all.filter(isCovered), page)
})

answer(insertOrUpdate, config => {
  const known = partners.find(config.id)
  // A known identity is overwritten in place and keeps its id and position; a new one goes to the
  // top of the list.
  if (known) Object.assign(known, stored(config, known.id))
  else partners.rows.unshift(stored(config, newId()))
  return 'success'
})
answer(update, list => {
  // Each duty names its identity by configId. One that isn't found is merged into an empty object
  // and has no effect, and the answer is still success.
  for (const duty of list)
    Object.assign(partners.find(duty.configId)?.partnerDutyList.find(({ id }) => same(id, duty.id)) ?? {}, duty)
  return 'success'
})
answer(partnerUpdate, ({ partnerRightsList, imageUrl }) => {
  // The first right decides whose rights these are; the sent list then replaces the former one
  // entirely, along with the picture.
  const known = partners.find(partnerRightsList[0]?.configId)
  if (known) Object.assign(known, stored({ ...known, partnerRightsList, dutyImg: imageUrl }, known.id))
  return 'success'
})
answer(deleteById, id => {
  partners.remove(id)
  return 1
})

const as = 'companyAdmin' as const
/**
 * The id 301 is the first identity of the table. In the product selection, 7001 is the service and
 * 7011 the id of its item among the granted rights.
 */
export const visits: Visits = {
  'pages/partnership/infoManage/infoManage': { as },
  'pages/partnership/infoManage/create/create': {
    as,
    query: { type: '编辑合伙身份', id: 301 },
    taps: ['下一步', '下一步'],
  },
  'pages/partnership/infoManage/create/selectProduct/selectProduct': {
    as,
    query: {
      name: '指定产品分成',
      ids: [{ id: 7001, type: 'service', types: 'service', name: '深层补水护理', incomeData: '10', ids: 7011 }],
    },
  },
}
