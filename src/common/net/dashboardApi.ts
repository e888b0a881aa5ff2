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
  ArrivalRate,
  Integrated,
  IntegratedQuery,
  PayModeRow,
  RevenueRow,
  ServiceOrderFigures,
  SourceRow,
  VerifyRow,
} from './records/operatorFigures'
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
import { port_9100, port_dashboard } from './Service'

export const getArrivedList = get(port_dashboard, '/home/arrived/page')
export const getAverageCustomerPage = get(port_dashboard, '/average/customer/page')
export const getAverageStorePage = get(port_dashboard, '/average/store/page')
export const getBookingArrivedList = get(port_dashboard, '/home/booking/page')
export const getCardStatisticsList = get(port_dashboard, '/treatmentCardStatistics/cardStatisticsList')
export const getCardToStoreStatisticsList = get(port_dashboard, '/treatmentCardStatistics/storeStatisticsList')
export const getCardToStoreToMenberStatisticsList = get(port_dashboard, '/treatmentCardStatistics/memberStatisticsList')
export const getConsumableStatisticsList = get(port_dashboard, '/consumable/pageConsumable')
export const getConsumePage = get(port_dashboard, '/orderBill/allStore/consume/page')
export const getConsumePageStore = get<ConsumePageQuery, Page<ConsumeRecord> | null>(port_dashboard, '/verify/page')
export const getConsumeStatistics = get<ConsumeStatisticsQuery, ConsumeStatistics | null>(
  port_dashboard,
  '/home/verify/count',
)
export const getConversionList = get(port_dashboard, '/home/conversion/page')
export const getDeviceList = get(port_dashboard, '/device/deviceList')
export const getDeviceStatisticsList = get(port_dashboard, '/device/deviceStatisticsList')
export const getGivePage = get(port_dashboard, '/giveBill/page')
export const getGiveStatistics = get(port_dashboard, '/giveBill/count')
export const getGoodsStatisticsList = get(port_dashboard, '/goods/item/record')
export const getGoodsToStoreStatisticsList = get(port_dashboard, '/goods/store/record')
export const getGoodsToStoreToMenberStatisticsList = get(port_dashboard, '/goods/customer/record')
export const getNotConsumeDetailPage = post(port_dashboard, '/notConsume/list')
export const getNotConsumeStatistics = get<{ storeId?: Id }, UnusedFigures | null>(
  port_dashboard,
  '/home/notConsume/statistics',
)
export const getNotConsumeTabs = get(port_dashboard, '/notConsume/listStatistics')
export const getOSArrivedStatistics = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/arrived/rate')
export const getOSBookingStatistics = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/booking/rate')
export const getOSConsumableStatistics = get(port_dashboard, '/consumable/statistics')
export const getOSConsumeStatistics = get<FiguresQuery, VerifyFigures | null>(port_dashboard, '/home/verify/statistics')
export const getOSConsumeStatisticsIntegrate = get<IntegratedQuery, Integrated<VerifyRow> | null>(
  port_dashboard,
  '/home/verify/count/integrate',
)
export const getOSConversionStatistics = get<FiguresQuery, ArrivalRate | null>(port_dashboard, '/home/conversion/rate')
export const getOSDeviceStatistics = get(port_dashboard, '/device/deviceCount')
export const getOSGoodsStatistics = get<FiguresQuery, GoodsFigures | null>(port_dashboard, '/home/goods/rate')
export const getOSGoodsStatisticsDetail = get(port_dashboard, '/goods/count')
export const getOSPlatformStatistics = get<FiguresQuery, SourceFigure[] | null>(
  port_dashboard,
  '/home/orderSource/statistics',
)
export const getOSPlatformStatisticsIntegrate = get<IntegratedQuery, Integrated<SourceRow> | null>(
  port_dashboard,
  '/home/orderSource/statistics/integrate',
)
export const getOSPlatformStatisticsOrderList = get(port_dashboard, '/orderBill/orderSource/page')
export const getOSProjectCardStatistics = get(port_dashboard, '/treatmentCardStatistics/cardStatistics')
export const getOSRevenueStatistics = get<FiguresQuery, RevenueFigures | null>(
  port_dashboard,
  '/home/revenue/statistics',
)
export const getOSRevenueStatisticsIntegrate = get<IntegratedQuery, Integrated<RevenueRow> | null>(
  port_dashboard,
  '/home/revenue/statistics/integrate',
)
export const getOSSendStatistics = get<FiguresQuery, GiftFigures | null>(port_dashboard, '/home/send/statistics')
export const getOSServerStatistics = get<FiguresQuery & { countOrPrice: 0 }, ServiceOrderFigures | null>(
  port_dashboard,
  '/service/serviceCountOrPrice',
)
export const getOSTargetStatistics = get<TargetQuery, TargetStatistics | null>(port_9100, '/app/target/queryStatistics')
export const getOSTargetStatisticsStoreList = get(port_9100, '/app/target/queryStoreTarget')
export const getOSTargetStatisticsTechList = get(port_9100, '/app/target/queryTechTarget')
export const getOSTechStatistics = get(port_dashboard, '/technician/grade/rate')
export const getPayModeItemPageList = get(port_dashboard, '/orderBill/payModeItemPageList')
export const getPayModeStatistics = get<FiguresQuery, PayModeFigure[] | null>(
  port_dashboard,
  '/orderBill/payModeStatistics',
)
export const getPayModeStatisticsIntegrate = post<IntegratedQuery, Integrated<PayModeRow> | null>(
  port_dashboard,
  '/orderBill/payModeStatistics/integrate',
)
export const getRevenuePage = get(port_dashboard, '/orderBill/allStore/revenue/page')
export const getRevenuePageStore = get(port_dashboard, '/orderBill/applet/revenue/page')
export const getServeToStoreToMenberStatisticsList = get(port_dashboard, '/service/memberRevenueList')
export const getServerStatisticsData = get(port_dashboard, '/service/serviceStatisticsPrice')
export const getServerStatisticsList = get(port_dashboard, '/service/serviceRevenueList')
export const getServerToStoreStatisticsList = get(port_dashboard, '/service/storeRevenueList')
export const getStoreStatistics = get(port_dashboard, '/store/number')
export const getStoreStatisticsList = get(port_dashboard, '/store/pageStoreDetail')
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
export const getTechStatisticsList = get(port_dashboard, '/technician/page')
