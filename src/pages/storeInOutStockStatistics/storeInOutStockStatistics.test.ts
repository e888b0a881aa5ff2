import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import {
  getConsumableAll,
  outputAndInputRecordChartsBar,
  outputAndInputRecordChartsBarList,
  outputAndInputRecordChartsLine,
} from '@/common/net/generalApi'

const summary = 'pages/storeInOutStockStatistics/storeInOutStockStatistics'
const month = 'pages/storeInOutStockStatistics/detailed/detailed'

test('what went out and what came in, with the rows of the chosen one', async () => {
  const page = await open(summary)
  await page.tapAll('周', '入库', '入库', '年')
  expect(bodiesOf(outputAndInputRecordChartsBar).map(({ type }) => type)).toEqual(['0', '1', '3'])
  const rows = bodiesOf(outputAndInputRecordChartsBarList).map(({ type, recordType }) => `${type} ${recordType}`)
  expect(rows).toEqual(['0 0', '1 0', '1 1', '1 1', '3 1'])
  expect([page.has('入库数量：'), page.has('出库数量：')]).toEqual([true, false])
  // the rows don't need the figures
  fail(outputAndInputRecordChartsBar, { msg: '系统繁忙' })
  await page.tapAll('月', '出库')
  expect([page.has('重新加载'), page.has('出库数量：')]).toEqual([true, true])
})

const lines = () => bodiesOf(outputAndInputRecordChartsLine).map(({ type, date, ids }) => `${type} ${date} ${ids}`)
const asked = (date: string, ids: string) => [`0 ${date} ${ids}`, `1 ${date} ${ids}`]

test('one to three consumables are compared; marks that weren’t confirmed count from the next month on', async () => {
  answer(getConsumableAll, () => ['甲', '乙', '丙', '丁'].map((name, at) => ({ id: at + 1, name })))
  const page = await open(month)
  expect(lines()).toEqual(asked('2026-12', '1,2'))
  await page.tap('请选择对比耗材')
  expect(page.ticked).toEqual(['甲', '乙'])
  await page.tapAll('甲', '乙')
  expect([page.toast, page.ticked]).toEqual(['最少选择一个', ['乙']])
  await page.tapAll('丁', '丙', '甲')
  expect([page.toast, page.ticked]).toEqual(['最多选择三个', ['乙', '丙', '丁']])
  await page.tap('取消')
  expect([page.has('请选择对比耗材'), lines().length]).toEqual([true, 2])
  await page.tapAll('2026-12', '11月', '确定')
  expect(lines().slice(2)).toEqual(asked('2026-11', '2,3,4'))
  await page.tapAll('请选择对比耗材', '丙', '确定')
  expect(lines().slice(4)).toEqual(asked('2026-11', '2,4'))
  await page.tapAll('乙 丁', '确定')
  expect(lines().slice(6)).toEqual(asked('2026-11', '2,4'))
})

test('a line has the name of its consumable; a store without any asks for none', async () => {
  answer(getConsumableAll, () => [{ id: 7, name: '甲' }])
  answer(outputAndInputRecordChartsLine, () => ({ data: [{ consumableId: '7', data: [3, 4] }] }))
  const page = await open(month)
  await page.tap('2日')
  expect([lines(), page.has('甲4')]).toEqual([asked('2026-12', '7'), true])
  answer(getConsumableAll, () => [])
  const empty = await open(month)
  expect([lines().length, empty.has('出库统计')]).toEqual([2, true])
})
