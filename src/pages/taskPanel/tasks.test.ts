import { expect, test } from 'vitest'
import { cycles, namedTargets, periodOf, periodText, questionOf, typeOf, typeOnCard } from './tasks'

const [year, month, custom] = cycles

test.each([
  [year, '2023/01/01', '2023/01/01', '2023-01-01', '2023-12-31', '2023'],
  [month, '2024/02/01', '2024/02/01', '2024-02-01', '2024-02-29', '2024-02'],
  [custom, '2024/05/06', '2024/05/20', '2024-05-06', '2024-05-20', '2024-05-06~2024-05-20'],
])('%o from %s to %s', (cycle, start, end, first, last, text) => {
  const period = periodOf(cycle.unit, start, end)
  expect(period).toEqual({ startTime: `${first} 00:00:00`, endTime: `${last} 23:59:59` })
  expect(periodText(cycle, period)).toBe(text)
})

test('a figure without a name takes that of the type; grades and figures are numbered in pairs', () => {
  const entry = { dataType: 1, dataValue: '5', index: 0, name: '' }
  const numbered = namedTargets(typeOf(14)!, [entry, entry, entry, entry])
  expect(numbered.map(({ index, name }) => `${index}${name}`)).toEqual([
    '0顾客等级',
    '0顾客等级',
    '1顾客等级',
    '1顾客等级',
  ])
  expect(namedTargets(typeOf('7')!, [entry, { ...entry, name: '目标销售金额' }]).map(({ name }) => name)).toEqual([
    '拓客',
    '目标销售金额',
  ])
})

test('cards name more types than the form has', () => {
  expect([7, '17', 19, 0, undefined].map(typeOnCard)).toEqual(['拓客', '活动', '老师下店', '老师下店', '老师下店'])
  expect(typeOf(17)).toBeUndefined()
})

test('an end without a start narrows nothing', () => {
  const marks = { keyword: '', taskType: '', startTime: '', endTime: '2026/12/20' }
  expect(questionOf(marks, '')).toEqual({ name: '' })
  expect(questionOf({ ...marks, startTime: '2026/12/01' })).toMatchObject({
    startTime: '2026-12-01 00:00:00',
    endTime: '2026-12-20 23:59:59',
  })
})
