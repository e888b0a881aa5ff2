import { expect, test } from 'vitest'
import type { CouponItem } from '@/common/net/records/memberDetail'
import { limitsOf } from './held'

const hours = { startHour: '09:00', expireHour: '21:00' }

test.each<[Partial<CouponItem>, days: string | undefined, lines: string[]]>([
  [{ useScope: 'goods', goodsName: '深层护理' }, undefined, ['·09:00~21:00可用', '·限深层护理可用']],
  [{ useScope: 'all', goodsName: '深层护理' }, undefined, ['·09:00~21:00可用', '·全部商品可用']],
  [{ useScope: 'all' }, '工作日可用', ['·09:00~21:00可用', '·工作日可用', '·全部商品可用']],
  [{ useScope: 'other' }, undefined, ['·09:00~21:00可用']],
])('the rules of %o, days: %s', (coupon, days, lines) => {
  expect(limitsOf({ id: 1, name: '', ...hours, ...coupon }, days)).toEqual(lines)
})
