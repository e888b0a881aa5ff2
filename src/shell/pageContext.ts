import { hasInjectionContext, inject } from 'vue'
import { type Page, topPage } from './stack'
import { pageKey } from './usePage'

/**
 * For which page the running code works: the one on which a tap set it going, or that opens. By that the shell tells a late
 * answer that still concerns the page on the screen from one whose page the user has left.
 *
 * What awaits one another has one context, and goes along where it leads itself. Whatever else is set going (a `void` call,
 * a timer, a watcher) is on its own, and stays with the page for which it was set.
 *
 *     await send(addOrder, form)   // whoever has left by now
 *     await openPage('pages/paid') // is not taken there; else what follows goes on for the new page
 *     void showAdverts()           // and this stays with it, wherever the user goes next
 *
 * `build/pageContext.ts` puts the calls for that into the app's code, as Vue's compiler does for an `await` in `setup`.
 */
export interface PageContext {
  /** Shared by all that await one another. Without a page it is the app's own, and welcome anywhere. */
  readonly at: { page?: Page }
  /** Who waits for its answers. */
  readonly work?: object
}

/** That of the code that runs. It is set as the code goes on, and forgotten as soon as that waits again. */
let now: PageContext | undefined
const end = () => {
  now = undefined
}

/** What nobody has set going belongs to the page on top, and a component that is made to its own. */
export function here(): PageContext {
  const own = hasInjectionContext() ? inject(pageKey, undefined) : undefined
  if (!now || (own && own !== now.at.page)) {
    now = { at: { page: own ?? topPage() } }
    queueMicrotask(end)
  }
  return now
}

/** Whether the user has left the page that this is for. Then it may save and say, but neither ask nor open anything. */
export function isLeft() {
  const { page } = here().at
  return page !== undefined && page !== topPage()
}

/** Runs something for another page, or for the app itself. */
export function within<Result>(context: PageContext, run: () => Result): Result {
  const before = now
  now = context
  try {
    return run()
  } finally {
    now = before
  }
}

interface Suspended<Value> {
  context: PageContext
  result: () => Value
}

export function suspend<Value>(value: Value): Promise<Suspended<Awaited<Value>>> {
  const context = here()
  return new Promise(resolve => {
    const settle = (result: () => Awaited<Value>) => {
      resolve({ context, result })
      // queued right behind what goes on after the await: nothing else runs in its name
      queueMicrotask(end)
    }
    Promise.resolve(value).then(
      value => settle(() => value),
      error =>
        settle(() => {
          throw error
        }),
    )
  })
}

export function resume<Value>({ context, result }: Suspended<Value>): Value {
  now = context
  return result()
}

// biome-ignore lint/suspicious/noExplicitAny: whatever it is called with
type Callback = (...given: any[]) => unknown

/** For what a promise calls back. */
export function goOn<Run>(run: Run) {
  if (typeof run !== 'function') return run
  const context = here()
  return (...given: unknown[]) => within(context, () => run(...given))
}

/** For what a timer, a watcher or a hook calls back: each time it is on its own. */
export function apart(run: Callback): Callback {
  const { page } = here().at
  return (...given) => within({ at: { page } }, () => run(...given))
}

/** For a `void` call. */
export const aside = (run: () => unknown) => apart(run)()
