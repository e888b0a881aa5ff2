import type { Flag } from '@/common/net/records/common'
import type {
  ConsumableUseRecord,
  DeviceRunRecord,
  DeviceUnitsBusinessUpdateLog,
  ProductDeviceBusinessUpdateLog,
  ProductDeviceTimeBusinessUpdateLog,
} from '@/common/net/records/deviceRecords'
import { same } from '@/common/utils/same'
import { byPlace } from '@/components/forms/options'

type Value = string | number | null | undefined
type Fact = [label: string, value: Value]
interface Tag {
  name: string
  tone?: 'wait' | 'blue'
}

/** What a card tells of something that was done with a device. */
export interface Told {
  /** Whom or what it is about. */
  head: Fact
  beside?: Fact
  tags?: Tag[]
  /** How it went. */
  state?: '正常' | '异常'
  facts?: Fact[]
  figures?: Fact[]
  notes?: Fact[]
}

export const countTypes = byPlace(['增加', '减少', '无限次数', '无调整'])
const countTypeOf = (type: Flag | null | undefined) => countTypes.find(({ code }) => same(code, type))?.name
const sources: Record<string, string> = { 1: '设备扣减同步', 2: '平台调整' }

const UNLIMITED = '无限次数'
const isUnlimited = (uses: number | null | undefined) => uses == null || same(uses, -1)
export const times = (uses: number | null | undefined) => `${uses ?? 0}次`
/** What is counted, unless there is no limit to it. */
export const usesText = (left: number | null | undefined, counted = left) =>
  isUnlimited(left) ? UNLIMITED : times(counted)
const minutes = (time: number | null | undefined, none = '') => `${time ?? none}分钟`

export function countChange(log: ProductDeviceBusinessUpdateLog): Told {
  const { deviceCountType: type, originalUseNumber, changeNumber, newUseNumber } = log
  return {
    head: ['操作人：', log.userName],
    beside: ['IP：', log.handlerIp],
    tags: [{ name: countTypeOf(type) ?? '--', tone: same(type, 1) ? 'wait' : same(type, 2) ? 'blue' : undefined }],
    figures: [
      ['调整前次数', usesText(originalUseNumber)],
      ['调整次数', newUseNumber == null || same(changeNumber, -1) ? UNLIMITED : times(changeNumber)],
      ['调整后次数', usesText(newUseNumber)],
    ],
    notes: [['调整时间：', log.createTime]],
  }
}

/** A probe's uses are counted in any case. */
export function probeChange(log: DeviceUnitsBusinessUpdateLog): Told {
  const { deviceCountType: type, handlerType } = log
  return {
    head: ['操作人：', log.creatorName || '--'],
    tags: [
      { name: sources[`${handlerType}`] ?? '' },
      { name: countTypeOf(type) ?? '', tone: same(type, 1) ? 'wait' : undefined },
    ],
    facts: [
      ['探头名称：', log.groupIdentName || '--'],
      ['单次可用时间：', minutes(log.serviceTime, '0')],
    ],
    figures: [
      ['调整前可用次数', times(log.originalUseNumber)],
      ['调整次数', times(log.changeNumber)],
      ['调整后可用次数', times(log.newUseNumber)],
    ],
    notes: [
      ['调整时间：', log.createTime],
      ['备注：', log.remark || '--'],
    ],
  }
}

export const validityChange = (log: ProductDeviceTimeBusinessUpdateLog): Told => ({
  head: ['操作人：', log.userName],
  facts: [['调整后有效期', `${log.useStartTime ?? ''}-${log.useEndTime ?? ''}`]],
  notes: [['调整时间：', log.createTime]],
})

const stateOf = ({ useStatus }: DeviceRunRecord) =>
  ['exception', 'un_known'].includes(`${useStatus}`) ? '异常' : '正常'

export const deviceRun = (run: DeviceRunRecord): Told => ({
  head: ['', run.customerName || '--'],
  state: stateOf(run),
  facts: [
    ['使用时长：', minutes(run.useTime)],
    ['开始时间：', run.startTime],
    ['结束时间：', run.endTime || '--'],
  ],
})

export const probeRun = (run: DeviceRunRecord): Told => ({
  head: ['探头名称：', run.probeName || '--'],
  state: stateOf(run),
  facts: [
    ['探头单次可用时长：', minutes(run.serviceTime, '--')],
    ['实际运行时长：', minutes(run.useTime)],
    ['开始时间：', run.startTime],
    ['结束时间：', run.endTime],
  ],
})

export const operatingRecord = (run: DeviceRunRecord): Told => ({
  head: ['探头名称：', run.probeName],
  state: stateOf(run),
  facts: [
    ['使用时长：', minutes(run.useTime)],
    ['开始时间：', run.startTime],
    ['结束时间：', run.endTime],
  ],
})

export const consumableUse = (use: ConsumableUseRecord): Told => ({
  head: ['耗材名称：', use.consName],
  facts: [
    ['使用时长：', minutes(use.hasUseTime)],
    ['条码编号：', use.barcode],
    ['创建时间：', use.createTime],
  ],
})
