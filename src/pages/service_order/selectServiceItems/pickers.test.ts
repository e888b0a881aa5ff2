import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getStoreAllGoods } from '@/common/net/orderApi'

const folder = 'pages/service_order'
const selectList = [{ id: 8003, goodsId: 7003, goodsName: '眼周护理', price: 168, terracePrice: 138, num: 2 }]
const search = '请输入服务项目名称'

const openServices = () =>
  open(`${folder}/selectServiceItems/selectServiceItems`, { storeId: 34, selectList, orderSource: 'meituan' })

test('services stay chosen while a search hides them; a part of a whole chooses nothing', async () => {
  const page = await openServices()
  expect([page.field('眼周护理数量').value, page.has('已选服务项目1，总价格¥276.00')]).toEqual(['2', true])
  await page.type(search, '足')
  await page.tap('搜索')
  await page.type('足部舒压数量', '0.5')
  expect(page.has('已选服务项目1')).toBe(true)
  await page.type('足部舒压数量', '3')
  await page.tap('上架')
  await page.tap('确定')
  expect(page.handedBack).toMatchObject([
    [
      'serviceList',
      [
        { goodsId: 7003, num: 2 },
        { goodsId: 7015, num: 3 },
      ],
    ],
  ])
  expect(bodiesOf(getStoreAllGoods).map(({ keyword, status, orderSource }) => [keyword, status, orderSource])).toEqual([
    ['', '2', 'meituan'],
    ['足', '2', 'meituan'],
    ['足', '0', 'meituan'],
  ])
})

test('全选 takes what is listed, with the counts that it has, and 重置 nothing', async () => {
  const page = await openServices()
  await page.type(search, '护理')
  await page.tapAll('搜索', '全选')
  const listed = page.text.match(/价格：/g)!.length
  expect([page.has(`已选服务项目${listed}`), page.field('眼周护理数量').value]).toEqual([true, '2'])
  expect(page.field('深层补水护理数量').value).toBe('1')
  await page.tap('全选')
  expect(page.has('已选服务项目0，总价格¥0.00')).toBe(true)

  await page.type('深层补水护理数量', '4')
  await page.type(search, '足部舒压')
  await page.tap('搜索')
  const isAll = () => page.find('全选').closest('button')!.getAttribute('aria-pressed')
  await page.type('足部舒压数量', '3')
  expect([page.has('已选服务项目2'), isAll()]).toEqual([true, 'false'])
  await page.tap('全选')
  expect([page.has('已选服务项目1，'), page.field('足部舒压数量').value, isAll()]).toEqual([true, '3', 'true'])
  await page.type(search, '')
  await page.tap('搜索')
  await page.type('深层补水护理数量', '1')
  await page.tapAll('重置', '确定')
  expect(page.handedBack).toEqual([['serviceList', []]])
})

test('a list that didn’t come takes nothing away', async () => {
  fail(getStoreAllGoods, { msg: '系统繁忙' })
  const page = await openServices()
  await page.tapAll('全选', '确定')
  expect(page.handedBack).toMatchObject([['serviceList', [{ goodsId: 7003, num: 2 }]]])
})

test('one suit is chosen, and without one the page stays', async () => {
  const page = await open(`${folder}/selectServiceItems/selectSuit`, { storeId: 34, selectSuitData: { id: 601 } })
  expect(page.ticked).toEqual([expect.stringContaining('焕新双选套装')])
  expect(page.has('冬日暖养套装')).toBe(false)
  await page.tapAll('重置', '确定')
  expect([page.toast, page.handedBack]).toEqual(['请勾选套装', []])
  await page.tapAll('初次体验套装', '初次体验套装', '确定')
  expect(page.handedBack).toMatchObject([['selectSuitData', { id: 602, salePrice: 99 }]])
})

test('each rule of a suit takes exactly as many services as it says, handed back in the suit’s order', async () => {
  const page = await open(`${folder}/selectSpec`, { suitId: 601, selectSuitSpec: [{ id: 60113 }] })
  await page.tap('确定')
  expect(page.toast).toBe('面部选中数量不足，请继续选择')
  await page.tapAll('眼周护理', '深层补水护理')
  expect([page.toast, page.ticked.length]).toEqual(['面部最多可选2件', 2])
  await page.tapAll('舒敏修护', '深层补水护理', '确定')
  expect(page.toast).toBe('身体选中数量不足，请继续选择')
  await page.tapAll('热石背部放松', '确定')
  expect(page.handedBack).toMatchObject([['selectSuitSpec', [{ itemId: 7001 }, { itemId: 7003 }, { itemId: 7012 }]]])
})
