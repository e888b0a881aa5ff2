/*
 * Holds the goods of one store with their specs and prices, and answers the requests for lists,
 * details, specs and categories. Prices are stored as a plain list and matched with the
 * combinations of specs by position. pricesOf does that matching and gives each combination its
 * id, which the chosen goods at the end rely on.
 */
import { getGoodsCategoryList, getGoodsDetail, getGoodsList, getGoodsSpecList } from '@/common/net/orderApi'
import type { Goods, GoodsSpecPrice } from '@/common/net/records/item'
import { fixed, found, percent } from './items'
import type { Visits } from './kit'
import { answer, listed, refuse, table } from './kit/server'
import leaf from './pictures/leaf.svg?inline'
import stone from './pictures/stone.svg?inline'
import water from './pictures/water.svg?inline'

/** What stands on store 34's shelves, each in its specs. */

interface SampleGoods extends Goods {
  id: number
  categoryId: number
  specs: Record<string, string[]>
  /** By spec, in the order in which they combine. */
  prices: number[]
}

const categories = [
  { id: 71, name: '洁面' },
  { id: 72, name: '精华' },
  { id: 73, name: '身体护理' },
]

/**
 * Each goods needs as many prices as its specs have combinations: 702 has 2 sizes and 2 scents, so
 * 4 prices.
 */
export const goods = table<SampleGoods>(() => [
  {
    id: 701,
    name: '植萃氨基酸洁面乳',
    imageUrl: leaf,
    categoryId: 71,
    specs: { 容量: ['50ml', '100ml'] },
    prices: [30, 45],
  },
  {
    id: 702,
    name: '玻尿酸补水精华',
    imageUrl: water,
    categoryId: 72,
    specs: { 容量: ['15ml', '30ml'], 香型: ['无香', '玫瑰'] },
    prices: [128, 138, 228, 238],
  },
  {
    id: 703,
    name: '肌底修护冻干粉精华液（敏感肌专用，七天装）',
    categoryId: 72,
    specs: { 规格: ['一盒'] },
    prices: [0.1],
  },
  ...[
    '热敷精油',
    '舒缓身体乳',
    '磨砂膏',
    '护手霜',
    '足部浸泡盐',
    '温感眼罩',
    '卸妆油',
    '保湿喷雾',
    '防晒乳',
    '睡眠面膜',
  ].map(
    (name, at): SampleGoods => ({
      id: 704 + at,
      name,
      imageUrl: at % 3 ? stone : undefined,
      categoryId: 73,
      specs: { 规格: ['标准装'] },
      prices: [58 + at * 10],
    }),
  ),
])

/**
 * Starts from one empty combination and multiplies it by each spec in turn, so the last spec
 * changes fastest. For 702 that gives 15ml无香, 15ml玫瑰, 30ml无香, 30ml玫瑰, priced 128, 138, 228 and
 * 238.
 */
const combine = (specs: [name: string, values: string[]][]): Record<string, string>[] =>
  specs.reduce<Record<string, string>[]>(
    (all, [name, values]) => all.flatMap(one => values.map(value => ({ ...one, [name]: value }))),
    [{}],
  )

/**
 * The id joins goods and position, so the third combination of 702 is 70202. Reordering specs or
 * values moves both ids and prices; more than 100 combinations would run into the next goods' ids.
 */
export const pricesOf = ({ id, specs, prices }: SampleGoods): GoodsSpecPrice[] =>
  combine(Object.entries(specs)).map((spec, at) => ({
    id: id * 100 + at,
    goodsSpec: JSON.stringify(spec),
    goodsPrice: prices[at]!,
    ...(at % 2 ? percent : fixed),
  }))

/**
 * Keeps specs, prices and category out of what the list and the details return.
 */
const tell = ({ id, name, imageUrl }: SampleGoods): Goods => ({ id, name, imageUrl })
answer(getGoodsList, query =>
  listed(
    found(goods.rows, query)
      .filter(one => !query.categoryId || one.categoryId === query.categoryId)
      .map(tell),
    query,
  ),
)
answer(getGoodsDetail, id => {
  const one = goods.find(id) ?? refuse('商品不存在')
  return { ...tell(one), goodsSpecPrices: pricesOf(one) }
})
// These ids only number the specs within one goods, starting from 1.
answer(getGoodsSpecList, query => {
  const { goodsId } = query as { goodsId: number }
  const { specs } = goods.find(goodsId) ?? refuse('商品不存在')
  return Object.entries(specs).map(([name, values], at) => ({
    id: at + 1,
    name,
    goodsId,
    goodsSpecItems: values.map(value => ({ name: value })),
  }))
})
answer(getGoodsCategoryList, () => categories)

/**
 * Must agree with pricesOf: 70200 is 15ml无香 at 128 and 70202 is 30ml无香 at 228. The number is 2 + 1
 * = 3 and the price 2 * 128 + 228 = 484.
 */
const chosen = [
  {
    id: 702,
    name: '玻尿酸补水精华',
    number: 3,
    price: 484,
    goodsList: [
      { goodsId: 702, goodsSpecId: 70200, goodsNum: 2, name: '15ml无香', price: 128 },
      { goodsId: 702, goodsSpecId: 70202, goodsNum: 1, name: '30ml无香', price: 228 },
    ],
  },
]

export const visits: Visits = {
  'pages/techSalesOrder/chooseGoods/chooseGoods': { query: { selectGoods: chosen } },
}
