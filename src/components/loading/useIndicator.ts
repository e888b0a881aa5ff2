import { onScopeDispose } from 'vue'
import { here, hideLoading, type PageContext, showLoading } from '@/shell'

export interface Waiting {
  /** What the loading indicator says: below the skeleton the first time, in the dark box over what stands there already. */
  waiting?: string
  /** The box takes the taps meanwhile. */
  masks?: boolean
}

/** The dark box of whatever loads something anew. It goes with its owner at the latest. */
export function useIndicator({ waiting, masks }: Waiting) {
  let shownOn: PageContext['at'] | undefined

  function hide() {
    if (shownOn) hideLoading(shownOn.page)
    shownOn = undefined
  }
  function show() {
    if (!waiting && !masks) return
    shownOn = here().at
    showLoading(waiting, masks)
  }
  onScopeDispose(hide)
  return { show, hide }
}
