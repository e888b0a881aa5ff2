import { expect, test } from 'vitest'
import { bodiesOf, open } from '#demo/kit/testing'
import { getMemberData } from '@/common/net/generalApi'
import { faultOf, noBounds } from './ranges'

test.each([
  [{}, undefined],
  [{ minConsumeAmount: '900', maxConsumeAmount: '1000' }, undefined],
  [{ minConsumeAmount: 500, maxConsumeAmount: '500' }, undefined],
  [{ minCardCount: '9' }, undefined],
  [
    { minGoodsAmount: '1000', maxGoodsAmount: '900', minReviewCount: '2', maxReviewCount: '1' },
    '商品金额最高数值应大于最低数值',
  ],
])('%j: %s', (bounds, fault) => expect(faultOf({ ...noBounds(), ...bounds })).toBe(fault))

test.each([
  ['pages/memberdata/memberdata', 'companyAdmin', '确定', '清空'],
  ['pages/memberDataMgt/memberDataMgt', 'storeAdmin', '确认', '清除'],
] as const)('%s lists those within the bounds', async (route, as, confirm, clear) => {
  const page = await open(route, {}, { as })
  await page.tap('筛选')
  await page.tap('500-1000')
  await page.type('最低数值', '1200')
  expect(page.ticked).toEqual([])
  await page.tap(confirm)
  expect([page.toast, bodiesOf(getMemberData).length]).toEqual(['消费金额最高数值应大于最低数值', 1])
  await page.type('最低数值', '600')
  await page.tap(confirm)
  const { current, minConsumeAmount, maxConsumeAmount, minCardCount, keyWord } = bodiesOf(getMemberData).at(-1)!
  expect([`${current}`, minConsumeAmount, maxConsumeAmount, minCardCount, keyWord]).toEqual([
    '1',
    '600',
    '1000',
    '',
    undefined,
  ])
  await page.tap('筛选')
  await page.tap(clear)
  expect(bodiesOf(getMemberData)).toHaveLength(2)
})
