import type { StatisticsPeriod } from '@/business/statistics/periods'
import { drawn } from '@/common/net/drawn'
import {
  getCustomerDistributionOriginWay,
  getCustomerDistributionPlaceOrderWay,
  getCustomerSituationStatisticsTwo,
  getMemberPageStatisticsData,
  getOrderDistributionOrderSource,
  getOrderDistributionPayMode,
  getOrderPayModeDistribution,
  getOrderSourceDistribution,
  getOrderTypeTotalStatistics,
  getRevenueStatistics,
  getVerifyDistributionServiceWay,
  getVerifyDistributionVerifyWay,
  getVerifyStatistics,
} from '@/common/net/generalApi'
import type { PartFigure } from '@/common/net/records/storeDashboard'
import type { ApiReply } from '@/common/net/Service'
import type { Money } from '@/common/utils/money'
import { type ListReply, rowsOf } from '@/components/lists/rowsOf'

/** What a store's figures are about, one subject a tab. */

export interface Figure {
  label: string
  value?: Money
  /** Against the period before. */
  compare?: Money
  /** What the members behind it are asked by. */
  type: string
}

/** Some figures to choose from. */
export interface Block {
  title: string
  load: (period: StatisticsPeriod) => Promise<ApiReply<Figure[] | null>>
  /** As long as nothing is known. */
  blank: Figure[]
  /** What a change is counted in; without it none is told. */
  unitOf?: (type: string) => string
}

/** What a whole is made of, in one way or another. */
export interface Distribution {
  code: string
  name: string
  head: [name: string, value: string]
  load: (period: StatisticsPeriod) => Promise<ApiReply<DistributionRow[] | null>>
}
type DistributionRow = [name: string, value: Money, compare: Money]

interface Subject {
  name: string
  figures: Block
  distributionName: string
  distributionTypeList: [Distribution, Distribution]
}

const since = ({ type: dateType, beginDate }: StatisticsPeriod) => ({ beginDate, dateType })

function block<Data>(
  title: string,
  ask: (period: StatisticsPeriod) => Promise<ApiReply<Data | null>>,
  lines: [label: string, value: keyof Data, compare: keyof Data | '', type: string][],
  unitOf?: Block['unitOf'],
): Block {
  const figuresOf = (data: Data) =>
    lines.map(([label, value, compare, type]) => ({
      label,
      value: data[value] as Money,
      compare: compare ? (data[compare] as Money) : undefined,
      type,
    }))
  return {
    title,
    load: async period => drawn(await ask(period), figuresOf),
    blank: lines.map(([label, , , type]) => ({ label, value: '\u00A0', type })),
    unitOf,
  }
}

function distribution<Row>(
  [code, name, ...head]: [code: string, name: string, ...Distribution['head']],
  ask: (query: ReturnType<typeof since>) => Promise<ListReply<Row>>,
  [label, value, compare]: [keyof Row, keyof Row, keyof Row],
): Distribution {
  const draw = (row: Row) => [row[label] ?? '', row[value] || '0', row[compare] || '0'] as DistributionRow
  async function load(period: StatisticsPeriod) {
    const reply = await ask(since(period))
    return drawn(reply, () => rowsOf(reply).map(draw))
  }
  return { code, name, head, load }
}
const ofParts: [keyof PartFigure, keyof PartFigure, keyof PartFigure] = ['label', 'currentTotal', 'currentCompareLast']

export const subjects: Record<string, Subject> = {
  revenue: {
    name: '营收',
    figures: block(
      '营收趋势',
      period => getRevenueStatistics(since(period)),
      [
        ['总营收', 'allRevenue', 'compareAllRevenue', ''],
        ['项目卡', 'treatmentCardRevenue', 'compareTreatmentCardRevenue', 'card'],
        ['服务项目', 'serviceRevenue', 'compareServiceRevenue', 'service'],
        ['商品', 'goodsRevenue', 'compareGoodsRevenue', 'goods'],
        ['余额充值', 'rechargeRevenue', 'compareRechargeRevenue', 'recharge'],
        ['退款', 'refundAmount', 'compareRefundAmount', 'refund'],
      ],
      () => '元',
    ),
    distributionName: '订单分布情况',
    distributionTypeList: [
      distribution(['revenue_1', '按订单来源', '订单来源', '订单金额'], getOrderSourceDistribution, [
        'orderSourceName',
        'orderSourceAmount',
        'compareAmount',
      ]),
      distribution(['revenue_2', '按支付方式', '支付方式', '订单金额'], getOrderPayModeDistribution, [
        'payModeName',
        'totalPrice',
        'compareAmount',
      ]),
    ],
  },
  verify: {
    name: '消耗',
    figures: block(
      '消耗趋势',
      period => getVerifyStatistics(since(period)),
      [
        ['总消耗', 'totalVerifyAmount', 'compareTotalVerifyAmount', ''],
        ['项目卡', 'cardVerifyAmount', 'compareCardVerifyAmount', '1'],
        ['服务项目', 'serviceVerifyAmount', 'compareServiceVerifyAmount', '2'],
      ],
      () => '元',
    ),
    distributionName: '消耗分布情况',
    distributionTypeList: [
      distribution(['verify_1', '按消耗方式', '消耗方式', '消耗量'], getVerifyDistributionVerifyWay, ofParts),
      distribution(['verify_2', '按服务项目', '服务项目', '消耗量'], getVerifyDistributionServiceWay, ofParts),
    ],
  },
  order: {
    name: '订单',
    figures: block(
      '订单趋势',
      period => getOrderTypeTotalStatistics(since(period)),
      [
        ['总订单数', 'orderCurrentTotal', 'orderCurrentCompareOrderLast', ''],
        ['项目卡', 'cardCurrentTotal', 'cardCurrentCompareCardLast', 'card'],
        ['服务项目', 'serviceCurrentTotal', 'serviceCurrentCompareServiceLast', 'service'],
        ['商品', 'goodsCurrentTotal', 'goodsCurrentCompareGoodsLast', 'goods'],
        ['余额充值', 'rechargeCurrentTotal', 'rechargeCurrentCompareRechargeLast', 'recharge'],
        ['退款', 'refundCurrentTotal', 'refundCurrentCompareRefundLast', 'refund'],
      ],
      () => '单',
    ),
    distributionName: '订单分布情况',
    distributionTypeList: [
      distribution(['order_1', '按订单来源', '订单来源', '订单量'], getOrderDistributionOrderSource, ofParts),
      distribution(['order_2', '按支付方式', '支付方式', '订单量'], getOrderDistributionPayMode, ofParts),
    ],
  },
  customer: {
    name: '客户',
    figures: block(
      '客户情况(新客户、到店客户、客单价)',
      ({ type: dateType, beginDate: date }) => getCustomerSituationStatisticsTwo({ dateType, date }),
      [
        ['新客户', 'currentNewCustomerTotal', 'compareNewCustomerTotal', 'customers_new'],
        ['到店客户', 'currentStoreArrivalCustomerTotal', 'compareStoreArrivalCustomerTotal', 'customers_arrive'],
        ['客单价', 'currentAverageRevenue', 'compareAverageRevenue', 'customers_price'],
      ],
      type => (type === 'customers_price' ? '元' : '人'),
    ),
    distributionName: '客户分布情况',
    distributionTypeList: [
      distribution(['customer_1', '按客户来源', '客户来源', '人数'], getCustomerDistributionOriginWay, ofParts),
      distribution(['customer_2', '按下单频次', '下单频次', '人数'], getCustomerDistributionPlaceOrderWay, ofParts),
    ],
  },
}

/** Stand above the other figures of the customers. */
export const customerTotals = block(
  '客户情况(总客户、活跃、沉睡)',
  period => getMemberPageStatisticsData(since(period)),
  [
    ['总客户', 'totalMember', '', 'customers_all'],
    ['活跃客户', 'activeMember', '', 'customers_active'],
    ['沉睡客户', 'sleepMember', '', 'customers_sleep'],
  ],
)

const dateName = { day: '日', week: '周', month: '月', year: '年', '': '' }
export const periodBefore = ({ type }: StatisticsPeriod) => `上${dateName[type]}`

/** "· 比上月上升了35人" */
export function getCompareTxt({ compare, type }: Figure, period: StatisticsPeriod, unitOf: (type: string) => string) {
  const change = compare || 0
  return `· 比${periodBefore(period)}${Number(change) < 0 ? '下降' : '上升'}了${change}${unitOf(type)}`
}
