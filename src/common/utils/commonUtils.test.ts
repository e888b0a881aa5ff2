import { describe, expect, test } from 'vitest'
import {
  commonToThousands,
  commonToThousandsCount,
  filetype,
  getOrderDiscount,
  getProjectCardType,
  handleBlurFormatPrice,
  handleInputFormatPrice,
  validatenull,
} from './commonUtils'

test.each([
  ['common', '套 卡'],
  ['time', '时 卡'],
  ['degree', '次 卡'],
  ['course', '疗程卡'],
  ['', '套 卡'],
  [undefined, '套 卡'],
])('a card of type %s is a %s', (type, text) => expect(getProjectCardType(type)).toBe(text))

test.each([
  [999, '999.00', '999'],
  ['1234', '1,234.00', '1,234'],
  [1234567.5, '1,234,567.50', '1,234,567.5'],
  [-1234.56, '-1,234.56', '-1,234.56'],
  [0.1234567, '0.12', '0.1234567'],
  [null, '0.00', '0'],
  [undefined, 'NaN', 'NaN'],
])('%s in thousands is %s, as a count %s', (value, money, count) => {
  expect(commonToThousands(value)).toBe(money)
  expect(commonToThousandsCount(value)).toBe(count)
})

test.each([
  [{ vipDiscountPrice: 1, presentPrice: 2.5, paymentPointsPrice: null }, '3.50'],
  [{ vipDiscountPrice: 0.1, presentPrice: '0.2', paymentPointsPrice: 0 }, '0.30'],
  [{ vipDiscountPrice: 1, paymentPointsPrice: 2 }, '0.00'],
  [undefined, '0.00'],
])('the discount of %o is %s', (order, text) => expect(getOrderDiscount(order)).toBe(text))

test('some texts, lists and records count as empty, numbers and booleans never', () => {
  for (const empty of [undefined, null, '', 'null', 'undefined', [], {}, { gone: undefined }])
    expect(validatenull(empty)).toBe(true)
  for (const full of [0, false, ' ', [''], { id: 0 }]) expect(validatenull(full)).toBe(false)
})

describe('a money field', () => {
  test.each<[typed: unknown, tidy: unknown, maximum?: number, decimals?: boolean, places?: number]>([
    [-3, 3],
    ['-3', 3],
    ['007', 7],
    ['0', 0],
    [0, 0],
    ['', ''],
    ['12.5', '12.50'],
    ['.5', '0.50'],
    ['5.', '5.00'],
    ['12.345', '12.35'],
    ['12.34', '12.3', 100, true, 1],
    ['1.2.3', '0.00'],
    ['1.2.3', 0, 9999, false],
    ['12.7', 12, 9999, false],
    ['120', 100, 100],
    [100.5, 100, 100],
    ['123456789', 99999999.99],
    ['123456789.5', 99999999.99],
  ])('left with %j holds %j', (typed, tidy, ...rules) => {
    const form = { amount: typed }
    handleBlurFormatPrice(form, 'amount', ...rules)
    expect(form.amount).toBe(tidy)
  })

  test.each([
    ['¥12a.5', false, '12.5'],
    ['1.2.3', true, '1.2.3'],
    ['12.5', true, 12],
    ['', true, ''],
  ])('typed in with %j (whole: %s) holds %j', (typed, whole, kept) => {
    const form: { amount: string | number } = { amount: typed }
    handleInputFormatPrice(form, 'amount', whole)
    expect(form.amount).toBe(kept)
  })
})

test.each([
  ['a.b.JPG', 'image'],
  ['https://files/x.jpeg', 'image'],
  ['x.mp4', 'video'],
  ['x.docx', 'word'],
  ['x.xlsx', 'excle'],
  ['x.pdf', 'pdf'],
  ['x.Png', ''],
  ['x.MOV', ''],
  ['png', ''],
  [undefined, undefined],
])('%s is of the kind %j', (name, kind) => expect(filetype(name)).toBe(kind))
