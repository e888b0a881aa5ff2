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

let current: Work | undefined

// the real clock, also where a test has stopped it
const soon = setTimeout

/** What runs until the next turn belongs to the work, however often it awaits. */
function enter(work: Work | undefined) {
  current = work
  soon(() => {
    if (current === work) current = undefined
  })
}

export function unlessLost<Value>(run: () => Promise<Value> | Value): Promise<Value | typeof LOST> {
  return new Promise((resolve, reject) => {
    const before = current
    const work = { open: 0, lost: false, end: () => resolve(LOST) }
    // queued first, it comes before whatever `run` goes on with after an await
    queueMicrotask(() => enter(work))
    current = work
    try {
      Promise.resolve(run()).then(resolve, reject)
    } catch (error) {
      reject(error)
    } finally {
      current = before
    }
  })
}

/** Called where a request starts; the two functions it gives end it. */
export function requestOfWork() {
  const work = current
  if (work) work.open++
  const close = () => {
    if (work && --work.open === 0 && work.lost) work.end()
  }
  return {
    /** Hands the answer over. What the caller goes on with, its next requests included, still belongs to the work. */
    answer(settle: () => void) {
      soon(() => {
        enter(work)
        settle()
        soon(close)
      })
    },
    lose() {
      if (work) work.lost = true
      close()
    },
  }
}

/** For what a work waits for besides requests, such as the phone: the requests that follow still belong to it. */
export async function withinWork<Value>(waiting: Promise<Value>): Promise<Value> {
  if (!current) return waiting
  const { answer } = requestOfWork()
  try {
    return await waiting
  } finally {
    await new Promise<void>(answer)
  }
}

export const pause = (ms: number) => withinWork(new Promise<void>(resolve => setTimeout(resolve, ms)))
