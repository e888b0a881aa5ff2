import { get, type Id, post, strict } from '../endpoint'
import type { BookStatistics } from '../records/booking'
import type { BusinessReport, BusinessReportQuery } from '../records/businessReport'
import type { Page } from '../records/common'
import type {
  FiguresQuery,
  OperationRevenue,
  PayModeFigure,
  RevenueFigures,
  SourceFigure,
  VerifyFigures,
} from '../records/companyFigures'
import type { CountedCustomer, StoreCounts } from '../records/companyLists'
import type { GoodsSalesQuery, ItemSales } from '../records/countedOrders'
import type { CustomerAgg, CustomerAggQuery } from '../records/customer'
import type {
  AnalysedFigures,
  BirthdaySearch,
  CustomerAnalysisQuery,
  CustomerBirthday,
  CustomerGradeCount,
  CustomerWays,
} from '../records/customerAnalysis'
import type {
  IndicatorAnalysis,
  IndicatorEstimate,
  IndicatorEstimateQuery,
  IndicatorOrdersQuery,
  IndicatorPageQuery,
  IndicatorSets,
  IndicatorStore,
  IndicatorsQuery,
  PassengerFlowRecord,
  RevenueIndicatorRecord,
  SixIndicatorRealtime,
  VerifyConsumeIndicatorRecord,
} from '../records/indicators'
import type { RankedService, RankedServicesQuery } from '../records/itemRankings'
import type {
  AnalysisLabel,
  LabelItem,
  LabelItemQuery,
  MonthBounds,
  SelfCheckItem,
  SelfCheckQuery,
} from '../records/labelAnalysis'
import type { MemberConsumeStatistics, MemberCounts, MemberListQuery } from '../records/member'
import type { TechnicianCounts } from '../records/onDuty'
import type { AnalysedOwner, AnalysedQuery, SellingStoresQuery } from '../records/operatorAnalysis'
import type { ArrivalRate, GoodsOrderFigures, ServiceOrderFigures } from '../records/operatorFigures'
import type {
  OperatorFiguresQuery,
  RankedOwner,
  RankingQuery,
  StoreBill,
  StoreBillsQuery,
} from '../records/operatorRankings'
import type {
  ItemRanking,
  ItemRankingQuery,
  RankedStock,
  RankedTech,
  StockRankingQuery,
  TechRankingQuery,
} from '../records/ranking'
import type { RevenueMoment, RevenueQuery, StoreRevenue } from '../records/revenue'
import type { HomeStatistics, Period } from '../records/statistics'
import type { ConsumableStock, InOutFigures, InOutPoint, InOutQuery, StockOfStoreQuery } from '../records/stock'
import type { StoreStatistics } from '../records/store'
import type {
  AverageMember,
  CustomerFigures,
  DashboardListQuery,
  DashboardQuery,
  ListedMember,
  OrderingMember,
  OrderTypeFigures,
  PartFigure,
  PayingMember,
  ServedMember,
} from '../records/storeDashboard'
import type {
  BusinessProject,
  BusinessReportTarget,
  SchemeIndicator,
  StrategyQuery,
  StrategyScheme,
} from '../records/strategy'
import type { SummaryEntries, SummaryMonthQuery, SummaryPeriod } from '../records/summary'
import { port_9100, port_dashboard } from '../Service'

export const analysisSuggestedConfTestCompute = get<IndicatorEstimateQuery, IndicatorEstimate | null>(
  port_9100,
  '/operation/analysisSuggestedConf/testCompute',
  strict,
)
export const averageCustomerPage = get<RankingQuery, Page<RankedOwner> | null>(
  port_dashboard,
  '/average/customer/page',
  strict,
)
export const averageStorePage = get<RankingQuery, Page<RankedOwner> | null>(
  port_dashboard,
  '/average/store/page',
  strict,
)
export const billVerifyPage = get<RankingQuery, Page<RankedOwner> | null>(
  port_dashboard,
  '/orderBill/allStore/revenue/page',
  strict,
)
export const deleteStrategy = post<Id>(port_dashboard, '/strategy/delete/{id}')
export const getBookingRate = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/booking/rate', strict)
export const getBookingStoreRate = get<AnalysedQuery, Page<AnalysedOwner> | null>(
  port_dashboard,
  '/home/booking/store/rate',
  strict,
)
export const getBusinessReport = get<BusinessReportQuery, BusinessReport | null>(
  port_dashboard,
  '/businessReport/geBusinessReport',
)
export const getBusinessReportTarget = get<{ businessReportId: Id }, BusinessReportTarget | null>(
  port_dashboard,
  '/businessReportTarget/getTarget',
)
export const getCardItemAnalysis = post<[current: number, filter: LabelItemQuery], Page<LabelItem> | null>(
  port_dashboard,
  '/cardItemAnalysis/dataItem4LabelList?current={current}&size=15',
)
export const getCompanyConsumablesInOutStatis = get<
  { pageNum: number; companyCode: string },
  Page<InOutFigures> | null
>(port_9100, '/statistic/company-consumables-in-out-statis')
export const getCompanyConsumablesInOutStatisMonth = get<InOutQuery, InOutPoint[] | null>(
  port_9100,
  '/statistic/company-consumables-in-out-statis/month',
)
export const getCompanyConsumablesInOutStatisToday = get<InOutQuery, InOutPoint[] | null>(
  port_9100,
  '/statistic/company-consumables-in-out-statis/today',
)
export const getCompanyConsumablesInOutStatisWeek = get<InOutQuery, InOutPoint[] | null>(
  port_9100,
  '/statistic/company-consumables-in-out-statis/week',
)
export const getCompanyConsumablesInOutStatisYear = get<InOutQuery, InOutPoint[] | null>(
  port_9100,
  '/statistic/company-consumables-in-out-statis/year',
)
export const getConsumableStock = get<StockOfStoreQuery, Page<ConsumableStock> | null>(
  port_9100,
  '/statistic/company-consumables-in-out-statis/consumable/list',
)
export const getCurrentStoreCustomerTarget = post<CustomerAnalysisQuery, AnalysedFigures | null>(
  port_dashboard,
  '/customerAnalysis/currentStoreCustomerTarget',
)
export const getCustomerAggPageList = post<
  [size: number, current: number, filter: CustomerAggQuery],
  Page<CustomerAgg> | null
>(port_dashboard, '/customer/aggPageList?size={size}&current={current}')
export const getCustomerBirthDay = post<CustomerAnalysisQuery | BirthdaySearch, Page<CustomerBirthday> | null>(
  port_dashboard,
  '/customerAnalysis/customerBirthDay',
)
export const getCustomerConvertStatistics = post<CustomerAnalysisQuery, AnalysedFigures | null>(
  port_dashboard,
  '/customerAnalysis/customerConvertStatistics',
)
export const getCustomerDevRetain = post<CustomerAnalysisQuery, AnalysedFigures | null>(
  port_dashboard,
  '/customerAnalysis/customerDevRetain',
)
export const getCustomerDistributionOriginWay = get<DashboardQuery, PartFigure[] | null>(
  port_dashboard,
  '/app/customer/statistics/distribution/originWay',
  strict,
)
export const getCustomerDistributionPlaceOrderWay = get<DashboardQuery, PartFigure[] | null>(
  port_dashboard,
  '/app/customer/statistics/distribution/placeOrderWay',
  strict,
)
export const getCustomerGradeStatistics = post<CustomerAnalysisQuery, CustomerGradeCount[] | null>(
  port_dashboard,
  '/customerAnalysis/customerGradeStatistics',
)
export const getCustomerSituationStatisticsTwo = get<
  Pick<DashboardQuery, 'dateType'> & { date: string },
  CustomerFigures | null
>(port_dashboard, '/home/customerSituationStatisticsTwo', strict)
export const getCustomerStatistics = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeMemberStatistics/itemReception/{dataType}',
)
export const getCustomerStatisticsDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeMemberStatistics/itemDetail/reception',
)
export const getCustomerWay = post<CustomerAnalysisQuery, CustomerWays | null>(
  port_dashboard,
  '/customerAnalysis/getCustomerWay',
)
export const getGoodsCount = get<Omit<FiguresQuery, 'dateType'> & { dateType?: '' }, GoodsOrderFigures | null>(
  port_dashboard,
  '/goods/count',
  strict,
)
export const getGoodsItemRecord = get<AnalysedQuery, Page<AnalysedOwner> | null>(
  port_dashboard,
  '/goods/item/record',
  strict,
)
export const getGoodsStoreRecord = get<
  GoodsSalesQuery & Pick<AnalysedQuery, 'size'> & Pick<FiguresQuery, 'dateType'>,
  Page<ItemSales> | null
>(port_dashboard, '/goods/store/record', strict)
export const getHomeArrivedRate = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/arrived/rate', strict)
export const getHomeArrivedStoreRate = get<AnalysedQuery, Page<AnalysedOwner> | null>(
  port_dashboard,
  '/home/arrived/store/rate',
  strict,
)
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
  (Pick<MemberListQuery, 'storeId'> & Partial<MemberListQuery>) | DashboardQuery,
  MemberCounts | null
>(port_dashboard, '/home/member/statistics')
export const getMemberStatisticsArrivedList = get<DashboardListQuery, Page<CountedCustomer> | null>(
  port_dashboard,
  '/home/arrived/page',
  strict,
)
export const getMemberStatisticsDetailActive = get<DashboardListQuery, Page<ListedMember> | null>(
  port_dashboard,
  '/memberStatisticsDetail/activeMemberDetail',
  strict,
)
export const getMemberStatisticsDetailSleep = get<DashboardListQuery, Page<ListedMember> | null>(
  port_dashboard,
  '/memberStatisticsDetail/sleepMemberDetail',
  strict,
)
export const getMemberStatisticsDetailTotal = get<DashboardListQuery, Page<ListedMember> | null>(
  port_dashboard,
  '/memberStatisticsDetail/totalMemberDetail',
  strict,
)
export const getMemberStatisticsNewList = get<DashboardListQuery, Page<ListedMember> | null>(
  port_dashboard,
  '/memberStatisticsDetail/newMemberDetail',
  strict,
)
export const getMemberStatisticsPriceList = get<DashboardListQuery, Page<AverageMember> | null>(
  port_dashboard,
  '/average/customer/page',
  strict,
)
export const getMenberStatistics = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeMemberStatistics/item/{dataType}',
)
export const getMenberStatisticsDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeMemberStatistics/itemDetail',
)
export const getMustAndSpatialIndicator = get<IndicatorsQuery, IndicatorSets | null>(
  port_9100,
  '/sixIndicator/mustAndSpatialIndicator/statistics',
  strict,
)
export const getOperationRevenueCount = get<{ companyCode?: string }, OperationRevenue | null>(
  port_9100,
  '/operatorStatistics/revenue/statistic',
)
export const getOperatorItemCardStatistics = get<void>(port_9100, '/storeItemCardStatistics')
export const getOperatorMemberStatisticsCount = get<void>(port_9100, '/storeMemberStatistics/count')
export const getOperatorStatisticsCardItem = get<ItemRankingQuery, ItemRanking | null>(
  port_9100,
  '/operatorStatistics/cardItem',
)
export const getOperatorStatisticsOrderItem = get<ItemRankingQuery & { orderType: string }, ItemRanking | null>(
  port_9100,
  '/operatorStatistics/orderItem',
)
export const getOperatorStatisticsRevenueBarchart = get<RevenueQuery & { storeId?: Id }, SummaryEntries | null>(
  port_9100,
  '/operatorStatistics/revenue/barchart',
)
export const getOperatorStatisticsRevenueBarchartNoPersonCard = get<{ dateType: SummaryPeriod }, SummaryEntries | null>(
  port_9100,
  '/operatorStatistics/revenue/barchart/noPersonCard',
)
export const getOperatorStatisticsRevenueOrderTypeLineChart = get<
  RevenueQuery & { orderType: string },
  RevenueMoment[] | null
>(port_9100, '/operatorStatistics/revenue/orderType/lineChart')
export const getOperatorStatisticsRevenueStoreChart = get<RevenueQuery, StoreRevenue[] | null>(
  port_9100,
  '/operatorStatistics/revenue/store/chart',
)
export const getOperatorStatisticsStock = get<void>(port_9100, '/operatorStatistics/stock')
export const getOrderBillRevenue = get<StoreBillsQuery, Page<StoreBill> | null>(
  port_dashboard,
  '/orderBill/revenue/page',
  strict,
)
export const getOrderCountAllMember = get(port_dashboard, '/order/orderCount/allMember/page', strict)
export const getOrderDistributionOrderSource = get<DashboardQuery, PartFigure[] | null>(
  port_dashboard,
  '/app/order/statistics/orderSourceTotal',
  strict,
)
export const getOrderDistributionPayMode = get<DashboardQuery, PartFigure[] | null>(
  port_dashboard,
  '/app/order/statistics/orderPayModeTotal',
  strict,
)
export const getOrderPayModeDistribution = get<DashboardQuery, PayModeFigure[] | null>(
  port_dashboard,
  '/orderBill/payModeStatistics',
  strict,
)
export const getOrderReviewStatisticsItemDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeOrderStatistics/itemDetail',
)
export const getOrderSourceDistribution = get<DashboardQuery, SourceFigure[] | null>(
  port_dashboard,
  '/home/orderSource/statistics',
  strict,
)
export const getOrderStatisticsAllMember = get<DashboardListQuery, Page<OrderingMember> | null>(
  port_dashboard,
  '/app/order/statistics/memberOrderTotalPageList',
  strict,
)
export const getOrderTypeTotalStatistics = get<DashboardQuery, OrderTypeFigures | null>(
  port_dashboard,
  '/app/order/statistics/orderTypeTotalStatistics',
  strict,
)
export const getOutPutRanking = get<StockRankingQuery, RankedStock[] | null>(
  port_9100,
  '/operatorStatistics/outPut/top',
)
export const getPadMemberVerifyStatistics = get<DashboardListQuery, Page<ServedMember> | null>(
  port_dashboard,
  '/verify/padMemberVerifyStatistics',
  strict,
)
export const getProjectAnalysisList = post<[current: number, filter: SelfCheckQuery], Page<SelfCheckItem> | null>(
  port_dashboard,
  '/serviceGoods/statistical/analysis/serviceAggPageList?current={current}&size=10',
)
export const getProjectAnalysisStatus = post<MonthBounds & { storeId: Id }, AnalysisLabel[] | null>(
  port_dashboard,
  '/serviceGoods/statistical/analysis/topDataList',
)
export const getProjectCardAnalysisList = post<[current: number, filter: SelfCheckQuery], Page<SelfCheckItem> | null>(
  port_dashboard,
  '/cardItemAnalysis/selfCheckList?current={current}&size=10',
)
export const getProjectCardAnalysisStatus = post<MonthBounds, AnalysisLabel[] | null>(
  port_dashboard,
  '/cardItemAnalysis/statistic4LabelList',
)
export const getProjectList = get<{ strategyId: Id } | { reportId: Id }, BusinessProject[] | null>(
  port_dashboard,
  '/project/list',
)
export const getRevenueAllMember = get(port_dashboard, '/order/revenue/allMember/page', strict)
export const getRevenueAllMemberV2 = get<DashboardListQuery, Page<PayingMember> | null>(
  port_dashboard,
  '/order/revenue/allMember/v2/page',
  strict,
)
export const getRevenueStatistics = get<DashboardQuery, RevenueFigures | null>(
  port_dashboard,
  '/home/revenue/statistics',
)
export const getSchemeIndicators = get<void, SchemeIndicator[] | null>(port_dashboard, '/strategy/getIndicators')
export const getSerivecStautsDetails = post<[current: number, filter: LabelItemQuery], Page<LabelItem> | null>(
  port_dashboard,
  '/serviceGoods/statistical/analysis/topDataItemPageList?current={current}&size=15',
)
export const getSixIndicatorRealtimeStatistics = get<IndicatorsQuery, SixIndicatorRealtime | null>(
  port_9100,
  '/sixIndicator/realtime/statistics',
  strict,
)
export const getSixIndicatorStoreList = get<void, IndicatorStore[] | null>(port_9100, '/sixIndicator/storeList', strict)
export const getStoreItemCardStatistics = get<void>(port_9100, '/storeItemCardStatistics')
export const getStoreItemCardStatisticsItem = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeItemCardStatistics/item/{dataType}',
)
export const getStoreItemCardStatisticsItemDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeItemCardStatistics/itemDetail',
)
export const getStoreMemberStatistics = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeMemberStatistics/item/{dataType}',
)
export const getStoreMemberStatisticsCount = get<void>(port_9100, '/storeMemberStatistics/count')
export const getStoreMemberStatisticsItemDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeMemberStatistics/itemDetail',
)
export const getStoreNumber = get<void, StoreCounts | null>(port_dashboard, '/store/number', strict)
export const getStoreOrderStatistics = get<void>(port_9100, '/storeOrderStatistics')
export const getStoreOrderStatisticsItem = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeOrderStatistics/item/{dataType}',
)
export const getStoreReviewStatistics = get<void>(port_9100, '/storeReviewStatistics')
export const getStoreStatistics = get<{ storeId: Id }, StoreStatistics | null>(port_9100, '/storeStatistics', strict)
export const getStoreStatisticsItem = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeStatistics/item/{dataType}',
)
export const getStoreStatisticsItemDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeStatistics/itemDetail',
)
export const getStoreStatisticsItemNoPersonCard = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeStatistics/item/noPersonCard/{dateType}',
)
export const getStoreStatisticsRevenue = get<void>(port_9100, '/storeStatistics/revenue')
export const getStoreTechStatisticsCommission = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeTechStatistics/tech/commission/{dataType}',
)
export const getStoreTechStatisticsCommissionDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeTechStatistics/tech/commissionDetail',
)
export const getStoreTechStatisticsCount = get<void, TechnicianCounts | null>(port_9100, '/storeTechStatistics/count')
export const getStrategyDetail = get<{ strategyId: Id }, StrategyScheme | null>(port_dashboard, '/strategy/detail')
export const getStrategySchemePage = post<StrategyQuery, Page<StrategyScheme> | null>(port_dashboard, '/strategy/page')
export const getTechRanking = post<TechRankingQuery, RankedTech[] | null>(
  port_9100,
  '/storeTechStatistics/appRankingList',
)
export const getTodayConsumeCardCount = get<void>(port_9100, '/storeItemCardStatistics/todayConsumeCardCount')
export const getTreatmentCardDetailStatisticsItem = get<Id>(port_9100, '/storeItemCardStatistics/item/{dataType}')
export const getVerifyDistributionServiceWay = get<DashboardQuery, Page<PartFigure> | null>(
  port_dashboard,
  '/app/verify/statistics/distribution/serviceWay',
  strict,
)
export const getVerifyDistributionVerifyWay = get<DashboardQuery, PartFigure[] | null>(
  port_dashboard,
  '/app/verify/statistics/distribution/verifyWay',
  strict,
)
export const getVerifyStatistics = get<DashboardQuery, VerifyFigures | null>(
  port_dashboard,
  '/home/verify/statistics',
  strict,
)
export const getstoreTechStatisticsRankingList = get<[dataType: Id, type: Id]>(
  port_9100,
  '/storeTechStatistics/rankingList/{dataType}/{type}',
)
export const homeBookingPage = get<DashboardListQuery, Page<CountedCustomer> | null>(
  port_dashboard,
  '/home/booking/page',
)
export const homeOrderSourceStatisticsStore = get<RankingQuery, Page<RankedOwner> | null>(
  port_dashboard,
  '/home/orderSource/statistics/store',
  strict,
)
export const orderSourcePage = get<StoreBillsQuery, Page<StoreBill> | null>(
  port_dashboard,
  '/orderBill/orderSource/page',
  strict,
)
export const passengerFlowVolumePage = get<IndicatorPageQuery, Page<PassengerFlowRecord> | null>(
  port_9100,
  '/sixIndicator/passengerFlowVolume/page',
  strict,
)
export const payModeItemPageList = get<StoreBillsQuery, Page<StoreBill> | null>(
  port_dashboard,
  '/orderBill/payModeItemPageList',
  strict,
)
export const payModeStatisticsStore = get<RankingQuery, Page<RankedOwner> | null>(
  port_dashboard,
  '/orderBill/store/payModeStatistics',
  strict,
)
export const resultAnalysisAndSuggestedConf = get<IndicatorsQuery & { type: number }, IndicatorAnalysis | null>(
  port_9100,
  '/sixIndicator/resultAnalysisAndSuggestedConf',
  strict,
)
export const revenueStatistics = get<OperatorFiguresQuery, RevenueFigures | null>(
  port_dashboard,
  '/home/revenue/statistics',
  strict,
)
export const serviceCountOrPrice = get<FiguresQuery, ServiceOrderFigures | null>(
  port_dashboard,
  '/service/serviceCountOrPrice',
)
export const serviceRevenueList = get<RankedServicesQuery, Page<RankedService> | null>(
  port_dashboard,
  '/service/serviceRevenueList',
)
export const serviceStatisticsPayMode = get(port_dashboard, '/service/payMode/serviceStatistics')
export const serviceStatisticsPaymentMethod = get(port_dashboard, '/service/serviceStatisticsPaymentMethod')
export const sixIndicatorRevenuePage = get<IndicatorOrdersQuery, Page<RevenueIndicatorRecord> | null>(
  port_9100,
  '/sixIndicator/revenue/page',
  strict,
)
export const sixIndicatorVerifyConsumePage = get<
  IndicatorPageQuery & { type?: string },
  Page<VerifyConsumeIndicatorRecord> | null
>(port_9100, '/sixIndicator/verifyConsume/page', strict)
export const storeRevenueList = get<SellingStoresQuery, Page<AnalysedOwner> | null>(
  port_dashboard,
  '/service/storeRevenueList',
)
export const storeReviewStatistics = get<SummaryPeriod, SummaryEntries | null>(
  port_9100,
  '/storeReviewStatistics/item/{dataType}',
)
export const storeReviewStatisticsItemDetail = get<SummaryMonthQuery, SummaryEntries | null>(
  port_9100,
  '/storeReviewStatistics/itemDetail',
)
export const useSchemeAPI = get<{ strategyId: Id; projectId: Id }>(port_dashboard, '/strategy/changeUseProject')
export const verifyAllStorePage = get<RankingQuery, Page<RankedOwner> | null>(
  port_dashboard,
  '/verify/allStore/page2',
  strict,
)
export const verifyPage = get<StoreBillsQuery, Page<StoreBill> | null>(port_dashboard, '/verify/page', strict)
export const verifyStatistics = get<OperatorFiguresQuery, VerifyFigures | null>(
  port_dashboard,
  '/home/verify/statistics',
  strict,
)
