import { inject, onScopeDispose } from 'vue'
import { holdTaps, type Page, pageKey, topPage, within } from '@/shell'

/** So often a tap has sent something that may have changed what the server has. */
let changes = 0
export const changed = () => {
  changes++
}

const shown = new WeakMap<Page, Set<() => unknown>>()

/**
 * What shows what the server has loads anew when its page is on top again and something was sent meanwhile. `PagedList`
 * and `useRecord` do so by themselves; this is for whoever loads by other means. Until what may be old has been replaced,
 * nothing on the page can be tapped, unless it is `calm`: then there is nothing to be done with it.
 */
export function loadsAnew(load: () => unknown, { page = inject(pageKey, undefined), calm = false } = {}) {
  let seen = changes
  const isOld = () => seen !== changes
  async function replace(load: () => unknown) {
    const end = isOld() && !calm ? holdTaps() : undefined
    seen = changes
    await load()
    end?.()
  }
  const look = () => isOld() && void within({ at: { page } }, () => replace(load))
  // a page that loads at each show comes first, and then there is nothing left to do
  const lookSoon = () => queueMicrotask(look)
  if (page) {
    const { show } = page.hooks
    const looks = shown.get(page) ?? new Set()
    shown.set(page, looks.add(look))
    show.add(lookSoon)
    onScopeDispose(() => looks.delete(look) && show.delete(lookSoon), true)
  }
  return {
    replace,
    /** It is being loaded for another reason. */
    asked() {
      seen = changes
    },
    /** Nothing came: the next time it is tried again. */
    failed() {
      seen = -1
    },
  }
}

/** Nobody knows how it stands by now: what the page on top shows is asked for at once. */
export function loadAnew() {
  changed()
  for (const look of shown.get(topPage()!) ?? []) look()
}
