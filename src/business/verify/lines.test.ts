import { expect, test } from 'vitest'
import type { VoucherReply } from '@/common/net/records/verify'
import { calcSellersAmount, type VerifyLine } from './lines'
import { vouchersIn, withVoucher } from './vouchers'

test.each([
  [100, 3, '33.33 33.33 33.34'],
  ['20', 3, '6.67 6.67 6.66'],
  [50, 6, '8.33 8.33 8.33 8.33 8.33 8.35'],
  [0.05, 2, '0.03 0.02'],
  [30, 1, '30.00'],
  [undefined, 2, '0.00 0.00'],
])('a fee of %s among %i: %s', (fee, people, amounts) => {
  const sellers = Array.from({ length: people }, (_, id) => ({ id, name: `${id}`, amount: '9' }))
  const split = calcSellersAmount(sellers, fee)
  expect(split.map(({ amount }) => amount).join(' ')).toBe(amounts)
  expect(split.at(-1)).toMatchObject({ id: people - 1, name: `${people - 1}` })
})

test('nobody shares nothing', () => expect(calcSellersAmount([], 100)).toEqual([]))

const several: VoucherReply = {
  bizType: '205',
  dealPrice: 98,
  dealImage: 'deal.png',
  platformGoodsName: '丽人',
  receiptInfoMap: {
    a: [
      { productItemId: 1, dealTitle: '补水', receiptCode: '11' },
      { productItemId: 1, dealTitle: '补水', receiptCode: '12' },
    ],
    b: [{ productItemId: 2, dealTitle: '肩颈', receiptCode: '21' }],
    c: [],
  },
}
const single: VoucherReply = { productItemId: 3, dealTitle: '眼周', receiptCode: '31', count: 2, dealServiceFee: 8 }

test.each<[what: string, reply: Parameters<typeof vouchersIn>[0], found: object]>([
  ['one of -1', { code: -1, msg: '券已使用', data: single }, { refusal: '券已使用' }],
  ['one refused without a voucher', { code: 500, msg: '门店未授权', data: {} }, { refusal: '门店未授权' }],
  ['one refused without anything', { code: '1' }, { refusal: '网络开小差啦，请稍后再试' }],
  ['a success that says nothing', { code: 0, data: null }, { deals: undefined }],
  ['a success without a code', { code: 0, data: { dealTitle: '眼周' } }, { deals: [] }],
  [
    'a voucher beside another code',
    { code: 7, data: single },
    { deals: [{ productItemId: 3, dealTitle: '眼周', receiptCode: '31', count: 2, dealPrice: '0.00' }] },
  ],
  [
    'one for several deals',
    { code: 0, data: several },
    {
      deals: [
        { productItemId: 1, dealTitle: '补水', receiptCode: '11', count: 2, dealPrice: '98.00' },
        { productItemId: 2, dealTitle: '肩颈', receiptCode: '21', count: 1, dealPrice: '98.00' },
      ],
    },
  ],
])('of a look-up, %s', (_, reply, found) => expect(vouchersIn(reply)).toEqual(found))

test('a voucher comes below the others, once; one for several deals takes their place', () => {
  const add = (lines: VerifyLine[], data: VoucherReply) =>
    withVoucher(lines, data, vouchersIn({ code: 0, data }).deals!)
  const codes = (lines: VerifyLine[]) => lines.map(({ serviceId }) => serviceId)
  const two = add(add([], { ...single, receiptCode: '30' }), single)
  expect(codes(two)).toEqual(['30', '31'])
  expect(two[1]).toEqual({
    id: 3,
    serviceId: '31',
    serviceName: '眼周',
    receiptCode: '31',
    residueCount: 2,
    servicePrice: 0,
    dealPrice: '0.00',
    serviceFee: 8,
    sellers: [],
    isAverageMode: '0',
  })
  two[0]!.servicePrice = 66
  expect(add(two, { ...single, receiptCode: '30' })).toEqual(two)
  expect(codes(add(two, several))).toEqual(['11', '21'])
})
