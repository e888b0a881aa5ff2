import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import { getStoreItemCardStatisticsItemDetail, getTreatmentCardDetailStatistics } from '@/common/net/generalApi'

const summary = 'pages/projectCardStatistics/projectCardStatistics'

test('cards that were sold, and those that were consumed: each period begins with the sold ones', async () => {
  const card = {
    id: 1,
    name: '十次卡',
    customerNickname: '林晓燕',
    customerMobilePhone: '13857126604',
    residueCount: 7,
  }
  answer(getTreatmentCardDetailStatistics, () => ({ records: [{ ...card, salePrice: 1288.8 }, { id: 2 }], total: 2 }))
  const page = await open(summary)
  expect(page.text).toContain('已售十次卡会员名称：林晓燕卡价格：￥1288.8会员名称：卡价格：￥0.00')
  await page.tapAll('已消费', '已消费')
  expect(page.text).toContain(
    '已消费十次卡会员名称：林晓燕联系电话：13857126604剩余次数：7￥1288.8会员名称：联系电话：剩余次数：0￥0.00',
  )
  await page.tap('年')
  expect(page.has('剩余次数')).toBe(false)
  expect(bodiesOf(getTreatmentCardDetailStatistics)).toEqual([
    { pageNum: '1', dateType: '0', type: '0' },
    { pageNum: '1', dateType: '0', type: '1' },
    { pageNum: '1', dateType: '3', type: '0' },
  ])
})

test('a month has both lines, or says that it failed', async () => {
  answer(getStoreItemCardStatisticsItemDetail, ({ itemType }) => ({
    list: [{ count: 1 }, { count: itemType === 'sale' ? 3 : 2 }],
  }))
  const page = await open(summary)
  await page.tapAll('明细统计', '2日')
  expect(page.text).toContain('已售3已消费2')
  fail(getStoreItemCardStatisticsItemDetail, { msg: '系统繁忙' })
  await page.tapAll('2026-12', '11月', '确定')
  expect([page.has('重新加载'), page.has('已售')]).toEqual([true, false])
  const asked = bodiesOf(getStoreItemCardStatisticsItemDetail)
  expect(asked.map(({ itemType, date }) => `${itemType} ${date}`)).toEqual([
    'sale 2026-12',
    'consume 2026-12',
    'sale 2026-11',
    'consume 2026-11',
  ])
})
