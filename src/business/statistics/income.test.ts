import { expect, test } from 'vitest'
import { incomeKind, incomeTotal } from './income'

test.each([
  [{ allCommission: 100, commissionPrice: 20.5 }, '120.50', '120.50'],
  [{ allCommission: '1200.10', commissionPrice: 0.2 }, '1,200.30', '1,200.30'],
  [{ commissionPrice: 20.5 }, '20.50', '0.00'],
  [{ allCommission: 0, commissionPrice: 3 }, '3.00', '3.00'],
  [{}, '0.00', '0.00'],
])('%j is a total of %s, or %s where nothing may be missing', (figures, total, strict) => {
  expect([incomeTotal(figures), incomeTotal(figures, { guesses: false })]).toEqual([total, strict])
})

test.each([
  [0, '充值提成', '+'],
  ['6', '退款扣除', '-'],
  [7, '', '+'],
  [null, '', '+'],
  ['', '', '+'],
])('an entry of kind %s is "%s" with a %s', (type, name, sign) => {
  expect(incomeKind(type)).toMatchObject({ name, sign })
})
