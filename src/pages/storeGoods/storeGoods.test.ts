import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, refuse, sent } from '#demo/kit/testing'
import {
  deleteServiceGoods,
  editCompanyServiceGoods,
  editServiceGoods,
  getCompanyServiceGoodsDetail,
  getServiceGoodsList,
  getStoreGoods,
  updateServiceGoodsSale,
} from '@/common/net/generalApi'
import { write } from '@/shell'

const list = 'pages/storeGoods/storeGoods'
const company = { as: 'companyAdmin' } as const

test('the company narrows its list, and only a confirmed choice counts', async () => {
  const page = await open(list, { storeId: 34 }, company)
  await page.tapAll('价格', '降序', '关闭')
  expect(bodiesOf(getServiceGoodsList)).toEqual([{ pageNum: '1', keywords: '' }])
  await page.tapAll('价格', '降序', '确定', '类型', '身体护理', '确定', '状态', '已上架', '确定')
  const all = { pageNum: '1', keywords: '', typeIds: '812', isSale: '1', sortColumn: 'price', sortType: 'desc' }
  expect(bodiesOf(getServiceGoodsList).at(-1)).toEqual(all)
  await page.tapAll('降序', '重置')
  expect(bodiesOf(getServiceGoodsList).at(-1)).toEqual({ pageNum: '1', keywords: '', typeIds: '812', isSale: '1' })
})

test('an item is taken off the shelf and deleted where it stands', async () => {
  const page = await open(list, {}, company)
  const asked = sent(getServiceGoodsList).length
  await page.tapAll('下架', '确定')
  expect([bodiesOf(updateServiceGoodsSale), page.toast, page.has('已下架')]).toEqual([
    [{ id: 7001, isSale: 0 }],
    '操作成功',
    true,
  ])
  await page.tapAll('删除', '确定')
  expect([sent(deleteServiceGoods)[0]![0], page.toast, page.has('深层补水护理')]).toEqual(['7001', '删除成功', false])
  expect(sent(getServiceGoodsList)).toHaveLength(asked)
})

test('a new price sends the company’s item whole, and nothing without it', async () => {
  const page = await open(list, {}, company)
  fail(getCompanyServiceGoodsDetail, { msg: '系统繁忙' })
  await page.tap('修改')
  await page.type('价格：', '1300')
  await page.tap('确定')
  expect([page.toast, sent(editCompanyServiceGoods)]).toEqual(['系统繁忙', []])
  fail(getCompanyServiceGoodsDetail, null)
  await page.tap('确定')
  const [body] = bodiesOf(editCompanyServiceGoods)
  expect(body).toMatchObject({ commissionMode: '0', goods: { id: 7001, price: '1300' }, serviceTypeIds: [811] })
  expect([body!.steps!.length, page.toast, page.has('¥ 1300')]).toEqual([2, '操作成功', true])
})

test('a store changes its own entries; a refused price stays to be corrected', async () => {
  const page = await open(list, { storeId: 34 })
  expect(page.has('修改')).toBe(false)
  const codes = ['Edit', 'Sell', 'UnSell'].map(what => `appAdminOprBasicInfoServiceProject${what}`)
  write('Permissions', codes)
  await page.tapAll('状态', '已下架', '确定')
  expect(bodiesOf(getStoreGoods).at(-1)).toEqual({
    pageNo: '1',
    pageSize: '10',
    storeId: '34',
    keyword: '',
    sort: '',
    status: '0',
  })
  fail(editServiceGoods, { msg: '价格有误' })
  await page.tap('修改')
  await page.type('价格：', 'x')
  await page.tap('确定')
  expect([page.toast, page.field('价格：').value]).toEqual(['价格有误', 'x'])
  fail(editServiceGoods, null)
  await page.tapAll('取消', '上架', '确定')
  expect([bodiesOf(editServiceGoods).at(-1), page.toast]).toEqual([{ id: expect.any(Number), status: '2' }, '操作成功'])
})

test.each([
  [1, '价格过高', true],
  [500, '操作失败', true],
  [200, '操作成功', false],
])('the company’s price is answered by code %i: %s', async (code, said, stays) => {
  answer(editCompanyServiceGoods, () => refuse(code === 1 ? said : '', code))
  const page = await open(list, {}, company)
  await page.tapAll('修改', '确定')
  expect([page.toast, page.has('取消')]).toEqual([said, stays])
})
