import '#demo/kit/namedDays'
import { expect, test, vi } from 'vitest'
import { answer, open, sent } from '#demo/kit/testing'
import { soonOver } from '@/business/gift/held'
import { getMemberCouponList } from '@/common/net/generalApi'
import { until, worth } from './held'

const hours = { startHour: '09:00', expireHour: '21:00' }

test.each([
  ['2026-12-31', '今日到期'],
  ['2027-01-01', '明日到期'],
  ['2027-01-02', '有效日期：2026-12-01~2027-01-02'],
  ['2026-12-31 23:59', '有效日期：2026-12-01~2026-12-31 23:59'],
])('on the last day of a year, one that ends on %s reads "%s"', (expireDate, text) => {
  const coupon = { id: 1, name: '', startDate: '2026-12-01', expireDate }
  expect(soonOver(coupon, '2026-12-31') ?? until(coupon)).toBe(text)
})

test('a discount says nothing of what one has to spend', () => {
  const coupon = { id: 1, name: '', reductionRate: 8, reductionPrice: 20, spendingPrice: 100 }
  expect([1, 2, 3, 4].map(useRule => worth({ ...coupon, useRule })?.from || '')).toEqual(['', '', '满100可用', ''])
})

test('one coupon at a time shows its rules, until more coupons come', async () => {
  const coupon = (id: number) => ({ id, name: `券${id}`, ...hours, useScope: 'goods', goodsName: `护理${id}` })
  answer(getMemberCouponList, ({ pageNum }) => ({
    records: Number(pageNum) === 1 ? [coupon(1), coupon(2)] : [],
    total: 9,
  }))
  const page = await open('pages/member/memberCouponList/memberCouponList', { memberId: 501 }, { as: 'companyAdmin' })
  expect(sent(getMemberCouponList)[0]).toEqual([{ customerId: '501', pageNum: '1' }])
  const shown = () => ['护理1', '护理2'].filter(page.has)
  await page.tap('使用规则')
  expect(shown()).toEqual(['护理1'])
  await page.tap('使用规则', 1)
  expect(shown()).toEqual(['护理2'])
  await page.scrollDown()
  expect(shown()).toEqual([])
})

test('past midnight the next load says anew what ends today', async () => {
  const coupon = { id: 1, name: '立减券', expireDate: '2026-12-23' }
  answer(getMemberCouponList, ({ pageNum }) => ({ records: Number(pageNum) === 1 ? [coupon] : [], total: 9 }))
  const page = await open('pages/member/memberCouponList/memberCouponList', { memberId: 501 }, { as: 'companyAdmin' })
  expect(page.has('明日到期')).toBe(true)
  vi.setSystemTime('2026-12-23T00:05')
  await page.scrollDown()
  expect(page.has('今日到期')).toBe(true)
})
