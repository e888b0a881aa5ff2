import { expect, test } from 'vitest'
import { open, sent } from '#demo/kit/testing'
import { getStoreAllGoods } from '@/common/net/orderApi'

const route = 'pages/serverOrder/chooseServerProject/chooseServerProject'

test.each([
  ['the listing', { projectId: 8002 }, { id: 8002 }],
  ['the service item, where the form has no listing', { projectId: '', goodsId: 7003 }, { goodsId: 7003 }],
  ['the listing rather than the item', { projectId: 8002, goodsId: 7003 }, { id: 8002 }],
  ['nothing', {}, null],
])('marks %s that the form holds', async (_, query, service) => {
  const page = await open(route, query)
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectProject', service ? expect.objectContaining(service) : {}]])
})

test('lists what the form’s store offers, else the own one', async () => {
  const page = await open(route, { storeId: 35 })
  expect(page.has('深层补水护理(30分钟)') && page.has('清洁焕亮护理(0分钟)')).toBe(true)
  await open(route, { storeId: '' })
  expect(sent(getStoreAllGoods)).toMatchObject([[{ storeId: '35' }], [{ storeId: '34' }]])
})
