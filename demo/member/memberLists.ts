/*
 * Filters the member table for the lists, the pickers, the counts above them and the customer
 * groups. `found` is the common path: each condition in it is skipped when its part of the query
 * is missing, and the handlers page or count what is left. Queries with a `dateType` go to
 * `countedMembers` instead, so that a list opened from a summary shows the same people as were
 * counted there. Groups hold member ids only and are resolved against the table at each request.
 */
import { getMemberOperatorlist, getMemberPageStatisticsData } from '@/common/net/generalApi'
import { getIndexGroupPageList, queryIndexGroupDetail } from '@/common/net/memberRecordApi'
import { getMemberList } from '@/common/net/orderApi'
import type { MemberListQuery } from '@/common/net/records/member'
import { $day } from '@/common/utils/day'
import type { Visits } from '../kit'
import { answer, paged, refuse, table } from '../kit/server'
import { me } from '../staff/people'
import { countedMembers } from './memberSummaries'
import { members } from './members'

/** How the member tabs find somebody: by name, phone, filters or group. */

type Listed = (typeof members.rows)[number]

/**
 * A member without a time counts as infinitely long ago, so she is neither new nor active. Days
 * are fractions: 30.5 days is already past a limit of 30.
 */
const daysSince = (time = '') => (time ? $day().diff(time, 'day', true) : Number.POSITIVE_INFINITY)
export const isNew = (member: Listed) => daysSince(member.createTime) <= 30
export const isActive = (member: Listed, days = 30) => daysSince(member.payTime) <= days
/**
 * Moves the birthday into the current year, or into the next one if that day has gone by. On 10
 * March a birthday on 8 March is thus almost a year off, one on 12 March less than two days.
 * Today's own counts as due; without a birthday 999 keeps her out of the usual windows.
 */
const untilBirthday = ({ birthday }: Listed) => {
  const next = $day(birthday).year($day().year())
  return birthday ? (next.isBefore($day(), 'day') ? next.add(1, 'year') : next).diff($day(), 'day', true) : 999
}

/**
 * The place in the list is the `customerStatusType` asked for: 0 sets no condition, 3 is the
 * reverse of 2. A number beyond the list lets everybody through as well.
 */
const byStatus = [undefined, isNew, isActive, (member: Listed) => !isActive(member)]
const byType = {
  newCustomer: isNew,
  active: isActive,
  // The exact complement of `active` for the same `days`, so nobody falls into both or neither.
  sleep: (member: Listed, days = 30) => !isActive(member, days),
  birthday: (member: Listed, days = 30) => untilBirthday(member) <= days,
  // that of `groupId`
  group: () => true,
}

export const found = (query: Partial<MemberListQuery>) =>
  members.rows.filter(member => {
    // Dates are compared as text, which works because they are written year first. An empty
    // `beginDate` sorts before any day, and '9' after any that starts with 2.
    const { keyword = '', storeId, gradeId, groupId, beginDate = '', endDate = '9', statisticsType, dateKey } = query
    // Every member needs a `createTime`, whether or not dates were asked for; without one this
    // throws.
    const day = member.createTime!.slice(0, 10)
    return (
      `${member.nickname} ${member.mobilePhone}`.includes(keyword) &&
      (!storeId || `${member.storeId}` === `${storeId}`) &&
      (!gradeId || `${member.gradeId}` === `${gradeId}`) &&
      (!groupId || groups.find(groupId)?.members.includes(member.id)) &&
      beginDate <= day &&
      day <= endDate &&
      (byStatus[Number(query.customerStatusType ?? 0)]?.(member) ?? true) &&
      (!statisticsType || byType[statisticsType](member, dateKey ? Number(dateKey) : undefined))
    )
  })

// pickers find everybody, whatever store they come from
answer(getMemberList, query => paged(found({ ...query, storeId: undefined }), query))
answer(getMemberOperatorlist, query => paged('dateType' in query ? countedMembers(query) : found(query), query))
answer(getMemberPageStatisticsData, query => {
  // those of a period are of one's own store, whenever they joined
  const all = found('dateType' in query ? { storeId: me().companyId } : query)
  // The extra arrow matters: `filter` also passes the index, which `isActive` would take for its
  // `days`.
  const count = (is: (member: Listed) => boolean) => all.filter(member => is(member)).length
  return {
    totalMember: all.length,
    newMember: count(isNew),
    activeMember: count(isActive),
    sleepMember: count(member => !isActive(member)),
  }
})

/**
 * `found` reads this table above its declaration, which works only as long as nobody calls `found`
 * while the module is still loading.
 */
export const groups = table<{ id: number; name: string; remark: string; members: number[] }>(() => [
  { id: 71, name: '冬日焕新回访', remark: '做过补水护理，三个月没有再来', members: [501, 502, 504, 510] },
  { id: 72, name: '生日关怀', remark: '', members: members.rows.slice(0, 14).map(({ id }) => id) },
  { id: 73, name: '体验卡到期', remark: '本月到期', members: [] },
  { id: 74, name: '新春答谢', remark: '今年来过的老客', members: members.rows.slice(-30).map(({ id }) => id) },
])

answer(getIndexGroupPageList, query => {
  const { customerId } = query
  // Without a `customerId` all groups are listed, with one only those that hold her. The ids are
  // numbers here, hence the conversion.
  const rows = groups.rows.filter(group => !customerId || group.members.includes(Number(customerId)))
  return paged(
    rows.map(({ members: ids, ...group }) => ({ ...group, customerCount: ids.length })),
    query,
  )
})
answer(queryIndexGroupDetail, query => {
  const { members: ids } = groups.find(query.id) ?? refuse('客群不存在')
  // Rows come in the order of the member table, not of the group's ids, and an id without a member
  // is dropped.
  const rows = found({ keyword: query.keyWord }).filter(({ id }) => ids.includes(id))
  return { customerIPage: paged(rows, query) }
})

export const visits: Visits = {
  'pages/singStore-member/index': {},
  'pages/beautician-member/index': { as: 'technician' },
  'pages/operator-member/index': {},
  'pages/singStore-member/customerGroup/customerGroup': { query: { id: 71, name: '冬日焕新回访' } },
}
