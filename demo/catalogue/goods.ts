/*
 * Keeps the sample goods with their categories and answers the requests of those who sell them. A
 * row stores its option values in `specs` and one price for each combination in `prices`;
 * `pricesOf` works out the full spec records from the two whenever they are needed, so their ids
 * and labels are not stored. `told` adds those records and the category's name for a reply. Lists
 * offer only what is on sale, while `findGoods` also gives goods that are off sale.
 */
import { getGoodsCategoryList, getGoodsDetail, getGoodsList, getGoodsSpecList } from '@/common/net/orderApi'
import type { GoodsCategory } from '@/common/net/records/catalogue'
import type { Goods, GoodsSpecPrice, Origin } from '@/common/net/records/item'
import type { Money } from '@/common/utils/money'
import type { Visits } from '../kit'
import { answer, listed, refuse, table } from '../kit/server'
import leaf from '../pictures/leaf.svg?inline'
import stone from '../pictures/stone.svg?inline'
import water from '../pictures/water.svg?inline'
import { finder, fixed, found, isWithin, type Kept, onSale, origin, percent } from './items'

/** What stands on store 34's shelves, each in its specs. */

export interface SampleGoods extends Goods, Kept {
  id: number
  /**
   * The order of names and values decides which price belongs to which combination, so changing it
   * means reordering `prices` too.
   */
  specs: Record<string, string[]>
  /** By spec, in the order in which they combine. */
  prices: Money[]
  /** More of each combination, where its editor said more. */
  more?: Partial<GoodsSpecPrice>[]
  /** Older records carry their specs as they were printed. */
  isPrinted?: true
}

type Category = GoodsCategory & { id: number }

/**
 * A type without a parent, or with parent 0, is at the top, as 72 and 73 are.
 */
export const categories = table<Category>(() => [
  { id: 71, name: '洁面' },
  { id: 72, name: '护肤' },
  { id: 73, name: '身体护理', parentId: 0 },
  { id: 721, name: '精华', parentId: 72 },
  { id: 7211, name: '冻干粉', parentId: 721 },
  { id: 722, name: '面膜', parentId: 72 },
  { id: 731, name: '身体乳', parentId: 73 },
  // its parent was deleted
  { id: 791, name: '停用类目', parentId: 79 },
])

/**
 * A seed states only what differs from the defaults that `goods` puts before it.
 */
const seedGoods = (): Omit<SampleGoods, keyof Origin>[] => [
  {
    id: 701,
    name: '植萃氨基酸洁面乳',
    imageUrl: leaf,
    categoryId: 71,
    specs: { 容量: ['50ml', '100ml'] },
    prices: [30, 45],
    goodsVideo: { videoUrl: '/static-html/film.mp4' },
    goodsDetail: { appDetail: '<p>早晚各一次，<b>避开眼周</b>。</p><img src="/static-html/care.png">' },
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
    categoryId: 7211,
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
  ].map((name, at) => ({
    id: 704 + at,
    name,
    imageUrl: at % 3 ? stone : undefined,
    categoryId: 73,
    specs: { 规格: ['标准装'] },
    prices: [58 + at * 10],
  })),
  {
    id: 714,
    name: '草本沐浴礼盒',
    imageUrl: leaf,
    categoryId: 731,
    specs: { 香型: ['青柚', '雪松'], 装量: ['两件', '单件'] },
    prices: [10, 1, 10, 1],
    more: Array(4).fill({ ...percent, saleFee: 0 }),
  },
  {
    id: 715,
    name: '线香（旧款）',
    categoryId: 73,
    specs: { 颜色: ['红'], 长度: ['21cm', '27cm'] },
    prices: [36, 48],
    isPrinted: true,
  },
  { id: 716, name: '旅行收纳包', imageUrl: stone, categoryId: 791, isSale: 0, specs: {}, prices: [] },
]

/**
 * Spread order matters: defaults first, then the seed, so that 716 stays off sale, then the
 * origin. Dates and original prices go by place, so a seed put in between changes those of the
 * ones behind it.
 */
export const goods = table<SampleGoods>(() =>
  seedGoods().map((one, at) => ({
    isSale: 1,
    originalPrice: at % 3 ? undefined : 99.9 + at * 30,
    shippingCost: 0,
    description: '门店自用同款，孕期请先咨询。',
    goodsImages: ['room', 'care'].map(name => ({ originalImageUrl: `/static-html/${name}.png` })),
    ...one,
    ...origin(at),
  })),
)

export const findGoods = finder(goods, '商品')

/**
 * The last spec varies fastest. For 702 this gives 15ml无香, 15ml玫瑰, 30ml无香 and 30ml玫瑰, matching
 * 128, 138, 228 and 238. No specs at all still give one empty combination.
 */
const combine = (specs: [name: string, values: string[]][]): Record<string, string>[] =>
  specs.reduce<Record<string, string>[]>(
    (all, [name, values]) => all.flatMap(one => values.map(value => ({ ...one, [name]: value }))),
    [{}],
  )

/**
 * Turns `{"颜色":"红","长度":"21cm"}` into `{颜色=红, 长度=21cm}`. Quotes, colons and commas inside a value
 * would be changed as well.
 */
const printed = (spec: Record<string, string>) =>
  JSON.stringify(spec).replace(/"/g, '').replace(/:/g, '=').replace(/,/g, ', ')

/**
 * A spec's id is the goods id times 100 plus its place, so the third of 702 is 70202, and more
 * than a hundred combinations would run into the next goods' ids. The length check keeps goods
 * without prices from getting a record for the empty combination. `more` comes last and overrides
 * the fixed commission, as for 714.
 */
export const pricesOf = ({ id, specs, prices, more = [], isPrinted }: SampleGoods): GoodsSpecPrice[] =>
  prices.length
    ? combine(Object.entries(specs)).map((spec, at) => ({
        id: id * 100 + at,
        goodsSpec: isPrinted ? printed(spec) : JSON.stringify(spec),
        goodsPrice: prices[at]!,
        ...fixed,
        ...more[at],
      }))
    : []

/** Goods as the catalogue tells of them. */
export function told(one: SampleGoods) {
  // Takes out what only the sample uses; the copy leaves the row as it was.
  const { specs, prices, more, isPrinted, isDeleted, ...record } = one
  return { ...record, categoryName: categories.find(one.categoryId)?.name, goodsSpecPrices: pricesOf(one) }
}

// A category includes the ones below it, so asking for 72 also finds goods 703, filed under 7211.
answer(getGoodsList, query =>
  listed(
    found(onSale(goods.rows), query)
      .filter(one => !query.categoryId || isWithin(categories, one.categoryId, query.categoryId))
      .map(({ id, name, imageUrl }) => ({ id, name, imageUrl })),
    query,
  ),
)
answer(getGoodsDetail, id => told(findGoods(id)))
answer(getGoodsSpecList, query => {
  const { goodsId } = query as { goodsId: number }
  const { specs } = goods.find(goodsId) ?? refuse('商品不存在')
  // Ids count from 1 and codes from 0, so the first spec has id 1 and `fileld_0`.
  return Object.entries(specs).map(([name, values], at) => ({
    id: at + 1,
    name,
    goodsId,
    specCode: `fileld_${at}`,
    goodsSpecItems: values.map(value => ({ name: value })),
  }))
})
// Gives the top level alone. Category 791 is not in it, because it still names a parent.
answer(getGoodsCategoryList, () => categories.rows.filter(({ parentId }) => !parentId))

/**
 * Has to agree with goods 702: two of spec 70200 at 128 and one of 70202 at 228 make 3 pieces and
 * 484.
 */
export const chosenGoods = [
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
  'pages/techSalesOrder/chooseGoods/chooseGoods': { query: { selectGoods: chosenGoods } },
}
