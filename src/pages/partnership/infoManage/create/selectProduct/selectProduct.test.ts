import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'

const picker = (query: Record<string, unknown>) =>
  open('pages/partnership/infoManage/create/selectProduct/selectProduct', query, { as: 'companyAdmin' })
const held = [
  { id: 7001, types: 'service', incomeData: '10', ids: 7011 },
  // no service has this id, but a card does
  { id: 501, types: 'service', incomeData: '12', ids: 7012 },
]

test('another tab drops what was ticked by hand, not what the page below has', async () => {
  const page = await picker({ name: '指定产品分成', ids: held })
  expect([page.ticked.length, page.field('分成比例').value]).toEqual([1, '10'])
  await page.tapAll('眼周护理', '项目卡')
  expect([page.ticked, page.has('已选 2件')]).toEqual([[], true])
  await page.tapAll('十次卡', '确定')
  const [, rows, name] = page.handedBack[0] as [string, { id: number; type: string; ids?: number }[], string]
  expect(name).toBe('指定产品分成')
  expect(rows.map(({ id, type, ids }) => [id, type, ids])).toEqual([
    [7001, 'service', 7011],
    [501, 'service', 7012],
    [503, 'card', undefined],
  ])
})

test('unticked and ticked again, a product keeps its place and value', async () => {
  const page = await picker({ name: '指定产品', ids: held })
  await page.tapAll('深层补水护理', '深层补水护理', '确定')
  expect(page.handedBack[0]![1]).toContainEqual(expect.objectContaining({ id: 7001, ids: 7011, incomeData: '10' }))
})

test('a value ticks its product; in batch mode all that are ticked get the same', async () => {
  const page = await picker({ name: '自选合伙产品' })
  await page.type('最低可享折扣', '9')
  await page.type('最低可享折扣', '')
  expect(page.has('已选 1件')).toBe(true)
  await page.tapAll('眼周护理', '批量设置')
  await page.type('最低可享折扣', '8')
  await page.tapAll('全选', '取消批量设置', '确定')
  const rows = page.handedBack[0]![1] as { minDiscount: string }[]
  expect(rows.map(({ minDiscount }) => minDiscount)).toEqual(['8', '8', ...Array(8).fill('')])
})
