/*
 * Covers three separate jobs around customers: a bulk change of their technician, the monthly
 * roster and the result of a return visit. Each test starts on its own page.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a store hands thirty customers, chosen over three pages, to another technician', async () => {
  const { page, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/customerList/customerList' })
  await tap('选择')
  const ticks = page.locator('article button[aria-label^="选择"]')
  // Each tap waits for its tick to exist and scrolls to it, which brings in the later pages.
  // Ticked cards must keep a label that starts with 选择, because nth counts them too.
  for (let at = 0; at < 30; at++) await ticks.nth(at).tap()
  await tap('管理', '修改选中的 30 位顾客归属美容师', '陈思雨', '确定')
  await see('批量修改美容师成功')
  // the menu stays until a tap beside it
  await page.locator('.veil').tap({ position: { x: 20, y: 300 } })
  // The first and the last of the thirty stand for the whole selection.
  for (const at of [0, 29]) {
    const card = page.locator('article').nth(at)
    await card.getByText('展开').tap()
    await card.getByText('归属美容师：陈思雨').waitFor()
  }
  expect(faults).toEqual([])
})

test('the roster shows a month of the store, and whoever works on a day', async () => {
  const { page, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/watchList/watchList' })
  await see('值班技师：')
  const days = page.locator('.days > button')
  const month = (await days.first().getAttribute('aria-label'))!.slice(0, 7)
  await see(month.replace('-', '年'))
  await days.first().locator('.dots i').first().waitFor()
  // 陈思雨 has had her Mondays off
  const day = new Date(`${month}-02`).getDay() === 1 ? `${month}-03` : `${month}-02`
  await tap(day)
  // In 2025-06 the 2nd is a Monday, so the 3rd is tapped and the text looked for is "06-03 周".
  await see(`${day.slice(5)} 周`)
  await tap('全部技师', '陈思雨')
  await see('技师：陈思雨')
  expect(faults).toEqual([])
})

test('a return visit takes its result', async () => {
  const { tap, type, see, faults } = await start({ as: 'companyAdmin', route: 'pages/returnVisit/returnVisit' })
  await tap('冬日焕新护理回访', '回访')
  await type('请输入回访结果', '皮肤状态良好')
  await tap('我知道了')
  await see('提交成功')
  await tap('查看回访结果')
  await see('皮肤状态良好')
  expect(faults).toEqual([])
})
