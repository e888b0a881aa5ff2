import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { createCoupon, editCoupon, getGoodsFindPage, getServiceGoodsList } from '@/common/net/generalApi'
import type { PromoCoupon } from '@/common/net/records/gift'
import { couponBody, faultsOf, formOf } from './couponForm'

const stored: PromoCoupon = { id: 904, name: '圣诞券', useRule: 1, reductionPrice: 50, validateType: 1, weekDays: '0' }
const openEditor = (itemData?: PromoCoupon) =>
  open('pages/operatorCoupons/createCoupon', { itemData }, { as: 'companyAdmin' })

test.each<[Partial<PromoCoupon>, string | undefined]>([
  [{ name: '', reductionPrice: '' }, '请输入优惠券名称'],
  [{ reductionPrice: 0 }, '请输入直降金额'],
  [{ reductionPrice: '0' }, undefined],
  [{ useRule: '2', spendingPrice: 100 }, '使用规则不能为空'],
  [{ useRule: 3, spendingPrice: 100 }, undefined],
  [{ useScope: 'not_all', useTypeScope: 'suit' }, '请选择套装'],
])('of a coupon with %o it is said: %s', (more, say) => {
  expect(faultsOf(formOf({ ...stored, ...more }))[0]?.say).toBe(say)
})

test('a limit that is taken back goes, and a coupon for Sundays stays one', () => {
  const form = formOf({ ...stored, activateDay: 5 })
  expect(couponBody(form)).toMatchObject({ weekDays: '0', limitation: '1', activateDay: 5 })
  expect(couponBody({ ...form, limitation: '0' }).activateDay).toBe('')
})

test('one coupon after the other is made, each once', async () => {
  const page = await openEditor()
  await page.type('输入优惠券名称', '周末补水券')
  await page.type('输入直降金额', '30')
  await page.tapAll('有效时间段', '开始时间', '下一步', '确定', '星期日', '星期一', '部分', '保存')
  expect([page.toast, sent(createCoupon)]).toEqual(['请选择服务项目', []])
  await page.tapAll('请选择', '深层补水护理', '确定', '立即发行', '保存并继续', '保存并继续')
  expect(bodiesOf(createCoupon)).toEqual([
    expect.objectContaining({
      name: '周末补水券',
      status: '2',
      reductionPrice: '30',
      startDate: '2026-12-22',
      startHour: expect.stringMatching(/^14:26/),
      weekDays: '1,0',
      serviceGoodsList: [expect.objectContaining({ goodsName: '深层补水护理', isSelect: true })],
    }),
  ])
  expect([page.field('输入优惠券名称').value, page.has('已选'), page.ticked]).toEqual([
    '',
    false,
    ['直降-现金券', '有效天数', '不限制', '全部'],
  ])
})

test('what is found by a word joins what was chosen before; another kind starts anew', async () => {
  const page = await openEditor({
    ...stored,
    useScope: 'not_all',
    useTypeScope: 'goods',
    couponGoodList: [{ goodsId: 9, goodsName: '旧商品' }],
  })
  await page.tap('请选择')
  await page.type('输入商品名称搜索', '精华')
  await page.tapAll('搜索', '玻尿酸补水精华', '确定')
  expect([page.has('旧商品'), page.has('已选 2 项')]).toEqual([true, true])
  expect(bodiesOf(getGoodsFindPage).at(-1)).toEqual({ pageNo: 1, keywords: '精华' })
  await page.tapAll('服务项目', '请选择')
  expect([page.field('输入服务项目名称搜索').value, page.has('已选：0个')]).toEqual(['精华', true])
  expect(bodiesOf(getServiceGoodsList).at(-1)).toEqual({ pageNum: '1', keywords: '精华' })
})

test('an edit stays as it was typed when it is refused, and is handed to the page below once it is saved', async () => {
  const page = await openEditor(stored)
  await page.type('输入直降金额', '60')
  fail(editCoupon, { msg: '系统繁忙' })
  await page.tap('保存')
  expect([page.toast, page.field('输入直降金额').value, page.handedBack]).toEqual(['系统繁忙', '60', []])
  fail(editCoupon, null)
  await page.tap('保存')
  expect(page.handedBack).toEqual([['updateCoupon', expect.objectContaining({ id: 904, reductionPrice: '60' })]])
  await page.wait(1000)
  expect(page.route).toBe('pages/opener')
})
