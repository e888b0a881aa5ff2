import type {
  PartnerProduct,
  PartnerProductChoice,
  PartnerRights,
  PartnerRightsItem,
} from '@/common/net/records/partner'
import { listOf } from '@/common/utils/listOf'
import { isProduct, rights } from './terms'

/** A right as it is edited. */
export interface RightForm extends PartnerRights {
  /** Its block is open. */
  isSelect: boolean
  /** The products that it names, once they are known. */
  goods?: PartnerProduct[]
  /** Its items as they came: what is emptied or taken out, and is back before the save, is still the same. */
  stored: PartnerRightsItem[]
}

function freshItems(type: string): PartnerRightsItem[] {
  const terms = rights[type]!
  return 'amounts' in terms ? [{ incomeData: '', orderCommissionType: terms.amounts[0]!.orderCommissionType }] : []
}

/** All ten, with what is stored of them. */
export const rightsOf = (stored?: PartnerRights[] | null): RightForm[] =>
  Object.keys(rights).map(type => {
    const { id, configId, partnerRightsItemList } = listOf(stored).find(right => right.type === type) ?? {}
    const items = listOf(partnerRightsItemList)
    return {
      ...(id && { id, configId }),
      type,
      partnerRightsItemList: items.length ? items : freshItems(type),
      stored: items,
      isSelect: false,
    }
  })

export const isInForce = ({ partnerRightsItemList }: PartnerRights) =>
  partnerRightsItemList.some(({ minData, maxData, incomeData, itmeId }) => minData || maxData || incomeData || itmeId)

/** One that isn't chosen grants nothing; a single value that is stored keeps its place. */
export const chosenRights = (list: RightForm[]): PartnerRights[] =>
  list.map(({ isSelect, goods: _, stored: _stored, ...right }) => {
    if (isSelect) return right
    const [{ id } = {}] = right.partnerRightsItemList as Partial<PartnerRightsItem>[]
    const partnerRightsItemList = freshItems(right.type).map(item => ({ ...(id && { id }), ...item }))
    return { ...right, partnerRightsItemList }
  })

/** Nobody knows which are chosen: what is stored stays, whether its block is open or not. */
export const allRights = (list: RightForm[]): PartnerRights[] =>
  list.map(({ goods: _, stored: _stored, ...right }) => {
    const terms = rights[right.type]!
    if ('name' in terms) return { ...right, name: terms.name }
    return 'txt' in terms ? { ...right, txt: terms.txt, tips: terms.tips } : right
  })

const itemIn = (items: PartnerRightsItem[], product: PartnerProduct) =>
  items.find(({ itemType, itmeId }) => isProduct(product, itemType, itmeId))

/** Shows the stored products. They may be newer than the right: only what it names will be saved, with its values. */
export function show(right: RightForm, goods: PartnerProduct[]) {
  right.goods = listOf(goods).flatMap(product => {
    const item = itemIn(right.partnerRightsItemList, product)
    return item ? [{ ...product, incomeData: item.incomeData }] : []
  })
}

/** Gives a right the products that were picked for it; where it is stored, they keep the items that they have. */
export function designate(right: RightForm, goods: PartnerProductChoice[], isStored: boolean) {
  const { goods: shown = [], partnerRightsItemList: items, stored } = right
  const seen = [...shown, ...goods].map(product => itemIn(items, product))
  right.goods = goods
  right.partnerRightsItemList = [
    ...goods.map(product => ({
      ...(isStored && { id: product.ids ?? itemIn(stored, product)?.id ?? '' }),
      itemType: product.type,
      itmeId: product.id,
      incomeData: product.incomeData ?? '',
    })),
    // nobody could see those that the catalogue no longer has, or take them out
    ...items.filter(item => !seen.includes(item)),
  ]
}

export function takeOut(right: RightForm, at: number) {
  const gone = right.goods?.[at]
  right.goods = right.goods?.filter(product => product !== gone)
  right.partnerRightsItemList = right.partnerRightsItemList.filter(
    ({ itemType, itmeId }) => !(gone && isProduct(gone, itemType, itmeId)),
  )
}
