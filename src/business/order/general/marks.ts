import type { Id } from '@/common/net/records/common'
import { $day } from '@/common/utils/day'
import type { Money } from '@/common/utils/money'

/** What the older lists are narrowed by; empty where nothing is chosen. */
export interface GeneralMarks {
  /** The chips that have set the two dates and the two amounts, which may have been changed since. */
  dateType: Id
  orderPriceIndex: Id
  payFromTime: string
  payToTime: string
  minAmount: Money
  maxAmount: Money
  goodsTypeId: Id
  payMode: string
}

export const noMarks = (): GeneralMarks => ({
  dateType: '',
  orderPriceIndex: '',
  payFromTime: '',
  payToTime: '',
  minAmount: '',
  maxAmount: '',
  goodsTypeId: '',
  payMode: '',
})

export const payTimes = ['今年', '本月', '上月', '今天', '昨天']

/** The first and the last day that a chip of the pay time stands for. */
export function payDays(dateType: Id) {
  const now = $day()
  const lastMonth = now.subtract(1, 'month')
  const yesterday = now.subtract(24, 'hour')
  const periods = [
    [now.startOf('year'), now],
    [now.startOf('month'), now],
    [lastMonth.startOf('month'), lastMonth.endOf('month')],
    [now, now],
    [yesterday, yesterday],
  ]
  const period = dateType === '' ? [] : periods[Number(dateType)]!
  // the server has always been sent this one without leading zeros
  const format = period[0] === yesterday ? 'YYYY-M-D' : 'YYYY-MM-DD'
  const [payFromTime = '', payToTime = ''] = period.map(day => day.format(format))
  return { payFromTime, payToTime }
}

export const priceRanges = [
  [1, 100],
  [101, 999],
  [1000, 9999],
]

export function amountsOf(orderPriceIndex: Id) {
  const [minAmount = '', maxAmount = ''] = orderPriceIndex === '' ? [] : priceRanges[Number(orderPriceIndex)]!
  return { minAmount, maxAmount }
}
