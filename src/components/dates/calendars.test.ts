import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import calendar from './calendar.vue'
import periodCalendar from './periodCalendar.vue'

/** A page with both popups, as statistics pages have them. */
async function openPeriods(tab: number) {
  const action = ref(tab)
  const day = ref<InstanceType<typeof calendar>>()
  const period = ref<InstanceType<typeof periodCalendar>>()
  const told: unknown[] = []
  const onConfirm = (record: { fulldate: string | number }, ...rest: unknown[]) => told.push([record.fulldate, ...rest])
  function onClickTabs(to: number) {
    action.value = to
    const [shown, other] = to ? [period, day] : [day, period]
    other.value!.close()
    shown.value!.open()
  }
  const page = await openHolder(() => [
    h(calendar, { ref: day, showTabse: true, onClickTabs, onConfirm }),
    h(periodCalendar, { ref: period, action: action.value, onClickTabs, onConfirm }),
  ])
  const open = async () => {
    ;(action.value ? period : day).value!.open()
    await page.settle()
  }
  await open()
  return { page, told, open }
}

test('a day, its week, a month and a year are handed over each in its form', async () => {
  const { page, told, open } = await openPeriods(0)
  await page.tap('15')
  await page.tap('确认筛选')
  await open()
  await page.tap('周')
  await page.tap('下个月')
  await page.tap('15')
  await page.tap('确认筛选')
  await open()
  await page.tap('月')
  await page.tap('3月')
  await page.tap('确认筛选')
  await open()
  await page.tap('年')
  expect(page.has('2019 年 ~ 2026 年')).toBe(true)
  await page.tap('2019年')
  await page.tap('确认筛选')
  expect(told).toEqual([['2026-12-15'], ['2027-01-15', 1], ['2027-03', 2], [2019, 3]])
})

test('among the months the year changes where the hidden month crosses it, and 重置 leads back', async () => {
  const { page, told } = await openPeriods(2)
  await page.tap('上个月')
  expect(page.has('2026 年')).toBe(true)
  await page.tap('下个月')
  await page.tap('下个月')
  expect(page.has('2027 年')).toBe(true)
  await page.tap('2月')
  await page.tap('重置')
  await page.tap('确认筛选')
  expect(told).toEqual([['2026-12', 2]])
})

test('a day of the neighbouring month is no choice, yet marked with its week', async () => {
  const { page, told } = await openPeriods(1)
  await page.tap('31')
  const week = [...document.querySelectorAll('.within')].map(day => day.textContent)
  expect(week).toEqual(['27', '28', '29', '30', '31', '1', '2'])
  await page.tap('2', 1)
  await page.tap('确认筛选')
  expect(told).toEqual([['2026-12-31', 1]])
})
