/*
 * Drives the promotion pages as a companyAdmin: one test takes a promotion through publishing,
 * passing and ending, the other checks where an opened picture lies.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a promotion, opened by its route, is published, passed and ended', async () => {
  const { page, tap, type, see, faults } = await start({ as: 'companyAdmin', route: 'pages/activity/activity' })
  // The locator is looked up anew on each use, so it still fits after the search and each change
  // of state.
  const card = page.locator('article', { hasText: '新年注册送 50 元现金券' })
  await type('请输入活动名称', '新年注册')
  await tap('搜索')
  for (const [step, done, state] of [
    ['发布', '已发布', '待审核'],
    ['通过', '已通过', '上线中'],
    ['结束', '已结束', '已结束'],
  ] as const) {
    await card.getByRole('button', { name: step, exact: true }).tap()
    await see(done)
    await card.locator('.state', { hasText: state }).waitFor()
    // the next button lies where this one did, and takes no hurried second tap
    await page.locator('.toast').waitFor({ state: 'hidden' })
  }
  // An ended promotion offers no further step.
  expect(await card.locator('.btn').count()).toBe(0)
  await card.tap()
  await see('活动权重')
  await see('已结束')
  expect(faults).toEqual([])
})

test('a picture of an activity opens in the middle of the screen', async () => {
  const route = 'pages/awardActivities/details/details'
  const { page, tap } = await start({ as: 'companyAdmin', route, query: { id: 1301 } })
  await tap('查看图片')
  const { y, height } = (await page.locator('.van-image-preview img').boundingBox())!
  // The screen is 844 high, so the middle is 422; precision 0 allows less than half a pixel of
  // difference.
  expect(y + height / 2).toBeCloseTo(844 / 2, 0)
})
