import { computed, type Ref, shallowRef, watch } from 'vue'
import { type ApiReply, succeeded } from '@/common/net/Service'
import { type Loading, useRecord } from '@/components/useRecord'
import { onShow } from '@/shell/usePage'

/**
 * What a tab asks for each time it shows, and again when the subject changes. Where that fails the old figures stay,
 * but never under another subject.
 */
export function useFigures<Data extends object>(
  ask: () => Promise<ApiReply<Data | null>>,
  subject: () => unknown = () => '',
): Loading<Data> & { stale: Ref<boolean> } {
  const {
    record: latest,
    state: asked,
    reason,
    load,
  } = useRecord(async () => {
    const reply = await ask()
    return succeeded(reply) ? { ...reply, data: reply.data ?? ({} as Data) } : (reply as ApiReply<Data>)
  }, false)

  const now = computed(() => JSON.stringify(subject()))
  const known = shallowRef<{ about: string; data: Data }>()
  const stale = computed(() => known.value !== undefined && known.value.about !== now.value)
  const failed = computed(() => asked.value === 'failed' && (stale.value || !known.value))

  watch(
    latest,
    data => {
      if (data) known.value = { about: now.value, data }
    },
    { flush: 'sync' },
  )
  watch(now, load, { flush: 'sync' })
  onShow(load)

  return {
    record: computed(() => (failed.value ? undefined : known.value?.data)),
    state: computed(() => (failed.value ? 'failed' : known.value ? 'ready' : 'loading')),
    reason,
    load,
    stale,
  }
}
