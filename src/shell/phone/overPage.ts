import { isLeft } from '../pageContext'
import { type Page, topPage } from '../pages'
import { covered, uncovered } from '../taps'

/** What lies over a page and closes by the phone's back key; `close` does that. Answers how to say that it has gone. */
export function layOver({ popups }: { popups: (() => void)[] }, close: () => void) {
  popups.push(close)
  covered()
  return () => {
    const at = popups.indexOf(close)
    if (at < 0) return
    popups.splice(at, 1)
    uncovered()
  }
}

/** A place over the page on top, that goes with it. The back key closes what is shown there, until `left` is called. */
export function overPage(close: () => void) {
  const page = topPage()!
  return { layer: page.layer, left: layOver(page, close) }
}

const busy = new Set<Page | undefined>()

/**
 * Opens something over the page as soon as its code has come: once, however often it was tapped meanwhile, and nothing
 * where the user has left by then.
 */
export async function openOnce<Code, Answer>(load: () => Promise<Code>, open: (code: Code) => Promise<Answer>) {
  const page = topPage()
  if (isLeft() || busy.has(page)) return
  busy.add(page)
  try {
    const code = await load()
    if (!isLeft()) return await open(code)
  } finally {
    busy.delete(page)
  }
}
