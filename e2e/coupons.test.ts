/*
 * Makes three kinds of coupon as the company, gives them to a member as the store and finds them
 * in her list. All three phones are started with the same random world, and what one has saved is
 * there for the next.
 */
import { randomUUID } from 'node:crypto'
import { expect, test } from 'vitest'
import { start } from './app'

test('a coupon of each kind is made, issued and given to a member', async () => {
  const world = randomUUID()
  const company = await start({ as: 'companyAdmin', route: 'pages/operatorCoupons/operatorCoupons', world })
  const { page, tap, type, see } = company
  const card = (name: string) => page.locator('.frame:not(.covered) article', { hasText: name })

  await tap('新增优惠券')
  await type('输入优惠券名称', '元旦现金券')
  await type('输入直降金额', '66')
  // This one is issued as it is made; the other two are issued later from the list. 保存并继续 leads
  // straight into the form for the next coupon.
  await tap('立即发行', '保存并继续')
  await see('创建优惠券成功！')

  await type('输入优惠券名称', '元旦折扣券')
  await tap('折扣券')
  await page.getByLabel('满').fill('200')
  await type('输入0-10', '8')
  await tap('有效时间段', '开始时间', '下一步', '确定', '星期日', '保存并继续')
  await see('创建优惠券成功！')

  await type('输入优惠券名称', '元旦满减券')
  await tap('满减券', '部分')
  await page.getByLabel('满').fill('300')
  await page.getByLabel('- 减').fill('50')
  await tap('星期六', '请选择', '深层补水护理', '确定', '保存')
  await see('优惠券管理')

  for (const name of ['元旦折扣券', '元旦满减券']) {
    // The match must be exact, as 发行 is also contained in 已发行, the label that the next line waits
    // for.
    await card(name).getByText('发行', { exact: true }).tap()
    await card(name).getByText('已发行').waitFor()
  }

  const store = await start({
    as: 'storeAdmin',
    route: 'pages/singStore-member/giveCoupon/giveCoupon',
    query: { memberId: 501 },
    world,
  })
  await store.tap('元旦现金券', '折扣券', '元旦折扣券', '满减券', '元旦满减券', '赠送', '确定')
  await store.see('发送成功')

  const held = await start({
    as: 'companyAdmin',
    route: 'pages/member/memberCouponList/memberCouponList',
    query: { memberId: 501 },
    world,
  })
  for (const name of ['元旦现金券', '元旦折扣券', '元旦满减券']) await held.see(name)
  expect([company, store, held].flatMap(({ faults }) => faults)).toEqual([])
})
