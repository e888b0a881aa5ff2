/*
 * Answers an operator's totals over all stores from one base amount and one change per call.
 * `integrated` turns these into a handler that scales them by the period and lets the `row`
 * function name the fields.
 */
import {
  getOSConsumeStatisticsIntegrate,
  getOSPlatformStatisticsIntegrate,
  getOSRevenueStatisticsIntegrate,
  getPayModeStatisticsIntegrate,
} from '@/common/net/dashboardApi'
import type { Period } from '@/common/net/records/statistics'
import { rounded } from '@/common/utils/money'
import { answer } from '../kit/server'

/** What operators see of all their stores together; the company's own figures lie in `companyFigures`. */

const shares = { month: 1, year: 11.4, '': 0.6 }
const shareOf = ({ dateType }: Partial<Period>) => shares[dateType ?? '']

/** Two rows for the period and one for today, each with its change. */
const integrated =
  <Row>(row: (amount: number, change: number) => Row, amount: number, change: number) =>
  (query: Partial<Period>) => {
    // A missing `dateType` falls back to the share of the empty one, 0.6.
    const share = shareOf(query)
    // For a month, 264180 gives rows of 184926 and 79254, and 8982.12 for today. The whole change
    // goes to the first row, and today's row is the same whatever the period.
    return {
      monthList: [row(rounded(amount * 0.7 * share), rounded(change * share)), row(rounded(amount * 0.3 * share), 0)],
      dayList: [row(rounded(amount * 0.034), rounded(change * 0.034))],
    }
  }

answer(
  getOSRevenueStatisticsIntegrate,
  integrated((allRevenue, compareAllRevenue) => ({ allRevenue, compareAllRevenue }), 822360.5, 48210),
)
answer(
  getOSConsumeStatisticsIntegrate,
  integrated(
    (totalVerifyAmount, compareTotalVerifyAmount) => ({ totalVerifyAmount, compareTotalVerifyAmount }),
    552380.5,
    -18420,
  ),
)
answer(
  getOSPlatformStatisticsIntegrate,
  integrated((orderSourceAmount, compareAmount) => ({ orderSourceAmount, compareAmount }), 264180, 0),
)
// Starts from the same amount as the revenue above, so both come to the same sum.
answer(
  getPayModeStatisticsIntegrate,
  integrated((totalPrice, compareAmount) => ({ totalPrice, compareAmount }), 822360.5, 12480),
)
