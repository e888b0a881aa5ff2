import { ref, shallowRef, watch } from 'vue'
import type { ApiReply } from '@/common/net/Service'
import { useRecord } from '@/components/loading/useRecord'
import { onShow } from '@/shell/usePage'

/**
 * What a tab asks for each time it shows, and again when the subject changes. Where that fails the old figures stay,
 * but never under another subject.
 */
export function useFigures<Data extends object>(
  ask: () => Promise<ApiReply<Data | null>>,
  subject: () => unknown = () => '',
) {
  const { record: latest, state, reason, load } = useRecord(ask, { later: true })
  const record = shallowRef<Data>()
  /** They are about the subject before. */
  const stale = ref(false)

  watch(
    state,
    now => {
      if (now === 'loading') return
      if (now === 'ready') record.value = latest.value ?? ({} as Data)
      else if (stale.value) record.value = undefined
      stale.value = false
    },
    { flush: 'sync' },
  )
  watch(
    () => JSON.stringify(subject()),
    () => {
      stale.value = true
      void load()
    },
  )
  onShow(load)

  return { record, state, reason, load, stale }
}
