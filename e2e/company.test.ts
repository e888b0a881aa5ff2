/*
 * Takes a company administrator through a whole session on one phone: the panels of the home are
 * rearranged, its figures compared across stores and periods, a notified order opened and the user
 * signed out. Each step starts from the screen that the one before it left.
 */
import { expect, test } from 'vitest'
import { type Phone, start } from './app'

const home = (phone: Phone) => phone.page.locator('.frame:not(.covered)')
const titles = (phone: Phone) => home(phone).locator('section h2').allInnerTexts()

test('a company administrator arranges the home, compares stores, opens an order and signs out', async () => {
  const phone = await start({ as: 'companyAdmin', route: 'pages/home/home' })
  const { page, tap, see } = phone
  await tap('应用中心', '管理', '添加会员数据', '移除赠送统计', '保存', '返回')
  await see('营收总额')
  expect(await titles(phone)).not.toContain('赠送统计')

  const seen = new Set<string>()
  // Each pair holds the label on display and the store to pick next, so the second pair depends on
  // the first having been chosen.
  for (const [now, store] of [
    ['全部', '花间美肤西湖店'],
    ['花间美肤西湖店', '花间美肤滨江店'],
  ] as const) {
    await tap(now)
    await home(phone).locator('.row', { hasText: store }).tap()
    await tap('确定选择')
    for (const period of ['本月', '本周', '今日']) {
      await tap(period)
      // old figures are dimmed until their successors are there
      await page.waitForFunction(() => !document.querySelector('.frame:not(.covered) :is(.stale, .bone)'))
      const panels = await home(phone).locator('section:has(h2)').allInnerTexts()
      expect(panels.filter(text => /\d/.test(text))).toHaveLength(12)
      seen.add(panels.join())
    }
  }
  // Two stores times three periods give six different sets of figures; a panel set that ignored
  // either choice would repeat and make the set smaller.
  expect(seen.size).toBe(6)

  await tap('会员数据', '返回', '消息', '订单通知', '新的商品订单')
  // the list has a way back too
  await page.locator('.frame').nth(3).waitFor()
  await tap('返回', '返回', '返回')
  await tap('运营', '会员数据', '返回', '统计', '技师统计', '返回', '我的', '设置', '切换用户', '确定')
  await see('记住账号')
  expect(phone.faults).toEqual([])
  await phone.context.close()
})
