import type { SwitchName } from '@/business/store/switches'
import type {
  Consumables,
  Parts,
  ServiceGoodsBody,
  ServiceGoodsDetail,
  ServiceItemType,
  ServiceStep,
} from '@/common/net/records/catalogue'
import type { Flag, Id } from '@/common/net/records/common'
import { filetype } from '@/common/utils/commonUtils'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'
import { isOn } from '@/common/utils/same'
import type { Fault } from '@/components/forms/useValidation'

/** What a company leaves out of its service items is neither shown nor sent. */
export const optional = [
  'serviceDirections',
  'serviceShelves',
  'serviceMini',
  'serviceNewPeople',
  'serviceCarousel',
  'serviceDetailDiagram',
  'serviceDescription',
] satisfies SwitchName[]
export type Shown = Record<(typeof optional)[number], boolean>

const emptyStep = () => ({
  step_name: '',
  step_useTime: '' as Money,
  step_part: undefined as Parts | undefined,
  step_cons: undefined as Consumables | undefined,
  step_remark: '',
  /** It stood in the list, and must not get lost. */
  step_isListed: false,
})

const emptyFields = () => ({
  mainUrl: [] as string[],
  goodsName: '',
  selectTypeList: [] as Pick<ServiceItemType, 'id' | 'typeName'>[],
  price: '' as Money,
  originalPrice: '' as Money,
  commissionMode: '0',
  saleFee: '' as Money,
  saleRate: '' as Money,
  serviceFee: '' as Money,
  manHour: '' as Money,
  serviceNum: '' as Money,
  customerNum: '' as Money,
  easeOfOperation: '' as Id,
  previews: [] as string[],
  appDetail: [] as string[],
  serviceItemNote: '',
  isSale: 1 as Flag,
  isMiniAppShow: 0 as Flag,
  isNewCustomer: 0 as Flag,
  newCustomerPrice: '' as Money,
  newCustomerBuyCount: '' as Money,
  stepList: [] as ServiceStep[],
})

export const emptyForm = () => ({
  ...emptyFields(),
  /** The step that is being typed. */
  ...emptyStep(),
  isBasicInfo: true,
  isUsageSteps: true,
  isDetails: true,
})
export type ServiceForm = ReturnType<typeof emptyForm>

/** The next item: a step that was only typed stays, and the sections as they are unfolded. */
export const nextForm = (saved: ServiceForm): ServiceForm => ({
  ...saved,
  ...emptyFields(),
  isSale: '0',
  isMiniAppShow: '0',
  isNewCustomer: '0',
})

export function formOf({ goods, serviceTypeIds, steps, previews, previewMedia, detail }: ServiceGoodsDetail) {
  const names = (goods.typeName ?? '').split(',')
  return {
    ...emptyForm(),
    mainUrl: goods.mainUrl ? [goods.mainUrl] : [],
    goodsName: goods.goodsName,
    selectTypeList: listOf(serviceTypeIds).map((id, at) => ({ id, typeName: names[at] ?? '' })),
    price: goods.price ?? '',
    originalPrice: goods.originalPrice ?? '',
    commissionMode: `${goods.commissionMode || 0}`,
    saleFee: goods.saleFee ?? '',
    saleRate: goods.saleRate ?? '',
    serviceFee: goods.serviceFee ?? '',
    manHour: goods.manHour ?? '',
    serviceNum: goods.serviceNum ?? '',
    customerNum: goods.customerNum ?? '',
    easeOfOperation: goods.easeOfOperation || '',
    isSale: goods.isSale ?? 0,
    isMiniAppShow: goods.isMiniAppShow ?? 0,
    isNewCustomer: goods.isNewCustomer ?? 0,
    newCustomerPrice: goods.newCustomerPrice ?? '',
    newCustomerBuyCount: goods.newCustomerBuyCount ?? '',
    stepList: listOf(steps),
    previews: [...listOf(previews), ...listOf(previewMedia)].map(({ url }) => url),
    appDetail: listOf(detail?.details).flatMap(addresses => addresses.split(',').filter(Boolean)),
    serviceItemNote: detail?.serviceItemNote ?? '',
  } satisfies ServiceForm
}

/** In whole minutes, step by step. */
export const allStepTime = (steps: ServiceStep[]) =>
  steps.reduce((all, { useTime }) => all + (Number.parseInt(`${useTime}`, 10) || 0), 0)

/** Puts the typed step behind the others. */
export function addStep(form: ServiceForm) {
  const { step_name: name, step_useTime: useTime, step_part: part, step_cons: cons, step_remark: remark } = form
  form.stepList.push({
    step: form.stepList.length + 1,
    name,
    useTime,
    remark,
    ...(part && { partsId: part.id, partsName: part.name, productKey: part.productKey }),
    ...(cons && {
      consList: [cons],
      consId: cons.id,
      consumablesName: cons.name,
      useCountUnitList: listOf(cons.useCountUnitList).map(({ unit, value }) => ({ unit, value: value || 0 })),
    }),
  })
  Object.assign(form, emptyStep())
}

/** A step that was taken out to be changed goes back into the list before another one, or a save, comes in between. */
export function returnStep(form: ServiceForm) {
  if (form.step_isListed && form.step_useTime) addStep(form)
}

/** Takes a step back out of the list, to be typed anew. */
export function editStep(form: ServiceForm, step: ServiceStep) {
  returnStep(form)
  const { name, useTime, remark, partsId, partsName, productKey, consId, consumablesName, useCountUnitList } = step
  Object.assign(form, {
    step_name: name ?? '',
    step_useTime: useTime ?? '',
    step_remark: remark ?? '',
    step_part: partsId ? { id: partsId, name: partsName ?? '', productKey } : undefined,
    step_cons: consId ? { id: consId, name: consumablesName ?? '', useCountUnitList } : undefined,
    step_isListed: true,
  })
  form.stepList = form.stepList.filter(one => one !== step)
}

const isEmpty = (answer: Money) => answer === ''

/** A step of the list is being changed, and has no time yet. Without one it can't go back there. */
export const isHalfTyped = ({ step_isListed, step_useTime }: ServiceForm) => step_isListed && !step_useTime

/** In the order in which they are told. */
export function faultsOf(form: ServiceForm, { serviceDirections }: Pick<Shown, 'serviceDirections'>): Fault[] {
  const { price, originalPrice } = form
  const isNewCustomer = isOn(form.isNewCustomer)
  const byRate = form.commissionMode === '1'
  const checks: [isWrong: boolean, field: keyof ServiceForm, say: string][] = [
    [!form.mainUrl.length, 'mainUrl', '请上传服务项目主图'],
    [!form.goodsName, 'goodsName', '请输入服务项目名称'],
    [!form.selectTypeList.length, 'selectTypeList', '请选择服务类型'],
    [isEmpty(price), 'price', '输入售卖价'],
    [Number(originalPrice) > 0 && Number(price) > Number(originalPrice), 'originalPrice', '原价不能小于售卖价'],
    [byRate && isEmpty(form.saleRate), 'saleRate', '请输入提成比例'],
    [!byRate && isEmpty(form.saleFee), 'saleFee', '请输入提成金额'],
    [isNewCustomer && isEmpty(form.newCustomerPrice), 'newCustomerPrice', '请输入新客专享价'],
    [isNewCustomer && isEmpty(form.newCustomerBuyCount), 'newCustomerBuyCount', '请输入新客专享限购次数'],
    [serviceDirections && isHalfTyped(form), 'step_useTime', '请输入使用时长'],
  ]
  return checks.filter(([isWrong]) => isWrong).map(([, field, say]) => ({ field, answer: form[field], say }))
}

/** Whether there is something to lose. Listed steps alone don't count. */
export function isBegun(form: ServiceForm, start: ServiceForm, shown: Shown) {
  const { step_useTime, step_cons, step_remark } = form
  const isChanged = (flag: 'isSale' | 'isMiniAppShow' | 'isNewCustomer') => isOn(form[flag]) !== isOn(start[flag])
  return Boolean(
    form.manHour ||
      form.serviceNum ||
      form.customerNum ||
      form.easeOfOperation ||
      form.goodsName ||
      form.price ||
      form.originalPrice ||
      form.serviceFee ||
      form.mainUrl.length ||
      form.selectTypeList.length ||
      (shown.serviceDirections && (step_useTime || step_cons || step_remark)) ||
      (shown.serviceCarousel && form.previews.length) ||
      (shown.serviceDetailDiagram && form.appDetail.length) ||
      (shown.serviceDescription && form.serviceItemNote) ||
      (shown.serviceShelves && isChanged('isSale')) ||
      (shown.serviceMini && isChanged('isMiniAppShow')) ||
      (shown.serviceNewPeople && isChanged('isNewCustomer')),
  )
}

/** The file service draws the still of a film. */
const mediaOf = (url: string) =>
  filetype(url) === 'video'
    ? ({ resType: 'media', url, viewUrl: `${url}?x-oss-process=video/snapshot,t_1000,m_fast` } as const)
    : ({ resType: 'image', url } as const)

export function saveBody(form: ServiceForm, shown: Shown, id?: Id): ServiceGoodsBody {
  const { commissionMode } = form
  const byRate = commissionMode === '1'
  const isNewCustomer = isOn(form.isNewCustomer)
  return {
    commissionMode,
    goods: {
      ...(id && { id }),
      goodsIdentify: '',
      mainUrl: form.mainUrl[0],
      goodsName: form.goodsName,
      price: form.price,
      originalPrice: form.originalPrice,
      serviceFee: form.serviceFee,
      manHour: form.manHour,
      serviceNum: form.serviceNum,
      customerNum: form.customerNum,
      commissionMode,
      saleFee: byRate ? 0 : form.saleFee,
      saleRate: byRate ? form.saleRate : 0,
      isSale: shown.serviceShelves ? form.isSale : 1,
      isMiniAppShow: shown.serviceMini ? form.isMiniAppShow : 0,
      isNewCustomer: shown.serviceNewPeople ? form.isNewCustomer : 0,
      typeName: form.selectTypeList.map(({ typeName }) => typeName).join('|'),
      uomTime: 0,
      newCustomerPrice: isNewCustomer ? form.newCustomerPrice : null,
      newCustomerBuyCount: isNewCustomer ? form.newCustomerBuyCount : null,
      easeOfOperation: form.easeOfOperation || 0,
    },
    serviceTypeIds: form.selectTypeList.map(({ id }) => id),
    steps: shown.serviceDirections ? form.stepList : [],
    detail: {
      appDetail: shown.serviceDetailDiagram ? form.appDetail.join() : '',
      serviceItemNote: shown.serviceDescription ? form.serviceItemNote : '',
    },
    previews: shown.serviceCarousel ? form.previews.map(mediaOf) : [],
  }
}
