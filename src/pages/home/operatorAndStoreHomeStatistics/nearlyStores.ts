import type { NearlyStore, NearlyStores } from '@/common/net/records/store'
import { listOf } from '@/common/utils/listOf'
import { same } from '@/common/utils/same'

/** The most used store leads the list once, but never a list that was searched or narrowed to a region. */
export function withMostUsed({ mostStore, companyVoList }: NearlyStores, narrowed: boolean): NearlyStore[] {
  const stores = listOf(companyVoList)
  if (!mostStore || narrowed || same(stores[0]?.id, mostStore.id)) return stores
  return [mostStore, ...stores.filter(store => !same(store.id, mostStore.id))]
}
