import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { couponOpen, delCupons, getMemberCouponsList } from '@/common/net/generalApi'
import type { PromoCoupon } from '@/common/net/records/gift'
import { conditionsOf, validityLine } from './rules'

const openList = () => open('pages/coupons/coupons', {}, { as: 'companyAdmin' })

test('a coupon is switched on only where the server has done it; other kinds keep their lists', async () => {
  const page = await openList()
  expect(bodiesOf(getMemberCouponsList)).toMatchObject([{ useRule: '1' }, { useRule: '3' }, { useRule: '2' }])
  await page.tap('满减券')
  const card = page.find('旧版满减券').closest('section')!
  fail(couponOpen, { msg: '系统繁忙' })
  await page.tap('启用')
  expect([page.toast, card.textContent]).toEqual(['系统繁忙', expect.stringMatching(/启用$/)])
  fail(couponOpen, null)
  await page.tap('启用')
  expect([page.toast, card.textContent]).toEqual(['启动成功', expect.stringMatching(/禁用$/)])
  expect([sent(couponOpen).at(-1)![0], sent(getMemberCouponsList).length]).toEqual(['926', 3])
})

test('a deleted coupon leaves its list, and what the server moves up isn’t left out', async () => {
  const page = await openList()
  fail(delCupons, { msg: '系统繁忙' })
  await page.tapAll('删除', '确定')
  expect([page.toast, page.has('新年居家护理立减券')]).toEqual(['系统繁忙', true])
  fail(delCupons, null)
  await page.tapAll('删除', '取消', '删除', '确定')
  expect([page.has('新年居家护理立减券'), sent(delCupons).length]).toEqual([false, 2])
  await page.scrollDown()
  for (let nth = 1; nth <= 11; nth++) expect(page.text).toContain(`老客感谢券 ${nth}`)
})

test.each<[Partial<PromoCoupon>, validity: string, rules: string[]]>([
  [
    { weekDays: '2,0', goodsName: null, validateDays: 7, expireDate: '2026-12-31' },
    '有效期:7天',
    ['使用规则：无使用门槛', '使用日期：星期日,二', '使用范围：全平台'],
  ],
  [
    {
      spendingPrice: 300,
      goodsName: ['护理', '按摩'],
      validateType: 2,
      validateDays: 7,
      expireDate: '2026-12-31',
      expireHour: '23:59:59',
    },
    '有效期:2026-12-31 23:59:59',
    ['使用规则：满300可用', '使用范围：护理,按摩'],
  ],
  [{}, '', ['使用规则：无使用门槛', '使用范围：全平台']],
])('of %o it is said: %s', (coupon, validity, rules) => {
  expect([validityLine(coupon as PromoCoupon), conditionsOf(coupon)]).toEqual([validity, rules])
})
