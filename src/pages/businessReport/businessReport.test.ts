import '#demo/kit/namedDays'
import { afterEach, expect, test, vi } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { addFixedCosty, getBusinessReport, getCompanySettingConfig, getFixedCost } from '@/common/net/generalApi'
import { settledMonth, targetsOf } from './report'

const route = 'pages/businessReport/businessReport'
const asked = () => bodiesOf(getBusinessReport).map(({ date, dateType, storeId }) => `${date} ${dateType} ${storeId}`)

afterEach(() => {
  for (const endpoint of [addFixedCosty, getBusinessReport, getCompanySettingConfig, getFixedCost]) fail(endpoint, null)
  vi.useRealTimers()
})

test.each([
  ['2027-01-15', 10, '2026.12'],
  ['2027-01-15', '20', '2026.11'],
  ['2027-01-20', 20, '2026.12'],
  ['2026-03-31', 1, '2026.02'],
  ['2026-12-22', undefined, '2026.11'],
])('on %s with settlement day %s the books are closed up to %s', (today, day, month) => {
  vi.useFakeTimers({ now: new Date(`${today}T12:00:00+08:00`) })
  expect(settledMonth(day)).toBe(month)
})

test.each([
  [{ type: '2', currentCount: 3, totalCount: 7 }, 42, '较好'],
  [{ type: 0, currentCount: 29, totalCount: 100 }, 29, '不达标'],
  [{ type: '7', currentCount: 4, totalCount: 0 }, 0, ''],
  [{ currentCount: 4 }, 0, ''],
])('%j is drawn at %i, as "%s"', (effectRemark, progress, grade) => {
  expect(targetsOf({ effectRemark, customerNumRemark: null })).toEqual([
    { name: '效果', progress, grade, isLow: grade === '不达标' },
  ])
})

test('a store’s costs for the month are entered once, and only as numbers; then the report knows them', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.wait(1000)
  expect([sent(getFixedCost), page.has('添加固定成本')]).toEqual([[], false])
  await page.tapAll('全部门店', '花间美肤滨江店', '确定')
  await page.wait(1000)
  await page.tap('下次再填')
  expect(page.has('请先填写固定成本')).toBe(true)

  await page.tapAll('添加固定成本', '保存')
  expect(page.toast).toBe('请填写房租')
  await page.type('请填写房租', '38000')
  await page.type('请填写水电费', '0')
  await page.type('请填写员工社保及公积金', '.')
  await page.tap('保存')
  expect(page.toast).toBe('请填写员工社保及公积金')
  await page.type('请填写员工社保及公积金', '1200.50')
  await page.tap('保存')
  fail(addFixedCosty, { msg: '系统繁忙' })
  await page.tap('确定并提交')
  expect(page.text).toMatch('一个月只可以填写一次哦我再看看确定并提交 系统繁忙')
  fail(addFixedCosty, null)
  await page.tap('确定并提交')
  await page.tap('保存')
  const itemList = [
    { amount: '38000', subjectCode: 'fixed_1', subjectId: 81 },
    { amount: '0', subjectCode: 'fixed_2', subjectId: 82 },
    { amount: '1200.50', subjectCode: 'fixed_3', subjectId: 83 },
  ]
  expect(bodiesOf(addFixedCosty).slice(1)).toEqual([{ month: '2026-11', storeId: '35', itemList }])

  await page.wait(1300)
  await page.wait(1000)
  expect([page.route, page.has('添加固定成本'), page.has('39200.5固定成本')]).toEqual([route, false, true])
})

test('whoever has put the costs off isn’t reminded again when the report only loads anew', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tapAll('全部门店', '花间美肤滨江店', '确定')
  await page.wait(1000)
  await page.tapAll('下次再填', '添加固定成本')
  for (const name of ['房租', '水电费', '员工社保及公积金']) await page.type(`请填写${name}`, '1')
  fail(addFixedCosty, 'empty')
  await page.tapAll('保存', '确定并提交', '我再看看', '取消')
  await page.wait(1000)
  expect([sent(getFixedCost).length, page.has('添加固定成本'), page.has('去填写')]).toEqual([2, true, false])
})

test('a whole year is compared with the one before, and knows neither advice nor fixed costs', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tapAll('全部门店', '花间美肤滨江店', '确定')
  expect(page.text).toMatch('添加固定成本推荐方案根据报告，建议您提高以下指标：客流量客户基数')
  await page.tapAll('2026.11', '全年', '确定')
  await page.wait(1000)
  expect(page.text).toMatch('经营结论推荐方案客流量客户基数本年毛利润（元)1186420.50较上年-2.5%')
  expect(page.has('不达标')).toBe(false)
  expect([asked().at(-1), sent(getFixedCost).length]).toEqual(['2026 year 35', 1])
})

test('administrators of a store see that one, under its own name', async () => {
  const page = await open(route, {}, { as: 'storeAdmin' })
  expect([asked(), page.has('全部门店'), page.has('花间美肤西湖店')]).toEqual([['2026-11 month 34'], false, true])
})

test('a report that is refused takes the old one and its schemes away; the costs can be entered all the same', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tap('推荐方案')
  expect(page.query).toEqual({ reportId: '5101', strategy: { id: 71, useProjectId: null } })
  await page.tap('返回')
  fail(getBusinessReport, { msg: '系统繁忙' })
  await page.tapAll('全部门店', '花间美肤滨江店', '确定')
  expect([page.has('数据概览'), page.has('重新加载'), page.has('添加固定成本')]).toEqual([false, true, true])
  await page.tap('推荐方案')
  expect(page.query).toEqual({ reportId: '', strategy: '' })
  await page.wait(1000)
  await page.tap('返回')
  expect(page.has('去填写')).toBe(false)
})

test('where nobody knows whether the costs are there, they aren’t asked for', async () => {
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tapAll('全部门店', '花间美肤滨江店', '确定')
  expect(page.has('添加固定成本')).toBe(true)
  fail(getFixedCost, { msg: '系统繁忙' })
  await page.tapAll('2026.11', '10月', '确定')
  await page.wait(1000)
  expect([page.has('添加固定成本'), page.has('去填写')]).toEqual([false, false])
})

test('without a settlement day there is no month to ask for', async () => {
  fail(getCompanySettingConfig, { msg: '系统繁忙' })
  const page = await open(route, {}, { as: 'companyAdmin' })
  await page.tapAll('全部门店', '花间美肤滨江店', '确定')
  expect(asked()).toEqual([])
  fail(getCompanySettingConfig, null)
  await page.tap('重新加载')
  expect(asked()).toEqual(['2026-11 month 35'])
})
