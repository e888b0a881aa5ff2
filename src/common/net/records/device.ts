import type { Flag, Id } from './common'

/** A connected care device. Each endpoint sends some of it. */
export interface ProductDevice {
  id: Id
  deviceCode?: string | null
  /** As the platform calls it. */
  deviceName?: string | null
  /** As the company does. */
  deviceAlias?: string | null
  remark?: string | null
  productId?: Id
  productKey?: string | null
  productName?: string | null
  productType?: string | null
  /** How it is charged and started: by probe ("H", "K"), by an end date ("M"), else by uses. */
  productBusinessType?: string | null
  /** The store that has it. */
  companyName?: string | null
  /** Enabled is 1; in the operator's list it is 0. */
  status?: Flag
  isOnline?: Flag
  /** 0 is a fault. */
  isAbnormal?: Flag
  /** How good its connection is: 0 poor, 1 good, 2 excellent. */
  productDeviceStatusVo?: { deviceSign?: Flag | null } | null
  /** Uses left; null and -1 stand for any number. */
  deviceRemainNum?: number | null
  useCount?: number | null
  deviceTotalNum?: number | null
  createTime?: string | null
  activeTime?: string | null
  lastestOnlineTime?: string | null
  overTime?: string | null
  /** Days until then, negative after it. */
  expireDuration?: number | null
  /** 1 is one of the new version. */
  deviceVersion?: Flag
  imei?: string | null
  ip?: string | null
  /** Of its firmware. */
  version?: string | null
  deviceSecret?: string | null
  /** Its picture, and that of its mini-program code. */
  originalImage?: string | null
  imageUrl?: string | null
  location?: { latitude: number; longitude: number } | null
  productDeviceGroupVo?: { name?: string | null } | null
}

/** What a device is one of. */
export interface DeviceProduct {
  id: Id
  name?: string | null
  productKey?: string
}

export interface ProductCategory {
  id: Id
  name?: string | null
  code?: string
  /** -1 at the top. */
  parentId?: Id
}

export type DeviceSort = 'sortColumnAvailableCount' | 'sortColumnUsedCount' | 'sortColumnTotalCount'

/** What the operator's devices are narrowed by. */
export interface DeviceMarks {
  companyId: Id
  productId: Id
  status: 0 | 1 | ''
  isOnline: '0' | '1' | ''
  deviceSign: '0' | '1' | '2' | ''
}

export interface DeviceQuery extends Partial<DeviceMarks>, Partial<Record<DeviceSort, 'desc' | 'asc'>> {
  isDeleted: 0
  pageNo: number
  /** Left out until something has been searched for. */
  keyWords?: string
}

/** How a device is named where one or several are changed at once. */
export type NamedDevice = { deviceId: Id } & Pick<ProductDevice, 'deviceCode' | 'productKey'>

/** What a device's use costs. */
export interface ProductDeviceBusiness {
  /** 1 is charged, 0 on trial. */
  freeFlag?: Flag
}

/** The device by its code, with what starting it needs. */
export interface DeviceControlDetail extends ProductDevice {
  /** 0: still to be activated for the store. */
  isStoreBinding?: Flag
  /** "store": it was looked up for one. */
  scannedType?: string | null
  /** Each start takes a use of a consumable, whose code is scanned. */
  useConsumable?: boolean | null
  productDeviceCountStatisticVo?: { availableCount?: number | null; userCount?: number | null } | null
}

export interface Probe {
  groupName?: string | null
  isCommon?: boolean | null
  useNumber?: number | null
  /** Minutes of a run. */
  serviceTime?: number | null
  unitsIdent?: Id
  configId?: Id
}

/**
 * Asks whether it runs (1, of its probes 5), starts it by uses (2), with a consumable (3), until its end date (4) or with
 * a probe (7), or ends the probe's run (6).
 */
export type DeviceControlRenderStepType = 1 | 2 | 3 | 4 | 5 | 6 | 7

export interface DeviceControl {
  deviceId?: Id
  deviceControlRenderStepType: DeviceControlRenderStepType
  productBusinessType?: string | null
  deviceCode?: string | null
  barcode?: string
  unitsIdent?: Id
  tantTouGroupConfigId?: Id
}

export interface DeviceControlResult {
  /** 1: it runs. */
  deviceOperatingType?: Flag
  businessOperationRecord?: { id: Id; surplusTime?: number | null } | null
  productDeviceCountStatisticVo?: { useEndTime?: string | null } | null
  deviceTanTouResult?: { deviceStatus?: string; tanTouList?: Probe[] | null } | null
}

/** What a consumable's code leads to. */
export interface TrackedConsumable {
  consumablesName?: string | null
  /** Uses left; -1 is any number. */
  consumableSurplusNumber?: number | null
  /** Minutes; -1 is any number. */
  time?: number | null
}
