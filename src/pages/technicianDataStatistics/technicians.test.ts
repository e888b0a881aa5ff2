import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open } from '#demo/kit/testing'
import { getStoreTechStatisticsCount, getTechnicianSchedule } from '@/common/net/generalApi'

test('a column chooses which technicians are listed, page by page', async () => {
  const page = await open('pages/technicianDataStatistics/technicianDataStatistics', {}, { as: 'companyAdmin' })
  expect(page.text).toMatch(/当前上班人数周敏上班时间：2026-12-22/)
  await page.tapAll('当前休假人数', '当前休假人数')
  expect(page.text).toMatch(/当前休假人数王璐休假时间：2026-12-22 09:00-18:00$/)
  await page.tap('技师总数')
  await page.scrollDown()
  expect(page.text).toMatch(/技师总数周敏电话号码：13800138000/)
  const asked = bodiesOf(getTechnicianSchedule).map(({ status, pageNum }) => `${status} ${pageNum}`)
  expect(asked).toEqual(['0 1', '1 1', '2 1', '2 2'])
})

test('columns without their numbers choose technicians, too', async () => {
  fail(getStoreTechStatisticsCount, { msg: '系统繁忙' })
  const page = await open('pages/technicianDataStatistics/technicianDataStatistics', {}, { as: 'companyAdmin' })
  await page.tap('技师总数')
  expect(page.text).toMatch(/系统繁忙 重新加载技师总数周敏电话号码/)
})
