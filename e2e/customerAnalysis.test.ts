/*
 * Reads the linked figures of the analysis once, then opens each in turn and compares its count
 * with the customers listed and with the filter that is set there.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('every linked figure of the customer analysis opens as many customers as it counts', async () => {
  const { page, tap, faults } = await start({ as: 'storeAdmin', route: 'pages/singStore-staging/index' })
  const top = page.locator('.frame:not(.covered)')
  await tap('顾客分析')
  // its name is that of the customers, and their number
  const links = top.locator('.row > button[aria-label]')
  await links.first().waitFor()
  const figures = await links.evaluateAll(all => all.map(link => link.getAttribute('aria-label')!))
  expect(figures).toHaveLength(6)

  for (const figure of figures) {
    const [kind, count] = figure.split(' ')
    await tap(figure)
    await top.locator('article').first().waitFor()
    // further pages come once they are scrolled to
    expect([kind, await top.locator('article').count()]).toEqual([kind, Math.min(Number(count), 10)])
    await tap('筛选')
    await page.getByRole('dialog').getByRole('button', { name: kind, exact: true, pressed: true }).waitFor()
    await tap('关闭', '返回')
  }
  expect(faults).toEqual([])
})
