import { watch } from 'vue'
import { topPage } from './shell/pages'

/** So long a page stands before anything comes for the next one. */
const CALM = 1500

declare global {
  interface Navigator {
    connection?: { saveData?: boolean }
  }
}

const idle = () =>
  new Promise<unknown>(resolve => {
    if ('requestIdleCallback' in window) requestIdleCallback(resolve)
    else setTimeout(resolve, 200)
  })
const spares = () => navigator.connection?.saveData || navigator.hardwareConcurrency < 4

async function bring(route: string) {
  // nearly every page is built of them
  const [{ areaOf }] = await Promise.all([import('./others'), import('@/components/lists/PagedList.vue')])
  if (spares()) return
  for (const way of (await areaOf(route))?.ways[route] ?? []) {
    await idle()
    if (topPage()?.route !== route) return
    await (await areaOf(way))?.default[way]?.()
  }
}

/** Whatever the next tap may need comes while nobody waits: the kit, then the pages that the open one leads to. */
export const loadAhead = () =>
  watch(
    () => topPage()?.route,
    (route, _, leave) => {
      // what doesn't come is asked for again when its page opens
      const timer = setTimeout(() => void bring(route!).catch(() => {}), CALM)
      leave(() => clearTimeout(timer))
    },
  )
