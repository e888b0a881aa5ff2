import { openPage, relaunch } from '@/shell/pages'

/** What `bench.ts` measures from within the app, which it builds with this file. */

const LONGEST = 5000
/** So long nothing may be under way before a page counts as drawn: one answer may bring on the next question. */
const QUIET = 100
const empty = 'pages/singStore-login/index'

let requests = 0
const { fetch } = window
window.fetch = async (...call) => {
  requests++
  try {
    const reply = await fetch(...call)
    await reply.clone().text()
    return reply
  } finally {
    requests--
  }
}

/** The time at which what stands in the document now is on the screen. */
const drawn = () =>
  new Promise<number>(resolve => requestAnimationFrame(() => setTimeout(() => resolve(performance.now()))))

function waits() {
  const frame = document.querySelector('.frame:not(.covered)')
  return requests > 0 || !frame?.querySelector('.page > *') || frame.querySelector('[aria-busy]') !== null
}

/** How long a page takes from the tap to its content. */
async function open(route: string, query: Record<string, unknown> = {}) {
  await relaunch(empty)
  await new Promise(resolve => setTimeout(resolve, QUIET))
  const start = performance.now()
  await openPage(route, query)
  for (let since = 0; ; ) {
    const now = await drawn()
    if (now - start > LONGEST) return LONGEST
    if (waits()) since = 0
    else if (!since) since = now
    else if (now - since > QUIET) return since - start
  }
}

let frames: number[] = []
let last = 0
function count(now: number) {
  if (!last) return
  frames.push(now - last)
  last = now
  requestAnimationFrame(count)
}

/** Notes how far the frames lie apart, until `frameTimes` asks for it. */
function watchFrames() {
  frames = []
  last = performance.now()
  requestAnimationFrame(count)
}

function frameTimes() {
  last = 0
  return frames
}

const inApp = { open, watchFrames, frameTimes }
export type InApp = typeof inApp
Object.assign(globalThis, { inApp })
