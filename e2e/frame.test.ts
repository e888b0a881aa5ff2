/*
 * Checks in a browser how the app copes with a keyboard, with missing newer functions, and with
 * pages in motion. Where a case can't be had by tapping, the page itself is altered first:
 * `visualViewport`, built-in functions or `Element.prototype.animate` are overridden. The taps
 * that follow then show whether the app still answers.
 */
import type { Page } from 'playwright-core'
import { test } from 'vitest'
import { start } from './app'

/** What only a browser has: its keyboard, and pages that move. */

const home = () => start({ as: 'storeAdmin', route: 'pages/singStore-home/index' })

/**
 * The first way shrinks the whole viewport; the second leaves the layout alone and only reports
 * less visible height. The same test runs on both, so `#app` has to follow either signal.
 */
const keyboards: Record<string, (page: Page, height: number) => Promise<unknown>> = {
  'lays the page out anew': (page, height) => page.setViewportSize({ width: 390, height }),
  'lies over the page': (page, height) =>
    page.evaluate(left => {
      // An own property hides the getter that `visualViewport` inherits. It has to be
      // configurable, or the second call, with 844, would throw. No real resize happens here, so
      // the event is sent by hand.
      Object.defineProperty(visualViewport, 'height', { value: left, configurable: true })
      visualViewport!.dispatchEvent(new Event('resize'))
    }, height),
}

test.for(Object.entries(keyboards))(
  'a keyboard that %s leaves the field in use in sight',
  async ([, resize], { expect }) => {
    const { page, tap, see } = await home()
    await tap('开单')
    await see('选择客户')
    const field = page.getByPlaceholder('添加备注')
    await field.tap()
    const isFree = () =>
      field.evaluate(one => {
        const { left, top, bottom } = one.getBoundingClientRect()
        // The bottom edge lies just outside the box: a field from 400 to 440 is probed at 400 and
        // 439. A point outside the viewport yields null, so a field pushed out of sight fails too.
        return [top, bottom - 1].every(y => document.elementFromPoint(left + 1, y) === one)
      })
    const height = () => page.locator('#app').evaluate(app => app.clientHeight)
    await resize(page, 480)
    await expect.poll(height).toBe(480)
    await expect.poll(isFree).toBe(true)
    await resize(page, 844)
    await expect.poll(height).toBe(844)
  },
)

test('a web view of some years ago opens the app', async ({ expect }) => {
  const { page, faults, see } = await start()
  // An init script runs before the page's own scripts, but only from the next load on, hence the
  // reload below.
  await page.addInitScript(() => {
    for (const [owner, name] of [
      [Array.prototype, 'at'],
      [String.prototype, 'at'],
      [Array.prototype, 'findLast'],
      [AbortSignal, 'timeout'],
      [globalThis, 'structuredClone'],
    ] as const)
      Reflect.deleteProperty(owner, name)
  })
  await page.reload()
  await see('忘记密码')
  expect(faults).toEqual([])
})

test('a page that slides away is in nobody’s way, and Escape is the back key', async ({ expect }) => {
  const { page, tap, see, faults } = await home()
  await tap('订单列表')
  await see('林晓燕')
  await tap('筛选')
  await see('确认筛选')
  // from here on nothing that moves arrives
  await page.evaluate(() => {
    // The original is kept and called with a duration of 1e6 ms, over 16 minutes, so no animation
    // started from here on ends during the test.
    const { animate } = Element.prototype
    Element.prototype.animate = function (frames, timing) {
      return animate.call(this, frames, { ...(timing as KeyframeAnimationOptions), duration: 1e6 })
    }
  })
  await page.keyboard.press('Escape')
  await page.getByText('确认筛选').waitFor({ state: 'detached' })
  await page.keyboard.press('Escape')
  await see('经营数据')
  // a finger that was still on its way is let pass
  await page.waitForTimeout(500)
  await tap('会员')
  await expect.poll(() => page.locator('.frame:not(.covered) .menu .on').innerText()).toBe('会员')
  expect(faults).toEqual([])
})

test('where the phone asks for less motion nothing moves', async ({ expect }) => {
  const { page, tap } = await home()
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.evaluate(() => {
    // Targets are gathered on each animation frame, because an animation may be over by the time
    // the taps are done. The set keeps an element once however many frames it moves.
    const moved = new Set<Element>()
    const look = () => {
      for (const { effect } of document.getAnimations()) moved.add((effect as KeyframeEffect).target!)
      requestAnimationFrame(look)
    }
    look()
    Object.assign(globalThis, { moved })
  })
  await tap('订单列表', '筛选', '关闭', '返回')
  const moved = () =>
    page.evaluate(() => [...(globalThis as unknown as { moved: Set<Element> }).moved].map(one => one.className))
  expect((await moved()).filter(name => !name.includes('spin'))).toEqual([])
})
