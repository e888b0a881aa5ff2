import { computed } from 'vue'
import type { Option } from '@/components/forms/options'
import type { ListReply } from './rowsOf'
import { usePages } from './usePages'

/** Options of the filter sheet that come a few at a time, by 查看更多: `{ title, key, ...options.value }`. */
export function useMoreOptions<Row>(
  load: (page: number, size: number) => Promise<ListReply<Row>>,
  optionsOf: (rows: Row[]) => Option[],
  size = 5,
) {
  const { rows, state, hasMore, next } = usePages({ load: page => load(page, size), size })
  const loading = computed(() => state.value === 'loading')
  void next()

  return computed(() => ({
    options: optionsOf(rows.value),
    more: hasMore.value ? { next: () => loading.value || next(), loading: loading.value } : undefined,
  }))
}
