import { describe, expect, test } from 'vitest'
import type { HomeStatistics, Period } from '@/common/net/records/statistics'
import { type Figure, textsOf } from './figures'

const told = (figure: Figure, statistics: HomeStatistics, dateType: Period['dateType'] = 'month') => {
  const { total, compared, today, yesterday } = textsOf(figure, statistics, { dateType })
  return [total, compared && compared.to + compared.change, today, yesterday]
}

test('money has two decimals and counts have none, each with its own day', () => {
  const store = { storeRevenue: 186420.5, storeTodayRevenue: '8460', storeCompareYesterdayRevenue: -0.5 }
  expect(told('revenue', store)).toEqual(['186420.50', undefined, '8460.00', '-0.50'])
  const orders = { orderAmount: 264, todayOrderAmount: 12, compareYesterdayOrderAmount: 3 }
  expect(told('order', orders)).toEqual(['264', undefined, '12', '+3'])
  expect(told('verify', {})).toEqual(['0.00', undefined, '0.00', undefined])
  expect(told('newCustomerTotal', {})).toEqual(['0', '较上月0', '0', undefined])
})

describe('the comparison with the period before', () => {
  test.each<[Figure, keyof HomeStatistics, number | undefined, month: string | undefined, range: string | undefined]>([
    ['revenue', 'storeCompareRevenue', 12.5, '较上月+12.50', undefined],
    ['revenue', 'storeCompareRevenue', -12.5, '较上月-12.50', undefined],
    ['revenue', 'storeCompareRevenue', 0, undefined, undefined],
    ['verify', 'compareVerifyConsumeRevenue', 7, '较上月+7.00', undefined],
    ['verify', 'compareVerifyConsumeRevenue', undefined, undefined, undefined],
    ['arrivalAmount', 'compareArrivalAmount', 3, '较上月+3', '较上+3'],
    ['arrivalAmount', 'compareArrivalAmount', 0, undefined, undefined],
    ['averageRevenue', 'compareAverageRevenue', undefined, '较上月0.00', '较上0.00'],
    ['newCustomerTotal', 'compareNewCustomerTotal', -2, '较上月-2', '较上-2'],
  ])('%s with %s %s', (figure, key, value, month, range) => {
    expect([told(figure, { [key]: value })[1], told(figure, { [key]: value }, '')[1]]).toEqual([month, range])
  })
})
