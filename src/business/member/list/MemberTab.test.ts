import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { bodiesOf, fail, open, type Role } from '#demo/kit/testing'
import { members } from '#demo/member/members'
import { getUserInfo } from '@/common/handler/userDataHandler'
import {
  changeConvertorFlag,
  getDataDictionary,
  getMemberGrade,
  getMemberOperatorlist,
  getMemberPageStatisticsData,
} from '@/common/net/generalApi'
import { getIndexGroupPageList } from '@/common/net/memberRecordApi'
import { goBack, openPage, read, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const routes = {
  store: 'pages/singStore-member/index',
  technician: 'pages/beautician-member/index',
  operator: 'pages/operator-member/index',
}
const hint = '输入客户名称/手机号码搜索'
const lists = () => bodiesOf(getMemberOperatorlist)
const operators = { pageNo: '1', pageSize: '10', keyword: '', storeId: '34' }
const first = { ...operators, keyWords: '' }

const openTab = (side: keyof typeof routes, as: Role = side === 'technician' ? side : 'storeAdmin') =>
  open(routes[side], {}, { as })

test.each([
  ['store', { customerStatusType: '2' }, { customerStatusType: '2', statisticsType: 'sleep' }],
  ['technician', { customerStatusType: '2' }, { customerStatusType: '2', statisticsType: 'sleep' }],
  ['operator', { statisticsType: 'active' }, { statisticsType: 'sleep' }],
] as const)('the %s’s card 活跃 asks for %j', async (side, ofCard, withDimension) => {
  const page = await openTab(side)
  const all = side === 'operator' ? operators : first
  expect(page.has('全部客户')).toBe(true)
  await page.tap('活跃')
  expect([lists(), page.has('全部活跃')]).toEqual([[all, { ...all, ...ofCard }], true])
  await page.tapAll('筛选', '30天未到店', '7天内生日', '30天未到店', '确认筛选')
  const asked = { ...all, ...withDimension, dateKey: '30' }
  expect(lists().at(-1)).toEqual(asked)
  const counts = bodiesOf(getMemberPageStatisticsData)
  expect(side === 'operator' ? counts : counts.at(-1)).toEqual(side === 'operator' ? [{ storeId: '34' }] : asked)
})

test('a company administrator sees the members of every store', async () => {
  await openTab('operator', 'companyAdmin')
  expect(lists()).toEqual([{ ...operators, storeId: '' }])
})

test('marks hold once they are confirmed, and go one by one or all together', async () => {
  const page = await openTab('store')
  await page.type(hint, '何丽华')
  page
    .field(hint)
    .closest('form')!
    .dispatchEvent(new Event('submit', { cancelable: true }))
  await page.settle()
  expect([page.has('13606518827'), page.has('林晓燕')]).toEqual([true, false])
  const searched = { ...first, keyword: '何丽华', keyWords: '何丽华' }

  await page.tapAll('筛选', '30天内活跃', '关闭', '筛选')
  expect([page.ticked, lists()]).toEqual([[], [first, searched]])
  await page.tapAll('银卡会员', '7天内活跃', '起始时间 - 终止时间', '确定', '确认筛选')
  const dimension = { statisticsType: 'active', dateKey: '7' }
  const dates = { beginDate: '2026-12-22', endDate: '2026-12-22' }
  expect(lists().at(-1)).toEqual({ ...searched, gradeId: '22', ...dimension, ...dates })
  await page.tap('清除2026-12-22-2026-12-22')
  expect(lists().at(-1)).toEqual({ ...searched, gradeId: '22', ...dimension })
  await page.tapAll('筛选', '重置')
  expect([lists().at(-1), page.has('7天内活跃')]).toEqual([searched, false])

  // the other view and back: the search is the same, and can be seen
  await page.tapAll('我的客群', '会员列表')
  expect([lists().at(-1), page.field(hint).value]).toEqual([searched, '何丽华'])
  await page.type(hint, '')
  expect(page.has('林晓燕')).toBe(true)
})

test('what an operator’s store can’t use isn’t offered there', async () => {
  const page = await openTab('store')
  write('userInfo', { ...(getUserInfo() || {}), storeOperatorFlag: 1 })
  await openPage(routes.store)
  await page.settle()
  await page.tap('筛选')
  expect([page.has('创建时间'), page.has('会员等级'), page.has('会员维度')]).toEqual([true, false, false])
})

test.each([
  [getMemberGrade, '查询会员等级失败', '会员维度'],
  [getDataDictionary, '查询会员维度失败', '会员等级'],
])('what the filter lacks is told, and the rest is there: %#', async (endpoint, toast, other) => {
  fail(endpoint, { msg: '' })
  const page = await openTab('store')
  expect([page.toast, page.has('林晓燕')]).toEqual([toast, true])
  await page.tap('筛选')
  expect(page.has(other)).toBe(true)

  // and comes once the server has it
  fail(endpoint, null)
  await page.tapAll('关闭', '最近活跃：1天内')
  goBack()
  await page.settle()
  await page.tap('筛选')
  expect([page.has('银卡会员'), page.has('7天内生日')]).toEqual([true, true])
})

test('refused counts leave none of other members', async () => {
  const page = await openTab('store')
  expect(page.has('32总客户')).toBe(true)
  fail(getMemberPageStatisticsData, { msg: '系统繁忙' })
  await page.tap('沉睡')
  expect(page.has('0总客户')).toBe(true)
})

test('an answer without counts leaves those of the same members', async () => {
  const page = await openTab('store')
  fail(getMemberPageStatisticsData, { sends: 'data null' })
  await page.tap('最近活跃：1天内')
  goBack()
  await page.settle()
  expect([bodiesOf(getMemberPageStatisticsData).length, page.has('32总客户')]).toEqual([2, true])
})

test.each([
  ['store', 2, false, 'pages/singStore-member/memberDetails/memberDetails'],
  ['technician', 1, true, 'pages/beautician-member/details/details'],
  ['operator', 2, false, 'pages/singStore-member/memberDetails/memberDetails'],
] as const)('the %s’s cards: labels fold on %i, conversion marks: %s', async (side, folding, marks, route) => {
  const page = await openTab(side)
  expect(page.text.match(/展开/g)).toHaveLength(folding)
  expect([page.has('已转'), page.has('未转')]).toEqual([marks, marks])
  await page.tapAll('展开', '收起', '13857126604')
  expect([phone.dial.mock.calls, page.route]).toEqual([[['13857126604']], routes[side]])
  await page.tap('最近活跃：1天内')
  expect([page.route, page.query]).toEqual([route, { memberId: '501' }])

  // what was changed there shows at once
  members.find(501)!.nickname = '林小燕'
  goBack()
  await page.settle()
  expect(page.has('林小燕')).toBe(true)
})

test('a technician turns a mark over, and sees it in the list', async () => {
  const page = await openTab('technician')
  await page.tapAll('更多操作', '转换标识', '未转')
  expect(page.has('已转')).toBe(false)
  // and back, before the list has loaded again
  await page.tapAll('更多操作', '转换标识', '已转')
  expect(bodiesOf(changeConvertorFlag).map(({ convertorFlag }) => convertorFlag)).toEqual(['0', '1'])
})

test('a group leads to its members', async () => {
  const page = await openTab('technician')
  await page.tap('我的客群')
  expect(page.has('描述：--')).toBe(true)
  await page.tap('冬日焕新回访')
  expect([page.route, page.query]).toEqual([
    'pages/singStore-member/customerGroup/customerGroup',
    { id: '71', name: '冬日焕新回访' },
  ])
  goBack()
  await page.settle()
  expect(bodiesOf(getIndexGroupPageList)).toEqual([{ current: '1', size: '10' }])
})

test.each([
  [['singStoreMemberAdd'], 'pages/singStore-member/save-member/save-member'],
  [[], routes.store],
])('with the codes %j the hint’s button leads to %s, once for all tabs', async (codes, route) => {
  const page = await openTab('store')
  write('Permissions', codes)
  await page.tap('去新增')
  expect([page.route, read('memberFirst')]).toEqual([route, 1])
  await openPage(routes.technician)
  await page.settle()
  expect(page.has('去新增')).toBe(false)
})
