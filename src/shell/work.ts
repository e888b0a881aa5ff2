import { here, within } from './pageContext'

/**
 * A request that gets no usable answer leaves its caller waiting for ever. Whoever keeps a lock, a list or a refresh
 * mark for that caller runs it through `unlessLost`, which ends when one of the caller's own requests was lost and
 * none of them is under way any more. The failure of anybody else's request ends nothing.
 */
interface Work {
  open: number
  lost: boolean
  end: () => void
}

export const LOST = Symbol('no answer')

// the real clock, also where a test has stopped it
const soon = setTimeout

export function unlessLost<Value>(run: () => Promise<Value> | Value): Promise<Value | typeof LOST> {
  return new Promise((resolve, reject) => {
    const work: Work = { open: 0, lost: false, end: () => resolve(LOST) }
    Promise.resolve(within({ at: here().at, work }, run)).then(resolve, reject)
  })
}

/** Called where a request starts, or another wait for something that may never come; one of the two ends it. */
export function requestOfWork() {
  const work = here().work as Work | undefined
  if (work) work.open++
  const close = () => {
    if (work && --work.open === 0 && work.lost) work.end()
  }
  return {
    /** The answer is being handed over. What the caller asks next comes before the end of this. */
    answer() {
      soon(close)
    },
    lose() {
      if (work) work.lost = true
      close()
    },
  }
}

/** For whoever must not go on: never comes back, and the locks of the work come free. */
export function lost(): Promise<never> {
  requestOfWork().lose()
  return new Promise(() => {})
}

/** For what a work waits for besides requests, such as the phone: as long as that takes, a lost request ends nothing. */
export async function withinWork<Value>(waiting: Promise<Value>): Promise<Value> {
  const { answer } = requestOfWork()
  try {
    return await waiting
  } finally {
    answer()
  }
}

export const pause = (ms: number) => withinWork(new Promise<void>(resolve => setTimeout(resolve, ms)))
