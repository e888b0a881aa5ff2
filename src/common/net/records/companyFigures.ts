import type { Money } from '../../utils/money'
import type { Id } from './common'

/** How the stores of a company do. What begins with `compare` is the change against the month, week or day before. */

export interface FiguresQuery {
  dateType: 'year' | 'month' | 'week' | 'day' | ''
  beginDate: string
  /** Left out for all stores. */
  storeId?: Id
  endDate?: string
}

export interface RevenueFigures {
  allRevenue?: Money
  compareAllRevenue?: Money
  /** Taken in the stores themselves. */
  storeRevenue?: Money
  compareStoreRevenue?: Money
  /** What a customer spends. */
  averageRevenue?: Money
  compareAverageRevenue?: Money
  serviceRevenue?: Money
  compareServiceRevenue?: Money
  treatmentCardRevenue?: Money
  compareTreatmentCardRevenue?: Money
  goodsRevenue?: Money
  compareGoodsRevenue?: Money
  rechargeRevenue?: Money
  compareRechargeRevenue?: Money
  refundAmount?: Money
  compareRefundAmount?: Money
}

/** What was charged off. */
export interface VerifyFigures {
  totalVerifyAmount?: Money
  compareTotalVerifyAmount?: Money
  cardVerifyAmount?: Money
  compareCardVerifyAmount?: Money
  serviceVerifyAmount?: Money
  serviceVerifyCount?: number
  compareServiceVerifyAmount?: Money
  thirdVerifyAmount?: Money
  compareThirdVerifyAmount?: Money
  walletVerifyAmount?: Money
  compareWalletVerifyAmount?: Money
  couponVerifyAmount?: Money
  couponVerifyCount?: number
  compareCouponVerifyAmount?: Money
  giveVerifyAmount?: Money
  compareGiveVerifyAmount?: Money
}

/** What came in by one order source. */
export interface SourceFigure {
  orderSourceCode: string
  orderSourceName?: string | null
  orderSourceAmount?: Money
  compareAmount?: Money
}

/** What was paid in one way. */
export interface PayModeFigure {
  payModeCode: string
  payModeName?: string | null
  totalPrice?: Money
  compareAmount?: Money
}

export interface GiftFigures {
  allSendAmount?: Money
  compareAllSendAmount?: Money
  sendTreatmentCardAmount?: Money
  compareSendTreatmentCardAmount?: Money
  sendCouponAmount?: Money
  compareSendCouponAmount?: Money
  sendRechargeAmount?: Money
  compareSendRechargeAmount?: Money
}

export interface GoodsFigures {
  count?: number
  onlineOrderCount?: number
  offlineOrderCount?: number
  /** Sales commission. */
  saleFee?: Money
  compareSaleFee?: Money
}

/** What members have bought or been given and not used yet. */
export interface UnusedFigures {
  serviceNotConsumeAmount?: Money
  serviceNotConsumeCount?: number
  cardNotConsumeAmount?: Money
  walletNotConsumeAmount?: Money
  sendNotConsumeAmount?: Money
  couponNotConsumeCount?: number
}

/** Takings since the beginning, of this month and of today. */
export interface OperationRevenue {
  sumAmount?: Money
  monthAmount?: Money
  todayAmount?: Money
}
