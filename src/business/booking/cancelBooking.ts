import { bookingDashboardCancel } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { NO_NETWORK, reasonOf, succeeded } from '@/common/net/Service'
import { ask, toast } from '@/shell/feedback'

/**
 * 取消预约 of the panel and the booking management, inside `useSubmit`: asks first, says how it went, and answers whether
 * the booking is gone.
 */
export async function cancelBooking(id: Id) {
  if (!(await ask({ title: '提示', content: '确定取消该预约？' }))) return false
  const reply = await bookingDashboardCancel(id)
  toast(succeeded(reply) ? '取消成功！' : reasonOf(reply) || NO_NETWORK, 1000)
  return succeeded(reply)
}
