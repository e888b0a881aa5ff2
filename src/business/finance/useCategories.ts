import { computed } from 'vue'
import { getAllFinanceCategory } from '@/common/net/generalApi'
import { listOf } from '@/common/utils/listOf'
import { byId } from '@/components/forms/options'
import { useRecord } from '@/components/loading/useRecord'

/** What entries of the ledgers are about. */
export function useCategories() {
  const categories = useRecord(() => getAllFinanceCategory('finance'))
  const options = computed(() =>
    byId(listOf(categories.record.value).map(({ id = '', dictName: name }) => ({ id, name }))),
  )
  return { categories, options }
}
