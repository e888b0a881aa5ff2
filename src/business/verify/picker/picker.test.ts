import { expect, test } from 'vitest'
import type { CustomerService, PayingCard } from '@/common/net/records/verify'
import { newEntry } from '../form'
import type { VerifyLine } from '../lines'
import { firstAmount, getServiceMaxCount, payWith, usesText } from './cards'
import { giveTo, splitFee } from './fees'
import { boughtLines } from './offered'

const common: PayingCard = {
  cardNo: 'XK1',
  name: '套卡',
  type: 'common',
  source: 'order',
  averageAmount: 0,
  salePrice: 1000,
  itemCount: 5,
  residueCount: 5,
  originalItemCount: 10,
}
const degree: PayingCard = { ...common, cardNo: 'XK2', type: 'degree', availableTimes: 3, salePrice: 500 }
const own = { cardNoPriceList: [{ cardNo: 'XK1', salePrice: 80 }] }

test.each<[what: string, card: PayingCard | undefined, more: Partial<CustomerService>, amount: unknown]>([
  ['a bought card', common, {}, 100],
  ['one whose use has a worth', { ...common, averageAmount: 66 }, {}, 66],
  ['one with a price for this service', common, own, 80],
  ['one with only given uses left', { ...common, residueCount: 0 }, own, 0],
  ['one that forgot how many were bought', { ...common, originalItemCount: undefined }, {}, 0],
  ['a card of uses', degree, {}, 166.67],
  ['a time card', { ...common, type: 'time' }, own, ''],
  ['a card that was given', { ...common, source: 'system' }, own, 0],
  ['no card', undefined, {}, 0],
])('a use of %s', (_, card, more, amount) => {
  expect(firstAmount({ serviceId: 1, supportCardList: card && [card], ...more })).toBe(amount)
})

const line = (more: Partial<VerifyLine> = {}): VerifyLine => ({
  serviceId: 7001,
  servicePrice: 100,
  serviceFee: 20,
  num: 1,
  sellers: [],
  supportCardList: [common, degree],
  ...more,
})

test.each<[what: string, card: PayingCard, most: number]>([
  ['its uses', common, 5],
  ['its uses in all', degree, 3],
  ['a thousand', { ...common, itemCount: 2000 }, 1000],
  ['a thousand, where it has no count', { ...common, itemCount: undefined }, 1000],
  ['a thousand, on a time card', { ...common, type: 'time' }, 1000],
])('a card pays for %s', (_, card, most) => {
  expect(getServiceMaxCount(line({ supportCardList: [card], verifyCode: card.cardNo }))).toBe(most)
})

test('another card brings its own amount, and holds the count', () => {
  const paid = line({ num: 5, verifyCode: 'XK1' })
  expect(payWith(paid, { ...degree, averageAmount: 128.88 })).toBe(true)
  expect(paid).toMatchObject({ num: 3, verifyCode: 'XK2', servicePrice: 128.88 })
  expect(payWith(paid, common)).toBe(false)
  const empty = { ...degree, availableTimes: 0 }
  const unpaid = line({ num: 2, supportCardList: [empty] })
  expect([payWith(unpaid, empty), unpaid.num]).toEqual([true, 1])
})

test.each<[card: Partial<PayingCard>, text: string]>([
  [{ sendCount: 1 }, '(购买次数：5次-赠1次)'],
  [{ residueCount: 0, sendCount: 2 }, '(赠2次)'],
  [{ residueCount: 0 }, ''],
  [{ type: 'degree', availableTimes: 3 }, '(次数：3次)'],
  [{ type: 'time' }, ''],
])('uses left: %o', (card, text) => expect(usesText({ ...common, ...card })).toBe(text))

test('a fee that is missing has all of them split; typed ones stay', () => {
  const shared = line()
  const fees = () => [shared.computeType, ...shared.sellers.map(({ amount }) => amount)]
  giveTo(shared, [{ id: 1, amount: 5 }, { id: 2, amount: '' }, { id: 3, amount: '' }]) // biome-ignore format: a line
  expect(fees()).toEqual(['0', '6.67', '6.67', '6.66'])
  giveTo(shared, [{ id: 1, amount: 5 }, { id: 2, amount: 0 }]) // biome-ignore format: a line
  expect(fees()).toEqual(['1', 5, 0])
  giveTo(shared, [{ id: 1, amount: '' }])
  expect(fees()).toEqual(['1', '20.00'])
  giveTo(shared, [])
  splitFee(shared)
  expect(fees()).toEqual(['1'])
})

test('a record that is changed offers what it has used up, and its card with the uses back', () => {
  const { form } = newEntry()
  const before = {
    7001: line({ cardVo: { ...common, itemCount: 8 } }),
    7002: line({ serviceId: 7002, num: 2, cardVo: degree }),
  }
  Object.assign(form, { verifyId: 1, customer: { id: 501 }, originCustomerId: 501, originServiceList: before })
  const services = [{ serviceId: 7001, servicePrice: 398, residueCount: 5, supportCardList: [common] }]
  const offered = (chosen = {}) => boughtLines(services, 'card', chosen, form)
  expect(offered()).toMatchObject([
    { key: '7002', line: { num: 1, sellers: [], supportCardList: [{ cardNo: 'XK2' }] } },
    { key: '7001', line: { servicePrice: 398, verifyCode: 'XK1', supportCardList: [{ itemCount: 8 }] } },
  ])
  const kept = line({ servicePrice: 99 })
  expect(offered({ 7001: kept })[1]!.line).toBe(kept)
  expect(kept).toMatchObject({ servicePrice: 99, residueCount: 5, supportCardList: [{ itemCount: 8 }] })
  form.customer = { id: 502 }
  expect(offered()).toMatchObject([{ key: '7001', line: { supportCardList: [{ itemCount: 5 }] } }])
})
