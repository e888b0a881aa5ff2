/*
 * Answers the catalogue's requests for goods and their categories: lists, counts, sale status,
 * saving and removal. `asked` filters for both the list and the counts, and `fieldsOf` turns the
 * editor's form into the fields of a row for new and old goods alike. Goods are marked as deleted
 * and keep their row, while a category is taken out of its table.
 */
import {
  cosmeticsUpDown,
  findGoodsStatistics,
  getGoodsFindPage,
  goodsCategoryDelete,
  goodsCategoryFindList,
  goodsCategorySave,
  goodsDelete,
} from '@/common/net/generalApi'
import { goodsSave } from '@/common/net/orderApi'
import type { GoodsBody, GoodsListQuery } from '@/common/net/records/catalogue'
import type { Visits } from '../kit'
import { answer, listed, newId, refuse } from '../kit/server'
import { amounts, countsOf } from './catalogueServices'
import { categories, findGoods, goods, type SampleGoods, told } from './goods'
import { create, current, isAsked, isWithin } from './items'

/** The goods as their catalogue shows them; `goods.ts` has the table, and sells them. */

/** Gifts spell the word that is searched for in another way. */
function asked({ isSale, categoryName, ...query }: Partial<GoodsListQuery & { keywords: string }>) {
  const word = query.keyword ?? query.keywords ?? ''
  // The category comes by name, and goods in the categories below it count too. A name that is not
  // found leaves `top` undefined, and then no goods fit.
  const top = categories.rows.find(({ name }) => name === categoryName)
  return current(goods.rows).filter(
    one =>
      one.name.includes(word) &&
      isAsked(isSale, one.isSale) &&
      (!categoryName || (top && isWithin(categories, one.categoryId, top.id))),
  )
}

answer(getGoodsFindPage, query => listed(asked(query).map(told), query))
answer(findGoodsStatistics, query => countsOf(asked(query)))
answer(cosmeticsUpDown, ({ ids, isSale }) => {
  // The status arrives as text and is stored as a number, so "0" becomes 0.
  for (const id of ids) findGoods(id).isSale = Number(isSale)
})
answer(goodsDelete, id => {
  findGoods(id).isDeleted = 1
  return 1
})

function fieldsOf(body: GoodsBody, old?: SampleGoods) {
  const { name, imageUrl, categoryId, description, goodsVideo, goodsDetailObj, specList, goodsInfoList } = body
  const { isSale, originalPrice, shippingCost } = body
  // Specs become lists by name, such as 装量 with ["大"]. `prices` and `more` both follow the order
  // of `goodsInfoList`, so the same position in each means the same variant. A form without
  // `appDetail` keeps the old detail text. `isPrinted` is listed as undefined on purpose of the
  // copy: the key has to be there for `Object.assign` to clear an old value.
  return {
    name,
    imageUrl,
    categoryId,
    description,
    goodsVideo,
    ...amounts({ isSale, originalPrice, shippingCost }),
    goodsImages: body.goodsImagesObj.map(originalImageUrl => ({ originalImageUrl })),
    // editors on the phone know none
    goodsDetail: goodsDetailObj.appDetail ? goodsDetailObj : old?.goodsDetail,
    specs: Object.fromEntries(specList.map(spec => [spec.specName, spec.specItemList.map(one => one.specItemName)])),
    prices: goodsInfoList.map(({ price }) => Number(price)),
    more: goodsInfoList.map(({ picture, commissionMode, saleFee, saleRate }) => ({
      goodsImage: picture,
      commissionMode,
      ...amounts({ saleFee, saleRate }),
    })),
    isPrinted: undefined,
  }
}
answer(goodsSave, body => {
  // The old row is handed in so that its detail can survive. Other fields missing from the form
  // arrive as undefined and overwrite what was there.
  if (body.id) Object.assign(findGoods(body.id), fieldsOf(body, findGoods(body.id)))
  else create(goods.rows, fieldsOf(body))
})

answer(goodsCategoryFindList, () => categories.rows)
answer(goodsCategorySave, ({ id, ...category }) => {
  // An edit merges the sent fields into the category and keeps its id; a new category gets a fresh
  // one.
  if (id) Object.assign(categories.find(id) ?? refuse('类目不存在'), category)
  else categories.rows.push({ ...category, id: newId() })
})
answer(goodsCategoryDelete, id => categories.remove(id))

const folder = 'pages/singStore-staging/projectGoodsManage'
/**
 * The detail page and the editor open the same goods, 702.
 */
export const visits: Visits = {
  [`${folder}/projectGoodsManage`]: {},
  [`${folder}/projectGoodsDetails/projectGoodsDetails`]: { query: { id: 702 } },
  [`${folder}/projectGoodsCreate/projectGoodsCreate`]: { query: { id: 702 } },
}
