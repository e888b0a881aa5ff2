/*
 * Follows requests of stores through the approval pages as a companyAdmin. The first test decides
 * two of them and looks for each under its outcome; the second checks that a scrolled list starts
 * from its count again after a change of state.
 */
import { test } from 'vitest'
import { start } from './app'

test('of what stores ask for one is approved and one refused, and both are found where they belong', async ({
  expect,
}) => {
  const { page, tap, see, faults } = await start({ as: 'companyAdmin', route: 'pages/home/home' })
  await tap('我的任务')
  await page.getByText('待我审批').tap()
  await see('待我审核')
  const cards = page.locator('.frame:not(.covered) article')
  const decide = async (title: string, button: string, done: string) => {
    // Several requests may share a title, so the check is for one card fewer and not for none.
    const before = await cards.filter({ hasText: title }).count()
    await cards.filter({ hasText: title }).first().getByText(button).tap()
    await tap('确定')
    await page.getByText(done, { exact: true }).waitFor()
    // Polled, because the list may still show the decided card when the message appears.
    await expect.poll(() => cards.filter({ hasText: title }).count()).toBe(before - 1)
  }
  // count() doesn't wait, so without this the first decision could count an empty list.
  await cards.first().waitFor()
  await decide('优惠 60 元', '同意申请', '已同意')
  await decide('冬日焕新套装', '拒绝申请', '已拒绝')

  // The Swedish locale writes dates as year-month-day, such as 2030-01-05, the form the cards
  // show.
  const today = new Date().toLocaleDateString('sv')
  const decidedToday = (title: string) =>
    cards
      .filter({ hasText: title })
      .filter({ hasText: `审核时间：${today}` })
      .first()
      .waitFor()
  await tap('审核通过')
  await decidedToday('优惠 60 元')
  await tap('审核拒绝')
  await decidedToday('冬日焕新套装')
  expect(faults).toEqual([])
})

test('another state of a store’s requests is read from its count on', async ({ expect }) => {
  const { page, tap, see, faults } = await start({
    as: 'companyAdmin',
    route: 'pages/storeManage/examine',
    query: { storeId: 34 },
  })
  await see('共20条')
  const top = page.locator('.frame:not(.covered)')
  // Scrolls to the ninth card, so that the change of state happens away from the top.
  await top.locator('article').nth(8).scrollIntoViewIfNeeded()
  await tap('待审批')
  const count = top.getByText('共13条')
  await count.waitFor()
  const strip = (await top.locator('.stay').boundingBox())!
  // The count must lie wholly below the strip that stays in place, not hidden under it.
  expect((await count.boundingBox())!.y).toBeGreaterThanOrEqual(strip.y + strip.height)
  expect(faults).toEqual([])
})
