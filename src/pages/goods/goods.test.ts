import { expect, test } from 'vitest'
import { serviceTypes } from '#demo/catalogue/catalogueServices'
import { bodiesOf, open, sent } from '#demo/kit/testing'
import { getServiceItemType, getStoreGoodsList, updateStoreGoodsSale } from '@/common/net/generalApi'

const ofStore = { manageType: 'store', storeId: 34 }

test('all types are searched and sorted at once, each label with a direction of its own', async () => {
  serviceTypes.rows.splice(3)
  const page = await open('pages/goods/goods', ofStore, { as: 'companyAdmin' })
  const types = 4
  expect([sent(getServiceItemType).length, sent(getStoreGoodsList).length]).toEqual([1, types])
  const sorts = async (name: string) => {
    await page.tap(name)
    const asked = sent(getStoreGoodsList).slice(-types) as unknown as { sort: string }[][]
    return new Set(asked.map(all => all.at(-1)?.sort))
  }
  for (const [name, sort] of [
    ['评论数', '4'],
    ['评论数', '3'],
    ['订单数', '2'],
    ['评论数', '4'],
  ] as const)
    expect(await sorts(name)).toEqual(new Set([sort]))
  const before = sent(getStoreGoodsList).length
  await page.tap('身体护理')
  expect(sent(getStoreGoodsList)).toHaveLength(before)
})

test('what the button says is what is done', async () => {
  const page = await open('pages/goods/goods', ofStore, { as: 'companyAdmin' })
  await page.tapAll('下架')
  expect(page.text).toContain('确定下架')
  await page.tap('确定')
  expect([bodiesOf(updateStoreGoodsSale), page.toast]).toEqual([[{ id: 8001, status: '0' }], '操作成功！'])
  await page.tapAll('上架', '确定')
  expect(bodiesOf(updateStoreGoodsSale).at(-1)).toEqual({ id: 8001, status: '2' })
})

test.each([
  [{ goods: { id: 8001 }, manageType: 'store' }],
  [{ goods: { id: 7001 } }],
  [{ goods: '%7B%22id%22%3A7001%7D' }],
])('opened with %o the page tells the item whole', async query => {
  const page = await open('pages/goods/goodsDetails/goodsDetails', query, { as: 'companyAdmin' })
  for (const text of ['¥ 398', '售卖中', '服务名称：深层补水护理', '服务时长：30.5分钟'])
    expect(page.text).toContain(text)
  await page.tap('配件耗材')
  expect(page.text).toContain('步骤2：操作时长20.5分钟水光导入手柄玻尿酸原液描述：')
})
