/*
 * Covers two things reached from the home tab: switching between accounts, with each one's own
 * layout, and notices that count as read once seen. The first test signs in by hand with `begin`
 * and `signIn`, the second uses `start`.
 */
import { expect, test } from 'vitest'
import { begin, signIn, start } from './app'

test('somebody with two accounts arranges the home tab, works as the other one and comes back', async () => {
  const phone = await begin()
  await signIn(phone, 'sunyue')
  // the staff of an operator's store gets adverts first
  await phone.page.getByRole('dialog').getByLabel('关闭').tap()
  await phone.tap('应用中心', '管理', '添加套装', '保存', '返回')
  await phone.see('套装')

  await phone.tap('切换账号')
  await phone.tap('heqing')
  await phone.see('累计预约数')
  const groups = phone.page.locator('.frame:not(.covered) .group', { hasText: /\S/ })
  const tops = await groups.evaluateAll(all => all.map(group => group.getBoundingClientRect()))
  // `slice(1)` shifts the index by one, so `at` points to the group above: the second group is
  // measured against `tops[0]`. The single expected value therefore also says that exactly two
  // groups have text.
  const gaps = tops.slice(1).map(({ top }, at) => Math.round(top - tops[at]!.bottom))
  expect(gaps, 'few codes leave no gap').toEqual([8])

  await phone.tap('切换账号')
  await phone.tap('sunyue')
  await phone.see('经营数据')
  await phone.see('套装')
  expect(phone.faults).toEqual([])
  await phone.context.close()
})

test('notices are read to the last one, and then count as read', async () => {
  const { page, context, tap, see, faults } = await start({
    as: 'storeAdmin',
    route: 'pages/singStore-home/notify/notify',
  })
  const unread = page.locator('.frame:not(.covered) .badge')
  // The badge has to be seen first; otherwise its absence at the end would prove nothing.
  await unread.waitFor()
  await tap('订单通知')
  const notices = page.locator('.notice-card')
  // Index 9 is the tenth card; once it is in view the twelfth has to turn up.
  await notices.nth(9).scrollIntoViewIfNeeded()
  await notices.nth(11).waitFor()
  await tap('返回')
  await see('系统公告')
  await unread.waitFor({ state: 'detached' })
  expect(faults).toEqual([])
  await context.close()
})
