import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, open } from '#demo/kit/testing'
import {
  getSchedulingList,
  getTechsharelogItem,
  getTechsharelogItemRecord,
  getTechsharelogItemRecordStatistic,
} from '@/common/net/generalApi'
import { ownShifts } from './myWorksheet/ownShifts'

const as = 'technician'

test('the worksheet asks once for each week, and says so where there is no shift', async () => {
  const page = await open('pages/beautician-mine/myWorksheet/index', {}, { as })
  expect(page.has('Mon全天通班09:00-21:00一')).toBe(true)
  await page.tap('下一周')
  answer(getSchedulingList, () => null)
  await page.tap('下一周')
  expect(page.has('暂无排班')).toBe(true)
  expect(bodiesOf(getSchedulingList)).toEqual(
    ['2026/12/21', '2026/12/28', '2027/1/1'].map(date => ({ date, storeId: '34' })),
  )
})

test('only stored shifts of one’s own count, shift by shift', () => {
  const type = (name: string, color?: string) => ({ id: 1, name, color, startTimePoint: '', endTimePoint: '' })
  const entry = { techName: '周敏', startTimePoint: '09:00', endTimePoint: '18:00' }
  const day = (weekName: string, ...entries: object[]) => ({
    weekName,
    schedulingList: entries.map(one => ({ ...entry, ...one })),
  })
  const typeDataList = [
    {
      type: type('早班', '#B6D5FF'),
      weekList: [day('星期二', { id: 5, techId: 3002 }), day('周三', { id: 6, techId: '3002' })],
    },
    {
      type: type('晚班'),
      weekList: [day('星期一', { id: 7, techId: 3102 }, { techId: 3002 }, { id: 8, techId: 3002 })],
    },
    { type: type('培训'), weekList: null },
    {
      type: type('值班'),
      weekList: [day('星期五', { id: 9, techId: 3002, startTimePoint: null, endTimePoint: null })],
    },
  ]
  expect(ownShifts({ typeDataList }, 3002)).toEqual([
    { id: 5, name: '早班', color: '#B6D5FF', time: '09:00-18:00', short: 'Tue', picture: '二' },
    { id: 6, name: '早班', color: '#B6D5FF', time: '09:00-18:00', short: 'Sun' },
    { id: 8, name: '晚班', color: '#FFB6D4', time: '09:00-18:00', short: 'Mon', picture: '一' },
    { id: 9, name: '值班', color: '#FFB6D4', time: '', short: 'Fri', picture: '五' },
  ])
})

test('shared items are found by name and kind, and lead to their orders', async () => {
  const page = await open('pages/beautician-mine/shareDetails/index', {}, { as })
  await page.scrollDown()
  await page.type('输入服务项目/项目卡名称搜索', '护理')
  await page.tapAll('搜索', '项目卡')
  const sharer = { companyId: '34', techId: '3002' }
  const of = { ...sharer, size: '10', shareType: 'project', itemName: '' }
  expect(bodiesOf(getTechsharelogItem)).toEqual([
    { ...of, current: '1' },
    { ...of, current: '2' },
    { ...of, current: '1', itemName: '护理' },
    { ...of, current: '1', itemName: '护理', shareType: 'card' },
  ])
  await page.tap('服务项目')
  await page.tap('深层补水护理')
  expect([page.route, page.query]).toEqual(['pages/beautician-mine/shareDetails/details', { itemId: '7001' }])
  expect(page.has('邀请人数 12人')).toBe(true)
  expect(bodiesOf(getTechsharelogItemRecordStatistic)).toEqual([{ ...sharer, itemId: '7001' }])
  expect(bodiesOf(getTechsharelogItemRecord)[0]).toEqual({ ...sharer, itemId: '7001', current: '1', size: '10' })
})
