import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { type PermissionCode, savePermissions } from '@/common/handler/permissions'
import {
  agreeSuitUpper,
  editSuitPrice,
  getSuitDetail,
  getSuitPage,
  refuseSuitUpper,
  suitChangeIsNewCustomer,
  suitChangeShow,
  suitDel,
  suitLower,
  suitUpper,
} from '@/common/net/orderApi'
import type { Suit } from '@/common/net/records/catalogue'
import { openPage, write } from '@/shell'

const list = 'pages/suit/suit'
const detail = 'pages/suit/suitDetail'
const as = { as: 'companyAdmin' } as const
const query = { current: '1', size: '10', keyWord: '', status: '4', storeId: '' }
const isOn = (label: string) =>
  [...document.querySelectorAll('.frame:not(.covered) [role=switch]')]
    .find(({ textContent }) => textContent === label)!
    .getAttribute('aria-checked') === 'true'

/** Sample store staff have none of the company's codes. */
async function openAsStore(codes: PermissionCode[], storeOperatorFlag?: 1) {
  const page = await open('pages/opener')
  savePermissions(codes)
  write('userInfo', { storeOperatorFlag })
  await openPage(list)
  await page.settle()
  return page
}

test('each tab asks by its number; marks count from the next load on, confirmed or not', async () => {
  const page = await open(list, {}, as)
  await page.tapAll('筛选', '不可用', '关闭', '已下架', '筛选', '是', '确定')
  expect(bodiesOf(getSuitPage)).toEqual([
    query,
    { ...query, status: '3', isMiniAppShow: '0' },
    { ...query, status: '3', isMiniAppShow: '0', isNewCustomer: '1' },
  ])
})

test.each([
  ['在售中', '焕新双选套装', '下架', suitLower, '是否确定下架', '下架失败', '下架成功'],
  ['已下架', '冬日暖养套装', '上架', suitUpper, '是否确定上架', '上架失败', '上架成功'],
  ['已下架', '冬日暖养套装', '删除', suitDel, '确定删除?', '操作失败', '删除成功'],
  ['上架待审核', '双人同行套装', '同意上架', agreeSuitUpper, '是否确定同意上架', '操作失败', '同意成功'],
  ['上架待审核', '双人同行套装', '拒绝上架', refuseSuitUpper, '是否确定拒绝上架', '操作失败', '拒绝成功'],
])('%s: %s leaves by %s, once the server agrees', async (tab, name, button, endpoint, question, failed, done) => {
  const page = await open(list, {}, as)
  await page.tapAll(tab, button)
  expect(page.has(question)).toBe(true)
  await page.tap('取消')
  expect(sent(endpoint)).toEqual([])
  fail(endpoint, { msg: '' })
  await page.tapAll(button, '确定')
  expect([page.toast, page.has(name)]).toEqual([failed, true])
  fail(endpoint, null)
  await page.tapAll(button, '确定')
  expect([page.toast, page.has(name)]).toEqual([done, false])
})

test.each([
  ['在售中', ['下架']],
  ['已下架', ['修改', '上架']],
  ['调价待审核', []],
])('a store finds %s with the buttons %j', async (tab, buttons) => {
  const page = await openAsStore([
    'appAdminOprBasicInfoSuitEdit',
    'appAdminOprBasicInfoSuitCheck',
    'appAdminOprBasicInfoSuitSell',
    'appAdminOprBasicInfoSuitUnSell',
  ])
  await page.tap(tab)
  const cards = [...document.querySelectorAll('.frame:not(.covered) .group')]
  expect([
    ...new Set(cards.flatMap(card => [...card.querySelectorAll('.acts > *')].map(one => one.textContent))),
  ]).toEqual(buttons)
  expect(page.has('(¥328.00 -> ¥298.00)')).toBe(tab === '调价待审核')
})

test('a store asks for a price of its own, and switches nothing', async () => {
  const page = await openAsStore(['appAdminOprBasicInfoSuitEdit', 'appAdminOprBasicInfoSuitXcxVisible'])
  await page.tapAll('已下架', '小程序可见', '修改')
  expect(page.field('价格：').value).toBe('568')
  fail(editSuitPrice, { msg: '价格过低' })
  await page.type('价格：', '5')
  await page.tap('确定')
  expect([page.toast, page.field('价格：').value, sent(suitChangeShow)]).toEqual(['价格过低', '5', []])
  expect(bodiesOf(editSuitPrice)).toEqual([{ adjustPrice: '5', price: 568, storeId: 34, suitId: 603 }])
})

test('an operator’s store has no say in the mini-program', async () => {
  const page = await openAsStore(['appAdminOprBasicInfoSuitXcxVisible', 'appAdminOprBasicInfoSuitExclusive'], 1)
  expect([page.has('小程序可见'), page.has('新客专享')]).toEqual([false, true])
})

test('new customers get a price first, and the list below learns of it', async () => {
  const page = await open(list, {}, as)
  await page.tapAll('焕新双选套装', '新客专享', '确定')
  expect([page.toast, sent(suitChangeIsNewCustomer)]).toEqual(['价格应大于0', []])
  await page.type('价格：', '12.345')
  await page.tap('确定')
  expect(bodiesOf(suitChangeIsNewCustomer)).toEqual([{ id: 601, isNewCustomer: '1', newCustomerPrice: '12.34' }])
  expect([page.has('新客价格：￥12.34'), isOn('新客专享')]).toEqual([true, true])
  await page.tap('返回')
  expect(isOn('新客专享')).toBe(true)
  await page.tap('新客专享')
  expect([bodiesOf(suitChangeIsNewCustomer)[1], isOn('新客专享')]).toEqual([{ id: 601, isNewCustomer: '0' }, false])
})

test('a switch turns only once the server agrees', async () => {
  const page = await open(detail, { suitId: 601 }, as)
  fail(suitChangeShow, { msg: '' })
  await page.tap('小程序可用')
  expect([page.toast, isOn('小程序可用')]).toEqual(['操作失败', false])
  fail(suitChangeShow, null)
  await page.tap('小程序可用')
  expect([page.toast, isOn('小程序可用'), bodiesOf(suitChangeShow)[1]]).toEqual([
    '操作成功',
    true,
    { id: 601, isMiniAppShow: '1' },
  ])
})

test('a detail names stores and services, and plays what has no picture’s ending', async () => {
  const suitRuleItemList = [
    { goodsName: 'A', itemCount: 2 },
    { goodsName: 'B', itemCount: 1 },
  ]
  const suit = {
    id: 1,
    storeList: [{ storeName: '甲' }, { storeName: '乙' }],
    suitRuleList: [{ name: '任选', maxVal: 3, selectVal: 1, suitRuleItemList }],
    detailImg: '/a.jpeg,/b.PNG,/c.mp4',
  }
  answer(getSuitDetail, () => suit as unknown as Suit)
  const page = await open(detail, { suitId: 1 }, as)
  for (const text of ['【甲】 、【乙】', '规格1：任选【3选1】', '【A *2次】 、【B *1次】', '销售价格：￥0.00']) {
    expect(page.text).toContain(text)
  }
  const media = [...document.querySelectorAll('.media')].map(one => `${one.tagName} ${one.getAttribute('src')}`)
  expect(media).toEqual(['IMG /a.jpeg', 'VIDEO /b.PNG', 'VIDEO /c.mp4'])
})
