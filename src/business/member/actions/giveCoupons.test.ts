import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { getCouponMobileList, sendCoupon } from '@/common/net/generalApi'

const store = (query = {}) => open('pages/singStore-member/giveCoupon/giveCoupon', { memberId: '501', ...query })
const company = (query = {}) => open('pages/member/giveCoupon/giveCoupon', { memberId: '501', ...query })
const given = () => bodiesOf(sendCoupon).at(-1)

test('coupons of all kinds go out together, once, in the order of choosing', async () => {
  const page = await store()
  await page.tap('赠送')
  expect(page.toast).toBe('请选择要赠送的优惠券')
  await page.tapAll('老客感谢券 2', '满减券', '周年庆满减券', '折扣券', '护理八折券', '护理八折券', '现金券')
  expect([page.has('已选2张'), page.ticked.length]).toEqual([true, 1])
  await page.tapAll('全选', '赠送', '取消')
  expect([page.has('已选11张'), sent(sendCoupon)]).toEqual([true, []])

  fail(sendCoupon, { msg: '库存不足' })
  await page.tapAll('赠送', '确定')
  expect([page.toast, page.has('已选11张')]).toEqual(['库存不足', true])
  fail(sendCoupon, null)
  await page.tapAll('赠送', '确定')
  expect(page.toast).toBe('发送成功')
  expect(given()).toEqual({
    couponIds: [906, 903, 901, 904, 905, 907, 908, 909, 910, 911, 912],
    memberIds: ['501'],
    couponCountVos: [],
  })
  await page.tap('赠送')
  expect(page.has('确定发送优惠券吗?')).toBe(false)
  await page.wait(1500)
  expect([page.route, page.handedBack, sent(sendCoupon).length]).toEqual(['pages/opener', [['renewed']], 2])
})

test('全选 takes back what is loaded, and nothing else', async () => {
  const page = await store()
  await page.tapAll('折扣券', '护理八折券', '现金券', '全选', '全选')
  expect(page.has('已选1张')).toBe(true)
})

test('for a recommendation each coupon has its number', async () => {
  const page = await company({ fromRe: 'true' })
  await page.tapAll('新客立减券', '增加', '老客感谢券 1', '折扣券', '护理八折券', '减少')
  expect(page.has('已选2款券')).toBe(true)
  await page.tap('已选2款券')
  expect(page.field('各发').value).toBe('2')
  await page.type('各发', '')
  expect([page.has('已选1款券'), page.has('新客立减券')]).toEqual([true, false])
  await page.type('各发', '0')
  await page.tapAll('现金券', '新客立减券')
  expect(page.field('各发').value).toBe('1')
  await page.type('各发', '99')
  await page.tapAll('增加', '发送', '确定')
  expect(given()?.couponCountVos).toEqual([
    { couponId: 905, count: 0 },
    { couponId: 901, count: 99 },
  ])
})

test('a recommendation is done once its coupons are given, and one page closes', async () => {
  const page = await company({ fromRe: 'true' })
  await page.tapAll('发送', '确定')
  expect(given()).toEqual({ couponIds: [], memberIds: ['501'], couponCountVos: [] })
  await page.tap('返回')
  await page.wait(1500)
  expect([page.route, page.handedBack]).toEqual([
    'pages/opener',
    [['updateSmartRecommendRecord', '给ta送优惠券'], ['renewed']],
  ])
})

test('a finger that moves aside turns the tabs', async () => {
  const page = await store()
  const touch = (type: string, clientX: number) => {
    const at = [{ clientX, clientY: 300 }]
    page
      .find('老客感谢券 1')
      .dispatchEvent(Object.assign(new Event(type, { bubbles: true }), { touches: at, changedTouches: at }))
  }
  const swipe = async (from: number, to: number) => {
    touch('touchstart', from)
    touch('touchend', to)
    await page.settle()
  }
  await swipe(100, 300)
  await swipe(200, 170)
  expect(sent(getCouponMobileList)).toHaveLength(1)
  await swipe(300, 100)
  expect(page.has('护理八折券')).toBe(true)
  await page.tap('使用规则')
  expect(page.text).toMatch('使用日期：星期一、三、五可使用项目：全部项目')
})
