import { figuresOf, type OperatorFigure, type Subjects } from '@/business/statistics/operator/figures'
import { shortFields } from '@/business/statistics/operator/period'
import type { StatisticsPeriod } from '@/business/statistics/periods'
import {
  getOrderPayModeDistribution,
  getOrderSourceDistribution,
  revenueStatistics,
  verifyStatistics,
} from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import type { RevenueFigures, VerifyFigures } from '@/common/net/records/companyFigures'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'

/** What an operator's stores have taken and charged off. */

export interface BusinessFigure extends OperatorFigure {
  /** What its rows are narrowed by. */
  narrowed?: { type?: string; itemType?: string; refundStatus?: string }
}

type Line<Data> = [
  label: string,
  value: keyof Data,
  compare: keyof Data,
  narrowed?: BusinessFigure['narrowed'],
  count?: keyof Data,
]

const revenue: Line<RevenueFigures>[] = [
  ['总营收', 'allRevenue', 'compareAllRevenue'],
  ['客单价', 'averageRevenue', 'compareAverageRevenue'],
  ['门店营收', 'storeRevenue', 'compareStoreRevenue', { type: 'store' }],
  ['购买服务项目', 'serviceRevenue', 'compareServiceRevenue', { type: 'service' }],
  ['购买项目卡', 'treatmentCardRevenue', 'compareTreatmentCardRevenue', { type: 'card' }],
  ['购买商品', 'goodsRevenue', 'compareGoodsRevenue', { type: 'goods' }],
  ['会员充值', 'rechargeRevenue', 'compareRechargeRevenue', { type: 'recharge' }],
  ['已退款', 'refundAmount', 'compareRefundAmount', { refundStatus: 'finished' }],
]
const verified: Line<VerifyFigures>[] = [
  ['总消耗', 'totalVerifyAmount', 'compareTotalVerifyAmount'],
  ['项目卡消耗', 'cardVerifyAmount', 'compareCardVerifyAmount', { itemType: 'card' }],
  ['服务项目消耗', 'serviceVerifyAmount', 'compareServiceVerifyAmount', { itemType: 'service' }, 'serviceVerifyCount'],
  ['余额消耗', 'walletVerifyAmount', 'compareWalletVerifyAmount', { itemType: 'balance' }],
  ['第三方消耗', 'thirdVerifyAmount', 'compareThirdVerifyAmount', { itemType: 'third' }],
  ['优惠券消耗', 'couponVerifyAmount', 'compareCouponVerifyAmount', { itemType: 'coupon' }, 'couponVerifyCount'],
  ['赠送消耗', 'giveVerifyAmount', 'compareGiveVerifyAmount', { itemType: 'give' }],
]

const drawn =
  <Data>(lines: Line<Data>[]) =>
  (data?: Data | null): BusinessFigure[] =>
    lines.map(([label, value, compare, narrowed, count]) => ({
      label,
      value: (data?.[value] ?? 0) as Money,
      compare: (data?.[compare] ?? 0) as Money,
      count: Number((count && data?.[count]) ?? 0),
      narrowed,
    }))

/** Of all stores together, or of one. */
export function businessOf(of: { storeId?: Id } = {}): Subjects<BusinessFigure> {
  const query = (period: StatisticsPeriod, keyWords?: string) => ({ ...shortFields(period), keyWords, ...of })
  return [
    {
      name: '营收',
      details: '营收明细',
      unit: '元',
      load: (...asked) => figuresOf(revenueStatistics(query(...asked)), drawn(revenue)),
    },
    {
      name: '消耗',
      details: '消耗统计',
      unit: '元',
      load: (...asked) => figuresOf(verifyStatistics(query(...asked)), drawn(verified)),
    },
    {
      name: '平台营收',
      details: '平台营收统计',
      unit: '元',
      fromFirst: true,
      load: (...asked) =>
        figuresOf(getOrderSourceDistribution(query(...asked)), sources =>
          listOf(sources).map(({ orderSourceName, orderSourceAmount, compareAmount, orderSourceCode }) => ({
            label: orderSourceName ?? '',
            value: orderSourceAmount ?? 0,
            compare: compareAmount,
            code: orderSourceCode,
          })),
        ),
    },
    {
      name: '收款方式',
      details: '收款方式统计',
      unit: '元',
      fromFirst: true,
      load: (...asked) =>
        figuresOf(getOrderPayModeDistribution(query(...asked)), payModes =>
          listOf(payModes).map(({ payModeName, totalPrice, compareAmount, payModeCode }) => ({
            label: payModeName ?? '',
            value: totalPrice ?? 0,
            compare: compareAmount,
            code: payModeCode,
          })),
        ),
    },
  ]
}
