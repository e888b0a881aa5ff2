import type { Flag, Id } from './common'
import type { ProductDevice } from './device'

/** What the company has besides its connected care devices, what is asked for in its lists, and the devices' faults. */

/** Plays films and adverts in a store. */
export interface PlayDevice {
  id: Id
  deviceName?: string | null
  /** As 1920*1080. */
  pixel?: string | null
  /** Sizes without their B, as 4G. */
  memory?: string | null
  storage?: string | null
  os?: string | null
  sysVer?: string | null
  appVer?: string | null
  /** Its number. */
  activeCode?: string | null
  isOnline?: Flag
}

/** Examines skin or body. */
export interface DetectionDevice {
  id: Id
  deviceName?: string | null
  deviceType?: string | null
  deviceSn?: string | null
  deviceCode?: string | null
  /** 0 offline, 1 online, 2 at work, else idle. */
  status?: Flag
}

/** How many devices of a kind a store has, and how many of them are connected. */
export interface ConnectedCount {
  deviceTotalNum?: number
  online?: number
}

export interface CompanyDevicesQuery {
  pageSize: number
  pageNum: number
  /** A store; empty for all. */
  companyId: Id
  /** What is searched for, twice. */
  keyword: string
  productName: string
}

/** What stands in a store, of whichever kind. */
export interface StoreDevice {
  id: Id
  deviceAlias?: string | null
  deviceCode?: string | null
  productName?: string | null
  deviceSn?: string | null
  /** Its IMEI. */
  deviceKey?: string | null
  /** "0" offline, else online. */
  isOnline?: Flag
  /** Of what plays films: its size without the B, and how fine its picture is. */
  memory?: string | null
  pixel?: string | null
  width?: Id | null
  height?: Id | null
}

export interface StoreDevicesQuery {
  storeId: Id
  pageNo: number
  keyword: string
  /** Those that care, examine or play. */
  deviceType: 'instrument' | 'check' | 'advertisement'
}

export interface EquipmentQuery {
  pageNo: number
  pageSize: number
  keyword: string
  isDeleted: 0
  status?: 0 | 1
  categoryCode?: string
}

/** A fault that a device has reported by itself. */
export interface FaultLog {
  id: Id
  errorCode?: string | null
  content?: string | null
  createTime?: string | null
  /** 0 is pending, 1 ignored, else handled. */
  status?: Flag
  handleResult?: string | null
  handleRemark?: string | null
}

/** What is changed of a care device; without an id it is a new one. */
export interface DeviceChange
  extends Partial<Pick<ProductDevice, 'id' | 'deviceAlias' | 'remark' | 'originalImage' | 'productId'>> {
  categoryCode?: string
}
