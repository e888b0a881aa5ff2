import { getTechMyIncomeDetail, getTechnicianWalletStatistics } from '@/common/net/generalApi'
import type { TechnicianWalletItem } from '@/common/net/records/technicianFigures'
import { $day } from '@/common/utils/day'
import { exact, sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { byKind, commissionFor, feesOf, sumOf } from '../finance/earned'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { isWithin } from '../order/orderActions'
import { accounts, me } from '../staff/people'
import { soldBy } from '../statistics/technicianFigures'
import { ago } from '../store/openingHours'

/** What staff earn: a commission for what they sold, and a fee for what they served. */

/** Of every kind, and one that nobody here knows: for who neither sells nor serves. */
const ofAllKinds = (): TechnicianWalletItem[] =>
  Array.from({ length: 48 }, (_, at) => ({
    id: `c${at}`,
    transactionNo: `TX${20260000 + at}`,
    transactionType: [0, 1, 2, 3, 4, 5, 6, 9][at % 8]!,
    amount: [128, '45.50', 300, 88.8, 12, 260][at % 6]!,
    createTime: ago(at * 24 + 1),
  }))

/** The latest first; what brings nothing is no entry. */
function entriesOf(techId: number): TechnicianWalletItem[] {
  const monthAgo = (months: number) => $day().subtract(months, 'month').startOf('month').format('YYYY-MM-DD 09:00:00')
  return [
    ...soldBy(techId).map(order => commissionFor(order, techId)),
    ...feesOf(techId),
    ...[0, 1].flatMap(months => [
      {
        id: `x${months}`,
        transactionNo: `TX${techId}${months}1`,
        transactionType: 3,
        amount: 200,
        createTime: monthAgo(months),
      },
      {
        id: `r${months}`,
        transactionNo: `TX${techId}${months}2`,
        transactionType: 6,
        amount: '35.50',
        createTime: monthAgo(months),
      },
    ]),
  ]
    .filter(({ amount }) => !exact(amount).eq(0))
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
}

/** Of one kind: a technician's own, or those of all technicians of the store. */
export function commissions(kind: string | undefined, isThen: (time: string) => boolean) {
  const { id, type, companyId } = me()
  const staff = accounts.rows.filter(one => one.type === 'technician' && same(one.companyId, companyId))
  return (type === 'technician' ? [id] : staff.map(one => one.id))
    .flatMap(entriesOf)
    .filter(({ transactionType, createTime }) => same(transactionType, kind) && isThen(createTime))
    .sort((one, other) => other.createTime.localeCompare(one.createTime))
}

const settled = (entries: TechnicianWalletItem[]) =>
  entries.map((entry, at) => ({ ...entry, transactionStatus: at < 3 ? 1 : 2 }))

const ofMonth = (month: string) => {
  const { id, type } = me()
  const earned = type === 'companyAdmin' ? ofAllKinds() : entriesOf(id)
  return settled(earned.filter(({ createTime }) => createTime.startsWith(month)))
}

// without a month it is a summary that asks, by kind
answer(getTechMyIncomeDetail, ({ month, date, transactionType, ...query }) =>
  paged(month ? ofMonth(month) : settled(commissions(transactionType, time => isWithin(time, date))), query),
)
answer(getTechnicianWalletStatistics, month => {
  const entries = ofMonth(month)
  const figures = { ...byKind(entries), basePay: 3500, beautyCommission: 0 }
  const deductAmount = sumOf(entries, 6)
  return {
    ...figures,
    deductAmount,
    // pages add the two: what belongs to no other kind, and all the rest
    commissionPrice: sumOf(entries, 3),
    allCommission: sum([...Object.values(figures), -deductAmount]),
  }
})

export const visits: Visits = {
  'pages/beautician-mine/myIncome/index': { as: 'technician' },
  'pages/mine/myIncome/myIncome': { as: 'companyAdmin' },
}
