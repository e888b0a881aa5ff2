import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, type Role, sent } from '#demo/kit/testing'
import {
  getCustomerStatisticsDetail,
  getMemberOperatorlist,
  getMenberStatisticsDetail,
  getReviewStatisticsList,
  getRreviewPage,
  getStoreMemberStatistics,
  getStoreReviewStatisticsItemDetail,
  storeReviewStatisticsItemDetail,
} from '@/common/net/generalApi'

/** Who was called back, and which members came: a technician's own, and those of the store. */

const own = 'pages/techStatistics'
const ownVisits = `${own}/visitStatistics/visitStatistics`
const ownMembers = `${own}/techMemberStatistics/techMemberStatistics`
const visits = 'pages/storeVisitStatistics/storeVisitStatistics'
const members = 'pages/storeMemberStatistics/storeMemberStatistics'
const history = 'pages/storeMemberStatistics/storeMemberStatisticsHistory'
const as = (route: string): { as: Role } => ({ as: route.startsWith(own) ? 'technician' : 'storeAdmin' })

const inPages = { pageNo: '1', pageSize: '10' }

test.each([
  [
    ownVisits,
    ['未完成', '未完成', '年', '超时'],
    { pageNum: '1' },
    ['date', 'status'],
    ['0 1', '0 0', '0 0', '3 0', '3 2'],
    '已超时回访',
  ],
  [
    ownMembers,
    ['活跃会员', '活跃会员', '周', '新增访客'],
    inPages,
    ['dateType', 'statisticsType'],
    ['0 new', '0 active', '0 active', '1 active', '1 visitor'],
    '新增访客列表',
  ],
  [
    `${own}/customerStatistics/customerStatistics`,
    ['到店人数', '月'],
    inPages,
    ['dateType', 'statisticsType'],
    ['0 service', '0 reception', '2 reception'],
    '到店人数',
  ],
  [
    visits,
    ['已回访', '已回访', '年', '已超时'],
    { pageNum: '1', pageSize: '10' },
    ['date', 'status'],
    ['0 0', '0 1', '0 1', '3 1', '3 2'],
    '已超时',
  ],
  [
    members,
    ['活跃会员', '活跃会员', '月', '服务客户数'],
    inPages,
    ['dateType', 'statisticsType'],
    ['0 new', '0 active', '0 active', '2 new', '2 service'],
    '服务客户数',
  ],
])(
  '%s: after %j the rows are those of the column and the period',
  async (route, taps, paging, keys, asked, heading) => {
    const page = await open(route, {}, as(route))
    await page.tapAll(...taps)
    const queries = [getReviewStatisticsList, getRreviewPage, getMemberOperatorlist].flatMap(list => bodiesOf(list))
    expect(queries).toEqual(
      asked.map(values => ({
        ...paging,
        ...Object.fromEntries(values.split(' ').map((value, at) => [keys[at], value])),
      })),
    )
    expect(document.querySelector('.frame:not(.covered) h2')?.textContent).toBe(heading)
  },
)

test.each([
  [`${own}/visitStatistics/history/history`, getStoreReviewStatisticsItemDetail, 'month', 'status', '1 0 2'],
  [`${own}/techMemberStatistics/history/history`, getMenberStatisticsDetail, 'date', 'itemType', 'new active visitor'],
  [`${own}/customerStatistics/history/history`, getCustomerStatisticsDetail, 'date', 'itemType', 'service reception'],
  ['pages/storeVisitStatistics/detailed/detailed', storeReviewStatisticsItemDetail, 'date', 'itemType', '0 1 2'],
] as const)('%s: another month is asked for kind by kind', async (route, detail, month, key, kinds) => {
  const page = await open(route, {}, as(route))
  await page.tapAll('2026-12', '11月', '确定')
  const rest = month === 'date' ? { dateType: '2' } : {}
  expect(sent(detail).map(([query]) => query)).toEqual(
    ['2026-12', '2026-11'].flatMap(chosen => kinds.split(' ').map(kind => ({ ...rest, [month]: chosen, [key]: kind }))),
  )
  // a technician's have 31 days in November, too
  expect(page.has('31日')).toBe(route.startsWith(own))
})

test('the store’s month is about the kinds that its summary had', async () => {
  const kinds = () => bodiesOf(getMenberStatisticsDetail).map(({ itemType }) => itemType)
  const all = ['new', 'active', 'visitor', 'service']
  const page = await open(members)
  await page.tap('明细统计')
  expect([page.route, kinds()]).toEqual([history, all])

  fail(getStoreMemberStatistics, { msg: '系统繁忙' })
  await open(members)
  await page.tap('明细统计')
  // nothing more is asked for, and the charts stand there empty
  expect([page.route, kinds(), page.has('服务客户数')]).toEqual([history, all, true])
})

test('a task opens with all that its pages need, its description on the spot', async () => {
  const task = { id: 7, title: '5% & #1 回访', tplId: 3, customerNames: ['林晓燕', '赵倩', '周建国'], remark: '' }
  answer(getRreviewPage, () => ({
    records: [{ ...task, endDate: '2026-12-25', doneTaskCount: 0, allTaskCount: 0 }],
    total: 1,
  }))
  const page = await open(visits)
  expect(page.text).toContain('0/0被回访人：林晓燕、赵倩、周建国截止时间：2026-12-25')
  await page.tap('任务描述')
  expect([page.route, page.has('暂无')]).toEqual([visits, true])
  await page.tapAll('我知道了', task.title)
  expect([page.route, page.query]).toEqual([
    'pages/reviewManagement/reviewDetail',
    { id: '7', title: task.title, tplId: '3' },
  ])
})

test('a technician reads whom she has called, with a number where there is one', async () => {
  const visit = { title: '生日问候', updateTime: '2026-12-22 10:00:00', remark: '很开心' }
  const rest = '回访内容：生日问候回访时间：2026-12-22 10:00:00回访记录：很开心'
  answer(getReviewStatisticsList, () => ({
    records: [
      { ...visit, customerName: '林晓燕', mobilePhone: '13857126604' },
      { ...visit, customerName: '赵倩', mobilePhone: '' },
    ],
    total: 2,
  }))
  const page = await open(ownVisits, {}, as(ownVisits))
  expect(page.text).toContain(`回访会员：林晓燕(13857126604)${rest}回访会员：赵倩${rest}`)
})

test('a member is shown without her whole number, and opens', async () => {
  answer(getMemberOperatorlist, () => ({
    records: [
      {
        id: 501,
        nickname: '甲',
        gradeName: '金卡',
        tagName: ['敏感肌'],
        typeName: '熟客',
        mobilePhone: '8613857126604',
      },
      { id: 502, nickname: '乙', mobilePhone: '' },
    ],
    total: 2,
  }))
  const page = await open(ownMembers, {}, as(ownMembers))
  expect(page.text).toContain('名称:甲等级:金卡标签:敏感肌类型:熟客号码:861****126604注册时间:')
  expect(page.text).toContain('名称:乙等级:普通会员标签:类型:号码:注册时间:')
  await page.tap('甲')
  expect([page.route, page.query]).toEqual(['pages/beautician-member/details/details', { memberId: '501' }])
  await open(members)
  await page.tap('甲')
  expect([page.route, page.query]).toMatchObject(['pages/member/memberDetails/memberDetails', { member: { id: 501 } }])
})
