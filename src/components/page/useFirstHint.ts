import { onScopeDispose, ref } from 'vue'
import { onShow, read, write } from '@/shell'

/** A hint that shows until it has been seen once on this phone. Pages that share a key share it. */
export function useFirstHint(key: string) {
  const shown = ref(!read(key))

  function done() {
    shown.value = false
    write(key, 1)
  }

  onShow(() => {
    if (read(key)) shown.value = false
  })
  onScopeDispose(done)
  return { shown, done }
}
