import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { h } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { answer, bodiesOf, fail } from '#demo/kit/testing'
import { getSchedulingList, getSchedulinWorksheet } from '@/common/net/generalApi'
import scheduling from './scheduling.vue'

const openWeek = () => openHolder(() => h(scheduling, { propData: { id: 3102 } }))

test('a week is stepped through or picked from the calendar by any of its days', async () => {
  const page = await openWeek()
  expect(page.has('2026年第53周2026-12-21～2026-12-27')).toBe(true)
  expect([page.has('周二 中班'), page.has('早班 - 09:00～18:00')]).toEqual([true, true])
  await page.tap('2026年第53周')
  await page.tapAll('31', '确认选择')
  expect(page.has('2026-12-28～2027-1-3')).toBe(true)
  await page.tap('下一周')
  expect(page.has('2027-01-04～2027-01-10')).toBe(true)
  expect(bodiesOf(getSchedulinWorksheet)).toEqual([
    { scheduleId: '3102', year: '2026', week: '53' },
    { scheduleId: '3102', year: '2026', week: '54' },
    { scheduleId: '3102', year: '2027', week: '3' },
  ])
})

test('shifts that can’t be had leave the days empty', async () => {
  fail(getSchedulinWorksheet, { msg: '系统繁忙' })
  const page = await openWeek()
  expect([page.toast, page.has('周二'), page.has('周二 中班')]).toEqual(['系统繁忙', true, false])
})

test('a day without a name, or a shift that is no longer known, ends no week', async () => {
  answer(getSchedulingList, () => ({
    weekList: [
      { date: '2026-12-21', shortDate: '12-21', weekName: null },
      { date: '2026-12-22', shortDate: '12-22', weekName: '星期二' },
    ],
  }))
  const page = await openWeek()
  expect(page.has('周二 中班')).toBe(true)
})
