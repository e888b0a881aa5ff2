import { ref, watch } from 'vue'
import { getUserCompanyId } from '@/common/handler/userDataHandler'
import { listByEntity } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { NO_NETWORK } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { useRowsOf } from '@/components/loading/useRowsOf'

/** Which of a store's technicians serves what is consumed; nobody has to be named. `<ServingRow :of="...">` asks for it. */
export function useServing(storeId: () => Id | undefined) {
  const technicians = useRowsOf(
    () => {
      const companyId = storeId()
      return companyId === undefined ? undefined : { companyId: companyId || getUserCompanyId() }
    },
    async ({ companyId }) => {
      const { data, ...reply } = await listByEntity({
        pageNum: 1,
        pageSize: 999,
        keyword: '',
        type: 'technician',
        companyId,
      })
      return { ...reply, data: listOf(data?.list) }
    },
    NO_NETWORK,
  )
  const techId = ref<Id>('')
  watch(storeId, () => {
    techId.value = ''
  })
  return { technicians, techId, techIdList: () => (techId.value === '' ? [] : [techId.value]) }
}
