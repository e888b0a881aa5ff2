import {
  getCurrentStoreCustomerTarget,
  getCustomerBirthDay,
  getCustomerConvertStatistics,
  getCustomerDevRetain,
  getCustomerGradeStatistics,
  getCustomerWay,
  unifySaveBatch,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { $day, today } from '@/common/utils/day'
import { same } from '@/common/utils/same'
import {
  convertStatisticsList,
  devRetainList,
  type FigureItem,
  targetList,
} from '@/pages/customerAnalysis/components/figures'
import type { Visits } from '../kit'
import { answer, paged, refuse } from '../kit/server'
import { isOfKind } from './customers'
import { grades, members, type SampleMember } from './members'

/** How a store's customers come, stay and buy, and when they have their birthday. */

const ofStore = (storeId: Id) => members.rows.filter(member => same(member.storeId, storeId))

answer(getCurrentStoreCustomerTarget, ({ storeId }) => {
  const own = ofStore(storeId)
  const regulars = own.filter(({ gradeId }) => gradeId)
  return Object.fromEntries(
    targetList.map(({ key, opens }) => [
      key,
      opens
        ? own.filter(isOfKind[opens]!).length
        : key === 'customerNumA'
          ? regulars.length
          : own.length - regulars.length,
    ]),
  )
})

/** Changes up, down and none. */
const changing = (items: FigureItem[], counts: number[]) =>
  Object.fromEntries(
    items.flatMap(({ key, key1, key2 }, at) => [
      [key, counts[at]],
      ...(key1 ? [[key1, -12.5]] : []),
      ...(key2 ? [[key2, at * 8.25]] : []),
    ]),
  )
const joined = (storeId: Id, date: string) =>
  ofStore(storeId).filter(({ createTime }) => $day(createTime).isSame(date, 'month'))

answer(getCustomerDevRetain, ({ storeId, date }) => {
  const added = joined(storeId, date)
  return changing(devRetainList, [added.length, added.filter(({ payTime }) => payTime).length])
})
answer(getCustomerConvertStatistics, () => changing(convertStatisticsList, [6, 2]))
answer(getCustomerWay, ({ storeId, date }) => ({
  sourceList: ['老客介绍', '美团', '抖音', '自然到店', '异业合作'].map((sourceName, at) => ({
    sourceName,
    sourceNum: joined(storeId, date).length + 12 - at * 3,
  })),
}))
answer(getCustomerGradeStatistics, ({ storeId }) =>
  grades.map(({ id, name }) => ({
    gradeName: name,
    gradeNum: ofStore(storeId).filter(({ gradeId = grades[0]!.id }) => gradeId === id).length,
  })),
)

const told = ({ id, nickname, avatar, birthday }: SampleMember, year = '') => ({
  id,
  name: nickname,
  avatar,
  birthDay: birthday && `${year}${birthday.slice(4)}`,
})
const born = (storeId: Id, date: string) =>
  ofStore(storeId)
    .filter(({ birthday }) => birthday?.slice(5, 7) === date.slice(5, 7))
    .map(member => told(member, date.slice(0, 4)))
answer(getCustomerBirthDay, query => {
  if ('date' in query) {
    const records = born(query.storeId, query.date)
    return { records, total: records.length }
  }
  const { keyword = '', customerNotBeIdList } = query
  const found = ofStore(query.storeId).filter(
    ({ id, nickname, mobilePhone, birthday }) =>
      !birthday && `${nickname} ${mobilePhone}`.includes(keyword) && !customerNotBeIdList.some(one => same(one, id)),
  )
  return paged(
    found.map(member => told(member)),
    query,
  )
})
answer(unifySaveBatch, ({ saveDtoList }) => {
  for (const { detailDto } of saveDtoList)
    Object.assign(members.find(detailDto.id) ?? refuse('会员不存在'), { birthday: detailDto.birthday })
})

const dateStr = `${today().slice(0, 8)}18`
export const visits: Visits = {
  'pages/customerAnalysis/customerAnalysis': {},
  'pages/customerAnalysis/birthdayCustomer': { query: { curDate: today(), storeId: 34 } },
  'pages/customerAnalysis/birthdayDetails': {
    query: { itemData: { dateStr, customerList: born(34, dateStr).filter(({ birthDay }) => birthDay === dateStr) } },
  },
}
