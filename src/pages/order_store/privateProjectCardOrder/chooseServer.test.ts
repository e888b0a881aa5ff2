import { expect, test } from 'vitest'
import { answer, fail, open } from '#demo/kit/testing'
import { getStoreAllGoods } from '@/common/net/orderApi'

const route = 'pages/order_store/privateProjectCardOrder/chooseServer'
const held = { goodName: '眼周护理', goodsId: 7003, price: 168, itemCount: 8, sendCount: 2 }
const query = { selectService: [held], storeId: 34 }

test('a count ticks its service, none unticks it, and a tick needs one', async () => {
  const page = await open(route, query)
  await page.type('深层补水护理赠送', '1')
  expect(page.ticked).toEqual(['深层补水护理', '眼周护理'])
  await page.type('眼周护理次数', '')
  expect(page.ticked).toEqual(['深层补水护理', '眼周护理'])
  await page.type('眼周护理赠送', '0')
  expect(page.ticked).toEqual(['深层补水护理'])
  await page.tap('眼周护理')
  await page.tap('确定')
  expect([page.toast, page.handedBack]).toEqual(['请输入次数', []])

  await page.type('眼周护理次数', '9999')
  await page.tapAll('眼周护理', '眼周护理', '确定')
  expect(page.handedBack).toEqual([
    [
      'selectService',
      [
        { goodName: '深层补水护理', goodsId: 7001, price: expect.any(Number), itemCount: 0, sendCount: 1 },
        { ...held, price: expect.any(Number), itemCount: 9999, sendCount: 0 },
      ],
    ],
  ])
})

test.each([
  ['a search hides it', async () => {}, '深层', [held]],
  ['the list didn’t come', async () => fail(getStoreAllGoods, { msg: '系统繁忙' }), '', [held]],
  ['the store offers nothing', async () => answer(getStoreAllGoods, () => ({ records: [], total: 0 })), '', []],
])('where %s, the form gets back what it holds, unless the store has none', async (_, prepare, keyword, services) => {
  await prepare()
  const page = await open(route, query)
  if (keyword) {
    await page.type('请输入商品名称', keyword)
    await page.tap('搜索')
    expect(page.has('眼周护理')).toBe(false)
  }
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectService', services]])
})
