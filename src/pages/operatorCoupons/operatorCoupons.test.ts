import { expect, test } from 'vitest'
import { coupons } from '#demo/gift/coupons'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { deleteCoupon, editCoupon, getMemberCouponsList } from '@/common/net/generalApi'

const openList = () => open('pages/operatorCoupons/operatorCoupons', {}, { as: 'companyAdmin' })

test('a coupon is issued and deleted in its list, which is narrowed to a kind', async () => {
  const page = await openList()
  await page.tap('折扣券')
  expect(bodiesOf(getMemberCouponsList).at(-1)).toMatchObject({ useRule: '2' })
  fail(editCoupon, { msg: '系统繁忙' })
  await page.tap('发行')
  expect([page.toast, page.has('未发行')]).toEqual(['系统繁忙', true])
  fail(editCoupon, null)
  await page.tap('发行')
  expect([page.has('未发行'), bodiesOf(editCoupon).at(-1)]).toMatchObject([
    false,
    { id: 922, status: 2, weekDays: '0' },
  ])
  await page.tapAll('更多', '删除', '取消', '更多', '删除', '确定')
  expect([page.toast, page.has('会员日'), sent(deleteCoupon).length, page.route]).toEqual([
    '删除成功',
    false,
    1,
    'pages/operatorCoupons/operatorCoupons',
  ])
})

test('what a colleague has changed meanwhile stays when a coupon is withdrawn, on whatever page of the list it is', async () => {
  const page = await openList()
  await page.scrollDown()
  const last = coupons.find(913)!
  Object.assign(last, { name: '新名字', reductionPrice: 7, goodsName: '护理,按摩' })
  await page.tap('老客感谢券 9')
  await page.tap('不发行')
  expect(bodiesOf(editCoupon)).toEqual([{ ...last, status: 1 }])
  expect([page.has('新名字'), page.has('未发行')]).toEqual([true, true])

  fail(getMemberCouponsList, { msg: '系统繁忙' })
  await page.tap('发行')
  expect(page.toast).toBe('系统繁忙')
  fail(getMemberCouponsList, null)
  coupons.remove(913)
  await page.tap('发行')
  expect([page.toast, sent(editCoupon).length]).toEqual(['优惠券已变更或删除，请在列表中查看', 1])
})

test('what was edited from its page is not undone when it is issued there', async () => {
  const page = await openList()
  await page.tapAll('冬日焕新满减券', '编辑')
  await page.type('输入优惠券名称', '新名字')
  await page.tapAll('全部', '保存')
  await page.wait(1000)
  expect([page.has('新名字'), page.has('仅部分')]).toEqual([true, false])
  await page.tap('发行')
  expect(bodiesOf(editCoupon)).toMatchObject([
    { name: '新名字', useScope: 'all' },
    { name: '新名字', useScope: 'all', status: 2 },
  ])
  expect(page.has('已发行')).toBe(true)
})

test('the page of a coupon tells its terms, and closes once it is deleted', async () => {
  const page = await openList()
  await page.tap('会员日 9 折 & 周末#100%可用')
  for (const text of ['星期日', '激活时限 --', '9折', '满200可用', '（指定...）']) expect(page.text).toContain(text)
  await page.tapAll('更多', '删除', '确定')
  await page.wait(1000)
  expect([page.route, page.has('会员日')]).toEqual(['pages/operatorCoupons/operatorCoupons', false])
})
