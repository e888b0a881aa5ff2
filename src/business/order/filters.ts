import type { Id } from '@/common/net/records/common'
import { byPlace, type Option } from '@/components/forms/options'

/** What several lists of orders are narrowed by. */

export const channels = byPlace(['线上订单', '线下订单'])
/** 全部 is a choice of its own beside none; the server hears of neither. */
export const allChannels: Option[] = [{ code: 'all', name: '全部' }, ...channels]
export const askedChannel = (handleMethod: Id) => (handleMethod === 'all' ? '' : handleMethod)

/** The ways in which a booking is paid, whatever the company has set. */
export const bookedPayModes: Option[] = [
  { code: 'wx', name: '微信' },
  { code: 'ali', name: '支付宝' },
  { code: 'wallet', name: '余额' },
  { code: 'card', name: '项目卡' },
  { code: 'aliAndWallet', name: '余额支付宝组合' },
  { code: 'wxAndWallet', name: '余额微信组合' },
]
