import type { FaultRepair } from '@/common/net/records/fault'
import { same } from '@/common/utils/same'

/** Where a work order stands, by its code, and who and when brought it there. */

interface FaultState {
  name: string
  person: string
  by: 'reportUserName' | 'dispatchName' | 'servicemanName'
  time: string
}

export const faultStates: FaultState[] = [
  { name: '待处理', person: '上报人：', by: 'reportUserName', time: '上报时间：' },
  { name: '待派单', person: '上报人：', by: 'reportUserName', time: '上报时间：' },
  { name: '待接单', person: '派单人：', by: 'dispatchName', time: '派单时间：' },
  { name: '待维修', person: '接单人：', by: 'servicemanName', time: '接单时间：' },
  { name: '维修中', person: '维修人：', by: 'servicemanName', time: '开始维修：' },
  { name: '已完成', person: '结单人：', by: 'servicemanName', time: '结单时间：' },
  { name: '结单', person: '结单人：', by: 'servicemanName', time: '结单时间：' },
]

export const stateOf = ({ status }: Pick<FaultRepair, 'status'>) => faultStates.find((_, code) => same(code, status))
