import { get, type Id, post, strict } from '../endpoint'
import type { BookStatistics } from '../records/booking'
import type { Page } from '../records/common'
import type { OperationRevenue } from '../records/companyFigures'
import type { CustomerAgg, CustomerAggQuery } from '../records/customer'
import type { MemberConsumeStatistics, MemberCounts, MemberListQuery } from '../records/member'
import type { ArrivalRate, GoodsOrderFigures, IntegratedQuery, ServiceOrderFigures } from '../records/operatorFigures'
import type { HomeStatistics, Period } from '../records/statistics'
import { port_9100, port_dashboard } from '../Service'

export const analysisSuggestedConfTestCompute = get(port_9100, '/operation/analysisSuggestedConf/testCompute', strict)
export const averageCustomerPage = get(port_dashboard, '/average/customer/page', strict)
export const averageStorePage = get(port_dashboard, '/average/store/page', strict)
export const billVerifyPage = get(port_dashboard, '/orderBill/allStore/revenue/page', strict)
export const deleteStrategy = post<Id>(port_dashboard, '/strategy/delete/{id}')
export const getBookingRate = get<IntegratedQuery, ArrivalRate | null>(port_dashboard, '/home/booking/rate', strict)
export const getBookingStoreRate = get(port_dashboard, '/home/booking/store/rate', strict)
export const getBusinessReport = get(port_dashboard, '/businessReport/geBusinessReport')
export const getBusinessReportTarget = get(port_dashboard, '/businessReportTarget/getTarget')
export const getCardItemAnalysis = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/cardItemAnalysis/dataItem4LabelList?current={current}&size=15',
)
export const getCompanyConsumablesInOutStatis = get(port_9100, '/statistic/company-consumables-in-out-statis')
export const getCompanyConsumablesInOutStatisMonth = get(
  port_9100,
  '/statistic/company-consumables-in-out-statis/month',
)
export const getCompanyConsumablesInOutStatisToday = get(
  port_9100,
  '/statistic/company-consumables-in-out-statis/today',
)
export const getCompanyConsumablesInOutStatisWeek = get(port_9100, '/statistic/company-consumables-in-out-statis/week')
export const getCompanyConsumablesInOutStatisYear = get(port_9100, '/statistic/company-consumables-in-out-statis/year')
export const getConsumableStock = get(port_9100, '/statistic/company-consumables-in-out-statis/consumable/list')
export const getCurrentStoreCustomerTarget = post(port_dashboard, '/customerAnalysis/currentStoreCustomerTarget')
export const getCustomerAggPageList = post<
  [size: number, current: number, filter: CustomerAggQuery],
  Page<CustomerAgg> | null
>(port_dashboard, '/customer/aggPageList?size={size}&current={current}')
export const getCustomerBirthDay = post(port_dashboard, '/customerAnalysis/customerBirthDay')
export const getCustomerConvertStatistics = post(port_dashboard, '/customerAnalysis/customerConvertStatistics')
export const getCustomerDevRetain = post(port_dashboard, '/customerAnalysis/customerDevRetain')
export const getCustomerDistributionOriginWay = get(
  port_dashboard,
  '/app/customer/statistics/distribution/originWay',
  strict,
)
export const getCustomerDistributionPlaceOrderWay = get(
  port_dashboard,
  '/app/customer/statistics/distribution/placeOrderWay',
  strict,
)
export const getCustomerGradeStatistics = post(port_dashboard, '/customerAnalysis/customerGradeStatistics')
export const getCustomerSituationStatisticsTwo = get(port_dashboard, '/home/customerSituationStatisticsTwo', strict)
export const getCustomerStatistics = get<Id>(port_9100, '/storeMemberStatistics/itemReception/{dataType}')
export const getCustomerStatisticsDetail = get(port_9100, '/storeMemberStatistics/itemDetail/reception')
export const getCustomerWay = post(port_dashboard, '/customerAnalysis/getCustomerWay')
export const getGoodsCount = get<Omit<IntegratedQuery, 'dateType'>, GoodsOrderFigures | null>(
  port_dashboard,
  '/goods/count',
  strict,
)
export const getGoodsItemRecord = get(port_dashboard, '/goods/item/record', strict)
export const getGoodsStoreRecord = get(port_dashboard, '/goods/store/record', strict)
export const getHomeArrivedRate = get<IntegratedQuery, ArrivalRate | null>(port_dashboard, '/home/arrived/rate', strict)
export const getHomeArrivedStoreRate = get(port_dashboard, '/home/arrived/store/rate', strict)
export const getHomeBookStatistics = get<{ techId?: Id }, BookStatistics | null>(
  port_dashboard,
  '/app/booking/statistics/bookingStatistics',
  strict,
)
export const getHomeConversionRate = get(port_dashboard, '/home/conversion/rate', strict)
export const getHomeOperationStoreCount = get<void>(port_9100, '/storeStatistics/storeCount')
export const getHomeStatistics = get<Period, HomeStatistics | null>(
  port_dashboard,
  '/home/revenue/padStatistics',
  strict,
)
export const getMemberConsumptionStatistics = get<Id, MemberConsumeStatistics | null>(
  port_9100,
  '/storeMemberStatistics/consume/{memberId}',
)
export const getMemberPageStatisticsData = get<
  Pick<MemberListQuery, 'storeId'> & Partial<MemberListQuery>,
  MemberCounts | null
>(port_dashboard, '/home/member/statistics')
export const getMemberStatisticsArrivedList = get(port_dashboard, '/home/arrived/page', strict)
export const getMemberStatisticsDetailActive = get(port_dashboard, '/memberStatisticsDetail/activeMemberDetail', strict)
export const getMemberStatisticsDetailSleep = get(port_dashboard, '/memberStatisticsDetail/sleepMemberDetail', strict)
export const getMemberStatisticsDetailTotal = get(port_dashboard, '/memberStatisticsDetail/totalMemberDetail', strict)
export const getMemberStatisticsNewList = get(port_dashboard, '/memberStatisticsDetail/newMemberDetail', strict)
export const getMemberStatisticsPriceList = get(port_dashboard, '/average/customer/page', strict)
export const getMenberStatistics = get<Id>(port_9100, '/storeMemberStatistics/item/{dataType}')
export const getMenberStatisticsDetail = get(port_9100, '/storeMemberStatistics/itemDetail')
export const getMustAndSpatialIndicator = get(port_9100, '/sixIndicator/mustAndSpatialIndicator/statistics', strict)
export const getOperationRevenueCount = get<{ companyCode?: string }, OperationRevenue | null>(
  port_9100,
  '/operatorStatistics/revenue/statistic',
)
export const getOperatorItemCardStatistics = get<void>(port_9100, '/storeItemCardStatistics')
export const getOperatorMemberStatisticsCount = get<void>(port_9100, '/storeMemberStatistics/count')
export const getOperatorStatisticsCardItem = get(port_9100, '/operatorStatistics/cardItem')
export const getOperatorStatisticsOrderItem = get(port_9100, '/operatorStatistics/orderItem')
export const getOperatorStatisticsRevenueBarchart = get(port_9100, '/operatorStatistics/revenue/barchart')
export const getOperatorStatisticsRevenueBarchartNoPersonCard = get(
  port_9100,
  '/operatorStatistics/revenue/barchart/noPersonCard',
)
export const getOperatorStatisticsRevenueOrderTypeLineChart = get(
  port_9100,
  '/operatorStatistics/revenue/orderType/lineChart',
)
export const getOperatorStatisticsRevenueStoreChart = get(port_9100, '/operatorStatistics/revenue/store/chart')
export const getOperatorStatisticsStock = get<void>(port_9100, '/operatorStatistics/stock')
export const getOrderBillRevenue = get(port_dashboard, '/orderBill/revenue/page', strict)
export const getOrderCountAllMember = get(port_dashboard, '/order/orderCount/allMember/page', strict)
export const getOrderDistributionOrderSource = get(port_dashboard, '/app/order/statistics/orderSourceTotal', strict)
export const getOrderDistributionPayMode = get(port_dashboard, '/app/order/statistics/orderPayModeTotal', strict)
export const getOrderPayModeDistribution = get(port_dashboard, '/orderBill/payModeStatistics', strict)
export const getOrderReviewStatisticsItemDetail = get(port_9100, '/storeOrderStatistics/itemDetail')
export const getOrderSourceDistribution = get(port_dashboard, '/home/orderSource/statistics', strict)
export const getOrderStatisticsAllMember = get(port_dashboard, '/app/order/statistics/memberOrderTotalPageList', strict)
export const getOrderTypeTotalStatistics = get(port_dashboard, '/app/order/statistics/orderTypeTotalStatistics', strict)
export const getOutPutRanking = get(port_9100, '/operatorStatistics/outPut/top')
export const getPadMemberVerifyStatistics = get(port_dashboard, '/verify/padMemberVerifyStatistics', strict)
export const getProjectAnalysisList = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/serviceGoods/statistical/analysis/serviceAggPageList?current={current}&size=10',
)
export const getProjectAnalysisStatus = post(port_dashboard, '/serviceGoods/statistical/analysis/topDataList')
export const getProjectCardAnalysisList = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/cardItemAnalysis/selfCheckList?current={current}&size=10',
)
export const getProjectCardAnalysisStatus = post(port_dashboard, '/cardItemAnalysis/statistic4LabelList')
export const getProjectList = get(port_dashboard, '/project/list')
export const getRevenueAllMember = get(port_dashboard, '/order/revenue/allMember/page', strict)
export const getRevenueAllMemberV2 = get(port_dashboard, '/order/revenue/allMember/v2/page', strict)
export const getRevenueStatistics = get(port_dashboard, '/home/revenue/statistics')
export const getSchemeIndicators = get(port_dashboard, '/strategy/getIndicators')
export const getSerivecStautsDetails = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/serviceGoods/statistical/analysis/topDataItemPageList?current={current}&size=15',
)
export const getSixIndicatorRealtimeStatistics = get(port_9100, '/sixIndicator/realtime/statistics', strict)
export const getSixIndicatorStoreList = get<void>(port_9100, '/sixIndicator/storeList', strict)
export const getStoreItemCardStatistics = get<void>(port_9100, '/storeItemCardStatistics')
export const getStoreItemCardStatisticsItem = get<Id>(port_9100, '/storeItemCardStatistics/item/{dataType}')
export const getStoreItemCardStatisticsItemDetail = get(port_9100, '/storeItemCardStatistics/itemDetail')
export const getStoreMemberStatistics = get<Id>(port_9100, '/storeMemberStatistics/item/{dataType}')
export const getStoreMemberStatisticsCount = get<void>(port_9100, '/storeMemberStatistics/count')
export const getStoreMemberStatisticsItemDetail = get(port_9100, '/storeMemberStatistics/itemDetail')
export const getStoreNumber = get<void>(port_dashboard, '/store/number', strict)
export const getStoreOrderStatistics = get<void>(port_9100, '/storeOrderStatistics')
export const getStoreOrderStatisticsItem = get<Id>(port_9100, '/storeOrderStatistics/item/{dataType}')
export const getStoreReviewStatistics = get<void>(port_9100, '/storeReviewStatistics')
export const getStoreStatistics = get(port_9100, '/storeStatistics', strict)
export const getStoreStatisticsItem = get<Id>(port_9100, '/storeStatistics/item/{dataType}')
export const getStoreStatisticsItemDetail = get(port_9100, '/storeStatistics/itemDetail')
export const getStoreStatisticsItemNoPersonCard = get<Id>(port_9100, '/storeStatistics/item/noPersonCard/{dateType}')
export const getStoreStatisticsRevenue = get<void>(port_9100, '/storeStatistics/revenue')
export const getStoreTechStatisticsCommission = get<Id>(port_9100, '/storeTechStatistics/tech/commission/{dataType}')
export const getStoreTechStatisticsCommissionDetail = get(port_9100, '/storeTechStatistics/tech/commissionDetail')
export const getStoreTechStatisticsCount = get<void>(port_9100, '/storeTechStatistics/count')
export const getStrategyDetail = get(port_dashboard, '/strategy/detail')
export const getStrategySchemePage = post(port_dashboard, '/strategy/page')
export const getTechRanking = post(port_9100, '/storeTechStatistics/appRankingList')
export const getTodayConsumeCardCount = get<void>(port_9100, '/storeItemCardStatistics/todayConsumeCardCount')
export const getTreatmentCardDetailStatisticsItem = get<Id>(port_9100, '/storeItemCardStatistics/item/{dataType}')
export const getVerifyDistributionServiceWay = get(
  port_dashboard,
  '/app/verify/statistics/distribution/serviceWay',
  strict,
)
export const getVerifyDistributionVerifyWay = get(
  port_dashboard,
  '/app/verify/statistics/distribution/verifyWay',
  strict,
)
export const getVerifyStatistics = get(port_dashboard, '/home/verify/statistics', strict)
export const getstoreTechStatisticsRankingList = get<[dataType: Id, type: Id]>(
  port_9100,
  '/storeTechStatistics/rankingList/{dataType}/{type}',
)
export const homeBookingPage = get(port_dashboard, '/home/booking/page')
export const homeOrderSourceStatisticsStore = get(port_dashboard, '/home/orderSource/statistics/store', strict)
export const orderSourcePage = get(port_dashboard, '/orderBill/orderSource/page', strict)
export const passengerFlowVolumePage = get(port_9100, '/sixIndicator/passengerFlowVolume/page', strict)
export const payModeItemPageList = get(port_dashboard, '/orderBill/payModeItemPageList', strict)
export const payModeStatisticsStore = get(port_dashboard, '/orderBill/store/payModeStatistics', strict)
export const resultAnalysisAndSuggestedConf = get(port_9100, '/sixIndicator/resultAnalysisAndSuggestedConf', strict)
export const revenueStatistics = get(port_dashboard, '/home/revenue/statistics', strict)
export const serviceCountOrPrice = get<IntegratedQuery, ServiceOrderFigures | null>(
  port_dashboard,
  '/service/serviceCountOrPrice',
)
export const serviceRevenueList = get(port_dashboard, '/service/serviceRevenueList')
export const serviceStatisticsPayMode = get(port_dashboard, '/service/payMode/serviceStatistics')
export const serviceStatisticsPaymentMethod = get(port_dashboard, '/service/serviceStatisticsPaymentMethod')
export const sixIndicatorRevenuePage = get(port_9100, '/sixIndicator/revenue/page', strict)
export const sixIndicatorVerifyConsumePage = get(port_9100, '/sixIndicator/verifyConsume/page', strict)
export const storeRevenueList = get(port_dashboard, '/service/storeRevenueList')
export const storeReviewStatistics = get<Id>(port_9100, '/storeReviewStatistics/item/{dataType}')
export const storeReviewStatisticsItemDetail = get(port_9100, '/storeReviewStatistics/itemDetail')
export const useSchemeAPI = get(port_dashboard, '/strategy/changeUseProject')
export const verifyAllStorePage = get(port_dashboard, '/verify/allStore/page2', strict)
export const verifyPage = get(port_dashboard, '/verify/page', strict)
export const verifyStatistics = get(port_dashboard, '/home/verify/statistics', strict)
