import { beforeEach, expect, test } from 'vitest'
import { signInAs } from '#demo/kit/sessions'
import { bodiesOf, type Role } from '#demo/kit/testing'
import { verifyConsumeNoOrderOperation, verifyConsumeOperation, verifyConsumeUpdate } from '@/common/net/generalApi'
import type { VerifyConsume, VerifyItem } from '@/common/net/records/verify'
import {
  bodyOf,
  drafted,
  draftOf,
  entryOf,
  handedOver,
  isComplete,
  modeOf,
  newEntry,
  nextEntry,
  sendEntry,
  type VerifyEntry,
} from './form'
import type { VerifyLine } from './lines'

beforeEach(() => signInAs('storeAdmin'))

const customer = { id: 501, customerName: '林晓燕' }
const line: VerifyLine = { serviceId: 7001, servicePrice: 320, sellers: [] }

const entry = (form: Partial<VerifyEntry['form']>, more: Partial<VerifyEntry> = {}): VerifyEntry => {
  const empty = newEntry()
  return { ...empty, ...more, form: { ...empty.form, customer, serviceList: { 7001: line }, ...form } }
}

const sentLine = { servicePrice: 320, verifyCode: null, techList: [] }

test.each<[what: string, given: VerifyEntry, body: object]>([
  [
    'a card with technicians',
    entry({
      verifyType: 'card',
      bookingId: 6604,
      serviceList: {
        7001: {
          ...line,
          num: 2,
          computeType: '0',
          verifyCode: 'XK1',
          sellers: [
            { id: 3002, name: '周敏', amount: '6.67' },
            { id: 3102, amount: '6.66' },
          ],
        },
      },
    }),
    {
      bookingId: 6604,
      serviceList: [
        {
          computeType: '0',
          num: 2,
          serviceId: 7001,
          servicePrice: 320,
          verifyCode: 'XK1',
          techList: [
            { techId: 3002, serviceFee: '6.67' },
            { techId: 3102, serviceFee: '6.66' },
          ],
        },
      ],
    },
  ],
  ['a store item', entry({}), { serviceList: [{ serviceId: 7001, ...sentLine }] }],
  [
    'a new voucher',
    entry({ verifyType: 'meituan', serviceList: { 31: { ...line, serviceId: '31', receiptCode: '31' } } }),
    { serviceList: [{ ...sentLine, serviceId: null, verifyCode: '31' }] },
  ],
  [
    'a stored voucher',
    entry({
      verifyType: 'meituan',
      verifyId: 1,
      serviceList: { 31: { ...line, serviceId: 9, verifyCode: '31' } },
    }),
    { verifyId: 1, serviceList: [{ ...sentLine, serviceId: 9, verifyCode: '31' }] },
  ],
  ['a walk-in', entry({ customer: { freeFlag: 1, customerName: '散客' } }), { customerId: '' }],
  [
    'pictures and gifts',
    entry(
      { serviceLogs: '皮肤偏干' },
      {
        pictures: [{ resType: 'img', url: 'a.png' }],
        gifts: [{ key: 'score', isInput: true, placeholder: '积分', count: 20 }],
      },
    ),
    {
      serviceLogs: '皮肤偏干',
      serviceLogsResList: [{ type: 1, url: 'a.png' }],
      sendRewardList: [{ itemType: 'score', itemCount: 20 }],
    },
  ],
])('%s is sent', (_, given, body) => {
  const { verifyType, storeId, verifyTime, serviceLogs } = given.form
  expect(JSON.parse(JSON.stringify(bodyOf(given)))).toEqual({
    verifyType,
    storeId,
    verifyTime,
    serviceLogs,
    customerId: 501,
    serviceLogsResList: [],
    sendRewardList: [],
    isAverageMode: '0',
    serviceList: [{ serviceId: 7001, ...sentLine }],
    ...body,
  })
})

test.each([
  ['what was bought', entry({}, { type: '1' }), [1, 0, 0]],
  ['a voucher', entry({ verifyType: 'meituan' }, { type: '3' }), [1, 0, 0]],
  ['what was not bought', entry({}, { type: '2' }), [0, 1, 0]],
  ['a change of that', entry({ verifyId: 1 }, { type: '2' }), [0, 0, 1]],
])('%s goes to its own address', async (_, given, counts) => {
  await sendEntry(given).catch(() => {})
  expect(
    [verifyConsumeOperation, verifyConsumeNoOrderOperation, verifyConsumeUpdate].map(to => bodiesOf(to).length),
  ).toEqual(counts)
})

test.each<[who: Role, given: VerifyEntry, complete: boolean]>([
  ['storeAdmin', newEntry(), false],
  ['storeAdmin', entry({}), true],
  ['storeAdmin', entry({ customer: {} }), false],
  ['storeAdmin', entry({ serviceList: {} }), false],
  ['storeAdmin', entry({ verifyTime: '' }), false],
  ['companyAdmin', entry({}), false],
  ['companyAdmin', entry({}, { storeData: { id: 34 } }), true],
])('a %s has filled in %o: %s', (who, given, complete) => {
  signInAs(who)
  expect(isComplete(given)).toBe(complete)
})

test('a hand-off lies over the empty form where it says something', () => {
  const given = handedOver({ verifyType: 'card', customer: undefined, verifyTime: undefined, bookingId: 88010 })
  expect(given.type).toBe('1')
  expect(given.form).toEqual({ ...newEntry().form, verifyType: 'card', bookingId: 88010 })
})

const gift = { key: 'score', isInput: true, placeholder: '积分', count: 20 } as const
const filled = entry(
  { bookingId: 6604, receiptCode: '31', meituanList: [line], serviceLogs: '皮肤偏干' },
  { type: '1', storeData: { id: 34 }, gifts: [gift], pictures: [{ resType: 'img', url: 'a.png' }] },
)

test('a draft brings back all but gifts, pictures and the booking', () => {
  const { bookingId, ...form } = filled.form
  const stored = JSON.parse(JSON.stringify(draftOf(filled)))
  expect(stored).toEqual({ type: '1', form, meituanHasValid: false, showService: true, storeData: { id: 34 } })
  expect(drafted(stored)).toEqual({ ...filled, form, gifts: [], pictures: [] })
})

test('a ticked voucher of a draft is charged as it is typed then', () => {
  const voucher = { ...line, serviceId: '31', receiptCode: '31' }
  const given = entry({ verifyType: 'meituan', serviceList: { 31: voucher }, meituanList: [voucher, line] })
  const back = drafted(JSON.parse(JSON.stringify(draftOf(given))))
  back.form.meituanList[0]!.servicePrice = 66
  expect(bodyOf(back).serviceList).toMatchObject([{ verifyCode: '31', servicePrice: 66 }])
})

test('gifts, pictures and vouchers stay for the next one, which settles no booking', () => {
  const { type, form, gifts, pictures, storeData } = nextEntry(filled)
  expect([type, gifts, pictures, storeData]).toEqual(['', [gift], filled.pictures, undefined])
  expect(form).toEqual({ ...newEntry().form, receiptCode: '31', meituanList: [line], bookingId: '' })
})

const use = (cardUseType: 'origin' | 'send') => ({ cardUseType })
const item = (id: number, more: Partial<VerifyItem>): VerifyItem => ({ id, serviceId: 7000 + id, ...more })
const record = (...itemList: VerifyItem[]): VerifyConsume => ({
  id: 1,
  verifyType: 'card',
  verifyConsumeType: 'has_service',
  storeId: 35,
  storeName: '花间美肤滨江店',
  customerId: 501,
  customerName: '林晓燕',
  createTime: '2026-12-20 10:00:00',
  itemList,
})

test.each([
  [{ verifyType: 'meituan', verifyConsumeType: 'has_service' }, '3'],
  [{ verifyType: 'card', verifyConsumeType: 'has_service' }, '1'],
  [{ verifyType: 'service', verifyConsumeType: 'no_service' }, '2'],
] as const)('%o is of mode %s', (of, mode) => expect(modeOf(of)).toBe(mode))

test('a record is changed at its own store, also by a company administrator', () => {
  signInAs('companyAdmin')
  const opened = entryOf({
    ...record(
      item(1, {
        onceServicePrice: 128,
        servicePrice: 256,
        onceServiceFee: 15,
        techItemList: [{ techId: 3002, verifyTechName: '周敏', onceServiceFee: 15, serviceFee: 30 }],
      }),
    ),
    rewards: [{ id: 6803, itemType: 'score', itemCount: 20 }],
  })
  expect([isComplete(opened), opened.storeData]).toEqual([true, { id: 35, name: '花间美肤滨江店' }])
  expect(opened.form.serviceList[7001]).toMatchObject({
    servicePrice: 128,
    serviceFee: 15,
    sellers: [{ id: 3002, name: '周敏', amount: 15 }],
  })
  expect(bodyOf(opened)).toMatchObject({
    verifyId: 1,
    storeId: 35,
    customerId: 501,
    verifyTime: '2026-12-20 10:00:00',
    sendRewardList: [{ itemType: 'score', id: 6803, itemCount: 20 }],
  })
  opened.form.serviceList[7001]!.sellers[0]!.amount = 1
  expect(opened.form.originServiceList![7001]!.sellers[0]!.amount).toBe(15)
})

test('an item that stands twice keeps both lines', () => {
  const twice = { serviceId: 7001, verifyCode: 'XK1' }
  const { serviceList } = bodyOf(
    entryOf(record(item(1, { ...twice, onceServicePrice: 1 }), item(2, { ...twice, onceServicePrice: 2 }))),
  )
  expect(serviceList.map(one => [one.serviceId, one.servicePrice])).toEqual([
    [7001, 1],
    [7001, 2],
  ])
})

const common = { cardNo: 'XK1', name: '套卡', type: 'common', itemCount: 4, sendCount: 0 } as const
const degree = { cardNo: 'XK2', name: '次卡', type: 'degree', availableTimes: 3 } as const
const other = item(9, { cardType: 'degree', cardVo: { ...degree, cardNo: 'XK3' }, num: 5 })

test.each<[what: string, items: VerifyItem[], card: object]>([
  [
    'a common card',
    [item(1, { cardType: 'common', cardVo: common, serviceItemList: [use('origin'), use('send'), use('origin')] })],
    { residueCount: 6, sendCount: 1, itemCount: 7 },
  ],
  [
    'a card of uses that paid twice',
    [
      item(1, { cardType: 'degree', cardVo: degree, num: 2 }),
      item(2, { cardType: 'degree', cardVo: degree, num: 1 }),
      other,
    ],
    { availableTimes: 6 },
  ],
  ['a time card', [item(1, { cardVo: { cardNo: 'XK4', name: '时卡', type: 'time' } })], { cardNo: 'XK4' }],
  ['a card that is gone', [item(1, { cardVo: null })], { name: '未知', cardNo: expect.stringMatching(/^\d+$/) }],
])('%s is as it was before the record', (_, items, card) => {
  expect(entryOf(record(...items)).form.serviceList[7001]!.supportCardList).toEqual([expect.objectContaining(card)])
})

test('a voucher shows its lines; a walk-in has no id, but counts as chosen', () => {
  const voucher = entryOf({
    ...record(item(1, { verifyCode: '31' })),
    verifyType: 'meituan',
    customerId: null,
    freeFlag: 1,
  })
  expect([voucher.type, voucher.form.receiptCode, isComplete(voucher)]).toEqual(['3', '31', true])
  expect(voucher.form.meituanList).toEqual(Object.values(voucher.form.serviceList))
  expect(voucher.form.customer.id).toBe('')
})
