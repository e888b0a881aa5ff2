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

export const origins = [
  { code: 'offline', name: '线下' },
  { code: 'online', name: '线上' },
  { code: 'meituan', name: '美团' },
]

export const textOf = (kinds: Option[], code?: string) => kinds.find(kind => kind.code === code)?.name
