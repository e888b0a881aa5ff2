import { profileTexts } from '@/business/member/form/customerProfile'
import { totalOf } from '@/business/verify/states'
import {
  batchBundledTechnicianId,
  delMember,
  getCustomerAggPageList,
  getCustomerGradeList,
  getMemberLabelList,
  getMemberlist,
  getMemberOrigin,
  getMemberType,
  getTechnicianPage,
  getUserInfo,
  indexGroupInsertOrUpdate,
  memberTagBatchAppend,
  putUserInfo,
} from '@/common/net/generalApi'
import type { CustomerAgg, CustomerProfile, CustomerTimes, TimeRange } from '@/common/net/records/customer'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import type { Visits } from '../kit'
import { answer, listed, paged, refuse, sample } from '../kit/server'
import { orders } from '../order/orders'
import { me } from '../staff/people'
import { staff } from '../staff/staff'
import { entriesOf } from '../store/dictionaries'
import { stores } from '../store/stores'
import { consumptions } from '../verify/consumptions'
import { left, unusedWorth, validCards } from './memberCards'
import { labels, relations } from './memberLabels'
import { groups } from './memberLists'
import { grades, members, type SampleMember } from './members'

/** A store's customers with what each has, spends and belongs to, and what is done with many of them at once. */

const own = () => {
  const { companyId, type } = me()
  return members.rows.filter(({ storeId }) => type === 'companyAdmin' || same(storeId, companyId))
}

function bought(member: SampleMember) {
  const paid = orders.rows.filter(
    ({ customerId, orderStatus }) => same(customerId, member.id) && orderStatus !== 'un_pay',
  )
  const used = consumptions.rows.filter(({ customerId }) => same(customerId, member.id))
  return { paid, used }
}

function told(member: SampleMember): CustomerAgg {
  const { paid, used } = bought(member)
  const held = validCards(member.id)
  const services = left.value.filter(({ userId }) => userId === member.id)
  const month = $day().format('YYYY-MM')
  return {
    id: member.id,
    avatar: member.avatar,
    nickname: member.nickname,
    name: member.name,
    mobilePhone: member.mobilePhone,
    memberGradeName: member.gradeName,
    labels: JSON.stringify(member.tagName ?? []),
    treatmentCardWaitConsumeNum: held.length,
    serviceProjectWaitConsumeNum: sum(services.flatMap(one => [one.residueCount, one.cardResidueCount])),
    waitConsumeAmount: unusedWorth(member.id),
    rechargeAvailableBalanceAmount: member.balance,
    currentMonthVerifyAmount: sum(used.filter(one => one.createTime?.startsWith(month)).map(totalOf)),
    cumulativeVerifyAmount: sum(used.map(totalOf)),
    cumulativeOrderAmount: sum(paid.map(order => order.payPrice)),
    originName: member.originName,
    createTime: member.createTime,
    lastInStoreTime: member.payTime,
    bundledStoreName: stores.find(member.storeId)?.name ?? '',
    belongingTechnicianName: member.technicianName,
    remark: member.remark,
  }
}

const days = (time = '') => (time ? $day().diff(time, 'day', true) : Number.POSITIVE_INFINITY)
/** Who has never come counts from the day she joined. */
const daysAway = ({ payTime, createTime }: SampleMember) => days(payTime || createTime)
/** By the kinds' ids. */
export const isOfKind: Record<string, (member: SampleMember) => boolean> = {
  1: member => daysAway(member) > 365,
  2: member => daysAway(member) > 180 && daysAway(member) <= 365,
  3: ({ payTime }) => days(payTime) <= 90,
  4: ({ payTime }) => days(payTime) <= 180,
  5: ({ createTime, payTime }) => days(createTime) <= 60 && days(payTime) <= 30,
  6: ({ createTime, payTime }) => days(createTime) > 60 && days(payTime) <= 30,
}

const isIn = (range: TimeRange | undefined, time = '') =>
  !range || (time !== '' && range.beginDate <= time && time <= range.endDate)
const wasNotIn = (range: TimeRange | undefined, time?: string) => !range || !isIn(range, time)
const isAmong = (wanted: unknown[] | undefined, id: unknown) => !wanted?.length || wanted.some(one => same(one, id))

answer(getCustomerAggPageList, (size, current, query) => {
  const { keyword = '', averageCustomerPrice: average, cumulativeConsumePrice: spent } = query
  const found = own().filter(member => {
    const { paid } = bought(member)
    const amount = sum(paid.map(order => order.payPrice))
    const items = (kind: string) => paid.filter(({ orderType }) => orderType === kind).flatMap(order => order.items)
    const times: Record<CustomerTimes, boolean> = {
      lastConsumeTime: isIn(query.lastConsumeTime, member.payTime),
      lastNotConsumeTime: wasNotIn(query.lastNotConsumeTime, member.payTime),
      lastNotInStoreTime: wasNotIn(query.lastNotInStoreTime, member.payTime),
      retainLockRecordOneTime: isIn(query.retainLockRecordOneTime, member.createTime),
      retainLockRecordTwoTime: isIn(query.retainLockRecordTwoTime, member.payTime),
      registrationTime: isIn(query.registrationTime, member.createTime),
      birthdayTime: isIn(query.birthdayTime, member.birthday && `${member.birthday} 12:00:00`),
    }
    const hasBought = (wanted: unknown[] | undefined, kind: string) =>
      !wanted?.length || items(kind).some(({ goodsId, itemId }) => isAmong(wanted, itemId ?? goodsId))
    return (
      `${member.nickname} ${member.name} ${member.mobilePhone}`.includes(keyword) &&
      isAmong(query.customerGradeIdList, member.gradeId) &&
      isAmong(query.originList, member.origin) &&
      isAmong(query.bundledTechUserIdList, member.belongingTechnician) &&
      hasBought(query.buyTreatmentCardIdList, 'card') &&
      hasBought(query.buyServiceIdList, 'service') &&
      hasBought(query.buyGoodsIdList, 'goods') &&
      (isOfKind[`${query.activeViewType ?? ''}`]?.(member) ?? true) &&
      (!spent || (amount >= Number(spent.fieldOne) && amount <= Number(spent.fieldTwo))) &&
      (!average ||
        (amount / (paid.length || 1) >= Number(average.fieldOne) &&
          amount / (paid.length || 1) <= Number(average.fieldTwo))) &&
      Object.values(times).every(Boolean)
    )
  })
  return paged(found.map(told), { size, current })
})
answer(getCustomerGradeList, () => grades)
answer(getTechnicianPage, query => {
  const technicians = staff.rows.filter(
    ({ type, companyId }) => type === 'technician' && (me().type === 'companyAdmin' || same(companyId, me().companyId)),
  )
  return listed(
    technicians.map(({ id, name }) => ({ id, name })),
    query,
  )
})

const memberOf = (id: unknown) => members.find(id) ?? refuse('会员不存在')

/** One id, or several joined by commas. Nobody knows her any more. */
answer(delMember, ids => {
  for (const id of `${ids}`.split(',').map(one => memberOf(one).id)) {
    members.remove(id)
    for (const one of relations.rows.filter(({ userId, targetUserId }) => [userId, targetUserId].includes(id)))
      relations.remove(one.id)
    for (const group of groups.rows) group.members = group.members.filter(member => member !== id)
  }
})
answer(batchBundledTechnicianId, ({ cusotmerIdList, technicianId }) => {
  const { id, name, avatar } = staff.find(technicianId) ?? refuse('技师不存在')
  const hers = { belongingTechnician: id, technicianName: name, technicianAvatar: avatar }
  for (const member of cusotmerIdList.map(memberOf)) Object.assign(member, hers)
})
answer(getMemberLabelList, () => labels.rows)
answer(memberTagBatchAppend, ({ memberIdList, memberTagList }) => {
  const names = memberTagList.map(({ tagName }) => tagName)
  for (const member of memberIdList.map(memberOf)) member.tagName = [...new Set([...(member.tagName ?? []), ...names])]
})
answer(indexGroupInsertOrUpdate, ({ customerIds, name, remark }) => {
  groups.add({ name, remark, members: customerIds.map(id => memberOf(id).id) })
})

type Archive = Omit<CustomerProfile, 'id' | 'nickname' | 'name' | 'mobilePhone' | 'birthday' | 'gender' | 'origin'>
const archives = sample<Record<string, Archive>>(() => ({
  501: {
    nature: '慢热',
    job: '教师',
    followType: '补水、肩颈',
    consumptionCapacity: 1,
    consumptionHabits: 0,
    familyStatus: 2,
    beautyParts: profileTexts.beautyParts[3]!.code,
  },
}))
answer(getUserInfo, id => {
  const { nickname, name, mobilePhone, birthday, gender, origin, remark } = memberOf(id)
  return { id, nickname, name, mobilePhone, birthday, gender, origin, remark, ...archives.value[id] }
})
answer(putUserInfo, ({ customer: { id, gender, ...given }, memberDetail }) => {
  Object.assign(memberOf(id), given, gender && { gender })
  archives.value[id] = memberDetail
})
answer(getMemberOrigin, () => entriesOf('member_origin'))

const types = ['新客', '老客', 'VIP客户'].map((categoryName, at) => ({ id: at + 1, categoryName }))
answer(getMemberType, () => types)
answer(getMemberlist, () =>
  members.rows.slice(0, 20).map(({ id, avatar, nickname, gradeName, tagName, origin }, at) => ({
    ...{ id, avatar, nickname, gradeName, tagName, origin },
    typeName: types[at % 3]!.categoryName,
  })),
)

export const visits: Visits = {
  'pages/member/member': { as: 'companyAdmin' },
  'pages/customerList/customerList': {},
  'pages/member/memberModifiedData/memberModifiedData': { as: 'companyAdmin', query: { memberId: 501 } },
  'pages/member/memberBaseInfo/memberBaseInfo': { as: 'companyAdmin', query: { memeberId: 501 } },
  'pages/member/memberList/memberList': { as: 'companyAdmin' },
}
