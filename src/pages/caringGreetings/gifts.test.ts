import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getCouponMobileList, getProjectCardOperatorOrStore } from '@/common/net/generalApi'

const openPage = (name: string, query = {}) => open(`pages/caringGreetings/${name}`, query, { as: 'companyAdmin' })
const held = { couponId: 901, couponName: '新客立减券', sendCount: 2 }

test('gifts are counted over all tabs, and come back into the form', async () => {
  const page = await openPage('addGreet')
  await page.tapAll('请选择优惠券', '新客立减券', '增加', '折扣券', '护理八折券', '已选2款券', ['减少', 1], '确定')
  expect([page.has('新客立减券各发2张'), page.has('护理八折券')]).toEqual([true, false])
  await page.tapAll('请选择项目卡', '次卡', '十次卡', '确定')
  expect(page.has('十次卡各发1张')).toBe(true)
  const kinds = bodiesOf(getProjectCardOperatorOrStore).map(query => 'type' in query && query.type)
  expect(kinds).toEqual(['', 'degree'])
})

test.each([
  ['a refusal', { msg: '系统繁忙' }],
  ['no answer', 'silent'],
] as const)('what the form holds is not lost by %s', async (_, how) => {
  fail(getCouponMobileList, how)
  const page = await openPage('coupon', { data: [held] })
  await page.tapAll('已选1款券', '确定')
  expect(page.handedBack).toEqual([['selectGifts', { couponList: [held] }]])
})

test('what the server no longer has cannot be given; a search leaves the chosen ones for what it finds', async () => {
  const page = await openPage('coupon', { data: [held, { couponId: 1, couponName: '旧券', sendCount: 1 }] })
  await page.tap('已选1款券')
  await page.type('请输入券名称', '感谢券 3')
  await page.tapAll('搜索', '老客感谢券 3', '确定')
  expect(page.handedBack).toEqual([
    ['selectGifts', { couponList: [held, { couponId: 907, couponName: '老客感谢券 3', sendCount: 1 }] }],
  ])
})

test('a card of which there are none is no gift', async () => {
  const page = await openPage('projectCard', { data: [{ cardId: 501, cardName: '十次卡', sendCount: 2 }] })
  await page.type('数量', '0')
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectGifts', { cardList: [] }]])
})
