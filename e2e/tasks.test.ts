import { expect, test } from 'vitest'
import { start } from './app'

test('a task with three subtasks is made, carried to another priority by a finger, and done with all of them', async () => {
  const { page, context, tap, type, see, faults } = await start({
    as: 'storeAdmin',
    route: 'pages/singStore-staging/index',
  })
  const top = page.locator('.frame:not(.covered)')
  const fillIn = async (name: string) => {
    await type('输入任务名称', name)
    await tap('选择类型', '客流量', '确认选择')
    await type('输入数值', '60')
    await tap('月度', '选择月份', '确认筛选', '选择责任人', '陈思雨', '确认选择')
  }
  await tap('任务看板')
  await see('优先级-低 | 5')
  await tap('新增任务')
  await see('新增任务')
  await fillIn('开门红')
  const subtasks = ['拟定名单', '电话邀约', '到店接待']
  for (const name of subtasks) {
    await tap('添加子任务')
    await fillIn(name)
    await tap('确定')
  }
  await see('当前的子任务数：3')
  await tap('确定')
  await see('优先级-低 | 6')

  const finger = await context.newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints })
  async function move(hold: number, from: { x: number; y: number }, by: number) {
    await touch('touchStart', from)
    await page.waitForTimeout(hold)
    for (let step = 1; step <= 15; step++) {
      await touch('touchMove', { x: from.x, y: from.y + (by * step) / 15 })
      await page.waitForTimeout(20)
    }
  }
  const scrolled = () => top.locator('.page').evaluate(view => view.scrollTop)
  const held = page.locator('.held')

  // one that moves on at once scrolls, also over cards
  await move(0, { x: 150, y: 700 }, -400)
  await touch('touchEnd')
  expect([await held.count(), (await scrolled()) > 100]).toEqual([0, true])

  const card = top.locator('article', { hasText: '开门红' }).filter({ visible: true })
  const { x, y } = (await card.boundingBox())!
  const before = await scrolled()
  await move(400, { x: x + 100, y: y + 60 }, -200)
  await top.locator('.aim', { hasText: '优先级-中' }).waitFor()
  expect([await held.count(), await scrolled()]).toEqual([1, before])
  await touch('touchEnd')
  await see('优先级-中 | 9')
  await see('优先级-低 | 5')
  expect(await held.count()).toBe(0)

  await tap('开门红', '已完成', '确定')
  await card.getByText('已完成').waitFor()
  await card.getByLabel('更多').tap()
  await tap('详情')
  await see('子任务数：3')
  // they are folded again after each change
  for (const name of subtasks) await tap('展开', name, '已完成', '确定')
  await tap('展开')
  await expect.poll(() => top.locator('article').filter({ hasText: '已完成' }).count()).toBe(3)
  expect(faults).toEqual([])
})
