import { get, type Id, post } from './endpoint'
import type { Page } from './records/common'
import type {
  FiguresQuery,
  GiftFigures,
  GoodsFigures,
  PayModeFigure,
  RevenueFigures,
  SourceFigure,
  UnusedFigures,
  VerifyFigures,
} from './records/companyFigures'
import type {
  CountedCustomer,
  CustomersQuery,
  DeviceCount,
  DeviceCounts,
  DevicesQuery,
  GradeCount,
  ListedDevice,
  ListedStore,
  ListedTechnician,
  StockCounts,
  StockedConsumable,
  StockQuery,
  StoreCounts,
  StoresQuery,
  TechniciansQuery,
} from './records/companyLists'
import type {
  CardSalesQuery,
  CountedOrdersQuery,
  GoodsSalesQuery,
  ItemSales,
  OfOneStore,
  PaidItem,
  ServiceSalesQuery,
  SourceOrder,
  StoreTarget,
  TargetRowsQuery,
} from './records/countedOrders'
import type {
  CardFigures,
  PaidOrders,
  RankedCard,
  RankedCardsQuery,
  RankedGoods,
  RankedGoodsQuery,
  RankedService,
  RankedServicesQuery,
} from './records/itemRankings'
import type {
  ArrivalRate,
  GoodsOrderFigures,
  Integrated,
  PayModeRow,
  RevenueRow,
  ServiceOrderFigures,
  SourceRow,
  VerifyRow,
} from './records/operatorFigures'
import type { Period } from './records/statistics'
import type {
  AverageQuery,
  AverageSpend,
  BilledOrder,
  GiftTotals,
  RevenueRowsQuery,
  StoreGifts,
  StoreRevenue,
  StoreRowsQuery,
} from './records/storeFigures'
import type {
  ConsumePageQuery,
  ConsumeRecord,
  ConsumeStatistics,
  ConsumeStatisticsQuery,
  TargetQuery,
  TargetStatistics,
  TechCommissionStatistics,
  TechnicianPeriodQuery,
  TechSaleStatistics,
} from './records/technicianFigures'
import type { UnusedPageQuery, UnusedQuery, UnusedRecord } from './records/unused'
import { port_9100, port_dashboard } from './Service'

export const getArrivedList = get<CustomersQuery, Page<CountedCustomer> | null>(port_dashboard, '/home/arrived/page')
export const getAverageCustomerPage = get<AverageQuery, Page<AverageSpend> | null>(
  port_dashboard,
  '/average/customer/page',
)
export const getAverageStorePage = get<AverageQuery, Page<AverageSpend> | null>(port_dashboard, '/average/store/page')
export const getBookingArrivedList = get<CustomersQuery, Page<CountedCustomer> | null>(
  port_dashboard,
  '/home/booking/page',
)
export const getCardStatisticsList = get<RankedCardsQuery, Page<RankedCard> | null>(
  port_dashboard,
  '/treatmentCardStatistics/cardStatisticsList',
)
export const getCardToStoreStatisticsList = get<CardSalesQuery & { storeName: string }, Page<ItemSales> | null>(
  port_dashboard,
  '/treatmentCardStatistics/storeStatisticsList',
)
export const getCardToStoreToMenberStatisticsList = get<
  CardSalesQuery & OfOneStore & { cardNo: string; customerName: string },
  Page<ItemSales> | null
>(port_dashboard, '/treatmentCardStatistics/memberStatisticsList')
export const getConsumableStatisticsList = get<StockQuery, Page<StockedConsumable> | null>(
  port_dashboard,
  '/consumable/pageConsumable',
)
export const getConsumePage = get(port_dashboard, '/orderBill/allStore/consume/page')
export const getConsumePageStore = get<ConsumePageQuery, Page<ConsumeRecord> | null>(port_dashboard, '/verify/page')
export const getConsumeStatistics = get<ConsumeStatisticsQuery, ConsumeStatistics | null>(
  port_dashboard,
  '/home/verify/count',
)
export const getConversionList = get<CustomersQuery, Page<CountedCustomer> | null>(
  port_dashboard,
  '/home/conversion/page',
)
export const getDeviceList = get<DevicesQuery, Page<ListedDevice> | null>(port_dashboard, '/device/deviceList')
export const getDeviceStatisticsList = get<
  { countType: string; pageNo: number; keyWord: string },
  Page<DeviceCount> | null
>(port_dashboard, '/device/deviceStatisticsList')
export const getGivePage = get<StoreRowsQuery & { order: string; type?: string }, Page<StoreGifts> | null>(
  port_dashboard,
  '/giveBill/page',
)
export const getGiveStatistics = get<Omit<FiguresQuery, 'dateType'>, GiftTotals | null>(
  port_dashboard,
  '/giveBill/count',
)
export const getGoodsStatisticsList = get<RankedGoodsQuery, Page<RankedGoods> | null>(
  port_dashboard,
  '/goods/item/record',
)
export const getGoodsToStoreStatisticsList = get<GoodsSalesQuery, Page<ItemSales> | null>(
  port_dashboard,
  '/goods/store/record',
)
export const getGoodsToStoreToMenberStatisticsList = get<GoodsSalesQuery & OfOneStore, Page<ItemSales> | null>(
  port_dashboard,
  '/goods/customer/record',
)
export const getNotConsumeDetailPage = post<UnusedPageQuery, Page<UnusedRecord> | null>(
  port_dashboard,
  '/notConsume/list',
)
export const getNotConsumeStatistics = get<{ storeId?: Id }, UnusedFigures | null>(
  port_dashboard,
  '/home/notConsume/statistics',
)
export const getNotConsumeTabs = get<UnusedQuery, UnusedFigures | null>(port_dashboard, '/notConsume/listStatistics')
export const getOSArrivedStatistics = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/arrived/rate')
export const getOSBookingStatistics = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/booking/rate')
export const getOSConsumableStatistics = get<{ storeId: Id }, StockCounts | null>(
  port_dashboard,
  '/consumable/statistics',
)
export const getOSConsumeStatistics = get<FiguresQuery, VerifyFigures | null>(port_dashboard, '/home/verify/statistics')
export const getOSConsumeStatisticsIntegrate = get<Period, Integrated<VerifyRow> | null>(
  port_dashboard,
  '/home/verify/count/integrate',
)
export const getOSConversionStatistics = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/conversion/rate')
export const getOSDeviceStatistics = get<void, DeviceCounts | null>(port_dashboard, '/device/deviceCount')
export const getOSGoodsStatistics = get<FiguresQuery, GoodsFigures | null>(port_dashboard, '/home/goods/rate')
export const getOSGoodsStatisticsDetail = get<FiguresQuery, GoodsOrderFigures | null>(port_dashboard, '/goods/count')
export const getOSPlatformStatistics = get<FiguresQuery, SourceFigure[] | null>(
  port_dashboard,
  '/home/orderSource/statistics',
)
export const getOSPlatformStatisticsIntegrate = get<Period, Integrated<SourceRow> | null>(
  port_dashboard,
  '/home/orderSource/statistics/integrate',
)
export const getOSPlatformStatisticsOrderList = get<
  CountedOrdersQuery & { orderSource: string },
  Page<SourceOrder> | null
>(port_dashboard, '/orderBill/orderSource/page')
export const getOSProjectCardStatistics = get<{ storeId: Id }, CardFigures | null>(
  port_dashboard,
  '/treatmentCardStatistics/cardStatistics',
)
export const getOSRevenueStatistics = get<FiguresQuery, RevenueFigures | null>(
  port_dashboard,
  '/home/revenue/statistics',
)
export const getOSRevenueStatisticsIntegrate = get<Period, Integrated<RevenueRow> | null>(
  port_dashboard,
  '/home/revenue/statistics/integrate',
)
export const getOSSendStatistics = get<FiguresQuery, GiftFigures | null>(port_dashboard, '/home/send/statistics')
export const getOSServerStatistics = get<FiguresQuery & { countOrPrice: 0 | 1 }, ServiceOrderFigures | null>(
  port_dashboard,
  '/service/serviceCountOrPrice',
)
export const getOSTargetStatistics = get<TargetQuery, TargetStatistics | null>(port_9100, '/app/target/queryStatistics')
export const getOSTargetStatisticsStoreList = get<TargetRowsQuery, Page<StoreTarget> | null>(
  port_9100,
  '/app/target/queryStoreTarget',
)
export const getOSTargetStatisticsTechList = get<TargetRowsQuery, Page<StoreTarget> | null>(
  port_9100,
  '/app/target/queryTechTarget',
)
export const getOSTechStatistics = get<{ storeId: Id }, GradeCount[] | null>(port_dashboard, '/technician/grade/rate')
export const getPayModeItemPageList = get<
  CountedOrdersQuery & { payMode: string; beginDate: string; endDate: string },
  Page<PaidItem> | null
>(port_dashboard, '/orderBill/payModeItemPageList')
export const getPayModeStatistics = get<FiguresQuery, PayModeFigure[] | null>(
  port_dashboard,
  '/orderBill/payModeStatistics',
)
export const getPayModeStatisticsIntegrate = post<Period, Integrated<PayModeRow> | null>(
  port_dashboard,
  '/orderBill/payModeStatistics/integrate',
)
export const getRevenuePage = get<RevenueRowsQuery, Page<StoreRevenue> | null>(
  port_dashboard,
  '/orderBill/allStore/revenue/page',
)
export const getRevenuePageStore = get<RevenueRowsQuery, Page<BilledOrder> | null>(
  port_dashboard,
  '/orderBill/applet/revenue/page',
)
export const getServeToStoreToMenberStatisticsList = get<
  ServiceSalesQuery & OfOneStore & { customerName: string },
  Page<ItemSales> | null
>(port_dashboard, '/service/memberRevenueList')
export const getServerStatisticsData = get<FiguresQuery, PaidOrders[] | null>(
  port_dashboard,
  '/service/serviceStatisticsPrice',
)
export const getServerStatisticsList = get<RankedServicesQuery, Page<RankedService> | null>(
  port_dashboard,
  '/service/serviceRevenueList',
)
export const getServerToStoreStatisticsList = get<ServiceSalesQuery & { storeName: string }, Page<ItemSales> | null>(
  port_dashboard,
  '/service/storeRevenueList',
)
export const getStoreStatistics = get<{ managementType?: Id }, StoreCounts | null>(port_dashboard, '/store/number')
export const getStoreStatisticsList = get<StoresQuery, Page<ListedStore> | null>(
  port_dashboard,
  '/store/pageStoreDetail',
)
export const getTechCommissionStatistics = get<TechnicianPeriodQuery, TechCommissionStatistics | null>(
  port_dashboard,
  '/home/commission/statistics',
)
export const getTechConsumeStatistics = get(port_dashboard, '/home/tech/verify/statistics')
export const getTechGiveStatistics = get(port_dashboard, '/home/give/statistics')
export const getTechMemberStatistics = get(port_dashboard, '/home/bookingMember/statistics')
export const getTechReviewStatistics = get(port_dashboard, '/home/review/statistics')
export const getTechSaleStatistics = get<TechnicianPeriodQuery, TechSaleStatistics | null>(
  port_dashboard,
  '/home/sale/statistics',
)
export const getTechStatisticsList = get<TechniciansQuery, Page<ListedTechnician> | null>(
  port_dashboard,
  '/technician/page',
)
