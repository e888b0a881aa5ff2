import { FUNCTIONS, functions, PANELS, panels } from '@/business/companyHome/layouts'
import { GRID, type Layout } from '@/business/home/layouts'
import { getHomeStatistics, sendInStoreReward } from '@/common/net/generalApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import type { HomeStatistics, Period } from '@/common/net/records/statistics'
import { sum } from '@/common/utils/money'
import { entries as technicianEntries } from '@/pages/beautician-home/entries'
import { entries as operatorEntries } from '@/pages/operator-home/entries'
import { entries as storeEntries } from '@/pages/singStore-home/entries'
import type { Visits } from '../kit'
import { answer, refuse, sample } from '../kit/server'
import { orders } from '../order/orders'
import { me } from '../staff/people'
import { since } from '../statistics/sinceOpening'

/** What the home tabs tell at a glance. */

const today: HomeStatistics = {
  storeTodayRevenue: 8460,
  storeCompareYesterdayRevenue: -1260,
  todayVerifyConsumeRevenue: 5230.5,
  compareYesterdayVerifyConsumeRevenue: 0,
  todayOrderAmount: 12,
  compareYesterdayOrderAmount: 3,
  todayArrivalAmount: 18,
  compareYesterdayArrivalAmount: -2,
  todayAverageRevenue: 470,
  compareYesterdayAverageRevenue: 12.5,
  todayNewCustomerTotal: 0,
  compareYesterdayNewCustomerTotal: -1,
}

export const figures = sample<Record<Period['dateType'], HomeStatistics>>(() => ({
  month: {
    ...today,
    storeRevenue: 186420.5,
    storeCompareRevenue: 12480,
    verifyConsumeRevenue: 97315,
    compareVerifyConsumeRevenue: -4380.75,
    orderAmount: 264,
    arrivalAmount: 412,
    compareArrivalAmount: 36,
    averageRevenue: 452.48,
    compareAverageRevenue: -8.2,
    newCustomerTotal: 41,
    compareNewCustomerTotal: 0,
  },
  year: {
    ...today,
    storeRevenue: 2140660.8,
    storeCompareRevenue: 0,
    verifyConsumeRevenue: 1536208.25,
    orderAmount: 3108,
    arrivalAmount: 4870,
    compareArrivalAmount: 0,
    averageRevenue: 439.56,
    newCustomerTotal: 506,
    compareNewCustomerTotal: 88,
  },
  '': {
    ...today,
    storeRevenue: 42318,
    storeCompareRevenue: 2210,
    verifyConsumeRevenue: 0,
    arrivalAmount: 96,
    compareArrivalAmount: 5,
    averageRevenue: 440.81,
    compareAverageRevenue: 3.1,
    newCustomerTotal: 9,
  },
}))

answer(getHomeStatistics, period => {
  const begun = figures.value[period.dateType]
  const storeId = me().companyId
  const day = since({ storeId, dateType: 'day' })
  const all = since({ ...period, storeId })
  return {
    ...begun,
    storeTodayRevenue: sum([begun.storeTodayRevenue, day.taken()]),
    storeRevenue: sum([begun.storeRevenue, all.taken()]),
    todayVerifyConsumeRevenue: sum([begun.todayVerifyConsumeRevenue, day.consumed()]),
    verifyConsumeRevenue: sum([begun.verifyConsumeRevenue, all.consumed()]),
    todayOrderAmount: sum([begun.todayOrderAmount, day.orders]),
    orderAmount: sum([begun.orderAmount, all.orders]),
    todayNewCustomerTotal: sum([begun.todayNewCustomerTotal, day.customers]),
    newCustomerTotal: sum([begun.newCustomerTotal, all.customers]),
  }
})
answer(examineStatusOrderCount, () => orders.rows.filter(({ examineStatus }) => examineStatus === '0').length)
answer(sendInStoreReward, reward =>
  (reward as { activityId?: number }).activityId ? undefined : refuse('二维码无效，请重新扫描'),
)

/** What the home leaves on the phone for its editor. */
const arranged = (key: string, { shown, pool }: Layout) => ({ [key]: shown, [`${key}_back_up`]: pool })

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
