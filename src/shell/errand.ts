import { hasInjectionContext, inject } from 'vue'
import { type Page, topPage } from './stack'
import { pageKey } from './usePage'

/**
 * What a tap sets going, or a page as it opens, is an errand of that page until it ends, also after it has waited:
 * `build/errands.ts` puts the calls for that into the app's code. By that the shell tells a late answer that still
 * concerns the page on the screen from one whose page the user has left.
 */
export interface Errand {
  /** It goes along where the errand itself moves. Without a page it is the app's own, and welcome anywhere. */
  readonly at: { page?: Page }
  /** Who waits for its answers. */
  readonly work?: object
}

let now: Errand | undefined
const end = () => {
  now = undefined
}

/** The errand that runs. What nobody has sent belongs to the page on top, and a component that is made to its own. */
export function here(): Errand {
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

/** Runs something as another errand, by default as one of the app itself. */
export function within<Result>(errand: Errand, run: () => Result): Result {
  const before = now
  now = errand
  try {
    return run()
  } finally {
    now = before
  }
}

interface Suspended<Value> {
  errand: Errand
  result: () => Value
}

export function suspend<Value>(value: Value): Promise<Suspended<Awaited<Value>>> {
  const errand = here()
  return new Promise(resolve => {
    const settle = (result: () => Awaited<Value>) => {
      resolve({ errand, result })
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

export function resume<Value>({ errand, result }: Suspended<Value>): Value {
  now = errand
  return result()
}

/** What nobody waits for is an errand of its own from here on: where it goes, the others needn't follow. */
export function part(): Errand {
  const errand = here()
  now = { at: { ...errand.at } }
  return errand
}

export function rejoin<Value>(errand: Errand, value: Value): Value {
  now = errand
  return value
}

// biome-ignore lint/suspicious/noExplicitAny: whatever it is called with
type Callback = (...given: any[]) => unknown

/** For what a promise or a timer calls back. */
export function goOn<Run>(run: Run) {
  if (typeof run !== 'function') return run
  const errand = here()
  return (...given: unknown[]) => within(errand, () => run(...given))
}

/** For a watcher: each time is an errand of its own. */
export function goOnEachTime(run: Callback): Callback {
  const { page } = here().at
  return (...given) => within({ at: { page } }, () => run(...given))
}
