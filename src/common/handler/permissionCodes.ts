/** Permission codes, each as its area and the rest of it, spelled as the server spells them. */

/** The company's pages: `PermissionsHandler` has a check for each of these codes, by the code's own name. */
// biome-ignore format: an area is seen at a glance
export const companyCodes = {
  appAdminHome: [
    'ArrivalRateShow', 'BookingArrivalRateShow', 'BookingCustomersStatisticsShow', 'CommissionStatisticsShow',
    'ConsumeStatisticsShow', 'ConversionRateShow', 'DataStatisticsShow', 'GivePresentStatisticsShow',
    'GoodsStatisticsShow', 'MyTasksExamineShow', 'MyTasksReturnVisitShow', 'MyTasksSchedueShow', 'MyTasksShow',
    'MyTasksWaitMeOrderShow', 'NewsRotationShow', 'NewsShow', 'PayModeStatisticsShow', 'PlatformRevenueShow',
    'ReturnVisitStatisticsShow', 'RevenueStatisticsShow', 'SellStatisticsShow', 'ServiceItemsStatisticsShow',
    'SetShow', 'Show', 'TargetRevenueShow',
  ],
  appAdminMember: ['AddCoupon', 'AddDailyRecord', 'Edit', 'Filter', 'New', 'Show'],
  appAdminMemberDetails: [
    'BasicInfoShow', 'CheckReportShow', 'ClueShow', 'CommunicationLogShow', 'ConsumeRecordsShow',
    'ConsumptionAnalysisShow', 'CouponShow', 'FileManageDelete', 'FileManageDownload', 'FileManageLookOver',
    'FileManageSend', 'FileManageShow', 'FriendRelationShow', 'GiveRecordsShow', 'IntelligentRecommendationShow',
    'LabelShow', 'MarketingRecordsShow', 'MemberEvaluationShow', 'MyAssetsShow', 'PortraitShow', 'ProjectBalanceShow',
    'ProjectCardShow', 'ReturnVisitRecordsShow', 'ServiceItemsShow', 'UserBehaviorShow', 'VerifyRecordsShow',
  ],
  appAdminMine: [
    'AboutShow', 'CustomerServiceShow', 'ElectronicWalletShow', 'MyIncomeShow', 'SetShow', 'WorksheetShow',
  ],
  appAdminOpr: ['Show'],
  appAdminOprBasicInfo: [
    'CouponDelete', 'CouponShow', 'CouponStartUsing', 'CouponStopUsing', 'DeviceManageDetails', 'DeviceManageShow',
    'DeviceManageStartUsing', 'DeviceManageStopUsing', 'ProjectCardDetails', 'ProjectCardOpenRecord',
    'ProjectCardShare', 'ProjectCardShow', 'ServiceProjectDelete', 'ServiceProjectDetails', 'ServiceProjectEdit',
    'ServiceProjectSell', 'ServiceProjectShow', 'ServiceProjectUnSell', 'Show', 'SuitCheck', 'SuitDetails',
    'SuitEdit', 'SuitExclusive', 'SuitFilter', 'SuitSell', 'SuitShow', 'SuitUnSell', 'SuitXcxVisible',
    'TechAddAssessmentRecords', 'TechDailyPaper', 'TechDetails', 'TechEdit', 'TechSchedue', 'TechShow',
    'TechWorksheet',
  ],
  appAdminOprOrders: [
    'BookingCheck', 'BookingDetails', 'BookingDispatch', 'BookingEdit', 'BookingEvaluate', 'BookingFilter',
    'BookingFinish', 'BookingNew', 'BookingRefund', 'BookingRefundCheck', 'BookingScanCode', 'BookingServiceTo',
    'BookingShow', 'BookingVerify', 'ExchangeCheck', 'ExchangeDelete', 'ExchangeDetails', 'ExchangeEdit',
    'ExchangeFilter', 'ExchangeNew', 'ExchangeRefundCheck', 'ExchangeShow', 'GoodsCheck', 'GoodsDetails', 'GoodsEdit',
    'GoodsFilter', 'GoodsNew', 'GoodsShow', 'PrivateCardCheck', 'PrivateCardDetails', 'PrivateCardEdit',
    'PrivateCardFilter', 'PrivateCardNew', 'PrivateCardShow', 'ProjectCardCheck', 'ProjectCardDetails',
    'ProjectCardEdit', 'ProjectCardFilter', 'ProjectCardNew', 'ProjectCardShow', 'RechargeCheck', 'RechargeDetails',
    'RechargeEdit', 'RechargeFilter', 'RechargeNew', 'RechargeShow', 'ServiceCheck', 'ServiceDetails', 'ServiceEdit',
    'ServiceFilter', 'ServiceNew', 'ServiceRefund', 'ServiceRefundCheck', 'ServiceShow', 'ServiceVerify', 'Show',
  ],
  appAdminOprStoreData: [
    'BusinessReportAddFixedCost', 'BusinessReportRecommendation', 'BusinessReportShow', 'DutyTableShow',
    'EvaluationRecordsShow', 'ExamineDetails', 'ExamineShow', 'MemberDataFilter', 'MemberDataShow',
    'MemberProjectCardChangeCard', 'MemberProjectCardDetails', 'MemberProjectCardShow', 'SharingCommissionMember',
    'SharingCommissionMemberDetails', 'SharingCommissionShow', 'SharingCommissionTech',
    'SharingCommissionTechDetails', 'Show', 'StockManageBarcodeList', 'StockManageBatchManage',
    'StockManageConsumableManage', 'StockManageFactoryManage', 'StockManageInOutManage', 'StockManageShow',
    'StrategicPlanDelete', 'StrategicPlanFilter', 'StrategicPlanShow', 'StrategicPlanStartUsing',
  ],
  appAdminOprStoreOpns: [
    'BookingBoardCancel', 'BookingBoardChangeOrder', 'BookingBoardDetails', 'BookingBoardEdit', 'BookingBoardNew',
    'BookingBoardShow', 'BookingBoardVerify', 'CaringGreetingsDetails', 'CaringGreetingsNew', 'CaringGreetingsShow',
    'ConsumableApplicationShow', 'CustomerServiceBookingDetails', 'CustomerServiceBookingFilter',
    'CustomerServiceBookingShow', 'DailyPaperDetails', 'DailyPaperNew', 'DailyPaperShow', 'FaultReportCommunicate',
    'FaultReportDetails', 'FaultReportNew', 'FaultReportShow', 'FinancialManageAccountingManage',
    'FinancialManageCommission', 'FinancialManageOutgoingManage', 'FinancialManageSalaryManage',
    'FinancialManageShow', 'MemberSignatureShow', 'MemberSignatureSign', 'OfficialAccountDelete',
    'OfficialAccountDetails', 'OfficialAccountGroupSend', 'OfficialAccountNew', 'OfficialAccountSend',
    'OfficialAccountShow', 'ReturnTasksDetails', 'ReturnTasksNew', 'ReturnTasksShow', 'SalaryManageShow',
    'ServiceVerifCancel', 'ServiceVerifDeleteCheck', 'ServiceVerifDetails', 'ServiceVerifFilter', 'ServiceVerifNew',
    'ServiceVerifShow', 'ServiceVerifSign', 'Show',
  ],
  appAdminStatistics: [
    'ArrivalRateShow', 'BookingArrivalRateShow', 'CommissionSummaryShow', 'ConsumableInventoryShow', 'ConsumeShow',
    'ConversionRateShow', 'CustomersCountSummaryShow', 'DeviceShow', 'GivePresentShow', 'GoodsShow',
    'OrderSummaryShow', 'ProjectCardShow', 'ReturnVisitSummaryShow', 'RevenueShow', 'ServiceItemsShow', 'Show',
    'StoreRevenueRankingShow', 'StoreShow', 'TechnicianRankingShow', 'TechShow',
  ],
} as const

type Areas = typeof companyCodes
export type CompanyCode = { [Area in keyof Areas]: `${Area}${Areas[Area][number]}` }[keyof Areas]

/** Every other page tests its codes by `validPermissions`. */
// biome-ignore format: an area is seen at a glance
export type PermissionCode =
  | CompanyCode
  | `beauticianHome${
      'Application' | 'Banner' | 'BookData' | 'BusinessData' | 'HeaderTab' | 'Message' | 'ScanCode' | 'Wabei'
    }`
  | `beauticianMember${
      'Add' | 'Billing' | 'BuildRelationships' | 'Converter' | 'Edit' | 'EditLabels' | 'GiveCoupon' | 'Log' |
      'ServiceLog'
    }`
  | `beauticianShow${'Home' | 'Member' | 'Workbench'}`
  | `beauticianStaging${
      'BillingAudit' | 'BillingAuditNot' | 'BillingDelete' | 'BillingEdit' | 'BillingRefund' | 'BillingRefundNot' |
      'BillingRefundSure' | 'OrderList' | 'VerifyDelete' | 'VerifyEdit' | 'VerifyEditRetract' |
      'VerifyEditRetractNot' | 'VerifyEditRetractSure' | 'VerifyEditSignature' | 'VerifyServiceLog'
    }`
  | `beauticianWorkbench${
      'Banner' | 'BasicInfo' | 'Book' | 'BookManage' | 'Card' | 'CustomerInterview' | 'DailyReport' | 'OpenOrder' |
      'OrderList' | 'OrderModule' | 'RegardsConcerns' | 'service' | 'ServiceLog' | 'StoreOperate' | 'WriteOff' |
      'WriteOffList'
    }`
  | `operatorHome${
      'Application' | 'Banner' | 'BusinessData' | 'DataAnalysis' | 'HeaderTab' | 'Message' | 'ScanCode' | 'TargetData'
    }`
  | `operatorMember${
      'Add' | 'Billing' | 'BuildRelationships' | 'Edit' | 'EditLabels' | 'GiveCoupon' | 'Log' | 'ServiceLog'
    }`
  | `operatorStaging${
      'Administration' | 'Banner' | 'Book' | 'BookManage' | 'buSinessReport' | 'Card' | 'CardAdd' | 'ChangeCard' |
      'ChangeCardList' | 'Coupon' | 'FacilityManagement' | 'Goods' | 'GoodsAdd' | 'MemberData' | 'OpenOrder' |
      'OrderList' | 'PartnershipMaintenance' | 'RegardsConcerns' | 'Service' | 'ServiceAdd' | 'ServiceBook' |
      'ServiceLog' | 'ShareCommission' | 'Strategies' | 'Suit' | 'SuitAdd' | 'Tencent' | 'WriteOff' | 'WriteOffList'
    }`
  | `singStoreCard${'Delete' | 'Edit' | 'Share' | 'Shelf'}`
  | `singStoreGoods${'Delete' | 'Edit' | 'Racking' | 'Share' | 'Undercarriage'}`
  | `singStoreHome${
      'About' | 'Application' | 'Banner' | 'BookData' | 'BusinessData' | 'HeaderTab' | 'Message' | 'ScanCode' | 'Show'
    }`
  | `singStoreMember${
      'Add' | 'BuildRelationships' | 'Daily' | 'Edit' | 'EditLabels' | 'GiveCoupon' | 'OpenOrder' | 'ServiceLog' |
      'Show'
    }`
  | `singStoreRoles${'Add' | 'Del' | 'Edit'}`
  | `singStoreServicer${'Acking' | 'Delete' | 'Edit' | 'Share'}`
  | `singStoreStaff${'Del' | 'Edit' | 'onJob' | 'onLock' | 'ResetPwd'}`
  | `singStoreStaging${
      'Banner' | 'Book' | 'BookManage' | 'Card' | 'ChangeCard' | 'ChangeCardList' | 'CustomerAnalysis' |
      'CustomerList' | 'Goods' | 'GoodsManage' | 'OpenOrder' | 'OrderAndWriteOff' | 'OrderList' |
      'ProjectCardAnalysis' | 'RoleManage' | 'SchedulingManage' | 'service' | 'ServiceAnalysis' |
      'ServiceAnalysisManageSerivce' | 'ServiceLog' | 'Show' | 'SixIndicators' | 'StaffAndRoleManage' |
      'StaffManage' | 'Suit' | 'Task' | 'WriteOff' | 'WriteOffList'
    }`
  | `singStoreSuit${'AgreeRacking' | 'Delete' | 'Edit' | 'Racking' | 'Share' | 'Undercarriage'}`
  | 'appAdminStoregoodsOrder' | 'singStoreMineScanCode' | 'stagingVerifyServiceLog'
  | 'analysis' | 'behavior' | 'document' | 'evaluate' | 'log' | 'meeting' | 'record' | 'report' | 'thread'
