import { goBack, openPage, relaunch } from '@/shell/pages'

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

/** How far the frames lie apart while the open page scrolls to its end and back. */
async function scroll() {
  const view = document.querySelector('.frame:not(.covered) .page')!
  const frames: number[] = []
  const step = 400
  let last = performance.now()
  for (let top = 0, way = step; top >= 0; top += way) {
    view.scrollTop = top
    const now = await new Promise<number>(resolve => requestAnimationFrame(resolve))
    frames.push(now - last)
    last = now
    if (top + view.clientHeight >= view.scrollHeight) way = -step
  }
  return frames.slice(1)
}

async function openAndClose(route: string, query: Record<string, unknown> = {}) {
  await openPage(route, query)
  do await drawn()
  while (waits())
  goBack()
  await drawn()
}

const inApp = { open, openAndClose, scroll }
export type InApp = typeof inApp
Object.assign(globalThis, { inApp })
