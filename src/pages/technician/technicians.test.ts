import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, listed, open, sent } from '#demo/kit/testing'
import {
  getTechnicianDetail,
  getTechnicianList,
  getTechnicianStatistics,
  getWorkSheet,
  updateJobStatus,
} from '@/common/net/generalApi'
import { goBack } from '@/shell'

const openList = () => open('pages/technician/technicianList', {}, { as: 'companyAdmin' })

test('locked technicians don’t show, and those behind them do', async () => {
  const page = await openList()
  expect([page.has('周敏'), page.has('蒋文文')]).toEqual([true, false])
  await page.scrollDown()
  expect([page.has('白薇'), bodiesOf(getTechnicianList).map(({ pageNum }) => `${pageNum}`)]).toEqual([true, ['1', '2']])
})

test('technicians are told by whether they are there, and searched among those', async () => {
  const page = await openList()
  await page.tap('休假中')
  expect([page.has('王璐'), page.has('周敏')]).toEqual([true, false])
  await page.type('请输入技师名称/联系方式', '周')
  await page.tap('搜索')
  expect(bodiesOf(getTechnicianList).at(-1)).toMatchObject({ status: '1', keyword: '周', pageNum: '1' })
  expect(page.has('暂无数据～')).toBe(true)
})

test('a changed employment is there after it is saved, not before', async () => {
  const page = await openList()
  fail(updateJobStatus, { msg: '系统繁忙' })
  await page.tapAll('陈思雨的操作', '修改状态', '已离职', '确定')
  expect([page.toast, page.ticked]).toEqual(['系统繁忙', ['已离职']])
  await page.tapAll('取消', '陈思雨的操作', '修改状态')
  expect(page.ticked).toEqual(['在职'])
  fail(updateJobStatus, null)
  await page.tapAll('已离职', '确定')
  expect(bodiesOf(updateJobStatus).at(-1)).toEqual({ id: 3102, jobStatus: 1 })
  await page.tapAll('陈思雨的操作', '修改状态')
  expect(page.ticked).toEqual(['已离职'])
})

test('the detail goes by the technician who was handed over, also where the profile is missing', async () => {
  fail(getTechnicianDetail, { msg: '系统繁忙' })
  const page = await open(
    'pages/technician/technicianListDetail/technicianListDetail',
    { id: 3102 },
    { as: 'companyAdmin' },
  )
  expect([page.has('评分：'), page.has('当前状态：')]).toEqual([false, false])
  await page.tapAll('本日', '本月', '本月')
  expect(sent(getTechnicianStatistics)).toHaveLength(2)
  await page.tap('考核记录')
  expect([page.query, page.has('考核项目：')]).toEqual([{ id: '3102' }, true])
  goBack()
  await page.settle()
  await page.tap('工作表')
  await page.tap('上一周')
  expect(page.has('2026/12/14～2026/12/20')).toBe(true)
  expect(bodiesOf(getWorkSheet)).toEqual([
    { year: '2026', week: '52', scheduleId: '3102' },
    { year: '2026', week: '51', scheduleId: '3102' },
  ])
})

test('whoever is tapped in the list has the same name in the detail', async () => {
  const page = await openList()
  await page.tap('周敏')
  expect([page.route?.split('/').at(-1), page.has('周敏')]).toEqual(['technicianListDetail', true])
})

test('where all are locked nobody is there', async () => {
  answer(getTechnicianList, () => listed([{ id: 1, name: '蒋文文', accountStatus: 'locked' }], {}))
  expect((await openList()).has('暂无数据～')).toBe(true)
})

test('a score that is no whole number ends no list', async () => {
  answer(getTechnicianList, () => listed([{ id: 1, name: '周敏', scoreInt: 4.5 }], {}))
  const page = await openList()
  expect([page.has('4.5'), document.querySelectorAll('article .stars svg').length]).toEqual([true, 4])
})
