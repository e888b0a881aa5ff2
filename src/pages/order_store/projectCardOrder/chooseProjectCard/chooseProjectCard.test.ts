import { expect, test } from 'vitest'
import { bodiesOf, open } from '#demo/kit/testing'
import { getMemberTreatmentCard } from '@/common/net/generalApi'

const route = 'pages/order_store/projectCardOrder/chooseProjectCard/chooseProjectCard'
const query = { memberId: 502, goodsId: 7001, cardId: 'XK20260801001' }

test('one of the cards that pay for the service is chosen, whatever is searched for meanwhile', async () => {
  const page = await open(route, query)
  expect(page.ticked).toEqual(['补水护理套卡套卡￥1980'])
  await page.tap('深层补水单次卡')
  expect(page.ticked).toEqual(['深层补水单次卡单卡'])
  await page.type('请输入项目卡名称', '套卡')
  await page.tap('搜索')
  await page.scrollDown()
  expect([page.has('单次卡'), page.ticked]).toEqual([false, []])
  await page.tap('确定')
  expect(page.handedBack).toEqual([['selectProjectCard', expect.objectContaining({ cardNo: 'XK20261011007' })]])
  const sent = { memberId: '502', goodsId: '7001', keyword: '' }
  expect(bodiesOf(getMemberTreatmentCard).slice(0, 3)).toEqual([
    { ...sent, pageNum: '1' },
    { ...sent, pageNum: '1', keyword: '套卡' },
    { ...sent, pageNum: '2', keyword: '套卡' },
  ])
})

test('a second tap takes the card back, and the form has none', async () => {
  const page = await open(route, query)
  await page.tapAll('补水护理套卡', '确定')
  expect(page.handedBack).toEqual([['selectProjectCard', {}]])
})
