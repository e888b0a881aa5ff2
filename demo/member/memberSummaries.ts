/*
 * Counts the members of the signed-in person's store by kind and time, for the summaries of a
 * period, their day-by-day history and the lists behind the numbers. Every figure goes through
 * `counted`, which takes a rule for the kind and a test for the time; periods bring theirs from
 * `isWithin`, histories from `byDays`. Because the lists use the same function, a number and the
 * people behind it agree.
 */
import {
  getCustomerStatistics,
  getCustomerStatisticsDetail,
  getMenberStatistics,
  getMenberStatisticsDetail,
} from '@/common/net/generalApi'
import type { CountedMembersQuery } from '@/common/net/records/member'
import type { SummaryMonthQuery, SummaryPeriod } from '@/common/net/records/summary'
import { same } from '@/common/utils/same'
import { bookings } from '../booking/bookings'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { byDays, isWithin } from '../order/orderActions'
import { me } from '../staff/people'
import { members, type SampleMember } from './members'

/** The older summaries count the members of a store, a technician's like the administrator's. */

type CountedAs = NonNullable<CountedMembersQuery['statisticsType']>
/**
 * Takes `undefined` too, since a member may never have paid and a booking may lack its time.
 */
type IsThen = (time: string | undefined) => boolean

/**
 * One matching booking is enough, so somebody with three bookings in the period still counts once.
 * `states` is a row of one-digit statuses: '15' accepts '1' and '5', and leaving it out accepts
 * all.
 */
const hasBooked = ({ id }: SampleMember, isThen: IsThen, states?: string) =>
  bookings.rows.some(
    ({ customerId, status, bookingDateTime }) =>
      same(customerId, id) && isThen(bookingDateTime) && (!states || states.includes(status!)),
  )
/**
 * Members and times are kept apart: a rule picks the time that matters, the caller decides whether
 * it fits. `hasBooked` can stand here as it is because rules are called with two arguments, which
 * leaves `states` unset.
 */
const rules: Record<CountedAs, (member: SampleMember, isThen: IsThen) => boolean> = {
  new: ({ createTime }, isThen) => isThen(createTime),
  active: ({ payTime }, isThen) => isThen(payTime),
  // Visitors are those without a grade, and as `new` does not look at the grade, they are counted
  // there as well.
  visitor: ({ createTime, gradeId }, isThen) => isThen(createTime) && !gradeId,
  service: hasBooked,
  reception: (member, isThen) => hasBooked(member, isThen, '15'),
}
/**
 * The keys must be kinds that `rules` knows, and their order is the order of the summary's rows.
 */
const names = { new: '新增会员', active: '活跃会员', visitor: '新增访客', service: '服务客户数' }
const received = { service: '预约人数', reception: '到店人数' }

/**
 * The store is asked for at each call, so the figures follow whoever is signed in.
 */
const counted = (type: CountedAs, isThen: IsThen) =>
  members.rows.filter(member => same(member.storeId, me().companyId) && rules[type](member, isThen))
/**
 * Without a `statisticsType` nobody is listed. The rows are copies, so `typeName` does not end up
 * in the member table.
 */
export const countedMembers = ({ statisticsType, dateType }: CountedMembersQuery) =>
  (statisticsType ? counted(statisticsType, time => isWithin(time, dateType)) : []).map(member => ({
    ...member,
    typeName: member.gradeId ? '美容会员' : undefined,
  }))

/**
 * Called in two steps: the kinds are fixed when the answer is set up, the period comes with each
 * request.
 */
const byKind = (kinds: Partial<Record<CountedAs, string>>) => (period: SummaryPeriod) => ({
  list: Object.entries(kinds).map(([itemType, itemName]) => ({
    itemName,
    itemType,
    count: counted(itemType as CountedAs, time => isWithin(time, period)).length,
  })),
})
const byDay = ({ itemType, date }: SummaryMonthQuery) =>
  byDays(date, isThen => ({ count: counted(itemType as CountedAs, isThen).length }))

// those of the store have the same addresses
answer(getMenberStatistics, byKind(names))
answer(getMenberStatisticsDetail, byDay)
answer(getCustomerStatistics, byKind(received))
answer(getCustomerStatisticsDetail, byDay)

const as = 'technician'
export const visits: Visits = {
  'pages/techStatistics/techMemberStatistics/techMemberStatistics': { as, taps: ['月', '活跃会员'] },
  'pages/techStatistics/techMemberStatistics/history/history': { as },
  'pages/techStatistics/customerStatistics/customerStatistics': { as, taps: ['月'] },
  'pages/techStatistics/customerStatistics/history/history': { as },
  'pages/storeMemberStatistics/storeMemberStatistics': { taps: ['月', '活跃会员'] },
  'pages/storeMemberStatistics/storeMemberStatisticsHistory': {
    query: { data: Object.entries(names).map(([itemType, itemName]) => ({ itemType, itemName })) },
  },
}
