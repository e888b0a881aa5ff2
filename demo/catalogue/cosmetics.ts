/*
 * Lets the company list goods, show and hide them, decide on them and change their prices. Names,
 * prices and sale state are in the shared `goods` rows, while review state, mini app display and
 * stock are in `managed`, which `managedOf` fills as goods are first looked at. `summary` joins
 * both for the list and the detail page. Writes go to whichever side holds the field, and a price
 * update goes to both, at the same index.
 */
import {
  examinationPassed,
  examinationReject,
  getGoodsFindPageBean,
  goodsDetail,
  goodsSetMiniAppShow,
  goodsUpDown,
  goodsUpdatePrices,
} from '@/common/net/generalApi'
import type { Cosmetics } from '@/common/net/records/cosmetics'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, paged, refuse, sample } from '../kit/server'
import { findGoods, goods, pricesOf, type SampleGoods, told } from './goods'
import { current } from './items'

/** The goods as the company manages them: what it changes, its stores have. */

interface Managed {
  /**
   * '1' waits for a decision, '2' has passed and '3' was rejected.
   */
  examineStatus: '1' | '2' | '3'
  isMiniAppShow: '0' | '1'
  /** By spec. */
  stocks: number[]
}

/**
 * Goods that start out waiting; 711 starts as rejected, and the rest as passed.
 */
const waiting = [708, 713, 716]
const managed = sample(() => new Map<number, Managed>())

/** Whatever a store adds has passed. */
function managedOf({ id, prices }: SampleGoods) {
  // Made up from the id, so the numbers are the same each time. Goods 702 start hidden, since 702
  // divides by 3, with stocks of 58, 63, 68 and 73 for their four specs.
  const known = managed.value.get(id) ?? {
    examineStatus: waiting.includes(id) ? '1' : id === 711 ? '3' : '2',
    isMiniAppShow: id % 3 ? '1' : '0',
    stocks: prices.map((_, at) => 36 + ((id + at * 5) % 40)),
  }
  // The map holds the very object that is returned, so callers change the state by writing to it.
  managed.value.set(id, known)
  return known
}

/**
 * Compares as numbers; the default sort goes by text and would put 128 before 30.
 */
const sorted = (amounts: unknown[]) => amounts.map(Number).sort((a, b) => a - b)

function summary(one: SampleGoods): Cosmetics {
  const { id, name, imageUrl, isSale, categoryName, goodsSpecPrices } = told(one)
  const { examineStatus, isMiniAppShow, stocks } = managedOf(one)
  const prices = sorted(goodsSpecPrices.map(({ goodsPrice }) => goodsPrice))
  const fees = sorted(goodsSpecPrices.map(({ saleFee }) => saleFee ?? 0))
  // Goods without specs, such as 716, have no lowest or highest price and count 0 sales. For 702
  // the prices run from 128 to 238, and 62 are sold.
  return {
    id,
    name,
    imageUrl,
    categoryName,
    isSale: Number(isSale),
    examineStatus,
    isMiniAppShow,
    lowestPrice: prices[0],
    highestPrice: prices.at(-1),
    lowestCommission: fees[0],
    highestCommission: fees.at(-1),
    remainingStock: sum(stocks),
    goodsSaleNum: prices.length && (id % 7) * 31,
  }
}

answer(getGoodsFindPageBean, query => {
  const { name = '', isSale, examineStatus } = query as Partial<Record<'name' | 'isSale' | 'examineStatus', string>>
  // The summary comes before the filter because the review state is not part of the goods row.
  const found = current(goods.rows)
    .map(summary)
    .filter(
      one =>
        one.name.includes(name) &&
        (isSale === undefined || same(one.isSale, isSale)) &&
        (examineStatus === undefined || same(one.examineStatus, examineStatus)),
    )
  return paged(found, query)
})

const media = ['/static-html/care.png', '', '/static-html/film.mp4', '/static-html/room.png'].join(';')

answer(goodsDetail, ({ id }) => {
  const one = findGoods(id)
  // Goods without a video add no entry; otherwise the film stands before the pictures.
  const film = one.goodsVideo && { type: 'video', originalImageUrl: one.goodsVideo.videoUrl }
  const text = one.goodsDetail?.appDetail
  // Goods with a text of their own, such as 701, are shown by it, the others by the shared media
  // list. Spec prices and stocks are joined by index, which holds because both follow the order of
  // `prices`.
  return {
    ...summary(one),
    brandName: '云岭草本',
    subName: one.description,
    goodsImages: [...(film ? [film] : []), ...(one.goodsImages ?? [])],
    ...(text
      ? { appDetailShowWay: 1, goodsDetail: { appDetailText: text } }
      : { appDetailShowWay: '0', goodsDetail: { appDetail: media } }),
    goodsSpecPrices: pricesOf(one).map((spec, at) => ({ ...spec, specStock: managedOf(one).stocks[at] })),
  }
})

answer(goodsSetMiniAppShow, ({ id, isMiniAppShow }) => {
  managedOf(findGoods(id)).isMiniAppShow = isMiniAppShow
})
answer(goodsUpDown, ({ id, isSale }) => {
  // Written to the goods row itself, so the store's own list, which takes only what is on sale,
  // follows.
  findGoods(id).isSale = isSale
})

function examine(id: unknown, examineStatus: Managed['examineStatus']) {
  const one = managedOf(findGoods(id))
  // Only waiting goods can be decided on, so a second decision is refused. The line relies on
  // `refuse` not returning, or the state below would still be changed.
  if (!same(one.examineStatus, 1)) refuse('该商品已审核')
  one.examineStatus = examineStatus
}
answer(examinationPassed, id => examine(id, '2'))
answer(examinationReject, id => examine(id, '3'))

answer(goodsUpdatePrices, specs => {
  for (const { id, goodsPrice, specStock } of specs) {
    // A spec comes with its own id alone, so its goods are found by going through the specs of
    // each row. Id 70202 leads to goods 702 and index 2.
    const one = goods.rows.find(one => pricesOf(one).some(spec => same(spec.id, id))) ?? refuse('规格不存在')
    const at = pricesOf(one).findIndex(spec => same(spec.id, id))
    one.prices[at] = Number(goodsPrice)
    managedOf(one).stocks[at] = Number(specStock)
  }
})

const company = { as: 'companyAdmin' } as const
export const visits: Visits = {
  'pages/cosmeticsManagement/cosmeticsManagement': company,
  'pages/cosmeticsManagement/cosmeticsDetails/cosmeticsDetails': { ...company, query: { goodsId: 702 } },
  'pages/cosmeticsManagement/cosmeticsModify/cosmeticsModify': { ...company, query: { goodsId: 702 }, taps: ['多选'] },
}
