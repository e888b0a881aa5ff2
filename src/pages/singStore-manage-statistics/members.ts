import type { StatisticsPeriod } from '@/business/statistics/periods'
import { drawn } from '@/common/net/drawn'
import {
  getMemberStatisticsArrivedList,
  getMemberStatisticsDetailActive,
  getMemberStatisticsDetailSleep,
  getMemberStatisticsDetailTotal,
  getMemberStatisticsNewList,
  getMemberStatisticsPriceList,
  getOrderStatisticsAllMember,
  getPadMemberVerifyStatistics,
  getRevenueAllMemberV2,
} from '@/common/net/generalApi'
import type { Id, Page } from '@/common/net/records/common'
import type { ListedMember } from '@/common/net/records/storeDashboard'
import type { ApiReply } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'

/** Somebody behind a figure. */
export interface StatisticsMember {
  id: Id
  avatar?: string
  nickname?: string | null
  mobilePhone?: string | null
  currentTotal?: Money
  /** Orders, where no amount is told. */
  currentNum?: number
}

export interface MembersAsked {
  period: StatisticsPeriod
  /** The figure's own key. */
  viewType: string
  page: number
  size: number
  keyWords: string
  /** All of them, page by page: only then do most lists hear when the period ends. */
  whole?: boolean
}

const membersOf = async <Row>(answer: Promise<ApiReply<Page<Row> | null>>, draw: (row: Row) => StatisticsMember) =>
  drawn(await answer, ({ records, total }) => ({ records: listOf(records).map(draw), total }))

const inTime = ({ period: { type, beginDate, endDate }, keyWords, whole }: MembersAsked) => ({
  keyWords,
  dateType: type,
  beginTime: beginDate,
  ...(whole && { endTime: endDate }),
})
const inDays = ({ period: { type, beginDate, endDate }, whole }: MembersAsked) => ({
  dateType: type,
  beginDate,
  ...(whole && { endDate }),
})

const asListed = ({ id, avatar, nickname, mobilePhone }: ListedMember) => ({ id, avatar, nickname, mobilePhone })
const counted = (endpoint: typeof getMemberStatisticsDetailTotal) => (asked: MembersAsked) =>
  membersOf(
    endpoint({ ...inDays(asked), keyWord: asked.keyWords, pageNum: asked.page, pageSize: asked.size }),
    asListed,
  )

/** By subject, among customers by figure. */
const lists: Record<string, (asked: MembersAsked) => ReturnType<typeof membersOf>> = {
  revenue: asked =>
    membersOf(
      getRevenueAllMemberV2({ ...inTime(asked), current: asked.page, pageSize: asked.size, viewType: asked.viewType }),
      ({ customerId, memberAvatar, nickname, mobilePhone, currentTotal }) => ({
        id: customerId,
        avatar: memberAvatar,
        nickname,
        mobilePhone,
        currentTotal,
      }),
    ),
  verify: asked =>
    membersOf(
      getPadMemberVerifyStatistics({
        ...inTime(asked),
        pageNum: asked.page,
        pageSize: asked.size,
        type: asked.viewType,
      }),
      ({ customerId, memberAvatar, nickname, mobilePhone, verifyRevenue }) => ({
        id: customerId,
        avatar: memberAvatar,
        nickname,
        mobilePhone,
        currentTotal: verifyRevenue ?? '0.00',
      }),
    ),
  order: asked =>
    membersOf(
      getOrderStatisticsAllMember({
        ...inTime(asked),
        current: asked.page,
        pageSize: asked.size,
        viewType: asked.viewType,
      }),
      ({ customerId, customerAvatar, customerNickname, currentTotal }) => ({
        id: customerId,
        avatar: customerAvatar,
        nickname: customerNickname,
        currentNum: currentTotal,
      }),
    ),
  customers_new: asked => {
    const { page, size, keyWords } = asked
    // nobody knows which of the two pairs the server reads
    const paging = { current: page, size, pageNum: page, pageSize: size }
    return membersOf(getMemberStatisticsNewList({ ...inDays(asked), keyWords, ...paging }), asListed)
  },
  customers_arrive: ({ period: { beginDate, endDate }, keyWords, page, size }) =>
    membersOf(
      getMemberStatisticsArrivedList({ current: page, size, keyWords, beginDate, endDate, status: 1 }),
      ({ customerId, customerAvatar, customerName, customerPhone }) => ({
        id: customerId,
        avatar: customerAvatar,
        nickname: customerName,
        mobilePhone: customerPhone,
      }),
    ),
  customers_price: ({ period, keyWords, page, size }) =>
    membersOf(
      getMemberStatisticsPriceList({
        current: page,
        size,
        keyWords,
        dateType: period.type,
        date: period.beginDate,
      }),
      ({ objectId, objectAvatar, objectName, objectPhone, averageAmount }) => ({
        id: objectId,
        avatar: objectAvatar,
        nickname: objectName,
        mobilePhone: objectPhone,
        currentTotal: averageAmount ?? '0.00',
      }),
    ),
  customers_all: counted(getMemberStatisticsDetailTotal),
  customers_active: counted(getMemberStatisticsDetailActive),
  customers_sleep: counted(getMemberStatisticsDetailSleep),
}

/** Who is behind a figure of a subject. */
export const membersBehind = (activeTab: string, asked: MembersAsked) =>
  lists[activeTab === 'customer' ? asked.viewType : activeTab]!(asked)
