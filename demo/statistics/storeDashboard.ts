import {
  getCustomerDistributionOriginWay,
  getCustomerDistributionPlaceOrderWay,
  getMemberStatisticsDetailActive,
  getMemberStatisticsDetailSleep,
  getMemberStatisticsDetailTotal,
  getMemberStatisticsNewList,
  getMemberStatisticsPriceList,
  getOrderDistributionOrderSource,
  getOrderDistributionPayMode,
  getOrderStatisticsAllMember,
  getOrderTypeTotalStatistics,
  getPadMemberVerifyStatistics,
  getRevenueAllMemberV2,
  getVerifyDistributionServiceWay,
  getVerifyDistributionVerifyWay,
} from '@/common/net/generalApi'
import type { DashboardListQuery, DashboardQuery, PartFigure } from '@/common/net/records/storeDashboard'
import { $day } from '@/common/utils/day'
import { rounded, times } from '@/common/utils/money'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { found, isActive, isNew } from '../member/memberLists'
import type { SampleMember } from '../member/members'
import { me } from '../staff/people'
import { dictionaries } from '../store/dictionaries'
import { payModes } from '../store/settings'
import { asSeen, type SomeFigures, shareOfTime } from './companyFigures'
import { since } from './sinceOpening'

/** What a store's dashboard adds to the company's figures: who is behind them, and what they are made of. */

export const people =
  <Row>(
    draw: (member: SampleMember, at: number) => Row,
    belongs: (member: SampleMember, query: DashboardListQuery) => boolean = () => true,
  ) =>
  (query: DashboardListQuery) => {
    const keyword = query.keyWords ?? query.keyWord ?? query.keyword
    const storeId = query.storeId || (me().type === 'companyAdmin' ? undefined : me().companyId)
    return paged(
      found({ keyword, storeId })
        .filter(member => belongs(member, query))
        .map(draw),
      query,
    )
  }

/** Those with most come first. */
const amountAt = (at: number) => rounded(12680 * 0.8 ** at)

answer(
  getRevenueAllMemberV2,
  people(({ id, avatar, name, mobilePhone }, at) => ({
    customerId: id,
    memberAvatar: avatar,
    nickname: name,
    mobilePhone,
    currentTotal: amountAt(at),
  })),
)
answer(
  getPadMemberVerifyStatistics,
  people(({ id, avatar, name, mobilePhone }, at) => ({
    customerId: id,
    memberAvatar: avatar,
    nickname: name,
    mobilePhone,
    verifyRevenue: at < 12 ? amountAt(at + 2) : undefined,
  })),
)
answer(
  getOrderStatisticsAllMember,
  people(({ id, avatar, name }, at) => ({
    customerId: id,
    customerAvatar: avatar,
    customerNickname: name,
    currentTotal: Math.ceil(12 / (at + 1)),
  })),
)
answer(
  getMemberStatisticsPriceList,
  people(({ id, avatar, name, mobilePhone }, at) => ({
    objectId: id,
    objectAvatar: avatar,
    objectName: name,
    objectPhone: mobilePhone,
    averageAmount: rounded(1280 / (at + 1)),
    orderCount: at + 1,
    amount: 1280,
  })),
)
const asListed = ({ id, avatar, name, mobilePhone }: SampleMember) => ({ id, avatar, nickname: name, mobilePhone })
answer(getMemberStatisticsNewList, people(asListed, isNew))
answer(getMemberStatisticsDetailTotal, people(asListed))
answer(
  getMemberStatisticsDetailActive,
  people(asListed, member => isActive(member)),
)
answer(
  getMemberStatisticsDetailSleep,
  people(asListed, member => !isActive(member)),
)

export const countIn = (query: SomeFigures) => (ofMonth: number) => Math.round(ofMonth * shareOfTime(query))

/** How many orders a store has, by their kinds. */
export function ordersIn(query: SomeFigures) {
  const count = countIn(query)
  const { orders } = since(query)
  const parts = {
    cardCurrentTotal: count(42) + orders('card'),
    serviceCurrentTotal: count(96) + orders('service', 'booking'),
    goodsCurrentTotal: count(31) + orders('goods'),
    rechargeCurrentTotal: count(17) + orders('recharge'),
  }
  return {
    ...parts,
    orderCurrentTotal: Object.values(parts).reduce((all, one) => all + one, 0),
    orderCurrentCompareOrderLast: 0,
    cardCurrentCompareCardLast: count(-6),
    serviceCurrentCompareServiceLast: count(12),
    goodsCurrentCompareGoodsLast: count(-9),
    rechargeCurrentCompareRechargeLast: count(3),
    refundCurrentTotal: count(2),
    refundCurrentCompareRefundLast: 0,
  }
}
answer(getOrderTypeTotalStatistics, asSeen(ordersIn))

/** The first has most. */
const parts = (labels: PartFigure['label'][], most: number) => (query: DashboardQuery) =>
  labels.map((label, at) => {
    const currentTotal = countIn(query)(most / (at * 2 + 1))
    return { label, currentTotal, currentCompareLast: Math.round(times(currentTotal, [0.08, -0.05, 0][at % 3]!)) }
  })
const namesOf = (typeCode: string) => Object.values(dictionaries[typeCode]!)

answer(getVerifyDistributionVerifyWay, parts(['项目卡', '服务项目', '余额'], 246))
answer(getVerifyDistributionServiceWay, query => {
  const names = services.rows.slice(0, 6).map(({ goodsName }) => goodsName)
  return { records: parts(names, 96)(query), total: names.length }
})
answer(getOrderDistributionOrderSource, parts(namesOf('orderSource'), 128))
answer(getOrderDistributionPayMode, query =>
  parts(
    payModes.slice(0, 4).map(({ dictName }) => dictName),
    98,
  )(query),
)
answer(getCustomerDistributionOriginWay, parts(namesOf('member_origin'), 160))
answer(getCustomerDistributionPlaceOrderWay, parts(['1次', '2-3次', '4次及以上'], 92))

export const visits: Visits = {
  'pages/singStore-manage-statistics/index': {},
  'pages/singStore-manage-statistics/more-statistics': {
    query: {
      parmData: {
        activeTab: 'revenue',
        dateType: 'month',
        beginDate: $day().startOf('month').format('YYYY-MM-DD'),
        endDate: '',
        viewType: '',
        viewNum: 822360.5,
      },
    },
  },
}
