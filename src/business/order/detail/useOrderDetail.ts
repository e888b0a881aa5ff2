import { computed } from 'vue'
import { getOrderDetail } from '@/common/net/orderApi'
import type { Id } from '@/common/net/records/common'
import type { OrderDetail } from '@/common/net/records/order'
import { NO_NETWORK } from '@/common/net/Service'
import { useRecord } from '@/components/loading/useRecord'

/** An order in full, loaded again at each show. `waiting` is what the loading indicator says, which takes the taps. */
export function useOrderDetail(id: Id, waiting?: string) {
  const loading = useRecord(() => getOrderDetail(id), {
    fresh: true,
    refused: NO_NETWORK,
    waiting,
    masks: Boolean(waiting),
  })
  // of an order that is gone nothing may come: then what came before stays
  const detail = computed<OrderDetail | undefined>(before =>
    loading.record.value?.order ? loading.record.value : before,
  )
  return { loading, detail }
}
