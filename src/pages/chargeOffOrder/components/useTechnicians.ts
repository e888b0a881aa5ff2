import { computed, ref, watch } from 'vue'
import { listByEntity } from '@/common/net/generalApi'
import type { Id } from '@/common/net/records/common'
import { NO_NETWORK } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'
import { useRowsOf } from '@/components/loading/useRowsOf'
import { type Marks, noMarks } from '../marks'

export interface Technician extends Marks {
  id: Id
  name: string
  isSelect: boolean
}

/** A store's technicians, each with what she is to serve. */
export function useTechnicians(storeId: () => Id | undefined) {
  const loading = useRowsOf(
    () => {
      const companyId = storeId()
      return companyId === undefined ? undefined : { pageNum: 1, pageSize: 999, type: 'technician', companyId }
    },
    async query => {
      const { data, ...reply } = await listByEntity(query)
      return { ...reply, data: listOf(data?.list) }
    },
    NO_NETWORK,
  )
  const technicians = ref<Technician[]>([])
  watch(
    loading.record,
    list => {
      technicians.value = listOf(list).map(({ id, name }) => ({ id, name, isSelect: false, ...noMarks() }))
    },
    { flush: 'sync' },
  )
  return { loading, technicians, chosen: computed(() => technicians.value.filter(({ isSelect }) => isSelect)) }
}
