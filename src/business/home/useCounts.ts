import { ref } from 'vue'
import { validPermissions } from '@/common/handler/PermissionsHandler'
import { getBMessageType, mobileMessageGetCount } from '@/common/net/generalApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import { succeeded } from '@/common/net/Service'
import { read } from '@/shell/store'
import { onShow } from '@/shell/usePage'

/** What waits for the signed-in user, counted each time the page shows. */

/** Unread messages of all kinds. */
export function useMessageCount() {
  const messageCount = ref(0)
  onShow(async () => {
    const reply = await getBMessageType(read('userId'))
    if (Array.isArray(reply?.data))
      messageCount.value = reply.data.reduce((sum, kind) => sum + Number(kind.messageCount ?? 0), 0)
  })
  return messageCount
}

/** To-dos that are still open. */
export function useWaitHandleNum() {
  const waitHandleNum = ref(0)
  onShow(async () => {
    const reply = await mobileMessageGetCount({})
    waitHandleNum.value = Number(reply?.data ?? 0)
  })
  return waitHandleNum
}

/** Orders that await review, for those who may see the orders. */
export function useOrderNum() {
  const orderNum = ref(0)
  onShow(async () => {
    if (!validPermissions('singStoreStagingOrderAndWriteOff') || !validPermissions('singStoreStagingOrderList')) return
    const reply = await examineStatusOrderCount({ examineStatus: 0 })
    if (succeeded(reply)) orderNum.value = Number(reply.data)
  })
  return orderNum
}
