import { ref, watch } from 'vue'
import { validPermissions } from '@/common/handler/permissions'
import { getBMessageType, mobileMessageGetCount } from '@/common/net/generalApi'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import { succeeded } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import { onShow, read, unlessLost, write } from '@/shell'

/** What waits for the signed-in user, counted each time the page shows. */

/** An answer to an earlier look doesn't count, nor does one that tells no number. */
function useCount(ask: () => Promise<number | undefined>, start = 0) {
  const count = ref(start)
  let turn = 0
  onShow(async () => {
    const mine = ++turn
    const now = await unlessLost(ask)
    if (mine !== turn) return
    if (typeof now === 'number') count.value = now
    else count.value ||= 0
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

/**
 * Orders that await review, for those who may see the orders. Until they are counted it is the number that this user saw
 * last, or NaN: so the notice of it has its place from the start, and pushes nothing down when the answer comes.
 * `own` are those that the user has sold.
 */
export function useOrderNum({ own = false } = {}) {
  const userId = read('userId')
  const seen = read<{ userId: Id; count: number }>('awaitingReview') || undefined
  const orderNum = useCount(
    async () => {
      if (!validPermissions('singStoreStagingOrderAndWriteOff') || !validPermissions('singStoreStagingOrderList'))
        return
      const reply = await examineStatusOrderCount({ examineStatus: 0, ...(own && { saleId: read<Id>('userId') }) })
      if (succeeded(reply)) return Number(reply.data)
    },
    seen && same(seen.userId, userId) ? seen.count : Number.NaN,
  )
  watch(orderNum, count => write('awaitingReview', { userId, count }))
  return orderNum
}
