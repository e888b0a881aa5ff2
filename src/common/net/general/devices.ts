import { getUserCompanyCode } from '../../handler/userDataHandler'
import { endpoint, get, type Id, once, post, strict } from '../endpoint'
import type { Parts, ShareData, ShareQuery } from '../records/catalogue'
import type { CheckIndicator, CheckInfo, CheckRecord, DeviceCheckRecord } from '../records/check'
import type { ListPage, Page } from '../records/common'
import type {
  CompanyDevicesQuery,
  ConnectedCount,
  DetectionDevice,
  EquipmentQuery,
  FaultLog,
  PlayDevice,
  StoreDevice,
  StoreDevicesQuery,
} from '../records/companyDevices'
import type { DeviceProduct, ProductCategory, ProductDevice } from '../records/device'
import type {
  FaultChatMessage,
  FaultQuery,
  FaultRepair,
  FaultReply,
  FaultReport,
  FaultStep,
  FaultType,
} from '../records/fault'
import { port_8082, port_9100 } from '../Service'

export const addFaultChat = once(post<FaultReply>(port_9100, '/app/device/faultChat/save'))
export const addReportFailure = once(post<FaultReport>(port_9100, '/app/device/faultRepair/save'))
export const deviceFaultLog = once(
  post<[id: Id, handleResult: string, handleRemark: string]>(
    port_8082,
    '/mobile/product/device/faultLog/handle/{id}/{handleResult}/{handleRemark}',
  ),
  id => `device fault ${id}`,
)
export const getAllCheckRecordList = get<{ memberId: Id }, CheckRecord[] | null>(port_9100, '/checkRecord/list')
export const getAppQrCode = get<ShareQuery, ShareData | null>(port_9100, '/app/QrCode')
export const getCheckDeviceList = get<CompanyDevicesQuery, Page<DetectionDevice> | null>(
  port_9100,
  '/detectionDevice/list',
)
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
export const getCheckRecordRecord = get<
  { current: number; size: number; memberName: string; companyId?: Id },
  Page<DeviceCheckRecord> | null
>(port_9100, '/app/device/checkRecord/list')
export const getCheckRecordRecordInfo = get<{ checkId: Id }, DeviceCheckRecord | null>(
  port_9100,
  '/app/device/checkRecord/info',
)
export const getDeviceList = get<Id, ProductDevice[] | null>(
  port_8082,
  '/product/productDevice/product/device/{productId}',
)
export const getDevicesLogList = post<{ id: Id }, ListPage<FaultLog> | null>(
  port_8082,
  '/mobile/product/device/faultLog/findPageBean',
)
export const getFaultChatList = get<{ current: number; faultRepairId: Id }, Page<FaultChatMessage> | null>(
  port_9100,
  '/app/device/faultChat/list',
)
export const getFaultDetail = post<Id, FaultRepair | null>(port_9100, '/app/device/faultRepair/info/{faultId}')
export const getFaultDetailStatusProcess = get<Id, FaultStep[] | null>(
  port_9100,
  '/app/device/faultRepair/statusProcess/{faultId}',
)
export const getFaultTypeList = get<Id, FaultType[] | null>(
  port_8082,
  '/productDevice/mobile/product/faultType/{productId}',
)
export const getParts = get<void, Parts[] | null>(port_9100, '/parts', strict)
export const getPlayDeviceList = get<CompanyDevicesQuery, Page<PlayDevice> | null>(port_9100, '/playDevice/list')
export const getProductCategory = post<object, ProductCategory[] | null>(port_8082, '/productCategory/findList')
export const getProductDeviceCount = endpoint<void>(
  { method: 'GET', service: port_9100, path: '/productDevice/count/{companyCode}' },
  () => ({ values: [getUserCompanyCode()] }),
)
export const getProductDeviceData = post<EquipmentQuery, ListPage<ProductDevice> | null>(
  port_8082,
  '/product/productDevice/companyAndNext/findPageBean',
)
export const getProductDeviceDetail = post<
  Partial<Pick<ProductDevice, 'deviceCode' | 'productKey'>>,
  ProductDevice | null
>(port_8082, '/productDevice/mobile/detail')
export const getProductDeviceDetails = post<[id: Id, body: Id], ProductDevice | null>(
  port_8082,
  '/product/productDevice/detail/{id}',
)
export const getProductDeviceList = get<CompanyDevicesQuery, Page<ProductDevice> | null>(
  port_9100,
  '/productDevice/list',
)
export const getProductFindList = post<{ isDeleted: 0 }, DeviceProduct[] | null>(port_8082, '/product/findList')
export const getProductList = get<void, DeviceProduct[] | null>(port_8082, '/productDevice/mobile/product/list')
export const getStoreDetectionDeviceCount = get<string, ConnectedCount | null>(
  port_9100,
  '/detectionDevice/count/{companyCode}',
)
export const getStoreDeviceList = get<StoreDevicesQuery, Page<StoreDevice> | null>(
  port_9100,
  '/storeDevice/list',
  strict,
)
export const getStorePlayDeviceCount = get<string, ConnectedCount | null>(port_9100, '/playDevice/count/{companyCode}')
export const getStoreProductDeviceCount = get<string, ConnectedCount | null>(
  port_9100,
  '/productDevice/count/{companyCode}',
)
export const getWorkOrderManagementList = get<FaultQuery, Page<FaultRepair> | null>(
  port_9100,
  '/app/device/faultRepair/list',
)
export const toIgnoreFaultLog = post<Id>(port_8082, '/mobile/product/device/faultLog/ignore/{id}')
export const updateProductDevice = post<{ id: Id; status: 0 | 1 }[]>(
  port_8082,
  '/product/productDevice/updateBatchSelectById',
)
