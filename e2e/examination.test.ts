import { expect, test } from 'vitest'
import { start } from './app'

test('a thumb that stays in its place approves twenty orders, each once', async () => {
  const phone = await start({ as: 'companyAdmin', route: 'pages/order_store/projectCardOrder/projectCardOrder' })
  const { page, tap, see, faults } = phone
  const approved: string[] = []
  page.on('request', request => {
    if (request.url().includes('/examineAgree/')) approved.push(request.url().split('/').at(-1)!)
  })
  await see('全部')
  await page.getByRole('tab', { name: '待审核' }).tap()
  await page.waitForFunction(() => !document.querySelector('.frame:not(.covered) :is(.stale, .bone), .busy'))
  const cards = page.locator('.frame:not(.covered) article')
  const { x, y } = (await cards.nth(1).getByText('同意', { exact: true }).boundingBox())!
  const first = await cards.first().getAttribute('data-order')

  for (let at = 0; at < 20; at++) {
    // the page's own taps wait for this by themselves
    await page.waitForFunction(() => !document.querySelector('.busy, html.hurried'))
    await page.touchscreen.tap(x + 10, y + 10)
    await tap('确定')
    await expect.poll(() => approved.length).toBe(at + 1)
    await page.waitForFunction(id => !document.querySelector(`[data-order="${id}"]`), approved[at])
  }
  expect(new Set(approved).size).toBe(20)
  // the one above it was never touched, and what had to come had come
  expect([await cards.first().getAttribute('data-order'), (await cards.count()) > 2]).toEqual([first, true])
  expect(faults).toEqual([])
  await phone.context.close()
})
