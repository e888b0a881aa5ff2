import { bookingDashboardCancel } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { send } from '@/components/forms/useSubmit'
import { ask, toast } from '@/shell'

/** 取消预约 of the panel and the booking management, inside `useSubmit`. Answers whether the booking is gone. */
export async function cancelBooking(id: Id) {
  if (!(await ask({ title: '提示', content: '确定取消该预约？' }))) return false
  await send(bookingDashboardCancel, id)
  toast('取消成功！', 1000)
  return true
}
