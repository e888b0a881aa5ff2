import type { HomeStatistics, Period } from '@/common/net/records/statistics'
import { exact, type Money, twoDecimals } from '@/common/utils/money'

/** What each card of the business figures says. */

export type CustomerFigure = 'arrivalAmount' | 'averageRevenue' | 'newCustomerTotal'
export type Figure = 'revenue' | 'verify' | 'order' | CustomerFigure

interface Card {
  title: string
  money?: boolean
  total: keyof HomeStatistics
  /** Against the period before. */
  compared?: keyof HomeStatistics
  /** When that is told: within a month or year if it changed, if it changed, or at any time. */
  tells?: 'period' | 'change' | 'always'
  today: keyof HomeStatistics
  yesterday: keyof HomeStatistics
}

const cards: Record<Figure, Card> = {
  revenue: {
    title: '营收金额(元)',
    money: true,
    total: 'storeRevenue',
    compared: 'storeCompareRevenue',
    tells: 'period',
    today: 'storeTodayRevenue',
    yesterday: 'storeCompareYesterdayRevenue',
  },
  verify: {
    title: '消耗金额(元)',
    money: true,
    total: 'verifyConsumeRevenue',
    compared: 'compareVerifyConsumeRevenue',
    tells: 'period',
    today: 'todayVerifyConsumeRevenue',
    yesterday: 'compareYesterdayVerifyConsumeRevenue',
  },
  order: {
    title: '订单数量(单)',
    total: 'orderAmount',
    today: 'todayOrderAmount',
    yesterday: 'compareYesterdayOrderAmount',
  },
  arrivalAmount: {
    title: '到店客户数',
    total: 'arrivalAmount',
    compared: 'compareArrivalAmount',
    tells: 'change',
    today: 'todayArrivalAmount',
    yesterday: 'compareYesterdayArrivalAmount',
  },
  averageRevenue: {
    title: '客单价',
    money: true,
    total: 'averageRevenue',
    compared: 'compareAverageRevenue',
    tells: 'always',
    today: 'todayAverageRevenue',
    yesterday: 'compareYesterdayAverageRevenue',
  },
  newCustomerTotal: {
    title: '新增客户',
    total: 'newCustomerTotal',
    compared: 'compareNewCustomerTotal',
    tells: 'always',
    today: 'todayNewCustomerTotal',
    yesterday: 'compareYesterdayNewCustomerTotal',
  },
}

const periods = { month: '月', year: '年', '': '' }

interface FigureTexts {
  title: string
  money: boolean
  total: string
  /** Undefined: nothing is said of it. */
  compared?: { to: string; change: string }
  today: string
  yesterday?: string
}

export function textsOf(
  figure: Figure,
  statistics: HomeStatistics,
  { dateType }: Pick<Period, 'dateType'>,
): FigureTexts {
  const { title, money = false, total, compared, tells, today, yesterday } = cards[figure]
  const text = (value?: Money) => (money ? twoDecimals(value) : `${exact(value)}`)
  const signed = (value?: Money) => (exact(value).gt(0) ? '+' : '') + text(value)
  const changed = (value?: Money) => !exact(value).eq(0)

  const change = compared && statistics[compared]
  const told = tells === 'always' || (changed(change) && (tells === 'change' || dateType !== ''))
  return {
    title,
    money,
    total: text(statistics[total]),
    compared: compared && told ? { to: `较上${periods[dateType]}`, change: signed(change) } : undefined,
    today: text(statistics[today]),
    yesterday: changed(statistics[yesterday]) ? signed(statistics[yesterday]) : undefined,
  }
}
