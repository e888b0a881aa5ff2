import { expect, test } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { openHolder } from '#demo/kit/holder'
import { bodiesOf, fail, sent } from '#demo/kit/testing'
import { notes } from '#demo/member/memberNotes'
import { members } from '#demo/member/members'
import type { PermissionCode } from '@/common/handler/permissionCodes'
import { getUserInfo } from '@/common/handler/userDataHandler'
import { addMemberLog, changeConvertorFlag } from '@/common/net/generalApi'
import { write } from '@/shell'
import { actionsOf, type Side } from './actions'
import MemberActions from './MemberActions.vue'
import MemberPopups from './MemberPopups.vue'

test.each<[side: Side, place: 'row' | 'page', codes: PermissionCode[], operated: 0 | 1, seen: string]>([
  ['store', 'row', ['singStoreMemberServiceLog', 'singStoreMemberOpenOrder'], 0, '服务日志 开单'],
  ['store', 'page', ['singStoreMemberServiceLog', 'singStoreMemberOpenOrder'], 0, '开单'],
  ['store', 'page', ['singStoreMemberServiceLog', 'singStoreMemberEdit'], 0, '服务日志 编辑'],
  ['store', 'row', ['singStoreMemberDaily', 'singStoreMemberGiveCoupon'], 1, ''],
  ['technician', 'row', ['beauticianMemberLog', 'beauticianMemberGiveCoupon'], 1, '赠送优惠券'],
  ['technician', 'page', ['beauticianMemberLog', 'beauticianMemberGiveCoupon'], 1, '日志 赠送优惠券'],
  ['technician', 'row', ['beauticianMemberConverter'], 0, '转换标识'],
  ['technician', 'page', ['beauticianMemberConverter'], 0, ''],
  ['operator', 'row', ['operatorMemberLog', 'operatorMemberGiveCoupon'], 0, '日志 赠送优惠券'],
])('in the %s’s %s %j with the operator flag %i show "%s"', (side, place, codes, storeOperatorFlag, seen) => {
  write('Permissions', codes)
  write('userInfo', { ...(getUserInfo() || {}), storeOperatorFlag })
  const { menu = [], canGive, canBill } = actionsOf(side, place)
  expect([...menu, ...(canGive ? ['赠送优惠券'] : []), ...(canBill ? ['开单'] : [])].join(' ')).toBe(seen)
})

const technician = defineComponent(() => {
  const popups = ref<InstanceType<typeof MemberPopups>>()
  const member = members.rows[0]!
  return () => [
    h(MemberActions, { memberId: member.id, side: 'technician', onAsk: what => popups.value?.open(what, member) }),
    h(MemberPopups, { side: 'technician', ref: popups }),
  ]
})

test('a note that is refused comes back with its text', async () => {
  const page = await openHolder(technician, 'technician')
  await page.tap('更多操作')
  await page.tap('日志')
  await page.tap('确认记录')
  expect([page.toast, sent(addMemberLog)]).toEqual(['请填写沟通描述', []])
  await page.type('来点沟通记录描述吧～', '下周再约')
  fail(addMemberLog, { msg: '系统繁忙' })
  await page.tap('确认记录')
  expect([page.toast, page.field('来点沟通记录描述吧～').value]).toEqual(['系统繁忙', '下周再约'])
  fail(addMemberLog, null)
  await page.tap('确认记录')
  expect([page.toast, notes.rows[0]!.content]).toEqual(['添加成功', '下周再约'])
})

test.each([
  ['1', '已转', '0'],
  ['0', '未转', '1'],
  ['2', '未转', '0'],
  ['2', '已转', '1'],
])('with the mark "%s" a tap on %s sends "%s"', async (mark, option, end) => {
  members.rows[0]!.convertorFlag = mark
  const page = await openHolder(technician, 'technician')
  await page.tap('更多操作')
  await page.tap('转换标识')
  await page.tap(option)
  expect(sent(changeConvertorFlag)).toHaveLength(1)
  expect(members.rows[0]!.convertorFlag).toBe(end)
})

test('a member without a grade record is converted by her own id', async () => {
  members.rows[0]!.customerGradeRecord = undefined
  const page = await openHolder(technician, 'technician')
  await page.tapAll('更多操作', '转换标识', '未转')
  expect(bodiesOf(changeConvertorFlag)).toEqual([{ customerId: '501', convertorFlag: '0' }])
})
