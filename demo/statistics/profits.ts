/*
 * Answers what the company shares with those who brought orders in, as a list, as totals and as a
 * course over time. The totals are summed from the rows that the list returns, so these two agree;
 * the course is worked out on its own and isn't tied to them.
 */
import {
  getCompanyIncomeStatistics,
  postCompanyIncomeHistoryStatistics,
  postCompanyIncomeStatistics,
} from '@/common/net/generalApi'
import type { ProfitKind } from '@/common/net/records/profitShare'
import { rounded, sum } from '@/common/utils/money'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { accounts } from '../staff/people'

/** What the company shares with those who brought an order in. Nobody has charged money through them yet. */

const owners: Record<ProfitKind, number> = { booking: 8, goods: 3, recharge: 0 }
/**
 * The kinds overlap: goods go to the first 3 of the 8 people who have bookings. Goods orders are
 * 398 times 1, 4 and 7, and 12 % of each makes 573.12 together.
 */
const sharesOf = (kind: ProfitKind) =>
  accounts.rows.slice(4, 4 + owners[kind]).map(({ id, realName, avatar }, at) => {
    const orderAmount = rounded((kind === 'goods' ? 398 : 1280.5) * (1 + ((at * 3) % 7)))
    return { id, belongName: realName, avatar, orderAmount, incomeAmount: rounded(orderAmount * 0.12) }
  })
const totalOf = (kind: ProfitKind) => sum(sharesOf(kind).map(({ incomeAmount }) => incomeAmount))

// The size comes after the spread so that it overrides the one asked for.
answer(getCompanyIncomeStatistics, query => paged(sharesOf(query.orderType), { ...query, size: 100 }))
answer(postCompanyIncomeStatistics, () => ({
  bookAmount: totalOf('booking'),
  goodsAmount: totalOf('goods'),
  topAmount: totalOf('recharge'),
}))
answer(postCompanyIncomeHistoryStatistics, ({ date }) => {
  // `date` sets both the number of points and their height: with 2 and a `most` of 12 there are 7
  // points, starting with 24, 144 and 72.
  const course = (most: number) =>
    Array.from({ length: { 1: 24, 2: 7, 3: 12 }[date] }, (_, at) => rounded(most * date * (1 + ((at * 5) % 8))))
  return {
    bookAmountVoList: course(42.5).map(bookAmount => ({ bookAmount })),
    goodsAmountVoList: course(12).map(goodsAmount => ({ goodsAmount })),
    topAmountVoList: null,
  }
})

export const visits: Visits = {
  'pages/profitStatistics/profitStatistics': { as: 'companyAdmin' },
  'pages/profitStatistics/history/history': { as: 'companyAdmin' },
}
