import { getUserCompanyCode } from '../../handler/userDataHandler'
import { endpoint, get, type Id, once, post, strict } from '../endpoint'
import type { Parts, ShareData, ShareQuery } from '../records/catalogue'
import type { CheckIndicator, CheckInfo, CheckRecord } from '../records/check'
import { port_8082, port_9100 } from '../Service'

export const addFaultChat = once(post(port_9100, '/app/device/faultChat/save'))
export const addReportFailure = once(post(port_9100, '/app/device/faultRepair/save'))
export const deviceFaultLog = once(
  post<[id: Id, handleResult: Id, handleRemark: string]>(
    port_8082,
    '/mobile/product/device/faultLog/handle/{id}/{handleResult}/{handleRemark}',
  ),
)
export const getAllCheckRecordList = get<{ memberId: Id }, CheckRecord[] | null>(port_9100, '/checkRecord/list')
export const getAppQrCode = get<ShareQuery, ShareData | null>(port_9100, '/app/QrCode')
export const getCheckDeviceList = get(port_9100, '/detectionDevice/list')
export const getCheckRecordDetail = get<Id, CheckInfo | null>(port_9100, '/checkRecord/detail/{checkId}')
export const getCheckRecordDetailListMeiCe = get<
  { customerId: Id; checkId: Id; product: 'mc' },
  { indicatorList?: CheckIndicator[] | null } | null
>(port_9100, '/checkRecord/customerCheckRecordIndicator')
export const getCheckRecordDetailMeiCe = get<{ checkId: Id }, CheckInfo | null>(
  port_9100,
  '/checkRecord/customerCheckRecordInfo/mc',
)
export const getCheckRecordDetailYiYuan = get<{ checkId: Id }, CheckInfo | null>(
  port_9100,
  '/checkRecord/customerCheckRecordInfo/yy',
)
export const getCheckRecordDetailYiYuanInfo = get<{ checkId: Id }, { indicatorList?: CheckIndicator[] | null } | null>(
  port_9100,
  '/app/device/checkRecord/yiyuan/info',
)
export const getCheckRecordList = get(port_9100, '/checkRecord/page')
export const getCheckRecordRecord = get(port_9100, '/app/device/checkRecord/list')
export const getCheckRecordRecordInfo = get(port_9100, '/app/device/checkRecord/info')
export const getDeviceList = get<Id>(port_8082, '/product/productDevice/product/device/{productId}')
export const getDevicesLogList = post(port_8082, '/mobile/product/device/faultLog/findPageBean')
export const getFaultChatList = get(port_9100, '/app/device/faultChat/list')
export const getFaultDetail = post<Id>(port_9100, '/app/device/faultRepair/info/{faultId}')
export const getFaultDetailStatusProcess = get<Id>(port_9100, '/app/device/faultRepair/statusProcess/{faultId}')
export const getFaultTypeList = get<Id>(port_8082, '/productDevice/mobile/product/faultType/{productId}')
export const getParts = get<void, Parts[] | null>(port_9100, '/parts', strict)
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
export const getStoreDetectionDeviceCount = get<string>(port_9100, '/detectionDevice/count/{companyCode}')
export const getStoreDeviceList = get(port_9100, '/storeDevice/list', strict)
export const getStorePlayDeviceCount = get<string>(port_9100, '/playDevice/count/{companyCode}')
export const getStoreProductDeviceCount = get<string>(port_9100, '/productDevice/count/{companyCode}')
export const getWorkOrderManagementList = get(port_9100, '/app/device/faultRepair/list')
export const toIgnoreFaultLog = post<Id>(port_8082, '/mobile/product/device/faultLog/ignore/{id}')
export const updateProductDevice = post(port_8082, '/product/productDevice/updateBatchSelectById')
