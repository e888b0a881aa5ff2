import type { Option } from '@/components/forms/options'

/** What a consumption record tells by code. */

export const payWays = [
  { code: 'ali', name: '支付宝' },
  { code: 'wx', name: '微信' },
  { code: 'card', name: '项目卡' },
  { code: 'year', name: '年卡' },
  { code: 'wallet', name: '余额' },
  { code: 'zero', name: '0元支付' },
  { code: 'wxAndWallet', name: '微信和余额组合' },
  { code: 'aliAndWallet', name: '支付宝和余额组合' },
]

export const orderTypes = [
  { code: 'share', name: '共享订单' },
  { code: 'booking', name: '预约订单' },
  { code: 'goods', name: '商品订单' },
  { code: 'course', name: '课程订单' },
  { code: 'sale', name: '销售订单' },
  { code: 'recharge', name: '充值订单' },
  { code: 'year', name: '年卡订单' },
  { code: 'converter', name: '转卡订单' },
  { code: 'service', name: '服务订单' },
  { code: 'card', name: '诊疗卡订单' },
]

export const origins = [
  { code: 'offline', name: '线下' },
  { code: 'online', name: '线上' },
  { code: 'meituan', name: '美团' },
]

export const textOf = (kinds: Option[], code?: string) => kinds.find(kind => kind.code === code)?.name
