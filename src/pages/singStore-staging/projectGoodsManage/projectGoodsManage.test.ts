import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { accounts } from '#demo/staff/people'
import { priceText } from '@/business/catalogue/goods'
import {
  cosmeticsUpDown,
  findGoodsStatistics,
  getAppQrCode,
  getGoodsFindPage,
  goodsDelete,
  goodsSpecFindList,
} from '@/common/net/generalApi'
import { goBack } from '@/shell'

const folder = 'pages/singStore-staging/projectGoodsManage'
const route = `${folder}/projectGoodsManage`
const detail = `${folder}/projectGoodsDetails/projectGoodsDetails`

test.each([
  [[10, 1, 10], '¥10 , ¥1'],
  [[], ''],
  [undefined, '¥0'],
])('prices of %s read %s', (prices, text) => expect(priceText(prices?.map(goodsPrice => ({ goodsPrice })))).toBe(text))

test('search, tabs and filter narrow the rows and their counts alike', async () => {
  const page = await open(route)
  expect(page.has('共16个商品，已上架15｜未上架1')).toBe(true)
  await page.type('搜索商品名称', '精华')
  await page.tapAll('搜索', '已上架', '筛选', '护肤', '确认')
  expect([page.has('共2个商品，已上架2｜未上架0'), page.has('肌底修护冻干粉精华液')]).toEqual([true, true])
  const about = { pageSize: 30, keyword: '精华', isSale: '1', categoryName: '护肤', storeId: 34 }
  expect(bodiesOf(findGoodsStatistics).at(-1)).toEqual(about)
  expect(bodiesOf(getGoodsFindPage).at(-1)).toEqual({ ...about, pageNo: 1 })

  await page.tap('筛选')
  expect([page.ticked, page.has('停用类目')]).toEqual([['已上架', '护肤'], false])
  await page.tapAll('未上架', '取消', '筛选', '未上架', '确认')
  expect(page.has('暂无商品')).toBe(true)
  expect(bodiesOf(getGoodsFindPage).at(-1)).toMatchObject({ isSale: '0', categoryName: '护肤' })
})

const offered = ['更多操作', '上架', '下架', '分享']
test.each([
  ['a store has its own', 702, [], 0, ['更多操作', '下架', '分享'], ['编辑', '删除']],
  ['what waits for the shelf', 716, [], 0, ['更多操作', '上架', '分享'], ['编辑', '删除']],
  ['the company made it', 703, [], 0, ['更多操作', '下架', '分享'], ['删除']],
  ['nor may it be deleted', 703, ['singStoreGoodsDelete'], 0, ['下架', '分享'], []],
  ['for operators', 702, ['singStoreGoodsUndercarriage'], 1, ['更多操作'], ['编辑', '删除']],
])('its page offers what the user may do: %s', async (_, id, missing, storeOperatorFlag, buttons, more) => {
  const account = accounts.find(3001)!
  const permissions = account.permissions!.filter(code => !missing.includes(code))
  Object.assign(account, { storeOperatorFlag, permissions })
  const page = await open(detail, { id: `${id}` })
  const foot = () => [...document.querySelectorAll('.foot button')].map(button => button.textContent!.trim())
  expect(offered.filter(name => foot().includes(name))).toEqual(buttons)
  if (more.length) await page.tap('更多操作')
  expect(['编辑', '删除'].filter(name => page.has(name))).toEqual(more)
})

test('from the shelf and back, in a list and on its page', async () => {
  const page = await open(route)
  await page.tap('下架')
  expect(page.text).toContain('温馨提示确定下架')
  await page.tap('确定')
  expect([page.toast, page.has('已上架14｜未上架2')]).toEqual(['下架成功！', true])

  await page.tap('植萃氨基酸洁面乳')
  await page.tap('上架')
  expect(page.text).toContain('温馨提示是否确定上架')
  fail(cosmeticsUpDown, { msg: '库存不足' })
  await page.tap('确定')
  expect(page.toast).toBe('库存不足')
  fail(cosmeticsUpDown, null)
  await page.tapAll('上架', '确定')
  expect([page.toast, page.has('下架')]).toEqual(['上架成功！', true])
  expect(bodiesOf(cosmeticsUpDown)).toEqual(['0', '1', '1'].map(isSale => ({ ids: [701], isSale })))
  goBack()
  await page.settle()
  expect(page.has('已上架15｜未上架1')).toBe(true)
})

test('a poster has the prices behind its own ¥', async () => {
  const page = await open(detail, { id: '714' })
  await page.tap('分享')
  expect(bodiesOf(getAppQrCode)).toEqual([{ shareType: '0', shareId: '714', shareStoreId: '34', techId: '' }])
  expect(page.has('售卖价：¥10 , ¥1')).toBe(true)
})

test('deleted goods close their page at once', async () => {
  const page = await open(detail, { id: '702' })
  await page.tapAll('更多操作', '删除')
  expect(page.text).toContain('是否确认删除此数据?')
  await page.tap('确定')
  expect([page.route, page.toast, bodiesOf(goodsDelete)]).toEqual(['pages/opener', '删除成功！', ['702']])
})

test.each([
  [
    'several specs',
    702,
    ['固定提成', '[容量-15ml、30ml]，[香型-无香、玫瑰]', '15ml/玫瑰价格：¥138｜提成：12元', '原价-'],
  ],
  ['a share of the price', 714, ['百分比', '青柚/两件价格：¥10｜提成：8%', '商品类目身体乳']],
  ['specs of an older record', 715, ['红/21cm价格：¥36']],
  ['no specs', 716, ['未上架', '售卖价：', '价格设置-', '商品类目停用类目']],
])('goods with %s', async (_, id, texts) => {
  const page = await open(detail, { id: `${id}` })
  expect(texts.filter(text => !page.text.replaceAll(' ', '').includes(text.replaceAll(' ', '')))).toEqual([])
  expect(sent(goodsSpecFindList)).toHaveLength(id === 716 ? 0 : 1)
})
