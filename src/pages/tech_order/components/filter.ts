import { allChannels, bookedPayModes } from '@/business/order/filters'
import type { Id } from '@/common/net/records/common'
import type { FilterSection } from '@/components/lists/filters'

/** What the technician's booking orders are narrowed by; empty where nothing is chosen. */
export const unmarked = { handleMethod: '' as Id, payMode: '', bookDate: '', serviceTime: '' }

export const sections: FilterSection<typeof unmarked>[] = [
  { title: '处理方式', key: 'handleMethod', options: allChannels },
  { title: '收款方式', key: 'payMode', options: bookedPayModes },
  { title: '预约时间', day: 'bookDate', placeholder: '选择预约时间' },
  { title: '服务时间', day: 'serviceTime', placeholder: '选择服务时间' },
]
