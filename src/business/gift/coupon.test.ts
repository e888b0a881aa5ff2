import { expect, test } from 'vitest'
import type { PromoCoupon } from '@/common/net/records/gift'
import { amountOf, kindWord, rulesOf, validityOf, worthOf } from './coupon'

const period = { startDate: '2026-12-01', startHour: '09:00:00', expireDate: '2027-01-31', expireHour: '21:30:00' }
const amounts = { reductionPrice: 50, reductionRate: 8, spendingPrice: 100 }

test.each<[Partial<PromoCoupon>, worth: string, validity: string[]]>([
  [{ useRule: 1, validateDays: 30, ...period }, '￥50', ['有效期：30天']],
  [{ useRule: '2', validateDays: 0, ...period }, '8折满100可用', ['开始：2026-12-01 09:00', '结束：2027-01-31 21:30']],
  [
    { useRule: 3, ...period, startHour: null as never, expireHour: null as never },
    '￥50满100可用',
    ['开始：2026-12-01', '结束：2027-01-31'],
  ],
  [{ useRule: 3 }, '￥50满100可用', []],
  [{ useRule: 4 }, '', []],
])('%o is worth "%s"', (coupon, worth, validity) => {
  const { sign = '', figure = '', unit = '', from = '' } = worthOf({ ...amounts, ...coupon }) ?? {}
  expect([`${sign}${figure}${unit}${from}`, validityOf(coupon)]).toEqual([worth, validity])
})

test.each([
  [{ weekDays: '1,6,0', goodsName: ['护理', '按摩'] }, ['使用日期：星期一、六、日', '可使用项目：护理、按摩']],
  [{ weekDays: '', goodsName: null }, ['可使用项目：全部项目']],
  [{ goodsName: '护理,按摩' }, ['可使用项目：护理、按摩']],
])('the rules of %o', (coupon, lines) => expect(rulesOf(coupon)).toEqual(lines))

test.each([
  [1, '直降 50元'],
  ['2', '折扣券 满100打8折'],
  [3, '满减券 满100减50元'],
])('beside a greeting a coupon of kind %s reads "%s"', (useRule, text) => {
  const coupon = { ...amounts, useRule }
  expect(`${kindWord(coupon)} ${amountOf(coupon)}`).toBe(text)
})
