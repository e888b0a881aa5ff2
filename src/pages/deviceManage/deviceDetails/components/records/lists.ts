import {
  getConsumeUseRecords,
  getDeviceAdjustList,
  getDeviceRunRecordList,
  getProductDeviceNumRecord,
  getTimeBusinessRecordList,
  sheBeiTanTouYunXingByDeviceId,
  sheBeiYunXingByDeviceId,
} from '@/common/net/deviceApi'
import type { Id } from '@/common/net/records/common'
import type { DeviceRunQuery, NewestFirst } from '@/common/net/records/deviceRecords'
import type { Option } from '@/components/forms/options'
import { marked } from '@/components/lists/filters'
import type { Ends, ListReply } from '@/components/lists/rowsOf'
import {
  consumableUse,
  countChange,
  countTypes,
  deviceRun,
  operatingRecord,
  probeChange,
  probeRun,
  type Told,
  validityChange,
} from './told'

/** What a list is narrowed by, each "" for all. */
export interface Marks {
  deviceCountType: string
  handlerType: string
  statusType: string
  /** "YYYY/MM/DD" */
  from: string
  to: string
}

interface Asked {
  deviceId: Id
  page: number
  size: number
  keyword?: string
  /** Missing where only the latest is asked for. */
  marks?: Marks
}

/** The records of one kind that a device has. */
export interface RecordList<Row> {
  title: string
  /** The hint of its search bar, where it has one. */
  search?: string
  states?: { code: string; name: string }[]
  kinds?: { key: 'deviceCountType' | 'handlerType'; placeholder: string; options: Option[] }[]
  /** Says that days can be chosen. */
  dates?: string
  ends?: Ends
  load: (asked: Asked) => Promise<ListReply<Row>>
  tell: (row: Row) => Told
}

const listOf = <Row>(list: RecordList<Row>) => list

const newest = ({ deviceId, page, size }: Asked): NewestFirst => ({
  pageNum: page,
  pageSize: size,
  deviceId,
  field: 'create_time',
  order: 'desc',
})
const runs = ({ deviceId, page, size, keyword = '', marks }: Asked): DeviceRunQuery => ({
  pageNo: page,
  pageSize: size,
  id: deviceId,
  keyWords: keyword,
  ...marked({ beginDate: marks?.from, endDate: marks?.to }),
})
const PROBES = '搜索探头名称'

export const deviceRunRecordsPopup = listOf({
  title: '设备运行记录',
  dates: '运行日期',
  load: asked => sheBeiYunXingByDeviceId(runs(asked)),
  tell: deviceRun,
})
export const probeRunRecordsPopup = listOf({
  title: '探头运行记录',
  search: PROBES,
  dates: '运行日期',
  load: asked => sheBeiTanTouYunXingByDeviceId(runs(asked)),
  tell: probeRun,
})
export const runRecordsPopup = listOf({
  title: '运行记录',
  states: [
    { code: '0', name: '全部' },
    { code: '1', name: '正常' },
    { code: '2', name: '异常' },
  ],
  dates: '开始日期~结束日期',
  // nobody says how many make a page
  ends: 'empty',
  load: ({ deviceId: id, page: pageNo, marks }) =>
    getDeviceRunRecordList({
      id,
      pageNo,
      statusType: marks?.statusType || '0',
      beginDate: marks?.from ?? '',
      endDate: marks?.to ?? '',
    }),
  tell: operatingRecord,
})

export const adjustDeviceNumRecordPopup = listOf({
  title: '设备次数调整记录',
  kinds: [{ key: 'deviceCountType', placeholder: '调整方式', options: countTypes.slice(0, 3) }],
  dates: '调整日期',
  load: asked => {
    const { marks } = asked
    const narrowed = marks && { deviceCountType: marks.deviceCountType, startTime: marks.from, endTime: marks.to }
    return getProductDeviceNumRecord({ ...newest(asked), ...narrowed })
  },
  tell: countChange,
})
export const adjustProbeNumRecordPopup = listOf({
  title: '探头次数调整记录',
  search: PROBES,
  kinds: [
    {
      key: 'handlerType',
      placeholder: '调整类型',
      options: [
        { code: '2', name: '后台调整' },
        { code: '1', name: '数据同步' },
      ],
    },
    { key: 'deviceCountType', placeholder: '调整方式', options: countTypes.slice(0, 2) },
  ],
  dates: '调整日期',
  load: ({ deviceId, page: current, size, keyword: keyWords, marks }) => {
    const { deviceCountType, handlerType, from: beginTime, to: endTime } = marks ?? {}
    const narrowed = marked({ deviceCountType, handlerType, beginTime, endTime, keyWords })
    return getDeviceAdjustList({ current, size, deviceId, ...narrowed })
  },
  tell: probeChange,
})
export const adjustEffectiveRecordPopup = listOf({
  title: '有效期调整记录',
  load: asked => getTimeBusinessRecordList(newest(asked)),
  tell: validityChange,
})

export const consumeUseRecordsPopup = listOf({
  title: '耗材使用记录',
  search: '搜索耗材名称',
  load: ({ deviceId: deviceIds, page: current, size, keyword: consName = '' }) =>
    getConsumeUseRecords({ current, size, deviceIds, consName }),
  tell: consumableUse,
})
