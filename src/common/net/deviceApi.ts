import { del, get, type Id, once, onceNew, post, put, strict } from './endpoint'
import type { Consumables } from './records/catalogue'
import type { Page } from './records/common'
import type { DeviceChange } from './records/companyDevices'
import type {
  DeviceControl,
  DeviceControlDetail,
  DeviceControlResult,
  DeviceProduct,
  DeviceQuery,
  NamedDevice,
  ProductDevice,
  ProductDeviceBusiness,
  TrackedConsumable,
} from './records/device'
import type {
  ConsumableBinding,
  ConsumableUseRecord,
  CountChange,
  CountChangeQuery,
  DeviceConsumable,
  DeviceOperationData,
  DeviceRunQuery,
  DeviceRunRecord,
  DeviceUnitsBusinessConfigGroup,
  DeviceUnitsBusinessUpdateLog,
  NewestFirst,
  OperatingRecordQuery,
  ProbeChange,
  ProbeChangeQuery,
  ProductDeviceBusinessUpdateLog,
  ProductDeviceTimeBusinessUpdateLog,
  ProductDeviceUseStatistic,
} from './records/deviceRecords'
import type { GoodsStore } from './records/store'
import { port_8082, port_8100, port_9100, port_dashboard, port_share } from './Service'

export const CompanyUserAddOrUpdate = onceNew(post(port_9100, '/CompanyUser/addOrUpdate'))
export const activateStoreDevice = put<{ productId?: Id; deviceId?: Id }>(
  port_9100,
  '/storeDevice/activateStoreDevice',
  strict,
)
export const adjustProbeNum = once(
  put<ProbeChange>(port_share, '/deviceUnitsBusinessConfigGroup/batchEditNumberOfAdjustments'),
)
export const adminOrderDetai = get(port_share, '/adminOrder/detail', strict)
export const adminOrderDevicePayment = once(post(port_share, '/adminOrder/devicePayment', strict))
export const adminOrderGetPendingPaymentOrder = post(port_share, '/adminOrder/getPendingPaymentOrder', strict)
export const businessPage = get(port_share, '/productDeviceBusiness/business/page', strict)
export const businessStatistic = get(port_share, '/productDeviceBusiness/miniProgram/business/statistic', strict)
export const cencelOrder = get<Id>(port_share, '/adminOrder/cancelOrder/{id}', strict)
export const companyChangePassword = post(port_8100, '/company/user/companyChangePassword')
export const consumablesList = get(port_9100, '/consumables/list', strict)
export const customerFeedbackSave = once(post(port_8100, '/customerFeedback/save'))
export const deleteDevice = post<Id>(port_8082, '/product/productDevice/deleteByLogic/{id}')
export const deptFindPageBean = post(port_8100, '/company/dept/findPageBean1', strict)
export const deviceConsumableDelete = post<Id>(port_9100, '/deviceConsumable/delete/{id}')
export const deviceConsumableSave = once(post<ConsumableBinding[]>(port_9100, '/deviceConsumable/save/batch'))
export const deviceUsedStatistics = post(port_dashboard, '/app/device/deviceUsedStatistics', strict)
export const findSameMobilePhoneUserNoToken = get(port_8100, '/company/user/getCompanyListByPhone/noToken')
export const getActiveDeviceRangeStatistics = post(port_8082, '/product/productDevice/getActiveDeviceRangeStatistics')
export const getActiveDeviceStatistics = post(port_8082, '/product/productDevice/getActiveDeviceStatistics')
export const getAddDeviceStatistics = post(port_8082, '/product/productDevice/getAddDeviceStatistics', strict)
export const getCompanyDetail = post<Id>(port_8100, '/company/user/detail/{id}')
export const getConsumableList = get<
  { pageNum: number; pageSize: number; calculationMode: 'num'; name: string },
  Page<Consumables> | null
>(port_9100, '/consumables/list')
export const getConsumeUseRecords = get<
  { current: number; size: number; deviceIds: Id; consName: string },
  Page<ConsumableUseRecord> | null
>(port_9100, '/consumbalesStatistics/con/page')
export const getDatavDeviceNumber = get<void>(port_dashboard, '/datav/device/number')
export const getDayStoreStatistics = post(port_9100, '/goodsStore/getDayStoreStatistics', strict)
export const getDeviceAdjustList = get<ProbeChangeQuery, Page<DeviceUnitsBusinessUpdateLog> | null>(
  port_share,
  '/deviceUnitsBusinessUpdateLog/queryPageListByQry',
)
export const getDeviceConsumableList = post<
  { pageNo: number; pageSize: number; deviceId: Id; consumableName: '' },
  { list: DeviceConsumable[]; rows: number } | null
>(port_9100, '/deviceConsumable/findPageBean')
export const getDeviceDetail = post<Id, ProductDevice | null>(port_8082, '/product/productDevice/detail/{id}')
export const getDeviceOperationData = get<
  { current: number; size: number; deviceId: Id },
  Page<DeviceOperationData> | null
>(port_dashboard, '/platform/app/operationData')
export const getDeviceOperationDataV2 = get(port_dashboard, '/platform/app/operationDataV2')
export const getDeviceOperationRecordPageList = get(port_dashboard, '/app/device/deviceOperationRecordPageList')
export const getDeviceRangeStatistics = post(port_8082, '/productDeviceOnlineRecord/getDeviceRangeStatistics', strict)
export const getDeviceRunRecord = post(port_dashboard, '/app/device/sheBeiDetailYunXingByDeviceId')
export const getDeviceRunRecordList = post<OperatingRecordQuery, Page<DeviceRunRecord> | null>(
  port_dashboard,
  '/app/device/operatingRecordPageList',
)
export const getDeviceStatistics = get(port_dashboard, '/app/device/deviceStatistics')
export const getDeviceUnitsBusinessConfigGroup = get<
  { current: number; size: number; deviceId: Id; productId?: Id },
  Page<DeviceUnitsBusinessConfigGroup> | null
>(port_share, '/deviceUnitsBusinessConfigGroup/queryPageListByQry')
export const getExpirePageList = post(port_share, '/productDevice/getExpirePageList', strict)
export const getGoodsStoreList = post<object, GoodsStore[] | null>(port_9100, '/goodsStore/findList')
export const getMonthActiveDeviceStatistics = post(port_8082, '/product/productDevice/getMonthActiveDeviceStatistics')
export const getMonthAddDeviceStatistics = post(port_8082, '/product/productDevice/getMonthAddDeviceStatistics', strict)
export const getMonthOnlineDeviceStatistics = post(
  port_8082,
  '/productDeviceOnlineRecord/getMonthOnlineDeviceStatistics',
  strict,
)
export const getMonthStoreStatistics = post(port_9100, '/goodsStore/getMonthStoreStatistics', strict)
export const getOnlineDeviceStatistics = post(port_8082, '/productDeviceOnlineRecord/getOnlineDeviceStatistics', strict)
export const getPendingPayment = post(port_share, '/productDevice/getPendingPayment', strict)
export const getProbeOperationRecordPageList = get(port_dashboard, '/app/device/probeOperationRecordPageList')
export const getProductDeviceBusiness = get<
  { current: 1; size: 10; keywordWithDeviceCodeName: string },
  Page<ProductDeviceBusiness> | null
>(port_share, '/productDeviceBusiness/business/page')
export const getProductDeviceList = post(port_dashboard, '/app/device/deviceStatistics/PageList')
export const getProductDeviceList1 = post<DeviceQuery, Page<ProductDevice> | null>(
  port_dashboard,
  '/app/device/deviceStatistics1/PageList',
)
export const getProductDeviceNumRecord = get<CountChangeQuery, Page<ProductDeviceBusinessUpdateLog> | null>(
  port_share,
  '/ddesign/product-device-business-update-log',
)
export const getProductDeviceRangeStatistics = post(
  port_8082,
  '/product/productDevice/getDeviceRangeStatistics',
  strict,
)
export const getProductDeviceUseStatistic = get<
  { current: 1; size: 10; deviceCode: string },
  Page<ProductDeviceUseStatistic> | null
>(port_share, '/productdeviceusestatistic/page')
export const getProductList = post<{ isDeleted: 0 }, DeviceProduct[] | null>(port_8082, '/product/findList')
export const getProductWeekOnlineDeviceStatistics = post(
  port_8082,
  '/product/productDevice/getWeekOnlineDeviceStatistics',
  strict,
)
export const getRangeStoreStatistics = post(port_9100, '/goodsStore/getRangeStoreStatistics', strict)
export const getRecordPageList = post(port_share, '/adminOrder/devicePaymentRecords', strict)
export const getStoreDetail = get(port_9100, '/app/goodsStore/storeDetail')
export const getTimeBusinessRecordList = get<NewestFirst, Page<ProductDeviceTimeBusinessUpdateLog> | null>(
  port_share,
  '/productdevicetimebusinessupdatelog',
)
export const getTodayActiveDeviceStatistics = post(port_8082, '/product/productDevice/getTodayActiveDeviceStatistics')
export const getTodayAddDeviceStatistics = post(port_8082, '/product/productDevice/getTodayAddDeviceStatistics', strict)
export const getTodayOnlineDeviceStatistics = post(
  port_8082,
  '/productDeviceOnlineRecord/getTodayOnlineDeviceStatistics',
  strict,
)
export const getWeekActiveDeviceStatistics = post(port_8082, '/product/productDevice/getWeekActiveDeviceStatistics')
export const getWeekAddDeviceStatistics = post(port_8082, '/product/productDevice/getWeekAddDeviceStatistics', strict)
export const getWeekStoreStatistics = post(port_9100, '/goodsStore/getWeekStoreStatistics', strict)
export const getYearActiveDeviceStatistics = post(port_8082, '/product/productDevice/getYearActiveDeviceStatistics')
export const getYearAddDeviceStatistics = post(port_8082, '/product/productDevice/getYearAddDeviceStatistics', strict)
export const getYearOnlineDeviceStatistics = post(
  port_8082,
  '/productDeviceOnlineRecord/getYearOnlineDeviceStatistics',
  strict,
)
export const getYearStoreStatistics = post(port_9100, '/goodsStore/getYearStoreStatistics', strict)
export const goodsStore = post(port_9100, '/goodsStore/v2/findPageBean', strict)
export const goodsStoreDel = post<Id>(port_9100, '/goodsStore/deleteByLogic/{id}', strict)
export const goodsStoreDetail = post<Id>(port_9100, '/goodsStore/detail/{storeId}', strict)
export const goodsStoreFindTotal = post(port_9100, '/goodsStore/findTotal2', strict)
export const goodsStoreOperators = post(port_9100, '/goodsStore/operators', strict)
export const goodsStoreSave = onceNew(post(port_9100, '/goodsStore/unify/save', strict))
export const goodsStoreUpdate = onceNew(post(port_9100, '/goodsStore/save'))
export const isOperatorOperation = post(
  port_8082,
  '/product/productDevice/findPageBeanPlatformByCompanyCode/isOperatorOperation',
  strict,
)
export const messagesAreAllReadPut = put(port_8100, '/system/sysMessage/messagesAreRead', strict)
export const productDeviceBusinessUpdate = once(post<CountChange>(port_share, '/productDeviceBusiness/saveBusiness'))
export const productDeviceChange = get<Id>(port_share, '/productDevice/deviceControl/{id}')
export const productDeviceDeleteByLogic = post<Id>(port_8082, '/product/productDevice/deleteByLogic/{id}', strict)
export const productDeviceDevice = post<{ deviceCode: string }, DeviceControlDetail | null>(
  port_share,
  '/productDevice/deviceDetail',
)
/** Not `once`: whether a start whose answer was lost has arrived tells the device itself, once it is looked up. */
export const productDeviceDeviceControl = post<DeviceControl, DeviceControlResult | null>(
  port_share,
  '/productDevice/deviceControl',
)
export const productDeviceSave = onceNew(post<DeviceChange>(port_8082, '/product/productDevice/saveSelect'))
export const productFindList = post(port_8082, '/product/findList', strict)
export const productdeviceusestatisticPage = post(port_dashboard, '/app/device/deviceUsedStatistics/PageList', strict)
export const queryPageListByQry = get(port_8100, '/system/sysMessage/queryPageListByQry', strict)
export const roleFindList = post(port_8100, '/company/role/findList', strict)
export const rpcPayunifiedOrderPayment = once(post(port_share, '/rpc/pay/unifiedOrderPayment', strict))
export const saveFreeBusiness = once(
  post<{ freeFlag: 0 | 1; timeDeviceList: NamedDevice[] }>(port_share, '/productDeviceBusiness/saveFreeBusiness'),
)
export const saveTimeBusiness = once(
  post<{ useStartTime: string; useEndTime: string; timeDeviceList: NamedDevice[] }>(
    port_share,
    '/productDeviceBusiness/saveTimeBusiness',
  ),
)
export const sendVerifyCode = get(port_9100, '/CompanyUser/sendVerifyCode', strict)
export const setPwd = post(port_9100, '/CompanyUser/forgetPassword', strict)
export const sheBeiTanTouYunXingByDeviceId = post<DeviceRunQuery, Page<DeviceRunRecord> | null>(
  port_dashboard,
  '/app/device/sheBeiTanTouYunXingByDeviceId',
)
export const sheBeiYunXingByDeviceId = post<DeviceRunQuery, Page<DeviceRunRecord> | null>(
  port_dashboard,
  '/app/device/sheBeiYunXingByDeviceId',
)
export const storeDevice = put(port_9100, '/storeDevice', strict)
export const storeDeviceInstrument = get<Id>(port_9100, '/storeDevice/removeBinding/{id}/instrument', strict)
export const storeDeviceList = get(port_9100, '/storeDevice/list', strict)
export const storeDevicePost = once(post(port_9100, '/storeDevice'))
export const storeconsumableBatch = once(post(port_9100, '/storeconsumable/batch', strict))
export const storeconsumableDel = del<Id>(port_9100, '/storeconsumable/{id}', strict)
export const storeconsumablePage = get(port_9100, '/storeconsumable/page1', strict)
export const sysMessage = post(port_8100, '/system/sysMessage/getMessageTypeList', strict)
export const tanTouStatistics = post(port_dashboard, '/app/device/tanTouStatistics', strict)
export const tanTouStatisticsList = post(port_dashboard, '/app/device/tanTouStatisticsList', strict)
export const tianDiTu = get<void>(port_8100, '/system/sysDistrict/find/tianDiTu')
export const trackSource = post<{ barcodeCode: string }, TrackedConsumable | null>(
  port_9100,
  '/barcode/trackSource',
  strict,
)
export const verifyCompanyAdmin = post<{ password: string }>(port_8100, '/company/user/verifyCompanyAdmin')
export const warningMessage = get(port_8100, '/system/sysMessage/queryPageListByQry', strict)
