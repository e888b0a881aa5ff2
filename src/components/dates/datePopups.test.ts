import '#demo/kit/namedDays'
import { expect, test, vi } from 'vitest'
import { h, ref } from 'vue'
import { openHolder, openPopup } from '#demo/kit/holder'
import DateField from './DateField.vue'
import DateRangeField from './DateRangeField.vue'
import selectDatePopup, { type DateKind } from './selectDatePopup.vue'
import selectDateView from './selectDateView.vue'
import setEffectiveDatePopup from './setEffectiveDatePopup.vue'

test('each kind of date opens on its last confirmed choice, also after 清除', async () => {
  const told: unknown[] = []
  const { page, popup } = await openPopup(selectDatePopup, {
    cancelText: '清除',
    onCallBack: ({ year, month, startDate, endDate }) => told.push([year, month, startDate, endDate].join(' ')),
    onCancel: () => told.push('cleared'),
  })
  const show = async (kind: DateKind, ...taps: string[]) => {
    popup.show(kind)
    await page.settle()
    await page.tapAll(...taps)
  }
  await show('month', '2025年', '03月', '确认筛选')
  await show('custom', '截止日期', '2020年', '02月', '确认筛选')
  await show('month', '2019年', '清除')
  await show('month', '确认筛选')
  await show('custom', '确认筛选')
  await show('day', '确认筛选')
  const month = '2025 03 2025/03/01 2026/12/22'
  const custom = '2026 12 2026/12/22 2020/02/22'
  expect(told).toEqual([month, custom, 'cleared', month, custom, '2026 12 2026/12/22 2026/12/22'])
})

test('the week preselected holds today, also where the year cuts it short', async () => {
  const told: unknown[] = []
  const { page, popup } = await openPopup(selectDatePopup, {
    onCallBack: ({ year, week, weekIndex }) => told.push([year, weekIndex, week]),
  })
  for (const day of ['2026-12-27', '2026-12-31']) {
    vi.setSystemTime(`${day}T12:00`)
    popup.show('week')
    await page.settle()
    await page.tap('重置')
    if (day.endsWith('31')) await page.tap('2025年')
    await page.tap('确认筛选')
    vi.setSystemTime('2026-12-31T12:00')
  }
  expect(told).toEqual([
    [2026, 52, { startDate: '2026/12/21', endDate: '2026/12/27' }],
    [2025, 53, { startDate: '2025/12/29', endDate: '2025/12/31' }],
  ])
})

test('a period from today on: what is checked at which step', async () => {
  const told: string[] = []
  const { page, popup } = await openPopup(setEffectiveDatePopup, {
    title: '排班',
    type: '1',
    onEffectiveDate: (...dates) => told.push(dates.join(' ')),
  })
  popup.show('2026/12/21', '2026.12.21')
  await page.settle()
  await page.tap('下一步')
  expect([page.toast, page.has('请选择排班开始日期')]).toEqual(['开始日期不能小于今天', true])
  await page.tap('结束日期')
  await page.tap('确定')
  expect(page.toast).toBe('结束日期不能小于今天')
  await page.tap('22日')
  await page.tap('确定')
  popup.show('2026-12-24', '2026-12-23')
  await page.settle()
  await page.tapAll('下一步', '确定')
  expect(page.toast).toBe('开始日期不能大于结束日期！')
  await page.tapAll('24日', '确定')
  expect(told).toEqual(['2026-12-21 2026-12-22', '2026-12-24 2026-12-24'])
})

test('a period with times: years gone by are offered once they were given', async () => {
  const told: string[] = []
  const { page, popup } = await openPopup(setEffectiveDatePopup, {
    formatType: 'DateTime',
    onEffectiveDate: (...dates) => told.push(...dates),
  })
  const show = async (start?: string, end?: string) => {
    popup.show(start, end)
    await page.settle()
  }
  await show()
  expect(page.has('2024年')).toBe(false)
  await show('2024-02-29 08:00:00', '2040-02-29 20:30:00')
  await page.tapAll('下一步', '确定')
  await show()
  expect([page.has('2024年'), page.has('2023年'), page.has('开始日期2026年12月22日')]).toEqual([true, false, true])
  await page.tapAll('下一步', '清空', '下一步', '确定')
  expect(told).toEqual([
    ...['2024-02-29 08:00:00', '2024-02-29 20:30:00'],
    ...['2026-12-22 00:00:00', '2026-12-22 00:00:00'],
  ])
})

test('the week view tells each week it shows; its wheels stay where they were left', async () => {
  const told: string[] = []
  const page = await openHolder(() => h(selectDateView, { onUpdateList: week => told.push(week) }))
  await page.tapAll('下一周', '下一周')
  expect(page.has('2027年第1周')).toBe(true)
  await page.tap('2027年第1周')
  await page.tapAll('2025年', '确定', '下一周', '下一周')
  expect(told).toEqual(['2026/12/21', '2026/12/28', '2027/1/1', '2025/12/22', '2025/12/29', '2026/1/1'])
})

test.each([
  ['1994/6/18 00:00:00', '1994-06-18'],
  ['0000-00-00', '2026-12-22'],
  ['Invalid date', '2026-12-22'],
])('the wheels stand on the date, or on today where "%s" is none', async (held, confirmed) => {
  const date = ref(held)
  const page = await openHolder(() =>
    h(DateField, { label: '出生日期', modelValue: date.value, 'onUpdate:modelValue': next => (date.value = next) }),
  )
  await page.tapAll('出生日期', '确定')
  expect(date.value).toBe(confirmed)
})

test('a range field refuses a start after the end and can be cleared', async () => {
  const range = ref<string[]>([])
  const page = await openHolder(() =>
    h(DateRangeField, {
      label: '有效期',
      clearable: true,
      modelValue: range.value,
      'onUpdate:modelValue': dates => (range.value = dates),
    }),
  )
  await page.tapAll('有效期', '23日', '确定')
  expect([page.toast, range.value]).toEqual(['开始日期不能大于结束日期！', []])
  await page.tapAll('截止日期', '24日', '确定')
  expect(page.has('2026-12-23 - 2026-12-24')).toBe(true)
  await page.tapAll('有效期', '清除')
  expect(range.value).toEqual([])
})
