import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { open } from '#demo/kit/testing'

const route = 'pages/storeManageStatistics/dataStatistics/dataStatistics'

test('the tapped column has its own entries, whatever the period; cards open', async () => {
  const page = await open(route)
  expect(page.text).toMatch(/新增访客(林晓燕访问时间：2021\/12\/12){2}$/)
  await page.tapAll('服务客户', '月', '服务客户')
  expect(page.text).toMatch(/服务客户(林晓燕服务时间：2021\/12\/12){2}$/)
  await page.tapAll('耗卡数量', 'Tavra疗程卡')
  expect(page.route).toBe('pages/projectCardStatistics/cardDetailed/cardDetailed')
})

test('another month keeps the figures, which all three charts share', async () => {
  const page = await open(route)
  await page.tapAll('明细统计', '2026-12')
  const lines = () =>
    [...document.querySelectorAll('.frame:not(.covered) figure path')].map(path => path.getAttribute('d'))
  const before = lines()
  expect([before.length, new Set(before).size]).toEqual([3, 1])
  await page.tapAll('11月', '确定')
  expect([page.has('2026-11'), lines()]).toEqual([true, before])
})
