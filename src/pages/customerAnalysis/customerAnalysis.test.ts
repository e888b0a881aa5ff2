import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open } from '#demo/kit/testing'
import {
  getCurrentStoreCustomerTarget,
  getCustomerBirthDay,
  getCustomerConvertStatistics,
  getCustomerDevRetain,
  getCustomerGradeStatistics,
  unifySaveBatch,
} from '@/common/net/generalApi'
import type { BirthdaySearch, CustomerAnalysisQuery } from '@/common/net/records/customerAnalysis'
import { birthdaysOn, weeksOf } from './components/birthdays'

test.each([
  ['2026-12-22', 5, '2026-11-29', '2027-01-02'],
  ['2026-02-01', 4, '2026-02-01', '2026-02-28'],
  ['2026-08-15', 6, '2026-07-26', '2026-09-05'],
])('the month of %s has %i weeks', (day, count, first, last) => {
  const weeks = weeksOf(day)
  expect([weeks.length, weeks[0]![0]!.fullDate, weeks.at(-1)![6]!.fullDate]).toEqual([count, first, last])
})

test('a birthday marks its day in its own month only', () => {
  const marked = (month: string) =>
    weeksOf(month)
      .flat()
      .filter(day => birthdaysOn(day, [{ id: 1, birthDay: '2026-12-01' }]).length)
  expect(marked('2026-12-22').map(({ date }) => date)).toEqual([1])
  expect(marked('2026-11-22')).toEqual([])
})

const analysis = 'pages/customerAnalysis/customerAnalysis'
const calendar = 'pages/customerAnalysis/birthdayCustomer'

test('a figure is explained, and opens the customers of its month', async () => {
  const page = await open(analysis)
  await page.tap('沉睡顾客(个）')
  expect(page.text).toContain('有一段时间没有到店')
  await page.tapAll('确定', '收起')
  expect(page.has('流失顾客')).toBe(false)
  await page.tapAll('2026年12月', '11月', '确认筛选', '沉睡顾客 1')
  expect([page.route, page.query]).toEqual([
    'pages/customerList/customerList',
    { curDate: '2026-11-01', activeViewType: '2' },
  ])
})

test('another month whose figures are refused has none of the former one, while the others come', async () => {
  const page = await open(analysis)
  await page.tapAll('转化升级', '收起日历')
  expect([page.has('1920'), page.has('同比 12.5%')]).toEqual([false, true])
  fail(getCurrentStoreCustomerTarget, { msg: '系统繁忙' })
  await page.tapAll('2026年12月', '11月', '确认筛选')
  expect(bodiesOf(getCurrentStoreCustomerTarget)).toEqual([
    { storeId: 34, date: '2026-12-22' },
    { storeId: 34, date: '2026-11-01' },
  ])
  expect([page.has('沉睡顾客'), page.has('（0个）'), page.has('留客转化升级（2026年11月）')]).toEqual([
    false,
    true,
    true,
  ])
  // the calendar is unfolded again
  expect(page.has('1920')).toBe(true)
})

test('a company administrator sees her first store, and goes on to another one', async () => {
  const page = await open(analysis, {}, { as: 'companyAdmin' })
  await page.tapAll('花间美肤西湖店', '花间美肤滨江店', '确定选择', '查看详情')
  expect(bodiesOf(getCustomerDevRetain).map(({ storeId }) => storeId)).toEqual([34, 35])
  expect(page.query).toEqual({ curDate: '2026-12-22', storeId: '35' })
})

test('a day shows two of its customers and how many more there are, and opens them all', async () => {
  const page = await open(calendar, { curDate: '2027-01-31', storeId: 34 })
  await page.tap('上个月')
  expect([page.has('过生日客户数：10 个'), page.has('18赵倩唐雅琴+ 3')]).toEqual([true, true])
  await page.tap('18赵倩唐雅琴+ 3')
  expect(page.text).toContain('2026年12月18日生日客户数：5人赵倩唐雅琴邓佳宁曾可欣董淑芬')
})

test('months are stepped through by their days, and one that is refused shows nobody', async () => {
  const page = await open(calendar, { curDate: '2026-03-31', storeId: 34 })
  await page.tap('上个月')
  fail(getCustomerBirthDay, { msg: '系统繁忙' })
  await page.tap('上个月')
  expect(bodiesOf(getCustomerBirthDay)).toEqual(
    ['2026-03-31', '2026-02-28', '2026-01-28'].map(date => ({ storeId: '34', date })),
  )
  expect([page.has('2026年01月'), page.has('重新加载'), page.has('0 个')]).toEqual([true, true, false])
})

test('whoever is chosen leaves both lists, also once she is no longer marked, and only the marked are saved', async () => {
  const page = await open(calendar, { curDate: '2026-12-22', storeId: 34 })
  const searches = () => bodiesOf(getCustomerBirthDay) as (BirthdaySearch & CustomerAnalysisQuery)[]
  await page.tapAll('添加', '添加2026年12月18日')
  await page.type('请输入客户姓名/昵称/电话', '查无此人')
  expect(page.has('暂无搜索～')).toBe(true)
  await page.tap('清除')
  expect(page.has('暂无搜索～')).toBe(false)
  await page.type('请输入客户姓名/昵称/电话', '1381000')
  expect(searches().at(-1)).toEqual({
    ...{ storeId: '34', current: 1, size: 20, keyword: '1381000', isFilterBirthDay: 1 },
    customerNotBeIdList: [504, 507, 510, 513, 516],
  })
  await page.tapAll('程雨薇', '郭美玲', '何丽华')
  expect(page.ticked).toEqual(['程雨薇', '郭美玲', '何丽华'])
  expect(searches().at(-1)).toMatchObject({ size: 8, customerNotBeIdList: [508, 509, 502] })
  await page.tap('郭美玲')
  expect([page.ticked, page.has('已选：2人'), page.text.split('郭美玲').length]).toEqual([
    ['程雨薇', '何丽华'],
    true,
    2,
  ])

  fail(unifySaveBatch, { msg: '系统繁忙' })
  await page.tap('确定')
  expect([page.toast, page.has('已选：2人')]).toEqual(['系统繁忙', true])
  fail(unifySaveBatch, null)
  await page.tap('确定')
  expect(bodiesOf(unifySaveBatch).at(-1)).toEqual({
    saveDtoList: [508, 502].map(id => ({ detailDto: { birthday: '2026-12-18', id } })),
  })
  expect([page.toast, page.has('+ 5'), page.has('过生日客户数：12 个')]).toEqual(['添加成功！', true, true])

  await page.tap('添加2026年12月19日')
  expect([page.ticked, page.has('已选：0人'), page.has('程雨薇')]).toEqual([[], true, false])
})

test('grades add up in the middle of their ring; what is missing is 0 among new customers only', async () => {
  answer(getCustomerGradeStatistics, () => [
    { gradeName: '金卡会员', gradeNum: 3 },
    { gradeName: '银卡会员', gradeNum: 5 },
  ])
  answer(getCustomerDevRetain, () => ({}))
  answer(getCustomerConvertStatistics, () => ({}))
  const page = await open(analysis)
  expect(page.text).toContain('新客留存数0环比 --')
  await page.tap('转化升级')
  expect(page.text).toContain('升级顾客数环比 --')
  await page.tap('客户等级')
  expect(page.text).toContain('8金卡会员:3银卡会员:5')
})
