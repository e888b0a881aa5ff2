import { type InjectionKey, inject, onErrorCaptured, onScopeDispose } from 'vue'
import type { Page, PageHooks } from './pages'

/** What a page, or a component on it, learns from the shell. */

export const pageKey: InjectionKey<Page> = Symbol('page')

export function usePage(): Page {
  const page = inject(pageKey)
  if (!page) throw new Error('usePage() is for pages and what stands on them')
  return page
}

/** The values the page was opened with: texts, as a rule; an absent key is absent. */
export const useQuery = () => usePage().query as Record<string, string | undefined>

/** A record among the values, also when it came as JSON text in an address, plain or URL-encoded. */
export function useQueryRecord<Value>(key: string): Value | undefined {
  const value = usePage().query[key]
  if (typeof value !== 'string') return value as Value | undefined
  for (const read of [() => JSON.parse(value), () => JSON.parse(decodeURIComponent(value))]) {
    try {
      return read()
    } catch {}
  }
}

function hook<Name extends keyof PageHooks>(name: Name) {
  return (run: PageHooks[Name]) => {
    const hooks = usePage().hooks[name]
    hooks.add(run)
    onScopeDispose(() => hooks.delete(run))
  }
}

/** Right after the page has opened, and each time it is on top again, also when the app comes back to the foreground. */
export const onShow = hook('show')
export const onHide = hook('hide')
export const onReachBottom = hook('reachBottom')
export const onPageScroll = hook('scroll')
/** Asked before the page is left backwards; answer true to stay. */
export const onBack = hook('back')
/** The app begins anew, as when the sign-in has expired: every page closes, and none is asked. */
export const onCloseAll = hook('closeAll')

/** The built app has numbers for the places. */
const drawing = /^(setup function|render function|component update|async component loader)$|#runtime-(0|1|13|15)$/

/**
 * Runs when something below can't be drawn, and answers true where that is settled by it. What a handler or a request
 * throws leaves everything as it stands.
 */
export function onUndrawable(run: () => unknown) {
  onErrorCaptured((error, _, place) => {
    if (!drawing.test(place) || !run()) return
    console.error(error)
    return false
  })
}
