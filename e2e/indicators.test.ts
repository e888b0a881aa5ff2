/*
 * Leads from an indicator that misses its target to the suggested measure, adopts it, and waits
 * for the link to the resulting task in the sheet.
 */
import { expect, test } from 'vitest'
import { start } from './app'

test('a weak indicator leads to a measure, which once adopted is a task to follow', async () => {
  const { page, tap, see, faults } = await start({ as: 'storeAdmin', route: 'pages/singStore-staging/index' })
  await tap('六项指标')
  await see('客流量不达标')
  await tap('解决方案')
  await see('客流量-分析建议')
  await tap('【采取建议】')
  await see('将自动生成该任务')
  await tap('确定')
  // the page below has other tasks
  await page.locator('.sheet').getByText('【查看任务】').waitFor()
  expect(faults).toEqual([])
})
