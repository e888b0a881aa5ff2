import type { Batch, Factory } from '@/common/net/records/stock'
import type { GoodsStore } from '@/common/net/records/store'
import { listOf } from '@/common/utils/listOf'
import type { Option } from '@/components/forms/options'

export const byFactory = (factories: Factory[] | null | undefined): Option[] =>
  listOf(factories).map(({ id, factoryName }) => ({ code: id, name: factoryName ?? '' }))

/** Stock records know a batch by its code. */
export const byBatch = (batches: Batch[] | null | undefined): Option[] =>
  listOf(batches).map(({ batchCode }) => ({ code: batchCode, name: `${batchCode ?? ''}` }))

/** Statistics and stock-outs know a store by its code. */
export const byStore = (stores: GoodsStore[] | null | undefined): Option[] =>
  listOf(stores).map(({ companyCode = '', name }) => ({ code: companyCode, name: name ?? '' }))
