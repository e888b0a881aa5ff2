import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import {
  examinationPassed,
  getAppQrCode,
  getGoodsFindPageBean,
  goodsDelete,
  goodsDetail,
  goodsSetMiniAppShow,
  goodsUpDown,
  goodsUpdatePrices,
} from '@/common/net/generalApi'
import { write } from '@/shell'

const list = 'pages/cosmeticsManagement/cosmeticsManagement'
const detail = 'pages/cosmeticsManagement/cosmeticsDetails/cosmeticsDetails'
const editor = 'pages/cosmeticsManagement/cosmeticsModify/cosmeticsModify'
const company = { as: 'companyAdmin' } as const

test('what waits for review is decided on, and not changed before', async () => {
  const page = await open(list, {}, company)
  await page.tap('审核中')
  expect([page.has('删除'), page.has('修改')]).toEqual([false, false])
  await page.tap('小程序可见')
  expect([page.toast, sent(goodsSetMiniAppShow)]).toEqual(['审核中', []])
  await page.tapAll('同意', '确定')
  expect([page.toast, sent(examinationPassed).length]).toEqual(['同意成功', 1])
  const asked = bodiesOf(getGoodsFindPageBean) as { isSale?: string; examineStatus?: string }[]
  expect(asked.map(({ isSale, examineStatus }) => [isSale, examineStatus])).toEqual([
    ['1', undefined],
    [undefined, '1'],
    [undefined, '1'],
  ])
})

test('cosmetics go off sale and are hidden only after a yes', async () => {
  const page = await open(list, {}, company)
  await page.type('商品名称', '洁面')
  await page.tapAll('搜索', '小程序可见', '取消')
  expect(sent(goodsSetMiniAppShow)).toEqual([])
  await page.tap('小程序可见')
  expect(page.has('确认在小程序不显示该化妆品？')).toBe(true)
  await page.tapAll('确定', '上架', '确定')
  expect([bodiesOf(goodsSetMiniAppShow), bodiesOf(goodsUpDown), page.toast, page.has('洁面乳')]).toEqual([
    [{ id: 701, isMiniAppShow: '0' }],
    [{ id: 701, isSale: 0 }],
    '下架成功',
    false,
  ])
})

test('a store only looks', async () => {
  const page = await open(list)
  await page.tapAll('小程序可见', '上架')
  expect(['审核中', '删除', '修改', '确定'].map(page.has)).toEqual([false, false, false, false])
  expect(page.has('¥30.00～45.00')).toBe(true)
  write('userInfo', { storeOperatorFlag: 1 })
  await page.tap('已下架')
  expect(['小程序可见', '上架', '销售提成：¥0.00'].map(page.has)).toEqual([false, true, true])
})

test('all specs are saved, those that are marked at one price', async () => {
  const page = await open(editor, { goodsId: 702 }, company)
  await page.tapAll('多选', '批量设置价格')
  expect(page.toast).toBe('请选择修改的规格')
  await page.tapAll('选择规格1', '选择规格3', '批量设置价格', '确定')
  expect(page.toast).toBe('请输入金额')
  await page.type('请输入金额', '88.888')
  await page.tap('确定')
  await page.type('售卖价', '0')
  await page.tapAll('规格1', '保存')
  expect([page.toast, sent(goodsUpdatePrices)]).toEqual(['售卖价为必填，且大于0', []])
  await page.type('售卖价', 'a5')
  await page.type('库存量', '')
  fail(goodsUpdatePrices, { msg: '系统繁忙' })
  await page.tap('保存')
  expect([page.toast, page.field('售卖价').value]).toEqual(['系统繁忙', '5'])
  fail(goodsUpdatePrices, null)
  await page.tap('保存')
  expect(bodiesOf(goodsUpdatePrices).at(-1)).toEqual([
    { id: 70200, goodsPrice: '5', specStock: 0 },
    { id: 70201, goodsPrice: 138, specStock: expect.any(Number) },
    { id: 70202, goodsPrice: '88.88', specStock: expect.any(Number) },
    { id: 70203, goodsPrice: 238, specStock: expect.any(Number) },
  ])
  expect([page.toast, page.route]).toEqual(['修改成功', editor])
  await page.wait(1500)
  expect(page.route).toBe('pages/opener')
})

test('all marks make the one for all', async () => {
  const page = await open(editor, { goodsId: 701 }, company)
  await page.tapAll('多选', '选择规格1')
  expect(page.ticked).toEqual([''])
  await page.tap('选择规格2')
  expect(page.ticked).toEqual(['设置价格', '', ''])
  await page.tap('设置价格')
  expect(page.ticked).toEqual([])
})

test('films play, and the poster takes a picture', async () => {
  answer(goodsDetail, () => ({
    id: 701,
    name: '洁面乳',
    imageUrl: 'main.png',
    goodsImages: [{ type: 'video', originalImageUrl: 'film' }, { originalImageUrl: 'picture.png' }],
    appDetailShowWay: '0',
    goodsDetail: { appDetail: 'a.jpg;;b.mp4' },
  }))
  fail(getAppQrCode, { delay: 3000 })
  const page = await open(detail, { goodsId: 701 }, company)
  await page.tap('分享')
  expect(page.toast).toBe('')
  await page.wait(3000)
  const sources = (of: string) =>
    [...document.querySelectorAll<HTMLImageElement>(of)].map(one => one.getAttribute('src'))
  const still = '?x-oss-process=video/snapshot,t_2000,f_jpg,w_0,h_0,m_fast,ar_auto'
  expect(sources('.frame:not(.covered) section img').filter((src, at, all) => all.indexOf(src) === at)).toEqual([
    `film${still}`,
    'picture.png',
    'a.jpg',
    `b.mp4${still}`,
  ])
  await page.tap('分享')
  expect(sources('.sheet img')[0]).toBe('picture.png')
})

test('only a 1 says that cosmetics are gone', async () => {
  answer(goodsDelete, () => 0)
  const page = await open(list, {}, company)
  await page.tapAll('删除', '确定')
  expect([sent(goodsDelete).length, page.toast]).toEqual([1, '删除失败'])
})
