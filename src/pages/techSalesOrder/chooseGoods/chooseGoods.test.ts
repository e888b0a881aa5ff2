import { expect, test } from 'vitest'
import { visits } from '#demo/catalogue/goods'
import { fail, open } from '#demo/kit/testing'
import { getGoodsDetail, getGoodsList } from '@/common/net/orderApi'

const route = 'pages/techSalesOrder/chooseGoods/chooseGoods'
const cleanser = { goodsId: 701, goodsSpecId: 70100, name: '50ml', price: 30 }
const large = { goodsId: 701, goodsSpecId: 70101, name: '100ml', price: 45 }

test('hands over how many of each spec are sold, and what they cost', async () => {
  const page = await open(route)
  await page.tap('植萃氨基酸洁面乳')
  expect(page.toast).toBe('请选择商品规格及数量')

  await page.tap('规格选择')
  await page.tap('增加')
  await page.tap('增加')
  await page.tap('增加', 1)
  expect(page.has('￥105') && page.has('50ml x2') && page.has('100ml x1')).toBe(true)
  await page.tap('确定')
  expect(page.has('数量：3合计：105')).toBe(true)

  await page.tap('规格选择')
  await page.type('50ml', '4')
  expect(page.has('￥165')).toBe(true)
  await page.tap('取消')
  await page.tap('确定')
  expect(page.handedBack).toEqual([
    [
      'selectGoods',
      [
        {
          id: 701,
          name: '植萃氨基酸洁面乳',
          number: 3,
          price: 105,
          goodsList: [
            { ...cleanser, goodsNum: 2 },
            { ...large, goodsNum: 1 },
          ],
        },
      ],
    ],
  ])
})

test('a spec is sold between 0 and 999 times', async () => {
  const page = await open(route)
  await page.tap('规格选择')
  await page.tap('减少')
  expect(page.toast).toBe('最少数量为0')
  await page.type('50ml', '9999')
  await page.tap('增加')
  expect(page.toast).toBe('最多数量为999')
  expect(page.has('50ml x999')).toBe(true)
})

test('goods that the form holds come back as they were, until they are unticked or emptied', async () => {
  const { query } = visits[route]!
  const held = query!.selectGoods
  const form = { selectGoods: encodeURIComponent(JSON.stringify(held)) }
  const page = await open(route, form)
  await page.tap('规格选择', 1)
  expect(page.has('￥484') && page.has('15ml无香 x2')).toBe(true)
  await page.tap('确定')
  await page.tap('玻尿酸补水精华')
  await page.tap('玻尿酸补水精华')
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectGoods', held]])

  await open(route, form)
  await page.tap('玻尿酸补水精华')
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectGoods', []]])

  await open(route, form)
  await page.tap('规格选择', 1)
  await page.type('15ml无香', '')
  await page.type('30ml无香', '0')
  await page.tap('确定')
  expect(page.has('数量：')).toBe(false)
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectGoods', []]])
})

test('only goods on the screen are handed over', async () => {
  const page = await open(route, visits[route]!.query)
  await page.type('请输入商品名称', '洁面')
  await page.tap('搜索')
  await page.tap('规格选择')
  await page.tap('增加')
  await page.tap('确定')
  await page.tap('确定')
  expect(page.handedBack).toMatchObject([['selectGoods', [{ id: 701, number: 1 }]]])
})

test('specs that did not come change nothing', async () => {
  fail(getGoodsDetail, { msg: '商品已下架' })
  const page = await open(route, visits[route]!.query)
  await page.tap('规格选择', 1)
  expect(page.has('商品已下架')).toBe(true)
  await page.tap('确定')
  await page.tap('取消')
  expect(page.has('数量：3合计：484')).toBe(true)
})

test('counts that are set while the list loads anew are kept', async () => {
  const page = await open(route)
  fail(getGoodsList, { delay: 500 })
  await page.type('请输入商品名称', '洁面')
  await page.tap('搜索')
  await page.tap('规格选择')
  await page.tap('增加')
  await page.wait(500)
  await page.tap('确定')
  expect(page.has('数量：1合计：30')).toBe(true)
})

test('an answer without goods takes none away from the form', async () => {
  fail(getGoodsList, { sends: 'data null' })
  const page = await open(route, visits[route]!.query)
  await page.tap('确定')
  expect([page.route, page.handedBack]).toEqual([route, []])
})
