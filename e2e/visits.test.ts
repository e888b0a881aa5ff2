import { expect, inject, test } from 'vitest'
import { look } from './app'

const visits = inject('visits')
const shots = process.env.SHOTS

/** Opens every page once, as its sample visit says. */
test.for(inject('pages'))('%s', async route => {
  const visit = visits[route]
  expect(visit, `no sample visit of ${route} in demo/`).toBeDefined()
  await look({ as: visit!.as ?? 'storeAdmin', route, query: visit!.query }, async ({ page, faults }) => {
    if (shots) await page.screenshot({ path: `${shots}/${route.replaceAll('/', '-')}.png` })
    const frame = page.locator('.frame:not(.covered)')
    expect(faults).toEqual([])
    const drawn = (await frame.innerText()) || (await frame.locator('iframe, video').count())
    expect(drawn, 'the screen is blank').toBeTruthy()
    expect(await frame.getByText('重新加载').count(), 'something did not load').toBe(0)
    const sideways = await frame.locator('.page').evaluate(view => view.scrollWidth - view.clientWidth)
    expect(sideways, 'the page scrolls sideways').toBeLessThanOrEqual(0)
  })
})
