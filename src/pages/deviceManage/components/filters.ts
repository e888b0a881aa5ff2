import type { DeviceMarks, DeviceSort } from '@/common/net/records/device'
import type { FilterSection } from '@/components/lists/filters'

/** What the operator's devices are narrowed and sorted by: keys and values are those that the server takes. */

export const unmarked: DeviceMarks = { companyId: '', productId: '', status: '', isOnline: '', deviceSign: '' }

const options = (...pairs: [code: number | string, name: string][]) => pairs.map(([code, name]) => ({ code, name }))
export const sections = [
  { title: '启/停状态', key: 'status', options: options([0, '启用'], [1, '停用']) },
  { title: '在线状态', key: 'isOnline', options: options(['1', '在线'], ['0', '离线']) },
  { title: '信号状态', key: 'deviceSign', options: options(['2', '信号-优'], ['1', '信号-良'], ['0', '信号-差']) },
] satisfies FilterSection<DeviceMarks>[]

export const sortList: { name: string; column: DeviceSort }[] = [
  { name: '可用次数排序', column: 'sortColumnAvailableCount' },
  { name: '已用次数排序', column: 'sortColumnUsedCount' },
  { name: '总次数排序', column: 'sortColumnTotalCount' },
]

/** One column at a time: downwards, upwards, not at all. */
export type Sort = Partial<Record<DeviceSort, 'desc' | 'asc'>>
export function switchSort(sort: Sort, column: DeviceSort): Sort {
  const next = { desc: 'asc', asc: undefined, none: 'desc' } as const
  const order = next[sort[column] ?? 'none']
  return order ? { [column]: order } : {}
}
