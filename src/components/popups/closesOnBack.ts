import { onScopeDispose, type Ref, watch } from 'vue'
import { usePage } from '@/shell/usePage'

/** While something is open over the page, the phone's back key closes it and leaves the page alone. */
export function closesOnBack(open: Ref<boolean>, close: () => void) {
  const { popups } = usePage()
  const forget = () => {
    const at = popups.indexOf(close)
    if (at >= 0) popups.splice(at, 1)
  }
  watch(open, now => (now ? popups.push(close) : forget()), { immediate: true })
  onScopeDispose(forget)
}
