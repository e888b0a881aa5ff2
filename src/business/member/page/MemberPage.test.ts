import '#demo/kit/namedDays'
import { expect, test } from 'vitest'
import { answer, bodiesOf, fail, open, sent } from '#demo/kit/testing'
import { relations } from '#demo/member/memberLabels'
import { members } from '#demo/member/members'
import type { PermissionCode } from '@/common/handler/permissionCodes'
import { getUserInfo } from '@/common/handler/userDataHandler'
import {
  archivalRelationDelete,
  changeConvertorFlag,
  getCustomerBodyDetail,
  getMemberConsumptionStatistics,
  getMemberDetailCardStatData,
  getMemberDetailFriendList,
  getMemberDetails,
} from '@/common/net/generalApi'
import {
  customerScoreRecordPage,
  customerScoreRecordSave,
  getConsumeRecord,
  getVerifyRecord,
} from '@/common/net/memberRecordApi'
import { goBack, openPage, write } from '@/shell'
import { phone } from '@/shell/phone/doubles'

const openStores = () => open('pages/singStore-member/memberDetails/memberDetails', { memberId: 501 })
const openTechnicians = () => open('pages/beautician-member/details/details', { memberId: 501 }, { as: 'technician' })

test('each show loads the member and the figures anew, and leaves the records alone', async () => {
  const page = await openStores()
  const loads = () =>
    [
      getMemberDetails,
      getMemberConsumptionStatistics,
      getMemberDetailCardStatData,
      getMemberDetailFriendList,
      getCustomerBodyDetail,
      getConsumeRecord,
      getVerifyRecord,
    ].map(endpoint => sent(endpoint).length)
  expect(loads()).toEqual([1, 1, 1, 1, 1, 1, 1])
  await openPage('pages/singStore-member/memberLog/memberLog', { memberId: 501 })
  await page.settle()
  members.find(501)!.nickname = '林燕'
  goBack()
  await page.settle()
  expect([loads(), page.has('林燕')]).toEqual([[2, 2, 2, 2, 2, 1, 1], true])
})

/** For somebody else than the sample store's manager. */
async function openFor({ codes, storeOperatorFlag }: { codes?: PermissionCode[]; storeOperatorFlag?: 1 }) {
  const page = await openStores()
  if (codes) write('Permissions', codes)
  write('userInfo', { ...(getUserInfo() || {}), storeOperatorFlag })
  await openPage('pages/singStore-member/memberDetails/memberDetails', { memberId: 501 })
  await page.settle()
  return page
}

test.each<[codes: PermissionCode[], seen: string[]]>([
  [['meeting'], ['会员分析']],
  [
    ['meeting', 'appAdminMemberDetailsConsumeRecordsShow'],
    ['会员分析', '营销记录'],
  ],
  [['report', 'appAdminMemberDetailsCheckReportShow'], ['会员分析']],
  [['appAdminMemberDetailsConsumeRecordsShow'], []],
])('with the codes %j one sees %j', async (codes, seen) => {
  const page = await openFor({ codes })
  expect(['会员分析', '营销记录', '检测报告', '更多操作'].filter(page.has)).toEqual(seen)
})

test('a store of an operator keeps habits and bodies to itself', async () => {
  const page = await openFor({ storeOperatorFlag: 1 })
  expect(['基本信息', '档案资料', '身体状况', '赠送优惠券'].filter(page.has)).toEqual(['基本信息'])
})

test.each([
  ['剩余未耗次数', { id: '501', number: '42' }],
  ['项目卡数量', { id: '501', number: '6' }],
  ['消费分析', { memberId: '501' }],
  ['回访记录', { memberId: '501' }],
  ['赠送优惠券', { memberId: '501' }],
  ['编辑', { id: '501' }],
  ['开单', { form: { customer: { id: '501' } } }],
])('%s knows the member, also while her record is missing', async (name, query) => {
  fail(getMemberDetails, { msg: '系统繁忙' })
  const page = await openStores()
  if (name === '编辑') await page.tap('更多操作')
  await page.tap(name)
  expect(page.route).not.toContain('memberDetails/memberDetails')
  expect(JSON.parse(JSON.stringify(page.query))).toMatchObject(query)
})

test('an answer without a member leaves the one that stands there', async () => {
  const page = await openStores()
  fail(getMemberDetails, { sends: 'data null' })
  await openPage('pages/singStore-member/memberLog/memberLog', { memberId: 501 })
  goBack()
  await page.settle()
  expect(page.has('林晓燕')).toBe(true)
})

test('a relation is removed once that is confirmed, and the circle goes with the last one', async () => {
  relations.rows.splice(1)
  const page = await openStores()
  await page.tap('解除关系')
  await page.tap('取消')
  expect([sent(archivalRelationDelete), page.has('ta的朋友关系圈（1）')]).toEqual([[], true])
  await page.tap('解除关系')
  await page.tap('确定')
  expect([page.toast, page.has('ta的朋友关系圈')]).toEqual(['解绑成功！', false])
})

test('the end of the page asks for more of the records that show', async () => {
  const order = (orderId: number) => ({ orderId, orderCode: `FW${orderId}`, orderType: 'service' })
  answer(getConsumeRecord, ({ pageNum }) => ({
    records: pageNum === 1 ? Array.from({ length: 10 }, (_, at) => order(at + 1)) : [],
    total: 10,
  }))
  const page = await openStores()
  await page.scrollDown()
  await page.tap('消费记录')
  expect(sent(getConsumeRecord)).toHaveLength(1)
  await page.scrollDown()
  await page.scrollDown()
  expect(bodiesOf(getConsumeRecord)).toEqual([
    { pageNum: 1, pageSize: 10, memberId: '501' },
    { pageNum: 2, pageSize: 10, memberId: '501' },
  ])
  await page.tap('复制')
  expect([phone.copyText.mock.calls, page.route]).toEqual([[['FW1']], expect.stringContaining('memberDetails')])
  await page.tap('FW1')
  expect([page.route, page.query]).toMatchObject(['pages/singStore-home/billing/detail', { id: '1' }])
})

test.each([
  ['增加', '', '请输入调整积分'],
  ['减少', '1341', '减少积分不能大于原有积分'],
  ['减少', '1340', '调整积分成功！'],
  ['增加', '-5', '调整积分成功！', '5'],
  ['增加', '1.5', '调整积分成功！', '1'],
])('%s "%s" points: %s', async (kind, typed, said, score = typed) => {
  const page = await openStores()
  await page.tap('调整积分')
  await page.tap(kind)
  const field = page.field('输入数值')
  field.focus()
  field.value = typed
  field.dispatchEvent(new Event('input'))
  await page.settle()
  await page.tap('确定')
  expect(page.toast).toBe(said)
  const saved = { incomeType: kind === '增加' ? 5 : 6, score, remark: '', customerId: '501' }
  expect(bodiesOf(customerScoreRecordSave)).toEqual(said === '调整积分成功！' ? [saved] : [])
})

test('points are saved once, the refused ones stay typed, and the figure follows', async () => {
  const page = await openStores()
  await page.tap('调整积分')
  await page.type('输入数值', '60')
  fail(customerScoreRecordSave, { msg: '系统繁忙' })
  await page.tap('确定')
  expect([page.toast, page.field('输入数值').value]).toEqual(['系统繁忙', '60'])
  fail(customerScoreRecordSave, null)
  const confirm = page.find('确定')
  confirm.click()
  confirm.click()
  await page.settle()
  expect([sent(customerScoreRecordSave).length, page.has('1400 可用积分')]).toEqual([2, true])
})

test('the history of points can be narrowed, and is still so at the next opening', async () => {
  const page = await openStores()
  const asked = () => bodiesOf(customerScoreRecordPage).at(-1)
  await page.tap('1340')
  expect(asked()).toEqual({ current: '1', customerId: '501', date: '', incomeType: '' })
  await page.tap('积分获得')
  await page.tap('积分抵扣')
  await page.tap('创建日期')
  await page.tap('确认筛选')
  await page.tap('关闭')
  await page.tap('1340')
  expect(asked()).toEqual({ current: '1', customerId: '501', date: '2026-12', incomeType: '3' })
  await page.tap('清除积分抵扣')
  expect(asked()).toEqual({ current: '1', customerId: '501', date: '2026-12', incomeType: '' })
})

test('a relation that is gone cannot be removed again while the circle loads', async () => {
  const page = await openStores()
  fail(getMemberDetailFriendList, { delay: 800 })
  await page.tap('解除关系')
  page.find('确定').click()
  await page.wait(300)
  page.find('解除关系').click()
  await page.wait(100)
  expect([page.toast, page.has('是否确认解绑该会员关系?')]).toEqual(['解绑成功！', false])
})

test('a mark can be turned back at once', async () => {
  const page = await openTechnicians()
  await page.tapAll('更多操作', '转换标识', '未转')
  await page.tapAll('更多操作', '转换标识', '已转')
  expect(bodiesOf(changeConvertorFlag).map(({ convertorFlag }) => convertorFlag)).toEqual(['0', '1'])
})

test('a mark is turned over as the server has it, also where the page has no member yet', async () => {
  const member = members.find(501)!
  member.customerGradeRecord = { customerId: 9501 }
  fail(getMemberDetails, { msg: '系统繁忙' })
  const page = await openTechnicians()
  await page.tapAll('更多操作', '转换标识')
  expect(page.has('未转')).toBe(false)
  fail(getMemberDetails, null)
  await page.tap('重新加载')
  expect(page.ticked).toEqual(['已转'])

  // a colleague is quicker
  member.convertorFlag = '0'
  fail(changeConvertorFlag, { msg: '系统繁忙' })
  await page.tap('未转')
  expect([page.toast, page.ticked]).toEqual(['系统繁忙', ['未转']])
  fail(changeConvertorFlag, null)
  await page.tap('已转')
  expect(bodiesOf(changeConvertorFlag).at(-1)).toEqual({ customerId: '9501', convertorFlag: '1' })
})

test('a technician changes labels and the mark, not the points', async () => {
  const page = await openTechnicians()
  await page.tap('1340')
  expect([page.has('积分明细'), page.has('调整积分')]).toEqual([false, false])
  await page.tapAll('更多操作', '转换标识')
  expect(page.has('转换标识1')).toBe(true)
  await page.tap('未转')
  await page.wait(1200)
  await page.tapAll('更多操作', '转换标识')
  expect(page.has('转换标识0')).toBe(true)
  await page.tap('关闭')
  await page.tap('编辑标签')
  expect(page.query).toEqual({ id: '501' })
})
