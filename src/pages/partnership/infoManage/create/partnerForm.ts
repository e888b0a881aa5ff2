import { findDetail, partnerDuty, partnerRights } from '@/common/net/partnerApi'
import type { Id } from '@/common/net/records/common'
import type { PartnerConfig, PartnerProductChoice } from '@/common/net/records/partner'
import { type ApiReply, reasonOf, succeeded } from '@/common/net/Service'
import { isOn } from '@/common/utils/same'
import { dutiesOf } from '../../components/duties'
import { chosenRights, isInForce, type RightForm, rightsOf } from '../../components/rights'
import { isProduct } from '../../components/terms'

/** Months. A number is one of these, a text was typed. */
export const cycles = [
  { code: 6, name: '半年' },
  { code: 12, name: '一年' },
  { code: 36, name: '三年' },
]

export interface PartnerForm extends Omit<PartnerConfig, 'dutyImg' | 'partnerRightsList'> {
  posters: string[]
  rights: RightForm[]
}

export const emptyForm = (): PartnerForm => ({
  type: 0,
  cycle: 6,
  allProductFlag: 1,
  partnerProductList: [],
  needCostFlag: 0,
  cost: 0,
  costWay: 0,
  partnerDutyList: dutiesOf(),
  rights: rightsOf(),
  posters: [],
})

/** An identity lies in three places. Saved without one of them, it would lose what that one holds. */
export async function storedForm(id: Id): Promise<ApiReply<PartnerForm | null>> {
  const all = { id, pageNum: 1, pageSize: 10 }
  const [detail, duties, rights] = await Promise.all([findDetail(id), partnerDuty(all), partnerRights(all)])
  const refused = [detail, duties, rights].find(reply => !succeeded(reply))
  const { data } = detail
  const isWhole = data && (isOn(data.allProductFlag) || data.partnerProductList)
  if (refused || !isWhole) return { code: '', msg: reasonOf(refused), data: null }
  const { type, cycle, allProductFlag, partnerProductList, needCostFlag, cost, costWay, dutyImg } = data
  const isOffered = cycles.some(({ code }) => code === Number(cycle))
  return {
    code: 0,
    data: {
      id,
      type,
      cycle: isOffered ? Number(cycle) : `${cycle ?? ''}`,
      allProductFlag,
      partnerProductList: partnerProductList ?? [],
      needCostFlag,
      cost,
      costWay,
      partnerDutyList: dutiesOf(duties.data?.records),
      rights: rightsOf(rights.data?.records).map(right => ({ ...right, isSelect: isInForce(right) })),
      posters: dutyImg ? [dutyImg] : [],
    },
  }
}

/** Adds what was picked. A product that is there already gets its new discount, where it was given one. */
export const withProducts = (list: PartnerForm['partnerProductList'], picked: PartnerProductChoice[]) => [
  ...list.filter(({ type, itemId }) => !picked.some(product => isProduct(product, type, itemId))),
  ...picked.map(({ type, id, minDiscount }) => {
    const known = list.find(known => isProduct({ type, id }, known.type, known.itemId))
    return { ...known, type, itemId: id, minDiscount: minDiscount || known?.minDiscount || '' }
  }),
]

export const bodyOf = ({ posters: [dutyImg = ''], rights, ...terms }: PartnerForm): PartnerConfig => ({
  ...terms,
  dutyImg,
  partnerRightsList: chosenRights(rights),
})
