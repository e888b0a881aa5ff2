import { expect, inject, test } from 'vitest'
import { look } from './app'

const visits = inject('visits')
const shots = process.env.SHOTS

/** Controls that a finger can't reach, though they show: something else lies over their middle. */
function outOfReach(frame: Element) {
  const nameOf = (one: Element) => `${one.localName} "${(one.ariaLabel || one.textContent || '').trim().slice(0, 30)}"`
  return [...frame.querySelectorAll('button, a, input, textarea')].flatMap(control => {
    // pictures that turn lie one behind the other
    if (control.matches(':disabled, .slides *') || !control.checkVisibility({ visibilityProperty: true })) return []
    if (getComputedStyle(control).pointerEvents === 'none') return []
    control.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' })
    const { left, top, width, height } = control.getBoundingClientRect()
    const [x, y] = [left + width / 2, top + height / 2]
    if (Math.min(width, height) < 2 || x < 0 || y < 0 || x > innerWidth || y > innerHeight) return []
    const hit = document.elementFromPoint(x, y)
    if (control.contains(hit) || hit?.closest('label')?.contains(control)) return []
    return [`${nameOf(control)} lies below ${hit ? nameOf(hit) : 'nothing'}`]
  })
}

/** Opens every page once, as its sample visit says. */
test.for(inject('pages'))('%s', async route => {
  const visit = visits[route]
  expect(visit, `no sample visit of ${route} in demo/`).toBeDefined()
  await look(route, visit!, async ({ page, faults }) => {
    if (shots) await page.screenshot({ path: `${shots}/${route.replaceAll('/', '-')}.png` })
    const frame = page.locator('.frame:not(.covered)')
    expect(faults).toEqual([])
    const drawn = (await frame.innerText()) || (await frame.locator('iframe, video').count())
    expect(drawn, 'the screen is blank').toBeTruthy()
    expect(await frame.getByText('重新加载').count(), 'something did not load').toBe(0)
    // what a list draws row by row is cut off in place of making the page wider
    const sideways = await frame
      .locator('.page')
      .evaluate(view =>
        Math.max(...[view, ...view.querySelectorAll('.stretch')].map(one => one.scrollWidth - one.clientWidth)),
      )
    expect(sideways, 'something is wider than the screen').toBeLessThanOrEqual(0)
    expect(await frame.evaluate(outOfReach)).toEqual([])
  })
})
