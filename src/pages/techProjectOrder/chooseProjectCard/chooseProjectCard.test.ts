import { expect, test } from 'vitest'
import { open, sent } from '#demo/kit/testing'
import { getProjecCardOperatorOrStoreList } from '@/common/net/orderApi'

test('hands over the card to sell', async () => {
  const page = await open('pages/techProjectOrder/chooseProjectCard/chooseProjectCard', {
    projectCardId: 502,
    storeId: 35,
  })
  expect(page.has('肩颈畅享时卡时 卡￥2680')).toBe(true)
  await page.type('请输入项目卡名称', '疗程卡')
  await page.tap('搜索')
  await page.tap('肌底焕活疗程卡（含精华导入与舒敏修护，二选一）')
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectProjectCard', expect.objectContaining({ id: 504, salePrice: 3980 })]])
  expect(sent(getProjecCardOperatorOrStoreList).at(-1)).toEqual([
    { pageNum: '1', pageSize: '20', keyword: '疗程卡', source: '1', storeId: '35' },
  ])
})
