import type { Money } from '@/common/utils/money'
import type { Flag, Id } from './common'
import type { ProductDevice } from './device'

/** What was done with a device, and what is kept of it. */

/** Uses: null and -1 stand for any number. */
type Uses = number | null

export interface ProductDeviceUseStatistic {
  deviceTotalNum?: Uses
  deviceRemainNum?: Uses
  deviceUseNum?: Uses
}

/** How uses are changed: 0 more, 1 fewer, 2 any number, 3 not at all. */
export type DeviceCountType = 0 | 1 | 2 | 3

interface UsesChange {
  deviceCountType?: Flag | null
  originalUseNumber?: Uses
  changeNumber?: Uses
  newUseNumber?: Uses
  createTime?: string | null
}

export interface ProductDeviceBusinessUpdateLog extends UsesChange {
  userName?: string | null
  handlerIp?: string | null
}

export interface DeviceUnitsBusinessUpdateLog extends UsesChange {
  creatorName?: string | null
  /** 1: the device told of it, 2: somebody changed it here. */
  handlerType?: Flag | null
  groupIdentName?: string | null
  /** Minutes of a use. */
  serviceTime?: number | null
  remark?: string | null
}

export interface ProductDeviceTimeBusinessUpdateLog {
  userName?: string | null
  useStartTime?: string | null
  useEndTime?: string | null
  createTime?: string | null
}

export interface NewestFirst {
  pageNum: number
  pageSize: number
  deviceId: Id
  field: 'create_time'
  order: 'desc'
}

/** The last days as "YYYY/MM/DD". */
export interface CountChangeQuery extends NewestFirst {
  deviceCountType?: string
  startTime?: string
  endTime?: string
}

export interface ProbeChangeQuery {
  current: number
  size: number
  deviceId: Id
  deviceCountType?: string
  handlerType?: string
  beginTime?: string
  endTime?: string
  /** A probe's name. */
  keyWords?: string
}

export type CountChange = Pick<ProductDevice, 'deviceCode' | 'productKey'> & {
  deviceId: Id
  deviceCountType: DeviceCountType
  /** As it was typed. */
  changeNumber: Money
  doUseConsumable: null
}

export interface DeviceUnitsBusinessConfigGroup {
  groupId?: Id
  groupIdent?: string | null
  groupName?: string | null
  /** Minutes of a use. */
  serviceTime?: number | null
  remainingTotal?: number | null
  subTotal?: number | null
  addTotal?: number | null
}

export interface ProbeChange {
  deviceIds: Id[]
  productId?: Id
  remark: string
  groupIdentQry: (Pick<DeviceUnitsBusinessConfigGroup, 'groupIdent' | 'serviceTime'> & {
    groupIdentId?: Id
    deviceCountType: DeviceCountType
    changeNumber: Money
  })[]
}

export interface DeviceRunRecord {
  customerName?: string | null
  probeName?: string | null
  /** Minutes that a run of the probe may take, and that it took. */
  serviceTime?: number | null
  useTime?: number | null
  startTime?: string | null
  endTime?: string | null
  /** "exception" and "un_known" went wrong. */
  useStatus?: string | null
}

export interface DeviceRunQuery {
  pageNo: number
  pageSize: number
  id: Id
  /** A probe's name. */
  keyWords: string
  beginDate?: string
  endDate?: string
}

export interface OperatingRecordQuery {
  pageNo: number
  id: Id
  /** "0" all, "1" normal, "2" not. */
  statusType: string
  beginDate: string
  endDate: string
}

export interface DeviceOperationData {
  createTime?: string | null
  /** What it reported, as JSON. */
  operationData?: string | null
}

/** A consumable that the device uses. */
export interface DeviceConsumable {
  /** Of the binding. */
  id: Id
  consumableName?: string | null
  consumableUseNumber?: number | null
}

export type ConsumableBinding = Pick<ProductDevice, 'deviceCode' | 'productKey'> & {
  deviceId: Id
  consumableId: Id
  consumableName: string
}

export interface ConsumableUseRecord {
  consName?: string | null
  /** In minutes. */
  hasUseTime?: number | null
  barcode?: string | null
  createTime?: string | null
}
