import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'
import { switchTab, write } from '@/shell'

const route = 'pages/statistics/statistics'
const rows = () => [...document.querySelectorAll('.frame:not(.covered) .row')].map(row => row.textContent)

test('the tab lists what its user may see, and leads there', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  expect([rows().length, rows()[0], rows().at(-1)]).toEqual([14, '项目卡统计', '设备统计'])
  write('Permissions', ['appAdminStatisticsShow', 'appAdminStatisticsTechShow'])
  await switchTab(route)
  await page.settle()
  expect(rows()).toEqual(['技师统计'])
  await page.tap('技师统计')
  expect(page.route).toBe('pages/home/operatorAndStoreHomeStatistics/techStatistics')
})
