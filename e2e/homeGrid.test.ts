/*
 * Drags one entry of the home grid onto another's place with raw touch events, saves, and reads
 * the new order from the home tab.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a finger drags an entry of the home grid to another place', async () => {
  const { page, context, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/singStore-home/index' })
  await tap('应用中心')
  await tap('管理')

  const middle = async (name: string) => {
    const box = (await page.getByLabel(`移除${name}`, { exact: true }).boundingBox())!
    return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
  }
  const [from, to] = [await middle('预约'), await middle('项目卡')]
  // Playwright's own touchscreen offers a tap but no drag, so the events go through the DevTools
  // protocol, which Chromium browsers have.
  const finger = await context.newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', [from])
  await page.waitForTimeout(300)
  for (let step = 1; step <= 10; step++) {
    // Ten equal steps across, with the target's height taken at once: from x 40 to 140, step 3 is
    // at 70.
    await touch('touchMove', [{ x: from.x + ((to.x - from.x) * step) / 10, y: to.y }])
    await page.waitForTimeout(30)
  }
  // The protocol wants an empty list of points when the finger lifts.
  await touch('touchEnd', [])

  await tap('保存')
  await tap('返回')
  await see('经营数据')
  const entries = await page.locator('.frame:not(.covered) .tiles button').allInnerTexts()
  expect(entries.slice(0, 5).map(text => text.trim())).toEqual(['消耗', '开单', '项目卡', '预约', '服务项目'])
  expect(faults).toEqual([])
  await context.close()
})
