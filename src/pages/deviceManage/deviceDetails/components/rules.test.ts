import { expect, test, vi } from 'vitest'
import { getOperationDataStr } from './operationData'
import { countChange, deviceRun, probeChange, probeRun, usesText } from './records/told'
import { monthsFromNow } from './validity'

test.each([
  [null, ''],
  ['{"mode":"A","temp":36.5}', '{mode=A，temp=36.5}'],
  ['{"b":1,"2":null,"a":true,"1":{"x":[0]}}', '{1={"x":[0]}，2=null，b=1，a=true}'],
  ['{}', '{}'],
  ['[1,2]', '[1,2]'],
  ['offline', 'offline'],
])('what a device has reported as %s reads %s', (data, text) => expect(getOperationDataStr(data)).toBe(text))

test.each([
  ['2026-08-31T09:05', 1, '2026-10-01 09:05'],
  ['2023-08-31T09:05', 6, '2024-03-02 09:05'],
  ['2024-02-29T09:05', 12, '2025-03-01 09:05'],
])('from %s on, %i months last until %s', (now, months, end) => {
  vi.useFakeTimers({ now: new Date(now) })
  expect(monthsFromNow(months)).toEqual({ useStartTime: now.replace('T', ' '), useEndTime: end })
})

const figures = (...[originalUseNumber, changeNumber, newUseNumber]: (number | null | undefined)[]) =>
  countChange({ originalUseNumber, changeNumber, newUseNumber }).figures!.map(([, text]) => text)
test.each([
  [
    [300, 200, 500],
    ['300次', '200次', '500次'],
  ],
  [
    [-1, 5, 5],
    ['无限次数', '5次', '5次'],
  ],
  [
    [0, 5, null],
    ['0次', '无限次数', '无限次数'],
  ],
  [
    [undefined, -1, -1],
    ['无限次数', '无限次数', '无限次数'],
  ],
])('the uses %j of a device read %j', (uses, texts) => expect(figures(...uses)).toEqual(texts))

test('without a limit the total is none either', () => {
  expect([usesText(null, 500), usesText(-1, 500), usesText(0, 500)]).toEqual(['无限次数', '无限次数', '500次'])
})

test('what is unknown reads so, in the words of its card', () => {
  const names = (told: ReturnType<typeof countChange>) => told.tags!.map(({ name }) => name)
  expect(names(countChange({ deviceCountType: 9 }))).toEqual(['--'])
  expect(names(probeChange({ deviceCountType: 9, handlerType: 3 }))).toEqual(['', ''])
  expect(names(probeChange({ deviceCountType: '1', handlerType: '1' }))).toEqual(['设备扣减同步', '减少'])
  expect(probeChange({ originalUseNumber: -1 }).figures![0]).toEqual(['调整前可用次数', '-1次'])
  expect(probeChange({}).facts).toContainEqual(['单次可用时间：', '0分钟'])
  expect(deviceRun({ useStatus: 'un_known' })).toMatchObject({ head: ['', '--'], state: '异常' })
  expect([deviceRun({}).facts!.at(-1), probeRun({}).facts!.at(-1)]).toEqual([
    ['结束时间：', '--'],
    ['结束时间：', undefined],
  ])
})
