import { expect, test } from 'vitest'
import { open, sent } from '#demo/kit/testing'
import { getProjectCardList } from '@/common/net/orderApi'

const route = 'pages/serverOrder/chooseProjectCard/chooseProjectCard'

test('hands over one of the member’s cards, told apart by their numbers', async () => {
  const page = await open(route, { memberId: 502, projectId: 7001, cardCardNo: 'XK20260801001' })
  expect(page.has('补水护理套卡套卡') && page.has('深层补水单次卡单卡')).toBe(true)
  await page.scrollDown()
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectCard', expect.objectContaining({ cardNo: 'XK20260801001' })]])
  expect(sent(getProjectCardList)).toEqual([[{ goodsId: '7001', memberId: '502', storeId: '' }]])
})

test('a member without a card for the service leaves the form without one', async () => {
  const page = await open(route, { memberId: 503, projectId: 7001, cardCardNo: 'XK20260801001' })
  expect(page.has('暂无数据')).toBe(true)
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectCard', {}]])
})
