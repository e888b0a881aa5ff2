import { type Page, topPage } from './stack'

/**
 * What a tap sets going, or a page as it opens, is an errand of that page until it ends. The build writes each
 * `await x` as `resume(await suspend(x))`, so that the errand is known again after every await. By that the shell tells
 * a late answer that still concerns the page on the screen from one whose page the user has left.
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

/** The errand that runs. What nobody has sent belongs to the page on top. */
export function here(): Errand {
  if (!now) {
    now = { at: { page: topPage() } }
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
