/*
 * Derives conversion, arrival and booking rates from the members, and the lists of people behind
 * each rate. rate() makes a pair for each of the three: figures counts, rows lists, and both
 * choose members with the same tests, so a list holds the people its number promises. The choice
 * hangs on a member's id and the time asked for, with no chance in it, so asking twice gives the
 * same people. customersIn takes its arrivals from the same figures.
 */
import {
  getBookingArrivedList,
  getConversionList,
  getOSArrivedStatistics,
  getOSBookingStatistics,
  getOSConversionStatistics,
} from '@/common/net/dashboardApi'
import { getCustomerSituationStatisticsTwo, getMemberStatisticsArrivedList } from '@/common/net/generalApi'
import type { DashboardListQuery } from '@/common/net/records/storeDashboard'
import { same } from '@/common/utils/same'
import { services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer } from '../kit/server'
import { found } from '../member/memberLists'
import type { SampleMember } from '../member/members'
import { ago } from '../store/openingHours'
import { stores } from '../store/stores'
import { asSeen, type SomeFigures, shareOfTime } from './companyFigures'
import { since } from './sinceOpening'
import { countIn, people } from './storeDashboard'

/** How many of the customers that the member tabs list became members, came or booked, and who they are. */

/** Of a store, or of all. */
export const customersOf = (storeId: SomeFigures['storeId']) => found({ storeId: stores.find(storeId)?.id })

/** This share of all in a month; fewer in a day and more in a year, but nobody twice. */
const isAmong = (share: number, query: SomeFigures) => {
  // The power of 0.3 flattens the effect of time: at a thirtieth of the month the factor is about
  // 0.36, so a share of 0.8 has a limit near 29 instead of 80.
  const limit = share * 100 * shareOfTime(query) ** 0.3
  // 37 and 100 share no factor, so a hundred ids in a row get a hundred different scores. Id 501
  // scores 37: it is under a limit of 80 but not under 30. The score stays the same for each
  // share, so a smaller share lies wholly within a larger one.
  return ({ id }: SampleMember) => (id * 37) % 100 < limit
}

/** The shares of those whom a rate counts and of those who did it, and how much both have changed. */
function rate(counted: number, did: number, change: number) {
  // Since both tests use one score, those who did it are among those counted as long as did is no
  // larger than counted.
  const of = (query: SomeFigures) => ({ isCounted: isAmong(counted, query), hasDone: isAmong(did, query) })
  return {
    figures(query: SomeFigures) {
      const { isCounted, hasDone } = of(query)
      const all = customersOf(query.storeId).filter(isCounted)
      const [count, finishedCount] = [all.length, all.filter(hasDone).length]
      // These are changes, not earlier totals: a count of 50 with a change of 0.2 gives 10, and
      // with -0.06 it gives -3.
      const [compareCount, compareFinishedCount] = [Math.round(count * change), Math.round(finishedCount * change)]
      // The change of those who didn't is a difference of the two rounded numbers, so the three
      // still add up. With nobody counted the rate is 0, not the result of dividing by zero.
      return {
        count,
        compareCount,
        finishedCount,
        compareFinishedCount,
        notFinishedCount: count - finishedCount,
        compareNotFinishedCount: compareCount - compareFinishedCount,
        finishedRate: count ? Math.round((finishedCount / count) * 100) : 0,
      }
    },
    /** By status: 1 those who did it, 0 those who didn't, 2 both. */
    rows:
      <Row>(draw: (member: SampleMember, hasDone: boolean, at: number) => Row) =>
      (query: DashboardListQuery) => {
        const { isCounted, hasDone } = of(query)
        // No status means both.
        const { status = 2 } = query
        // The people counted are filtered by status, and the fields from draw are spread last, so
        // a list can replace the common ones.
        return people(
          (member, at) => ({
            customerId: member.id,
            customerAvatar: member.avatar,
            customerName: member.name,
            customerPhone: member.mobilePhone,
            source: member.originName,
            storeName: stores.find(member.storeId)?.name,
            flag: Number(hasDone(member)),
            ...draw(member, hasDone(member), at),
          }),
          member => isCounted(member) && (same(status, 2) || same(status, Number(hasDone(member)))),
        )(query)
      },
  }
}
/**
 * Depends on the id alone: 501 % 17 is 8, which gives ago(200). A member therefore has the same
 * time in the different lists.
 */
const arrivedOf = ({ id }: SampleMember) => ago((id % 17) * 25)

const conversion = rate(0.3, 0.2, 0.2)
/**
 * An endless share gives an endless limit, so every member counts, and 0.9 of them come in a
 * month.
 */
const arrival = rate(Number.POSITIVE_INFINITY, 0.9, -0.06)
const booking = rate(0.8, 0.74, 0)
/**
 * Can be taken out of the object because figures uses what rate() was given and not "this".
 */
export const { figures: arrivedIn } = arrival
export const { figures: bookedIn } = booking

answer(getOSConversionStatistics, conversion.figures)
answer(getOSArrivedStatistics, arrivedIn)
answer(getOSBookingStatistics, bookedIn)

answer(
  getConversionList,
  conversion.rows(member => ({ conversionTime: member.createTime, loginTime: arrivedOf(member) })),
)
answer(
  getMemberStatisticsArrivedList,
  arrival.rows((member, hasCome) => ({ arrivedTime: hasCome ? arrivedOf(member) : undefined })),
)
// The fourth row has no service, and the others go through the services in turn. The booking is
// put at the full hour of the arrival: a time ending in 14:37:20 would end in 14:00.
answer(
  getBookingArrivedList,
  booking.rows((member, hasCome, at) => ({
    serviceName: at === 3 ? undefined : services.rows[at % services.rows.length]!.goodsName,
    bookingTime: arrivedOf(member).replace(/\d\d:\d\d$/, '00'),
    arrivedTime: hasCome ? arrivedOf(member) : undefined,
  })),
)

/**
 * Arrivals are finishedCount, those who came, and not all who were counted. New customers add what
 * since() reports to the base number; the average revenue is fixed.
 */
export function customersIn(query: SomeFigures) {
  const count = countIn(query)
  const { finishedCount, compareFinishedCount } = arrivedIn(query)
  return {
    currentNewCustomerTotal: count(2) + since(query).customers,
    compareNewCustomerTotal: count(1),
    currentStoreArrivalCustomerTotal: finishedCount,
    compareStoreArrivalCustomerTotal: compareFinishedCount,
    currentAverageRevenue: 452.48,
    compareAverageRevenue: -8.2,
  }
}
answer(getCustomerSituationStatisticsTwo, asSeen(customersIn))

export const visits: Visits = {
  'pages/home/operatorAndStoreHomeStatistics/conversionRateStatistics': { as: 'companyAdmin' },
  'pages/home/operatorAndStoreHomeStatistics/arrivalRateStatistics': { as: 'companyAdmin', query: { type: 'finish' } },
  'pages/home/operatorAndStoreHomeStatistics/bookingArrivalRateStatistics': { as: 'companyAdmin' },
}
