import { reactive } from 'vue'
import type { Id } from '@/common/net/records/common'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { listOf } from '@/common/utils/listOf'

export interface Chip {
  dictCode: Id
  dictName?: string | null
}

/** What a picker's items can be narrowed to, by source or category. Chips and choice hold for the next openings, too. */
export function useChips<Of extends Chip>(ask: () => Promise<ApiReply<Of[] | null>>) {
  const chips = reactive({
    offered: [] as Chip[],
    chosen: '' as Id,
    /** A tap on the current one ends a search, too: `filter` takes both. */
    taps: 0,
    tap(code: Id) {
      chips.chosen = code
      chips.taps++
    },
    async load() {
      const reply = await ask()
      const offered = listOf(reply.data)
      if (succeeded(reply) && offered.length) chips.offered = [{ dictCode: '', dictName: '全部' }, ...offered]
    },
  })
  return chips
}
