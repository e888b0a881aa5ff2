import type { SwitchName } from '@/business/store/switches'
import { getUserCompanyId, getUserName, isOfOperator } from '@/common/handler/userDataHandler'
import type { ServiceGoods, TreatmentCardBody } from '@/common/net/records/catalogue'
import type { Flag, Id } from '@/common/net/records/common'
import type { CardType, TreatmentCard, TreatmentCardService } from '@/common/net/records/item'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, sum } from '@/common/utils/money'
import { isOn, same } from '@/common/utils/same'
import type { Fault } from '@/components/forms/useValidation'

/** A service that a card contains: from the picker, or from the stored card. */
export interface CardService extends Pick<ServiceGoods, 'id' | 'goodsName' | 'mainUrl' | 'price' | 'isMiniAppShow'> {
  goodsImg?: string
  goodsPrice?: Money
  /** Uses that are paid for, and uses given on top. */
  itemCount: number
  sendCount: number
  /** What one use is worth where the card says so itself. */
  consumedAmount?: Money | null
  /** As the card had it before. */
  stored?: TreatmentCardService
}

export const SHARE = 1
export const CUSTOM = 2

const noDetail = () => ({ nursingPrinciples: '', suitable: '', homeCareSuggestions: '' })

export const emptyCard = () => ({
  url: [] as string[],
  name: '',
  type: 'common' as CardType,
  salePrice: '' as Money,
  originalPrice: '' as Money,
  isNewCustomer: 0 as Flag,
  newCustomerPrice: '' as Money,
  newCustomerBuyCount: '' as Money,
  commissionMode: '0',
  saleFee: '' as Money,
  saleRate: '' as Money,
  periodType: 0 as Id,
  /** Days after the purchase. */
  periodOfValidity: '' as Money,
  /** Days after the first use. */
  periodOfValidity1: '' as Money,
  periodOfValidityDate: '',
  /** "" is as often as one likes; 0 is every week. */
  useType: '' as Id,
  useFrequency: '' as Money,
  useCount: '' as Money,
  consumptionComputeType: SHARE as Id,
  isSale: '1' as Flag,
  isMiniAppShow: '0' as Flag,
  selectServiceList: [] as CardService[],
  isShowServiceList: true,
  otherDetail: noDetail(),
  treatmentCardMediaRecordImg: [] as string[],
  detailImg: [] as string[],
  text: '',
})
export type CardForm = ReturnType<typeof emptyCard>

export const nextCard = ({ isNewCustomer, isShowServiceList }: CardForm): CardForm => ({
  ...emptyCard(),
  isSale: '0',
  isNewCustomer,
  isShowServiceList,
})

export function formOf(card: TreatmentCard): CardForm {
  const periodType = card.periodType ?? 0
  const days = card.periodOfValidity ?? ''
  const isNew = Number(card.newCustomerPrice) > 0
  return {
    url: card.url ? [card.url] : [],
    name: card.name,
    type: card.type,
    salePrice: card.salePrice ?? '',
    originalPrice: card.originalPrice ?? '',
    isNewCustomer: isNew ? 1 : 0,
    newCustomerPrice: isNew ? card.newCustomerPrice! : '',
    newCustomerBuyCount: isNew ? (card.newCustomerBuyCount ?? '') : '',
    commissionMode: card.commissionMode ?? '',
    saleFee: card.saleFee ?? '',
    saleRate: card.saleRate ?? '',
    periodType,
    periodOfValidity: same(periodType, 0) ? days : '',
    periodOfValidity1: same(periodType, 3) ? days : '',
    periodOfValidityDate: same(periodType, 2) ? (card.periodOfValidityDate ?? '') : '',
    useType: card.useType ?? '',
    useFrequency: card.useFrequency ?? '',
    useCount: card.useCount ?? '',
    consumptionComputeType: card.type === 'time' ? SHARE : (card.consumptionComputeType ?? SHARE),
    isSale: card.isSale ?? '',
    isMiniAppShow: card.isMiniAppShow ?? '',
    selectServiceList: listOf(card.treatmentCardServices).map(stored => ({
      ...stored,
      id: stored.goodsId,
      goodsName: stored.goodName,
      itemCount: stored.itemCount ?? 0,
      sendCount: stored.sendCount ?? 0,
      consumedAmount: stored.consumedAmount ?? '',
      stored,
    })),
    isShowServiceList: true,
    otherDetail: { ...noDetail(), ...card.otherDetail },
    // some answers have the cases only as the card's page shows them
    treatmentCardMediaRecordImg: [
      ...(card.treatmentCardMediaRecordImg ?? listOf(card.mediaRecordList).map(({ url }) => url)),
    ],
    detailImg: card.detailImg ? card.detailImg.split(',') : [],
    text: card.text ?? '',
  }
}

export const isCustom = ({ consumptionComputeType }: CardForm) => same(consumptionComputeType, CUSTOM)
export const priceOf = ({ price, goodsPrice }: CardService) => price ?? goodsPrice ?? 0
/** For `ServiceFace`. */
export const faceOf = (service: CardService) => ({
  name: service.goodsName,
  picture: service.mainUrl || service.goodsImg,
  price: priceOf(service),
  isMiniAppShow: service.isMiniAppShow,
})

/** Where the services say what a use is worth, the price is made of it; uses given on top are worth nothing. */
export function updateSalePrice(form: CardForm) {
  if (!isCustom(form)) return
  const paid = (service: CardService) => (form.type === 'common' ? service.itemCount : 1)
  form.salePrice = sum(form.selectServiceList.map(one => exact(one.consumedAmount).times(exact(paid(one)))))
}

export function selectConsumptionComputeType(form: CardForm, mode: Id) {
  // a tap on the chosen one throws nothing away
  if (same(mode, form.consumptionComputeType)) return
  form.consumptionComputeType = mode
  if (!isCustom(form)) form.salePrice = ''
  else for (const service of form.selectServiceList) service.consumedAmount = priceOf(service)
  updateSalePrice(form)
}

export function selectCardType(form: CardForm, type: CardType) {
  if (type === form.type) return
  form.type = type
  if (type === 'time') {
    form.consumptionComputeType = SHARE
    form.salePrice = ''
  }
  updateSalePrice(form)
}

/** What was typed for a service stays with it when the services are chosen anew. */
export function updateServiceList(form: CardForm, chosen: CardService[]) {
  form.selectServiceList = chosen.map(service => {
    const had = form.selectServiceList.find(({ id }) => same(id, service.id))
    return { ...service, consumedAmount: (had ?? service).consumedAmount ?? priceOf(service) }
  })
  updateSalePrice(form)
}

type Check = [isWrong: boolean, field: string, say: string, answer?: unknown]

/** In the order in which they are told, which isn't that of the rows. */
export function faultsOf(form: CardForm): Fault[] {
  const { type, salePrice, originalPrice, selectServiceList: services } = form
  const isNew = isOn(form.isNewCustomer)
  const isValid = (periodType: Id) => same(periodType, form.periodType)
  // without services to make it of, it is those that are missing
  const hasPrice = salePrice || (isCustom(form) && !services.length)
  const checks: Check[] = [
    [!form.url.length, 'url', '请选择项目卡主图'],
    [!form.name, 'name', '输入项目卡名称'],
    [!type, 'type', '项目卡类型'],
    [form.useType !== '' && !form.useFrequency, 'useFrequency', '请输入使用频次'],
    [type === 'degree' && !form.useCount, 'useCount', '请输入使用总次数'],
    ...services.map(({ id, consumedAmount }): Check => {
      const isWorthless = isCustom(form) && !Number(consumedAmount)
      return [isWorthless, `consumedAmount${id}`, '请输入自定义耗卡金额', consumedAmount]
    }),
    [!hasPrice, 'salePrice', '输入售卖价'],
    [Number(originalPrice) > 0 && Number(originalPrice) < Number(salePrice), 'originalPrice', '原价不能小于售卖价'],
    [isNew && !form.newCustomerPrice, 'newCustomerPrice', '输入新客专享价'],
    [isNew && !form.newCustomerBuyCount, 'newCustomerBuyCount', '输入新客限购次数'],
    [form.commissionMode === '', 'commissionMode', '请选择提成方式'],
    [isValid(0) && !form.periodOfValidity, 'periodOfValidity', '请输入有效期'],
    [isValid(2) && !form.periodOfValidityDate, 'periodOfValidityDate', '请选择有效日期'],
    [isValid(3) && !form.periodOfValidity1, 'periodOfValidity1', '请输入有效期'],
    [!services.length, 'selectServiceList', '请选择使用服务'],
  ]
  return checks
    .filter(([isWrong]) => isWrong)
    .map(([, field, say, answer = form[field as keyof CardForm]]) => ({ field, say, answer }))
}

/** What only a save looks at. */
const late = /^(useFrequency|consumedAmount.*|originalPrice)$/
export const isComplete = (form: CardForm) => faultsOf(form).every(({ field }) => late.test(field))

/** Whether there is something to lose. */
export const isBegun = (form: CardForm, start: CardForm) =>
  JSON.stringify(form) !== JSON.stringify({ ...start, isShowServiceList: form.isShowServiceList })

function serviceOf(form: CardForm, service: CardService) {
  const consumedAmount = isCustom(form) ? service.consumedAmount : null
  // a course is sold by prices and counts that only the stored card knows
  if (form.type === 'course' && service.stored) return { ...service.stored, ...(isCustom(form) && { consumedAmount }) }
  const isCounted = form.type === 'common'
  return {
    goodName: service.goodsName,
    goodsId: service.id,
    itemCount: isCounted ? service.itemCount : 0,
    sendCount: isCounted ? service.sendCount : 0,
    consumedAmount,
  }
}

type On = Partial<Record<SwitchName, boolean>>

export function bodyOf(form: CardForm, on: On, id?: Id): TreatmentCardBody {
  const { name, type, salePrice, originalPrice, commissionMode, saleFee, saleRate, periodType, useType } = form
  const isNew = isOn(form.isNewCustomer)
  const isRate = same(commissionMode, 1)
  return {
    ...(id !== undefined && { id }),
    url: form.url[0],
    name,
    type,
    useCount: type === 'degree' ? form.useCount : '',
    salePrice,
    originalPrice,
    newCustomerPrice: isNew ? form.newCustomerPrice : 0,
    newCustomerBuyCount: isNew ? form.newCustomerBuyCount : 0,
    commissionMode,
    saleFee: isRate ? 0 : saleFee,
    saleRate: isRate ? saleRate : 0,
    sendCount: 999999,
    isSale: on.cardwimmediately ? form.isSale : 1,
    isMiniAppShow: on.cardMini && !isOfOperator() ? form.isMiniAppShow : '0',
    isAllStore: 0,
    treatmentCardStoreList: [{ storeId: getUserCompanyId(), storeName: getUserName() }],
    detailImg: on.cardDetailPhoneDisposition ? form.detailImg.join() : '',
    text: on.carddescription ? form.text : '',
    treatmentCardServices: form.selectServiceList.map(service => serviceOf(form, service)),
    periodType,
    ...(same(periodType, 0) && { periodOfValidity: form.periodOfValidity }),
    ...(same(periodType, 3) && { periodOfValidity: form.periodOfValidity1 }),
    ...(same(periodType, 2) && { periodOfValidityDate: form.periodOfValidityDate }),
    consumptionComputeType: form.consumptionComputeType,
    ...(useType !== '' && form.useFrequency && { useType, useFrequency: form.useFrequency }),
    treatmentCardMediaRecordImg: form.treatmentCardMediaRecordImg,
    otherDetail: form.otherDetail,
  }
}
