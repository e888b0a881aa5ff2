import type { UploadItem } from '../upload'
import type { Flag, Id } from './common'

/** A picture or film about a fault; one that was chosen as a film brings a still. */
export interface FaultMedia extends UploadItem {
  firstPic?: string
}

/** From 0, reported, to 6, closed. */
export type FaultRepairStatus = Flag

/** A work order: what is wrong with a store's device, and who is looking after it. */
export interface FaultRepair {
  id: Id
  status?: FaultRepairStatus | null
  deviceCode?: string | null
  deviceName?: string | null
  productImage?: string | null
  faultTypeName?: string | null
  storeName?: string | null
  reportUserName?: string | null
  linkPhone?: string | null
  dispatchName?: string | null
  servicemanName?: string | null
  createTime?: string | null
  /** Since when it stands as it does. */
  updateTime?: string | null
  remark?: string | null
  resources?: FaultMedia[] | null
}

export interface FaultQuery {
  status: number
  keyword: string
  current: number
  faultTypeId?: Id
}

export interface FaultType {
  id: Id
  typeName?: string | null
}

/** How a work order came to a state. */
export interface FaultStep {
  status?: FaultRepairStatus | null
  createTime?: string | null
  statusDesc?: string | null
  remark?: string | null
}

export interface FaultReport {
  deviceCode?: string | null
  deviceId: Id
  /** Its name: the server wants no code. */
  faultTypeName: string
  remark: string
  resources: FaultMedia[]
}

/** What a store and its service engineer say to each other about a broken device. */
export interface FaultChatMessage {
  sendName?: string | null
  createTime?: string | null
  content?: string | null
  resources?: FaultMedia[] | null
}

export interface FaultReply {
  content: string
  resources: FaultMedia[]
  faultId: Id
}
