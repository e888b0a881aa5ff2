import type { Money } from '../../utils/money'
import type { Id } from './common'

/** What a store's device found out about a member. */
export interface CheckRecord {
  id: Id
  memberId: Id
  /** The device's maker: "mc", "yy" or another. */
  product?: string
  /** "0" skin, "1" body fat, "2" private. */
  checkType?: string
  createTime?: string
  /** Of 100. */
  skinScore?: Money
  avatar?: string
  memberName?: string
  deviceName?: string
  updateTime?: string
  /** What is advised after it. */
  recommendation?: string
}

/** The same as a store's list of its devices has it. */
export interface DeviceCheckRecord {
  id: Id
  avatar?: string
  memberName?: string
  createTime?: string
  skinScore?: Money
  product?: string
  recordResultInfoVos?: DeviceCheckResult[] | null
}

export interface DeviceCheckResult {
  name?: string
  /** Of "mc" a part of one, else of 100. */
  rate?: Money
  img?: string
  suggest?: string
}

/** The devices' results come in as many shapes as they have makers. */
export interface CheckInfo {
  skinScore?: Money
  skinAge?: number
  /** Of "mc" in parts of one, of "yy" of 100. */
  chartData?: { categories?: string[]; series?: { data?: Money[] } | { data?: Money[] }[] }
  /** Of all others. */
  checkResultList?: CheckResult[]
}

export interface CheckResult {
  typeName?: string
  /** Of 100. */
  rate?: Money
  imgUrl?: string
  suggest?: string
  level?: Money
  /** When it was analysed, stored and changed. */
  fxsj?: string
  rksj?: string
  gxsj?: string
}

/** What "mc" and "yy" say of one index. */
export interface CheckIndicator {
  quotaTypeName?: string
  fileUrl?: string
  /** In words, from "mc" only. */
  question?: string
  level?: string
  levelName?: string
  score?: Money
  detailList?: IndicatorDetail[] | null
}

export interface IndicatorDetail {
  categoryName?: string
  count?: number
  /** A part of one. */
  result?: Money
  score?: Money
  levelName?: string
}
