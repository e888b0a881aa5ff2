import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { changed } from '@/common/changes'
import { pageBelow } from '@/common/handBack'
import {
  bookingDashboardCancel,
  bookingDashboardTechBookings,
  bookingDashboardTechList,
  bookingDashboardTechView,
  goodsStoreFindList,
} from '@/common/net/generalApi'
import { openPage } from '@/shell'

/** 14:26 on a Tuesday; 周敏 works from 9 to 21, with a customer from 16:30 to 17:30. */

const panel = () => open('pages/bookPanel/bookPanel', {}, { as: 'companyAdmin' })
const last = () => bodiesOf(bookingDashboardTechView).at(-1)!

test('a free time of a technician leads to a new booking', async () => {
  const page = await panel()
  expect(page.text).toContain('2026年12月22日 星期二')
  await page.tap('周敏 15:00')
  expect(page.route).toBe('pages/bookPanel/create/create')
  expect(page.query).toMatchObject({ bookDate: '2026-12-22', bookTime: '15:00', tech: { id: 3002, name: '周敏' } })
})

test.for([
  ['that is over', '周敏 14:00'],
  ['that is taken', '周敏 17:00'],
  ['at which nobody works', '周敏 12:30'],
  ['of somebody off duty', '王璐 15:00'],
])('a time %s can’t be booked', async ([, cell], { expect }) => {
  const page = await panel()
  expect(() => page.find(cell!)).toThrow('not to be seen')
})

test('a column without technician books nobody in particular, the round button no time either', async () => {
  const page = await panel()
  await page.tap('未指定技师 15:30')
  expect(page.query).toMatchObject({ bookTime: '15:30', tech: '' })
  await page.tap('返回')
  await page.tap('新增预约')
  expect(page.query).toMatchObject({ storeId: '34', bookDate: '2026-12-22', bookTime: '', tech: '' })
})

test('who has none of the rights sees the own store, and nothing opens', async () => {
  const page = await open('pages/bookPanel/bookPanel')
  await page.tapAll('周敏 15:00', '林晓燕')
  expect(page.route).toBe('pages/bookPanel/bookPanel')
  expect(() => page.find('新增预约')).toThrow()
  await page.tap('周敏')
  expect(page.has('取消预约')).toBe(false)
})

test('states, a word and another day each ask anew', async () => {
  const page = await panel()
  expect(last()).toMatchObject({ bookingDate: '2026-12-22', storeId: 34, statusList: ['0', '1', '2'], timeType: 30 })
  await page.tapAll('已到店', '后一天')
  await page.type('客户名称/手机号', '林')
  await page.tap('搜索')
  expect(last()).toMatchObject({ bookingDate: '2026-12-23', statusList: ['0', '2'], keyWord: '林' })
  await page.tapAll('2026年12月23日 星期三', '31', '确认筛选')
  expect(last()).toMatchObject({ bookingDate: '2026-12-31' })
  expect(page.text).toContain('2026年12月31日 星期四')
})

test('of two days only the one that is shown counts, however late the other one comes', async () => {
  const page = await panel()
  fail(bookingDashboardTechList, { delay: 1000 })
  await page.tap('后一天')
  // still those of the first day
  await page.tap('周敏 15:00')
  expect(page.route).toBe('pages/bookPanel/bookPanel')
  fail(bookingDashboardTechList, null)
  await page.tap('前一天')
  const asked = sent(bookingDashboardTechView).length
  await page.wait(1000)
  expect(sent(bookingDashboardTechView)).toHaveLength(asked)
  await page.tap('林晓燕')
  expect(page.query).toMatchObject({ bookingItem: { customerName: '林晓燕' }, storeId: '34' })
})

test('a day that doesn’t come shows nothing of the one before', async () => {
  const page = await panel()
  fail(bookingDashboardTechView, { msg: '系统繁忙' })
  await page.tap('后一天')
  expect(page.has('林晓燕')).toBe(false)
  fail(bookingDashboardTechView, null)
  await page.tap('重新加载')
  await page.tap('前一天')
  expect(page.has('林晓燕')).toBe(true)
})

test.each([{ msg: '系统繁忙' }, { sends: 'data null' as const }])(
  'a refresh that brings %o leaves the board and the list as they were',
  async how => {
    const page = await panel()
    await page.tap('周敏')
    fail(bookingDashboardTechView, how)
    fail(bookingDashboardTechBookings, how)
    await openPage('pages/singStore-home/change-account')
    changed()
    await page.tap('返回')
    expect([page.has('当前查看：周敏(2)'), sent(bookingDashboardTechBookings).length]).toEqual([true, 2])
    await page.tap('关闭')
    expect([page.has('林晓燕'), page.has('未到店(3)'), sent(bookingDashboardTechView).length]).toEqual([true, true, 2])
  },
)

test('the settings narrow the board while it lies below them, until another day', async () => {
  const page = await panel()
  await page.tapAll('设置', '陈思雨', '一个小时', '上午', '晚上', '返回')
  expect(last()).toMatchObject({ timeType: '60' })
  expect(last().techIds).not.toContain(3102)
  expect([page.has('陈思雨'), page.has('09:00'), page.has('13:00'), page.has('19:00')]).toEqual([
    false,
    false,
    true,
    false,
  ])
  await page.tap('后一天')
  expect([page.has('陈思雨'), page.has('09:00')]).toEqual([true, false])
  await page.tapAll('设置', '下午', '返回')
  expect(page.text).toContain('暂无数据')
})

test('another store shows its own people; without a store nothing is asked', async () => {
  const page = await panel()
  await page.tap('选择门店')
  pageBelow().bindPickerChange?.({ companyId: 35, companyName: '花间美肤滨江店' })
  await page.settle()
  await page.tap('返回')
  expect(page.text).toContain('花间美肤滨江店')
  expect([last().storeId, page.has('周敏')]).toEqual([35, false])
  const asked = sent(bookingDashboardTechView).length
  await page.tap('选择门店')
  pageBelow().bindPickerChange?.({ companyId: '', companyName: '' })
  await page.settle()
  await page.tap('返回')
  expect(page.text).toContain('暂无数据')
  expect(sent(bookingDashboardTechView)).toHaveLength(asked)
})

test('whoever books for another store comes back to that one', async () => {
  const page = await panel()
  await page.tap('选择门店')
  pageBelow().bindPickerChange?.({ companyId: 35, companyName: '花间美肤滨江店' })
  await page.tapAll('返回', '新增预约', '确定预约')
  expect([page.toast, page.has('花间美肤滨江店'), last().storeId]).toEqual(['创建成功！', true, 35])
})

test('a company whose stores don’t come has an empty board', async () => {
  fail(goodsStoreFindList, { msg: '系统繁忙' })
  const page = await panel()
  expect(page.text).toContain('暂无数据')
  expect(sent(bookingDashboardTechView)).toEqual([])
})

test('before the stores have come nothing says that the day is empty', async () => {
  fail(goodsStoreFindList, { delay: 1000 })
  const page = await panel()
  expect(page.has('暂无数据')).toBe(false)
  await page.wait(1000)
  expect(page.has('周敏')).toBe(true)
})

test('a technician’s bookings are cancelled from her list', async () => {
  const page = await panel()
  await page.tap('周敏')
  expect(page.text).toContain('当前查看：周敏(2)')
  expect(page.text).toContain('2026-12-22 16:30-17:30')
  await page.tap('取消预约', 1)
  await page.tap('取消')
  expect(sent(bookingDashboardCancel)).toEqual([])
  await page.tap('取消预约', 1)
  await page.tap('确定')
  expect(page.toast).toBe('取消成功！')
  expect(page.text).toContain('当前查看：周敏(1)')
  await page.tap('关闭')
  expect([page.has('未到店(2)'), page.has('未到店(3)')]).toEqual([true, false])
})

test('a list that doesn’t come shows nobody else’s bookings', async () => {
  const page = await panel()
  await page.tapAll('周敏', '关闭')
  fail(bookingDashboardTechBookings, { msg: '系统繁忙' })
  await page.tap('陈思雨')
  expect(page.text).toContain('当前查看：陈思雨(0)')
  expect(page.text).toContain('系统繁忙')
  fail(bookingDashboardTechBookings, null)
  await page.tap('重新加载')
  expect(page.text).toContain('欧阳若曦')
})

test('what was changed on a page above is new on the board, and in the list while it is open', async () => {
  const page = await panel()
  const counts = () => [sent(bookingDashboardTechBookings).length, sent(bookingDashboardTechView).length]
  const edit = async (remark: string) => {
    expect(page.query).toMatchObject({
      storeId: '34',
      bookingTimeItem: { bookingTime: '16:30', bookingOverTime: '17:30' },
    })
    await page.type('备注', remark)
    await page.tap('确定预约')
  }
  await page.tapAll('周敏', '编辑')
  await edit('改为单人间')
  expect([page.has('当前查看：周敏(2)'), page.has('备注：改为单人间'), counts()]).toEqual([true, true, [2, 2]])
  await page.tap('关闭')
  expect(page.has('备注：改为单人间')).toBe(true)
  await page.tapAll('林晓燕', '编辑')
  await edit('靠窗')
  expect([page.route, page.has('备注：靠窗'), counts()]).toEqual(['pages/bookPanel/bookPanel', true, [2, 3]])
})

test('a state in the list only tells', async () => {
  const page = await panel()
  await page.tapAll('周敏', ['未到店', 0])
  expect([page.route, page.has('当前查看：周敏(2)'), page.has('修改预约状态')]).toEqual([
    'pages/bookPanel/bookPanel',
    true,
    false,
  ])
})
