/*
 * Answers the catalogue's requests about service items, their types and their parts. Lists and
 * statistics run through `asked`, which filters and orders the shared `services` rows, while
 * single items come from `findService`; `told` then shapes a row for the reply. A write splits the
 * posted body in two: `fieldsOf` gives what goes into the row, and `moreOf` what goes into `mores`
 * under the item's goods id. `serviceDetail` joins the two halves again, so both have to be
 * written under the same id.
 */
import {
  addServiceGoods,
  addServiceItemType,
  delServiceGoods,
  delServiceItemType,
  getAllServiceGoodsList,
  getParts,
  getServiceGoodsDetail,
  getServiceGoodsList,
  getServiceItemTypeTreeList,
  getServiceStatistics,
  getStoreAllGoods,
  updateServiceGoods,
  updateServiceGoodsSale,
  updateServiceItemType,
} from '@/common/net/generalApi'
import type {
  CompanyServiceQuery,
  Consumables,
  Parts,
  ServiceGoods,
  ServiceGoodsBody,
  ServiceGoodsDetail,
  ServiceGoodsQuery,
  ServiceItemType,
  ServiceStep,
} from '@/common/net/records/catalogue'
import type { Flag, Id } from '@/common/net/records/common'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, newId, paged, refuse, sample, table } from '../kit/server'
import { create, current, finder, isWithin, type Kept, onSale, services } from './items'

/** The service items as their catalogue shows them; `items.ts` has the table, and sells them. */

export const serviceTypes = table<ServiceItemType & { id: number }>(() => [
  { id: 811, typeName: '面部护理' },
  { id: 812, typeName: '身体护理' },
  { id: 813, typeName: '手足护理' },
  { id: 8111, typeName: '保湿', parentId: 811 },
  { id: 8112, typeName: '焕亮', parentId: 811 },
  { id: 81111, typeName: '敏感肌专用', parentId: 8111 },
  { id: 8121, typeName: '肩背', parentId: 812 },
  { id: 81211, typeName: '久坐人群', parentId: 8121 },
])

/** The types below one, down to those that are named so. */
const below = (parentId: Id | undefined, word: string): ServiceItemType[] =>
  serviceTypes.rows
    .filter(type => (parentId === undefined ? !type.parentId : same(type.parentId, parentId)))
    .map(type => ({ ...type, child: below(type.id, type.typeName.includes(word) ? '' : word) }))
    .filter(({ typeName, child }) => typeName.includes(word) || child.length)

// A missing keyword becomes the empty word, which is part of each name, so the whole tree comes
// back. With 焕亮, type 811 stays only because its child 8112 matches, and 8111 drops out along with
// 81111.
answer(getServiceItemTypeTreeList, ({ keyword }) => below(undefined, keyword ?? ''))
// Without a `parentId` the new type stands at the top, since `below` takes an empty parent for a
// root.
answer(addServiceItemType, ({ typeName, parentId }) => {
  serviceTypes.rows.push({ id: newId(), typeName, parentId })
})
// Both fields are overwritten, so a request that leaves out `parentId` moves the type to the top
// of the tree.
answer(updateServiceItemType, ({ id, typeName, parentId }) => {
  Object.assign(serviceTypes.find(id) ?? refuse('类型不存在'), { typeName, parentId })
})
answer(delServiceItemType, id => serviceTypes.remove(id))

export const parts: Parts[] = [
  { id: 41, name: '水光导入手柄', productKey: 'WM-200' },
  { id: 42, name: '温热探头', productKey: 'TH-80' },
]
export const consumables: Consumables[] = [
  { id: 51, name: '玻尿酸原液', unit: '1/瓶-10/ml' },
  { id: 52, name: '一次性洁面巾', unit: '20/片' },
]
answer(getParts, () => parts)

/** What a service item's own page tells beside the item. */
type More = Omit<ServiceGoodsDetail, 'goods' | 'serviceTypeIds'>

/**
 * Keyed by goods id and empty at the start. An item gets an entry once it is added or updated;
 * until then `usual` stands in for it.
 */
const mores = sample<Record<Id, More>>(() => ({}))
/**
 * The default steps below are built from the first part and the first consumable, so the order of
 * those two lists matters.
 */
const [handle] = parts
const [serum] = consumables
/**
 * One object shared by the items without an entry in `mores`. Readers have to copy from it, as
 * `serviceDetail` does by spreading, or a change would show on other items too.
 */
const usual: More = {
  steps: [
    { step: 1, name: '清洁', useTime: '10', remark: '温水打湿后画圈按摩。' },
    {
      step: 2,
      name: '导入',
      useTime: '20.5',
      partsId: handle!.id,
      partsName: handle!.name,
      productKey: handle!.productKey,
      consList: [serum!],
      consId: serum!.id,
      consumablesName: serum!.name,
      useCountUnitList: [
        { unit: '瓶', value: '1' },
        { unit: 'ml', value: 5 },
      ],
    },
  ],
  previews: [{ url: '/static-html/room.png', resType: 'image' }],
  previewMedia: [{ url: '/static-html/film.mp4', resType: 'media' }],
  detail: {
    appDetail: '/static-html/care.png,/static-html/room.png',
    serviceItemNote: '到店请提前十分钟，敏感肌请告知技师。',
  },
}

/**
 * The units 1 瓶 and 5 ml become `1瓶-5ml`, and an empty value is written as 0. A step without a
 * unit list gives undefined, which spreads to nothing, so no `useCount` appears.
 */
const used = ({ useCountUnitList }: ServiceStep) =>
  useCountUnitList && { useCount: useCountUnitList.map(({ value, unit }) => `${value || 0}${unit}`).join('-') }

/**
 * Looks up by `goodsId`, which for the first seeded item is 7001 where its listing has 8001.
 * Deleted items are refused like unknown ones.
 */
export const findService = finder({ find: id => services.rows.find(({ goodsId }) => same(goodsId, id)) }, '服务项目')

/** The catalogue knows a service item by its own id, a store's list by that of the listing. */
const told = ({
  goodsId,
  typeIds,
  uomTime,
  mostUsedFlag,
  existFlag,
  isDeleted,
  ...row
}: ReturnType<typeof findService>) => ({ ...row, id: goodsId }) satisfies ServiceGoods

/**
 * An item may be filed under several types, and one match is enough. Item 7103 has 81111 and 8112,
 * so asking for 811 finds it by way of 81111, 8111 and 811.
 */
export const isOfType = ({ typeIds }: { typeIds: Id[] }, type: unknown) =>
  typeIds.some(id => isWithin(serviceTypes, id, type))

/** The company's own list asks in other words. */
function asked(query: Partial<ServiceGoodsQuery> | CompanyServiceQuery) {
  // An empty `isSale` means both states, so it is told apart from 0, which asks for what is off
  // sale.
  const { isSale = '', ...how } = query
  // The presence of `keywords` tells the company's query from the catalogue's; both are brought to
  // one name and one type here.
  const [name = '', type] = 'keywords' in how ? [how.keywords, how.typeIds] : [how.goodsName, how.goodsType]
  // Items on sale come first. The sort is stable, so within each state the newest-first order of
  // `current` holds, and it works on the new array from `current`, which leaves the table's own
  // order alone.
  const rows = current(services.rows)
    .filter(
      one =>
        one.goodsName.includes(name) && (isSale === '' || same(one.isSale, isSale)) && (!type || isOfType(one, type)),
    )
    .sort((a, b) => Number(b.isSale) - Number(a.isSale))
  // Sorting by price replaces the grouping by sale state; items of equal price keep the order they
  // had.
  if (query.sortColumn !== 'price') return rows
  // A direction other than `asc`, or none, puts the dearest first.
  const turn = query.sortType === 'asc' ? 1 : -1
  return rows.sort((a, b) => turn * (Number(a.price) - Number(b.price)))
}

/** For a list's line over its rows. */
export const countsOf = (rows: { isSale?: Flag }[]) => {
  const onSaleItemCount = rows.filter(({ isSale }) => same(isSale, 1)).length
  // Whatever is not marked 1 counts as off sale, a row without `isSale` included. The 65 seeded
  // service items give 53 on sale and 12 off.
  return { itemAllCount: rows.length, onSaleItemCount, downSaleItemCount: rows.length - onSaleItemCount }
}

answer(getServiceGoodsList, query => paged(asked(query).map(told), query))
// Counts cover the whole filtered list, not one page of it.
answer(getServiceStatistics, query => countsOf(asked(query)))
answer(getAllServiceGoodsList, () => current(services.rows).map(told))
answer(getStoreAllGoods, ({ keyword }) =>
  onSale(services.rows)
    .filter(({ goodsName }) => goodsName.includes(keyword))
    .map(({ goodsId, goodsName, typeName, mainUrl }) => ({ goodsId, goodsName, typeName, mainUrl })),
)
export function serviceDetail(id: unknown) {
  const one = findService(id)
  // `steps` and `detail` are taken out because both are reworked below; the previews pass through
  // as they are.
  const { steps, detail, ...more } = mores.value[`${id}`] ?? usual
  return {
    goods: told(one),
    serviceTypeIds: one.typeIds,
    ...more,
    steps: listOf(steps).map(step => ({ ...step, ...used(step) })),
    detail: { ...detail, details: detail?.appDetail ? [detail.appDetail] : [] },
  }
}
answer(getServiceGoodsDetail, serviceDetail)

/** Numbers come as they were typed; what was left empty is none. */
export const amounts = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, typed]) => [name, typed === '' || typed === null ? undefined : Number(typed)]),
  ) as Record<keyof Fields, number | undefined>

type Told = Pick<ServiceGoods, 'companyCode' | 'createTime' | 'remark' | 'saleTime' | 'tagName' | 'brandName'>
/**
 * Turns a posted item into row fields. Everything left in `numbers` goes through `Number`, so a
 * text field has to be taken out by name first or it would become NaN.
 */
function fieldsOf({ goods, serviceTypeIds }: ServiceGoodsBody) {
  // The posted `id` is the goods id. It stays out of the result because assigning it would
  // overwrite the row's listing id, and `uomTime` stays out too, so an update leaves the row's
  // value as it was.
  const { id, goodsIdentify, uomTime, goodsName, mainUrl, typeName, commissionMode, ...others } = goods
  // the company sends an item back as it came
  const { companyCode, createTime, remark, saleTime, tagName, brandName, ...numbers } = others as typeof others & Told
  // Several type names arrive joined by `|` and are kept joined by commas, as the seeded rows have
  // them.
  return {
    goodsName,
    mainUrl,
    commissionMode,
    typeIds: serviceTypeIds,
    typeName: typeName?.replaceAll('|', ','),
    ...amounts(numbers),
  }
}
const moreOf = ({ steps, previews, previewMedia, detail }: ServiceGoodsBody & More): More => ({
  steps,
  previews,
  previewMedia,
  detail,
})

answer(addServiceGoods, body => {
  // The id exists only once `create` has made the row, so `goodsId` starts as 0 and is set right
  // after. An added item therefore has the same number for both ids, unlike the seeded ones.
  const made = create(services.rows, { ...fieldsOf(body), goodsId: 0, saleCount: 0 })
  made.goodsId = made.id
  mores.value[made.id] = moreOf(body)
})
answer(updateServiceGoods, body => {
  const one = findService(body.goods.id)
  // Changes the row in place, so the store's listing of the same item shows it too.
  Object.assign(one, fieldsOf(body))
  mores.value[one.goodsId] = moreOf(body)
})
answer(updateServiceGoodsSale, ({ id, isSale }) => {
  findService(id).isSale = Number(isSale)
})
answer(delServiceGoods, id => {
  // The row is only marked. Cards and suits are seeded from places in `services.rows`, and taking
  // a row out would shift the ones behind it.
  const one: Kept = findService(id)
  one.isDeleted = 1
})

export const visits: Visits = {
  'pages/singStore-staging/serviceProjectManage/serviceProjectCreate/serviceProjectCreate': {
    query: { serviceId: 7001 },
  },
  'pages/singStore-staging/serviceProjectManage/serviceProjectDetails/serviceProjectDetails': {
    query: { serviceId: 7001 },
  },
  'pages/singStore-staging/serviceProjectManage/serviceProjectManage': {},
}
