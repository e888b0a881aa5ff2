import { afterEach, expect, test, vi } from 'vitest'
import { $day } from './day'
import {
  calendarNumber,
  entryNumber,
  entryWeeks,
  mondayOf,
  personNumber,
  personWeek,
  personWeeks,
  worksheetNumber,
  worksheetWeeks,
} from './weeks'

afterEach(() => vi.useRealTimers())
const at = (date: string) => vi.useFakeTimers({ now: new Date(`${date}T10:00`) })

test.each([
  // Monday, Wednesday and Sunday of one week
  ['2026-12-14', 51, 51, 51, 52],
  ['2026-12-16', 51, 52, 51, 52],
  ['2026-12-20', 51, 52, 51, 52],
  ['2026-12-28', 53, 53, 53, 54],
  ['2018-12-31', 53, 53, 53, 54],
  ['2024-01-01', 1, 1, 1, 2],
])('%s: %i in the calendar, %i for entries, %i for worksheets, %i for a person', (date, ...numbers) => {
  const day = $day(`${date}T10:00`)
  expect([calendarNumber(day), entryNumber(day), worksheetNumber(day), personNumber(mondayOf(day))]).toEqual(numbers)
})

const told = ({ year, week, first, last }: ReturnType<typeof worksheetWeeks.current>) =>
  `${year}/${week} ${first}~${last}`

test.each([
  ['2026-12-20', '2026/50 2026/12/07~2026/12/13', '2026/51 2026/12/14~2026/12/20', '2026/52 2026/12/21~2026/12/27'],
  ['2024-12-30', '2024/52 2024/12/23~2024/12/29', '2025/1 2024/12/30~2025/01/05', '2025/2 2025/01/06~2025/01/12'],
  ['2024-12-29', '2024/51 2024/12/16~2024/12/22', '2024/52 2024/12/23~2024/12/29', '2025/1 2024/12/30~2025/01/05'],
  // a new year on a Sunday is no week of its own
  ['2023-01-01', '2022/52 2022/12/19~2022/12/25', '2023/0 2022/12/26~2023/01/01', '2023/1 2023/01/02~2023/01/08'],
])('worksheets on %s: %s, %s, %s', (date, before, now, after) => {
  at(date)
  const current = worksheetWeeks.current()
  expect([worksheetWeeks.beside(current, -1), current, worksheetWeeks.beside(current, 1)].map(told)).toEqual([
    before,
    now,
    after,
  ])
})

test.each([
  ['2026-12-15', '2026/51 2026/12/14~2026/12/20', '2026/52 2026/12/21~2026/12/27'],
  ['2026-12-22', '2026/52 2026/12/21~2026/12/27', '2027/1 2026/12/28~2027/01/03'],
  ['2026-12-28', '2027/1 2026/12/28~2027/01/03', '2026/54 2027/01/04~2027/01/10'],
])('entries on %s: this week %s, the next %s', (date, now, next) => {
  at(date)
  expect([entryWeeks.current(), entryWeeks.current(1)].map(told)).toEqual([now, next])
})

test.each([
  ['2026-12-19', '2026/52 2026-12-14~2026-12-20'],
  // on a Sunday the week to come
  ['2026-12-20', '2026/53 2026-12-21~2026-12-27'],
  ['2018-12-31', '2018/54 2018-12-31~2019-01-06'],
])("a person's shifts on %s: %s", (date, now) => {
  at(date)
  const current = personWeeks.current()
  expect(told(current)).toBe(now)
  expect(personWeeks.beside(personWeeks.beside(current, 1), -1)).toEqual(current)
  const [first, last] = [current.first.replaceAll('-0', '-'), current.last]
  expect(personWeek(first, last)).toEqual({ ...current, first })
})
