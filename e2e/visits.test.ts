import type { Page } from 'playwright-core'
import { expect, inject, test } from 'vitest'
import { look } from './app'

const visits = inject('visits')
const shots = process.env.SHOTS

/** Controls that a finger can't reach, though they show: something else lies over their middle. */
function outOfReach(frame: Element) {
  const nameOf = (one: Element) => `${one.localName} "${(one.ariaLabel || one.textContent || '').trim().slice(0, 30)}"`
  // what lies below an open popup is out of reach on purpose
  const popups = [...frame.querySelectorAll('[aria-modal=true]')].filter(one => one.checkVisibility())
  const reached = popups.at(-1) ?? frame
  return [...reached.querySelectorAll('button, a, input, textarea')].flatMap(control => {
    // pictures that turn lie one behind the other, and a booking that is alone lies over the free place beside it
    if (control.matches(':disabled, .slides *, .board .free') || !control.checkVisibility({ visibilityProperty: true }))
      return []
    if (getComputedStyle(control).pointerEvents === 'none') return []
    control.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' })
    const { left, top, width, height } = control.getBoundingClientRect()
    const [x, y] = [left + width / 2, top + height / 2]
    if (Math.min(width, height) < 2 || x < 0 || y < 0 || x > innerWidth || y > innerHeight) return []
    const hit = document.elementFromPoint(x, y)
    // a list that has come to its end here may hold the page while it loads more
    if (hit?.closest('.over')) return []
    if (control.contains(hit) || hit?.closest('label')?.contains(control)) return []
    return [`${nameOf(control)} lies below ${hit ? nameOf(hit) : 'nothing'}`]
  })
}

/** Words that reach out of the row or button they stand in, over what is beside it. */
function spilled(frame: Element) {
  const range = document.createRange()
  const words = document.createTreeWalker(frame, NodeFilter.SHOW_TEXT)
  const found: string[] = []
  while (words.nextNode()) {
    const around = words.currentNode.parentElement!
    const box = around.closest('button, a, .row, .field, .chips > *')
    // a badge is meant to, and a bracket's blank half does no harm
    if (!box?.checkVisibility({ visibilityProperty: true }) || around.matches('.badge, .add *')) continue
    let outer = around
    while (outer !== box && getComputedStyle(outer).overflowX === 'visible') outer = outer.parentElement!
    if (getComputedStyle(outer).overflowX !== 'visible') continue
    range.selectNodeContents(words.currentNode)
    const { left, right } = box.getBoundingClientRect()
    const lines = [...range.getClientRects()].filter(({ width }) => width > 1)
    if (lines.some(line => line.left < left - 2 || line.right > right + 2)) found.push(`${range}`.trim())
  }
  return found
}

const controls = /^(button|link|textbox|searchbox|combobox|checkbox|radio|switch|slider|tab|dialog|alertdialog)$/

/** What a screen reader has no name for, or a senseless one. */
async function nameless(page: Page) {
  const session = await page.context().newCDPSession(page)
  const { nodes } = await session.send('Accessibility.getFullAXTree')
  const unnamed = nodes.filter(
    ({ ignored, role, name }) =>
      !ignored && controls.test(role?.value) && /^\s*$|\b(undefined|null|true|false|NaN)\b/.test(name?.value ?? ''),
  )
  const found = await Promise.all(
    unnamed.map(async ({ backendDOMNodeId: backendNodeId }) => {
      const { node } = await session.send('DOM.describeNode', { backendNodeId })
      return `${node.localName} ${node.attributes?.join(' ')}`
    }),
  )
  await session.detach()
  return found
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
    expect(await nameless(page), 'nobody can hear what these are').toEqual([])
    // the smallest phone
    const size = page.viewportSize()!
    await page.setViewportSize({ width: 320, height: 568 })
    // what a list draws row by row is cut off in place of making the page wider
    const sideways = await frame
      .locator('.page')
      .evaluate(view =>
        Math.max(...[view, ...view.querySelectorAll('.stretch')].map(one => one.scrollWidth - one.clientWidth)),
      )
    expect(sideways, 'something is wider than the screen').toBeLessThanOrEqual(0)
    expect(await frame.evaluate(spilled), 'words reach over their neighbours').toEqual([])
    expect(await frame.evaluate(outOfReach)).toEqual([])
    await page.setViewportSize(size)
  })
})
