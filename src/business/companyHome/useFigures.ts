import type { Ref } from 'vue'
import {
  getNotConsumeStatistics,
  getOSArrivedStatistics,
  getOSBookingStatistics,
  getOSConsumeStatistics,
  getOSConversionStatistics,
  getOSGoodsStatistics,
  getOSPlatformStatistics,
  getOSRevenueStatistics,
  getOSSendStatistics,
  getOSServerStatistics,
  getOSTargetStatistics,
  getPayModeStatistics,
} from '@/common/net/dashboardApi'
import { drawn } from '@/common/net/drawn'
import type { Id } from '@/common/net/records/common'
import type { ArrivalRate } from '@/common/net/records/operatorFigures'
import type { ApiReply } from '@/common/net/Service'
import { $day } from '@/common/utils/day'
import { listOf } from '@/common/utils/listOf'
import type { Money } from '@/common/utils/money'
import { type Loading, useRecord } from '@/components/loading/useRecord'
import { counted } from '../statistics/amounts'
import { targetRing } from '../statistics/target'
import { type Cell, completed, type Drawn, inPairs, money, online } from './drawn'

type DateType = 'month' | 'week' | 'day'

/** A week runs from Sunday to Saturday. */
export const getBeginDate = (type: DateType) => $day().startOf(type).format('YYYY-MM-DD')
export const getEndDate = (type: DateType) => $day().endOf(type).format('YYYY-MM-DD')

const REST = 'var(--series-0)'
const ORDERS = 'var(--series-4)'

const yuan = (title: string | null | undefined, amount?: Money, opens?: string | number, change?: Money): Cell => ({
  title: `${title ?? ''}（元）`,
  figure: money(amount),
  opens,
  change,
})
const people = (title: string, many?: number) => ({ title, figure: `${counted(many)}人` })

const rate =
  (color: string, total: string, caption: string, finished: string, unfinished: string) =>
  (figures: ArrivalRate): Drawn => {
    const share = completed(figures)
    return {
      total: { ...people(total, figures.count), change: figures.compareCount },
      ring: { share, color, half: true, middle: `${share}%`, caption },
      cells: [
        { ...people(finished, figures.finishedCount), color, opens: 'finish' },
        { ...people(unfinished, figures.notFinishedCount), color: REST, opens: 'unfinish' },
      ],
    }
  }

const orders = (all: number | undefined, byNet: number | undefined, inStore: number | undefined) => ({
  ring: { share: online(byNet, inStore), color: ORDERS, middle: counted(all), caption: '总订单数' },
  legend: [
    { title: '线上订单数', figure: `${counted(byNet)}单`, color: ORDERS },
    { title: '线下订单数', figure: `${counted(inStore)}单`, color: REST },
  ],
})

/** Stands for figures that are still to come, changes included. */
const toCome = new Proxy({}, { get: () => 0 })
/** So many sources or pay modes, as a rule. */
const FEW = 4

/** A panel's figures, and how they are drawn before they have come. */
export type PanelFigures = Loading<Drawn> & { blank: Drawn }

/**
 * What the panels of a company's home show, of one store or all, in the current month, week or day. Each is asked for by
 * itself: one that fails takes nothing from the others.
 */
export function useFigures(storeId: Ref<Id>, dateType: Ref<DateType>) {
  const ofStore = () => (storeId.value ? { storeId: storeId.value } : {})
  const sinceBegin = () => ({ dateType: dateType.value, beginDate: getBeginDate(dateType.value), ...ofStore() })
  const ofPeriod = () => ({ ...sinceBegin(), endDate: '' })

  function panel<Data>(
    ask: () => Promise<ApiReply<Data | null>>,
    nothing: Data,
    draw: (figures: Data) => Drawn,
    { waiting = '', filter = (): unknown => [storeId.value, dateType.value] } = {},
  ): PanelFigures {
    const load = async () => drawn(await ask(), draw)
    const isList = Array.isArray(nothing)
    const blank = draw((isList ? Array(FEW).fill(toCome) : toCome) as Data)
    // what they are about comes with them
    if (isList) for (const cell of blank.cells) cell.title = '\u00A0'
    return { ...useRecord(load, { calm: true, filter, waiting, fallback: draw(nothing) }), blank }
  }

  return {
    目标营收: panel(
      () => getOSTargetStatistics(ofPeriod()),
      {},
      target => {
        const { ring, figures: cells } = targetRing(target)
        return { ring, cells }
      },
      { waiting: '加载中...' },
    ),
    营收统计: panel(
      () => getOSRevenueStatistics(ofPeriod()),
      {},
      revenue => ({
        cells: [
          yuan('营收总额', revenue.allRevenue, '', revenue.compareAllRevenue),
          { ...yuan('客单价', revenue.averageRevenue, '', revenue.compareAverageRevenue), page: 'guestList' },
          yuan('购买服务项目', revenue.serviceRevenue, 'booking', revenue.compareServiceRevenue),
          yuan('购买项目卡', revenue.treatmentCardRevenue, 'card', revenue.compareTreatmentCardRevenue),
          yuan('购买商品', revenue.goodsRevenue, 'goods', revenue.compareGoodsRevenue),
          yuan('会员充值', revenue.rechargeRevenue, 'recharge', revenue.compareRechargeRevenue),
          yuan('退款现金金额', revenue.refundAmount, 'finished', revenue.compareRefundAmount),
        ],
      }),
      { waiting: '加载中...' },
    ),
    消耗统计: panel(
      () => getOSConsumeStatistics(ofPeriod()),
      {},
      verified => ({
        cells: [
          yuan('消耗总额', verified.totalVerifyAmount, '', verified.compareTotalVerifyAmount),
          yuan('项目卡消耗', verified.cardVerifyAmount, 'card', verified.compareCardVerifyAmount),
          yuan('服务项目消耗', verified.serviceVerifyAmount, 'service', verified.compareServiceVerifyAmount),
          yuan('第三方消耗', verified.thirdVerifyAmount, 'third', verified.compareThirdVerifyAmount),
          yuan('余额消耗', verified.walletVerifyAmount, 'balance', verified.compareWalletVerifyAmount),
          yuan('优惠劵消耗', verified.couponVerifyAmount, 'coupon', verified.compareCouponVerifyAmount),
          yuan('赠送消耗', verified.giveVerifyAmount, 'give', verified.compareGiveVerifyAmount),
        ],
      }),
    ),
    平台营收统计: panel(
      () => getOSPlatformStatistics(ofPeriod()),
      [],
      sources => ({
        cells: listOf(sources).map(({ orderSourceName, orderSourceAmount, orderSourceCode, compareAmount }) =>
          yuan(orderSourceName, orderSourceAmount, orderSourceCode, compareAmount),
        ),
        rows: inPairs(listOf(sources)),
      }),
    ),
    赠送统计: panel(
      () => getOSSendStatistics(ofPeriod()),
      {},
      gifts => ({
        cells: [
          yuan('赠送总额', gifts.allSendAmount, '', gifts.compareAllSendAmount),
          yuan('赠送项目卡', gifts.sendTreatmentCardAmount, 'giveCardAmount', gifts.compareSendTreatmentCardAmount),
          yuan('赠送优惠劵价值', gifts.sendCouponAmount, 'giveCouponAmount', gifts.compareSendCouponAmount),
          yuan('充值赠送', gifts.sendRechargeAmount, 'giveRechargeAmount', gifts.compareSendRechargeAmount),
        ],
      }),
    ),
    转换率: panel(
      () => getOSConversionStatistics(ofPeriod()),
      {},
      rate('var(--series-4)', '访客人数：', '已转成会员/访客总数', '已转出会员数', '未转出会员数'),
    ),
    到店率: panel(
      () => getOSArrivedStatistics(ofPeriod()),
      {},
      rate('var(--series-3)', '客户总数：', '已到店客户/客户总数', '已到店客户数', '未到店客户数'),
    ),
    预约到店率: panel(
      () => getOSBookingStatistics(ofPeriod()),
      {},
      rate('var(--series-1)', '预约客户总数：', '已到店客户/预约客户总数', '已到店客户数', '未到店客户数'),
    ),
    服务项目统计: panel(
      () => getOSServerStatistics({ ...sinceBegin(), countOrPrice: 0, endDate: '' }),
      {},
      sold => ({
        ...orders(sold.totalOrderNumber, sold.onlineOrderNumber, sold.offlineOrderNumber),
        cells: [
          yuan('销售提成', sold.salesCommission, 1, sold.compareSalesCommission),
          yuan('手工费', sold.handworkCost, 2, sold.compareHandworkCost),
        ],
      }),
    ),
    商品统计: panel(
      () => getOSGoodsStatistics(sinceBegin()),
      {},
      sold => ({
        ...orders(sold.count, sold.onlineOrderCount, sold.offlineOrderCount),
        cells: [yuan('销售提成', sold.saleFee, 1, sold.compareSaleFee)],
      }),
    ),
    收款方式统计: panel(
      () => getPayModeStatistics(ofPeriod()),
      [],
      payModes => ({
        cells: listOf(payModes).map(({ payModeName, totalPrice, payModeCode, compareAmount }) => ({
          ...yuan(payModeName, totalPrice, payModeCode, compareAmount),
          twoWay: true,
        })),
        rows: inPairs(listOf(payModes)),
      }),
    ),
    未消耗统计: panel(
      () => getNotConsumeStatistics(ofStore()),
      {},
      unused => ({
        cells: [
          yuan('服务项目未消耗', unused.serviceNotConsumeAmount, 'service'),
          { title: '服务项目未消耗（个）', figure: `${unused.serviceNotConsumeCount ?? 0}`, opens: 'service' },
          yuan('项目卡未消耗', unused.cardNotConsumeAmount, 'card'),
          yuan('余额未消耗', unused.walletNotConsumeAmount, 'service'),
          yuan('赠送未消耗', unused.sendNotConsumeAmount, 'give'),
          { title: '优惠券未消耗（张）', figure: `${unused.couponNotConsumeCount ?? 0}`, opens: 'coupon' },
        ],
      }),
      { filter: () => storeId.value },
    ),
  }
}
