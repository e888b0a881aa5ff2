import { expect, test } from 'vitest'
import type { ServiceGoodsDetail } from '@/common/net/records/catalogue'
import {
  addStep,
  allStepTime,
  editStep,
  emptyForm,
  faultsOf,
  formOf,
  isBegun,
  nextForm,
  optional,
  type ServiceForm,
  type Shown,
  saveBody,
} from './serviceForm'

const shown = (on: boolean, but: Partial<Shown> = {}) =>
  ({ ...Object.fromEntries(optional.map(name => [name, on])), ...but }) as Shown
const filled = (answers: Partial<ServiceForm> = {}): ServiceForm => ({
  ...emptyForm(),
  mainUrl: ['/care.png'],
  goodsName: '雪松暖敷',
  selectTypeList: [{ id: 811, typeName: '面部护理' }],
  price: '10',
  saleFee: '0',
  ...answers,
})

test.each<[Partial<ServiceForm>, string[]]>([
  [{}, []],
  [
    { mainUrl: [], goodsName: '', selectTypeList: [], price: '' },
    ['请上传服务项目主图', '请输入服务项目名称', '请选择服务类型', '输入售卖价'],
  ],
  [{ price: '0' }, []],
  [{ originalPrice: '9' }, ['原价不能小于售卖价']],
  [{ price: '9.50', originalPrice: '10' }, []],
  [{ originalPrice: '10' }, []],
  [{ originalPrice: '0' }, []],
  [{ saleFee: '' }, ['请输入提成金额']],
  [{ commissionMode: '1' }, ['请输入提成比例']],
  [{ commissionMode: '1', saleRate: '120', saleFee: '' }, []],
  [{ isNewCustomer: '1' }, ['请输入新客专享价', '请输入新客专享限购次数']],
  [{ isNewCustomer: 1, newCustomerPrice: '0', newCustomerBuyCount: 0 }, []],
  [{ step_name: '清洁' }, []],
  [{ step_name: '清洁', step_isListed: true }, ['请输入使用时长']],
])('%j lacks %j', (answers, said) => {
  expect(faultsOf(filled(answers), shown(true)).map(({ say }) => say)).toEqual(said)
})

test.each<[Partial<ServiceForm>, Partial<Shown>, boolean]>([
  [{}, {}, false],
  [{ goodsName: '雪' }, {}, true],
  [{ easeOfOperation: 2 }, {}, true],
  // neither the steps in the list nor a step's name count
  [{ stepList: [{ step: 1, useTime: '5' }], step_name: '清洁', step_part: { id: 41, name: '手柄' } }, {}, false],
  [{ step_remark: '轻' }, {}, true],
  [{ step_remark: '轻' }, { serviceDirections: false }, false],
  [{ previews: ['/film.mp4'] }, {}, true],
  [{ previews: ['/film.mp4'], serviceItemNote: '早到' }, { serviceCarousel: false, serviceDescription: false }, false],
  [{ isSale: '0' }, {}, true],
  [{ isSale: '0', isMiniAppShow: '1' }, { serviceShelves: false, serviceMini: false }, false],
  [{ isNewCustomer: '1' }, {}, true],
])('leaving %j with %j off asks: %s', (answers, off, asks) => {
  expect(isBegun({ ...emptyForm(), ...answers }, emptyForm(), shown(true, off))).toBe(asks)
})

test('the next item begins off the shelf, and that alone is nothing to lose', () => {
  const saved = filled({
    isNewCustomer: '1',
    stepList: [{ step: 1, useTime: '5' }],
    step_name: '清洁',
    isDetails: false,
  })
  const next = nextForm(saved)
  expect(next).toEqual({
    ...emptyForm(),
    isSale: '0',
    isMiniAppShow: '0',
    isNewCustomer: '0',
    step_name: '清洁',
    isDetails: false,
  })
  expect(isBegun(next, nextForm(saved), shown(true))).toBe(false)
})

const stored: ServiceGoodsDetail = {
  goods: {
    id: 7001,
    goodsName: '深层补水护理',
    mainUrl: '/care.png',
    typeName: '保湿,焕亮,肩背',
    price: 398,
    originalPrice: null,
    commissionMode: '1',
    saleFee: 0,
    saleRate: 8,
    isSale: 0,
    isMiniAppShow: 1,
    isNewCustomer: 1,
    newCustomerPrice: 99,
    newCustomerBuyCount: 1,
    easeOfOperation: 0,
  },
  serviceTypeIds: [8111, 8112, 8121],
  steps: [{ step: 1, name: '清洁', useTime: '10' }],
  previews: [{ url: '/room.png' }],
  previewMedia: [{ url: '/film.mp4' }, { url: '/FILM.MP4' }],
  detail: { details: ['/a.png,/b.png', '/c.png'], serviceItemNote: '早到' },
}

test('what is stored goes back as it came', () => {
  expect(saveBody(formOf(stored), shown(true), 7001)).toEqual({
    commissionMode: '1',
    goods: {
      ...stored.goods,
      goodsIdentify: '',
      uomTime: 0,
      typeName: '保湿|焕亮|肩背',
      originalPrice: '',
      serviceFee: '',
      manHour: '',
      serviceNum: '',
      customerNum: '',
    },
    serviceTypeIds: [8111, 8112, 8121],
    steps: stored.steps,
    detail: { appDetail: '/a.png,/b.png,/c.png', serviceItemNote: '早到' },
    previews: [
      { resType: 'image', url: '/room.png' },
      { resType: 'media', url: '/film.mp4', viewUrl: '/film.mp4?x-oss-process=video/snapshot,t_1000,m_fast' },
      { resType: 'image', url: '/FILM.MP4' },
    ],
  })
})

test('what the company leaves out is not sent', () => {
  const { goods, ...rest } = saveBody(formOf(stored), shown(false))
  expect(goods).toMatchObject({ isSale: 1, isMiniAppShow: 0, isNewCustomer: 0, newCustomerPrice: 99 })
  expect(rest).toMatchObject({ steps: [], previews: [], detail: { appDetail: '', serviceItemNote: '' } })
  expect('id' in goods).toBe(false)
})

test('only the commission that holds is sent, and a price for newcomers only while there is one', () => {
  const typed = { saleFee: '5', saleRate: '8', newCustomerPrice: '9', newCustomerBuyCount: '1' }
  const none = { newCustomerPrice: null, newCustomerBuyCount: null }
  expect(saveBody(filled(typed), shown(true)).goods).toMatchObject({ saleFee: '5', saleRate: 0, ...none })
  expect(saveBody(filled({ ...typed, commissionMode: '1' }), shown(true)).goods).toMatchObject({
    saleFee: 0,
    saleRate: '8',
  })
})

test('a step keeps all it has on its way back into the fields and out again', () => {
  const form = emptyForm()
  const serum = {
    id: 51,
    name: '玻尿酸原液',
    useCountUnitList: [
      { unit: '瓶', value: '' },
      { unit: 'ml', value: '5' },
    ],
  }
  Object.assign(form, { step_name: '导入', step_useTime: '1.5', step_cons: serum })
  form.step_part = { id: 41, name: '手柄', productKey: 'WM-200' }
  addStep(form)
  Object.assign(form, { step_useTime: '2' })
  addStep(form)
  const [first, second] = form.stepList
  const amounts = [
    { unit: '瓶', value: 0 },
    { unit: 'ml', value: '5' },
  ]
  expect(first).toEqual({
    step: 1,
    name: '导入',
    useTime: '1.5',
    remark: '',
    partsId: 41,
    partsName: '手柄',
    productKey: 'WM-200',
    consList: [serum],
    consId: 51,
    consumablesName: '玻尿酸原液',
    useCountUnitList: amounts,
  })
  expect([second, allStepTime(form.stepList)]).toEqual([{ step: 2, name: '', useTime: '2', remark: '' }, 3])

  editStep(form, first!)
  expect(form.stepList).toEqual([second])
  addStep(form)
  const again = { id: 51, name: '玻尿酸原液', useCountUnitList: amounts }
  expect(form.stepList[1]).toEqual({ ...first, step: 2, consList: [again] })
})
