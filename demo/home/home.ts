/*
 * Gathers the numbers of the home tabs from the figures that the statistics pages use, instead of
 * keeping its own. figuresOf merges revenue, consumption, customers and orders for one query, and
 * the home answer calls it twice: for the asked period and for the day. Two small answers count
 * orders to examine and check a scanned reward. The visits for the layout editors also bring
 * stored entries, made by arranged(), because these pages start from what the home has left on the
 * phone.
 */
import { FUNCTIONS, functions, PANELS, panels } from '@/business/companyHome/layouts'
import { GRID, type Layout } from '@/business/home/layouts'
import { getHomeStatistics, sendInStoreReward } from '@/common/net/generalApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import type { HomeStatistics } from '@/common/net/records/statistics'
import { entries as technicianEntries } from '@/pages/beautician-home/entries'
import { entries as operatorEntries } from '@/pages/operator-home/entries'
import { entries as storeEntries } from '@/pages/singStore-home/entries'
import type { Visits } from '../kit'
import { answer, refuse } from '../kit/server'
import { orders } from '../order/orders'
import { me } from '../staff/people'
import { consumedIn, revenueIn, type SomeFigures } from '../statistics/companyFigures'
import { ordersIn } from '../statistics/storeDashboard'
import { customersIn } from '../statistics/visitors'

/** What the home tabs tell at a glance. */

const figuresOf = (query: SomeFigures) => ({
  ...revenueIn(query),
  ...consumedIn(query),
  ...customersIn(query),
  ...ordersIn(query),
})

/** Of the caller's store: the same figures as on the pages behind. */
answer(getHomeStatistics, (period): HomeStatistics => {
  // The store comes from the caller's account, not from the query.
  const storeId = me().companyId
  // storeId stands after the spread so that it wins over one in the period.
  const whole = figuresOf({ ...period, storeId })
  // Fixed to a day whatever period was asked, so the fields for today don't move when the user
  // switches the period.
  const day = figuresOf({ dateType: 'day', storeId })
  // Renames the merged figures to what the home expects: whole fills the fields of the period, day
  // those about today and yesterday. The day's comparisons serve as those with yesterday.
  return {
    storeRevenue: whole.allRevenue,
    storeCompareRevenue: whole.compareAllRevenue,
    storeTodayRevenue: day.allRevenue,
    storeCompareYesterdayRevenue: day.compareAllRevenue,
    verifyConsumeRevenue: whole.totalVerifyAmount,
    compareVerifyConsumeRevenue: whole.compareTotalVerifyAmount,
    todayVerifyConsumeRevenue: day.totalVerifyAmount,
    compareYesterdayVerifyConsumeRevenue: day.compareTotalVerifyAmount,
    orderAmount: whole.orderCurrentTotal,
    todayOrderAmount: day.orderCurrentTotal,
    compareYesterdayOrderAmount: day.orderCurrentCompareOrderLast,
    arrivalAmount: whole.currentStoreArrivalCustomerTotal,
    compareArrivalAmount: whole.compareStoreArrivalCustomerTotal,
    todayArrivalAmount: day.currentStoreArrivalCustomerTotal,
    compareYesterdayArrivalAmount: day.compareStoreArrivalCustomerTotal,
    averageRevenue: whole.averageRevenue,
    compareAverageRevenue: whole.compareAverageRevenue,
    todayAverageRevenue: day.averageRevenue,
    compareYesterdayAverageRevenue: day.compareAverageRevenue,
    newCustomerTotal: whole.currentNewCustomerTotal,
    compareNewCustomerTotal: whole.compareNewCustomerTotal,
    todayNewCustomerTotal: day.currentNewCustomerTotal,
    compareYesterdayNewCustomerTotal: day.compareNewCustomerTotal,
  }
})
// Counts over all orders in the table, without a look at the caller's store.
answer(examineStatusOrderCount, () => orders.rows.filter(({ examineStatus }) => examineStatus === '0').length)
// A reward without an activityId, or with 0, is refused as an invalid code; otherwise nothing is
// returned.
answer(sendInStoreReward, reward =>
  (reward as { activityId?: number }).activityId ? undefined : refuse('二维码无效，请重新扫描'),
)

/** What the home leaves on the phone for its editor. */
const arranged = (key: string, { shown, pool }: Layout) => ({ [key]: shown, [`${key}_back_up`]: pool })

/**
 * Layouts are kept under two keys, the shown entries under the key itself and the rest under the
 * key with _back_up. The company's home starts with the first 6 functions and 9 panels on show,
 * and the later ones wait in the pool.
 */
export const visits: Visits = {
  'pages/singStore-home/index': {},
  'pages/singStore-home/functionSetLocation': { kept: arranged(GRID, storeEntries), taps: ['管理'] },
  'pages/singStore-home/bannerList/bannerList': {},
  'pages/singStore-staging/index': {},
  'pages/beautician-home/index': { as: 'technician' },
  'pages/beautician-home/functionSetLocation': {
    as: 'technician',
    kept: arranged(GRID, technicianEntries),
    taps: ['编辑'],
  },
  'pages/home/functionSetLocation/functionSetLocation': {
    as: 'companyAdmin',
    kept: {
      ...arranged(FUNCTIONS, { shown: functions.slice(0, 6), pool: functions.slice(6) }),
      ...arranged(PANELS, { shown: panels.slice(0, 9), pool: panels.slice(9) }),
    },
    taps: ['管理'],
  },
  'pages/operator-home/index': {},
  'pages/operator-home/functionSetLocation': { kept: arranged(GRID, operatorEntries), taps: ['编辑'] },
}
