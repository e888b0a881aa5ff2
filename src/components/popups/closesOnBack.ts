import { onScopeDispose, type Ref, watch } from 'vue'
import { usePage } from '@/shell'
import { layOver } from '@/shell/phone/overPage'

/** While something is open over the page, the phone's back key closes it and leaves the page alone. */
export function closesOnBack(open: Ref<boolean>, close: () => void) {
  const page = usePage()
  let gone = () => {}
  watch(
    open,
    now => {
      if (now) gone = layOver(page, close)
      else gone()
    },
    { immediate: true },
  )
  onScopeDispose(() => gone())
}
