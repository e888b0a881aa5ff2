import {
  getTechMyIncomeDetail,
  getTechnicianWalletStatistics,
  getTechsharelogItem,
  getTechsharelogItemRecord,
  getTechsharelogItemRecordStatistic,
  getTechsharelogStatistic,
} from '@/common/net/generalApi'
import type { SharedItem, TechnicianWalletItem } from '@/common/net/records/technicianFigures'
import { $day } from '@/common/utils/day'
import { sum } from '@/common/utils/money'
import { same } from '@/common/utils/same'
import { cards, services } from '../catalogue/items'
import type { Visits } from '../kit'
import { answer, paged } from '../kit/server'
import { members } from '../member/members'
import { isWithin } from '../order/orderActions'
import { faces } from '../order/orders'
import { accounts, me } from '../staff/people'
import { commissionOf, feeOf, servedBy, soldBy } from '../statistics/technicianFigures'

/** What staff earn: a commission for what they sold, a fee for what they served, and for what they shared. */

const kinds: Record<string, number> = { recharge: 0, service: 1, goods: 2, card: 5 }

/** Of every kind, and one that nobody here knows: for who neither sells nor serves. */
const ofAllKinds = (): TechnicianWalletItem[] =>
  Array.from({ length: 48 }, (_, at) => ({
    id: `c${at}`,
    transactionNo: `TX${20260000 + at}`,
    transactionType: [0, 1, 2, 3, 4, 5, 6, 9][at % 8]!,
    amount: [128, '45.50', 300, 88.8, 12, 260][at % 6]!,
    createTime: $day().subtract(at, 'day').format('YYYY-MM-DD 18:30:00'),
  }))

/** The latest first. */
function entriesOf(techId: number): TechnicianWalletItem[] {
  const monthAgo = (months: number) => $day().subtract(months, 'month').startOf('month').format('YYYY-MM-DD 09:00:00')
  return [
    ...soldBy(techId).map(order => ({
      id: `o${order.id}`,
      transactionNo: `${order.orderCode}_${techId}`,
      transactionType: kinds[order.orderType!] ?? 1,
      amount: commissionOf(order, techId),
      createTime: order.createTime!,
    })),
    ...servedBy(techId).map(served => ({
      id: `v${served.id}`,
      transactionNo: `${served.verifyCode}_${techId}`,
      transactionType: 4,
      amount: feeOf(served, techId),
      createTime: served.createTime!,
    })),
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
  ].sort((one, other) => other.createTime.localeCompare(one.createTime))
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
  const of = (kind: number) =>
    sum(entries.filter(({ transactionType }) => transactionType === kind).map(({ amount }) => amount))
  const figures = {
    manualCommission: of(4),
    serviceCommission: of(1),
    itemCardCommission: of(5),
    saleCommission: of(2),
    rechargeCommission: of(0),
    basePay: 3500,
    beautyCommission: 0,
  }
  const deductAmount = of(6)
  return {
    ...figures,
    deductAmount,
    commissionPrice: 680.5,
    allCommission: sum([...Object.values(figures), of(3), -deductAmount]),
  }
})

interface Shared extends SharedItem {
  shareType: 'project' | 'card'
}

const shared = (): Shared[] => [
  ...services.rows.slice(0, 13).map(({ goodsId, goodsName, mainUrl }, at) => ({
    id: 9801 + at,
    itemId: goodsId,
    itemName: goodsName,
    itemMainUrl: mainUrl,
    commissionAmount: 12.5 + at * 3,
    shareType: 'project' as const,
  })),
  ...cards.rows.slice(0, 3).map(({ id, name, url }, at) => ({
    id: 9831 + at,
    itemId: id,
    itemName: name,
    itemMainUrl: url,
    commissionAmount: 60 + at * 20,
    shareType: 'card' as const,
  })),
]

const commission = (rows: SharedItem[]) => sum(rows.map(({ commissionAmount }) => commissionAmount))

answer(getTechsharelogStatistic, () => {
  const of = (type: Shared['shareType']) => commission(shared().filter(({ shareType }) => shareType === type))
  return { totalAmount: sum([of('project'), of('card')]), serviceAmount: of('project'), cardAmount: of('card') }
})
answer(getTechsharelogItem, query =>
  paged(
    shared().filter(({ shareType, itemName }) => shareType === query.shareType && itemName!.includes(query.itemName)),
    query,
  ),
)

/** The first item has gone round most; some were shared and never bought. */
function buyersOf(itemId: unknown) {
  const at = shared().findIndex(one => same(one.itemId, itemId))
  return members.rows.slice(0, Math.max(12 - at, 0)).map(({ id, nickname }, index) => ({
    id: 9860 + index,
    avatar: faces[id],
    customerName: nickname,
    createTime: $day()
      .subtract(index * 31, 'hour')
      .format('YYYY-MM-DD HH:mm:ss'),
    payPrice: 99 + index * 10,
  }))
}

answer(getTechsharelogItemRecordStatistic, ({ itemId }) => ({
  totalAmount: commission(shared().filter(one => same(one.itemId, itemId))),
  inviteNum: buyersOf(itemId).length,
}))
answer(getTechsharelogItemRecord, query => paged(buyersOf(query.itemId), query))

export const visits: Visits = {
  'pages/beautician-mine/myIncome/index': { as: 'technician' },
  'pages/mine/myIncome/myIncome': { as: 'companyAdmin' },
  'pages/beautician-mine/shareDetails/index': { as: 'technician' },
  'pages/beautician-mine/shareDetails/details': { as: 'technician', query: { itemId: 7001 } },
}
