import type { PermissionCode } from '@/common/handler/permissions'

/** The panels of a company's home, by the names that layouts know them by. */

interface Panel {
  english: string
  code: PermissionCode
  /** The page behind it, and what that opens with where nothing else was tapped. */
  page: string
  opens?: string | number
  /** A tap anywhere opens it, not only on the heading. */
  whole?: true
}

const table = {
  目标营收: {
    english: 'TARGET REVENUE',
    code: 'appAdminHomeTargetRevenueShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/targetRevenueStatistics',
    whole: true,
  },
  营收统计: {
    english: 'REVENUE STATISTICS',
    code: 'appAdminHomeRevenueStatisticsShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/revenueStatistics',
  },
  消耗统计: {
    english: 'CONSUMPTION STATISTICS',
    code: 'appAdminHomeConsumeStatisticsShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/consumeStatistics',
  },
  平台营收统计: {
    english: 'TERRACE STATISTICS',
    code: 'appAdminHomePlatformRevenueShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/platformRevenueOrderList',
  },
  收款方式统计: {
    english: 'TERRACE STATISTICS',
    code: 'appAdminHomePayModeStatisticsShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/payModeStatisticsOrderList',
  },
  赠送统计: {
    english: 'GIFT STATISTICS',
    code: 'appAdminHomeGivePresentStatisticsShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/giveStatistics',
  },
  转换率: {
    english: 'CONVERSION RATE',
    code: 'appAdminHomeConversionRateShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/conversionRateStatistics',
    whole: true,
  },
  到店率: {
    english: 'ARRIVAL RATE',
    code: 'appAdminHomeArrivalRateShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/arrivalRateStatistics',
    whole: true,
  },
  预约到店率: {
    english: 'APPOINTMENT ARRIVAL RATE',
    code: 'appAdminHomeBookingArrivalRateShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/bookingArrivalRateStatistics',
    whole: true,
  },
  服务项目统计: {
    english: 'STATISTICS OF SERVICE ITEMS',
    code: 'appAdminHomeServiceItemsStatisticsShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/serverStatistics',
    opens: 0,
    whole: true,
  },
  商品统计: {
    english: 'COMMODITY STATISTICS',
    code: 'appAdminHomeGoodsStatisticsShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/goodsStatistics',
    opens: 0,
    whole: true,
  },
  未消耗统计: {
    english: 'UNCONSUMPTION STATIS',
    code: 'appAdminHomeConsumeStatisticsShow',
    page: 'pages/home/operatorAndStoreHomeStatistics/notConsumeStatistics',
    opens: 'service',
  },
} satisfies Record<string, Panel>

export type PanelName = keyof typeof table
export const panels: Record<PanelName, Panel> = table
export const isPanel = (name: string): name is PanelName => name in panels
