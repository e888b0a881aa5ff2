import type { GoodsBody, GoodsCategory, GoodsInfoBody, GoodsSpecBody } from '@/common/net/records/catalogue'
import type { Flag } from '@/common/net/records/common'
import type { Goods, GoodsSpecCategory } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Fault } from '@/components/forms/useValidation'

export interface Spec {
  name: string
  values: string[]
  /** A value that is still being typed: it counts once its field is left. */
  typed?: string
}

/** One way in which the specs combine, and what it is sold for. */
export interface Combination {
  /** One of each spec, in their order. */
  values: string[]
  /** None or one. */
  picture: string[]
  price: Money
  /** Yuan or percent. */
  commission: Money
  checked: boolean
}

type HeldCategory = GoodsCategory & { checked?: boolean }

export interface GoodsForm {
  /** None or one, as `goodsVideo`. */
  imageUrl: string[]
  name: string
  /** What the picker showed last; the chosen one is checked. */
  goodsTypeList: HeldCategory[]
  originalPrice: Money
  /** "0" is a sum for each, "1" a share of the price. */
  commissionMode: string
  specs: Spec[]
  combinations: Combination[]
  /** For several combinations at once. */
  allprice: Money
  allcommission: Money
  goodsImages: string[]
  goodsVideo: string[]
  description: string
  isSale: Flag
}

/** What is known of goods that are edited. */
export interface StoredGoods {
  goods: Goods
  specs: GoodsSpecCategory[]
  categories: GoodsCategory[]
}

export const emptyForm = (): GoodsForm => ({
  imageUrl: [],
  name: '',
  goodsTypeList: [],
  originalPrice: '',
  commissionMode: '0',
  specs: [{ name: '', values: [] }],
  combinations: [],
  allprice: '',
  allcommission: '',
  goodsImages: [],
  goodsVideo: [],
  description: '',
  isSale: '1',
})

/** Nobody prices more; a few specs too many would make millions, and the app stand still. */
const MOST = 500
export const tooMany = (specs: Spec[]) =>
  specs.reduce((count, { values }) => count * values.length, 1) > MOST && `规格组合不能超过${MOST}种`

/** All ways in which the specs combine, the first one changing last. Nothing is said of them yet. */
export function combine(specs: Spec[]): Combination[] {
  if (tooMany(specs)) return []
  return specs
    .reduce<string[][]>((all, { values }) => all.flatMap(one => values.map(value => [...one, value])), [[]])
    .map(values => ({ values, picture: [], price: '', commission: '', checked: false }))
}

export function formOf({ goods, specs, categories }: StoredGoods): GoodsForm {
  const prices = listOf(goods.goodsSpecPrices)
  const isShare = same(prices[0]?.commissionMode, 1)
  const form = {
    ...emptyForm(),
    name: goods.name ?? '',
    imageUrl: goods.imageUrl ? [goods.imageUrl] : [],
    goodsTypeList: categories.map(one => ({ ...one, checked: same(one.id, goods.categoryId) })),
    originalPrice: goods.originalPrice ?? '',
    commissionMode: isShare ? '1' : '0',
    goodsImages: listOf(goods.goodsImages).map(({ originalImageUrl }) => originalImageUrl),
    goodsVideo: goods.goodsVideo?.videoUrl ? [goods.goodsVideo.videoUrl] : [],
    description: goods.description ?? '',
    isSale: `${goods.isSale ?? 1}`,
  }
  if (!specs.length) return form
  form.specs = specs.map(({ name, goodsSpecItems }) => ({
    name: name ?? '',
    values: listOf(goodsSpecItems).map(one => one.name ?? ''),
  }))
  form.combinations = combine(form.specs).map((combination, at) => {
    const price = prices[at]
    if (!price) return combination
    return {
      ...combination,
      picture: price.goodsImage ? [price.goodsImage] : [],
      price: price.goodsPrice ?? '',
      commission: (isShare ? price.saleRate : price.saleFee) ?? '',
    }
  })
  return form
}

export const isBegun = (form: GoodsForm) =>
  Boolean(form.name || form.originalPrice || form.description || same(form.isSale, 0)) ||
  [form.imageUrl, form.goodsTypeList, form.goodsImages, form.goodsVideo, form.combinations].some(list => list.length)

export const chosenCategory = ({ goodsTypeList }: GoodsForm) => goodsTypeList.find(({ checked }) => checked)

export function faultsOf(form: GoodsForm): Fault[] {
  const { name, specs, combinations } = form
  const names = specs.filter(({ values }) => values.length).map(spec => spec.name.trim())
  const excess = tooMany(specs)
  const faults = [
    !name.trim() && { field: 'name', answer: name, say: '请填写商品名称/标题' },
    !chosenCategory(form) && { field: 'category', answer: '', say: '请选择商品类目' },
    excess && { field: 'specs', answer: excess, say: excess },
    !combinations.length && { field: 'specs', answer: '', say: '请选择规格' },
    // a combination is stored by the names of its specs: of two alike only one would be left
    new Set(names).size < names.length && { field: 'specs', answer: names.join(), say: '规格名称不能重复' },
  ]
  return faults.filter(fault => fault !== false)
}

const still = (video: string) => `${video}?x-oss-process=video/snapshot,t_1000,m_fast`

const specBody = ({ name, values }: Spec, at: number): GoodsSpecBody => {
  const code = `fileld_${at}` as const
  const spec = { specCode: code, specVal: code, specName: name }
  const specItemList = values.map((specItemName, nth) => ({ ...spec, index: nth + 1, specItemName }))
  return { ...spec, index: at + 1, specItemName: '', specItemList }
}

function infoBody(combination: Combination, at: number, commissionMode: string): GoodsInfoBody {
  const { values, picture, price, commission } = combination
  const key = Object.fromEntries(values.map((value, nth) => [`fileld_${nth}`, value]))
  return {
    ...key,
    key,
    index: at + 1,
    price,
    picture: picture[0],
    commissionMode,
    saleFee: commissionMode === '0' ? commission : 0,
    saleRate: commissionMode === '1' ? commission : 0,
    modelProperty: [],
    LAY_CHECKED: false,
    LAY_TABLE_INDEX: 0,
  }
}

export function saveBody(form: GoodsForm, stored?: Goods): GoodsBody {
  const { name, description, isSale, commissionMode, originalPrice } = form
  const [video] = form.goodsVideo
  return {
    id: stored?.id,
    name,
    description,
    isSale,
    commissionMode,
    categoryId: chosenCategory(form)!.id,
    imageUrl: form.imageUrl[0] ?? '',
    originalPrice: originalPrice === '' ? undefined : originalPrice,
    shippingCost: stored?.shippingCost || 0,
    creator: stored?.creator || undefined,
    createTime: stored?.createTime || undefined,
    // one that was begun and left is no part of any combination
    specList: form.specs.filter(({ values }) => values.length).map(specBody),
    goodsInfoList: form.combinations.map((one, at) => infoBody(one, at, commissionMode)),
    goodsImagesObj: form.goodsImages,
    goodsVideo: video ? { videoUrl: video, firstImgUrl: still(video) } : undefined,
    goodsDetailObj: { webDetail: '', appDetail: '' },
    specification: '0',
    isChangeImages: false,
    isChangeSpec: true,
    isChangeVideo: false,
  }
}
