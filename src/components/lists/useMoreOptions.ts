import { computed, type Ref, ref } from 'vue'
import type { Id } from '@/common/net/records/common'
import { succeeded } from '@/common/net/Service'
import { same } from '@/common/utils/same'
import type { Option } from '@/components/forms/options'
import { answerOf } from '@/components/loading/answerOf'
import { following } from './rowKeys'
import { isLast, type ListReply, rowsOf, totalOf } from './rowsOf'

/**
 * Options of the filter sheet that come a few at a time, by 查看更多, until fewer come than were asked for:
 * `{ title, key, ...options.value }`.
 */
export function useMoreOptions<Row extends { id: Id }>(
  load: (page: number, size: number) => Promise<ListReply<Row>>,
  optionsOf: (rows: Row[]) => Option[],
  size = 5,
) {
  const rows = ref([]) as Ref<Row[]>
  const page = ref(0)
  const ended = ref(false)
  const loading = ref(false)

  async function next() {
    if (loading.value) return
    loading.value = true
    const reply = await answerOf(() => load(page.value + 1, size))
    loading.value = false
    if (!succeeded(reply)) return
    const isEnd = isLast(reply!, rows.value.length, size, 'short')
    rows.value = [...rows.value, ...following(rowsOf(reply), rows.value, 'id', true)]
    ended.value = isEnd || same(totalOf(reply!), rows.value.length)
    page.value++
  }
  void next()

  return computed(() => ({
    options: optionsOf(rows.value),
    more: ended.value ? undefined : { next, loading: loading.value },
  }))
}
