import type { Id } from '@/common/net/records/common'
import type { FilterSection } from '@/components/lists/filters'

/** What the technician's booking orders are narrowed by; empty where nothing is chosen. */
export const unmarked = { handleMethod: '' as Id, payMode: '', bookDate: '', serviceTime: '' }

export const sections: FilterSection<typeof unmarked>[] = [
  {
    title: '处理方式',
    key: 'handleMethod',
    options: [
      { code: 'all', name: '全部' },
      { code: 0, name: '线上订单' },
      { code: 1, name: '线下订单' },
    ],
  },
  {
    title: '收款方式',
    key: 'payMode',
    options: [
      { code: 'wx', name: '微信' },
      { code: 'ali', name: '支付宝' },
      { code: 'wallet', name: '余额' },
      { code: 'card', name: '项目卡' },
      { code: 'aliAndWallet', name: '余额支付宝组合' },
      { code: 'wxAndWallet', name: '余额微信组合' },
    ],
  },
  { title: '预约时间', day: 'bookDate', placeholder: '选择预约时间' },
  { title: '服务时间', day: 'serviceTime', placeholder: '选择服务时间' },
]
