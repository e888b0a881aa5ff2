import type { Figure, RingOf } from '@/business/home/RingFigures.vue'
import { counted } from '@/business/statistics/amounts'
import type {
  ArrivalRate,
  GoodsOrderFigures,
  Integrated,
  PayModeRow,
  RevenueRow,
  ServiceOrderFigures,
  SourceRow,
  VerifyRow,
} from '@/common/net/records/operatorFigures'
import type { Period } from '@/common/net/records/statistics'
import { commonToThousands } from '@/common/utils/commonUtils'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import { exact, type Money, sum, twoDecimals } from '@/common/utils/money'

/** How the figures of the operator's home stand on the screen. */

type Amount = Money | null | undefined
type DateType = Period['dateType']

export const against = { month: '较上月', year: '较上年', '': '较上' }

export const beginOf = ({ dateType, beginDate }: Period) =>
  dateType ? $day().startOf(dateType).format('YYYY-MM-DD') : beginDate

export type BusinessRow = RevenueRow & VerifyRow & SourceRow & PayModeRow

interface BusinessTab {
  name: string
  title: string
  amount: keyof BusinessRow
  /** Against the period before. */
  change: keyof BusinessRow
}

/** The pages behind know them by their places. */
export const businessTabs: BusinessTab[] = [
  { name: '营收统计', title: '营收金额(元)', amount: 'allRevenue', change: 'compareAllRevenue' },
  { name: '消耗统计', title: '消耗金额（元）', amount: 'totalVerifyAmount', change: 'compareTotalVerifyAmount' },
  { name: '平台营收', title: '总平台营收金额（元）', amount: 'orderSourceAmount', change: 'compareAmount' },
  { name: '收款方式', title: '总收款方式金额（元）', amount: 'totalPrice', change: 'compareAmount' },
]

export function businessTexts(tab: number, { monthList, dayList }: Integrated<BusinessRow>, dateType: DateType) {
  const { title, amount, change } = businessTabs[tab]!
  const total = (rows: BusinessRow[] | null | undefined, key: keyof BusinessRow) =>
    sum(listOf(rows).map(row => row[key]))
  const changed = total(monthList, change)
  const sinceYesterday = total(dayList, change)
  return {
    title,
    amount: commonToThousands(total(monthList, amount)),
    compared: dateType && `${against[dateType]}${changed >= 0 ? '+' : ''}${commonToThousands(changed)}`,
    today: twoDecimals(total(dayList, amount)),
    yesterday: `${sinceYesterday > 0 ? '+' : ''}${twoDecimals(sinceYesterday)}`,
  }
}

interface Compared extends Figure {
  /** "↑3" against the period before; one that isn't known counts as a fall. */
  change?: string
  note?: string
}

interface Analysis {
  ring?: RingOf
  figures: Compared[]
  /** Not drawn in the ring. */
  more?: Compared[]
}

const changeOf = (change: Amount) =>
  `${(change ?? '') !== '' && exact(change).gte(0) ? '↑' : '↓'}${exact(change).abs()}`
const compared = (title: string, figure: Amount, change: Amount, color?: string): Compared => ({
  title,
  figure: counted(figure),
  change: changeOf(change),
  color,
})

/** Where nothing is known there is no ring either. */
export const analysed =
  <Figures extends object>(draw: (figures: Figures) => Analysis) =>
  (figures: Figures) =>
    Object.keys(figures).length ? draw(figures) : { ...draw(figures), ring: undefined }

export const rate =
  (caption: string, all: string, color: string) =>
  ({ finishedRate, count: people, compareCount, finishedCount, notFinishedCount }: ArrivalRate): Analysis => ({
    ring: { share: exact(finishedRate).toNumber(), color, middle: `${finishedRate || 0}%`, caption },
    figures: [
      compared(all, people, compareCount),
      { title: '已到店客户数', figure: counted(finishedCount), color, note: `未到店数：${counted(notFinishedCount)}` },
    ],
  })

const IN_STORE = 'var(--series-1)'
const BY_NET = 'var(--series-4)'

/** How much of the ring the store's own orders take; half of it where there are none at all. */
export function shareInStore(inStore: Amount, byNet: Amount) {
  const all = exact(inStore).plus(exact(byNet))
  return all.gt(0) ? exact(inStore).times(100).div(all).toNumber() : 50
}

type Orders = [many: Amount, change: Amount]

const orders = (
  total: Amount,
  [byNet, changeByNet]: Orders,
  [inStore, changeInStore]: Orders,
): Pick<Analysis, 'ring' | 'figures'> => ({
  ring: {
    share: shareInStore(inStore, byNet),
    color: IN_STORE,
    rest: BY_NET,
    middle: `${total || 0}`,
    caption: '总订单数',
  },
  figures: [compared('线上订单', byNet, changeByNet, BY_NET), compared('线下订单', inStore, changeInStore, IN_STORE)],
})

export const serviceOrders = (sold: ServiceOrderFigures): Analysis => ({
  ...orders(
    sold.totalOrderNumber,
    [sold.onlineOrderNumber, sold.compareOnlineOrderNumber],
    [sold.offlineOrderNumber, sold.compareOfflineOrderNumber],
  ),
  more: [
    compared('销售提成(元)', sold.salesCommission, sold.compareSalesCommission),
    compared('手工费(元)', sold.handworkCost, sold.compareHandworkCost),
  ],
})

export const goodsOrders = (sold: GoodsOrderFigures): Analysis => ({
  ...orders(
    sold.orderTotalCount,
    [sold.onlineCount, sold.compareOnlineCount],
    [sold.offlineCount, sold.compareOfflineCount],
  ),
  more: [compared('销售提成(元)', sold.saleFee, sold.compareSaleFee)],
})
