import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, open, refuse } from '#demo/kit/testing'
import { getStoreItemCardStatisticsItemDetail } from '@/common/net/generalApi'

test('cards sold show whatever becomes of those consumed, and never beside another month', async () => {
  let refused = 'consume'
  answer(getStoreItemCardStatisticsItemDetail, ({ itemType, date }) =>
    itemType === refused
      ? refuse('系统繁忙')
      : { list: [{ count: (itemType === 'sale' ? 40 : 70) + Number(date.slice(5)) }] },
  )
  const page = await open('pages/projectCardStatistics/history/history', {}, { as: 'storeAdmin' })
  await page.tap('1日')
  expect(page.text).toContain('已售52已消费--')
  refused = ''
  await page.tap('重新加载')
  expect(page.text).toContain('已售52已消费82')
  refused = 'sale'
  await page.tapAll('2026-12', '11月', '确定', '1日')
  expect(page.text).toContain('已售--已消费81')
})
