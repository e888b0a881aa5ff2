import { ref } from 'vue'
import { validPermissions } from '@/common/handler/PermissionsHandler'
import { examineStatusOrderCount } from '@/common/net/orderApi'
import { succeeded } from '@/common/net/Service'
import { onShow } from '@/shell/usePage'

/** How many orders await review: looked up each time the page shows, for those who may see the orders. */
export function useOrderNum() {
  const orderNum = ref(0)

  onShow(async () => {
    if (!validPermissions('singStoreStagingOrderAndWriteOff') || !validPermissions('singStoreStagingOrderList')) return
    const reply = await examineStatusOrderCount({ examineStatus: 0 })
    if (succeeded(reply)) orderNum.value = Number(reply.data)
  })

  return orderNum
}
