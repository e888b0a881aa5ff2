import { getBookingArrivedList, getConversionList } from '@/common/net/dashboardApi'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { arrivedOf, customerOf, isAskedFor, people } from './storeDashboard'

/** Who is behind the company's rates. */

answer(
  getConversionList,
  people(
    member => ({ ...customerOf(member), conversionTime: member.createTime, loginTime: arrivedOf(member) }),
    isAskedFor,
  ),
)
answer(
  getBookingArrivedList,
  people(
    (member, at) => ({
      ...customerOf(member),
      serviceName: at === 3 ? undefined : services.rows[at % services.rows.length]!.goodsName,
      bookingTime: arrivedOf(member).replace(/\d\d:\d\d$/, '00'),
      arrivedTime: member.id % 2 ? arrivedOf(member) : undefined,
    }),
    isAskedFor,
  ),
)

export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/conversionRateStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/arrivalRateStatistics': { as: 'companyAdmin', query: { type: 'finish' } },
  'pages/home/operatorAndStoreHomeStatistics/bookingArrivalRateStatistics': { as: 'companyAdmin' },
}
