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
      isSelect: false,
    }
  })

export const isInForce = ({ partnerRightsItemList }: PartnerRights) =>
  partnerRightsItemList.some(({ minData, maxData, incomeData, itmeId }) => minData || maxData || incomeData || itmeId)

/** One that isn't chosen grants nothing; a single value that is stored keeps its place. */
export const chosenRights = (list: RightForm[]): PartnerRights[] =>
  list.map(({ isSelect, goods: _, ...right }) => {
    if (isSelect) return right
    const [{ id } = {}] = right.partnerRightsItemList as Partial<PartnerRightsItem>[]
    const partnerRightsItemList = freshItems(right.type).map(item => ({ ...(id && { id }), ...item }))
    return { ...right, partnerRightsItemList }
  })

/** Nobody knows which are chosen: what is stored stays, whether its block is open or not. */
export const allRights = (list: RightForm[]): PartnerRights[] =>
  list.map(({ goods: _, ...right }) => {
    const terms = rights[right.type]!
    if ('name' in terms) return { ...right, name: terms.name }
    return 'txt' in terms ? { ...right, txt: terms.txt, tips: terms.tips } : right
  })

/** Gives a right the products that were picked for it; where it is stored, they keep the items that they have. */
export function designate(right: RightForm, goods: PartnerProductChoice[], isStored: boolean) {
  right.goods = goods
  right.partnerRightsItemList = goods.map(({ id, type, ids, incomeData = '' }) => ({
    ...(isStored && { id: ids ?? '' }),
    itemType: type,
    itmeId: id,
    incomeData,
  }))
}

export function takeOut(right: RightForm, at: number) {
  const gone = right.goods?.[at]
  right.goods = right.goods?.filter(product => product !== gone)
  right.partnerRightsItemList = right.partnerRightsItemList.filter(
    ({ itemType, itmeId }) => !(gone && isProduct(gone, itemType, itmeId)),
  )
}
