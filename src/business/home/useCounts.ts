import { ref } from 'vue'
import { validPermissions } from '@/common/handler/PermissionsHandler'
import { getBMessageType, mobileMessageGetCount } from '@/common/net/generalApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import { succeeded } from '@/common/net/Service'
import { read } from '@/shell/store'
import { onShow } from '@/shell/usePage'

/** What waits for the signed-in user, counted each time the page shows. */

/** An answer to an earlier look doesn't count, nor does one that tells no number. */
function useCount(ask: () => Promise<number | undefined>) {
  const count = ref(0)
  let turn = 0
  onShow(async () => {
    const mine = ++turn
    const now = await ask()
    if (mine === turn && now !== undefined) count.value = now
  })
  return count
}

/** Unread messages of all kinds. */
export const useMessageCount = () =>
  useCount(async () => {
    const reply = await getBMessageType(read('userId'))
    if (Array.isArray(reply?.data)) return reply.data.reduce((sum, kind) => sum + Number(kind.messageCount ?? 0), 0)
  })

/** To-dos that are still open. */
export const useWaitHandleNum = () => useCount(async () => Number((await mobileMessageGetCount({}))?.data ?? 0))

/** Orders that await review, for those who may see the orders. */
export const useOrderNum = () =>
  useCount(async () => {
    if (!validPermissions('singStoreStagingOrderAndWriteOff') || !validPermissions('singStoreStagingOrderList')) return
    const reply = await examineStatusOrderCount({ examineStatus: 0 })
    if (succeeded(reply)) return Number(reply.data)
  })
