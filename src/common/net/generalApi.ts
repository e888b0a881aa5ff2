import { read } from '@/shell/store'
import { type CompanyUserLoginVo, getUserCompanyCode } from '../handler/userDataHandler'
import { del, endpoint, get, type Id, post, put, strict } from './endpoint'
import type { AdMobileConfig, AdvertArea } from './records/advert'
import type { AppVersion } from './records/appVersion'
import type { Booking, BookingQuery, BookStatistics } from './records/booking'
import type { CompanySetting, Feedback, ListPage, Page, SettingChange, SettingKey, SysSetting } from './records/common'
import type { GiftItem, GiftQuery } from './records/gift'
import type { CustomerAsset } from './records/member'
import type { MessageMaster, MessageQuery, MessageRecipient } from './records/notice'
import type { OrderSeller, PayMode } from './records/order'
import type {
  AccountSwitch,
  PasswordChange,
  PasswordReset,
  Registration,
  SameUser,
  SignIn,
  SignInReply,
  VerifyCodeReply,
  VerifyCodeUse,
} from './records/signIn'
import type { CompanyUser, StaffDetail, StaffProfile, StaffQuery } from './records/staff'
import type { HomeStatistics, Period } from './records/statistics'
import type { GoodsStore, NearlyStoreQuery, NearlyStores, StoreProfile, StoreService } from './records/store'
import {
  port_8082,
  port_8100,
  port_9100,
  port_9109,
  port_9200,
  port_9400,
  port_dashboard,
  port_engine,
  port_third,
} from './Service'

const pushClientId = () => read<string>('unipush-cid')

export const adclickRecord = get<Id>(port_9400, '/adMobileConfig/clickRecord_B/{id}', strict)
export const addAssessRecord = post(port_9100, '/assessRecord')
export const addBatch = post(port_9100, '/batch/generate')
export const addCard = post(port_9400, '/treatmentCard', strict)
export const addConsumables = post(port_9100, '/consumables')
export const addEvaluateTag = post(port_9100, '/appriseTag')
export const addExpenseCard = post(port_9100, '/order/add/expenseCard')
export const addFactory = post(port_9100, '/factory')
export const addFaultChat = post(port_9100, '/app/device/faultChat/save')
export const addFinance = post(port_9109, '/finance')
export const addFixedCosty = post(port_9100, '/goodsStore/addFixedCost')
export const addFollow = post(port_9100, '/follow/addFollow')
export const addGreetingRecord = post(port_9200, '/greetingDetail/addGreeting')
export const addInOutBarcode = post(port_9100, '/inOutBarcode')
export const addMember = post(port_9100, '/member/save')
export const addMemberLog = post(port_9100, '/app/member/communicateRecord/add')
export const addReport = post(port_9100, '/app/daily/save')
export const addReportFailure = post(port_9100, '/app/device/faultRepair/save')
export const addRole = post(port_8100, '/company/role/save', strict)
export const addScheduleList = post(port_9100, '/scheduling')
export const addServiceGoods = post(port_9100, '/serviceGoods', strict)
export const addServiceItemType = post(port_9100, '/serviceItemType', strict)
export const addServiceLogs = post(port_9100, '/verifyConsume/addServiceLogs', strict)
export const addStockRecord = post(port_9100, '/stock')
export const addTask = post(port_9100, '/task', strict)
export const addTechnicianInfo = post<StaffProfile>(port_9100, '/technicianInfo', strict)
export const addUser = post<StaffProfile>(port_8100, '/company/user/save', strict)
export const addreview = post(port_9100, '/app/review/save')
export const analysisSuggestedConfTestCompute = get(port_9100, '/operation/analysisSuggestedConf/testCompute', strict)
export const appLogout = get(port_8100, '/company/user/app/logout')
export const archivalRelationAllCustomer = get(port_9100, '/member/archivalRelation/allCustomer', strict)
export const archivalRelationDelete = get<Id>(port_9100, '/member/archivalRelation/delete/{id}', strict)
export const archivalRelationSave = post(port_9100, '/member/archivalRelation/save', strict)
export const averageCustomerPage = get(port_dashboard, '/average/customer/page', strict)
export const averageStorePage = get(port_dashboard, '/average/store/page', strict)
export const batchBundledTechnicianId = put(port_8100, '/customer/batchBundledTechnicianId', strict)
export const batchDeleteInOutBarcode = del(port_9100, '/inOutBarcode/batch')
export const batchScheduling = post(port_9100, '/scheduling/batchScheduling')
export const billVerifyPage = get(port_dashboard, '/orderBill/allStore/revenue/page', strict)
export const bookingDashboardCancel = get<Id>(port_9100, '/bookingDashboard/cancel?bookingId={bookingId}')
export const bookingDashboardChange = post(port_9100, '/bookingDashboard/change')
export const bookingDashboardCreate = post(port_9100, '/bookingDashboard/create')
export const bookingDashboardDetail = get(port_9100, '/bookingDashboard/detail')
export const bookingDashboardStoreTimes = get<void>(port_9100, '/bookingDashboard/store/times')
export const bookingDashboardTechBookings = get(port_9100, '/bookingDashboard/tech/bookings')
export const bookingDashboardTechList = get(port_9100, '/bookingDashboard/tech/list')
export const bookingDashboardTechView = post(port_9100, '/bookingDashboard/tech/view')
export const bookingVerify = get(port_9100, '/techOrder/bookingVerify')
export const businessExamineAgree = post(port_9100, '/businessExamine/agree')
export const businessExamineRefuse = post(port_9100, '/businessExamine/refuse')
export const cancleOrder = post<Id>(port_9100, '/app/order/v1/cancel/{id}')
export const changCardMiniAppShow = get<[cardId: Id, flag: Id]>(
  port_9400,
  '/treatmentCard/enable/{cardId}/{flag}',
  strict,
)
export const changeConvertorFlag = get(port_9100, '/member/update/convertorFlag')
export const changePassword = post<PasswordChange>(port_8100, '/company/user/companyChangePassword')
export const changeSaleRatio = post<[orderId: Id, sellers: OrderSeller[]]>(
  port_9100,
  '/order/changeSaleRatio/{orderId}',
)
export const changeUserAvatar = put(port_8100, '/company/user/updateAvatar')
export const changeUserLogin = get<AccountSwitch, CompanyUserLoginVo>(port_8100, '/company/user/changeUserLogin')
export const clueCreate = post(port_9100, '/clue/create')
export const clueUpdate = post(port_9100, '/clue/update')
export const clueUpdateFollower = get(port_9100, '/clue/updateFollower')
export const companyUserLogin = endpoint<SignIn, SignInReply>(
  { method: 'POST', service: port_9100, path: '/CompanyUser/companyUserLogin', strict },
  account => ({ data: { ...account, cid: pushClientId() } }),
)
export const companyUserRegister = post<Registration, { companyUserLoginVo: CompanyUserLoginVo }>(
  port_9100,
  '/CompanyUser/companyUserRegister',
  strict,
)
export const cosmeticsUpDown = post(port_9100, '/goods/upDown')
export const couponDisable = put<Id>(port_9400, '/promoCoupon/disable?id={id}')
export const couponOpen = put<Id>(port_9400, '/promoCoupon/open?id={id}')
export const createCoupon = post(port_9400, '/promoCoupon')
export const createOrder = post(port_9100, '/order/offline/order/create', strict)
export const customerFeedbackSave = post<Feedback>(port_8100, '/customerFeedback/save', strict)
export const delAllTask = del<Id>(port_9100, '/task/deleteByPriority/{id}')
export const delCard = del<Id>(port_9400, '/treatmentCard/delete/{id}', strict)
export const delCupons = del<Id>(port_9400, '/promoCoupon/delete/{id}')
export const delMember = get<Id>(port_9100, '/member/delete/{id}', strict)
export const delMemberTagList = del(port_9100, '/memberTag', strict)
export const delRewardActivity = del<Id>(port_9400, '/rewardActivity/{id}')
export const delRole = post<Id>(port_8100, '/company/role/delete/{id}', strict)
export const delServiceGoods = del<Id>(port_9100, '/serviceGoods/{id}', strict)
export const delServiceItemType = del<Id>(port_9100, '/serviceItemType/delete/{id}', strict)
export const delSuit = post<Id>(port_9400, '/suit/removeSuit/{id}')
export const delUser = post<Id>(port_8100, '/company/user/delete/{id}', strict)
export const deleteCoupon = del<Id>(port_9400, '/promoCoupon/delete/{id}', strict)
export const deleteFactory = del(port_9100, '/factory')
export const deleteInOutBarcode = del(port_9100, '/inOutBarcode')
export const deleteMemberDetailFile = get<Id>(port_9100, '/member/archivalResource/delete/{id}')
export const deleteScheduleMan = del<Id>(port_9100, '/scheduling/{id}')
export const deleteScheduleType = del<Id>(port_9100, '/scheduleType/{id}', strict)
export const deleteServiceGoods = del<Id>(port_9100, '/serviceGoods/{id}')
export const deleteStrategy = post<Id>(port_dashboard, '/strategy/delete/{id}')
export const deleteTask = del<Id>(port_9100, '/task/{id}', strict)
export const deleteValuateTag = del<Id>(port_9100, '/appriseTagLink/{id}')
export const deletelServiceGoods = del<Id>(port_9100, '/storeGoods/{id}')
export const deviceFaultLog = post<[id: Id, handleResult: Id, handleRemark: string]>(
  port_8082,
  '/mobile/product/device/faultLog/handle/{id}/{handleResult}/{handleRemark}',
)
export const editCard = put(port_9400, '/treatmentCard', strict)
export const editCompanyServiceGoods = put(port_9100, '/serviceGoods')
export const editCoupon = put(port_9400, '/promoCoupon', strict)
export const editGreetingRecords = post(port_9200, '/greetingDetail/updateGreetingById')
export const editMemberTagList = post(port_9100, '/memberTag', strict)
export const editSchedulingBoard = post(port_9100, '/scheduling/ipad/daySheet/board', strict)
export const editSchedulingList = post(port_9100, '/scheduling/ipad/daySheet/list')
export const editServiceGoods = put(port_9100, '/storeGoods')
export const editTask = put(port_9100, '/task', strict)
export const examinationPassed = post<Id>(port_9100, '/goods/examinationPassed/{id}')
export const examinationReject = post<Id>(port_9100, '/goods/examinationReject/{id}')
export const findDictMemberOrigin = get<void>(port_8100, '/system/dict/findDict/member_origin')
export const findFixedCostCategory = get(port_9109, '/financeCategory/findFixedCostCategory')
export const findGoodsStatistics = post(port_9100, '/goods/findGoodsStatistics')
export const findSameMobilePhoneUser = get<{ mobilePhone: string }, SameUser[] | null>(
  port_8100,
  '/company/user/findSameMobilePhoneUser',
)
export const findSameMobilePhoneUserNoToken = get<{ mobilePhone: string }, SameUser[] | null>(
  port_8100,
  '/company/user/getCompanyListByPhone/noToken',
)
export const findServiceLogsPageList = post(port_9100, '/verifyConsume/findServiceLogsPageList')
export const getAdMobileConfig = post<{ status: 1; area: AdvertArea }, Page<AdMobileConfig> | null>(
  port_9400,
  '/adMobileConfig/findPageList',
  strict,
)
export const getAllBatch = get(port_9100, '/batch')
export const getAllCheckRecordList = get(port_9100, '/checkRecord/list')
export const getAllCompany = get(port_8100, '/company/all', strict)
export const getAllCompanyRole = get(port_8100, '/company/role/list', strict)
export const getAllCompanyRoleOperator = get(port_8100, '/company/role/list/operator', strict)
export const getAllConsumables = get(port_9100, '/consumables')
export const getAllFinanceCategory = get<string>(port_8100, '/system/dict/findDict/{typeCode}')
export const getAllServiceGoodsList = get<void>(port_9100, '/serviceGoods')
export const getAllTechGrade = get<void>(port_9100, '/technicianGrade')
export const getAllTechnician = get(port_9100, '/technicianInfo/allTechnician', strict)
export const getAllTechnicianList = get(port_9100, '/technicianInfo/list')
export const getAppQrCode = get(port_9100, '/app/QrCode')
export const getAppointmentDay = get(port_9100, '/app/member/bookingDashboard/weeks')
export const getAppointmentTime = get(port_9100, '/app/member/bookingDashboard/times')
export const getAreaBusinessCount = endpoint<void>(
  { method: 'POST', service: port_9100, path: '/areaBusiness/count' },
  () => ({ data: { companyCode: getUserCompanyCode() } }),
)
export const getAssessRecord = get(port_9100, '/assessRecord/page')
export const getAssessRecordList = get(port_9100, '/assessRecord/page')
export const getBMessageType = get<Id, MessageMaster[] | null>(port_9200, '/mobile/messageMaster/list/B/{userId}')
export const getBarcodeList = get(port_9100, '/barcode/list')
export const getBarcodeStatusChanged = get<string>(port_9100, '/barcode_status_changed/{barcode}')
export const getBatchList = get(port_9100, '/batch/list')
export const getBelonger = post(port_8100, '/company/user/findList')
export const getBillPage = get(port_9100, '/bill/page')
export const getBodyStatusDicList = post(port_8100, '/system/dict/admin/findDictByTypeCodeList', strict)
export const getBookingDashboard = get<BookingQuery, { pageValues?: Page<Booking> } | null>(
  port_9100,
  '/bookingDashboard/bookings',
)
export const getBookingRate = get(port_dashboard, '/home/booking/rate', strict)
export const getBookingStoreRate = get(port_dashboard, '/home/booking/store/rate', strict)
export const getBookingTimeIntervalConf = post(port_8100, '/company/setting/config', strict)
export const getBrandList = post(port_9400, '/goodsBrand/findPageList')
export const getBusinessReport = get(port_dashboard, '/businessReport/geBusinessReport')
export const getBusinessReportTarget = get(port_dashboard, '/businessReportTarget/getTarget')
export const getCardDetail = get<Id>(port_9400, '/rest/treatmentCard/findTreatmentCardById/{id}', strict)
export const getCardItemAnalysis = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/cardItemAnalysis/dataItem4LabelList?current={current}&size=15',
)
export const getCardPage = get(port_9400, '/treatmentCard/operatorOrStore/list', strict)
export const getCardStatistics = get(port_9400, '/treatmentCard/operatorOrStore/treatmentCardStatistics', strict)
export const getCardUseRecord = get(port_9100, '/treatmentCardDetail/treatmentCardUseRecord')
export const getCheckDeviceList = get(port_9100, '/detectionDevice/list')
export const getCheckRecordDetail = get<Id>(port_9100, '/checkRecord/detail/{checkId}')
export const getCheckRecordDetailListMeiCe = get(port_9100, '/checkRecord/customerCheckRecordIndicator')
export const getCheckRecordDetailMeiCe = get(port_9100, '/checkRecord/customerCheckRecordInfo/mc')
export const getCheckRecordDetailYiYuan = get(port_9100, '/checkRecord/customerCheckRecordInfo/yy')
export const getCheckRecordDetailYiYuanInfo = get(port_9100, '/app/device/checkRecord/yiyuan/info')
export const getCheckRecordList = get(port_9100, '/checkRecord/page')
export const getCheckRecordRecord = get(port_9100, '/app/device/checkRecord/list')
export const getCheckRecordRecordInfo = get(port_9100, '/app/device/checkRecord/info')
export const getClueCount = get(port_9100, '/clue/count')
export const getClueDetail = get(port_9100, '/clue/detail')
export const getClueList = get(port_9100, '/clue/list')
export const getCommentDetail = get<Id>(port_9100, '/objServiceevaluationManagement/detail/{id}')
export const getCommentList = get(port_9100, '/objServiceevaluationManagement/list')
export const getCompanyConfig = post(port_8100, '/company/setting/operator/config', strict)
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
export const getCompanyDetail = post<Id>(port_8100, '/company/detail/{companyId}')
export const getCompanyIncomeStatistics = get(port_9109, '/app/companyIncomeStatistics')
export const getCompanyListByPhone = get<{ phone: string }, unknown[] | null>(
  port_8100,
  '/company/getCompanyListByPhone',
  strict,
)
export const getCompanyRoleList = post(port_8100, '/company/role/findList', strict)
export const getCompanyServiceGoodsDetail = get<Id>(port_9100, '/serviceGoods/detail/{id}')
export const getCompanySettingConfig = post<SettingKey, CompanySetting | null>(
  port_8100,
  '/company/setting/operator/config',
  strict,
)
export const getCompanyUserByDepartment = post(port_8100, '/company/user/pageByDepartment', strict)
export const getCompanyUserTypeList = post(port_8100, '/company/user/companyUserTypeList')
export const getCompanyUserWallet = post(port_8100, '/companyUserWallet/findPageBean')
export const getCompanyUserWalletItem = post(port_8100, '/companyUserWalletItem/findPageBean')
export const getCompanyUserWalletNext = get(port_8100, '/companyUserWallet/next')
export const getConsumableAll = get<void>(port_9100, '/app/consumable')
export const getConsumableStock = get(port_9100, '/statistic/company-consumables-in-out-statis/consumable/list')
export const getConsumableouItList = get(port_9100, '/app/consumable/outputAndInputRecord/list')
export const getConsumableoutputAndInputDetail = get<Id>(port_9100, '/app/consumable/outputAndInputRecord/info/{id}')
export const getConsumables = get(port_9100, '/consumables/list')
export const getConsumablesCategory = get<void>(port_9100, '/consumablesCategory')
export const getCountAllCustomer = endpoint<void>(
  { method: 'GET', service: port_8100, path: '/customer/countAllCustomer/{companyCode}' },
  () => ({ values: [getUserCompanyCode()] }),
)
export const getCouponList = get(port_9400, '/promoCoupon/list')
export const getCouponMobileList = get(port_9400, '/promoCoupon/mobilelist')
export const getCurrentStoreCustomerTarget = post(port_dashboard, '/customerAnalysis/currentStoreCustomerTarget')
export const getCurrentVersion = endpoint<void, AppVersion | null>(
  { method: 'POST', service: port_8100, path: '/sysAppInfo/getCurrentVersion' },
  () => ({ data: { node: 'app', platform: 'kzrw' } }),
)
export const getCustomerAggPageList = post<[size: number, current: number, filter: unknown]>(
  port_dashboard,
  '/customer/aggPageList?size={size}&current={current}',
)
export const getCustomerArchivalInformationCondition = get(
  port_9100,
  '/member/archivalInformation/getCustomerArchivalInformationCondition',
  strict,
)
export const getCustomerAsset = get<{ customerId: Id; storeId: Id }, CustomerAsset | null>(
  port_9100,
  '/member/getCustomerAsset',
  strict,
)
export const getCustomerBirthDay = post(port_dashboard, '/customerAnalysis/customerBirthDay')
export const getCustomerBody = post<Id>(port_9100, '/customerBody/queryBodyId/{id}', strict)
export const getCustomerBodyDetail = post<Id>(port_9100, '/customerBody/queryBodyDetail/{memberId}', strict)
export const getCustomerCardList = get(port_9100, '/verifyConsume/cards')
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
export const getCustomerGrade = get(port_9100, '/customerGrade/queryAllCustomerGrade')
export const getCustomerGradeList = get<void>(port_9100, '/customerGrade/gradeList', strict)
export const getCustomerGradeStatistics = post(port_dashboard, '/customerAnalysis/customerGradeStatistics')
export const getCustomerIndustryList = get(port_9100, '/member/archivalInformation/getCustomerIndustryList', strict)
export const getCustomerLimit = get(port_9100, '/customerLimit/customerMarsterlist')
export const getCustomerServiceList = get(port_9100, '/verifyConsume/services')
export const getCustomerSituationStatisticsTwo = get(port_dashboard, '/home/customerSituationStatisticsTwo', strict)
export const getCustomerStatistics = get<Id>(port_9100, '/storeMemberStatistics/itemReception/{dataType}')
export const getCustomerStatisticsDetail = get(port_9100, '/storeMemberStatistics/itemDetail/reception')
export const getCustomerWay = post(port_dashboard, '/customerAnalysis/getCustomerWay')
export const getCustomersharegetlogStatistic = get(port_9100, '/customersharegetlog/store/statistic')
export const getCustomersharegetlogStatistics = get(port_9100, '/customersharegetlog/customer')
export const getCustomersharelog = get(port_9100, '/customersharelog/customer/page')
export const getCustomersharelogCard = get(port_9100, '/customersharelog/customer/card')
export const getCustomersharelogCoupon = get(port_9100, '/customersharelog/customer/coupon')
export const getCustomersharelogPage = get(port_9100, '/customersharelog/customer')
export const getDailyPage = get(port_9100, '/app/daily/page', strict)
export const getDataDictionary = get<string>(port_8100, '/system/dict/findDict/{typeCode}')
export const getDeviceList = get<Id>(port_8082, '/product/productDevice/product/device/{productId}')
export const getDevicesLogList = post(port_8082, '/mobile/product/device/faultLog/findPageBean')
export const getExamineList = get(port_9100, '/businessExamine/list')
export const getExamineRefundReason = get<Id>(port_9100, '/order/orderStatus/checkRefund/{id}')
export const getFactoryList = get(port_9100, '/factory')
export const getFaultChatList = get(port_9100, '/app/device/faultChat/list')
export const getFaultDetail = post<Id>(port_9100, '/app/device/faultRepair/info/{faultId}')
export const getFaultDetailStatusProcess = get<Id>(port_9100, '/app/device/faultRepair/statusProcess/{faultId}')
export const getFaultTypeList = get<Id>(port_8082, '/productDevice/mobile/product/faultType/{productId}')
export const getFinanceList = get(port_9100, '/finance/page')
export const getFinanceTotal = get<void>(port_9100, '/finance/accountOverview')
export const getFindMenuTree = post(port_8100, '/sysResource/findMenuTree', strict)
export const getFixedCost = get(port_9109, '/finance/getFixedCost')
export const getGoodsCount = get(port_dashboard, '/goods/count', strict)
export const getGoodsDetail = post<Id>(port_9100, '/goods/detail/{id}')
export const getGoodsFindPage = post<GiftQuery, ListPage<GiftItem>>(port_9100, '/goods/findPageBean')
export const getGoodsFindPageBean = get(port_9100, '/goods/queryPage')
export const getGoodsItemRecord = get(port_dashboard, '/goods/item/record', strict)
export const getGoodsStoreDetail = post<Id>(port_9100, '/goodsStore/detail/{storeId}')
export const getGoodsStoreList = get(port_9100, '/goodsStore/app/storePage')
export const getGoodsStorePage = post(port_9100, '/goodsStore/v2/findPageBean', strict)
export const getGoodsStoreRecord = get(port_dashboard, '/goods/store/record', strict)
export const getGradeMember = get(port_9100, '/customerGrade/queryCustomerGradeById')
export const getGreetingTemplate = get(port_9200, '/greetingmaster/page')
export const getGroupCount = get(port_9100, '/indexGroup/count')
export const getGroupMember = get(port_9100, '/memberGroup/queryCustomerByGroupId')
export const getGroupMemberById = get(port_9100, '/memberGroup/queryCustomerById')
export const getHandleMessagePageList = post(port_9100, '/handleMessage/getHandleMessagePageList')
export const getHomeArrivedRate = get(port_dashboard, '/home/arrived/rate', strict)
export const getHomeArrivedStoreRate = get(port_dashboard, '/home/arrived/store/rate', strict)
export const getHomeBookStatistics = get<void, BookStatistics | null>(
  port_dashboard,
  '/app/booking/statistics/bookingStatistics',
  strict,
)
export const getHomeConversionRate = get(port_dashboard, '/home/conversion/rate', strict)
export const getHomeOperationCustomerCount = get<void>(port_9100, '/app/home/operationCustomerCount')
export const getHomeOperationStoreCount = get<void>(port_9100, '/storeStatistics/storeCount')
export const getHomeStatistics = get<Period, HomeStatistics | null>(
  port_dashboard,
  '/home/revenue/padStatistics',
  strict,
)
export const getHomeStoreCount = get<void>(port_9100, '/app/home/storeCount')
export const getInOutBarcode = get(port_9100, '/inOutBarcode/list')
export const getInWorkTech = get(port_9100, '/bookingDashboard/inWorkTech')
export const getJobList = get(port_9100, '/member/archivalInformation/getCustomerJobList', strict)
export const getMemberAllTreatmentCard = get(port_9400, '/treatmentCard')
export const getMemberArchivalInformation = get(
  port_9100,
  '/member/archivalInformation/getCustomerArchivalInformation',
  strict,
)
export const getMemberBalance = get<Id>(port_8100, '/customer/wallet/detailById/{id}')
export const getMemberBenefits = post<Id>(port_8100, '/customerBenefits/detail/{id}')
export const getMemberConsumptionStatistics = get<Id>(port_9100, '/storeMemberStatistics/consume/{memberId}')
export const getMemberCouponList = get(port_9400, '/couponItem/list')
export const getMemberCouponsList = get<GiftQuery, Page<GiftItem>>(port_9400, '/promoCoupon/list')
export const getMemberData = get(port_9100, '/memberAnalysis/page')
export const getMemberDetail = post<Id>(port_8100, '/customer/detail/{id}')
export const getMemberDetailCardStatData = get(port_9100, '/member/getUserProperty')
export const getMemberDetailFileList = get(port_9100, '/member/archivalResource/list')
export const getMemberDetailFriendDictList = get(port_9100, '/member/archivalRelation/dict/list', strict)
export const getMemberDetailFriendList = get(port_9100, '/member/archivalRelation/list', strict)
export const getMemberDetailStatisticsData = get(port_9100, '/member/getUserStatistics')
export const getMemberDetails = get<Id>(port_9100, '/member/detail/{id}')
export const getMemberGrade = get<void>(port_9100, '/customerGrade/queryAllCustomerGrade')
export const getMemberGrade_old = post(port_8100, '/customerGrade/findList')
export const getMemberGroup = get<void>(port_9100, '/memberGroup')
export const getMemberLabelList = get<void>(port_9100, '/memberLabel/list')
export const getMemberOperatorlist = get(port_9100, '/member/statisticsList', strict)
export const getMemberOrigin = get<void>(port_8100, '/system/dict/findDict/member_origin')
export const getMemberPageStatisticsData = get(port_dashboard, '/home/member/statistics')
export const getMemberProjectCardDetail = get<Id>(port_9400, '/treatmentCardDetail/info/{id}')
export const getMemberProjectCardList = get(port_9400, '/treatmentCardDetail/member/page')
export const getMemberRecord = get(port_9100, '/memberRecord')
export const getMemberServiceOrder = get(port_9100, '/member/serviceOrder')
export const getMemberStatisticsArrivedList = get(port_dashboard, '/home/arrived/page', strict)
export const getMemberStatisticsDetailActive = get(port_dashboard, '/memberStatisticsDetail/activeMemberDetail', strict)
export const getMemberStatisticsDetailSleep = get(port_dashboard, '/memberStatisticsDetail/sleepMemberDetail', strict)
export const getMemberStatisticsDetailTotal = get(port_dashboard, '/memberStatisticsDetail/totalMemberDetail', strict)
export const getMemberStatisticsNewList = get(port_dashboard, '/memberStatisticsDetail/newMemberDetail', strict)
export const getMemberStatisticsPriceList = get(port_dashboard, '/average/customer/page', strict)
export const getMemberTag = get(port_9100, '/memberTagStatics')
export const getMemberTagList = get(port_9100, '/memberTag', strict)
export const getMemberTreatmentCard = get(port_9400, '/treatmentCardDetail/member/page')
export const getMemberTreatmentCardService = get<Id>(
  port_9400,
  '/treatmentCarMemberGoodsService/findMemberGoodsService/{id}',
)
export const getMemberType = get<void>(port_9100, '/memberType')
export const getMemberTypeList = get<void>(port_9100, '/memberType')
export const getMemberactionweight = get<void>(port_engine, '/memberactionweight/getList')
export const getMemberlist = post(port_9100, '/memberTag/page')
export const getMenberStatistics = get<Id>(port_9100, '/storeMemberStatistics/item/{dataType}')
export const getMenberStatisticsDetail = get(port_9100, '/storeMemberStatistics/itemDetail')
export const getMessageDetailList = get<MessageQuery, Page<MessageRecipient>>(
  port_9200,
  '/mobile/messageRecipient/lists/B/v1.0.2',
)
export const getMessageList = get(port_9200, '/message/list')
export const getMessageType = get<void>(port_9200, '/messageMaster/findMessageMaterName')
export const getMustAndSpatialIndicator = get(port_9100, '/sixIndicator/mustAndSpatialIndicator/statistics', strict)
export const getNearlyStoreList = get<NearlyStoreQuery, NearlyStores | null>(port_9100, '/app/member/getMemberStore')
export const getOneByCode = get<{ code: string }, CompanySetting | null>(
  port_8100,
  '/operatorCompanySettingValue/getOneByCode',
  strict,
)
export const getOperationRevenueCount = get(port_9100, '/operatorStatistics/revenue/statistic')
export const getOperatorItemCardStatistics = get<void>(port_9100, '/storeItemCardStatistics')
export const getOperatorList = post<StaffQuery, ListPage<CompanyUser>>(port_8100, '/company/user/operatorList')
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
export const getOperatorStoreSaleRank = get(port_9100, '/app/order/store/saleRank')
export const getOrderBillRevenue = get(port_dashboard, '/orderBill/revenue/page', strict)
export const getOrderCount = endpoint<[companyCode?: string]>(
  { method: 'GET', service: port_9100, path: '/order/count/{companyCode}' },
  companyCode => ({ values: [companyCode || getUserCompanyCode()] }),
)
export const getOrderCountAllMember = get(port_dashboard, '/order/orderCount/allMember/page', strict)
export const getOrderDistributionOrderSource = get(port_dashboard, '/app/order/statistics/orderSourceTotal', strict)
export const getOrderDistributionPayMode = get(port_dashboard, '/app/order/statistics/orderPayModeTotal', strict)
export const getOrderPageSign = get(port_9100, '/app/order/page/sign/booking')
export const getOrderPayModeDistribution = get(port_dashboard, '/orderBill/payModeStatistics', strict)
export const getOrderPayModeList = get(port_9100, '/order/findPayMode')
export const getOrderReviewStatisticsItemDetail = get(port_9100, '/storeOrderStatistics/itemDetail')
export const getOrderSource = get<void>(port_9100, '/order/findOrderSource')
export const getOrderSourceDistribution = get(port_dashboard, '/home/orderSource/statistics', strict)
export const getOrderStatisticsAllMember = get(port_dashboard, '/app/order/statistics/memberOrderTotalPageList', strict)
export const getOrderTechPage = get(port_9100, '/order/techPage')
export const getOrderTypeTotalStatistics = get(port_dashboard, '/app/order/statistics/orderTypeTotalStatistics', strict)
export const getOrderexpensecardgroup = get(port_9100, '/orderexpensecardgroup/page')
export const getOutPutRanking = get(port_9100, '/operatorStatistics/outPut/top')
export const getPadMemberVerifyStatistics = get(port_dashboard, '/verify/padMemberVerifyStatistics', strict)
export const getParts = get<void>(port_9100, '/parts', strict)
export const getPayModeList = get<void, PayMode[] | null>(port_8100, '/system/dict/findDictByCompany/pay_mode')
export const getPlayDeviceList = get(port_9100, '/playDevice/list')
export const getProductCategory = post(port_8082, '/productCategory/findList')
export const getProductDeviceCount = endpoint<void>(
  { method: 'GET', service: port_9100, path: '/productDevice/count/{companyCode}' },
  () => ({ values: [getUserCompanyCode()] }),
)
export const getProductDeviceData = post(port_8082, '/product/productDevice/companyAndNext/findPageBean')
export const getProductDeviceDetail = post(port_8082, '/productDevice/mobile/detail')
export const getProductDeviceDetails = post<Id>(port_8082, '/product/productDevice/detail/{id}')
export const getProductDeviceList = get(port_9100, '/productDevice/list')
export const getProductFindList = post(port_8082, '/product/findList')
export const getProductList = get<void>(port_8082, '/productDevice/mobile/product/list')
export const getProjectAnalysisList = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/serviceGoods/statistical/analysis/serviceAggPageList?current={current}&size=10',
)
export const getProjectAnalysisStatus = post(port_dashboard, '/serviceGoods/statistical/analysis/topDataList')
export const getProjectCard = get(port_9400, '/treatmentCard/list')
export const getProjectCardAnalysisList = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/cardItemAnalysis/selfCheckList?current={current}&size=10',
)
export const getProjectCardAnalysisStatus = post(port_dashboard, '/cardItemAnalysis/statistic4LabelList')
export const getProjectCardDetail = get<Id>(port_9400, '/treatmentCard/detail/{id}')
export const getProjectCardDetailYm = get<Id>(port_9100, '/treatmentCard/detail/{cardId}')
export const getProjectCardOperatorOrStore = post<GiftQuery, Page<GiftItem>>(port_9400, '/treatmentCard/page')
export const getProjectList = get(port_dashboard, '/project/list')
export const getReportList = get(port_9100, '/app/daily/page')
export const getRevenueAllMember = get(port_dashboard, '/order/revenue/allMember/page', strict)
export const getRevenueAllMemberV2 = get(port_dashboard, '/order/revenue/allMember/v2/page', strict)
export const getRevenueStatistics = get(port_dashboard, '/home/revenue/statistics')
export const getReviewCustomers = get<Id>(port_9100, '/app/review/customers?serviceGoodsId={serviceGoodsId}&type=1')
export const getReviewDetailList = get(port_9100, '/app/review/info/page')
export const getReviewInfo = post<Id>(port_9100, '/app/review/info/list/{id}')
export const getReviewList = get(port_9100, '/app/review/page')
export const getReviewMember = get(port_9100, '/member/list')
export const getReviewStatistics = get(port_9100, '/app/review/statistics')
export const getReviewStatisticsList = get(port_9100, '/app/review/statistics/list')
export const getReviewTemplateList = endpoint<Id>(
  { method: 'GET', service: port_9100, path: '/app/review/speech?tplId={tplId}' },
  tplId => ({ values: [tplId === 'null' ? '' : tplId] }),
)
export const getRewardActivityDetail = get<Id>(port_9400, '/rewardActivity/{id}')
export const getRewardActivityPage = post(port_9100, '/rewardActivity/page')
export const getRoleDetail = post<Id>(port_8100, '/company/role/detail/{id}', strict)
export const getRoleFindPage = post(port_8100, '/company/role/findPage', strict)
export const getRolePage = post(port_8100, '/company/role/findPageBean', strict)
export const getRreviewDetail = get(port_9100, '/app/review/storeAdmin/info/page')
export const getRreviewPage = get(port_9100, '/app/review/storeAdmin/page')
export const getRroleResource = post(port_8100, '/company/roleResource/findList', strict)
export const getSalaryList = get(port_9109, '/app/salary/list')
export const getSalaryManagementList = get(port_9100, '/bill/page')
export const getScheduleType = get<void>(port_9100, '/scheduleType')
export const getScheduleWeek = get(port_9100, '/scheduling/week')
export const getSchedulinWorksheet = get(port_9100, '/scheduling/worksheet', strict)
export const getSchedulingBoard = get(port_9100, '/scheduling/ipad/daySheet/board', strict)
export const getSchedulingDayList = get(port_9100, '/scheduling/getOnDutyList')
export const getSchedulingList = get(port_9100, '/scheduling/ipad/daySheet/list')
export const getSchedulingType = get(port_9100, '/scheduling/getScheduleTypeList')
export const getSchedulingWatch = get(port_9100, '/scheduling/getOnDutyDate')
export const getSchemeIndicators = get(port_dashboard, '/strategy/getIndicators')
export const getSerivecStautsDetails = post<[current: number, filter: unknown]>(
  port_dashboard,
  '/serviceGoods/statistical/analysis/topDataItemPageList?current={current}&size=15',
)
export const getSerivecTree = get<void>(port_9100, '/serviceItemType/treeList')
export const getServiceGoods = get(port_9100, '/serviceGoods/list')
export const getServiceGoodsDetail = get<Id>(port_9100, '/serviceGoods/detail/{serviceId}')
export const getServiceGoodsList = get<GiftQuery, Page<GiftItem>>(port_9100, '/serviceGoods/list')
export const getServiceItemType = get<void>(port_9100, '/serviceItemType')
export const getServiceItemTypeTreeList = get(port_9100, '/serviceItemType/treeList', strict)
export const getServiceStatistics = get(port_9100, '/serviceGoods/listCount', strict)
export const getServiceSuitDetail = post(port_9100, '/suit/suitDetail')
export const getSixIndicatorRealtimeStatistics = get(port_9100, '/sixIndicator/realtime/statistics', strict)
export const getSixIndicatorStoreList = get<void>(port_9100, '/sixIndicator/storeList', strict)
export const getSource = get(port_9100, '/order/orderSource', strict)
export const getSpeechTemplate = post<void>(port_9100, '/app/review/speechTemplate/list')
export const getSpeechTemplateList = post<void>(port_9100, '/speechTemplate/list', strict)
export const getSspeechArt = get(port_9100, '/app/review/speechArt/page')
export const getStaffDetail = get<Id, StaffDetail>(port_9100, '/technicianInfo/details/{id}', strict)
export const getStaffDetailStatistics = get(port_9100, '/technicianInfo/count', strict)
export const getStaffPage = post(port_8100, '/company/user/listByEntity', strict)
export const getStaffStatistics = post(port_8100, '/company/user/listByEntityCount', strict)
export const getStockDetail = get<Id>(port_9100, '/stock/detail/{id}')
export const getStockList = get(port_9100, '/stock/list')
export const getStore = post(port_9100, '/share/mobile/store/findList')
export const getStoreAllGoods = get<{ storeId: Id; keyword: string }, StoreService[] | null>(
  port_9100,
  '/storeGoods/store/list',
  strict,
)
export const getStoreAreaCount = get<Id>(port_9100, '/store/area/count/{storeId}')
export const getStoreBaseData = get(port_9100, '/goodsStore/getBaseData', strict)
export const getStoreDailyList = get(port_9100, '/daily/list')
export const getStoreDailyWriteNum = get<void>(port_9100, '/daily/writeNum')
export const getStoreDetail = post<Id, GoodsStore>(port_9100, '/goodsStore/detail/{storeId}', strict)
export const getStoreDetectionDeviceCount = get<string>(port_9100, '/detectionDevice/count/{companyCode}')
export const getStoreDeviceList = get(port_9100, '/storeDevice/list', strict)
export const getStoreGoods = get(port_9100, '/storeGoods/page')
export const getStoreGoodsAll = get(port_9100, '/storeGoods')
export const getStoreGoodsCount = get<Id>(port_9100, '/storeGoods/count/{storeId}')
export const getStoreGoodsDetail = get<Id>(port_9100, '/storeGoods/detail/{id}')
export const getStoreGoodsDetails = get<Id>(port_9100, '/storeGoods/detail/{id}')
export const getStoreGoodsList = endpoint<[pageNo: number, goodsType: Id, keyword: string, sort: Id, storeId: Id]>(
  {
    method: 'GET',
    service: port_9100,
    path: '/storeGoods/page?pageNo={pageNo}&pageSize=10&storeId={storeId}&keyword={keyword}&sort={sort}',
  },
  (pageNo, goodsType, keyword, sort, storeId) => ({
    values: [pageNo, storeId, keyword, sort],
    data: { goodsType: goodsType || undefined },
  }),
)
export const getStoreItemCardStatistics = get<void>(port_9100, '/storeItemCardStatistics')
export const getStoreItemCardStatisticsItem = get<Id>(port_9100, '/storeItemCardStatistics/item/{dataType}')
export const getStoreItemCardStatisticsItemDetail = get(port_9100, '/storeItemCardStatistics/itemDetail')
export const getStoreMemberStatistics = get<Id>(port_9100, '/storeMemberStatistics/item/{dataType}')
export const getStoreMemberStatisticsCount = get<void>(port_9100, '/storeMemberStatistics/count')
export const getStoreMemberStatisticsItemDetail = get(port_9100, '/storeMemberStatistics/itemDetail')
export const getStoreNmae = post<Id>(port_9100, '/goodsStore/detail/{id}')
export const getStoreNumber = get<void>(port_dashboard, '/store/number', strict)
export const getStoreOrderCount = get<void>(port_9100, '/app/order/storeOrderCount')
export const getStoreOrderStatistics = get<void>(port_9100, '/storeOrderStatistics')
export const getStoreOrderStatisticsItem = get<Id>(port_9100, '/storeOrderStatistics/item/{dataType}')
export const getStorePlayDeviceCount = get<string>(port_9100, '/playDevice/count/{companyCode}')
export const getStoreProductDeviceCount = get<string>(port_9100, '/productDevice/count/{companyCode}')
export const getStoreReviewStatistics = get<void>(port_9100, '/storeReviewStatistics')
export const getStoreReviewStatisticsItemDetail = get(port_9100, '/app/review/statistics/chart')
export const getStoreStatistics = get(port_9100, '/storeStatistics', strict)
export const getStoreStatisticsItem = get<Id>(port_9100, '/storeStatistics/item/{dataType}')
export const getStoreStatisticsItemDetail = get(port_9100, '/storeStatistics/itemDetail')
export const getStoreStatisticsItemNoPersonCard = get<Id>(port_9100, '/storeStatistics/item/noPersonCard/{dateType}')
export const getStoreStatisticsRevenue = get<void>(port_9100, '/storeStatistics/revenue')
export const getStoreTechStatisticsCommission = get<Id>(port_9100, '/storeTechStatistics/tech/commission/{dataType}')
export const getStoreTechStatisticsCommissionDetail = get(port_9100, '/storeTechStatistics/tech/commissionDetail')
export const getStoreTechStatisticsCount = get<void>(port_9100, '/storeTechStatistics/count')
export const getStoreTypeList = get<void>(port_9100, '/storeType/list', strict)
export const getStrategyDetail = get(port_dashboard, '/strategy/detail')
export const getStrategySchemePage = post(port_dashboard, '/strategy/page')
export const getSysAppVersion = post(port_8100, '/sysAppVersion/mobile/findOne')
export const getTaskDetails = get<Id>(port_9100, '/task/{taskId}', strict)
export const getTaskList = get(port_9100, '/task/list', strict)
export const getTechMyIncome = get<Id>(port_8100, '/mobile/companyUserWallet/TechnicianWalletStatistics/{id}')
export const getTechMyIncomeDetail = get(port_8100, '/mobile/companyUserWallet/TechnicianWalletItem')
export const getTechRanking = post(port_9100, '/storeTechStatistics/appRankingList')
export const getTechnicianDetail = get<Id>(port_9100, '/technicianInfo/details/{id}')
export const getTechnicianList = get(port_9100, '/technicianInfo')
export const getTechnicianPage = post(port_9100, '/CompanyUser/list', strict)
export const getTechnicianRatio = get(port_9100, '/technicianInfo/technicianRatio')
export const getTechnicianRecord = get(port_9100, '/assessRecord')
export const getTechnicianSchedule = post(port_9100, '/technicianInfo/technicianSchedule')
export const getTechnicianStatistics = get(port_9100, '/technicianInfo/count')
export const getTechnicianWalletItem = get(port_8100, '/companyUserWallet/technicianWalletItem')
export const getTechnicianWalletStatistics = get<string>(port_9100, '/app/home/TechnicianWalletStatistics/{month}')
export const getTechsharelog = get(port_9100, '/techsharelog/page/tech')
export const getTechsharelogItem = get(port_9100, '/techsharelog/page/tech/item')
export const getTechsharelogItemRecord = get(port_9100, '/techsharelog/page/tech/item/customer')
export const getTechsharelogItemRecordStatistic = get(port_9100, '/techsharelog/page/tech/item/customer/statistic')
export const getTechsharelogStatistic = get(port_9100, '/techsharelog/tech/statistic')
export const getTodayConsumeCardCount = get<void>(port_9100, '/storeItemCardStatistics/todayConsumeCardCount')
export const getTodayData = get<void>(port_9100, '/app/daily/getTodayData')
export const getTodayScheduling = get<void>(port_9100, '/scheduling/todayScheduling')
export const getTreatmentCardCategoryList = post(port_9100, '/treatmentCardCategory/findList')
export const getTreatmentCardDetail = get<Id>(port_9400, '/treatmentCardDetail/info/{id}')
export const getTreatmentCardDetailStatistics = get(port_9400, '/treatmentCardDetail/statistics')
export const getTreatmentCardDetailStatisticsItem = get<Id>(port_9100, '/storeItemCardStatistics/item/{dataType}')
export const getTreatmentCardDetails = get<Id>(port_9400, '/treatmentCardDetail/info/{id}')
export const getTreatmentCardOrder = get(port_9100, '/order/card/record')
export const getTreatmentCardPageList = get(port_9100, '/treatmentCardDetail/activatePageList')
export const getTreatmentCardRecord = get(port_9400, '/treatmentCardDetail/activatePage')
export const getTreatmentCardRecord_ym = get(port_9100, '/treatmentCardDetail/activatePage')
export const getTreatmentCardSurplus = get(port_9400, '/treatmentCarMemberGoodsService/memberCardRecord')
export const getTreatmentCardTotal = get(port_9400, '/treatmentCardService/memberCardRecord')
export const getTreatmentCardUse = get(port_9400, '/treatmentCardUseRecord/memberCardRecord')
export const getTreatmentCardUseRecord = get(port_9100, '/treatmentCardDetail/treatmentCardUseRecord')
export const getUnreadNotice = get(port_9200, '/mobile/messageRecipient/unReadLists/B')
export const getUnreadNoticeDetail = get<Id>(port_9200, '/message/details/{id}')
export const getUserBehavior = post(port_9100, '/memberDetail/userBehavior')
export const getUserCareClassify = get(port_9200, '/userCareClassify')
export const getUserInfo = post<Id>(port_8100, '/customer/detail/{memberId}')
export const getUserOperatorList = post(port_8100, '/company/user/operator/list')
export const getUserOrderPageList = get(port_9100, '/order/user/orderPageList', strict)
export const getUserRepurchaseCycle = get(port_9100, '/member/getUserRepurchaseCycle')
export const getUserRuleMatching = get(port_9100, '/member/getUserRuleMatching')
export const getUserStatistics = get(port_9100, '/member/getUserStatistics')
export const getVerifyDetail = get(port_9100, '/verifyConsume/detail', strict)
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
export const getVerifyPage = post(port_9100, '/verifyConsume/list', strict)
export const getVerifyStatistics = get(port_dashboard, '/home/verify/statistics', strict)
export const getWalletStatisticsList = get<string>(port_8100, '/companyUserWallet/walletStatisticsList/{yearMonth}')
export const getWorkOrderManagementList = get(port_9100, '/app/device/faultRepair/list')
export const getWorkSheet = get(port_9100, '/scheduling/worksheet')
export const getmemberLogList = get(port_9100, '/communicate/getCommunicateRecord')
export const getstoreTechStatisticsRankingList = get<[dataType: Id, type: Id]>(
  port_9100,
  '/storeTechStatistics/rankingList/{dataType}/{type}',
)
export const gettreatmentCardDetailInfo = get<Id>(port_9100, '/treatmentCardDetail/info/{id}')
export const gettreatmentCardUseRecord = get(port_9400, '/treatmentCardUseRecord/list')
export const goodsCategoryDelete = post<Id>(port_9100, '/goodsCategory/delete/{id}', strict)
export const goodsCategoryFindList = post(port_9100, '/goodsCategory/findList', strict)
export const goodsCategorySave = post(port_9100, '/goodsCategory/save', strict)
export const goodsDelete = post<Id>(port_9100, '/goods/delete/{id}')
export const goodsDetail = get(port_9100, '/goods/queryGoodsById')
export const goodsSetMiniAppShow = post(port_9100, '/goods/setMiniAppShow')
export const goodsSpecFindList = post(port_9100, '/goodsSpec/findList')
export const goodsStoreDelete = post<Id>(port_9100, '/goodsStore/deleteByLogic/{id}', strict)
export const goodsStoreFindList = post<object, GoodsStore[] | null>(port_9100, '/goodsStore/findList')
export const goodsStoreSave = post(port_9100, '/goodsStore/unify/save', strict)
export const goodsUpDown = post(port_9100, '/goods/upperOrLowerShelves')
export const goodsUpdatePrices = post(port_9100, '/goodsSpecPrice/updatePrices')
export const greetingRecord = get(port_9200, '/greetingDetail/page')
export const greetingRecordDetail = get(port_9200, '/greetingDetail/queryGreetingById')
export const homeBookingPage = get(port_dashboard, '/home/booking/page')
export const homeOrderSourceStatisticsStore = get(port_dashboard, '/home/orderSource/statistics/store', strict)
export const indexGroupInsertOrUpdate = post(port_9100, '/indexGroup/insertOrUpdate', strict)
export const listByEntity = post<StaffQuery, ListPage<CompanyUser>>(port_8100, '/company/user/listByEntity')
export const lockedSysUser = post<Id>(port_8100, '/company/user/lock/{id}', strict)
export const login = endpoint<[userName: string, password: string], CompanyUserLoginVo>(
  { method: 'POST', service: port_8100, path: '/company/user/login' },
  (userName, password) => ({ data: { userName, password, cid: pushClientId() } }),
)
export const meituanDainpingTuangouReceiptPrepare = post(port_third, '/meituan/dainping/tuangouReceiptPrepare')
export const memberDetailUploadFile = post(port_9100, '/member/archivalResource/save')
export const memberSave = post(port_9100, '/member/unifySave', strict)
export const memberTagBatchAppend = put(port_9100, '/memberTag/batchAppend', strict)
export const memberTreatmentCardChanage = post(port_9100, '/order/addConverterCardOrder')
export const memberTreatmentCardChangeCharging = get(port_9400, '/treatmentCardDetail/member/swivelClamp')
export const memberTreatmentCardServiceConsume = put(port_9400, '/treatmentCarMemberGoodsService/expenseCard')
export const memberTreatmentCardconsume = put(port_9400, '/treatmentCarMemberGoodsService/expenseCard')
export const messageRecipientModifyRead = put<[msgId: Id, code: Id]>(
  port_9200,
  '/mobile/messageRecipient/modifyRead/B?msgId={msgId}&code={code}',
)
export const mobileMessageGetCount = post<Record<string, never>, number | null>(port_9200, '/mobile/message/getCount')
export const orderScanToControl = post(port_9100, '/order/qr/command')
export const orderSignBatch = post(port_9100, '/app/order/sign/batch')
export const orderSourcePage = get(port_dashboard, '/orderBill/orderSource/page', strict)
export const orderTuangou = post(port_9100, '/order/tuangou')
export const outStock = post(port_9100, '/stock/out')
export const outputAndInputRecordAgree = get(port_9100, '/app/consumable/outputAndInputRecord/agree')
export const outputAndInputRecordChartsBar = get(port_9100, '/app/consumable/outputAndInputRecord/charts/bar')
export const outputAndInputRecordChartsBarList = get(port_9100, '/app/consumable/outputAndInputRecord/charts/list')
export const outputAndInputRecordChartsLine = get(port_9100, '/app/consumable/outputAndInputRecord/charts/line')
export const outputAndInputRefuse = get(port_9100, '/app/consumable/outputAndInputRecord/refuse')
export const passengerFlowVolumePage = get(port_9100, '/sixIndicator/passengerFlowVolume/page', strict)
export const payModeItemPageList = get(port_dashboard, '/orderBill/payModeItemPageList', strict)
export const payModeStatisticsStore = get(port_dashboard, '/orderBill/store/payModeStatistics', strict)
export const postCompanyIncomeHistoryStatistics = post(port_9109, '/app/companyIncomeStatistics/historyStatistic')
export const postCompanyIncomeStatistics = post(port_9109, '/app/companyIncomeStatistics')
export const promotionsMaster = get(port_9400, '/promotionsMaster/list')
export const promotionsinfo = get<Id>(port_9400, '/promotionsMaster/detail/{id}')
export const promotionsstatus = endpoint<[id: Id, status: Id]>(
  { method: 'PUT', service: port_9400, path: '/promotionsMaster/status?status={status}&id={id}' },
  (id, status) => ({ values: [status, id] }),
)
export const putTaskPriority = put<[taskId: Id, priority: Id]>(port_9100, '/task/priority/{taskId}/{priority}', strict)
export const putTaskStatus = put<[taskId: Id, status: Id]>(port_9100, '/task/status/{taskId}/{status}', strict)
export const putUserInfo = put(port_8100, '/customer/updateInfo')
export const queryStoreTarget = get(port_9100, '/app/target/queryStoreTarget', strict)
export const releaseClue = get<Id>(port_9100, '/clue/release?clueId={clueId}')
export const resetPassword = post(port_8100, '/company/user/resetPassword', strict)
export const resultAnalysisAndSuggestedConf = get(port_9100, '/sixIndicator/resultAnalysisAndSuggestedConf', strict)
export const revenueStatistics = get(port_dashboard, '/home/revenue/statistics', strict)
export const reviewFinish = post(port_9100, '/app/review/finish')
export const saveConsumable = post(port_9100, '/app/consumable/outputAndInputRecord/save')
export const saveCustomerGroup = post(port_9100, '/indexGroup/businessProjectSaveToGroup')
export const saveImproveInformation = post<StoreProfile & { id: Id }>(
  port_9100,
  '/goodsStore/improveInformation',
  strict,
)
export const saveUserList = post(port_8100, '/company/user/save')
export const scheduleTypeAddBatch = post(port_9100, '/scheduleType/scheduleType/addBatch', strict)
export const sendCoupon = post(port_9100, '/memberDetail/send')
export const sendCouponToMember = post(port_9100, '/memberDetail/send', strict)
export const sendGreeting = post<Id>(port_9200, '/greetingDetail/sendGreeting/{id}')
export const sendInStoreReward = post(port_9100, '/app/rewardActivityJoinRecord/sendInStoreReward')
export const sendVerifyCode = get<VerifyCodeUse, VerifyCodeReply>(port_9100, '/CompanyUser/sendVerifyCode', strict)
export const serviceCountOrPrice = get(port_dashboard, '/service/serviceCountOrPrice')
export const serviceItemType = get(port_9100, '/serviceItemType', strict)
export const serviceRevenueList = get(port_dashboard, '/service/serviceRevenueList')
export const serviceStatisticsPayMode = get(port_dashboard, '/service/payMode/serviceStatistics')
export const serviceStatisticsPaymentMethod = get(port_dashboard, '/service/serviceStatisticsPaymentMethod')
export const setPwd = post<PasswordReset, Pick<SignInReply, 'satisfyUserList'> | null>(
  port_9100,
  '/CompanyUser/forgetPassword',
)
export const settingConfig = post<SettingKey, CompanySetting | null>(port_8100, '/company/setting/config', strict)
export const settingSave = post<SettingChange>(port_8100, '/company/setting/save', strict)
export const sixIndicatorRevenuePage = get(port_9100, '/sixIndicator/revenue/page', strict)
export const sixIndicatorVerifyConsumePage = get(port_9100, '/sixIndicator/verifyConsume/page', strict)
export const speechArtFindSpeech = get(port_9100, '/speechArt/findSpeech', strict)
export const storeRevenueList = get(port_dashboard, '/service/storeRevenueList')
export const storeReviewStatistics = get<Id>(port_9100, '/storeReviewStatistics/item/{dataType}')
export const storeReviewStatisticsItemDetail = get(port_9100, '/storeReviewStatistics/itemDetail')
export const suitExamineApproved = post<Id>(port_9400, '/suit/examineApproved/{id}')
export const suitExamineRefuse = post<Id>(port_9400, '/suit/examineRefuse/{id}')
export const suitInsert = post(port_9400, '/suit/insert', strict)
export const suitLower = post<Id>(port_9400, '/suit/withdraw/{id}')
export const suitStatistics = get(port_9100, '/suit/suitStatistics')
export const suitUpdateSuit = post(port_9400, '/suit/updateSuit', strict)
export const suitUpper = post<Id>(port_9400, '/suit/shelves/{id}')
export const swivelClamp = get(port_9400, '/treatmentCardDetail/member/swivelClamp')
export const sysSettingFindOneByName = get(port_8100, '/system/sysSetting/findOneByName', strict)
export const sysSettingFindPageBean = post<{ name: string }, ListPage<SysSetting> | null>(
  port_8100,
  '/system/sysSetting/findPageBean',
  strict,
)
export const sysUserDetail = post<void>(port_8100, '/company/user/detail', strict)
export const taskAnalysis = post(port_9100, '/task/analysis', strict)
export const toChangeBookingTime = get(port_9100, '/app/order/book/setBookingTime')
export const toChangeRewardActivityStatus = post<Id>(port_9400, '/rewardActivity/{id}')
export const toIgnoreFaultLog = post<Id>(port_8082, '/mobile/product/device/faultLog/ignore/{id}')
export const treatmentCardServiceConsume = put(port_9400, '/treatmentCarMemberGoodsService/storeAdmin/expenseCard')
export const unifySaveBatch = post(port_9100, '/member/unifySaveBatch')
export const updateBarcode = post(port_9100, '/barcode/status')
export const updateConsumables = put(port_9100, '/consumables')
export const updateFactory = put(port_9100, '/factory')
export const updateJobStatus = post(port_8100, '/company/user/updateJobStatus', strict)
export const updateProductDevice = post(port_8082, '/product/productDevice/updateBatchSelectById')
export const updateServiceGoods = put(port_9100, '/serviceGoods', strict)
export const updateServiceGoodsSale = post(port_9100, '/serviceGoods/sale')
export const updateServiceGoodsStatus = put(port_9100, '/storeGoods')
export const updateServiceItemType = put(port_9100, '/serviceItemType', strict)
export const updateStoreGoodsSale = put(port_9100, '/storeGoods')
export const updateTechnicianInfo = put(port_9100, '/technicianInfo', strict)
export const updateTreatmentCard = put(port_9400, '/treatmentCard')
export const useSchemeAPI = get(port_dashboard, '/strategy/changeUseProject')
export const validSysUser = post<Id>(port_8100, '/company/user/launch/{id}', strict)
export const verifyAllStorePage = get(port_dashboard, '/verify/allStore/page2', strict)
export const verifyConsumeDelete = get(port_9100, '/verifyConsume/delete')
export const verifyConsumeNoOrderOperation = post(port_9100, '/verifyConsume/noOrderOperation', strict)
export const verifyConsumeOperation = post(port_9100, '/verifyConsume/operation', strict)
export const verifyConsumeRollback = get<[action: 'apply' | 'agree' | 'refuse', record: { verifyId: Id }]>(
  port_9100,
  '/verifyConsume/rollback/{action}',
)
export const verifyConsumeUpdate = post(port_9100, '/verifyConsume/update', strict)
export const verifyPage = get(port_dashboard, '/verify/page', strict)
export const verifyStatistics = get(port_dashboard, '/home/verify/statistics', strict)
export const verifyValidTuangouReceiptPrepare = post(port_third, '/meituan/dainping/tuangouReceiptPrepare')
