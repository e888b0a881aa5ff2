import type { SwitchName } from '@/business/store/switches'
import { getUserCompanyId, getUserName } from '@/common/handler/userDataHandler'
import type { ServiceGoods, Suit, SuitBody } from '@/common/net/records/catalogue'
import type { Flag, Id } from '@/common/net/records/common'
import type { SuitRule, SuitRuleItem } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'
import { isOn } from '@/common/utils/same'
import type { Fault } from '@/components/forms/useValidation'

/** What a company leaves out of its suits. */
export const optional = [
  'suitImmediately',
  'suitshowMiNi',
  'suitShowNewPeople',
  'suitShowDetail',
  'suitShowDescription',
] satisfies SwitchName[]
type Shown = Record<(typeof optional)[number], boolean>

/** A service as the picker hands it over. */
export type PickedService = ServiceGoods & { goodsPrice?: Money }
type Rule = Pick<SuitRule, 'name' | 'maxVal' | 'selectVal'> & {
  suitRuleItemList: Omit<SuitRuleItem, 'id' | 'ruleId'>[]
}

const emptyRule = () => ({ ruleName: '', serviceList: [] as PickedService[], selectVal: '' as Money })

export const emptySuit = () => ({
  mainUrl: [] as string[],
  name: '',
  salePrice: '' as Money,
  originalPrice: '' as Money,
  newCustomerPrice: '' as Money,
  commissionMode: 0 as Id,
  saleFee: '' as Money,
  saleRate: '' as Money,
  suitRuleList: [] as Rule[],
  detailImg: [] as string[],
  text: '',
  isSale: '1' as Flag | undefined,
  isMiniAppShow: '0' as Flag | undefined,
  isNewCustomer: '0' as Flag | undefined,
  /** The one that is being put together. */
  rule: emptyRule(),
})
export type SuitForm = ReturnType<typeof emptySuit>

export const formOf = (suit: Suit): SuitForm => ({
  ...emptySuit(),
  mainUrl: suit.mainUrl ? [suit.mainUrl] : [],
  name: suit.name ?? '',
  salePrice: suit.salePrice ?? '',
  originalPrice: suit.srcPrice ?? '',
  newCustomerPrice: suit.newCustomerPrice ?? '',
  commissionMode: suit.commissionMode ?? 0,
  saleFee: suit.saleCommissionPrice ?? '',
  saleRate: suit.saleRate ?? '',
  suitRuleList: listOf(suit.suitRuleList),
  detailImg: suit.detailImg ? suit.detailImg.split(',') : [],
  text: suit.content ?? '',
  isSale: suit.isSale,
  isMiniAppShow: suit.isMiniAppShow,
  isNewCustomer: suit.isNewCustomer,
})

type Check = [isWrong: boolean, field: string, answer: unknown, say: string]
const found = (checks: Check[]): Fault[] =>
  checks.filter(([isWrong]) => isWrong).map(([, field, answer, say]) => ({ field, answer, say }))
const isNone = (amount: Money) => !(Number(amount) > 0)

/** In the order in which they are told. */
export function faultsOf(form: SuitForm) {
  const { mainUrl, name, salePrice, originalPrice, saleFee, saleRate, suitRuleList } = form
  const byRate = isOn(form.commissionMode)
  const isBelow = Boolean(originalPrice) && Number(originalPrice) < Number(salePrice)
  return found([
    [!mainUrl.length, 'mainUrl', mainUrl, '请上传套装主图'],
    [!name, 'name', name, '请填写套装名称'],
    [isNone(salePrice), 'salePrice', salePrice, '套装售卖价必须大于0'],
    [isBelow, 'originalPrice', originalPrice, '原价不能小于售卖价'],
    [!byRate && isNone(saleFee), 'saleFee', saleFee, '提成金额必须大于0'],
    [byRate && isNone(saleRate), 'saleRate', saleRate, '提成比例必须大于0'],
    [!suitRuleList.length, 'suitRuleList', suitRuleList, '请选择套装规格'],
  ])
}

export const ruleFaultsOf = ({ ruleName, serviceList, selectVal }: SuitForm['rule']) =>
  found([
    [!ruleName, 'ruleName', ruleName, '规格名称不能为空'],
    [!serviceList.length, 'serviceList', serviceList, '请选择服务项目'],
    [isNone(selectVal), 'selectVal', selectVal, '可选项必须大于0'],
  ])

export const itemOf = ({ id, goodsName, price, goodsPrice, mainUrl, typeName }: PickedService) => ({
  itemId: id,
  goodsName,
  goodsPrice: price ?? goodsPrice,
  goodsImg: mainUrl,
  typeName,
})

/** Puts the rule behind the others. Services may have been taken out of it since their count was typed. */
export function addRule(form: SuitForm) {
  const { ruleName: name, serviceList, selectVal } = form.rule
  const maxVal = serviceList.length
  form.suitRuleList.push({
    name,
    maxVal,
    selectVal: Math.min(Number(selectVal), maxVal),
    suitRuleItemList: serviceList.map(itemOf),
  })
  form.rule = emptyRule()
}

/** Whether there is something to lose. */
export const isBegun = (form: SuitForm, start: SuitForm) => JSON.stringify(form) !== JSON.stringify(start)

const modes = ['固定提成', '百分比']

export function bodyOf(form: SuitForm, on: Shown, id?: Id): SuitBody {
  const { name, salePrice, newCustomerPrice, commissionMode, saleRate, isSale, isMiniAppShow, isNewCustomer } = form
  const shows = (part: 'suitShowDetail' | 'suitShowDescription') => !id || on[part]
  return {
    ...(id && { id }),
    name,
    mainUrl: form.mainUrl[0],
    salePrice,
    srcPrice: form.originalPrice,
    newCustomerPrice,
    commissionMode,
    saleCommissionPrice: form.saleFee,
    saleRate,
    isSale,
    isMiniAppShow,
    isNewCustomer,
    $commissionMode: modes[Number(commissionMode)]!,
    $isSale: isSale,
    $isMiniAppShow: isMiniAppShow,
    $isNewCustomer: isNewCustomer,
    isAllStore: '1',
    storeList: [{ storeId: getUserCompanyId(), storeName: getUserName() }],
    ...(form.detailImg.length && shows('suitShowDetail') && { detailImg: form.detailImg.join() }),
    content: shows('suitShowDescription') ? form.text : '',
    suitRuleList: form.suitRuleList.map(({ name, maxVal, selectVal, suitRuleItemList }) => ({
      itemType: 'service',
      name,
      maxVal,
      selectVal,
      suitRuleItemList: listOf(suitRuleItemList).map(({ goodsName, goodsPrice, itemCount, itemId, typeName }) => ({
        goodsName,
        goodsPrice,
        itemCount,
        itemId,
        itemType: 'service',
        typeName,
      })),
    })),
  }
}
